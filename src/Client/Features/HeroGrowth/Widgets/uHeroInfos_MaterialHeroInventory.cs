using System.Runtime.CompilerServices;
using Host;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using Hero = Qel.Objects.Hero;
using HeroHelper = Qel.Helpers.HeroHelper;
using HeroLogic = Qel.Logics.Hero;

/// <summary>The heroes that a step may be paid with; those in use come last. The choice itself is the hero logic's.</summary>
[Template("uis/kor/lobby/heroinfos_material_heroinventory")]
public class uHeroInfos_MaterialHeroInventory : QelUIScenelet, ILook
{
    private const int NoGrownTwinText = 1275, NoTwinText = 11441;

    private const float HeadHeight = 42;

    /// <summary>Up to so many entries the list leaves the middle free.</summary>
    private const int ShortList = 10;

    [Ui] private InfiniteScroll<uHeroInfos_MaterialHeroSlot> scroll_;
    [Ui] private QelText emptyDesc_, textHeroInvenCnt;
    [Ui] private Button button_;
    [Ui] private SceneObject head_;

    public readonly HeroFilter filter_ = new();
    private List<Hero> heroes_ = [], originalHeroes_ = [];
    private CombineType eCombineType_;

    private static HeroLogic Logic => HeroLogic.instance;

    Box ILook.Look() => Column(
        Row(
            Value(out textHeroInvenCnt),
            IconButton("plus", OnHeroInvenAdd).Size(HeadHeight),
            Space(),
            Button(OnCancel).Neutral().Height(HeadHeight).As(out button_)
        ).As(out head_),
        ListOf(out scroll_).OrEmpty(out emptyDesc_, "none", "helmet")).Gap(6);

    /// <summary>Below the altar on which the chosen lie; what is said above the list elsewhere stands there.</summary>
    public static Box Below(
        Box altar,
        out uHeroInfos_MaterialHeroInventory list,
        [CallerArgumentExpression(nameof(list))] string name = ""
    )
    {
        var box = Widget(out list, name);
        list.head_.Band(altar.Element, 10, HeadHeight, 12, 12);
        Looks.Edge(list.textHeroInvenCnt);
        return Column(altar, box.Grow());
    }

    /// <summary>Lists who can be taken apart.</summary>
    public void RefreshHeroes() => List(static hero => !hero.IsAwakeHero(), byType: true);

    /// <summary>Lists materials for a level-up. Sprites, which are good for nothing else, come before friends.</summary>
    public void RefreshHeroes(long heroId) => List(hero => hero.HeroId != heroId && !hero.IsRankUpMaterialHero(), spritesFirst: true);

    /// <summary>Lists materials for a rank-up.</summary>
    public void RefreshHeroes(long heroId, int unit) =>
        ListFor(heroId, static (target, hero) => !target.IsMaxRank() && GrowthRules.HelpsToRank(target.UnitTable, hero.UnitTable));

    public void RefreshHeroesForMythologyAwake(long heroId) =>
        ListFor(heroId, static (target, hero) => IsTwin(target, hero) && hero.IsMaxEvolve() && hero.IsMaxRank(), NoGrownTwinText);

    public void RefreshHeroesForLimitTranscend(long heroId) => ListFor(heroId, IsTwin, NoTwinText);

    /// <param name="heroId">The first of the two, 0 while there is none.</param>
    public void RefreshHeroes(CombineType combineType, long heroId)
    {
        var first = Logic.GetHero(heroId);
        int emptyText = combineType switch
        {
            CombineType.None or CombineType.HeroEvolve => Texts.HeroesAtLevelLimit,
            CombineType.HeroTier => Texts.HeroesOfOneGrade,
            CombineType.Unit_Rank_Evolve => Texts.NoRankSprites,
            _ => 0,
        };
        List(hero => !hero.IsAwakeHero() && Combines(combineType, hero, first ?? hero), emptyText, combineType: combineType);
    }

    private static bool Combines(CombineType type, Hero hero, Hero first) => type switch
    {
        CombineType.None => hero.IsRankUpMaterialHero() || !hero.IsGrowthMaterialHero() && hero.IsMaxLevel_NonUpGrade(),
        CombineType.HeroEvolve => !hero.IsGrowthMaterialHero() && hero.IsMaxLevel() && hero.Evolve == first.Evolve,
        CombineType.HeroTier => !hero.IsGrowthMaterialHero() && hero.Tier == first.Tier,
        CombineType.Unit_Rank_Evolve => hero.IsRankUpMaterialHero() && !hero.IsMaxTier(),
        CombineType.TierUpgrade => HeroHelper.IsTierUpgrade(hero) && hero.HeroUnit == first.HeroUnit,
        _ => true,
    };

    private static bool IsTwin(Hero target, Hero hero) => hero.HeroUnit == target.HeroUnit && !hero.IsRankUpMaterialHero();

    private void ListFor(long heroId, Func<Hero, Hero, bool> fits, int emptyText = 0) =>
        List(hero => hero.HeroId != heroId && Logic.GetHero(heroId) is { } target && fits(target, hero), emptyText);

    private void List(
        Func<Hero, bool> fits,
        int emptyText = 0,
        bool byType = false,
        bool spritesFirst = false,
        CombineType combineType = CombineType.None
    )
    {
        scroll_.PlaceSize = uHeroInfos_MaterialHeroSlot.Size;
        if (!scroll_.IsReady) scroll_.Setup(OnCallback_ScrollItemSetup);
        eCombineType_ = combineType;
        var all = byType
            ? HeroHelper.SortHeroByHeroTypeEvolve(Logic.HeroList, false)
            : HeroHelper.SortHeroByStandardEvolve(Logic.HeroList, false);
        originalHeroes_ = [.. all.Where(fits).OrderBy(static hero => HeroHelper.IsUnusable(hero.HeroId))
            .ThenBy(hero => spritesFirst && !hero.BattleType.IsLevelUpMaterial())];
        heroes_ = [.. originalHeroes_];
        SetEmptyDesc(heroes_.Count, (emptyText > 0 ? emptyText : Texts.NoHeroMatches).zorSystemString());
        SetCancelButton(false);
        SetHeroInvenText();
        Refill();
    }

    private void Refill()
    {
        scroll_.SetScrollSize(heroes_.Count, false);
        scroll_.SetScrollPosition(0);
        scroll_.Refresh();
    }

    /// <summary>Offers the listed heroes one by one, until so many are chosen.</summary>
    public void OnRegistMaterialHeroAll(Action<long> registerFunc, int maxCount)
    {
        foreach (var hero in heroes_.ToArray().TakeWhile(_ => Logic.MaterialHeroListCount() < maxCount)) registerFunc(hero.HeroId);
        if (Logic.MaterialRegistList.Exists(Logic.GetHeroEquiped)) Dialog.Note(Texts.ChosenWearGear);
    }

    /// <summary>The filter, with the button that chooses all who pass it. While it is open the list shows only them.</summary>
    public void OpenFilter(string key, Action<long> registerFunc, int maxCount)
    {
        filter_.LoadFilter(key, key == HeroFilter.HeroLevelUpMaterialFilterKey ? HeroFilter.Sprites : HeroFilter.FewStars);
        var info = new FilterInfo();
        info.SetInfo(filter_, uHeroFilter.ViewType.Basic | uHeroFilter.ViewType.Register, eTransformAnchor.BottomRight, true,
            () => OnRegistMaterialHeroAll(registerFunc, maxCount));
        info.Closed = ShowAll;
        UIManager.OpenUI(eUIType.common_HeroFilterPopup, info);
    }

    public void SetEmptyDesc(int itemCount, string text)
    {
        emptyDesc_.SceneObject.SetActive(itemCount == 0);
        emptyDesc_.text = text;
    }

    /// <summary>A list of none but heroes who are needed elsewhere says so, where it has room for that.</summary>
    public void TellIfNoneIsFree(int text, int stars)
    {
        if (heroes_.Count <= ShortList && heroes_.TrueForAll(static hero => HeroHelper.IsUnusable(hero.HeroId)))
            SetEmptyDesc(0, string.Format(text.zorSystemString(), stars));
    }

    public void SetCancelButton(bool isActive) => button_.Interactable = isActive || Logic.MaterialHeroListCount() > 0;
    public void SetHeroInvenText() => textHeroInvenCnt.text = HeroHelper.GetHeroInvenCountText();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Listen<HeroInfoNotify>(OnHeroInfoNotify);
        Listen<InvenAddSlotEvent>(_ => SetHeroInvenText());
        Listen<UpdateHeroFilter>(OnFilterApply);
    }

    protected override void OnDisabled()
    {
        ListenNoMore();
        base.OnDisabled();
    }

    private void OnCallback_ScrollItemSetup(int index, uHeroInfos_MaterialHeroSlot item)
    {
        if (index >= heroes_.Count) return;
        item.Init(heroes_[index].HeroId, true);
        if (eCombineType_ == CombineType.Unit_Rank_Evolve) item.SetUsable(!heroes_[index].IsMaxTier());
    }

    private void OnHeroInfoNotify(HeroInfoNotify message) => SetCancelButton(false);

    private void OnFilterApply(UpdateHeroFilter message)
    {
        heroes_ = [.. originalHeroes_];
        filter_.ApplyHeroFilter(ref heroes_);
        Refill();
    }

    private void ShowAll()
    {
        if (this == null) return;
        heroes_ = originalHeroes_;
        Refill();
    }

    private void OnCancel()
    {
        if (Logic.MaterialHeroListCount() > 0) HeroInfoNotify.OnUnregistMaterialAll();
    }

    private void OnHeroInvenAdd() => HeroHelper.OnHeroInvenAdd();
}
