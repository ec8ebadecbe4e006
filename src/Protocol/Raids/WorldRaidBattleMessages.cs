/*
 * Carries a world raid battle from start to end. WorldRaidStartResp hands out a GameToken with the
 * opponent's profile, and the resume and end requests each carry a GameToken, so the client has to
 * keep it until the battle is reported. The start complete exchange declares no fields.
 */
using Halvex;

namespace Qel.Shared;

[Message(1206)] public partial class WorldRaidStartReq : Request
{
    public partial long OpponentId { get; set; }
}

[Message(1207)] public partial class WorldRaidStartResp : Response
{
    public partial string GameToken { get; set; }
    /// <summary>
    /// Can be null, and so can the DeckList inside it.
    /// </summary>
    public partial WorldRaidBattleProfile? OpponentProfile { get; set; }
}

[Message(1208)] public partial class WorldRaidEndReq : Request
{
    public partial string GameToken { get; set; }
    public partial bool Complete { get; set; }
    public partial List<int>? KillCounts { get; set; }
    public partial List<PvPGameStatistic>? AllyStatistics { get; set; }
    public partial List<PvPGameStatistic>? EnemyStatistics { get; set; }
    public partial bool GiveUp { get; set; }
    /// <summary>
    /// 2 minutes and 5 seconds are sent as 125.
    /// </summary>
    public partial int PlayTime { get; set; } // in seconds
}

[Message(1209)] public partial class WorldRaidEndResp : Response
{
    /// <summary>
    /// A long, where PvPEndResp uses an int for its score; narrowing it would lose values above
    /// 2147483647.
    /// </summary>
    public partial long WorldRaidScoreDelta { get; set; }
    /// <summary>
    /// Not the score of the battle just ended, so a weaker battle can leave it unchanged.
    /// </summary>
    public partial long WorldRaidScore { get; set; } // the best score
    public partial bool IsSeasonRecord { get; set; }
    public partial int SeasonRecordReward { get; set; }
    public partial int WorldRaidRankDelta { get; set; }
    public partial int WorldRaidRank { get; set; }
    public partial Rewards? Rewards { get; set; }
    public partial byte StraightWins { get; set; }
    public partial long SeasonMaxScore { get; set; }
}

[Message(1218)] public partial class WorldRaidResumeReq : Request
{
    public partial string GameToken { get; set; }
}

[Message(1219)] public partial class WorldRaidResumeResp : Response;
[Message(1220)] public partial class WorldRaidStartCompleteReq : Request;
[Message(1221)] public partial class WorldRaidStartCompleteResp : Response;
