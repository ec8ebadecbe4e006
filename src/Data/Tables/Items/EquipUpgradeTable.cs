/// <summary>The experience that one upgrade of equipment needs at each evolve.</summary>
[Table(26)]
public partial class EquipUpgradeTable
{
    public partial int Index { get; set; }
    public partial short EquipUpgradeType { get; set; }
    public partial sbyte Grade { get; set; }
    public partial sbyte ItemTier { get; set; }
    public partial int Evolve_1 { get; set; }
    public partial int Evolve_2 { get; set; }
    public partial int Evolve_3 { get; set; }
    public partial int Evolve_4 { get; set; }
    public partial int Evolve_5 { get; set; }
    public partial int Evolve_6 { get; set; }

    /// <summary>
    /// Uses 1001 for HeroEquip_Upgrade and 2001 for SpiritEquip_Upgrade, not the 1 and 2 of
    /// UpgradeType in EquipUpgradeCostTable. The two type columns cannot be compared, though Grade,
    /// ItemTier and the evolve columns have the same shape.
    /// </summary>
    public EquipUpgradeType eEquipUpgradeType => (EquipUpgradeType)EquipUpgradeType;
}
