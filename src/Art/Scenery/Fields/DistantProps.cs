/*
 * Adds the props behind a fight to a GeometryBuilder that the caller hands over. Larger pieces
 * push a place, turn and size, set the paint, add balls, boxes or lathed bodies, and pop again.
 * Flat pieces write corners with Vertex and join them by counting on from the index the first one
 * returned, so the order of their corners matters. Cottage lays its front roof with Tiles, and Bed
 * fills itself with Blossom. Nothing is kept between calls, and variety comes from hashed seeds
 * and indices, so equal arguments build the same shape again.
 */
using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>What stands behind a fight in numbers. Seen from afar, it does with few triangles.</summary>
internal static class DistantProps
{
    /// <summary>
    /// The last of these is a factor, not a colour: multiplied onto a leaf's colour it leaves .5 of
    /// the red but .68 of the blue, so shade turns cooler as it darkens.
    /// </summary>
    private static readonly Vector3 bark = Colour.Hex("8B5E43"), sunlit = Colour.Hex("FFF0A0"), shade = new(.5f, .56f, .68f);

    /// <summary>About 3 high.</summary>
    /// <param name="isNear">Rounder, for those that are also seen from near.</param>
    public static void Tree(GeometryBuilder shape, Vector3 at, float size, Vector3 leaf, int seed, bool isNear = false)
    {
        shape.Push(at, 0, Noise.Hash(seed) * 360, 0, size).Paint(bark, bark * .6f).Lathe(6, 2, new(.17f, -.3f), new(.11f, 1.5f));
        // Set after the trunk and put back to 0 after the last clump, so that only leaves are
        // built with it.
        shape.Flag = 120;
        shape.Paint(leaf, leaf * shade * .9f).Ball(new(0, 2, 0), new Vector3(.95f, .9f, .95f), isNear ? 16 : 12, 7);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            shape.Ball(new(side * .6f, 1.55f, side * .2f), new Vector3(.62f, .55f, .62f), 9, 6);
        // The sun is behind the eye, on the left: there the clumps of leaves stand out.
        shape.Pop().Push(at, 0, 0, 0, size).Paint(Vector3.Lerp(leaf, sunlit, .42f), leaf);
        // These clumps are built in a second frame without the hashed turn, so they stay on the
        // side of negative Z however the tree itself is turned.
        foreach (var (x, y, z, half) in (ReadOnlySpan<(float, float, float, float)>)[(-.3f, 2.4f, -.42f, .56f), (.42f, 2.05f, -.56f, .46f), (-.62f, 1.7f, -.5f, .42f)])
            shape.Ball(new(x, y, z), new Vector3(half, half * .8f, half), isNear ? 16 : 13, isNear ? 8 : 7);
        shape.Flag = 0;
        shape.Pop();
    }

    /// <summary>A straight bar with a flat end, as thick there as it begins unless told otherwise.</summary>
    public static GeometryBuilder Pole(this GeometryBuilder shape, Vector3 from, Vector3 to, float radius, float? end = null)
    {
        var way = to - from;
        var axis = Vector3.Cross(Vector3.UnitY, way);
        // Rounding can push the quotient a little past 1, for which Acos gives no number; hence
        // the clamp.
        float length = way.Length(), turn = MathF.Acos(Math.Clamp(way.Y / length, -1, 1));
        // A pole that goes straight up has no axis to turn about, and normalizing a zero vector
        // would spoil the matrix, so it keeps the upright position it is lathed in.
        var turned = axis.LengthSquared() < 1e-8f ? Matrix4x4.Identity : Matrix4x4.CreateFromAxisAngle(Vector3.Normalize(axis), turn);
        // The turn comes before the move, so the pole swings about its own foot and that foot
        // lands on the starting point. The last point of the outline, at radius 0, closes the end.
        return shape.Push(turned * Matrix4x4.CreateTranslation(from))
            .Lathe(Vista.Straight, radius > .08f ? 8 : 5, 2, new(radius, 0), new(end ?? radius, length), new(0, length)).Pop();
    }

    /// <summary>A half-timbered house, about 2.6 high and 3 wide, that shows its gable side to the fight.</summary>
    public static void Cottage(GeometryBuilder shape, Vector3 at, float turn, float size, Vector3 wall, Vector3 roof)
    {
        Vector3 timber = bark * .82f, tile = Colour.Lighter(roof, .12f);
        // Before the turn, door and windows look towards negative Z and the two gables close the
        // ends in X.
        shape.Push(at, 0, turn, 0, size).Paint(wall, wall * new Vector3(.84f, .78f, .8f)).Box(new(0, .7f, 0), new(1.4f, .7f, .9f));
        shape.Paint("B0A4A8", "7C7484").Box(new(0, .12f, 0), new(1.46f, .14f, .96f));
        shape.Paint(timber, timber * .7f).Box(new(0, 1.36f, -.9f), new(1.46f, .07f, .06f));
        // Posts stand at -1.4, -.7, 0, .7 and 1.4. The three windows and the door at -.35 sit in
        // the middles of the four gaps, so these numbers must change together.
        for (int i = 0; i < 5; i++) shape.Box(new(i * .7f - 1.4f, .74f, -.9f), new(.06f, .62f, .05f));
        foreach (float x in (ReadOnlySpan<float>)[-1.05f, .35f, 1.05f])
            shape.Paint(timber * 1.2f, timber).Box(new(x, .86f, -.92f), new(.22f, .26f, .05f)).Paint("FFF0B0", "FFC868", 0, .55f).Box(new(x, .86f, -.96f), new(.16f, .2f, .03f));
        shape.Paint("4C8C84", "30605C").Box(new(-.35f, .5f, -.94f), new(.22f, .46f, .05f));
        // Rows of tiles, each over the one below it.
        for (int row = 0; row < 4; row++)
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                shape.Paint(row % 2 == 0 ? tile : roof, roof * .66f).Push(new Vector3(0, 1.45f + row * .3f, side * (1.02f - row * .26f)), side * 48, 0, 0)
                    .Box(default, new(1.72f - row * .04f, .05f, .24f)).Pop();
        // Only the slope towards negative Z gets single tiles. Place and tilt repeat those of the
        // boards above for side -1, so the tiles lie right on them.
        for (int row = 0; row < 4; row++)
        {
            shape.Push(new Vector3(0, 1.45f + row * .3f, row * .26f - 1.02f), -48, 0, 0);
            Tiles(shape, 1.72f - row * .04f, 9, row, tile, roof);
            shape.Pop();
        }
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            shape.Paint(wall * .95f, wall * .8f).Push(new Vector3(side * 1.36f, 1.38f, 0), 0, 90, 0).Plate([new(-.9f, 0), new(.9f, 0), new(0, 1.05f)], .04f, .01f).Pop();
        shape.Paint("B89CA0", "7C6878").Box(new(.8f, 2.3f, .25f), new(.16f, .45f, .16f)).Pop();
    }

    /// <summary>Single tiles on a row of a roof, each in the shade of the one above it. A flat face is enough for what is seen from
    /// afar.</summary>
    public static void Tiles(GeometryBuilder shape, float half, int count, int row, Vector3 light, Vector3 dark)
    {
        // The boards beneath are .05 thick to each side, so .072 keeps the tiles just clear of
        // them, and the lower edge hangs .035 over the board's.
        const float Over = .072f, Low = -.275f, High = .22f, Joint = .014f;
        float width = 2 * half / count, shifted = row % 2 * .5f;
        // One step more than there are tiles, because odd rows start half a tile further left and
        // need a cut piece at both ends. In even rows the last step begins at the right end, comes
        // out at -.028 wide and is skipped below.
        for (int i = 0; i <= count; i++)
        {
            // Cuts the tile to the row and takes a joint from both sides, so neighbours lie .028
            // apart.
            float start = (i - shifted) * width - half, from = MathF.Max(-half, start) + Joint, to = MathF.Min(half, start + width) - Joint;
            if (to - from < .04f) continue;
            var tone = Vector3.Lerp(dark, light, Noise.Hash(i, row, 3)) * (.94f + .16f * Noise.Hash(i, row, 4));
            int first = shape.Vertex(new(from, Over, Low), Vector3.UnitY, tone * 1.06f);
            // The upper edge is darker, as it lies under the row above.
            shape.Vertex(new(from, Over, High), Vector3.UnitY, tone * .66f);
            shape.Vertex(new(to, Over, High), Vector3.UnitY, tone * .66f);
            shape.Vertex(new(to, Over, Low), Vector3.UnitY, tone * 1.06f);
            shape.Triangle(first, first + 1, first + 2);
            shape.Triangle(first, first + 2, first + 3);
        }
    }

    /// <summary>Small flags on a rope that hangs a little, each of two triangles.</summary>
    public static void Pennants(GeometryBuilder shape, Vector3 from, Vector3 to, int flags, float sag = .5f)
    {
        ReadOnlySpan<string> cloths = ["F2685C", "FFD05A", "58B9A8", "FFF4DC", "A88AE8"];
        // A flag takes at most .8 of its piece of rope: with pieces of .5 its half width is .2,
        // with pieces of .25 only .1. The ends must differ, or there is no direction to normalize.
        Vector3 half = Vector3.Normalize(to - from) * MathF.Min(.2f, Vector3.Distance(from, to) / flags * .4f), cord = new(0, .025f, 0);
        shape.Flag = 90;
        for (int i = 0; i < flags; i++)
        {
            Vector3 knot = On(i / (float)flags), next = On((i + 1f) / flags), at = (knot + next) / 2;
            Face(knot, next, next - cord, bark);
            Face(knot, next - cord, knot - cord, bark);
            Face(at - half, at + half, at - new Vector3(0, .42f, 0), Colour.Hex(cloths[i % cloths.Length]));
        }
        shape.Flag = 0;

        // A parabola that is 0 at both ends and hangs by the full sag in the middle; a quarter of
        // the way along it hangs by three quarters of that.
        Vector3 On(float t) => Vector3.Lerp(from, to, t) - new Vector3(0, 4 * sag * t * (1 - t), 0);

        void Face(Vector3 a, Vector3 b, Vector3 c, Vector3 colour)
        {
            int first = shape.Vertex(a, -Vector3.UnitZ, colour);
            shape.Vertex(b, -Vector3.UnitZ, colour);
            shape.Vertex(c, -Vector3.UnitZ, colour * .82f);
            shape.Triangle(first, first + 1, first + 2);
            // The same corners the other way round, so that cloth and rope can be seen from both
            // sides.
            shape.Triangle(first, first + 2, first + 1);
        }
    }

    /// <summary>A mound of leaves full of flowers that look towards the fight; its middle lies on the spot.</summary>
    public static void Bed(GeometryBuilder shape, Vector3 at, float halfWidth, Vector3 leaf, ReadOnlySpan<Vector3> petals, int seed, int flowers = 20)
    {
        shape.Push(at).Paint(leaf, leaf * new Vector3(.4f, .48f, .56f));
        for (int i = 0; i < 3; i++)
            shape.Ball(new((i - 1) * halfWidth * .62f, .06f, .05f * Noise.Hash(seed, i)), new Vector3(halfWidth * .46f, .27f + .14f * Noise.Hash(seed, i, 1), .4f), 10, 5);
        for (int i = 0; i < flowers; i++)
        {
            float x = (Noise.Hash(seed, i, 2) * 2 - 1) * halfWidth, up = Noise.Hash(seed, i, 3);
            // Flowers that sit higher also sit further back, so they don't hide the lower ones.
            // Towards the ends of the bed their rise shrinks to half, as the mound gets lower.
            var head = new Vector3(x, .16f + .42f * up * (1 - .5f * MathF.Abs(x) / halfWidth), -.40f + .34f * up);
            // The 20 keeps the index from going negative as long as the bed's half width is at
            // most 10. There must be at least one petal colour, as their number is the divisor.
            Blossom(shape, head, .085f + .05f * Noise.Hash(seed, i, 4), petals[(i + (int)(x * 2 + 20)) % petals.Length]);
        }
        shape.Pop();
    }

    /// <summary>With five petals, turned up and towards the fight.</summary>
    public static void Blossom(GeometryBuilder shape, Vector3 at, float size, Vector3 colour)
    {
        var facing = Vector3.Normalize(new Vector3(0, .8f, -.6f));
        int middle = shape.Vertex(at + facing * (size * .3f), facing, Vector3.Lerp(colour, Colour.Hex("FFE070"), .75f));
        for (int i = 0; i < 10; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 10);
            // Ten corners in turns far out and close in make five petals. They lie in the plane
            // square to the facing, with only the middle raised.
            float far = size * (i % 2 == 0 ? 1.1f : .66f);
            shape.Vertex(at + far * new Vector3(sin, cos * .6f, cos * .8f), facing, i % 2 == 0 ? colour : colour * .86f);
        }
        for (int i = 0; i < 10; i++) shape.Triangle(middle, middle + 1 + i, middle + 1 + (i + 1) % 10);
    }

    /// <summary>Long leaves before the light, for a battlefield's frame.</summary>
    public static void Foreground(GeometryBuilder shape, Vector3 leaf)
    {
        Vector3 dark = leaf * new Vector3(.20f, .30f, .34f), lit = leaf * new Vector3(.42f, .56f, .50f);
        for (int i = 0; i < 24; i++)
        {
            // The further a leaf's foot is from 0, the lower it ends and the more it leans that
            // way: a foot at .02 reaches at least .6, one at .32 at most .46.
            float foot = .02f + .30f * Noise.Hash(i, 1), high = .74f - .9f * foot - .12f * Noise.Hash(i, 2), lean = (foot - .10f) * .7f + .12f * (Noise.Hash(i, 3) - .5f);
            // The middle is pushed against the lean, which bends the leaf.
            Vector2 root = new(foot - .06f, .1f), tip = new(foot + lean, high), middle = Vector2.Lerp(root, tip, .58f) + new Vector2(-lean * .3f, .03f);
            var across = Vector2.Normalize(new(tip.Y - root.Y, root.X - tip.X)) * (.034f + .022f * Noise.Hash(i, 4));
            var colour = Vector3.Lerp(dark, lit, Noise.Hash(i, 5));
            int a = Corner(root, dark), b = Corner(middle - across, colour * .8f), c = Corner(tip, colour * 1.25f), d = Corner(middle + across, colour * 1.12f);
            // Both triangles share the line from root to tip, and the darker corner on one side
            // makes it look like a fold.
            shape.Triangle(a, b, c);
            shape.Triangle(a, c, d);
        }
        int Corner(Vector2 at, Vector3 colour) => shape.Vertex(new(at, 0), -Vector3.UnitZ, colour);
    }

    public static void Hill(GeometryBuilder shape, Vector3 at, Vector3 half, Vector3 top, Vector3 foot) =>
        shape.Paint(top, foot).Ball(at, half, 20, 8);

    /// <summary>A flat stone with six sides.</summary>
    public static void Comb(GeometryBuilder shape, Vector2 at, float radius, float height, Vector3 colour)
    {
        // The middle comes first, then for each corner a top and a foot vertex: thirteen in all,
        // which the indices below rely on.
        int middle = shape.Vertex(new(at.X, height, at.Y), Vector3.UnitY, colour);
        for (int i = 0; i < 6; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 6);
            var outward = new Vector3(sin, 0, cos);
            shape.Vertex(new Vector3(at.X, height, at.Y) + outward * (radius * .96f), Vector3.UnitY + outward * .2f, colour);
            shape.Vertex(new Vector3(at.X, -.02f, at.Y) + outward * radius, Vector3.UnitY + outward, colour * .5f);
        }
        for (int i = 0; i < 6; i++)
        {
            // Tops lie two apart, and the remainder leads the sixth side back to the first corner.
            int a = middle + 1 + i * 2, b = middle + 1 + (i + 1) % 6 * 2;
            shape.Triangle(middle, a, b);
            shape.Triangle(a, a + 1, b + 1);
            shape.Triangle(a, b + 1, b);
        }
    }

    /// <summary>A fir under snow, about 3 high.</summary>
    public static void Fir(GeometryBuilder shape, Vector3 at, float size, Vector3 needles, Vector3 snow)
    {
        shape.Push(at, 0, at.X * 50, 0, size);
        for (int i = 0; i < 3; i++)
        {
            // Each cone starts .45 below the tip of the one under it: the first ends at 1.75, the
            // second begins at 1.3.
            float radius = 1.05f - i * .28f, low = .5f + i * .8f;
            shape
                .Paint(Vector3.Lerp(needles, snow, .75f), needles * shade)
                .Lathe(Vista.Straight, 10, 2, new(radius, low), new(0, low + 1.25f));
        }
        shape.Pop();
    }

    /// <summary>Places of a comb around the origin, ring by ring.</summary>
    public static IEnumerable<Vector2> Combs(int rings, float width)
    {
        // The limits of the inner loop keep q + r within the rings too, which cuts the slanted
        // grid to a hexagon: 7 places for one ring, 19 for two. They come line by line, so the
        // origin is the middle one, not the first.
        for (int q = -rings; q <= rings; q++)
            for (int r = Math.Max(-rings, -q - rings); r <= Math.Min(rings, rings - q); r++)
                yield return new(width * (q + r / 2f), width * r * .866f);
    }
}
