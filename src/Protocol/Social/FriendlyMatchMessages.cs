using Halvex;

namespace Qel.Shared;

[Message(1030)] public partial class AsyncFriendlyPvPInfoReq : Request
{
    public partial long OpponentId { get; set; }
    public partial bool NeedMatchingInfo { get; set; }
}

/// <summary>The opponent of a friendly match.</summary>
[Message(1031)] public partial class AsyncFriendlyPvPInfoResp : Response
{
    public partial OccupyPvPMatchingInfo? PvPMatchingInfo { get; set; }
    public partial MasterySkillAndBattleArray? Skills { get; set; }
    public partial long MyRanking { get; set; }
}

/// <summary>Reports the start of a friendly match; nothing answers it.</summary>
[Message(1034)] public partial class FriendlyPvPStart : Request
{
    public partial byte PartyIndex { get; set; }
}

/// <summary>Reports the end of a friendly match; nothing answers it.</summary>
[Message(1035)] public partial class FriendlyPvPEnd : Request
{
    public partial bool Complete { get; set; }
    public partial List<PvPGameStatistic>? AllyStatistics { get; set; }
    public partial bool GiveUp { get; set; }
    public partial string FriendlyPvPUserName { get; set; }
}
