/*
 * Draws the orchard through overrides of StoryPlace: the shape and colour of the ground, the strip
 * of trees, and the views and smaller sights built around a local origin whose front is at
 * negative z. Sleeper makes the trees for Rim, First and Third in whatever frame its caller has
 * pushed, so the caller sets place and size and pops the frame afterwards. Nothing is stored
 * between calls; variety comes from loop indices and the seeds handed in.
 */
using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>Rows of trees that sleep in their caps around a great quilt: first the apple tree, then the cider press, at last the
/// bed.</summary>
internal sealed class SleepingOrchard(Land land) : StoryPlace(land)
{
    private static readonly Vector3 bark = Colour.Hex("8A5A58"), blossom = Colour.Hex("F7A0BC"), cream = Colour.Hex("FFF2E4");
    private static readonly Vector3 apple = Colour.Hex("E2484E"), night = Colour.Hex("6A6CC4"), wood = Colour.Hex("B07A54");

    /// <summary>
    /// MapSky falls back to this, so the map of the orchard shows the same sky as its fights.
    /// </summary>
    protected override SkyLook Sky => Clear(peaks: false);
    protected override bool HasCountry => true;
    protected override float Drop => 1.2f;
    /// <summary>
    /// A value above zero also makes the map grow grass and flowers; at zero it would get pebbles
    /// instead.
    /// </summary>
    protected override float Grass => .13f;

    /// <summary>
    /// Exactly level as long as Past isn't positive, so what stands there needs no correction.
    /// After that the ground falls by up to 1.2 while Past goes from 0 to 3, and Bend is taken off
    /// as well.
    /// </summary>
    protected override float Height(float x, float z) => Past(x, z) <= 0 ? 0 : -Drop * Curve.Smooth(0, 3, Past(x, z)) - Bend(x, z);

    protected override Vector3 Colours(float x, float z)
    {
        float patch = Noise.Fractal(x * .3f, z * .3f, 3, 2);
        var grass = Vector3.Lerp(Land.Dark, Land.Light, .3f + patch * .45f);
        // Strips 3 wide take turns in a pinker grass. Floor comes before the cast because a cast
        // rounds towards zero: x = -1 gives -1 and stays plain, whereas a bare cast would give 0
        // and join it to the strip on the right.
        return Past(x, z) > 3 && (int)MathF.Floor(x / 3) % 2 == 0 ? Vector3.Lerp(grass, blossom, .3f) : grass;
    }

    // Somebody has spread his blanket here.
    protected override void Emblem(GeometryBuilder shape, int round)
    {
        const int Patches = 6;
        Vector3[] cloths = [blossom, cream, night, Colour.Hex("F2C46A")];
        // The cream cloth reaches 3.75 by 3.25 from the middle and the patches only 3.52 by 3.04,
        // which leaves a hem around them.
        shape.Push(default, 0, 8, 0).Paint(cream * .9f).Box(new(0, .02f, 0), new(3.75f, .02f, 3.25f), .02f);
        for (int i = 0; i < Patches * Patches; i++)
        {
            // Column plus three times the row picks the cloth, so patches that share an edge
            // differ and equal ones run diagonally: column 1 of row 0 gives 1, and column 2 of row
            // 1 gives 5 % 4 = 1.
            var cloth = Vector3.Lerp(Land.Earth, cloths[(i % Patches + i / Patches * 3) % 4], .42f);
            // Taking off 2.5 centres the six columns and rows. Steps of 1.18 and 1.02 against
            // patches 1.14 and .98 wide leave seams of .04.
            Vector3 at = new((i % Patches - 2.5f) * 1.18f, .05f, (i / Patches - 2.5f) * 1.02f);
            shape.Paint(cloth, cloth * .8f).Box(at, new(.57f, .02f, .49f), .03f);
        }
        shape.Pop();
    }

    protected override void Rim(GeometryBuilder shape, float x, int seed)
    {
        for (int i = 0; i < 8; i++)
        {
            // Indices 0, 3 and 6 are round apples; the others are petals, pressed flat by the .03
            // below.
            var fallen = i % 3 == 0 ? apple : blossom;
            shape
                .Paint(fallen, fallen * .75f)
                .Ball(
                    new(x + i + Noise.Hash(i, seed), .06f, Edge - .1f - .9f * Noise.Hash(i, seed, 1)),
                    new Vector3(.12f, i % 3 == 0 ? .12f : .03f, .12f),
                    7,
                    5
                );
        }
        shape.Paint(Land.Light, Land.Dark).Box(new(x + Square / 2, .1f, Edge + .4f), new(Square / 2, .3f, .35f), .2f);
        for (int i = 0; i < 5; i++)
        {
            // In rows, as they were planted.
            float at = x + 2 + i % 2 * 4, z = Edge + 9 + i / 2 * 5;
            // Two by two: i = 3 stands at x + 6 and Edge + 14. The foot is put at Height because
            // the ground has already dropped there, and the cap follows i + seed, so neighbours in
            // a row differ.
            if (i < 4)
                Sleeper(
                    shape.Push(new Vector3(at, Height(at, z), z), 0, 0, 0, 1.05f),
                    Vector3.Lerp(blossom, i % 3 == 0 ? cream : Land.Leaf, .3f),
                    capped: (i + seed) % 2 == 0
                );
            if (i < 4) shape.Pop();
        }
    }

    /// <summary>
    /// Expects the foot of the trunk at the origin and leaves the caller's frame as it found it.
    /// Only a capped tree gets closed eyes.
    /// </summary>
    private static void Sleeper(GeometryBuilder shape, Vector3 crown, bool capped)
    {
        // The trunk starts .3 below the origin, so no gap shows on sloping ground, and ends at 1.5
        // inside the crown, which begins at 1.
        shape.Paint(bark, bark * .6f).Lathe(7, 3, new(.4f, -.3f), new(.2f, .4f), new(.18f, 1.5f));
        shape.Paint(crown * 1.04f, crown * new Vector3(.72f, .6f, .78f)).Ball(new(0, 2.1f, 0), new Vector3(1.3f, 1.1f, 1.2f), 16, 9);
        if (!capped) return;
        Landmarks.Nightcap(shape.Push(new Vector3(0, 2.95f, 0), 0, 0, -8, .95f), night);
        shape.Pop();
        // At .42 to the side the crown bulges to about -1.14, so -1.18 puts the eyes just outside
        // it.
        foreach (int side in Sides) Landmarks.ClosedEye(shape, new(side * .42f, 2.15f, -1.18f), .2f);
    }

    // The largest apple of the year has drifted off.
    protected override void Sight(GeometryBuilder shape)
    {
        // The points are radius and height. The last one falls back from 2.15 to 1.95, which makes
        // the hollow at the top.
        shape.Paint(apple * 1.12f, apple * .62f, .3f)
            .Lathe(28, 14, new(.5f, 0), new(1.05f, .3f), new(1.4f, 1), new(1.4f, 1.6f), new(1, 2.1f), new(.4f, 2.15f), new(0, 1.95f));
        // Its middle is 1.13 from the axis and the skin 1.4, so only a shallow patch shows
        // through.
        shape.Paint("F2B84E", "E2704A").Ball(new(-.85f, 1.3f, -.75f), new Vector3(.42f, .55f, .36f));
        foreach (int side in Sides)
        {
            Landmarks.ClosedEye(shape, new(side * .45f, 1.15f, -1.36f), .23f);
            shape.Paint(blossom).Ball(new(side * .85f, .82f, -1.02f), new Vector3(.19f, .12f, .08f));
        }
        shape.Paint("8CC060", "4C8848")
            .Tube(8, 8, [new(.5f, 2.1f, -.2f), new(1.2f, 2.5f, -.3f), new(1.9f, 2.3f, -.3f)], [.05f, .3f, .02f], 1, .35f);
        // Half a turn makes this cap lean the other way than those on the trees.
        Landmarks.Nightcap(shape.Push(new Vector3(-.1f, 2.05f, 0), 0, 180, -8, .95f), night);
        shape.Pop().Paint(cream, blossom).Ball(new(0, .02f, -.1f), new Vector3(1.7f, .1f, 1.2f), 22, 5);
    }

    protected override void Nearby(GeometryBuilder shape, int number)
    {
        if (number % 2 == 0) Props.Barrel(shape, new(-1, 0, 0), 1.4f);
        else Plants.Bush(shape, new(-1.1f, 0, .2f), .8f, number, flowers: true, blossom);
        Props.Crate(shape, new(.5f, 0, 0), 14 + number * 20, 1.4f);
        // Five apples heap up in the crate, three to a layer, and the last three lie in front of
        // it: i = 5 lands at x = 1.2.
        for (int i = 0; i < 8; i++)
            shape
                .Paint(apple, apple * .6f, .3f)
                .Ball(i < 5 ? new(.2f + i % 3 * .28f, .78f + i / 3 * .12f, i % 2 * .25f - .1f) : new(i * .5f - 1.3f, .12f, -.8f), .17f, 8, 6);
    }

    protected override void First(GeometryBuilder shape)
    {
        shape.Push(new Vector3(0, -.5f, 3), 0, 0, 0, .98f);
        Sleeper(shape, Colour.Hex("8CBC62"), capped: true);
        for (int i = 0; i < 9; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.4f);
            // Steps of 2.4 radians, about 137 degrees, spread the apples without visible rows. The
            // absolute cosine folds those from the back to the front: i = 1 comes to x = .64, z =
            // -1.01.
            shape
                .Paint(apple * 1.1f, apple * .65f, .3f)
                .Ball(new(sin * .95f, 1.9f + i * .08f - .3f, -MathF.Abs(cos) * .55f - .6f), .15f, 9, 6);
        }
        // A ladder that leads nowhere.
        shape.Push(new Vector3(1.75f, 0, -.4f), 0, 0, 16).Paint(wood * 1.2f, wood * .7f);
        foreach (int side in Sides) shape.Box(new(side * .26f, 1.6f, 0), new(.05f, 1.7f, .05f), .02f);
        for (int i = 0; i < 8; i++) shape.Box(new(0, .25f + i * .4f, 0), new(.26f, .04f, .04f), .01f);
        // Closes the ladder's frame and then the tree's, because the crate and its apples are
        // placed in the frame of the whole view.
        shape.Pop().Pop();
        Props.Crate(shape, new(-2.9f, -.1f, 1.6f), 14, 1.5f);
        for (int i = 0; i < 5; i++)
            shape.Paint(apple, apple * .6f, .3f).Ball(new(-3.15f + i % 3 * .25f, .72f + i / 3 * .12f, 1.5f + i % 2 * .2f), .16f, 8, 6);
    }

    protected override void Second(GeometryBuilder shape)
    {
        shape.Push(new Vector3(0, -.3f, 2.4f), 0, 0, 0, 1.1f).Paint(wood * 1.15f, wood * .6f);
        foreach (int side in Sides) shape.Box(new(side * 1.55f, 1.5f, 0), new(.16f, 1.6f, .2f), .05f);
        shape.Box(new(0, 2.95f, 0), new(2, .2f, .26f), .06f).Box(new(0, .35f, 0), new(1.9f, .16f, .9f), .05f);
        // Fourteen staves of 25.7 degrees make 359.8, a full round. Each one turns in a frame of
        // its own, so the angles don't add up.
        for (int i = 0; i < 14; i++) shape.Push(default, 0, i * 25.7f, 0).Box(new(0, 1.05f, 1), new(.17f, .55f, .05f), .02f).Pop();
        shape
            .Paint(Colour.Hex("6A6480"), null, .5f)
            .Lathe(16, 2, new(1.07f, .75f), new(1.07f, .87f))
            .Lathe(16, 2, new(1.07f, 1.3f), new(1.07f, 1.42f))
            .Tube(10, 8, [new(0, 1.6f, 0), new(0, 3.5f, 0)], [.13f, .13f])
            .Box(new(0, 3.3f, 0), new(1, .07f, .07f), .03f);
        // At .75 from the axis with a radius of .21, the apples just fit inside the staves and
        // heap up at their rim.
        for (int i = 0; i < 12; i++)
            shape
                .Paint(i % 3 == 0 ? Colour.Hex("E8C04A") : apple, apple * .6f, .2f)
                .Ball(new(MathF.Sin(i * 2.4f) * .75f, 1.62f, MathF.Cos(i * 2.4f) * .75f), .21f, 8, 6);
        shape.Pop();
        Props.Barrel(shape, new(-3.1f, -.2f, 1.7f), 1.7f);
        Props.Barrel(shape, new(3.1f, -.2f, 1.9f), 1.7f);
        Props.Barrel(shape, new(4.2f, -.2f, 2.4f), 1.5f);
    }

    protected override void Third(GeometryBuilder shape)
    {
        // The softest bed of the orchard, seen from its foot.
        shape
            .Push(new Vector3(0, -.3f, 2.6f), 0, 24, 0, 1.1f)
            .Paint(wood * 1.2f, wood * .6f)
            .Box(new(0, 1.3f, 1.9f), new(1.75f, 1.2f, .12f), .2f)
            .Box(new(0, .55f, -1.5f), new(1.75f, .5f, .12f), .15f);
        foreach (int side in Sides)
            foreach (float z in (ReadOnlySpan<float>)[-1.5f, 1.9f])
                shape
                    .Paint(wood, wood * .6f)
                    .Pole(new(side * 1.75f, 0, z), new(side * 1.75f, z > 0 ? 2.9f : 1.4f, z), .12f, .1f)
                    .Paint(Colour.Hex("F6C44E"))
                    .Ball(new(side * 1.75f, z > 0 ? 3 : 1.5f, z), .2f, 9, 6);
        shape
            .Paint(night * 1.2f, night * .7f)
            .Box(new(0, .95f, -.1f), new(1.62f, .38f, 1.5f), .3f)
            .Paint(cream, blossom)
            .Ball(new(0, 1.5f, 1.2f), new Vector3(1.2f, .4f, .55f), 16, 8, .7f);
        // The blanket ends at 1.33 and the spots reach 1.36, so they stand out by .03, in two rows
        // of three.
        for (int i = 0; i < 6; i++)
            shape.Paint(Colour.Hex("F6D880")).Ball(new(i % 3 - 1, 1.32f, i / 3 * .9f - 1), new Vector3(.17f, .04f, .17f), 8, 4);
        // The bed's turn of 24 degrees must end here, or the two trees would swing round with it.
        shape.Pop();
        foreach (int side in Sides)
        {
            Sleeper(shape.Push(new Vector3(side * 4.3f, -.9f, 4), 0, 0, 0, 1.1f), blossom, capped: true);
            shape.Pop();
        }
    }
}
