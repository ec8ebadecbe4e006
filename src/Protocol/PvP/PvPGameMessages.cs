/*
 * Carries the standing, ranking, logs and season reward of the modes that BattleType tells apart.
 * Each request names the mode and each response repeats it, so an answer can be matched to its
 * mode while several are awaited. For a battle's details, a client takes a BattleIdx from the user
 * log and asks for the hero log with it.
 */
using Halvex;

namespace Qel.Shared;

/// <summary>Asks how the player stands in one mode.</summary>
[Message(1050)] public partial class PvPGameRecordReq : Request
{
    public partial sbyte BattleType { get; set; } // a PartyBattleType
}

[Message(1051)] public partial class PvPGameRecordResp : Response
{
    public partial sbyte BattleType { get; set; }
    /// <summary>
    /// Can be null, so check it first. Its PrevSeasonReward above 0 means that
    /// PvPGameSeasonRewardReq has something to collect.
    /// </summary>
    public partial PvPGameUserRecord? PguRecord { get; set; }
    /// <summary>
    /// Five nullable fields instead of a list, so each has to be checked on its own.
    /// </summary>
    public partial HeroBrief? Hero1 { get; set; }
    public partial HeroBrief? Hero2 { get; set; }
    public partial HeroBrief? Hero3 { get; set; }
    public partial HeroBrief? Hero4 { get; set; }
    public partial HeroBrief? Hero5 { get; set; }
    public partial int ComPvPNum { get; set; }
    public partial DateTime ComPvPStart { get; set; }
    public partial DateTime ComPvPEnd { get; set; }
}

[Message(1052)] public partial class PvPGameRankingReq : Request
{
    public partial sbyte BattleType { get; set; } // a PartyBattleType
    /// <summary>
    /// With a RowCount of 50, the first page starts at 0 and the second at 50, not at 51.
    /// </summary>
    public partial int StartRanking { get; set; } // counted from 0
    public partial int RowCount { get; set; }
}

[Message(1053)] public partial class PvPGameRankingResp : Response
{
    public partial sbyte BattleType { get; set; }
    public partial List<PvPGameRankingInfo>? RankingList { get; set; }
}

[Message(1054)] public partial class PvPGameUserLogReq : Request
{
    public partial sbyte BattleType { get; set; } // a PartyBattleType
}

[Message(1055)] public partial class PvPGameUserLogResp : Response
{
    public partial sbyte BattleType { get; set; }
    /// <summary>
    /// An entry is one player of one battle, so a battle of two players takes two entries with the
    /// same BattleIdx; group by it before counting battles.
    /// </summary>
    public partial List<PvPGameUserLog>? LogList { get; set; }
}

[Message(1056)] public partial class PvPGameHeroLogReq : Request
{
    public partial sbyte BattleType { get; set; } // a PartyBattleType
    /// <summary>
    /// Matches BattleIdx in PvPGameUserLog, so the user log comes first.
    /// </summary>
    public partial int BattleIdx { get; set; }
}

[Message(1057)] public partial class PvPGameHeroLogResp : Response
{
    public partial sbyte BattleType { get; set; }
    public partial List<PvPGameHeroLog>? LogList { get; set; }
}

[Message(1060)] public partial class PvPGameSeasonRewardReq : Request
{
    public partial sbyte BattleType { get; set; } // a PartyBattleType
}

[Message(1061)] public partial class PvPGameSeasonRewardResp : Response
{
    public partial sbyte BattleType { get; set; }
    public partial Rewards? Rewards { get; set; }
    public partial int Rank { get; set; }
}
