using Host;

/// <summary>A named holder of loaded assets; they go when it is unloaded.</summary>
[Pending("loading assets out of bundles")]
public class QelResources
{
    private static readonly Dictionary<string, QelResources> resources = [];

    public string name { get; set; } = "";

    /// <summary>The holder survives scene changes.</summary>
    public bool DontDestroyContainer { get; set; }

    public static QelResources At(string name)
    {
        if (!resources.TryGetValue(name, out var found)) resources[name] = found = new() { name = name };
        return found;
    }

    [Pending("loading assets out of bundles")]
    public static void UnloadAll(bool releaseDontDestroy) => Pending.Note();

    [Pending("loading assets out of bundles")]
    public void Unload() => Pending.Note();

    public Batch CreateBatch() => new();

    [Pending("loading assets out of bundles")]
    public BundleSystem.Asset LoadAsset(string path) => new() { name = path, obj = BuiltIn.Load<SceneObject>(path) };

    [Pending("loading assets out of bundles")]
    public void LoadAssetAsync(string path, QelAsync? async)
    {
        async?.Complete(LoadAsset(path));
    }

    /// <summary>Ends with a new object under the parent, or as failed.</summary>
    [Pending("loading assets out of bundles")]
    public void CreateAsync(Transform? parent, string path, QelAsync? async)
    {
        var template = LoadAsset(path).obj as SceneObject;
        var made = template == null ? null : template.Copy(parent == null ? null : parent.SceneObject);
        async?.Complete(made, made != null);
    }

    [Pending("loading assets out of bundles")]
    public BundleSystem.Asset? FindScene(string name)
    {
        Pending.Note();
        return null;
    }

    [Pending("loading assets out of bundles")]
    public void LoadSceneAsync(string name, bool additive, QelAsync? async)
    {
        Pending.Note();
        async?.Complete(null, false);
    }

    /// <summary>Several loads with one end.</summary>
    [Pending("loading assets out of bundles")]
    public class Batch
    {
        [Pending("loading assets out of bundles")]
        public void AddBundle(string path) => Pending.Note();

        [Pending("loading assets out of bundles")]
        public void ExcuteAsync(QelAsync? async)
        {
            Pending.Note();
            async?.Complete(null);
        }
    }
}
