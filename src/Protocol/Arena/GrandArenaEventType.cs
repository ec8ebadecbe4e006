using Halvex;

namespace Qel.Shared;

[Constants]
public static partial class GrandArenaEventType
{
    public const int GrandArenaPartyListReq = 1070;
    public const int GrandArenaPartyListResp = 1071;
    public const int GrandArenaPartySaveReq = 1072;
    public const int GrandArenaPartySaveResp = 1073;
    public const int GrandArenaPartyChangeIdxReq = 1074;
    public const int GrandArenaPartyChangeIdxResp = 1075;
    public const int GrandArenaPartyHiddenSaveReq = 1076;
    public const int GrandArenaPartyHiddenSaveResp = 1077;
    public const int GrandArenaMatchReq = 1078;
    public const int GrandArenaMatchResp = 1079;
    public const int GrandArenaStartReq = 1080;
    public const int GrandArenaStartResp = 1081;
    public const int GrandArenaEndReq = 1083;
    public const int GrandArenaEndResp = 1084;
    public const int GrandArenaGameLogReq = 1085;
    public const int GrandArenaGameLogResp = 1086;
    public const int GrandArenaRankingReq = 1087;
    public const int GrandArenaRankingResp = 1088;
    public const int GrandArenaSeasonReq = 1089;
    public const int GrandArenaSeasonResp = 1090;
    public const int GrandArenaSeasonRewardReq = 1091;
    public const int GrandArenaSeasonRewardResp = 1092;
    public const int GrandArenaResumeReq = 1093;
    public const int GrandArenaResumeResp = 1094;
}
