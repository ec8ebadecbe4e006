/*
 * Builds the wall of flat bays that curves around the hall, lights it, and makes the open book
 * with its flying pages. Build sets seven bays on a circle around the origin, each in a frame that
 * Inside opens and a Pop closes, with pillars at the joints. Shine recolours vertices and
 * LightFloor tints a floor, so both must come after the geometry they work on. Flat faces of wall,
 * glass and pages go through Four, which sees to their winding.
 */
using System.Numerics;
using Art.Meshes;
using Art.Painting;

namespace Art.Scenery;

/// <summary>The wall around the heroes' dais: a great window of coloured glass, and niches with books, banners and candles beside it.</summary>
internal static class HeroHall
{
    /// <summary>
    /// Distance runs from the origin to the middle of a bay, Ground is the height at which the bays
    /// stand, and Height is measured up from there.
    /// </summary>
    private const float Distance = 8, Ground = -.36f, Height = 5.4f;

    private static readonly Vector3 gold = Colour.Hex("F2C25A"), bronze = Colour.Hex("A8703C"), flame = Colour.Hex("FFC46A");

    /// <summary>Half widths of a wall and of its arch, and where the arch begins to bend.</summary>
    private readonly record struct Bay(float Half, float Arch, float Spring);

    /// <summary>
    /// Half must exceed Arch, for the difference is the pier beside the opening: .58 and .62 here.
    /// Spring + Arch is the top of the opening, 3.34 and 3.23, and has to stay below Height.
    /// </summary>
    private static readonly Bay great = new(2.3f, 1.72f, 1.62f), small = new(1.9f, 1.28f, 1.95f);

    public static void Build(GeometryBuilder shape, in HallHues hues)
    {
        // Half the angle that a bay takes up on the circle, in degrees: about 16.0 for the great
        // one and 13.4 for a small one. On either side the small bays are then centred near 29.4,
        // 56.1 and 82.8 degrees, and the pillars cover the joints near 16.0, 42.8 and 69.5.
        float half = MathF.Atan(great.Half / Distance) / Curve.Degree, step = MathF.Atan(small.Half / Distance) / Curve.Degree;
        Inside(shape, 0);
        Wall(shape, great, hues);
        Rose(shape, great, hues);
        shape.Pop();
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            for (int i = 0; i < 3; i++)
            {
                Inside(shape, side * (half + step * (1 + i * 2)));
                Wall(shape, small, hues);
                // The middle one of three side bays has glass, and its neighbours have books. The
                // seed mixes side and number, so that the four shelves get different ones.
                if (i == 1) Lancet(shape, small, hues);
                else Books(shape, small, hues, side * 7 + i * 31);
                shape.Pop();
                // After the Pop, since Pillar opens a frame of its own and would otherwise be
                // placed from within the bay.
                Pillar(shape, side * (half + step * i * 2), hues);
            }
            Candles(shape, new(side * 2.75f, Ground, 3.7f));
        }
    }

    /// <summary>What the candles and the sky behind the glass make of the stone: warm near the ones, dim high above and far aside.</summary>
    public static void Shine(Span<Vertex> vertices, in HallHues hues)
    {
        // Dim is how much the stone loses high up, and glow is how strongly the candles tell. By
        // night the top keeps 58 percent and the candles count in full; by day it keeps 78 percent
        // and they count .62.
        var (dim, glow) = hues.IsDay ? (.22f, .62f) : (.42f, 1);
        // Points near the candle stands and near the flames on the two inner pairs of pillars.
        // They are plain numbers, so they don't follow when those are moved.
        ReadOnlySpan<Vector3> lamps = [new(-2.75f, 1.5f, 3.6f), new(2.75f, 1.5f, 3.6f), new(-2.1f, 1.5f, 6.9f), new(2.1f, 1.5f, 6.9f), new(-5.2f, 1.5f, 5.1f), new(5.2f, 1.5f, 5.1f)];
        foreach (ref Vertex v in vertices)
        {
            // Leaves out what shines by itself. Glow is counted in 255ths, so glass at .66 or .72
            // and candle wax at .25, about 64, keep their colours.
            if (v.Glow > 60) continue;
            float warm = 0, high = Curve.Smooth(1.2f, 5, v.Position.Y);
            foreach (var lamp in lamps)
            {
                var way = lamp - v.Position;
                float far = way.LengthSquared();
                // Nearness alone gives .45, and facing the lamp adds up to .55. It fades with the
                // square of the distance: 1 / 2.3 at a distance of 1, 1 / 12.7 at 3. The .01
                // prevents a division by zero for a vertex at the lamp itself.
                warm += (.45f + .55f * MathF.Max(0, Vector3.Dot(v.Normal, way) / MathF.Sqrt(far + .01f))) / (1 + far * 1.3f);
            }
            var colour = Colour.Unpack(v.Colour) * (1 - dim * high);
            // The sum is capped at 1.1 so that stone close to several lamps doesn't burn out: by
            // night red grows at most 2.16 times and blue 1.24 times, which makes the light warm.
            v.Colour = Colour.Pack(colour * (Vector3.One + new Vector3(1.05f, .62f, .22f) * MathF.Min(warm, 1.1f) * glow));
        }
    }

    /// <summary>The sun throws the great window across the floor and the dais, pane by pane.</summary>
    public static void LightFloor(GeometryBuilder floor, in HallHues hues)
    {
        const int Segments = 8;
        const float Lead = .035f, Sill = .7f, Foot = 2.7f, Longer = 1.5f, Aslant = -.28f;
        // A simpler pattern than that of Rose, two rings of eight panes against three of twelve,
        // but bounded by the same arch. A change to the window's panes has to be carried over here
        // by hand.
        ReadOnlySpan<float> rings = [.12f, .82f, great.Arch];
        for (int ring = 0; ring < 2; ring++)
            for (int i = 0; i < Segments; i++)
            {
                // Dividing the lead's width by the radius turns it into an angle, so the gap
                // between neighbours is as wide at the outer rim as the gap between rings.
                float inner = rings[ring] + Lead, outer = rings[ring + 1] - Lead, gap = Lead / outer;
                float from = i * MathF.PI / Segments + gap, to = (i + 1) * MathF.PI / Segments - gap;
                Pane(Round(from, inner), Round(from, outer), Round(to, outer), Round(to, inner), Glass(hues, ring + 1, i));
            }
        ReadOnlySpan<float> columns = [-great.Arch, -.82f, 0, .82f, great.Arch];
        // Towards the sill it fades, so that it has no straight end.
        const int Rows = 6;
        float row = (great.Spring - Lead - Sill) / Rows;
        for (int column = 0; column < 4; column++)
            for (int i = 0; i < Rows; i++)
            {
                float low = Sill + i * row, left = columns[column] + Lead, right = columns[column + 1] - Lead;
                // Strength grows from 1/12 in the lowest row to 11/12 in the highest. The two
                // outer columns take the rim's glass.
                Pane(new(left, low), new(right, low), new(right, low + row), new(left, low + row), Glass(hues, column is 0 or 3 ? 2 : 1, column), (i + .5f) / Rows);
            }

        void Pane(Vector2 a, Vector2 b, Vector2 c, Vector2 d, Vector3 glass, float strength = 1)
        {
            // Half of it is the glass, half the warm sun.
            var tint = new Vector3(.92f, .80f, .58f) + glass / MathF.Max(glass.X, MathF.Max(glass.Y, glass.Z)) * .56f;
            // The four corners are laid on the floor one by one, so the pane is slanted as a
            // whole. A low strength draws the tint towards 1, which is no colour at all.
            floor.Tint([Fall(a), Fall(b), Fall(c), Fall(d)], Vector3.Lerp(Vector3.One, tint, strength), -1);
        }

        // Angle 0 is the right end of the arch and half a turn the left, both at the height where
        // the bend begins.
        static Vector2 Round(float angle, float radius) => new(MathF.Cos(angle) * radius, great.Spring + MathF.Sin(angle) * radius);

        // What is high in the window falls farthest into the hall.
        static Vector2 Fall(Vector2 glass) => new(glass.X + (glass.Y - great.Spring) * Aslant, Foot - (glass.Y - Sill) * Longer);
    }

    /// <summary>Whatever follows stands on the ground at the wall, its front towards the dais and to negative z.</summary>
    private static void Inside(GeometryBuilder shape, float angle)
    {
        (float sin, float cos) = MathF.SinCos(angle * Curve.Degree);
        // Leaves its push open, and the caller must pop it. Angle 0 stands at z 8, and an angle of
        // 90 would stand at x 8.
        shape.Push(new Vector3(sin * Distance, Ground, cos * Distance), 0, angle, 0);
    }

    /// <summary>
    /// Expects the frame from Inside: the face lies at z 0, the opening goes back to Depth, and a
    /// slab behind closes it. Rose, Lancet and Books then fill the opening.
    /// </summary>
    private static void Wall(GeometryBuilder shape, Bay bay, in HallHues hues)
    {
        const int Steps = 14;
        const float Depth = .75f;
        Vector3 stone = hues.Stone(.41f), shade = hues.Stone(.27f);
        shape.Paint(stone);
        // Beside the opening, and above it up to the ceiling.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // Ten strips of .54 rather than one tall face, because Shine colours by vertex and
            // needs points at several heights. Min and Max put the left edge first on both sides.
            for (int i = 0; i < 10; i++)
                Facing(shape, new(MathF.Min(side * bay.Half, side * bay.Arch), i * Height / 10), new(MathF.Max(side * bay.Half, side * bay.Arch), (i + 1) * Height / 10), 0, stone);
        }
        for (int i = 0; i < Steps; i++)
        {
            // The bend is cut into 14 steps, and over each of them three faces climb from the arch
            // to the ceiling.
            Vector2 from = Bend(bay, i / (float)Steps), to = Bend(bay, (i + 1f) / Steps);
            for (int up = 0; up < 3; up++)
                Four(shape, At(to, up), At(from, up), At(from, up + 1), At(to, up + 1), -Vector3.UnitZ, stone);
            // The inner side of the arch.
            Vector2 inward = Vector2.Normalize(new Vector2(0, bay.Spring) - (from + to) / 2);
            // The normal points to the centre of the bend, so the underside of the arch is lit as
            // a hollow.
            Four(shape, new(from, 0), new(to, 0), new(to, Depth), new(from, Depth), new(inward, 0), shade);
        }
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            for (int i = 0; i < 4; i++)
            {
                // Below the bend the sides are straight, so the normal points straight across the
                // opening.
                float low = i * bay.Spring / 4, high = (i + 1) * bay.Spring / 4, x = side * bay.Arch;
                Four(shape, new(x, low, 0), new(x, high, 0), new(x, high, Depth), new(x, low, Depth), new(-side, 0, 0), shade);
            }
        shape.Paint(shade, shade * .8f).Box(new(0, 2.6f, Depth + .1f), new(bay.Half, 2.6f, .1f), .01f);

        Vector3 pale = hues.Stone(.55f), dark = hues.Stone(.38f);
        shape.Paint(pale, dark).Tube(8, 30, Path(bay, .10f), [.13f, .13f], 1, .8f);
        shape.Paint(gold, bronze, .55f).Tube(6, 30, Path(bay, .0f), [.035f, .035f]);
        shape.Paint(pale, dark).Push(new Vector3(0, bay.Spring + bay.Arch + .10f, -.08f)).Box(default, new(.17f, .24f, .14f), .04f, new(1.25f, 1)).Pop();
        shape.Paint(gold, bronze, .6f).Push(new Vector3(0, bay.Spring + bay.Arch + .12f, -.24f)).Plate(Outline.Spark(.15f), .02f, .02f, .02f).Pop();
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // Middle and half width of the pier between opening and edge, for the great bay 2.01
            // and .29; foot and capital are fitted to them.
            float middle = side * (bay.Half + bay.Arch) / 2, half = (bay.Half - bay.Arch) / 2;
            shape.Paint(pale, dark).Box(new(middle, .2f, -.06f), new(half, .2f, .1f), .03f).Box(new(middle, bay.Spring, -.04f), new(half, .06f, .08f), .02f);
        }

        // Goes from the bend at 0 to the ceiling at 3, so the strips shrink towards the crown and
        // all end at one height.
        Vector3 At(Vector2 arch, int up) => new(arch.X, float.Lerp(arch.Y, Height, up / 3f), 0);
    }

    /// <summary>A point on the bend of an arch, from its right end to its left.</summary>
    private static Vector2 Bend(Bay bay, float share)
    {
        (float sin, float cos) = MathF.SinCos(share * MathF.PI);
        return new(cos * bay.Arch, bay.Spring + sin * bay.Arch);
    }

    /// <summary>
    /// Thirteen points for a moulding: two up the right side, nine around the bend and two down the
    /// left, mirrored from the first. A larger outside widens the arch but keeps its centre, so the
    /// bands run side by side.
    /// </summary>
    private static Vector3[] Path(Bay bay, float outside)
    {
        var wider = bay with { Arch = bay.Arch + outside };
        var path = new Vector3[13];
        path[0] = new(wider.Arch, 0, -.05f);
        path[1] = new(wider.Arch, bay.Spring * .55f, -.05f);
        for (int i = 0; i <= 8; i++) path[i + 2] = new(Bend(wider, i / 8f), -.05f);
        path[11] = path[1] with { X = -wider.Arch };
        path[12] = path[0] with { X = -wider.Arch };
        return path;
    }

    /// <summary>Glass in rings around a star, and tall panes below.</summary>
    private static void Rose(GeometryBuilder shape, Bay bay, in HallHues hues)
    {
        const float Z = .34f, Lead = .022f, Sill = .62f;
        const int Segments = 12;
        shape.Paint(hues.Stone(.2f)).Push(new Vector3(0, 1.9f, Z + .1f)).Box(default, new(bay.Arch + .1f, 1.9f, .05f), .01f).Pop();
        ReadOnlySpan<float> rings = [.40f, .82f, 1.28f, bay.Arch];
        for (int ring = 0; ring < 3; ring++)
            for (int i = 0; i < Segments; i++)
            {
                // The panes stop short of their cells on all sides, and the dark slab behind shows
                // through as lead.
                float inner = rings[ring] + Lead, outer = rings[ring + 1] - Lead, gap = Lead / outer;
                float from = i * MathF.PI / Segments + gap, to = (i + 1) * MathF.PI / Segments - gap;
                // The glass colours go straight to Four; this paint is there for the glow, which
                // it sets to .72.
                shape.Paint(Vector3.One, null, 0, .72f);
                Vector3 near = Glass(hues, ring, i), far = near * .82f;
                // Each pane is halved so that its curved edges follow the ring more closely.
                for (int part = 0; part < 2; part++)
                {
                    float a = float.Lerp(from, to, part / 2f), b = float.Lerp(from, to, (part + 1) / 2f);
                    Four(shape, Round(a, inner), Round(b, inner), Round(b, outer), Round(a, outer), -Vector3.UnitZ, near, far);
                }
            }
        shape.Paint(Colour.Hex("FFE9B0") * .8f, Colour.Hex("F0B860") * .8f, 0, .72f).Push(new Vector3(0, bay.Spring, Z)).Plate(Outline.Star(8, .39f, .22f), .02f, .02f, .02f).Pop();

        // Columns break at the radii of the rings, so the tall panes carry the rings on downwards.
        ReadOnlySpan<float> columns = [-bay.Arch, -1.28f, -.82f, -.40f, .40f, .82f, 1.28f, bay.Arch];
        for (int column = 0; column < 7; column++)
            for (int row = 0; row < 3; row++)
            {
                float low = float.Lerp(Sill, bay.Spring, row / 3f) + Lead, high = float.Lerp(Sill, bay.Spring, (row + 1) / 3f) - Lead;
                shape.Paint(Vector3.One, null, 0, .72f);
                // Columns 0 to 6 give 2, 1, 0, -1, 0, 1, 2. The one in the middle lies under the
                // star, where there is no ring, and is raised to 0 in the next step.
                int ring = Math.Abs(column - 3) - 1;
                Vector3 glass = Glass(hues, Math.Max(ring, 0), row + column);
                // Brightness climbs with height, and the top of a row meets the bottom of the
                // next: .66 to .75, .75 to .84, .84 to .93.
                Four(shape, new(columns[column] + Lead, low, Z), new(columns[column + 1] - Lead, low, Z), new(columns[column + 1] - Lead, high, Z),
                    new(columns[column] + Lead, high, Z), -Vector3.UnitZ, glass * (.66f + row * .09f), glass * (.75f + row * .09f));
            }
        shape.Paint(hues.Stone(.58f), hues.Stone(.42f)).Box(new(0, Sill - .08f, .1f), new(bay.Arch, .09f, .26f), .03f);
        shape.Paint(hues.Stone(.44f), hues.Stone(.33f)).Box(new(0, Sill / 2 - .08f, .2f), new(bay.Arch, Sill / 2 - .04f, .2f), .02f);
        for (int i = -1; i <= 1; i++) shape.Paint(hues.Stone(.50f), hues.Stone(.38f)).Box(new(i * 1.1f, .26f, -.01f), new(.44f, .15f, .03f), .02f);
        // Stone between the panes.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            shape.Paint(hues.Stone(.55f), hues.Stone(.42f)).Box(new(side * .82f, (Sill + bay.Spring) / 2, Z - .06f), new(.045f, (bay.Spring - Sill) / 2, .06f), .02f);
        // Still in the stone paint of the mullions above; the gold begins after it.
        shape.Box(new(0, bay.Spring, Z - .03f), new(bay.Arch, .035f, .05f), .02f);
        shape.Paint(gold, bronze, .5f);
        foreach (float radius in (ReadOnlySpan<float>)[.40f, 1.28f])
        {
            var bend = new Vector3[9];
            // Moved .03 towards the hall, so the tubes lie before the glass and not within it.
            for (int i = 0; i < 9; i++) bend[i] = Round(i * MathF.PI / 8, radius) - new Vector3(0, 0, .03f);
            shape.Tube(5, 20, bend, [.028f, .028f]);
        }

        Vector3 Round(float angle, float radius) => new(MathF.Cos(angle) * radius, bay.Spring + MathF.Sin(angle) * radius, Z);
    }

    /// <summary>Pale in the middle, and in the hall's own colour at the rim.</summary>
    private static Vector3 Glass(in HallHues hues, int ring, int number)
    {
        // Depends on number and ring, so neighbouring panes differ a little in lightness, and day
        // lifts them all by .10. Rings other than 0 and 1 fall into the last case, where one pane
        // in three has the hue of the cloth.
        float chance = .04f * (Noise.Hash(number, ring, 5) - .5f) + (hues.IsDay ? .10f : 0);
        return ring switch
        {
            0 => Colour.Perceptual(.66f + chance, .085f, hues.Night - 10),
            1 => Colour.Perceptual((number % 2 == 0 ? .56f : .50f) + chance, .11f, hues.Night + (number % 2 == 0 ? 0 : 22)),
            _ => number % 3 == 0 ? Colour.Perceptual(.50f + chance, .12f, hues.Cloth) : Colour.Perceptual(.40f + chance, .11f, hues.Night + 14),
        };
    }

    private static void Lancet(GeometryBuilder shape, Bay bay, in HallHues hues)
    {
        const float Z = .34f;
        const int Rows = 9, Columns = 4;
        shape.Paint(hues.Stone(.2f)).Box(new(0, 2, Z + .1f), new(bay.Arch + .1f, 2, .05f), .01f);
        for (int row = 0; row < Rows; row++)
            for (int column = 0; column < Columns; column++)
            {
                // Rows are .29 apart and .27 high, which leaves .02 of lead. The last reaches
                // 3.29, above the arch's top at 3.23, so that no gap is left under the crown.
                float low = .7f + row * .29f, high = low + .27f;
                shape.Paint(Vector3.One, null, 0, .66f);
                Vector3 glass = Glass(hues, column is 0 or 3 ? 2 : 1, row + column) * (.72f + row * .03f);
                Four(shape, Pane(column, low), Pane(column + 1, low), Pane(column + 1, high), Pane(column, high), -Vector3.UnitZ, glass, glass);
            }
        shape.Paint(hues.Stone(.58f), hues.Stone(.42f)).Box(new(0, .6f, .1f), new(bay.Arch, .09f, .26f), .03f).Box(new(0, 1.9f, Z - .05f), new(.045f, 1.3f, .05f), .02f);
        shape.Paint(hues.Stone(.44f), hues.Stone(.33f)).Box(new(0, .27f, .2f), new(bay.Arch, .27f, .2f), .02f);

        Vector3 Pane(int column, float y)
        {
            // Above the spring the row is as wide as the circle at that height, and the columns
            // narrow with it. Max keeps the root from failing above the crown: at 3.29 the width
            // is 0 and the panes run to a point.
            float half = y <= bay.Spring ? bay.Arch : MathF.Sqrt(MathF.Max(0, bay.Arch * bay.Arch - (y - bay.Spring) * (y - bay.Spring)));
            return new((column / (float)Columns * 2 - 1) * half, y, Z);
        }
    }

    /// <summary>A shelf in its niche, and the order's banner above it.</summary>
    private static void Books(GeometryBuilder shape, Bay bay, in HallHues hues, int seed)
    {
        // Remembered so that the toning below reaches the shelf and its books but not the wall
        // made before them.
        int start = shape.VertexCount;
        Furnishings.Shelf(shape, new(0, .05f, .42f), bay.Arch - .05f, 4, Colour.Hex("8A5A50"), seed);
        // In the shade of the arch they are calm.
        foreach (ref Vertex v in shape.Since(start)) v.Colour = Colour.Pack(Vector3.Lerp(Colour.Unpack(v.Colour), hues.Stone(.40f), .38f) * .80f);

        Vector3 cloth = Colour.Perceptual(.42f, .15f, hues.Cloth);
        // From here on measured from the banner's upper edge, which hangs .34 before the wall; the
        // rod's Pop closes it.
        shape.Push(new Vector3(0, 3.5f, -.34f));
        Vector2[] outline = [new(-.56f, 0), new(.56f, 0), new(.56f, -1.35f), new(0, -1.75f), new(-.56f, -1.35f)];
        shape.Paint(gold, bronze, .45f).Plate(outline, .012f, .01f);
        shape.Paint(Colour.Lighter(cloth, .08f), cloth * .74f).Push(new Vector3(0, -.04f, -.02f)).Plate(Outline.Scaled(outline, .9f), .012f, .01f).Pop();
        shape.Paint(gold, bronze, .5f).Push(new Vector3(0, -.84f, -.05f)).Plate(Outline.Spark(.34f), .02f, .02f, .02f).Pop();
        shape.Box(new(0, .02f, 0), new(.68f, .035f, .035f), .015f).Ball(new(-.70f, .02f, 0), .06f, 8, 6).Ball(new(.70f, .02f, 0), .06f, 8, 6).Pop();
    }

    /// <summary>
    /// Opens three frames, that of Inside, the shaft's .35 nearer the dais and the bracket's for
    /// the flame, and closes them with the three pops at its end.
    /// </summary>
    private static void Pillar(GeometryBuilder shape, float angle, in HallHues hues)
    {
        Inside(shape, angle);
        Vector3 pale = hues.Stone(.56f), dark = hues.Stone(.38f);
        shape.Push(new Vector3(0, 0, -.35f)).Paint(pale, dark).Box(new(0, .22f, 0), new(.40f, .22f, .40f), .05f).Shaft(.40f, 5.6f, .27f, 10);
        shape.Paint(gold, bronze, .6f);
        foreach (float y in (ReadOnlySpan<float>)[.46f, 2.75f]) shape.Lathe(20, 3, new(.28f, y), new(.33f, y + .05f), new(.28f, y + .1f));
        shape.Push(new Vector3(0, 1.45f, -.42f)).Lathe(10, 4, new(0, -.16f), new(.05f, -.08f), new(.15f, 0), new(.13f, .03f), new(0, .03f)).Box(new(0, -.06f, .1f), new(.025f, .025f, .1f), .01f);
        Flame(shape, default, .9f);
        shape.Pop().Pop().Pop();
    }

    public static readonly Vector3 BookPlace = new(0, 1.95f, 3.5f);

    /// <summary>The old book stands open over the dais, and its pages fly out into the hall.</summary>
    public static void Book(GeometryBuilder shape)
    {
        // Wide is the reach of one page and High half its height. From and To are shares of the
        // way from spine to edge, and Low and Top are heights, which together frame the picture.
        const float Wide = 2.35f, High = 1.2f, From = .13f, To = .87f, Low = .14f, Top = 1.06f;
        const int Steps = 14, Leaves = 9;
        Vector3 leather = Colour.Hex("8A3058"), page = Colour.Hex("FFE9BC"), ink = Colour.Hex("8A5230");
        shape.Push(BookPlace, -8, 0, 0);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The cover with its golden edge, then a thick block of leaves. The uppermost lie in the light that comes out of the spine.
            Spread(1.165f, High + .31f, .48f, static _ => 0, _ => gold * .9f);
            Spread(1.14f, High + .27f, .45f, static _ => 0, _ => leather);
            // From the back to the front, ten leaves in all: leaf 0 is the foremost and smallest,
            // and those behind stick out by .012 each. Odd ones are darker, 1 against .69 for the
            // first two, so the edges read as single sheets.
            for (int leaf = Leaves; leaf >= 0; leaf--)
            {
                float shade = (leaf % 2 == 0 ? 1 : .72f) - leaf * .03f;
                Spread(1 + leaf * .012f, High + leaf * .02f, leaf * .04f, static share => .25f + .6f * (1 - share) * (1 - share), share => page * (shade * (.98f - .42f * share)));
            }
            // Each page begins with a picture: the castle by day, and the hills below the stars.
            bool isDay = side < 0;
            Vector3 far = Colour.Hex(isDay ? "6FB6A0" : "5B4AB0"), near = Colour.Hex(isDay ? "3E8C58" : "35287E"), wall = Colour.Hex("C9566A"), roof = Colour.Hex("5A48B8");
            // The first number is the depth, and a smaller one lies nearer the reader: frame, sky,
            // hills, towers, roofs and near hills each have their own, so that no two surfaces
            // fall together and flicker.
            Land(-.02f, From - .015f, To + .015f, static _ => Low - .035f, static _ => Top + .035f, gold * .8f, gold);
            Land(-.03f, From, To, static _ => Low, static _ => Top, Colour.Hex(isDay ? "FFF1C4" : "E08AB8"), Colour.Hex(isDay ? "6CC0F4" : "2C2470"));
            Vector3 light = Leaf(isDay ? .3f : .66f, 1, -.06f) + new Vector3(0, .88f, 0);
            shape.Paint(gold, gold * .9f, 0, .5f).Push(light).Plate(isDay ? Outline.Star(18, .13f, .13f) : Outline.Star(5, .17f, .075f), .004f, .004f).Pop();
            Land(-.05f, From, To, static _ => Low, static share => .52f + .09f * MathF.Sin(share * 13), far * .8f, far);
            if (isDay)
            {
                foreach (var (middle, half, height) in (ReadOnlySpan<(float, float, float)>)[(.56f, .035f, .78f), (.72f, .035f, .70f), (.64f, .05f, .62f)])
                {
                    Land(-.065f, middle - half, middle + half, static _ => Low + .1f, _ => height, wall * .7f, wall);
                    // The height falls evenly from .17 at the middle to 0 at the eaves, which
                    // makes a pointed roof. Land cuts it into 16 strips, an even number, so the
                    // peak falls on a corner and isn't cut off.
                    Land(-.07f, middle - half * 1.3f, middle + half * 1.3f, _ => height, share => height + .17f * (1 - MathF.Abs(share - middle) / half / 1.3f), roof * .8f, roof);
                }
            }
            Land(-.08f, From, To, static _ => Low, static share => .33f + .08f * MathF.Sin(share * 9 + 2), near * .7f, near);
            // Five lines on the lower half, from -.12 down to -.88; the last ends at .45, as a
            // paragraph does.
            for (int line = 0; line < 5; line++)
                Line(.14f, line == 4 ? .45f : .82f + .06f * Noise.Hash(line, side), -.12f - line * .19f);

            void Spread(float wider, float half, float behind, Func<float, float> glow, Func<float, Vector3> colour)
            {
                for (int i = 0; i < Steps; i++)
                {
                    float share = i / (float)Steps, next = (i + 1f) / Steps;
                    Vector3 near = Leaf(share, wider, behind), far = Leaf(next, wider, behind), up = new(0, half, 0);
                    shape.Paint(Vector3.One, null, 0, glow(share));
                    Vector3 normal = Vector3.Normalize(new(-side * .25f, .1f, -1)), light = colour(share), less = colour(next);
                    int first = shape.VertexCount;
                    Four(shape, near - up, near + up, far + up, far - up, normal, light);
                    // Corners 2 and 3 lie on the far edge and take the colour the next strip
                    // begins with, so the shading runs on without steps. This counts on Four
                    // adding its vertices in the order given, even when it turns the triangles.
                    shape.Since(first)[2].Colour = shape.Since(first)[3].Colour = Colour.Pack(less);
                }
            }

            // A part of a picture, which bends with its page.
            void Land(float before, float begin, float end, Func<float, float> low, Func<float, float> high, Vector3 below, Vector3 above)
            {
                const int Strips = 16;
                shape.Paint(Vector3.One, null, 0, .3f);
                for (int i = 0; i < Strips; i++)
                {
                    // Low and high are asked anew at both edges of a strip, so hills and roofs get
                    // their outline from these functions.
                    float share = float.Lerp(begin, end, i / (float)Strips), next = float.Lerp(begin, end, (i + 1f) / Strips);
                    Vector3 here = Leaf(share, 1, before), there = Leaf(next, 1, before);
                    Four(shape, Raise(here, low(share)), Raise(there, low(next)), Raise(there, high(next)), Raise(here, high(share)), -Vector3.UnitZ, below, above);
                }
            }

            static Vector3 Raise(Vector3 at, float y) => at + new Vector3(0, y, 0);

            void Line(float begin, float end, float y)
            {
                shape.Paint(ink, ink, 0, .2f);
                // Works in fourteenths of the page, so a begin of .14 starts at step 1, and an end
                // between two steps is rounded up.
                for (int i = (int)(begin * Steps); i < end * Steps; i++)
                {
                    // Words have gaps between them.
                    float last = Noise.Hash(i, (int)(y * 100), side) > .55f ? .72f : 1;
                    // A stroke is one step long; one shortened to .72 leaves a gap before the
                    // next. At -.02 the ink lies just before the page.
                    Vector3 near = Leaf(i / (float)Steps, 1, -.02f), far = Leaf((i + last) / Steps, 1, -.02f), up = new(0, y, 0), thick = new(0, .045f, 0);
                    Four(shape, near + up, near + up + thick, far + up + thick, far + up, -Vector3.UnitZ, ink);
                }
            }

            // A page rises from the spine in a bow and sinks towards its edge.
            Vector3 Leaf(float share, float wider, float behind)
            {
                // The power moves the top of the bow towards the spine, to a share of about .28.
                // At 0 and 1 the sine is 0, so spine and outer edge are placed by the straight
                // terms alone, the edge .5 nearer the reader.
                float bow = MathF.Sin(MathF.Pow(share, .55f) * MathF.PI);
                return new(side * share * Wide * wider, .34f * bow + .16f * share, .3f + behind - .3f * bow - share * .5f);
            }
        }
        shape.Paint(Colour.Hex("FFF6D8"), Colour.Hex("FFD98A"), 0, 1).Box(new(0, 0, .2f), new(.05f, High, .02f), .01f);
        // A ribbon marks the page.
        Vector3 silk = Colour.Hex("E0405C");
        shape.Paint(silk, silk * .6f, .2f, .1f).Box(new(.16f, -High - .34f, .1f), new(.075f, .34f, .012f), .004f);
        shape.Pop();
        // After the Pop, so these sheets are placed in the hall and not in the tilted book.
        // Turning by 2.4 each time while the distance grows from 1.6 to 4.8 winds them into a
        // loose spiral without rows, and the remainder keeps the tilt between -35 and 34.
        for (int i = 0; i < 18; i++)
        {
            float t = i / 17f, angle = i * 2.4f, away = 1.6f + t * 3.2f;
            Vector3 at = new(MathF.Cos(angle) * away, 3.3f + t * .9f + .3f * MathF.Sin(i * 1.7f), 3 + MathF.Sin(angle) * .7f);
            Furnishings.Sheet(shape, at, i * 47, i * 23 % 70 - 35, .34f + .14f * Noise.Hash(i));
        }
    }

    /// <summary>Three lights on a tall foot.</summary>
    private static void Candles(GeometryBuilder shape, Vector3 at)
    {
        shape.Push(at).Paint(gold, bronze, .55f).Lathe(14, 9, new(0, 0), new(.26f, .02f), new(.22f, .07f), new(.05f, .14f), new(.04f, .7f), new(.075f, .78f), new(.04f, .86f), new(.035f, 1.4f), new(0, 1.46f));
        for (int i = -1; i <= 1; i++)
        {
            float y = i == 0 ? 1.5f : 1.36f;
            shape.Paint(gold, bronze, .55f);
            // The middle light stands on the stem itself, which ends at 1.46, so only the outer
            // two need an arm; they burn lower, at 1.36.
            if (i != 0) shape.Tube(6, 8, [new(0, 1.12f, 0), new(i * .2f, 1.08f, 0), new(i * .31f, 1.2f, 0), new(i * .31f, y, 0)], [.024f, .024f]);
            shape.Push(new Vector3(i * .31f, y, 0)).Lathe(10, 3, new(0, -.05f), new(.1f, 0), new(0, .01f)).Pop();
            Flame(shape, new(i * .31f, y, 0), 1);
        }
        shape.Pop();
    }

    /// <summary>
    /// A candle from its foot up: wax with a glow of .25 and a flame with 1, both above the limit
    /// at which Shine would recolour them.
    /// </summary>
    private static void Flame(GeometryBuilder shape, Vector3 at, float size)
    {
        shape.Push(at, 0, 0, 0, size).Paint("FFF4DC", "E4C8A4", 0, .25f).Lathe(10, 2, new(.055f, 0), new(.05f, .26f), new(0, .27f));
        shape.Paint(Colour.Hex("FFF4C0"), flame, 0, 1).Ball(new(0, .385f, 0), new Vector3(.052f, .12f, .052f), 9, 7).Pop();
    }

    private static void Facing(GeometryBuilder shape, Vector2 low, Vector2 high, float z, Vector3 colour) =>
        Four(shape, new(low, z), new(high.X, low.Y, z), new(high, z), new(low.X, high.Y, z), -Vector3.UnitZ, colour);

    /// <summary>Four corners in a row around a flat piece; the last two may have another colour.</summary>
    private static void Four(GeometryBuilder shape, Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector3 normal, Vector3 colour, Vector3? upper = null)
    {
        // Makes both triangles face along the normal, whichever way round the corners are named.
        // For (0,0), (1,0), (1,1) the cross product points to positive z; with a normal to
        // negative z the second and fourth are exchanged. Only the indices change, and the
        // vertices stay in the order a, b, c, d.
        bool turned = Vector3.Dot(Vector3.Cross(b - a, c - a), normal) < 0;
        int first = shape.Vertex(a, normal, colour), second = shape.Vertex(b, normal, colour);
        int third = shape.Vertex(c, normal, upper ?? colour), fourth = shape.Vertex(d, normal, upper ?? colour);
        if (turned) (second, fourth) = (fourth, second);
        shape.Triangle(first, second, third);
        shape.Triangle(first, third, fourth);
    }
}
