using BattleObjectEvent;
using BattleSystem;
using BattleSystem.Tags.Actor;
using Host;
using Qel.Helpers;
using Qel.Objects;
using Qel.Shared;
using ActorTag = BattleSystem.Tags.Actor.IDs;

namespace SkillSystem;

/// <summary>The skill that is being used, and what its start and its end cost and bring.</summary>
public partial class SkillManager
{
    /// <summary>A skill in use, and which of its hit sequences is being carried out.</summary>
    public struct ExecuteSkillData
    {
        public SkillData? SkillData { get; private set; }
        public int HitSequence { get; set; }

        public readonly bool IsValid => SkillIndex > 0;
        public readonly int SkillIndex => SkillData?.SkillIndex ?? 0;
        public readonly SkillTable? SkillTable => SkillData?.SkillTable;
        public readonly SkillHitTableChain? HitTableChain => SkillData?.GetSkillHitChain(HitSequence);

        public void SetSkillData(SkillData? skillData) => (SkillData, HitSequence) = (skillData, 0);
        public void Clear() => SetSkillData(null);
    }

    private ExecuteSkillData executeSkill_;
    private ExecuteSkillData prevSkill_;

    public ExecuteSkillData ExecuteSkill => executeSkill_;
    public ExecuteSkillData PrevSkill => prevSkill_;
    public int HitSequence { get => executeSkill_.HitSequence; set => executeSkill_.HitSequence = value; }

    /// <summary>The place in the cycle of normal attacks.</summary>
    public int AttackSequence { get; private set; }

    /// <summary>The scripted move that carries the skill out, such as a charge.</summary>
    public SkillAction? SkillAction { get; private set; }

    public void SetExecuteSkill(SkillData? skillData) => executeSkill_.SetSkillData(skillData);
    public void SetExecuteSkill(SkillTable? skillTable) => SetExecuteSkill(GetSkillData(skillTable));
    public void SetExecuteSkill(int skillIndex) => SetExecuteSkill(GetSkillData(skillIndex));

    public void ClearExecuteSkill()
    {
        executeSkill_.Clear();
        prevSkill_.Clear();
    }

    public void ClearAttackSequence() => AttackSequence = 0;
    public void IncreaseAttackSequence() => AttackSequence++;

    /// <summary>Monsters begin anywhere in their cycle, so that a pack doesn't move as one.</summary>
    public void ResetAttackSequence() =>
        AttackSequence = BattleObject is BattleMonster ? (int)MathF.Ceiling(Dice.Rules.Range(0f, NormalAttacks.Count)) - 1 : 0;

    public void OnBattleStart()
    {
        ClearExecuteSkill();
        ResetAttackSequence();
    }

    public void SetSkillAction(SkillData? skillData, int hitSequence)
    {
        if (skillData is { IsValid: true } && skillData.GetFirstSkillHitTable(hitSequence) is { } hit)
            SkillAction = SkillActionFactory.GetSkillAction(Unit, skillData.SkillTable!, hit);
    }

    public void EndSkillAction()
    {
        var action = SkillAction;
        SkillAction = null;
        action?.End(Unit);
    }

    public void OnExecuteSkill()
    {
        if (executeSkill_.SkillData is { } skill)
        {
            Actor.Param.SetAttackSkill(skill.SkillIndex);
            skill.IsWaitExcute = false;
            Spend(skill);
            SetSkillCooltime(skill, false);
            AddManaPoint(skill);
            AniTargets.ReadyCurrent();

            var attack = OnNormalAttackEvent.Pop();
            attack.actor = Unit;
            attack.skillTableIndex = skill.SkillIndex;
            attack.EventOn();
            SendExecuteEvent(skill);
            ShowSkillDesc(skill);
        }
        PreTargets.Clear();
    }

    public void OnFinishSkill()
    {
        if (executeSkill_.SkillData is { } skill)
        {
            switch (skill.SkillGroup)
            {
                case eSkillGroup.ActiveSkill:
                    PlayGlobalCooltime = globalCoolTimer_.Enabled = true;
                    AutoTimer(GetActiveSkillPos(skill.SkillIndex)).Reset();
                    break;
                case eSkillGroup.NormalAttack: IncreaseAttackSequence(); break;
                case eSkillGroup.UltimateSkill: ultimateAutoTimer_.Reset(); break;
            }
            skill.OnFinishSkill();
            SetSkillCooltime(skill, true);
            UseChangedSkill(skill);
            GetSkillData(skill.RootSkillIndex)?.OnFinishSkill();
        }
        prevSkill_.SetSkillData(executeSkill_.SkillData);
        EndSkillAction();
    }

    public void OnDead()
    {
        ClearExecuteSkill();
        ClearAttackSequence();
        foreach (var skill in RoundStartSkills) Restart(skill);
        if (UltimateSkill != null) Restart(UltimateSkill);
        foreach (var skill in ActiveSkills) skill.ClearReservedTargets();
        ReserveSkills.Clear();
        PreTargets.Clear();
        ultimateAutoTimer_.Reset();
        activeAutoTimer_.Reset();
        active2AutoTimer_.Reset();
        attackIdleTimer_.Reset();

        static void Restart(SkillData skill)
        {
            skill.ResetCoolTime();
            skill.ClearReservedTargets();
        }
    }

    public void SpendStackCount(SkillData skillData)
    {
        SpendStackCount(skillData.SkillFlagA);
        SpendStackCount(skillData.SkillFlagB);
    }

    public void SpendFlagCount(SkillData skillData)
    {
        if (SkillConditionChecker.IsCounting(skillData.SkillFlagA) || SkillConditionChecker.IsCounting(skillData.SkillFlagB))
            skillData.FlagCount = 0;
    }

    public void AddManaPoint(SkillData skillData) =>
        Unit.UpdateSkillPoint((int)(Actor.Param.SumSkillRate * (skillData.SkillTable?.SumSkillPoint ?? 0)));

    public void ShowSkillDesc(SkillData skillData)
    {
        var listed = GetSkillData(skillData.RootSkillIndex) ?? skillData;
        if (skillData.SkillTable is { } row && (NormalSkills.Contains(listed) || ActiveSkills.Contains(listed))) Say(Unit, row);
    }

    /// <summary>Shows one of a skill's lines above the unit.</summary>
    public static void Say(ZORBattleObject unit, SkillTable skill)
    {
        int text = BattleUtil.GetSkillDesc(skill, false);
        if (text > 0 && BattleSkillDescManager.instance != null) BattleSkillDescManager.instance.ShowSkillDesc(unit, text);
    }

    private void UpdateSkillAction()
    {
        if (SkillAction is not { } action) return;
        if (!action.IsFinished) action.Update(Unit);
        if (action.IsFinished && SkillAction == action) SkillAction = null;
    }

    /// <summary>Uses up what triggered the skill.</summary>
    private void Spend(SkillData skill)
    {
        ReserveSkills.Remove(skill);
        SpendStackCount(skill);
        SpendFlagCount(skill);
    }

    private void SpendStackCount(SkillFlag? flag)
    {
        if (flag?.Key is not (SkillFlagKey.Self_StackCount or SkillFlagKey.Enemy_StackCount)) return;
        if (SkillHelper.GetSkillHitTable(flag.Value01) is not { } stacked) return;
        if (flag.Key == SkillFlagKey.Self_StackCount) TakeStacks(Actor);
        else
        {
            foreach (var target in PreTargets)
                if (target != null && target.BattleActor != null && !target.BattleActor.Machine.Tag.IsOn(ActorTag.IsDead))
                    TakeStacks(target.BattleActor);
        }

        void TakeStacks(BattleActor holder) =>
            holder.Machine.GetCondition(stacked.SkillType)?.EntityList?.CountOff(flag.Value01, Math.Max(flag.Value02, 1));
    }

    private void SendExecuteEvent(SkillData skill)
    {
        var executed = OnExecuteSkillEvent.Pop();
        executed.actor = Unit;
        executed.skillTableIndex = skill.SkillIndex;
        executed.EventOn();
    }
}
