public partial class uUnlockSkillTooltip : ISample
{
    void ISample.Fill()
    {
        Init(null, 20701);
        unlockText_.SetSystemString(Texts.SkillOpensAtStars, 4);
        uBattleHero.ShowParty(SceneObject);
    }
}
