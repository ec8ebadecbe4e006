using Host;
using Qel.Helpers;

/// <summary>An offer of energy for some minutes. No package on sale is of this kind.</summary>
[Template("package/kor/cocoa/cocoa")]
public class uPackageContents_Energy : PackagePanel<uPackageItem_energy>;

public class uPackageItem_energy : TimedPackageItem
{
    protected override void SetPeroid() =>
        period_.text = Left > TimeSpan.Zero ? TimeHelper.GetLeftText(Left) : "";
}
