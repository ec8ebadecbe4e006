/*
 * Models twelve landmarks of the maze and tells where each stands. The table of sights runs
 * parallel to Maze.Spots, so one place number picks both a spot and an entry with its offset and
 * build method. At gives the position on the ground; Build models around the origin, so the caller
 * has to move the result there. Nothing is kept between calls except in the builder: the last
 * Paint and the frames opened by Push stay in force there, so paint comes before its shapes and a
 * Push needs its Pop. The front of a sight looks towards -z.
 */
using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>What stands behind the places of the maze, by which the player knows them before he is there.</summary>
internal static class MazeSights
{
    private static readonly Vector3 stone = Colour.Hex("C9BFD4"), wood = Colour.Hex("A8704A"), iron = Colour.Hex("4A4668");
    private static readonly Vector3 leaf = Colour.Hex("5FAE55"), gold = Colour.Hex("FFD05A"), cream = Colour.Hex("FFF4DC");
    private static readonly Vector3 red = Colour.Hex("E2524E"), thorn = Colour.Hex("5C3E66"), dark = Colour.Hex("2E2440");

    /// <summary>In the order of <see cref="Maze.Spots"/>. No way leads over where they stand, seen from their places.</summary>
    private static readonly (Vector2 Behind, Action<GeometryBuilder> Build)[] sights =
    [
        (new(-.2f, 1.5f), WayIn), (new(-.2f, 1.45f), GreenGate), (new(0, 1.5f), SleepingStatue), (new(.7f, 1.3f), Signpost), (new(0, 1.65f), DryFountain),
        (new(0, 1.7f), Camp), (new(0, 1.55f), RoseTunnel), (new(0, 1.5f), Sundial), (new(.3f, 1.75f), Heart),
        (new(0, 1.55f), Well), (new(0, 1.45f), Nest), (new(-.1f, 1.5f), Cellar),
    ];

    /// <summary>How far whoever waits at a place stands to the left of it.</summary>
    private const float Aside = .42f;

    /// <summary>
    /// Multiplying x and the matching turns by the side mirrors a part, so a pair is written once.
    /// </summary>
    private static ReadOnlySpan<int> Sides => [-1, 1];

    /// <summary>
    /// Behind moves the sight back along the second coordinate, and Aside moves it right, clear of
    /// whoever waits. Place 0 adds (-.2 + .42, 1.5) = (.22, 1.5) to its spot. A number outside 0 to
    /// 11 throws.
    /// </summary>
    public static Vector2 At(int place) => Maze.Spots[place] + sights[place].Behind + new Vector2(Aside, 0);

    /// <summary>Around the origin, less than 2 wide.</summary>
    public static void Build(GeometryBuilder shape, int place) => sights[place].Build(shape);

    private static void WayIn(GeometryBuilder shape)
    {
        foreach (int side in Sides)
        {
            shape.Paint(stone, stone * .6f).Box(new(side * .8f, .62f, 0), new(.17f, .62f, .17f), .03f).Box(new(side * .8f, 1.28f, 0), new(.23f, .06f, .23f), .02f);
            shape.Paint("FFE6A0", "FFB555", 0, .8f).Ball(new(side * .8f, 1.49f, 0), .16f);
            // The frame sits on the hinge beside the post, so the wing reaches towards the middle
            // with -side. The turn changes its sign with the side too, which swings both wings the
            // same way.
            shape.Paint(iron, iron * .7f, .4f).Push(new Vector3(side * .62f, 0, 0), 0, side * 52, 0);
            // Box takes a centre and half sizes. The bars share the centre .5 and lose .05 of half
            // height from one to the next: the first spans 0 to 1, the fourth .15 to .85.
            for (int i = 0; i < 4; i++) shape.Box(new(-side * (.06f + i * .16f), .5f, 0), new(.022f, .5f - i * .05f, .022f), .01f);
            shape.Box(new(-side * .3f, .25f, 0), new(.28f, .025f, .025f), .01f).Box(new(-side * .3f, .72f, 0), new(.28f, .025f, .025f), .01f).Pop();
        }
    }

    private static void GreenGate(GeometryBuilder shape)
    {
        Vector3 paint = Colour.Hex("2F9C84");
        foreach (int side in Sides)
        {
            shape.Paint(paint, paint * .6f).Push(new Vector3(side * .72f, 0, 0), 0, side * 24, 0).Box(new(-side * .34f, .64f, 0), new(.33f, .62f, .05f), .03f);
            shape.Paint(gold, gold * .7f, .5f).Ball(new(-side * .58f, .6f, -.08f), .06f, 8, 6).Pop();
        }
        Arch(shape, .82f, 1.05f, 0, leaf, leaf);
    }

    private static void SleepingStatue(GeometryBuilder shape)
    {
        shape.Paint(stone, stone * .6f).Box(new(0, .32f, 0), new(.52f, .32f, .4f), .04f).Box(new(0, .68f, 0), new(.6f, .06f, .48f), .03f);
        // A cat that has rolled itself up.
        shape.Paint(Colour.Lighter(stone, .25f), stone * .62f).Ball(new(.08f, .98f, 0), new Vector3(.48f, .3f, .34f), 16, 9).Ball(new(-.34f, 1.02f, -.16f), new Vector3(.25f, .22f, .22f), 12, 8);
        foreach (int side in Sides) shape.Push(new Vector3(-.34f + side * .13f, 1.17f, -.14f)).Lathe(5, 2, new(.09f, 0), new(0, .17f)).Pop();
        shape.Tube(8, 10, [new(.52f, .86f, 0), new(.38f, .84f, -.34f), new(0, .82f, -.42f), new(-.3f, .82f, -.4f)], [.08f, .09f, .08f, .05f]);
    }

    internal static void Signpost(GeometryBuilder shape)
    {
        shape.Paint(wood, wood * .55f).Tube(8, 4, [default, new(0, 1.75f, 0)], [.075f, .065f]);
        // The tip lies towards +x, so the turn alone gives the direction: 14 and -12 point to one
        // side, 168 nearly back to the other. The boards hang at z = -.09, in front of a post with
        // a radius of .075 at most.
        Vector2[] arrow = [new(-.42f, .13f), new(.34f, .13f), new(.56f, 0), new(.34f, -.13f), new(-.42f, -.13f)];
        foreach (var (turn, height, colour) in (ReadOnlySpan<(float, float, Vector3)>)[(14, 1.54f, red), (168, 1.2f, gold), (-12, .86f, Colour.Hex("58B9C8"))])
            shape.Paint(colour, colour * .75f).Push(new Vector3(.08f, height, -.09f), 0, turn, 0).Plate(arrow, .04f, .02f).Pop();
    }

    private static void DryFountain(GeometryBuilder shape)
    {
        var straight = new LatheShape(1, 1, Straight: true);
        // The profile climbs the outer wall, crosses the rim and goes down inside to (.64, .2).
        // The dry ground of the next line starts at radius .66, buried in the wall, so no gap
        // opens there.
        shape.Paint(stone, stone * .6f).Lathe(straight, 24, 6, new(.78f, 0), new(.76f, .26f), new(.84f, .32f), new(.82f, .40f), new(.66f, .40f), new(.64f, .2f));
        shape.Paint(Colour.Hex("B89A74"), Colour.Hex("8C7058")).Lathe(18, 2, new(.66f, .2f), new(0, .24f));
        shape.Paint(stone, stone * .66f).Lathe(12, 8, new(.2f, .2f), new(.11f, .5f), new(.10f, .76f), new(.42f, .92f), new(.44f, .98f), new(.1f, .94f)).Lathe(10, 5, new(.08f, .9f), new(.07f, 1.2f), new(.13f, 1.3f), new(0, 1.46f));
        for (int i = 0; i < 12; i++)
        {
            Vector3 fallen = Colour.Hex(i % 2 == 0 ? "E8954A" : "D4B04A");
            // Steps of 2.4 radians, close to the golden angle, keep the leaves from lining up.
            // Their middles move out from .28 to .61 and so stay within the inner wall at .64.
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            Plants.Leaf(shape, new(sin * (.28f + .03f * i), .29f, cos * (.28f + .03f * i)), Vector3.UnitY, .13f, fallen, i);
        }
    }

    private static void Camp(GeometryBuilder shape)
    {
        Vector3 cloth = Colour.Hex("4E86D8");
        for (int i = 0; i < 8; i++)
        {
            Vector3 stripe = i % 2 == 0 ? cloth : cream;
            // The outer frame turns to one of eight sides, the inner one steps out .70 and leans
            // 27 degrees. A triangle 1.56 long then reaches 1.56 * sin 27 = .71 inwards, so the
            // tips meet over the middle, about 1.39 high. The half width .31 is a little more than
            // the .29 an eight-sided foot needs, which makes the stripes overlap.
            shape.Paint(stripe, stripe * .7f).Push(new Vector3(-.3f, 0, 0), 0, i * 45 + 22.5f, 0).Push(new Vector3(0, 0, -.70f), 27, 0, 0).Plate([new(-.31f, 0), new(0, 1.56f), new(.31f, 0)], .03f, .01f).Pop().Pop();
        }
        // The extra 22.5 degrees in the loop above put a seam, not a face, at the front. The dark
        // opening leans by the same 27 degrees there.
        shape.Paint(dark, dark).Push(new Vector3(-.3f, 0, -.74f), 27, 0, 0).Plate([new(-.17f, .02f), new(0, .86f), new(.17f, .02f)], .03f, .01f).Pop();
        shape.Paint(red, red * .8f).Push(new Vector3(-.3f, 1.56f, 0)).Plate([new(0, .3f), new(.34f, .18f), new(0, .06f)], .02f, .01f).Pop();
        shape.Paint(wood, wood * .5f);
        for (int i = 0; i < 4; i++) shape.Push(new Vector3(.78f, .07f, -.2f), 0, i * 45, 0).Tube(6, 3, [new(-.24f, 0, 0), new(.24f, .06f, 0)], [.055f, .055f]).Pop();
        shape.Paint("FFE27A", "FF7A30", 0, .9f).Push(new Vector3(.78f, .08f, -.2f)).Lathe(9, 5, new(.10f, 0), new(.17f, .14f), new(.08f, .34f), new(0, .52f)).Pop();
    }

    private static void RoseTunnel(GeometryBuilder shape)
    {
        for (int row = 2; row >= 0; row--) Arch(shape, .74f, .72f, row * .42f, leaf * (1 - row * .1f), Colour.Hex("FF7FA4"));
    }

    private static void Sundial(GeometryBuilder shape)
    {
        shape.Paint(stone, stone * .6f).Lathe(new LatheShape(1, 1, Straight: true), 16, 5, new(.46f, 0), new(.44f, .12f), new(.2f, .18f), new(.17f, .66f), new(.3f, .76f));
        // The dial leans towards whoever reads it.
        shape.Push(new Vector3(0, .84f, 0), -24, 0, 0).Paint(cream, stone * .8f).Lathe(new LatheShape(1, 1, Straight: true), 28, 3, new(.60f, -.06f), new(.62f, .05f), new(0, .05f));
        shape.Paint(gold, gold * .7f, .5f, .1f).Lathe(28, 2, new(.60f, .05f), new(.55f, .09f), new(.50f, .05f));
        // The marks lie in the leaning frame opened for the dial, which the very last Pop closes.
        // Hours 0, 3, 6 and 9 are twice as long as the others.
        for (int hour = 0; hour < 12; hour++) shape.Push(new Vector3(0, .06f, 0), 0, hour * 30, 0).Box(new(0, 0, .40f), new(.02f, .012f, hour % 3 == 0 ? .08f : .04f), .006f).Pop();
        shape.Paint(red, red * .7f).Push(new Vector3(0, .05f, .04f), 0, 62, 0).Plate([new(-.3f, 0), new(.22f, .46f), new(.26f, 0)], .035f, .01f).Pop().Pop();
    }

    /// <summary>Grown together out of thorns, with a light in it.</summary>
    private static void Heart(GeometryBuilder shape)
    {
        var heart = Outline.Smooth(Outline.Mirrored(new(0, .44f), new(.26f, .70f), new(.60f, .62f), new(.70f, .26f), new(.40f, -.24f), new(0, -.62f)), 40);
        // The thorny plate is the same heart made 1.24 times as large, so it shows as a rim around
        // the red one, which sits .12 nearer to the front. Both lean and grow with the outer
        // frame.
        shape.Push(new Vector3(0, 1.72f, 0), 10, 0, 0, 1.1f).Paint(thorn, thorn * .6f).Plate(Outline.Scaled(heart, 1.24f), .14f, .1f, .05f);
        shape.Paint("E8405C", "A81C44", .3f, .3f).Push(new Vector3(0, 0, -.12f)).Plate(heart, .08f, .1f, .10f).Pop().Pop();
        foreach (int side in Sides)
        {
            Vector3[] stem = [new(side * 1.15f, 0, -.1f), new(side * 1.26f, 1, 0), new(side * 1.05f, 2.1f, 0), new(side * .42f, 2.62f, 0)];
            shape.Paint(thorn, thorn * .55f).Tube(8, 14, stem, [.17f, .13f, .10f, .03f]).Tube(8, 10, [new(side * .5f, 0, -.2f), new(side * .62f, .5f, -.12f), new(side * .2f, .8f, 0)], [.14f, .11f, .06f]);
            // Spline.At finds points on the very path the stem is drawn along, from .12 to .80 of
            // the way, so the spikes follow when the stem is changed.
            for (int i = 0; i < 5; i++)
                shape.Push(Spline.At(stem, .12f + i * .17f), 0, 0, side * (i % 2 == 0 ? -78 : 64)).Lathe(5, 2, new(.06f, .04f), new(0, .3f)).Pop();
        }
    }

    internal static void Well(GeometryBuilder shape)
    {
        shape.Paint(stone, stone * .6f).Lathe(new LatheShape(1, 1, Straight: true), 18, 5, new(.56f, 0), new(.54f, .42f), new(.60f, .5f), new(.42f, .5f), new(.40f, .34f));
        shape.Paint("8CE8F4", "58B8E4", .5f, .4f).Lathe(16, 2, new(.42f, .38f), new(0, .4f)).Paint(wood, wood * .6f);
        foreach (int side in Sides) shape.Box(new(side * .5f, .9f, 0), new(.05f, .5f, .05f), .015f);
        shape.Tube(8, 3, [new(-.5f, 1.16f, 0), new(.5f, 1.16f, 0)], [.05f, .05f]).Tube(5, 3, [new(0, 1.16f, 0), new(0, .84f, 0)], [.018f, .018f]);
        shape.Lathe(10, 4, new(.10f, .62f), new(.14f, .84f), new(.11f, .84f));
        // Even and odd numbers take the two slopes, and i / 2 counts rows down from the ridge: 5
        // gives side 1 and row 2, at height 1.46 and .32 out. A row lies .12 lower and .13 further
        // out than the last, about .18 along the slope, less than the .20 depth of a shingle, so
        // they overlap.
        for (int i = 0; i < 8; i++)
        {
            // Shingles in rows, the upper ones over the lower.
            int side = i % 2 * 2 - 1, row = i / 2;
            Vector3 tone = row % 2 == 0 ? red * .86f : red * .70f;
            shape.Paint(tone, tone * .6f).Push(new Vector3(0, 1.70f - row * .12f, side * (.06f + row * .13f)), side * 36, 0, 0).Box(default, new(.66f + row * .03f, .035f, .10f), .02f).Pop();
        }
    }

    private static void Nest(GeometryBuilder shape)
    {
        Vector3 bark = Colour.Hex("8B6A5C");
        shape.Paint(bark, bark * .6f).Tube(9, 8, [default, new(.04f, .5f, 0), new(-.03f, 1, 0)], [.2f, .13f, .13f]);
        foreach (int side in Sides) shape.Tube(7, 8, [new(0, .8f, 0), new(side * .34f, 1.1f, 0), new(side * .5f, 1.62f, 0)], [.10f, .07f, .02f]);
        shape.Paint("D8A860", "8C6038").Lathe(new LatheShape(1, 1, .05f, 11), 22, 5, new(.16f, .96f), new(.46f, 1.14f), new(.50f, 1.32f), new(.38f, 1.32f), new(.2f, 1.2f));
        shape.Paint("FFE070", "E09A3A", .7f, .25f).Ball(new(-.2f, 1.32f, -.14f), .13f, 10, 7).Ball(new(.04f, 1.3f, -.22f), .11f, 10, 7).Paint("8FF3E4", "2A9C97", .6f, .25f).Ball(new(-.04f, 1.36f, 0), .1f, 6, 4);
        shape.Paint(cream).Ball(new(.24f, 1.44f, 0), new Vector3(.16f, .18f, .15f), 12, 8).Paint(dark, dark).Ball(new(.18f, 1.66f, -.02f), .13f, 12, 8)
            .Tube(6, 6, [new(.3f, 1.5f, .02f), new(.5f, 1.42f, .05f), new(.76f, 1.5f, .05f)], [.11f, .08f, .03f]);
        shape.Paint(gold, gold * .7f).Push(new Vector3(.06f, 1.65f, -.04f), 0, 0, 90).Lathe(5, 2, new(.045f, 0), new(0, .16f)).Pop();
    }

    private static void Cellar(GeometryBuilder shape)
    {
        shape.Paint(stone * .9f, stone * .5f).Box(new(0, .3f, .2f), new(.74f, .3f, .42f), .05f);
        // This leaning frame stays open for both wings of the door. The Pop after the loop closes
        // it, because the thorny stems are laid out from the ground up, not along the slope.
        shape.Push(new Vector3(0, .42f, -.16f), -38, 0, 0).Paint(dark, dark).Box(new(0, .02f, 0), new(.5f, .03f, .42f), .01f);
        foreach (int side in Sides)
        {
            // One wing of the door stands open.
            shape.Paint(wood, wood * .6f).Push(new Vector3(side * .5f, .05f, 0), 0, 0, side < 0 ? 62 : 0).Box(new(-side * .25f, .03f, 0), new(.25f, .035f, .42f), .015f);
            shape.Paint(iron, iron * .7f, .4f).Box(new(-side * .25f, .07f, .2f), new(.2f, .015f, .035f), .005f).Box(new(-side * .25f, .07f, -.2f), new(.2f, .015f, .035f), .005f).Pop();
        }
        shape.Pop().Paint(thorn, thorn * .6f);
        for (int i = 0; i < 3; i++)
        {
            Vector3[] stem = [new(-.95f + i * .1f, 0, .1f * i), new(-.6f + i * .2f, .9f + .12f * i, .3f), new(.3f + i * .2f, .78f - .1f * i, .35f), new(.95f, 0, .2f * i)];
            shape.Tube(6, 14, stem, [.07f, .07f, .06f, .05f]);
            for (int spike = 0; spike < 5; spike++) shape.Push(Spline.At(stem, .15f + spike * .16f), 0, 0, spike * 50 - 90).Lathe(4, 2, new(.04f, .02f), new(0, .2f)).Pop();
        }
    }

    /// <summary>An arch of leaves, with flowers or more leaves on it.</summary>
    private static void Arch(GeometryBuilder shape, float halfWidth, float foot, float z, Vector3 green, Vector3 flowers)
    {
        // Nine points on half an ellipse, 22.5 degrees apart, from left to right. It rises by .8
        // of the half width: with .82 and a foot of 1.05, the top at i = 4 lies at 1.05 + .656 =
        // 1.706. The path adds a ground point at either end, which makes the legs.
        Vector3[] bow = [.. Enumerable.Range(0, 9).Select(i => new Vector3(-halfWidth * MathF.Cos(i * MathF.PI / 8), foot + halfWidth * .8f * MathF.Sin(i * MathF.PI / 8), z))];
        Vector3[] path = [new(-halfWidth, 0, z), .. bow, new(halfWidth, 0, z)];
        shape.Paint(Colour.Lighter(green, .2f), green * .55f).Tube(9, 22, path, [.16f, .16f]);
        for (int i = 0; i < 26; i++)
        {
            Vector3 on = Spline.At(path, (i + .5f) / 26), off = new(.2f * Noise.Hash(i, 1) - .1f, .2f * Noise.Hash(i, 2) - .1f, -.08f);
            // The same colour passed twice means more leaves, which take at most a fifth of cream;
            // flowers take up to half. The comparison is exact, so a nearly equal green counts as
            // flowers.
            Vector3 tone = Vector3.Lerp(flowers, cream, flowers == green ? .2f * Noise.Hash(i, 3) : .5f * Noise.Hash(i, 3));
            shape.Paint(tone, tone * .72f).Ball(on + off, .10f + .05f * Noise.Hash(i, 4), 8, 6);
        }
    }
}
