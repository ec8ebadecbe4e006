public partial class uGuildRaid : ISample
{
    /// <summary>
    /// Reachable only through ISample; the work is left to SampleGuildRaid.
    /// </summary>
    void ISample.Fill() => SampleGuildRaid.Run();
}
