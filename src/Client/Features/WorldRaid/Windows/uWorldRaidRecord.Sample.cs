/*
 * Fills the record window with eight sample battles, made from indexes 0 to 7.
 */
using Qel.Shared;

public partial class uWorldRaidRecord : ISample
{
    object? ISample.Parameter()
    {
        SampleWorldRaid.Enter();
        return new WorldRaidGameLogResp { LogList = [.. Enumerable.Range(0, 8).Select(SampleWorldRaid.Battle)] };
    }

    void ISample.Fill() => listRecord_.Refresh();
}
