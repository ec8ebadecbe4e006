/*
 * Holds the texts that identify a build and joins two of them for display.
 */
namespace DesignConfig;

public sealed class VersionConfig : ConfigAsset<VersionConfig>
{
    public string bundleVersion = "";
    public string buildDateTime = "";
    public string pimServiceID = "";
    public string internalVersion = "";

    /// <summary>
    /// With application version 1.2 and bundleVersion 34 this reads 1.2(34).
    /// </summary>
    public static string FullVersion => $"{ApplicationEX.Version}({Config.bundleVersion})";
}
