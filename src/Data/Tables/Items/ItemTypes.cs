/*
 * Names the two numbers that sort an item: ItemType for the broad class and ItemSubType for the
 * exact kind. ItemTable stores both as short and casts them through eItemType and eSubType, and
 * EquipSetTable casts its three piece columns to ItemSubType. Neither enum has Max or Count and
 * both have gaps, so a range check cannot tell whether a number is defined.
 */
namespace Qel.Shared;

public enum ItemType
{
    None = 0, Equipment = 1, Material = 2, Consume = 3, Skin = 4, Wealth = 5, ETC = 6, HeroInven = 7, EquipInven = 8, PaybackPoint = 9,
    Dummy = 99
}

public enum ItemSubType
{
    /// <summary>
    /// The EXP kinds sit 100 above their piece: Ring 1004 gives Ring_EXP 1104. The Ref and Trans
    /// kinds follow another order, so no fixed offset works there: Armulet 1003 plus 400 is 1403,
    /// which is Helm_Trans.
    /// </summary>
    None = 0, Weapon = 1001, Armor = 1002, Armulet = 1003, Ring = 1004, Helm = 1005, Private = 1006, Weapon_EXP = 1101, Armor_EXP = 1102,
    Armulet_EXP = 1103, Ring_EXP = 1104, Helm_EXP = 1105, Private_EXP = 1106, EquipReforge = 1201, Weapon_Ref = 1202, Armor_Ref = 1203,
    Helm_Ref = 1204, Ring_Ref = 1205, Armulet_Ref = 1206, Private_Ref = 1207, Spirit_Private = 1301, Weapon_Trans = 1401,
    Armor_Trans = 1402, Helm_Trans = 1403, Ring_Trans = 1404, Armulet_Trans = 1405, HeroEXP = 2001, HeroUpgrade = 2002, HeroEvolve = 2003,
    ItemEXP = 2004, ItemUpgrade = 2005, ItemEvolve = 2006, HeroRank = 2007, HeroMaterials = 2008, SpiritEssence = 2009, SpiritCard = 2010,
    SkillStone = 2011, QuestScroll = 2012, GuildDonate = 2013, BeyondStone = 2014, AwakeStone = 2015, Gacha = 3001, Package = 3003,
    HeroLink = 3004, QuestScrollCash = 3005, SelectTicket_Hero = 3006, SelectTicket_Item = 3007, SelectTicket_MailItem = 3008,
    SelectTicket_Costume = 3009, HeroSkin = 4001, UseHeroSkin = 4002, Energy = 5001, Gold = 5002, Diamond = 5003, Chrome = 5004,
    PvPCoin = 5005, HeroCoin = 5006, GreenDia = 5007, FriendCoin = 5008, DeathMatchTicket = 5009, CompetitionTicket = 5010,
    OccupyTicket = 5011, DeathMatchCoin = 5012, GuildCoin = 5013, GuildRaidTicket = 5014, GuildGold = 5015, GuildItemWealth = 5016,
    BlueDia = 5017, RaidTicket = 5018, GrandArenaTicket = 5019, GrandArenaCoin = 5020, SelectHeroSummon = 5021, LegendSummon = 5022,
    AncientAlchemy = 5023, WorldRaidTicket = 5024, AncientAccessories = 5025, GuildWarCoin = 5026, Add_SelectHeroSummon = 5027,
    GuildWar_AttackTicket = 5028, MythicHero = 5029, GuildWar_Insignia_King = 5030, GuildWar_Insignia_GuardianKnight = 5031,
    GuildWar_Insignia_EliteKnight = 5032, GuildWar_Insignia_Elite = 5033, ETC = 6001, Speaker = 6002, UserEXP = 6003, DungeonSkip = 6004,
    HeroMileage = 6005, EquipMileage = 6006, AbsoluteSlot = 6100, AddSlot = 6200, EventItem = 6300, HiddenPotion = 6400,
    HeroPotential = 6500, UserLevelBox = 6600, InvisibleDummy = 6700, Nickname_Change = 6800, BuffItem = 6900, RouletteReSet = 7000,
    BlueDiaBox = 9999
}
