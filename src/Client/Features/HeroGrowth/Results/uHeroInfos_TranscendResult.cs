using Host;
using Qel.Consts;
using static Kit;
using Hero = Qel.Objects.Hero;
using HeroLogic = Qel.Logics.Hero;

[Template("uis/kor/lobby/heroinfos_transcend_result"), Window(eUIType.lobby_HeroTranscendResult)]
public partial class uHeroInfos_TranscendResult : StageReveal<Hero_TranscendResultInfo>, ILook
{
    [Ui] private QelText heroName_, heroTitle_;
    [Ui] private HeroMarks marks_;
    [Ui] private uHeroInfos_TranscendLevelInfo levels_;

    protected override eUISound? Sound => null;

    public override Color Hall => Color.Hex("4B1F96") with { A = 0.66f };

    Box ILook.Look() =>
        Sheet(
            Column(Note(out heroTitle_), Title(out heroName_).Left().Edged(), Widget(out marks_)).Flush(),
            Widget(out levels_)
        );

    public override eUIBackProcess OnProcessBackButton() => eUIBackProcess.done;

    protected override bool Init(Hero_TranscendResultInfo param)
    {
        if (HeroLogic.instance.GetHero(param.heroId) is not { } hero) return false;
        title_.text = uHeroInfos_GrowthResult.TranscendedText.zorSystemString();
        heroName_.text = hero.GetName();
        heroTitle_.text = hero.GetTitle();
        marks_.Show(hero);
        levels_.Init(hero.HeroId);
        return true;
    }

    protected override void AfterClose(Hero_TranscendResultInfo param) => param.callback?.Invoke();
}

/// <summary>The level cap before and after a transcend step.</summary>
public class uHeroInfos_TranscendLevelInfo : Component, ILook
{
    [Ui] private QelText prevHeroLevel_, curHeroLevel_;

    Box ILook.Look() => Panel(BeforeAfter(Label("cap"), out prevHeroLevel_, out curHeroLevel_));

    public void Init(long heroId) => (prevHeroLevel_.text, curHeroLevel_.text) = HeroLogic.instance.GetHero(heroId) is { } hero
        ? (LevelLine(hero, hero.Upgrade - 1), LevelLine(hero, hero.Upgrade)) : ("", "");

    /// <summary>A hero's level, and the cap at a transcend step.</summary>
    private static string LevelLine(Hero hero, int upgrade) =>
        Texts.OutOf.With(hero.Level, HeroConst.GetMaxLevel(HeroConst.MaxEvolve, upgrade));
}
