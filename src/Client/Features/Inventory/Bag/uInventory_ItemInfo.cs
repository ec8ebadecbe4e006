using Host;
using Qel.Events.Item;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using QelNotify;
using QelNotify.Lobby;
using static Kit;
using static Qel.Shared.ItemSubType;
using eSortType = uItemSortPopup.eSortType;
using Item = Qel.Logics.Item;
using ItemTypeInfo = Qel.Objects.Item.ItemTypeInfo;
using Kind = Qel.Objects.Item.ItemType;

/// <summary>The list of the bag with its tabs and buttons. While a piece is to be put on, it lists the heroes.</summary>
public partial class uInventory_ItemInfo : uFrameBase, ILook
{
    public enum eListType { Item, Hero }
    public enum eTabType { TotalItem, EquipWeapon, EquipArmor, EquipAccessory, MaterialItem, ConsumeItem, End }

    private const string inventorySortSave_ = "InventorySort";
    private const int NoItemsText = 3819, FinishFirstText = 3188;

    [Ui] private InfiniteScroll<uInventory_ItemSlot> scroll_;
    [Ui] private List<Toggle> toggleList_;
    [Ui] private SceneObject TabButtons, blockTabButton_, normalButtons_, sellButtons_, HeroEquipButtons_;
    [Ui] private QelText textNoItems, chosenHero_;
    [Ui] private uItemSortPopup sortPopup_;
    [Ui] private Button sellByFilter_;

    private readonly List<ItemTypeInfo> listItems_ = [];
    private eListType listType_;
    private eTabType currentTab_;
    private eSortType itemSortType_;
    private bool isDescend_, isFirst_;

    /// <summary>Many things come and go with one answer, so the list follows once, at the end of the frame.</summary>
    private bool isStale_;

    // What was new when the bag was opened stays marked, and in front, until it is closed.
    private List<long>? newEquipItemList_;
    private List<int>? newMaterialItemList_;

    public IReadOnlyList<ItemTypeInfo> Entries => listItems_;

    private uInventory Screen => (uInventory)ParentUIBase!;
    private bool IsStackTab => currentTab_ >= eTabType.MaterialItem;
    private ItemType StackType => currentTab_ == eTabType.MaterialItem ? ItemType.Material : ItemType.Consume;

    private ItemSubType[] SubTypes => currentTab_ switch
    {
        eTabType.EquipWeapon => [Weapon, Weapon_EXP, Weapon_Ref],
        eTabType.EquipArmor => [Armor, Helm, Armor_EXP, Helm_EXP, Armor_Ref, Helm_Ref],
        eTabType.EquipAccessory => [Armulet, Ring, Armulet_EXP, Ring_EXP, Private, Private_EXP, Armulet_Ref, Ring_Ref, Private_Ref],
        _ => [],
    };

    Box ILook.Look() => Column(
        Layers(Tabs(out toggleList_, OnToggle, ["all", "weapons", "armour", "jewels", "materials", "usable"]),
            Cover(OnBlockTabButton).As(out blockTabButton_).Hidden()).As(out TabButtons),
        ListOf(out scroll_).OrEmpty(out textNoItems, NoItemsText, "bag").Over(Widget(out sortPopup_).Hidden(), Alignment.LowerLeft),
        Row(
                Button(OnSort, "Kit.Sort").WithIcon("sort").Neutral(),
                Space(),
                Button(OnCombine).Neutral(),
                Button(OnCombine_Myth).Neutral(),
                Button(OnClickSellMode).WithIcon("coin").Neutral()
            )
            .As(out normalButtons_),
        Row(Button(OnClickSellBatchRegist).WithIcon("search").As(out sellByFilter_), Button(OnClickSellBatchUnRegist).Neutral(), Space(),
            Button(OnClickNormalMode).Neutral(), Button(OnRealItemSell).Main()).As(out sellButtons_).Hidden(),
        Row(Label(out chosenHero_).Grow(), Button(OnEquip).Main()).As(out HeroEquipButtons_).Hidden());

    public void Show(eListType type, bool isFirst)
    {
        (listType_, isFirst_, selectedHeroID_) = (type, isFirst, -1);
        scroll_.Setup(OnCallback_ScrollItemSetup);
        ListenNoMore();
        Listen<ItemEvent>(OnItemEvent);
        Listen<SelectDetailSlot>(OnSelectHero);
        Listen<EquipItemCombineResult>(_ => isStale_ = true);
        Listen<EquipReforceResultDirection>(_ => isStale_ = true);
        TabButtons.SetActive(type == eListType.Item);
        sortPopup_.SceneObject.SetActive(false);
        if (type == eListType.Hero) Refresh();
        else
        {
            newEquipItemList_ ??= Notification.instance.NewEquipItemList;
            newMaterialItemList_ ??= Notification.instance.NewMaterialItemList;
            ClickToggleCode(0);
        }
    }

    public override void Refresh()
    {
        if (listType_ == eListType.Item) SetTab(currentTab_, isFirst_);
        else ListHeroes();
    }

    public void RefreshCards() => scroll_.Refresh();
    public void SetCurrentTab() => SetTab(currentTab_, isFirst: false);
    public bool IsToggleOn(int tab) => tab >= 0 && tab < toggleList_.Count && toggleList_[tab].IsOn;

    public void ClickToggleCode(int tab)
    {
        if (IsToggleOn(tab)) SetTab((eTabType)tab, isFirst_);
        else if (tab >= 0 && tab < toggleList_.Count) toggleList_[tab].IsOn = true;
    }

    public void SetTab(eTabType type, bool isFirst)
    {
        (currentTab_, isFirst_) = (type, isFirst);
        sortPopup_.SceneObject.SetActive(false);
        if (IsStackTab) sortPopup_.InitNormalItem(eSortType.none, UpdateSort);
        else
        {
            var (key, isDescend) = ReadSort(QelPlayerPrefs.GetString(inventorySortSave_, ""));
            sortPopup_.Init(key, isDescend, UpdateSort);
        }
        SetButton();
        if (IsStackTab)
            Notification.instance.ClearAddNewItemList(StackType);
        else if (type != eTabType.TotalItem)
            Notification.instance.ClearAddNewEquipItemList([.. SubTypes.Where(static kind => !ItemRules.IsReforgeStone(kind))]);
    }

    /// <summary>Whatever is not a key, a comma and a direction means the highest upgrade first.</summary>
    public static (eSortType Key, bool IsDescend) ReadSort(string stored) =>
        stored.Split(',') is [var first, var second]
        && int.TryParse(first, out int key)
        && Enum.IsDefined((eSortType)key)
        && int.TryParse(second, out int way)
            ? ((eSortType)key, way != 0)
            : (eSortType.upgrade, true);

    public void UpdateSort(eSortType type, bool isDescend)
    {
        (itemSortType_, isDescend_) = (type, isDescend);
        if (!IsStackTab) QelPlayerPrefs.SetString(inventorySortSave_, $"{(int)type},{(isDescend ? 1 : 0)}");
        scroll_.Clear();
        Build();
        scroll_.SetScrollPosition(0);
    }

    public void SetButton()
    {
        var mode = Screen.SelectMode;
        normalButtons_.SetActive(mode == uInventory.eMode.NormalMode);
        sellButtons_.SetActive(mode == uInventory.eMode.SellMode);
        blockTabButton_.SetActive(mode == uInventory.eMode.SellMode);
        HeroEquipButtons_.SetActive(mode == uInventory.eMode.EquipHeroSelect);
        sellByFilter_.Interactable = !IsStackTab; // it finds only pieces
    }

    public static void SelectItem(ItemTypeInfo entry)
    {
        var message = SelectInventoryItem.TempInstance;
        message.isEquip = entry.Type == Kind.EquipItem;
        if (message.isEquip) message.serial = entry.data;
        else message.itemIndex = (int)entry.data;
        message.BroadCast();
    }

    public void SetTextNoItems(int index)
    {
        textNoItems.SceneObject.SetActive(index > 0);
        if (index > 0) textNoItems.SetSystemString(index);
    }

    public void OnSort() => sortPopup_.SceneObject.SetActive(!sortPopup_.SceneObject.ActiveSelf);
    public void OnBlockTabButton() => Dialog.Note(FinishFirstText);
    public void OnCombine() => OpenCombine(CombineType.EquipEvolve, -1);
    public void OnCombine_Myth() => OpenCombine(CombineType.M_EquipUpgrade, Screen.SelectEquipSerial);

    protected override void OnLateFrame()
    {
        if (isStale_ && listType_ == eListType.Item) Build();
    }

    protected override void OnDisabled()
    {
        ListenNoMore();
        if (newEquipItemList_ is null) return;
        (newEquipItemList_, newMaterialItemList_) = (null, null);
        Notification.instance?.ClearAddNewEquipItemList();
        Notification.instance?.ClearAddNewItemList();
    }

    private static void OpenCombine(CombineType type, long serial)
    {
        var param = uEquipment_Combine.Param.Pop();
        (param.Serial, param.CombineType) = (serial, type);
        UIManager.OpenUI(eUIType.lobby_EquipItemCombine, param);
    }

    private void OnToggle(int tab) => Screen.OnToggleTab(tab);

    private void OnItemEvent(ItemEvent message)
    {
        isStale_ = true;
        isFirst_ |= message.ItemEventType == ItemEventType.RemoveEquipItem && message.index == Screen.SelectEquipSerial;
    }

    private void Build()
    {
        isStale_ = false;
        listItems_.Clear();
        if (IsStackTab) AddStacks(itemSortType_, isDescend_, StackType);
        else AddPieces();
        if (currentTab_ == eTabType.TotalItem) AddStacks(eSortType.none, true, ItemType.Material, ItemType.Consume);
        SetTextNoItems(listItems_.Count == 0 ? NoItemsText : 0);
        scroll_.SetScrollSize(listItems_.Count, false);
        scroll_.Refresh();
        // A lesson that leads here is about the egg.
        int egg = listItems_.FindIndex(
            static entry => Qel.Logics.Tutorial.instance.IsLed && entry is { Type: Kind.Item, data: ItemCode.SpriteEgg });
        if (isFirst_ && listItems_.Count > 0) SelectItem(listItems_[Math.Max(0, egg)]);
        isFirst_ = false;
    }

    /// <summary>The reforge stones of one code share an entry, behind the other pieces.</summary>
    private void AddPieces()
    {
        var pieces = currentTab_ == eTabType.TotalItem ? Item.instance.GetEquipItems() : Item.instance.GetEquipItems(SubTypes);
        var sorted = ItemHelper
            .Sort(pieces ?? [], itemSortType_, isDescend_, newEquipItemList_)
            .ToLookup(static piece => ItemHelper.IsReforgeStone(piece.ItemTable));
        listItems_.AddRange(sorted[false].Select(EntryOf));
        Item.instance.ReforgeEquipItemDic.Clear();
        bool selling = Screen.SelectMode == uInventory.eMode.SellMode;
        foreach (var stones in sorted[true].GroupBy(static stone => stone.Id))
        {
            // A locked stone must not stand for a group that has some to sell.
            var group = Item.instance.ReforgeEquipItemDic[stones.Key] = [.. stones.OrderBy(stone => selling && stone.Lock).Select(EntryOf)];
            listItems_.Add(group[0] with { count = group.Count });
        }

        static ItemTypeInfo EntryOf(Qel.Objects.EquipItem piece) => new() { Type = Kind.EquipItem, data = piece.Serial };
    }

    private void AddStacks(eSortType key, bool isDescend, params ItemType[] types) => listItems_.AddRange(
        ItemHelper
            .Sort(
                [.. types.SelectMany(static type => Item.instance.GetItemListByItemType(type, true))],
                key,
                isDescend,
                newMaterialItemList_
            )
            .Select(static stack => new ItemTypeInfo
            {
                Type = Kind.Item,
                data = stack.ItemTable!.Index,
                count = stack.Count,
            }));

    private void OnCallback_ScrollItemSetup(int index, uInventory_ItemSlot card)
    {
        if (listType_ == eListType.Hero)
        {
            if (index < listHeros_.Count)
                card.InitHero(listHeros_[index].Hero, listHeros_[index].Limit, listHeros_[index].Hero.HeroId == selectedHeroID_);
        }
        else if (index < listItems_.Count)
        {
            var entry = listItems_[index];
            if (entry.Type == Kind.EquipItem) card.InitEquipItem(entry.data, newEquipItemList_?.Contains(entry.data) == true, entry.count);
            else card.InitItem((int)entry.data, newMaterialItemList_?.Contains((int)entry.data) == true);
        }
    }
}
