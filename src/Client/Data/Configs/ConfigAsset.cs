using Host;

namespace DesignConfig;

/// <summary>Values that designers set beside the tables. Each config is loaded when it is first asked for; without a file it has its
/// defaults.</summary>
public abstract class ConfigAsset<T> where T : ConfigAsset<T>, new()
{
    const string DIRECTORY = "designconfig";
    static readonly string FILE_NAME = typeof(T).Name.ToLowerInvariant();
    static T? config_;

    static ConfigAsset() => World.OnReset(() => config_ = null);

    public static T Config => config_ ??= DesignConfigLoader.Load<T>(DIRECTORY, FILE_NAME) ?? new T();
}
