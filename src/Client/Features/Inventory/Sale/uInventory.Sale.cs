using ItemTypeInfo = Qel.Objects.Item.ItemTypeInfo;

public partial class uInventory
{
    public bool IsExistToSellItemList(Qel.Objects.Item.ItemType type, long data) => itemSell_.IsExistItem(type, data);
    public bool IsMaxSellItemList() => itemSell_.IsMaxItemList();
    public List<ItemTypeInfo> GetItemSellList() => itemSell_.GetItemSellList();
    public void RealItemSell() => Qel.Logics.Item.instance.RequestItemSell(GetItemSellList(), null);
    public void RefreshCards() => ItemInfo_.RefreshCards();

    public void ClearItemSell()
    {
        itemSell_.Init();
        RefreshCards();
    }

    public void RefreshSellUI()
    {
        ResetSelectInfo();
        itemSell_.Init();
        ItemInfo_.SetCurrentTab();
        SetInventoryCount();
    }
}
