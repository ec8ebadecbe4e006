/*
 * Holds the skill state of one unit and answers lookups on it. Skills are kept in one full list,
 * in a dictionary by index and in lists by use; the set-up code fills all of them together and
 * Clear empties them together. Availability is read live from the actor's tags, so it changes
 * without any call here. The object is reused from unit to unit, which makes Clear the place where
 * each piece of per-unit state has to be dropped.
 */
using BattleSystem;
using BattleSystem.Tags.Actor;
using Qel.Shared;
using ActorTag = BattleSystem.Tags.Actor.IDs;

namespace SkillSystem;

/// <summary>The skills of one unit: which it has, which comes next, their cooldowns, and whom their hits meet.</summary>
public partial class SkillManager : ISkillManager
{
    /// <summary>
    /// List and dictionary do not match exactly: entries with an index of 0 or less are only in the
    /// list, and those made by SetSkillData only in the dictionary.
    /// </summary>
    private readonly List<SkillData> skillDatas_ = new(16);
    private readonly Dictionary<int, SkillData> skillDataDic_ = new(16);
    private int equipItemSkillLevel_ = 1;

    public ZORBattleObject? BattleObject { get; private set; }
    public SkillData? UltimateSkill { get; private set; }
    public List<SkillData> ActiveSkills { get; } = new(2);
    public List<SkillData> AuraSkills { get; } = new(2);
    public List<SkillData> RoundStartSkills { get; } = new(2);
    public List<SkillData> NormalSkills { get; } = new(4);
    public List<SkillData> NormalAttacks { get; } = new(4);

    /// <summary>Skills that stand in for others while a condition says so.</summary>
    public List<SkillData> ChangeSkills { get; } = new(4);

    /// <summary>
    /// InitSkillDatas sets it back to 0; Clear does not touch it.
    /// </summary>
    public int UltimateSkillChainNumber { get; private set; }

    public bool EnableUltimateSkill => UltimateSkill is { IsValid: true } && IsOnTag(ActorTag.EnableUltimateSkill);
    public bool EnableActiveSkill => IsOnTag(ActorTag.EnableActiveSkill) && ActiveSkills.Exists(static skill => skill.IsValid);
    public bool EnablePassiveSkill => IsOnTag(ActorTag.EnablePassiveSkill);
    public bool EnableMoveSkill => IsOnTag(ActorTag.EnableMove);

    // For what only runs while the unit is in a battle.
    private ZORBattleObject Unit => BattleObject!;
    /// <summary>
    /// Throws without a unit and gives null without an actor, so check HasActor first wherever
    /// either may be missing.
    /// </summary>
    private BattleActor Actor => Unit.BattleActor!;

    private bool HasActor => BattleObject != null && BattleObject.BattleActor != null && BattleObject.BattleActor.Machine != null;

    /// <summary>
    /// False without an actor, so all the Enable properties are false outside a battle instead of
    /// throwing.
    /// </summary>
    public bool IsOnTag(ActorTag tag) => HasActor && Actor.Machine.Tag.IsOn(tag);

    public void SetChainNumber(int number) => UltimateSkillChainNumber = number;

    /// <summary>
    /// At least 1: an unknown skill and one stored at level 0 both report 1.
    /// </summary>
    public int GetSkillLevel(int skillIndex) => Math.Max(GetSkillData(skillIndex)?.SkillLevel ?? 1, 1);
    public int GetTreasureSkillLevel() => equipItemSkillLevel_;

    public SkillData? GetSkillData(int skillIndex) => skillDataDic_.GetValueOrDefault(skillIndex);
    public SkillData? GetSkillData(SkillTable? skillTable) => skillTable == null ? null : GetSkillData(skillTable.Index);

    public SkillData? GetActiveSkillData(int skillIndex) => GetActiveSkillDataOfSkillPos(FindActiveSkill(skillIndex));

    /// <summary>0 also for a skill that is no active skill.</summary>
    public int GetActiveSkillPos(int skillIndex) => Math.Max(FindActiveSkill(skillIndex), 0);

    /// <summary>
    /// The cast turns a negative position into a huge number, so one comparison covers both ends.
    /// FindActiveSkill's -1 thus gives null.
    /// </summary>
    public SkillData? GetActiveSkillDataOfSkillPos(int position) => (uint)position < ActiveSkills.Count ? ActiveSkills[position] : null;

    public List<SkillData> GetSkillDataOfSkillDivision(SkillDirection division) =>
        skillDatas_.FindAll(skill => skill.SkillTable?.eSkillDivision == division);

    /// <summary>Leaves nothing to the unit that takes this one's place in the pool, except the automatic level.</summary>
    public void Clear()
    {
        BattleObject = null;
        // Has to run before the list is emptied, as the list is the way to reach the skills.
        foreach (var skill in skillDatas_) skill.Clear();
        skillDatas_.Clear();
        skillDataDic_.Clear();
        UltimateSkill = null;
        ActiveSkills.Clear();
        AuraSkills.Clear();
        RoundStartSkills.Clear();
        NormalSkills.Clear();
        NormalAttacks.Clear();
        ChangeSkills.Clear();
        triggeredSkills_.Clear();
        ReserveSkills.Clear();
        UserReserveSkill = null;
        SkillAction = null;
        ClearExecuteSkill();
        ClearAttackSequence();
        AniTargets.Clear();
        PreTargets.Clear();
        PreTargetPlayers.Clear();
        ultimateAutoTimer_.Clear();
        activeAutoTimer_.Clear();
        active2AutoTimer_.Clear();
        attackIdleTimer_.Clear();
        globalCoolTimer_.Clear();
        PlayGlobalCooltime = false;
    }

    /// <summary>
    /// Depends on the order of the enum: a division placed between Ultimate and Passive counts too.
    /// A skill without a table row gives false.
    /// </summary>
    private static bool HasDivision(SkillData skill) =>
        skill.SkillTable?.eSkillDivision is >= SkillDirection.Ultimate and <= SkillDirection.Passive;

    private int FindActiveSkill(int skillIndex)
    {
        for (int position = 0; position < ActiveSkills.Count; position++)
            if (ActiveSkills[position].SkillIndex == skillIndex) return position;
        return -1;
    }
}
