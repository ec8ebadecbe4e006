using System.Numerics;

namespace Art.Painting;

/// <summary>Grounds of things by what they are worth: light behind the thing, a thin bright frame and, where it lies, a soft shadow.</summary>
internal static class ItemFrames
{
    private const int Body = 100, Margin = 6;
    private const float Corner = 14, Line = 3.4f;

    private const int Ranks = 7;

    private static readonly (string Name, string Colour)[] grounds =
    [
        ("1", "8AA0F0"), ("2", "4DBB62"), ("3", "3E98F2"), ("4", "A45FEE"), ("5", "F5A623"), ("6", "EE4F6B"), ("7", "FFCB4D"),
        ("gold", "F0A32A"), ("red", "E8466A"), ("blue", "3D86F0"), ("sky", "2FB2E6"), ("green", "35B074"), ("teal", "22AFA8"),
        ("violet", "9A5CF0"), ("pink", "F06FB0"), ("orange", "F07E3A"), ("white", "8AA0F0"), ("silver", "8AA0F0"), ("copper", "D08550"),
        ("none", "4A4378"),
    ];

    public static IEnumerable<(string Name, Func<float, NineSlice> Paint)> All()
    {
        yield return ("amount", new Panel(24, 8, Colour.Hex("2A2250"), Colour.Hex("17112F")) { Alpha = .92f, Rim = .25f, Ink = 1.4f }.Paint);
        yield return ("plinth", Plinth);
        foreach (var (name, hex) in grounds)
        {
            var colour = Colour.Hex(hex);
            yield return ("worth-" + name, scale => Ground(colour, name == "none" ? .12f : .62f, scale));
            yield return ("worth-" + name + "-frame", scale => Frame(colour, scale));
        }
        // A piece has a frame for its stars, with a stone in it for its tier.
        foreach (var (stars, hex) in grounds[..Ranks])
            foreach (var (tier, stone) in grounds[..Ranks])
                yield return ($"worth-{stars}-frame-{tier}", scale => Frame(Colour.Hex(hex), scale, Colour.Hex(stone)));
        // A place that waits for something on a brown sheet.
        Vector3 hide = Colour.Hex("9A7250");
        yield return ("worth-none-sun", scale => Ground(hide, .12f, scale));
        yield return ("worth-none-frame-sun", scale => Frame(hide, scale));
    }

    private static NineSlice Ground(Vector3 colour, float bright, float scale)
    {
        Canvas canvas = Panels.Scaled(Body + 2 * Margin, scale);
        Shape body = Shapes.Box(0, 0, 49, 49, Corner);
        Vector3 light = Colour.Lighter(colour, bright), deep = colour * new Vector3(.50f, .40f, .62f);
        canvas.Glow(body.Move(0, 2), Panel.ShadowColour, 5, .5f);
        canvas.Around(body, 0, 100, (p, d) =>
        {
            var from = p - new Vector2(0, -7);
            float far = from.Length() / 70;
            var c = far < .6f ? Vector3.Lerp(light, colour, Curve.Smooth(.08f, .6f, far)) : Vector3.Lerp(colour, deep, Curve.Smooth(.58f, 1.1f, far));
            float ray = MathF.Pow(.5f + .5f * MathF.Cos(MathF.Atan2(from.Y, from.X) * 12), 2) * Curve.Smooth(.15f, .5f, far);
            return Canvas.Over(Colour.Lighter(c, ray * .11f), canvas.Cover(d));
        });
        return Slice(canvas.Glow(Shapes.Ellipse(0, 35, 20, 2.5f), Palette.Ink, 13, .34f, 1.4f), scale);
    }

    /// <param name="stone">The colour of what is set into the upper right corner, if anything.</param>
    private static NineSlice Frame(Vector3 colour, float scale, Vector3? stone = null)
    {
        Canvas canvas = Panels.Scaled(Body + 2 * Margin, scale);
        Shape body = Shapes.Box(0, 0, 50, 50, Corner), window = Shapes.Box(0, 0, 50 - Line, 50 - Line, Corner - Line);
        canvas.Fill(body.Grow(1.8f).Without(window.Grow(-1)), Palette.Ink, .9f);
        canvas.Gradient(body.Without(window), Colour.Lighter(colour, .66f), Colour.Lighter(colour, .08f), -50, 50);
        if (stone is not { } cut) return Slice(canvas, scale);
        const float At = 42, Half = 6.6f;
        Shape jewel = Shapes.Box(0, 0, Half, Half, 1.6f).Turn(45).Move(At, -At), shine = Shapes.Circle(At - 1.8f, -At - 2.4f, 1.9f);
        canvas.Fill(jewel.Grow(3.2f), Palette.Ink).Fill(jewel.Grow(1.9f), Palette.Gold);
        return Slice(canvas.Gradient(jewel, Colour.Lighter(cut, .5f), cut * .82f, -At - 8, -At + 8).Fill(shine, Vector3.One, .85f), scale);
    }

    /// <summary>A block of stone to set a thing on.</summary>
    private static NineSlice Plinth(float scale)
    {
        const int Size = 64;
        Canvas canvas = Panels.Scaled(Size + 2 * Margin, scale);
        Vector3 stone = Colour.Hex("8E84B4");
        Shape block = Shapes.Box(0, 6, 30, 25, 7), top = Shapes.Box(0, -18, 32, 13, 12);
        canvas.Glow(block.Move(0, 3), Panel.ShadowColour, 5, .6f).Fill(block.Grow(2), Palette.Ink).Gradient(block, stone * .62f, stone * new Vector3(.42f, .38f, .5f), -6, 31);
        canvas.Fill(top.Grow(2), Palette.Ink).Gradient(top, Colour.Lighter(stone, .42f), stone, -31, -5).Fill(Shapes.Box(0, -19, 24, 6, 6), Palette.Ink, .16f);
        return new(canvas.ToImage(), (int)((Margin + 28) * scale), (int)(Margin * scale));
    }

    private static NineSlice Slice(Canvas canvas, float scale) => new(canvas.ToImage(), (int)((Margin + 18) * scale), (int)(Margin * scale));
}
