using System.Collections;
using Host;
using Qel.Helpers;
using Qel.Scene;
using QelNotify.Lobby;
using static Kit;
using Hero = Qel.Objects.Hero;
using HeroHelper = Qel.Helpers.HeroHelper;

/// <summary>All heroes on one screen: a view of its own, or over the details, to which it hands the chosen hero.</summary>
[Template("uis/kor/lobby/herolist_viewer"), Window(eUIType.lobby_HeroList, UILoadInfo.ParamFlag.main)]
public class uHeroList : UIBase, ILook
{
    [Ui] private InfiniteScroll<uHeroSlotTray> smallScroll_;
    [Ui] private InfiniteScroll<uHeroSlotTray.Medium> mediumScroll_;
    [Ui] private SceneObject noHeroes_, smallList_, mediumList_;
    [Ui] private List<Toggle> sortToggles_;
    [Ui] private Toggle descendToggle_, smallToggle_;
    [Ui] private QelText heroInvenText_;

    /// <summary>Who leads the list in the chosen order.</summary>
    [Ui] private PageBackdrop hall_;
    [Ui] private QelText title_, name_;

    private List<Hero> heroes_ = [];
    private long heroId_;
    private bool sortFlag_, filterFlag_;

    private static bool IsOwnView => UIManager.GetUI(eUIType.lobby_HeroDetails) is var details && (details == null || !details.IsOpen);

    Box ILook.Look() => HeroPage.Beside(
        out hall_,
        Column(Space(), HeroPage.Plate(out title_, out name_)),
        Tabs(out sortToggles_, OnSortValueChange, [.. HeroOrder.Names.Select(static text => (Words)text)]),
        Layers(ListOf(out smallScroll_).As(out smallList_), ListOf(out mediumScroll_).As(out mediumList_))
            .OrEmpty(out noHeroes_, HeroOrder.NoHeroText, "helmet")
            .Grow(),
        Row(Picture("hero", 32), Value(out heroInvenText_), IconButton("plus", OnHeroInvenAdd), Space(),
            Tick(out descendToggle_, "HeroInfo.descending").OnChange(OnSortDescend),
            Tick(out smallToggle_, "HeroInfo.small").OnChange(OnToggleSlotSize),
            Button(OnFilter, "Kit.Filter").WithIcon("search").Neutral().Height(46)));

    public override IEnumerator OnCreateUI(object? param)
    {
        smallToggle_.SetSilently(true);
        smallScroll_.PlaceSize = uHeroSlotTray.Side;
        yield return smallScroll_.SetupAsync(Fill);
        yield return mediumScroll_.SetupAsync(Fill);
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        hall_.Cover(eUIType.lobby_HeroDetails);
        Listen<HeroListNotify>(OnHeroListNotify);
        Listen<InvenAddSlotEvent>(_ => heroInvenText_.text = HeroHelper.GetHeroInvenCountText());
        Listen<UpdateHeroFilter>(_ => filterFlag_ = true);
        for (int i = 0; i < sortToggles_.Count; i++) sortToggles_[i].SetSilently(i == HeroOrder.Kind);
        heroInvenText_.text = HeroHelper.GetHeroInvenCountText();
        OnToggleSlotSize(smallToggle_.IsOn);
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        base.OnHideUI();
    }

    public override void OnDestroyUI() => HeroSortInfo.Instance.DestroyFilter();

    public override void SetBaseUI() => uContentTopFrame.SetContent(uHeroInfos.TitleText, SortingOrder, true, OnBack, 0);

    protected override void OnLateFrame()
    {
        if (!sortFlag_ && !filterFlag_) return;
        heroes_ = HeroOrder.Listed();
        descendToggle_.SetSilently(HeroOrder.IsDescend);
        noHeroes_.SetActive(heroes_.Count == 0);
        ShowFirst(heroes_.FirstOrDefault());
        if (smallToggle_.IsOn) HeroOrder.Reset(smallScroll_, heroes_, ref heroId_, filterFlag_);
        else HeroOrder.Reset(mediumScroll_, heroes_, ref heroId_, filterFlag_);
        sortFlag_ = filterFlag_ = false;
    }

    private void ShowFirst(Hero? hero)
    {
        title_.Transform.Parent!.SceneObject.SetActive(hero is not null);
        (title_.text, name_.text) = (hero?.GetTitle() ?? "", hero?.GetName() ?? "");
        if (hero?.SkinTable is { } looks) hall_.ShowHero(looks);
        else hall_.ShowDais();
    }

    private void Fill(int index, uHeroSlotTray tray)
    {
        if (index >= heroes_.Count) return;
        tray.SetHero(heroes_[index].HeroId);
        tray.SetNotification();
    }

    public void OnSortValueChange(int sortType) => (HeroOrder.Kind, sortFlag_) = (sortType, true);
    public void OnSortDescend(bool isDescend) => (HeroOrder.IsDescend, sortFlag_) = (isDescend, true);
    public void OnFilter() => HeroOrder.OpenFilter();
    public void OnHeroInvenAdd() => HeroHelper.OnHeroInvenAdd();

    public void OnToggleSlotSize(bool isSmall)
    {
        smallList_.SetActive(isSmall);
        mediumList_.SetActive(!isSmall);
        sortFlag_ = true;
    }

    public void OnBack()
    {
        if (IsOwnView) SceneManager.instance!.ChangeView(eMainViewType.TownView);
        else StartTask(ReturnToDetails());
    }

    private void OnHeroListNotify(HeroListNotify message)
    {
        if (message.Notify != HeroListNotify.eNotify.SelectHero) return;
        if (IsOwnView) ContentHelper.OnHeroInfo(message.HeroId);
        else StartTask(ReturnToDetails());
    }

    /// <summary>The details get two frames to put their list in the new order.</summary>
    private IEnumerator ReturnToDetails()
    {
        HeroSortNotify.TempInstance.BroadCast();
        yield return null;
        yield return null;
        UIManager.CloseUI(this);
    }
}
