/*
 * Names the message numbers of player battles and of the occupation mode, so that code can refer
 * to a message without repeating its literal. The Message attributes carry the same numbers
 * written out, so a change here has to be made there too. Where names end in Req and Resp, the
 * request is even and its response is one higher.
 */
using Halvex;

namespace Qel.Shared;

[Constants]
public static partial class PvPEventType
{
    public const int PvPRankingReq = 1000;
    public const int PvPRankingResp = 1001;
    public const int PvPMatchReq = 1002;
    public const int PvPMatchResp = 1003;
    public const int PvPStartReq = 1004;
    public const int PvPStartResp = 1005;
    public const int PvPEndReq = 1006;
    public const int PvPEndResp = 1007;
    public const int PvPLogReq = 1008;
    public const int PvPLogResp = 1009;
    /// <summary>
    /// This pair sits inside the run of battle numbers, but its classes are declared with the
    /// ticket notices, which are numbered 414 and 415.
    /// </summary>
    public const int PvPTicketPurchaseReq = 1010;
    public const int PvPTicketPurchaseResp = 1011;
    public const int PvPHeroRecordReq = 1012;
    public const int PvPHeroRecordResp = 1013;
    public const int PvPSeasonReq = 1014;
    public const int PvPSeasonResp = 1015;
    public const int AsyncFriendlyPvPInfoReq = 1030;
    public const int AsyncFriendlyPvPInfoResp = 1031;
    /// <summary>
    /// Start and End are not a request and its response, so the even and odd rule tells nothing
    /// about this pair.
    /// </summary>
    public const int FriendlyPvPStart = 1034;
    public const int FriendlyPvPEnd = 1035;
    public const int PvPGameRecordReq = 1050;
    public const int PvPGameRecordResp = 1051;
    public const int PvPGameRankingReq = 1052;
    public const int PvPGameRankingResp = 1053;
    public const int PvPGameUserLogReq = 1054;
    public const int PvPGameUserLogResp = 1055;
    public const int PvPGameHeroLogReq = 1056;
    public const int PvPGameHeroLogResp = 1057;
    public const int CompetitionPvPQualifyingLogReq = 1058;
    public const int CompetitionPvPQualifyingLogResp = 1059;
    public const int PvPGameSeasonRewardReq = 1060;
    public const int PvPGameSeasonRewardResp = 1061;
}

[Constants]
public static partial class OccupationEventType
{
    /// <summary>
    /// Covers the two exchanges; the notices for the start and end of an occupation are numbered
    /// 1905 and 1906, outside this range.
    /// </summary>
    public const int OccupationGroupReq = 1300;
    public const int OccupationGroupResp = 1301;
    public const int OccupationHeroRecoverReq = 1302;
    public const int OccupationHeroRecoverResp = 1303;
}
