public partial class uGuildSkill : ISample
{
    void ISample.Fill()
    {
        SampleGuild.Join();
        Show();
    }
}
