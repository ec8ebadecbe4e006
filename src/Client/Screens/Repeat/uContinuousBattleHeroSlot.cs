using Host;
using Qel.Helpers;
using Qel.Logics;
using static Kit;

/// <summary>A hero of the party, with the levels that a run has brought him.</summary>
[Template("uis/kor/common/continuousbattleheroslot")]
public class uContinuousBattleHeroSlot : QelScenelet, ILook
{
    private const float CardSize = 88;
    private const int LevelsGainedText = 4616;

    [Ui] private QelText levelUpView_;
    [Ui] private UIProgressbar expGauge_;
    [Ui] private Transform frame_;

    private uItemCard? heroSlot_;

    Box ILook.Look() => Column(
        Row(Card(out frame_, CardSize)).Center(), Gauge(out expGauge_).Height(16),
        Row(Label(out levelUpView_).Sized(Letters.Small).Tint(QelColor.UpDeltaColor)).Center().Height(20)).Tight().Width(CardSize);

    internal static void ShowLevelsGained(QelText badge, int levels)
    {
        badge.SceneObject.SetActive(levels > 0);
        badge.text = ResultTexts.Format(LevelsGainedText, levels);
    }

    public void Init(long heroId)
    {
        if (Hero.instance.GetHero(heroId) is not { } hero) return;
        Init(hero);
        ShowLevelsGained(levelUpView_, ContinuousBattle.instance.GetHeroLevelUpValue(heroId));
        ContentHelper.CalculateHeroLevelProgress(hero.Evolve, hero.Level, hero.Upgrade, hero.Exp, 0, out _, out float fill);
        expGauge_.Value = fill;
    }

    public void Init(Qel.Objects.Hero hero)
    {
        SceneObject.SetActive(true);
        if (heroSlot_ == null) heroSlot_ = uItemCard.CreateUI(frame_, uItemCard.Size.Small)!;
        uItemCardFunc.InitHero(heroSlot_, hero, false);
        heroSlot_.SetSeal(false);
        heroSlot_.SetLeader(hero.HeroId == User.instance.Profile.HeroId);
        heroSlot_.SetLock(hero.Lock);
        heroSlot_.SetParty(true);
    }
}
