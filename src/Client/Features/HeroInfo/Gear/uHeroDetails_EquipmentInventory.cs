using Host;
using Qel.Events.Hero;
using Qel.Events.Item;
using Qel.Shared;
using QelNotify;
using QelNotify.Lobby;
using static HeroScreens;
using static Kit;
using Hero = Qel.Objects.Hero;
using ItemLogic = Qel.Logics.Item;
using LimitType = Qel.Objects.Item.LimitType;
using Piece = Qel.Objects.EquipItem;

/// <summary>The pieces that nobody wears, those first which the hero can wear.</summary>
public class uHeroDetails_EquipmentInventory : QelUIScenelet, ILook
{
    public enum eTabType { TotalEquip, EquipWeapon, EquipArmor, EquipAccessory }

    private const int NothingBetterText = 2073, NothingWornText = 2074;

    private static readonly BattleType[] ClassOrder =
    [
        BattleType.Defence,
        BattleType.Physical,
        BattleType.Magic,
        BattleType.Shooter,
        BattleType.Support,
    ];

    [Ui] private SceneObject frame_, textNoEquips;
    [Ui] private List<Toggle> toggleList_;
    [Ui] private ToggleBG autoToggleBg_;
    [Ui] private InfiniteScroll<uHeroDetails_EquipmentInventory_Slot> scroll_;

    private List<(long Serial, LimitType Limit)> listItems_ = [];
    private eTabType eCurrentTab;
    private bool isStale;

    /// <summary>Narrows the next list to one slot.</summary>
    private ItemSubType itemSubType_;

    public long HeroID { get; private set; }

    Box ILook.Look() => Column(
        TabbedList(Tabs(out toggleList_, OnToggle, ["HeroInfo.all", "HeroInfo.weapons", "HeroInfo.armour", "HeroInfo.trinkets"]),
            ListOf(out scroll_).OrEmpty(out textNoEquips, "HeroInfo.noGear", "bag")),
        Buttons(Button(OnClick_EqiupAllRelease, "HeroInfo.releaseAll").Neutral().Dimmable(out autoToggleBg_),
            Button(OnClick_AutoEquip, "HeroInfo.autoEquip").Main())).As(out frame_);

    protected override void OnEnabled()
    {
        Listen<ItemEvent>(message =>
            isStale |=
                message.ItemEventType is ItemEventType.AddEquipItem or ItemEventType.RemoveEquipItem or ItemEventType.DestroyEquipItem
        );
        Listen<HeroEvent>(_ => SetAutoUnEquipButton());
        Listen<EquipReforceResultDirection>(message => isStale |= !message.isDirection);
    }

    protected override void OnDisabled() => ListenNoMore();

    public void Init(long heroID, bool initToggle)
    {
        HeroID = heroID;
        frame_.SetActive(true);
        OnToggle(initToggle ? (int)eTabType.TotalEquip : (int)eCurrentTab);
        SetAutoUnEquipButton();
    }

    private void SetAutoUnEquipButton() => autoToggleBg_.OnToggle(HeroOf(HeroID)?.GetEquiped() == true);

    public void Hide() => frame_.SetActive(false);

    public void OnToggle(int tab)
    {
        (eCurrentTab, itemSubType_, isStale) = ((eTabType)tab, ItemSubType.None, true);
        for (int i = 0; i < toggleList_.Count; i++) toggleList_[i].SetSilently(i == tab);
    }

    public void Refresh_Filter(ItemSubType eSubType)
    {
        OnToggle((int)Parse_bySubType(eSubType));
        itemSubType_ = eSubType;
    }

    private eTabType Parse_bySubType(ItemSubType eSubType) => eSubType == ItemSubType.None ? eCurrentTab
        : ItemRules.SlotOf(ItemRules.IsExperiencePiece(eSubType) ? EquipGrowthRules.FedBy(eSubType) : eSubType) switch
    {
        ItemSubType.Weapon => eTabType.EquipWeapon,
        ItemSubType.Armor or ItemSubType.Helm => eTabType.EquipArmor,
        ItemSubType.Armulet or ItemSubType.Ring or ItemSubType.Private => eTabType.EquipAccessory,
        _ => eTabType.TotalEquip,
    };

    protected override void OnLateFrame()
    {
        if (!isStale || !frame_.ActiveSelf || HeroOf(HeroID) is not { } hero) return;
        listItems_ = [.. (ItemLogic.instance.GetEquipItems() ?? [])
            .Where(piece => itemSubType_ != ItemSubType.None ? piece.EquipSlotType == itemSubType_
                : eCurrentTab == eTabType.TotalEquip || Parse_bySubType(piece.EquipSlotType) == eCurrentTab)
            .Select(piece => (piece, limit: ItemLogic.instance.GetLimitType(piece, hero)))
            .OrderBy(static row => (row.limit != LimitType.None, row.limit != LimitType.ExpItem, row.limit != LimitType.ReforgeItem,
                (uint)Array.IndexOf(ClassOrder, row.piece.BattleType), ItemHelper.GetOrder(row.piece.EquipSlotType)))
            .ThenByDescending(static row => (row.piece.ItemTier, row.piece.Evolve, row.piece.Upgrade))
            .Select(static row => (row.piece.Serial, row.limit))];
        (isStale, itemSubType_) = (false, ItemSubType.None);
        textNoEquips.SetActive(listItems_.Count == 0);
        if (!scroll_.IsReady) scroll_.Setup(OnCallback_ScrollItemSetup);
        scroll_.Clear();
        scroll_.SetScrollSize(listItems_.Count, false);
        scroll_.ShowRow(0);
    }

    private void OnCallback_ScrollItemSetup(int index, uHeroDetails_EquipmentInventory_Slot slot)
    {
        if (index < listItems_.Count) slot.InitEquipItem(listItems_[index].Serial, listItems_[index].Limit);
    }

    public void OnClick_AutoEquip() => Change(AutoEquip.Choose, NothingBetterText,
        static (hero, piece, next) => ItemLogic.instance.RequestEquipItem(hero, piece.Serial, false, next));

    public void OnClick_EqiupAllRelease() => Change(AutoEquip.GetHeroEquipedList, NothingWornText,
        static (hero, piece, next) => ItemLogic.instance.RequestUnequipItem(hero, piece.Slot, false, next));

    /// <summary>Each answer sends the next request, which keeps input away itself; so a lost answer simply ends the row. The change of
    /// battle power is told once, for all pieces together.</summary>
    private void Change(Func<Hero, List<Piece>> choose, int nothingText,
        Action<long, (ItemSubType Slot, long Serial), Action?> request)
    {
        if (HeroOf(HeroID) is not { } hero) return;
        var left = new Queue<(ItemSubType Slot, long Serial)>(choose(hero).Select(static piece => (piece.EquipSlotType, piece.Serial)));
        int before = (int)hero.GetBattlePoint();
        if (hero.Seal) Toast(SealedText);
        else if (left.Count == 0) Toast(nothingText);
        else Next();

        void Next()
        {
            if (left.TryDequeue(out var piece)) request(hero.HeroId, piece, Next);
            else uHeroBattlePowerChangePopup.ShowChangePopup(before, (int)hero.GetBattlePoint());
        }
    }
}

[Template("uis/kor/lobby/equipmentinventory_slot")]
public class uHeroDetails_EquipmentInventory_Slot : QelScenelet, ILook
{
    [Ui] private uItemCard ItemCard_;

    private long serial_;
    private ItemSubType itemSubType_;

    Box ILook.Look() => Layers(Widget(out ItemCard_).Size(92)).Size(92);

    public void InitEquipItem(long serial, LimitType limit)
    {
        if (ItemLogic.instance.GetEquipItem(serial) is not { } piece) return;
        (serial_, itemSubType_) = (serial, piece.EquipSlotType);
        uItemCardFunc.InitEquipItem(ItemCard_, piece);
        ItemCard_.SetLimitDesc(limit);
        ItemCard_.onClick_ ??= OnClick;
    }

    public void OnClick()
    {
        var message = HeroDetails_Equipment_InvenSlot.TempInstance;
        (message.serial_, message.itemSubType_) = (serial_, itemSubType_);
        message.BroadCast();
    }
}
