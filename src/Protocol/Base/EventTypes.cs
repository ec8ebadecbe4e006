/*
 * Names the ids of the base messages and of the pushes about players and the service. The numbers
 * match the [Message] attributes, for example QuestCompleted is 412 in both, so the two places
 * have to change together. They are const, which the compiler copies into the calling assembly, so
 * every program that uses them has to be rebuilt after a change.
 */
using Halvex;

namespace Qel.Shared;

[Constants]
public static partial class BasicEventType
{
    public const int Request = 1;
    public const int Response = 2;
    /// <summary>
    /// Both probes derive from Event and not from Request and Response, so they carry an Id but no
    /// UserId and no Result.
    /// </summary>
    public const int ProbeReq = 3, ProbeResp = 4;
}

[Constants]
public static partial class NotiEventType
{
    public const int SystemNotification = 10;
    public const int UserNotification = 11;
    public const int PlayerNotification = 12;
    /// <summary>
    /// This base adds no fields, unlike PlayerNotification, which holds a UserId.
    /// </summary>
    public const int ServiceNotification = 13;
    public const int UserPartyNotification = 14;
}

/// <summary>The pushes about one player's game.</summary>
[Constants]
public static partial class PlayerNotiType
{
    public const int HeroLevelUp = 400;
    public const int UserLevelUp = 401;
    public const int InventoryItemAdded = 402;
    public const int InventoryItemRemoved = 403;
    public const int TokenConsumed = 404;
    public const int TokenAcquired = 405;
    public const int SkillPointAcquired = 406;
    public const int DailyMissionCompleted = 407;
    public const int DailyRewardCompleted = 408;
    public const int RuneLevelUp = 409;
    public const int AchievementCompleted = 410;
    public const int NewMailReceived = 411;
    /// <summary>
    /// The push has no fields of its own and does not say which quest was completed, while 413
    /// carries an index and a count.
    /// </summary>
    public const int QuestCompleted = 412;
    public const int QuestProgressUpdated = 413;
    public const int PvPTicketConsumed = 414;
    public const int PvPTicketAcquired = 415;
    public const int DeathMatchTicketAcquired = 416;
    public const int DeathMatchUserInOut = 417;
    public const int EntryTicketConsumed = 418;
    public const int EntryTicketAcquired = 419;
    public const int RefreshResourceNoti = 420;
    public const int GuildOutNoti = 421;
    /// <summary>
    /// This is the last id of the block 400 to 422, so a further push also needs a wider block.
    /// </summary>
    public const int UseGuildBuffClientNoti = 422;
}

/// <summary>The pushes about the service.</summary>
[Constants]
public static partial class ServiceNotiType
{
    public const int DailyResetEvent = 1900;
    public const int PvPSeasonStartEvent = 1901;
    public const int PvPSeasonEndEvent = 1902;
    public const int ShopResetEvent = 1903;
    public const int ShopDiscountEvent = 1904;
    public const int OccupationStartEvent = 1905;
    public const int OccupationEndEvent = 1906;
    public const int ShrineOpenEvent = 1907;
    public const int ShrineCloseEvent = 1908;
    public const int GrandArenaSeasonStartEvent = 1909;
    public const int GrandArenaSeasonEndEvent = 1910;
    public const int WorldRaidSeasonStartEvent = 1911;
    public const int WorldRaidSeasonEndEvent = 1912;
    public const int CompetitionPvPSeasonStartEvent = 1913;
    public const int CompetitionPvPSeasonEndEvent = 1914;
    public const int GuildWarMemberPairingStartEvent = 1915;
    public const int GuildWarMemberPairingEndEvent = 1916;
    public const int GuildWarLeaderPairingStartEvent = 1917;
    public const int GuildWarLeaderPairingEndEvent = 1918;
    public const int GuildWarBattleStartEvent = 1919;
    public const int GuildWarBattleEndEvent = 1920;
}
