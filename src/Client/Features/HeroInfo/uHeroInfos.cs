using System.Collections;
using Host;
using Qel.Events.Hero;
using Qel.Scene;
using Qel.Shared;
using QelNotify;
using QelNotify.Lobby;
using static HeroScreens;
using static Kit;
using Hero = Qel.Objects.Hero;
using HeroHelper = Qel.Helpers.HeroHelper;

/// <summary>One hero on his stage, with the list of all on one side and his tabs on the other. For the book it shows a unit, without the
/// list.</summary>
[Template("uis/kor/lobby/herodetails_new"), Window(eUIType.lobby_HeroDetails, UILoadInfo.ParamFlag.main)]
public partial class uHeroInfos : UIBase, ILook
{
    public enum HeroInfoType { HeroInfos, HeroBook_HeroInfos }

    public const int HeroInfos = 0, HeroEquips = 1, HeroSkills = 2, HeroSkins = 3, HeroPotential = 4, HeroStory = 5;
    public const int HeroBook_HeroInfos = 0, HeroBook_HeroSkills = 1, HeroBook_HeroSkins = 2, HeroBook_HeroStory = 3;
    public const int TitleText = 40020;
    public const float ListWidth = 240, SheetWidth = 560, SheetRim = 20;
    private const int HelpIndex = 20;

    private static HeroInfoType eHeroInfoType_;
    private static int heroBookGroupIndex_, scrollPos_;
    private static bool isEvent_;

    [Ui] private List<Toggle> MenuToggles_, heroBookMenuToggles_;
    [Ui] private SceneObject menus_, heroBookMenus_, listPanel_, noHeroes_, materialNote_;
    [Ui] private Dropdown sortDropdown_;
    [Ui] private ToggleBG descendLook_;
    [Ui] private InfiniteScroll<uHeroInfos_HeroSlot> scroll_;
    [Ui] private QelText heroInvenText1_;
    [Ui] private uHeroInfos_Contents contents_;
    [Ui] private uHeroDetails_EquipmentPopupMounted mountedPopup_;
    [Ui] private uHeroDetails_Equipment_SlotMounted equipSlots;
    [Ui] private uHeroDetails_Skill_SlotInfo skillSlots;
    [Ui] private uHeroDetails_Potential_SlotInfo potentialSlots;

    private List<Hero> heroes_ = [];
    private long heroId_, equipSerial_ = NoPiece;
    private int unitIndex_;
    private bool sortFlag_, filterFlag_;

    public int SelectedMenu { get; private set; }
    public long HeroId => heroId_;

    /// <summary>The equipment tab shows a worn piece over the stage.</summary>
    public uHeroDetails_EquipmentPopupMounted MountedPopup => mountedPopup_;

    private static bool IsBook => eHeroInfoType_ == HeroInfoType.HeroBook_HeroInfos;

    /// <summary>Longer words need more room for letters of the same size.</summary>
    private void FitTabs()
    {
        MenuToggles_[HeroSkins].GetComponent<LayoutElement>()!.FlexibleWidth = 1.3f;
        MenuToggles_[HeroPotential].GetComponent<LayoutElement>()!.FlexibleWidth = 1.2f;
    }

    Box ILook.Look()
    {
        var sort = Widget(out sortDropdown_).Height(44).Grow();
        sortDropdown_.OnValueChanged.Bind(this, nameof(OnSortValueChange));
        Words info = "HeroInfo.info", skills = "HeroInfo.skills", costumes = "HeroInfo.costumes", story = "HeroInfo.story";
        var menus = Tabs(out MenuToggles_, OnSelectedHeroMenu, [info, "HeroInfo.gear", skills, costumes, "HeroInfo.gifts", story]);
        FitTabs();
        return OpenPage(Row(
            Column(
                Row(
                        sort,
                        IconButton("none", OnSortDescend)
                            .Size(44)
                            .Over(Either(out descendLook_, Picture("down", 24), Picture("up", 24)))
                    )
                    .Tight(),
                ListOf(out scroll_).OrEmpty(out noHeroes_, HeroOrder.NoHeroText, "helmet"),
                Row(
                        Label(out heroInvenText1_).Center().Grow(),
                        IconButton("plus", OnHeroInvenAdd).Size(40),
                        IconButton("search", OnOpenFilter).Size(40),
                        IconButton("list", OnShowHeroList).Size(40)
                    )
                    .Tight()).Tight().On("window").Padded().Width(ListWidth).As(out listPanel_),
            Column(
                    Layers(Widget(out mountedPopup_).Grow()).Grow(),
                    Layers(Widget(out equipSlots), Widget(out skillSlots), Widget(out potentialSlots))
                )
                .Grow(),
            Column(
                menus.As(out menus_),
                Tabs(out heroBookMenuToggles_, OnSelectedHeroBookMenu, [info, skills, costumes, story]).As(out heroBookMenus_).Hidden(),
                Widget(out contents_).Grow(),
                Note("HeroInfo.material").Center().As(out materialNote_).Hidden())
                .On("window").Pad(SheetRim, 14).Width(SheetWidth)));
    }

    /// <summary>What brings the player's hero back later.</summary>
    public static Qel.View.Action.HeroInfo.HeroInfoProperty? GetHeroData()
    {
        var details = UIManager.GetUI<uHeroInfos>(eUIType.lobby_HeroDetails);
        return details != null && details.IsOpen && !IsBook ? new(details.heroId_, NoPiece) : null;
    }

    /// <summary>What brings the hero of the book back later; none outside the book.</summary>
    public static Qel.View.Action.HeroBook.HeroInfoProperty? GetHeroBookData()
    {
        var details = UIManager.GetUI<uHeroInfos>(eUIType.lobby_HeroDetails);
        return details != null && details.IsOpen && IsBook
            ? new(details.unitIndex_, heroBookGroupIndex_, isEvent_) { scrollPos_ = scrollPos_ }
            : null;
    }

    /// <summary>From a piece's details to the gear, and from there out.</summary>
    public static void OnBack()
    {
        var details = UIManager.GetUI<uHeroInfos>(eUIType.lobby_HeroDetails);
        var piece = details == null ? null : details.GetComponentsInChildren<EquipmentPopup>().LastOrDefault(static sheet => sheet.IsShow);
        if (piece != null)
        {
            piece.OnClick_Close();
            uContentTopFrame.SetBackButtonAction(OnBack);
        }
        else if (!IsBook) Qel.View.Action.HeroInfo.OnExitHeroInfo();
        else if (isEvent_) SceneManager.instance!.ChangeView(eMainViewType.TownView);
        else
        {
            var page = uIllustratedBook.Param.Pop();
            (page.value, page.scrollPos) = (heroBookGroupIndex_, scrollPos_);
            SceneManager.instance!.ChangeView(eMainViewType.IllustratedBookView, page);
        }
    }

    /// <param name="heroID">0 for the first of the list.</param>
    /// <param name="equipSerial">A piece that the equipment tab opens with.</param>
    /// <param name="callback">Runs a frame later, when the hero is there.</param>
    public void Init(long heroID, long equipSerial, Action? callback)
    {
        SetMode(HeroInfoType.HeroInfos);
        HeroOrder.MakeVisible(heroID);
        (heroId_, equipSerial_) = (heroID, equipSerial);
        if (callback is not null) StartTask(Later());

        IEnumerator Later()
        {
            yield return null;
            while (sortFlag_) yield return null;
            callback();
        }
    }

    /// <param name="skinIndex">Below 1 for the unit's own.</param>
    public void InitHeroBook(int unitIndex, int heroBookGroupIndex, bool isEvent, int skinIndex, int scrollPos)
    {
        unitIndex_ = unitIndex;
        heroBookGroupIndex_ = heroBookGroupIndex;
        isEvent_ = isEvent;
        scrollPos_ = scrollPos;
        SetMode(HeroInfoType.HeroBook_HeroInfos);
        if (UnitTable.table_.FindData(unitIndex) is not { } unit)
        {
            QelDebug.LogError($"UnitTable is null! [ unitIndex : {unitIndex} ]");
            return;
        }
        int skin = skinIndex < 1 ? unit.Skin : skinIndex;
        if (UnitSkinTable.table_.FindData(skin) is null) QelDebug.LogError($"UnitSkinTable is null! [ Index : {skin} ]");
        else InitUnitHero(skin, isSkinChange: false);
        OnSelectedHeroBookMenu(skinIndex < 1 ? HeroBook_HeroInfos : HeroBook_HeroSkins);
    }

    private void SetMode(HeroInfoType mode)
    {
        eHeroInfoType_ = mode;
        menus_.SetActive(!IsBook);
        listPanel_.SetActive(!IsBook);
        heroBookMenus_.SetActive(IsBook);
        materialNote_.SetActive(false);
        sortFlag_ = filterFlag_ = !IsBook;
        ShowCount();
    }

    public override IEnumerator OnCreateUI(object? param)
    {
        sortDropdown_.SetOptions(HeroOrder.Names.Select(static text => text.zorSystemString()));
        scroll_.PlaceSize = uHeroInfos_HeroSlot.Size;
        yield return scroll_.SetupAsync(OnCallback_ScrollItemSetup);
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        HeroFilter.DeleteSaveInfo(HeroFilter.HeroDetailFilterKey);
        Listen<HeroEvent>(OnHeroEvent);
        Listen<HeroInfoNotify>(OnHeroInfoNotify);
        Listen<HeroSkinNotify>(OnHeroSkinNotify);
        Listen<HeroInfosCombineResult>(OnCombineResult);
        Listen<HeroBookHeroSkinNotify>(OnHeroBookSkinNotify);
        Listen<InvenAddSlotEvent>(_ => ShowCount());
        Listen<UpdateHeroFilter>(_ => filterFlag_ = !IsBook);
        Listen<HeroSortNotify>(_ => sortFlag_ = filterFlag_ = !IsBook);
        Listen<UserInforefresh>(_ => ShowCount());
        Listen<SelectHeroInfosCostumeTab>(OnCostumeTab);
        AllowTurning(true);
    }

    public override void OnHideUI()
    {
        // Otherwise the next visit would begin with nobody.
        if (heroes_.Count == 0) HeroSortInfo.Instance.filter.SetFilterRefresh();
        ListenNoMore();
        foreach (var strip in (ReadOnlySpan<HeroTab>)[equipSlots, skillSlots, potentialSlots]) strip.SetWindow(false);
        SelectedMenu = HeroInfos;
        AllowTurning(false);
        base.OnHideUI();
    }

    public override void OnDestroyUI() => HeroSortInfo.Instance.DestroyFilter();

    public override void SetBaseUI() => uContentTopFrame.SetContent(TitleText, SortingOrder, OnBack, HelpIndex);

    /// <summary>However much has happened, the list is made once a frame.</summary>
    protected override void OnLateFrame()
    {
        if (!sortFlag_ && !filterFlag_) return;
        heroes_ = HeroOrder.Listed();
        sortDropdown_.SetSilently(HeroOrder.Kind);
        descendLook_.OnToggle(HeroOrder.IsDescend);
        noHeroes_.SetActive(heroes_.Count == 0);
        HeroOrder.Reset(scroll_, heroes_, ref heroId_, toHero: filterFlag_);
        sortFlag_ = filterFlag_ = false;
        if (equipSerial_ != NoPiece) SelectedMenu = HeroEquips;
        InitHero(heroId_);
        ShowCount();
        OnSelectedHeroMenu(SelectedMenu);
    }

    private void OnCallback_ScrollItemSetup(int index, uHeroInfos_HeroSlot card)
    {
        if (index >= heroes_.Count) return;
        card.Init(heroes_[index].HeroId);
        card.CheckSelected(heroId_);
        card.SetNotification();
    }

    /// <summary>A material has only the first tab.</summary>
    private void InitHero(long heroId)
    {
        heroId_ = heroId;
        if (HeroOf(heroId) is not { } hero) return;
        if (SHeroInfoView.Current != null) SHeroInfoView.Current.SetHeroModel(heroId, eZoomType.eZoomInComplete);
        bool isMaterial = hero.IsGrowthMaterialHero();
        if (isMaterial && SelectedMenu != HeroInfos) OnSelectedHeroMenu(HeroInfos);
        for (int i = HeroEquips; i < MenuToggles_.Count; i++) MenuToggles_[i].Interactable = !isMaterial;
        materialNote_.SetActive(isMaterial);
    }

    private static void InitUnitHero(int skin, bool isSkinChange)
    {
        var stage = SHeroInfoView.Current;
        if (stage == null) return;
        stage.SetHeroModelBySkinID(skin, eZoomType.eZoomInComplete, false);
        if (isSkinChange) stage.SettingCostumeChangeEffect();
    }

    /// <summary>Whether a drag turns whoever stands on the stage.</summary>
    internal static void AllowTurning(bool isOn)
    {
        var stage = SHeroInfoView.Current;
        if (stage == null) return;
        stage.HeroPoseRotation.HandlerOn(isOn);
        stage.HeroPoseRotation.selectedSkillTab_ = false;
    }

    private void ShowCount() => heroInvenText1_.text = HeroHelper.GetHeroInvenCountText();

    private void Select(List<Toggle> menus, int index)
    {
        SelectedMenu = index;
        for (int i = 0; i < menus.Count; i++) menus[i].SetSilently(i == index);
    }

    public void OnSelectedHeroMenu(int index)
    {
        Select(MenuToggles_, index);
        HeroInfoNotify.OnSelectMenu(index, heroId_, equipSerial_);
        equipSerial_ = NoPiece;
    }

    public void OnSelectedHeroBookMenu(int index)
    {
        Select(heroBookMenuToggles_, index);
        var message = HeroBookHeroInfoNotify.TempInstance;
        (message.menuIdx_, message.unitIndex_) = (index, unitIndex_);
        message.BroadCast();
    }

    public void OnSortValueChange(int sortType) => (HeroOrder.Kind, sortFlag_) = (sortType, true);
    public void OnSortDescend() => (HeroOrder.IsDescend, sortFlag_) = (!HeroOrder.IsDescend, true);
    public void OnShowHeroList() => UIManager.OpenUI(eUIType.lobby_HeroList);
    public void OnHeroInvenAdd() => HeroHelper.OnHeroInvenAdd();

    public void OnOpenFilter()
    {
        HeroSortInfo.Instance.filter.LoadFilter(HeroFilter.HeroDetailFilterKey);
        HeroOrder.OpenFilter();
    }

    private void OnHeroEvent(HeroEvent message) =>
        sortFlag_ |=
            !IsBook
            && (
                message.heroId == heroId_
                    ? message.heroEventType
                        is HeroEventType.EvolveHero
                            or HeroEventType.LevelUpHero
                            or HeroEventType.ExpUpHero
                            or HeroEventType.RankUpHero
                            or HeroEventType.AwakeHero
                    : message.heroEventType == HeroEventType.DeleteHero
            );

    private void OnHeroInfoNotify(HeroInfoNotify message)
    {
        if (!IsBook && message.Notify == HeroInfoNotify.eNotify.SelectHeroSlot) InitHero(message.HeroId);
    }

    private static void OnHeroSkinNotify(HeroSkinNotify message)
    {
        if (!IsBook) InitUnitHero(message.SkinIndex, isSkinChange: message.Notify != HeroSkinNotify.eNotify.RecoverySkin);
    }

    private static void OnHeroBookSkinNotify(HeroBookHeroSkinNotify message)
    {
        if (IsBook) InitUnitHero(message.skinIndex, isSkinChange: true);
    }

    private void OnCombineResult(HeroInfosCombineResult message)
    {
        if (IsBook) return;
        (heroId_, sortFlag_, filterFlag_) = (message.heroId, true, true);
        HeroOrder.MakeVisible(heroId_);
        UIManager.OpenUI(eUIType.lobby_HeroGrowthResult,
            new Hero_GrowthResultInfo(
                heroId_,
                uHeroInfos_GrowthResult.GrowthType.Combine,
                message.gainItemId_,
                message.gainItemCount_,
                null
            ));
    }

    private void OnCostumeTab(SelectHeroInfosCostumeTab message)
    {
        OnSelectedHeroMenu(HeroSkins);
        var choice = SelectCostumeSkinSlot.TempInstance;
        (choice.itemIndex, choice.skinIndex) = (message.itemIndex, message.skinIndex);
        choice.BroadCast();
    }
}
