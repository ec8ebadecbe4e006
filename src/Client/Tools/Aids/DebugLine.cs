using System.Numerics;
using Host;

/// <summary>A line that ends by itself.</summary>
public sealed class DebugLine : Component
{
    private float left;

    public static DebugLine Show(IEnumerable<Vector3> points, Color color, float seconds)
    {
        var owner = new SceneObject(nameof(DebugLine));
        var line = owner.AddComponent<LineRenderer>();
        line.Points.AddRange(points);
        (line.Width, line.Tint) = (0.08f, color);
        var shown = owner.AddComponent<DebugLine>();
        shown.left = seconds;
        return shown;
    }

    protected override void OnFrame()
    {
        if (left < 0) Destroy(SceneObject);
        left -= Clock.UnscaledDelta;
    }
}
