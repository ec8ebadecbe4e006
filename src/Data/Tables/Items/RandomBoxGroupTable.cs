/// <summary>One entry of a group that random boxes draw from.</summary>
[Table(34)]
public partial class RandomBoxGroupTable
{
    public partial int Index { get; set; }
    public partial int GroupID { get; set; }
    public partial short TableType { get; set; }
    public partial int TableIndex { get; set; }
    public partial int SubType { get; set; }
    public partial sbyte Star { get; set; }
    public partial sbyte Tier { get; set; }
    public partial float Probability { get; set; }
    public partial int Min { get; set; }
    public partial int Max { get; set; }
    /// <summary>
    /// A plain yes or no here, while RandomBoxTable has a column of the same name with three
    /// states.
    /// </summary>
    [Default(true)] public partial bool SealCheck { get; set; }

    /// <summary>
    /// Tells what TableIndex refers to: 1 is UnitTable, 2 is ItemTable and 3 is RandomBoxGroup.
    /// </summary>
    public TableType eTableType => (TableType)TableType;
}
