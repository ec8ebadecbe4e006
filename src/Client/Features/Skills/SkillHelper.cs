using Host;
using Qel.Shared;

namespace Qel.Helpers;

[Pending("descriptions of skills")]
public static class SkillHelper
{
    [Pending("descriptions of skills")]
    public static string GetSkillTooltip(Objects.Hero? hero, SkillTable skill, int skillLevel, int treasureLevel)
    {
        Pending.Note();
        return GetSkillTooltip(skill);
    }

    [Pending("descriptions of skills")]
    public static string GetSkillTooltip(StatusCalculator? status, UnitTable unit, SkillTable skill, int skillLevel, int treasureLevel)
    {
        Pending.Note();
        return GetSkillTooltip(skill);
    }

    [Pending("descriptions of skills")]
    public static string GetSkillTooltip(SkillTable skill)
    {
        Pending.Note();
        return StringTable.GetData(eZorStringType.Level, skill.Desc);
    }

    [Pending("descriptions of skills")]
    public static int GetSkillUnlockEvolve(ZORBattleObject? battleObject, int skillIndex)
    {
        Pending.Note();
        return default;
    }
}
