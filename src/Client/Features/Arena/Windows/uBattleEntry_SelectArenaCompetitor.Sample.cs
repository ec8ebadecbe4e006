public partial class uBattleEntry_SelectArenaCompetitor : ISample
{
    object? ISample.Parameter() => SampleArena.Enter();

    void ISample.Fill() => Fill();
}
