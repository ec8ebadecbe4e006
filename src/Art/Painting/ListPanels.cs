using System.Numerics;

namespace Art.Painting;

/// <summary>The slips of parchment on which lists write their lines, and what lies over one of them. What is white takes the colour it is
/// drawn with.</summary>
internal static class ListPanels
{
    private const float Half = 28, Round = 12;

    public static readonly (string Name, Func<float, NineSlice> Paint)[] All =
    [
        ("slip", new Panel(2 * (int)Half, Round, Colour.Hex("FFF8E6"), Colour.Hex("F0DCB4")) { Shadow = 6, Rim = .8f, Ink = 2 }.Paint),
        ("ingot", new Panel(2 * (int)Half, Round, Vector3.One, new(.84f, .64f, .50f)) { Shadow = 7, Lip = 4, Gloss = .34f, Rim = .95f, Ink = 2.5f }.Paint),
        ("metal", scale => Metal(scale, .95f, .16f)),
        ("metal-edge", scale => Metal(scale, .42f, .06f)),
        ("lit", Lit),
        ("outcome", Outcome),
        ("seal", Seal),
    ];

    /// <summary>An edge of metal around a line that lies in its shine.</summary>
    /// <param name="left">How strong the shine is there; it gets weaker towards the right.</param>
    private static NineSlice Metal(float scale, float left, float right)
    {
        const int Margin = 4;
        Canvas canvas = Panels.Scaled(2 * ((int)Half + Margin), scale);
        Shape body = Shapes.Box(0, 0, Half, Half, Round), inside = body.Grow(-4.5f);
        canvas.Around(body, 0, 2 * Half, (p, d) =>
        {
            float strong = float.Lerp(left, right, Curve.Smooth(-11, 11, p.X)) * float.Lerp(.66f, 1, Curve.Smooth(-11, 11, p.Y));
            return Canvas.Over(new(1, .97f, .93f), canvas.Cover(d) * strong);
        });
        canvas.Fill(body.Grow(1.4f).Without(inside.Grow(-1.4f)), Palette.Ink, .92f);
        // Bright above, with a second gleam near the foot.
        canvas.Around(body, 0, 6, (p, d) =>
        {
            float light = 1 - .42f * Curve.Smooth(-Half, Half * .5f, p.Y) + .3f * Curve.Smooth(Half * .5f, Half, p.Y);
            return Canvas.Over(Vector3.Min(new(light * 1.08f), Vector3.One), canvas.Cover(d) * canvas.Cover(-inside(p)));
        });
        canvas.Fill(body.Grow(-1.2f).Edge(.5f), Vector3.One, .75f);
        return new(canvas.ToImage(), (int)((Margin + Round + 5) * scale), (int)(Margin * scale));
    }

    /// <summary>Warm light on the line that is the player's own, within a golden rim.</summary>
    private static NineSlice Lit(float scale)
    {
        const int Margin = 10;
        Canvas canvas = Panels.Scaled(2 * ((int)Half + Margin), scale);
        Shape body = Shapes.Box(0, 0, Half, Half, Round), edge = body.Grow(-.8f).Edge(1.7f);
        canvas.Glow(edge, Colour.Hex("FFC94A"), Margin - 1, .75f);
        canvas.Gradient(body, Colour.Hex("FFF4C4"), Colour.Hex("FFD67C"), -Half, Half, .7f);
        canvas.Fill(edge.Grow(1.2f), Palette.Ink, .85f).Gradient(edge, Colour.Hex("FFF0BE"), Colour.Hex("F2A63A"), -Half, Half);
        return new(canvas.ToImage(), (int)((Margin + Round + 4) * scale), (int)(Margin * scale));
    }

    /// <summary>A coloured edge at the left, whose colour is soon lost to the right.</summary>
    private static NineSlice Outcome(float scale)
    {
        const float Band = 10, Long = 100;
        var canvas = new Canvas((int)(2 * Long * scale), (int)(2 * Half * scale), scale);
        Shape body = Shapes.Box(0, 0, Long, Half, Round);
        canvas.Around(body, 0, 2 * Half, (p, d) =>
        {
            float from = p.X + Long - Band, band = Curve.Saturate(.5f - from * scale);
            float fade = .34f * MathF.Pow(1 - Curve.Saturate(from / (2 * Long - 3 * Round)), 1.6f);
            Vector3 colour = new(float.Lerp(1, .84f, Curve.Smooth(-Half, Half, p.Y)));
            return Canvas.Over(from > 0 ? Vector3.One : colour, canvas.Cover(d) * MathF.Max(band, fade));
        });
        canvas.Fill(Shapes.Box(Band - Long + .6f, 0, .7f, Half), Palette.Ink, .28f);
        int round = (int)((Round + 5) * scale);
        return new(canvas.ToImage(), (int)((2 * Long - Round - 8) * scale), round, round, round, 0);
    }

    /// <summary>Wax with a pressed middle, on which a sign has room; it is drawn as a whole.</summary>
    private static NineSlice Seal(float scale)
    {
        const float Radius = 27;
        Canvas canvas = Panels.Scaled(72, scale);
        Shape wax = p => p.Length() - Radius - 1.5f * MathF.Sin(MathF.Atan2(p.Y, p.X) * 9 + .7f) - .9f * MathF.Sin(MathF.Atan2(p.Y, p.X) * 5);
        Shape pressed = Shapes.Circle(0, 0, 19.5f);
        canvas.Glow(wax.Move(0, 3), Panel.ShadowColour, 6, .5f).Solid(wax, new(.97f), 6, 2.2f, .8f);
        canvas.Gradient(pressed, new(.66f), new(.86f), -19, 19).InnerGlow(pressed, new(.42f), 4, .55f).Fill(pressed.Edge(.7f), new(.98f), .55f);
        canvas.Fill(Shapes.Ellipse(-9, -21, 8, 2.6f, -24), Vector3.One, .7f);
        return new(canvas.ToImage(), 1, 0);
    }
}
