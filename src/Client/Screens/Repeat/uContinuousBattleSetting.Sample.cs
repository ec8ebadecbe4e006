using Qel.Logics;

public partial class uContinuousBattleSetting : ISample
{
    void ISample.Fill()
    {
        Dungeon.instance.SetDungeonReady(SampleResults.Stage, false);
        Init();
    }
}
