/*
 * Names the ids of the game messages, 500 to 539, and of the dungeon schedules, 600 to 605. Where
 * a Req and a Resp share a line, the answer is the request plus one. The numbers have to equal
 * those in the [Message] attributes, as with GameStartReq at 502.
 */
using Halvex;

namespace Qel.Shared;

[Constants]
public static partial class GameEventType
{
    public const int GameRequest = 500;
    public const int GameResponse = 501;
    public const int GameStartReq = 502, GameStartResp = 503;
    public const int GameEndReq = 504, GameEndResp = 505;
    public const int MultiplayGameStartReq = 506, MultiplayGameStartResp = 507;
    public const int MultiplayGameEndReq = 508, MultiplayGameEndResp = 509;
    /// <summary>
    /// Ready stands alone because nothing answers it; 511 is a separate message and not its Resp.
    /// </summary>
    public const int MultiplayGameReady = 510;
    public const int MultiplayGameReadyComplete = 511;
    public const int MultiplayGameEventReq = 512;
    public const int MultiplayGameEventAck = 513;
    /// <summary>
    /// MultiplayGameActionReq derives from MultiplayGameEventReq, so it also carries what that base
    /// holds.
    /// </summary>
    public const int MultiplayGameActionReq = 514, MultiplayGameActionResp = 515;
    public const int MultiplayGameActionNoti = 516;
    public const int MultiplayGameSyncReq = 517, MultiplayGameSyncResp = 518;
    public const int MultiplayGameSyncBroadcast = 519;
    public const int MultiplayGameBarrierReq = 520;
    public const int MultiplayGameBarrierNoti = 521;
    public const int MultiplayGameBarrierComplete = 522;
    public const int MultiplayGameHeroPartyChangeNoti = 523;
    public const int MultiplayGameLogonReq = 524;
    public const int MultiplayGameLogonAck = 525;
    public const int MultiplayGameLogoffReq = 526;
    public const int MultiplayGameLogoffAck = 527;
    public const int MultiplayGameLogoffNoti = 528;
    public const int MultiplayGameEndNoti = 529;
    public const int GameResumeReq = 530, GameResumeResp = 531;
    public const int GameRevivalReq = 532, GameRevivalResp = 533;
    /// <summary>
    /// The tick is marked Local in its [Message] attribute: it is the client's own event, although
    /// it has a number among the network messages.
    /// </summary>
    public const int MultiplayGameSyncTick = 536;
    public const int MultiplayGameSyncSend = 537;
    public const int EntryTicketUseReq = 538, EntryTicketUseResp = 539;
}

[Constants]
public static partial class DungeonEventType
{
    public const int HeroDungeonReq = 600, HeroDungeonResp = 601;
    public const int WeeklyDungeonReq = 602, WeeklyDungeonResp = 603;
    public const int RaidDungeonReq = 604, RaidDungeonResp = 605;
}
