using Host;

public partial class uUnlockSkillTooltip : ISample
{
    void ISample.Fill()
    {
        Init(null, 20701);
        Say(Texts.SkillOpensAtStars, 4, 2);
        FitWidth();
        uBattleHero.ShowParty(SceneObject);
        // As after a touch on the button of this skill.
        isShow_ = false;
        selfRectTrans_.At(Alignment.LowerCenter, -173 - selfRectTrans_.Width / 2, 52, selfRectTrans_.Width, selfRectTrans_.Height);
        rightAnchor_.SetActive(true);
    }
}
