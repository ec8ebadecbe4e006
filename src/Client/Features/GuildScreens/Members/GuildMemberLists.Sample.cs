public partial class uGuildMemberList : ISample
{
    void ISample.Fill()
    {
        SampleGuild.Join();
        Show();
    }
}
