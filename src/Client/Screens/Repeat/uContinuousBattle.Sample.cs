public partial class uContinuousBattle : ISample
{
    void ISample.Fill()
    {
        SampleResults.Run();
        // Init shows the panel and reads the run's counts at once.
        Init();
    }
}
