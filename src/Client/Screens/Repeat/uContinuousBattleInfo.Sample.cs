using Qel.Logics;
using Qel.Shared;
using static Kit;

public partial class uContinuousBattleInfo : ISample
{
    void ISample.Fill()
    {
        Dungeon.instance.SetDungeonReady(SampleResults.Stage, false);
        ContinuousBattle.instance.SetRewards(SampleResults.Rewards);
        Init();
        ShowHeroes([1, 2, 3, 4, 5]);
    }
}
