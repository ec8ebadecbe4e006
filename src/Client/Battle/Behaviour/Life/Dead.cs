/*
 * Takes a unit out of the fight and shows its fall. OnEnter strips conditions and tags, plays the
 * death clip and sends the first report; OnUpdate waits for the clip and any ragdoll before Finish
 * sends the second. An immediate death does all this within OnEnter. Only Revival may follow.
 */
using BattleObjectEvent;
using BattleSystem.Events;
using BattleSystem.Tags.Actor;
using ActorTag = BattleSystem.Tags.Actor.IDs;

namespace BattleSystem.Actions.Actor;

/// <summary>A unit falls. That is reported twice: when it begins, and when the unit lies still.</summary>
public sealed class Dead() : Base(IDs.Dead)
{
    private Ragdoll? ragdoll;

    public override bool CanExecute() => IsAlive;
    public override bool OnTransaction(int id, bool force) => id == IDs.Revival;

    public override bool OnEnter(object? data)
    {
        bool isImmediate = data is BattleActorDead { isImmediate: true };
        Info?.Record_Dead(Owner);
        Unit.Dying(isImmediate);
        Unit.ObjectTimeScaler.Init();
        Machine.ConditionOffAll();
        // The reset wipes the tags, so IsDead has to be set after it.
        Tag.Reset();
        Tag.On(ActorTag.IsDead);
        Vehicle.Enable = false;
        Unit.OnDead(false);
        Play(eAniPrefix.death);
        Report(isDoneDead: false);
        if (isImmediate)
        {
            Finish(true);
            return false;
        }

        UnitVoices.Death(Unit);
        if (Unit.ModelData.GetComponent<Ragdoll>() is { } body && body.isRagdollDead(Owner) && body.DeadAction(Owner)) ragdoll = body;
        return true;
    }

    public override void OnUpdate(float deltaTime)
    {
        // Without a ragdoll the pattern also matches, so the clip's end alone decides; with one,
        // the unit must also have left InDownAction.
        if (Animation.IsAnimationEnd && ragdoll is not { qelActionState_: eQelActionState.InDownAction }) Finish(false);
        else Animation.UpdateAnimationSpeed();
    }

    public override void OnLeave()
    {
        // This wipes IsDead too, which is why Revival sets it again when nobody can revive the
        // unit.
        Tag.Reset();
        if (ragdoll != null) ragdoll.ResetAction();
        ragdoll = null;
    }

    private void Finish(bool isImmediate)
    {
        Complete = true;
        Unit.DoneDead(isImmediate);
        Report(isDoneDead: true);
    }

    private void Report(bool isDoneDead)
    {
        var death = OnDeadEvent.Pop();
        death.actor = Unit;
        death.caster = Owner.Param.Killer;
        death.skillTableIndex = Owner.Param.KillSkillTableIndex;
        death.isDoneDead = isDoneDead;
        death.EventOn();
    }
}
