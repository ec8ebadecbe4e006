using Host;

/// <summary>Shows all images of a part in grey, as something that can't be used, and in their colours again.</summary>
public class uGrayScale : QelScenelet
{
    [Set] public Material? grayMaterial_;
    [Set] public Material? defaultMaterial_;

    private Image[]? images_;

    /// <param name="isActive">In colours.</param>
    /// <param name="isParents">The images of the parent belong to it too; what the first call says stays.</param>
    public void Init(bool isActive, bool isParents)
    {
        var top = isParents && Transform.Parent is { } parent ? parent.SceneObject : SceneObject;
        images_ ??= top.GetComponentsInChildren<Image>(includeInactive: true);
        if (grayMaterial_ == null) grayMaterial_ = ResourcesManager.LoadMaterial(UIMaterials.Gray);
        if (defaultMaterial_ == null) defaultMaterial_ = ResourcesManager.LoadMaterial(UIMaterials.Default);
        var (from, to) = isActive ? (grayMaterial_, defaultMaterial_) : (defaultMaterial_, grayMaterial_);
        // Others have a look of their own.
        foreach (var image in images_)
            if (image != null && (image.Material == null || image.Material == from)) image.Material = to;
    }
}
