namespace Journeys.Features;

internal sealed class Bag : JourneyFeature
{
    public override void List(Belongings owned)
    {
        foreach (var buff in Qel.Logics.Buff.instance.BuffList) owned[$"buff {buff.BuffTable!.Index}"] = $"{buff.RemainCount}";
        foreach (int product in Qel.Logics.CashShop.instance.CashShopProductStats.Keys) owned.Note($"bought {product}", Qel.Logics.CashShop.instance.GetBuyCount(product));
    }
}
