using Host;

namespace Qel.Logics;

[Pending("the cash shop")]
public class CashShop : BaseLogic<CashShop>
{
    [Pending("the cash shop")]
    public void DeleteUnShowAfterHourPackagePopupKey() => Pending.Note();

    [Pending("the cash shop")]
    public void InitCashShopMenuList() => Pending.Note();

    [Pending("the cash shop")]
    public void InitPackageAdminTable() => Pending.Note();

    [Pending("the cash shop")]
    public void InitCashShopTable() => Pending.Note();

    [Pending("the cash shop")]
    public static void RequestCashShopStatList(Action? callback)
    {
        Pending.Note();
        callback?.Invoke();
    }
}
