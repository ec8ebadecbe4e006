using Host;
using Qel.Events.Hero;
using Qel.Events.Item;
using Qel.Helpers;
using Qel.Scene;
using Qel.Shared;
using QelNotify;
using QelNotify.Lobby;
using static Kit;
using HeroHelper = Qel.Helpers.HeroHelper;
using Item = Qel.Logics.Item;

/// <summary>The bag: its list at the right, and at the left the chosen thing or what is about to be sold.</summary>
[Template("uis/kor/lobby/lobby_inventory"), Window(eUIType.lobby_Inventory, UILoadInfo.ParamFlag.main)]
public partial class uInventory : UIBase, ILook
{
    public enum eMode { NormalMode = 0, SellMode = 1, EquipHeroSelect = 3 }

    private const int TitleText = 40021, HelpPage = 1010, TakenOffText = 1407;

    [Ui] private uInventory_ItemInfo ItemInfo_;
    [Ui] private SceneObject objectInventoryCount_;
    [Ui] private QelText InventoryCount_;
    [Ui] private uInventory_EquipItemDetail equipItemDetail_;
    [Ui] private uInventory_GenericItemDetail genericItemDetail_;
    [Ui] private uInventory_ItemSell itemSell_;

    private uUserBaseInfo.eInfoType prevShowFlag_;

    public long SelectEquipSerial { get; set; } = -1;
    public int SelectItemIndex { get; set; } = -1;
    public eMode SelectMode { get; set; }

    /// <summary>A hero is being chosen for the selected piece.</summary>
    public bool IsEquipProcess { get; set; }

    private static uUserBaseInfo? TopBar => UIManager.GetUI<uUserBaseInfo>(eUIType.lobby_Userinfo);

    Box ILook.Look() => PageIn("packcounter", Row(
        Column(
            Layers(
                    Panel(Space()),
                    Widget(out equipItemDetail_),
                    Widget(out genericItemDetail_),
                    Widget(out itemSell_)
                )
                .Grow(),
            Row(Picture("bag"), Value(out InventoryCount_).Grow(), Button(OnExtendInventory).WithIcon("plus").Neutral())
                .As(out objectInventoryCount_))
            .Width(420),
        Widget(out ItemInfo_).Grow()).Loose());

    public override void OnShowUI()
    {
        Listen<Inventory_ShowInfo>(OnShowInfo);
        Listen<Inventory_EquipProcess>(OnEquipProcess);
        Listen<Inventory_ChangeMode>(OnChangeMode);
        Listen<SelectInventoryItem>(OnSelectItem);
        Listen<Inventory_ItemSell_Result>(_ => RefreshSellUI());
        Listen<ItemEvent>(OnItemEvent);
        Listen<HeroEvent>(OnHeroEvent);
        Listen<UseInventoryConsumeItem>(OnItemUsed);
        Listen<InvenAddSlotEvent>(_ => SetInventoryCount());
        Listen<EquipItemCombineResult>(_ => SetInventoryCount());
        Listen<UserInforefresh>(_ => SetInventoryCount());
        base.OnShowUI();
        Init();
    }

    public override void OnHideUI()
    {
        if (TopBar != null && prevShowFlag_ != uUserBaseInfo.eInfoType.None) TopBar!.SetInfoType(prevShowFlag_);
        prevShowFlag_ = uUserBaseInfo.eInfoType.None;
        ListenNoMore();
        base.OnHideUI();
    }

    public override void SetBaseUI()
    {
        if (TopBar != null && prevShowFlag_ == uUserBaseInfo.eInfoType.None) prevShowFlag_ = TopBar!.ShowFlag;
        uUserBaseInfo.Change(uUserBaseInfo.Usual);
        uContentTopFrame.SetContent(TitleText, SortingOrder, OnInventoryClose, HelpPage);
    }

    /// <summary>Back to browsing, with the first thing chosen.</summary>
    public void Init()
    {
        SelectMode = eMode.NormalMode;
        ResetSelectInfo();
        SetHideLeftInfo();
        ActiveInventoryCount(true);
        ItemInfo_.Show(uInventory_ItemInfo.eListType.Item, isFirst: true);
        SetInventoryCount();
    }

    public void SetSelectMode(eMode mode)
    {
        SelectMode = Inventory_ChangeMode.TempInstance.eMode = mode;
        Inventory_ChangeMode.TempInstance.BroadCast();
    }

    public void ResetSelectInfo()
    {
        if (SelectMode == eMode.SellMode) itemSell_.SellItemListClear();
        (IsEquipProcess, SelectEquipSerial, SelectItemIndex) = (false, -1, -1);
    }

    public void SetHideLeftInfo()
    {
        equipItemDetail_.Hide();
        genericItemDetail_.Hide();
        itemSell_.Hide();
    }

    public void ActiveInventoryCount(bool isOn) => objectInventoryCount_.SetActive(isOn);
    public void SetInventoryCount() => InventoryCount_.text = ItemHelper.GetInventoryCount();
    public void OnExtendInventory() => ItemHelper.OnExtendInventory();
    public void OnInventoryClose() => SceneManager.instance!.ChangePriviousView(null);

    public void OnToggleTab(int tab)
    {
        if (!ItemInfo_.IsToggleOn(tab)) return;
        SetHideLeftInfo();
        (SelectEquipSerial, SelectItemIndex) = (-1, -1);
        ItemInfo_.SetTab((uInventory_ItemInfo.eTabType)tab, isFirst: true);
    }

    private void OnShowInfo(Inventory_ShowInfo message)
    {
        bool items = message.isItemInfoShow;
        if (!IsEquipProcess)
        {
            SetHideLeftInfo();
            ResetSelectInfo();
        }
        ActiveInventoryCount(items);
        ItemInfo_.Show(items ? uInventory_ItemInfo.eListType.Item : uInventory_ItemInfo.eListType.Hero, isFirst: false);
    }

    private void OnEquipProcess(Inventory_EquipProcess message) => IsEquipProcess = message.isProcess;

    private void OnChangeMode(Inventory_ChangeMode message)
    {
        SelectMode = message.eMode;
        if (SelectMode == eMode.EquipHeroSelect) return;
        SetHideLeftInfo();
        if (SelectMode == eMode.SellMode) itemSell_.Init();
        ItemInfo_.SetCurrentTab();
    }

    private void OnSelectItem(SelectInventoryItem message)
    {
        (SelectEquipSerial, SelectItemIndex) = message.isEquip ? (message.serial, -1) : (-1, message.itemIndex);
        SetHideLeftInfo();
        if (SelectItemIndex < 0) equipItemDetail_.Init(SelectEquipSerial);
        else genericItemDetail_.Init(SelectItemIndex);
        ItemInfo_.RefreshCards();
    }

    private void OnItemEvent(ItemEvent message)
    {
        if (
            message.ItemEventType
            is ItemEventType.AddItem
                or ItemEventType.RemoveItem
                or ItemEventType.AddEquipItem
                or ItemEventType.RemoveEquipItem
        )
            SetInventoryCount();
    }

    private void OnHeroEvent(HeroEvent message)
    {
        if (message.heroEventType is not (HeroEventType.EquipItemHero or HeroEventType.UnequipItemHero)) return;
        SetHideLeftInfo();
        if (message.heroEventType == HeroEventType.EquipItemHero) equipItemDetail_.Init(SelectEquipSerial);
        else
        {
            Dialog.Note(TakenOffText);
            ResetSelectInfo();
        }
        ItemInfo_.Refresh();
        SetInventoryCount();
    }

    /// <summary>A single rare hero has a stage of his own.</summary>
    private static void OnItemUsed(UseInventoryConsumeItem _)
    {
        var rewards = Item.instance.GetRewards();
        if (rewards?.HeroRewards is [var only]
            && HeroHelper.IsNeedHeroDirect(only.Unit, UnitTable.GetData(only.Unit).Tier))
            SceneManager.instance!.ChangeView(
                eMainViewType.HeroRewardDirectView,
                new Qel.View.Action.HeroRewardDirect.Param(only.Id, rewards)
            );
        else uRewardPopup.Open(Texts.YouReceived, rewards);
    }
}
