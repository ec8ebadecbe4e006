/*
 * Shows one hero as a small card with an experience gauge and a badge for the levels gained. Init
 * by id looks the hero up, lets the other Init fill the card, then sets the badge and gauge, which
 * that other Init leaves alone.
 */
using Host;
using Qel.Helpers;
using Qel.Logics;
using static Kit;

/// <summary>A hero of the party, with the levels that a run has brought him.</summary>
[Template("uis/kor/common/continuousbattleheroslot")]
public class uContinuousBattleHeroSlot : QelScenelet, ILook
{
    private const float CardSize = 126;
    private const int LevelsGainedText = 4616;

    [Ui] private QelText levelUpView_;
    [Ui] private UIProgressbar expGauge_;
    [Ui] private Transform frame_;
    [Ui] private SceneObject levelPlace_;

    private uItemCard? heroSlot_;

    Box ILook.Look() => Column(
            Row(Card(out frame_, CardSize)).Center(),
            Gauge(out expGauge_).Height(18),
            Row(Picture("up", 20).Tint(QelColor.UpDeltaColor), Value(out levelUpView_).Tint(QelColor.UpDeltaColor).Hug())
                .Tight()
                .On("pill")
                .Pad(12, 2)
                .Center()
                .Hug()
                .As(out levelPlace_)
        )
        .Tight()
        .Width(CardSize);

    /// <summary>
    /// Shared with the player's badge in uContinuousBattleInfo. A gain of 0 or less hides the
    /// badge, though its text is still written.
    /// </summary>
    internal static void ShowLevelsGained(SceneObject place, QelText badge, int levels)
    {
        place.SetActive(levels > 0);
        badge.text = ResultTexts.Format(LevelsGainedText, levels);
    }

    internal void ShowLevels(int gained) => ShowLevelsGained(levelPlace_, levelUpView_, gained);

    public void Init(long heroId)
    {
        // An unknown id leaves the slot as it was; uContinuousBattleInfo hides its slots
        // beforehand, so such a slot stays hidden.
        if (Hero.instance.GetHero(heroId) is not { } hero) return;
        Init(hero);
        ShowLevels(ContinuousBattle.instance.GetHeroLevelUpValue(heroId));
        ContentHelper.CalculateHeroLevelProgress(hero.Evolve, hero.Level, hero.Upgrade, hero.Exp, 0, out _, out float fill);
        expGauge_.Value = fill;
    }

    public void Init(Qel.Objects.Hero hero)
    {
        SceneObject.SetActive(true);
        // The card is made once and filled again on later calls.
        if (heroSlot_ == null) heroSlot_ = uItemCard.CreateUI(frame_, uItemCard.Size.Small)!;
        uItemCardFunc.InitHero(heroSlot_, hero, false);
        heroSlot_.SetSeal(false);
        // The leader is the hero that the player's profile names.
        heroSlot_.SetLeader(hero.HeroId == User.instance.Profile.HeroId);
        heroSlot_.SetLock(hero.Lock);
        heroSlot_.SetParty(true);
    }
}
