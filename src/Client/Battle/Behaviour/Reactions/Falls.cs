using DesignConfig;

namespace BattleSystem.Actions.Actor;

/// <summary>The unit falls, lies and gets up, all within the time of the hit. Where that is too short, falling and getting up are sped
/// up.</summary>
public abstract class Fall(int id) : Reaction(id)
{
    protected const float EpsilonTime = 0.001f;

    private enum Phase { Falling, Lying, GettingUp, Standing }

    private Phase phase;
    private float fallTime, lyingTime, getUpTime, leftTime_, aniSpeed_;

    public override void OnLateUpdate()
    {
        if (Complete) return;
        leftTime_ -= Unit.DeltaTime;
        if (phase == Phase.Falling) OnFalling(fallTime - MathF.Max(leftTime_, 0), fallTime);
        if (leftTime_ < 0 && phase != Phase.Standing)
        {
            (leftTime_, var clip, float speed) = ++phase switch
            {
                Phase.Lying => (lyingTime, eAniPrefix.dstay, 1),
                Phase.GettingUp => (getUpTime, eAniPrefix.dend, aniSpeed_),
                _ => (0f, eAniPrefix.idle, 1f),
            };
            Play(clip, speed);
        }
        Animation.UpdateAnimationSpeed();
    }

    protected virtual void OnFalling(float elapsed, float duration) { }

    /// <summary>Lays the phases out and answers the speed of their clips.</summary>
    protected float Plan(float fall)
    {
        float planned = MathF.Max(Hit.SkillDurationTime, EpsilonTime), getUp = Animation.GetAnimationLength(eAniPrefix.dend);
        aniSpeed_ = MathF.Max((fall + getUp) / planned, 1);
        leftTime_ = fallTime = MathF.Max(fall / aniSpeed_, EpsilonTime);
        getUpTime = getUp / aniSpeed_;
        lyingTime = MathF.Max(planned - fallTime - getUpTime, EpsilonTime);
        phase = Phase.Falling;
        return aniSpeed_;
    }
}

public sealed class Down() : Fall(IDs.Down)
{
    protected override bool Begin(BattleActor? caster)
    {
        float fall = Animation.GetAnimationLength(eAniPrefix.dstart), speed = Plan(fall);
        if (fall > 0) Play(eAniPrefix.dstart, speed);
        return true;
    }
}

public sealed class Airborne() : Fall(IDs.Airborne)
{
    private float height_;

    private static BattleSkillConfig.AirBorneProperties Flight => BattleSkillConfig.Config.airBorneProperties;

    protected override bool Begin(BattleActor? caster)
    {
        height_ = HitValue(caster);
        Play(
            Animation.GetAnimationLength(eAniPrefix.dstart) > 0 ? eAniPrefix.dstart : eAniPrefix.hit,
            Plan(Flight.airStartTime_ + Flight.airDuration_)
        );
        return true;
    }

    protected override void OnFalling(float elapsed, float duration)
    {
        if (elapsed > Flight.airStartTime_) Lift(MathF.Max(0, Flight.airHeightCurve_.Evaluate(elapsed / duration) * height_));
    }

    protected override void End() => Lift(0);

    private void Lift(float height)
    {
        var root = Unit.ModelData[eModelBone.Dummy_Root];
        if (root != null) root.LocalPosition = root.LocalPosition with { Y = height };
    }
}
