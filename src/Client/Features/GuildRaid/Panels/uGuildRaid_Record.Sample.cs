public partial class uGuildRaid_Record : ISample
{
    void ISample.Fill()
    {
        SampleGuildRaid.Run();
        Show();
    }
}
