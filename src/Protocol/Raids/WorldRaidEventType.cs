/*
 * Names the eleven world raid exchanges from 1200 to 1221, each request even and its response one
 * higher. The Message attributes carry the same numbers written out, so both places have to change
 * together.
 */
using Halvex;

namespace Qel.Shared;

[Constants]
public static partial class WorldRaidEventType
{
    public const int WorldRaidPartyListReq = 1200;
    public const int WorldRaidPartyListResp = 1201;
    public const int WorldRaidPartySaveReq = 1202;
    public const int WorldRaidPartySaveResp = 1203;
    public const int WorldRaidPartyChangeIdxReq = 1204;
    public const int WorldRaidPartyChangeIdxResp = 1205;
    public const int WorldRaidStartReq = 1206;
    public const int WorldRaidStartResp = 1207;
    public const int WorldRaidEndReq = 1208;
    public const int WorldRaidEndResp = 1209;
    public const int WorldRaidGameLogReq = 1210;
    public const int WorldRaidGameLogResp = 1211;
    public const int WorldRaidRankingReq = 1212;
    public const int WorldRaidRankingResp = 1213;
    public const int WorldRaidSeasonReq = 1214;
    public const int WorldRaidSeasonResp = 1215;
    public const int WorldRaidSeasonRewardReq = 1216;
    public const int WorldRaidSeasonRewardResp = 1217;
    /// <summary>
    /// Resume and start complete belong to the battle that begins at 1206, although they are
    /// numbered after the season pairs; the numbers don't show the order of calls.
    /// </summary>
    public const int WorldRaidResumeReq = 1218;
    public const int WorldRaidResumeResp = 1219;
    public const int WorldRaidStartCompleteReq = 1220;
    public const int WorldRaidStartCompleteResp = 1221;
}
