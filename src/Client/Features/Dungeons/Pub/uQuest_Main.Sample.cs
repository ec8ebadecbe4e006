/*
 * Fills three slots of the board with a mission that waits, one that has just started and one that
 * started a day ago.
 */
using Qel.Helpers;
using Qel.Logics;

public partial class uQuest_Main : ISample
{
    void ISample.Fill()
    {
        PubMission.instance.SetMission(0, new() { Id = 11, GroupId = 1 });
        // Takes the player's own heroes, so that their cards can be found and drawn.
        List<long> away = [.. Hero.instance.HeroList.Take(3).Select(static hero => hero.HeroId)];
        PubMission.instance.SetMission(
            1,
            new() { Id = 41, GroupId = 2, Started = true, StartTime = TimeHelper.GetUtcNow(), Heroes = away }
        );
        PubMission.instance.SetMission(
            2,
            new() { Id = 21, GroupId = 1, Started = true, StartTime = TimeHelper.GetUtcNow().AddDays(-1), Heroes = [5, 6, 7] }
        );
        Refresh();
    }
}
