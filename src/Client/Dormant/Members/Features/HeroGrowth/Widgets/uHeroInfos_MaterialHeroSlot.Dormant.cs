public partial class uHeroInfos_MaterialHeroSlot
{
    /// <summary>
    /// Selection is shown as the check mark of the item slot.
    /// </summary>
    public void SetSelected(bool isSelected) => itemSlot.SetCheck(isSelected);
}
