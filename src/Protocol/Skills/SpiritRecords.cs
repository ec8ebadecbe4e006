using Halvex;

namespace Qel.Shared;

[Record] public partial class Spirit : Cell
{
    public partial long SpiritId { get; set; }
    public partial int Unit { get; set; } // a unit code
    public partial short Evolve { get; set; }
    public partial short Level { get; set; }
    public partial Skills? Skills { get; set; }
    public partial DateTime RegTime { get; set; }
    public partial short Rank { get; set; }
    public partial bool Lock { get; set; }
    public partial bool Seal { get; set; }
    public partial int Exp { get; set; }
    public partial List<EquipItem>? Gears { get; set; }
}

/// <summary>A spirit in short form; evolve, level and rank are wider here than in Spirit.</summary>
[Record] public partial class SpiritBrief : Cell
{
    public partial long SpiritId { get; set; }
    public partial int Unit { get; set; }
    public partial int Level { get; set; }
    public partial int Evolve { get; set; }
    public partial int Rank { get; set; }
}

[Record] public partial class SpiritProfile : SpiritBrief
{
    public partial Skills? Skills { get; set; }
}

/// <summary>One use of a spirit's skill in a battle.</summary>
[Record] public partial class SpiritSkillUseLog : Cell
{
    public partial long SpiritId { get; set; }
    public partial int SkillId { get; set; }
    public partial float UseTime { get; set; } // seconds since the battle began
    public partial int ItemId { get; set; } // what was spent on it
    public partial int ItemCost { get; set; }
}
