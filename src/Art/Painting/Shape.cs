/*
 * Builds signed distance functions and joins them into larger ones. A factory works out its
 * constants once and returns a closure that runs per point, so costly steps belong ahead of the
 * lambda. Combinators wrap other shapes: Turn and Move change the point before they pass it on,
 * while Grow and Edge change the distance that comes back. Joined shapes keep the right sign, but
 * their value can be a mere bound on the true distance, which shows when they are grown far.
 */
using System.Numerics;

namespace Art.Painting;

/// <summary>The distance from a point to a shape's edge, negative inside. y runs downwards.</summary>
internal delegate float Shape(Vector2 p);

/// <summary>Everything painted is made of these.</summary>
internal static class Shapes
{
    public static Shape Circle(float x, float y, float radius) => p => (p - new Vector2(x, y)).Length() - radius;

    public static Shape Ellipse(float x, float y, float rx, float ry, float turn = 0)
    {
        (float sin, float cos) = MathF.SinCos(turn * Curve.Degree);
        Vector2 centre = new(x, y), r = new(rx, ry);
        return p =>
        {
            p -= centre;
            // Turning the point back is the same as turning the ellipse forward, clockwise to the
            // eye because y runs downwards.
            p = new(p.X * cos + p.Y * sin, -p.X * sin + p.Y * cos);
            float length = (p / r).Length(), slope = (p / (r * r)).Length();
            // Exact on the axes and an estimate elsewhere. With rx 10, ry 5 and a point 20 to the
            // right, length is 2 and slope .2, so 2 * 1 / .2 = 10. At the centre slope is 0, and
            // the shorter radius answers in place of 0 / 0.
            return slope < 1e-6f ? -MathF.Min(rx, ry) : length * (length - 1) / slope;
        };
    }

    public static Shape Box(float x, float y, float halfWidth, float halfHeight, float round = 0)
    {
        Vector2 centre = new(x, y), inner = new(halfWidth - round, halfHeight - round);
        return p =>
        {
            Vector2 q = Vector2.Abs(p - centre) - inner;
            // The first term counts outside, the second inside. With half sizes 10 and 5, no
            // rounding and a point (13, 9) from the centre, q is (3, 4) and the distance 5. As
            // inner was shrunk by round, taking round off here keeps the outer size.
            return Vector2.Max(q, Vector2.Zero).Length() + MathF.Min(MathF.Max(q.X, q.Y), 0) - round;
        };
    }

    /// <summary>A thick line; with a second radius it tapers.</summary>
    public static Shape Line(float ax, float ay, float bx, float by, float radius, float? endRadius = null)
    {
        Vector2 a = new(ax, ay), along = new Vector2(bx, by) - a;
        // length holds the squared length, which is what t is divided by. Its floor lets a line
        // whose ends coincide become a circle instead of dividing by zero.
        float end = endRadius ?? radius, length = MathF.Max(along.LengthSquared(), 1e-9f);
        return p =>
        {
            float t = Curve.Saturate(Vector2.Dot(p - a, along) / length);
            return (p - a - along * t).Length() - float.Lerp(radius, end, t);
        };
    }

    /// <summary>x and y of each corner by turns.</summary>
    public static Shape Polygon(float round, params float[] xy)
    {
        var corners = new Vector2[xy.Length / 2];
        for (int i = 0; i < corners.Length; i++) corners[i] = new(xy[i * 2], xy[i * 2 + 1]);
        return Polygon(round, corners);
    }

    /// <summary>
    /// The array is kept, not copied, so it must not change while the shape is in use. It needs a
    /// corner at least, and neighbours must differ, since an edge's squared length is a divisor.
    /// </summary>
    public static Shape Polygon(float round, Vector2[] corners) => p =>
    {
        float distance = float.MaxValue, sign = 1;
        Vector2 before = corners[^1];
        foreach (Vector2 corner in corners)
        {
            Vector2 edge = before - corner, to = p - corner;
            distance = MathF.Min(distance, (to - edge * Curve.Saturate(Vector2.Dot(to, edge) / edge.LengthSquared())).LengthSquared());
            bool below = p.Y >= corner.Y, above = p.Y < before.Y, left = edge.X * to.Y > edge.Y * to.X;
            // Flips the sign at each edge that a level ray from p crosses, so an odd count means
            // inside, whichever way the corners run. Pairing >= with < keeps a corner shared by
            // two edges from counting twice.
            if (below == above && above == left) sign = -sign;
            before = corner;
        }
        return sign * MathF.Sqrt(distance) - round;
    };

    public static Shape Star(float x, float y, int points, float outer, float inner, float round = 0, float turn = 0)
    {
        var corners = new Vector2[points * 2];
        for (int i = 0; i < corners.Length; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.PI / points + turn * Curve.Degree);
            // Corner 0 points straight up, and even corners are the tips. With 4 points there are
            // 8 corners, 45 degrees apart.
            corners[i] = new Vector2(x, y) + new Vector2(sin, -cos) * (i % 2 == 0 ? outer : inner);
        }
        return Polygon(round, corners);
    }

    /// <summary>A thick arc with round ends; 0 degrees is to the right, 90 below.</summary>
    public static Shape Arc(float x, float y, float radius, float thickness, float from, float to)
    {
        float middle = (from + to) / 2 * Curve.Degree, half = MathF.Abs(to - from) / 2 * Curve.Degree;
        (float sinM, float cosM) = MathF.SinCos(middle);
        (float sinH, float cosH) = MathF.SinCos(half);
        Vector2 centre = new(x, y), end = new Vector2(cosH, sinH) * radius;
        return p =>
        {
            p -= centre;
            p = new(p.X * cosM + p.Y * sinM, MathF.Abs(-p.X * sinM + p.Y * cosM));
            // The point was turned so that the arc's middle lies on the x axis, then folded onto
            // one half; one end therefore stands for both. Within the half angle the ring is
            // nearest, beyond it that end.
            bool within = p.Y * cosH <= p.X * sinH;
            return (within ? MathF.Abs(p.Length() - radius) : (p - end).Length()) - thickness;
        };
    }

    /// <summary>
    /// The nearest shape wins. Without any shapes the result stays float.MaxValue, so no point is
    /// inside.
    /// </summary>
    public static Shape Union(params Shape[] shapes) => p =>
    {
        float distance = float.MaxValue;
        foreach (Shape shape in shapes) distance = MathF.Min(distance, shape(p));
        return distance;
    };

    public static Shape And(this Shape a, Shape b) => p => MathF.Max(a(p), b(p));

    /// <summary>
    /// Negating b swaps its inside and outside, so the maximum is negative just where a is and b is
    /// not.
    /// </summary>
    public static Shape Without(this Shape a, Shape b) => p => MathF.Max(a(p), -b(p));

    public static Shape Grow(this Shape a, float by) => p => a(p) - by;

    /// <summary>Only the shape's edge, that thick to both sides.</summary>
    public static Shape Edge(this Shape a, float thickness) => p => MathF.Abs(a(p)) - thickness;

    public static Shape Turn(this Shape a, float degrees, float x = 0, float y = 0)
    {
        (float sin, float cos) = MathF.SinCos(degrees * Curve.Degree);
        Vector2 centre = new(x, y);
        return p =>
        {
            p -= centre;
            return a(centre + new Vector2(p.X * cos + p.Y * sin, -p.X * sin + p.Y * cos));
        };
    }

    public static Shape Move(this Shape a, float x, float y) => p => a(p - new Vector2(x, y));

    /// <summary>What is drawn in the lower right corner, in all four.</summary>
    public static Shape InCorners(Shape a) => p => a(Vector2.Abs(p));

    /// <summary>Left and right exchanged.</summary>
    public static Shape Flip(this Shape a) => p => a(new(-p.X, p.Y));

    /// <summary>Everything above a height.</summary>
    public static Shape Above(float y) => p => p.Y - y;

    public static Shape Below(float y) => p => y - p.Y;
}
