/*
 * Builds the meshes of the containers for goods, each public method adding one vessel to the
 * builder it is given, around the origin. Chest, Crate and Cart share the boarded body from Box,
 * and Chest and Cart the strips from Band. The order of calls matters: a Paint holds for the
 * shapes after it until the next Paint, and a Push moves the frame until its Pop. Each method pops
 * what it pushed but leaves its last paint set. Where colour follows the surface, it is written
 * into LastShape afterwards or comes from Offers.Planed.
 */
using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>In what goods are sold, standing on the ground and open at the top. Their front is the side of negative z.</summary>
internal static class Vessels
{
    private static readonly Vector3 straw = Colour.Hex("F0BE70"), wood = Colour.Hex("A8643C"), gold = Colour.Hex("FFCB52"), dark = Colour.Hex("4A2A34");

    /// <summary>Strands that go over and under upright ones, with a twisted rim.</summary>
    public static void Basket(GeometryBuilder shape)
    {
        // Stakes has to be even, since the weave repeats after two of them. An odd count would set
        // an over strand against an under one where u = 1 meets u = 0.
        const int Stakes = 26, Across = Stakes * 6, Rows = 8, Along = Rows * 6;
        const float High = .38f, Flat = .72f;
        // A flat dark disc .09 below the rim stands in for the inside, as the woven wall has no
        // floor. Its .4 by .28 stays just within the wall, about .417 by .3 at that height.
        shape.Paint(dark, dark).Ball(new(0, High - .09f, 0), new Vector3(.4f, .03f, .28f), 30, 6);
        shape.Paint(straw, straw, .22f).Surface(Across, Along, true, (u, v) =>
        {
            var (over, bulge) = Strand(u, v);
            float radius = .34f + .08f * MathF.Sin(v * 1.7f) + .022f * over * bulge;
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            return new(radius * cos, v * High, radius * Flat * sin);
        });
        var woven = shape.LastShape;
        for (int i = 0; i < woven.Length; i++)
        {
            // Vertices lie in rows of Across + 1, because both ends of u have a point. Vertex 160
            // is column 3 of row 1, so u = 3/156 and v = 1/48. These must match what Surface used,
            // or the colour drifts off the weave.
            var (over, bulge) = Strand(i % (Across + 1) / (float)Across, i / (Across + 1) / (float)Along);
            // In the middle of a row the weight is 1.06, cut to 1, where the strand lies over and
            // .66 where it lies under. Between rows it falls to .04, which gives the dark grooves.
            woven[i].Colour = Colour.Pack(Vector3.Lerp(straw * new Vector3(.46f, .32f, .26f), Colour.Lighter(straw, .12f), Curve.Saturate(bulge * (.62f + .4f * over) + .04f)));
        }
        Rope(shape, .425f, .425f * Flat, High, .036f);
        Rope(shape, .345f, .345f * Flat, .02f, .026f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            shape.Paint(straw, straw * .55f, .2f)
                .Tube(9, 16, [new(side * .42f, High - .03f, -.1f), new(side * .5f, High + .1f, -.07f), new(side * .5f, High + .1f, .07f), new(side * .42f, High - .03f, .1f)], [.024f, .03f, .03f, .024f]);

        // Adding the row number shifts the wave by half a period, so at u = 0 Over is 1 in row 0
        // and 0 in row 1. Bulge drops to about 0 at the edges of a row, which hides that jump.
        static (float Over, float Bulge) Strand(float u, float v)
        {
            float row = v * Rows;
            // At v = 1 the row comes out as 8, one past the last, so it is held at 7.
            int number = Math.Min((int)row, Rows - 1);
            return (.5f + .5f * MathF.Cos(MathF.PI * (u * Stakes + number)), MathF.Sqrt(MathF.Abs(MathF.Sin(MathF.PI * row))));
        }
    }

    /// <summary>Twisted, around an opening.</summary>
    private static void Rope(GeometryBuilder shape, float wide, float deep, float high, float thick)
    {
        // Turns has to be whole for the twist to meet itself at the seam.
        const int Across = 156, Along = 10, Turns = 30;
        shape.Paint(straw, straw, .22f).Surface(Across, Along, true, (u, v) =>
        {
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            (float up, float out_) = MathF.SinCos(v * MathF.Tau);
            // The thickness swings between .8 and 1.2 of thick. With v in the phase the ridges
            // slant, moving on by one ridge for each round of the rope's section.
            float own = thick * (1 + .2f * MathF.Cos(u * MathF.Tau * Turns + v * MathF.Tau));
            return new((wide + own * out_) * cos, high + own * up, (deep + own * out_) * sin);
        });
        var twisted = shape.LastShape;
        for (int i = 0; i < twisted.Length; i++)
        {
            // The phase is the same as in the thickness above, so the ridges are lightest. Change
            // both together.
            float u = i % (Across + 1) / (float)Across, v = i / (Across + 1) / (float)Along, light = .5f + .5f * MathF.Cos(u * MathF.Tau * Turns + v * MathF.Tau);
            twisted[i].Colour = Colour.Pack(Vector3.Lerp(straw * new Vector3(.6f, .44f, .36f), Colour.Lighter(straw, .22f), light));
        }
    }

    /// <summary>Open, with its lid leaning back, bound in gold.</summary>
    public static void Chest(GeometryBuilder shape)
    {
        // Wide and Deep are measured from the middle, High is the whole height, as Box expects.
        const float Wide = .46f, Deep = .27f, High = .36f;
        Box(shape, Wide, Deep, High, wood);
        foreach (float x in (ReadOnlySpan<float>)[-Wide + .05f, Wide - .05f]) Band(shape, x, Deep, High);
        shape.Paint(gold, gold * .56f, .85f).Box(new(0, High - .015f, -Deep - .014f), new(Wide + .014f, .026f, .02f), .012f).Box(new(0, .03f, -Deep - .014f), new(Wide + .014f, .03f, .02f), .012f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) shape.Box(new(side * (Wide + .012f), High - .015f, 0), new(.02f, .026f, Deep + .02f), .012f);
        shape.Paint(Colour.Lighter(gold, .1f), gold * .6f, .9f).Box(new(0, High - .085f, -Deep - .035f), new(.082f, .095f, .022f), .03f)
            .Paint(dark, dark).Ball(new(0, High - .07f, -Deep - .058f), new Vector3(.02f, .022f, .01f), 12, 8).Box(new(0, High - .11f, -Deep - .056f), new(.009f, .03f, .008f), .004f);
        // The lid is half a barrel.
        shape.Push(new Vector3(0, High, Deep - .01f), 24, 0, 0);
        // In the lid's frame y runs from the hinge to the far edge and z is the bulge. Along u the
        // arc goes from y = 0 through .29, where z is .2, to .58, while v goes across the width.
        const int Across = 60, Along = 30;
        shape.Paint(wood, wood, .2f).Surface(Along, Across, false, (u, v) =>
        {
            (float sin, float cos) = MathF.SinCos(u * MathF.PI);
            return new((v * 2 - 1) * Wide, Deep + .02f - (Deep + .02f) * cos, .2f * sin);
        });
        var lid = shape.LastShape;
        // Along was the first count given to Surface, so here the remainder is the step on the arc
        // and the quotient the step across. The factor .74 is close to the arc's length, so the
        // boards are hardly stretched.
        for (int i = 0; i < lid.Length; i++) lid[i].Colour = Colour.Pack(Offers.Planed(i / (Along + 1) / (float)Across * Wide * 2, i % (Along + 1) / (float)Along * .74f, wood));
        // One looks into it, where it is lined.
        shape.Paint("D8485C", "8C2A48").Plate([new(-Wide + .02f, .03f), new(Wide - .02f, .03f), new(Wide - .02f, Deep * 2), new(-Wide + .02f, Deep * 2)], .012f, .01f);
        shape.Paint(gold, gold * .6f, .85f).Box(new(0, .02f, 0), new(Wide + .012f, .024f, .026f), .012f).Box(new(0, Deep * 2 + .03f, 0), new(Wide + .012f, .026f, .03f), .012f);
        foreach (float x in (ReadOnlySpan<float>)[-Wide, -Wide * .36f, Wide * .36f, Wide]) shape.Box(new(x, Deep + .02f, 0), new(.022f, Deep + .02f, .026f), .012f);
        shape.Pop();
    }

    /// <summary>A strip of gold with its nails.</summary>
    private static void Band(GeometryBuilder shape, float x, float deep, float high)
    {
        shape.Paint(Colour.Lighter(gold, .08f), gold * .54f, .85f).Box(new(x, high / 2, -deep - .012f), new(.042f, high / 2, .018f), .012f);
        // The nails stay at .09, .19 and .29 whatever high is, so a strip much lower than the
        // cart's .3 would leave the top one in the air.
        for (int i = 0; i < 3; i++) shape.Paint(Colour.Lighter(gold, .4f), gold * .7f, .9f).Ball(new(x, .09f + i * .1f, -deep - .03f), .015f, 10, 7);
    }

    public static void Crate(GeometryBuilder shape)
    {
        const float Wide = .42f, Deep = .28f, High = .34f;
        var pale = Colour.Hex("D89A5C");
        Box(shape, Wide, Deep, High, pale);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            shape.Paint(Colour.Lighter(pale, .12f), pale * .62f, .15f).Box(new(side * (Wide - .03f), High / 2, -Deep - .02f), new(.05f, High / 2 + .01f, .024f), .012f);
            foreach (float y in (ReadOnlySpan<float>)[.06f, High - .05f]) shape.Paint("8C86B0", "4C4870", .8f).Ball(new(side * (Wide - .03f), y, -Deep - .046f), .016f, 10, 7);
        }
        shape.Paint(gold, gold * .6f, .8f).Push(new Vector3(0, High / 2, -Deep - .012f)).Plate(Outline.Star(5, .1f, .048f), .014f, .012f, .014f).Pop();
    }

    /// <summary>Walls of boards around a dark inside.</summary>
    private static void Box(GeometryBuilder shape, float wide, float deep, float high, Vector3 tone)
    {
        // This filled block ends .06 below the top, so that the rim boards stand above it and the
        // body looks hollow.
        shape.Paint(tone * .62f, tone * .4f).Box(new(0, high / 2 - .03f, 0), new(wide - .01f, high / 2 - .03f, deep - .01f), .02f);
        shape.Paint(Colour.Lighter(tone, .16f), tone * .7f, .2f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            shape.Box(new(side * (wide - .02f), high - .02f, 0), new(.024f, .022f, deep), .012f).Box(new(0, high - .02f, side * (deep - .02f)), new(wide, .022f, .024f), .012f);
        shape.Paint(Vector3.One, Vector3.One, .2f);
        // The tone rises from .72 at the ground to 1.08 at the top. The back gets no sheet and
        // shows the plain block.
        Offers.Sheet(shape, new(-wide, 0, -deep), new(wide * 2, 0, 0), new(0, high, 0), -Vector3.UnitZ, 80, 34, (u, v) => Offers.Planed(u * wide * 2, v * high * 1.5f, tone * (.72f + .36f * v)));
        // Adding 5 gives the sides another stretch of the planed pattern than the front, which
        // uses 0 to twice wide.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            Offers.Sheet(shape, new(side * wide, 0, -deep), new(0, 0, deep * 2), new(0, high, 0), new(side, 0, 0), 40, 34, (u, v) => Offers.Planed(u * deep * 2 + 5, v * high * 1.5f, tone * (.62f + .3f * v)));
    }

    public static void Pouch(GeometryBuilder shape)
    {
        var velvet = Colour.Hex("8C3CE8");
        shape.Paint(Colour.Lighter(velvet, .1f), velvet * .5f, .35f)
            .Lathe(new LatheShape(1.1f, .86f, .05f, 11), 66, 20, new(.24f, 0), new(.4f, .07f), new(.42f, .2f), new(.33f, .34f), new(.25f, .4f), new(.27f, .44f), new(.31f, .5f));
        shape.Paint(gold, gold * .6f, .6f);
        // The cords take the same 1.1 and .86 as the bag, so they follow its neck, narrowest at
        // .25 near height .4.
        foreach (float high in (ReadOnlySpan<float>)[.385f, .415f]) shape.Lathe(new LatheShape(1.1f, .86f), 40, 3, new(.262f, high - .014f), new(.282f, high), new(.262f, high + .014f));
        shape.Ball(new(.09f, .38f, -.24f), .034f, 12, 9).Tube(7, 8, [new(.09f, .37f, -.25f), new(.14f, .28f, -.33f), new(.12f, .18f, -.38f)], [.014f, .016f, .02f])
            .Paint(dark, dark).Ball(new(0, .45f, 0), new Vector3(.28f, .02f, .22f), 20, 5);
    }

    public static void Bowl(GeometryBuilder shape)
    {
        // The profile climbs the outside, crosses the rim and returns to the middle at .18, making
        // wall and inner floor in one piece.
        shape.Paint("58C0B0", "1E6C78", .5f).Lathe(new LatheShape(1, .74f), 48, 14, new(.2f, 0), new(.2f, .03f), new(.36f, .12f), new(.43f, .28f), new(.4f, .29f), new(.3f, .2f), new(0, .18f));
        shape.Paint(gold, gold * .62f, .8f).Lathe(new LatheShape(1, .74f), 48, 4, new(.405f, .27f), new(.44f, .275f), new(.435f, .3f), new(.4f, .3f));
        for (int i = 0; i < 9; i++)
        {
            (float sin, float cos) = MathF.SinCos((i - 4) * .32f);
            // The stars are .32 radians apart, about 18.3 degrees, so a turn of 18 for each keeps
            // them facing outwards. The .3 is .405 times the bowl's .74.
            shape.Paint("FFF4DC", "F0C890", .3f).Push(new Vector3(sin * .405f, .18f, -cos * .3f), -22, -(i - 4) * 18, 0).Plate(Outline.Star(4, .045f, .02f), .008f, .006f).Pop();
        }
    }

    public static void Cup(GeometryBuilder shape)
    {
        shape.Paint("FFF8EC", "D8B8C0", .8f).Lathe(40, 8, new(.2f, 0), new(.44f, .05f), new(.46f, .07f), new(.2f, .04f), new(0, .04f))
            .Lathe(40, 14, new(.13f, .04f), new(.15f, .06f), new(.28f, .16f), new(.33f, .36f), new(.3f, .36f), new(.26f, .28f), new(0, .27f))
            .Tube(12, 20, [new(.29f, .3f, 0), new(.45f, .32f, 0), new(.46f, .17f, 0), new(.27f, .14f, 0)], [.028f, .032f, .032f, .026f]);
        shape.Paint("F2685C", "A83A54", .5f).Lathe(40, 3, new(.318f, .29f), new(.335f, .305f), new(.332f, .32f)).Paint("8C5038", "5C3028", .4f).Lathe(30, 2, new(.3f, .3f), new(0, .305f));
    }

    /// <summary>A round pot on three feet, with a golden rim and a ring at each side.</summary>
    public static void Kettle(GeometryBuilder shape)
    {
        Vector3 iron = Colour.Hex("6A48E0"), shade = Colour.Hex("2C1A80");
        shape.Paint(iron, shade, .7f);
        foreach (int turn in (ReadOnlySpan<int>)[-40, 40, 180])
        {
            (float sin, float cos) = MathF.SinCos(turn * MathF.PI / 180);
            // Depth is minus the cosine, so the turns of -40 and 40 stand in front and 180 behind.
            shape.Ball(new(sin * .2f, .05f, -cos * .2f), new Vector3(.05f, .06f, .05f), 12, 8);
        }
        shape.Lathe(48, 18, new(0, .04f), new(.17f, .05f), new(.33f, .13f), new(.37f, .24f), new(.32f, .35f), new(.3f, .39f), new(.34f, .42f), new(.3f, .42f), new(.27f, .37f), new(0, .36f))
            .Paint("24145C", "24145C").Lathe(40, 2, new(.3f, .395f), new(0, .4f))
            .Paint(gold, gold * .58f, .85f).Lathe(48, 4, new(.31f, .395f), new(.355f, .405f), new(.355f, .435f), new(.3f, .435f));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            shape.Tube(9, 14, [new(side * .33f, .33f, 0), new(side * .45f, .33f, 0), new(side * .46f, .2f, 0), new(side * .36f, .19f, 0)], [.02f, .024f, .024f, .02f]);
    }

    /// <summary>A miner's cart on golden wheels.</summary>
    public static void Cart(GeometryBuilder shape)
    {
        // Raises the body onto the wheels. The Pop comes before them, so their heights count from
        // the ground.
        shape.Push(new Vector3(0, .14f, 0));
        Box(shape, .46f, .27f, .3f, wood);
        foreach (float x in (ReadOnlySpan<float>)[-.38f, .38f]) Band(shape, x, .27f, .3f);
        shape.Paint(gold, gold * .56f, .85f).Box(new(0, .29f, -.284f), new(.474f, .024f, .02f), .012f).Pop();
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The quarter turn lays the lathe's axis from front to back, with local negative y
            // towards the front. That is why the spokes sit at -.03.
            shape.Push(new Vector3(side * .27f, .13f, -.33f), 90, 0, 0).Paint("6C5A8C", "3C3058", .7f).Lathe(30, 6, new(0, -.03f), new(.13f, -.03f), new(.14f, 0), new(.13f, .03f), new(0, .03f))
                .Paint(gold, gold * .6f, .85f).Lathe(24, 4, new(0, -.045f), new(.05f, -.045f), new(.06f, .04f), new(0, .045f));
            // Each spoke turns within the wheel's frame and reaches from .03, inside the hub, to
            // .12, short of the edge.
            for (int i = 0; i < 6; i++) shape.Push(default, 0, i * 60, 0).Box(new(.075f, -.03f, 0), new(.045f, .012f, .014f), .006f).Pop();
            shape.Pop();
        }
    }
}
