/*
 * Decides what a tap on an inventory card does while a sale is being put together. _OnSell takes a
 * chosen card back or passes a new one to PickStack or PickPiece, which refuse it with a note, add
 * it through uInventory_ItemSell, or first ask for an amount through AskHowMany.
 */
using Item = Qel.Logics.Item;
using Kind = Qel.Objects.Item.ItemType;

// A tap while things are chosen for sale.
public partial class uInventory_ItemSlot
{
    internal const int ListFullText = 1050020, UnsellableText = 1300031, LockedText = 3816, SellTitle = 1327;

    private void _OnSell()
    {
        // Tested before the limit, so that a chosen card can still be taken back when the list is
        // full.
        if (Screen.IsExistToSellItemList(eItemType_, Data)) uInventory_ItemSell.Remove(eItemType_, Data);
        else if (Screen.IsMaxSellItemList()) Dialog.Note(ListFullText);
        else if (eItemType_ == Kind.EquipItem) PickPiece(Serial);
        else PickStack(ItemIndex);
    }

    private static void PickStack(int code)
    {
        if (ItemTable.GetData(code).SellGold < 1) Dialog.Note(UnsellableText);
        else if (Item.instance.GetItem(code)?.Count > 1) AskHowMany(contents => contents.Init(code, -1));
        else uInventory_ItemSell.Add(Kind.Item, code, 1);
    }

    private static void PickPiece(long serial)
    {
        if (Item.instance.GetEquipItem(serial) is not { } piece) return;
        // Locked stones are left out of the offer, and a piece without a group gives an empty
        // list, which leads to the plain Add below.
        List<long> unlocked = [.. Item.instance.ReforgeEquipItemDic.GetValueOrDefault(piece.Id)?.Select(static stone => stone.data)
            .Where(static stone => Item.instance.GetEquipItem(stone) is { Lock: false }) ?? []];
        if (piece.Lock) Dialog.Note(LockedText);
        else if (unlocked.Count > 1) AskHowMany(contents => contents.InitEquipItem(serial, unlocked));
        else uInventory_ItemSell.Add(Kind.EquipItem, serial, 0);
    }

    private static void AskHowMany(Action<uItemSellContents> fill)
    {
        // Holds the dialog's contents from filling until the answer, when OnOk reads the chosen
        // amount.
        uItemSellContents? asked = null;
        uPopupCommon.OpenUI<uItemSellContents>(PopupType.ContentsTitleConfirm, SellTitle, contents => fill(asked = contents), yes =>
        {
            if (yes && asked != null) asked.OnOk();
        }, confirm: uItemSellContents.ForSaleText);
    }
}
