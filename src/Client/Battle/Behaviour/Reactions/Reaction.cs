using BattleSystem.Conditions.Actor;
using BattleSystem.Events;
using BattleSystem.Tags.Actor;
using Qel.Helpers;
using ActorTag = BattleSystem.Tags.Actor.IDs;

namespace BattleSystem.Actions.Actor;

/// <summary>Crowd control has taken the unit over. A reaction never ends by itself: the condition that began it asks for the next
/// action.</summary>
public abstract class Reaction(int id) : Base(id)
{
    private static readonly ActorTag[] abilities =
        [ActorTag.EnableMove, ActorTag.EnableAttack, ActorTag.EnablePassiveSkill, ActorTag.EnableUltimateSkill, ActorTag.EnableActiveSkill];

    /// <summary>A reaction is seldom told its skill, and then goes by the first level.</summary>
    private static readonly SkillTable noSkill = new();

    private bool hasBegun;
    private int skillIndex;

    protected SkillHitTable Hit { get; private set; } = null!;
    protected virtual bool ForgetsTarget => Hit.ResetTarget;

    public override bool CanExecute() => IsFighting && Tag.IsOn(ActorTag.EnableReaction) && !Tag.IsOn(ActorTag.EnableSkillProtect);

    public override bool OnTransaction(int id, bool force) => id switch
    {
        IDs.Attack or (>= IDs.PassiveSkill and <= IDs.UltimateSkillEvent) or IDs.HitReaction => false,
        // What the unit asked for just before it was struck must not set it free.
        IDs.BattleLogic or IDs.AttackIdle when !force && Tag.IsOn(ActorTag.InReaction) => false,
        _ => IdleBefore(id),
    };

    public sealed override bool OnEnter(object? data)
    {
        if (data is not BattleActorSkillReaction reaction || SkillHelper.GetSkillHitTable(reaction.skillHitTableIndex) is not { } hit)
            return false;
        (Hit, skillIndex) = (hit, reaction.skillTableIndex);
        Vehicle.Enable = false;
        hasBegun = Begin(BattleActorAgent.FindActor(reaction.casterGuid));
        if (!hasBegun) return false;
        foreach (var ability in abilities) Tag.Off(ability);
        return true;
    }

    public override void OnUpdate(float deltaTime) => Animation.UpdateAnimationSpeed();

    public sealed override void OnLeave()
    {
        if (!hasBegun) return;
        hasBegun = false;
        foreach (var ability in abilities) Tag.On(ability);
        End();
        if (ForgetsTarget) Unit.ClearCurrentTarget();
    }

    /// <summary>Without a caster the unit reacts where it stands.</summary>
    protected abstract bool Begin(BattleActor? caster);

    protected virtual void End() { }

    /// <summary>How far or how high the hit throws.</summary>
    protected float HitValue(BattleActor? caster) =>
        ConditionUtil.CalcSkillHitValue(
            Owner,
            caster == null ? Owner : caster,
            SkillTable.table_.FindData(skillIndex) ?? noSkill,
            Hit,
            false
        );
}

/// <summary>The unit holds the clip that the hit names, or freezes as it is.</summary>
public abstract class Held(int id) : Reaction(id)
{
    private bool isFrozen;

    protected override bool Begin(BattleActor? caster)
    {
        string? clip = Hit.GetAddResultTable()?.AnimClip;
        isFrozen = string.IsNullOrEmpty(clip);
        if (isFrozen) Animation.Pause = true;
        else Play(clip.GetEnumParse<eAniPrefix>());
        return true;
    }

    protected override void End()
    {
        if (isFrozen) Animation.Pause = false;
    }
}

public sealed class Stun() : Held(IDs.Stun);

public sealed class Sleep() : Held(IDs.Sleep)
{
    protected override bool ForgetsTarget => false;
}

/// <summary>The flinch from a hit. It ends with its clip and takes no ability away.</summary>
public sealed class HitReaction() : Base(IDs.HitReaction)
{
    public override bool CanExecute() => IsFighting && !Tag.IsOn(ActorTag.EnableSkillProtect) && !Tag.IsOn(ActorTag.DisableHitReaction);

    public override bool OnEnter(object? data)
    {
        Animation.Play(
            data is BattleActorHitReaction { skillResultTable.AnimClip: { Length: > 0 } clip }
                ? clip.GetEnumParse<eAniPrefix>()
                : eAniPrefix.hit
        );
        return true;
    }

    public override void OnUpdate(float deltaTime)
    {
        if (Animation.IsAnimationEnd) HandOver(IDs.BattleLogic);
        else Animation.UpdateAnimationSpeed();
    }

    public override void OnLeave() => Play(eAniPrefix.idle);
}
