using Host;

public enum eBundleLoadType
{
    UseOrignal,
    /// <summary>A new copy for each request.</summary>
    ReturnClone,
}

public readonly record struct BundleLoadData(string path_, eBundleLoadType type_, Action<object?>? loadComplate_);

/// <summary>The one object of a pack that was loaded by its file's path; nothing when that failed.</summary>
public class AssetBundleInfo
{
    private object? bundleObj_;
    private bool dontDestroy_;

    public AssetBundleInfo(object? bundleObj)
    {
        bundleObj_ = bundleObj;
        if (bundleObj is SceneObject template) template.ResetShader();
    }

    /// <summary>The pack stays when the scene changes.</summary>
    public bool DontDestroy => dontDestroy_;

    public void SetDontDestroy() => dontDestroy_ = true;

    public object? GetResource(eBundleLoadType type)
    {
        if (type != eBundleLoadType.ReturnClone || bundleObj_ is not SceneObject template) return bundleObj_;
        var copy = template.Copy();
        copy.ResetShader();
        return copy;
    }

    public void Terminate()
    {
        if (dontDestroy_) return;
        HostObject.DestroyNow(bundleObj_ as HostObject);
        bundleObj_ = null;
    }
}
