/*
 * Slants the drawn items of a graphic by a shear matrix, so that one edge moves by value_ along
 * itself while the opposite edge stays.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Host;

/// <summary>Pushes one edge of a graphic aside, so that it becomes a parallelogram.</summary>
public class ParallelogramEx : GraphicEffect
{
    public enum Edge { Left, Right, Top, Bottom }

    [Set] public float value_;
    [Set] public Edge edge_ = Edge.Top;

    public override void Change(Graphic graphic, List<DrawItem> items)
    {
        var area = graphic.Rect.Rect;
        // The slopes below divide by both sides.
        if (area.Width <= 0 || area.Height <= 0) return;
        // The other edge stays where it is.
        float across = value_ / area.Height, up = value_ / area.Width;
        // With Top, a height of 50 and a value_ of 10, a point halfway up moves by 5.
        var skew = edge_ switch
        {
            Edge.Top => new Matrix3x2(1, 0, across, 1, -across * area.Y, 0),
            Edge.Bottom => new Matrix3x2(1, 0, -across, 1, across * area.Top, 0),
            Edge.Right => new Matrix3x2(1, up, 0, 1, 0, -up * area.X),
            _ => new Matrix3x2(1, -up, 0, 1, 0, up * area.Right),
        };
        // An unset Place is all zeros and would wipe out the slant if multiplied.
        foreach (ref var item in CollectionsMarshal.AsSpan(items)) item.Place = item.Place == default ? skew : item.Place * skew;
    }
}
