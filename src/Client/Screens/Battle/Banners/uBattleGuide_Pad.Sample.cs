public partial class uBattleGuide_Pad : ISample
{
    void ISample.Fill() => uBattleHero.ShowParty(SceneObject);
}
