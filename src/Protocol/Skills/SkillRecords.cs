using Halvex;

namespace Qel.Shared;

/// <summary>One skill with its level.</summary>
[Record] public partial class Skill : Cell
{
    public partial int Id { get; set; }
    [Initial(1)] public partial int Level { get; set; }
}

/// <summary>All skills of one hero, spirit or monster.</summary>
[Record] public partial class Skills : Cell
{
    public partial Skill? Active { get; set; }
    public partial Skill? Active2 { get; set; }
    public partial List<Skill>? Passive { get; set; }
    public partial Skill? Ultimate { get; set; }
    public partial Skill? Rank { get; set; }
    public partial Skill? Line { get; set; }
    public partial List<Skill>? Potentiality { get; set; }
}

/// <summary>The account's book of skill points.</summary>
[Record] public partial class SkillBook : Cell
{
    public partial byte BookLevel { get; set; }
    public partial int BookPoints { get; set; }
    public partial DateTime LastPointGen { get; set; }
}
