/*
 * Adds a second pair of loading calls to the interface. In this loader LoadAsset2 returns null and
 * LoadAssetAsync2 does not invoke its callback.
 */
namespace Zanth.Loader;

public partial interface IResourceLoader
{
    object? LoadAsset2(string path);
    void LoadAssetAsync2(string path, Action<object?> callback);
}

public partial class ResourceLoader
{
    public object? LoadAsset2(string path) => null;
    public void LoadAssetAsync2(string path, Action<object?> callback) { }
}
