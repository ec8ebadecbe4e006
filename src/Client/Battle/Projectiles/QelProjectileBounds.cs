using System.Numerics;
using Host;

/// <summary>An upright box that follows an object and grows with it.</summary>
public struct QelProjectileBounds(Vector3 extent)
{
    /// <summary>Half its size, before the object's scale.</summary>
    public Vector3 extent_ = extent;

    private Transform? t_;

    public void Init(Transform followed) => t_ = followed;

    public readonly bool IsInit() => t_ != null;

    public readonly Vector3 Center => t_!.Position;

    public readonly Bounds WorldBounds => GetWorldBounds(Center);

    public readonly Bounds GetWorldBounds(Vector3 pos) => new(pos, 2 * extent_ * t_!.LocalScale);
}
