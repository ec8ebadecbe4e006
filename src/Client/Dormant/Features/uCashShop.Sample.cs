public partial class uCashShop : ISample
{
    void ISample.Fill()
    {
        // A window of no kind is only made, and nothing shows it.
        if (!IsShow) base.OnShowUI();
        Qel.Logics.CashShop.instance.InitCashShopTable();
        MakeMenus();
        SetBaseUI();
    }
}
