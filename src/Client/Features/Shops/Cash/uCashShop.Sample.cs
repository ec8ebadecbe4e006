public partial class uCashShop : ISample
{
    void ISample.Fill() => MakeMenus();
}
