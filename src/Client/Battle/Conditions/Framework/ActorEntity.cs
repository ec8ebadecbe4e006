using BattleSystem.Events;
using BattleSystem.Tags.Actor;
using QelNotify.Battle;
using ActorTag = BattleSystem.Tags.Actor.IDs;

namespace BattleSystem.Conditions.Actor;

/// <summary>
/// One hit's effect on a unit. This class goes through the steps that all have in common: record, stacks, lifetime, what is seen and heard,
/// the unit's list of effects, and all of it back at the end. A kind of effect adds its own in <see cref="Apply"/> and <see cref="Undo"/>.
/// </summary>
public abstract class ActorEntity : FSMachine.ConditionEntity
{
    [Flags]
    protected enum Shows
    {
        Nothing = 0,

        /// <summary>The hit's effects for as long as the entity lives, with its sounds and shakes at the start.</summary>
        Effect = 1,

        /// <summary>A timer at the unit's HP bar.</summary>
        Timer = 2,

        /// <summary>The bar that tells how long the unit is hindered.</summary>
        Bar = 4,
    }

    /// <summary>What the same hit does to the count when it comes again.</summary>
    protected enum Stacking { Counts, UpToOverlap, Never }

    private float durationTime, leftTime;

    public ActorSkillInfo SkillInfo { get; } = new();
    public SkillHitTable Hit => SkillInfo.SkillHitTable;

    protected BattleActor Owner => (BattleActor)Condition.Machine.Owner!;
    protected ZORBattleObject Unit => Owner.Agent;
    protected FSMachine.Tag OwnerTags => Condition.Machine.Tag;

    /// <summary>None once the caster has left the battle.</summary>
    protected BattleActor? Caster => BattleActorAgent.FindActor(SkillInfo.Caster);
    protected int StackCount => ConditionUtil.CalcOverlapCount(EnterCount, Hit.SkillOverlap);

    protected virtual Shows Look => Shows.Effect;
    protected virtual Stacking Stacks => Stacking.Counts;
    protected virtual SkillHitTable? ShownHit => Hit;
    protected virtual BattleActor? Shaker => Caster;

    /// <summary>It stands in the unit's list of effects.</summary>
    protected virtual bool IsListed => true;

    public sealed override bool OnEnter(object? data)
    {
        if (data is not BattleActorSkillAffect affect || !Accepts(affect)) return false;
        bool first = EnterCount == 1;
        SkillInfo.Setup(this, affect);
        if (Stacks != Stacking.Counts) EnterCount = Stacks == Stacking.Never ? 1 : StackCount;
        LifeTime = durationTime = leftTime = Duration(affect);
        if (first) Begin();
        Apply(affect);
        Show();
        if (IsListed && first) Owner.ConditionStatus.AddSkillAffect(SkillInfo);
        else if (IsListed) Owner.ConditionStatus.ChangeSkillAffect(SkillInfo);
        return true;
    }

    public override bool OnUpdate(float deltaTime)
    {
        if ((Look & Shows.Bar) == 0) return true;
        leftTime -= Unit.TimeScale * deltaTime;
        CrowdControl.UpdateCrowdControl(Unit.HeroId, durationTime > 0 ? leftTime / durationTime : 0, durationTime);
        return true;
    }

    public override void OnTimeOut() { }

    public sealed override void OnLeave()
    {
        Undo();
        if ((Look & Shows.Effect) != 0 && ShownHit is { } shown) Owner.ConditionHitEffect.EffectOff(shown);
        if ((Look & Shows.Bar) != 0) CrowdControl.OffCrowdControl(Unit.HeroId);
        Owner.ConditionStatus.RemoveSkillAffect(SkillInfo);
        SkillInfo.Reset();
    }

    /// <summary>Asked before anything is recorded or changed.</summary>
    protected virtual bool Accepts(BattleActorSkillAffect affect) => true;

    protected virtual float Duration(BattleActorSkillAffect affect) => ConditionUtil.GetLeftTime(Hit.SkillDurationTime, affect.lifeTime);

    /// <summary>What is done once, however often the hit comes again.</summary>
    protected virtual void Begin() { }

    /// <summary>What is done each time that the hit comes.</summary>
    protected virtual void Apply(BattleActorSkillAffect affect) { }

    protected virtual void Undo() { }

    protected float HitValue(bool critical = false) => ConditionUtil.CalcSkillHitValue(Owner, Caster, SkillInfo.SkillTable, Hit, critical);

    protected float ChainValue(float value, BattleActorSkillAffect affect) =>
        ConditionUtil.GetCalcChainValue(value, Hit, affect.chainNumber);

    /// <summary>For effects that happen at the end of their time: without one, the end is now.</summary>
    protected bool EndsAtOnce()
    {
        if (LifeTime != UnlimitTime) return false;
        LifeTime = 0;
        return true;
    }

    protected void PlaySoundsAndShakes(SkillHitTable hit)
    {
        ConditionUtil.PlaySkillSounds(hit, Owner);
        ConditionUtil.PlayCameraShakes(hit, Shaker);
    }

    /// <summary>The hit's effects, sounds and shakes for something that is over at once.</summary>
    protected void ShowOnce()
    {
        ConditionUtil.DequeueSkillEffects(Owner, Hit, SkillInfo.Caster);
        PlaySoundsAndShakes(Hit);
    }

    /// <summary>Asks for a change of the owner's HP in the name of this hit.</summary>
    protected void PostHP(int amount, Qel.Shared.eDamageResultType type, bool critical = false) =>
        ConditionUtil.PostDamage(Owner, SkillInfo.Caster, amount, SkillInfo.SkillIndex, SkillInfo.SkillHitIndex, type, critical);

    protected static bool IsFighting(BattleActor? actor) =>
        actor != null && actor.Machine.Tag.IsOn(ActorTag.Battle) && !actor.Machine.Tag.IsOn(ActorTag.IsDead);

    private void Show()
    {
        var look = Look;
        if ((look & Shows.Bar) != 0) CrowdControl.OnCrowdControl(Unit.HeroId, leftTime);
        if ((look & Shows.Timer) != 0)
        {
            (CrowdControlTime.TempInstance.agent, CrowdControlTime.TempInstance.hitTable) = (Unit, Hit);
            CrowdControlTime.TempInstance.BroadCast();
        }
        if ((look & Shows.Effect) == 0 || ShownHit is not { } shown) return;
        Owner.ConditionHitEffect.EffectOn(shown);
        PlaySoundsAndShakes(shown);
    }
}
