/*
 * Browses the item table by way of two popups. In the first, each button becomes a Param that is
 * passed along when the item popup opens; OnOpenUI stores it, and OnShowUI reads it to choose
 * between the list of plain items and the list of gear and to filter the table. Each list has its
 * own slot type, and both types build on the card of CheatCardSlot. Pressing a plain item opens
 * the count popup for it, while gear slots handle no clicks.
 */
using System.Collections;
using Host;
using Qel.Helpers;
using Qel.Shared;
using static Kit;

/// <summary>Chooses which of the lists of items is opened.</summary>
[Template("uis/kor/lobby/cheat_itemselectpopup"), Window(eUIType.lobby_CheatItemSelectPopup)]
public class uCheatItemSelectPopup : CheatPopup, ILook
{
    Box ILook.Look() => Popup(PopupSize.Medium, Title("title"), OnClose,
        Grid(3, Button(OnItemClick), Button(OnEquipClick), Button(OnEquipMaterialClick),
            Button(OnWeaponClick), Button(OnArmorClick), Button(OnHelemClick),
            Button(OnArmuletClick), Button(OnRingClick), Button(OnPrivateClick)));

    public void OnItemClick()
    {
        // This button and OnEquipClick close the chooser, while the ones for materials and single
        // kinds of gear leave it open.
        Open(new(uCheatItemPopup.eItemType.Normal));
        OnClose();
    }

    public void OnEquipClick()
    {
        OnClose();
        OpenGear(ItemSubType.None);
    }

    public void OnEquipMaterialClick() => Open(new(uCheatItemPopup.eItemType.Equip, isShowEquipMaterial: true));
    public void OnWeaponClick() => OpenGear(ItemSubType.Weapon);
    public void OnArmorClick() => OpenGear(ItemSubType.Armor);
    public void OnHelemClick() => OpenGear(ItemSubType.Helm);
    public void OnArmuletClick() => OpenGear(ItemSubType.Armulet);
    public void OnRingClick() => OpenGear(ItemSubType.Ring);
    public void OnPrivateClick() => OpenGear(ItemSubType.Private);

    /// <summary>
    /// ItemSubType.None asks for gear of every kind, since IsChosenGear then skips the comparison
    /// of subtypes.
    /// </summary>
    private static void OpenGear(ItemSubType kind) => Open(new(uCheatItemPopup.eItemType.Equip, itemSubType: kind));

    private static void Open(uCheatItemPopup.Param choice) => UIManager.OpenUI(eUIType.lobby_CheatItemPopup, choice);
}

/// <summary>All items, or all gear, of the tables.</summary>
[Template("uis/kor/lobby/cheatitempopup"), Window(eUIType.lobby_CheatItemPopup)]
public class uCheatItemPopup : CheatPopup, ILook
{
    public enum eItemType { Normal, Equip }

    /// <summary>
    /// The last two values matter for gear only. isShowEquipMaterial is tested first, so
    /// itemSubType has no effect when it is set.
    /// </summary>
    public record Param(eItemType itemType, bool isShowEquipMaterial = false, ItemSubType itemSubType = ItemSubType.None);

    [Ui] private InfiniteScroll<uCheatItemSlot> itemScroll;
    [Ui] private InfiniteScroll<uCheatEquipSlot> equipScroll;
    [Ui] private SceneObject normalObj, equipObj;
    private CheatList<int, uCheatItemSlot> items = null!;
    private CheatList<int, uCheatEquipSlot> equips = null!;
    private Param choice = new(eItemType.Normal);

    Box ILook.Look() => Popup(PopupSize.Wide, Title("title"), OnClose,
        Layers(ListOf(out itemScroll).As(out normalObj), ListOf(out equipScroll).As(out equipObj).Hidden()));

    public override IEnumerator OnCreateUI(object? param)
    {
        // Both lists get their slots here, one after the other, because the choice between them is
        // made anew each time the popup is shown.
        yield return (items = new(itemScroll, static (slot, key) => slot.Init(key))).MakeSlot();
        yield return (equips = new(equipScroll, static (slot, key) => slot.Init(key))).MakeSlot();
    }

    public override IEnumerator OnOpenUI(object? param)
    {
        // Without a Param the item type of the last opening stays, but the gear filters return to
        // their defaults: after a list of weapons, such an opening shows gear of every kind.
        choice = param as Param ?? new(choice.itemType);
        return base.OnOpenUI(param);
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        bool isGear = choice.itemType == eItemType.Equip;
        normalObj.SetActive(!isGear);
        equipObj.SetActive(isGear);
        // Only the visible list is filled; the hidden one keeps the keys it had.
        if (isGear) equips.Show(ItemTable.table_.Values.Where(IsChosenGear).Select(static item => item.Index));
        else items.Show(ItemTable.table_.Values.Where(IsPlainItem).Select(static item => item.Index));
    }

    /// <summary>
    /// Both tests must pass: an item of an allowed type is still dropped if its subtype is Package,
    /// HeroLink or Speaker.
    /// </summary>
    private static bool IsPlainItem(ItemTable item) =>
        item.eItemType is not (ItemType.None or ItemType.Equipment or ItemType.Skin or ItemType.Wealth or ItemType.ETC)
        && item.eSubType is not (ItemSubType.Package or ItemSubType.HeroLink or ItemSubType.Speaker);

    private bool IsChosenGear(ItemTable item)
    {
        if (item.eItemType != ItemType.Equipment) return false;
        // Comes before the choice is looked at, so it holds for every gear list: a reforge
        // material of tier 1 is dropped, one of tier 2 goes on to the next tests. The tier is
        // found through TypeValue, which is the key into the equipment table.
        if (ItemHelper.IsEquipReforgeMaterialItem(item) && EquipItemTable.GetData(item.TypeValue).ItemTier < 2) return false;
        if (choice.isShowEquipMaterial) return ItemHelper.IsEquipMaterialItem(item);
        return choice.itemSubType == ItemSubType.None || item.eSubType == choice.itemSubType;
    }
}

public class uCheatItemSlot : CheatCardSlot, ILook
{
    [Ui] private QelText itemName;
    private int itemIndex = -1;

    Box ILook.Look() =>
        Plate(Card(out iconTrans), Paragraph(out itemName).Sized(Letters.Small).Center().Height(48)).Width(172).OnClick(OnClick);

    public void Init(int index)
    {
        // The index is stored while the card is drawn, so that a click on a recycled slot opens
        // the count popup for the item it shows now.
        uItemCardFunc.InitItem(IconSlot, itemIndex = index, 0);
        itemName.text = ItemTable.GetData(index).ItemName.zorLevelString();
    }

    public void OnClick() => uCheatCountPopup.Open(popup => popup.Init(itemIndex));
}

public class uCheatEquipSlot : CheatCardSlot, ILook
{
    [Ui] private QelText itemName;

    Box ILook.Look() => Plate(Card(out iconTrans), Paragraph(out itemName).Sized(Letters.Small).Center().Height(48)).Width(172);

    public void Init(int itemIndex)
    {
        var item = ItemTable.GetData(itemIndex);
        // Upgrade materials can pass the gear filter, yet they are drawn with the card of a plain
        // item.
        if (ItemHelper.IsEquipUpgradeMaterialItem(item)) uItemCardFunc.InitItem(IconSlot, itemIndex, 0);
        else uItemCardFunc.InitEquipItem(IconSlot, item, false);
        itemName.text = item.ItemName.zorLevelString();
    }
}
