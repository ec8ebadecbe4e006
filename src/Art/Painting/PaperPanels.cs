using System.Numerics;

namespace Art.Painting;

/// <summary>Light grounds inside coloured frames: sheets, tiles, choices and fields of cream paper, and the small frame of a tip.</summary>
internal static class PaperPanels
{
    private static readonly Vector3 Seam = Colour.Hex("A87440"), Bark = Colour.Hex("5A331C");

    /// <summary>The names are those of the dark ones, with an ending.</summary>
    public static readonly (string Name, Func<float, NineSlice> Paint)[] All =
    [
        ("inset-day", Sheet),
        ("row-day", new Panel(36, 7, Colour.Hex("FFF7E2"), Colour.Hex("F5E2B8")) { Shadow = 3, Rim = .7f, Ink = 1.5f, InkColour = Seam }.Paint),
        ("card-day", new Panel(56, 11, Colour.Hex("FFFFFB"), Colour.Hex("FBEBC8")) { Shadow = 5, Rim = .9f, Ink = 1.5f, InkColour = Seam }.Paint),
        ("tab-day", new Panel(44, 11, Colour.Hex("FFF9E8"), Colour.Hex("F2DFB4")) { Shadow = 3, Rim = .7f, Ink = 1.5f, InkColour = Seam }.Paint),
        ("tab-on-day", new Panel(52, 11, Colour.Hex("FFF0A6"), Colour.Hex("FFC24E")) { Line = 2.5f, Shadow = 5, Rim = .9f, Ink = 2, InkColour = Colour.Hex("8A4510") }.Paint),
        ("field-day", new Panel(48, 10, Colour.Hex("FFFFFF"), Colour.Hex("FFF8E8")) { Rim = .2f, Ink = 2, InkColour = Bark }.Paint),
        ("pill-day", new Panel(44, 18, Colour.Hex("E9D09C"), Colour.Hex("F7E8C4")) { Ink = 1.5f, InkColour = Seam, Rim = .1f }.Paint),
        ("well-day", new Panel(64, 12, Colour.Hex("FFE9AE"), Colour.Hex("F2B45C")) { Rim = .5f, Ink = 1.5f, InkColour = Seam }.Paint),
        ("gauge-day", new Panel(32, 8, Colour.Hex("5E3A22"), Colour.Hex("9A7048")) { Ink = 1.5f, InkColour = Bark }.Paint),
        ("tooltip-day", new Panel(44, 10, Colour.Hex("8A5430"), Colour.Hex("5C3219")) { Line = 3, Shadow = 6, Rim = .3f, Ink = 2, InkColour = Colour.Hex("3A1C0C") }.Paint),
        ("tip", Tip),
        ("note", Note),
    ];

    /// <summary>A page that lies on the leather of a frame: a little darker towards its edges, with a ruled line around what is written.
    /// </summary>
    private static NineSlice Sheet(float scale)
    {
        const float Half = 40, Round = 7, Line = 5;
        const int Margin = 6;
        Canvas canvas = Panels.Scaled(2 * ((int)Half + Margin), scale);
        Shape page = Shapes.Box(0, 0, Half, Half, Round);
        canvas.Glow(page.Move(0, 2), Panel.ShadowColour, 6, .6f, 1.8f).Fill(page.Grow(2), Palette.Ink);
        canvas.Gradient(page, Colour.Hex("FFF5DC"), Colour.Hex("F1DCAE"), -Half + 20, Half - 20).InnerGlow(page, Colour.Hex("C99A58"), 14, .34f);
        canvas.Fill(page.Grow(-Line).Edge(.6f), Seam, .38f).InnerGlow(page, Vector3.One, 1.6f, .7f);
        return new(canvas.ToImage(), (int)((Margin + 18) * scale), (int)(Margin * scale));
    }

    /// <summary>Parchment in a thin golden rim, with a jewelled fitting on two of its corners: the little sister of a window's frame.
    /// </summary>
    private static NineSlice Tip(float scale)
    {
        const int Half = 52, Margin = 14, Corner = 36;
        Canvas canvas = Panels.Scaled(2 * (Half + Margin), scale);
        Shape whole = Parchment(canvas, Half, 12);
        Panel.Fit(canvas, whole, Half, .74f, Colour.Hex("5143A8"), static (x, y) => x == y);
        return new(canvas.ToImage(), (int)((Margin + Corner) * scale), (int)(Margin * scale));
    }

    /// <summary>Parchment for a single line, which leaves no room for fittings.</summary>
    private static NineSlice Note(float scale)
    {
        const int Half = 26, Margin = 12, Corner = 14;
        Canvas canvas = Panels.Scaled(2 * (Half + Margin), scale);
        Parchment(canvas, Half, 11);
        return new(canvas.ToImage(), (int)((Margin + Corner) * scale), (int)(Margin * scale));
    }

    private static Shape Parchment(Canvas canvas, float half, float round)
    {
        const float Rim = 3.2f;
        Shape whole = Shapes.Box(0, 0, half, half, round), page = whole.Grow(-Rim - 1.6f);
        canvas.Glow(whole.Move(0, 4), Panel.ShadowColour, 11, .6f, 1.8f).Fill(whole.Grow(2), Palette.Ink);
        canvas.Gradient(whole, Panel.BrightBrass, Panel.DeepBrass, -half, half).Fill(whole.Grow(-Rim), Palette.Ink, .9f);
        canvas.Gradient(page, Colour.Hex("FFF8E4"), Colour.Hex("F3DFB2"), -half * .4f, half * .4f);
        canvas.InnerGlow(page, Colour.Hex("C99A58"), half * .25f, .32f).InnerGlow(page, Vector3.One, 1.4f, .6f);
        return whole;
    }
}
