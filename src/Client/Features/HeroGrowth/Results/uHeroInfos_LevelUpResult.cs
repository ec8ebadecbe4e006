using Host;
using Qel.Shared;
using static Kit;
using HeroHelper = Qel.Helpers.HeroHelper;
using HeroLogic = Qel.Logics.Hero;

[Template("uis/kor/lobby/lobby_herolevelupresult"), Window(eUIType.lobby_HeroLevelUpResult)]
public partial class uHeroInfos_LevelUpResult : StageReveal<Hero_LevelUpResultInfo>, ILook
{
    private const int RoseText = 50_013_001, GainedText = 50_013_002;

    [Ui] private QelText heroTitle_, heroName_, heroLevel_, gained_;
    [Ui] private HeroMarks marks_;
    [Ui] private ExpGauge progress_;
    [Ui] private uHeroInfos_GrowthStatus status_;

    Box ILook.Look() =>
        Sheet(
            Column(
                    Note(out heroTitle_),
                    Row(Title(out heroName_).Left().Edged(), Space(), Value(out heroLevel_).Sized(40f).Tint(Theme.Gold).Edged()),
                    Widget(out marks_)
                )
                .Flush(),
            Widget(out progress_).Over(Label(out gained_).Sized(Letters.Small).Tint(QelColor.UpDeltaColor).Edged(), Alignment.LowerLeft),
            Widget(out status_)
        );

    // Levels are gained so often that nobody wants to wait for what they brought.
    protected override float ShowTime => 1;

    protected override bool IsGreat => given is { } step && HeroLogic.instance.GetHero(step.heroId)?.Level > step.prevLevel;

    protected override bool Init(Hero_LevelUpResultInfo param)
    {
        if (HeroLogic.instance.GetHero(param.heroId) is not { } hero) return false;
        title_.text = (hero.Level > param.prevLevel ? RoseText : GainedText).zorSystemString();
        (heroTitle_.text, heroName_.text, heroLevel_.text) = (hero.GetTitle(), hero.GetName(), HeroHelper.GetLevelText(hero.Level));
        marks_.Show(hero);
        progress_.Show(hero, param.prevLevel, hero.Exp - param.gained, runs: false, param.gained);
        progress_.Show(hero, hero.Level, hero.Exp, runs: true, param.gained);
        gained_.text = param.gained > 0 ? $"+{Utill.GetNumericString(param.gained)} {Texts.Exp.zorSystemString()}" : "";
        // Within a level nothing else changes.
        status_.SceneObject.SetActive(hero.Level > param.prevLevel);
        status_.InitPrevValue(eUIType.lobby_HeroLevelUpResult, hero.HeroId, param.prevLevel, 1);
        return true;
    }

    protected override void AfterClose(Hero_LevelUpResultInfo param)
    {
        if (HeroLogic.instance.GetHero(param.heroId) is { } hero && hero.IsMaxLevel())
            Dialog.Tell(HeroHelper.GetLevelCapText(hero), static () => UIManager.CloseUI(eUIType.lobby_HeroLevelUp));
    }
}
