public partial class uBattleEntry_SelectOccupyCompetitor : ISample
{
    object? ISample.Parameter() => SampleDuels.Enter();

    /// <summary>
    /// No callback is needed, since OnGameStart calls it with ?. only.
    /// </summary>
    void ISample.Fill() => Init(null);
}
