using Qel.Helpers;
using static HudLooks;

public partial class uBattleSkillTooltip : ISample
{
    void ISample.Fill()
    {
        var skill = SkillTable.GetData(20701);
        Show(skill, skill.Cooldown, SkillHelper.GetSkillTooltip(skill), "");
        uBattleHero.ShowParty(SceneObject);
        // Beside the button of this skill.
        selfRectTrans_.At(Host.Alignment.LowerLeft, 330, 146, Width, selfRectTrans_.Height);
    }
}
