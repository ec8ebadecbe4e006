using QelNotify.Battle;

namespace BattleSystem.Conditions.Actor;

/// <summary>The effects that run on a unit, oldest first, and whom they force it to fight.</summary>
public class ConditionStatus(BattleActor owner)
{
    public List<IActorSkillInfo> skillAffectList { get; } = [];

    /// <summary>-1 while the unit chooses for itself.</summary>
    public int FocusCasterGuid { get; private set; } = -1;

    public void AddSkillAffect(IActorSkillInfo skill)
    {
        TakeFocus(skill);
        skillAffectList.Add(skill);
        SkillAffectNotify.Broad(SkillAffectNotify.eState.add, owner.Agent, skill);
    }

    public void ChangeSkillAffect(IActorSkillInfo skill)
    {
        TakeFocus(skill);
        SkillAffectNotify.Broad(SkillAffectNotify.eState.change, owner.Agent, skill);
    }

    public void RemoveSkillAffect(IActorSkillInfo skill)
    {
        SkillAffectNotify.Broad(SkillAffectNotify.eState.remove, owner.Agent, skill);
        skillAffectList.Remove(skill);
        int type = skill.SkillHitTable.SkillType;
        if (type == IDs.LockOn || type == IDs.Focus && FocusCasterGuid == skill.Caster) FocusCasterGuid = -1;
    }

    public void Reset()
    {
        skillAffectList.Clear();
        FocusCasterGuid = -1;
    }

    private void TakeFocus(IActorSkillInfo skill)
    {
        if (skill.SkillHitTable.SkillType == IDs.Focus) FocusCasterGuid = skill.Caster;
        if (skill.SkillHitTable.SkillType != IDs.LockOn) return;
        var target = BattleIdentify.GetLockOnTarget(owner.Agent, skill.Caster, skill.SkillHitTable);
        if (target != null) FocusCasterGuid = target.BattleActor.Param.Guid;
    }
}
