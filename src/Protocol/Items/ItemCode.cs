/*
 * Lets currencies and tickets travel as item codes, in the same id and count fields as other
 * items. Most of the codes lie between 9965 and 9999, the rest above or far below. The list is not
 * sorted by value, so search all of it before adding a code.
 */
using Halvex;

namespace Qel.Shared;

/// <summary>The item codes that code names: currencies and tickets, and a few event items.</summary>
[Constants]
public static partial class ItemCode
{
    public const int Gold = 9999;
    public const int BlueCrystal = 9998;
    public const int Energy = 9997;
    public const int Dia = 9996;
    public const int UserExp = 9995;
    /// <summary>
    /// The value 9994, just above, is the only one from 9965 to 9999 without a name in this list,
    /// which does not prove it unused in the item data.
    /// </summary>
    public const int Megaphone = 9993;
    public const int HeroPotential = 9992;
    public const int KnightMedal = 9991;
    public const int GreenDia = 9990;
    public const int GrandArenaTicket = 9971;
    public const int GrandArenaCoin = 9972;
    public const int BlueDia = 9975;
    public const int HeroMileage = 9973;
    public const int EquipMileage = 9974;
    public const int LegendSummon = 9969;
    public const int AncientAlchemy = 9970;
    public const int MythicHero = 9966;
    public const int AncientAccessories = 9967;
    public const int SelectHeroSummon = 9968;
    /// <summary>
    /// A code of its own beside BlueDia, so a check for 9975 alone does not cover it.
    /// </summary>
    public const int FreeBlueDia = 9965;
    public const int HeroCoin = 9989;
    public const int SpiritEssence = 9988;
    public const int SkillStone = 9987;
    public const int SpriteEgg = 3132;
    public const int RedCrystal = 9986;
    public const int FriendCoin = 9985;
    public const int DeathMatchTicket = 9980;
    public const int CompetitionTicket = 9981;
    public const int OccupyTicket = 9982;
    public const int DeathMatchCoin = 9983;
    public const int GuildCoin = 9984;
    public const int GuildGold = 9977;
    public const int GuildDonateItem = 9976;
    public const int GuildItemWealth = 9978;
    public const int GuildRaidTicket = 9979;
    public const int RaidTicket = 10000;
    public const int WorldRaidTicket = 10015;
    public const int GuildWarCoin = 10021;
    public const int GuildWarTicket = 10022;
    /// <summary>
    /// Lies far from the other tickets, so a range test on the code cannot tell whether an item is
    /// a ticket.
    /// </summary>
    public const int DayOfWeekTicket = 2;
    public const int RouletteResetItem = 11997;
    public const int CostumeMaterialItem = 11998;
    public const int ShukiringEventItem = 12001;
    public const int RouletteEventItem = 12004;
    public const int ChristmasEventSocks = 12015;
    public const int DummyItem = 100;
}
