// What tools that make packs keep about them. The game itself reads none of it.

public enum BuildPlatform { WebPlayer, Standalones, IOS, Android, WP8 }

/// <summary>
/// Options for building and fetching packs, with the values that hold until a tool sets others.
/// </summary>
public class QelBMConfiger
{
    public bool compress_ = true;
    public bool deterministicBundle_;
    public string bundleSuffix_ = "assetBundle";
    public string bundleOutputPath_ = "";
    public bool useCache_;
    public bool useCRC_;
    public int downloadThreadsCount_ = 1;
    public int downloadRetryTime_ = 2;
}

/// <summary>
/// What is known of a pack's last build. Version, size and change time start at -1, so a new record
/// differs from one that holds a real 0.
/// </summary>
public class QelBundleBuildState
{
    public string bundleName_ = "";
    public int version_ = -1;
    public uint crc_;
    public long size_ = -1;
    public long changeTime_ = -1;
    /// <summary>
    /// Null in a new record, as distinct from an empty array for a build without dependencies.
    /// </summary>
    public string[]? lastBuildDepnedencies_;
}

/// <summary>
/// One pack in a tree. The tree is stored in both directions, in parent_ and childBundles_, so a
/// move has to change both.
/// </summary>
public class QelBundleData
{
    public string name_ = "";
    public List<string> includs_ = [];
    public List<string> dependAssets_ = [];
    public List<string> includeGUIDs_ = [];
    public List<string> dependGUIDs_ = [];
    public bool isSceneBundle_;
    public int priority_;
    public string parent_ = "";
    public List<string> childBundles_ = [];
}

public class QelBundleURLs
{
    public Dictionary<string, string> downloadUrls_ = [];
    public Dictionary<string, string> outputs_ = [];
    public BuildPlatform bundleTarget_ = BuildPlatform.Android;
    public bool useEditorTarget_;
    public bool downloadFromOutput_;
    public bool offlineCache_;
}
