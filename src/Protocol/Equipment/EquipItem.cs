using Halvex;

namespace Qel.Shared;

/// <summary>One piece of equipment, worn or in the inventory.</summary>
[Record]
public partial class EquipItem : ItemBase, IEquip
{
    public partial long Serial { get; set; }
    [Initial(1)] public partial int Level { get; set; }
    public partial int Exp { get; set; } // counted from upgrade grade 0
    public partial int Upgrade { get; set; }
    public partial int WStatus { get; set; }
    public partial int WValue { get; set; } // the transcend step
    public partial int Evolve { get; set; }
    public partial int RandomStatus1 { get; set; } // levels of the five extra options; their kinds are design data
    public partial int RandomValue1 { get; set; }
    public partial int RandomStatus2 { get; set; }
    public partial int RandomValue2 { get; set; }
    public partial int RandomStatus3 { get; set; }
    public partial int RandomValue3 { get; set; }
    public partial int RandomStatus4 { get; set; }
    public partial int RandomValue4 { get; set; }
    public partial int RandomStatus5 { get; set; }
    public partial int RandomValue5 { get; set; }
    public partial bool Lock { get; set; }
}
