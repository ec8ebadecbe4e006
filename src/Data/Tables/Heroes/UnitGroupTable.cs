/// <summary>A tab of the hero catalog or a group of the learning book.</summary>
[Table(48)]
public partial class UnitGroupTable
{
    public partial int Index { get; set; }
    public partial sbyte GroupType { get; set; }
    [Default(1001)] public partial int GroupName { get; set; }
    public partial int GroupText { get; set; }
}
