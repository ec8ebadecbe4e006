public partial class uGuildRaid_Create_Popup : ISample
{
    /// <summary>
    /// Joining comes before Init, which reads shared state as it fills the window.
    /// </summary>
    void ISample.Fill()
    {
        SampleGuild.Join();
        Init();
    }
}
