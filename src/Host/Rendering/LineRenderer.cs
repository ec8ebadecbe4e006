using System.Numerics;

namespace Host;

/// <summary>A line through points of the world.</summary>
public sealed class LineRenderer : Renderer
{
    [Set] private List<Vector3> points = [];
    [Set] private float width = 0.1f;

    public List<Vector3> Points => points;
    public float Width { get => width; set => width = value; }
}
