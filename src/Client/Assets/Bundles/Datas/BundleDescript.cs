using System.Collections;
using FileSystem;
using Host;
using Qel.Patch;

namespace BundleSystem.Datas;

/// <summary>The catalogue: which pack an asset lies in, and which packs a pack needs.</summary>
public partial class BundleDescript : Document
{
    private const int RecordsPerFrame = 51;

    private static BundleDescript? instance;

    private readonly Dictionary<string, Bundle> mainBundles = [];
    private readonly Dictionary<string, Asset> mainAssets = [];
    private readonly Dictionary<string, Asset> mainScenes = [];
    private Asset[]? assets;
    private Bundle[]? bundles;
    private float fileVersion = 1;
    private string assetTargetPath = "";

    static BundleDescript() => World.OnReset(static () => instance = null);

    public static BundleDescript Instance => instance ??= new();

    /// <summary>For tools that make packs: a catalogue of these packs, whose records get their numbers here.</summary>
    public static BundleDescript Create(string assetTargetPath, Bundle[] bundles)
    {
        Asset[] assets = [.. bundles.SelectMany(static b => b.assets)];
        for (int i = 0; i < bundles.Length; i++) bundles[i].id = i;
        for (int i = 0; i < assets.Length; i++) assets[i].id = i;
        return new() { assetTargetPath = assetTargetPath, bundles = bundles, assets = assets };
    }

    /// <summary>Packs are looked up by exactly the name that is asked for.</summary>
    public bool editorModeSetup { get; set; }

    public List<Bundle> LoadedBundles => [.. (bundles ?? []).Where(static b => b.IsLoaded)];
    public List<Asset> LoadedAssets => [.. (assets ?? []).Where(static a => a.IsLoaded)];

    /// <summary>The name by which an asset is asked for: its path below the project's folder, without ending.</summary>
    public string MakeResourceKey(string path)
    {
        string plain = BeforeDot(path);
        return plain.Contains(assetTargetPath, StringComparison.Ordinal) ? plain[assetTargetPath.Length..] : path;
    }

    /// <summary>What follows the last slash; without the ending, unless it is built-in content.</summary>
    public static string PathToName(string path, eResourceAt at)
    {
        string name = path[(path.LastIndexOf('/') + 1)..];
        return at == eResourceAt.resources ? name : BeforeDot(name);
    }

    /// <summary>Tells every pack where its file lies and what the file must be like, some in each frame.</summary>
    public static IEnumerator RematchBundleList(BundleList list, Setting setting)
    {
        int handled = 0;
        foreach (var record in list.records.Values)
        {
            if (Instance.mainBundles.TryGetValue(BeforeDot(record.path), out var bundle))
            {
                bundle.fullPath = setting.CombineBundlePath(record);
                bundle.crc = record.crc;
                bundle.size = record.size;
            }
            if (++handled % RecordsPerFrame == 0) yield return null;
        }
    }

    private static string BeforeDot(string path) => path.IndexOf('.') is >= 0 and var dot ? path[..dot] : path;
}
