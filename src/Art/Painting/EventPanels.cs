using System.Numerics;

namespace Art.Painting;

/// <summary>What the windows of events wear: sheets and cards in colours of their own, and paper lanterns for the days of a week.</summary>
internal static class EventPanels
{
    private static readonly (string Colour, string Top, string Bottom)[] colours =
    [
        ("ember", "84443C", "3C1C30"), ("night", "2B4384", "141C4A"), ("leaf", "2F6C62", "14323F"), ("sea", "2E86A6", "1A4272"), ("rose", "84406F", "40204E"), ("sun", "834A20", "422030"),
        ("wine", "8C3556", "42193A"), ("moss", "4F7440", "233C34"), ("sky", "3A74B0", "1D3870"),
    ];

    /// <summary>Cards on their sheets are blue, or they would be lost on so strong a red, and amber ones among others.</summary>
    private static readonly string[] onlySheets = ["wine", "sun"];

    private static readonly (string State, string Top, string Bottom, string Edge, float Light)[] lanterns =
    [
        ("off", "44609E", "24346E", "131C48", 0), ("due", "FFC040", "F0641C", "FFF0B0", 1), ("lit", "E08A38", "A84A2C", "FFC870", .6f),
    ];

    public static IEnumerable<(string Name, Func<float, NineSlice> Paint)> All()
    {
        // Leather buttons and tabs on the brown sheets of the smithy and the purse.
        Vector3 strap = Colour.Hex("B87A48"), hide = Colour.Hex("7C4624");
        foreach (var (state, button) in Panels.Button(strap, hide, .12f, .6f)) 
            yield return ($"neutral{state}-sun", (state == "-off" ? button with { Top = Colour.Hex("7A6250"), Bottom = Colour.Hex("5C4638") } : button).Paint);
        yield return ("tab-sun", new Panel(44, 12, Colour.Hex("6A3E26"), Colour.Hex("4C2A1C")) { Shadow = 2, Rim = .25f, Ink = 2 }.Paint);
        yield return ("tab-on-sun", new Panel(52, 12, Colour.Hex("D08C50"), Colour.Hex("9A5A2E")) { Line = 3, Shadow = 3, Rim = .5f, Ink = 2 }.Paint);
        yield return ("ear-sun", Panels.Ear(Colour.Hex("6A3E26"), Colour.Hex("4C2A1C"), isChosen: false));
        yield return ("ear-on-sun", Panels.Ear(Colour.Hex("D08C50"), Colour.Hex("9A5A2E"), isChosen: true));
        yield return ("ear-foot-sun", Panels.Foot(Colour.Hex("9A5A2E")));
        yield return ("tile-gold", new Panel(56, 14, Colour.Hex("CF9133"), Colour.Hex("84501F")) { Shadow = 6, Rim = .5f, Ink = 2 }.Paint);
        foreach (var (colour, high, low) in colours)
        {
            Vector3 top = Colour.Hex(high), bottom = Colour.Hex(low);
            yield return ("popup-" + colour, Panels.Sheet(top, bottom, 26).Paint);
            yield return ("window-" + colour, Panels.Sheet(Vector3.Lerp(top, bottom, .15f), bottom, 22, Panels.Narrow).Paint);
            yield return ("bar-" + colour, Panels.Bar(top, bottom).Paint);
            yield return ("sash-" + colour, scale => Ornaments.Sash(colour, Vivid(Colour.Lighter(top, .12f), 1.35f), Vivid(top, 1.02f), Vivid(top, .82f), scale));
            yield return ("pennant-" + colour, scale => Ornaments.Pennant(Vivid(Colour.Lighter(top, .08f), 1.25f), Vivid(top, .95f), scale));
            yield return ("weave-" + colour, scale => Ornaments.Weave(colour, scale));
            yield return ("tile-" + colour, new Panel(56, 14, Vector3.Lerp(Panels.LineTop, Vivid(top, 1.25f), .8f), Vector3.Lerp(Panels.LineBottom, bottom, .75f)) { Shadow = 6, Rim = .5f, Ink = 2 }.Paint);
            if (onlySheets.Contains(colour)) continue;
            yield return ("well-" + colour, new Panel(64, 12, Vivid(top, .9f), Vivid(top, 1.4f)) { Rim = .10f }.Paint);
            yield return ("tab-" + colour, new Panel(44, 12, Vector3.Lerp(top, bottom, .3f), Vector3.Lerp(top, bottom, .7f)) { Shadow = 2, Rim = .25f, Ink = 2 }.Paint);
            yield return ("ear-" + colour, Panels.Ear(Vector3.Lerp(top, bottom, .45f), Vector3.Lerp(top, bottom, .8f), isChosen: false));
            yield return ("ear-on-" + colour, Panels.Ear(Vivid(top, 1.5f), Vivid(top, 1), isChosen: true));
            yield return ("ear-foot-" + colour, Panels.Foot(Vivid(top, 1)));
            yield return ("tab-on-" + colour, new Panel(52, 12, Vivid(top, 1.34f), Vivid(top, .98f)) { Line = 3, Shadow = 3, Rim = .4f, Ink = 2 }.Paint);
            foreach (var (state, button) in Panels.Button(Vivid(top, 1.16f), Vivid(top, .80f), .10f, .45f))
                yield return ($"neutral{state}-{colour}", button.Paint);
            yield return ("card-" + colour, new Panel(56, 14, Vector3.Lerp(Panels.LineTop, Vivid(top, 1.1f), .5f), Vector3.Lerp(Panels.LineBottom, bottom, .45f)) { Shadow = 6, Rim = .5f, Ink = 2 }.Paint);
        }
        yield return ("sash", static scale => Ornaments.Sash("", Colour.Hex("9C84F4"), Colour.Hex("5B40C0"), Colour.Hex("4A33A0"), scale));
        yield return ("pennant", static scale => Ornaments.Pennant(Colour.Hex("8470E6"), Colour.Hex("4C34AC"), scale));
        yield return ("weave", static scale => Ornaments.Weave("", scale));
        yield return ("glory", static scale => Ornaments.Sash("", Colour.Hex("FFC94E"), Colour.Hex("E8791C"), Colour.Hex("C8382E"), scale));
        yield return ("fill", new Panel(120, 10, Vector3.One, Colour.Hex("84545C")).Paint);
        yield return ("paint", new Panel(40, 9, Vector3.One, new(.84f)) { Rim = .3f }.Paint);
        foreach (var (state, top, bottom, edge, light) in lanterns)
            yield return ("lantern-" + state, scale => Lantern(Colour.Hex(top), Colour.Hex(bottom), Colour.Hex(edge), light, scale));
    }

    /// <summary>Brighter without getting paler, so that white letters stand out and nothing looks switched off.</summary>
    internal static Vector3 Vivid(Vector3 colour, float light) => Vector3.Min(Vector3.Lerp(new(Vector3.Dot(colour, new(.3f, .59f, .11f))), colour, 1.12f) * light, Vector3.One);

    /// <summary>A paper lantern, whose folds lie in the parts that don't stretch.</summary>
    /// <param name="light">How far it shines around itself.</param>
    private static NineSlice Lantern(Vector3 top, Vector3 bottom, Vector3 edge, float light, float scale)
    {
        const int Half = 60, Round = 40, Margin = 22;
        Canvas canvas = Panels.Scaled(2 * (Half + Margin), scale);
        Shape body = Shapes.Box(0, 0, Half, Half, Round);
        canvas.Glow(body.Move(0, 6), Panel.ShadowColour, 14, .5f);
        if (light > 0) canvas.Glow(body, Colour.Hex("FFC45A"), Margin - 2, light);
        canvas.Fill(body.Grow(2.4f), Palette.Ink).Gradient(body, top, bottom, -Half, Half).InnerGlow(body, edge, 22, .7f);
        canvas.Around(body, 0, 0, (p, d) =>
        {
            float bend = MathF.Max(0, MathF.Abs(p.Y) - (Half - Round)) / Round, width = Half - Round + Round * MathF.Sqrt(MathF.Max(0, 1 - bend * bend));
            float fold = MathF.Min(MathF.Abs(MathF.Abs(p.X) - .45f * width), MathF.Abs(MathF.Abs(p.X) - .78f * width));
            return Canvas.Over(edge, canvas.Cover(fold - 1) * .4f);
        });
        int inset = Margin + Round + 4;
        return new(canvas.ToImage(), (int)(inset * scale), (int)(Margin * scale));
    }
}
