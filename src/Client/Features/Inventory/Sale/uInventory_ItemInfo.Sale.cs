using Qel.Helpers;
using ItemTypeInfo = Qel.Objects.Item.ItemTypeInfo;

// The buttons of a sale.
public partial class uInventory_ItemInfo
{
    private const int NoneFitsText = Texts.NothingFitsChoice, SellQuestion = 1051001;

    private readonly EquipFilter filter_ = new();

    public void OnClickSellMode() => ChangeMode(uInventory.eMode.SellMode);
    public void OnClickNormalMode() => ChangeMode(uInventory.eMode.NormalMode);
    public void OnClickSellBatchUnRegist() => Screen.ClearItemSell();

    public void OnClickSellBatchRegist()
    {
        filter_.LoadFilter(EquipFilter.EquipSellFilterKey, EquipFilter.Common);
        var info = new EquipFilterInfo();
        info.SetInfo(filter_, uEquipFilter.ViewType.All, eTransformAnchor.BottomRight, true, () =>
        {
            filter_.ApplyEquipFilter(listItems_);
            RegistAuto(filter_.itemTypeInfoList);
        });
        UIManager.OpenUI(eUIType.common_EquipFilterPopup, info);
    }

    /// <summary>Of a group of stones only one is added.</summary>
    public void RegistAuto(List<ItemTypeInfo> entries)
    {
        if (entries.Count == 0) Dialog.Note(NoneFitsText);
        foreach (var entry in entries.TakeWhile(_ => !Screen.IsMaxSellItemList()))
            uInventory_ItemSell.Add(entry.Type, entry.data, entry.count);
    }

    public void OnRealItemSell()
    {
        var entries = Screen.GetItemSellList();
        if (entries.Count == 0)
            Dialog.Note(uInventory_ItemSell.NothingChosenText);
        else
            Dialog.Ask(
                DialogText.Naming(SellQuestion, ItemHelper.StrongAmong(
                    entries.Where(static entry => entry.Type == Qel.Objects.Item.ItemType.EquipItem).Select(static entry => entry.data))),
                ItemHelper.CheckAllMaterialListInMyth(entries)
                    ? () => Dialog.Ask(Texts.MythicQuestion, Screen.RealItemSell)
                    : Screen.RealItemSell
            );
    }

    private void ChangeMode(uInventory.eMode mode)
    {
        Screen.ResetSelectInfo();
        Screen.SetSelectMode(mode);
    }
}
