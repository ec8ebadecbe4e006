/// <summary>An extra option of equipment and its value at each evolve.</summary>
[Table(0)]
public partial class EquipOptionTable
{
    public partial int Index { get; set; }
    public partial short StatusType { get; set; }
    public partial bool Rate { get; set; }
    public partial float Star1_Value { get; set; }
    public partial float Star2_Value { get; set; }
    public partial float Star3_Value { get; set; }
    public partial float Star4_Value { get; set; }
    public partial float Star5_Value { get; set; }
    public partial float Star6_Value { get; set; }

    public StatusType eStatusType => (StatusType)StatusType;
}
