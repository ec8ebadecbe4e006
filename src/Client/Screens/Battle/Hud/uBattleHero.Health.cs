using DesignConfig;
using Host;
using QelNotify.Battle;

// The health bar, and the portrait that warns of a hero about to fall.
public partial class uBattleHero
{
    private const float HurtTime = 0.45f, HurtSwings = 25, HurtSwingWidth = 7;

    // What a blow has taken stays for a moment, and then drains by a share of the bar each second.
    private const float LossDelay = 0.45f, LossDrainSpeed = 0.4f;

    private const float HealedLight = 0.85f;

    private static readonly GlobalDataConfig.HeroHpBarConfig usualBar = new();
    private static readonly Color fallen = new(0.32f, 0.3f, 0.4f);

    private GlobalDataConfig.HeroHpAnimationSet? aniSet;
    private float startHpBarRate_ = 1, tagetHpBarRate_ = 1, currentHpBarRate_ = 1, progressHpBarRate_ = 1, tintTime, hurt;
    private float lostSince;
    private Refill refill = new();

    private static GlobalDataConfig.HeroHpBarConfig BarConfig => GlobalDataConfig.Config.heroHPBarConfig ?? usualBar;

    public void InitHpBar(bool isRevival)
    {
        if (Unit is not { } hero) return;
        fallenMark_.SetActive(false);
        SetHpAniMation(isRevival ? 1 : hero.HP / (float)Math.Max(1, hero.MaxHP));
        progressHpBarRate_ = 1;
        refill.Stop();
        ShowHp(tagetHpBarRate_);
    }

    public void SetHpAniMation(float hpRate)
    {
        if (fallenMark_.ActiveSelf) return;
        var set = AnimationFor(hpRate);
        if (set != aniSet) (aniSet, tintTime) = (set, 0);
        heroIcon_.Color = Color.White;
        if (set is null) danger_.Color = Color.Clear;
        if (hpRate > currentHpBarRate_) refill.Begin(currentHpBarRate_, hpRate);
        else if (refill.Runs) refill.Lose(tagetHpBarRate_ - hpRate);
        gainedBar_.Value = hpRate;
        (startHpBarRate_, tagetHpBarRate_, progressHpBarRate_) = (currentHpBarRate_, hpRate, 0);
    }

    public void OnDeadHpBar()
    {
        aniSet = null;
        (heroIcon_.Color, danger_.Color) = (fallen, Color.Clear);
        gainedBar_.Value = 0;
        refill.Stop();
        startHpBarRate_ = 0;
        tagetHpBarRate_ = 0;
        progressHpBarRate_ = 1;
        fallenMark_.SetActive(true);
        ShowHp(0);
    }

    private static GlobalDataConfig.HeroHpAnimationSet? AnimationFor(float hpRate)
    {
        foreach (var set in GlobalDataConfig.Config.heroHPAnimations ?? [])
            if (set.IsApplyAni(hpRate)) return set;
        return null;
    }

    private void OnBattleEvent(BattleEvent message)
    {
        var (unit, hp) = message.battleEvent switch
        {
            BattleObjectEvent.OnDamageEvent hit => (hit.actor, hit.afterHP),
            BattleObjectEvent.OnHealEvent heal => (heal.actor, heal.afterHP),
            BattleObjectEvent.OnDeadEvent { isDoneDead: true } death => (death.actor, 0),
            _ => (null, 0),
        };
        if (unit is not BattleHero hero || hero.HeroId != heroId_) return;
        // What he has lost before has gone when he is healed, so one sees what he gains.
        if (message.battleEvent is BattleObjectEvent.OnHealEvent { beforeHP: var before } && !refill.Runs)
            ShowHp(MathF.Min(currentHpBarRate_, before / (float)Math.Max(1, hero.MaxHP)));
        SetHpAniMation(hp / (float)Math.Max(1, hero.MaxHP));
        if (message.battleEvent is BattleObjectEvent.OnDamageEvent { caster: var caster } blow && blow.afterHP < blow.beforeHP)
            if (BattleHero.IsGreat(caster)) hurt = 1;
    }

    // The card winces with its hero.
    private void ShowHurt()
    {
        if (hurt <= 0 || fallenMark_.ActiveSelf) return;
        hurt = MathF.Max(0, hurt - QelTime.DeltaTime / HurtTime);
        heroIcon_.Rect.AnchoredPosition = new(MathF.Sin(hurt * HurtSwings) * hurt * HurtSwingWidth, 0);
        heroIcon_.Color = Color.Lerp(Color.White, HudLooks.Danger, hurt * 0.3f);
        if (aniSet is null) danger_.Color = HudLooks.Danger.WithAlpha(hurt);
        lostBar_.SetProgressColor(Color.Lerp(HudLooks.Trail, Color.White, hurt));
    }

    private void MoveHpBar()
    {
        if (aniSet is { curve_: { Keys: [.., { Time: > 0 } last] } curve })
            danger_.Color = aniSet.changeColor_.WithAlpha(curve.Evaluate((tintTime += QelTime.DeltaTime) % last.Time));
        if (refill.Runs)
        {
            ShowHp(refill.Pass(QelTime.DeltaTime));
            if (!refill.Runs) progressHpBarRate_ = 1;
            return;
        }
        if (progressHpBarRate_ >= 1) return;
        progressHpBarRate_ = MathF.Min(1, progressHpBarRate_ + QelTime.DeltaTime * BarConfig.speed_);
        ShowHp(float.Lerp(startHpBarRate_, tagetHpBarRate_, progressHpBarRate_));
    }

    private void ShowHp(float rate)
    {
        if (rate < currentHpBarRate_ && lostBar_.Value <= currentHpBarRate_) lostSince = 0;
        hpBar_.Value = currentHpBarRate_ = rate;
        var colour = rate > BarConfig.alertStartRate_ ? HudLooks.Health : HudLooks.Danger;
        hpBar_.SetProgressColor(Color.Lerp(colour, HudLooks.Healed, refill.Light * HealedLight));
        if (lostBar_.Value < rate) lostBar_.Value = rate;
    }

    private void DrainLost()
    {
        if (lostBar_.Value <= currentHpBarRate_ || (lostSince += QelTime.DeltaTime) < LossDelay) return;
        lostBar_.Value = MathF.Max(currentHpBarRate_, lostBar_.Value - LossDrainSpeed * QelTime.DeltaTime);
    }
}
