/*
 * Declares what a potential skill result is opened with: its kind, and the battle points before
 * and after.
 */
using Host;

[Pending("the result of a potential skill")]
public class uHeroInfos_Potential_Result : UIBase
{
    public enum eType { GetSkill, SkillLevelUp }

    public record Param(long heroId, eType type, int tableIndex, int prevBattlePoint, int battlePoint);
}
