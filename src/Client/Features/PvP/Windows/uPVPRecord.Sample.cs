public partial class uPVPRecord : ISample
{
    private const int SampleRows = 12;

    object? ISample.Parameter() => SampleDuels.Enter();

    void ISample.Fill()
    {
        toggleList[(int)Tab.Record].SetSilently(true);
        listRanking.Hide();
        listRecord.OnReceiveLogList(new() { List = [.. Enumerable.Range(0, SampleRows).Select(SampleDuels.Battle)] });
    }
}
