public partial class uReadyBlock : ISample
{
    void ISample.Fill() => WaitForOthers(Hush);
}
