using Achievement = Qel.Logics.Achievement;

public partial class uAchievement : ISample
{
    /// <summary>Of some chains a step or two is done, and of every third the next one waits to be claimed.</summary>
    void ISample.Fill()
    {
        var deeds = Achievement.instance;
        foreach (var (i, chain) in deeds.GetTableList(types[0])!.Values.Index())
        {
            int taken = i % 3;
            var next = chain[taken];
            deeds.SetAchievement(next.eAchievementContents, next.DataValue1, taken == 1 ? next.DataValue2 : next.DataValue2 * 2 / 3);
            foreach (var row in chain.Take(taken)) deeds.SetAchievementComplete(row.Index, isGet: true);
            if (taken == 1) deeds.SetAchievementComplete(next.Index, isGet: false);
        }
        deeds.UpdateStateAll();
        UpdateList();
    }
}
