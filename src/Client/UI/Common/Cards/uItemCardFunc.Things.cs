/*
 * Fills a card with equipment or with items, from a piece the player has, from a design row or
 * from an entry of an exchange. The public overloads find the rows and pass them on: an owned
 * piece ends in InitEquipItem_, a bare equipment row in the private InitEquipItem, a counted item
 * in InitItem_. Those methods reset the card first and then set values, so a setter called before
 * them would lose its work to the reset. Items also go through SetKind, which chooses between
 * stars and the class of a costume's wearer.
 */
using Qel.Objects;
using Qel.Shared;
using EquipItem = Qel.Objects.EquipItem;

public static partial class uItemCardFunc
{
    private const int GivenSapphires = 9965, LongestCount = 9999;

    /// <summary>
    /// A serial that finds no piece reaches InitEquipItem_ as null, and the card then stays as it
    /// was.
    /// </summary>
    public static void InitEquipItem(uItemCard card, long serial) => InitEquipItem_(card, Qel.Logics.Item.instance.GetEquipItem(serial));

    public static void InitEquipItem(uItemCard card, EquipItem equip) => InitEquipItem_(card, equip);

    public static void InitEquipItem_(uItemCard card, EquipItem? equip)
    {
        if (equip is null) return;
        // Two tables are chained: the item's row holds in TypeValue the key of its equipment row,
        // which knows the option type and the class.
        var row = EquipItemTable.GetData(ItemTable.GetData(equip.ItemIndex).TypeValue);
        card.SetEquipReset();
        card.SetItemIcon(equip.ItemIndex);
        card.SetEquipOptionType(row.eOptionType);
        // An owned piece shows its own Evolve, Transcend and Upgrade; the overloads that work from
        // a design row show the row's ItemGrade as stars and zero for the other two.
        card.SetStars(equip.Evolve);
        card.SetTranscendStars(equip.Transcend);
        card.SetEquipTranscendObj();
        card.SetEquipUpgrade(equip.Upgrade);
        card.SetTier(equip.ItemTier, equip.Transcend > 0);
        card.SetPieceWorth(equip.ItemTier, equip.Evolve);
        card.SetSeal(equip.Seal);
        card.SetCheck(false);
        card.SetHeroBattleType(row.eBattleType);
    }

    public static void InitEquipItem(uItemCard card, int itemIndex, bool seal) => InitEquipItem(card, ItemTable.GetData(itemIndex), seal);

    public static void InitEquipItem(uItemCard card, ItemTable item, bool seal) =>
        InitEquipItem(card, item.Index, EquipItemTable.GetData(item.TypeValue), seal);

    public static void InitEquipItem(uItemCard card, ExchangeItem entry)
    {
        // An exchange entry carries no seal of its own here, so the card is filled as sealed.
        var row = EquipItemTable.GetData(ItemTable.GetData(entry.itemId).TypeValue);
        InitEquipItem(card, row.Index, row, true);
    }

    public static void InitItem(uItemCard card, int index, int count) => InitItem_(card, index, count);

    /// <summary>The callback gets the item and the slot when the card is touched.</summary>
    public static void InitItem(uItemCard card, int index, int slotIndex, int count, Action<int, int>? callback)
    {
        InitItem_(card, index, count);
        // Set after the filling, and it replaces an earlier click. The lambda itself is never
        // null, so the card takes touches even when callback is null; such a touch then does
        // nothing.
        card.onClick_ = () => callback?.Invoke(index, slotIndex);
    }

    public static void InitItem_(uItemCard card, int index, int count)
    {
        var item = ItemTable.GetData(index);
        card.SetItemReset();
        card.SetItemIcon(item);
        // The plain digits stand up to and including 9999; from 10000 on the short form set next
        // takes their place.
        card.SetItemCount(count);
        // More digits would run over the picture.
        if (count > LongestCount) card.SetItemCount(NumberTexts.Short(count));
        card.SetTier(1, false);
        card.SetCheck(false);
        SetKind(card, item);
        card.SetItemTier(item);
        card.ShowHeap(item, count);
        card.SetFreeTag(item.Index == GivenSapphires);
        // The seal of the item the player holds comes first; only when he holds none of it does
        // the design row decide.
        card.SetSeal(Qel.Logics.Item.instance.GetItem(index)?.Seal ?? item.Seal);
    }

    public static void InitItem(uItemCard card, ExchangeItem entry)
    {
        var item = ItemTable.GetData(entry.itemId);
        card.SetItemReset();
        card.SetItemIcon(entry.itemId);
        card.SetEquipUpgrade(entry.count);
        card.SetTier(0, false);
        SetKind(card, item);
        card.SetItemTier(item);
        // Only a GenericItem entry shows its count, and in full digits, without the shortening of
        // InitItem_; other entry types get an empty text.
        card.SetItemCount(entry.type == eExchangeType.GenericItem ? entry.count.ToString() : "");
        card.SetSeal(true);
        card.SetFreeTag(item.Index == GivenSapphires);
    }

    private static void InitEquipItem(uItemCard card, int icon, EquipItemTable row, bool seal)
    {
        // With no owned piece behind it, the card has transcendence and upgrade written as 0 and
        // takes the rest from the row and the caller's seal.
        card.SetEquipReset();
        card.SetItemIcon(icon);
        card.SetEquipOptionType(row.eOptionType);
        card.SetStars(row.ItemGrade);
        card.SetTranscendStars(0);
        card.SetEquipUpgrade(0);
        card.SetTier(row.ItemTier, false);
        card.SetPieceWorth(row.ItemTier, row.ItemGrade);
        card.SetSeal(seal);
        card.SetHeroBattleType(row.eBattleType);
    }

    /// <summary>None for costumes and crystals.</summary>
    public static int StarsOf(ItemTable item) =>
        item.eItemType == ItemType.Skin
        || item.eSubType == ItemSubType.UseHeroSkin
        || ItemHelper.IsCrystalMaterialItem(item)
            ? 0
            : item.ItemStar;

    /// <summary>Costumes show whose they are, other things their stars.</summary>
    private static void SetKind(uItemCard card, ItemTable item)
    {
        bool isSkin = item.eItemType == ItemType.Skin, usesSkin = item.eSubType == ItemSubType.UseHeroSkin;
        card.SetStars(StarsOf(item));
        if (!isSkin && !usesSkin) return;
        // A Skin item names its costume directly: TypeValue is the key in UnitSkinTable. A
        // UseHeroSkin item is one step further away: its TypeValue is the index of another item,
        // and that item's TypeValue is the key. Taking the first value for both would look up an
        // item index among the skins.
        var skin = UnitSkinTable.GetData(isSkin ? item.TypeValue : ItemTable.GetData(item.TypeValue).TypeValue);
        var unit = UnitTable.GetData(skin.Unit);
        // The class is set only when both rows have an index above 0; otherwise the card keeps
        // what it had after the reset.
        if (skin.Index > 0 && unit.Index > 0) card.SetHeroBattleType(unit.eBattleType);
    }
}
