using System.Numerics;

namespace Art.Painting;

/// <summary>Small pieces of cards that are repeated or tinted.</summary>
internal static class CardPieces
{
    private const int StarSize = 18;

    public static readonly (string Name, Func<float, NineSlice> Paint)[] All =
    [
        ("star", scale => Stars(scale, 1, Colour.Hex("FFC93C"))),
        ("star-violet", scale => Stars(scale, 1, Colour.Hex("B07BFF"))),
        ("star-red", scale => Stars(scale, 1, Colour.Hex("FF5B66"))),
        ("stars", scale => Stars(scale, 6, Colour.Hex("FFC93C"))),
        ("star-empty", scale => Stars(scale, 1, Colour.Hex("4A4470"))),
        ("tag", Tag),
        ("mark", Mark),
        ("chosen", scale => Disc(scale, Colour.Hex("43B85C"), Shapes.Union(Shapes.Line(-11, 2, -3, 10, 3.8f), Shapes.Line(-3, 10, 12, -9, 3.8f)))),
        ("given-up", scale => Disc(scale, Colour.Hex("E2454C"), Shapes.Union(Shapes.Line(-9, -9, 9, 9, 3.8f), Shapes.Line(-9, 9, 9, -9, 3.8f)))),
    ];

    /// <summary>Stars in a row, to be repeated without a gap.</summary>
    private static NineSlice Stars(float scale, int count, Vector3 colour)
    {
        var canvas = new Canvas((int)(StarSize * count * scale), (int)(StarSize * scale), scale);
        for (int i = 0; i < count; i++) canvas.Solid(Shapes.Star((i - (count - 1) / 2f) * StarSize, .4f, 5, 7.6f, 4, .9f), colour, 2.4f, 1.5f, .6f);
        return new(canvas.ToImage(), 1, 0);
    }

    /// <summary>The dark ground of a small sign.</summary>
    private static NineSlice Mark(float scale)
    {
        Canvas canvas = Panels.Scaled(48, scale);
        Shape disc = Shapes.Circle(0, 0, 21.5f);
        canvas.Fill(disc.Grow(1.6f), Palette.Ink, .9f).Gradient(disc, Colour.Hex("4A3F86"), Colour.Hex("1B1438"), -22, 22).InnerGlow(disc, Colour.Hex("B9A8FF"), 2.4f, .6f);
        return new(canvas.ToImage(), 1, 0);
    }

    /// <summary>A white sign on a round plate.</summary>
    private static NineSlice Disc(float scale, Vector3 colour, Shape sign)
    {
        Canvas canvas = Panels.Scaled(64, scale);
        Shape disc = Shapes.Circle(0, 0, 25);
        canvas.Glow(disc.Move(0, 2), Panel.ShadowColour, 5, .5f).Fill(disc.Grow(3.6f), Palette.Ink).Fill(disc.Grow(1.6f), Vector3.One).Solid(disc.Grow(-1), colour, 6, 0)
            .Fill(sign, Vector3.One);
        return new(canvas.ToImage(), 1, 0);
    }

    /// <summary>What shines behind a head, in the colour of his tier: bright in the middle, with soft rays, and deep at the edges.</summary>
    public static NineSlice Light(float scale, Vector3 colour)
    {
        const int Size = 96;
        Vector3 heart = Colour.Lighter(colour, .72f), edge = colour * new Vector3(.50f, .36f, .58f);
        Canvas canvas = Panels.Scaled(Size, scale);
        canvas.Each(p =>
        {
            Vector2 from = p - new Vector2(0, -5);
            float far = from.Length() / (Size / 2), ray = Curve.Smooth(-.2f, .4f, MathF.Sin(MathF.Atan2(from.Y, from.X) * 12 + .6f));
            Vector3 lit = far < .62f ? Vector3.Lerp(heart, colour, Curve.Smooth(.1f, .62f, far)) : Vector3.Lerp(colour, edge, Curve.Smooth(.62f, 1.35f, far));
            return Canvas.Over(Colour.Lighter(lit, .20f * ray * Curve.Smooth(.25f, .6f, far)), 1);
        });
        return new(canvas.ToImage(), 1, 0);
    }

    /// <summary>White, so that a colour can be laid over it.</summary>
    private static NineSlice Tag(float scale)
    {
        Canvas canvas = Panels.Scaled(30, scale);
        Shape body = Shapes.Box(0, 0, 12, 12, 6);
        canvas.Glow(body.Move(0, 1), Panel.ShadowColour, 3, .4f).Fill(body.Grow(1.4f), Palette.Ink).Gradient(body, Vector3.One, new(.78f, .72f, .78f), -12, 12);
        return new(canvas.ToImage(), (int)(11 * scale), (int)(3 * scale));
    }
}
