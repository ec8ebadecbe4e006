/*
 * Offers two ways to ask for assets: one loads by path through a pooled async object and a holder
 * named after the loader, the other implements the loader interface and answers with nothing.
 */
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
                // A bundle asset is unwrapped, so the callback gets the object inside; other
                // results go through as they are.
                callback(done.obj is BundleSystem.Asset asset ? asset.obj : done.obj);
                // Returned only after obj has been read.
                done.PushSelf();
            });
            QelResources.At(key).LoadAssetAsync(path, loading);
        }
    }
}

namespace Zanth.Loader
{
    public interface IResourceLoader
    {
        object? LoadAsset2(string path);
        void LoadAssetAsync2(string path, Action<object?> callback);
        void Unload();
    }

    /// <summary>Stands where no assets are wanted: it loads nothing.</summary>
    public class ResourceLoader : IResourceLoader
    {
        /// <summary>
        /// Null at once; the async form never calls its callback.
        /// </summary>
        public object? LoadAsset2(string path) => null;
        public void LoadAssetAsync2(string path, Action<object?> callback) { }
        public void Unload() { }
    }
}
