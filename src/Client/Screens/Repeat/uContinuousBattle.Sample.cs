public partial class uContinuousBattle : ISample
{
    void ISample.Fill() => Init();
}
