/*
 * Brings a unit back and returns it to battle or idle. OnEnter looks up the reviver, clears
 * conditions and tags, shows the model again and restores health; the inherited OnUpdate waits for
 * the clip. The inherited OnLeave then restores the default tags, so the unit lacks them while it
 * stands up. isRevived records whether a reviver was found.
 */
using BattleObjectEvent;
using BattleSystem.Events;
using BattleSystem.Tags.Actor;
using ActorTag = BattleSystem.Tags.Actor.IDs;

namespace BattleSystem.Actions.Actor;

/// <summary>A fallen unit stands up again: by a skill, whose hit heals it, or bought back with all its health.</summary>
public sealed class Revival() : Appearing(IDs.Revival)
{
    private bool isRevived;

    /// <summary>
    /// A living unit may enter as well, if it is in its result pose.
    /// </summary>
    public override bool CanExecute() => !IsAlive || Machine.IsInAction(IDs.Result);

    public override bool OnEnter(object? data)
    {
        var revival = data as BattleActorRevival;
        var reviver = revival == null ? null : BattleActorAgent.FindActor(revival.casterGuid);
        isRevived = reviver != null;
        if (reviver == null)
        {
            // Leaving death has wiped its tag.
            if (Unit.IsDead) Tag.On(ActorTag.IsDead);
            return false;
        }

        HoldBattle(true);
        Machine.ConditionOffAll();
        Tag.Reset();
        Unit.Revival(reviver.Agent);
        ShowAgain(Unit.ModelData);
        // A unit that revives itself keeps the way it faces.
        if (reviver != Owner) TurnTowards(Setting.GetRoundTrigger(RoundIndex));
        Vehicle.Enable = true;
        if (!TryPlay(eAniPrefix.spawn)) Play(eAniPrefix.idle);

        // Without a skill, health is refilled here and no OnRevivalEvent is raised; with one, the
        // skill's effect is applied before the event.
        if (revival!.skillTable is not { } skill)
        {
            Unit.RecoverHP(Unit.MaxHP, Unit.MaxHP, true, false, Owner);
            return true;
        }
        Owner.Sequence_BattleActorSkillAffect(reviver, skill, revival.skillHitTable, false, true, false);
        var revived = OnRevivalEvent.Pop();
        (revived.actor, revived.caster, revived.skillTableIndex) = (Unit, reviver.Agent, skill.Index);
        revived.EventOn();
        return true;
    }

    public override void OnUpdate(float deltaTime)
    {
        base.OnUpdate(deltaTime);
        if (Complete && QelDebug.Tracing)
            QelDebug.Log($"BattleActor Revival => {(IsGameTagOn(Tags.Game.IDs.Battle) ? "battle" : "idle")}{Unit}");
    }

    public override void OnLeave()
    {
        // Without a reviver, OnEnter stopped before HoldBattle(true), so there is no hold to lift,
        // and default tags must not go to a unit that is still dead.
        if (!isRevived) return;
        base.OnLeave();
        Info?.Record_Revival(Owner);
        HoldBattle(false);
    }

    private static void ShowAgain(ModelData model)
    {
        var dissolve = model.GetComponent<Rendering.DissolveUpdator>();
        if (dissolve != null)
        {
            dissolve.StopAllTasks();
            dissolve.Stop(true);
        }
        model.ShowMeshRenderer(true);
        if (Rendering.RenderManager.IsCameraFilterOn()) Rendering.RenderManager.ChangeLayer(model);
    }
}
