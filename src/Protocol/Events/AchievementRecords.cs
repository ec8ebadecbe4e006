using Halvex;

namespace Qel.Shared;

/// <summary>One counter.</summary>
[Record] public partial class AchievementRecord : Cell
{
    public partial int AchievementGroup { get; set; } // an AchievementContents: what is counted
    public partial int DataValue { get; set; } // which of them
    public partial int Value { get; set; }
}

/// <summary>The mark of one completed achievement.</summary>
[Record] public partial class AchivementInventory : Cell
{
    public partial int AchievementId { get; set; }
    public partial byte IsGet { get; set; } // 1: the reward was collected
}
