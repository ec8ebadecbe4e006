/*
 * Paints the title as a stack of layers: light, book, then one layer for each letter, with
 * sparkles last. Paint gives every layer a canvas of its own so that they can be drawn at once,
 * and lays them together afterwards in array order. PaintBook draws the two lowest layers straight
 * onto one canvas of the same size, so its book stands in the same place as in the full title.
 * Letters are distance shapes, and Letter draws their depth and shading from those distances.
 */
using System.Numerics;

namespace Art.Painting;

/// <summary>The game's name: great golden letters that rise out of an open book.</summary>
internal static class TitleSign
{
    private const int Width = 1240, Height = 660;
    private const float Scale = 2, Thick = 11, Rim = 7, Round = 13;

    private static readonly Vector3 ink = Colour.Hex("2A1450"), side = Colour.Hex("A8431F"), lowSide = Colour.Hex("6A2038");
    private static readonly Vector3 pale = Colour.Hex("FFF6B8"), gold = Colour.Hex("FFC93A"), ember = Colour.Hex("F5812A");
    private static readonly Vector3 cover = Colour.Hex("7A45D8"), paper = Colour.Hex("FFF4DA"), light = Colour.Hex("FFE9A0");

    /// <summary>
    /// Edge turns the filled ellipse into a ring, 26 to both sides and so 52 wide, as wide as the
    /// upright box of e. The slanted stroke thickens from 20 to 24.
    /// </summary>
    private static readonly Shape q = Shapes.Union(
        Shapes.Ellipse(-152, -62, 56, 60).Edge(26), Shapes.Line(-118, -16, -86, 18, 20, 24)).Turn(-5, -152, -62);
    private static readonly Shape e = Shapes.Union(
        Shapes.Box(-26, -58, 26, 82, 11), Shapes.Box(12, -117, 62, 23, 11), Shapes.Box(4, -58, 48, 20, 11), Shapes.Box(12, 1, 62, 23, 11)).Turn(-1, 0, -60);
    private static readonly Shape l = Shapes.Union(
        Shapes.Box(118, -58, 27, 84, 11), Shapes.Box(152, 2, 62, 24, 11)).Turn(5, 140, -60);

    public static Canvas Paint()
    {
        // Each part takes long enough to be worth a thread.
        Action<Canvas>[] parts = [Light, Book, .. ((Shape[])[q, l, e]).Select(static letter => (Action<Canvas>)(layer => Letter(layer, letter)))];
        var layers = new Canvas[parts.Length];
        // Each run writes just its own slot and canvas, so no lock is needed. The index, not the
        // order of finishing, decides what lies on top.
        Parallel.For(0, parts.Length, i => parts[i](layers[i] = new(Width, Height, Scale)));
        var canvas = layers[0];
        foreach (var layer in layers[1..]) canvas.Lay(layer, 0, 0);
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(-214, -118, 15), (206, -128, 19), (64, -142, 10), (228, -40, 10), (-236, -20, 9)])
            canvas.Glow(Shapes.Star(x, y, 4, size, size * .26f), light, size * .9f, .8f).Fill(Shapes.Star(x, y, 4, size, size * .26f, .4f), Vector3.One);
        return canvas;
    }

    /// <summary>The book alone, before its story has begun.</summary>
    public static Canvas PaintBook()
    {
        var canvas = new Canvas(Width, Height, Scale);
        Light(canvas);
        Book(canvas);
        return canvas;
    }

    /// <summary>The light that rises from the pages.</summary>
    private static void Light(Canvas canvas) => canvas.Each(static p =>
    {
        Vector2 from = p - new Vector2(0, 70);
        float far = from.Length() / 250;
        if (far >= 1) return default;
        // The angle is 0 straight up, and 15 rays would fill a whole turn. The last factor below
        // is full up to 1.2 radians, about 69 degrees to either side, and gone at 1.9, about 109,
        // so next to nothing shines downwards.
        float angle = MathF.Atan2(from.X, -from.Y), ray = .62f + .38f * MathF.Sin(angle * 15);
        return Canvas.Over(light, .95f * ray * MathF.Pow(1 - far, 1.2f) * Curve.Smooth(1.9f, 1.2f, MathF.Abs(angle)));
    });

    private static void Book(Canvas canvas)
    {
        Shape pages = p =>
        {
            // Both halves swell beside the fold.
            float x = MathF.Abs(p.X) / 262, swell = MathF.Sin(MathF.Min(x, 1) * MathF.PI * .92f);
            // At the fold the page reaches from 62 to 132. Where swell is 1, about 142 units out,
            // it reaches from about 24 to 108.
            float top = 62 - 34 * swell - 8 * x, bottom = 132 - 22 * swell - 4 * x;
            // Up and down is measured straight, which is too far where the edge slopes; .9 makes
            // up for some of that. The sides lean outwards towards the bottom.
            return MathF.Max(MathF.Max(top - p.Y, p.Y - bottom) * .9f, MathF.Abs(p.X) - 248 - (p.Y - 60) * .12f);
        };
        // Growing by 9 and sinking by 7 shows the cover about 16 units below the pages but only
        // about 2 above.
        Shape boards = pages.Grow(9).Move(0, 7);
        canvas.Fill(boards.Grow(6), ink).Gradient(boards, Colour.Lighter(cover, .25f), cover * .62f, 40, 140);
        // d is negative inside, so this line runs from 2.1 to 4.7 units within the cover's edge.
        canvas.Around(boards, 0, 6, (p, d) => Canvas.Over(gold, canvas.Cover(MathF.Abs(d + 3.4f) - 1.3f)));
        // The edges of many leaves.
        canvas.Gradient(pages.Move(0, 4), Colour.Hex("D9B98E"), Colour.Hex("A87F74"), 90, 136).Around(pages.Move(0, 4), 0, 4, (p, d) =>
            Canvas.Over(Colour.Hex("8E6660"), canvas.Cover(MathF.Abs(d + 1.8f) - .5f) * .7f));
        canvas.Around(pages, 0, 0, (p, d) =>
        {
            float x = MathF.Abs(p.X) / 262, fold = Curve.Smooth(.16f, 0, x), shine = Curve.Smooth(.1f, .4f, x) * Curve.Smooth(.95f, .5f, x);
            Vector3 colour = Vector3.Lerp(paper * new Vector3(.93f, .86f, .82f), Vector3.One, shine * .7f) * Vector3.Lerp(Vector3.One, new(.78f, .58f, .56f), fold);
            // along repeats the curve of the pages' lower edge, so p.Y + along is 132 all along
            // that edge and the writing bends with it. The remainder by 11 then starts rows at 99,
            // 110 and 121, each 2.2 thick.
            float along = MathF.Sin(MathF.Min(x, 1) * MathF.PI * .92f) * 22 + 4 * x, line = (p.Y + along) % 11;
            bool written = x is > .12f and < .88f && p.Y + along > 92 && line < 2.2f;
            return Canvas.Over(written ? colour * new Vector3(.80f, .70f, .76f) : colour, canvas.Cover(d));
        });
    }

    /// <summary>Thick, with a rounded face that the light meets from the upper left.</summary>
    private static void Letter(Canvas canvas, Shape letter)
    {
        // Three copies, the lowest sunk by Thick, stand in for a solid side. The glow, rim and
        // side are drawn from this body first, and the face, from letter alone, must come last to
        // cover its upper part.
        Shape body = p => MathF.Min(letter(p), MathF.Min(letter(p - new Vector2(0, Thick)), letter(p - new Vector2(0, Thick / 2))));
        canvas.Glow(body.Move(0, 6), ink, 16, .5f);
        canvas.Fill(body.Grow(Rim), ink);
        canvas.Gradient(body, side, lowSide, -60, 50);
        canvas.Around(letter, 0, 60, (p, d) =>
        {
            float cover = canvas.Cover(d);
            if (cover <= 0) return default;
            // Both halves meet in plain gold at -58, so no seam shows.
            Vector3 colour = p.Y < -58 ? Vector3.Lerp(pale, gold, Curve.Smooth(-140, -58, p.Y)) : Vector3.Lerp(gold, ember, Curve.Smooth(-58, 26, p.Y));
            // 1 at the outline and 0 from 13 units inwards, where the face is flat: d = -6.5 gives
            // .5.
            float edge = Curve.Saturate(1 + d / Round);
            if (edge > 0)
            {
                const float Step = 1.6f;
                // The slope of the distance points out of the letter, so it serves as the
                // direction the rounded edge leans in. It costs four more calls of letter per
                // point, which is why the flat middle skips it.
                Vector2 lean = new Vector2(letter(p + new Vector2(Step, 0)) - letter(p - new Vector2(Step, 0)), letter(p + new Vector2(0, Step)) - letter(p - new Vector2(0, Step))) / (2 * Step);
                // On an upper edge lean is (0, -1), so lit is .89 and the colour goes about three
                // quarters of the way to white. A lower edge gives -.89 and turns as strongly to
                // red.
                float lit = Vector2.Dot(lean, new(-.45f, -.89f)) * edge;
                colour = lit > 0 ? Vector3.Lerp(colour, Vector3.One, lit * .85f) : Vector3.Lerp(colour, Colour.Hex("C2411E"), -lit * .8f);
            }
            // A band of sky is mirrored in it.
            float wave = p.Y + 66 + 7 * MathF.Sin(p.X * .021f + 1), mirrored = Curve.Smooth(0, -2, wave) * Curve.Smooth(-6, -9, d);
            // mirrored is full above a wavy line near y -66 and fades out towards the outline, so
            // the rounded edge keeps its own shading.
            colour = Vector3.Lerp(colour, Vector3.One, .34f * mirrored);
            return Canvas.Over(colour, cover);
        });
    }
}
