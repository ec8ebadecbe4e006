public partial class uBattleMoving : ISample
{
    void ISample.Fill()
    {
        (secondPerCount_, phase) = (0, 1);
        uBattleHero.ShowParty(SceneObject);
    }
}
