public partial class uCashShop_Item : ISample
{
    void ISample.Fill() => Init(13);
}
