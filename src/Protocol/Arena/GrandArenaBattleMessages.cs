using Halvex;

namespace Qel.Shared;

[Message(1078)] public partial class GrandArenaMatchReq : Request;

[Message(1079)] public partial class GrandArenaMatchResp : Response
{
    public partial List<GrandArenaRankingInfo>? MatchingList { get; set; }
}

[Message(1080)] public partial class GrandArenaStartReq : Request
{
    public partial long OpponentId { get; set; }
    public partial sbyte RematchRule { get; set; } // in continuous battle: 1 picks the lowest score, 2 the highest
}

[Message(1081)] public partial class GrandArenaStartResp : Response
{
    public partial string GameToken { get; set; }
    public partial GrandArenaBattleProfile? OpponentProfile { get; set; }
    public partial List<GrandArenaRankingInfo>? MatchingList { get; set; }
}

[Message(1083)] public partial class GrandArenaEndReq : Request
{
    public partial string GameToken { get; set; }
    public partial bool Complete { get; set; }
    public partial List<int>? KillCounts { get; set; }
    public partial List<PvPGameStatistic>? AllyStatistics { get; set; }
    public partial List<PvPGameStatistic>? EnemyStatistics { get; set; }
    public partial bool GiveUp { get; set; }
    public partial bool Round1 { get; set; }
    public partial bool Round2 { get; set; }
    public partial bool Round3 { get; set; }
}

[Message(1084)] public partial class GrandArenaEndResp : Response
{
    public partial int GrandArenaScoreDelta { get; set; }
    public partial int GrandArenaScore { get; set; }
    public partial bool IsSeasonRecord { get; set; }
    public partial int SeasonRecordReward { get; set; }
    public partial int GrandArenaRankDelta { get; set; }
    public partial int GrandArenaRank { get; set; }
    public partial Rewards? Rewards { get; set; }
    public partial byte StraightWins { get; set; }
}

[Message(1093)] public partial class GrandArenaResumeReq : Request
{
    public partial string GameToken { get; set; }
}

[Message(1094)] public partial class GrandArenaResumeResp : Response;
