/*
 * Stores a rectangle as one corner and a size and works out the other edges on demand, with y
 * growing upwards.
 */
using System.Numerics;

namespace Host;

/// <summary>A rectangle by its lowest corner and its size.</summary>
public readonly record struct Area(float X, float Y, float Width, float Height)
{
    public float Right => X + Width;
    public float Top => Y + Height;
    public Vector2 Center => new(X + Width / 2, Y + Height / 2);
    public Vector2 Position => new(X, Y);
    public Vector2 Size => new(Width, Height);

    public static Area Corners(float left, float bottom, float right, float top) => new(left, bottom, right - left, top - bottom);

    /// <summary>
    /// The left and bottom edges belong to the area, the right and top ones don't, so of two
    /// adjoining areas just one holds a point on their border.
    /// </summary>
    public bool Contains(Vector2 p) => p.X >= X && p.X < Right && p.Y >= Y && p.Y < Top;

    public bool Overlaps(Area o) => X < o.Right && o.X < Right && Y < o.Top && o.Y < Top;

    public Area Shared(Area o)
    {
        // Areas that lie apart give size 0, not a negative one: X 0 to 10 and 20 to 30 give l = 20
        // and max(0, 10 - 20) = 0.
        float l = MathF.Max(X, o.X), b = MathF.Max(Y, o.Y);
        return new(l, b, MathF.Max(0, MathF.Min(Right, o.Right) - l), MathF.Max(0, MathF.Min(Top, o.Top) - b));
    }

    public Area Inset(float by) => new(X + by, Y + by, Width - 2 * by, Height - 2 * by);
}
