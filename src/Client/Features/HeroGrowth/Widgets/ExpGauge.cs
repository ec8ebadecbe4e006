using Host;
using Qel;
using Qel.Consts;
using static Kit;
using Hero = Qel.Objects.Hero;
using HeroHelper = Qel.Helpers.HeroHelper;

/// <summary>How far a hero is within a level; full at the cap.</summary>
public class ExpGauge : Component, ILook
{
    private const float TimePerLevel = 0.3f, LongestRun = 0.6f;

    [Ui] private UIProgressbar heroExpGauge_;
    [Ui] private QelText expText_;

    /// <summary>Whole levels and the part of the next: what is shown, and where the gauge runs to.</summary>
    private float shown, goal, speed;
    private bool isAtCap;

    Box ILook.Look() => Column(Gauge(out heroExpGauge_), Label(out expText_).Sized(Letters.Small).Right().Edged()).Flush();

    /// <param name="runs">Through all levels between the last call and this.</param>
    public void Show(Hero hero, int level, long exp, bool runs)
    {
        isAtCap = level >= HeroConst.GetMaxLevel(hero.Evolve, hero.Upgrade);
        HeroHelper.GetExpInfo(hero.Evolve, isAtCap ? level - 1 : level, exp, out long current, out long needed);
        current = Math.Max(0, current);
        expText_.text =
            $"{Texts.Exp.zorSystemString()} {Utill.GetNumericString(isAtCap ? needed : current)} / {Utill.GetNumericString(needed)}";
        goal = level - 1 + (isAtCap || needed < 1 ? 0 : (float)current / needed);
        if (!runs) shown = goal;
        speed = Math.Max(1 / TimePerLevel, Math.Abs(goal - shown) / LongestRun);
        Draw();
    }

    protected override void OnFrame()
    {
        if (shown == goal) return;
        float step = speed * QelTime.DeltaTime;
        shown = Math.Abs(goal - shown) <= step ? goal : shown + Math.Sign(goal - shown) * step;
        Draw();
    }

    private void Draw() => heroExpGauge_.Value = isAtCap && shown == goal ? 1 : shown % 1;
}
