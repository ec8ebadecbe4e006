/*
 * Performs the strikes that need no button: the normal attack and the passive skill. Both execute
 * their skill on entry, turn to the target guid kept in the unit's parameters, and hand over to
 * BattleLogic when the strike is over or a boss appears. An entry without a usable skill hands
 * over at once and fails.
 */
using BattleSystem.Conditions.Actor;
using BattleSystem.Events;
using BattleSystem.Tags.Actor;
using ActorTag = BattleSystem.Tags.Actor.IDs;

namespace BattleSystem.Actions.Actor;

/// <summary>One normal attack.</summary>
public sealed class Attack() : Striking(IDs.Attack)
{
    /// <summary>
    /// Set in one update and acted on in a later one, so that the stun itself can take the unit
    /// over in between.
    /// </summary>
    private bool isShocked;

    public override bool OnEnter(object? data)
    {
        // The flag outlives a run; left on, it would end this attack at its first step.
        isShocked = false;
        // The decision has named a skill already, which leaving must not use up if nothing was struck.
        Skills.SetExecuteSkill(0);
        // The target may have gone between the decision and this entry.
        if (data is not BattleActorAttack attack || BattleActorAgent.FindActor(attack.targetGuid) == null) return HandOver(IDs.BattleLogic);
        if (Skills.QueryNormalAttack() is not { IsValid: true } skill || Execute(skill.SkillIndex) == null)
            return HandOver(IDs.BattleLogic);

        TakeAttackSpeed();
        UnitVoices.Attack(Unit);
        ActionUtil.LookAtTarget(Owner, Owner.Param.TargetGuid);
        Unit.BeginBlow();
        return true;
    }

    public override void OnUpdate(float deltaTime)
    {
        // With no battle there is nothing to decide, and the action waits as it is.
        if (BattleGame.Instance == null) return;
        if (isShocked)
        {
            // The stun has had its frame to land, and hasn't.
            if (deltaTime > 0) HandOver(IDs.BattleLogic);
        }
        else if (IsBossAppearing) HandOver(IDs.BattleLogic);
        else if (Machine.GetCondition((int)Qel.Shared.SkillType.Shock) is Shock shock && shock.CheckShockStun()) isShocked = true;
        else if (IsOver) HandOver(IDs.BattleLogic);
        else Animation.UpdateAnimationSpeed();
    }
}

/// <summary>A skill that the unit uses by itself, by its cooldown or on a trigger.</summary>
public sealed class PassiveSkill() : Striking(IDs.PassiveSkill)
{
    /// <summary>
    /// Answers false to a normal attack, which therefore doesn't replace a running passive skill.
    /// </summary>
    public override bool OnTransaction(int id, bool force) => id != IDs.Attack && IdleBefore(id);

    public override bool OnEnter(object? data)
    {
        if (Execute((data as BattleActorUsePassiveSkill)?.skillTableIndex ?? 0) is not { } skill) return HandOver(IDs.BattleLogic);
        TakeAttackSpeed();
        UnitVoices.Passive(Unit, skill.Index);
        ActionUtil.ZoomIn(Unit, skill);
        ActionUtil.LookAtTarget(Owner, Owner.Param.TargetGuid);
        Protect(skill);
        return true;
    }

    public override void OnUpdate(float deltaTime)
    {
        if (BattleGame.Instance == null) return;
        if (!IsLedBySkillAction) Animation.UpdateAnimationSpeed();
        // A boss's appearance ends the skill early, by the same way out as a finished one.
        if (!IsOver && !IsBossAppearing) return;
        Play(eAniPrefix.idle);
        HandOver(IDs.BattleLogic);
    }

    public override void OnLeave()
    {
        // Ends the protection that Protect may have given on entry, also when the skill was
        // interrupted.
        Tag.Reset(ActorTag.EnableSkillProtect);
        base.OnLeave();
    }
}
