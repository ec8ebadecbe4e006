using Param = uPackageItem_InfoPopup.Param;

public partial class uCombo_InfoPopup : ISample
{
    object ISample.Parameter() =>
        new Param
        {
            isCombo = true,
            tableInfoes =
            {
                new(Param.TableType.PackageTable, 101),
                new(Param.TableType.PackageTable, 501),
                new(Param.TableType.PackageTable, 701),
            },
        };
}
