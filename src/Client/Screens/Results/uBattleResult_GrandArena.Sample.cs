/*
 * Sets up a finished match for the sample window, in the order enter, rounds, end flag, rewards,
 * final score, with a score 14 lower and a rank number 2 higher.
 */
using Qel.Logics;

public partial class uBattleResult_GrandArena : ISample
{
    object? ISample.Parameter()
    {
        SampleArena.EnterMatch();
        for (int round = 1; round < Arena.MaxRoundCount; round++) Arena.IncreaseWinCount(round, false);
        Arena.SetBattleFlag(Arena.BattleStep.End);
        Arena.SetArenaCoin(Arena.ResultRewards = new() { GrandArenaCoin = 20 });
        Arena.ResponseGrandArenaEnd(new() { GrandArenaScore = Arena.Score - 14, GrandArenaRank = Arena.Ranking + 2 });
        return null;
    }
}
