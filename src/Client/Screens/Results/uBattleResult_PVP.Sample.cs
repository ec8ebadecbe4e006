public partial class uBattleResult_PVP : ISample
{
    private const int SampleMedals = 25;

    object? ISample.Parameter() => SampleDuels.Enter();

    void ISample.Fill()
    {
        winToggle_.OnToggle(true);
        ShowParty(hasWon: true);
        heroes_.Show(Content);
        SetRewards(new(), SampleMedals);
    }
}
