public partial class uPub_PopupContents : ISample
{
    void ISample.Fill() => Init(21, -1, 1992);
}
