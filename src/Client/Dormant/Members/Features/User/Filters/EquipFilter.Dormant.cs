public partial class EquipFilter
{
    /// <summary>
    /// These properties read and write places in the shared filter_ list, so they hold no state of
    /// their own and need the list to be filled.
    /// </summary>
    public int EquipTypeFilter { get => filter_[equipTypeID]; set => filter_[equipTypeID] = value; }
    public int EvolveFilter { get => filter_[evolveID]; set => filter_[evolveID] = value; }
    public int TierFilter { get => filter_[tierID]; set => filter_[tierID] = value; }
    public int OptionTypeFilter { get => filter_[optionTypeID]; set => filter_[optionTypeID] = value; }
    public void SetEquipFilter(EquipFilter other) => Copy(other);

    /// <summary>
    /// Deletes the saved sell and upgrade filters; the values held in memory aren't touched.
    /// </summary>
    public static void DeleteFilterKey()
    {
        DeleteSaveInfo(EquipSellFilterKey);
        DeleteSaveInfo(EquipUpgradeFilterKey);
    }
}
