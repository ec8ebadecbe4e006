/*
 * Runs two windows: an entrance with three doors, for heroes, equipment and accessories, and the
 * summon window, which offers the kinds in a menu beside their banners and prices. A door clears
 * the selected banner and changes the view with the chosen item type. Inside the summon window a
 * choice travels as a GachaNotify message: a menu entry announces a key, SelectMenu lists its
 * banners, the banner turned on announces its number, and RefreshButtons shows the offers and
 * gauges. The selection itself is held by DrawingManager, which the menu entries and the shop's
 * tab use too. Messages are heard from OnShowUI until OnHideUI.
 */
using System.Collections;
using Host;
using Qel.Shared;
using QelNotify;
using static Kit;
using Step = QelNotify.GachaNotify.eNotify;
using eInfoType = uUserBaseInfo.eInfoType;

/// <summary>The summons as a window of their own, which goes by announcements alone.</summary>
[Template("uis/kor/lobby/gachashop"), Window(eUIType.lobby_GachaShop, UILoadInfo.ParamFlag.main)]
public partial class uGachaShop : UIBase, ILook
{
    private const int HelpPage = 6000;

    /// <summary>
    /// Placement names for promotions, by kind. The keys also make the menu: Look hands it these 16
    /// kinds and SelectHero, 17 entries, so a kind added here gets an entry as well. SelectHero has
    /// no placement, and SetButtons shows no promotion for it.
    /// </summary>
    private static readonly Dictionary<TreasureType, string> placements = new()
    {
        [TreasureType.Hero] = "EnterHeroSummon", [TreasureType.SealHero] = "EnterHeroSealedSummon",
        [TreasureType.Equip] = "EnterGearAlchemy", [TreasureType.SealEquip] = "EnterGearSealedAlchemy",
        [TreasureType.ProbUpHero] = "EnterHeroRateup", [TreasureType.ProbUpSealHero] = "EnterHeroSealedRateup",
        [TreasureType.ProbUpEquip] = "EnterGearAlchemyRateup", [TreasureType.ProbUpSealEquip] = "EnterGearSealedRateup",
        [TreasureType.LegendHero] = "EnterHeroAncientSummon", [TreasureType.LegendEquip] = "EnterGearAncientAlchemy",
        [TreasureType.Accessories] = "EnterAccessoriesSummon", [TreasureType.SealAccessories] = "EnterAccessoriesSealedSummon",
        [TreasureType.LegendAccessories] = "EnterAccessoriesAncientSummon", [TreasureType.ProbUpAccessories] = "EnterAccessoriesRateup",
        [TreasureType.ProbUpSealAccessories] = "EnterAccessoriesSealedRateup", [TreasureType.MythicHero] = "EnterHeroMythologySummon",
    };

    [Ui] private List<uGachaShop_MenuSlot> menuSlots;
    [Ui] private SummonDetails counter_;

    private static DrawingManager Summons => DrawingManager.instance!;

    Box ILook.Look() => OpenPage(
        Row(
                Column(
                        uGachaShop_MenuSlot
                            .Menu(out menuSlots, [.. placements.Keys, TreasureType.SelectHero], nameof(menuSlots))
                            .On("glass")
                            .Padded(6),
                        Space(),
                        Button(OnDetailRewardPopup).Neutral()
                    )
                    .Width(200),
                Widget(out counter_).Grow()
            )
            .Grow());

    /// <summary>
    /// Shared with uGachaShop_Menu, so both windows carry the same title, back action and help
    /// page; the window is passed for its SortingOrder.
    /// </summary>
    public static void SetFrame(UIBase window) =>
        uContentTopFrame.SetContent(LevelTexts.Summon, window.SortingOrder, true, Qel.View.Action.Gacha.OnBack, HelpPage);
    public override void SetBaseUI() => SetFrame(this);

    public override void OnShowUI()
    {
        base.OnShowUI();
        // Listening has to start before RefreshMenus below, because that announcement is what
        // fills the window.
        Listen<GachaNotify>(OnGachaNotify);
        // Given null, an entry announces its choice instead of calling back, so a click comes
        // round to OnGachaNotify.
        menuSlots.ForEach(static slot => slot.Init(null));
        // An earlier choice is kept. With none yet the window starts at the heroes, so the key
        // announced next names a real kind.
        if (Summons.SelectedTreasureType == TreasureType.None) Summons.SelectDrawingType(TreasureType.Hero);
        RefreshMenus();
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        base.OnHideUI();
    }

    public void OnDetailRewardPopup() => UIManager.OpenUI(eUIType.lobby_Summons_Reward_Popup);

    /// <summary>
    /// Announces the current key again, so a refresh rebuilds the window along the same path as a
    /// click in the menu.
    /// </summary>
    private static void RefreshMenus() => GachaNotify.OnSelectMenu(Summons.SelectedTreasureKey);

    /// <summary>
    /// RefreshSelect stores the key it brings and then shares the refresh with ExpiredBanner, which
    /// keeps the current key. Both lead to a new menu announcement, and the window is redrawn when
    /// that one arrives. Steps not named here are ignored.
    /// </summary>
    private void OnGachaNotify(GachaNotify message)
    {
        if (message.Notify == Step.RefreshSelect) Summons.SelectTreasureKey(message.TreasureKey);
        if (message.Notify is Step.RefreshSelect or Step.ExpiredBanner) RefreshMenus();
        else if (message.Notify == Step.SelectMenu) SelectMenu(message.TreasureKey);
        else if (message.Notify == Step.SelectBanner) RefreshButtons(message.Banner);
    }

    /// <summary>
    /// SummonDetails.Groups is read without a key, so the manager is reset and given the new key
    /// first. Without groups the menu is still updated, but banners and offers stay as they were.
    /// </summary>
    private void SelectMenu(TreasureKey key)
    {
        var kind = key.TreasureType;
        Summons.InitData();
        uShopMain_Gacha.SetBaseInfo(kind.IsSealed() ? eInfoType.GreenDia : eInfoType.Dia);
        counter_.ShowShopInspect(!DrawingManager.CheckGachaState(kind));
        Summons.IntializeSelectedBanner(key);
        Summons.SelectTreasureKey(key);
        SetButtons(kind);
        if (SummonDetails.Groups is not { } groups) return;
        // Banners are listed for the better chances, even with a single group, or when there is
        // more than one group. SelectHero lists none, since RefreshButtons picks its group by
        // ticket. With usual chances, one group gives false and three give true.
        bool hasChoice = kind != TreasureType.SelectHero && (key.ProbabilityValue == ProbabilityValue.ProbabilityUp || groups.Count > 1);
        counter_.ShowBanners(hasChoice ? groups : [], static (banner, _) => GachaNotify.OnSelectBanner(banner));
        // The remembered number may lie beyond the new list, so it is capped: 3 with two groups
        // turns on banner 1. Its callback then announces the banner; where no list is shown the
        // number is announced directly, so RefreshButtons is reached either way.
        if (hasChoice) counter_.Banners[Math.Min(Summons.SelectedBanner, groups.Count - 1)].Toggle.TurnOnAnew();
        else GachaNotify.OnSelectBanner(Summons.SelectedBanner);
    }

    /// <summary>The menu has the kinds that give the same things, with either the usual or the better chances.</summary>
    private void SetButtons(TreasureType kind)
    {
        foreach (var slot in menuSlots)
        {
            var other = slot.treasureType;
            bool isAkin = other.GivesHeroes() == kind.GivesHeroes() && other.GivesEquipment() == kind.GivesEquipment();
            // Compares two answers, so an entry passes when both kinds are their own base or
            // neither is. If the chosen kind is its own base and the entry is not, false == true
            // hides the entry. Ticket kinds pass regardless.
            bool sameChances = other.IsByTicket() || (other == other.BaseKind()) == (kind == kind.BaseKind());
            // SelectHero must be akin too, but a ticket among the player's items decides for it in
            // place of the chances.
            slot.SceneObject.SetActive(isAkin && (other == TreasureType.SelectHero ? uShopMain_Gacha.CanChoose : sameChances));
            // Choose sets the toggle silently; an announcement from here would start SelectMenu
            // over again.
            slot.Choose(other == kind);
        }
        if (placements.TryGetValue(kind, out string? placement)) Qel.Logics.Promotion.PlacementShow(placement);
    }

    private void RefreshButtons(int banner)
    {
        if (SummonDetails.Groups is not { } groups) return;
        // For SelectHero the announced number is dropped: a SelectHeroSummon ticket leads to the
        // first group, otherwise the last one is shown.
        if (Summons.SelectedTreasureType == TreasureType.SelectHero)
            banner = uShopMain_Gacha.HoldsTicket(ItemSubType.SelectHeroSummon) ? 0 : groups.Count - 1;
        // The clamp keeps the number within the current groups: with two of them, 5 becomes 1 and
        // -1 becomes 0.
        counter_.ShowOffers(groups[Math.Clamp(banner, 0, groups.Count - 1)]);
        var kind = Summons.SelectedTreasureType;
        // The goal is looked up by base kind, so a kind with better chances shares the goal of its
        // usual one.
        counter_.ShowGauges(kind, mileage: true, goal: Qel.Logics.Achievement.instance.GetCollectSummon(kind.BaseKind()) is not null);
    }
}

/// <summary>Leads to the summons of heroes, equipment or accessories.</summary>
[Template("uis/kor/lobby/summons_menu"), Window(eUIType.lobby_Gacha_Menu, UILoadInfo.ParamFlag.main)]
public partial class uGachaShop_Menu : UIBase, ILook
{
    /// <summary>
    /// Door is 392 wide, which is this picture width of 360 plus its padding of 16 on both sides,
    /// so the numbers have to change together.
    /// </summary>
    private const float HallLight = 0.9f, PictureWidth = 360, PictureHeight = 300, TitleHeight = 56;

    /// <summary>The best heroes that may come, the finest in the middle.</summary>
    private const int Finest = 407, Second = 107, Third = 508;

    [Ui] private SceneObject heroChanceUp, equipChanceUp, accessoriesChanceUp;
    [Ui] private SummonPriceTag heroNews_, equipNews_, accessoriesNews_;
    [Ui] private Button heroWay_, equipWay_, accessoriesWay_;

    Box ILook.Look()
    {
        var hall = Box.Backdrop("hall").AddComponent<CoverImage>();
        Looks.ShowPlace(hall, "hall_tales", HallLight, PictureKinds.LandmarkOverCards);
        return OpenPage(
                Space(),
                Row(
                        Door(
                            Friends().On("well").Before("hall_tales", Looks.Undimmed, PictureKinds.BlurredLandmark),
                            "heroes",
                            OnHeroSummon,
                            "aboutHeroes",
                            ChanceUp(out heroChanceUp),
                            Widget(out heroNews_),
                            out heroWay_
                        ),
                        Door(
                            ForgeScene.Behind(Treasures("bow_green", "sword_gold", "staff_violet")),
                            "equipment",
                            OnEquipSummon,
                            "aboutEquipment",
                            ChanceUp(out equipChanceUp),
                            Widget(out equipNews_),
                            out equipWay_
                        ),
                        Door(
                            Treasures("ring_sky", "necklace_gold", "ring_violet")
                                .On("well")
                                .Before("hall_ballroom", 0.8f, PictureKinds.BlurredLandmark),
                            "accessories",
                            OneAccessoriesSummon,
                            "aboutAccessories",
                            ChanceUp(out accessoriesChanceUp),
                            Widget(out accessoriesNews_),
                            out accessoriesWay_
                        )
                    )
                    .Loose()
                    .Center(),
                Space()
            );
    }

    public override void SetBaseUI() => uGachaShop.SetFrame(this);

    public override IEnumerator OnOpenUI(object? param)
    {
        // Marks and prices are set before the first yield, so they are in place when the base
        // class starts its opening.
        heroChanceUp.SetActive(IsOn(EventData.SummonEvent));
        equipChanceUp.SetActive(IsOn(EventData.EquipSummonEvent));
        accessoriesChanceUp.SetActive(IsOn(EventData.AccessoriesSummon));
        ShowNews();
        yield return base.OnOpenUI(param);

        static bool IsOn(EventData kind) => Qel.Logics.Event.instance.GetEventInfo(kind, true) is not null;
    }

    /// <summary>What is free calls the player.</summary>
    private void ShowNews()
    {
        // The three answers are collected before a button is dressed, because the tone of the hero
        // door depends on the other two.
        bool hasHero = heroNews_.Show(TreasureType.Hero), hasPiece = equipNews_.Show(TreasureType.Equip);
        bool hasJewel = accessoriesNews_.Show(TreasureType.Accessories);
        // Heroes also take the main tone when nothing calls, so at least one door stands out.
        // Three times false gives Main, Neutral, Neutral; if just the equipment calls, its door
        // alone is Main.
        Dress(heroWay_, hasHero || !hasPiece && !hasJewel);
        Dress(equipWay_, hasPiece);
        Dress(accessoriesWay_, hasJewel);

        static void Dress(Button way, bool calls) => Theme.Dress(way, calls ? ButtonTone.Main : ButtonTone.Neutral);
    }

    public void OnHeroSummon() => Enter(eGachaItemType.Hero);
    public void OnEquipSummon() => Enter(eGachaItemType.Equip);
    public void OneAccessoriesSummon() => Enter(eGachaItemType.Accessories);

    private static Box ChanceUp(out SceneObject mark) => Tag(Label("chanceUp")).As(out mark);

    /// <summary>
    /// The finest comes last, after the neighbours it overlaps: it spans -161 to 161 and the left
    /// one -237 to 13. Shining clips what passes the picture's sides at -180 and 180.
    /// </summary>
    private static Box Friends() => Shining(Hero(Second, -112, 250), Hero(Third, 112, 250), Hero(Finest, 0, 322));

    /// <summary>What may be drawn, the finest in the middle.</summary>
    private static Box Treasures(string left, string middle, string right) =>
        Shining(Treasure(left, -108, 158), Treasure(right, 108, 158), Treasure(middle, 0, 236));

    private static Box Shining(params Box[] shown) =>
        Place([Radiance.At(0, TitleHeight / 2, PictureHeight * 1.2f), .. shown]).Clipped().Width(PictureWidth).Height(PictureHeight);

    /// <summary>
    /// The offset puts the lowest fifth of the picture within the height of the title strip,
    /// whatever the size: 322 starts at 56 - 64.4 = -8.4, and 250 starts at 56 - 50 = 6.
    /// </summary>
    private static Box Hero(int skin, float x, float size) =>
        Shown("hero", PictureKinds.Costume.Of(skin), size).At(Alignment.LowerCenter, x, TitleHeight - size * 0.2f, size, size);

    /// <summary>
    /// Half the title's height lifts the centre from 150 to 178, midway between the strip's upper
    /// edge at 56 and the picture's top at 300.
    /// </summary>
    private static Box Treasure(string name, float x, float size) =>
        Shown("treasure", PictureKinds.Thing.Of(name), size)
            .At(Alignment.MiddleCenter, x, TitleHeight / 2, size, size);

    private static Box Shown(string name, Sprite sprite, float size)
    {
        var picture = Picture(out var image, size: size, name: name);
        Looks.Show(image, sprite);
        return picture;
    }

    /// <summary>
    /// The button starts in the main tone, and ShowNews dresses it anew through the reference
    /// handed out in way.
    /// </summary>
    private static Box Door(Box picture, Words title, Action enter, Words about, Box mark, Box news, out Button way) =>
        Column(
                picture.Over(Row(Title(title).Edged().Grow()).On("glass").Width(PictureWidth).Height(TitleHeight), Alignment.LowerCenter),
                Row(Paragraph(about).Sized(Letters.Large).Center().Grow()).Pad(14, 0).Height(56),
                news,
                Button(enter).Main().Height(58).As(out way)
            )
            .On("window")
            .Padded(16)
            .Width(392)
            .Over(mark, Alignment.UpperRight, 20);

    /// <summary>
    /// The banner is reset before the view changes, so a number left from an earlier visit does not
    /// go along into the new kind.
    /// </summary>
    private static void Enter(eGachaItemType kind)
    {
        DrawingManager.instance!.IntializeSelectedBanner(TreasureType.None);
        Qel.Scene.SceneManager.instance!.ChangeView(eMainViewType.GachaView, new Qel.View.Action.Gacha.Param(false, kind));
    }
}
