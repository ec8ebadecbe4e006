/*
 * Opens the item popup for the first reward of the page's first goods. A page without goods opens
 * nothing.
 */
using Qel.Objects;
using TableType = uPackageItem_InfoPopup.Param.TableType;

public partial class uPackageGroup
{
    public void OnDetailPackage()
    {
        if (Page.PackageGoods is [var first, ..])
            uPackageItem_InfoPopup.Open(
                new(TableType.ItemTable, first.RewardID01),
                PackageGroup.PackageAdminTable.PrefabType,
                showTip: true
            );
    }
}
