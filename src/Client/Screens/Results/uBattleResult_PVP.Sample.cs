public partial class uBattleResult_PVP : ISample
{
    object? ISample.Parameter() => SampleDuels.Enter();

    void ISample.Fill()
    {
        winToggle_.OnToggle(true);
        SetRewards(new(), SampleMedals);
    }
}
