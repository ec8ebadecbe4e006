/*
 * Shows a price and colours it by whether the player owns enough of the item it is paid in. Hold
 * must supply the text and image before Show, which stores item and cost; each later
 * UserInforefresh only repeats the colouring.
 */
using Host;
using Qel.Helpers;
using QelNotify;

/// <summary>The price on a button, if it has one. It follows what the player has.</summary>
public class PriceTag : QelUIScenelet
{
    [Set] private QelText amount;
    [Set] private Image icon;
    private int item;
    private long cost;

    /// <summary>
    /// Strictly more, so owning exactly the price is enough.
    /// </summary>
    public bool IsShort => cost > ItemRow.Owned(item);

    internal void Hold(QelText text, Image image) => (amount, icon) = (text, image);

    public void Show(eResrouceType currency, long price) => Show(ItemHelper.GetResourceIndex(currency), price);

    public void Show(int itemIndex, long price)
    {
        (item, cost) = (itemIndex, price);
        var row = ItemTable.GetData(itemIndex);
        QelIcon?.GetIcon(row.IconFolder, row.Icon, icon);
        amount.text = Utill.GetNumericString(price);
        amount.Transform.Parent!.SceneObject.SetActive(price > 0);
        Listen<UserInforefresh>(OnBalance);
        Colour();
    }

    private void OnBalance(UserInforefresh _) => Colour();

    /// <summary>
    /// Both colours are set together, so originalColor_ never keeps an outdated one.
    /// </summary>
    private void Colour() => amount.Color = amount.originalColor_ = IsShort ? QelColor.notEnoughTextColor : Theme.Cream;
}
