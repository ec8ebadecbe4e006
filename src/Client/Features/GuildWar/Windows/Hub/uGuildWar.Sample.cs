/*
 * Sets up a sample war and fills the ranking's first page with sample standings.
 */
using Qel.Logics;

public partial class uGuildWar : ISample
{
    object? ISample.Parameter() => SampleWar.Enter();

    void ISample.Fill() => rankingFrame.ShowPage(1, [.. Enumerable.Range(1, GuildWar.RankingPage).Select(SampleWar.Standing)]);
}
