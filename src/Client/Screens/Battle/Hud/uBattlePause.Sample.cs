public partial class uBattlePause : ISample
{
    object? ISample.Parameter()
    {
        Qel.Logics.Dungeon.instance.SetDungeonReady(SecondStage, isScenario: false);
        return null;
    }
}
