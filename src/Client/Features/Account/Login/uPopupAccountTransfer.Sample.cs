public partial class uPopupAccountTransfer : ISample
{
    void ISample.Fill() => ShowType();
}
