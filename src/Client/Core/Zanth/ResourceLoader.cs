namespace Zanth
{
    /// <summary>Loads assets into a holder of its own.</summary>
    public class ResourceLoader(string name)
    {
        public string key { get; } = $"Zanth.ResourceLoader.{name}";

        public void LoadAssetAsync(string path, Action<object?> callback)
        {
            var loading = QelAsync.Pop();
            loading.Set(done =>
            {
                callback(done.obj is BundleSystem.Asset asset ? asset.obj : done.obj);
                done.PushSelf();
            });
            QelResources.At(key).LoadAssetAsync(path, loading);
        }
    }
}

namespace Zanth.Loader
{
    public partial interface IResourceLoader
    {
        void Unload();
    }

    /// <summary>Stands where no assets are wanted: it loads nothing.</summary>
    public partial class ResourceLoader : IResourceLoader
    {
        public void Unload() { }
    }
}
