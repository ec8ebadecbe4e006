/*
 * Builds the scenery of one place in a strip of land by filling in the hooks of StoryPlace: the
 * height and colour of the ground, paving, edge, lamplight and the set pieces that stand along the
 * way. The hooks append to a GeometryBuilder they are handed, and helpers such as Scarecrow, Tier
 * and Feast do the larger pieces. That builder keeps state between calls, namely the frames
 * stacked by Push and Pop and the paint last chosen, so pushes and pops must balance and a piece
 * is painted before it is added. The flag isFeast swaps fence, countryside, daisies and plain
 * boards for rope, lamp trees and a chequered floor. Scatter is drawn from Noise.Hash with indices
 * and seeds, not from a generator kept here.
 */
using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>A lawn above fields of buttercups: first the beehives, then the scarecrow, at last the mayor's own platform.</summary>
/// <param name="isFeast">In the evening, when lamps lead to the mayor's table.</param>
internal sealed class HoneyMeadow(Land land, bool isFeast = false) : StoryPlace(land)
{
    private static readonly Vector3 gold = Colour.Hex("FFCB3C"), straw = Colour.Hex("E8C070"), wood = Colour.Hex("B07A4C");
    private static readonly Vector3 cream = Colour.Hex("FFF4DC"), iron = Colour.Hex("7C4E62");
    private static readonly Vector3 red = Colour.Hex("E0574C"), blue = Colour.Hex("5B86C4");
    private static readonly Vector3 mildew = Colour.Hex("6CB878"), damp = Colour.Hex("2C6C5C");

    private static readonly Vector3 candle = Colour.Hex("FFE9A8"), flame = Colour.Hex("FFAC48");

    /// <summary>From so far before the road on, where the eye is near, small flowers stand in the lawn.</summary>
    private const float Nearest = 3.6f;

    /// <summary>
    /// Half extents, so the platform measures 16.8 by 10.8. Ballroom derives its tiles from them,
    /// but DanceFloor has board sizes and counts of its own that must still multiply out to the
    /// same area, and Fine clears the grass by them.
    /// </summary>
    private const float DanceHalf = 8.4f, DanceDepth = 5.4f;

    /// <summary>What the evening leaves of the flowers' colours.</summary>
    private Vector3 Dim => isFeast ? new(.62f, .5f, .62f) : Vector3.One;

    protected override SkyLook Sky => Clear(peaks: false);
    protected override bool HasCountry => true;
    protected override bool IsWide => false;
    protected override float Drop => 1.6f;
    protected override float Grass => .2f;
    protected override float Haze => .012f;

    /// <summary>
    /// Level at 0 wherever Past is not positive, so lawn, road and platform need no height of their
    /// own. Beyond that the ground falls by Drop over the first 3 units, and hills swell in between
    /// 4 and 12, after the slope is done. Country and LampTrees ask this method where to put the
    /// feet of their trees.
    /// </summary>
    protected override float Height(float x, float z) =>
        Past(x, z) <= 0
            ? 0
            : -Drop * Curve.Smooth(0, 3, Past(x, z))
                - Bend(x, z)
                + Curve.Smooth(4, 12, Past(x, z)) * 1.6f * Noise.Fractal(x * .1f, z * .1f, 2, 4);

    /// <summary>
    /// Beyond 3, where the slope of Height has ended, come the strips of field; nearer, lawn and
    /// road. Strips are 5 wide along x and slant, shifting by one strip for each 12.5 in z. One in
    /// three is golden, also at negative x, since -3 % 3 is 0 just as 3 % 3 is.
    /// </summary>
    protected override Vector3 Colours(float x, float z)
    {
        float past = Past(x, z), patch = Noise.Fractal(x * .3f, z * .3f, 2, 2);
        var grass = Vector3.Lerp(Land.Dark, Land.Light, .1f + patch * .4f);
        // Fields lie beside each other like strips of cloth.
        if (past > 3)
            return (int)MathF.Floor(x / 5 + z * .08f) % 3 == 0 ? Vector3.Lerp(grass, gold * Dim, .75f) : Vector3.Lerp(grass, Land.Light, .3f);
        // The middle of the road follows z = -.5 sin(.3x), so it sways half a unit to either side
        // and repeats after about 21 units of x. The limits run from high to low because the earth
        // has to fade as the distance from that line grows.
        float road = Curve.Smooth(2.1f, 1.5f, MathF.Abs(z + .5f * MathF.Sin(x * .3f)));
        return Vector3.Lerp(grass, Land.Earth * 1.1f, road * .7f);
    }

    // No blade grows through the boards.
    protected override void Fine(GeometryBuilder shape, Vector2[] spots, int seed) =>
        base.Fine(shape, [.. spots.Where(static at => MathF.Abs(at.X - Strip.Spacing) > DanceHalf + .6f || MathF.Abs(at.Y) > DanceDepth)], seed);

    protected override float Dusk => isFeast ? .42f : .2f;

    /// <summary>Daisies and clover in the lawn, flat enough to be walked on.</summary>
    private void Daisies(GeometryBuilder shape, Vector2 corner, int seed)
    {
        for (int i = 0; i < 13; i++)
        {
            // Thirteen patches are tried for a square, each at a place hashed from its index and
            // the seed, so fewer remain once the next line has turned some away.
            Vector2 patch = corner + new Vector2(Noise.Hash(i, seed, 4), Noise.Hash(i, seed, 5)) * Square;
            // Keeps patches off the edge, the road and the clearing. The test looks at the centre
            // only, while flowers spread up to .75 from it, which is why the limit at the edge is
            // a whole unit.
            if (patch.Y > Edge - 1 || MathF.Abs(patch.Y) < 1.8f || new Vector2(Strip.FromClearing(patch.X), patch.Y).Length() < 4.4f) continue;
            // Buttercups stand upright, so they are added only on the near side, beyond Nearest;
            // elsewhere a patch has just its flat daisies.
            if (patch.Y < -Nearest)
                for (int k = 0; k < 5; k++) Cup(new(patch.X + .7f * Noise.Hash(k, i, 7) - 1, 0, patch.Y + .6f * Noise.Hash(k, i, 8)), .08f + .05f * Noise.Hash(k, i, 9));
            for (int k = 0; k < 7; k++)
            {
                Vector2 at = patch + new Vector2(Noise.Hash(k, i, seed) - .5f, Noise.Hash(k, i, seed + 1) - .5f) * 1.5f;
                float size = .05f + .05f * Noise.Hash(k, i, 6);
                Daisy(shape, at, size, i % 3 == 0 ? Colour.Hex("F4A8C0") : cream, gold);
            }
        }
        // The paint outlasts this method, so the builder is handed back with plain white instead
        // of the colour of the last petal.
        shape.Paint(Vector3.One);

        void Cup(Vector3 foot, float high)
        {
            var head = foot + new Vector3(.03f, high, 0);
            // There are hundreds of them in view.
            shape.Paint(Land.Leaf, Land.Dark).Tube(3, 1, [foot, head], [.02f, .02f]);
            DistantProps.Blossom(shape, head, .075f, gold);
        }
    }

    protected override void Pave(GeometryBuilder shape, Vector2 corner, int seed)
    {
        base.Pave(shape, corner, seed);
        if (!isFeast && corner.Y is > Front and < Edge) Daisies(shape, corner, seed);
    }

    // From the lamps along the rope, and from those over the tables.
    protected override IEnumerable<Patch> Lamplight()
    {
        if (!isFeast) yield break;
        // Starts at 2 and steps by 4, as the posts in Cordon do, so the pools of light lie at the
        // feet of the lamps. Change both together.
        for (float x = Strip.Low.X + 2; x < Strip.High.X; x += 4)
            for (float radius = 1.1f; radius < 2.5f; radius++)
                yield return Patch.Round(new(x, Edge - .2f), radius, new(1.2f, 1.1f, .88f), corners: 18);
    }

    /// <summary>A floor like a chessboard, and a runner that leads to the mayor's desk.</summary>
    private void Ballroom(GeometryBuilder shape)
    {
        const int Across = 14, Deep = 9;
        // Both come to 1.2, from 16.8 / 14 and 10.8 / 9, so the tiles are square. Other counts
        // would stretch them unless they keep that proportion.
        const float Wide = DanceHalf * 2 / Across, Long = DanceDepth * 2 / Deep, Height = .09f;
        Vector3 pale = Colour.Hex("B89890"), dark = Colour.Hex("7C6478"), cloth = Colour.Hex("4C5C8C"), hem = Colour.Hex("D8A860");
        // A flat ground of its own, .03 high and white, so that the tiles neither follow the lawn
        // nor take its colour.
        var floor = new Terrain(static (_, _) => .03f, static (_, _) => Vector3.One);
        for (int i = 0; i < Across * Deep; i++)
        {
            int column = i % Across, row = i / Across;
            floor.Stone(shape, -DanceHalf + Wide * (column + .5f), -DanceDepth + Long * (row + .5f), 0, Wide / 2, Long / 2,
                (column + row) % 2 == 0 ? pale : dark, i, .02f);
        }
        Vector2 from = new(-5.2f, -DanceDepth), to = new(Aside(2), Edge);
        // Four stripes on one line, each narrower than the one below and .008 higher, so that none
        // shares a plane with another and flickers. From the outside this shows .12 of hem, .2 of
        // cloth, a thin line of .05 in the hem's colour, then cloth to the middle.
        foreach (var (half, colour, layer) in (ReadOnlySpan<(float, Vector3, int)>)[(1.25f, hem, 0), (1.13f, cloth, 1), (.93f, hem, 2), (.88f, cloth, 3)])
            Stripe(shape, from, to, half, colour, Height + layer * .008f);
    }

    /// <summary>Boards for dancing, with a step of darker ones around them.</summary>
    private static void DanceFloor(GeometryBuilder shape)
    {
        // Six boards of 2.8 make the width of 16.8 and eighteen rows of .6 the depth of 10.8. If
        // either size or count changes, the floor no longer fills DanceHalf and DanceDepth.
        const float Long = 2.8f, Board = .6f;
        Vector3 pale = Colour.Hex("CFB294"), dark = Colour.Hex("A9795A");
        var floor = new Terrain(static (_, _) => .03f, static (_, _) => Vector3.One);
        for (int row = 0; row < 18; row++)
        {
            float z = -DanceDepth + Board * (row + .5f);
            for (int i = 0; i < 6; i++)
            {
                bool isRim = row is 0 or 17;
                // Odd rows are a shade darker so that the boards can be told apart. With i below
                // 7, row * 7 + i gives no two boards the same number; the highest is 124, well
                // clear of those around 300 used for the ends.
                floor.Stone(shape, -DanceHalf + Long * (i + .5f), z, 0, Long / 2, Board / 2, isRim ? dark : pale * (row % 2 == 0 ? 1 : .95f), row * 7 + i, .025f);
            }
        }
        foreach (int side in Sides) floor.Stone(shape, side * (DanceHalf + .3f), 0, 0, .3f, DanceDepth, dark, side + 300, .025f);
    }

    // Stones like honeycomb.
    protected override void Emblem(GeometryBuilder shape, int round)
    {
        // Round 2 gets the platform, which Fine has kept clear of grass; the other rounds get the
        // honeycomb.
        if (round == 2)
        {
            if (isFeast) Ballroom(shape);
            else DanceFloor(shape);
            return;
        }
        foreach (var at in DistantProps.Combs(3, 1.02f))
        {
            // The shade is hashed from the stone's own position, so it does not depend on the
            // order in which the combs are listed.
            float chance = Noise.Hash((int)(at.X * 9), (int)(at.Y * 9));
            var stone = Vector3.Lerp(Land.Earth, straw, .5f + .4f * chance) * 1.06f;
            DistantProps.Comb(shape, at, .575f, .07f, stone);
        }
    }

    /// <summary>A rope between lamps, as for guests who wait to be let in.</summary>
    private static void Cordon(GeometryBuilder shape, float x)
    {
        for (int i = 0; i < 2; i++)
        {
            shape.Push(new Vector3(x + 2 + i * 4, 0, Edge + .25f));
            shape.Paint(iron, iron * .6f, .3f).Lathe(10, 4, new(.24f, 0), new(.07f, .1f), new(.05f, .95f), new(.15f, 1));
            shape.Paint(candle, flame, 0, .95f).Ball(new(0, 1.16f, 0), new Vector3(.2f, .22f, .2f), 10, 7);
            // The rope sags from .86 to .48 and ends 4 further on, where the next post stands. The
            // second rope of a stretch reaches x + 10, which is the first post of the next one
            // when stretches are 8 long.
            shape.Paint(red, red * .6f)
                .Tube(6, 8, [new(0, .86f, 0), new(1, .58f, 0), new(2, .48f, 0), new(3, .58f, 0), new(4, .86f, 0)], [.05f, .05f]);
            shape.Pop();
        }
    }

    private static void Fence(GeometryBuilder shape, float x)
    {
        shape.Paint(cream, cream * .8f);
        // Ten pales at .8 fill a stretch of 8, with half a gap at either end, so that neighbouring
        // stretches join without a seam. The rails take their length from Square instead.
        for (int i = 0; i < 10; i++) shape.Box(new(x + .4f + i * .8f, .3f, Edge + .25f), new(.1f, .42f, .035f), .03f, new(.7f, 1));
        foreach (float y in (ReadOnlySpan<float>)[.18f, .48f])
            shape.Box(new(x + Square / 2, y, Edge + .3f), new(Square / 2, .045f, .025f), .01f);
    }

    /// <summary>
    /// Called for one stretch of the edge that starts at x. Flowers hide the foot of rope or fence
    /// in both cases, dulled by Dim in the evening; what stands behind depends on the feast.
    /// </summary>
    protected override void Rim(GeometryBuilder shape, float x, int seed)
    {
        if (isFeast) Cordon(shape, x);
        else Fence(shape, x);
        for (int i = 0; i < 9; i++)
            shape
                .Paint(gold * Dim, gold * Dim * .85f, 0, .15f)
                .Ball(
                    new(x + 8 * Noise.Hash(i, seed), .12f + .1f * Noise.Hash(i, seed, 1), Edge - .15f - .5f * Noise.Hash(i, seed, 2)),
                    new Vector3(.11f, .07f, .11f),
                    6,
                    4
                );
        if (isFeast) LampTrees(shape, x, seed);
        else Country(shape, x, (int)(x - Strip.Low.X) / Square);
    }

    /// <summary>Lights between the leaves.</summary>
    private void LampTrees(GeometryBuilder shape, float x, int seed)
    {
        for (int i = 0; i < 3; i++)
        {
            float at = x + i * 2.7f + Noise.Hash(i, seed, 3), z = Edge + 13 + 7 * Noise.Hash(i, seed, 4);
            var foot = new Vector3(at, Height(at, z), z);
            DistantProps.Tree(shape, foot, .7f + .9f * Noise.Hash(i, seed, 5), Vector3.Lerp(Vector3.Lerp(Land.Leaf, Land.Dark, .5f * Noise.Hash(i, seed, 6)), Land.Fog, .2f), seed + i);
            for (int light = 0; light < 5; light++)
                shape.Paint(candle, flame, 0, 1)
                    .Ball(foot + new Vector3(.7f * light - 1.4f, 1.7f + light * 3 % 5 * .3f, -1.05f), .11f, 6, 4);
        }
    }

    /// <summary>What lies between the fence and the hills: groves with gaps between them, hay, and beds of flowers on this side.</summary>
    private void Country(GeometryBuilder shape, float x, int number)
    {
        Vector3[][] beds = [[red, cream, Colour.Hex("FF9CB8")], [Colour.Hex("B48CF0"), cream, gold], [Colour.Hex("FF8A5C"), gold, red]];
        // One stretch in three has no beds, which leaves gaps along the fence.
        if (number % 3 != 1)
            for (int i = 0; i < 2; i++)
                DistantProps.Bed(shape, new(x + 1.7f + i * 3.3f + Noise.Hash(number, i), 0, Edge - .45f), 1 + .5f * Noise.Hash(number, i, 1), Land.Leaf * .8f, beds[(number + i) % 3], number * 7 + i);
        foreach (var (aside, away, size, kind) in groves[number % groves.Length])
        {
            float at = x + aside, z = Edge + away;
            var foot = new Vector3(at, Height(at, z), z);
            // Leaves fade towards the fog with distance, so that far groves recede: at 5 behind
            // the edge by about .05, at 18 by about .16.
            var leaf = Vector3.Lerp(Vector3.Lerp(Land.Leaf, Land.Dark, .7f * Noise.Hash(number, (int)away)), Land.Fog, away * .009f);
            if (kind == 'p') Poplar(shape, foot, size, leaf);
            else if (kind == 'h') Hay(shape, foot, size);
            else DistantProps.Tree(shape, foot, size, kind == 'b' ? Vector3.Lerp(Colour.Hex("FF9CB4"), Land.Fog, away * .01f) : kind == 'g' ? Vector3.Lerp(Colour.Hex("E8B440"), leaf, .2f) : leaf, number + (int)away);
        }
    }

    /// <summary>Along the edge, behind it and how large: trees in leaf, in blossom and golden ones, poplars and hay.</summary>
    private static readonly (float Aside, float Away, float Size, char Kind)[][] groves =
    [
        [(1, 8.5f, 1.5f, 't'), (2.9f, 10.5f, 1.15f, 'b'), (4.2f, 14, 1.6f, 't')],
        [(3, 5, 1, 'h'), (5.2f, 6.6f, 1.15f, 'h'), (6.8f, 17, 1, 'p')],
        [(.6f, 16, 1.35f, 'p'), (1.9f, 18, 1.05f, 'p'), (6.2f, 9, 1.7f, 'b')],
        [(2, 12, 1.9f, 't'), (6.6f, 7.5f, .9f, 'g')],
        [(5.5f, 15, 1.3f, 't')],
    ];

    /// <summary>A bale that has rolled to a stop.</summary>
    private static void Hay(GeometryBuilder shape, Vector3 foot, float size) =>
        shape.Push(foot, 0, foot.X * 60, 90, size).Paint(Colour.Lighter(gold, .15f), wood).Lathe(Straight, 14, 3, new(.62f, -.7f), new(.62f, .7f), new(0, .72f))
            .Paint(wood).Lathe(Straight, 12, 2, new(.64f, -.3f), new(.64f, -.2f)).Pop();

    /// <summary>Tall and slim, among the round ones.</summary>
    private static void Poplar(GeometryBuilder shape, Vector3 foot, float size, Vector3 leaf)
    {
        // The trunk starts .3 below the foot so that sloping ground does not bare its end.
        shape.Push(foot, 0, 0, 0, size).Paint(wood * .8f, wood * .5f).Lathe(6, 2, new(.14f, -.3f), new(.09f, 1));
        // Flag stays on the builder like the paint. It is set for the foliage alone and put back
        // to 0, or whatever is built next would carry it too.
        shape.Flag = 120;
        shape.Paint(leaf * 1.04f, leaf * .78f).Ball(new(0, 2.5f, 0), new Vector3(.56f, 2.05f, .56f), 14, 10);
        shape.Paint(Colour.Lighter(leaf, .2f), leaf).Ball(new(-.14f, 2.9f, -.3f), new Vector3(.34f, 1.4f, .34f), 12, 8);
        shape.Flag = 0;
        shape.Pop();
    }

    // The dipper is still in it.
    protected override void Sight(GeometryBuilder shape)
    {
        HoneyPot.Pot(shape.Push(new Vector3(0, -.15f, 0), 0, 0, -5, .95f));
        shape.Pop();
    }

    protected override void Nearby(GeometryBuilder shape, int number)
    {
        // Push hands back the builder, so the piece is built in the new frame; the single Pop
        // after the branches serves both of them.
        if (number % 2 == 0) Landmarks.Hives(shape.Push(new Vector3(0, 0, 0), 0, 0, 0, .55f), Land);
        else Props.Barrel(shape.Push(new Vector3(0, 0, 0)), default, 1.5f);
        shape.Pop();
        for (int i = 0; i < 4; i++)
        {
            Plants.Buttercup(shape.Push(new Vector3(i * .8f - 1.5f, 0, -.5f - i % 2 * .4f), 0, i * 80, 0, .55f + i % 3 * .12f));
            shape.Pop();
        }
    }

    protected override void First(GeometryBuilder shape)
    {
        Landmarks.Hives(shape.Push(new Vector3(0, -.2f, 1.9f), 0, 0, 0, 1.45f), Land);
        shape.Pop();
        Landmarks.Lantern(shape, new(-4.7f, -.1f, .9f), 1.1f, iron, lit: true);
        // Dark hair would be lost before its iron post.
        shape
            .Push(new Vector3(-4.7f, -.1f, .9f))
            .Paint(Vector3.Lerp(cream, iron, .28f), Vector3.Lerp(cream, iron, .4f))
            .Lathe(14, 6, new(.8f, 0), new(.7f, .3f), new(.34f, .5f), new(.28f, 1.6f), new(.42f, 1.72f), new(0, 1.74f))
            .Pop();
        House.Build(shape, new(5.6f, -1.2f, 6), 190, new(3.4f, 2.2f), 1, gold, 4, detailed: false);
        Garlands(shape, -8.4f, 8.6f);
    }

    /// <summary>Flags between poles along the fence.</summary>
    private static void Garlands(GeometryBuilder shape, float from, float to)
    {
        float middle = (from + to) / 2;
        foreach (float x in (ReadOnlySpan<float>)[from, middle, to]) shape.Paint(cream, wood).Pole(new(x, -.6f, .7f), new(x, 2.75f, .7f), .075f, .06f);
        // The line is tied at 2.7, just under the pole tops at 2.75, and hung in two halves so
        // that the middle pole carries it as well.
        DistantProps.Pennants(shape, new(from, 2.7f, .7f), new(middle, 2.7f, .7f), 14, .55f);
        DistantProps.Pennants(shape, new(middle, 2.7f, .7f), new(to, 2.7f, .7f), 14, .55f);
    }

    protected override void Second(GeometryBuilder shape)
    {
        // Beside the panels at the top, so that he keeps his head.
        Scarecrow(shape.Push(new Vector3(2.3f, -.8f, 4), 0, 0, 0, .98f));
        shape.Pop();
        // The bee-keeper lives here, beside his hives.
        House.Build(shape, new(-9.2f, -1.7f, 6.4f), 168, new(3.6f, 2.4f), 1, gold * .86f, 4);
        Landmarks.Hives(shape.Push(new Vector3(7.4f, -.9f, 3.2f), 0, 12, 0, .95f), Land);
        shape.Pop();
        Garlands(shape, -11.4f, 4.9f);
        for (int i = 0; i < 6; i++)
        {
            // Sheaves of wheat, tied in the middle.
            float x = i < 3 ? -5.4f + i * 1.2f : i * .9f - 4;
            shape
                .Push(new Vector3(x, -.7f, 2.2f + i % 2 * .9f), 0, i * 40, 0)
                .Paint(gold * .96f, wood * .8f)
                .Surface(40, 6, true, static (u, v) =>
                {
                    (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
                    // Narrowest at half height, .2, and about .44 at both ends, with six ribs that
                    // add or take 14 percent. Near the tie the straw stays below .24, so the red
                    // band of .25 can lie around it without being pierced.
                    float wide = (.2f + .95f * (v - .5f) * (v - .5f)) * (1 + .14f * MathF.Sin(u * MathF.Tau * 6));
                    return new(sin * wide, 1.36f - 1.36f * v + .05f * MathF.Sin(u * MathF.Tau * 6), cos * wide);
                });
            // The ears hang over.
            for (int ear = 0; ear < 12; ear++)
            {
                (float sin, float cos) = MathF.SinCos(ear * 2.4f);
                // Three rings, at 0, .14 and .28. Outer ears start further out, lean further and
                // rise less: .42 in the middle ring of straw, about .25 at the rim.
                float far = ear % 3 * .14f;
                Vector3 foot = new(sin * (.08f + far), 1.2f, cos * (.08f + far)), tip = foot + new Vector3(sin * (.1f + far), .42f - far * .6f, cos * (.1f + far));
                shape.Paint(Colour.Lighter(gold, .35f), straw).Tube(5, 3, [foot, (foot + tip) / 2 + new Vector3(0, .05f, 0), tip], [.05f, .09f, .03f]);
            }
            shape.Paint(red).Lathe(Straight, 10, 2, new(.25f, .66f), new(.25f, .82f)).Pop();
        }
    }

    /// <summary>About 3 high, with his arms wide open: stuffed sacking in an old coat, out of which the straw sticks.</summary>
    public static void Scarecrow(GeometryBuilder shape)
    {
        Vector3 ink = Colour.Hex("4A3040"), sack = Colour.Hex("F0CE8C"), seam = wood * .7f;
        shape.Paint(wood, wood * .6f).Pole(new(0, 0, 0), new(0, 1.2f, 0), .1f, .08f);
        Straw(new(0, .72f, 0), new(0, -1, 0), .34f, .4f);
        // A coat that widens to a hem in folds, with two patches and a rope.
        shape.Paint(blue, blue * .62f).Surface(36, 12, true, static (u, v) =>
        {
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            // The width grows from .27 at the shoulders to .66 at the hem. The seven folds are
            // multiplied by v, so the cloth is smooth at the top and ripples most below, and the
            // last term rounds the belly but is nothing at both ends.
            float wide = float.Lerp(.27f, .66f, MathF.Pow(v, .8f)) + .035f * v * MathF.Sin(u * MathF.Tau * 7) + .06f * MathF.Sin(v * MathF.PI);
            return new(sin * wide, 1.98f - 1.34f * v + .04f * v * MathF.Cos(u * MathF.Tau * 7), cos * wide * .8f);
        });
        shape.Paint(sack, wood).Tube(8, 20, Ring(1.24f, .52f), [.045f, .045f]).Ball(new(.12f, 1.22f, -.47f), .075f, 10, 7);
        Patched(new(.24f, 1.58f, -.35f), red, 12);
        Patched(new(-.26f, .96f, -.46f), gold, -14);
        foreach (int side in Sides)
        {
            Vector3[] sleeve = [new(side * .16f, 1.80f, 0), new(side * .55f, 1.84f, 0), new(side * .9f, 1.76f, 0), new(side * 1.16f, 1.66f, 0)];
            // The straw starts at the last point of the sleeve and heads outwards, so the tube
            // added next covers its roots.
            Straw(sleeve[^1], new(side, -.35f, 0), .13f, .36f);
            shape.Paint(blue, blue * .66f).Tube(16, 12, sleeve, [.17f, .19f, .18f, .25f]);
            shape.Paint(red, red * .7f).Ball(sleeve[^1], new Vector3(.07f, .26f, .26f), 16, 9);
        }
        // A scarf, and a round head with buttons for eyes and a stitched smile.
        shape.Paint(red, red * .62f).Tube(12, 20, Ring(1.97f, .27f), [.1f, .1f])
            .Tube(10, 8, [new(.1f, 1.95f, -.28f), new(.2f, 1.75f, -.42f), new(.17f, 1.5f, -.44f)], [.07f, .1f, .13f], 1, .4f);
        shape.Paint(sack, straw * .72f).Ball(new(0, 2.36f, 0), new Vector3(.43f, .41f, .39f), 26, 18);
        foreach (int side in Sides)
        {
            shape.Paint(ink, ink, .6f).Ball(new(side * .155f, 2.41f, -.365f), new Vector3(.068f, .078f, .035f), 14, 9);
            // The glint is moved by -.02 for both eyes, not mirrored, so that both seem to catch
            // the same light.
            shape.Paint(cream).Ball(new(side * .155f - .02f, 2.435f, -.397f), .018f, 8, 5);
            shape.Paint(Colour.Hex("F2946C")).Ball(new(side * .26f, 2.28f, -.315f), new Vector3(.07f, .045f, .025f), 12, 7);
            Straw(new(side * .36f, 2.52f, 0), new(side, -.7f, -.2f), .06f, .24f);
        }
        shape.Paint(seam).Tube(6, 12, [new(-.17f, 2.25f, -.365f), new(-.08f, 2.19f, -.38f), new(.08f, 2.19f, -.38f), new(.17f, 2.25f, -.365f)], [.014f, .014f]);
        // Three stitches across the smile, in the paint of the seam that is still set.
        for (int i = -1; i <= 1; i++) shape.Pole(new(i * .09f, 2.235f, -.385f), new(i * .09f, 2.155f, -.375f), .011f);
        // A soft hat that has seen rain, with a ribbon and a daisy.
        shape.Push(new Vector3(0, 2.6f, .02f), 4, 0, -7);
        shape.Paint(straw * 1.04f, wood).Surface(36, 8, true, static (u, v) =>
        {
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            float wide = float.Lerp(.34f, .82f, v);
            return new(sin * wide, .05f - .12f * v * v + .055f * v * MathF.Sin(u * MathF.Tau * 3 + 1), cos * wide * .9f);
        });
        // The crown is .43 wide at its foot, while the brim starts at .34, so the hole in the brim
        // is covered.
        shape.Paint(straw * 1.04f, wood).Lathe(26, 10, new(.43f, 0), new(.4f, .16f), new(.34f, .36f), new(.2f, .48f), new(0, .46f));
        shape.Paint(red, red * .7f).Lathe(26, 4, new(.42f, .04f), new(.45f, .07f), new(.42f, .17f), new(.38f, .18f));
        for (int i = 0; i < 7; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 7);
            shape.Paint(cream).Ball(new(-.24f + .07f * sin, .13f + .07f * cos, -.37f), new Vector3(.045f, .045f, .02f), 8, 5);
        }
        shape.Paint(gold).Ball(new(-.24f, .13f, -.39f), .04f, 10, 6).Pop();

        void Patched(Vector3 at, Vector3 colour, float turn) => shape.Push(at, -8, 0, turn)
            .Paint(colour, colour * .85f).Box(default, new(.14f, .13f, .035f), .03f)
            .Paint(cream).Box(new(0, .09f, -.035f), new(.09f, .008f, .006f), .002f).Box(new(0, -.09f, -.035f), new(.09f, .008f, .006f), .002f)
            .Pop();

        // A bundle of eleven straws that fans out along a direction. That direction must be
        // neither zero nor parallel to z, or the cross product has no length and the points become
        // NaN. The paint is left golden, so callers choose their own before the next shape.
        void Straw(Vector3 from, Vector3 way, float around, float length)
        {
            shape.Paint(gold, straw * .8f);
            way = Vector3.Normalize(way);
            Vector3 right = Vector3.Normalize(Vector3.Cross(way, Vector3.UnitZ)), up = Vector3.Cross(right, way);
            for (int i = 0; i < 11; i++)
            {
                (float sin, float cos) = MathF.SinCos(i * 2.4f);
                // Steps of 2.4 radians, close to the golden angle, keep straws from lining up, and
                // the remainder spreads them over a third, two thirds and the whole of the radius.
                var aside = (right * sin + up * cos) * around * (i % 3 + 1) / 3;
                // Each straw runs from .6 to 1.5 of its offset, which makes the bundle flare, and
                // lengths go from three quarters to the full length in four steps.
                shape.Pole(from + aside * .6f, from + aside * 1.5f + way * length * (.75f + .25f * (i % 4) / 3), .035f, .012f);
            }
        }

        // Thirteen points for twelve steps: the last falls on the first, which closes the tube
        // into a ring.
        static Vector3[] Ring(float height, float wide) =>
        [
            .. Enumerable.Range(0, 13).Select(i =>
            {
                (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 12);
                return new Vector3(sin * wide, height, cos * wide * .85f);
            }),
        ];
    }

    /// <summary>A step of the stand with its cushion, and a scalloped cloth along its front.</summary>
    private static void Tier(GeometryBuilder shape, int number)
    {
        // Eight scallops of twice .275 make 4.4, the full width of the step. Their centres run
        // from -1.925 to 1.925.
        const float Half = 2.2f, Scallop = .275f;
        shape.Paint(wood * 1.1f, wood * .65f).Box(new(0, -.65f, 0), new(Half, .9f, .32f), .03f);
        shape.Paint(cream, cream * .8f).Box(new(0, .3f, .02f), new(Half - .12f, .07f, .2f), .06f);
        Vector2[] scallop = [new(-Scallop, .14f), new(Scallop, .14f), new(Scallop, -.02f), new(.15f, -.12f), new(-.15f, -.12f), new(-Scallop, -.02f)];
        for (int i = 0; i < 8; i++)
        {
            // Adding the number of the step shifts the colours by one, so red hangs above cream
            // from tier to tier.
            var cloth = (i + number) % 2 == 0 ? red : cream;
            shape.Paint(cloth, cloth * .85f).Push(new Vector3((i * 2 - 7) * Scallop, .1f, -.35f)).Plate(scallop, .01f, .005f).Pop();
        }
        shape.Pop();
    }

    /// <summary>Grows on the mayor's stand, on his desk and up the poles.</summary>
    private static void Mildew(GeometryBuilder shape)
    {
        shape.Paint(mildew, damp);
        for (int i = 0; i < 16; i++)
        {
            int tier = i % 3;
            // Follows the steps of the stand, .42 up and .62 back for each, and lies on their
            // front faces. It has to be called in the frame of the stand, and its numbers go with
            // those in Third.
            Vector3 at = new(4.2f * Noise.Hash(i, 1) - 2.1f, .3f + tier * .42f - .3f * Noise.Hash(i, 2), tier * .62f - .33f);
            shape.Ball(at, new Vector3(.2f + .26f * Noise.Hash(i, 3), .14f + .1f * Noise.Hash(i, 4), .1f), 9, 5);
        }
        shape.Ball(new(-.42f, 1.92f, -.32f), new Vector3(.34f, .14f, .22f), 10, 5)
            .Ball(new(.45f, 1.05f, -.34f), new Vector3(.24f, .3f, .1f), 10, 5);
        foreach (int side in Sides)
        {
            for (int i = 0; i < 3; i++)
                shape.Paint(mildew, damp).Ball(new(side * 2.5f, .9f + i * .8f, 1.64f), new Vector3(.17f, .26f, .15f), 8, 5);
            Plants.Toadstool(shape, new(side * 2.75f, -.5f, -.2f), 3.4f, mildew, side + 4);
            Plants.Toadstool(shape, new(side * 1.7f, .75f, .7f), 1.9f, side < 0 ? red : mildew, side + 8);
        }
    }

    protected override void Third(GeometryBuilder shape)
    {
        // Far enough behind the fence for people to pass.
        shape.Push(new Vector3(.3f, -.15f, 2.7f), 0, 14, 0, 1.25f);
        for (int i = 0; i < 3; i++) Tier(shape.Push(new Vector3(0, i * .42f, i * .62f)), i);
        // A speaker's desk with his rosette.
        shape.Paint(red, red * .65f).Box(new(0, 1.35f, -.1f), new(.52f, .55f, .26f), .05f, new(1.12f, 1.15f))
            .Paint(wood * 1.25f, wood * .8f).Box(new(0, 1.93f, -.1f), new(.68f, .05f, .38f), .03f);
        // Turned by -90 about x so that the axis of the lathe points to the front; what is higher
        // in the profile then stands further out from the desk.
        shape.Push(new Vector3(0, 1.42f, -.44f), -90, 0, 0).Paint(cream, cream * .85f).Lathe(new LatheShape(1, 1, .1f, 12), 36, 2, new(.34f, 0), new(0, .05f))
            .Paint(gold, gold * .8f, .4f).Lathe(24, 3, new(.2f, .03f), new(.17f, .09f), new(0, .1f)).Pop();
        // Behind the stand, where the flags shade nobody.
        foreach (int side in Sides) shape.Paint(cream, wood).Pole(new(side * 2.5f, -1, 1.7f), new(side * 2.5f, 3.2f, 1.7f), .08f, .06f);
        Props.Bunting(shape, new(-2.5f, 3.2f, 1.7f), new(2.5f, 3.2f, 1.7f));
        Mildew(shape);
        // Leaves the turned and enlarged frame of the stand, so tables and trees are set out
        // straight and in plain units.
        shape.Pop();
        Feast(shape);
        foreach (int side in Sides) DistantProps.Tree(shape, new(side * 5.4f, -1.2f, 5), 1.3f, Land.Leaf, side + 9);
    }

    /// <summary>What the Mayor has had laid before his stand, at the town's expense.</summary>
    private static void Feast(GeometryBuilder shape)
    {
        // Height at which dishes, cake and balloon strings rest. The tables stand at -.1, hence
        // Top + .1 for their own height.
        const float Top = .8f;
        string[] food = ["F2685C", "FFD050", "8CCB5A", "F49AB4", "B88AD8"];
        foreach (int side in Sides)
        {
            float middle = side * 4.4f;
            Furnishings.Table(shape, new(middle, -.1f, 1.2f), 2.1f, .75f, Top + .1f, cream);
            for (int i = 0; i < 5; i++)
            {
                // The 5 keeps the index from going negative: for side -1 and i 0 it gives 4, for
                // side 1 it gives 1. The two tables thus start with different colours.
                var dish = Colour.Hex(food[(i + side + 5) % 5]);
                shape.Push(new Vector3(middle + i * .8f - 1.6f, Top, 1 + i % 2 * .3f)).Paint(cream, cream * .8f).Lathe(12, 3, new(.14f, 0), new(.34f, .14f), new(.28f, .15f));
                shape.Paint(dish, dish * .75f, .3f).Ball(new(0, .2f, 0), new Vector3(.27f, .2f + i % 2 * .12f, .27f), 10, 6).Pop();
            }
            // Balloons at the ends, and lanterns on a line over everything.
            for (int i = 0; i < 3; i++)
            {
                Vector3 knot = new(middle + side * 2.2f, Top, 1.3f), up = knot + new Vector3(i * .42f - .42f, 1.5f + i % 2 * .45f, .2f);
                var skin = Colour.Hex(food[i + 1]);
                shape.Paint(wood).Tube(4, 2, [knot, up], [.015f, .015f]).Paint(Colour.Lighter(skin, .2f), skin * .85f, .5f)
                    .Ball(up + new Vector3(0, .3f, 0), new Vector3(.3f, .37f, .3f), 12, 8);
            }
            shape.Paint(wood, wood * .6f).Pole(new(side * 7.6f, -1, 2.4f), new(side * 7.6f, 3.5f, 2.4f), .11f, .08f);
            Props.Bunting(shape, new(side * 7.6f, 3.4f, 2.4f), new(side * 2.4f, 3.3f, 2.6f));
            for (int i = 0; i < 4; i++)
                shape.Paint("FFE9A8", "FFAC48", 0, .9f).Ball(new(side * (3.4f + i * 1.1f), 2.5f + .25f * MathF.Abs(i - 1.5f), 2.3f), new Vector3(.2f, .25f, .2f), 10, 7);
        }
        // A cake with more storeys than the town hall.
        shape.Push(new Vector3(-4.2f, Top, 1.3f));
        for (int i = 0; i < 3; i++)
            shape.Paint(i % 2 == 0 ? "FFF4E4" : "F8B0C0", "E0B8A8").Push(new Vector3(0, i * .42f, 0))
                .Lathe(Straight, 20, 3, new(.72f - i * .2f, 0), new(.72f - i * .2f, .4f), new(0, .42f)).Pop();
        shape.Paint(red, null, .7f).Ball(new(0, 1.38f, 0), .14f, 10, 7).Pop();
    }
}
