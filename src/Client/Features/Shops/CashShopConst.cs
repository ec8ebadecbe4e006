using Host;

namespace Qel.Consts;

[Pending("the settings of event packages")]
public static class CashShopConst
{
    public static int EventPackageShowNum => 0;
}
