using System.Numerics;
using BattleSystem.Events;
using BattleSystem.Servers;
using Qel.Shared;
using MoveInfo = BattleSystem.Actions.Actor.MoveInfo;

namespace BattleSystem;

// What an actor asks the battle's server for.
public partial class BattleActor
{
    public void Sequence_DoAction(int id) => PostAction(id, force: false);

    public void Sequence_BattleActorRoundMove(RoundMoveData.Status type) => Post(RoundMoveOf(type));

    public void Sequence_BattleActorRoundMove(Vector3 pos, RoundMoveData.Status type)
    {
        var evt = RoundMoveOf(type);
        evt.moveInfos.Add(new MoveInfo(pos));
        Post(evt);
    }

    public void Sequence_BattleActorRoundMove(List<MoveInfo> positions, RoundMoveData.Status type)
    {
        var evt = RoundMoveOf(type);
        evt.moveInfos.AddRange(positions);
        Post(evt);
    }

    public void Sequence_BattleActorBattleEnter() => Post(BattleActorBattleEnter.Pop());

    public void Sequence_BattleActorBattleLeave()
    {
        if (QelDebug.Tracing) QelDebug.Log("[[BattleActor_Events]] <color=red> Exit the battle!!!!!!!! </color>");
        Post(BattleActorBattleLeave.Pop());
    }

    public void Sequence_BattleActorBattleMove(Vector3 destination, int targetGuid, bool isFocus)
    {
        var evt = BattleActorBattleMove.Pop();
        (evt.pos, evt.targetGuid, evt.isFocus) = (destination, targetGuid, isFocus);
        Post(evt);
    }

    public void Sequence_BattleActorBattleMoveSync(Vector3 pos, float angle)
    {
        var evt = BattleActorBattleMoveSync.Pop();
        (evt.pos, evt.angle) = (pos, angle);
        Post(evt);
    }

    public void Sequence_BattleActorDead(bool isImmediate = false, bool isForce = false, bool isLocal = false)
    {
        var evt = BattleActorDead.Pop();
        (evt.isImmediate, evt.force, evt.local) = (isImmediate, isForce, isLocal);
        Post(evt);
    }

    public void Sequence_BattleActorRevival(BattleActor caster, SkillTable? skillTable, SkillHitTable? skillHitTable)
    {
        var evt = BattleActorRevival.Pop();
        (evt.casterGuid, evt.skillTable, evt.skillHitTable) = (caster.Guid, skillTable, skillHitTable);
        Post(evt);
    }

    public void Sequence_BattleActorAttack(BattleActor? target)
    {
        if (target == null) QelDebug.LogError("[[BattleActor_Events]] Attack Taget is Null");
        var evt = BattleActorAttack.Pop();
        evt.targetGuid = target == null ? 0 : target.Guid;
        Post(evt);
    }

    public void Sequence_BattleActorAttack(int phase, ref bool InDoAction)
    {
        var evt = BattleActorAttack.Pop();
        (evt.targetGuid, evt.attackPhase) = (0, phase);
        Post(evt);
        if (GameServer.Instance != null) InDoAction = true;
    }

    public void Sequence_BattleActorHitReaction(SkillResultTable? skillResultTable)
    {
        var evt = BattleActorHitReaction.Pop();
        evt.skillResultTable = skillResultTable;
        Post(evt);
    }

    public void Sequence_BattleActorSkillReaction(int id, int casterGuid, int skillHitTableIndex)
    {
        var evt = BattleActorSkillReaction.Pop();
        evt.actionId = id;
        evt.casterGuid = casterGuid;
        evt.skillHitTableIndex = skillHitTableIndex;
        evt.force = true;
        Post(evt);
    }

    public void Sequence_BattleActorUsePassiveSkill(int skillTableIndex)
    {
        var evt = BattleActorUsePassiveSkill.Pop();
        evt.skillTableIndex = skillTableIndex;
        Post(evt);
    }

    public void Sequence_BattleActorUseImmediatlySkill(int skillTableIndex)
    {
        var evt = BattleActorUseImmediatlySkill.Pop();
        evt.skillTableIndex = skillTableIndex;
        Post(evt);
    }

    public void Sequence_BattleActorUseActiveSkill(int skillTableIndex)
    {
        var evt = BattleActorUseActiveSkill.Pop();
        evt.skillTableIndex = skillTableIndex;
        Post(evt);
    }

    public void Sequence_BattleActorUseUltimateSkill(SkillTable? skillTable)
    {
        var evt = BattleActorUseUltimateSkill.Pop();
        (evt.skillTable, evt.force) = (skillTable, true);
        Post(evt);
    }

    public void Sequence_BattleActorUseUltimateSkillEvent(SkillTable? skillTable)
    {
        var evt = BattleActorUseUltimateSkillEvent.Pop();
        (evt.skillTable, evt.force) = (skillTable, true);
        Post(evt);
    }

    public void Sequence_BattleActorSkillCasting(SkillTable? skillTable, bool isSkipCutScene)
    {
        var evt = BattleActorSkillCasting.Pop();
        (evt.skillTable, evt.isSkipCutScene, evt.force) = (skillTable, isSkipCutScene, true);
        Post(evt);
    }

    public void Sequence_BattleActorResult(bool win)
    {
        var evt = BattleActorResult.Pop();
        evt.win = win;
        Post(evt);
    }

    public void Sequence_BattleActorFormationMove(int centerHeroGuid, int invasionHeroGuid)
    {
        var evt = BattleActorFormationMove.Pop();
        (evt.centerHeroGuid, evt.invasionHeroGuid) = (centerHeroGuid, invasionHeroGuid);
        Post(evt);
    }

    public void Sequence_BattleActorTouchMove(Vector3 position)
    {
        var evt = BattleActorTouchMove.Pop();
        (evt.position, evt.isRequest) = (position, true);
        Post(evt);
    }

    public void BattleActorMoveSync(Vector3 position)
    {
        var evt = Events.BattleActorMoveSync.Pop();
        (evt.pos, evt.isAction) = (position, true);
        Post(evt);
    }

    public void Sequence_BattleActorEventMove(Vector3 pos, float angle)
    {
        var evt = BattleActorEventMove.Pop();
        (evt.pos, evt.angle) = (pos, angle);
        Post(evt);
    }

    public void Sequence_BattleActorReflectDamage(int targetGuid, int skillHitIndex, float damage)
    {
        var evt = BattleActorReflectDamage.Pop();
        (evt.targetGuid, evt.skillHitIndex, evt.damage) = (targetGuid, skillHitIndex, damage);
        Post(evt);
    }

    public void Sequence_BattleActorHpSuction(int skillHitIndex, float hpSuctionValue)
    {
        var evt = BattleActorHpSuction.Pop();
        (evt.skillHitIndex, evt.hpSuctionValue) = (skillHitIndex, hpSuctionValue);
        Post(evt);
    }

    public void Sequence_BattleActorDamage(
        int casterGUID,
        int damage,
        int currentHP,
        int skillIndex,
        int skillHitIndex,
        eDamageResultType damageType,
        bool critical,
        double key
    )
    {
        var evt = BattleActorDamage.Pop();
        evt.casterGUID = casterGUID;
        evt.damage = damage;
        evt.currentHP = currentHP;
        evt.damageType = damageType;
        evt.critical = critical;
        (evt.skillTableIndex, evt.skillHitTableIndex, evt.key) = (skillIndex, skillHitIndex, key);
        Post(evt);
    }

    protected void Post(Base evt)
    {
        evt.battleActorGuid = Guid;
        GameServer.Post(evt);
    }

    private void PostAction(int id, bool force)
    {
        var evt = BattleDoAction.Pop();
        (evt.target, evt.actionId, evt.force) = (BattleDoAction.Target.BattleActor, id, force);
        Post(evt);
    }

    private static BattleActorRoundMove RoundMoveOf(RoundMoveData.Status type)
    {
        var evt = BattleActorRoundMove.Pop();
        evt.moveType = type;
        return evt;
    }
}
