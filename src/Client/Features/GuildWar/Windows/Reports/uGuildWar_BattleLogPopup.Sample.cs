public partial class uGuildWar_BattleLogPopup : ISample
{
    /// <summary>
    /// Has to run before Fill, as SampleWar.Logs reads the rosters it sets up.
    /// </summary>
    object? ISample.Parameter() => SampleWar.Enter();

    void ISample.Fill() => Init(SampleWar.Logs);
}
