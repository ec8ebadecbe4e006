using Team = BattleSystem.BattleActor.Team;

namespace Qel.Helpers;

/// <remarks>The skills of a unit in battle. Only heroes have to unlock theirs.</remarks>
public static partial class SkillHelper
{
    public static bool GetUnLockSkillOfEvolve(ZORBattleObject unit, int skillIndex)
    {
        if (unit is BattleMonster or BattleSpirit) return true;
        if (unit.UnitTable is not { } row) return false;
        return unit.Evolve >= UnlockEvolveOf(row, skillIndex)
            || unit.SkillManager.ChangeSkills.Exists(skill => skill.SkillIndex == skillIndex);
    }

    public static int GetSkillUnlockEvolve(ZORBattleObject? unit, int skillIndex) =>
        unit == null || unit.IsTeam(Team.Monster | Team.Spirit) || unit.UnitTable is not { } row ? 0 : UnlockEvolveOf(row, skillIndex) ?? 0;

    public static string GetSkillTooltip(ZORBattleObject caster, SkillTable skill, int skillLevel, int treasureLevel, bool isLight) =>
        ReplaceSkillValue(Describe(skill, isLight), caster.BattleStatus, caster.Rank, skillLevel, treasureLevel);
}
