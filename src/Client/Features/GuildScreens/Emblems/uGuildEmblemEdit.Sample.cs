public partial class uGuildEmblemEdit : ISample
{
    void ISample.Fill()
    {
        SampleGuild.Join();
        Show();
    }
}
