public partial class uBattleResult_PVP : ISample
{
    private const int SampleMedals = 25;

    /// <summary>Shows the team in place of the party.</summary>
    internal void ShowTeam()
    {
        ((ISample)this).Fill();
        result_.SetActive(false);
        MVP_.ShowIf(true);
    }

    object? ISample.Parameter() => SampleDuels.Enter();

    void ISample.Fill()
    {
        winToggle_.OnToggle(true);
        ShowParty(hasWon: true);
        heroes_.Show(Content);
        // The rewards mustn't be null here, or SetRewards would hide the row in spite of the 25
        // medals.
        SetRewards(new(), SampleMedals);
    }
}
