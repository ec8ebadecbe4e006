using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>The tower's laundry: lines of socks of which none match, over a tub of foam.</summary>
internal sealed class Laundry(Land land) : Hall(land)
{
    private static readonly string[] wool = ["F2605A", "FFD050", "4AB0A8", "8C78D8", "FF94B4", "FFF4E0", "5A98E0", "8CCB4A"];
    private static readonly Vector2[] sock = [new(-.16f, .5f), new(.16f, .5f), new(.15f, -.15f), new(.5f, -.3f), new(.5f, -.52f),
        new(.1f, -.56f), new(-.15f, -.4f)];

    private const int Tiles = 8;

    protected override IEnumerable<Patch> Patches() => Windows();

    /// <summary>Like a tablecloth: a pale check where the fight is, a border around it, and something darker beyond.</summary>
    private static Vector3 Tile(Vector2 at, bool isEven)
    {
        float outside = Strip.Outside(at.X, at.Y);
        if (outside is > -2.2f and < -1.2f) return Colour.Hex(isEven ? "2C8890" : "48A4A4");
        return Colour.Hex(outside < 0 ? isEven ? "D4BEA0" : "8CA0B8" : isEven ? "7890B0" : "54709C");
    }

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed)
    {
        Crack(shape, corner, seed);
        Lay(shape, corner, Tiles, Tiles, seed, colour: (x, z) => Tile(corner + new Vector2(x + .5f, z + .5f) * Square / Tiles, (x + z) % 2 == 0));
        // What has fallen from the lines, and drops of foam.
        for (int i = 0; i < 5; i++)
        {
            var at = corner + new Vector2(Noise.Hash(i, seed, 1), Noise.Hash(i, seed, 2)) * Square;
            if (Strip.Outside(at.X, at.Y) < -.5f || at.Y > Rear - .5f) continue;
            var yarn = Vector3.Lerp(Land.Earth, Colour.Hex(wool[(int)(Noise.Hash(i, seed, 3) * 7.99f)]), .6f);
            if (i < 2)
                shape.Push(new Vector3(at.X, .09f, at.Y), 90, Noise.Hash(i, seed, 4) * 360, 0).Paint(yarn, yarn * .85f)
                    .Plate(sock, .02f, .02f).Pop();
            else shape.Paint("F4FAFF", "C8DCEC").Ball(new(at.X, .05f, at.Y), new Vector3(.16f, .1f, .14f), 8, 4);
        }
    }

    // The socks belong to the ground, which casts no shadows: theirs would be a jagged second row on the wall.
    protected override void Pave(GeometryBuilder shape, Vector2 corner, int seed)
    {
        base.Pave(shape, corner, seed);
        if (!Holds(corner, new(corner.X, Rear - 1))) return;
        Lines(shape.Push(new Vector3(corner.X + Square / 2f, 0, Rear)), (int)corner.X / Square + 100);
        shape.Pop().Paint(Vector3.One);
    }

    private static void Lines(GeometryBuilder shape, int number)
    {
        for (int line = 0; line < 2; line++)
        {
            float z = 3.25f + line * .05f, y = 3.3f + line * .8f;
            shape.Paint("FFF4DC").Tube(4, 8, [new(-4, y, z), new(0, y - .3f, z), new(4, y, z)], [.03f, .03f]);
            for (int i = 0; i < 8; i++)
                Hang(shape, new(i - 3.5f, y - .62f - .28f * MathF.Cos((i - 3.5f) * .39f), z), number * 31 + line * 9 + i);
        }
    }

    // A rug of old socks, so that nobody slips.
    protected override void Middle(GeometryBuilder shape)
    {
        for (int i = 0; i < 8; i++)
        {
            var yarn = Vector3.Lerp(Land.Earth * 1.1f, Colour.Hex(wool[i % 2 == 0 ? 5 : i]), .42f);
            Ring(shape.Paint(yarn), i * .5f, (i + 1) * .5f, .01f);
        }
    }

    // An iron for whole tablecloths.
    protected override void First(GeometryBuilder shape)
    {
        shape.Push(new Vector3(-.4f, .95f, .6f), 0, -8, 0).Paint("F4F8FF", "8C98C4", .8f)
            .Plate([new(-1.5f, 0), new(2.1f, 0), new(1.5f, .5f), new(-1.5f, .5f)], .75f, .16f);
        shape.Paint("F0545C", "A83848", .5f).Plate([new(-1.45f, .5f), new(1.5f, .5f), new(.8f, 1), new(-1.3f, 1.15f)], .6f, .16f);
        shape.Tube(9, 12, [new(-1.1f, 1, 0), new(-1.05f, 1.95f, 0), new(.5f, 1.95f, 0), new(.8f, .95f, 0)], [.17f, .21f, .21f, .17f])
            .Paint("FFD24A").Ball(new(.3f, .8f, -.62f), new Vector3(.2f, .2f, .08f), 10, 6).Pop();
        for (int i = 0; i < 3; i++)
            shape.Paint("FFFFFF", "D8E8F8", 0, .1f).Ball(new(2.1f + i * .45f, 1.5f + i * .5f, .5f), .3f + i * .1f, 10, 7);
        Furnishings.Table(shape, new(0, 0, .6f), 3.4f, 1.1f, .95f, Colour.Hex("FFB050"));
        for (int i = 0; i < 5; i++) shape.Paint(wool[i + 1]).Box(new(-4.6f, .14f + i * .26f, .4f), new(.75f - i * .03f, .13f, .55f), .09f);
    }

    // What is still to be washed.
    protected override void Last(GeometryBuilder shape)
    {
        for (int i = 0; i < 42; i++)
        {
            float up = i / 42f, out_ = 3 * (1 - up);
            var yarn = Colour.Hex(wool[i * 5 % 8]);
            (float sin, float cos) = MathF.SinCos(i * 2.4f);
            shape.Paint(Colour.Lighter(yarn, .1f), yarn * .7f)
                .Ball(new(sin * out_, .25f + up * 2.7f, 1 - MathF.Abs(cos) * out_ * .45f), new Vector3(.75f, .36f, .5f), 10, 6);
        }
        Hang(shape, new(.1f, 3.2f, .9f), 7);
    }

    protected override void Wayside(GeometryBuilder shape)
    {
        for (int i = -1; i <= 1; i++) Basket(shape, new(i * 2.3f, 0, .3f + i * i * .4f), i + 4);
    }

    protected override void Mark(GeometryBuilder shape)
    {
        Vector3 wood = Colour.Hex("C88A58");
        shape.Push(new Vector3(0, 0, -.1f)).Paint(wood, wood * .6f)
            .Lathe(26, 4, new(1.4f, 0), new(1.75f, 1.1f), new(1.6f, 1.15f), new(1.5f, .9f)).Paint("8C90B0", "5C6088", .5f);
        foreach (float y in (ReadOnlySpan<float>)[.2f, .85f]) shape.Lathe(26, 2, new(1.46f + y * .3f, y), new(1.5f + y * .3f, y + .12f));
        shape.Paint("FFFFFF", "C8E0F8", .3f, .1f);
        for (int i = 0; i < 13; i++)
            shape.Ball(new(MathF.Sin(i * 2.4f) * (.3f + i * .085f), 1.2f + .5f * Noise.Hash(i) * (1.3f - i * .08f),
                MathF.Cos(i * 2.4f) * (.3f + i * .085f)), .32f + .26f * Noise.Hash(i, 1), 10, 7);
        shape.Pop();
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) Basket(shape, new(side * 3, 0, -.2f), side + 8);
    }

    private static void Basket(GeometryBuilder shape, Vector3 at, int seed)
    {
        shape.Push(at).Paint("E0B070", "A87040").Lathe(16, 4, new(.6f, 0), new(.85f, .7f), new(.75f, .72f));
        for (int i = 0; i < 7; i++)
            shape.Paint(wool[(i + seed) % 8])
                .Ball(new(MathF.Sin(i * 2.2f) * .45f, .75f + i % 3 * .14f, MathF.Cos(i * 2.2f) * .4f), new Vector3(.34f, .2f, .28f), 9, 6);
        shape.Pop();
    }

    private static void Hang(GeometryBuilder shape, Vector3 at, int seed)
    {
        shape.Flag = 70;
        var yarn = Colour.Hex(wool[(int)(Noise.Hash(seed, 1) * 7.99f)]);
        shape.Push(at, 0, Noise.Hash(seed, 2) < .5f ? 180 : 0, 0, 1.15f).Paint(Colour.Lighter(yarn, .1f), yarn * .78f)
            .Plate(sock, .06f, .04f, .04f);
        var stripe = Colour.Hex(wool[(int)(Noise.Hash(seed, 3) * 7.99f)]);
        Knit(shape, .42f, .19f, .1f, stripe);
        Knit(shape, .05f, .18f, .06f, stripe);
        shape.Pop();
        shape.Flag = 0;
    }

    /// <summary>A stripe across both sides of a sock, as flat as can be: there are hundreds.</summary>
    private static void Knit(GeometryBuilder shape, float y, float halfWidth, float halfHeight, Vector3 colour)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            int first = shape.VertexCount;
            foreach (var (x, up) in (ReadOnlySpan<(int, int)>)[(-1, -1), (-1, 1), (1, 1), (1, -1)])
                shape.Vertex(new(x * -side * halfWidth, y + up * halfHeight, side * .09f), new(0, 0, side), colour);
            shape.Triangle(first, first + 1, first + 2);
            shape.Triangle(first, first + 2, first + 3);
        }
    }
}
