/*
 * Message numbers of the guild war, gathered as named constants. The same numbers stand as
 * literals in the Message attributes, for example 1411 on GuildWarMemberJoinReq, so a change has
 * to be made in both places. A response usually has its request's number plus one, but 1404 and
 * 1443 break that pattern, so look numbers up by name instead of calculating them.
 */
using Halvex;

namespace Qel.Shared;

[Constants]
public static partial class GuildWarEventType
{
    public const int GuildWarCurrentStatusReq = 1400;
    public const int GuildWarCurrentStatusResp = 1401;
    public const int GuildWarDefensePartySaveReq = 1402;
    public const int GuildWarDefensePartySaveResp = 1403;
    /// <summary>
    /// Has no response number of its own: it shares 1406 with GuildWarDefensePartyListSelectReq.
    /// Request plus one would give 1405, which is another request.
    /// </summary>
    public const int GuildWarDefensePartySelectReq = 1404;
    public const int GuildWarDefensePartyListSelectReq = 1405;
    public const int GuildWarDefensePartyListSelectResp = 1406;
    public const int GuildWarAttackPartySaveReq = 1407;
    public const int GuildWarAttackPartySaveResp = 1408;
    public const int GuildWarAttackPartySelectReq = 1409;
    public const int GuildWarAttackPartySelectResp = 1410;
    public const int GuildWarMemberJoinReq = 1411;
    public const int GuildWarMemberJoinResp = 1412;
    public const int GuildWarJoinMemberListReq = 1413;
    public const int GuildWarJoinMemberListResp = 1414;
    public const int GuildWarLeaderPairingAuthorityChangeReq = 1415;
    public const int GuildWarLeaderPairingAuthorityChangeResp = 1416;
    public const int GuildWarLeaderPairingReq = 1417;
    public const int GuildWarLeaderPairingResp = 1418;
    public const int GuildWarMatchingJoinReq = 1419;
    /// <summary>
    /// The message class is spelled GuildWarmatchingJoinResp, with a small m, so matching constants
    /// to types by exact name misses this one.
    /// </summary>
    public const int GuildWarMatchingJoinResp = 1420;
    public const int GuildWarPvpOpponentSelectReq = 1421;
    public const int GuildWarPvpOpponentSelectResp = 1422;
    public const int GuildWarPvpEndReq = 1423;
    public const int GuildWarPvpEndResp = 1424;
    public const int GuildWarRewardInfoReq = 1425;
    public const int GuildWarRewardInfoResp = 1426;
    public const int GuildWarRewardReq = 1427;
    public const int GuildWarRewardResp = 1428;
    public const int GuildWarRankingReq = 1429;
    public const int GuildWarRankingResp = 1430;
    public const int GuildWarMemberReadyListReq = 1431;
    public const int GuildWarMemberReadyListResp = 1432;
    public const int GuildWarUserRankingReq = 1433;
    public const int GuildWarUserRankingResp = 1434;
    public const int GuildWarInBattleUserListReq = 1435;
    public const int GuildWarInBattleUserListResp = 1436;
    public const int GuildWarBattleLogListReq = 1437;
    public const int GuildWarBattleLogListResp = 1438;
    public const int GuildWarSeasonLogListReq = 1439;
    public const int GuildWarSeasonLogListResp = 1440;
    public const int GuildWarBattleRecordReq = 1441;
    public const int GuildWarBattleRecordResp = 1442;
    /// <summary>
    /// Nothing answers it, and 1444 is the next request. This shifts the parity: requests are odd
    /// from 1405 to 1443 and even from 1444 on, so odd or even does not tell a request from a
    /// response.
    /// </summary>
    public const int GuildWarJoinMemberInfoReq = 1443;
    public const int GuildWarBattleAttackLogListReq = 1444;
    public const int GuildWarBattleAttackLogListResp = 1445;
    public const int GuildWarBattleDefenseLogListReq = 1446;
    public const int GuildWarBattleDefenseLogListResp = 1447;
    public const int GuildWarCurrentInfoReq = 1448;
    public const int GuildWarCurrentInfoResp = 1449;
    public const int GuildWarMatchingRegistReq = 1450;
    public const int GuildWarMatchingRegistResp = 1451;
    public const int GuildWarSeasonUserLogListReq = 1452;
    public const int GuildWarSeasonUserLogListResp = 1453;
    public const int GuildWarBattleScoreLogListReq = 1454;
    public const int GuildWarBattleScoreLogListResp = 1455;
}
