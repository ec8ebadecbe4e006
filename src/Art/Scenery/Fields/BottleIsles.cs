/*
 * Shapes a beach with water behind it for the StoryPlace base class, and fills it with bottles,
 * palms, boats and corks. Height, Depths and Colours answer for single points of ground and water,
 * while the other overrides draw pieces into the builder they are given. Bottle, Isle and Palm
 * draw in whatever frame is current, so the caller pushes a frame, may add contents in the same
 * frame, and pops it. Cork and Corkscrew take a place and handle their own frame.
 */
using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>A beach among great bottles that float in green light: first a ship in one, then an island, at last a letter.</summary>
internal sealed class BottleIsles(Land land) : StoryPlace(land)
{
    /// <summary>
    /// How far the water lies below the beach. Drop, Liquid and everything that floats are measured
    /// from it, so a change here moves them together.
    /// </summary>
    private const float Sea = .7f;
    private static readonly Vector3 glass = Colour.Hex("6CD0B4"), shine = Colour.Hex("E4FFF4"), cork = Colour.Hex("D8A468");
    private static readonly Vector3 bark = Colour.Hex("E0A058"), wine = Colour.Hex("A03050");
    private static readonly Vector3 sand = Colour.Hex("F2C684"), wet = Colour.Hex("D8A468");
    private static readonly Vector3 palm = Colour.Hex("4CA85C"), cream = Colour.Hex("FFF6DC");

    protected override SkyLook Sky => Clear(peaks: false);
    protected override float Drop => Sea + 1;
    protected override (float, float)? Liquid => (Sea, .4f);

    /// <summary>
    /// The beach is flat up to the edge, then sinks by Drop over 4 units, which ends 1 below the
    /// water. Bend is taken off as well, just as Rim does for its bottles.
    /// </summary>
    protected override float Height(float x, float z) => Past(x, z) <= 0 ? 0 : -Drop * Curve.Smooth(0, 4, Past(x, z)) - Bend(x, z);

    protected override Vector3 Depths(float x, float z)
    {
        float wave = Noise.Fractal(x * .2f, z * .6f, 2, 3);
        // The limits of the last Smooth stand in falling order, so the pale band is strongest near
        // the beach and fades out between 2.2 and 2.9.
        return Vector3.Lerp(
            Vector3.Lerp(Colour.Hex("38B8A4"), Colour.Hex("84E4C8"), Curve.Smooth(.3f, .7f, wave)),
            shine,
            Curve.Smooth(2.9f, 2.2f, Past(x, z)) * .7f
        );
    }

    // Wind and tide have combed the sand.
    protected override Vector3 Colours(float x, float z)
    {
        // The inner sine bends the ripples and the noise breaks them up. The outer sine stays
        // within -1 and 1, so the mix of wet and dry sand stays between .25 and .65.
        float ripple = MathF.Sin(z * 3.2f + 1.2f * MathF.Sin(x * .4f) + 3 * Noise.Fractal(x * .2f, z * .2f, 2, 5));
        return Vector3.Lerp(wet, sand, .45f + .2f * ripple) * (z > Edge - 1 ? .98f : .92f);
    }

    // The tide has left a starfish there, and somebody has laid rope and shells around it.
    protected override void Emblem(GeometryBuilder shape, int round)
    {
        Vector3 star = Vector3.Lerp(sand, cream, .5f), hemp = Vector3.Lerp(sand, cork, .8f) * .82f;
        Vector3 pale = Vector3.Lerp(sand, cream, .75f), rose = Vector3.Lerp(sand, Colour.Hex("F0907C"), .6f);
        Ring(shape.Paint(hemp), 3.2f, 3.46f, .03f);
        // Each strand starts at the inner side of the rope and ends 3 degrees further at the outer
        // side; this slant makes the flat ring look twisted.
        for (int i = 0; i < 60; i++) Stripe(shape, Round(i * 6, 3.22f), Round(i * 6 + 3, 3.44f), .055f, pale * .96f, .045f);
        shape.Push(new Vector3(0, .04f, 0));
        for (int i = 0; i < 15; i++)
        {
            var shell = i % 3 == 0 ? rose : pale;
            // Seven points, from -102 to 102 degrees around (0, 3.8), form the round edge. They
            // follow on from the left foot of the fan, so the outline closes without crossing
            // itself.
            var edge = Enumerable.Range(-3, 7).Select(static k => new Vector2(0, 3.8f) + Round(k * 34, .3f));
            Vector2[] fan = [new(.07f, 3.62f), new(-.07f, 3.62f), .. edge];
            Inlay(shape.Paint(shell), fan, i * 24);
            for (int rib = -1; rib <= 1; rib++)
                Stripe(shape, Round(i * 24, 3.66f), Round(i * 24 + rib * 2.6f, 4.04f), .016f, shell * .8f, .012f);
        }
        for (int i = 0; i < 5; i++)
        {
            // Each arm is two halves, one lighter and one darker, which gives it a ridge. The
            // corner (.56, .77) lies 36 degrees off the arm's middle, half of the 72 between arms,
            // so neighbours meet there.
            foreach (int side in Sides)
                Inlay(
                    shape.Paint(side < 0 ? star * 1.03f : star * .95f),
                    [default, new(side * .56f, .77f), new(side * .3f, 2), new(side * .12f, 2.4f), new(0, 2.46f)],
                    i * 72 + 14
                );
        }
        // The old frame goes first, so the dots lie at .05, just above the star at .04, and not at
        // the sum of both.
        shape.Pop().Push(new Vector3(0, .05f, 0)).Paint(rose);
        for (int i = 0; i < 20; i++)
        {
            // Four rings of five: i / 5 picks the ring, at .55, 1.01, 1.47 and 1.93, and i % 5 the
            // arm. The dots shrink outwards as the arm narrows.
            float far = .55f + i / 5 * .46f, size = .1f - i / 5 * .014f;
            Inlay(shape, [new(0, far - size), new(size, far), new(0, far + size), new(-size, far)], i % 5 * 72 + 14);
        }
        shape.Pop();

        static Vector2 Round(float degrees, float far)
        {
            (float sin, float cos) = MathF.SinCos(degrees * MathF.PI / 180);
            // Angles start at +Y and turn towards +X: 0 degrees gives (0, far), 90 gives (far, 0).
            return new Vector2(sin, cos) * far;
        }
    }

    protected override void Rim(GeometryBuilder shape, float x, int seed)
    {
        for (int i = 0; i < 4; i++)
        {
            float at = x + 8 * Noise.Hash(i, seed), z = Edge - .3f * Noise.Hash(i, seed, 1);
            shape
                .Paint(i % 2 == 0 ? Land.Accent : cream, null, .2f)
                .Lathe(new LatheShape(1, .7f, .12f, 7), 14, 3, new(.2f, 0), new(.14f, .1f), new(0, .12f))
                .Move(new Vector3(at, 0, z));
        }
        // More of them, as far as one can see.
        for (int i = 0; i < 2; i++)
        {
            // The second bottle stands 8 further out and 4 further along than the first, before
            // the noise shifts them, so the two do not line up. Each sits .5 deep in the water and
            // is drawn with fewer rows than those close by.
            float z = Edge + 13 + 8 * i + 4 * Noise.Hash(i, seed, 2), at = x + 2 + 4 * i + 2 * Noise.Hash(i, seed, 3);
            Bottle(
                shape.Push(
                    new Vector3(at, -Sea - Bend(at, z) - .5f, z),
                    0,
                    seed % 40,
                    14 * (Noise.Hash(i, seed, 4) - .5f),
                    .85f + .3f * Noise.Hash(i, seed, 5)
                ),
                10
            );
            Isle(shape.Push(new Vector3(0, .6f, 0), 0, 0, 0, .6f));
            shape.Pop().Pop();
        }
    }

    /// <summary>About 5 high with its cork. What it holds stands before its glass.</summary>
    private static void Bottle(GeometryBuilder shape, int rows = 16)
    {
        // One side of the bottle only, from foot to neck. The pane adds the mirrored points in
        // reverse order, so that its outline runs up one side and down the other; the tubes draw
        // the same points once for each side.
        Vector2[] outline =
        [
            new(.5f, .05f),
            new(1.25f, .12f),
            new(1.42f, .5f),
            new(1.42f, 1.5f),
            new(1.3f, 2.4f),
            new(.72f, 3.1f),
            new(.42f, 3.7f),
            new(.42f, 4.3f),
        ];
        var pane = Vector3.Lerp(glass, shine, .5f);
        // The pane stands .7 behind the origin, so contents placed around z = 0 are seen in front
        // of it, and the gleam at -.9 lies in front of both.
        shape.Push(new Vector3(0, 0, .7f)).Paint(Vector3.Lerp(pane, shine, .3f), pane, .8f, .2f)
            .Plate([.. outline, .. outline.Reverse().Select(static p => p with { X = -p.X })], .04f, .02f).Pop();
        // The edges of the glass and its gleam.
        foreach (int side in Sides)
            shape
                .Paint(glass * .8f, glass * .6f, .8f, .1f)
                .Tube(6, rows, [.. outline.Select(p => new Vector3(p.X * side, p.Y, 0))], [.08f, .08f]);
        shape
            .Paint(Vector3.One, shine, .8f, .6f)
            .Tube(5, 6, [new(-1.05f, .9f, -.9f), new(-1.1f, 1.6f, -.9f), new(-.98f, 2.2f, -.9f)], [.03f, .08f, .03f]);
        shape.Paint(glass * .9f, glass * .7f, .8f, .1f).Lathe(14, 4, new(.42f, 4.2f), new(.56f, 4.28f), new(.56f, 4.42f), new(.42f, 4.5f));
        shape.Paint(cork, cork * .7f).Lathe(Straight, 12, 4, new(.38f, 4.3f), new(.44f, 4.95f), new(.38f, 5), new(0, 5));
    }

    private static void Isle(GeometryBuilder shape)
    {
        shape.Paint(sand, sand * .8f).Ball(default, new Vector3(1.5f, .5f, 1.1f), 14, 7);
        // Rooted at .35, below the .5 high top of the sand, so that no gap shows under the leaning
        // trunk.
        Palm(shape.Push(new Vector3(0, .35f, 0), 0, 0, -8));
        shape.Pop();
    }

    /// <summary>Nearly 3 high.</summary>
    private static void Palm(GeometryBuilder shape)
    {
        shape
            .Paint(Colour.Hex("B88A5C"), Colour.Hex("7A5040"))
            .Tube(7, 7, [default, new(.15f, 1.1f, 0), new(.5f, 2.2f, 0)], [.17f, .13f, .1f]);
        // Seven steps of .9 radians come to 6.3, almost exactly one full turn. Every leaf starts
        // at the trunk's end (.5, 2.2, 0), rises to 2.55 and droops to 2, so the trunk and these
        // points must change together.
        for (int i = 0; i < 7; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * .9f);
            shape
                .Paint(palm * 1.2f, palm * .65f)
                .Tube(
                    5,
                    6,
                    [new(.5f, 2.2f, 0), new(.5f + sin * .75f, 2.55f, cos * .75f), new(.5f + sin * 1.35f, 2, cos * 1.35f)],
                    [.07f, .24f, .02f],
                    1,
                    .3f
                );
        }
        foreach (int side in Sides) shape.Paint(Colour.Hex("8A5A44")).Ball(new(.5f + side * .15f, 2.1f, -.15f), .14f, 8, 6);
    }

    // Nobody has come back for it yet.
    protected override void Sight(GeometryBuilder shape)
    {
        shape.Paint(sand * 1.05f, sand * .75f).Ball(new(0, -.15f, 0), new Vector3(2.4f, .45f, 1.1f), 20, 7);
        Palm(shape.Push(new Vector3(-1, .15f, .2f), 0, 0, 6, 1.15f));
        shape.Pop().Push(new Vector3(.75f, .55f, -.2f), 0, 14, 0).Paint(bark * .8f, bark * .45f).Box(default, new(.75f, .36f, .45f), .05f);
        // The frame sits on the upper back edge of the chest and the lid reaches forward from
        // there, so the angle swings it as on a hinge.
        shape.Push(new Vector3(0, .38f, .42f), -58, 0, 0).Box(new(0, .05f, -.42f), new(.77f, .13f, .46f), .1f).Pop();
        shape.Paint("F6C44E", "C08830", .5f).Ball(new(0, .36f, 0), new Vector3(.66f, .24f, .36f))
            .Box(new(0, .02f, -.47f), new(.13f, .15f, .03f), .02f);
        // Half a height of .38 against the chest's .36 lets the bands stand out from the wood.
        // They keep the gold paint of the treasure.
        foreach (int side in Sides) shape.Box(new(side * .5f, 0, -.02f), new(.07f, .38f, .46f), .02f);
        shape.Pop();
    }

    protected override void Nearby(GeometryBuilder shape, int number)
    {
        if (number % 2 == 0) Palm(shape.Push(new Vector3(-.8f, 0, .3f), 0, number * 60, -6, .75f));
        else Ships.Boat(shape.Push(new Vector3(-.8f, .1f, .3f), 0, 24, 8, .55f), Land.Accent);
        // Closes the frame of the palm or the boat, whichever was drawn; either branch pushes
        // exactly one.
        shape.Pop();
        Cork(shape, new(.5f, 0, -.1f), 0, .8f);
        Cork(shape, new(1.9f, .3f, -.4f), 84, .75f);
    }

    protected override void First(GeometryBuilder shape)
    {
        // The bottle lies on its side, and the ship was built inside.
        shape.Push(new Vector3(-2.6f, 1.1f, 3.6f), 0, 0, -90, 1.35f);
        Bottle(shape);
        // The ship gets a frame of its own outside the bottle's, because inside that one it would
        // lie on its side too.
        shape.Pop().Push(new Vector3(-.6f, -.1f, 3.4f), 0, 8, 0, .34f);
        Ships.Galleon(shape, Colour.Hex("F08060"));
        shape.Pop().Paint(Colour.Hex("3CA8B4"), null, 0, .2f).Ball(new(-.5f, -.25f, 3.4f), new Vector3(2.2f, .3f, 1.1f), 16, 5);
        Cork(shape, new(4.9f, 0, .1f), 0, 1.5f);
        // Its height of 1.5 is the top of the cork before it, which is 1 high at size 1.5. Change
        // both together.
        Corkscrew(shape, new(4.9f, 1.5f, .1f), 1.5f);
        Cork(shape, new(8.3f, .6f, -.2f), 86, 1.6f);
    }

    /// <summary>As it came out of the bottle: its foot is still red.</summary>
    private static void Cork(GeometryBuilder shape, Vector3 at, float lean, float size)
    {
        shape
            .Push(at, 0, 0, lean, size)
            .Paint(bark, bark * .8f)
            .Lathe(Straight, 18, 5, new(.36f, 0), new(.4f, .05f), new(.4f, .95f), new(.36f, 1));
        // Lies a hair above the cork's own end, as the wine below lies a hair outside its .4
        // radius; at equal distance the surfaces would flicker through each other.
        shape.Paint(Colour.Lighter(bark, .25f)).Lathe(Straight, 18, 2, new(.37f, .995f), new(0, 1.01f));
        shape.Paint(wine, wine * .8f).Lathe(Straight, 18, 4, new(0, -.01f), new(.38f, -.01f), new(.415f, .05f), new(.41f, .2f));
        shape.Paint(bark * .5f);
        // Steps of 2.4 radians, close to the golden angle, wind the pocks upwards from .26 to .89
        // without lining them up in columns.
        for (int i = 0; i < 16; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.4f);
            shape.Ball(new(sin * .395f, .26f + i * .042f, cos * .395f), new Vector3(.075f, .03f, .04f), 6, 4);
        }
        shape.Pop();
    }

    /// <summary>Still in its cork, whose top is the origin.</summary>
    private static void Corkscrew(GeometryBuilder shape, Vector3 at, float size)
    {
        const int Steps = 26;
        shape.Push(at, 0, 20, 0, size).Paint(Colour.Hex("A4ACC8"), Colour.Hex("5C6488"), .8f);
        var turns = new Vector3[Steps];
        // The last point is at 25 * .75 = 18.75 radians, about three turns. The wire starts at
        // -.05, just inside the cork, and climbs to .575.
        for (int i = 0; i < Steps; i++) turns[i] = new(MathF.Sin(i * .75f) * .13f, i * .025f - .05f, MathF.Cos(i * .75f) * .13f);
        shape.Tube(6, Steps * 2, turns, [.05f, .05f]).Lathe(Straight, 9, 3, new(.08f, -.05f), new(.08f, 1), new(0, 1));
        shape
            .Paint(wine * 1.3f, wine * .8f, .4f)
            .Tube(10, 6, [new(-.55f, .98f, 0), new(0, .95f, 0), new(.55f, .98f, 0)], [.13f, .15f, .13f])
            .Pop();
    }

    protected override void Second(GeometryBuilder shape)
    {
        Bottle(shape.Push(new Vector3(0, -Sea - .5f, 3.8f), 0, 0, -6, 1.02f));
        // Drawn before the bottle's frame is popped, so the island tilts and scales with the
        // glass. The two Pops close island and bottle.
        Isle(shape.Push(new Vector3(-.2f, .9f, 0), 0, 0, 0, .86f));
        shape.Pop().Pop();
        Palm(shape.Push(new Vector3(-5.4f, -.3f, 1.8f), 0, 0, 10, 1.15f));
        shape.Pop();
        Ships.Boat(shape.Push(new Vector3(4.2f, -Sea, 4), 0, 24, 0, 1), Land.Accent);
        shape.Pop();
    }

    protected override void Third(GeometryBuilder shape)
    {
        Bottle(shape.Push(new Vector3(.4f, -.5f, 3), 0, 0, 24, .95f));
        // The letter is pushed inside the bottle's frame, so its 12 degrees add to the bottle's
        // 24. Both ends of the roll run in to radius 0 and are closed.
        shape
            .Push(new Vector3(0, 1.45f, 0), 0, 0, 12)
            .Paint(cream, cream * .85f)
            .Lathe(Straight, 14, 4, new(0, -1.1f), new(.5f, -1.1f), new(.5f, 1.1f), new(0, 1.1f));
        shape.Paint(Colour.Hex("E0574C")).Lathe(14, 3, new(.5f, -.12f), new(.55f, 0), new(.5f, .12f)).Pop().Pop();
        Palm(shape.Push(new Vector3(3.6f, -.3f, 2), 0, 160, 8, 1.2f));
        shape.Pop();
        for (int i = 0; i < 3; i++)
            Cork(shape, new(-5.6f + i * 1.1f, -.1f, 1.8f + i % 2 * .6f), i == 1 ? 80 : 0, 1);
    }
}
