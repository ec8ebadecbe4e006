using System.Numerics;
using Host;
using Rendering;

/// <summary>How a unit lights up that is hit, and from where it is struck.</summary>
public readonly record struct HitFlash(Vector3 HitPoint, Color HitColor, HitMethodType.Type HitMethodType)
{
    /// <summary>As when no clip says otherwise.</summary>
    public static HitFlash At(Vector3 point) => new(point, ClipEvent.DefaultHitColor, default);
}
