using BundleSystem.Datas;
using Host;

namespace Qel.Patch;

/// <summary>Where packs come from and where each of them lies on the device.</summary>
public class Setting
{
    private const string CatalogueFile = "/bundledescript.ab";

    private readonly Dictionary<eBundleGroup, BundleGroupPath> groupPaths = new()
    {
        [eBundleGroup.StepZero] = new("etc2/g0", "g0"),
        [eBundleGroup.StepOne] = new("etc2/g1", "g1"),
        [eBundleGroup.StepTwo] = new("etc2/g2", "g2"),
        [eBundleGroup.StepThree] = new("etc2/g3", "g3"),
        [eBundleGroup.Voice_Kor] = new("g4", "g4"),
        [eBundleGroup.Voice_Eng] = new("g5", "g5"),
        [eBundleGroup.Voice_Jpn] = new("g6", "g6"),
    };

    public string testBundleFolderName = "devtestbundle001";
    public UseBundleType useBundleType = Source;
    private eTextureType textureType_ = eTextureType.ASTC;
    private bool? asksBeforeDownload;

    public enum UseBundleType
    {
        PatchBundle = 1,
        LocalBundle = 2,
        ToastBundle = 6,
        WWWTestBundle = 7,
        WWWAzureTestBundle = 8,
    }

    public enum eTextureType { ASTC, ETC2, ETC1 }

    /// <summary>What a front begins with. The address of a web server is <see cref="ServerHosts.DevelopmentPatches"/>, that of a
    /// download service <see cref="DownloadKit.Server"/>.</summary>
    public static UseBundleType Source { get; set; } = UseBundleType.PatchBundle;

    public eTextureType TextureType { get => textureType_; set => textureType_ = value; }

    /// <summary>What the names of packs are appended to.</summary>
    public string BundleUrl { get; set; } = "";

    /// <summary>The folder on the device that holds the folders of the download groups.</summary>
    public string BundleRootPath { get; set; } = "";

    /// <summary>The player must agree to a download. The game's own packs are only copied, so nobody is asked.</summary>
    public bool AsksBeforeDownload
    {
        get => asksBeforeDownload ?? !BundleUrl.StartsWith(GlobalVariable.filePrefix_, StringComparison.Ordinal);
        set => asksBeforeDownload = value;
    }

    /// <summary>The last packs of a new player wait for the first battle.</summary>
    public bool IsDynamicBundlePatch { get; set; }

    public static bool IsUseBundle => true;

    /// <summary>The pack with the catalogue and the list of all packs.</summary>
    public string bundleDescript => GetGroupPath(eBundleGroup.StepZero) + CatalogueFile;

    public void Setup()
    {
        BundleUrl = MakeBundleUrl();
        BundleRootPath = Folders.Persistent;
    }

    public string MakeBundleUrl() => useBundleType switch
    {
        UseBundleType.WWWTestBundle => TestUrl(GlobalVariable.testBundlePatchServer_),
        UseBundleType.WWWAzureTestBundle => TestUrl(GlobalVariable.azurePatchServer_),
        _ => GlobalVariable.filePrefix_ + GlobalVariable.localBundlePath_ + "/",
    };

    public string GetGroupPath(eBundleGroup group) => groupPaths.TryGetValue(group, out var path) ? path.GetPath(textureType_) : "";

    public string CombineBundleRootPath(string fileName) => Path.Combine(BundleRootPath, fileName);

    public string CombineBundlePath(BundleList.Record record) =>
        FindBundlePath(record) ?? throw new InvalidDataException($"The pack '{record.path}' would lie outside its folder.");

    /// <summary>Where a pack lies. The name comes from a server; nothing when it leads out of the folder.</summary>
    public string? FindBundlePath(BundleList.Record record) =>
        SafePath.Below(Path.Combine(BundleRootPath, GetGroupPath((eBundleGroup)record.group)), record.path);

    public void ChangeBundleRootPath(string path) => BundleRootPath = path;

    private string TestUrl(string host) => $"{host}/{testBundleFolderName}/{ApplicationEX.LibraryPlatform}/";
}
