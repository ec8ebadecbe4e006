namespace DesignConfig;

public sealed class VersionConfig : ConfigAsset<VersionConfig>
{
    public string bundleVersion = "";
    public string buildDateTime = "";
    public string pimServiceID = "";
    public string internalVersion = "";

    public static string FullVersion => $"{ApplicationEX.Version}({Config.bundleVersion})";
}

public sealed class UnitValue
{
    public int unitIndex_;
    public float value_;
}
