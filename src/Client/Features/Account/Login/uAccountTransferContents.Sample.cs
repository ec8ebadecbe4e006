public partial class uAccountTransferContents : ISample
{
    void ISample.Fill() => Init("QEL-2231-8874", "lantern");
}
