using System.Numerics;
using Host;

public partial class Glint
{
    private const string OwnSize = "custom_effects";

    private readonly List<Transform> customTransforms_ = [];
    private bool isCompleteListupCustoms_;

    /// <summary>The size of the whole, with everything counted in.</summary>
    public float Scale { get; private set; } = 1;

    public void SetScaleCustom(float scale)
    {
        transform.LocalScale = Vector3.One;
        customScale_ = isApplyCustomScale || Layers.Count == 0 ? scale : OwnScale();
        Rescale();
    }

    /// <summary>Makes it that large on the field, whatever the size of what it hangs on.</summary>
    public void SetWorldScale(float scale) =>
        SetScaleCustom(transform.Parent is { WorldScale.Y: > 0 } holder ? scale / holder.WorldScale.Y : scale);

    /// <summary>Notes once which parts keep their size whatever the effect's own is.</summary>
    public void ListUpCustomEffects()
    {
        if (isCompleteListupCustoms_) return;
        isCompleteListupCustoms_ = true;
        foreach (var child in transform.Children)
            if (child.Name.Contains(OwnSize, StringComparison.Ordinal)) customTransforms_.Add(child);
    }

    private void Rescale()
    {
        Scale = baseScale_ * customScale_;
        var all = Layers;
        for (int i = 0; i < all.Count; i++) all[i].Scale(Scale);
        if (customTransforms_.Count == 0) return;
        var inverse = Inverse(transform.WorldScale);
        foreach (var part in customTransforms_) part.LocalScale = inverse;
    }

    /// <summary>Makes up for the size of what the effect hangs on.</summary>
    private float OwnScale()
    {
        var inverse = Inverse(transform.WorldScale);
        return (inverse.X + inverse.Y + inverse.Z) / 3;
    }

    private static Vector3 Inverse(Vector3 v)
    {
        return new(One(v.X), One(v.Y), One(v.Z));
        static float One(float x) => x == 0 ? 1_000_000 : 1 / x;
    }
}
