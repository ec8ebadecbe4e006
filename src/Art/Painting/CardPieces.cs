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
    ];

    /// <summary>So many in a row, to be repeated without a gap.</summary>
    private static NineSlice Stars(float scale, int count, Vector3 colour)
    {
        var canvas = new Canvas((int)(StarSize * count * scale), (int)(StarSize * scale), scale);
        for (int i = 0; i < count; i++) canvas.Solid(Shapes.Star((i - (count - 1) / 2f) * StarSize, .4f, 5, 7.6f, 4, .9f), colour, 2.4f, 1.5f, .6f);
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
