using System.Collections;
using Host.Desktop;
using Item = Qel.Logics.Item;

namespace Journeys.Features;

internal sealed class Bag : JourneyFeature
{
    /// <summary>"thing CODE [UPGRADE]" presses the first such card in the bag, scrolling down to it.</summary>
    public override void AddOrders(InputScript script, Installation game) =>
        script.Add("thing", words => Press(int.Parse(words[0]), words.Length > 1 ? int.Parse(words[1]) : null));

    public override void List(Belongings owned)
    {
        foreach (var buff in Qel.Logics.Buff.instance.BuffList) owned[$"buff {buff.BuffTable!.Index}"] = $"{buff.RemainCount}";
        foreach (int product in Qel.Logics.CashShop.instance.CashShopProductStats.Keys) owned.Note($"bought {product}", Qel.Logics.CashShop.instance.GetBuyCount(product));
    }

    private static IEnumerable Press(int code, int? upgrade) => Equipment.PressCard(() =>
    {
        var list = Sight.Find(nameof(uInventory_ItemInfo)).FirstOrDefault()?.GetComponent<uInventory_ItemInfo>();
        var card = Sight.Find(nameof(uInventory_ItemSlot)).Find(slot => slot.GetComponent<uInventory_ItemSlot>() is var shown && Is(shown!.ItemIndex, shown.Serial));
        if (list != null && (card == null || Sight.Reach(card) is null))
            list.ScrollTo(list.Entries.ToList().FindIndex(entry => entry.Type == Qel.Objects.Item.ItemType.Item ? Is((int)entry.data, -1) : Is(-1, entry.data)));
        return card;

        bool Is(int stack, long serial) => stack == code || Item.instance.GetEquipItem(serial) is { } piece && piece.Id == code && piece.Upgrade == (upgrade ?? piece.Upgrade);
    });
}
