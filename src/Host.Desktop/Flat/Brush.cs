/*
 * Turns rectangles in an element's units into textured, coloured corners in pixels, cuts them to
 * the mask and hands them to the batch. Rectangle chooses the path: Shaped if a corner is bent or
 * the colours run sideways, Straight if the transform neither turns nor skews, else four
 * transformed corners. The first and last go through Quad, which cuts a polygon side by side,
 * while Straight cuts by shares of width and height. The fields are read at the time of each call,
 * so they must be set before drawing.
 */
using System.Numerics;
using Host.Desktop.Graphics;

namespace Host.Desktop.Flat;

/// <summary>
/// Draws rectangles of one element: placed, coloured, cut to the element's mask. Cutting here, on
/// the processor, keeps all elements in one draw call.
/// </summary>
internal ref struct Brush(QuadBatch batch, uint texture, float textureWidth, float textureHeight)
{
    /// <summary>From the element's units to pixels, with y down.</summary>
    public Matrix3x2 ToPixels = Matrix3x2.Identity;
    /// <summary>Visible pixels: left, top, right, bottom.</summary>
    public Vector4 Mask = new(float.NegativeInfinity, float.NegativeInfinity, float.PositiveInfinity, float.PositiveInfinity);
    /// <summary>Colours at the upper and lower end of this height.</summary>
    public Color Upper = Color.White, Lower = Color.White;
    /// <summary>
    /// In the element's units, y up: Upper belongs to Top and Lower to Bottom. Together with Left
    /// and Right they also span the area over which Bend fades.
    /// </summary>
    public float Top = 1, Bottom = 0;
    /// <summary>The colours change between these places, from left to right.</summary>
    public bool Sideways;
    public float Left = 0, Right = 1;
    /// <summary>One corner of the element is moved; all of it goes along as far as it is near.</summary>
    public Vector2 Bend, BentCorner;
    public float Additive;
    public uint Grey;
    public float Depth;

    private readonly uint texture = texture;

    /// <summary>A rectangle in the element's units, y up, and its part of the texture in pixels, y down.</summary>
    public readonly void Rectangle(float left, float bottom, float right, float top, float u0, float v0, float u1, float v1)
    {
        // Slices without a border have no width or height and end here.
        if (right <= left || top <= bottom) return;
        // Both cases need values that differ between left and right, while the paths below hold
        // one colour for each horizontal edge.
        if (Bend != default || Sideways && Upper != Lower) { Shaped(left, bottom, right, top, u0, v0, u1, v1); return; }
        // Taken at the rectangle's own edges, so a letter or slice gets just its part of the
        // change: from 0 to 10, a rectangle between 2 and 6 runs from share .2 to .6.
        uint above = ColourAt(top), below = ColourAt(bottom);
        float ku = 1 / textureWidth, kv = 1 / textureHeight;
        (u0, u1, v0, v1) = (u0 * ku, u1 * ku, v0 * kv, v1 * kv);
        if (ToPixels.M12 == 0 && ToPixels.M21 == 0) { Straight(left, bottom, right, top, u0, v0, u1, v1, above, below); return; }
        Quad(new(Vector2.Transform(new(left, top), ToPixels), new(u0, v0), above, Grey, Depth),
            new(Vector2.Transform(new(right, top), ToPixels), new(u1, v0), above, Grey, Depth),
            new(Vector2.Transform(new(right, bottom), ToPixels), new(u1, v1), below, Grey, Depth),
            new(Vector2.Transform(new(left, bottom), ToPixels), new(u0, v1), below, Grey, Depth));
    }

    private readonly void Shaped(float left, float bottom, float right, float top, float u0, float v0, float u1, float v1) =>
        Quad(At(left, top, u0, v0), At(right, top, u1, v0), At(right, bottom, u1, v1), At(left, bottom, u0, v1));

    private readonly Corner At(float x, float y, float u, float v)
    {
        // Shares of the element, y up; an element without extent yields 0 instead of a division by
        // zero.
        float across = Right > Left ? (x - Left) / (Right - Left) : 0, up = Top > Bottom ? (y - Bottom) / (Top - Bottom) : 0;
        // The weight is 1 at the bent corner and 0 at the two sides opposite. With BentCorner (1,
        // 1) the middle moves by a quarter of Bend. It depends on the place alone, so neighbouring
        // slices stay joined.
        float near = (1 - MathF.Abs(BentCorner.X - across)) * (1 - MathF.Abs(BentCorner.Y - up));
        uint colour = Sideways ? QuadBatch.Pack(Color.Lerp(Upper, Lower, across), Additive) : ColourAt(y);
        return new(Vector2.Transform(new Vector2(x, y) + Bend * near, ToPixels), Uv(u, v), colour, Grey, Depth);
    }

    /// <summary>A place of the texture, from pixels to parts of its size.</summary>
    public readonly Vector2 Uv(float x, float y) => new(x / textureWidth, y / textureHeight);

    /// <summary>A turned picture around a point in the element's units, in the brush's upper colour.</summary>
    public readonly void Turned(Vector2 center, Vector2 size, float turn, Cell cell)
    {
        var (sin, cos) = MathF.SinCos(turn);
        // Half the picture's sides, turned by radians, counterclockwise while y is up.
        Vector2 x = new Vector2(cos, sin) * (size.X / 2), y = new Vector2(-sin, cos) * (size.Y / 2);
        uint colour = QuadBatch.Pack(Upper, Additive);
        Quad(new(Vector2.Transform(center - x + y, ToPixels), Uv(cell.X, cell.Y), colour, Grey), new(Vector2.Transform(center + x + y, ToPixels), Uv(cell.X + cell.Width, cell.Y), colour, Grey),
            new(Vector2.Transform(center + x - y, ToPixels), Uv(cell.X + cell.Width, cell.Y + cell.Height), colour, Grey), new(Vector2.Transform(center - x - y, ToPixels), Uv(cell.X, cell.Y + cell.Height), colour, Grey));
    }

    /// <summary>Any four corners in pixels.</summary>
    public readonly void Quad(in Corner a, in Corner b, in Corner c, in Corner d)
    {
        var low = Vector3.Min(Vector3.Min(a.At, b.At), Vector3.Min(c.At, d.At));
        var high = Vector3.Max(Vector3.Max(a.At, b.At), Vector3.Max(c.At, d.At));
        if (high.X <= Mask.X || high.Y <= Mask.Y || low.X >= Mask.Z || low.Y >= Mask.W) return;
        if (low.X >= Mask.X && low.Y >= Mask.Y && high.X <= Mask.Z && high.Y <= Mask.W) { batch.Add(texture, a, b, c, d); return; }
        // A cut adds at most one corner to a convex shape, so four cuts make eight of four at
        // most.
        Span<Corner> from = stackalloc Corner[12], to = stackalloc Corner[12];
        (from[0], from[1], from[2], from[3]) = (a, b, c, d);
        // The buffers swap roles at each cut. The number of cuts must stay even, or the result
        // wouldn't end up in the one read below.
        int count = Cut(from, 4, to, 0, Mask.X, 1);
        count = Cut(to, count, from, 0, Mask.Z, -1);
        count = Cut(from, count, to, 1, Mask.Y, 1);
        count = Cut(to, count, from, 1, Mask.W, -1);
        // A fan around the first corner, two triangles to a quad. Five corners give 0 1 2 3 and 0
        // 3 4 4, the last repeated; fewer than three give nothing.
        for (int i = 1; i + 1 < count; i += 2) batch.Add(texture, from[0], from[i], from[i + 1], from[Math.Min(i + 2, count - 1)]);
    }

    private readonly void Straight(float left, float bottom, float right, float top, float u0, float v0, float u1, float v1, uint above, uint below)
    {
        float x0 = left * ToPixels.M11 + ToPixels.M31, x1 = right * ToPixels.M11 + ToPixels.M31;
        float y0 = top * ToPixels.M22 + ToPixels.M32, y1 = bottom * ToPixels.M22 + ToPixels.M32;
        // A mirroring transform reverses the edges. Texture places and colours are swapped along,
        // so the picture stays mirrored while the shares below can count on rising coordinates.
        if (x1 < x0) (x0, x1, u0, u1) = (x1, x0, u1, u0);
        if (y1 < y0) (y0, y1, v0, v1, above, below) = (y1, y0, v1, v0, below, above);
        if (x1 <= Mask.X || y1 <= Mask.Y || x0 >= Mask.Z || y0 >= Mask.W) return;
        if (x0 < Mask.X || y0 < Mask.Y || x1 > Mask.Z || y1 > Mask.W)
        {
            // The visible part as shares: from 10 to 30 with a mask from 15 to 25, a is .25 and b
            // .75. Infinite limits end at 0 and 1.
            float a = MathF.Max(0, (Mask.X - x0) / (x1 - x0)), b = MathF.Min(1, (Mask.Z - x0) / (x1 - x0));
            float c = MathF.Max(0, (Mask.Y - y0) / (y1 - y0)), d = MathF.Min(1, (Mask.W - y0) / (y1 - y0));
            (x0, x1, u0, u1) = (x0 + (x1 - x0) * a, x0 + (x1 - x0) * b, u0 + (u1 - u0) * a, u0 + (u1 - u0) * b);
            (y0, y1, v0, v1) = (y0 + (y1 - y0) * c, y0 + (y1 - y0) * d, v0 + (v1 - v0) * c, v0 + (v1 - v0) * d);
            // Both are mixed from the old pair before either is assigned, so the gradient stays
            // where it was before the cut.
            if (above != below) (above, below) = (Mix(above, below, c), Mix(above, below, d));
        }
        batch.Add(texture, new(new(x0, y0), new(u0, v0), above, Grey, Depth), new(new(x1, y0), new(u1, v0), above, Grey, Depth),
            new(new(x1, y1), new(u1, v1), below, Grey, Depth), new(new(x0, y1), new(u0, v1), below, Grey, Depth));
    }

    public readonly uint ColourAt(float y)
    {
        if (Upper == Lower || Top <= Bottom) return QuadBatch.Pack(Upper, Additive);
        return QuadBatch.Pack(Color.Lerp(Lower, Upper, (y - Bottom) / (Top - Bottom)), Additive);
    }

    // Keeps the corners on one side of a line parallel to an axis.
    private static int Cut(ReadOnlySpan<Corner> from, int count, Span<Corner> to, int axis, float limit, int side)
    {
        int kept = 0;
        // Nothing to cut, but the corners must still be copied, as the next cut reads the other
        // buffer.
        if (float.IsInfinity(limit)) { from[..count].CopyTo(to); return count; }
        for (int i = 0; i < count; i++)
        {
            ref readonly Corner a = ref from[i];
            ref readonly Corner b = ref from[(i + 1) % count];
            // Distances from the line, positive on the side that is kept; a corner on the line
            // counts as inside.
            float da = (a.At[axis] - limit) * side, db = (b.At[axis] - limit) * side;
            if (da >= 0) to[kept++] = a;
            if (da < 0 == db < 0) continue;
            // The signs differ here, so the divisor isn't 0. With da 3 and db -1 the crossing lies
            // at .75 of the way.
            float t = da / (da - db);
            to[kept++] = new() { At = Vector3.Lerp(a.At, b.At, t), Uv = Vector2.Lerp(a.Uv, b.Uv, t), Colour = Mix(a.Colour, b.Colour, t), Grey = a.Grey };
        }
        return kept;
    }

    private static uint Mix(uint a, uint b, float t)
    {
        if (a == b) return a;
        uint mixed = 0;
        for (int shift = 0; shift < 32; shift += 8)
        {
            // Each byte is mixed by itself and rounded by the added half: 0 and 255 at .5 give
            // 128. The share must lie within 0 and 1, or a byte would spill into its neighbours.
            float from = a >> shift & 255, to = b >> shift & 255;
            mixed |= (uint)(from + (to - from) * t + .5f) << shift;
        }
        return mixed;
    }
}
