using Qel.Helpers;
using static HudLooks;

public partial class uBattleSkillTooltip : ISample
{
    void ISample.Fill()
    {
        var skill = SkillTable.GetData(20701);
        Show(skill, skill.Cooldown, SkillHelper.GetSkillTooltip(skill), "");
    }
}
