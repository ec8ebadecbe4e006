public partial class uPVPBattleVersus : ISample
{
    object? ISample.Parameter() => SampleDuels.Enter();

    void ISample.Fill()
    {
        AddPlayer(1, "Galaxy", ally: true);
        AddPlayer(2, "Juniper", ally: false);
        AddHero(true, 1, 80, 100);
        AddHero(false, 2, 35, 100);
        battleTimer_.SetTimeString(125);
        uBattleHero.ShowParty(SceneObject);
    }
}
