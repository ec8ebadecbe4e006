/// <summary>A potential effect that a hero can learn in one kind of slot.</summary>
[Table(69)]
public partial class HeroPotentialityEffectTable
{
    [Default(1)] public partial int Index { get; set; }
    public partial int Effect { get; set; }
    public partial short SlotType { get; set; }
    public partial sbyte ListNum { get; set; }

    public SlotType eSlotType => (SlotType)SlotType;
}
