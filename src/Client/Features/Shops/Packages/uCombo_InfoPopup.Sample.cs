/*
 * Supplies a combo of three package tables, which fills three of the popup's five steps and hides
 * the others.
 */
using Param = uPackageItem_InfoPopup.Param;

public partial class uCombo_InfoPopup : ISample
{
    object ISample.Parameter() =>
        new Param
        {
            isCombo = true,
            tableInfoes =
            {
                new(Param.TableType.PackageTable, 2001),
                new(Param.TableType.PackageTable, 2101),
                new(Param.TableType.PackageTable, 2201),
            },
        };
}
