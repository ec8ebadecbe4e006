public partial class uItemShadowBottomSlot
{
    public uItemCard ItemCard => ItemCard_;
    /// <summary>
    /// Enabled state and check mark are set independently on the same card.
    /// </summary>
    public void SetEnable(bool isOn) => ItemCard_.SetEnable(isOn);
    public void SetCheck(bool isOn) => ItemCard_.SetCheck(isOn);
}
