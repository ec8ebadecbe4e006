public partial class uBreakInTime_EpisodeSlot : ISample
{
    /// <summary>
    /// Episode 101 at position 0; without a callback a click does nothing.
    /// </summary>
    void ISample.Fill() => Init(101, 0, null);
}
