/// <summary>One step of a learning book and the skill that it grants.</summary>
/// <remarks>
/// The steps of one book stand in the file in their order, from 0 and without gaps.
/// </remarks>
[Table(49)]
public partial class UnitInfoTable
{
    public partial int Index { get; set; }
    public partial int UnitGroup { get; set; }
    public partial int InfoStep { get; set; }
    public partial int InfoValue { get; set; }
    public partial int InfoEffect { get; set; }
}
