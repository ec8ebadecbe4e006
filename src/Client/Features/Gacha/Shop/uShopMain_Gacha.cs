/*
 * Fills the shop's summon tab, which works by callbacks where the summon window uses
 * announcements. Init shows the entries on offer and turns one on; that runs OnToggleMenu, which
 * stores the kind and lists its banners, and the banner turned on there runs OnToggleBanner, which
 * shows offers and gauges. The selection is kept in DrawingManager, so its groups must be listed
 * before entries or banners are judged by them. The ticket checks and the choice of resources for
 * the top bar are static, and the summon window uses them as well.
 */
using DesignConfig;
using Host;
using Qel.Helpers;
using Qel.Shared;
using static Kit;
using eInfoType = uUserBaseInfo.eInfoType;

/// <summary>The shop's tab of summons. What is chosen in it is kept by <see cref="DrawingManager"/>.</summary>
public class uShopMain_Gacha : uFrameBase, ILook
{
    private static readonly TreasureType[] heroKinds =
    [
        TreasureType.Hero,
        TreasureType.FirstSummonHero10,
        TreasureType.SealHero,
        TreasureType.LegendHero,
        TreasureType.MythicHero,
        TreasureType.SelectHero,
    ];

    private static readonly TreasureType[] treasureKinds =
    [
        TreasureType.Accessories,
        TreasureType.SealAccessories,
        TreasureType.LegendAccessories,
        TreasureType.Equip,
        TreasureType.SealEquip,
        TreasureType.LegendEquip,
    ];

    [Ui] private SceneObject heroSummonToggleGroup_, treasureToggleGroup_, subScribe_;
    [Ui] private List<uGachaShop_MenuSlot> heroSummonToggles_, treasureToggles_;
    [Ui] private SummonDetails counter_;

    private static DrawingManager Summons => DrawingManager.instance!;

    Box ILook.Look() => Layers(
        // The shop takes them into its own menu.
        uGachaShop_MenuSlot.Menu(out heroSummonToggles_, heroKinds, "heroKinds").As(out heroSummonToggleGroup_).Hidden(),
        uGachaShop_MenuSlot.Menu(out treasureToggles_, treasureKinds, "treasureKinds").As(out treasureToggleGroup_).Hidden(),
        Widget(out counter_),
        // Beside the button for the chances.
        Column(
            Row(
                    Space(),
                    Button(OnSubscribe).Neutral().Width(150).As(out subScribe_).Hidden(),
                    new Box("chances").Width(150)
                )
                .Center()
                .Height(56),
            Space()
        ));

    /// <summary>The kinds of summons that one entry of the shop's menu unfolds.</summary>
    public Transform KindsOf(uShopMain.OpenGachaMenuType menu) =>
        (menu == uShopMain.OpenGachaMenuType.Hero ? heroSummonToggleGroup_ : treasureToggleGroup_).Transform;

    /// <summary>
    /// The two menus are hidden by name because the shop takes them into its own menu, where hiding
    /// this frame need not reach them.
    /// </summary>
    public override void Hide()
    {
        base.Hide();
        heroSummonToggleGroup_.SetActive(false);
        treasureToggleGroup_.SetActive(false);
    }

    public override void Clear()
    {
        counter_.DropNotice();
        base.Clear();
    }

    public void Init(uShopMain.OpenGachaMenuType menu)
    {
        // While summons are closed, both menus stay hidden, the inspection notice is shown, and
        // nothing below is filled.
        bool isOpen = DrawingManager.CheckGachaState(Summons.SelectedTreasureType), isHero = menu == uShopMain.OpenGachaMenuType.Hero;
        heroSummonToggleGroup_.SetActive(isOpen && isHero);
        treasureToggleGroup_.SetActive(isOpen && !isHero);
        SetBaseInfo(eInfoType.Dia);
        counter_.ShowShopInspect(!isOpen);
        if (!isOpen) return;

        subScribe_.SetActive(GlobalDataConfig.Language == 0);
        // IsOffered looks into TreasureGroup, so the groups are listed before the loop.
        Summons.ListUpTreasureGroups();
        var slots = isHero ? heroSummonToggles_ : treasureToggles_;
        foreach (var slot in slots)
        {
            slot.Init(OnToggleMenu);
            slot.SceneObject.SetActive(IsOffered(slot.treasureType));
        }
        var offered = slots.FindAll(static slot => slot.SceneObject.ActiveSelf);
        // Turns on the kind chosen before, or the first on offer if that one is missing: FindIndex
        // gives -1 and Math.Max makes it 0. This has to run the callback, which fills the rest of
        // the tab.
        if (offered.Count > 0)
            offered[Math.Max(0, offered.FindIndex(static slot => slot.treasureType == Summons.SelectedTreasureType))].Toggle.TurnOnAnew();
    }

    /// <summary>
    /// The bar differs just in the diamonds passed in: Dia here, GreenDia for sealed kinds in the
    /// summon window.
    /// </summary>
    public static void SetBaseInfo(eInfoType diamonds) => uUserBaseInfo.Change(
        eInfoType.Energy
            | eInfoType.Gold
            | diamonds
            | eInfoType.Mail
            | eInfoType.Home
            | eInfoType.ResourceInfo
            | eInfoType.Chat
            | eInfoType.BlueDia);

    /// <summary>
    /// Either ticket is enough to offer SelectHero, while uGachaShop asks for the first one alone
    /// to decide which group to show.
    /// </summary>
    public static bool CanChoose => HoldsTicket(ItemSubType.SelectHeroSummon) || HoldsTicket(ItemSubType.Add_SelectHeroSummon);

    public static bool HoldsTicket(ItemSubType kind) =>
        Qel.Logics.Item.instance.GetItemListByItemType(ItemType.Consume, false).Exists(item => item.ItemTable!.eSubType == kind);

    public void OnSubscribe() => Qel.Consts.CashShopConst.OpenHelp();

    /// <summary>
    /// A kind needs a listed group, and SelectHero also a ticket. A kind sold only once disappears
    /// as soon as one of its rows has been bought. The group is checked first, and the last test
    /// relies on the kind having a data list.
    /// </summary>
    private static bool IsOffered(TreasureType kind) => Summons.TreasureGroup.ContainsKey(TreasureKey.GetTreaseureKey(kind))
        && (kind != TreasureType.SelectHero || CanChoose)
        && !(kind.IsOnlyOnce() && Summons.GetDataList(kind)!.Exists(static row => Summons.GetBuyCount(row.Index) > 0));

    private void OnToggleMenu(TreasureType kind)
    {
        Summons.SelectDrawingType(kind);
        QelDebug.Log($"<color=orange>uShopMain_Gacha.OnToggleMenu - [ treasureType : {kind} ]</color>");
        SetBannerInfo();
        uShopMain.OnShopMainSpineModel(TownContents.Gacha, kind);
    }

    private void SetBannerInfo()
    {
        Summons.ListUpTreasureGroups();
        Summons.IntializeSelectedBanner(Summons.SelectedTreasureKey);
        if (SummonDetails.Groups is not { } groups) return;
        counter_.ShowBanners(groups, OnToggleBanner);
        // Looks for the banner the town asked for, among the first groups.Count banners, so
        // ShowBanners has to provide at least that many.
        int wished = counter_.Banners.FindIndex(0, groups.Count, static banner => banner.TreasureIndex == Summons.TownSelectTreasureIndex);
        // The wish is dropped after the search, so it counts once and the next change of menu
        // starts at the first banner.
        Summons.SetSelectTownBannerTreasureIndex(-1);
        counter_.Banners[Math.Max(0, wished)].Toggle.TurnOnAnew();
    }

    private void OnToggleBanner(int banner, int treasureIndex)
    {
        // The kind is taken from the banner's own row and stored again, since it may differ from
        // the kind of the menu entry.
        var kind = TreasureTable.GetData(treasureIndex).eTreasureType;
        Summons.InitalizeSelectedBanner(banner);
        Summons.SelectDrawingType(kind);
        QelDebug.Log($"<color=yellow>uShopMain_Gacha.OnToggleBanner - [ treasureType : {kind} ]</color>");
        // SelectHero shows the last group whichever banner was turned on. Others are clamped to
        // the list: 4 with three groups becomes 2.
        if (SummonDetails.Groups is { } groups)
            counter_.ShowOffers(kind == TreasureType.SelectHero ? groups[^1] : groups[Math.Clamp(banner, 0, groups.Count - 1)]);

        // Mileage is shown if the row pays HeroMileage and the kind can be bought more than once.
        // The goal appears just for kinds based on sealed or legend accessories.
        bool hasMileage = !kind.IsOnlyOnce() && TreasureTable.GetData(treasureIndex).RewardMileage == ItemCode.HeroMileage;
        counter_.ShowGauges(kind, hasMileage, kind.BaseKind() is TreasureType.SealAccessories or TreasureType.LegendAccessories);
    }
}
