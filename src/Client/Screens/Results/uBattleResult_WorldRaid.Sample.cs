using Qel.Logics;

public partial class uBattleResult_WorldRaid : ISample
{
    object? ISample.Parameter() => SampleWorldRaid.Enter();

    void ISample.Fill()
    {
        Qel.Logics.Battle.instance.AddMyWorldRaidInfo();
        winToggle_.OnToggle(true);
        ShowBoss();
        textElapsedTime_.text = ResultTexts.ClearTime(SampleResults.Seconds);
        heroList_.Init(Qel.Logics.Battle.instance.Players, static deck => 200_000 - 61_234 * deck);
        rewardList_.Init(new() { GameMoney = 12_000, Items = SampleResults.Finds[..1] });
        (targetCurrentScore_, targetAccumScore_) = (416_298, 2_160_190);
        ShowScores(1);
    }
}
