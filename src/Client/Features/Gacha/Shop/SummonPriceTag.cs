/*
 * Shows for a kind of summon either a free mark or the price of its cheapest offer, and tells the
 * caller which it was. Call Show again when the kind or its free state changes, as nothing here
 * listens for it.
 */
using Host;
using Qel.Shared;
using static Kit;

/// <summary>What a summon of a kind takes now: nothing, or its price.</summary>
public class SummonPriceTag : QelUIScenelet, ILook
{
    [Ui] private SceneObject free_, paid_;
    [Ui] private QelText price_;
    [Ui] private Image currency_;

    Box ILook.Look() =>
        Layers(
                Row(Picture("gift", 30), Heading("free").Tint(Theme.Gold)).Center().As(out free_),
                Row(Picture(out currency_, size: 30), Heading(out price_)).Center().As(out paid_)
            )
            .On("glass")
            .Height(44);

    /// <returns>Whether one is free.</returns>
    public bool Show(TreasureType kind)
    {
        var offers = DrawingManager.instance!.GetDataList(kind);
        // One free offer is enough; a kind without offers counts as not free.
        bool isFree = offers?.Exists(static row => DrawingManager.instance!.IsFreeNow(row.Index)) ?? false;
        free_.SetActive(isFree);
        paid_.SetActive(!isFree);
        // With a free offer or none at all there is no price to write. MinBy compares NeedCost
        // alone, whatever the currency.
        if (isFree || offers?.MinBy(static row => row.NeedCost) is not { } cheapest) return isFree;
        this.ShowItem(cheapest.CostType, currency_);
        price_.text = Utill.GetNumericString(cheapest.NeedCost);
        return false;
    }
}
