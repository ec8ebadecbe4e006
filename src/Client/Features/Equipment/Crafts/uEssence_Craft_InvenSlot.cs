using Host;
using QelNotify;
using QelNotify.Lobby;
using static Kit;

/// <summary>A stack in the list of a craft: of essences, of crystals or of costumes.</summary>
public partial class uEssence_Craft_InvenSlot : QelScenelet, ILook, IFillsLines
{
    [Ui] private uItemCard itemCard_;

    /// <summary>The slot is that of the costume craft, and -1 elsewhere.</summary>
    private int itemIndex_ = -1, slotIndex_ = -1;

    private Action<int>? callback_;

    Box ILook.Look() => Widget(out itemCard_).Size(112);

    public void InitItem(int itemIndex, bool selected) =>
        InitItem(-1, itemIndex, Qel.Logics.Item.instance.GetItem(itemIndex)?.Count ?? 0, selected);

    public void InitItem(int slotIndex, int itemIndex, int count, bool selected)
    {
        (slotIndex_, itemIndex_, callback_, itemCard_.onClick_) = (slotIndex, itemIndex, null, OnClick);
        uItemCardFunc.InitItem(itemCard_, itemIndex, count);
        itemCard_.SetCheck(selected);
    }

    public void InitItem(int itemIndex, Action<int>? callback)
    {
        InitItem(itemIndex, false);
        callback_ = callback;
    }

    public void InitItem(int itemIndex, int count, bool showEmptyCount, Action<int>? callback)
    {
        InitItem(-1, itemIndex, count, false);
        if (showEmptyCount) itemCard_.SetItemCount($"x{count}");
        callback_ = callback;
    }

    public void OnClick()
    {
        if (callback_ is not null) callback_(itemIndex_);
        else if (slotIndex_ >= 0)
        {
            (Select_CostumeCraftSlot.TempInstance.slotIndex, Select_CostumeCraftSlot.TempInstance.itemIndex) = (slotIndex_, itemIndex_);
            Select_CostumeCraftSlot.TempInstance.BroadCast();
        }
        else if (UIManager.GetUI<uEssence_Craft>(eUIType.lobby_Essence_Craft) is { IsOpen: true } craft
            && ItemTable.table_.FindData(itemIndex_) is { } essence && craft.Accepts(essence))
        {
            Essence_Craft_SelectSlot.TempInstance.index_ = itemIndex_;
            Essence_Craft_SelectSlot.TempInstance.BroadCast();
        }
    }

    protected override void OnEnabled()
    {
        Listen<Essence_Craft_SelectSlot>(OnNotify_SelectSlot);
        Listen<Refresh_CostumeCraftSlot>(OnRefresh_CostumeCraftSlot);
    }

    protected override void OnDisabled() => ListenNoMore();

    private void OnNotify_SelectSlot(Essence_Craft_SelectSlot message) => itemCard_.SetCheck(message.index_ == itemIndex_);

    private void OnRefresh_CostumeCraftSlot(Refresh_CostumeCraftSlot _) =>
        itemCard_.SetCheck(Qel.Logics.Item.instance.CostumeMaterialList.Contains(new(slotIndex_, itemIndex_)));
}
