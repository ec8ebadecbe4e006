public partial class uBattleStart : ISample
{
    object? ISample.Parameter()
    {
        Qel.Logics.Dungeon.instance.SetDungeonReady(10101, isScenario: false);
        return null;
    }

    void ISample.Fill()
    {
        // Before it begins to fade.
        StopAllTasks();
        canvasGroup_.Alpha = 1;
    }
}
