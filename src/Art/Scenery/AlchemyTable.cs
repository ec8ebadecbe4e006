/*
 * Builds an alchemist's room in two versions from one shared shell. Room makes the walls, window,
 * shelves and table in a new GeometryBuilder; Build then sets the still, the mortar, a candle and
 * loose bottles on the table, while BuildCleared only lays a cloth. Still and Mortar draw in
 * whatever coordinates their caller has pushed, and the caller pops them again. The lights are
 * handed the geometry that exists at that moment, so the place of a Shine call among the other
 * steps decides what it can reach.
 */
using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>An alchemist's table before a window in the moonlight, with a still, a mortar and more bottles than anybody can name.</summary>
internal static class AlchemyTable
{
    private static readonly Vector3 stone = Colour.Hex("5C5292"), wood = Colour.Hex("A86A46"), copper = Colour.Hex("E88E58"), iron = Colour.Hex("5C5A84");
    private static readonly Vector3 moon = Colour.Hex("58E0C8"), flame = Colour.Hex("FFB050");
    private static readonly Vector3[] brews = [.. "F2568C 52D8A0 FFC04A 8C6CF4 4CB4F4 F4783C A8DC4C".Split(' ').Select(Colour.Hex)];

    /// <summary>Nothing stands on the table but what is drawn over the picture.</summary>
    public static Place BuildCleared()
    {
        var shape = Room();
        // Same numbers as the first light in Shine, so the moon falls alike in both versions. The
        // cloth is laid afterwards and is therefore not among what this light gets.
        Workroom.Shine(shape.Since(0), new(0, 1.9f, Workroom.Wall - .8f), moon, .52f, 1);
        Workroom.Cloth(shape, Colour.Hex("2C6E86"), Colour.Hex("1E4C6A"));
        return Workroom.Build("essences", shape, new(.5f, 1, .86f));
    }

    private static GeometryBuilder Room()
    {
        var shape = new GeometryBuilder();
        Workroom.Stones(shape, stone);
        Window(shape);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) Shelves(shape, side);
        Workroom.Table(shape, wood);
        return shape;
    }

    public static Place Build()
    {
        var shape = Room();
        // Still ends with as many pops as pushes of its own, so this push is still open on return
        // and the Pop below closes it.
        Still(shape.Push(new Vector3(-1.3f, Workroom.Top, .18f), 0, 12, 0, 1.25f));
        shape.Pop();
        Mortar(shape.Push(new Vector3(1.26f, Workroom.Top, -.1f), 0, 0, 0, 1.25f));
        shape.Pop();
        // Has to follow the still and the mortar, which it should light, and comes before the
        // candle and the loose bottles, which are not in the geometry yet.
        Shine(shape);
        Workroom.Candle(shape, new(1.86f, Workroom.Top, .2f), 1.5f);
        // Steps of 3 through the seven brews give 1, 4, 0, 3, 6, so no colour comes twice in this
        // group. The two remainders stagger depth and size on different beats, which hides the
        // even spacing of .36.
        for (int i = 0; i < 5; i++)
            Workroom.Bottle(shape, new(1 + i * .36f, Workroom.Top, .5f + i % 2 * .16f), 1.3f + i % 3 * .22f, brews[(i * 3 + 1) % brews.Length], i);
        for (int i = 0; i < 3; i++)
            Workroom.Bottle(shape, new(-2.3f + i * .34f, Workroom.Top, .56f - i % 2 * .2f), 1.4f, brews[(i * 2 + 2) % brews.Length], i + 1);
        return Workroom.Build("alchemy", shape, new(.5f, 1, .86f));
    }

    /// <summary>The moon shines in, and the flames on the table light what is near.</summary>
    private static void Shine(GeometryBuilder shape)
    {
        var lit = shape.Since(0);
        Workroom.Shine(lit, new(0, 1.9f, Workroom.Wall - .8f), moon, .52f, 1);
        // Stands over the candle, which Build puts at the same x of 1.86; the next light shares
        // the x of -1.3 with the still and its flame. Move them together.
        Workroom.Shine(lit, new(1.86f, 1.6f, -.1f), flame, .8f, .62f);
        Workroom.Shine(lit, new(-1.3f, 1.1f, -.3f), flame, .6f, .5f);
    }

    /// <summary>Round-headed, in a frame of bright stones, with the moon and some stars in it.</summary>
    private static void Window(GeometryBuilder shape)
    {
        const float Half = .96f, Bend = 1.72f;
        Vector2[] pane = new Vector2[26];
        // Dividing by 23 and not 24 puts a point on both ends of the half circle: it runs from
        // (.96, 1.72) over the top at (0, 2.68) to (-.96, 1.72). The two corners at height .6
        // follow in the same direction round, so the outline does not cross itself.
        for (int i = 0; i < 24; i++)
        {
            (float sin, float cos) = MathF.SinCos(i / 23f * MathF.PI);
            pane[i] = new(cos * Half, Bend + sin * Half);
        }
        (pane[24], pane[25]) = (new(-Half, .6f), new(Half, .6f));
        // This push stays open down to the Pop after the window bars. Smaller z is nearer to the
        // room, so the layers are pane at 0, moon and stars at -.05, moon spots at -.06 and bars
        // at -.08; equal depths would let them fight for the same pixels.
        shape.Push(new Vector3(0, 0, Workroom.Wall - .22f)).Paint("2A5E9C", "4CD0BC", 0, .7f).Plate(pane, .03f, .01f);
        shape.Push(new Vector3(.34f, 2.12f, -.05f)).Paint("9C9A84", "8A9094", 0, 1).Plate(Outline.Circle(28, .3f), .012f, .006f).Pop();
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(.24f, 2.2f, .07f), (.44f, 2.06f, .09f), (.3f, 1.98f, .045f)])
            shape.Push(new Vector3(x, y, -.06f)).Paint("868674", "7C8288", 0, 1).Soften().Plate(Outline.Circle(16, size), .012f, .006f).Pop();
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(-.5f, 2.3f, .09f), (-.2f, 1.9f, .06f), (-.62f, 1.75f, .055f), (.06f, 2.46f, .05f)])
            shape.Push(new Vector3(x, y, -.05f)).Paint(Vector3.One, Vector3.One, 0, 1).Plate(Outline.Spark(size), .01f, .005f).Pop();
        shape.Paint(iron, iron * .7f, .4f).Box(new(0, 1.6f, -.08f), new(.03f, 1.1f, .03f), .012f).Box(new(0, 1.62f, -.08f), new(Half, .03f, .03f), .012f);
        shape.Pop();
        for (int i = 0; i < 11; i++)
        {
            // Centres of eleven equal parts of the half circle, from about -82 to 82 degrees with
            // the sixth stone upright at 0. At radius 1.09 each part is .31 long and a stone is
            // .29 wide, which leaves a thin joint.
            float angle = (i + .5f) / 11 * 180 - 90, tone = 1.08f + .12f * Noise.Hash(i, 5);
            shape.Push(new Vector3(0, Bend, Workroom.Wall - .28f), 0, 0, -angle).Paint(stone * tone, stone * tone * .74f)
                .Box(new(0, Half + .13f, 0), new(.146f, .15f, .2f), .04f, new(1.2f, 1)).Pop();
        }
        // Three stones a side, .35 apart and .33 high, end at 1.645, just under the height of 1.72
        // where the arch starts.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            for (int i = 0; i < 3; i++)
                shape.Paint(stone * (1.04f + .14f * Noise.Hash(i, side + 9)), stone * .8f)
                    .Box(new(side * (Half + .14f), .78f + i * .35f, Workroom.Wall - .28f), new(.17f, .165f, .2f), .04f);
    }

    private static void Shelves(GeometryBuilder shape, int side)
    {
        for (int board = 0; board < 2; board++)
        {
            float height = 1.5f + board * .68f;
            Workroom.Board(shape, side * 2.2f, height, .86f, wood);
            // The offset i - 2.5 centres six bottles on the board. With side at -1 the colour
            // index still starts at 1, so the remainder cannot be negative, and steps of 2 through
            // seven colours keep the six in a row different.
            for (int i = 0; i < 6; i++)
                Workroom.Bottle(shape, new(side * 2.2f + (i - 2.5f) * .28f, height, Workroom.Wall - .36f), 1 + .3f * Noise.Hash(i, board, side + 3),
                    brews[(i * 2 + board * 3 + side + 2) % brews.Length], i + board);
        }
        // Herbs that dry.
        for (int i = 0; i < 3; i++)
        {
            // Side multiplies both the place and the tilt, so the bunches on the right mirror
            // those on the left. The red binding below closes this push.
            shape.Push(new Vector3(side * (1.5f + i * .56f), 3.1f, 1.2f), 0, 0, side * (i * 6 - 4));
            for (int stem = 0; stem < 5; stem++)
            {
                var leaf = Vector3.Lerp(Colour.Hex("6CC46C"), Colour.Hex("A8C850"), Noise.Hash(i, stem, 7));
                // All five stems start in one point and spread to .2 on either side at the tips,
                // .54 lower; the remainder of stem moves the tips forward and back so that they do
                // not lie in one plane.
                shape.Paint(leaf, leaf * .6f).Tube(7, 6, [new(0, 0, 0), new((stem - 2) * .05f, -.24f, 0), new((stem - 2) * .1f, -.54f, (stem % 2 - .5f) * .08f)], [.014f, .05f, .012f]);
            }
            shape.Paint("F2685C", "B04450").Lathe(10, 3, new(.05f, -.12f), new(.055f, -.07f), new(.04f, -.04f)).Pop();
        }
    }

    /// <summary>Something green boils on a flame and drips through a coil into a glass.</summary>
    private static void Still(GeometryBuilder shape)
    {
        shape.Paint(iron, iron * .6f, .5f);
        for (int i = 0; i < 3; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.1f + .5f);
            shape.Tube(6, 3, [new(sin * .2f, 0, cos * .2f), new(sin * .15f, .24f, cos * .15f)], [.02f, .02f]);
        }
        // The flame reaches from .01 to .23 and so ends just below the iron ring that carries the
        // flask.
        shape.Lathe(22, 3, new(.15f, .225f), new(.175f, .24f), new(.15f, .255f)).Paint("FFF0A0", "FF8C34", 0, 1).Ball(new(0, .12f, 0), new Vector3(.05f, .11f, .05f), 10, 8);
        shape.Paint("9CFFC8", "28B488", .95f, .55f).Lathe(26, 9, new(0, .2f), new(.19f, .27f), new(.25f, .42f), new(.22f, .54f), new(0, .56f));
        shape.Paint("E4FBFF", "94D4DC", .95f, .18f).Lathe(24, 9, new(.225f, .53f), new(.15f, .64f), new(.06f, .72f), new(.055f, .92f), new(.075f, .94f), new(0, .95f));
        shape.Paint(Vector3.One, Vector3.One, 0, .85f).Ball(new(-.13f, .46f, -.18f), new Vector3(.03f, .06f, .02f), 8, 6);
        // The coil.
        var coil = new Vector3[26];
        for (int i = 0; i < coil.Length; i++)
        {
            float t = i / 25f;
            (float sin, float cos) = MathF.SinCos(t * 4 * MathF.Tau);
            // The first two points lead the pipe out of the neck; the others wind round x = .5
            // while they sink from .82 to .36. That end is .06 above the rim of the receiving
            // glass.
            coil[i] = i < 2 ? new(.02f + i * .2f, .9f + i * .03f, 0) : new(.5f + sin * .1f, .86f - t * .5f, cos * .1f);
        }
        shape.Paint(Colour.Lighter(copper, .3f), copper * .68f, .9f).Tube(8, 130, coil, [.026f, .026f]);
        shape.Paint("FFB0D0", "E0447C", .95f, .5f).Push(new Vector3(.52f, 0, 0)).Lathe(18, 6, new(.08f, 0), new(.13f, .03f), new(.12f, .14f), new(0, .15f))
            .Paint("E8F6FF", "A8C4E4", .95f, .15f).Lathe(18, 4, new(.118f, .14f), new(.06f, .26f), new(.075f, .3f), new(.05f, .3f)).Pop();
    }

    private static void Mortar(GeometryBuilder shape)
    {
        Vector3 marble = Colour.Hex("F4ECF8");
        shape.Paint(marble, marble * .66f, .5f).Lathe(26, 9, new(.13f, 0), new(.15f, .03f), new(.1f, .07f), new(.2f, .17f), new(.235f, .3f), new(.25f, .32f), new(.2f, .31f));
        // The marble profile turns inwards at the rim and stops at radius .2. This disc has the
        // same radius and lies just below, so it closes the bowl, whose inside has no surface of
        // its own.
        shape.Paint("FF8CB0", "C04478", 0, .3f).Lathe(22, 2, new(.2f, .285f), new(0, .3f));
        shape.Paint(marble, marble * .7f, .5f).Tube(10, 6, [new(.02f, .26f, 0), new(.14f, .44f, -.02f), new(.26f, .62f, -.04f)], [.06f, .038f, .03f, .045f]);
    }
}
