using System.Numerics;

namespace Art.Painting;

/// <summary>Gauges, switches, sliders, round buttons and marks. Those in white take the colour they are drawn with.</summary>
internal static class Controls
{
    public static readonly (string Name, Func<float, NineSlice> Paint)[] All =
    [
        ("gauge", Gauge),
        ("gauge-fill", GaugeFill),
        ("scroll", scale => Groove(scale, 12, Colour.Hex("140F2A"), .6f)),
        ("scroll-knob", scale => Bar(scale, 12, Palette.Gold)),
        ("slider", scale => Groove(scale, 16, Colour.Hex("120D26"), 1)),
        ("slider-knob", scale => Knob(scale, Palette.Cream)),
        ("toggle", scale => Switch(scale, Colour.Hex("3F3879"), Colour.Hex("2A2458"))),
        ("toggle-on", scale => Switch(scale, Colour.Hex("4FCBB6"), Colour.Hex("2A9C97"))),
        ("toggle-knob", scale => Knob(scale, Palette.Cream)),
        ("check", scale => CheckBox(scale, false)),
        ("check-on", scale => CheckBox(scale, true)),
        ("badge", scale => Badge(scale)),
        ("round", scale => Round(scale, 0, 0)),
        ("round-over", scale => Round(scale, .14f, 0)),
        ("round-down", scale => Round(scale, -.14f, 2)),
        ("round-off", scale => Round(scale, -.45f, 0)),
        ("round-won", scale => Round(scale, 0, 0, "4FC4B0", "1F7C80")),
        ("round-chosen", scale => Round(scale, 0, 0, "FFD468", "F08A2C")),
        ("selected", static scale => Selected(scale, Colour.Hex("FFE9A8"), Palette.Gold)),
        ("kept", static scale => Selected(scale, Colour.Hex("B8F8B0"), Colour.Hex("34B45C"))),
        ("halo", Halo),
        ("frame", Frame),
        ("alarm", Alarm),
        ("bubble", Bubble),
        ("pill-tail", PillTail),
        ("face-own", scale => Medal(scale, Colour.Hex("8ED8FF"), Colour.Hex("2F7BE0"))),
        ("face-foe", scale => Medal(scale, Colour.Hex("FF8A78"), Colour.Hex("E0202E"))),
        ("boss", BossPlate),
        ("boss-seal", BossSeal),
        ("ribbon", scale => Ribbon(scale, Colour.Hex("FFD468"), Colour.Hex("EE9234"))),
        ("ribbon-night", scale => Ribbon(scale, Colour.Hex("8A83D2"), Colour.Hex("4B4590"))),
        ("ribbon-ancient", scale => Ribbon(scale, Colour.Hex("A8F4EA"), Colour.Hex("3FB9BC"))),
        ("ribbon-mythic", scale => Ribbon(scale, Colour.Hex("FFC2E4"), Colour.Hex("F070B4"))),
        ("arch", scale => Arch(scale, Colour.Hex("FFDC74"), Colour.Hex("F08A2C"))),
        ("arch-lost", scale => Arch(scale, Colour.Hex("8A83D2"), Colour.Hex("4B4590"))),
        ("stripe", scale => Stripe(scale, fadesLeft: true)),
        ("stripe-left", scale => Stripe(scale, fadesLeft: false)),
        ("awning", static scale => Awning(Colour.Hex("F0706A"), scale)),
        ("dusk", Dusk),
        ("lustre", Lustre),
    ];

    /// <summary>Evening over a picture: deep blue, and darker towards the edges; it is stretched as a whole.</summary>
    private static NineSlice Dusk(float scale)
    {
        const float Half = 64, Least = .12f, Most = .84f;
        Vector3 night = Colour.Hex("120B30");
        Canvas canvas = Panels.Scaled(2 * (int)Half, scale);
        canvas.Each(p => Canvas.Over(night, float.Lerp(Least, Most, Curve.Smooth(.42f, 1.32f, p.Length() / Half))));
        return new(canvas.ToImage(), 1, 0);
    }

    /// <summary>Light that falls on a sheet from above; it is stretched as a whole.</summary>
    private static NineSlice Lustre(float scale)
    {
        const float Half = 64;
        Canvas canvas = Panels.Scaled(2 * (int)Half, scale);
        canvas.Each(p =>
        {
            float far = 1 - Curve.Smooth(0, 1, new Vector2(p.X / Half * .96f, (p.Y + Half) / (1.5f * Half)).Length());
            return Canvas.Over(Vector3.One, far * far);
        });
        return new(canvas.ToImage(), 1, 0);
    }

    /// <summary>Two stripes of a stall's roof, each with a round end; they go on to both sides.</summary>
    internal static NineSlice Awning(Vector3 cloth, float scale)
    {
        const float Stripe = 24, Height = 36, Top = -Height / 2, End = 4;
        var canvas = new Canvas((int)(2 * Stripe * scale), (int)(Height * scale), scale);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Vector3 colour = side < 0 ? cloth : Colour.Hex("FFF3DC");
            Shape stripe = Shapes.Union(
                Shapes.Box(side * Stripe / 2, (Top + End) / 2, Stripe / 2, (End - Top) / 2),
                Shapes.Circle(side * Stripe / 2, End, Stripe / 2 - .4f));
            canvas.Glow(stripe.Move(0, 2), Panel.ShadowColour, 4, .4f).Fill(stripe.Grow(1.2f), Palette.Ink);
            canvas.Gradient(stripe, colour, colour * new Vector3(.80f, .70f, .80f), -6, 17);
        }
        canvas.Fill(Shapes.Box(0, Top + 2, Stripe + 2, 2.5f), Vector3.One, .35f);
        return new(canvas.ToImage(), 1, 0);
    }

    private static NineSlice Gauge(float scale)
    {
        Canvas canvas = Panels.Scaled(40, scale);
        Shape body = Shapes.Box(0, 0, 16, 16, 8);
        canvas.Fill(body.Grow(1.5f), Palette.Ink, .9f).Gradient(body, Colour.Hex("221B40"), Colour.Hex("4C4484"), -16, 16);
        return new(canvas.ToImage(), (int)(18 * scale), (int)(2 * scale));
    }

    private static NineSlice GaugeFill(float scale)
    {
        Canvas canvas = Panels.Scaled(32, scale);
        canvas.Gradient(Shapes.Box(0, 0, 16, 16, 7), Vector3.One, new(.74f, .70f, .78f), -10, 16).Fill(Shapes.Box(0, -8, 13, 4, 4), Vector3.One, .45f);
        return new(canvas.ToImage(), (int)(9 * scale), 0);
    }

    private static NineSlice Groove(float scale, int size, Vector3 colour, float alpha)
    {
        Canvas canvas = Panels.Scaled(size + 4, scale);
        Shape body = Shapes.Box(0, 0, size / 2f, size / 2f, size / 2f);
        canvas.Fill(body.Grow(1.2f), Palette.Ink, alpha * .8f).Gradient(body, colour * .8f, colour * 1.4f, -size / 2f, size / 2f, alpha);
        return new(canvas.ToImage(), (int)((size / 2 + 1) * scale), (int)(2 * scale));
    }

    private static NineSlice Bar(float scale, int size, Vector3 colour)
    {
        Canvas canvas = Panels.Scaled(size + 4, scale);
        canvas.Solid(Shapes.Box(0, 0, size / 2f - 1, size / 2f - 1, size / 2f - 1), colour, 3, 1.6f, .4f);
        return new(canvas.ToImage(), (int)((size / 2 + 1) * scale), (int)(2 * scale));
    }

    private static NineSlice Knob(float scale, Vector3 colour)
    {
        Canvas canvas = Panels.Scaled(40, scale);
        canvas.Glow(Shapes.Circle(0, 2, 13), Panel.ShadowColour, 5, .5f).Solid(Shapes.Circle(0, 0, 13), colour, 5, 2.2f).Fill(Shapes.Star(0, 0, 4, 6, 2.4f, .4f), Palette.Gold * .85f, .9f);
        return new(canvas.ToImage(), (int)(19 * scale), (int)(4 * scale));
    }

    private static NineSlice Switch(float scale, Vector3 top, Vector3 bottom)
    {
        Canvas canvas = Panels.Scaled(40, scale);
        Shape body = Shapes.Box(0, 0, 16, 16, 16);
        canvas.Fill(body.Grow(2), Palette.Ink).Gradient(body, bottom, top, -16, 16).InnerGlow(body, Palette.Ink, 5, .5f);
        return new(canvas.ToImage(), (int)(19 * scale), (int)(4 * scale));
    }

    private static NineSlice CheckBox(float scale, bool on)
    {
        Canvas canvas = Panels.Scaled(40, scale);
        Shape body = Shapes.Box(0, 0, 15, 15, 6);
        canvas.Fill(body.Grow(2), Palette.Ink).Gradient(body, Colour.Hex("1E1838"), Colour.Hex("39316C"), -15, 15).InnerGlow(body, Palette.Muted, 1.6f, .35f);
        if (on) canvas.Solid(Shapes.Union(Shapes.Line(-8, 1, -2, 8, 3.2f), Shapes.Line(-2, 8, 10, -8, 3.2f)), Colour.Hex("8BEA7A"), 3, 1.8f);
        return new(canvas.ToImage(), (int)(19 * scale), (int)(3 * scale));
    }

    private static NineSlice Badge(float scale)
    {
        Canvas canvas = Panels.Scaled(32, scale);
        canvas.Glow(Shapes.Circle(0, 1, 11), Panel.ShadowColour, 4, .5f).Solid(Shapes.Circle(0, 0, 12), Colour.Hex("F04E4E"), 4, 1.6f, .5f);
        return new(canvas.ToImage(), (int)(15 * scale), (int)(3 * scale));
    }

    /// <summary>A dark disc in a golden ring.</summary>
    private static NineSlice Round(float scale, float light, float sunk, string top = "554C9A", string bottom = "2A2458")
    {
        Canvas canvas = Panels.Scaled(80, scale);
        Vector3 Lit(Vector3 c) => light > 0 ? Colour.Lighter(c, light) : c * (1 + light);
        Shape disc = Shapes.Circle(0, sunk, 31);
        canvas.Glow(disc.Move(0, 2), Panel.ShadowColour, 7, .55f).Fill(disc.Grow(2), Palette.Ink);
        canvas.Gradient(disc, Lit(Colour.Hex("FFE08A")), Lit(Colour.Hex("B97029")), -31, 31).Fill(disc.Grow(-3.5f), Palette.Ink);
        canvas.Gradient(disc.Grow(-5), Lit(Colour.Hex(top)), Lit(Colour.Hex(bottom)), -26, 26).Fill(Shapes.Ellipse(0, sunk - 13, 19, 10), Vector3.One, .10f);
        return new(canvas.ToImage(), (int)(39 * scale), (int)(8 * scale));
    }

    /// <summary>White that fades away to the right, or to both sides; it is stretched as a whole.</summary>
    private static NineSlice Stripe(float scale, bool fadesLeft)
    {
        Canvas canvas = Panels.Scaled(64, scale);
        canvas.Each(p => Canvas.Over(Vector3.One, 1 - Curve.Smooth(fadesLeft ? 14 : 0, 31, fadesLeft ? MathF.Abs(p.X) : p.X)));
        return new(canvas.ToImage(), 1, 0);
    }

    /// <summary>Rounds off a picture that lies under it, a little smaller.</summary>
    private static NineSlice Frame(float scale)
    {
        Canvas canvas = Panels.Scaled(44, scale);
        Shape body = Shapes.Box(0, 0, 20, 20, 10);
        canvas.Fill(body.Without(body.Grow(-5)), Palette.Ink).Fill(body.Grow(-3.5f).Edge(.8f), Palette.Gold, .8f);
        return new(canvas.ToImage(), (int)(15 * scale), (int)(2 * scale));
    }

    /// <summary>A frame of light around somebody in danger; it takes the colour that it is drawn with.</summary>
    private static NineSlice Alarm(float scale)
    {
        Canvas canvas = Panels.Scaled(72, scale);
        Shape edge = Shapes.Box(0, 0, 26, 26, 12).Edge(2.6f);
        canvas.Glow(edge, Vector3.One, 7, .8f).Fill(edge, Vector3.One);
        return new(canvas.ToImage(), (int)(26 * scale), (int)(8 * scale));
    }

    /// <summary>A golden frame around what is chosen.</summary>
    private static NineSlice Selected(float scale, Vector3 light, Vector3 colour)
    {
        Canvas canvas = Panels.Scaled(72, scale);
        Shape edge = Shapes.Box(0, 0, 26.5f, 26.5f, 13).Edge(1.7f);
        canvas.Glow(edge, colour, 6, .55f).Fill(edge.Grow(1.3f), Palette.Ink, .8f).Gradient(edge, light, colour, -27, 27);
        return new(canvas.ToImage(), (int)(26 * scale), (int)(8 * scale));
    }

    /// <summary>Golden light around something that is ready.</summary>
    private static NineSlice Halo(float scale)
    {
        Canvas canvas = Panels.Scaled(76, scale);
        Shape body = Shapes.Box(0, 0, 24, 24, 9);
        canvas.Glow(body.Grow(1), Colour.Hex("FFB02E"), 13, .95f).Glow(body.Grow(1), Colour.Hex("FFF0B0"), 5, .95f);
        return new(canvas.ToImage(), (int)(30 * scale), (int)(14 * scale));
    }

    /// <summary>A speech bubble with its tail on the left.</summary>
    private static NineSlice Bubble(float scale)
    {
        Canvas canvas = Panels.Scaled(84, scale);
        Shape body = Shapes.Union(Shapes.Box(0, 0, 30, 30, 15), Shapes.Polygon(1, -26, -2, -38, 14, -22, 12));
        canvas.Glow(body.Move(0, 3), Panel.ShadowColour, 8, .4f).Fill(body.Grow(2), Colour.Hex("5A4468")).Gradient(body, Colour.Hex("FFFDF6"), Colour.Hex("F8E6CB"), -30, 30);
        return new(canvas.ToImage(), (int)(38 * scale), (int)(34 * scale), (int)(28 * scale), (int)(42 * scale), (int)(12 * scale));
    }

    /// <summary>Hangs on a pill and points to whoever speaks; it is stretched as a whole.</summary>
    private static NineSlice PillTail(float scale)
    {
        Canvas canvas = Panels.Scaled(24, scale);
        Shape body = Shapes.Polygon(1, -9, -10, 9, -10, 0, 9);
        canvas.Fill(body.Grow(1.5f).And(Shapes.Below(-10)), Palette.Ink, .64f).Fill(body, Colour.Hex("15102B"), .80f);
        return new(canvas.ToImage(), 1, 0);
    }

    /// <summary>A small round ground for a face.</summary>
    private static NineSlice Medal(float scale, Vector3 top, Vector3 bottom)
    {
        Canvas canvas = Panels.Scaled(40, scale);
        Shape body = Shapes.Box(0, 0, 18, 18, 18);
        canvas.Fill(body.Grow(1.5f), Palette.Ink).Gradient(body, top, bottom, -18, 18).Fill(body.Grow(-3), Palette.Cream);
        return new(canvas.ToImage(), 1, 0);
    }

    /// <summary>Dark red velvet in a golden rim, with a gilded fitting and a ruby in each corner.</summary>
    private static NineSlice BossPlate(float scale)
    {
        const float Half = 44;
        Canvas canvas = Panels.Scaled(104, scale);
        Shape body = Shapes.Box(0, 0, Half, Half, 11), line = body.Grow(-2.5f).Edge(1.3f);
        Shape fittings = Shapes.InCorners(Shapes.Circle(Half, Half, 19)).And(body.Grow(2));
        Shape stones = Shapes.InCorners(Shapes.Circle(Half - 7, Half - 7, 4));
        canvas.Glow(body.Move(0, 3), Panel.ShadowColour, 7, .5f).Fill(body.Grow(1.8f), Palette.Ink).Gradient(body, Colour.Hex("4A1D48"), Colour.Hex("1E0E2C"), -Half, Half);
        canvas.Gradient(line, Colour.Hex("FFE9A8"), Colour.Hex("C9803A"), -Half, Half);
        canvas.Fill(fittings.Grow(1.6f), Palette.Ink).Gradient(fittings, Colour.Hex("FFF0B8"), Colour.Hex("D8923C"), -Half, Half);
        canvas.Fill(stones.Grow(1.3f), Colour.Hex("7A3A14")).Fill(stones, Colour.Hex("F0364A")).Fill(Shapes.InCorners(Shapes.Circle(Half - 8, Half - 8, 1.3f)), Palette.Cream);
        return new(canvas.ToImage(), (int)(28 * scale), (int)(8 * scale));
    }

    /// <summary>The ground of a boss's face: a red star of light in a thick golden ring.</summary>
    private static NineSlice BossSeal(float scale)
    {
        Canvas canvas = Panels.Scaled(92, scale);
        Shape ring = Shapes.Circle(0, 0, 41), well = Shapes.Circle(0, 0, 34);
        Shape spikes = Shapes.Union([.. Enumerable.Range(0, 4).Select(static i => Shapes.Polygon(1, -9, -37, 0, -45, 9, -37).Turn(45 + 90 * i))]);
        Shape body = Shapes.Union(ring, spikes);
        canvas.Glow(ring.Move(0, 3), Panel.ShadowColour, 4, .5f).Fill(body.Grow(1.2f), Palette.Ink).Gradient(body, Colour.Hex("FFF0B8"), Colour.Hex("CF8436"), -42, 42);
        canvas.Fill(well.Grow(1.6f), Colour.Hex("5A1830")).Gradient(well, Colour.Hex("F2685A"), Colour.Hex("6A1846"), -34, 34);
        return new(canvas.ToImage(), 1, 0);
    }

    /// <summary>A ribbon that rises to its middle, with notched ends that hang behind it; it is drawn as a whole.</summary>
    private static NineSlice Arch(float scale, Vector3 top, Vector3 bottom)
    {
        const float Rise = 14, HalfWidth = 200, HalfHeight = 37, End = 246;
        var canvas = new Canvas((int)(512 * scale), (int)(136 * scale), scale);
        foreach (int s in (ReadOnlySpan<int>)[-1, 1])
        {
            Shape end = Bent(Shapes.Polygon(1, s * 168, -16, s * End, -16, s * (End - 20), 18, s * End, 52, s * 168, 52));
            Shape fold = Bent(Shapes.Polygon(1, s * 168, 36, s * (HalfWidth - 2), 36, s * 168, 52));
            canvas.Fill(end.Grow(2.5f), Palette.Ink).Gradient(end, bottom * .86f, bottom * .62f, -10, 60).Fill(fold, bottom * .36f);
        }
        Shape body = Bent(Shapes.Box(0, 0, HalfWidth, HalfHeight, 5)), seam = Bent(Shapes.Box(0, 0, HalfWidth + 9, HalfHeight - 7));
        canvas.Glow(body.Move(0, 4), Panel.ShadowColour, 8, .45f).Fill(body.Grow(2.5f), Palette.Ink);
        canvas.Around(body, 0, 0, (p, d) => Canvas.Over(Vector3.Lerp(top, bottom, Curve.Smooth(-HalfHeight, HalfHeight, Flat(p).Y)), canvas.Cover(d)));
        canvas.InnerGlow(body, Vector3.One, 3, .55f).Fill(seam.Edge(.8f).And(body.Grow(-1)), Vector3.One, .5f);
        return new(canvas.ToImage(), 1, 0);

        static Vector2 Flat(Vector2 p) => new(p.X, p.Y + 18 - p.X * p.X * Rise / (HalfWidth * HalfWidth));
        static Shape Bent(Shape flat) => p => flat(Flat(p));
    }

    /// <summary>A title ribbon with folded, notched ends.</summary>
    private static NineSlice Ribbon(float scale, Vector3 top, Vector3 bottom)
    {
        var canvas = new Canvas((int)(132 * scale), (int)(60 * scale), scale);
        foreach (int s in (ReadOnlySpan<int>)[-1, 1])
        {
            Shape end = Shapes.Polygon(1, s * 34, -12, s * 60, -12, s * 52, 5, s * 60, 22, s * 34, 22);
            canvas.Fill(end.Grow(2), Palette.Ink).Gradient(end, bottom * .82f, bottom * .62f, -12, 22);
        }
        Shape body = Shapes.Box(0, 0, 44, 20, 5);
        canvas.Glow(body.Move(0, 3), Panel.ShadowColour, 6, .45f).Fill(body.Grow(2), Palette.Ink).Gradient(body, top, bottom, -20, 20).InnerGlow(body, Vector3.One, 2, .5f);
        return new(canvas.ToImage(), (int)(34 * scale), (int)(24 * scale), (int)(34 * scale), (int)(24 * scale), (int)(8 * scale));
    }
}
