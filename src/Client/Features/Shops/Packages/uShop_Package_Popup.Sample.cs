/*
 * Supplies a package menu of four products as the popup's parameter, with no wanted product.
 */
using CashShop = Qel.Logics.CashShop;

public partial class uShop_Package_Popup : ISample
{
    object? ISample.Parameter()
    {
        var menu = new CashShop.CashShopMenuInfo(Qel.Shared.CashShopType.Package, 0);
        foreach (int product in (ReadOnlySpan<int>)[46, 21, 51, 53]) menu.AddList(product);
        return menu;
    }
}
