using Host;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using Hero = Qel.Objects.Hero;
using HeroHelper = Qel.Helpers.HeroHelper;

/// <summary>Combines a given hero with another, for a star or for a tier as its tabs say. Nothing opens it.</summary>
[Template("uis/kor/lobby/heroinfos_combine_modes")]
public partial class uHeroInfos_Combine : CombineScreen, ILook
{
    public const int evolveIndex = 0, gradeIndex = 1;
    private const int StarText = 1300083, TierText = 11105, SpriteHasNoTierText = 3841, AllStarsText = 3810, BelowCapText = 3811;

    [Ui] private List<Toggle> menuToggles_;
    [Ui] private uHeroInfos_GrowthHeroSlot currentHeroSlot_;

    private CombineType mode = CombineType.HeroTier;

    protected override string Heading => TitleText.zorSystemString();
    protected override Hero? First => Target;
    protected override Hero? Second => Logic.GetHero(Chosen.FirstOrDefault());
    protected override CombineType eCombineType_ => mode;

    Box ILook.Look() =>
        Circle(
            Widget(out currentHeroSlot_),
            [Tabs(out menuToggles_, tab => ChangeMode(tab == gradeIndex), ["forStar", "forTier"]), OutcomeNote()],
            Row(Reason(out lack_).Center()),
            Row(StepButton(OnCombine, TitleText).Width(300)).Center()
        );

    public void Init(long heroId, int toggleIndex) =>
        Begin(heroId, toggleIndex == gradeIndex ? CombineType.HeroTier : CombineType.HeroEvolve);

    public override void OnShowUI()
    {
        base.OnShowUI();
        Listen<HeroInfosCombineResult>(made => Begin(made.heroId, mode == CombineType.Unit_Rank_Evolve ? mode : CombineType.HeroTier));
    }

    /// <summary>A hero who can't go the chosen way is taken the other, and the player hears why.</summary>
    public void ChangeMode(bool isTier)
    {
        if (Target is not { } hero || isTier == (mode == CombineType.HeroTier)) return;
        var (next, refusal) = isTier
            ? hero.IsRankUpMaterialHero()
                ? (CombineType.Unit_Rank_Evolve, SpriteHasNoTierText)
                : (CombineType.HeroTier, 0)
            : hero.IsMaxEvolve()
                ? (CombineType.HeroTier, AllStarsText)
                : hero.IsMaxLevel()
                    ? (CombineType.HeroEvolve, 0)
                    : (CombineType.HeroTier, BelowCapText);
        if (refusal != 0) Dialog.Note(refusal);
        Begin(heroId_, next);
    }

    public void OnCombine()
    {
        if (Expected() is not { } hero || mode == CombineType.HeroEvolve && (hero.IsMaxEvolve() || !hero.IsMaxLevel())) return;
        if (HeroHelper.IsUnusable(heroId_)) HeroHelper.ShowUnusableNotiPopup(HeroHelper.CheckUnusable(heroId_));
        else HeroHelper.CheckUseMaterialHero(heroId_, Combine);
    }

    protected override void RefreshSlots()
    {
        if (Expected() is not { } hero) return;
        bool isTier = mode == CombineType.HeroTier, isStar = mode == CombineType.HeroEvolve;
        int tier = isTier ? hero.Tier : 0;
        currentHeroSlot_.Init(heroId_);
        missing_.SetActive(Second is null);
        if (!materialheroSlot_.Init(Chosen.FirstOrDefault(), false)) materialheroSlot_.SetEmptyHeroSlot(tier, isTier ? 0 : hero.Evolve);
        ShowOutcome(
            0,
            isStar ? NextStars(hero)
                : isTier && Second is { } other ? (hero.Evolve + other.Evolve) / 2
                : 0,
            tier
        );
        informText_.text = (isTier ? TierText : isStar ? StarText : SpriteText).zorSystemString();
        SetCost();
    }

    private void Begin(long heroId, CombineType type)
    {
        (heroId_, mode) = (heroId, type);
        foreach (var (index, tab) in menuToggles_.Index())
            tab.SetSilently(index == (type == CombineType.HeroTier ? gradeIndex : evolveIndex));
        StartOver();
    }
}
