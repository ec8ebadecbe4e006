using BattleSystem.Conditions.Actor;
using BattleSystem.Events;
using Qel.Shared;
using ActionId = BattleSystem.Actions.Actor.IDs;
using ActorTag = BattleSystem.Tags.Actor.IDs;
using EventId = BattleSystem.Events.IDs;

namespace BattleSystem;

// What the battle's events do to an actor.
public partial class BattleActor
{
    private const int NoAction = -1;

    public virtual void OnBattleEventProc(Base evt)
    {
        var (action, force) = ActionFor(evt);
        if (action != NoAction) Machine.ImmediatelyAction(action, evt, force);
        else Apply(evt);
        Qel.GameTrigger.UnitStateSubject.Instance.Notify(evt.Id, Agent);
    }

    private static (int Action, bool Force) ActionFor(Base evt) => evt.Id switch
    {
        EventId.BattleDoAction when evt is BattleDoAction order && (order.target & BattleDoAction.Target.BattleActor) != 0 => (
            order.actionId,
            evt.force
        ),
        EventId.BattleActorRoundMove => (((BattleActorRoundMove)evt).moveType switch
        {
            RoundMoveData.Status.Start => ActionId.RoundStart,
            RoundMoveData.Status.Move => ActionId.RoundMove,
            RoundMoveData.Status.End => ActionId.RoundEnd,
            _ => NoAction,
        }, evt.force),
        EventId.BattleActorBattleMove => (ActionId.BattleMove, evt.force),
        EventId.BattleActorDead => (ActionId.Dead, evt.force),
        EventId.BattleActorRevival => (ActionId.Revival, evt.force),
        EventId.BattleActorAttack => (ActionId.Attack, evt.force),
        EventId.BattleActorHitReaction => (ActionId.HitReaction, evt.force),
        EventId.BattleActorSkillReaction => (((BattleActorSkillReaction)evt).actionId, true),
        EventId.BattleActorUsePassiveSkill => (ActionId.PassiveSkill, evt.force),
        EventId.BattleActorUseUltimateSkill => (ActionId.UltimateSkill, true),
        EventId.BattleActorSkillCasting => (ActionId.SkillCasting, true),
        EventId.BattleActorResult => (ActionId.Result, evt.force),
        EventId.BattleActorUseUltimateSkillEvent => (ActionId.UltimateSkillEvent, true),
        EventId.BattleActorFormationMove => (ActionId.FormationMove, evt.force),
        EventId.BattleActorUseActiveSkill => (ActionId.ActiveSkill, evt.force),
        EventId.BattleActorTouchMove when ((BattleActorTouchMove)evt).isAction => (ActionId.TouchMove, evt.force),
        EventId.BattleActorEventMove => (ActionId.EventMove, evt.force),
        _ => (NoAction, false),
    };

    private void Apply(Base evt)
    {
        switch (evt)
        {
            case BattleActorSkillAffect hit: SkillTypeAffecter.OnSkillAffect(this, hit); break;
            case BattleActorDamage { damageType: eDamageResultType.Heal } heal: Heal.RecoverHP(heal); break;
            case BattleActorDamage damage: Damage.ApplyDamage(damage); break;
            case BattleActorSkillRevoke revoke: SkillTypeAffecter.OnSkillRevoke(this, revoke); break;
            case BattleActorReflectDamage reflected: Reflect.AffectReflectDamage(reflected); break;
            case BattleActorHpSuction suction: HpSuction.AffectHpSuction(suction); break;
            case BattleActorUseImmediatlySkill use: UseAtOnce(use.skillTableIndex); break;
            case BattleActorBattleEnter: EnterBattle(evt); break;
            case BattleActorBattleLeave: LeaveBattle(evt); break;
            case ReconnectSyncAction sync: CatchUp(sync); break;
            // Where the player's own heroes stand is decided here, not by the others.
            case BattleActorBattleMoveSync move when !IsTeam(Team.My):
                Vehicle.Position = move.pos;
                if (Vehicle.Enable) Vehicle.Destination = move.pos;
                Transform.Rotate(new(0, move.angle - Transform.WorldAngles.Y, 0));
                break;
            case Events.BattleActorMoveSync { isAction: true } move when !IsTeam(Team.My):
                Vehicle.Destination = Vehicle.Position = move.pos;
                break;
        }
    }

    private void EnterBattle(Base evt)
    {
        Machine.Tag.On((int)ActorTag.Battle);
        SkillManager.OnBattleStart();
        SkillSystem.AuraSkillSystem.EnterBattleActor(this);
        SkillManager.ApplySkillCooltimeRateAll();
        Machine.ImmediatelyAction(ActionId.BattleLogic, evt, true);
    }

    private void LeaveBattle(Base evt)
    {
        Machine.Tag.Reset((int)ActorTag.Battle);
        SkillSystem.AuraSkillSystem.LeaveBattleActor(this);
        Machine.ImmediatelyAction(ActionId.Idle, evt, true);
    }

    /// <summary>One of the unit's normal skills, or what one of them was changed into.</summary>
    private void UseAtOnce(int skillIndex)
    {
        var skill = NormalSkill(skillIndex);
        if (skill == null && SkillManager.GetSkillData(skillIndex) is { } changed && NormalSkill(changed.RootSkillIndex) != null)
            skill = changed;
        if (skill != null) SkillManager.OnImmediatelySkill(skill, true);
    }

    private SkillSystem.SkillData? NormalSkill(int skillIndex)
    {
        foreach (var skill in SkillManager.NormalSkills)
        {
            if (skill.SkillIndex == skillIndex) return skill;
        }
        return null;
    }

    /// <summary>After a lost link: takes over what the others know of this unit.</summary>
    private void CatchUp(ReconnectSyncAction sync)
    {
        if (sync.effects is { } effects)
        {
            ConditionStatus.CatchUp(effects);
            return;
        }
        if (QelDebug.Tracing) QelDebug.LogError($"[[BattleActor]] Sync HP {sync.syncHP}");
        int lost = Agent.HP - sync.syncHP;
        if (BattleMode.IsRoomRaid && Vehicle.Enable) Vehicle.Position = new(sync.posX, sync.posY, sync.posZ);
        var change = new BattleActorDamage
        {
            battleActorGuid = Guid,
            currentHP = sync.syncHP,
            force = true,
            damage = Math.Abs(lost),
            damageType = lost > 0 ? eDamageResultType.ReconnectSyncDamage : eDamageResultType.ReconnectSyncHeal,
        };
        if (lost > 0) Damage.ApplyDamage(change);
        else if (lost < 0) Heal.RecoverHP(change);
    }
}
