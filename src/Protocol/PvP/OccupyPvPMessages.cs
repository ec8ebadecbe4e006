/*
 * Carries a player's PvP round: ranking, choice of opponents, start and end of a battle, logs and
 * season state. PvPMatchResp offers opponents, PvPStartReq names one by id, PvPStartResp answers
 * with a GameToken, and PvPEndReq sends a GameToken with the outcome. The client therefore has to
 * keep the token for the length of the battle.
 */
using Halvex;

namespace Qel.Shared;

[Message(1000)] public partial class PvPRankingReq : Request
{
    /// <summary>
    /// Asks for one page together with Count: 20 and 10 cover rows 20 to 29, and the next page
    /// starts at 30.
    /// </summary>
    public partial int StartIndex { get; set; } // counted from 0
    public partial int Count { get; set; }
}

[Message(1001)] public partial class PvPRankingResp : Response
{
    public partial int StartIndex { get; set; }
    public partial int MyRank { get; set; }
    public partial List<PlayerProfile>? List { get; set; }
    /// <summary>
    /// Scores and Ranks hold bare numbers without user ids, so only the place in the list can tie a
    /// value to a player; sorting or filtering one list alone would break that.
    /// </summary>
    public partial List<int>? Scores { get; set; }
    public partial List<int>? Ranks { get; set; }
    public partial List<PvPGameRankingInfo>? Ranking { get; set; }
}

[Message(1002)] public partial class PvPMatchReq : Request
{
    public partial List<long>? Heroes { get; set; } // one for each slot, 0 where it is empty
    public partial byte PartyIndex { get; set; }
}

[Message(1003)] public partial class PvPMatchResp : Response
{
    public partial List<PlayerProfile>? Matches { get; set; }
    /// <summary>
    /// A byte, so it can hold a streak of 255 at most.
    /// </summary>
    public partial byte StraightWins { get; set; }
    /// <summary>
    /// An entry's BlockType tells whether that opponent can be fought now, so being listed doesn't
    /// mean being open to a start.
    /// </summary>
    public partial List<OccupyPvPMatchingInfo>? MatchingList { get; set; }
    public partial int MyRank { get; set; }
}

[Message(1004)] public partial class PvPStartReq : Request
{
    public partial long OpponentId { get; set; }
    public partial byte PartyType { get; set; } // a PartyType
    public partial byte PartyIndex { get; set; }
}

[Message(1005)] public partial class PvPStartResp : Response
{
    public partial string GameToken { get; set; }
    public partial int MyRank { get; set; }
    public partial long TargetUserId { get; set; }
    public partial int TargetRank { get; set; }
    /// <summary>
    /// Look at this before using GameToken: a refused start comes back in this same response type,
    /// so its arrival alone doesn't mean that the battle may begin.
    /// </summary>
    public partial sbyte BlockType { get; set; } // other than 0: refused
    public partial MasterySkillAndBattleArray? Skills { get; set; }
}

[Message(1006)] public partial class PvPEndReq : Request
{
    /// <summary>
    /// The request names no opponent, so this token is what links the outcome to the battle that
    /// was started.
    /// </summary>
    public partial string GameToken { get; set; }
    public partial bool Complete { get; set; }
    public partial List<int>? KillCounts { get; set; }
    /// <summary>
    /// One entry for each hero, without a hero id inside, so the order of the list has to be kept.
    /// </summary>
    public partial List<PvPGameStatistic>? AllyStatistics { get; set; }
    public partial List<PvPGameStatistic>? EnemyStatistics { get; set; }
    public partial bool GiveUp { get; set; }
}

[Message(1007)] public partial class PvPEndResp : Response
{
    public partial int PvPScoreDelta { get; set; }
    public partial int PvPScore { get; set; }
    public partial bool IsSeasonRecord { get; set; }
    public partial int SeasonRecordReward { get; set; }
    public partial int PvPRankDelta { get; set; }
    public partial int PvPRank { get; set; }
    public partial Rewards? Rewards { get; set; }
    public partial byte StraightWins { get; set; }
}

[Message(1008)] public partial class PvPLogReq : Request;

[Message(1009)] public partial class PvPLogResp : Response
{
    public partial List<PvPLogRecord>? List { get; set; }
}

[Message(1012)] public partial class PvPHeroRecordReq : Request;

[Message(1013)] public partial class PvPHeroRecordResp : Response
{
    public partial List<PvPHeroRecord>? List { get; set; }
}

[Message(1014)] public partial class PvPSeasonReq : Request;

[Message(1015)] public partial class PvPSeasonResp : Response
{
    public partial DateTime SeasonEndTime { get; set; }
    public partial int PvPScore { get; set; }
    public partial int PvPRank { get; set; }
    public partial int Won { get; set; }
    public partial int Lost { get; set; }
    public partial byte StraightWins { get; set; }
    public partial int PrevSeasonRank { get; set; }
    /// <summary>
    /// A bool here, while PvPGameUserRecord and WorldRaidSeasonResp use a number for the same name,
    /// so a test can't be copied between them unchanged.
    /// </summary>
    public partial bool PrevSeasonReward { get; set; }
}

[Message(1901)] public partial class PvPSeasonStartEvent : ServiceNotification;
[Message(1902)] public partial class PvPSeasonEndEvent : ServiceNotification;
