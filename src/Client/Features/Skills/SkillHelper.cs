using Qel.Shared;
using ActorType = BattleSystem.BattleActor.ActorType;

namespace Qel.Helpers;

/// <summary>What follows from the design of skills alone.</summary>
public static partial class SkillHelper
{
    private const float Percent = 0.01f;

    public static List<ISkill?> GetISkillEmptyPotentialityList() => [.. new ISkill?[GameConsts.MaxPotentialitySlots]];

    public static SkillHitTable? GetSkillHitTable(int skillHitIndex) =>
        skillHitIndex > 0 ? SkillHitTable.table_.FindData(skillHitIndex) : null;
    public static SkillResultTable? GetSkillResultTable(int skillResultIndex) =>
        skillResultIndex > 0 ? SkillResultTable.table_.FindData(skillResultIndex) : null;

    /// <summary>The skill that this one takes the place of; -1 when there is none.</summary>
    public static int GetRootSkill(int skillIndex)
    {
        if (Logics.Skill.GetSkillTableData(skillIndex) is not { } data) return -1;
        foreach (var chain in data)
            if (chain.First is { eSkillType: SkillType.ChangeSkill } hit) return hit.AddResultValue01;
        return -1;
    }

    /// <summary>What the skill does that the player has applied to a line.</summary>
    public static SkillHitTable? GetFormationSkillHitTable(BattleArrayLine line) =>
        SkillTable.table_.FindData(Logics.BattleArray.instance.GetApplySkillIndex(line)) is { } skill
            ? GetSkillHitTable(skill.SkillHit01)
            : null;

    /// <summary>The skills that the dungeon of the battle gives to its heroes or its monsters.</summary>
    public static List<int>? ParseDungeonSkills(ActorType actorType)
    {
        if (actorType is not (ActorType.Hero or ActorType.PVPHero or ActorType.Monster)) return null;
        var dungeon = DungeonTable.GetData(Logics.Dungeon.instance.BattleDungeonIndex);
        string listed = actorType == ActorType.Monster ? dungeon.DungeonSkillMonster : dungeon.DungeonSkillHero;
        var skills = new List<int>();
        foreach (string part in listed.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            if (int.TryParse(part, out int skill)) skills.Add(skill);
            else QelDebug.LogError($"Cannot parse skill index (string: {part})");
        }
        return skills;
    }

    /// <summary>The rate is in percent, the amount in seconds. The result has no bounds.</summary>
    public static float CalcCoolTime(float coolTime, float cooldownRate, float cooldownAmount) =>
        (cooldownRate * -Percent + 1) * coolTime - cooldownAmount;

    /// <summary>With the changes to this one skill, which are fractions, and within the bounds of the design.</summary>
    public static float CalcCoolTime(float coolTime, float cooldownRate, float cooldownAmount, float skillCooldown, float skillCoolup)
    {
        float changed = (skillCooldown + cooldownRate * -Percent + skillCoolup + 1) * coolTime - cooldownAmount;
        return MathF.Max(MathF.Min(changed, Bound(eGlobalTableKey.CooldownRate_HighLimit)), Bound(eGlobalTableKey.CooldownRate_LowLimit));

        float Bound(eGlobalTableKey key) => coolTime * (Utill.GetGlobalTableFloatValue(key) * Percent + 1);
    }

    /// <summary>The evolve step at which a hero gets a skill of its unit: 0 for those it always has, null for one that isn't its
    /// own.</summary>
    public static int? UnlockEvolveOf(UnitTable unit, int skillIndex)
    {
        ReadOnlySpan<(int Skill, eGlobalTableKey Key)> gated =
        [
            (unit.UltimateSkill, eGlobalTableKey.SkillUnlockEvolve_Ultimate),
            (unit.PasSkill01, eGlobalTableKey.SkillUnlockEvolve_PasSkill01),
            (unit.PasSkill02, eGlobalTableKey.SkillUnlockEvolve_PasSkill02),
            (unit.PasSkill03, eGlobalTableKey.SkillUnlockEvolve_PasSkill03),
            (unit.ActSkill, eGlobalTableKey.SkillUnlockEvolve_ActSkill),
            (unit.ActSkill2, eGlobalTableKey.SkillUnlockEvolve_ActSkill2),
            (unit.RankSkill, eGlobalTableKey.SkillUnlockEvolve_RankSkill),
        ];
        int? earliest = skillIndex == unit.PasSkill04 || skillIndex == unit.PasSkill05 ? 0 : null;
        foreach (var (skill, key) in gated)
            if (skill == skillIndex) earliest = Math.Min(earliest ?? int.MaxValue, Utill.GetGlobalTableValue(key));
        return earliest;
    }
}
