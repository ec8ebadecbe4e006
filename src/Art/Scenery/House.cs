/*
 * Draws one house into a GeometryBuilder that the caller owns. Build makes a short-lived House to
 * hold sizes and colours, pushes a transform for place and turn, then draws walls, roof, gables
 * and extras, so the parts share local coordinates with the front towards +z. Boxes take a middle
 * and half sizes. Paint stays in force on the builder until the next Paint, so the order of calls
 * within a method matters. Variation is drawn from the seed.
 */
using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>A gabled house: stone foot, plaster between timbers, tiled roof, lit windows with shutters and flowers.</summary>
internal sealed class House
{
    private const float Storey = 1.5f, Foot = .35f, Overhang = .10f;
    private static readonly Vector3 stone = Colour.Hex("B9B0B4");

    private readonly GeometryBuilder shape;
    private readonly int storeys, seed;
    /// <summary>
    /// When off, this also leaves out the foot stones, the braces, the beams on the sides and the
    /// strips and bars on the door.
    /// </summary>
    private readonly bool detailed;
    /// <summary>
    /// Width and depth are half sizes, while height is the full height of the walls. A size of 4 by
    /// 4 with two storeys gives 2, 2 and 2 * 1.5 + .35 = 3.35.
    /// </summary>
    private readonly float width, depth, height;
    private readonly Vector3 roof, plaster, timber;

    private House(GeometryBuilder shape, Vector2 size, int storeys, Vector3 roof, int seed, bool detailed)
    {
        (this.shape, this.storeys, this.roof, this.seed, this.detailed) = (shape, storeys, roof, seed, detailed);
        (width, depth, height) = (size.X / 2, size.Y / 2, storeys * Storey + Foot);
        plaster = Vector3.Lerp(Colour.Hex("FBEBCF"), Colour.Hex(Chance(1) < .5f ? "F6D9BC" : "EADFD8"), Chance(2));
        timber = Vector3.Lerp(Colour.Hex("8A5638"), Colour.Hex("6B4550"), Chance(3) * .7f);
    }

    /// <param name="detailed">Off for houses in the distance: fewer tiles, no dormer.</param>
    public static void Build(GeometryBuilder shape, Vector3 at, float turn, Vector2 size, int storeys, Vector3 roof, int seed, bool detailed = true)
    {
        var house = new House(shape, size, storeys, roof, seed, detailed);
        // The parts pop whatever they push, so the Pop at the end restores the caller's transform.
        // A Push left open in one part would displace everything drawn after it.
        shape.Push(at, 0, turn, 0);
        house.Walls();
        house.Tiles();
        house.Gables();
        if (house.Chance(5) < .75f) house.Chimney();
        if (detailed && house.Chance(6) < .6f) house.Dormer();
        shape.Pop();
    }

    /// <summary>
    /// Each k is a separate draw for this house. A new choice needs a k not yet used here, or it
    /// would go in step with another choice.
    /// </summary>
    private float Chance(int k) => Noise.Hash(seed, k, 21);

    private float RoofHeight => depth * 1.25f + .35f;

    private GeometryBuilder Timber() => shape.Paint(timber, timber * .7f);

    private void Walls()
    {
        // The foot reaches from -.05 to .45 and the first storey starts at .35, so the two overlap
        // and leave no gap.
        shape.Paint(stone, stone * .62f).Box(new(0, .2f, 0), new(width + .07f, .25f, depth + .07f), .05f);
        if (detailed) FootStones();
        for (int floor = 0; floor < storeys; floor++)
        {
            // Each floor stands out .10 further on all sides than the one below: a half width of 2
            // becomes 2.1 on floor 1. Roof and gables count storeys * Overhang, one step more than
            // the top floor.
            float y = Foot + floor * Storey, w = width + floor * Overhang, d = depth + floor * Overhang;
            shape.Paint(plaster, plaster * new Vector3(.86f, .78f, .78f)).Box(new(0, y + Storey / 2, 0), new(w, Storey / 2, d), .02f);
            Timber().Box(new(0, y + .04f, 0), new(w + .05f, .07f, d + .05f), .02f);
            // The lowest bit of corner picks left or right, and corner < 2 picks back or front,
            // which gives all four posts. They use the paint that Timber() has just set.
            for (int corner = 0; corner < 4; corner++) shape.Box(new((corner & 1) == 0 ? -w : w, y + Storey / 2, corner < 2 ? -d : d), new(.08f, Storey / 2, .08f), .02f);
            Front(floor, y, w, d);
            Sides(floor, y, w, d);
        }
    }

    private void Front(int floor, float y, float w, float d)
    {
        // A front 4 wide gets (int)(4 / 1.15) = 3 bays with middles at -1.33, 0 and 1.33. A very
        // narrow one still gets a bay, so the door always has a place.
        int bays = Math.Max(1, (int)(width * 2 / 1.15f));
        for (int i = 0; i < bays; i++)
        {
            float x = (i - (bays - 1) / 2f) * (width * 2 / bays), post = x - width / bays;
            // With an even number of bays the door stands right of the middle: of four bays it
            // takes index 2.
            if (floor == 0 && i == bays / 2) Door(x, d);
            else Windows.Build(shape, new(x, y + .82f, d), floor, seed + i + floor * 7, timber);
            // A post stands at the left edge of its bay. For the first bay that is the corner,
            // which already has one.
            if (i == 0) continue;
            Timber().Box(new(post, y + Storey / 2, d + .02f), new(.045f, Storey / 2, .04f), .015f);
        }
        if (!detailed || floor == 0) return;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) // braces in the outer corners
            Timber().Push(new Vector3(side * (w - .20f), y + .30f, d + .015f), 0, 0, side * 38).Box(default, new(.038f, .30f, .03f), .012f).Pop();
    }

    private void Sides(int floor, float y, float w, float d)
    {
        int bays = Math.Max(1, (int)(depth * 2 / 1.3f));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // After the quarter turn local z points out of the side wall. That is why w is now the
            // distance to the wall, and depth is what the bays divide.
            shape.Push(default, 0, side * 90, 0);
            for (int i = 0; i < bays; i++) Windows.Build(shape, new((i - (bays - 1) / 2f) * (depth * 2 / bays), y + .82f, w), floor, seed + 30 + i, timber);
            if (detailed) Timber().Box(new(0, y + Storey * .92f, w + .015f), new(d, .04f, .03f), .012f);
            shape.Pop();
        }
    }

    /// <summary>A row of rough blocks along the foot of the front.</summary>
    private void FootStones()
    {
        int count = (int)(width * 2 / .34f);
        for (int i = 0; i < count; i++)
        {
            // The vertex count before the box tells Vary where this block begins, so the blocks
            // drawn earlier are not varied again.
            int start = shape.VertexCount;
            float x = -width + (i + .5f) * width * 2 / count;
            shape.Paint(stone * 1.05f, stone * .66f).Box(new(x, .20f + .05f * Noise.Hash(i, seed), depth + .08f), new(width / count * .94f, .17f, .045f), .03f);
            shape.Vary(start, .2f, i + seed);
        }
    }

    private void Door(float x, float z)
    {
        Vector3 colour = Colour.Hex(Chance(9) < .5f ? "3F8C8C" : "B5563F");
        shape.Push(new Vector3(x, Foot, z));
        shape.Paint(stone * 1.05f, stone * .7f).Box(new(0, .52f, .02f), new(.38f, .62f, .07f), .03f).Box(new(0, -.22f, .22f), new(.48f, .12f, .22f), .03f);
        shape.Paint(colour, colour * .65f).Box(new(0, .48f, .06f), new(.29f, .56f, .05f), .02f);
        if (detailed)
        {
            shape.Paint(colour * .82f, colour * .55f);
            for (int i = -1; i <= 1; i++) shape.Box(new(i * .145f, .48f, .112f), new(.008f, .52f, .006f), .003f);
            shape.Paint(Colour.Hex("55506E"), gloss: .4f).Box(new(-.08f, .78f, .115f), new(.16f, .022f, .008f), .005f).Box(new(-.08f, .18f, .115f), new(.16f, .022f, .008f), .005f);
        }
        shape.Paint(Colour.Hex("F7C95C"), gloss: .8f).Ball(new(.19f, .45f, .13f), .035f, 8, 6);
        Timber().Push(new Vector3(0, 1.25f, .25f), 18, 0, 0).Box(default, new(.50f, .035f, .30f), .02f).Pop();
        shape.Pop();
    }

    /// <summary>Two slopes of overlapping rows, the ridge along x.</summary>
    private void Tiles()
    {
        // Half the length of the ridge, and the distance from the ridge out to the eaves. Both go
        // past the walls so that the roof overhangs.
        float reach = width + storeys * Overhang + .28f, eaves = depth + storeys * Overhang + .30f;
        int rows = detailed ? 7 : 4, columns = detailed ? Math.Max(4, (int)(reach * 2 / .36f)) : 1;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            for (int row = 0; row < rows; row++)
            {
                // A row runs 18% of its length under the next. Of seven rows the first covers 0 to
                // .169 and the second starts at .143; the last is cut off at the ridge.
                float from = row / (float)rows, to = MathF.Min((row + 1.18f) / rows, 1);
                Vector3 a = OnSlope(from), b = OnSlope(to);
                // Length is halved because Box wants half sizes, and the angle is turned into
                // degrees for Push.
                float length = (b - a).Length() / 2, slope = MathF.Atan2(b.Y - a.Y, MathF.Abs(b.Z - a.Z)) / Curve.Degree;
                bool shifted = detailed && row % 2 == 1;
                for (int i = 0; i < columns + (shifted ? 1 : 0); i++)
                {
                    (float x, float half) = Tile(i, columns, reach, shifted);
                    Vector3 colour = roof * (1 + (from - .5f) * .16f);
                    int start = shape.VertexCount;
                    shape.Paint(Colour.Lighter(colour, .10f), colour * new Vector3(.78f, .70f, .80f))
                        .Push(new Vector3(x, (a.Y + b.Y) / 2 + .03f, (a.Z + b.Z) / 2), side * slope, 0, 0)
                        .Box(new(0, .01f * Noise.Hash(i, row, seed), 0), new(half * .985f, .045f, length), .03f).Pop();
                    shape.Vary(start, .20f, seed * 97 + row * 31 + i + side);
                }
            }
            // From t = 0 at the eaves to t = 1 at the ridge. The exponent above 1 makes the slope
            // flatter below and steeper towards the top.
            Vector3 OnSlope(float t) => new(0, height - .12f + RoofHeight * MathF.Pow(t, 1.16f), eaves * (1 - t) * side);
        }
        shape.Paint(roof * .8f, roof * .6f).Box(new(0, height + RoofHeight - .06f, 0), new(reach + .04f, .09f, .11f), .05f);
    }

    /// <summary>Middle and half width of a tile; every other row begins and ends with half a one.</summary>
    private static (float X, float Half) Tile(int i, int columns, float reach, bool shifted)
    {
        // With reach 2 and four columns, plain rows have middles at -1.5, -.5, .5 and 1.5. Shifted
        // rows have five tiles at -1.75, -1, 0, 1 and 1.75, the outer two half as wide, so both
        // kinds end at -2 and 2.
        float half = reach / columns, x = -reach + half * (2 * i + 1);
        if (!shifted) return (x, half);
        x -= half;
        return i == 0 ? (x + half / 2, half / 2) : i == columns ? (x - half / 2, half / 2) : (x, half);
    }

    private void Gables()
    {
        float half = depth + storeys * Overhang;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            shape.Paint(plaster, plaster * .9f).Push(new Vector3(side * (width + storeys * Overhang - .12f), height - .1f, 0), 0, 90, 0)
                .Plate([new(-half, 0), new(half, 0), new(0, RoofHeight * .98f)], .06f, .02f);
            // The timbers are centred on the plaster and reach .10 to both sides of it, so the
            // same turn serves both ends. The Pop closes the Push made before the plaster.
            Timber().Box(new(0, RoofHeight * .45f, 0), new(.05f, RoofHeight * .45f, .10f), .02f).Box(new(0, RoofHeight * .32f, 0), new(depth * .66f, .05f, .10f), .02f).Pop();
        }
    }

    private void Chimney()
    {
        // The shaft must start below the tiles. With depth 2 and one storey its foot is 1.59 above
        // the walls, where the slope is at about 1.79.
        Vector3 at = new(width * .5f, height + RoofHeight * .75f, depth * .35f);
        shape.Paint(stone, stone * .7f).Box(at, new(.17f, .55f, .17f), .03f).Box(at + new Vector3(0, .56f, 0), new(.22f, .06f, .22f), .03f);
    }

    private void Dormer()
    {
        // The last term repeats the eaves distance from Tiles, so the dormer sits on the front
        // slope, 52% of the way out from the ridge. Change both together.
        shape.Push(new Vector3(-width * .25f, height + RoofHeight * .32f, (depth + storeys * Overhang + .30f) * .52f));
        shape.Paint(plaster, plaster * .85f).Box(default, new(.30f, .32f, .42f), .02f).Box(new(0, .38f, .36f), new(.16f, .14f, .05f), .02f);
        Windows.Build(shape, new(0, .02f, .42f), 1, seed + 3, timber, .7f);
        shape.Paint(roof * 1.05f, roof * .8f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) shape.Push(new Vector3(side * .20f, .46f, .02f), 0, 0, side * -42).Box(default, new(.31f, .04f, .54f), .025f).Pop();
        shape.Pop();
    }
}
