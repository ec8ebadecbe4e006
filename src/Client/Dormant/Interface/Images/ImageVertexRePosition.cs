using System.Numerics;
using System.Runtime.InteropServices;
using Host;

/// <summary>Moves one corner of an image.</summary>
public class ImageVertexRePosition : GraphicEffect
{
    // Lower right, upper right, upper left, lower left.
    private static readonly Vector2[] corners = [new(1, 0), new(1, 1), new(0, 1), new(0, 0)];

    [Set] public Vector2 value_;
    [Set] public int vertexIndex_;

    public override void Change(Graphic graphic, List<DrawItem> items)
    {
        if ((uint)vertexIndex_ >= corners.Length) return;
        foreach (ref var item in CollectionsMarshal.AsSpan(items)) (item.Bend, item.BentCorner) = (value_, corners[vertexIndex_]);
    }
}
