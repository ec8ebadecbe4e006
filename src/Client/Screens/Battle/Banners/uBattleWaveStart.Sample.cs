public partial class uBattleWaveStart : ISample
{
    void ISample.Fill() => uBattleHero.ShowParty(SceneObject);
}
