using Qel.Logics;
using Qel.Shared;

public partial class uBattleEntry_DeathMatch : ISample
{
    void ISample.Fill()
    {
        SampleContests.Enter(DungeonType.DeathMatch);
        Init(DungeonType.DeathMatch, GlobalVariable.deathMatchDungeonIndex);
    }
}
