public partial class uCashShop_Item : ISample
{
    void ISample.Fill() => Init(this is uCashShop_PackageSlot ? 19 : 13);
}
