using Host;
using QelNotify;

public partial class uGenericItemDetailInfo : IDialogSample
{
    private const int SampleStack = 1112;

    void IDialogSample.Ask(Action<Component> shown) => UIManager.OpenUI<uInventory>(eUIType.lobby_Inventory, bag =>
    {
        bag!.GetComponentInChildren<uInventory_ItemInfo>()!.ClickToggleCode((int)uInventory_ItemInfo.eTabType.MaterialItem);
        (SelectInventoryItem.TempInstance.isEquip, SelectInventoryItem.TempInstance.itemIndex) = (false, SampleStack);
        SelectInventoryItem.TempInstance.BroadCast();
        shown(bag.GetComponentInChildren<uGenericItemDetailInfo>()!);
    });

    void ISample.Fill() => Init(SampleStack);
}
