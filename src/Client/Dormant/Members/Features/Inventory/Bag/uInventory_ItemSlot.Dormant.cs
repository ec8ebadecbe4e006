/*
 * Gives access to the slot's icon card and compares its item type.
 */
using Kind = Qel.Objects.Item.ItemType;

public partial class uInventory_ItemSlot
{
    public uItemCard ItemCard => iconSlot_;
    public bool IsItemType(Kind type) => type == eItemType_;
}
