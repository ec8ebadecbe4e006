using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>Inside the town hall: Mayor Mildew's own office, where files go to grow mould.</summary>
internal sealed class Office(Land land) : Hall(land)
{
    private static readonly Vector3 oak = Colour.Hex("A8744C"), walnut = Colour.Hex("6C4640"), brass = Colour.Hex("F0C060");
    private static readonly Vector3 leather = Colour.Hex("4C9C78"), mildew = Colour.Hex("6CC080"), deep = Colour.Hex("2C6C5C");
    private static readonly string[] files = ["E8D0A0", "A8C8A8", "D8B090", "B8B8D0"];
    private static readonly string[] bindings = ["B8503C", "3C8478", "E0A848", "5C5498", "E8D4A4", "7C3C54"];
    private static readonly Vector3 ink = Colour.Hex("4048B0"), wax = Colour.Hex("D8485C");

    // High windows behind the eye, through which the evening looks in.
    protected override IEnumerable<Patch> Patches()
    {
        foreach (float x in Strip.Clearings.ToArray())
            foreach (float aside in (float[])[-8.5f, -2.5f, 3.5f])
                for (int pane = 0; pane < 2; pane++)
                {
                    float left = aside + pane * 1.5f;
                    Vector2[] light = [new(left, -6), new(left + 2.6f, 4.5f), new(left + 3.9f, 4.5f), new(left + 1.3f, -6)];
                    yield return new([.. light.Select(corner => new Vector2(x, 0) + corner * ViewSide)], new(1.26f, 1.17f, .98f));
                }
    }

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed)
    {
        Lay(shape, corner, 2, 9, seed, .5f, (x, z) => Vector3.Lerp(Land.Earth, walnut, .14f + .3f * Noise.Hash(x + seed, z, 5)));
        // Nobody picks up what falls beside the carpet.
        for (int i = 0; i < 4; i++)
        {
            var at = corner + new Vector2(Noise.Hash(i, seed, 1), Noise.Hash(i, seed, 2)) * Square;
            if (Strip.Outside(at.X, at.Y) < -1 || at.Y * ViewSide > Rear - 1) continue;
            Furnishings.Sheet(shape, new(at.X, .085f, at.Y), Noise.Hash(i, seed, 3) * 360, 90, .8f);
        }
    }

    protected override void Emblem(GeometryBuilder shape, int round) =>
        Carpet(shape, Vector3.Lerp(Land.Earth, Colour.Hex("D8DCB4"), .7f), Colour.Hex("2C6C60"), Colour.Hex("E0B050"));

    // Files up to the ceiling, and between them what the Mayor has won.
    protected override void Bay(GeometryBuilder shape, int number)
    {
        const float Storey = .95f;
        Vector3 board = Colour.Hex("84543C");
        shape.Paint(board * .62f).Box(new(0, 2.9f, -.1f), new(3.3f, 2.9f, .06f), .02f);
        for (int row = 0; row < 5; row++)
        {
            shape.Paint(board, board * .7f).Box(new(0, row * Storey, -.4f), new(3.35f, .06f, .36f), .02f);
            for (float x = -3.1f; x < 2.9f;)
            {
                int file = number * 500 + row * 60 + (int)(x * 9 + 30);
                float half = .13f + .06f * Noise.Hash(file, 1), height = .33f + .05f * Noise.Hash(file, 2);
                var cover = Vector3.Lerp(Land.Stone, Colour.Hex(bindings[(int)(Noise.Hash(file, 3) * 5.99f)]), .82f) * .86f;
                shape.Paint(cover, cover * .76f).Box(new(x + half, row * Storey + .06f + height, -.45f), new(half, height, .24f), .02f);
                x += half * 2 + (Noise.Hash(file, 4) < .12f ? .45f : .02f);
            }
        }
        foreach (float x in (ReadOnlySpan<float>)[-2.1f, .4f, 2.3f])
            shape.Paint(mildew, deep)
                .Ball(new(x, Storey * (1 + (int)(Noise.Hash(number, (int)(x * 10)) * 4)), -.75f), new Vector3(.42f, .2f, .12f), 9, 5);
    }

    protected override void Mark(GeometryBuilder shape)
    {
        Desk(shape);
        Stamp(shape.Push(new Vector3(1.5f, 1.62f, .4f), 0, 0, -7, .95f));
        shape.Pop();
        Inkpot(shape.Push(new Vector3(-1.75f, 1.62f, .35f), 0, 0, 0, .85f));
        shape.Pop();
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Files(shape.Push(new Vector3(side * 4.15f, 0, .3f)), side < 0 ? 9 : 7, side + 3);
            shape.Pop();
            Plants.Toadstool(shape, new(side * 5.4f, 0, .2f), side < 0 ? 2.6f : 3.2f, side < 0 ? Land.Accent : mildew, side + 4);
        }
    }

    private static void Desk(GeometryBuilder shape)
    {
        shape.Paint(oak, walnut).Box(new(0, .75f, .5f), new(2.9f, .75f, .9f), .06f).Paint(Colour.Lighter(oak, .12f), oak * .8f)
            .Box(new(0, 1.52f, .45f), new(3.15f, .09f, 1.1f), .04f).Paint(leather, leather * .8f)
            .Box(new(0, 1.6f, .45f), new(2.8f, .03f, .85f), .01f);
        // Drawers that no longer close.
        for (int i = 0; i < 6; i++)
        {
            float x = i % 3 * 1.85f - 1.85f, y = .42f + i / 3 * .62f, open = i is 1 or 3 ? .28f : .04f;
            shape.Paint(Colour.Lighter(oak, .08f), oak * .75f).Box(new(x, y, -.42f - open / 2), new(.8f, .25f, .04f + open / 2), .03f)
                .Paint(brass, null, .6f).Ball(new(x, y, -.5f - open), .08f, 8, 6);
            if (open > .1f) Furnishings.Sheet(shape, new(x + .2f, y + .3f, -.5f), 8, 12, .7f);
        }
        for (int i = 0; i < 5; i++) Furnishings.Sheet(shape, new(i * .24f - .5f, 1.66f + i * .03f, 0), i * 31, 84, .9f);
    }

    private static void Stamp(GeometryBuilder shape) =>
        shape.Paint(wax, wax * .6f).Lathe(20, 3, new(.62f, 0), new(.62f, .16f), new(0, .17f)).Paint(walnut, walnut * .6f, .4f)
            .Lathe(18, 7, new(.58f, .16f), new(.5f, .34f), new(.2f, .5f), new(.17f, 1), new(.36f, 1.25f), new(.3f, 1.6f), new(0, 1.72f));

    private static void Inkpot(GeometryBuilder shape)
    {
        shape.Paint("B0D0F4", "5C74C0", .8f, .1f).Lathe(20, 6, new(.6f, 0), new(.68f, .3f), new(.5f, .62f), new(.3f, .7f), new(.36f, .8f))
            .Paint(ink, null, .8f).Ball(new(0, .74f, 0), new Vector3(.28f, .05f, .28f), 12, 4);
        shape.Push(new Vector3(.05f, .7f, 0), 0, 0, -24).Paint("FFFFFF", "C8D8F0")
            .Plate([new(-.04f, 0), new(.04f, 0), new(.3f, .7f), new(.26f, 1.5f), new(0, 1.95f), new(-.16f, 1.3f), new(-.12f, .6f)], .03f, .02f)
            .Pop();
    }

    /// <summary>Bundles tied with tape, each a little askew.</summary>
    private static void Files(GeometryBuilder shape, int count, int seed)
    {
        for (int i = 0; i < count; i++)
        {
            float y = .16f + i * .32f;
            var cover = Colour.Hex(files[(i + seed) % 4]);
            shape.Push(new Vector3(.16f * Noise.Hash(i, seed) - .08f, y, 0), 0, 24 * Noise.Hash(i, seed, 1) - 12, 0)
                .Paint("FFF8E4", "E0CCA4").Box(default, new(.74f, .12f, .54f), .02f).Paint(cover, cover * .8f);
            foreach (int side in (ReadOnlySpan<int>)[-1, 1]) shape.Box(new(0, side * .13f, 0), new(.8f, .025f, .6f), .01f);
            shape.Paint(wax).Box(default, new(.07f, .165f, .61f), .01f).Pop();
        }
        shape.Paint(mildew, deep).Ball(new(.2f, count * .32f, -.1f), new Vector3(.46f, .14f, .36f), 10, 5);
    }
}
