/*
 * Adds single props to a GeometryBuilder the caller owns, built around the origin with their
 * fronts towards negative z. Pushes nest, so a part is placed from the one it lies on, and a
 * method pops what it pushed before it returns. Paint stays in force until the next Paint, so
 * shapes that follow without one keep the colours before them. Table is put together from Roast,
 * Jug and Fruit, which can also be used alone.
 */
using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>What a guild's skills are named after, as things of its hall: each is about as high as a child and stands on the floor.</summary>
internal static class GuildThings
{
    private static readonly Vector3 gold = Colour.Hex("FFCB52"), wood = Colour.Hex("9A6240"), cloth = Colour.Hex("D8484C"), cream = Colour.Hex("FFF2D4");

    /// <summary>Carried into fights: a sword on red cloth.</summary>
    public static void Banner(GeometryBuilder shape)
    {
        // Size scales the cloth and its border alike, and Middle is the height of the cloth's
        // centre; pole and crossbar have their own numbers.
        const float Size = .62f, Middle = .68f;
        shape.Paint(wood, wood * .6f).Ball(new(0, .045f, 0), new Vector3(.2f, .05f, .2f), 24, 8).Lathe(12, 3, new(.034f, .06f), new(.026f, 1.2f)).Push(new Vector3(-.42f, 1.13f, 0), 0, 0, -90)
            .Lathe(10, 3, new(.026f, 0), new(.026f, .84f), new(0, .84f)).Pop();
        shape.Paint(gold, gold * .6f, .8f).Push(new Vector3(0, 1.18f, 0)).Plate(Outline.Mirrored(new(0, .13f), new(.055f, .03f), new(.02f, 0), new(0, -.02f)), .03f, .02f).Pop();
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            shape.Ball(new(side * .43f, 1.13f, 0), .048f, 12, 8).Tube(6, 3, [new(side * .4f, 1.12f, -.03f), new(side * .42f, .86f, -.04f)], [.01f, .02f]).Ball(new(side * .42f, .83f, -.04f), .034f, 10, 6);
        // Border, cloth and sword are pushed one inside the other, each a little nearer to the
        // front, and the three pops at the end close them. The same outline at 1.07 and .96 of
        // Size leaves the gold showing as a rim.
        shape.Push(new Vector3(0, Middle, -.05f)).Paint(gold, gold * .66f, .5f).Plate(Flags.Edge(4, Size * 1.07f), .02f, .01f);
        shape.Push(new Vector3(0, .01f, -.025f)).Paint(Colour.Lighter(cloth, .1f), cloth * .66f).Plate(Flags.Edge(4, Size * .96f), .02f, .02f);
        shape.Push(new Vector3(0, .04f, -.03f), 0, 0, 0, 1.1f).Paint(cream, cream * .76f, .5f).Plate(Outline.Mirrored(new(0, .3f), new(.05f, .22f), new(.045f, -.1f), new(0, -.1f)), .03f, .02f, .02f);
        shape.Paint(gold, gold * .62f, .8f).Box(new(0, -.12f, -.01f), new(.13f, .024f, .03f), .012f).Box(new(0, -.18f, 0), new(.022f, .05f, .022f), .01f).Ball(new(0, -.24f, 0), .034f, 10, 7).Pop().Pop().Pop();
    }

    /// <summary>Laid for everybody: a roast, fruit, a jug and candles.</summary>
    public static void Table(GeometryBuilder shape)
    {
        const float Top = 1.04f;
        // The table is built at full size and shrunk by .54 as a whole, so its top at 1.04 ends up
        // about .56 high.
        shape.Push(default, 0, 0, 0, .54f);
        Furnishings.Table(shape, default, 1.2f, .66f, Top, Colour.Hex("3E9C74"));
        shape.Paint(cream, cream * .8f).Box(new(0, Top + .012f, 0), new(.42f, .012f, .68f), .01f).Box(new(0, Top - .19f, -.675f), new(.42f, .2f, .014f), .012f);
        shape.Paint("F2485C", "B02C44", .3f).Push(new Vector3(0, Top - .2f, -.7f)).Plate(Outline.Mirrored(new(0, .07f), new(.07f, .13f), new(.14f, .06f), new(.1f, -.05f), new(0, -.14f)), .014f, .012f, .02f).Pop();
        // Push and Pop return the builder, so a dish's place can be set within the argument. The
        // Pop in the next call closes the place of the dish before it, and the one after the fruit
        // closes the last.
        Roast(shape.Push(new Vector3(0, Top + .03f, -.06f)));
        Jug(shape.Pop().Push(new Vector3(.84f, Top, .08f)));
        Fruit(shape.Pop().Push(new Vector3(-.82f, Top, 0)));
        shape.Pop();
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) Furnishings.Candle(shape, new(side * .47f, Top, .4f), .5f);
        shape.Pop();
    }

    /// <summary>On a silver plate.</summary>
    public static void Roast(GeometryBuilder shape)
    {
        // A lathe's points are distance from the axis and height: the plate goes out to its rim at
        // .5 and back to the axis at .03, which leaves it hollow.
        shape.Paint("E8EDF8", "9CA6C8", .8f).Lathe(24, 4, new(.3f, 0), new(.5f, .05f), new(.46f, .05f), new(0, .03f))
            .Paint("D8843C", "8C4420", .6f).Ball(new(0, .24f, 0), new Vector3(.34f, .23f, .25f), 24, 14);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            shape.Paint("C8702F", "7C3A1C", .6f).Ball(new(side * .27f, .26f, -.12f), new Vector3(.14f, .12f, .12f), 14, 9)
                .Paint(cream, cream * .8f).Tube(8, 3, [new(side * .34f, .3f, -.14f), new(side * .52f, .42f, -.18f)], [.035f, .035f]).Ball(new(side * .54f, .44f, -.18f), .055f, 10, 7);
    }

    /// <summary>
    /// The outline climbs the outside to the lip at .56, turns inward and ends on the axis at .4,
    /// so the jug looks open from above but is closed within.
    /// </summary>
    public static void Jug(GeometryBuilder shape) =>
        shape.Paint("6CA0E0", "3C5CA0", .7f).Lathe(20, 8, new(.13f, 0), new(.2f, .12f), new(.19f, .28f), new(.1f, .44f), new(.13f, .56f), new(.1f, .56f), new(0, .4f))
            .Tube(8, 6, [new(.1f, .48f, 0), new(.3f, .42f, 0), new(.18f, .16f, 0)], [.026f, .03f, .026f]);

    /// <summary>In a wooden bowl.</summary>
    public static void Fruit(GeometryBuilder shape)
    {
        shape.Paint(wood * 1.2f, wood * .7f).Lathe(20, 4, new(.14f, 0), new(.27f, .13f), new(.24f, .13f), new(0, .08f));
        // Three lie in a ring at height .18, and the fourth rests over the gap between them.
        ReadOnlySpan<(float X, float Y, float Z, string Colour)> fruits = [(-.12f, .18f, -.08f, "F4553F"), (.11f, .18f, -.09f, "FFB43C"), (0, .18f, .12f, "8CCB4A"), (0, .32f, -.02f, "F4553F")];
        foreach (var (x, y, z, colour) in fruits) shape.Paint(Colour.Lighter(Colour.Hex(colour), .12f), Colour.Hex(colour) * .66f, .5f).Ball(new(x, y, z), .115f, 14, 9);
    }

    /// <summary>A piece of the guild's own rampart, with its shield.</summary>
    public static void Wall(GeometryBuilder shape)
    {
        const float High = .235f, Half = .56f;
        var stone = Colour.Hex("B9BCD2");
        for (int row = 0; row < 4; row++)
            for (int block = 0; block < 4; block++)
            {
                // Every other row begins with half a stone, and above the last there are gaps to look through.
                float from = -Half + (block - row % 2 * .5f) * .374f, to = MathF.Min(Half, from + .374f);
                // Cuts stones off at the ends of the wall. In row 1 the first would reach from
                // -.747 to -.373 and is cut to begin at -.56, which leaves the half stone.
                from = MathF.Max(-Half, from);
                // Leaves out what is cut to nothing: in row 0 the fourth stone would run from .562
                // to .56, a negative width.
                if (to - from < .05f) continue;
                var tone = stone * (.9f + .16f * Noise.Hash(row, block, 5));
                shape.Paint(tone, tone * new Vector3(.66f, .64f, .76f)).Box(new((from + to) / 2, (row + .5f) * High, .1f), new((to - from) / 2 - .006f, High / 2 - .006f, .17f), .025f);
            }
        // Merlons are centred at 1.05, so their undersides at .935 sink just below the wall's top
        // at .94 and no slit shows. At .27 wide and .42 apart they leave gaps of .15.
        for (int merlon = 0; merlon < 3; merlon++)
            shape.Paint(stone * 1.04f, stone * new Vector3(.68f, .66f, .78f)).Box(new((merlon - 1) * .42f, 4 * High + .11f, .1f), new(.135f, .115f, .19f), .03f);
        Vector2[] shield = Outline.Mirrored(new(0, .34f), new(.3f, .29f), new(.31f, .02f), new(.2f, -.22f), new(0, -.4f));
        // Blue field and star are pushed from this plate, so moving it moves the whole shield; the
        // field at .84 of the outline leaves a golden rim.
        shape.Push(new Vector3(0, .53f, -.12f)).Paint(gold, gold * .6f, .8f).Plate(shield, .05f, .03f, .03f);
        shape.Push(new Vector3(0, 0, -.05f)).Paint("5C9CF0", "2C4CA8", .6f).Plate(Outline.Scaled(shield, .84f), .03f, .02f, .05f);
        shape.Push(new Vector3(0, -.01f, -.06f)).Paint(cream, cream * .8f, .6f).Plate(Outline.Star(4, .2f, .07f), .02f, .015f, .03f).Pop().Pop().Pop();
    }

    /// <summary>What they sing on the way, on a golden lyre above the book it stands in.</summary>
    public static void Song(GeometryBuilder shape)
    {
        Furnishings.Book(shape, new(0, 0, 0), 14, .36f, "7C5CC8");
        shape.Push(new Vector3(0, .16f, 0), 0, -6, 0, .96f).Paint(gold, gold * new Vector3(.7f, .5f, .4f), .8f)
            .Ball(new(0, .16f, 0), new Vector3(.25f, .15f, .09f), 26, 12, .7f);
        // The arms bring no paint of their own and take the gold of the body above, so they must
        // follow it.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            shape.Tube(12, 16, [new(side * .18f, .2f, 0), new(side * .42f, .42f, 0), new(side * .36f, .74f, 0), new(side * .27f, .92f, 0), new(side * .4f, 1.05f, 0)], [.055f, .056f, .046f, .042f, .03f])
                .Ball(new(side * .42f, 1.06f, 0), .052f, 12, 8);
        // A lathe stands upright; turned by -90 degrees it lies along x, and a length of .68 begun
        // at -.34 ends at .34, even on both sides.
        shape.Push(new Vector3(-.34f, .87f, -.01f), 0, 0, -90).Lathe(12, 3, new(.034f, 0), new(.034f, .68f), new(0, .68f)).Pop();
        shape.Paint(cream, cream * .9f, .6f, .3f);
        // The strings fan out: the outer ones are .124 from the middle below and .168 above.
        for (int i = 0; i < 5; i++) shape.Tube(5, 2, [new((i - 2) * .062f, .2f, -.07f), new((i - 2) * .084f, .88f, -.04f)], [.0095f, .0095f]);
        // The Pop closes the lyre's own place, tilt and scale, which don't touch the book below.
        shape.Paint("F2485C", "A02848", .8f).Ball(new(0, .15f, -.085f), new Vector3(.06f, .06f, .035f), 14, 8).Pop();
    }
}
