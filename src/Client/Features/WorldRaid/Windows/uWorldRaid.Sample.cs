/*
 * Opens the window on the made-up season and passes its page through the usual answer path.
 */
using Qel.Logics;
using QelNotify.Lobby;

public partial class uWorldRaid : ISample
{
    object? ISample.Parameter()
    {
        SampleWorldRaid.Enter();
        return SampleWorldRaid.Ranking();
    }

    void ISample.Fill() => Logic.ResponseRankingList(givenPage_!, WorldRaid.TabType.Individual, _ => ShowPage());
}
