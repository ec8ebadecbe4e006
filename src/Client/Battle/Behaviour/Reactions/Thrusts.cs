using System.Numerics;
using BattleSystem.Conditions.Actor;
using DesignConfig;
using Host;

namespace BattleSystem.Actions.Actor;

/// <summary>The unit is moved over the ground against its will, and never off it.</summary>
public abstract class Thrust(int id) : Reaction(id)
{
    private const float SampleRadius = 1;

    private Vector3 startPosition_, destPosition_;
    private float leftTime_;

    public override void OnUpdate(float deltaTime)
    {
        if (deltaTime > 0) Step();
        base.OnUpdate(deltaTime);
    }

    /// <summary>From the caster to the unit, on the ground.</summary>
    protected Vector3 AwayFrom(BattleActor? caster) =>
        caster == null ? Vector3.Zero : (Position - caster.Transform.Position) with { Y = 0 };

    protected void Start(Vector3 by, float duration)
    {
        (startPosition_, leftTime_) = (Position, duration);
        if (
            !WalkGround.Nearest(Position + by, out destPosition_, SampleRadius, OpenGround)
            && !WalkGround.Blocked(Position, Position + by, out destPosition_, OpenGround)
        )
            destPosition_ = Position;
    }

    protected void Step()
    {
        if (leftTime_ <= 0) return;
        leftTime_ = MathF.Max(leftTime_ - Unit.DeltaTime, 0);
        Position = Vectors.Slerp(startPosition_, destPosition_, Math.Clamp(Advance(leftTime_), 0, 1));
    }

    /// <summary>Answers the share of the way that is behind the unit.</summary>
    protected abstract float Advance(float leftTime);
}

public sealed class Knockback() : Thrust(IDs.Knockback)
{
    private const float StarsFadeTime = 0.1f;

    private ZORGlint? effect;
    private bool isChangedGroggy_;

    private static BattleSkillConfig.KnockbackProperties Push => BattleSkillConfig.Config.knockbackProperties;

    protected override bool Begin(BattleActor? caster)
    {
        Start(AwayFrom(caster).Normalized() * (HitValue(caster) is > 0 and var distance ? distance : 1), Push.knockbackThrustTime_);
        Play(eAniPrefix.hit, Push.knockbackHitAniSpeed_);
        isChangedGroggy_ = false;
        return true;
    }

    protected override float Advance(float leftTime)
    {
        float elapsed = Push.knockbackThrustTime_ - leftTime;
        if (!isChangedGroggy_ && elapsed >= Push.knockbackAniBlendTime_)
        {
            isChangedGroggy_ = true;
            Play(eAniPrefix.groggy);
            effect = ConditionUtil.DequeueSkillEffect(
                Owner, GlintManager.GetEffectTag(GlintManager.eEffectTag.Stun), eModelBone.Dummy_NameTag_New);
        }
        return Ease.Evaluate(Push.knockbackThrustTween_, elapsed / Push.knockbackThrustTime_);
    }

    protected override void End()
    {
        ConditionUtil.EnqueueSkillEffect(effect, StarsFadeTime);
        effect = null;
    }
}

/// <summary>Drawn towards the caster at the end of the flinch, at most until the bodies touch.</summary>
public sealed class Pulling() : Thrust(IDs.Pulling)
{
    private const float ThrustTime = 0.3f;

    protected override bool Begin(BattleActor? caster)
    {
        var toCaster = -AwayFrom(caster);
        float gap = caster == null ? 0 : MathF.Max(toCaster.Length() - Unit.Radius - caster.Agent.Radius, 0);
        Play(eAniPrefix.hit);
        Start(toCaster.Normalized() * MathF.Min(HitValue(caster), gap), Animation.Length > 0 ? Animation.Length : ThrustTime);
        Step();
        return true;
    }

    protected override float Advance(float leftTime)
    {
        if (leftTime == 0) Play(eAniPrefix.groggy);
        return 1 - MathF.Pow(2, -10 * (ThrustTime - leftTime) / ThrustTime);
    }
}
