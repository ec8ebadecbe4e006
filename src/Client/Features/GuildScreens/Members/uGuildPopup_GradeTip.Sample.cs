public partial class uGuildPopup_GradeTip : ISample
{
    void ISample.Fill()
    {
        // Join comes first, so that Guild.instance has a guild when ShowOwn runs.
        SampleGuild.Join();
        ShowOwn();
    }
}
