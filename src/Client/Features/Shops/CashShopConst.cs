namespace Qel.Consts;

/// <summary>When event packages are offered.</summary>
public static class CashShopConst
{
    public static int EventPackageDelay => Global.Int(1989);
    public static int EventPackageShowNum => Global.Int(1990);
    public static int EventPackageShowPeriod => Global.Int(1991);
}
