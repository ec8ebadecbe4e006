/*
 * Shapes an unpaved yard as a hilltop that falls away into a valley with fields and a river. Brow
 * gives the z at which the top ends for each x, and Past turns that into a distance beyond the
 * edge, negative while still on top. Height, Colours, Floor and Flowers decide by Past, so a
 * change to Brow moves ground, grass and flowers together. Back calls Brow itself to line its
 * props up with the same edge, and Mark builds the mound with the flag and a camp on either side.
 */
using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>The hill that everybody wants to hold, with the holder's flag on its highest spot and a valley all round.</summary>
internal sealed class Hill(Land land) : Yard(land)
{
    /// <summary>How far below the hilltop the valley lies.</summary>
    private const float Deep = 3.6f;

    private static readonly Vector3 log = Colour.Hex("B07A4C"), water = Colour.Hex("5CB4E0"), corn = Colour.Hex("F0D468");
    private static readonly Vector3 wall = Colour.Hex("FFF0D4"), trodden = Colour.Hex("CCB078");

    protected override bool IsPaved => false;
    protected override float Inlaid => .12f;
    protected override float Haze => .007f;

    // Each clearing is a top of its own, with room for the mound.
    protected override float Past(float x, float z) => z - Brow(x);

    /// <summary>
    /// The edge lies at 4.4 and is pushed outwards near a clearing by up to 2.4, with a further
    /// bulge of up to 3 centred 5 to one side of it. The noise term, at most .4, keeps the line
    /// from looking drawn. Smooth gets its larger bound first here, so that the terms fade with
    /// distance.
    /// </summary>
    private static float Brow(float x)
    {
        float along = Strip.FromClearing(x);
        return 4.4f + 2.4f * Curve.Smooth(15, 10, MathF.Abs(along))
            + 3 * Curve.Smooth(7, 2.5f, MathF.Abs(along - 5)) + .4f * Noise.Value(x * .6f, 1);
    }

    protected override float Height(float x, float z)
    {
        // Flat at 0 up to the brow, then down to -Deep over a distance of 8. The power below 1
        // makes the drop steepest at the edge: 1 beyond it the ground is already at about -.84, at
        // 4 it is at -2.2, and from 8 on it stays at -3.6.
        float past = Past(x, z);
        return past <= 0 ? 0 : -Deep * MathF.Pow(Curve.Saturate(past / 8), .7f);
    }

    protected override Vector3 Colours(float x, float z)
    {
        // The valley colours take over at 7, just before the slope levels out at 8; the ground is
        // at about -3.3 there.
        if (Past(x, z) > 7) return Depths(x, z);
        var grass = Vector3.Lerp(Land.Dark, Land.Light, .2f + .55f * Noise.Fractal(x * .24f, z * .3f, 2, 5));
        // A worn path that winds along z = -.3 - .9 sin(.23x). It is strongest within .9 of that
        // line, gone at 1.9, and never covers more than 55% of the grass colour.
        grass = Vector3.Lerp(grass, trodden, .55f * Curve.Smooth(1.9f, .9f, MathF.Abs(z + .3f + .9f * MathF.Sin(x * .23f))));
        return Vector3.Lerp(grass, Land.Dark, Curve.Smooth(.3f, 3, Past(x, z)) * .6f);
    }

    // A river between fields.
    protected override Vector3 Depths(float x, float z)
    {
        // Distance from a midline that swings between z 19.8 and 22.2; below 1.1 counts as water,
        // so the river is 2.2 wide measured along z.
        float river = MathF.Abs(z - 21 - 1.2f * MathF.Sin(x * .16f));
        if (river < 1.1f) return water;
        // Fields are 4 wide and 3 deep, slanted by half of z. Each row adds 3 to the number so
        // that colours don't line up in columns: x 10, z 7 gives 3 + 3 * 2 = 9, and 9 % 4 = 1
        // picks Land.Dark.
        int field = (int)MathF.Floor((x + z * .5f) / 4) + 3 * (int)MathF.Floor(z / 3);
        return Vector3.Lerp(Land.Light, (field % 4) switch { 0 => corn, 1 => Land.Dark, 2 => Land.Leaf, _ => Land.Light }, .7f);
    }

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed)
    {
        // Grass may hang up to 1.5 over the brow but no further down the slope. The filtered spots
        // are put in an array because Grass needs both their count and access by index.
        var spots = Spots(corner, 10, seed).Where(at => Past(at.X, at.Y) < 1.5f).ToArray();
        Terrain.Grass(shape, spots.Length, .16f, seed, i => spots[i]);
        Flowers(shape, corner, seed);
    }

    // Only where nobody has trodden them down.
    private void Flowers(GeometryBuilder shape, Vector2 corner, int seed)
    {
        for (int i = 0; i < 5; i++)
        {
            Vector2 middle = corner + new Vector2(Noise.Hash(i, seed, 1), Noise.Hash(i, seed, 2)) * Square;
            // A patch is dropped, not moved, when its middle is less than 1 inside the brow or
            // within 4.2 of the clearing's centre, so a square can end up with fewer than five.
            // The margin of 1 covers the spread of the daisies, at most .9 sideways and .63 in
            // depth.
            if (Past(middle.X, middle.Y) > -1 || new Vector2(Strip.FromClearing(middle.X), middle.Y).Length() < 4.2f) continue;
            for (int k = 0; k < 6; k++)
            {
                var at = middle + new Vector2(Noise.Hash(k, i, seed) - .5f, .7f * Noise.Hash(k, i, seed + 1) - .35f) * 1.8f;
                Daisy(shape, at, .06f + .05f * Noise.Hash(k, i, 3), i % 3 == 0 ? corn : wall, i % 3 == 0 ? log : corn);
            }
        }
        shape.Paint(Vector3.One);
    }

    // The hilltop: the sun has bleached its grass, and stones mark how far it goes.
    protected override void Emblem(GeometryBuilder shape, int round)
    {
        const float Top = 2.75f;
        const int Stones = 30;
        Vector3 bleached = Vector3.Lerp(Land.Earth, Colour.Hex("F4EC9C"), .5f);
        shape.Paint(bleached, Vector3.Lerp(Land.Earth, bleached, .45f))
            .Lathe(new LatheShape(1, 1, Straight: true), 40, 3, new(Top, .03f), new(Top * .6f, .055f), new(0, .06f));
        // Stones are 12 degrees apart and each is shifted forward by up to 6, which leaves at
        // least 6 degrees between the centres of neighbours.
        for (int i = 0; i < Stones; i++)
        {
            (float sin, float cos) = MathF.SinCos((i + .5f * Noise.Hash(i, round)) * MathF.Tau / Stones);
            float size = .13f + .09f * Noise.Hash(i, round, 1);
            shape.Paint(Land.Stone * (.9f + .15f * Noise.Hash(i, round, 2)), Land.Stone * .7f)
                .Ball(new(sin * Top, .03f, cos * Top), new Vector3(size * 1.2f, size * .7f, size), 7, 4);
        }
    }

    protected override void Back(GeometryBuilder shape, int number)
    {
        // Brow wants x in the world, while shapes are placed relative to this stretch. Number 100
        // starts at x = 0, hence the subtraction; below, middle + x goes into Brow and Rear is
        // taken off its result to come back to local z.
        float middle = (number - 100) * Square + Square / 2f;
        // Rocks and stakes along the brow, low enough to look over.
        for (int i = 0; i < 9; i++)
        {
            // One random value decides both what stands here and how it looks. Below .3 it is a
            // boulder, .3 to .48 in its second measure; otherwise even numbers get a stake leaning
            // between about -7 and 10 degrees, and odd numbers leave a gap.
            float x = i * .9f - 3.6f, z = Brow(middle + x) - Rear - .15f, chance = Noise.Hash(number, i);
            if (chance < .3f)
                Rocks.Boulder(shape, new(x, 0, z), new Vector3(.42f, .3f + chance * .6f, .36f), Land.Stone * .86f, number + i);
            else if (number % 2 == 0) Stake(shape, new(x, -.3f, z + .1f), .17f, .75f + .3f * chance, chance * 24 - 14);
        }
        // Of the wood on the slope only the crowns are seen.
        for (int i = 0; i < 3; i++)
        {
            // Trees stand 4 to 7 beyond the brow, where the ground lies between about -2.2 and
            // -3.3. Their feet are at -3.6, so they are sunk into the slope.
            float x = i * 2.6f - 3 + Noise.Hash(number, i, 1), z = Brow(middle + x) + 4 + 3 * Noise.Hash(number, i, 2);
            var leaf = Vector3.Lerp(Land.Leaf, Land.Light, .5f * Noise.Hash(number, i, 3));
            DistantProps.Tree(shape, new(x, -Deep, z - Rear), .9f + .3f * Noise.Hash(number, i, 4), leaf, number + i * 50);
        }
        if (number % 3 != 1) Village(shape, number);
        // The hills around are lower than this one.
        int row = number % 2;
        // Odd numbers get a hill that is further away, taller and mixed more with fog, which gives
        // two staggered rows. Its centre is at -4 and half.Y is at most 3.9, which keeps the tops
        // below the hilltop at 0.
        var far = Vector3.Lerp(Land.Leaf, Land.Fog, .15f + row * .2f);
        Vector3 half = new(8 + 3 * Noise.Hash(number, 5), 2.4f + row * .9f + .6f * Noise.Hash(number, 6), 4);
        DistantProps.Hill(shape, new(0, -Deep - .4f, 20 + row * 4), half, Colour.Lighter(far, .12f), far * .85f);
    }

    /// <summary>Small houses beside the river.</summary>
    private void Village(GeometryBuilder shape, int number)
    {
        for (int i = 0; i < 3; i++)
        {
            float size = .6f + .2f * Noise.Hash(number, i, 6);
            var at = new Vector3(i * 1.9f - 2, -Deep, 9.5f + 2 * Noise.Hash(number, i, 7));
            shape.Push(at, 0, 60 * Noise.Hash(number, i, 8) - 10, 0, size);
            shape.Paint(wall, wall * .8f).Box(new(0, .7f, 0), new(.9f, .8f, .7f), .02f);
            shape.Paint(i == 1 ? Land.Accent : Colour.Hex("E88A4C")).Push(new Vector3(0, 1.5f, -.8f))
                .Plate([new(-1.15f, 0), new(1.15f, 0), new(0, 1.05f)], 1.6f, .03f).Pop().Pop();
        }
    }

    /// <summary>Both camps have pitched their tents below the hilltop, and whoever doesn't fight looks on from the brow.</summary>
    private void Camp(GeometryBuilder shape, float x, float halfWidth, Vector3 cloth, int seed)
    {
        Furnishings.Crowd(shape, new(x, -.75f, .9f), halfWidth, 2, log, seed);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            float at = x + side * (halfWidth + .35f);
            shape.Paint(log, log * .6f).Pole(new(at, -1.4f, 1.2f), new(at, 3.5f, 1.2f), .08f, .06f);
            shape.Paint("F6C44E", "B8803A", .5f).Ball(new(at, 3.55f, 1.2f), .13f, 8, 5);
            // Flag stays on the builder until it is changed. It is raised for the cloth and its
            // star only, and put back to 0 before the next pole is built.
            shape.Flag = 110;
            shape.Paint(Colour.Lighter(cloth, .1f), cloth * .7f).Push(new Vector3(at + .46f, 2.5f, 1.2f))
                .Plate([new(-.42f, .85f), new(.42f, .85f), new(.42f, -.8f), new(0, -.45f), new(-.42f, -.8f)], .02f, .02f);
            shape.Paint(wall).Push(new Vector3(0, .25f, -.04f)).Plate(Outline.Star(5, .27f, .13f), .02f, .01f).Pop().Pop();
            shape.Flag = 0;
        }
        DistantProps.Pennants(shape, new(x - halfWidth, 2.9f, 1.2f), new(x + halfWidth, 2.9f, 1.2f), 12, .4f);
        // The middle tent is set back to z 6.4 and lowered to -2.9, the outer two stand at 4.6 and
        // -2.6, turned 20 degrees in opposite directions.
        for (int i = 0; i < 3; i++)
            Armies.Tent(shape, new(x + (i - 1) * 3.1f, -2.6f - i % 2 * .3f, 4.6f + i % 2 * 1.8f), 20 - i * 20, i == 1 ? corn * .9f : cloth, 4.6f);
    }

    protected override void Mark(GeometryBuilder shape)
    {
        Camp(shape, -9.4f, 3.3f, Colour.Hex("3C78D0"), 40);
        Camp(shape, 8.2f, 2.2f, Land.Accent, 900);
        Vector3 green = Vector3.Lerp(Land.Dark, Land.Light, .62f);
        shape.Push(new Vector3(0, 0, 1.5f)).Paint(Colour.Lighter(green, .12f), Land.Dark)
            .Ball(new(0, -.2f, .4f), new Vector3(4.4f, 1.7f, 2.1f), 26, 12);
        // The fence climbs the mound on both sides.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            for (int i = 0; i < 7; i++)
            {
                // Follows the mound's outline, an ellipse 4.4 wide to each side (4.4 squared is
                // about 19.4) and 1.7 high. The stake nearest the middle gets about 1.3, the
                // outermost, at x 3.98, about .38. An eighth stake at 4.46 would make the root
                // negative and top NaN.
                float x = 1.1f + i * .48f, top = 1.7f * MathF.Sqrt(1 - x * x / 19.4f) - .35f;
                Stake(shape, new(side * x, top - .4f, .3f), .27f, 1.05f + .15f * Noise.Hash(i, side), side * -3);
            }
        // A second frame on top of the mound's own, so cairn and flagpole are measured from the
        // mound's upper side. The two Pops at the end close both.
        shape.Push(new Vector3(0, 1.35f, .2f));
        for (int i = 0; i < 5; i++)
            shape.Paint(Land.Stone, Land.Stone * .65f)
                .Ball(new(i * .3f - .6f, .05f, -.2f + i % 2 * .2f), new Vector3(.26f, .2f, .24f), 8, 5);
        shape.Paint(log).Lathe(8, 2, new(.1f, 0), new(.07f, 2.75f));
        shape.Flag = 160;
        shape.Paint(Colour.Lighter(Land.Accent, .15f), Land.Accent * .75f).Push(new Vector3(1.05f, 2, 0))
            .Plate([new(-1, .7f), new(1, .55f), new(.55f, 0), new(1, -.55f), new(-1, -.7f)], .03f, .02f);
        shape.Paint("FFF4DC").Push(new Vector3(-.25f, 0, -.05f)).Plate(Outline.Star(5, .42f, .2f), .03f, .02f).Pop().Pop();
        shape.Flag = 0;
        shape.Pop().Pop();
    }

    /// <summary>
    /// A straight post with a point on it that rises 1.3 times the radius: radius .27 and height
    /// 1.05 put the tip at 1.4. Lean is in degrees, and the post turns about its foot.
    /// </summary>
    private static void Stake(GeometryBuilder shape, Vector3 at, float radius, float height, float lean) =>
        shape.Push(at, 0, 0, lean).Paint(Colour.Lighter(log, .15f), log * .6f)
            .Lathe(new LatheShape(1, 1, Straight: true), 7, 3, new(radius, 0), new(radius, height), new(0, height + radius * 1.3f)).Pop();
}
