public partial class uBattleMoving : ISample
{
    void ISample.Fill() => uBattleHero.ShowParty(SceneObject);
}
