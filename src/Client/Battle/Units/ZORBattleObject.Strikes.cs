using System.Numerics;
using BattleSystem;
using Host;
using Qel.Shared;
using SkillSystem;
using SkillType = Qel.Shared.SkillType;

// The events of a clip that turn a movement into a blow, a shot or a dash.
public partial class ZORBattleObject
{
    private SkillData? AnimatedSkill =>
        SkillManager.GetSkillData(BattleActor.Param.SkillTableIndex) is { IsValid: true } skill
        && SkillManager.CheckChangeSkill(skill) is { IsValid: true } cast
            ? cast
            : null;

    public virtual void HitPoint(ClipEvent evt)
    {
        ReportIfInCutIn(nameof(HitPoint));
        if (AnimatedSkill is not { } skill) return;
        int sequence = evt.HitSequence;
        if (evt.isLookAtTarget_ && skill.GetFirstSkillHitTable(sequence) is { } hit)
        {
            var pose = BattleTrans.Pop(this);
            var enemy = BattleIdentify.GetTargetEnemy(this, pose, hit);
            pose.PushSelf();
            if (enemy != null) Face(enemy);
        }
        ProcessSkill(skill.SkillTable, sequence, evt.hitPointCounts_, evt.Flash);
        SkillManager.HitSequence = sequence;
        UpdateSkillPoint(Global.Int(PointsForStriking));
    }

    public virtual void MultiHitPoint(ClipEvent evt) => HitPoint(evt);

    public void ShotPoint(ClipEvent evt)
    {
        if (ReportIfInCutIn(nameof(ShotPoint)) || evt.prefabName_.Contains(ClipEventList.DefaultName, StringComparison.Ordinal)) return;
        int sequence = SkillManager.HitSequence = evt.HitSequence;
        if (AnimatedSkill is not { SkillTable: { } row } skill || skill.GetFirstSkillHitTable(sequence) is not { } hit) return;
        if (hit.eTargetType == TargetType.Pre_TargetGround)
        {
            ProcessProjectile(evt, SkillManager.PreTargetGround.GetPreGroundTarget(), row, sequence);
            return;
        }
        if (TakeTargets(skill, sequence) is { Count: > 0 } targets)
        {
            SkillHitTarget_PreProcess(targets, hit);
            if (evt.targetLookat_ && targets.Count > 0) Face(targets[0]);
            Remember(targets);
            SkillManager.PreTargetGround.SetPreGroundTarget(targets);
            for (int i = 0; i < targets.Count; i++) ProcessProjectile(evt, targets[i], row, sequence, i);
        }
        SkillHitTarget_PostProcess(hit);
        UpdateSkillPoint(Global.Int(PointsForStriking));
    }

    public void MovePoint(ClipEvent evt)
    {
        var skill = SkillManager.GetSkillData(BattleActor.Param.SkillTableIndex);
        int sequence = evt.HitSequence;
        SkillManager.SkillAction?.End(this);
        SkillManager.SetSkillAction(skill, sequence);
        if (SkillManager.SkillAction is not { } move) return;
        SkillManager.HitSequence = sequence;
        if (skill?.SkillTable is { } row && skill.GetFirstSkillHitTable(sequence) is { SkillDurationTime: > 0 } hit)
            Strike(this, row, hit, 0, evt.Flash with { HitPoint = Transform.Position });
        move.Start(this, evt);
    }

    /// <summary>Lands the first hit of a sequence, with a clip or without.</summary>
    public void ProcessSkill(SkillTable? skillTable, int hitSequence, int hitCount, HitFlash flash)
    {
        if (skillTable == null) return;
        var skill = SkillManager.GetSkillData(skillTable);
        if (skill?.GetFirstSkillHitTable(hitSequence) is not { } hit)
        {
            QelDebug.LogError($"Not Found SkillHitTable : SkillIndex({skillTable.Index}) HitSequence({hitSequence})");
            return;
        }
        if (hit.eTargetType == TargetType.Pre_TargetGround && SkillManager.PreTargetGround.IsExist)
        {
            QelDebug.Log("근접공격일 때 Pre_TargetGround 스킬 타입에 대한 추가 구현이 필요합니다.");
            return;
        }
        if (hit.eSkillType == SkillType.WorldGroundSkill) Strike(this, skillTable, hit, 0, flash);
        else if (TargetsOf(skill, hit, hitSequence) is { Count: > 0 } targets)
        {
            SkillHitTarget_PreProcess(targets, hit);
            Remember(targets);
            var head = ModelData[eModelBone.Bip001_Head].Position;
            for (int i = 0; i < targets.Count; i++)
            {
                var point = targets[i].ModelData.CharCollider.WorldBounds.ClosestPoint(head);
                Strike(targets[i], skillTable, hit, i * hit.HitDelayTime, flash with { HitPoint = point });
            }
        }
        QelNotify.Battle.HitPointEvent.OnEvent(BattleActor.Guid, skillTable.Index, hitCount);
        SkillHitTarget_PostProcess(hit);
    }

    public void ProcessProjectile(ClipEvent evt, Vector3 targetPos, SkillTable skillTable, int hitSequence)
    {
        var projectile = TakeProjectile(evt);
        if (projectile != null)
            projectile.StartProjectile(
                SceneObject,
                targetPos,
                skillTable,
                HitOf(skillTable, hitSequence),
                0,
                evt,
                BattleStatus.IsCritical,
                0
            );
    }

    public void ProcessProjectile(ClipEvent evt, ZORBattleObject target, SkillTable skillTable, int hitSequence, int targetIndex)
    {
        if (HitOf(skillTable, hitSequence) is not { } hit) return;
        var projectile = TakeProjectile(evt);
        if (projectile != null)
            projectile.StartProjectile(
                SceneObject,
                target.SceneObject,
                skillTable,
                hit,
                hit.HitDelayTime * targetIndex,
                evt,
                BattleStatus.IsCritical,
                0
            );
    }

    /// <summary>For a boss who has marked ranges on the ground: those who stand in them, once for each range.</summary>
    public List<ZORBattleObject>? GetTartgetListBySkillRange()
    {
        if (BattleActor is not BattleActorForSeq { SequenceParam.skillInfo: { IsSelfTarget: false } skill }) return null;
        List<ZORBattleObject> found = [];
        var enemies = BattleIdentify.GetEnemyList(this, true);
        foreach (var range in skill.SelectedSkillRanges)
        {
            if (range == null || !range.SceneObject.ActiveSelf) continue;
            foreach (var enemy in enemies)
            {
                if (range.CheckCollision(enemy.Transform.Position, enemy.Radius)) found.Add(enemy);
            }
        }
        return found;
    }

    /// <summary>Who has taunted the unit comes first, and no more are struck than the hit allows.</summary>
    public void SkillHitTarget_PreProcess(List<ZORBattleObject> targets, SkillHitTable hit)
    {
        if (hit.eSkillType == SkillType.Revival || hit.eSkillTarget != SkillTarget.Enemy || BattleGame.Instance == null) return;
        var focus = BattleGame.Instance.BattleActorAgent.GetFocusObject(BattleActor);
        if (focus != null && !targets.Contains(focus.Agent)) targets.Insert(0, focus.Agent);
        int most = Math.Max(hit.TargetCount, 0);
        if (targets.Count > most) targets.RemoveRange(most, targets.Count - most);
        ForgetChosenTargets();
    }

    public void SkillHitTarget_PostProcess(SkillHitTable hit)
    {
        if (hit.ePastTarget == PastTarget.Refresh) ClearCurrentTarget();
    }

    private List<ZORBattleObject>? TargetsOf(SkillData skill, SkillHitTable hit, int sequence)
    {
        bool byRange =
            skill.SkillGroup != eSkillGroup.ImmediateSkill_Raid
            && hit.eSkillType != SkillType.Gravity
            && hit.eSkillTarget != SkillTarget.Self;
        return (byRange ? GetTartgetListBySkillRange() : null) ?? TakeTargets(skill, sequence);
    }

    private List<ZORBattleObject>? TakeTargets(SkillData skill, int sequence)
    {
        var targets = SkillManager.GetTargets(skill, sequence);
        skill.ClearReservedTargets();
        return targets;
    }

    private void Remember(List<ZORBattleObject> targets)
    {
        if (SkillManager.AniTargets.IsEmptyCurrent) SkillManager.AniTargets.AddCurrent(targets);
        SkillManager.PreTargets.AddRange(targets);
    }

    private void Strike(ZORBattleObject target, SkillTable skill, SkillHitTable hit, float delay, HitFlash flash) =>
        SkillEventManager.instance!.AddEvent(this, target, skill, hit, delay, BattleStatus.IsCritical, flash);

    private SkillHitTable? HitOf(SkillTable row, int sequence) =>
        SkillManager.GetSkillData(row) is { IsValid: true } skill ? skill.GetFirstSkillHitTable(sequence) : null;

    private QelProjectile? TakeProjectile(ClipEvent evt)
    {
        if (ModelData != null) return QelProjectile.Take(evt.prefabName_, SceneObject.Layer);
        QelDebug.LogError("ShotPoint modelData_ is null !!");
        return null;
    }

    // Upright, even towards somebody who is in the air.
    private void Face(ZORBattleObject other) => Transform.LookAt(other.Transform.Position with { Y = Transform.Position.Y });

    private bool ReportIfInCutIn(string kind)
    {
        if (CurrentAction != BattleSystem.Actions.Actor.IDs.UltimateSkillEvent) return false;
        QelDebug.LogError($"액티브 스킬 연출 중에 {kind} 가 있으면 안됨 : {GetModelName()}");
        return true;
    }
}
