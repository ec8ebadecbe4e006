public partial class uContentsShop_Item : ISample
{
    void ISample.Fill() => Init(101);
}
