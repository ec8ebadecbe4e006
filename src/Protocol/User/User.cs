using Halvex;

namespace Qel.Shared;

/// <summary>The player's own account as the lobby server keeps it.</summary>
[Record]
public partial class User : Cell
{
    public partial UserProfile? Profile { get; set; }
    public partial byte UserType { get; set; }
    public partial long Exp { get; set; } // over all levels
    public partial long GameMoney { get; set; }
    public partial int Dia { get; set; }
    public partial int Chrome { get; set; }
    public partial int KnightMedal { get; set; }
    public partial int HeroCoin { get; set; }
    public partial int GreenDia { get; set; }
    public partial int BlueDia { get; set; } // paid ones only; see FreeBlueDia
    public partial int FriendCoin { get; set; }
    public partial int DMatchCoin { get; set; }
    public partial int GuildCoin { get; set; }
    public partial int Energy { get; set; }
    public partial DateTime LastEnergyGen { get; set; }
    public partial int DMatchTicket { get; set; }
    public partial DateTime LastDMatchTicketGen { get; set; }
    public partial int CPvPTicket { get; set; }
    public partial DateTime LastCPvPTicketGen { get; set; }
    public partial int OPvPTicket { get; set; }
    public partial DateTime LastOPvPTicketGen { get; set; }
    public partial int MazeDungeonTicket { get; set; }
    [Initial(-1)] public partial int AdvDungeonId { get; set; } // world 1; -1 before the first dungeon, as in the other worlds
    public partial int AdvDungeonDif { get; set; }
    [Initial(-1)] public partial int AdvDungeonChapter { get; set; } // world 2, and a dungeon id in spite of the name
    public partial int DayOfWeekDungeonTicket { get; set; }
    public partial int RaidDungeonTicket { get; set; }
    [Initial(1)] public partial long RuneSerial { get; set; }
    public partial DateTime LastLogonTime { get; set; }
    [Initial(-1)] public partial int BreakinTimeEpisode { get; set; }
    public partial int BreakinTimeDif { get; set; } // a dungeon index within the episodes, not a difficulty
    public partial DateTime LastDailyMissionReset { get; set; }
    public partial short FriendShowCount { get; set; }
    public partial short FriendDeleteCount { get; set; }
    public partial int GuildDonateGold { get; set; }
    public partial int GuildDonateItem { get; set; }
    public partial short InvenStep { get; set; }
    public partial short HeroInvenStep { get; set; }
    public partial sbyte PartySetStep { get; set; }
    public partial sbyte MazeDif { get; set; }
    public partial int HeroMileage { get; set; }
    public partial int EquipMileage { get; set; }
    public partial sbyte HeroMileageReward { get; set; } // steps claimed, so also the index of the next one
    public partial sbyte EquipMileageReward { get; set; }
    public partial DateTime HeroShopResetTime { get; set; }
    public partial DateTime LastLogoffTime { get; set; }
    public partial int GrandArenaTicket { get; set; }
    public partial int GrandArenaCoin { get; set; }
    public partial DateTime LastGArenaTicketGen { get; set; }
    [Initial(-1)] public partial int AdvDungeonId3 { get; set; } // world 3
    public partial int GuildWarCoin { get; set; }
    public partial int FreeBlueDia { get; set; }
    [Initial(-1)] public partial int InfinityId { get; set; }
    public partial int LastPlayInfinityId { get; set; }
}

[Constants]
public static partial class UserType
{
    public const byte Normal = 0;
    public const byte GM = 1;
    public const byte QA = 2;
    public const byte Dev = 3;
    public const byte Showcase = 5;
    public const byte Bot = 99;
}
