/*
 * Runs the screen on which a hero gives up one twin and some materials for a try at a higher level
 * cap. OnOpenUI stores the hero's id, and OnShowUI then starts the screen over from it.
 * RefreshSlots draws the hero, the odds, the chosen twin and, through SetCost, the price. Pick
 * swaps the twin, and OnLimitTranscend sends the request once the level and the choice allow it.
 */
using System.Collections;
using Host;
using Qel.Consts;
using Qel.Shared;
using static Kit;
using Hero = Qel.Objects.Hero;
using HeroHelper = Qel.Helpers.HeroHelper;

/// <summary>Beyond the last transcend step each further one is a try, which costs a twin whatever comes of it.</summary>
[Template("uis/kor/lobby/heroinfos_limitbeyondlevel"), Window(eUIType.lobby_HeroLimitTranscend, UILoadInfo.ParamFlag.main)]
public partial class uHeroInfos_LimitTranscend : PickingScreen, ILook
{
    private const int TitleText = 11430;

    [Ui] private QelText heroName_;
    [Ui] private HeroMarks marks_;
    [Ui] private LargeBeforeAfter step_;
    [Ui] private OddsPanel odds_;
    [Ui] private uHeroInfos_MaterialHeroSlot materialHeroSlot_;
    [Ui] private MaterialCards materialSlots_;
    [Ui] private Altar altar_;

    protected override string Heading => TitleText.zorSystemString();
    protected override int HelpIndex => 60;
    protected override bool IsOnStage => true;

    Box ILook.Look() => Stage(
        Column(Who(out heroName_, out marks_), Label($"{nameof(uHeroInfos_TranscendLevelInfo)}.cap").Edged(), Widget(out step_),
            Row(Widget(out odds_).Width(StepsWidth))), out _,
        uHeroInfos_MaterialHeroInventory.Below(
            Altar.In(out altar_, out materialSlots_, AltarHeight, [new(Widget(out materialHeroSlot_), "uHeroInfos_Upgrade_JPN.twin")]),
            out materialHeroInventory_
        ),
        Row(Reason(out lack_), StepButton(OnLimitTranscend, TitleText).Width(StepWidth + 90)));

    public override IEnumerator OnOpenUI(object? param)
    {
        // A parameter that is null or no long gives 0, which stands for no hero.
        heroId_ = param as long? ?? 0;
        yield break;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        // A missing hero is only logged here; RefreshSlots, SetCost and OnLimitTranscend each
        // return early without one.
        if (Target is null) QelDebug.LogError($"hero is not exist! [ heroId : {heroId_} ]");
        StartOver();
    }

    protected override void ListCandidates() => materialHeroInventory_.RefreshHeroesForLimitTranscend(heroId_);

    /// <summary>
    /// Names the twin chosen so far as the one to give way, because the request takes exactly one.
    /// </summary>
    protected override void Pick(Hero hero) => Offer(hero, instead: Chosen.FirstOrDefault());

    protected override void RefreshSlots()
    {
        if (Target is not { } hero) return;
        heroName_.text = hero.GetName();
        marks_.Show(hero, tellsLevel: true);
        step_.Show(CapAt(hero.Upgrade), NextCap(hero));
        odds_.Show(GrowthRules.LimitOdds(hero.Upgrade, hero.Tier, hero.HeroLimitTranscendBonus));
        materialHeroSlot_.ShowHeroOrPlaceholder(Chosen.FirstOrDefault(), hero.HeroUnit);
        SetCost();
    }

    protected override void SetCost()
    {
        if (Target is not { } hero) return;
        // The price goes first, as ShowLack is given the same cards.
        ShowPrice(materialSlots_, HeroHelper.GetUnitGrowthTable(GrowthType.LimitBeyondLevel, GrowthRules.LimitStep(hero.Upgrade)));
        ShowLack(Chosen.Count > 0, materialSlots_);
        altar_.Show("icons/tier/red_star", NextCap(hero), hero.SkinTable);
    }

    /// <summary>
    /// At MaxLimitTranscend the next cap equals the present one, so no step past the last is looked
    /// up.
    /// </summary>
    private static string NextCap(Hero hero) => CapAt(Math.Min(hero.Upgrade + 1, HeroConst.MaxLimitTranscend));

    private static string CapAt(int upgrade) => $"{HeroConst.GetMaxLevel(HeroConst.MaxEvolve, upgrade)}";

    public void OnLimitTranscend()
    {
        // The level is checked before the twin, so a hero below its cap gets the note even with a
        // twin chosen. With no twin, or more than one, nothing is sent. The request is handed
        // OnClose and StartOver as its two callbacks.
        if (Expected() is not { } hero) return;
        if (!hero.IsMaxLevel()) Dialog.Note(Texts.LevelLimitFirst);
        else if (Chosen is [var twin]) Logic.RequestHeroLimitTranscend(new(heroId_, twin, OnClose, StartOver));
    }
}
