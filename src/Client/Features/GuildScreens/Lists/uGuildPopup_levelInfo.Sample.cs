public partial class uGuildPopup_levelInfo : ISample
{
    void ISample.Fill()
    {
        // Joining comes first, because ShowLevels hides the standing when there is no guild.
        SampleGuild.Join();
        ShowLevels();
    }
}
