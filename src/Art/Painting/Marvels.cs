/*
 * Draws emblems at a fixed two pixels per unit, with the origin in the middle of the canvas and y
 * growing downwards. Each method first builds its shapes, which can be grown, mirrored, turned or
 * joined, and then paints them on a new canvas in one chain. The order of that chain layers the
 * picture, since later paint covers earlier: outlines are grown copies laid down before the body.
 * The methods share only the colours below, and hand back the Canvas itself rather than a finished
 * image.
 */
using System.Numerics;

namespace Art.Painting;

/// <summary>What great skills are named after, large enough to be looked at for a moment. They bring their own colours.</summary>
internal static class Marvels
{
    /// <summary>
    /// Channels run from 0 to 1. Gold appears on five of the emblems, so a change to it shows on
    /// them all; the crest and the bell have browner outlines of their own instead of Ink.
    /// </summary>
    private static readonly Vector3 Ink = new(.17f, .1f, .24f), Gold = new(1, .84f, .38f), DarkGold = new(.84f, .5f, .14f), Pale = new(1, .97f, .82f);

    /// <summary>An open book, seen from the front.</summary>
    public static Canvas Tome()
    {
        Shape cover = Shapes.Polygon(3, 0, -36, 84, -46, 84, 44, 0, 54, -84, 44, -84, -46);
        Shape right = Shapes.Polygon(2, 1, -38, 22, -52, 50, -56, 77, -50, 77, 36, 50, 31, 22, 35, 1, 48), leaves = Shapes.Union(right, right.Flip());
        // Six lines, 11 apart, on the right page only, as the star fills the left. Each rises by 4
        // to follow the leaf, and i % 3 varies its end: 66, 57, 48, then again.
        Shape lines = Shapes.Union([.. Enumerable.Range(0, 6).Select(static i => Shapes.Line(17, i * 11 - 33, 66 - i % 3 * 9, i * 11 - 37, 1.5f))]);
        return new Canvas(400, 260, 2).Glow(cover, new(1, .86f, .5f), 9, .5f).Fill(cover.Grow(3), Ink).Gradient(cover, new(.64f, .3f, .72f), new(.38f, .16f, .5f), -40, 50)
            .Fill(leaves.Grow(1.6f), new(.66f, .5f, .34f)).Gradient(leaves, new(1, .98f, .9f), new(.95f, .86f, .66f), -50, 48)
            .Fill(lines, new(.56f, .42f, .5f)).Fill(Shapes.Star(-39, -8, 5, 24, 11, 2), DarkGold).Fill(Shapes.Star(-39, -8, 5, 19, 8, 2), Gold)
            .Fill(Shapes.Line(0, -37, 0, 48, 1.6f), new(.6f, .42f, .36f));
    }

    /// <summary>The same book when it has been shut.</summary>
    public static Canvas Codex()
    {
        // The triangle's sharp tip would stick out past the rounded cover, so And trims it.
        Shape cover = Shapes.Box(0, 0, 46, 58, 6), corner = Shapes.Polygon(1, 46, -58, 46, -36, 24, -58).And(cover), corners = Shapes.Union(corner, corner.Flip());
        // The pale copy, moved by 4, shows as leaves at the right and foot only because the
        // cover's outline, grown by 2, is painted after it.
        return new Canvas(240, 280, 2).Glow(cover, new(1, .86f, .5f), 8, .5f).Fill(cover.Move(4, 4).Grow(3), Ink).Fill(cover.Move(4, 4), Pale).Fill(cover.Grow(2), Ink)
            .Gradient(cover, new(.66f, .32f, .76f), new(.36f, .15f, .48f), -56, 58).Fill(Shapes.Union(corners, corners.Turn(180)), Gold)
            .Fill(Shapes.Circle(0, 0, 30).Edge(2), Gold).Fill(Shapes.Star(0, 0, 5, 25, 11, 2), Gold);
    }

    /// <summary>An order's shield.</summary>
    public static Canvas Crest()
    {
        // The first argument grows with the points, so the inner plate is the outer one in small,
        // roundings included.
        Shape Plate(float size) => Shapes.Polygon(3 * size, [.. new Vector2[] { new(0, -62), new(24, -54), new(52, -54), new(50, -4), new(34, 34), new(0, 62), new(-34, 34), new(-50, -4), new(-52, -54), new(-24, -54) }
            .Select(p => p * size)]);
        Shape star = Shapes.Star(0, -8, 4, 36, 11, 2);
        // The box spans x from -80 to 0, which lightens just the left half of the inner plate.
        return new Canvas(260, 300, 2).Glow(Plate(1), new(1, .92f, .6f), 10, .7f).Fill(Plate(1).Grow(3), new(.3f, .18f, .16f)).Gradient(Plate(1), Pale, DarkGold, -62, 62)
            .Gradient(Plate(.82f), new(.98f, .5f, .36f), new(.66f, .14f, .2f), -50, 50).Fill(Plate(.82f).And(Shapes.Box(-40, 0, 40, 80)), Vector3.One, .16f)
            .Fill(star.Grow(2), new(.5f, .16f, .16f)).Gradient(star, Vector3.One, Gold, -40, 36);
    }

    /// <summary>
    /// The parts are outlined as one union, so no dark line runs between them; body and rim are
    /// then painted over the foot of the loop and the top of the clapper.
    /// </summary>
    public static Canvas Bell()
    {
        Shape body = Shapes.Union(Shapes.Circle(0, -18, 29), Shapes.Polygon(2, -29, -18, 29, -18, 34, 14, 50, 36, -50, 36, -34, 14));
        Shape rim = Shapes.Box(0, 37, 53, 6, 5), loop = Shapes.Circle(0, -51, 9).Edge(3), clapper = Shapes.Circle(0, 48, 11);
        return new Canvas(260, 280, 2).Glow(body, new(1, .9f, .56f), 10, .7f).Fill(Shapes.Union(body, rim, loop, clapper).Grow(3), new(.36f, .2f, .12f)).Fill(loop, Gold)
            .Fill(clapper, DarkGold).Gradient(body, new(1, .93f, .6f), new(.92f, .6f, .2f), -46, 36).Fill(Shapes.Ellipse(-15, -14, 5, 20, 12), Vector3.One, .7f)
            .Gradient(rim, Pale, DarkGold, 30, 44).Fill(Shapes.Line(-33, 12, 33, 12, 2), DarkGold);
    }

    /// <summary>An inkwell that is being poured out to the left.</summary>
    public static Canvas Inkwell()
    {
        // Glass and neck turn about the same origin, so they stay joined; gradient and gleam are
        // placed on the picture as already tipped.
        Shape Tip(Shape shape) => shape.Turn(-118);
        Shape glass = Tip(Shapes.Union(Shapes.Box(0, 14, 38, 30, 10), Shapes.Box(0, -24, 17, 12, 2))), neck = Tip(Shapes.Box(0, -36, 23, 6, 3));
        return new Canvas(260, 260, 2).Glow(glass, new(.76f, .5f, 1), 9, .6f).Fill(Shapes.Union(glass, neck).Grow(3), Ink).Gradient(glass, new(.72f, .6f, .96f), new(.42f, .26f, .7f), -40, 44)
            .Fill(glass.Grow(-6), new(.2f, .08f, .34f)).Fill(neck, Gold).Fill(Shapes.Ellipse(12, -24, 16, 4, 10), Vector3.One, .6f);
    }

    /// <summary>
    /// A disc of radius 32 with 13 arms that start at its centre, so that the blot is always one
    /// piece.
    /// </summary>
    public static Canvas Splash()
    {
        Shape[] arms = [.. Enumerable.Range(0, 13).Select(static i =>
        {
            // SinCos gives the sine first, hence y before x. The shift is at most .6 of a step, so
            // neighbouring arms can't swap places.
            var (y, x) = MathF.SinCos((i + .6f * Noise.Hash(i, 81)) * MathF.Tau / 13);
            float reach = 36 + 22 * Noise.Hash(i, 82);
            return Shapes.Union(Shapes.Line(0, 0, x * reach, y * reach, 11, 2.5f), Shapes.Circle(x * reach, y * reach, 3 + 4 * Noise.Hash(i, 83)));
        })];
        Shape blot = Shapes.Union([Shapes.Circle(0, 0, 32), .. arms]);
        return new Canvas(280, 280, 2).Fill(blot, new(.2f, .08f, .34f)).InnerGlow(blot, new(.66f, .4f, 1), 4, .6f).Fill(Shapes.Ellipse(-10, -13, 11, 5, -25), Vector3.One, .5f);
    }
}
