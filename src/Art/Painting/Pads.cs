using System.Numerics;

namespace Art.Painting;

/// <summary>Round stones that lie on the ground of a map, seen from the height of a rider: the stages of a chapter.</summary>
internal static class Pads
{
    public static readonly (string Name, Func<float, NineSlice> Paint)[] All =
    [
        ("pad", scale => Pad(scale, "8F82EA", "5344B0")),
        ("pad-won", scale => Pad(scale, "58D2BE", "23918E")),
        ("pad-chosen", scale => Pad(scale, "FFDC74", "F0922E")),
        ("pad-closed", scale => Pad(scale, "A6A4B8", "6C6A86")),
        ("pad-boss", scale => Pad(scale, "F26A58", "A8243A")),
        ("dais", Dais),
    ];

    /// <summary>A low round stage with a golden edge and a red cloth on it, for somebody who is shown to all.</summary>
    private static NineSlice Dais(float scale)
    {
        const float Wide = 186, High = 44, Thick = 24, Up = -14;
        var canvas = new Canvas((int)(400 * scale), (int)(150 * scale), scale);
        Vector3 stone = Colour.Hex("E8D4C4"), shade = Colour.Hex("5E4478"), gold = Colour.Hex("FFD25A"), bronze = Colour.Hex("A8622A");
        Shape upper = Shapes.Ellipse(0, Up, Wide, High);
        Shape body = Shapes.Union(upper, Shapes.Ellipse(0, Up + Thick, Wide, High), Shapes.Box(0, Up + Thick / 2, Wide, Thick / 2));
        canvas.Glow(Shapes.Ellipse(0, Up + Thick + 4, Wide + 2, High), Palette.Ink, 9, .6f);
        canvas.Fill(body.Grow(2.5f), Palette.Ink).Gradient(body, Vector3.Lerp(stone, shade, .4f), shade, Up, Up + High + Thick);
        for (int i = -6; i <= 6; i++)
        {
            float x = i * 28, y = Up + High * MathF.Sqrt(MathF.Max(0, 1 - x * x / (Wide * Wide)));
            canvas.Fill(Shapes.Line(x, y + 6, x, y + Thick - 1, .9f).And(body), Palette.Ink, .45f);
        }
        canvas.Gradient(Shapes.Ellipse(0, Up + 4, Wide, High).And(body), bronze * .8f, bronze, Up, Up + High);
        canvas.Gradient(upper, gold, Colour.Lighter(gold, .35f), Up - High, Up + High);
        Shape cloth = Shapes.Ellipse(0, Up, Wide - 12, High - 4.5f), middle = Shapes.Ellipse(0, Up, Wide - 34, High - 10);
        canvas.Fill(cloth.Grow(1.6f), Palette.Ink, .8f).Gradient(cloth, Colour.Hex("8A2448"), Colour.Hex("D04466"), Up - High, Up + High);
        canvas.Fill(middle.Edge(1), gold, .8f);
        return new(canvas.ToImage(), 1, 0);
    }

    private static NineSlice Pad(float scale, string top, string bottom)
    {
        const float Wide = 54, High = 29, Thick = 11, Up = -7;
        var canvas = new Canvas((int)(128 * scale), (int)(96 * scale), scale);
        Vector3 stone = Colour.Hex("F4E6CC"), shade = Colour.Hex("8E7488"), face = Colour.Hex(top), deep = Colour.Hex(bottom);
        Shape upper = Shapes.Ellipse(0, Up, Wide, High);
        // Its wall is the same outline, let down.
        Shape body = Shapes.Union(upper, Shapes.Ellipse(0, Up + Thick, Wide, High), Shapes.Box(0, Up + Thick / 2, Wide, Thick / 2));
        canvas.Glow(Shapes.Ellipse(5, Up + Thick + 5, Wide + 1, High), Palette.Ink, 9, .55f);
        canvas.Fill(body.Grow(2), Palette.Ink).Gradient(body, Vector3.Lerp(stone, shade, .45f), shade * .8f, Up, Up + High + Thick);
        // Joints between the stones of the wall.
        for (int i = -3; i <= 3; i++)
        {
            float x = i * 15.5f, y = Up + High * MathF.Sqrt(MathF.Max(0, 1 - x * x / (Wide * Wide)));
            canvas.Fill(Shapes.Line(x, y + 2, x, y + Thick - 1, .7f).And(body), Palette.Ink, .4f);
        }
        canvas.Gradient(upper, Colour.Lighter(stone, .5f), Vector3.Lerp(stone, shade, .12f), Up - High, Up + High);
        Shape inner = Shapes.Ellipse(0, Up + 1, Wide - 9, High - 6.5f);
        canvas.Fill(inner.Grow(1.4f), Palette.Ink, .85f).Gradient(inner, deep, face, Up - High + 6, Up + High - 4);
        canvas.InnerGlow(inner, Vector3.One, 3, .22f);
        canvas.Fill(Shapes.Ellipse(-14, Up - 10, 18, 5, -12).And(inner), Vector3.One, .16f);
        return new(canvas.ToImage(), 1, 0);
    }
}
