using System.Numerics;

namespace Art.Painting;

/// <summary>Round stones that lie on the ground: the stages of a chapter on its map, seen from the height of a rider, and the places of
/// a party on its field, seen from nearer and lower, each line in a colour of its own.</summary>
internal static class Pads
{
    public static readonly (string Name, Func<float, NineSlice> Paint)[] All =
    [
        ("pad", scale => Pad(scale, "8F82EA", "5344B0")),
        ("pad-won", scale => Pad(scale, "58D2BE", "23918E")),
        ("pad-chosen", scale => Pad(scale, "FFDC74", "F0922E")),
        ("pad-closed", scale => Pad(scale, "A6A4B8", "6C6A86")),
        ("pad-boss", scale => Pad(scale, "F26A58", "A8243A")),
        ("slot-front", scale => Slot(scale, "FF8C74", "B0304A")),
        ("slot-middle", scale => Slot(scale, "86E29A", "1F8A66")),
        ("slot-back", scale => Slot(scale, "8CC4FF", "2E5CC0")),
        ("slot-spirit", scale => Slot(scale, "D2AEFF", "6E40C0")),
        ("slot-free", scale => Slot(scale, "DAD6F0", "7A74A4")),
        ("slot-light", Light),
        ("slot-plus", Plus),
        ("dais", Dais),
    ];

    /// <summary>Of a place on a field: its half width and height, the wall below its edge, and how far above the picture's middle it
    /// lies.</summary>
    private const float Wide = 112, High = 42, Thick = 15, Above = 9;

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
        // The stage's wall is its outline, let down.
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

    /// <summary>A ring of stones around an enamelled field with a golden edge.</summary>
    private static NineSlice Slot(float scale, string top, string bottom)
    {
        const int Stones = 18;
        const float Field = .77f, Flat = High / Wide;
        var canvas = new Canvas((int)(256 * scale), (int)(128 * scale), scale);
        Vector3 stone = Colour.Hex("F8EDDA"), shade = Colour.Hex("8E7488"), face = Colour.Hex(top), deep = Colour.Hex(bottom);
        Shape upper = Shapes.Ellipse(0, -Above, Wide, High), lower = Shapes.Ellipse(0, Thick - Above, Wide, High);
        Shape body = Shapes.Union(upper, lower, Shapes.Box(0, Thick / 2 - Above, Wide, Thick / 2));
        canvas.Glow(Shapes.Ellipse(5, Thick - Above + 5, Wide, High), Palette.Ink, 11, .6f);
        canvas.Fill(body.Grow(2.6f), Palette.Ink).Gradient(body, Vector3.Lerp(stone, shade, .5f), shade * .7f, -Above, High + Thick - Above);
        canvas.Gradient(upper, Colour.Lighter(stone, .5f), Vector3.Lerp(stone, shade, .22f), -Above - High, High - Above);
        for (int i = 0; i < Stones; i++)
        {
            (float sin, float cos) = MathF.SinCos((i + .5f) * MathF.Tau / Stones);
            float x = sin * Wide, y = cos * High - Above;
            canvas.Fill(Shapes.Line(x * Field, cos * High * Field - Above, x, y, 1).And(upper), Palette.Ink, .45f);
            if (cos > 0) canvas.Fill(Shapes.Line(x, y, x, y + Thick, 1).And(body.Without(upper)), Palette.Ink, .45f);
        }
        canvas.InnerGlow(upper, Vector3.One, 3, .6f);
        Shape Ring(float half) => Shapes.Ellipse(0, -Above, half, half * Flat);
        canvas.Fill(Ring(Wide * Field + 2), Palette.Ink, .9f).Gradient(Ring(Wide * Field), Colour.Hex("FFE9A8"), Colour.Hex("D88A32"), -High, High);
        canvas.Fill(Ring(80), Palette.Ink, .8f).Gradient(Ring(79), deep, face, -Above - 30, 30 - Above);
        canvas.Fill(Ring(62).Without(Ring(58)), Vector3.One, .34f);
        // A compass, so that the stone is no plain lid before somebody stands on it.
        canvas.Fill(Shapes.Polygon(0, 0, -Above - 20, 7, -Above - 3, 54, -Above, 7, 3 - Above, 0, 20 - Above, -7, 3 - Above, -54, -Above, -7, -Above - 3), Vector3.One, .3f);
        canvas.InnerGlow(Ring(79), Vector3.One, 4, .3f);
        return new(canvas.ToImage(), 1, 0);
    }

    /// <summary>Around the same stone, while it is chosen.</summary>
    private static NineSlice Light(float scale)
    {
        var canvas = new Canvas((int)(256 * scale), (int)(128 * scale), scale);
        Shape rim = Shapes.Ellipse(0, Thick / 2 - Above, Wide + 4, High + Thick / 2 + 3);
        canvas.Glow(rim.Edge(2), Colour.Hex("FFC848"), 10, .95f).Fill(rim.Edge(2.4f), Colour.Hex("FFF3B8"));
        return new(canvas.ToImage(), 1, 0);
    }

    /// <summary>Floats over a stone on which somebody may still stand.</summary>
    private static NineSlice Plus(float scale)
    {
        var canvas = new Canvas((int)(80 * scale), (int)(80 * scale), scale);
        Shape plus = Shapes.Union(Shapes.Box(0, 0, 22, 7.5f, 4), Shapes.Box(0, 0, 7.5f, 22, 4));
        canvas.Glow(plus, Colour.Hex("FFD86A"), 15, .8f).Fill(plus.Grow(3), Palette.Ink).Gradient(plus, Colour.Hex("FFFBE4"), Colour.Hex("FFCB52"), -20, 20);
        return new(canvas.ToImage(), 1, 0);
    }
}
