/*
 * Carries the season side of the world raid: battle logs, rankings, the state of the season and
 * the collection of its reward. WorldRaidSeasonResp tells whether a season is open and whether a
 * reward waits, and WorldRaidSeasonRewardReq collects without naming a season. The two notices at
 * the end declare no fields, so a client has to ask again for the new state.
 */
using Halvex;

namespace Qel.Shared;

[Message(1210)] public partial class WorldRaidGameLogReq : Request;

[Message(1211)] public partial class WorldRaidGameLogResp : Response
{
    public partial List<WorldRaidGameLog>? LogList { get; set; }
}

[Message(1212)] public partial class WorldRaidRankingReq : Request
{
    /// <summary>
    /// With a RowCount of 20, the third page starts at 40.
    /// </summary>
    public partial int StartRanking { get; set; } // counted from 0
    public partial int RowCount { get; set; }
    public partial bool IsPrevRanking { get; set; }
}

[Message(1213)] public partial class WorldRaidRankingResp : Response
{
    public partial List<GrandArenaRankingInfo>? RankingList { get; set; }
    public partial int TotalContribCount { get; set; }
    /// <summary>
    /// Kept apart from RankingList, so the player's own row can be shown even when the requested
    /// page doesn't hold it; it can be null.
    /// </summary>
    public partial GrandArenaRankingInfo? MyRanking { get; set; }
}

[Message(1214)] public partial class WorldRaidSeasonReq : Request;

[Message(1215)] public partial class WorldRaidSeasonResp : Response
{
    /// <summary>
    /// A number used as a flag, so compare it with 1.
    /// </summary>
    public partial int OnSeason { get; set; } // 1: open
    public partial int SeasonNum { get; set; }
    public partial DateTime SeasonStartTime { get; set; }
    public partial DateTime SeasonEndTime { get; set; }
    public partial int Ranking { get; set; }
    public partial long SeasonScore { get; set; }
    public partial int PrevRanking { get; set; }
    public partial long PrevSeasonScore { get; set; }
    /// <summary>
    /// While this is 1, WorldRaidSeasonRewardReq has something to collect.
    /// </summary>
    public partial byte PrevSeasonReward { get; set; } // 1: waits to be collected
    public partial int TotalContribCount { get; set; } // players who take part
    /// <summary>
    /// Counts battles, while TotalContribCount counts players, so the two can't be set against each
    /// other as a share.
    /// </summary>
    public partial int MyContribCount { get; set; } // battles that count against the limit
    public partial long SeasonMaxScore { get; set; }
    public partial int BossTabNum { get; set; }
    public partial int MyContribSeasonCount { get; set; }
}

[Message(1216)] public partial class WorldRaidSeasonRewardReq : Request;

[Message(1217)] public partial class WorldRaidSeasonRewardResp : Response
{
    public partial int Rank { get; set; }
    public partial long Score { get; set; }
    public partial Rewards? Rewards { get; set; }
    public partial int TotalContribCount { get; set; }
}

[Message(1911)] public partial class WorldRaidSeasonStartEvent : ServiceNotification;
[Message(1912)] public partial class WorldRaidSeasonEndEvent : ServiceNotification;
