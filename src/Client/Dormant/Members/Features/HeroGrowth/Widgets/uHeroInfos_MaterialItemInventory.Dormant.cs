/*
 * Fills the material inventory, either with one sub type or with the whole item list.
 */
using Qel.Shared;
using ItemInfo = Qel.Objects.Item.ItemInfo;
using ItemLogic = Qel.Logics.Item;

public partial class uHeroInfos_MaterialItemInventory
{
    public void RefreshItems(ItemSubType itemSubType, bool isShowCountText) => RefreshItems([itemSubType], isShowCountText);

    /// <summary>
    /// A missing item list counts as empty; each stack becomes a table row paired with its count.
    /// </summary>
    public void RefreshItems(bool isShowCountText) =>
        List(
            (ItemLogic.instance.GetItemListAll() ?? []).Select(static stack => new ItemInfo(
                ItemTable.table_.FindData(stack.Id),
                stack.Count
            )),
            isShowCountText
        );
}
