public partial class uWorldRaid_TeamViewer : ISample
{
    void ISample.Fill() => Init(SampleWorldRaid.Battle(0));
}
