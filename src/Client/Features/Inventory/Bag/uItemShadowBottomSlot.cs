using Host;
using static Kit;
using Item = Qel.Logics.Item;
using ItemTypeInfo = Qel.Objects.Item.ItemTypeInfo;

/// <summary>A single card outside a list, which knows what it shows.</summary>
[Template("uis/kor/common/itemshadowbottomslot")]
public partial class uItemShadowBottomSlot : Component, ILook
{
    [Ui] private uItemCard ItemCard_;

    public long Serial { get; private set; } = -1;
    public int ItemIndex { get; private set; } = -1;
    public Action<uItemShadowBottomSlot>? OnTapCallback { get; set; }

    Box ILook.Look() => Layers(Widget(out ItemCard_).Size(84)).Size(84);

    public void InitItem(int itemIndex, int count = 0)
    {
        Hold(-1, itemIndex);
        uItemCardFunc.InitItem(ItemCard_, itemIndex, count);
        ItemCard_.SetSeal(Item.instance.GetItem(itemIndex)?.Seal ?? ItemTable.GetData(itemIndex).Seal);
        ItemCard_.onClick_ = OnClick;
    }

    public void InitEquipItem(long serial, int count = 0)
    {
        if (Item.instance.GetEquipItem(serial) is not { } piece) return;
        InitEquipItem(piece);
        ItemCard_.SetItemCount(count);
        ItemCard_.SetCountTextObject(count > 0);
    }

    public void InitEquipItem(Qel.Objects.EquipItem item)
    {
        Hold(item.Serial, item.ItemIndex);
        uItemCardFunc.InitEquipItem(ItemCard_, item);
        ItemCard_.onClick_ = OnClick;
    }

    public void InitSellItem(ItemTypeInfo entry)
    {
        if (entry.Type == Qel.Objects.Item.ItemType.EquipItem) InitEquipItem(entry.data, entry.count);
        else if (Item.instance.GetItem((int)entry.data) is { } stack) InitItem(stack.Id, entry.count);
    }

    public void InitHero(Qel.Objects.Hero hero)
    {
        Hold(hero.HeroId, -1);
        uItemCardFunc.InitHero(ItemCard_, hero, false);
        ItemCard_.onClick_ = OnClick;
    }

    public void OnClick() => OnTapCallback?.Invoke(this);

    private void Hold(long serial, int itemIndex) => (Serial, ItemIndex) = (serial, itemIndex);
}
