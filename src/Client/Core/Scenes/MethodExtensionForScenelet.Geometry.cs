using System.Numerics;
using Host;

public static partial class MethodExtensionForScenelet
{
    // Lower and upper anchor of each preset; the ninth leaves them alone.
    private static readonly (Vector2 Min, Vector2 Max)?[] anchors =
    [
        At(0, 1), At(0.5f, 1), At(1, 1),
        At(0, 0.5f), At(0.5f, 0.5f), At(1, 0.5f),
        At(0, 0), At(0.5f, 0), At(1, 0),
        null,
        (new(0, 0), new(0, 1)), (new(1, 0), new(1, 1)), (new(0.5f, 0), new(0.5f, 1)),
        (new(0, 1), new(1, 1)), (new(0, 0.5f), new(1, 0.5f)), (new(0, 0), new(1, 0)),
        (new(0, 0), new(1, 1)),
    ];

    public static void SetAnchor(this UIRect source, eTransformAnchor allign, int offsetX = 0, int offsetY = 0)
    {
        source.AnchoredPosition = new(offsetX, offsetY);
        if ((uint)allign >= anchors.Length || anchors[(int)allign] is not { } anchor) return;
        source.AnchorMin = anchor.Min;
        source.AnchorMax = anchor.Max;
    }

    /// <summary>Whether a corner of the other rectangle lies in this one. One that encloses it has none there.</summary>
    public static bool Contains(this Area rect, Area targetRect) =>
        rect.Contains(targetRect.Position)
        || rect.Contains(new Vector2(targetRect.X, targetRect.Top))
        || rect.Contains(new Vector2(targetRect.Right, targetRect.Y))
        || rect.Contains(new Vector2(targetRect.Right, targetRect.Top));

    /// <summary>The point that a camera shows in the same place as another camera shows the given one.</summary>
    public static Vector3 WorldPointToUI(this Camera fromCamera, Vector3 fromPos, Camera toCamera) =>
        toCamera.ViewportToWorld(fromCamera.WorldToViewport(fromPos));

    public static Vector3 UIWorldTo3DWorldPoint(this Camera fromCamera, Vector3 fromPos, Camera toCamera) =>
        fromCamera.WorldPointToUI(fromPos, toCamera);

    /// <summary>Whether the target is in front of the camera, near enough, and the first thing on the way from the main camera is on its
    /// layer.</summary>
    public static bool CheckLineOfSight(this Camera fromCamera, SceneObject target, int sightlayerMask, float dist)
    {
        var there = target.Transform.Position;
        var way = there - fromCamera.Transform.Position;
        if (Angles.Between(fromCamera.Transform.Forward, way) > fromCamera.FieldOfView || way.LengthSquared() >= dist * dist) return false;
        var main = Camera.Main;
        if (main == null) return false;
        var eye = main.Transform.Position;
        float length = Vector3.Distance(eye, there);
        return length > 0
            && Volume.Cast(new Ray(eye, (there - eye) / length), out var hit, length, sightlayerMask)
            && hit.Volume.SceneObject.Layer == target.Layer;
    }

    public static float Min(this Vector3 v) => MathF.Min(v.X, MathF.Min(v.Y, v.Z));
    public static float Max(this Vector3 v) => MathF.Max(v.X, MathF.Max(v.Y, v.Z));

    /// <summary>Goes so far from the start, at least 0.1, and never past the end.</summary>
    public static Vector3 LerpByDistance(this Vector3 start, Vector3 end, float dist)
    {
        float distance = Vector3.Distance(start, end);
        return distance == 0 ? start : start + (end - start) * (MathF.Min(distance, MathF.Max(dist, 0.1f)) / distance);
    }

    public static Vector3 LerpByDistancePercent(this Vector3 start, Vector3 end, float percent) => start + (end - start) * percent;

    private static (Vector2, Vector2) At(float x, float y) => (new(x, y), new(x, y));
}
