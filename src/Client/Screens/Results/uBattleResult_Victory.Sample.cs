/*
 * Fills the victory window with samples by calling steps of its sequence directly, without the
 * waits and popups between them.
 */
using Qel.Shared;

public partial class uBattleResult_Victory : ISample
{
    object? ISample.Parameter() => SampleResults.Fight();

    void ISample.Fill()
    {
        // Ends the sequence that Init has started, which would otherwise go on to fill the window
        // itself.
        StopAllTasks();
        PlayVictoryAnim();
        StartTask(UpdateClearReward());
        // Heroes who still learn something come first.
        var heroes = Qel.Logics.Hero.instance.HeroList.OrderBy(static hero => hero.IsMaxLevel());
        foreach (var (slot, hero) in heroSlots.Zip(heroes)) ShowHeroSlot(slot, new(hero));
        // UpdateRewardItems reads this, so it is set first.
        resultRewardInfo = SampleResults.FirstWin();
        StartTask(UpdateRewardItems());
        ShowButtons();
    }
}
