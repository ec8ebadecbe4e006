using Host;

namespace BundleSystem;

/// <summary>What a developer may want to see of bundles; this program has no such view, so both answers are always no.</summary>
public partial class BundleOption : Component
{
    [Set] public bool showBundleLoadTime;
    [Set] public bool showLoadedAssets;

    public static BundleOption? instance { get; private set; }

    public static bool IsShowLoadedAssets => false;

    protected override void OnCreated() => instance = this;
}
