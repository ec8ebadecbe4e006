using Host;

namespace Qel.Patch;

/// <summary>Where bundles come from and where they go.</summary>
[Pending("patches")]
public class Setting
{
    /// <summary>The last bundles of a new player wait for the first battle.</summary>
    public bool IsDynamicBundlePatch { get; set; }
}
