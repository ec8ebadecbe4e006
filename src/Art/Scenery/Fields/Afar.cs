/*
 * Adds simple background shapes to a GeometryBuilder that the caller owns, and lays out the grid
 * on which six-sided stones can stand. Tree, Fir and Pole work in a frame of their own through
 * Push and close it with Pop, so the caller's frame is current again afterwards. Comb joins its
 * vertices by index instead, and Combs only yields places and draws nothing.
 */
using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>What stands behind a fight in numbers. Seen from afar, it does with few triangles.</summary>
internal static class Afar
{
    private static readonly Vector3 bark = Colour.Hex("8B5E43"), sunlit = Colour.Hex("FFF0A0"), shade = new(.5f, .56f, .68f);

    /// <summary>About 3 high.</summary>
    public static void Tree(GeometryBuilder shape, Vector3 at, float size, Vector3 leaf, int seed)
    {
        shape.Push(at, 0, Noise.Hash(seed) * 360, 0, size).Paint(bark, bark * .6f).Lathe(6, 2, new(.17f, -.3f), new(.11f, 1.5f));
        // The flag stays on the builder until it is changed, so crown and clumps both carry 120.
        // Without the reset at the end, the caller's next shapes would carry it too.
        shape.Flag = 120;
        shape.Paint(leaf, leaf * shade * .9f).Ball(new(0, 2, 0), new Vector3(.95f, .9f, .95f), 14, 8);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            shape.Ball(new(side * .6f, 1.55f, side * .2f), new Vector3(.62f, .55f, .62f), 11, 6);
        // The sun is behind the eye, on the left: there the clumps of leaves stand out.
        shape.Pop().Push(at, 0, 0, 0, size).Paint(Vector3.Lerp(leaf, sunlit, .42f), leaf);
        // This second frame leaves out the turn by seed, so the clumps stay on the -z side of
        // every tree.
        foreach (var (x, y, z, half) in (ReadOnlySpan<(float, float, float, float)>)[(-.3f, 2.4f, -.42f, .56f), (.42f, 2.05f, -.56f, .46f), (-.62f, 1.7f, -.5f, .42f)])
            shape.Ball(new(x, y, z), new Vector3(half, half * .8f, half), 18, 9);
        shape.Flag = 0;
        shape.Pop();
    }

    /// <summary>A straight bar with a flat end, as thick there as it begins unless told otherwise.</summary>
    public static GeometryBuilder Pole(this GeometryBuilder shape, Vector3 from, Vector3 to, float radius, float? end = null)
    {
        var way = to - from;
        var axis = Vector3.Cross(Vector3.UnitY, way);
        // The clamp keeps rounding errors within the range of Acos, which gives NaN outside it. A
        // way of (3, 4, 0) has length 5 and turns by Acos(.8), about 37 degrees.
        float length = way.Length(), turn = MathF.Acos(Math.Clamp(way.Y / length, -1, 1));
        var turned = axis.LengthSquared() < 1e-8f ? Matrix4x4.Identity : Matrix4x4.CreateFromAxisAngle(Vector3.Normalize(axis), turn);
        return shape.Push(turned * Matrix4x4.CreateTranslation(from))
            .Lathe(Vista.Straight, radius > .08f ? 8 : 5, 2, new(radius, 0), new(end ?? radius, length), new(0, length)).Pop();
    }

    public static void Hill(GeometryBuilder shape, Vector3 at, Vector3 half, Vector3 top, Vector3 foot) =>
        shape.Paint(top, foot).Ball(at, half, 20, 8);

    /// <summary>A flat stone with six sides.</summary>
    public static void Comb(GeometryBuilder shape, Vector2 at, float radius, float height, Vector3 colour)
    {
        int middle = shape.Vertex(new(at.X, height, at.Y), Vector3.UnitY, colour);
        for (int i = 0; i < 6; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 6);
            var outward = new Vector3(sin, 0, cos);
            shape.Vertex(new Vector3(at.X, height, at.Y) + outward * (radius * .96f), Vector3.UnitY + outward * .2f, colour);
            shape.Vertex(new Vector3(at.X, -.02f, at.Y) + outward * radius, Vector3.UnitY + outward, colour * .5f);
        }
        for (int i = 0; i < 6; i++)
        {
            // Corner i has its upper vertex at middle + 1 + 2i and its lower one right after, so
            // Vertex must hand out indices in sequence. The remainder closes the ring: for i = 5,
            // b is middle + 1 again.
            int a = middle + 1 + i * 2, b = middle + 1 + (i + 1) % 6 * 2;
            shape.Triangle(middle, a, b);
            shape.Triangle(a, a + 1, b + 1);
            shape.Triangle(a, b + 1, b);
        }
    }

    /// <summary>A fir under snow, about 3 high.</summary>
    public static void Fir(GeometryBuilder shape, Vector3 at, float size, Vector3 needles, Vector3 snow)
    {
        shape.Push(at, 0, at.X * 50, 0, size);
        for (int i = 0; i < 3; i++)
        {
            // Each cone is 1.25 tall but starts only .8 above the last, so they overlap: .5 to
            // 1.75, 1.3 to 2.55, 2.1 to 3.35.
            float radius = 1.05f - i * .28f, low = .5f + i * .8f;
            shape
                .Paint(Vector3.Lerp(needles, snow, .75f), needles * shade)
                .Lathe(Vista.Straight, 10, 2, new(radius, low), new(0, low + 1.25f));
        }
        shape.Pop();
    }

    /// <summary>Places of a comb around the origin, ring by ring.</summary>
    public static IEnumerable<Vector2> Combs(int rings, float width)
    {
        // The limits on r cut the slanted grid to a hexagon: one ring gives 2 + 3 + 2 = 7 places,
        // zero rings just the origin. The factor .866, half the root of 3, sets neighbours width
        // apart in all six directions.
        for (int q = -rings; q <= rings; q++)
            for (int r = Math.Max(-rings, -q - rings); r <= Math.Min(rings, rings - q); r++)
                yield return new(width * (q + r / 2f), width * r * .866f);
    }
}
