public partial class uGuildPopup_emblem : ISample
{
    void ISample.Fill()
    {
        // Joining comes first, because Init reads the guild's record.
        SampleGuild.Join();
        Init();
        OnTab(0);
    }
}
