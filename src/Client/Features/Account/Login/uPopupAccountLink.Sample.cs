public partial class uPopupAccountLink : ISample
{
    void ISample.Fill() => InitWithGuest(null, null);
}
