using Host;
using Qel;
using Qel.Consts;
using static Kit;
using Hero = Qel.Objects.Hero;
using HeroHelper = Qel.Helpers.HeroHelper;

/// <summary>How far a hero is within a level, and in green what he gains there; full at the cap.</summary>
public class ExpGauge : Component, ILook
{
    private const float TimePerLevel = 0.3f, LongestRun = 0.6f, Thickness = 18;

    [Ui] private Image gain_, own_;
    [Ui] private QelText expText_;

    /// <summary>Whole levels and the part of the next: what is shown, and where the gauge runs to.</summary>
    private float prevRate_, goal, speed, before;
    private bool isAtCap;

    Box ILook.Look() => Column(
        Filling(out gain_, QelColor.UpDeltaColor, out own_, Theme.Gold).Height(Thickness),
        Label(out expText_).Sized(Letters.Small).Right().Edged()).Flush();

    /// <param name="runs">Through all levels between the last call and this.</param>
    /// <param name="gained">What of the experience is new; without it, what he doesn't have yet.</param>
    public void Show(Hero hero, int level, long exp, bool runs, long gained = 0)
    {
        bool isFull = level >= HeroConst.GetMaxLevel(hero.Evolve, hero.Upgrade);
        HeroHelper.GetExpInfo(hero.Evolve, isFull ? level - 1 : level, exp, out long current, out long needed);
        current = Math.Max(0, current);
        HeroHelper.GetExpInfo(hero.Evolve, hero.Level, hero.Exp - gained, out long old, out long ofLevel);
        Show(
            hero.Level - 1 + (ofLevel < 1 ? 0 : Math.Max(0, (float)old / ofLevel)),
            level - 1 + (isFull || needed < 1 ? 0 : (float)current / needed),
            isFull,
            $"{Texts.Exp.zorSystemString()} {Utill.GetNumericString(isFull ? needed : current)} / {Utill.GetNumericString(needed)}",
            runs
        );
    }

    /// <summary>Shows whatever else grows, in whole steps and the part of the next.</summary>
    /// <param name="own">What was there before the gain.</param>
    public void Show(float own, float end, bool isFull, string text, bool runs)
    {
        before = own;
        goal = end;
        isAtCap = isFull;
        expText_.text = text;
        if (!runs) prevRate_ = goal;
        speed = Math.Max(1 / TimePerLevel, Math.Abs(goal - prevRate_) / LongestRun);
        Draw();
    }

    protected override void OnFrame()
    {
        if (prevRate_ == goal) return;
        float step = speed * QelTime.DeltaTime;
        prevRate_ = Math.Abs(goal - prevRate_) <= step ? goal : prevRate_ + Math.Sign(goal - prevRate_) * step;
        Draw();
    }

    private void Draw()
    {
        gain_.Fill = isAtCap && prevRate_ == goal ? 1 : prevRate_ % 1;
        own_.Fill = before >= prevRate_ ? gain_.Fill : Math.Max(0, before - MathF.Floor(prevRate_));
    }
}
