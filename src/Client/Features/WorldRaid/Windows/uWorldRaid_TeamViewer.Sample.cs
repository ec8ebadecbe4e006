public partial class uWorldRaid_TeamViewer : ISample
{
    object? ISample.Parameter() => SampleWorldRaid.Enter();

    /// <summary>
    /// Goes through the Init for a battle, not the ranking one.
    /// </summary>
    void ISample.Fill() => Init(SampleWorldRaid.Battle(0));
}
