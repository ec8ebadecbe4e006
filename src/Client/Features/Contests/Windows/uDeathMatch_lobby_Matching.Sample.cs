using Qel.Logics;
using Qel.Shared;

public partial class uDeathMatch_lobby_Matching : ISample
{
    object? ISample.Parameter() => SampleContests.Enter(DungeonType.DeathMatch);

    void ISample.Fill()
    {
        Init();
        SetMatchResult(SampleContests.Players(2));
    }
}
