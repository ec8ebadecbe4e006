public partial class uBattleResult_Fail : ISample
{
    object? ISample.Parameter() => SampleResults.Fight();

    void ISample.Fill()
    {
        StopAllTasks();
        SetFailText(BattleSystem.Events.LoseReason.AllDead);
        ObjectResultBoard.SetActive(true);
        ShowButtons();
    }
}
