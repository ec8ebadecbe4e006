using BundleSystem;
using BundleSystem.Datas;
using Host;

/// <summary>
/// Loads assets, scenes and packs by path for one part of the game and keeps their packs loaded until it is
/// unloaded. Every scene change unloads all containers but those that are to stay.
/// </summary>
public partial class QelResources
{
    private static readonly Dictionary<string, QelResources> resources = [];

    private readonly Dictionary<int, Bundle> refBundles = [];
    private int objectReferenceCount;

    static QelResources() => World.OnReset(resources.Clear);

    public string name { get; set; } = "";

    /// <summary>The container survives scene changes.</summary>
    public bool DontDestroyContainer { get; set; }

    public static QelResources At(string name)
    {
        if (!resources.TryGetValue(name, out var found)) resources[name] = found = new() { name = name };
        return found;
    }

    public static void UnloadAll(bool releaseDontDestroy)
    {
        foreach (var container in resources.Values.ToArray()) container.Unload(releaseDontDestroy);
        ShowLoadedAssets();
    }

    public static void ShowLoadedAssets()
    {
        if (!BundleOption.IsShowLoadedAssets) return;
        foreach (var bundle in BundleDescript.Instance.LoadedBundles) QelDebug.Log("bundle : " + bundle.path);
        foreach (var asset in BundleDescript.Instance.LoadedAssets) QelDebug.Log("asset : " + asset.path);
    }

    public Asset? FindAsset(string path) => BundleDescript.FindAsset(path);

    public Asset? FindScene(string name) => BundleDescript.FindScene(name);

    /// <summary>Loads within the call; the record has no object when there is none of that path.</summary>
    public Asset LoadAsset(string path)
    {
        if (FindAsset(path) is not { } asset) return new();
        AddRefBundle(asset.bundle);
        asset.LoadImmediately();
        return asset;
    }

    public void LoadAssetAsync(string path) => LoadAssetAsync(path, (QelAsync?)null);

    /// <summary>The handle gets the record.</summary>
    public void LoadAssetAsync(string path, QelAsync? async)
    {
        var asset = FindAsset(path);
        AddRefBundle(asset?.bundle);
        Start(asset, async);
    }

    /// <summary>The function gets the loaded object, or nothing.</summary>
    public void LoadAssetAsync(string path, Action<object?>? complete)
    {
        var async = QelAsync.Pop();
        async.Set(complete, OnCompleteLoadAssetAsync);
        LoadAssetAsync(path, async);
    }

    public void LoadSceneAsync(string name, bool additive, QelAsync? async)
    {
        var scene = FindScene(name);
        if (scene is not null) scene.additiveScene = additive;
        AddRefBundle(scene?.bundle);
        Start(scene, async);
    }

    /// <summary>Ends with a new object under the parent, or as failed.</summary>
    public void CreateAsync(Transform? parent, string path, QelAsync? async)
    {
        var asset = FindAsset(path);
        AddRefBundle(asset?.bundle);
        if (asset is null) async?.Complete(null, false);
        else QelResourcesLoader.CreateAsync(parent, asset, async);
    }

    public Batch CreateBatch() => new(this);

    /// <summary>One reference on each pack, however much of it is used.</summary>
    public bool AddRefBundle(Bundle? bundle)
    {
        if (bundle is null || !refBundles.TryAdd(bundle.id, bundle)) return false;
        bundle.IncreaseRef();
        return true;
    }

    public void Unload() => Unload(false);

    public void Unload(bool releaseDontDestroy)
    {
        if (DontDestroyContainer && !releaseDontDestroy) return;
        var left = refBundles.Values.ToArray();
        refBundles.Clear();
        objectReferenceCount = 0;
        foreach (var bundle in left) bundle.DecreaseRef();
    }

    public void IncObjectReference() => objectReferenceCount++;

    /// <summary>The last user who leaves unloads the container.</summary>
    public void DecObjectReference()
    {
        objectReferenceCount--;
        if (objectReferenceCount == 0) Unload(false);
        else if (objectReferenceCount < 0) QelDebug.LogError("QelResource ObjectReference Count Failed : " + name);
    }

    private static void Start(BaseResource? resource, QelAsync? async)
    {
        if (resource is null) async?.Complete(null, false);
        else QelResourcesLoader.LoadAsync(resource, async);
    }

    private static void OnCompleteLoadAssetAsync(QelAsync async)
    {
        var complete = async.userData as Action<object?>;
        object? loaded = (async.obj as Asset)?.obj;
        async.PushSelf();
        complete?.Invoke(loaded);
    }
}
