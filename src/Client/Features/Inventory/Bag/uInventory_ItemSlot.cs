using Host;
using QelNotify;
using static Kit;
using Item = Qel.Logics.Item;
using Kind = Qel.Objects.Item.ItemType;

/// <summary>A card of the bag's list: a piece, a stack or a hero. The list fills it again whenever a mark may have changed.</summary>
[Template("uis/kor/lobby/inventory_itemslot")]
public partial class uInventory_ItemSlot : QelUIScenelet, ILook, IFillsLines
{
    /// <summary>Four lines of the bag are whole.</summary>
    private const float CardSize = 102;

    [Ui] private uItemCard iconSlot_;
    [Ui] private SceneObject check_;

    private Kind eItemType_ = Kind.Item;
    private Action? click_;

    /// <summary>The serial of the piece, or the hero's id.</summary>
    public long Serial { get; private set; } = -1;
    public int ItemIndex { get; private set; } = -1;

    private uInventory Screen => (uInventory)ParentUIBase!;
    private long Data => eItemType_ == Kind.EquipItem ? Serial : ItemIndex;

    Box ILook.Look() => Layers(Widget(out iconSlot_).Size(CardSize)).Over(Picture("coin", 48).As(out check_).Hidden()).Size(CardSize);

    public void InitEquipItem(long serial, bool isNew, int count)
    {
        (Serial, ItemIndex, eItemType_) = (serial, -1, Kind.EquipItem);
        if (Item.instance.GetEquipItem(serial) is not { } piece) return;
        uItemCardFunc.InitEquipItem(iconSlot_, serial);
        iconSlot_.SetItemCount(count);
        iconSlot_.SetCountTextObject(count > 1);
        iconSlot_.SetLock(piece.Lock);
        Mark(isNew, Screen.SelectEquipSerial == serial);
    }

    public void InitItem(int itemIndex, bool isNew)
    {
        (Serial, ItemIndex, eItemType_) = (-1, itemIndex, Kind.Item);
        if (Item.instance.GetItem(itemIndex) is not { } stack) return;
        uItemCardFunc.InitItem(iconSlot_, itemIndex, stack.Count);
        Mark(isNew, Screen.SelectItemIndex == itemIndex);
    }

    public void InitHero(Qel.Objects.Hero hero, Qel.Objects.Item.LimitType limit, bool isChosen)
    {
        (Serial, ItemIndex, eItemType_) = (hero.HeroId, -1, Kind.Item);
        uItemCardFunc.InitHero(iconSlot_, hero, false);
        iconSlot_.SetLimitDesc(limit);
        Mark(false, isChosen);
    }

    public void OnClick()
    {
        if (Screen.SelectMode == uInventory.eMode.SellMode) _OnSell();
        else if (Screen.SelectMode == uInventory.eMode.NormalMode) uInventory_ItemInfo.SelectItem(new() { Type = eItemType_, data = Data });
        else
        {
            SelectDetailSlot.TempInstance.id = Serial;
            SelectDetailSlot.TempInstance.BroadCast();
        }
    }

    private void Mark(bool isNew, bool isChosen)
    {
        bool forSale = Screen.SelectMode == uInventory.eMode.SellMode && Screen.IsExistToSellItemList(eItemType_, Data);
        iconSlot_.onClick_ = click_ ??= OnClick;
        iconSlot_.SetNewMark(isNew);
        iconSlot_.SetCheck(isChosen);
        iconSlot_.SetSelectEffect(isChosen);
        iconSlot_.SetEnable(!forSale);
        check_.SetActive(forSale);
    }
}
