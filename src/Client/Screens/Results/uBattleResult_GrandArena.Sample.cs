using Qel.Logics;

public partial class uBattleResult_GrandArena : ISample
{
    object? ISample.Parameter()
    {
        SampleArena.EnterMatch();
        Arena.IncreaseWinCount(1, true);
        Arena.SetBattleFlag(Arena.BattleStep.End);
        Arena.SetArenaCoin(Arena.ResultRewards = new() { GrandArenaCoin = 20 });
        Arena.ResponseGrandArenaEnd(new() { GrandArenaScore = Arena.Score + 18, GrandArenaRank = Arena.Ranking - 2 });
        return null;
    }
}
