public partial class uBattleStart : ISample
{
    void ISample.Fill()
    {
        var first = DungeonTable.GetData(10101);
        mapName_.SetLevelString(first.DungeonName);
        ShowFoe(first);
        // In a picture it doesn't fade.
        StopAllTasks();
        canvasGroup_.Alpha = 1;
    }
}
