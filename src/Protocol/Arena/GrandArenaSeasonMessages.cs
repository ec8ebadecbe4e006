/*
 * Carries the season side of the grand arena: the game log, the ranking, the player's season
 * standing and the season reward. Each request is answered by the message with the next id, for
 * example 1089 by 1090, and inherits UserId from Request. The two season events derive from
 * ServiceNotification instead, so they name no user and have ids among the service pushes, outside
 * the arena's own block.
 */
using Halvex;

namespace Qel.Shared;

[Message(1085)] public partial class GrandArenaGameLogReq : Request;

[Message(1086)] public partial class GrandArenaGameLogResp : Response
{
    public partial List<GrandArenaGameLog>? LogList { get; set; }
}

[Message(1087)] public partial class GrandArenaRankingReq : Request
{
    /// <summary>
    /// With RowCount this asks for one slice: 0 and 20 ask for the first twenty rows, 20 and 20 for
    /// the next.
    /// </summary>
    public partial int StartRanking { get; set; } // counted from 0
    public partial int RowCount { get; set; }
}

[Message(1088)] public partial class GrandArenaRankingResp : Response
{
    public partial List<GrandArenaRankingInfo>? RankingList { get; set; }
}

[Message(1089)] public partial class GrandArenaSeasonReq : Request;

[Message(1090)] public partial class GrandArenaSeasonResp : Response
{
    public partial int SeasonNum { get; set; }
    public partial DateTime SeasonEndTime { get; set; }
    public partial int Ranking { get; set; }
    public partial int SeasonScore { get; set; }
    public partial int Wins { get; set; }
    public partial int Loses { get; set; }
    public partial int PrevRanking { get; set; }
    public partial int PrevSeasonScore { get; set; }
    public partial byte PrevSeasonReward { get; set; } // 1: waits to be collected
    public partial DateTime PrevSeasonCalcTime { get; set; }
    public partial DateTime SeasonStartTime { get; set; }
}

[Message(1091)] public partial class GrandArenaSeasonRewardReq : Request;

[Message(1092)] public partial class GrandArenaSeasonRewardResp : Response
{
    public partial int Rank { get; set; }
    public partial int Score { get; set; }
    public partial Rewards? Rewards { get; set; }
}

[Message(1909)] public partial class GrandArenaSeasonStartEvent : ServiceNotification;
[Message(1910)] public partial class GrandArenaSeasonEndEvent : ServiceNotification;
