/*
 * Dresses a StoryPlace as basalt ground above a glowing river, with a different sight for each of
 * three views. Pave covers the ground square by square and mixes every light into the colours of
 * the stones, while Rim builds the bank, and First, Second and Third the large pieces. The cracks
 * are worked out once and shared: Pave draws them and Glow reads them for the light on stones
 * nearby. Oven likewise ties together the mouth in Third, the light of Firelight and the place Lit
 * returns. Cup, Kiln, Jar, Banner and OvenMouth build in the frame their caller has pushed, and
 * the caller must pop it.
 */
using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>Basalt above a river of fire: first the broken cups, then the great kiln, at last the king's hall.</summary>
internal sealed class EmberKilns(Land land) : StoryPlace(land)
{
    /// <summary>
    /// Drop and Liquid both build on this, so changing it moves them together and Drop stays 1.5
    /// larger.
    /// </summary>
    private const float River = 1.7f;
    private static readonly Vector3 fire = Colour.Hex("FFA034"), crust = Colour.Hex("B8402C"), clay = Colour.Hex("D88458");
    private static readonly Vector3 glaze = Colour.Hex("F4E2C8"), blue = Colour.Hex("4C7CB8");
    private static readonly Vector3 hole = Colour.Hex("2A1422"), smoke = Colour.Hex("8C6470"), soot = Colour.Hex("2C2230");
    private static readonly Vector3 tile = Colour.Hex("4C80B4"), grout = Colour.Hex("2C4C74"), gold = Colour.Hex("F6C44E");
    private static readonly Vector3 velvet = Colour.Hex("2A3C8C");

    /// <summary>Where the oven of the third view stands, to the right of that view's middle.</summary>
    private const float Oven = 4.4f;

    protected override float Drop => River + 1.5f;
    protected override (float, float)? Liquid => (River, .9f);
    protected override float Haze => .004f;

    /// <summary>
    /// Fire where the noise is below .4, crust above .62, and a narrow blend between, so the crust
    /// floats in patches.
    /// </summary>
    protected override Vector3 Depths(float x, float z) =>
        Vector3.Lerp(fire, crust, Curve.Smooth(.4f, .62f, Noise.Fractal(x * .2f, z * .3f, 3, 8)));

    // Towards the river the joints glow.
    protected override Vector3 Colours(float x, float z) =>
        Vector3.Lerp(Land.Earth * .5f, fire, Curve.Smooth(3.5f, 7, z + 1.5f * Noise.Value(x * .4f, z * .4f, 2)));

    /// <summary>How worn a stone is: a way leads through the place, and from each clearing to what can be seen there.</summary>
    private float Worn(float x, float z)
    {
        // Distance in depth from a way that winds about the middle, up to 1.2 to either side.
        float along = Strip.FromClearing(x), way = MathF.Abs(z + 1.2f * MathF.Sin(x * .21f));
        // Distance from a slanted path that leads back from the clearing. The 9 puts it out of
        // reach before the middle line, so it runs only towards the sight.
        float aside = MathF.Abs(along - 1.2f - z * .55f) + (z < 0 ? 9 : 0);
        // The nearer of the two ways counts. The limits fall, so 1 is worn and 0 untouched, and
        // the noise is added to the distance to fray the border: where it is .5, wear fades from
        // 1.25 to 2.15.
        return Curve.Smooth(2.6f, 1.7f, MathF.Min(way, aside) + .9f * Noise.Value(x * .9f, z * .9f, 12));
    }

    protected override void Pave(GeometryBuilder shape, Vector2 corner, int seed)
    {
        base.Pave(shape, corner, seed);
        // Squares outside this range keep the plain paving from the base class.
        if (corner.Y is <= Front or > Edge) return;
        Shards(shape, corner, seed);
        // A piece of crack is drawn by the square that holds its start, even if it ends in the
        // next one, so it is drawn just once.
        foreach (var (from, to, half, _) in veins)
            if (Holds(corner, from))
            {
                shape.Paint(Vector3.One, null, 0, .9f);
                // Width sets the colour too: the first piece, .055 to each side, is .88 fire, the
                // last, at .015, only .24. At a height of .1 they lie above the tallest column,
                // which reaches .08.
                Stripe(shape, from, to, half, Vector3.Lerp(crust, fire, half * 16), .1f);
                shape.Paint(Vector3.One);
            }
        // Columns of basalt, cut off level. Six of them share a square from side to side.
        const float Wide = Square / 6f, Deep = Wide * .866f;
        // Rows are counted from the world's origin rather than from the corner, so they run on
        // from square to square and none is laid twice. The bit test, unlike a remainder, also
        // gives 1 for odd rows below zero.
        for (int row = (int)MathF.Ceiling(corner.Y / Deep); row * Deep < MathF.Min(corner.Y + Square, Edge + .2f); row++)
            for (int i = 0; i < 6; i++)
            {
                float x = corner.X + (i + (row & 1) * .5f) * Wide, chance = Noise.Hash((int)MathF.Round(x * 9), row, 3);
                var stone = Vector3.Lerp(Land.Earth, Land.Stone, chance) * (.92f + .16f * chance);
                // Soot lies where nobody walks.
                float worn = Worn(x, row * Deep), sooty = Curve.Smooth(.42f, .62f, Noise.Fractal(x * .2f, row * Deep * .3f, 2, 14));
                // Order matters from here: soot and wear first, then the mended stones, and the
                // lights of river, oven and cracks last, so that they fall on whatever the stone
                // has become.
                stone = Vector3.Lerp(stone * (.78f - .36f * sooty * (1 - worn)), Colour.Hex("C8A8A0"), .45f * worn);
                // Potters have mended the way with what they had.
                if (worn > .5f && chance is > .3f and < .62f) stone = Vector3.Lerp(stone, chance < .47f ? blue : glaze * .9f, .7f);
                // The river shines on whatever is near it.
                stone = Vector3.Lerp(stone, fire, .42f * Curve.Smooth(4, 8, row * Deep + chance));
                // Firelight is 0 away from the oven, so the other clearings need no check.
                stone = Vector3.Lerp(stone, Colour.Hex("FFA050"), .85f * Firelight(x, row * Deep));
                stone = Vector3.Lerp(stone, fire, .3f * Glow(new(x, row * Deep)));
                // At .56 of the spacing, a stone is .97 of it wide from side to side, which leaves
                // a thin dark joint.
                DistantProps.Comb(shape, new(x, row * Deep), Wide * .56f, .03f + .05f * chance, stone);
            }
    }

    /// <summary>Cracks in which the river still glows. They end before the fight.</summary>
    private static readonly (Vector2 From, Vector2 To, float Half, float Light)[] veins = [.. Crack()];

    /// <summary>
    /// Yields the cracks bend by bend, each starting where the last one ended. Hashes alone shape
    /// them, so they are the same every time.
    /// </summary>
    private static IEnumerable<(Vector2, Vector2, float, float)> Crack()
    {
        const int Bends = 9;
        for (int round = 0; round < Strip.Clearings.Length; round++)
            for (int crack = 0; crack < 4; crack++)
            {
                float clearing = Strip.Clearings[round];
                // Four cracks start at the river's edge, 6.6 apart and each up to 1 further right,
                // from 11 left of the clearing's middle.
                var at = new Vector2(clearing - 11 + crack * 6.6f + Noise.Hash(crack, (int)clearing), Edge - .1f);
                for (int i = 0; i < Bends; i++)
                {
                    // Runs from 1 down to 1/9 and never reaches 0, so the last piece still has
                    // some width and light.
                    float left = 1 - i / (float)Bends;
                    // Nine bends of .4 lead 3.6 inwards. Even cracks drift left and odd ones
                    // right, so the two in the middle lean towards each other.
                    var next = at + new Vector2(.9f * (Noise.Hash(i, crack, (int)clearing) - .5f) + (crack % 2 == 0 ? -.34f : .34f), -.4f);
                    yield return (at, next, .01f + .045f * left, left);
                    at = next;
                }
            }
    }

    /// <summary>How much of the cracks' light reaches a stone.</summary>
    private static float Glow(Vector2 stone)
    {
        float most = 0;
        // The strongest light counts instead of the sum, or the many short pieces of one crack
        // would add up to a blaze. Only their starts are measured, which lie less than 1 apart.
        foreach (var (at, _, _, light) in veins) most = MathF.Max(most, light * Curve.Smooth(1.5f, .2f, Vector2.Distance(stone, at)));
        return most;
    }

    /// <summary>What is left of cups that didn't turn out well.</summary>
    private static void Shards(GeometryBuilder shape, Vector2 corner, int seed)
    {
        for (int i = 0; i < 9; i++)
        {
            Vector2 at = corner + new Vector2(Noise.Hash(i, seed, 7), Noise.Hash(i, seed, 8)) * Square;
            // Leaves out what would hang over the edge or lie within 4 of a clearing's middle,
            // where the fight is, so a square may get fewer than nine.
            if (at.Y > Edge - .3f || new Vector2(Strip.FromClearing(at.X), at.Y).Length() < 4) continue;
            float size = .14f + .2f * Noise.Hash(i, seed, 9);
            shape.Push(new Vector3(at.X, .09f, at.Y), 0, i * 77, 0, size);
            Inlay(shape.Paint(blue, blue * .7f), [new(-1, -.5f), new(-.3f, .75f), new(.9f, .6f), new(.7f, -.7f)]);
            // The pale piece is smaller and a little higher than the blue one, whose border stays
            // visible. It has a frame of its own, hence two pops.
            Inlay(shape.Push(new Vector3(0, .06f, 0)).Paint(glaze, glaze * .8f), [new(-.8f, -.5f), new(-.25f, .45f), new(.8f, .3f), new(.7f, -.7f)]);
            shape.Pop().Pop();
        }
        shape.Paint(Vector3.One);
    }

    /// <summary>How much of the oven's light reaches a stone: most at its mouth, little at the king's feet, to the left before it.</summary>
    private float Firelight(float x, float z)
    {
        // The middle of the light moves left by .65 for each step away from the edge: 10 before
        // it, the light is centred 10.1 left of the oven. Around that line it fades out within 7.5
        // sideways and 18 in depth.
        float away = Edge - z, middle = Strip.Clearings[2] + Aside(2) + Oven - 3.6f - .65f * away;
        return Curve.Smooth(1, .1f, new Vector2((x - middle) / 7.5f, away / 18).Length());
    }

    protected override Vector2 Lit(int round) => round == 2 ? new(Aside(2) + Oven, Edge) : base.Lit(round);

    /// <summary>From the throne to whoever comes to see the king, as blue as his banners and worn in the middle.</summary>
    private void Carpet(GeometryBuilder shape)
    {
        const int Pieces = 12;
        const float Half = 1.45f, Height = .1f;
        Vector2 from = new(7.6f, 4), piece = (new Vector2(-6.4f, -6.7f) - from) / Pieces;
        var cloth = Vector3.Lerp(velvet, Colour.Hex("4C4464"), .45f);
        // Cut into pieces because each stripe has one colour, and the carpet should get warmer
        // towards the fire bit by bit.
        for (int i = 0; i < Pieces; i++, from += piece)
        {
            // Firelight wants a place in the world, while the carpet is laid out from the
            // clearing's middle, so the clearing is added.
            float warm = .4f * Firelight(Strip.Clearings[2] + from.X, from.Y);
            // Each layer is narrower than the one below and .01 higher, so what sticks out forms
            // the borders, such as the gold line .05 wide between 1.11 and 1.06, and no two faces
            // share a height.
            Lay(Half, gold * .66f, 0);
            Lay(Half - .12f, cloth * .8f, 1);
            Lay(Half - .34f, gold * .5f, 2);
            Lay(Half - .39f, cloth, 3);
            Lay(Half * .36f, cloth * 1.16f, 4);

            void Lay(float half, Vector3 colour, int layer) =>
                Stripe(shape, from, from + piece, half, Vector3.Lerp(colour, fire, warm), Height + layer * .01f);
        }
    }

    // A potter's wheel with its grooves.
    protected override void Emblem(GeometryBuilder shape, int round)
    {
        // The third clearing has the carpet where the others have rings.
        if (round == 2)
        {
            Carpet(shape);
            return;
        }
        var old = Vector3.Lerp(Land.Earth, clay, .5f);
        for (int i = 0; i < 4; i++) Ring(shape.Paint(old * (i % 2 == 0 ? 1 : .86f)), .7f + i * .9f, .95f + i * .9f, .09f);
    }

    protected override void Rim(GeometryBuilder shape, float x, int seed)
    {
        for (int i = 0; i < 9; i++)
        {
            // The columns reach from 2 below the ground to between .15 and .9 above it, so they
            // hide the drop to the river and end unevenly.
            float high = .15f + .75f * Noise.Hash(i, seed);
            shape
                .Paint(Land.Stone * 1.05f, crust * .8f)
                .Lathe(Straight, 6, 3, new(.54f, -2), new(.52f, high), new(0, high))
                .Move(new Vector3(x + i * Square / 9f, 0, Edge + .55f));
        }
        // Bottle kilns on the other bank, each with its smoke.
        shape.Paint(Land.Dark * 1.3f, crust).Box(new(x + Square / 2, -1.9f, Edge + 16), new(Square / 2, 1, 4), .3f);
        for (int i = 0; i < 2; i++)
        {
            // The bank's top is at -.9, so the kilns stand .3 deep in it and no gap shows below
            // them.
            Kiln(
                shape.Push(
                    new Vector3(x + 2 + i * 4, -1.2f, Edge + 14 + 3 * Noise.Hash(i, seed, 1)),
                    0,
                    0,
                    0,
                    .58f + .2f * Noise.Hash(i, seed, 2)
                ),
                Vector3.Lerp(clay, Land.Dark, .45f)
            );
            shape.Pop();
            Soot(shape, new(x + 1 + i * 4 + 2 * Noise.Hash(i, seed, 3), 0, Edge - .1f), .75f + .5f * Noise.Hash(i, seed, 4), seed + i);
        }
    }

    /// <summary>A heap that was swept out of the kilns and still glows in places.</summary>
    private static void Soot(GeometryBuilder shape, Vector3 at, float size, int seed)
    {
        shape.Push(at, 0, seed * 70, 0, size).Paint(soot * 1.2f, soot * .7f).Ball(default, new Vector3(1.1f, .6f, .6f), 10, 5)
            .Ball(new(.75f, 0, .1f), new Vector3(.7f, .36f, .5f), 9, 4);
        for (int i = 0; i < 5; i++)
        {
            float x = i * .36f - .7f, z = i % 2 * .3f - .15f;
            // The height solves the heap's own ellipsoid, 1.1 by .6 by .6, with .56 instead of .6,
            // so the embers sit slightly sunk in its surface. Spread beyond the heap, they would
            // need the root of a negative number.
            shape.Paint(Colour.Hex("FFC060"), fire, 0, 1)
                .Ball(new(x, .56f * MathF.Sqrt(1 - x * x / 1.21f - z * z / .36f), z), new Vector3(.1f, .06f, .1f), 5, 2);
        }
        shape.Pop();
    }

    /// <summary>Nearly 4 high, its fire towards the fight.</summary>
    private static void Kiln(GeometryBuilder shape, Vector3 brick)
    {
        shape
            .Paint(brick * 1.05f, brick * .7f)
            .Lathe(14, 8, new(1.45f, 0), new(1.5f, .9f), new(1.1f, 2), new(.55f, 2.9f), new(.45f, 3.6f), new(.58f, 3.8f), new(.4f, 3.8f));
        // The fire is smaller than the dark hole and further forward, so the hole remains as a
        // ring around it.
        shape
            .Paint(hole)
            .Ball(new(0, .5f, -1.38f), new Vector3(.56f, .72f, .22f), 14, 7)
            .Paint(Colour.Hex("FFE08A"), fire, 0, 1)
            .Ball(new(0, .38f, -1.5f), new Vector3(.42f, .5f, .16f), 12, 6);
        for (int i = 0; i < 3; i++)
            shape.Paint(soot * 1.5f, soot, 0, .1f).Ball(new(i * .45f, 4.1f + i * .8f, i * .2f), .55f + i * .25f, 7, 4);
    }

    // Tea for a giant, kept warm.
    protected override void Sight(GeometryBuilder shape)
    {
        shape.Push(new Vector3(-.2f, -.1f, 0), 0, 0, -4, 1.15f).Paint(glaze, glaze * .7f, .4f)
            .Lathe(24, 10, new(.7f, 0), new(1.3f, .6f), new(1.25f, 1.2f), new(.7f, 1.7f), new(0, 1.75f));
        shape.Tube(10, 10, [new(1, .6f, 0), new(1.8f, .9f, 0), new(2.1f, 1.75f, 0)], [.34f, .22f, .15f])
            .Tube(8, 12, [new(-1.05f, 1.35f, 0), new(-1.95f, 1.4f, 0), new(-1.9f, .6f, 0), new(-1.15f, .5f, 0)], [.12f, .12f]);
        shape.Paint(blue).Lathe(24, 3, new(1.27f, .62f), new(1.34f, .82f), new(1.31f, 1.02f))
            .Lathe(20, 3, new(.72f, 1.66f), new(.5f, 1.88f), new(0, 1.95f));
        shape.Paint(gold, gold * .7f, .4f).Ball(new(0, 2.08f, 0), .17f).Pop();
        // Built after the pop, so the pot's tilt and size don't apply to these puffs; their places
        // are chosen to rise from the spout.
        for (int i = 0; i < 3; i++)
            shape.Paint(smoke * 1.5f, smoke, 0, .2f).Ball(new(2.3f + i * .12f, 2.25f + i * .42f, 0), .17f + i * .07f);
        for (int i = 0; i < 6; i++) Rocks.Boulder(shape, new(i * .7f - 1.8f, -.05f, -.7f), new(.5f, .24f, .4f), Land.Stone, i);
    }

    protected override void Nearby(GeometryBuilder shape, int number)
    {
        for (int i = 0; i < 3; i++)
        {
            // Jars change colour in turns, and the number shifts the start, so neighbouring groups
            // differ.
            Jar(shape.Push(new Vector3(i * .9f - 1.2f, 0, i % 2 * -.4f), 0, 0, 0, .9f), (i + number) % 2 == 0 ? clay : blue);
            shape.Pop();
        }
        Cup(shape.Push(new Vector3(1.5f, .1f, -.3f), 0, number * 70, 16, .6f), broken: number % 2 == 0);
        shape.Pop();
    }

    protected override void First(GeometryBuilder shape)
    {
        Cup(shape.Push(new Vector3(-.6f, .3f, 2.6f), 0, -20, 14, 1.3f), broken: true);
        shape.Pop();
        Cup(shape.Push(new Vector3(-4.4f, -.2f, 3.2f), 0, 30, -78, 1.05f), broken: false);
        shape.Pop();
        // A pot that has lost its lid.
        shape
            .Push(new Vector3(3.4f, -.3f, 3), 0, 0, -10)
            .Paint(glaze, glaze * .7f, .3f)
            .Lathe(20, 10, new(.6f, 0), new(1.2f, .7f), new(1.1f, 1.5f), new(.6f, 1.9f), new(.66f, 2), new(.5f, 1.9f));
        shape
            .Paint(blue)
            .Lathe(20, 3, new(1.2f, .62f), new(1.25f, .8f), new(1.2f, .98f))
            .Tube(9, 8, [new(1, .7f, 0), new(1.7f, 1.1f, 0), new(2, 1.9f, 0)], [.28f, .2f, .14f])
            .Pop();
        Rocks.Boulder(shape, new(0, -.5f, 3.4f), new(6, .6f, 1.4f), Land.Stone, 3);
    }

    /// <summary>A teacup as high as a house door.</summary>
    private static void Cup(GeometryBuilder shape, bool broken)
    {
        // One closed sheet makes both walls: u goes round, v goes up the outside until .5 and down
        // the inside after it. A broken cup lowers the rim by up to .42 of its height, in two deep
        // notches with small teeth.
        shape.Paint(glaze, soot, .4f).Surface(24, 10, true, (u, v) =>
        {
            // Up on the outside and down again on the inside.
            float up = 1 - MathF.Abs(v * 2 - 1),
                chip = broken ? .3f * MathF.Max(0, MathF.Sin(u * MathF.Tau * 2 + 1)) + .12f * MathF.Abs(MathF.Sin(u * 31)) : 0;
            // Inside, the radius is .9 of the outer one and everything is .06 higher, which gives
            // the wall and the floor their thickness. At v = .25 the wall is .87 out and .68 high,
            // at .75 it is .79 out and .74 high. The chip cuts both walls at the same u, so a
            // notch goes right through.
            float radius = (.45f + .6f * MathF.Sqrt(up)) * (v > .5f ? .9f : 1),
                height = MathF.Min(up, 1 - chip) * 1.35f + (v > .5f ? .06f : 0);
            return new(MathF.Cos(u * MathF.Tau) * radius, height, MathF.Sin(u * MathF.Tau) * radius);
        });
        shape
            .Paint(blue)
            .Lathe(24, 3, new(.93f, .52f), new(1, .62f), new(1, .74f))
            .Paint(glaze, glaze * .7f)
            .Tube(8, 10, [new(.9f, .95f, 0), new(1.5f, .9f, 0), new(1.4f, .4f, 0), new(.75f, .3f, 0)], [.1f, .1f]);
    }

    protected override void Second(GeometryBuilder shape)
    {
        Rocks.Boulder(shape, new(0, -.7f, 3.4f), new(4.6f, .8f, 2), Land.Stone, 5);
        Kiln(shape.Push(new Vector3(0, -.2f, 3.6f), 0, 0, 0, 1.22f), clay);
        shape.Pop();
        for (int i = 0; i < 5; i++)
        {
            var colour = i % 2 == 0 ? clay : glaze;
            // Three jars stand at -4.4 to -2.5 and two at 2.35 and 3.3, which leaves the middle to
            // the kiln, about 1.8 wide to each side.
            Jar(shape.Push(new Vector3(i < 3 ? -4.4f + i * .95f : i * .95f - .5f, 0, 2.2f + i % 2 * .6f)), colour);
            shape.Pop();
        }
    }

    private static void Jar(GeometryBuilder shape, Vector3 colour) => shape.Paint(colour, colour * .65f, .2f)
        .Lathe(14, 8, new(.24f, 0), new(.46f, .45f), new(.4f, .85f), new(.2f, 1.08f), new(.28f, 1.25f), new(.1f, 1.2f));

    protected override void Third(GeometryBuilder shape)
    {
        // A hall of blue tiles, cool and without figures: whoever is red and stands before it is seen at once.
        const float Wide = 34, Middle = 21, High = 3.1f, Bay = 3.4f;
        shape.Paint(tile, grout).Box(new(Middle, High - .3f, 5.6f), new(Wide, High, .5f), .1f);
        shape.Paint(gold, gold * .6f, .4f).Box(new(Middle, High * 2 - .2f, 5.4f), new(Wide, .12f, .5f), .05f);
        shape.Paint(grout * 1.2f, grout).Box(new(Middle, .1f, 5), new(Wide, .5f, .4f), .08f);
        OvenMouth(shape.Push(new Vector3(Oven, 0, 4.9f)));
        shape.Pop();
        for (int i = -4; i <= 15; i++)
        {
            float x = i * Bay + 1;
            // Leaves out pillar and banner together where the banner's middle would be within 5.5
            // of the oven. That drops i from -1 to 2 and clears the space between the pillars at
            // -5.8 and 11.2.
            if (MathF.Abs(x + Bay / 2 - Oven) < 5.5f) continue;
            shape
                .Paint(tile * 1.35f, tile * .7f)
                .Lathe(12, 6, new(.5f, 0), new(.36f, .4f), new(.32f, High * 1.7f), new(.5f, High * 1.95f), new(0, High * 1.95f))
                .Move(new Vector3(x, 0, 4.8f));
            Banner(shape.Push(new Vector3(x + Bay / 2, High * 1.15f, 5)));
            shape.Pop();
        }
    }

    /// <summary>Behind the throne, 9 wide: the hall is warm for a reason.</summary>
    private static void OvenMouth(GeometryBuilder shape)
    {
        const int Bricks = 15;
        const float Wide = 3.9f, Foot = .5f;
        // Half a circle from right to left in 17 points, then the two lower corners, in order
        // around the outline. The frame is raised by Foot, so those corners stand on the floor.
        Vector2[] arch =
        [
            .. Enumerable.Range(0, 17).Select(static i => new Vector2(MathF.Cos(i * MathF.PI / 16), MathF.Sin(i * MathF.PI / 16)) * Wide),
            new(-Wide, -Foot),
            new(Wide, -Foot),
        ];
        shape.Push(new Vector3(0, Foot, 0)).Paint(hole, Colour.Hex("E04A18"), 0, .8f).Plate(arch, .08f, .02f);
        for (int i = 0; i < Bricks; i++)
        {
            (float sin, float cos) = MathF.SinCos((i + .5f) / Bricks * MathF.PI);
            var brick = clay * (i % 2 == 0 ? 1.1f : .86f);
            // Each brick sits at the middle of its share of the half circle and is turned by the
            // same angle. A share is about .89 long there and a brick .82, so joints remain.
            shape
                .Push(new Vector3(cos, sin, 0) * (Wide + .35f) - new Vector3(0, 0, .2f), 0, 0, (i + .5f) / Bricks * 180)
                .Paint(brick, brick * .75f)
                .Box(default, new(.42f, .41f, .3f), .07f)
                .Pop();
        }
        for (int i = 0; i < 13; i++)
        {
            // Small flames before great ones, all in rows.
            bool isNear = i % 2 == 0;
            // Flames get lower towards the sides, to about .56 at 3.3 from the middle, as the arch
            // does. Even ones are the small ones and stand further forward, so the great ones show
            // behind them.
            float x = i * .55f - 3.3f, size = (isNear ? .8f : 1.5f) * (1 - .04f * x * x) * (.85f + .3f * Noise.Hash(i));
            shape
                .Push(new Vector3(x, -Foot, isNear ? -.5f : -.15f), 0, 0, 10 * (Noise.Hash(i, 1) - .5f), size)
                .Paint(isNear ? Colour.Hex("FFC850") : Colour.Hex("FF7A24"), isNear ? Colour.Hex("FFF2B8") : Colour.Hex("FFB040"), 0, 1)
                .Lathe(10, 9, new(0, 0), new(.5f, .25f), new(.52f, .6f), new(.3f, 1.15f), new(.1f, 1.6f), new(0, 1.8f))
                .Pop();
        }
        shape.Pop();
    }

    private static void Banner(GeometryBuilder shape)
    {
        // The three plates share one middle plane and get thicker, .03, .06 and .1, so each stands
        // out from the one before. The gold shows .12 wide at the sides of the cloth.
        shape.Paint(gold, gold * .7f, .4f).Plate([new(-.86f, 1.55f), new(.86f, 1.55f), new(.86f, -1.25f), new(0, -1.85f), new(-.86f, -1.25f)], .03f, .02f);
        shape
            .Paint(velvet * 1.2f, velvet * .8f)
            .Plate([new(-.74f, 1.55f), new(.74f, 1.55f), new(.74f, -1.15f), new(0, -1.66f), new(-.74f, -1.15f)], .06f, .02f);
        Vector2[] crown = [new(-.46f, .5f), new(-.23f, .12f), new(0, .62f), new(.23f, .12f), new(.46f, .5f), new(.38f, -.35f), new(-.38f, -.35f)];
        shape.Paint(gold, gold * .8f, .4f).Plate(crown, .1f, .02f);
    }
}
