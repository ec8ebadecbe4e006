/// <summary>What wearing a set of pieces grants.</summary>
[Table(76)]
public partial class EquipSetTable
{
    public partial int Index { get; set; }
    public partial short ItemTier { get; set; }
    public partial short OptionType { get; set; }
    public partial short EquipType1 { get; set; }
    public partial short EquipType2 { get; set; }
    public partial short EquipType3 { get; set; }
    public partial int SkillIndex { get; set; }

    /// <summary>
    /// The cast is unchecked: a number that the enum does not define still comes through, as a
    /// value without a name.
    /// </summary>
    public OptionType eOptionType => (OptionType)OptionType;
    public ItemSubType eEquipType1 => (ItemSubType)EquipType1;
    public ItemSubType eEquipType2 => (ItemSubType)EquipType2;
    public ItemSubType eEquipType3 => (ItemSubType)EquipType3;

    /// <summary>
    /// Built on the first read and then kept, so later changes to the three columns do not show in
    /// it. EquipType[0] is EquipType1.
    /// </summary>
    public short[] EquipType => field ??= [EquipType1, EquipType2, EquipType3];
}
