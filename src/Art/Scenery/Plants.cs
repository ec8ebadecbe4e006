using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>Trees and bushes: a few balls and many loose leaves for a soft outline.</summary>
internal static class Plants
{
    private static readonly Vector3 bark = Colour.Hex("8B5E43"), sunlit = Colour.Hex("FFF0A0"), crownShade = new(.44f, .52f, .62f);

    private static readonly (Vector3 Centre, float Radius)[] crown =
    [
        (new(0, 2.1f, 0), .95f), (new(-.62f, 1.75f, .1f), .66f), (new(.64f, 1.8f, -.05f), .68f),
        (new(.1f, 1.7f, .60f), .62f), (new(-.05f, 1.75f, -.6f), .62f), (new(.15f, 2.75f, .05f), .62f),
    ];

    public static void Tree(GeometryBuilder shape, Vector3 at, float size, Vector3 leaf, int seed, int leaves = 150, float leafSize = 1)
    {
        float Chance(int k) => Noise.Hash(seed, k, 31);
        shape.Push(at, 0, Chance(1) * 360, 0, size);
        Trunk(shape, 1.75f, .13f, bark, seed);
        Vector3 high = Vector3.Lerp(leaf, sunlit, .30f), low = leaf * crownShade;
        shape.Flag = 200;
        // Below leaves only the shade between them is seen of it.
        Vector3 within = leaves > 0 ? Vector3.Lerp(low, leaf, .25f) : low, above = leaves > 0 ? Vector3.Lerp(leaf, low, .35f) : high;
        foreach ((Vector3 centre, float radius) in crown)
        {
            float core = leaves > 0 ? radius * .94f : radius;
            shape.Paint(Vector3.Lerp(leaves > 0 ? above : leaf, above, Curve.Saturate(centre.Y - 1.6f)), within).Ball(centre, new Vector3(core, core * .86f, core), leaves > 0 ? 11 : 14, leaves > 0 ? 7 : 9);
        }
        Foliage(shape, leaves * 5, leafSize, low, leaf, high, seed);
        shape.Flag = 0;
        shape.Pop();
    }

    /// <summary>Leaves lie over each other like the tiles of a roof, with their tips lifted.</summary>
    private static void Foliage(GeometryBuilder shape, int leaves, float size, Vector3 low, Vector3 leaf, Vector3 high, int seed)
    {
        float Chance(int i, int k) => Noise.Hash(seed, i, k);
        for (int i = 0; i < leaves; i++)
        {
            (Vector3 centre, float radius) = crown[i % crown.Length];
            Vector3 outward = Direction(Chance(i, 1), Chance(i, 2) * 1.75f - .75f), at = centre + outward * new Vector3(1, .86f, 1) * radius;
            if (IsCovered(at, i % crown.Length)) continue;
            // Tufts of them catch the light together.
            float tuft = Noise.Value(at.X * 3.1f + seed, at.Y * 3.1f + at.Z * 2.3f, 5), light = Curve.Saturate(.20f + .52f * (outward.Y * .5f + .5f) + .30f * Curve.Saturate((at.Y - 1.2f) / 2) + (tuft - .5f) * .7f);
            Vector3 tint = light < .5f ? Vector3.Lerp(low, leaf, light * 2) : Vector3.Lerp(leaf, high, light * 2 - 1);
            Tile(shape, at, outward, (.115f + .06f * Chance(i, 3)) * size, tint, (Chance(i, 4) - .5f) * 1.7f);
        }
    }

    private static bool IsCovered(Vector3 at, int own)
    {
        for (int i = 0; i < crown.Length; i++)
            if (i != own && ((at - crown[i].Centre) / new Vector3(1, .86f, 1)).LengthSquared() < crown[i].Radius * crown[i].Radius * .88f) return true;
        return false;
    }

    /// <summary>A leaf that hangs down along a crown, seen from outside only, and brighter towards its tip.</summary>
    private static void Tile(GeometryBuilder shape, Vector3 at, Vector3 outward, float size, Vector3 colour, float turn)
    {
        Vector3 side = Vector3.Normalize(Vector3.Cross(MathF.Abs(outward.Y) < .95f ? Vector3.UnitY : Vector3.UnitX, outward)), down = Vector3.Cross(side, outward);
        (float sin, float cos) = MathF.SinCos(turn);
        Vector3 along = down * cos + side * sin, across = Vector3.Cross(outward, along);
        int a = shape.Vertex(at - along * size - outward * (size * .3f), outward, colour * .82f);
        int b = shape.Vertex(at - across * (size * .62f) + outward * (size * .10f), outward, colour * .97f);
        int c = shape.Vertex(at + along * size + outward * (size * .34f), outward, colour * 1.1f);
        int d = shape.Vertex(at + across * (size * .62f) + outward * (size * .10f), outward, colour * .97f);
        shape.Triangle(a, b, c);
        shape.Triangle(a, c, d);
    }

    /// <summary>A trunk with roots and ridges in its bark.</summary>
    public static void Trunk(GeometryBuilder shape, float height, float radius, Vector3 colour, int seed)
    {
        float lean = (Noise.Hash(seed, 2) - .5f) * .12f;
        int ridges = radius > .3f ? 9 : 5;
        shape.Flag = 0;
        shape.Paint(colour * 1.12f, colour * .58f).Surface(ridges * 4, 9, true, (u, v) =>
        {
            float angle = u * MathF.Tau, spread = MathF.Exp(-v * height / (radius * 2.2f));
            float r = radius * (1.05f - .35f * v + 1.1f * spread);
            r *= 1 + (.06f + .16f * spread) * MathF.Cos(angle * ridges + MathF.Sin(v * 5 + seed) * 1.2f) + .03f * MathF.Cos(angle * 13 + v * 9);
            float bend = MathF.Sin(v * 3 + seed) * lean * height;
            return new(MathF.Cos(angle) * r + bend, v * height - .1f, MathF.Sin(angle) * r);
        });
    }

    private static Vector3 Direction(float around, float up)
    {
        (float sin, float cos) = MathF.SinCos(around * MathF.Tau);
        float ring = MathF.Sqrt(MathF.Max(0, 1 - up * up));
        return new(ring * cos, up, ring * sin);
    }

    /// <summary>A leaf with four corners, visible from both sides and lit like the crown below it.</summary>
    public static void Leaf(GeometryBuilder shape, Vector3 at, Vector3 outward, float size, Vector3 colour, float turn)
    {
        Vector3 side = Vector3.Normalize(Vector3.Cross(outward, MathF.Abs(outward.Y) < .9f ? Vector3.UnitY : Vector3.UnitX));
        (float sin, float cos) = MathF.SinCos(turn);
        Vector3 along = side * cos + Vector3.Cross(outward, side) * sin, across = Vector3.Cross(outward, along);
        int a = shape.Vertex(at - along * size + outward * (size * .2f), outward, colour);
        int b = shape.Vertex(at - across * (size * .55f), outward, colour);
        int c = shape.Vertex(at + along * (size * 1.1f) + outward * (size * .35f), outward, colour);
        int d = shape.Vertex(at + across * (size * .55f), outward, colour);
        shape.Triangle(a, b, c);
        shape.Triangle(a, c, d);
        shape.Triangle(a, c, b);
        shape.Triangle(a, d, c);
    }

    public static void Pine(GeometryBuilder shape, Vector3 at, float size, int seed, bool snow = false, Vector3? colour = null)
    {
        Vector3 needles = colour * (.85f + .3f * Noise.Hash(seed, 2)) ?? Vector3.Lerp(Colour.Hex("4E9A62"), Colour.Hex("3E8A7A"), Noise.Hash(seed, 2));
        Vector3 top = Vector3.Lerp(needles, Colour.Hex("F6F0A0"), .22f), low = needles * new Vector3(.48f, .52f, .64f);
        shape.Push(at, 0, Noise.Hash(seed) * 360, 0, size);
        shape.Paint(Colour.Hex("7A523E")).Lathe(7, 2, new(.14f, 0), new(.10f, .8f));
        for (int i = 0; i < 4; i++)
        {
            float radius = 1.05f - i * .22f, y = .6f + i * .62f;
            shape.Flag = (byte)(60 + i * 40);
            shape.Paint(top, low).Lathe(new LatheShape(1, 1, .10f, 5), snow ? 15 : 11, 4, new(0, y + .05f), new(radius, y - .08f), new(radius * .5f, y + .45f), new(0, y + 1));
            if (snow) shape.Paint(Colour.Hex("F4F8FF"), Colour.Hex("C4D4F0")).Lathe(new LatheShape(1, 1, .10f, 5), 15, 5, new(radius * .70f, y + .22f), new(radius * .76f, y + .30f), new(radius * .50f, y + .62f), new(0, y + 1.12f));
        }
        shape.Flag = 0;
        shape.Pop();
    }

    public static void Bush(GeometryBuilder shape, Vector3 at, float size, int seed, bool flowers, Vector3? colour = null)
    {
        Vector3 leaf = colour ?? Vector3.Lerp(Colour.Hex("6DB04C"), Colour.Hex("4E9A5C"), Noise.Hash(seed, 2));
        Vector3 flower = Colour.Hex((seed & 3) switch { 0 => "FF8FA8", 1 => "FFD35C", 2 => "FF9E6A", _ => "C59BFF" });
        shape.Push(at, 0, Noise.Hash(seed) * 360, 0, size);
        shape.Flag = 40;
        shape.Paint(Vector3.Lerp(leaf, sunlit, .25f), leaf * new Vector3(.46f, .52f, .6f));
        for (int i = 0; i < 4; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 1.7f);
            shape.Ball(i == 0 ? new(0, .38f, 0) : new(cos * .32f, .26f, sin * .3f), new Vector3(.40f, .36f, .38f), 10, 7);
        }
        for (int i = 0; i < 76; i++)
        {
            Vector3 outward = Direction(Noise.Hash(seed, i, 5), Noise.Hash(seed, i, 6)), spot = new Vector3(0, .25f, 0) + outward * new Vector3(.66f, .52f, .64f);
            if (flowers && i % 5 == 0) shape.Paint(flower, flower * .85f, 0, .15f).Ball(spot + outward * .04f, .055f, 6, 4);
            else Tile(shape, spot, outward, .13f + .05f * Noise.Hash(seed, i, 8), Vector3.Lerp(leaf * .72f, Colour.Hex("DCEB86"), outward.Y * .5f * Noise.Hash(seed, i, 9)), (Noise.Hash(seed, i, 7) - .5f) * 1.7f);
        }
        shape.Flag = 0;
        shape.Pop();
    }

    public static void Toadstool(GeometryBuilder shape, Vector3 at, float size, Vector3 cap, int seed)
    {
        shape.Push(at, 0, seed * 50, Noise.Hash(seed, 34) * 20 - 10, size);
        shape.Paint(Colour.Hex("F4F0DC"), Colour.Hex("BFD2C0")).Lathe(10, 3, new(.07f, 0), new(.05f, .25f), new(.05f, .34f));
        shape.Paint(cap, cap * .75f, .1f, .15f).Lathe(size > 2 ? 24 : 12, 7, new(0, .28f), new(.24f, .27f), new(.19f, .38f), new(0, .46f));
        for (int i = 0; i < 7 && size > 2; i++)
            shape.Paint(Vector3.One).Ball(new(MathF.Sin(i * .9f) * .18f, .385f, MathF.Cos(i * .9f) * .18f), new Vector3(.035f, .025f, .035f), 8, 5);
        shape.Pop();
    }

    /// <summary>As high as a hero.</summary>
    public static void Buttercup(GeometryBuilder shape)
    {
        Vector3 stem = Colour.Hex("5AA84E"), gold = Colour.Hex("FFD23C");
        shape.Paint(stem, stem * .6f).Tube(7, 6, [new(0, -.2f, 0), new(.12f, .7f, 0), new(0, 1.45f, 0)], [.08f, .06f, .05f]);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) shape.Tube(6, 6, [new(0, .1f, 0), new(side * .45f, .55f, 0), new(side * .8f, .5f, 0)], [.05f, .17f, .02f], 1, .3f);
        for (int i = 0; i < 6; i++)
            shape.Push(new Vector3(0, 1.45f, 0), 0, i * 60, 0).Paint(Colour.Lighter(gold, .2f), gold * .85f, .3f).Ball(new(0, .2f, .26f), new Vector3(.24f, .22f, .13f), 10, 6).Pop();
        shape.Paint(gold * .85f, null, 0, .2f).Ball(new(0, 1.6f, 0), .16f, 10, 6);
    }
}
