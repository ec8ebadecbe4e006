/*
 * Builds the place named "maze" from a small graph: Spots are its points and ways the index pairs
 * that join them. Build fills two builders at once, one with the garden and one with the woods
 * around it, and turns each into a mesh. Both stand on one shared terrain, whose height and colour
 * come from functions here. The distance helpers FromPath, FromSpot and FromSight steer the rest:
 * they colour the ground and keep hedges, bushes and grass off the paths, the round floors and the
 * sights.
 */
using System.Numerics;
using Art.Meshes;
using Art.Painting;

namespace Art.Scenery;

/// <summary>An overgrown garden seen from above: a path winds between hedges, with round places on which somebody can wait.</summary>
internal static class Maze
{
    /// <summary>Where the places are: the main way from left to right, where the player starts on the first, then those of the side ways.</summary>
    public static readonly Vector2[] Spots =
    [
        new(-13.2f, -1.6f), new(-10.4f, 1.4f), new(-7.2f, -1.9f), new(-4.0f, 1.2f), new(-.6f, -1.5f), new(2.8f, 1.7f), new(6.0f, -1.6f), new(9.2f, 1.3f), new(12.8f, -.6f),
        new(-7.2f, 2.9f), new(2.8f, -2.9f), new(9.4f, -2.9f),
    ];

    /// <summary>
    /// Pairs of indices into Spots, so reordering Spots breaks them. The range gives the main way
    /// 0-1 to 7-8, and the others lead around spots 2, 5 and 7. Every pair runs from left to right,
    /// which Hedges relies on to turn the leafy face of a hedge to the camera.
    /// </summary>
    private static readonly (int From, int To)[] ways = [.. Enumerable.Range(0, 8).Select(static i => (i, i + 1)), (1, 9), (9, 3), (4, 10), (10, 6), (6, 11), (11, 8)];

    /// <summary>
    /// The index in Spots of the last place on the main way, which gets its own floor, an extra
    /// step and a star.
    /// </summary>
    private const int End = 8;
    private const float Cell = 1.15f, SpotRadius = 1.02f;

    private static readonly Vector3 leaf = Colour.Hex("1C5438"), stone = Colour.Hex("B88858"), gold = Colour.Hex("F7C95C");

    /// <summary>The floors of places that are more than a stop on the way: somebody's camp, the two side ways, and the end.</summary>
    private static readonly Dictionary<int, Vector3> floors = new()
    {
        [5] = Colour.Hex("6C90E0"), [9] = Colour.Hex("A880E0"), [10] = Colour.Hex("A880E0"), [End] = Colour.Hex("B4506C"),
    };

    private static readonly LatheShape straight = new(1, 1, Straight: true);
    /// <summary>
    /// Colours reads ways and Spots through FromPath. Static fields are filled from top to bottom,
    /// so both are set before the terrain is made.
    /// </summary>
    private static readonly Terrain terrain = new(Height, Colours);

    public static Place Build()
    {
        GeometryBuilder garden = new(), around = new();
        // Each task writes only to its own builder. Invoke returns when both are done, so the
        // meshes below are made from finished geometry.
        Parallel.Invoke(() => Garden(garden), () => Around(around));
        Vector3 sun = Vector3.Normalize(new(-.50f, .74f, -.34f));
        return new Place
        {
            Name = "maze",
            Near = garden.ToMesh(),
            Far = around.ToMesh(),
            Sky = new(Colour.Hex("5A7FD8"), Colour.Hex("A9C8F0"), Colour.Hex("E8E4FF"), Vector3.Normalize(new(0, .3f, .95f)), new(.5f, .42f, .4f), null, default),
            Light = new(sun, new(1.10f, .92f, .62f), new(.48f, .56f, .84f), new(.46f, .44f, .46f), new(1, .88f, .6f))
            {
                Fog = Colour.Hex("C8C4F0"), FogTowardsSun = Colour.Hex("FFE6C8"), FogDensity = .004f, FogHeight = .02f,
            },
            UnitLight = new(sun, new(1.08f, .94f, .72f), new(.62f, .66f, .86f), new(.56f, .48f, .50f), new(1, .88f, .6f)),
            Camera = new(new(0, 13.6f, -13.4f), new(0, 0, 0), 30),
            ShadowCentre = new(0, 0, 1),
            ShadowReach = 20,
            Air = [new("petal", Colour.Hex("FFC3D8"), 12, new(8, 16), new(26, 14)), new("glow", Colour.Hex("FFF3C9"), 10, new(8, 16), new(14, -6), true)],
        };
    }

    /// <summary>
    /// A ripple of .05 runs everywhere. The hills fade in only from 5.5 away from z = .4 and are
    /// full at 12, so all the spots, with z between -2.9 and 2.9, lie on nearly level ground.
    /// </summary>
    private static float Height(float x, float z) => -.02f + .05f * Noise.Fractal(x * .5f, z * .5f, 2, 8) + Curve.Smooth(5.5f, 12, MathF.Abs(z - .4f)) * 1.6f * Noise.Fractal(x * .11f, z * .11f, 3, 5);

    private static Vector3 Colours(float x, float z)
    {
        float patch = Noise.Fractal(x * .5f, z * .5f, 3, 2);
        // Vector3.Lerp does not clamp, so a patch above about .77 goes a little past the second
        // green.
        Vector3 grass = Vector3.Lerp(Colour.Hex("2C6434"), Colour.Hex("649438"), patch * 1.3f);
        Vector3 sand = Vector3.Lerp(Colour.Hex("BC7C44"), Colour.Hex("945C30"), patch);
        // Sand up to .46 from the middle of a way, grass from .66, and a blend between. The patch
        // moves this border to and fro so that the edge of the path looks ragged.
        return Vector3.Lerp(sand, grass, Curve.Smooth(.46f, .66f, FromPath(x, z) + (patch - .5f) * .3f));
    }

    /// <summary>How far a point is from the way between the places.</summary>
    private static float FromPath(float x, float z)
    {
        float nearest = float.MaxValue;
        Vector2 p = new(x, z);
        foreach (var (from, to) in ways)
        {
            Vector2 a = Spots[from], along = Spots[to] - a;
            // The share of the way at which p is nearest, clamped so that points past an end are
            // measured to that end. For a way from (0, 0) to (4, 0) and p = (6, 1), t is 1.5, cut
            // to 1, and the distance 2.24. The two spots must differ, or this divides by zero.
            float t = Curve.Saturate(Vector2.Dot(p - a, along) / along.LengthSquared());
            nearest = MathF.Min(nearest, (p - a - along * t).Length());
        }
        return nearest;
    }

    /// <summary>
    /// Measured to the middle of the nearest spot, not its rim, so callers add SpotRadius or a
    /// wider margin themselves.
    /// </summary>
    private static float FromSpot(Vector2 p) => Spots.Min(s => (p - s).Length());

    private static float FromSight(Vector2 p) => Enumerable.Range(0, Spots.Length).Min(place => (p - MazeSights.At(place)).Length());

    private static void Garden(GeometryBuilder shape)
    {
        // Seen from above the ground is most of the picture, so it is laid finely.
        foreach (float x in (ReadOnlySpan<float>)[-24, -8, 8]) terrain.Lay(shape, x, -10, x + 16, 12, 84);
        for (int place = 0; place < Spots.Length; place++)
        {
            Dais(shape, place);
            Vector2 sight = MazeSights.At(place);
            MazeSights.Build(shape.Push(terrain.At(sight.X, sight.Y)), place);
            shape.Pop();
        }
        // The sum gives each way its own seed: odd numbers from 1 to 15 on the main way, and 10,
        // 12, 14, 16, 17 and 19 on the others.
        foreach (var (from, to) in ways) Way(shape, Spots[from], Spots[to], from + to);
        Hedges(shape);
        for (int i = 0; i < 30; i++)
        {
            Vector2 at = new(-17 + 34 * Noise.Hash(i, 11), -4.6f + 9.4f * Noise.Hash(i, 12));
            // Thirty points are tried, and those too near a path, a spot or a sight are dropped,
            // so fewer plants may appear. Every fifth try is a lamp instead of a bush.
            if (FromPath(at.X, at.Y) < .9f || FromSpot(at) < 1.7f || FromSight(at) < 1.4f) continue;
            if (i % 5 == 0) Props.Lamp(shape, terrain.At(at.X, at.Y));
            else Plants.Bush(shape, terrain.At(at.X, at.Y), .34f + .22f * Noise.Hash(i, 13), i * 5 + 1, true);
        }
        terrain.Grass(shape, 2600, .16f, 7, static i =>
        {
            Vector2 at = new(-19 + 38 * Noise.Hash(i, 41), -7 + 13 * Noise.Hash(i, 42));
            // The callback has to give a position for each i, so grass that would grow on a path
            // is moved to z = -7.5, just outside the scattered area, instead of being dropped.
            return FromPath(at.X, at.Y) < .8f ? at with { Y = -7.5f } : at;
        });
    }

    /// <summary>A low round floor of stone with a golden ring. At the end of the way there is a step more.</summary>
    private static void Dais(GeometryBuilder shape, int place)
    {
        const float r = SpotRadius;
        Vector3 floor = floors.GetValueOrDefault(place, stone);
        shape.Push(terrain.At(Spots[place].X, Spots[place].Y));
        if (place == End)
        {
            Vector3 step = Colour.Hex("6C4468");
            // This wider step ends at height .05, below the .09 of the floor drawn next.
            shape.Paint(step, step * .6f).Lathe(straight, 32, 4, new(r * 1.34f, -.12f), new(r * 1.32f, .02f), new(r * 1.28f, .05f), new(r, .05f));
        }
        shape.Paint(floor * 1.04f, floor * new Vector3(.62f, .58f, .70f));
        // The profile goes from the outer rim to the middle. It starts at -.12, below the ground,
        // so that ripples in the terrain open no gap, and its last point on the axis closes the
        // top.
        shape.Lathe(straight, 32, 5, new(r * 1.06f, -.12f), new(r * 1.04f, .05f), new(r, .09f), new(0, .09f));
        shape.Paint(gold, gold * .7f, .6f, .1f).Lathe(straight, 32, 2, new(r * .90f, .09f), new(r * .86f, .115f), new(r * .80f, .09f));
        Vector2[] inlay = place == End ? Outline.Star(8, r * .68f, r * .34f) : Outline.Spark(r * .66f);
        // The outline is drawn upright, so a quarter turn about x lays it flat in the floor.
        shape.Paint(floor * .82f, floor * .68f).Push(new Vector3(0, .085f, 0), 90, 0, 0).Plate(inlay, .012f, .02f, .006f).Pop();
        shape.Pop();
    }

    /// <summary>Loose flagstones from one place to the next.</summary>
    private static void Way(GeometryBuilder shape, Vector2 from, Vector2 to, int seed)
    {
        Vector2 along = Vector2.Normalize(to - from), across = new(-along.Y, along.X);
        // Turn is measured from +z towards +x. Length stops the stones at the rim of the target,
        // as the loop's start does at the first: from spot 0 to spot 1, 4.10 apart, rows run from
        // 1.18 to 3.07, eight in all.
        float turn = MathF.Atan2(along.X, along.Y) / Curve.Degree, length = (to - from).Length() - SpotRadius;
        for (float at = SpotRadius + .16f; at < length; at += .27f)
        {
            for (int side = -1; side <= 1; side++)
            {
                // A key for the hashes, not the colour field of the same name. Rows are 27 apart
                // and sides 7, so no two stones of a way share one, and the seed keeps the ways
                // apart.
                int stone = (int)(at * 100) + side * 7 + seed * 1000;
                // The outer stones are moved .08 back and forward along the way, so each row lies
                // slightly aslant, and each stone is shifted up to .03 sideways.
                Vector2 p = from + along * (at + .08f * side) + across * (side * .30f + .06f * (Noise.Hash(stone, 1) - .5f));
                terrain.Stone(shape, p.X, p.Y, turn + 16 * (Noise.Hash(stone, 2) - .5f), .125f, .115f, Colour.Hex("C8966C"), stone);
            }
        }
    }

    /// <summary>Hedges line the ways, and fill what lies between them with a grid.</summary>
    private static void Hedges(GeometryBuilder shape)
    {
        const float Beside = .98f, Piece = .62f;
        foreach (var (from, to) in ways)
        {
            Vector2 a = Spots[from], along = Vector2.Normalize(Spots[to] - a), across = new(-along.Y, along.X);
            // Here local x must run along the way, since that is the long side of a hedge. A
            // positive turn about y takes +x towards -z, hence the minus.
            float length = Vector2.Distance(a, Spots[to]), turn = -MathF.Atan2(along.Y, along.X) / Curve.Degree;
            for (float at = Piece / 2; at < length; at += Piece)
                foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                {
                    Vector2 middle = a + along * at + across * (side * Beside);
                    // Hedges on the eye's side are lower, so that one sees the way.
                    float height = across.Y * side > 0 ? .52f : .30f;
                    // A piece stands .98 from its own way and passes the .86 test there. It fails
                    // where another way comes closer, and this opens the hedge at forks. The
                    // margin around spots also clears the wider step at the end.
                    if (FromPath(middle.X, middle.Y) > Beside - .12f && FromSpot(middle) > SpotRadius + .42f && FromSight(middle) > 1.02f)
                        Hedge(shape, middle, turn, Piece / 2, .2f, height, from * 100 + (int)(at * 10) + side);
                }
        }
        for (int row = -4; row <= 4; row++)
        {
            for (int column = -15; column <= 15; column++)
            {
                // A crossing of the grid. Nothing is drawn on it; the two possible pieces start
                // here, one towards +x and one towards +z, each a full cell long.
                Vector2 at = new(column * Cell, row * Cell + .3f);
                // A grid with gaps reads as a maze: its posts always stand, the pieces between them sometimes.
                if (Noise.Hash(column, row, 5) < .68f) Fill(at + new Vector2(Cell / 2, 0), Cell / 2, .2f, column * 31 + row);
                if (Noise.Hash(column, row, 6) < .55f) Fill(at + new Vector2(0, Cell / 2), .2f, Cell / 2, column * 37 + row + 9);
            }
        }

        void Fill(Vector2 at, float halfWidth, float halfDepth, int seed)
        {
            // The piece is treated as a circle around its longer half, .575 here. Its middle must
            // therefore be about 1.8 from a spot, 1.58 from a sight and 1.65 from a way.
            float reach = MathF.Max(halfWidth, halfDepth);
            if (FromSpot(at) > SpotRadius + reach + .2f && FromSight(at) > 1 + reach && FromPath(at.X, at.Y) > 1.25f + reach * .7f)
                Hedge(shape, at, 0, halfWidth, halfDepth, .46f, seed);
        }
    }

    private static void Hedge(GeometryBuilder shape, Vector2 at, float turn, float halfWidth, float halfDepth, float height, int seed)
    {
        // Height is half the hedge's height, because Box wants half sizes: the top lies at height
        // * 2, so .46 gives a hedge about .92 high.
        height *= .92f + .16f * Noise.Hash(seed, 3);
        Vector3 tone = Vector3.Lerp(leaf, Colour.Hex("347C40"), Noise.Hash(seed, 4)), sunny = Vector3.Lerp(tone, Colour.Hex("D8E868"), .26f);
        shape.Push(terrain.At(at.X, at.Y), 0, turn, 0);
        // The box is .05 longer at each end than asked for, so neighbouring pieces along a way
        // overlap and close into one hedge.
        shape.Paint(sunny, tone * new Vector3(.34f, .44f, .56f)).Box(new(0, height, 0), new(halfWidth + .05f, height, halfDepth + .03f), .12f);
        // The flag stays on the builder and is meant for the leaves only. It has to go back to 0
        // before the roses, or they and later shapes would carry it too.
        shape.Flag = 30;
        for (int i = 0; i < 22; i++)
        {
            Vector3 p = new((Noise.Hash(i, seed, 1) * 2 - 1) * halfWidth, height * 2 * (.45f + .56f * Noise.Hash(i, seed, 2)), (Noise.Hash(i, seed, 3) * 2 - 1) * (halfDepth + .03f));
            // Leaves from three quarters of the height upwards are moved onto the top, the others
            // onto the -z face. The far side gets none, as the camera looks from -z.
            bool top = p.Y > height * 1.5f;
            Vector3 outward = Vector3.Normalize(new(p.X / (halfWidth * 3), top ? 1 : .25f, top ? -.2f : -1));
            Plants.Leaf(shape, top ? p with { Y = height * 2 } : p with { Z = -halfDepth - .04f }, outward, .075f, Vector3.Lerp(tone * .8f, sunny, Noise.Hash(i, seed, 4)), i);
        }
        shape.Flag = 0;
        if (seed % 5 == 0)
        {
            // Seed 35 gives 7 % 3 = 1, the second colour. Grid seeds can be negative, and C# keeps
            // the sign: -35 gives -1, which falls to the last colour.
            var rose = Colour.Hex((seed / 5 % 3) switch { 0 => "FF6C8C", 1 => "FFF0E0", _ => "FFC04C" });
            for (int i = 0; i < 5; i++)
                shape.Paint(rose, rose * .8f, 0, .1f).Ball(new((Noise.Hash(i, seed, 7) * 2 - 1) * halfWidth, height * (1.2f + .8f * Noise.Hash(i, seed, 8)), -halfDepth - .05f), .065f, 7, 5);
        }
        shape.Pop();
    }

    /// <summary>Woods on all sides, so that the map has no end.</summary>
    private static void Around(GeometryBuilder shape)
    {
        // Coarser ground than the garden's. It starts at z = 11 while the garden's reaches 12, so
        // the overlap leaves no gap between the two meshes.
        terrain.Lay(shape, -44, 11, 44, 40, 40);
        Vector3[] leaves = [Colour.Hex("7CC653"), Colour.Hex("A9D64E"), Colour.Hex("4FB56A"), Colour.Hex("F7A8BE"), Colour.Hex("8FD05A")];
        for (int i = 0; i < 74; i++)
        {
            // Every third plant goes into a narrow band on the camera's side, the rest into a
            // deeper one behind the garden. Those with z below 11 stand on ground that Garden
            // lays.
            float x = -23 + 46 * Noise.Hash(i, 61), z = i % 3 == 0 ? -6.4f - 2.4f * Noise.Hash(i, 62) : 6.4f + 9 * Noise.Hash(i, 63);
            if (i % 2 == 0) Plants.Tree(shape, terrain.At(x, z, -.2f), .85f + .4f * Noise.Hash(i, 64), leaves[i % 5], i + 90, 90);
            else Plants.Pine(shape, terrain.At(x, z, -.2f), .95f + .4f * Noise.Hash(i, 65), i);
        }
    }
}
