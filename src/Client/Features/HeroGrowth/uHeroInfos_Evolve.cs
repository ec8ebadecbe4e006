using Host;
using Qel.Consts;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using HeroHelper = Qel.Helpers.HeroHelper;

/// <summary>A hero at his level cap gains a star and begins again at level 1.</summary>
[Template("uis/kor/lobby/heroinfos_evolve"), Window(eUIType.lobby_HeroEvolve, UILoadInfo.ParamFlag.main)]
public partial class uHeroInfos_Evolve : GrowthScreen, ILook
{
    private const int TitleText = 1039, StarsText = 2008, AllStarsText = 9392, Question = 1051009;

    private static readonly List<ItemSubType> itemSubTypeList_ = [ItemSubType.Chrome, ItemSubType.HeroEvolve];

    [Ui] private HeroMarks marks_;
    [Ui] private LargeBeforeAfter step_;
    [Ui] private uHeroInfos_GrowthSteps heroStatus_;
    [Ui] private MaterialCards materialSlots_;
    [Ui] private Altar altar_;
    [Ui] private uHeroInfos_MaterialItemInventory materialItemInventory_;
    [Ui] private QelText heroName_, level_, nextLevel_, desc_, notPossibleText_;
    [Ui] private ToggleBG canEvolve_;
    private int notPossibleTextCode_;

    protected override string Heading => TitleText.zorSystemString();
    protected override int HelpIndex => 40;
    protected override bool IsOnStage => true;

    Box ILook.Look() => Stage(
        Column(
            Who(out heroName_, out marks_),
            Row(Widget(out step_), Picture("star", 48)).Tight(),
            Row(Value(out level_).Edged(), Picture("next", 18), Value(out nextLevel_).Edged()).Tight(),
            Row(Widget(out heroStatus_).Width(StepsWidth))
        ), out _,
        Altar.In(out altar_, out materialSlots_, AltarOverStore, []),
        Widget(out materialItemInventory_).Grow(),
        Row(Label(out desc_), Reason(out notPossibleText_), StepButton(OnEvolve, TitleText).Width(StepWidth).Dimmable(out canEvolve_)));

    public override void OnShowUI()
    {
        base.OnShowUI();
        Listen<RefreshUIOfHeroGrowh>(_ => Init(heroId_));
    }

    public void Init(long heroId)
    {
        heroId_ = heroId;
        if (Expected() is not { } hero) return;
        int next = Math.Min(hero.Evolve + 1, HeroConst.MaxEvolve);
        marks_.Show(hero);
        step_.Show(hero.Evolve.ToString(), next.ToString());
        (heroName_.text, level_.text, nextLevel_.text) = (hero.GetName(), HeroHelper.GetLevelText(hero.Level), HeroHelper.GetLevelText(1));
        desc_.text = StarsText.With(hero.Evolve, next);
        heroStatus_.Init(eUIType.lobby_HeroEvolve, heroId, next);
        SetCost();
    }

    protected override void SetCost()
    {
        if (Target is not { } hero) return;
        ShowPrice(materialSlots_, HeroHelper.GetUnitGrowthTable(GrowthType.Evolution, hero.BattleType, hero.Evolve));
        altar_.Show(Theme.Icon("star"), $"{Math.Min(hero.Evolve + 1, HeroConst.MaxEvolve)}", hero.SkinTable);
        materialItemInventory_.RefreshItems(itemSubTypeList_, true, materialSlots_.Codes);
        notPossibleTextCode_ = hero.IsMaxEvolve() ? AllStarsText : StepRefusal(hero, materialSlots_);
        notPossibleText_.text = notPossibleTextCode_ > 0 ? notPossibleTextCode_.zorSystemString() : "";
        canEvolve_.OnToggle(notPossibleTextCode_ == 0);
    }

    public void OnEvolve()
    {
        if (notPossibleTextCode_ > 0) Dialog.Note(notPossibleTextCode_);
        else if (Expected() is not null) Dialog.Ask(Question, () => Logic.RequestHeroEvolveUp(heroId_, null));
    }
}
