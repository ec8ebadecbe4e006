/// <summary>The gold that one upgrade of equipment costs at each evolve.</summary>
[Table(27)]
public partial class EquipUpgradeCostTable
{
    public partial int Index { get; set; }
    public partial short UpgradeType { get; set; }
    public partial sbyte Grade { get; set; }
    public partial sbyte ItemTier { get; set; }
    /// <summary>
    /// Six separate columns and no array: the caller picks one by evolve, from 1 to 6, and evolve 0
    /// has no column.
    /// </summary>
    public partial int Evolve_1 { get; set; }
    public partial int Evolve_2 { get; set; }
    public partial int Evolve_3 { get; set; }
    public partial int Evolve_4 { get; set; }
    public partial int Evolve_5 { get; set; }
    public partial int Evolve_6 { get; set; }

    /// <summary>
    /// 1 is Upgrade and 2 is Reforge, so rows of both kinds can stand in this table.
    /// </summary>
    public UpgradeType eUpgradeType => (UpgradeType)UpgradeType;
}
