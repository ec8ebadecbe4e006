using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>Where a guild meets: a fire that always burns, a long table with a meal on it, and on the wall what was brought home.</summary>
internal sealed class GuildRoom(Land land) : Hall(land)
{
    public const string Name = "hallfireside";

    /// <summary>The front of the fireplace.</summary>
    private const float FireX = .45f, FireZ = 6.2f;

    private static readonly Vector3 gold = Colour.Hex("FFCB52"), cream = Colour.Hex("FFF2D4"), oak = Colour.Hex("B87C4C");
    private static readonly string[] cloths = ["3E9C74", "D8505C", "F0B040", "5C88C8"];

    protected override Vector3 Landmark => new(FireX, 0, FireZ);

    protected override Vector2 Lit(int round) => new(FireX, FireZ);

    public static Place Build()
    {
        //                      fog    sun    shade  dark   light  earth  stone  leaf   accent
        const string Colours = "5C4450 FFD8A0 8874A8 4C343C 7C5C54 B48860 B08C78 744838 FFB060";
        var land = new Land([.. Colours.Split(' ').Select(Colour.Hex)], "glow") { Plan = static land => new GuildRoom(land) };
        var room = land.Plan(land).Build(Name);
        // The fire shines on everybody.
        return room with { UnitLight = room.UnitLight with { Sun = new(1.13f, .93f, .66f), Rim = new(1.7f, 1.1f, .5f) } };
    }

    protected override IEnumerable<Patch> Patches() =>
    [
        Patch.Round(new(FireX, FireZ - 1.5f), 1.7f, new(1.5f, 1.22f, .84f), corners: 24),
        Patch.Round(new(FireX, FireZ - 2.2f), 3.4f, new(1.2f, 1.08f, .9f), corners: 28),
    ];

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed) => Lay(shape, corner, 9, 2, seed, .5f);

    // A round carpet before the fire.
    protected override void Emblem(GeometryBuilder shape, int round)
    {
        const float Far = 2.2f;
        if (round != 1) return;
        shape.Push(new Vector3(FireX, .066f, 1.9f)).Paint("A83C50");
        Ring(shape, 0, Far, 0);
        shape.Paint(gold * .9f);
        Ring(shape, Far - .3f, Far - .18f, .012f);
        shape.Paint(cream * .86f).Push(new Vector3(0, .014f, 0));
        Inlay(shape, Outline.Star(8, Far * .62f, Far * .3f));
        shape.Pop().Pop();
    }

    protected override void Bay(GeometryBuilder shape, int number)
    {
        const int Pennants = 4;
        Vector3 wood = Land.Leaf;
        shape.Paint(wood * 1.25f, wood * .85f).Box(new(0, .62f, .12f), new(3.7f, .62f, .07f), .02f);
        shape.Paint(wood, wood * .66f).Box(new(0, 1.28f, .06f), new(3.7f, .06f, .1f), .02f).Box(new(0, 4.82f, -.55f), new(4, .17f, .17f), .05f);
        for (int i = 0; i < Pennants; i++)
        {
            Pennant(shape.Push(new Vector3((i - (Pennants - 1) / 2f) * 1.95f, 3.88f, -.55f), 0, 0, 0, .96f), number * Pennants + i);
            shape.Pop();
        }
        MapRoom.Chart(shape.Push(new Vector3(-2.1f, 1.95f, 0), 0, 0, 0, .3f), wood, number);
        Arms(shape.Pop().Push(new Vector3(.3f, 2, 0)), Colour.Hex(cloths[number % cloths.Length]));
        Cup(shape.Pop().Push(new Vector3(2.4f, 1.62f, -.1f)));
        shape.Pop();
    }

    private static void Pennant(GeometryBuilder shape, int number)
    {
        var cloth = Colour.Hex(cloths[number % cloths.Length]);
        shape.Flag = 120;
        shape.Paint(gold * .95f, gold * .64f).Plate(Flags.Edge(4, 1.1f), .012f, .01f).Push(new Vector3(0, 0, -.03f))
            .Paint(Colour.Lighter(cloth, .08f), cloth * .66f).Plate(Flags.Edge(4, 1), .012f, .02f).Push(new Vector3(0, .1f, -.03f))
            .Paint(cream, cream * .8f);
        foreach (var outline in Flags.Sign(number % 3)) shape.Plate(Outline.Scaled(outline, .72f), .012f, .01f);
        shape.Pop().Pop();
        shape.Flag = 0;
    }

    /// <summary>A shield before two swords, around its middle.</summary>
    private static void Arms(GeometryBuilder shape, Vector3 colour)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            shape.Push(default, 0, 0, side * 48).Paint("E8EDF8", "A4AED0").Box(new(0, .3f, 0), new(.06f, .6f, .02f), .02f).Paint(gold, gold * .6f)
                .Box(new(0, -.4f, 0), new(.19f, .04f, .03f), .01f).Box(new(0, -.56f, 0), new(.035f, .13f, .03f), .01f).Pop();
        var edge = Outline.Mirrored(new(0, .5f), new(.42f, .42f), new(.4f, -.1f), new(0, -.6f));
        shape.Push(new Vector3(0, 0, -.08f)).Paint(gold, gold * .62f).Plate(Outline.Scaled(edge, 1.15f), .03f, .03f).Push(new Vector3(0, 0, -.05f))
            .Paint(Colour.Lighter(colour, .12f), colour * .66f).Plate(edge, .03f, .04f, .03f).Push(new Vector3(0, 0, -.08f))
            .Paint(cream, cream * .8f).Plate(Outline.Spark(.26f), .02f, .02f).Pop().Pop().Pop();
    }

    /// <summary>What the guild has won, on a board of its own.</summary>
    private static void Cup(GeometryBuilder shape)
    {
        shape.Paint(oak, oak * .6f).Box(default, new(.7f, .05f, .2f), .02f).Paint(gold, gold * .58f)
            .Lathe(18, 7, new(.2f, .05f), new(.17f, .1f), new(.05f, .16f), new(.05f, .26f), new(.24f, .42f), new(.28f, .74f), new(.24f, .74f), new(0, .5f));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            shape.Tube(6, 5, [new(side * .25f, .68f, 0), new(side * .42f, .62f, 0), new(side * .2f, .4f, 0)], [.03f, .03f, .03f]);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            shape.Push(new Vector3(side * .5f, .05f, 0)).Paint(side < 0 ? "D8505C" : "4C9C94").Box(new(0, .2f, 0), new(.07f, .2f, .14f), .01f).Pop();
    }

    protected override void First(GeometryBuilder shape) { }

    protected override void Last(GeometryBuilder shape) { }

    protected override void Mark(GeometryBuilder shape)
    {
        Furnishings.Shelf(shape, new(0, 0, 1.7f), 1.5f, 3, Land.Leaf * 1.4f, 5, round: true);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) Furnishings.Armour(shape, new(side * 2.3f, 0, 1.3f), Colour.Hex("D8505C"), side * -8);
    }

    protected override void Stand(Builders shapes, Vector2 corner, int seed)
    {
        base.Stand(shapes, corner, seed);
        if (!Holds(corner, new(1, 1))) return;
        var shape = shapes.Near;
        Meal(shape.Push(new Vector3(-3.65f, 0, 3.05f)));
        Fireplace(shape.Pop().Push(new Vector3(FireX, 0, FireZ)));
        shape.Pop();
        Props.Cat(shape, new(FireX + .1f, .06f, 4.1f), 205);
        ShineOnWall(shape);
    }

    /// <summary>Warm light around the chimney.</summary>
    private void ShineOnWall(GeometryBuilder shape)
    {
        const int Rings = 9;
        for (int ring = 0; ring < Rings; ring++)
        {
            float near = (ring + 1f) / Rings;
            var plaster = Vector3.Lerp(Land.Stone * .86f, Land.Sun, near * near * .45f);
            shape.Paint(plaster, plaster, 0, near * near * .2f).Push(new Vector3(FireX, 2.2f, Rear + Wall + .19f - ring * .008f), -90, 0, 0)
                .Lathe(32, 1, new(5.4f - ring * .48f, 0), new(0, .004f)).Pop();
        }
    }

    private static void Fireplace(GeometryBuilder shape)
    {
        Vector3 stone = Colour.Hex("C0ACA4"), inShade = new(.66f, .56f, .6f);
        shape.Paint(stone * .92f, stone * inShade).Box(new(0, 3.9f, .8f), new(1.3f, 1.85f, .5f), .08f);
        // Soot and embers behind the flames.
        shape.Paint("4C1C14", "8C3810", 0, .8f).Box(new(0, .95f, 1), new(1.1f, .95f, .1f), .02f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            for (int row = 0; row < 4; row++)
                Block(new(side * 1.33f, .24f + row * .41f, .42f), new(row % 2 == 0 ? .37f : .32f, .2f, .56f), row + side * 7);
        for (int i = 0; i < 5; i++) Block(new((i - 2) * .67f, 1.8f, .4f), new(.33f, i == 2 ? .24f : .18f, i == 2 ? .62f : .56f), i + 20);
        shape.Paint(oak * .9f, oak * .5f).Box(new(0, 2.07f, .3f), new(1.95f, .09f, .8f), .04f);
        shape.Paint(stone * .9f, stone * inShade).Box(new(0, .05f, -.2f), new(1.9f, .06f, .8f), .04f);
        Arms(shape.Push(new Vector3(0, 3.25f, .16f), 0, 0, 0, .86f), Colour.Hex(cloths[0]));
        shape.Pop();
        for (int i = 0; i < 3; i++)
            shape.Push(new Vector3(0, i == 2 ? .36f : .2f, .5f - i % 2 * .24f), 0, i * 14 - 14, 90).Paint("8C5A3C", "4C2C28")
                .Lathe(9, 2, new(.11f, -.72f), new(.11f, .72f)).Pop();
        Flames(shape);

        void Block(Vector3 at, Vector3 half, int seed)
        {
            var tone = stone * (.9f + .16f * Noise.Hash(seed, 3));
            shape.Paint(tone, tone * inShade).Box(at, half, .05f);
        }
    }

    /// <summary>Each in three colours that lie before each other.</summary>
    private static void Flames(GeometryBuilder shape)
    {
        ReadOnlySpan<string> tips = ["C84808", "D88220", "DCAC6C"], feet = ["D06A14", "D89C40", "E0BC88"];
        ReadOnlySpan<(float X, float High, float Lean)> all = [(-.7f, .78f, 7), (-.36f, 1.16f, -5), (.04f, 1.42f, 4), (.42f, 1.08f, -6), (.74f, .72f, -9)];
        var outline = Outline.Mirrored(new(0, 1), new(.09f, .74f), new(.2f, .47f), new(.25f, .24f), new(.17f, .06f), new(0, 0));
        shape.Flag = 255;
        for (int layer = 0; layer < tips.Length; layer++)
            foreach (var (x, high, lean) in all)
                shape.Paint(tips[layer], feet[layer], 0, 1)
                    .Push(new Vector3(x, .2f, .42f - layer * .1f - high * .04f), 0, 0, lean, high * (1 - .27f * layer)).Plate(outline, .02f, .02f).Pop();
        shape.Flag = 0;
    }

    private static void Meal(GeometryBuilder shape)
    {
        const float Top = .57f, Half = 2.05f;
        for (int i = 0; i < 3; i++)
            shape.Paint(oak * (.96f + i * .06f), oak * .66f).Box(new(0, Top - .05f, i * .35f - .35f), new(Half, .05f, .17f), .02f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            shape.Paint(oak * .8f, oak * .46f).Box(new(side * 1.7f, .25f, 0), new(.09f, .25f, .42f), .03f).Box(new(side * 1.4f, .15f, -.98f), new(.06f, .15f, .16f), .02f);
        shape.Paint(oak, oak * .6f).Box(new(0, .33f, -.98f), new(1.7f, .04f, .2f), .02f);
        shape.Paint("D8505C", "A03448").Box(new(0, Top + .006f, 0), new(Half + .02f, .01f, .2f), .005f);
        // Between those who sit there, so that their faces are seen.
        GuildThings.Roast(shape.Push(new Vector3(.72f, Top + .02f, -.1f), 0, 0, 0, .46f));
        GuildThings.Fruit(shape.Pop().Push(new Vector3(-.75f, Top + .02f, -.05f), 0, 0, 0, .56f));
        GuildThings.Jug(shape.Pop().Push(new Vector3(1.84f, Top, .12f), 0, 0, 0, .5f));
        shape.Pop();
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(-1.3f, -.3f), (-.3f, -.36f), (.3f, -.4f), (1.22f, -.4f), (1.8f, -.3f)]) Mug(shape, new(x, Top, z));
        foreach (float x in (ReadOnlySpan<float>)[-1.2f, -.42f]) Furnishings.Candle(shape, new(x, Top, .05f), .26f);
    }

    /// <summary>With a head of foam.</summary>
    private static void Mug(GeometryBuilder shape, Vector3 at) =>
        shape.Push(at, 0, 0, 0, 1.3f).Paint(oak * 1.1f, oak * .6f).Lathe(12, 3, new(.075f, 0), new(.09f, .17f), new(0, .17f))
            .Tube(6, 4, [new(.085f, .14f, 0), new(.16f, .1f, 0), new(.08f, .04f, 0)], [.016f, .016f, .016f]).Paint("FFF8E8", "E8D8C0")
            .Ball(new(0, .175f, 0), new Vector3(.095f, .045f, .095f), 12, 6).Pop();
}
