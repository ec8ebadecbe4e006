using BattleSystem.Tags.Actor;
using Qel.Shared;
using ActorTag = BattleSystem.Tags.Actor.IDs;
using SkillData = SkillSystem.SkillData;

namespace BattleSystem.Actions.Actor;

/// <summary>The decisions that the fighting actions share: which skill, at whom, and how it is started.</summary>
public static class ActionUtil
{
    /// <summary>Also sets the unit's attack range to that of the skill.</summary>
    public static SkillData? QueryNextSkill(BattleActor owner)
    {
        var unit = owner.Agent;
        unit.SetDefaultAttackRange();
        if (unit.SkillManager.QueryNextSkill() is not { IsValid: true } skill) return null;

        float range = HeroHelper.GetSkillRange(skill.SkillTable, unit.FormationType, unit.UnitTable!);
        if (range <= 0 && QelDebug.Tracing && RangeColumn(unit.FormationType) is { } column)
            QelDebug.Log($"<color=red>SkillTable {column} is 0!</color> [ SkillIndex : {skill.SkillIndex} ]");
        unit.SetAttackRange(range);
        return skill;
    }

    public static bool CheckDistToTarget(BattleActor owner, BattleActor target) =>
        BattleActorAgent.GetDist(owner, target) <= owner.Agent.AttackRange;

    /// <summary>True when an active or ultimate skill was started. Attacks, passive skills and moves are only posted.</summary>
    public static bool DoSkill(BattleActor owner, BattleActor target, SkillData skill, bool isFocus)
    {
        bool inRange = CheckDistToTarget(owner, target);
        if (inRange && SkillData.CheckImmediatelySkill(skill))
        {
            owner.Sequence_BattleActorUseImmediatlySkill(skill.SkillIndex);
            owner.Agent.SkillManager.ReserveSkills.Remove(skill);
            return false;
        }
        var place = owner.Agent.Transform;
        if (!inRange || (target != owner && owner.LooksForRoom()))
        {
            owner.CheckBattleMove(target, isFocus);
            return false;
        }

        if (owner.Vehicle.Enable) owner.Vehicle.Enable = false;
        // Whoever still looks where he has walked wouldn't find his target before him.
        LookAtTarget(owner, target.Guid);
        if (
            Qel.Logics.Dungeon.instance.BattleDungeonType is DungeonType.Raid or DungeonType.Competition or DungeonType.Guild_Raid
            && owner.IsTeam(BattleActor.Team.Hero)
        )
            owner.Sequence_BattleActorBattleMoveSync(place.Position, place.WorldAngles.Y);

        if (DoUserReserveSkill(owner) || DoUltimateSkill(owner, skill) || DoActiveSkill(owner, skill)) return true;
        if (owner.IsTeam(BattleActor.Team.Monster) || skill.SkillGroup != eSkillGroup.UltimateSkill) DoBattleAttack(owner, target, skill);
        return false;
    }

    public static bool DoUserReserveSkill(BattleActor owner)
    {
        var skills = owner.Agent.SkillManager;
        if (skills.UserReserveSkill is not { } reserved) return false;
        bool isUltimate =
            skills.GetChangedUltimateSkill()?.SkillIndex == reserved.SkillIndex || skills.UltimateSkill?.SkillIndex == reserved.SkillIndex;
        return isUltimate ? DoUltimateSkill(owner, reserved) : DoActiveSkill(owner, reserved);
    }

    public static bool DoUltimateSkill(BattleActor owner, SkillData? skill) =>
        IsEnableUltimateSkill(owner, skill) && owner.Agent.SkillManager.IsReadyAutoUltimate && owner.Agent.ExcuteUltimateSkill(false);

    public static bool DoActiveSkill(BattleActor owner, SkillData? skill)
    {
        var skills = owner.Agent.SkillManager;
        if (skills.CheckChangeSkill(skill) is not { } changed || !IsEnableActiveSkill(owner, changed)) return false;
        int position = skills.GetActiveSkillPos(changed.RootSkillIndex > 0 ? changed.RootSkillIndex : changed.SkillIndex);
        return skills.IsReadyAutoActive(position) && owner.Agent.ExecuteActiveSkill(changed.SkillIndex, false);
    }

    public static void DoBattleAttack(BattleActor owner, BattleActor target, SkillData? skill)
    {
        if (skill == null || owner.Agent.IsSpirit || owner.IsTeam(BattleActor.Team.Spirit | BattleActor.Team.Natural)) return;
        owner.Agent.SkillManager.SetExecuteSkill(skill);
        if (!IsEnablePassiveSkill(owner, skill))
        {
            owner.Sequence_BattleActorAttack(target);
            return;
        }
        if (skill.HasTrigger) skill.IsWaitExcute = true;
        owner.Sequence_BattleActorUsePassiveSkill(skill.SkillIndex);
    }

    public static bool IsEnableUltimateSkill(BattleActor owner, SkillData? skill) =>
        skill is { SkillGroup: eSkillGroup.UltimateSkill, Enabled: true } && owner.Machine.Tag.IsOn(ActorTag.EnableUltimateSkill);

    public static bool IsEnableActiveSkill(BattleActor owner, SkillData? skill) =>
        skill is { SkillGroup: eSkillGroup.ActiveSkill } && owner.Machine.Tag.IsOn(ActorTag.EnableActiveSkill);

    public static bool IsEnablePassiveSkill(BattleActor owner, SkillData? skill) =>
        skill is { SkillGroup: eSkillGroup.RoundStart or eSkillGroup.Conditional or eSkillGroup.NormalSkill or > eSkillGroup.ActiveSkill }
        && owner.Machine.Tag.IsOn(ActorTag.EnablePassiveSkill);

    /// <summary>Who taunts the unit, else whom it is fighting, else the nearest opponent.</summary>
    public static BattleActor? GetMyEnemy(BattleActor owner, out bool isFocus)
    {
        var actors = BattleGame.Instance!.BattleActorAgent;
        var enemy = actors.GetFocusObject(owner);
        isFocus = enemy != null;
        if (enemy == null) enemy = actors.FindValidTarget(owner.Param.TargetGuid);
        if (enemy == null) enemy = actors.FindEnemy(owner, owner.Agent.AttackRange);
        return enemy != null ? enemy : actors.FindEnemyNear(owner);
    }

    public static void LookAtTarget(BattleActor? owner, int targetGuid)
    {
        if (targetGuid == 0 || owner == null || BattleGame.Instance == null) return;
        var target = BattleGame.Instance.BattleActorAgent.FindValidTarget(targetGuid);
        if (target != null && target != owner) owner.Agent.Transform.LookAt(target.Transform.Position);
    }

    /// <summary>Lets a unit stand out, or fall back, while the scene is darkened around a caster.</summary>
    public static void SetDarkEffect(bool isShow, bool isCutscene, BattleActor caster, BattleActor target)
    {
        // Whoever presents his ultimate stays in front when another's skill is over.
        bool presents = !isCutscene && target.Machine.IsInAction(IDs.UltimateSkillEvent);
        bool inFront = (isShow || presents) && !DesignConfig.BattleSkillConfig.Config.ultimateSkillEventProperties.isNeighborActor_;
        if (target.IsTeam(BattleActor.Team.My)) target.SetLayerRecursively((int)(inFront ? eLayer.Hero_Director : eLayer.Hero));
        else if (target.IsTeam(BattleActor.Team.Spirit)) target.SetLayerRecursively((int)(inFront ? eLayer.Hero_Director : eLayer.Spirit));
        else if (target.IsTeam(BattleActor.Team.Enemy))
        {
            if (DesignConfig.RenderingConfig.Config.isTargetRim_ && target.Agent.ModelData.usedMeshRenderer_ is [var body, ..])
                Rendering.RenderManager.SwitchRimLight(body, isShow);
            target.SetLayerRecursively((int)eLayer.Enemy);
        }
        if (CameraManager.instance != null) CameraManager.instance.SetSkillDarkEffect(caster, target, isShow, isCutscene);
    }

    public static void RecoveryDarkEffect(BattleActor? actor)
    {
        if (CameraManager.instance == null) return;
        if (actor == null) QelDebug.LogError("BattleActor is null");
        else RecoveryDarkEffect(actor.Agent);
    }

    public static void RecoveryDarkEffect(ZORBattleObject unit)
    {
        if (CameraManager.instance != null) CameraManager.instance.RecoveryDarkEffect(unit.ModelData);
    }

    /// <summary>Brings the camera close for a skill whose row asks for that.</summary>
    public static void ZoomIn(ZORBattleObject unit, SkillTable skill)
    {
        if (skill.SkillDirection != 0) DungeonCameraManager.BattleZoomInEvent(unit, skill.eSkillDirection);
    }

    private static string? RangeColumn(BattleArrayLine line) =>
        line switch
        {
            BattleArrayLine.Front => "SkillRangeFront",
            BattleArrayLine.Middle => "SkillRangeCenter",
            BattleArrayLine.Back => "SkillRangeBack",
            _ => null,
        };
}
