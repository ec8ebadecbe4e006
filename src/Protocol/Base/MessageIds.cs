/*
 * Divides the message numbers into blocks, with one static partial class for each and its first
 * and last id in the [Constants] attribute. Both ends count: ProbeResp is 4 in the block 1 to 4,
 * and MazeGiveUpResp is 2815 in 2800 to 2815. The blocks rise without overlapping, so a new one
 * has to fit into a gap such as 392 to 399. A message gets its number from its own [Message]
 * attribute, so moving it to another block means changing that number.
 */
using Halvex;

namespace Qel.Shared;

// Which feature has which ids. A constant bears the name of its message; what is written out has another name or no message.

[Constants(1, 4)] public static partial class BasicEventType;
[Constants(10, 14)] public static partial class NotiEventType;
[Constants(100, 114)] public static partial class AuthEventType;

[Constants(200, 391)]
public static partial class PlayerEventType
{
    /// <summary>
    /// The even number is the request here, but parity is no general rule: GuildWarPvpEndReq is
    /// 1423.
    /// </summary>
    public const int BattleRewardReq = 224, BattleRewardResp = 225;
}

[Constants(400, 422)] public static partial class PlayerNotiType;

[Constants(500, 539)]
public static partial class GameEventType
{
    public const int MultiplayGameEventAck = 513;
    public const int MultiplayGameActionNoti = 516;
    /// <summary>
    /// The class with the id 517 is called MultiplayGameSync, so this name cannot come from the
    /// class and has to be written out.
    /// </summary>
    public const int MultiplayGameSyncReq = 517, MultiplayGameSyncResp = 518;
    public const int MultiplayGameBarrierReq = 520;
    public const int MultiplayGameBarrierNoti = 521;
}

[Constants(600, 605)] public static partial class DungeonEventType;
[Constants(700, 709)] public static partial class MissionEventType;

[Constants]
public static partial class DailyRewardEventType
{
    /// <summary>
    /// The attribute gives no range here, so only these constants show that 900 to 903 are taken.
    /// Look at them as well as at the ranges before choosing new ids.
    /// </summary>
    public const int DailyRewardListReq = 900, DailyRewardListResp = 901;
    public const int DailyRewardRewardReq = 902, DailyRewardRewardResp = 903;
}

[Constants(1000, 1061)] public static partial class PvPEventType;
[Constants(1070, 1094)] public static partial class GrandArenaEventType;
[Constants(1100, 1104)] public static partial class ShopEventType;
[Constants(1200, 1221)] public static partial class WorldRaidEventType;
[Constants(1300, 1303)] public static partial class OccupationEventType;

[Constants(1400, 1455)]
public static partial class GuildWarEventType
{
    /// <summary>
    /// Only the answer is written out here, without a request beside it as in the pairs.
    /// </summary>
    public const int GuildWarMatchingJoinResp = 1420;
    public const int GuildWarPvpEndReq = 1423, GuildWarPvpEndResp = 1424;
}

[Constants(1600, 1623)] public static partial class EquipItemEventType;
[Constants(1700, 1707)] public static partial class TreasureEventType;
[Constants(1800, 1823)] public static partial class UserPartyEventType;
[Constants(1900, 1920)] public static partial class ServiceNotiType;
[Constants(2000, 2005)] public static partial class UserPartyNotiType;
[Constants(2100, 2115)] public static partial class ChattingEventType;
[Constants(2200, 2207)] public static partial class AchievementRecordEventType;

[Constants(2300, 2382)]
public static partial class GuildEventType
{
    /// <summary>
    /// Guild ids reach 2382 and attendance starts at 2400, so the guild block can grow by 17 ids at
    /// most.
    /// </summary>
    public const int GuildWaitUserGuildCommunityReq = 2338, GuildWaitUserGuildCommunityResp = 2339;
}

[Constants(2400, 2403)] public static partial class AttendanceEventType;

[Constants]
public static partial class PubMissionEventType
{
    /// <summary>
    /// As with the daily rewards, no range is given, so 2500 to 2505 are taken by these constants
    /// alone.
    /// </summary>
    public const int PubMissionReq = 2500, PubMissionResp = 2501;
    public const int PubMissionStartReq = 2502, PubMissionStartResp = 2503;
    public const int PubMissionCompleteReq = 2504, PubMissionCompleteResp = 2505;
}

[Constants(2600, 2611)] public static partial class RatingEventType;
[Constants(2700, 2707)] public static partial class BattleArrayEventType;
[Constants(2800, 2815)] public static partial class MazeEventType;
[Constants(2900, 2917, Without = "Auction")] public static partial class AuctionEventType;
[Constants(3000, 3011)] public static partial class CatalogEventType;
[Constants(3100, 3123)] public static partial class FriendEventType;
[Constants(3200, 3219)] public static partial class BillingEventType;

[Constants(3300, 3497)]
public static partial class MultiplayEventType
{
    // All of these are sent between servers only.
    public const int SCMultiplayRequest = 3400;
    /// <summary>
    /// An answer keeps the prefix of its request and does not turn it round: SCMultiplayRequest is
    /// answered by SCMultiplayResponse. The prefix therefore belongs to the exchange and does not
    /// tell who sent a given message.
    /// </summary>
    public const int SCMultiplayResponse = 3401;
    public const int CSMultiplayNotification = 3402;
    public const int CMMultiplayRequest = 3403;
    public const int CMMultiplayResponse = 3404;
    public const int CMMultiplayNotification = 3405;
    public const int MCMultiplayRequest = 3406;
    public const int MCMultiplayResponse = 3407;
    public const int MCMultiplayNotification = 3408;
    /// <summary>
    /// The CS prefix is split, with its notification at 3402 and its request and answer here, so no
    /// range test can pick out one prefix.
    /// </summary>
    public const int CSMultiplayRequest = 3409;
    public const int CSMultiplayResponse = 3410;
    public const int SCMatchingConfigReq = 3420, SCMatchingConfigResp = 3421;
    public const int SCMatchingRegistReq = 3422, SCMatchingRegistResp = 3423;
    public const int SCMultiplayCancelReq = 3424, SCMultiplayCancelResp = 3425;
    public const int SCMultiplayCancelInviteReq = 3426, SCMultiplayCancelInviteResp = 3427;
    /// <summary>
    /// A Noti has no answer, and the next id is not its partner: 3429 has no constant here.
    /// </summary>
    public const int CMMultiplayCancelInviteNoti = 3428;
    public const int SCMultiplayCreateReq = 3430, SCMultiplayCreateResp = 3431;
    public const int CMMultiplayCreateReq = 3432, CMMultiplayCreateResp = 3433;
    public const int SCMultiplayRoomAliveReq = 3434, SCMultiplayRoomAliveResp = 3435;
    public const int MCMultiplayInviteReq = 3440, MCMultiplayInviteResp = 3441;
    public const int CSMultiplayInvitationNoti = 3442;
    public const int CMMultiplayChangeStateNoti = 3443;
    public const int MCMultiplayChangeStateNoti = 3444;
    public const int MCMultiplayBattleUserStartNoti = 3445;
    public const int CSMultiplayBattleUserStartNoti = 3446;
    /// <summary>
    /// From here to 3457 the requests have both odd and even ids, so go by the ending of the name.
    /// Within a pair the answer is still the request plus one.
    /// </summary>
    public const int SCMultiplayResultReq = 3447, SCMultiplayResultResp = 3448;
    public const int CMMultiplayResultReq = 3449, CMMultiplayResultResp = 3450;
    public const int MCMultiplayDistroyNoti = 3451;
    public const int CSMultiplayTeamInfoReq = 3452, CSMultiplayTeamInfoResp = 3453;
    public const int MCMultiplayTeamInfoReq = 3454, MCMultiplayTeamInfoResp = 3455;
    public const int MCMultiplayConnectStateReq = 3456, MCMultiplayConnectStateResp = 3457;
    public const int MCMultiplayResultNoti = 3458;
    public const int MCMultiplayPartySaveNoti = 3459;
    public const int CSMultiplayPartySaveNoti = 3460;
    /// <summary>
    /// From here on no name ends in Req or Resp, so adding one to an id does not lead to an answer:
    /// 3482 is UpdateMultiplay and 3483 is UpdateMultiplayEnd, two separate events.
    /// </summary>
    public const int MatchingTimerRaid = 3480;
    public const int MatchingTimerCompetition = 3481;
    public const int UpdateMultiplay = 3482;
    public const int UpdateMultiplayEnd = 3483;
    public const int UpdateMultiplayPing = 3485;
    public const int UpdateReservedDestroyRoom = 3486;
    public const int CSMatchedLogNoti = 3487;
    public const int MCMultiplayStartEndLogNoti = 3488;
    public const int CSMultiplayStartEndLogNoti = 3489;
    /// <summary>
    /// The name starts like those in GameEventType, but the number lies in the multiplay block. The
    /// block of a message follows from its number and not from its prefix.
    /// </summary>
    public const int MultiplayGameHeartbeat = 3490;
    /// <summary>
    /// This differs from the next name by one letter and from its id by one, so take care which of
    /// the two a handler names.
    /// </summary>
    public const int MultiplayGameSessionClose = 3491;
    public const int MultiplayGameSessionClosed = 3492;
    public const int MultiplayChangeRoomStateBroadSelf = 3493;
    public const int MCGuildWarInsigniaCountNoti = 3494;
    public const int MCGuildWarSituationNoti = 3495;
    public const int MCGuildRaidUpdate = 3496;
    public const int CSMultiplayUserEndLogNoti = 3498;
}

[Constants(9900, 9979)]
public static partial class GMEventType
{
    /// <summary>
    /// The three constants here lie inside 9900 to 9979, so a new message in the block must not
    /// take 9965, 9972 or 9977.
    /// </summary>
    public const int X2CGMCheatStringNoti = 9965;
    public const int F2XGMCheatStringNoti = 9972;
    public const int GotScheduleDataChanged = 9977;
}
