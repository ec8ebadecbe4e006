using BattleSystem;
using BattleSystem.Conditions.Actor;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Battle;
using ActorTag = BattleSystem.Tags.Actor.IDs;

namespace SkillSystem;

/// <summary>Which skill comes next: what the player reserved, the ultimate, an active skill, a normal skill, a normal attack.</summary>
public partial class SkillManager
{
    /// <summary>The normal skills that wait for a trigger. Every unit hears every event, so these are kept apart.</summary>
    private readonly List<SkillData> triggeredSkills_ = new(4);

    private SkillAutoLevel autoLevel_;

    /// <summary>Skills whose trigger was met, and immediate skills, until they are used.</summary>
    public List<SkillData> ReserveSkills { get; } = new(4);

    public SkillData? UserReserveSkill { get; private set; }

    public bool IsAutoUltimateSkill => autoLevel_ > SkillAutoLevel.Semi;
    public bool IsAutoActiveSkill => autoLevel_ > SkillAutoLevel.None;

    private static SkillSystem? BattleSkills => BattleGame.Instance == null ? null : BattleGame.Instance.SkillSystem;

    private ChangeSkill? RunningChange =>
        HasActor && Actor.Machine.GetCondition((int)Qel.Shared.SkillType.ChangeSkill) is ChangeSkill change && change.HasEntity()
            ? change
            : null;

    /// <summary>The second party of a world raid has no buttons, so it stays automatic.</summary>
    public void OnToggleAutoSkill(SkillAutoLevel level)
    {
        if (autoLevel_ != SkillAutoLevel.Full || !HasActor || !Actor.IsTeam(BattleActor.Team.SubHero)) autoLevel_ = level;
    }

    public SkillData? QueryNextSkill() =>
        QueryUserReserveSkill() ?? QueryUltimateSkill() ?? QueryActiveSkill() ?? QueryNormalSkill() ?? QueryNormalAttack();

    public SkillData? QueryUserReserveSkill()
    {
        if (UserReserveSkill is not { } reserved) return null;
        if (UltimateSkill?.SkillIndex != reserved.SkillIndex)
            return GetActiveSkillData(reserved.SkillIndex) is { } active && active.IsReadySkill() ? CheckChangeSkill(active) : null;

        if (!IsUltimateDue()) return null;
        if (Unit.IsMyHero && BattleSkills != null) BattleSkills.OnAutoUltimateSkill();
        return UltimateSkill;
    }

    public SkillData? QueryUltimateSkill()
    {
        if (!IsAutoUltimateSkill || !IsUltimateDue() || !IsOnTag(ActorTag.EnableUltimateSkill)) return null;
        // Its cut-in would break off what the player sees of his own.
        if (Actor.IsTeam(BattleActor.Team.SubHero) && BattleHeroManager.instance is { IsUltimateUnderWay: true }) return null;
        if (BattleSkills != null)
        {
            if (Unit.IsMyMainHero && !BattleSkills.IsReadyAutoUltimateSkill) return null;
            BattleSkills.OnAutoUltimateSkill();
        }
        return CheckChangeSkill(UltimateSkill);
    }

    public SkillData? QueryActiveSkill()
    {
        if (!IsAutoActiveSkill || PlayGlobalCooltime || !IsOnTag(ActorTag.EnableActiveSkill)) return null;
        for (int position = 0; position < ActiveSkills.Count; position++)
        {
            if (!ActiveSkills[position].IsReadySkill() || !IsReadyAutoActive(position)) continue;
            if (Unit.IsMyMainHero && BattleSkills != null)
            {
                if (!BattleSkills.IsReadyAutoActiveSkill(position)) continue;
                BattleSkills.OnAutoActiveSkill(position);
            }
            return CheckChangeSkill(ActiveSkills[position]);
        }
        return null;
    }

    /// <summary>A skill without a clip is reserved by one query and handed out by the next.</summary>
    public SkillData? QueryNormalSkill()
    {
        var skill = QueryReserveSkills() ?? FirstReadyNormalSkill();
        if (!SkillData.CheckImmediatelySkill(skill) || ReserveSkills.Contains(skill!)) return skill;
        ReserveSkills.Add(skill!);
        return null;
    }

    public SkillData? QueryReserveSkills() =>
        TakeReserved(static skill => !skill.IsImmediateGroup && skill.SkillTable!.AnimClip == SkillData.NoClip)
        ?? TakeReserved(static skill => !skill.IsImmediateGroup && !(skill.HasTrigger && skill.IsWaitExcute));

    public SkillData? QueryNormalAttack() => CheckChangeSkill(GetNormalAttackData(AttackSequence));

    /// <summary>The attack at that place of the cycle, or the next one after it that the unit has learnt.</summary>
    public SkillData? GetNormalAttackData(int attackSequence)
    {
        for (int probe = 0; probe < NormalAttacks.Count; probe++)
            if (NormalAttacks[(Math.Max(attackSequence, 0) + probe) % NormalAttacks.Count] is { Enabled: true } attack) return attack;
        return null;
    }

    /// <summary>The skill that stands in for the given one at the moment, or that one itself.</summary>
    public SkillData? CheckChangeSkill(SkillData? skillData)
    {
        if (skillData == null || RunningChange is not { } change) return skillData;
        var changed = change.ProcessChangeSkill(skillData) ?? skillData;
        // Only what stands in is unlocked by the change; a skill that the unit hasn't learnt stays locked.
        if (changed == skillData) return skillData;
        changed.Enabled = Dungeon.instance.BattleDungeonType != DungeonType.Infinity || skillData.Enabled
            || !DungeonEntryRegulationTable.GetData(Dungeon.instance.BattleDungeonIndex).SkillRestriction;
        return changed;
    }

    public SkillData? GetChangedUltimateSkill() => CheckChangeSkill(UltimateSkill);

    public void UseChangedSkill(SkillData skillData) => RunningChange?.ProcessUseChangedSkill(skillData);

    /// <summary>The player's tap on a skill that can't start now reserves it; a second tap takes that back.</summary>
    public void SetUserReserveSkill(bool isManualControl, SkillData? skill, bool isForceUnRegist = false)
    {
        if (skill == null || !HasActor || !Unit.IsMyMainHero || !(isManualControl || isForceUnRegist)) return;
        UserReserveSkill = isForceUnRegist || UserReserveSkill?.SkillIndex == skill.SkillIndex ? null : skill;
        SkillReserve.TempInstance.heroId = Unit.HeroId;
        SkillReserve.TempInstance.BroadCast();
    }

    public void OnBattleEvent(BattleObjectEvent.BattleEvent battleEvent)
    {
        if (triggeredSkills_.Count == 0 || !HasActor) return;
        foreach (var skill in triggeredSkills_)
        {
            if (skill.IsReadySkill() && SkillConditionChecker.CheckSkillFlag(Unit, battleEvent, skill) && !ReserveSkills.Contains(skill))
                ReserveSkills.Add(skill);
        }
    }

    private bool IsUltimateDue() => ultimateAutoTimer_.IsReady && UltimateSkill is { IsValid: true } && UltimateSkill.IsReadySkill();

    private SkillData? FirstReadyNormalSkill()
    {
        foreach (var skill in NormalSkills)
        {
            if (skill.IsImmediateGroup || (skill.SkillGroup == eSkillGroup.Conditional && !skill.IgnoreCondition)) continue;
            if (skill.IsReadySkill()) return CheckChangeSkill(skill);
        }
        return null;
    }

    /// <summary>The first reserved skill of a kind that is ready. It stays reserved, as what it has been changed into.</summary>
    private SkillData? TakeReserved(Func<SkillData, bool> isOfKind)
    {
        for (int i = 0; i < ReserveSkills.Count; i++)
            if (ReserveSkills[i].IsReadySkill() && isOfKind(ReserveSkills[i]) && !SkillConditionChecker.HasLapsed(Unit, ReserveSkills[i]))
                return ReserveSkills[i] = CheckChangeSkill(ReserveSkills[i])!;
        return null;
    }
}
