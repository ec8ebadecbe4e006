public partial class uPopupSimple : ISample
{
    void ISample.Fill() => ShowPopup(1202.zorSystemString(), 1202);
}
