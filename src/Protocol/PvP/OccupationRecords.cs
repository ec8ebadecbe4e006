using Halvex;

namespace Qel.Shared;

/// <summary>Players who compete for the same areas.</summary>
[Record] public partial class OccupationGroup : Cell
{
    public partial int GroupId { get; set; }
    public partial int Seed { get; set; }
    public partial List<OccupationGroupMember>? Members { get; set; }
}

[Record] public partial class OccupationGroupMember : Cell
{
    public partial long UserId { get; set; }
    public partial List<int>? Scores { get; set; } // one for each area
    public partial List<DateTime>? Times { get; set; } // when each score was reached
}

[Record] public partial class Shrine : Cell
{
    public partial List<int>? Counts { get; set; } // offerings, one count for each god
    public partial List<DateTime>? Times { get; set; } // of the last offering to each god
    public partial List<int>? Ranks { get; set; }
    public partial List<int>? SkillLevels { get; set; }
}

/// <summary>A place in the hall of fame.</summary>
[Record] public partial class ShrineHoFEntry : Cell
{
    public partial int Ordinal { get; set; }
    public partial long UserId { get; set; }
    public partial int Score { get; set; }
}
