/*
 * Models goods for sale, as small pieces for a heap and as single things that stand on the ground.
 * Pieces.Read turns words into Wares; each holds an action that already knows its tint and draws
 * when a caller runs it on a builder. The builders of both classes draw around the origin of the
 * current frame and leave the frames as they found them, but not the paint. Some use others: Ore
 * holds Crystals, Medal a Coin, and the gifts of SingleGoods wear Pieces.Bow. Flat-cut things go
 * through Facet, which gives a face its own colour.
 */
using System.Numerics;
using Art.Meshes;
using Art.Painting;
using Art.Painting.IconDrawings;

namespace Art.Scenery;

/// <summary>One kind of things in a heap of goods, about .2 large around its middle.</summary>
/// <param name="IsTall">Stands upright among the others.</param>
/// <param name="IsDisc">Lies flat: the face tells what it is, and the edge doesn't.</param>
internal sealed record Ware(Action<GeometryBuilder> Build, bool IsTall, bool IsDisc = false);

/// <summary>What lies in a heap of goods. Money bears the same ornament as its drawing in <see cref="Currencies"/>.</summary>
internal static class Pieces
{
    private static readonly Vector3 gold = Colour.Hex("FFCB52"), cream = Colour.Hex("FFF4DC"), steel = Colour.Hex("C8D0E8"), leaf = Colour.Hex("58B05C");

    /// <summary>
    /// For a word, how to draw the thing, whether it stands upright, and the tint it gets when no
    /// colour follows. Gem is wrapped because it also takes a size.
    /// </summary>
    private static readonly Dictionary<string, (Action<GeometryBuilder, Vector3> Build, bool IsTall, string Tint)> kinds = new()
    {
        ["gem"] = (static (shape, tint) => Gem(shape, tint, .112f), false, "4C9CFF"),
        ["crystal"] = (Crystal, true, "5CB4FF"),
        ["coin"] = (Coin, false, "FFC02E"),
        ["ticket"] = (Ticket, true, "FF5CA4"),
        ["biscuit"] = (Biscuit, false, "F0A03C"),
        ["apple"] = (Apple, false, "F0503C"),
        ["bread"] = (Bread, true, "E8A050"),
        ["herb"] = (Herb, true, "58B05C"),
        ["bolt"] = (Bolt, true, "18A8FF"),
        ["mail"] = (Mail, true, "FFF4DC"),
        ["medal"] = (Medal, false, "FFCB52"),
        ["rune"] = (Rune, false, "6FF0FF"),
        ["ribbon"] = (Bow, true, "9A3CF0"),
        ["claw"] = (Claw, true, "FFF0DC"),
        ["hammer"] = (Hammer, true, "C8D0E8"),
        ["ore"] = (Ore, false, "FFC94A"),
        ["cloth"] = (Roll, true, "E05C78"),
        ["keystone"] = (Keystone, true, "FF9A3C"),
    };

    /// <summary>
    /// Colours for gems only. "blue" must stay, since Read falls back on it.
    /// </summary>
    private static readonly Dictionary<string, Vector3> stones = new()
    {
        ["blue"] = Colour.Hex("1F83FF"), ["red"] = Colour.Hex("FF2142"), ["green"] = Colour.Hex("14CF74"),
    };

    /// <summary>Names of things, each with its colour behind it or without one.</summary>
    public static List<Ware> Read(ReadOnlySpan<string> words)
    {
        // Goes through the words once, looking one ahead for a colour. The same word twice gives
        // two pieces, in the order of the words.
        List<Ware> pieces = [];
        for (int i = 0; i < words.Length; i++)
        {
            // Unknown words are passed over. That also drops a colour on its own turn, after the
            // word before it has used it.
            if (!kinds.TryGetValue(words[i], out var kind)) continue;
            // The length is tested first, so the last word never looks past the end and takes the
            // tint of its kind.
            var tint = i + 1 < words.Length && Icons.TintIn([words[i + 1]]) is { } own ? own : Colour.Hex(kind.Tint);
            // Stones are deeper than what is dyed.
            if (words[i] == "gem") tint = stones.GetValueOrDefault(i + 1 < words.Length ? words[i + 1] : "", stones["blue"]);
            // kind and tint are declared inside the loop, so each action keeps its own pair
            // although it runs later.
            pieces.Add(new(shape => kind.Build(shape, tint), kind.IsTall, words[i] is "coin" or "biscuit"));
        }
        // Empty or wholly unknown input still gives one blue gem. The call can't go round again,
        // because "gem" is a known kind.
        return pieces.Count > 0 ? pieces : Read(["gem", "blue"]);
    }

    /// <summary>Cut in flat faces, each with a light of its own.</summary>
    public static void Gem(GeometryBuilder shape, Vector3 tint, float size)
    {
        // The stone has a wide ring of eight corners, a smaller ring above it and a point below.
        // The upper ring lies half a corner further on, which is why On takes a float; c of one
        // step is d of the next, so the faces close. At size .112 the stone reaches from .047 down
        // to -.09.
        const int Sides = 8;
        shape.Paint(Vector3.One, Vector3.One, .7f, .08f);
        for (int i = 0; i < Sides; i++)
        {
            Vector3 a = On(i, 1, .1f), b = On(i + 1, 1, .1f), c = On(i + .5f, .62f, .42f), d = On(i - .5f, .62f, .42f), top = new(0, .42f * size, 0), foot = new(0, -.8f * size, 0);
            Facet(shape, a, b, c, Light(i * 3));
            Facet(shape, d, a, c, Light(i * 3 + 1));
            Facet(shape, top, d, c, Colour.Lighter(tint, .12f + .16f * (i % 2)));
            Facet(shape, a, b, foot, Light(i * 3 + 2) * .76f);
        }

        Vector3 On(float corner, float radius, float high)
        {
            (float sin, float cos) = MathF.SinCos(corner * MathF.Tau / Sides);
            return new Vector3(cos * radius, high, sin * radius) * size;
        }

        // The power pushes most faces towards the deep tone: a hash of .5 becomes about .16. Only
        // a few stay bright, which looks like glitter. The caller numbers the faces so that no two
        // share a hash.
        Vector3 Light(int facet) => Vector3.Lerp(Paints.Deep(tint) * .8f, Colour.Lighter(tint, .42f), MathF.Pow(Noise.Hash(facet, 9), 2.6f));
    }

    /// <summary>Faces away from the origin.</summary>
    private static void Facet(GeometryBuilder shape, Vector3 a, Vector3 b, Vector3 c, Vector3 colour)
    {
        // a + b + c points to the middle of the face. If the normal looks the other way, two
        // corners are swapped and it is turned round, so callers may give corners in either order.
        // This needs the origin inside the body, and corners not on one line, for which Normalize
        // would give NaN. The corners are not shared with neighbours, which keeps the edges hard.
        var normal = Vector3.Normalize(Vector3.Cross(b - a, c - a));
        if (Vector3.Dot(normal, a + b + c) < 0) (b, c, normal) = (c, b, -normal);
        shape.Triangle(shape.Vertex(a, normal, colour), shape.Vertex(b, normal, colour), shape.Vertex(c, normal, colour));
    }

    private static void Crystal(GeometryBuilder shape, Vector3 tint)
    {
        shape.Paint(Vector3.One, Vector3.One, .9f, .25f);
        for (int i = 0; i < 6; i++)
        {
            // One side of a six-sided column from -.16 to .1, made of two triangles, with a third
            // up to the tip at .24.
            Vector3 a = On(i, -.16f), b = On(i + 1, -.16f), c = On(i, .1f), d = On(i + 1, .1f);
            var side = Vector3.Lerp(tint * .7f, Colour.Lighter(tint, .5f), Noise.Hash(i, 21));
            Facet(shape, a, b, d, side);
            Facet(shape, a, d, c, side * .94f);
            Facet(shape, c, d, new(0, .24f, 0), Colour.Lighter(side, .24f));
        }

        static Vector3 On(int corner, float high) => new(.085f * MathF.Cos(corner * MathF.PI / 3), high, .085f * MathF.Sin(corner * MathF.PI / 3));
    }

    /// <summary>A coin whose rim and star are darker than its face, so that one is told from another in a heap.</summary>
    private static void Coin(GeometryBuilder shape, Vector3 tint) => shape.Paint(tint * new Vector3(.96f, .66f, .3f), tint * new Vector3(.7f, .4f, .2f), .5f)
        .Lathe(30, 9, new(0, -.018f), new(.106f, -.018f), new(.114f, 0), new(.108f, .018f), new(.1f, .018f), new(.096f, .012f), new(0, .012f))
        .Push(new Vector3(0, .014f, 0), 90, 0, 0).Paint(Colour.Lighter(tint, .16f), tint, .8f, .1f).Plate(Outline.Circle(30, .094f), .006f, .004f)
        .Paint(tint * new Vector3(.94f, .58f, .24f), null, .5f).Plate(Outline.Spark(.074f), .012f, .006f, .008f).Pop();

    /// <summary>With a gilded frame, holes along its ends, and a seal that says what it is for.</summary>
    private static void Ticket(GeometryBuilder shape, Vector3 tint)
    {
        // The middle points step in from .19 to .16, which cuts a notch into both short ends.
        Vector2[] card = [new(-.19f, -.115f), new(.19f, -.115f), new(.19f, -.035f), new(.16f, 0), new(.19f, .035f), new(.19f, .115f), new(-.19f, .115f), new(-.19f, .035f), new(-.16f, 0), new(-.19f, -.035f)];
        Vector2[] frame = [new(-.128f, -.088f), new(.128f, -.088f), new(.128f, .088f), new(-.128f, .088f)];
        Vector3 paper = Paints.Clear(tint), deep = Paints.Deep(paper);
        // The card stands on its narrow side.
        shape.Push(default, 0, 0, 78).Paint(paper, Vector3.Lerp(paper, deep, .6f), .4f).Plate(card, .012f, .01f).Paint(gold, gold * new Vector3(1, .7f, .4f), .8f).Plate(frame, .0165f, .004f)
            .Paint(Colour.Lighter(paper, .12f), deep, .3f).Plate(Outline.Scaled(frame, .9f), .019f, .004f);
        // The holes are dark balls, not openings. Their depth of .0145 is more than the .012 of
        // the card, so they show on both faces. The seal uses the same means: each plate on top is
        // a little thicker than the one under it.
        shape.Paint(deep * .7f, deep * .7f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            foreach (float y in (ReadOnlySpan<float>)[-.085f, -.052f, .052f, .085f]) shape.Ball(new(side * .152f, y, 0), new Vector3(.0075f, .0075f, .0145f), 8, 6);
        shape.Paint(Colour.Lighter(gold, .1f), gold * new Vector3(.96f, .64f, .3f), .9f).Plate(Outline.Circle(30, .078f), .026f, .008f)
            .Paint(Colour.Hex("FFF6E0"), Colour.Hex("FFE2B4"), .2f).Plate(Outline.Circle(30, .062f), .029f, .004f);
        // Undoes the 78 degrees of the card, so that the sign stands upright while the card is
        // tipped over.
        shape.Push(default, 0, 0, -78).Paint(Colour.Hex("FF2C54"), Colour.Hex("C81048"), .6f);
        // The tint chooses the sign: a crown for cream, a heart for either pink, a star for the
        // rest. The comparison is exact, so a slightly different pink gets a star. The heart keeps
        // the red set just before; the other two paint anew.
        if (tint == Paints.Cream) shape.Paint(gold, gold * .8f, .8f).Plate([new(-.044f, .03f), new(-.022f, .004f), new(0, .042f), new(.022f, .004f), new(.044f, .03f), new(.034f, -.034f), new(-.034f, -.034f)], .036f, .006f, .006f);
        else if (tint == Colour.Hex("FF5CA4") || tint == Paints.Pink)
            shape.Plate(Outline.Mirrored(new(0, -.046f), new(.04f, -.006f), new(.047f, .02f), new(.028f, .04f), new(0, .026f)), .036f, .008f, .008f);
        else shape.Paint(tint, deep, .6f).Plate(Outline.Star(5, .052f, .025f), .036f, .006f, .01f);
        shape.Pop().Pop();
    }

    private static void Biscuit(GeometryBuilder shape, Vector3 tint)
    {
        shape.Paint(tint * new Vector3(.84f, .66f, .6f), tint * new Vector3(.6f, .36f, .26f), .2f).Lathe(new LatheShape(1, 1, .03f, 12), 36, 7, new(0, -.03f), new(.1f, -.03f), new(.122f, 0), new(.1f, .028f), new(0, .036f));
        // Honey runs over its top.
        shape.Paint(Colour.Hex("FFC84C"), Colour.Hex("FFA41C"), .9f).Lathe(new LatheShape(1, 1, .06f, 7), 36, 4, new(.078f, .026f), new(.076f, .038f), new(.045f, .042f), new(0, .043f));
        // Turning 2.4 radians a step with a radius that grows with the root spaces the seven dots
        // evenly, from the middle out to .078, the edge of the honey.
        for (int i = 0; i < 7; i++)
            shape.Paint("6C2814", "3C1414", .5f).Ball(new(MathF.Sin(i * 2.4f) * .032f * MathF.Sqrt(i), .041f, MathF.Cos(i * 2.4f) * .032f * MathF.Sqrt(i)), new Vector3(.017f, .013f, .017f), 9, 6);
    }

    private static void Apple(GeometryBuilder shape, Vector3 tint) => shape.Paint(Colour.Lighter(tint, .06f), tint * .6f, .7f)
        .Lathe(24, 12, new(0, -.09f), new(.06f, -.1f), new(.112f, -.03f), new(.112f, .05f), new(.06f, .095f), new(0, .07f))
        .Paint("7A4A30").Tube(6, 5, [new(0, .07f, 0), new(.012f, .14f, 0)], [.01f, .012f]).Paint(leaf, leaf * .7f, .3f).Ball(new(.05f, .13f, 0), new Vector3(.045f, .012f, .024f), 10, 6);

    private static void Bread(GeometryBuilder shape, Vector3 tint)
    {
        shape.Paint(tint, tint * .7f, .2f).Ball(default, new Vector3(.085f, .17f, .08f), 22, 16);
        for (int i = 0; i < 4; i++) shape.Paint("FFE8B4", "E8B86C").Push(new Vector3(0, (i - 1.5f) * .064f, -.066f), 0, 0, 34).Ball(default, new Vector3(.058f, .016f, .02f), 12, 6).Pop();
    }

    private static void Herb(GeometryBuilder shape, Vector3 tint)
    {
        // The middle leaf, i = 3, stands straight, and the outer ones lean 51 degrees to either
        // side. Every second one sits .1 higher, and i % 3 sets them at three depths so that they
        // don't lie in one plane.
        for (int i = 0; i < 7; i++)
            shape.Paint(Colour.Lighter(tint, .2f * (i % 2)), tint * .6f, .2f).Push(new Vector3((i - 3) * .03f, -.02f + .1f * (i % 2), i % 3 * .02f), 0, 0, (i - 3) * -17)
                .Leaf([new(0, -.14f), new(.045f, 0), new(.03f, .09f), new(0, .16f), new(-.03f, .09f), new(-.045f, 0)], .014f).Pop();
    }

    /// <summary>White-hot inside, with sparks around it.</summary>
    private static void Bolt(GeometryBuilder shape, Vector3 tint)
    {
        Vector2[] form = [new(.02f, .22f), new(-.11f, -.02f), new(-.02f, -.02f), new(-.05f, -.2f), new(.11f, .06f), new(.02f, .06f), new(.08f, .22f)];
        // The bright form is smaller but deeper, .041 against .03, so it stands out of the
        // coloured one and leaves it as a border.
        shape.Paint(tint, Paints.Deep(tint), .4f).Plate(form, .03f, .014f, .008f)
            .Paint(Vector3.One, Colour.Lighter(tint, .45f), 0, .9f).Plate([new(.032f, .19f), new(-.073f, -.003f), new(.006f, -.003f), new(-.022f, -.125f), new(.072f, .043f), new(-.002f, .043f), new(.058f, .19f)], .041f, .006f);
        shape.Paint(Vector3.One, Colour.Lighter(tint, .7f), 0, 1);
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(-.1f, .13f, .034f), (.115f, -.07f, .026f)])
            shape.Push(new Vector3(x, y, -.02f)).Plate(Outline.Star(4, size, size * .26f), .006f, .003f).Pop();
    }

    private static void Mail(GeometryBuilder shape, Vector3 tint) => shape.Paint(tint, tint * .84f).Box(default, new(.18f, .12f, .014f), .01f)
        .Paint(tint * .95f, tint * .74f).Plate([new(-.176f, .116f), new(.176f, .116f), new(0, -.03f)], .02f, .006f).Paint("F0385C", "A82848", .6f)
        .Push(new Vector3(0, .0f, -.022f), 90, 0, 0).Lathe(18, 4, new(0, -.012f), new(.04f, -.012f), new(.044f, 0), new(0, .01f)).Pop();

    private static void Medal(GeometryBuilder shape, Vector3 tint)
    {
        // The ribbons lie flat along +z like the coin itself. Coin sets its own paint, so it can
        // follow directly.
        shape.Paint("E8485C", "A82C54").Box(new(-.03f, 0, .09f), new(.03f, .01f, .07f), .006f).Box(new(.034f, .006f, .09f), new(.03f, .01f, .07f), .006f);
        Coin(shape, tint);
    }

    /// <summary>A night-blue pebble with a bright edge; the sign in it glows.</summary>
    private static void Rune(GeometryBuilder shape, Vector3 tint)
    {
        Vector3 stone = Colour.Hex("5638E8");
        Vector2[] corners = [new(-.1f, .12f), new(.084f, .138f), new(.13f, -.026f), new(.058f, -.138f), new(-.106f, -.118f)];
        // Cuts off each of the five corners at .17 of the way to its neighbours, which gives ten
        // points. (i + 4) % 5 is the corner before i without going below zero. The earlier
        // neighbour comes first, so that the outline runs around without crossing itself.
        Vector2[] form = [.. Enumerable.Range(0, 5).SelectMany(i => (Vector2[])[Vector2.Lerp(corners[i], corners[(i + 4) % 5], .17f), Vector2.Lerp(corners[i], corners[(i + 1) % 5], .17f)])];
        shape.Push(default, 90, 0, 0).Paint(Colour.Lighter(stone, .12f), Paints.Deep(stone), .7f).Plate(form, .046f, .026f, .004f)
            .Paint(Colour.Lighter(stone, .62f), Colour.Lighter(stone, .3f), .6f).Plate(Outline.Scaled(form, .77f), .0505f, .004f)
            .Paint(Colour.Hex("4026C8"), Colour.Hex("24128C")).Plate(Outline.Scaled(form, .72f), .0525f, .003f)
            .Paint(Vector3.One, Vector3.One, 0, .9f).Plate([new(-.066f, .078f), new(-.026f, .084f), new(-.062f, .044f)], .0545f, .002f);
        Stroke(new(0, .078f), new(0, -.08f));
        Stroke(new(0, .078f), new(.05f, .03f));
        Stroke(new(0, .004f), new(-.05f, -.042f));
        shape.Pop();

        void Stroke(Vector2 from, Vector2 to)
        {
            // A bar is drawn along x and turned into place; dividing by Curve.Degree turns radians
            // into the degrees Push wants. From (0, .078) to (0, -.08) the middle is (0, -.001),
            // the turn -90 and half the length .079 + .014 = .093. The extra .014 lets strokes
            // join at their ends. The white core is slimmer and lies further out, so the tint
            // frames it.
            Vector2 along = to - from, middle = (from + to) / 2;
            shape.Push(new Vector3(middle, -.053f), 0, 0, MathF.Atan2(along.Y, along.X) / Curve.Degree)
                .Paint(tint, tint, 0, .75f).Box(default, new(along.Length() / 2 + .014f, .0145f, .006f), .005f)
                .Paint(Vector3.One, Colour.Lighter(tint, .7f), 0, 1).Box(new(0, 0, -.004f), new(along.Length() / 2 + .006f, .007f, .006f), .004f).Pop();
        }
    }

    /// <summary>Six sides, with a star in the colour of its metal that shines out of the dark.</summary>
    private static void Keystone(GeometryBuilder shape, Vector3 tint)
    {
        // Six layers follow, each plate narrower and thicker than the one below, so that a border
        // of the lower one stays visible.
        Vector3 stone = Colour.Hex("A47CFF"), depth = Vector3.Lerp(Paints.Deep(tint), Colour.Hex("2C1470"), .74f);
        shape.Paint(Colour.Lighter(stone, .2f), Paints.Deep(stone), .7f).Plate(Around(6, .15f, .15f), .05f, .018f)
            .Paint(gold, gold * new Vector3(.95f, .62f, .3f), .9f).Plate(Around(6, .118f, .118f), .054f, .005f)
            .Paint(depth, depth * .8f, .3f).Plate(Around(6, .107f, .107f), .057f, .004f)
            .Paint(Colour.Lighter(Paints.Clear(tint), .35f), Paints.Clear(tint), .5f, .35f).Plate(Around(12, .094f, .046f), .062f, .005f, .018f)
            .Paint(Vector3.One, Colour.Lighter(tint, .7f), 0, .9f).Push(new Vector3(0, 0, -.078f)).Plate(Outline.Spark(.03f), .006f, .003f).Pop();

        static Vector2[] Around(int corners, float far, float near) => [.. Enumerable.Range(0, corners).Select(i =>
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / corners);
            // Even corners lie far out and odd ones near. Equal distances give a plain hexagon;
            // twelve corners at .094 and .046 give a star with six points. Sine as x puts the
            // first corner at the top.
            return new Vector2(sin, cos) * (i % 2 == 0 ? far : near);
        })];
    }

    /// <summary>Two loops, a knot and two ends, with a bright seam along their middle.</summary>
    public static void Bow(GeometryBuilder shape, Vector3 tint)
    {
        Vector3 deep = Paints.Deep(tint), seam = Colour.Lighter(tint, .7f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The loop starts and ends at the origin, and so does the end of the ribbon; the ball
            // drawn last covers those joints as the knot.
            Vector3[] loop = [new(0, 0, 0), new(side * .08f, .09f, 0), new(side * .17f, .07f, 0), new(side * .15f, -.03f, 0), new(0, 0, 0)];
            Vector3[] end = [new(0, 0, .01f), new(side * .05f, -.09f, .01f), new(side * .1f, -.16f, .01f)];
            // One width for each point of the path above it. The seam runs along the same paths
            // with the same widths, but its last two factors make it slim one way and a little
            // thicker the other, so that it rises out of the ribbon.
            float[] wide = [.02f, .034f, .042f, .034f, .02f], wideEnd = [.02f, .03f, .036f];
            shape.Paint(Colour.Lighter(tint, .12f), deep, .6f).Tube(12, 22, loop, wide, 1, .8f).Tube(10, 10, end, wideEnd, 1, .4f)
                .Paint(seam, Vector3.Lerp(tint, seam, .6f), .5f).Tube(8, 22, loop, wide, .2f, .9f).Tube(8, 10, end, wideEnd, .2f, .54f);
        }
        shape.Paint(Colour.Lighter(tint, .3f), tint, .7f).Ball(default, new Vector3(.04f, .038f, .042f), 18, 12);
    }

    /// <summary>
    /// The last radius is 0, which draws the tube out to a point.
    /// </summary>
    private static void Claw(GeometryBuilder shape, Vector3 tint) =>
        shape.Paint(tint, tint * .6f, .5f).Tube(12, 14, [new(-.05f, -.18f, 0), new(-.03f, .02f, 0), new(.08f, .2f, 0)], [.06f, .05f, 0]);

    /// <summary>
    /// The handle ends at .14, inside the head, which begins at .09. The golden band is slightly
    /// higher and deeper than the head and so wraps around it.
    /// </summary>
    private static void Hammer(GeometryBuilder shape, Vector3 tint) => shape.Paint("A8683C", "6C3C2C", .2f).Tube(12, 8, [new(0, -.3f, 0), new(0, .14f, 0)], [.026f, .03f])
        .Paint(tint, tint * .56f, .9f).Box(new(0, .16f, 0), new(.14f, .07f, .065f), .026f).Paint(gold, gold * .6f, .8f).Box(new(0, .16f, 0), new(.04f, .076f, .072f), .01f);

    /// <summary>Rock with clear crystals in it.</summary>
    private static void Ore(GeometryBuilder shape, Vector3 tint)
    {
        Vector3 rock = Colour.Hex("5F6BE0");
        shape.Paint(Vector3.One, Vector3.One, .3f);
        for (int i = 0; i < 7; i++)
        {
            // Seven corners at height .03, with points between them drawn in to half the radius at
            // .1. The last argument of the second face is the upper point of the step before, so
            // neighbouring steps meet. The tips at .12 and -.08 close the rock above and below.
            Vector3 a = On(i, .03f), b = On(i + 1, .03f), up = On(i + .5f, .1f) * new Vector3(.5f, 1, .5f);
            Facet(shape, a, b, up, rock * (.8f + .4f * Noise.Hash(i, 5)));
            Facet(shape, a, up, On(i - .5f, .1f) * new Vector3(.5f, 1, .5f), rock * (.9f + .3f * Noise.Hash(i, 6)));
            Facet(shape, up, On(i - .5f, .1f) * new Vector3(.5f, 1, .5f), new(0, .12f, 0), Colour.Lighter(rock, .3f));
            Facet(shape, a, b, new(0, -.08f, 0), Paints.Deep(rock));
        }
        for (int i = 0; i < 4; i++)
        {
            // Steps of 1.8 corners are about 93 degrees, so the four crystals spread around the
            // rock. They shrink from .42 to .27 of their size.
            shape.Push(On(i * 1.8f, .09f) * new Vector3(.62f, 1, .62f), 0, 0, 0, .42f - .05f * i);
            Crystal(shape, tint);
            shape.Pop();
        }

        static Vector3 On(float corner, float high) => new(.115f * MathF.Cos(corner * MathF.Tau / 7), high, .115f * MathF.Sin(corner * MathF.Tau / 7));
    }

    /// <summary>
    /// The cream band has radius .09, just over the .086 of the cloth, so it lies around it.
    /// </summary>
    private static void Roll(GeometryBuilder shape, Vector3 tint) => shape.Paint(Colour.Lighter(tint, .1f), tint * .62f).Lathe(22, 6, new(.078f, -.24f), new(.086f, -.2f), new(.086f, .2f), new(.078f, .24f), new(.03f, .23f), new(0, .22f))
        .Paint(cream, cream * .8f).Lathe(22, 2, new(.09f, -.05f), new(.09f, .05f));
}

/// <summary>What is sold by itself, standing on the ground.</summary>
internal static class SingleGoods
{
    private static readonly Vector3 gold = Colour.Hex("FFCB52"), cream = Colour.Hex("FFF4DC"), steel = Colour.Hex("D0D8F0");

    /// <summary>Each is larger and stands higher than the one before.</summary>
    public static void Stairs(GeometryBuilder shape)
    {
        // High is the top of a step, where its gift stands. The widths fit the places: with .045
        // added to the size, neighbouring steps run into each other by .035. Changing a size or X
        // can open a gap.
        ReadOnlySpan<(float X, float High, float Size, string Paper, string Ribbon)> steps =
            [(-.36f, .05f, .11f, "58C8B4", "FFF4DC"), (-.05f, .15f, .145f, "E8608C", "FFE08C"), (.34f, .25f, .19f, "FFC44C", "E0385C")];
        foreach (var (x, high, size, paper, ribbon) in steps)
        {
            shape.Paint("C88850", "7A4834", .15f).Box(new(x, high / 2, 0), new(size + .045f, high / 2, .24f), .016f)
                .Paint(gold, gold * .6f, .7f).Box(new(x, high - .012f, -.24f), new(size + .05f, .016f, .012f), .006f);
            // The turn depends on x, so the gifts look different ways: 28.4 degrees on the lowest
            // step, 16 on the next and .4 on the highest. Push hands back the builder, and the Pop
            // after the call ends this frame.
            Gift(shape.Push(new Vector3(x, high, 0), 0, 14 - x * 40, 0), size, Colour.Hex(paper), Colour.Hex(ribbon));
            shape.Pop();
        }
    }

    /// <summary>
    /// Lengths go with size, half the width of the box, apart from the rounding of edges. The box
    /// reaches up to 1.6 sizes, the lid to 1.88. The ribbon goes to 1.91 and is 1.13 wide against
    /// the lid's 1.1, so it shows over both.
    /// </summary>
    internal static void Gift(GeometryBuilder shape, float size, Vector3 paper, Vector3 ribbon)
    {
        shape.Paint(paper, paper * .62f, .3f).Box(new(0, size * .8f, 0), new(size, size * .8f, size), .016f)
            .Paint(Colour.Lighter(paper, .16f), paper * .8f, .3f).Box(new(0, size * 1.68f, 0), new(size * 1.1f, size * .2f, size * 1.1f), .02f);
        shape.Paint(ribbon, ribbon * .72f, .45f).Box(new(0, size * .95f, 0), new(size * .2f, size * .96f, size * 1.13f), .012f).Box(new(0, size * .95f, 0), new(size * 1.13f, size * .96f, size * .2f), .012f);
        // The bow is modelled for a heap, so it has to be enlarged by size * 7.4: about 1.4 for a
        // gift of .19.
        Pieces.Bow(shape.Push(new Vector3(0, size * 2.05f, -size * .1f), -14, 0, 0, size * 7.4f), ribbon);
        shape.Pop();
    }

    public static void Compass(GeometryBuilder shape)
    {
        // The compass is drawn lying down, with its face upwards, and this frame raises it by 78
        // degrees. It stays open down to the ring, so the stand after it is placed upright on the
        // ground.
        shape.Push(new Vector3(0, .37f, .04f), -78, 0, 0);
        shape.Paint(Colour.Lighter(gold, .08f), gold * new Vector3(.74f, .5f, .36f), .95f).Lathe(60, 14, new(0, -.1f), new(.26f, -.1f), new(.355f, -.04f), new(.37f, .02f), new(.34f, .06f), new(.3f, .05f), new(.285f, .02f));
        shape.Paint(cream, cream * .9f, .3f).Lathe(50, 4, new(.3f, .02f), new(.2f, .024f), new(0, .024f));
        // A mark for 15 degrees; numbers 0, 6, 12 and 18 are the quarters, in red and larger.
        for (int i = 0; i < 24; i++)
            shape.Paint(i % 6 == 0 ? "C83A54" : "8C6450").Push(default, 0, i * 15, 0).Box(new(0, .028f, .255f), new(i % 6 == 0 ? .012f : .005f, .005f, i % 6 == 0 ? .03f : .018f), .002f).Pop();
        shape.Paint(gold, gold * .7f, .8f).Push(new Vector3(0, .03f, 0), 90, 22, 0).Plate(Outline.Star(8, .17f, .06f), .006f, .004f, .004f).Pop();
        // One turn of 34 degrees holds both halves of the needle, so they stay in line. Each half
        // lies down in a frame of its own; the second Pop after the blue half closes the shared
        // one.
        shape.Push(new Vector3(0, .05f, 0), 0, 34, 0);
        shape.Paint("F0405C", "C02848", .6f).Push(default, 90, 0, 0).Plate([new(-.04f, 0), new(.04f, 0), new(0, -.22f)], .008f, .006f, .01f).Pop();
        shape.Paint("4C8CF0", "2C54B0", .6f).Push(default, 90, 0, 0).Plate([new(-.04f, 0), new(.04f, 0), new(0, .22f)], .008f, .006f, .01f).Pop().Pop();
        shape.Paint(gold, gold * .6f, .95f).Ball(new(0, .066f, 0), new Vector3(.03f, .02f, .03f), 14, 8).Ball(new(0, -.02f, .385f), new Vector3(.05f, .05f, .04f), 14, 9)
            .Push(new Vector3(0, -.02f, .47f), 90, 0, 0).Surface(28, 8, true, static (u, v) => Ring(u, v, .07f, .018f)).Pop().Pop();
        // A small stand keeps it upright.
        shape.Paint("9C5C3C", "5C3030", .25f).Box(new(0, .025f, .02f), new(.26f, .026f, .15f), .02f);
    }

    private static Vector3 Ring(float u, float v, float radius, float thick)
    {
        (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
        (float up, float out_) = MathF.SinCos(v * MathF.Tau);
        // A ring with a round section: u goes around the whole, v around the thickness. With
        // radius .07 and thick .018, u = 0 and v = 0 give (.088, 0, 0), and v = .5 the inner side
        // at .052. Both repeat after 1, so the surface closes.
        return new((radius + thick * out_) * cos, (radius + thick * out_) * sin, thick * up);
    }

    public static void Book(GeometryBuilder shape)
    {
        Vector3 leather = Colour.Hex("3C78B8");
        shape.Push(new Vector3(0, .34f, .06f), 14, 12, 0);
        shape.Paint("FFF8E4", "D8C0A0").Box(new(.01f, 0, 0), new(.26f, .305f, .075f), .012f).Paint(leather, leather * .6f, .3f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) shape.Box(new(0, 0, side * .085f), new(.285f, .33f, .018f), .016f);
        shape.Box(new(-.28f, 0, 0), new(.022f, .33f, .1f), .018f).Paint(gold, gold * .6f, .85f);
        // The lowest bit picks left or right, the next one bottom or top: corner 2 gives (-.23,
        // .28). They reach to z = -.114, a little out of the front cover at -.103.
        for (int corner = 0; corner < 4; corner++) shape.Box(new((corner & 1) * .47f - .23f, (corner >> 1) * .56f - .28f, -.1f), new(.055f, .05f, .014f), .01f);
        shape.Push(new Vector3(0, .03f, -.106f)).Plate(Outline.Star(5, .15f, .07f), .014f, .012f, .02f).Pop();
        shape.Paint("F0405C", "A82848", .2f).Box(new(.1f, -.36f, -.02f), new(.03f, .07f, .006f), .004f).Pop();
    }

    /// <summary>Spread out over a rolled one, with a red way to a cross.</summary>
    public static void Map(GeometryBuilder shape)
    {
        Vector3 paper = Colour.Hex("F4DCA4");
        shape.Push(new Vector3(0, .34f, .1f), 16, 0, 0).Paint(Vector3.One, Vector3.One, .05f);
        // Sheet spans from one corner along two sides and asks for a colour by u and v. The paint
        // before it is white, so that these colours aren't tinted.
        Offers.Sheet(shape, new(-.42f, -.29f, 0), new(.84f, 0, 0), new(0, .58f, 0), -Vector3.UnitZ, 80, 56, (u, v) =>
        {
            // edge is the distance to the nearest border. The factor 1.4 makes up for the sheet
            // being .84 wide but .58 high: .07 is .042 at the sides and .041 above and below.
            float land = Noise.Fractal(u * 4, v * 3, 3, 8), edge = MathF.Min(MathF.Min(u, 1 - u) * 1.4f, MathF.Min(v, 1 - v));
            var tone = land > .52f ? Colour.Hex("A8C878") : land > .47f ? Colour.Hex("B88C54") : Colour.Hex("A4D4D8");
            return edge < .07f ? paper * .84f : Vector3.Lerp(paper, tone, .7f);
        });
        // The dots climb in a wave from (-.3, -.14) to about (.20, .09), just short of the cross
        // at (.28, .09). Moving either end means moving the other.
        for (int i = 0; i < 9; i++) shape.Paint("E0384C", "B8283C").Ball(new(-.3f + i * .062f, -.14f + .07f * MathF.Sin(i * .9f) + i * .022f, -.01f), new Vector3(.018f, .012f, .008f), 8, 6);
        // No paint is set here, so the cross keeps the red of the way.
        foreach (int turn in (ReadOnlySpan<int>)[-45, 45]) shape.Push(new Vector3(.28f, .09f, -.012f), 0, 0, turn).Box(default, new(.06f, .015f, .008f), .005f).Pop();
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            shape.Paint(paper, paper * .7f, .1f).Push(new Vector3(side * .44f, 0, -.01f)).Lathe(18, 4, new(.04f, -.3f), new(.046f, -.28f), new(.046f, .28f), new(.04f, .3f)).Paint(gold, gold * .6f, .8f)
                .Ball(new(0, .33f, 0), .036f, 12, 8).Ball(new(0, -.31f, 0), .036f, 12, 8).Pop();
        shape.Pop();
    }

    public static void Lantern(GeometryBuilder shape)
    {
        var hexagon = new LatheShape(1, 1, Straight: true);
        shape.Push(new Vector3(0, 0, .02f), 0, 12, 0, 1.1f).Paint(gold, gold * .5f, .8f).Lathe(hexagon, 6, 4, new(.25f, 0), new(.25f, .04f), new(.2f, .07f), new(0, .07f)).Lathe(hexagon, 6, 5, new(.2f, .43f), new(.25f, .44f), new(.12f, .56f), new(.05f, .6f), new(0, .61f));
        shape.Paint("FFF0A8", "FFA83C", 0, .95f).Lathe(hexagon, 6, 2, new(.15f, .07f), new(.17f, .43f));
        for (int i = 0; i < 6; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 6);
            // The bars stand at the six corners around the bright body, about .03 outside it. They
            // run from .06 to .44 and so end inside the base and the roof.
            shape.Paint(gold, gold * .6f, .8f).Tube(7, 3, [new(cos * .19f, .06f, sin * .19f), new(cos * .2f, .44f, sin * .2f)], [.016f, .016f]);
        }
        // The ring's lowest point is .68 - .097 = .583, below the tip of the roof at .61, so it is
        // held and doesn't float.
        shape.Push(new Vector3(0, .68f, 0)).Surface(30, 8, true, static (u, v) => Ring(u, v, .08f, .017f)).Pop().Pop();
    }

    public static void Shield(GeometryBuilder shape)
    {
        Vector2[] form = Outline.Mirrored(new(0, -.36f), new(.18f, -.24f), new(.29f, -.02f), new(.31f, .26f), new(.15f, .3f), new(0, .35f));
        // The blue plate is .86 as large but deeper than the golden one, which leaves a golden
        // rim. The star lies .07 in front in a frame of its own, hence the two Pops at the end.
        shape.Push(new Vector3(0, .37f, .06f), 12, 8, 0).Paint(gold, gold * .54f, .9f).Plate(form, .05f, .03f, .02f).Paint("4C84F0", "2C3C9C", .5f).Plate(Outline.Scaled(form, .86f), .06f, .02f, .04f)
            .Paint(Colour.Lighter(gold, .2f), gold * .7f, .9f).Push(new Vector3(0, .04f, -.07f)).Plate(Outline.Star(5, .16f, .075f), .03f, .014f, .02f).Pop().Pop();
    }

    public static void Helmet(GeometryBuilder shape)
    {
        // The bands further down use the same LatheShape(1, 1.08f) as this shell; change one and
        // they no longer fit around it.
        shape.Push(new Vector3(0, 0, .02f), 0, 16, 0, 1.12f).Paint(steel, steel * .46f, .95f).Lathe(new LatheShape(1, 1.08f), 44, 18, new(.22f, 0), new(.24f, .02f), new(.235f, .2f), new(.25f, .32f), new(.2f, .48f), new(.08f, .56f), new(0, .57f));
        shape.Paint("2A2440", "2A2440").Box(new(0, .27f, -.235f), new(.15f, .022f, .04f), .012f);
        // Six small dark holes from x = -.1 to .1. The term with Abs draws the outer ones back by
        // .02 at most, so that the row follows the round front.
        for (int i = 0; i < 6; i++) shape.Ball(new((i - 2.5f) * .04f, .13f, -.252f + .02f * MathF.Abs(i - 2.5f) / 2.5f), new Vector3(.01f, .03f, .01f), 8, 6);
        shape.Paint(gold, gold * .56f, .9f).Lathe(new LatheShape(1, 1.08f), 44, 3, new(.235f, 0), new(.258f, .02f), new(.24f, .045f)).Lathe(new LatheShape(1, 1.08f), 44, 3, new(.25f, .325f), new(.268f, .345f), new(.245f, .37f))
            .Box(new(0, .2f, -.268f), new(.018f, .17f, .02f), .01f);
        // The plume starts at .55, just inside the top of the helmet at .57, and swings back over
        // it.
        shape.Paint("F0485C", "A8284C", .2f).Tube(12, 22, [new(0, .55f, -.08f), new(0, .74f, 0), new(0, .72f, .2f), new(0, .5f, .34f)], [.03f, .09f, .1f, .02f], .7f, 1).Pop();
    }
}
