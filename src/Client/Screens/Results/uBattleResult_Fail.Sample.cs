public partial class uBattleResult_Fail : ISample
{
    object? ISample.Parameter() => SampleResults.Fight();

    void ISample.Fill()
    {
        // Ends a running UpdateDefeatScene, whose later steps would interfere with the state set
        // below.
        StopAllTasks();
        SetFailText(BattleSystem.Events.LoseReason.AllDead);
        // Zip ends with the shorter list, so surplus slots stay untouched.
        foreach (var (slot, content) in guideSlots.Zip(FailGuideTable.table_.Values[0].Guide_Contentsindex))
            slot.Init(TownContentsTable.GetData(content), isShortCut: true);
        ObjectResultBoard.SetActive(true);
        ShowButtons();
    }
}
