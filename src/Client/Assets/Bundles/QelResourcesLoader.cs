using System.Collections;
using BundleSystem;
using DesignConfig;
using Host;

/// <summary>Advances every load by one step a frame, in the order in which they were asked for.</summary>
public partial class QelResourcesLoader : QelScenelet
{
    private static QelResourcesLoader? loader;

    private readonly Queue<IEnumerator> queue = new();
    private readonly List<IEnumerator> held = new(100);
    private Dictionary<string, SpriteAtlas>? spriteAtlasDic_;

    static QelResourcesLoader() => World.OnReset(static () => loader = null);

    public Dictionary<string, SpriteAtlas> SpriteAtlasDic => spriteAtlasDic_ ??= [];

    public static void Setup(SceneObject owner) => loader = owner.AddComponent<QelResourcesLoader>();

    /// <summary>The handle gets the record, within the call when it is loaded already.</summary>
    public static void LoadAsync(BaseResource resource, QelAsync? async)
    {
        if (resource.IsLoaded) async?.Complete(resource);
        else Enqueue(new LoadInfo(resource, async));
    }

    /// <summary>The handle ends with the last of them and gets no object.</summary>
    public static void LoadAsync(List<BaseResource> resources, QelAsync? async)
    {
        if (resources.Count == 0)
        {
            async?.Complete(null);
            return;
        }
        async?.UseMultiComplete(resources.Count);
        foreach (var resource in resources) Enqueue(new LoadInfo(resource, async));
    }

    /// <summary>The handle gets a new object under the parent.</summary>
    public static void CreateAsync(Transform? parent, Asset asset, QelAsync? async)
    {
        var info = new LoadInfo(asset, async, parent, true);
        if (asset.IsLoaded) End(info);
        else Enqueue(info);
    }

    /// <summary>Drops every load that waits; their handles never end.</summary>
    public void Clear()
    {
        queue.Clear();
        held.Clear();
        spriteAtlasDic_?.Clear();
    }

    protected override IEnumerator OnStartTask()
    {
        while (true)
        {
            Advance();
            yield return null;
        }
    }

    protected override void OnEnabled() => SpriteAtlas.Requested += RequestAtlas;
    protected override void OnDisabled() => SpriteAtlas.Requested -= RequestAtlas;

    private static void Enqueue(LoadInfo info)
    {
        if (loader == null)
        {
            QelDebug.LogError("Nothing loads assets yet.");
            info.async?.Complete(null, false);
            return;
        }
        loader.queue.Enqueue(info.async is null ? CoLoadSilently(info) : CoLoad(info, info.async));
    }

    // What is asked for meanwhile has its first step in the same frame.
    private void Advance()
    {
        while (queue.TryDequeue(out var load))
        {
            try
            {
                if (load.MoveNext()) held.Add(load);
            }
            catch (Exception e) { Log.Exception(e, this); }
        }
        foreach (var load in held) queue.Enqueue(load);
        held.Clear();
    }

    /// <summary>Brings an atlas that an image waits for.</summary>
    public void RequestAtlas(string atlasName, Action<SpriteAtlas> callback)
    {
        string folder = atlasName.Contains("icon_", StringComparison.Ordinal)
            ? $"/icons/{GlobalDataConfig.Config.resourceLocalizeType_}/"
            : "/";
        string path = "spriteatlas" + folder + atlasName;
        QelResources.At("spriteatlas").LoadAssetAsync(path, loaded =>
        {
            if (loaded is not SpriteAtlas atlas)
            {
                QelDebug.LogError("Failed Load spriteatlas is null : " + path);
                return;
            }
            callback(atlas);
            QelDebug.Log($"Successe spriteatlas is: {path} spritecount {atlas.SpriteCount}");
        });
    }
}
