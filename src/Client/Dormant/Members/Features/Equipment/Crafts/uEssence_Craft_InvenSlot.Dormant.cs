public partial class uEssence_Craft_InvenSlot
{
    /// <summary>
    /// Selection and enabled state are set separately on the same card.
    /// </summary>
    public void SetCheckEffect(bool isOn) => itemCard_.SetSelectEffect(isOn);
    public void SetEnable(bool isOn) => itemCard_.SetEnable(isOn);
}
