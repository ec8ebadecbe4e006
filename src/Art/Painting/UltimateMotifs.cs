/*
 * Paints large emblems, each by one public method. Wave builds a solid through Sculpture.Paint,
 * Swell gives the colour and opacity of a single point, and the others fill distance shapes on a
 * Canvas. On those canvases later calls cover earlier ones, so the order is glow, dark outline,
 * body, details. The outline is the joined silhouette grown by a few units and must come before
 * the parts that lie on it. Flame, with the curve that Smooth makes, serves both Lantern and
 * Candles.
 */
using System.Numerics;

namespace Art.Painting;

/// <summary>What the first heroes' ultimates are named after. They fill the picture, so they are painted larger than any marvel.</summary>
internal static class UltimateMotifs
{
    private static readonly Vector3 Ink = new(.17f, .1f, .24f), Gold = new(1, .84f, .38f), DarkGold = new(.84f, .5f, .14f), Pale = new(1, .97f, .82f);

    /// <summary>A wave that towers up on the left and breaks to the right.</summary>
    public static Canvas Wave() => Sculpture.Paint(420, 353, new(.13f, .38f, .72f), static s =>
    {
        Vector3[] way = [new(-.2f, -1.2f, 0), new(-.36f, -.66f, 0), new(-.38f, -.12f, 0), new(-.12f, .4f, 0), new(.36f, .66f, 0), new(.8f, .54f, 0), new(1.06f, .2f, 0), new(1.1f, -.1f, 0)];
        float[] thick = [1.08f, .8f, .58f, .44f, .35f, .27f, .17f, .05f];
        Vector3 deep = new(.07f, .34f, .82f), clear = new(.3f, .76f, 1), bright = new(.7f, .94f, 1), foam = new(.97f, .99f, 1), shaded = new(.74f, .89f, 1);
        // way and thick run in step: each point has its radius, from the broad foot to the thin
        // tip, so both need the same length.
        s.Paint(clear, deep, .7f, .15f).Tube(28, 40, way, thick);
        // Streams run up its side and over the crest.
        foreach (var (aside, width, colour) in ((float, float, Vector3)[])[(-.62f, .05f, bright), (-.2f, .035f, deep), (.2f, .055f, bright), (.6f, .035f, bright)])
            s.Paint(colour, null, .4f, .3f).Tube(8, 40, [.. way.Select((_, i) => On(i, aside, .99f))], [.. thick.Select(one => width * MathF.Min(1, one * 3))]);
        s.Paint(foam, shaded, 0, .25f);
        // Foam runs along the back of the wave from between points 2 and 3 to near the tip. The
        // last ball has at = 6.7, which is step 6 and .7 of the way to point 7. The cap on step
        // keeps step + 1 within the array.
        for (int i = 0; i < 15; i++)
        {
            float at = 2.5f + i * .3f;
            int step = Math.Min((int)at, way.Length - 2);
            s.Ball(Vector3.Lerp(On(step, -1, .8f), On(step + 1, -1, .8f), at - step) - new Vector3(0, 0, .1f), .15f + .09f * Noise.Hash(i, 61));
        }
        for (int i = 0; i < 4; i++) s.Ball(new(1.04f + .16f * Noise.Hash(i, 62), -.04f - .1f * i, -.1f), .16f - .025f * i);
        // The foot's radius is 1.08, so z -1.1 sets this row just in front of it.
        for (int i = 0; i < 12; i++) s.Ball(new(i * .21f - 1.34f, -1.2f + .08f * Noise.Hash(i, 63), -1.1f), .2f + .1f * Noise.Hash(i, 64));
        for (int i = 0; i < 5; i++) s.Ball(new(.7f + .7f * Noise.Hash(i, 65), 1.05f - .3f * Noise.Hash(i, 66), -.4f), .035f + .04f * Noise.Hash(i, 67));

        // Where the side that is seen bulges; -1 is the back of the wave, 1 its hollow.
        Vector3 On(int i, float aside, float near)
        {
            // The neighbours on both sides give the direction; at the ends the point itself takes
            // the place of the missing one.
            var along = Vector3.Normalize(way[Math.Min(i + 1, way.Length - 1)] - way[Math.Max(i - 1, 0)]);
            var inward = new Vector3(along.Y, -along.X, 0);
            // aside and the root are the two legs of a unit circle, so the point lies on the
            // tube's near half. aside must stay within -1 and 1, or the root is not a number. near
            // 1 is the surface, less lies inside.
            return way[i] + thick[i] * near * (aside * inward - MathF.Sqrt(1 - aside * aside) * Vector3.UnitZ);
        }
    });

    /// <summary>Rolling water with a crest of foam. It melts away at its foot and at its sides, so that several are one sea.</summary>
    public static Vector4 Swell(Vector2 p)
    {
        // x runs from -1 to 1 over 512 units, y from 0 to 1 over 300, downwards.
        float x = p.X / 256, y = p.Y / 300 + .5f;
        // The height of the water's edge, where less is higher. The last term lowers it towards
        // the sides. At x 0 it is .17 + .07 * sin(.8) = .22.
        float crest = .17f + .07f * MathF.Sin(x * 5.2f + .8f) + .035f * MathF.Sin(x * 12.5f) + .42f * MathF.Pow(MathF.Abs(x), 2.4f);
        float bubbles = MathF.Abs(MathF.Sin(x * 19 + 1.3f * MathF.Sin(x * 7)));
        // Depth below that edge, negative in the air. The bubbles add to it, so the edge rises in
        // small arches, and all that follows is placed by this depth.
        float inside = y - crest + .05f * bubbles;
        float foam = Curve.Smooth(.17f, .11f, inside - .04f * bubbles), lace = Curve.Bell(inside, .36f + .05f * MathF.Sin(x * 15 + 2), .022f);
        float stream = MathF.Pow(MathF.Abs(MathF.Sin(x * 13 + inside * 6)), 6) * Curve.Smooth(.1f, .3f, inside);
        var water = Vector3.Lerp(new(.36f, .80f, 1), new(.08f, .40f, .90f), Curve.Smooth(.08f, .62f, inside));
        water = Vector3.Lerp(water, new(.66f, .93f, 1), .34f * stream + .7f * lace);
        // Foam is mixed in last so that it hides the streams and the lace near the edge.
        water = Vector3.Lerp(water, Vector3.Lerp(new(.72f, .9f, 1), Vector3.One, Curve.Smooth(.14f, .03f, inside)), foam);
        // Three fades multiplied: the water's edge, the foot from y .46 to .84, and the sides from
        // x .66 to 1, which is 169 to 256 units from the middle.
        return Canvas.Over(water, Curve.Smooth(0, .012f, inside) * Curve.Smooth(.84f, .46f, y) * Curve.Smooth(1, .66f, MathF.Abs(x)));
    }

    /// <summary>A burning lantern.</summary>
    public static Canvas Lantern()
    {
        Shape glass = Shapes.Polygon(4, -46, -42, 46, -42, 56, 52, -56, 52), roof = Shapes.Polygon(3, 0, -88, 34, -66, 64, -40, -64, -40, -34, -66);
        Shape foot = Shapes.Box(0, 62, 66, 12, 4), handle = Shapes.Circle(0, -92, 17).Edge(4), bars = Shapes.Union(Shapes.Line(-24, -40, -29, 54, 3), Shapes.Line(24, -40, 29, 54, 3));
        // Both flames stand on the same foot. At size 1.5 the tip is 58 * 1.5 = 87 units above 46,
        // at -41, and so stays within the glass.
        Shape flame = Flame(0, 46, 1.5f), core = Flame(0, 46, .85f);
        // The bars are filled after the flame, so it burns behind them. Roof and foot follow and
        // cover the ends of the bars.
        return new Canvas(360, 440, 2).Glow(glass, new(1, .7f, .24f), 26, .9f).Fill(Shapes.Union(glass, roof, foot, handle).Grow(3.5f), Ink).Fill(handle, DarkGold)
            .Gradient(glass, new(1, .93f, .56f), new(1, .62f, .2f), -42, 52).Fill(flame, new(1, .4f, .1f)).Fill(core, Pale).Fill(bars, new(.5f, .26f, .16f))
            .Gradient(roof, Gold, DarkGold, -88, -40).Gradient(foot, Gold, DarkGold, 50, 74).Fill(Shapes.Line(-30, -58, 12, -76, 2.5f), Pale);
    }

    /// <summary>A sealed letter.</summary>
    public static Canvas Letter()
    {
        Shape paper = Shapes.Box(0, 0, 112, 74, 6), flap = Shapes.Polygon(3, -108, -72, 108, -72, 0, 22), folds = Shapes.Union(Shapes.Line(-108, 70, -26, 4, 2), Shapes.Line(108, 70, 26, 4, 2));
        // Nine balls, 40 degrees apart and 25 from the centre, give the wax its uneven rim, which
        // reaches 25 + 7 = 32 where the disc ends at 27.
        Shape seal = Shapes.Union([Shapes.Circle(0, 18, 27), .. Enumerable.Range(0, 9).Select(i => Ball(new Vector2(0, 18) + 25 * Way(i * 40), 7))]);
        Shape star = Shapes.Star(0, 18, 5, 19, 8, 2);
        return new Canvas(540, 380, 2).Glow(paper, new(1, .9f, .5f), 16, .8f).Fill(paper.Grow(3.5f), Ink).Gradient(paper, new(1, .98f, .9f), new(.95f, .83f, .6f), -74, 74)
            .Fill(folds, new(.72f, .54f, .36f)).Fill(flap.Grow(2.4f).And(paper), new(.72f, .54f, .36f)).Gradient(flap, Vector3.One, new(1, .92f, .72f), -74, 22)
            .Fill(seal.Grow(2.6f), new(.4f, .06f, .12f)).Gradient(seal, new(1, .36f, .34f), new(.74f, .1f, .2f), -10, 48).Fill(star, Gold);
    }

    /// <summary>Three candles in a holder.</summary>
    public static Canvas Candles()
    {
        Shape wax = Shapes.Union(Shapes.Box(0, 10, 19, 66, 6), Shapes.Box(-54, 28, 16, 48, 6), Shapes.Box(54, 28, 16, 48, 6));
        Shape runs = Shapes.Union(Shapes.Line(-10, -48, -10, -16, 5), Shapes.Line(9, -48, 9, -30, 5), Shapes.Line(-61, -12, -61, 10, 4.5f), Shapes.Line(61, -12, 61, 4, 4.5f));
        Shape dish = Shapes.Union(Shapes.Box(0, 82, 88, 10, 8), Shapes.Box(0, 98, 40, 10, 6)), flames = Shapes.Union(Flame(0, -60, 1.35f), Flame(-54, -24, 1.05f), Flame(54, -24, 1.05f));
        // Same feet as the flames at about half their size, so each core sits low in its flame.
        Shape cores = Shapes.Union(Flame(0, -60, .7f), Flame(-54, -24, .55f), Flame(54, -24, .55f));
        return new Canvas(440, 540, 2).Glow(flames, new(1, .84f, .36f), 26, .95f).Fill(Shapes.Union(wax, dish, flames).Grow(3.5f), new(.42f, .22f, .14f))
            .Gradient(wax, Vector3.One, new(.98f, .86f, .66f), -54, 76).Fill(runs, Vector3.One).Gradient(dish, Gold, DarkGold, 72, 106)
            .Gradient(flames, new(1, .8f, .24f), new(1, .46f, .1f), -130, -24).Fill(cores, Pale);
    }

    /// <summary>A straw hive.</summary>
    public static Canvas Hive()
    {
        // Rows lie 25 apart but are 30 high, so each overlaps the last by 5. The sine gives the
        // dome: half widths grow from about 30 at the top to about 92 at the bottom.
        Shape[] rolls = [.. Enumerable.Range(0, 6).Select(static i => Shapes.Box(0, i * 25 - 66, 92 * MathF.Sin((i + 1.4f) * .235f), 15, 14))];
        Shape whole = Shapes.Union(rolls), door = Shapes.Union(Shapes.Circle(0, 42, 21), Shapes.Box(0, 56, 21, 16));
        var hive = new Canvas(460, 420, 2).Glow(whole, new(1, .86f, .3f), 16, .8f).Fill(whole.Grow(3.5f), new(.36f, .18f, .1f));
        // Each roll is drawn dark and then smaller and bright, so its dark rim falls on the roll
        // above. The gradient's ends are the same for all, which shades the hive as one body.
        foreach (var roll in rolls) hive = hive.Fill(roll.Grow(1.5f), new(.66f, .38f, .1f)).Gradient(roll.Grow(-1.5f), new(1, .88f, .42f), new(.96f, .66f, .2f), -80, 74);
        return hive.Fill(door.Grow(4), new(.62f, .34f, .1f)).Fill(door, new(.2f, .1f, .08f));
    }

    /// <summary>The roofs of a town at night, with a light here and there.</summary>
    public static Canvas Roofs()
    {
        const int Houses = 7;
        var town = new Canvas(680, 300);
        for (int i = 0; i < Houses; i++)
        {
            // Every second house stands further back.
            int n = i * 2 < Houses + 1 ? i * 2 : i * 2 - Houses - (Houses + 1) % 2;
            bool isFar = i * 2 < Houses + 1;
            float x = n * 92 - 276, top = (isFar ? -74 : -28) - 26 * Noise.Hash(n, 71), wide = 54 + 12 * Noise.Hash(n, 72);
            Shape wall = Shapes.Box(x, top + 150, wide - 9, 104), roof = Shapes.Polygon(3, x, top - 28, x + wide + 8, top + 52, x - wide - 8, top + 52);
            Shape chimney = Shapes.Box(x + wide * .5f, top - 2, 8, 24, 1), panes = Shapes.Union(Shapes.Box(x - 18, top + 80, 9, 13, 2), Shapes.Box(x + 18, top + 80, 9, 13, 2));
            Vector3 tile = isFar ? new(.34f, .3f, .62f) : new(.62f, .27f, .42f), plaster = isFar ? new(.2f, .2f, .42f) : new(.3f, .22f, .46f);
            town = town.Fill(Shapes.Union(wall, roof, chimney).Grow(3.5f), Ink).Gradient(wall, plaster, plaster * .6f, top + 50, top + 200)
                .Fill(chimney, tile * .7f).Gradient(roof, tile * 1.25f, tile * .75f, top - 28, top + 52);
            // Rows of tiles at .3, .55 and .8 of the width. The roof is wider than that at each of
            // these heights, so the lines end inside its slopes.
            for (int row = 0; row < 3; row++) town = town.Fill(Shapes.Line(x - wide * (.3f + row * .25f), top + row * 22, x + wide * (.3f + row * .25f), top + row * 22, 1.6f), tile * .55f);
            // At a hash of .25 or less the panes are not drawn at all, and the house stays dark.
            if (Noise.Hash(n, 73) > .25f) town = town.Glow(panes, new(1, .8f, .36f), 12, .7f).Fill(panes, new(1, .88f, .5f));
        }
        return town;
    }

    /// <summary>
    /// The points go round from the foot at (0, 0) over the tip at (2, -58), and the polygon closes
    /// the short gap from (3, 0) itself. Nine points become 8 * 4 + 1 = 33 corners. x and y place
    /// the foot, not the middle.
    /// </summary>
    private static Shape Flame(float x, float y, float size) => Shapes.Polygon(0, [.. Smooth(
        new(0, 0), new(-15, -9), new(-17, -25), new(-7, -42), new(2, -58), new(6, -42), new(17, -27), new(14, -8), new(3, 0)).Select(p => new Vector2(x, y) + p * size)]);

    private static Shape Ball(Vector2 at, float radius) => Shapes.Circle(at.X, at.Y, radius);

    private static Shape Line(Vector2 from, Vector2 to, float radius) => Shapes.Line(from.X, from.Y, to.X, to.Y, radius);

    private static Vector2 Way(float degrees)
    {
        // SinCos gives the sine first, hence y before x. 0 degrees is to the right and 90 below.
        var (y, x) = MathF.SinCos(degrees * Curve.Degree);
        return new(x, y);
    }

    /// <summary>Four steps from each point to the next, along a curve through all of them.</summary>
    private static Vector2[] Smooth(params Vector2[] points)
    {
        const int Steps = 4;
        // Indices past either end repeat the end point, so the first and last stretch have the
        // four points they need.
        Vector2 At(int i) => points[Math.Clamp(i, 0, points.Length - 1)];
        // The + 1 adds the last point itself, reached with t 0. At least one point is needed, as
        // the count would otherwise be negative.
        return [.. Enumerable.Range(0, (points.Length - 1) * Steps + 1).Select(n =>
        {
            int i = n / Steps;
            float t = n % Steps / (float)Steps;
            Vector2 a = At(i - 1), b = At(i), c = At(i + 1), d = At(i + 2);
            // A Catmull-Rom curve from b to c, with a and d setting the slopes. t 0 gives b
            // exactly, and t .5 gives (9b + 9c - a - d) / 16.
            return .5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
        })];
    }
}
