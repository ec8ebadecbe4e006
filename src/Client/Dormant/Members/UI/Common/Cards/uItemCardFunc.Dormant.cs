public static partial class uItemCardFunc
{
    /// <summary>
    /// Forwards to the card, which must not be null.
    /// </summary>
    public static void SetSaleTag(uItemCard card, bool isOn) => card.SetSaleTag(isOn);
}
