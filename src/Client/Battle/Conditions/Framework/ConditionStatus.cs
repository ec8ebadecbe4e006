using BattleSystem.Events;
using Qel.Shared;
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

    /// <summary>After a lost link: ends what is over for the others, and lets run here what runs there.</summary>
    public void CatchUp(List<DeathMatchSyncInfo> effects)
    {
        bool IsOver(IActorSkillInfo mine) =>
            mine.ConditionEntity.LifeTime != FSMachine.ConditionEntity.UnlimitTime
            && SkillTypeAffecter.CanBeginLate(mine.SkillHitTable.eSkillType)
            && !effects.Exists(other => other.IntParam2 == mine.SkillHitIndex);
        foreach (var mine in skillAffectList.FindAll(IsOver)) owner.Machine.ConditionOff(mine.SkillHitTable.SkillType, mine.SkillHitIndex);
        effects.ForEach(Continue);
    }

    private void Continue(DeathMatchSyncInfo effect)
    {
        if (SkillHitTable.table_.FindData(effect.IntParam2) is not { } hit || SkillTable.table_.FindData(effect.IntParam1) is not { } skill)
            return;
        FSMachine.ConditionEntity? Running() => owner.Machine.GetCondition(hit.SkillType)?.EntityList?.Find(hit.Index);
        for (int stacks = Running()?.EnterCount ?? 0; stacks < effect.IntParam3; stacks++)
        {
            var begun = new BattleActorSkillAffect
            {
                battleActorGuid = owner.Guid,
                casterGuid = effect.OwnerGuid,
                skillTable = skill,
                skillHitTable = hit,
                critical = effect.BoolParam2,
                lifeTime = effect.FloatParam1,
            };
            owner.Machine.ConditionOn(hit.SkillType, hit.Index, begun);
        }
        if (Running() is not { } running) return;
        running.LifeTime = effect.FloatParam1;
        if (running is Protect.Entity shield) shield.ProtectValue = (int)effect.FloatParam2;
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
