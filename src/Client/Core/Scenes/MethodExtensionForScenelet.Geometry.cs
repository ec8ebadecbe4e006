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

    public static float Min(this Vector3 v) => MathF.Min(v.X, MathF.Min(v.Y, v.Z));
    public static float Max(this Vector3 v) => MathF.Max(v.X, MathF.Max(v.Y, v.Z));

    private static (Vector2, Vector2) At(float x, float y) => (new(x, y), new(x, y));
}
