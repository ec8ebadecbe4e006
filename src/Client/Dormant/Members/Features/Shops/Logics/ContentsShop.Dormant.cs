/*
 * Opens a contents shop and looks up its schedule rows and product stats.
 */
using Qel.Helpers;
using Qel.Shared;

namespace Qel.Logics;

public partial class ContentsShop
{
    /// <summary>
    /// The view changes only after the product list request has called back, and the caller's
    /// callback runs last.
    /// </summary>
    public void RequsetShopProductList(ShopType type, Action? callback) => RequsetContentsShopProductList(() =>
    {
        Scene.SceneManager.instance!.ChangeView(eMainViewType.ContentsShopView, type);
        callback?.Invoke();
    });

    /// <summary>
    /// Picks from the scheduled rows by the current UTC time, whereas GetShopManageTable takes the
    /// first row with that number whatever the time.
    /// </summary>
    public ShopManageTable? GetCurrentShopManageTable(ShopType type, int shopNum) =>
        ShopRules.Current(Schedule(type).Where(row => row.ShopNum == shopNum), TimeHelper.GetUtcNow());

    public ShopManageTable? GetShopManageTable(ShopType type, int shopNum) =>
        shopManageDic_.GetValueOrDefault(type)?.Find(row => row.ShopNum == shopNum);

    public bool ExistShopProductStatList(ShopType type, int shopNum, int shopId) =>
        GetShopProductStatList(type, shopNum, shopId) is not null;
}
