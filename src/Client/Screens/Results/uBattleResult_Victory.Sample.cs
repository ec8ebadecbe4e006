using Qel.Shared;

public partial class uBattleResult_Victory : ISample
{
    object? ISample.Parameter() => SampleResults.Fight();

    void ISample.Fill()
    {
        StopAllTasks();
        PlayVictoryAnim();
        StartTask(UpdateClearReward());
        foreach (var (slot, hero) in heroSlots.Zip(Qel.Logics.Hero.instance.HeroList)) ShowHeroSlot(slot, new(hero));
        resultRewardInfo = SampleResults.FirstWin();
        StartTask(UpdateRewardItems());
        ShowButtons();
    }
}
