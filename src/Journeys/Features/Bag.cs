namespace Journeys.Features;

internal sealed class Bag : JourneyFeature
{
    public override void List(Belongings owned)
    {
        // Buffs that the heroes of an event bring come and go with the party at hand.
        foreach (var buff in Qel.Logics.Buff.instance.BuffList.Where(static buff => buff.UnitIndex < 1)) owned[$"buff {buff.BuffTable!.Index}"] = $"{buff.RemainCount}";
        foreach (int product in Qel.Logics.CashShop.instance.CashShopProductStats.Keys) owned.Note($"bought {product}", Qel.Logics.CashShop.instance.GetBuyCount(product));
    }
}
