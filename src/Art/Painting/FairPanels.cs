using System.Numerics;

namespace Art.Painting;

/// <summary>What the lists of events are made of: trays of a stall, notes, maps, stamp cards, enamel and wrapping paper.</summary>
internal static class FairPanels
{
    private const int Margin = 14;

    private static readonly Vector3 lightGold = Colour.Hex("FFE3A0"), darkGold = Colour.Hex("B9792F"), white = Vector3.One;
    private static readonly Vector3 bark = Colour.Hex("5A331C"), paper = Colour.Hex("FFF8E4"), agedPaper = Colour.Hex("F2DDB0");

    private static readonly (string Name, string Wood, string Deep, string Top, string Bottom)[] trays =
    [
        ("tray", "D9A066", "8E5A34", "FFF8E4", "F3DDB0"),
        ("tray-sea", "E8CFA2", "A8825A", "FFFDF2", "DDF0EE"),
        ("tray-rose", "FFC4D8", "C4648E", "FFFCF4", "FFDDE8"),
    ];

    private static readonly (string Name, string Top, string Bottom, string Light, string Dark)[] enamels =
    [
        ("moonbar", "526CCC", "2C4294", "F2F6FF", "7C88B8"),
        ("moonbar-due", "8296F4", "4660C4", "FFF0B8", "C98A34"),
        ("wishcard", "A04E9E", "5E2E7A", "FFD2C8", "B8607A"),
        ("wishcard-due", "D868B0", "8C3C94", "FFF0B8", "C98A34"),
        ("lampcard", "6A3A52", "341C36", "F6B478", "9A4E34"),
        ("lampcard-due", "B45A3C", "5E2634", "FFF0B8", "C98A34"),
    ];

    private static readonly (string Colour, string Top, string Bottom)[] stocks =
        [("", "C4485A", "82243C"), ("-ember", "D04A4A", "8A2434"), ("-sky", "4A86CE", "24508E"), ("-leaf", "3C9474", "1E5A4C"), ("-sun", "D68A34", "8E4A1E")];

    private static readonly (string Top, string Bottom, string Print, string Ribbon)[] wrappings =
    [
        ("EE6A72", "C23A58", "FFE6D8", "FFE08A"), ("4CA8C8", "2A709E", "DFF8FF", "FFF3DC"), ("F2B23E", "D67E28", "FFF4CC", "E8504E"),
    ];

    public static IEnumerable<(string Name, Func<float, NineSlice> Paint)> All()
    {
        foreach (var (name, wood, deep, top, bottom) in trays)
            yield return (name, scale => Tray(Colour.Hex(wood), Colour.Hex(deep), Colour.Hex(top), Colour.Hex(bottom), scale));
        yield return ("awning-sea", static scale => Controls.Awning(Colour.Hex("35B0D2"), scale));
        yield return ("awning-rose", static scale => Controls.Awning(Colour.Hex("F27AA4"), scale));
        yield return ("price", new Panel(52, 15, Colour.Hex("FFF6DC"), Colour.Hex("EFD49C")) { Shadow = 5, Lip = 4, Rim = .8f, Ink = 2, InkColour = bark }.Paint);
        foreach (var (name, top, bottom, light, dark) in enamels)
            yield return (name, scale => Enamel(Colour.Hex(top), Colour.Hex(bottom), Colour.Hex(light), Colour.Hex(dark), scale));

        yield return ("standing", new Panel(40, 14, Colour.Hex("3A3364"), Colour.Hex("262048")) { Alpha = .92f, Shadow = 3, Rim = .22f, Ink = 1.5f }.Paint);
        yield return ("standing-near", new Panel(40, 14, Colour.Hex("B0702C"), Colour.Hex("5E3436")) { Shadow = 3, Line = 2.5f, Rim = .4f, Ink = 1.5f }.Paint);
        yield return ("standing-done", new Panel(40, 14, Colour.Hex("4E9E62"), Colour.Hex("286048")) { Shadow = 3, Rim = .4f, Ink = 1.5f }.Paint);

        yield return ("tasknote", static scale => Note(paper, agedPaper, bark, scale));
        yield return ("tasknote-due", static scale => Note(Colour.Hex("FFF3B4"), Colour.Hex("FFD070"), Colour.Hex("A85A10"), scale));
        yield return ("daycard", new Panel(52, 12, Colour.Hex("5A9ADA"), Colour.Hex("2E62A8")) { Shadow = 5, Rim = .5f, Ink = 2 }.Paint);
        yield return ("daycard-due", new Panel(52, 12, Colour.Hex("FFB04A"), Colour.Hex("D8602A")) { Shadow = 5, Rim = .6f, Ink = 2 }.Paint);
        yield return ("daycard-taken", new Panel(52, 12, Colour.Hex("8A9AA8"), Colour.Hex("5C6A80")) { Shadow = 4, Rim = .3f, Ink = 2 }.Paint);
        yield return ("trail", Trail);
        yield return ("milestone", static scale => Milestone(Colour.Hex("C9C6DA"), scale));
        yield return ("milestone-on", static scale => Milestone(Colour.Hex("FFC04E"), scale));

        foreach (var (colour, top, bottom) in stocks)
            yield return ("stampsheet" + colour, scale => StampSheet(Colour.Hex(top), Colour.Hex(bottom), scale));
        foreach (var (colour, top, bottom) in stocks)
            yield return ("stampcard" + colour, new Panel(72, 16, Colour.Hex(top), Colour.Hex(bottom)) { Shadow = 8, Line = 5, Rim = .4f, Ink = 2.2f }.Paint);
        yield return ("coupon", static scale => Coupon(Colour.Hex("8A5A3C"), Colour.Hex("6A3E28"), scale));
        yield return ("coupon-last", static scale => Coupon(lightGold, darkGold, scale));
        yield return ("gift-field", new Panel(60, 13, Colour.Hex("FFF8E6"), Colour.Hex("F2DCB0")) { Shadow = 6, Line = 3, Rim = .5f, Ink = 2.2f }.Paint);
        yield return ("stampfield", static scale => StampField(1, scale));
        yield return ("stampfield-great", static scale => StampField(1.6f, scale));
        yield return ("inkprint", static scale => InkPrint(1, scale));
        yield return ("inkprint-great", static scale => InkPrint(1.6f, scale));
        yield return ("chain", Chain);
        yield return ("nightsky", NightSky);
        yield return ("gifttag", static scale => GiftTag(paper, agedPaper, scale));
        yield return ("gifttag-grand", static scale => GiftTag(Colour.Hex("FFF0A6"), Colour.Hex("FFC658"), scale));
        yield return ("gifttag-taken", static scale => GiftTag(Colour.Hex("CFC4C0"), Colour.Hex("A89CA4"), scale));

        foreach (var (i, (top, bottom, print, ribbon)) in wrappings.Index())
        {
            yield return ($"wrap{i}", scale => Wrapping(i, Colour.Hex(top), Colour.Hex(bottom), Colour.Hex(print), Colour.Hex(ribbon), scale));
            yield return ($"torn{i}", scale => Torn(i, Colour.Hex(top), Colour.Hex(bottom), Colour.Hex(print), scale));
        }
    }

    private static Canvas New(float halfWidth, float halfHeight, float scale, float margin = Margin) =>
        new((int)(2 * (halfWidth + margin) * scale), (int)(2 * (halfHeight + margin) * scale), scale);

    private static NineSlice Sliced(Canvas canvas, float left, float top, float right, float bottom)
    {
        float scale = canvas.Scale;
        return new(canvas.ToImage(), (int)((Margin + left) * scale), (int)((Margin + top) * scale), (int)((Margin + right) * scale),
            (int)((Margin + bottom) * scale), (int)(Margin * scale));
    }

    /// <summary>A picture that is drawn as large as it is shown.</summary>
    private static NineSlice Whole(Canvas canvas, float margin = Margin) => new(canvas.ToImage(), 1, (int)(margin * canvas.Scale));

    /// <summary>A wooden tray with a light ground, on which the roof above it throws its shadow.</summary>
    private static NineSlice Tray(Vector3 wood, Vector3 deep, Vector3 top, Vector3 bottom, float scale)
    {
        const float Half = 56, Frame = 7, Shade = 44;
        var canvas = New(Half, Half, scale);
        Shape box = Shapes.Box(0, 0, Half, Half, 12), inside = Shapes.Box(0, 0, Half - Frame, Half - Frame, 7);
        canvas.Glow(box.Move(0, 6), Panel.ShadowColour, 13, .6f).Fill(box.Grow(2.2f), Palette.Ink).Gradient(box, wood, deep, -Half, Half);
        canvas.InnerGlow(box, white, 2.2f, .6f).Fill(inside.Grow(1.6f), deep * .6f).Gradient(inside, top, bottom, -Half + Shade, Half - 20);
        canvas.Around(inside, 0, 0, (p, d) => Canvas.Over(deep * .7f, canvas.Cover(d) * .5f * (1 - Curve.Smooth(-Half + 18, -Half + Shade, p.Y))));
        return Sliced(canvas, 20, Shade, 20, 20);
    }

    /// <summary>Coloured enamel in an edge of metal.</summary>
    private static NineSlice Enamel(Vector3 top, Vector3 bottom, Vector3 light, Vector3 dark, float scale)
    {
        const float Half = 44, Rim = 3.4f;
        var canvas = New(Half, Half, scale);
        Shape plate = Shapes.Box(0, 0, Half, Half, 15), field = Shapes.Box(0, 0, Half - Rim, Half - Rim, 12);
        canvas.Glow(plate.Move(0, 6), Panel.ShadowColour, 12, .6f).Fill(plate.Grow(2), Palette.Ink).Gradient(plate, light, dark, -Half, Half);
        canvas.Fill(field.Grow(.9f), Palette.Ink).Gradient(field, top, bottom, -Half, Half).InnerGlow(field, light, 10, .28f);
        return Sliced(canvas, 19, 19, 19, 19);
    }

    /// <summary>A leaf of a notebook, with a coloured edge at the left and a dog-ear.</summary>
    private static NineSlice Note(Vector3 top, Vector3 bottom, Vector3 line, float scale)
    {
        const float Wide = 70, High = 42, Ear = 16;
        var canvas = New(Wide, High, scale);
        Shape sheet = Shapes.Polygon(3, -Wide + 3, -High + 3, Wide - 3, -High + 3, Wide - 3, High - Ear, Wide - Ear, High - 3, -Wide + 3, High - 3);
        canvas.Glow(sheet.Move(0, 4), Panel.ShadowColour, 9, .6f).Fill(sheet.Grow(1.6f), line).Gradient(sheet, top, bottom, -High, High);
        canvas.Fill(Shapes.Box(-Wide + 84, 0, .9f, High).And(sheet), Colour.Hex("E8706A"), .7f).InnerGlow(sheet, white, 1.6f, .8f);
        Shape ear = Shapes.Polygon(1, Wide - 3, High - Ear, Wide - Ear, High - 3, Wide - Ear, High - Ear);
        canvas.Glow(ear.Move(-1, -1), line, 5, .45f).Fill(ear.Grow(1), line).Fill(ear, Colour.Lighter(top, .5f));
        return Sliced(canvas, 88, 14, Ear + 6, Ear + 6);
    }

    /// <summary>A road up to a gate, in a frame through which the land behind it is seen.</summary>
    private static NineSlice Trail(float scale)
    {
        const float Wide = 414, High = 95, Gate = 336;
        var canvas = New(Wide, High, scale);
        Shape frame = Shapes.Box(0, 0, Wide, High, 15), view = Shapes.Box(0, 0, Wide - 4, High - 4, 12);
        canvas.Fill(frame.Grow(2).Without(view), Palette.Ink).Gradient(frame.Without(view.Grow(1)), lightGold, darkGold, -High, High);

        Shape way = static p => MathF.Abs(p.Y - RoadAt(p.X)) - 14 - 4 * Curve.Smooth(0, High, p.Y);
        way = way.And(view);
        canvas.Fill(way.Grow(2), Colour.Hex("7C5A34"), .85f).Gradient(way, Colour.Hex("FCE6B4"), Colour.Hex("DDB072"), 20, 82);
        canvas.Around(way, 0, 0, (p, d) => Canvas.Over(Colour.Hex("A87C48"), canvas.Cover(d) * .5f * Curve.Smooth(.74f, .80f, Noise.Value(p.X * .16f, p.Y * .3f, 5))));

        Shape opening = Shapes.Union(Shapes.Box(Gate, 33, 49, 37), Shapes.Circle(Gate, -4, 49));
        Shape wall = Shapes.Union([Shapes.Box(Gate, 4, 66, 66, 3), .. Enumerable.Range(0, 4).Select(i => Shapes.Box(Gate - 55 + i * 36.6f, -66, 11, 12, 2))]);
        canvas.Gradient(opening, Colour.Hex("FFF6C8"), Colour.Hex("FFC96A"), -50, 70).Solid(wall.Without(opening), Colour.Hex("B9B4D2"), 5);
        canvas.Solid(opening.Grow(3).Edge(2.4f).And(Shapes.Above(70)), Colour.Hex("F0B950"), 2, 1.4f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            canvas.Solid(Shapes.Polygon(1, Gate + side * 57 - 5, -32, Gate + side * 57 + 5, -32, Gate + side * 57 + 5, 14, Gate + side * 57, 8, Gate + side * 57 - 5, 14), Colour.Hex("E0485A"), 2, 1.2f);
        return Whole(canvas);
    }

    /// <summary>The height of the road: whoever stands beside it goes by the same.</summary>
    private static float RoadAt(float x) => 60 + 9 * MathF.Sin(x * .0152f);

    private static NineSlice Milestone(Vector3 stone, float scale)
    {
        const float Wide = 27, High = 18;
        var canvas = New(Wide, High, scale);
        Shape block = Shapes.Polygon(5, -Wide + 9, -High + 5, Wide - 9, -High + 5, Wide - 5, High - 5, -Wide + 5, High - 5);
        canvas.Glow(Shapes.Ellipse(0, High - 2, Wide + 3, 6), Panel.ShadowColour, 8, .6f).Solid(block, stone, 5);
        return Whole(canvas);
    }

    /// <summary>Card that can be torn off where it is punched: the part at the right is what one gets.</summary>
    private static NineSlice Coupon(Vector3 light, Vector3 dark, float scale)
    {
        const float Wide = 160, High = 43, Tear = Wide - 166;
        var canvas = New(Wide, High, scale);
        Shape punched = Shapes.Union(Shapes.Circle(Tear, -High - 2, 9), Shapes.Circle(Tear, High + 2, 9));
        Shape card = Shapes.Box(0, 0, Wide, High, 9).Without(punched), field = Shapes.Box(0, 0, Wide - 3, High - 3, 7).Without(punched.Grow(3));
        canvas.Glow(card.Move(0, 4), Panel.ShadowColour, 8, .5f).Fill(card.Grow(1.4f), Palette.Ink).Gradient(card, light, dark, -High, High);
        canvas.Gradient(field, paper, agedPaper, -High, High).InnerGlow(field, white, 2, .8f);
        for (float y = -High + 16; y <= High - 14; y += 9) canvas.Fill(Shapes.Box(Tear, y, 1.1f, 2.6f, 1), bark, .6f);
        return Sliced(canvas, 24, High - 2, 178, High - 2);
    }

    private static NineSlice StampField(float size, float scale)
    {
        const float Half = 28, Free = 2;
        var canvas = New(Half, Half, scale * size, Free);
        Shape disc = Shapes.Circle(0, 0, Half - 1);
        canvas.Fill(disc, Colour.Hex("E2C28C")).InnerGlow(disc, bark, 7, .35f);
        canvas.Around(disc.Grow(-4).Edge(1.1f), 0, 0, (p, d) => Canvas.Over(bark, canvas.Cover(d) * .6f * Curve.Smooth(-.3f, .3f, MathF.Sin(MathF.Atan2(p.Y, p.X) * 14))));
        return Whole(canvas, Free);
    }

    /// <summary>Paper with a coloured border and a line inside it.</summary>
    private static NineSlice StampSheet(Vector3 top, Vector3 bottom, float scale)
    {
        const float Half = 60, Border = 9;
        var canvas = New(Half, Half, scale);
        Shape card = Shapes.Box(0, 0, Half, Half, 18), inside = Shapes.Box(0, 0, Half - Border, Half - Border, 11);
        canvas.Glow(card.Move(0, 6), Panel.ShadowColour, 12, .6f).Fill(card.Grow(2.2f), Palette.Ink).Gradient(card, top, bottom, -Half, Half);
        canvas.InnerGlow(card, white, 2, .5f).Fill(inside.Grow(1.4f), bottom * .6f).Gradient(inside, Colour.Hex("F6E4BE"), Colour.Hex("E9CC98"), -Half, Half);
        canvas.Fill(inside.Grow(-4).Edge(.8f), bottom, .5f);
        return Sliced(canvas, 24, 24, 24, 24);
    }

    /// <summary>What a stamp leaves, worn here and there; it takes the colour of the ink.</summary>
    private static NineSlice InkPrint(float size, float scale)
    {
        const float Half = 28, Free = 2;
        var canvas = New(Half, Half, scale * size, Free);
        Shape print = Shapes.Union(Shapes.Circle(0, 0, 25).Edge(2.2f), Shapes.Circle(0, 0, 20).Edge(.8f), Shapes.Star(0, 0, 5, 17, 7.6f, 1));
        canvas.Around(print, 0, 0, (p, d) => Canvas.Over(white, canvas.Cover(d) * (1 - .6f * Curve.Smooth(.62f, .8f, Noise.Value(p.X * .32f, p.Y * .32f, 8)))));
        return Whole(canvas, Free);
    }

    /// <summary>Stars and thin clouds over the roofs of the town, in a silver frame: for what hangs in the sky.</summary>
    private static NineSlice NightSky(float scale)
    {
        const float Wide = 245, High = 164, House = 46;
        var canvas = New(Wide, High, scale);
        Shape frame = Shapes.Box(0, 0, Wide, High, 16), view = Shapes.Box(0, 0, Wide - 4, High - 4, 13);
        canvas.Glow(frame.Move(0, 6), Panel.ShadowColour, 12, .6f).Fill(frame.Grow(2), Palette.Ink).Gradient(frame, Colour.Hex("F2F6FF"), Colour.Hex("7C88B8"), -High, High);
        Vector3 high = Colour.Hex("0E1440"), low = Colour.Hex("5A62C0"), cloud = Colour.Hex("98A4EC");
        canvas.Fill(view.Grow(1), Palette.Ink).Around(view, 0, 0, (p, d) =>
        {
            Vector3 sky = Vector3.Lerp(high, low, Curve.Smooth(-High, High, p.Y));
            sky = Vector3.Lerp(sky, cloud, .5f * Curve.Smooth(.44f, .72f, Noise.Fractal(p.X * .011f + 7, p.Y * .036f, 3, 4)) * Curve.Smooth(-High, High * .4f, p.Y));
            return Canvas.Over(sky, canvas.Cover(d));
        });
        for (int i = 0; i < 90; i++)
        {
            float x = (2 * Noise.Hash(i, 1) - 1) * (Wide - 14), y = -High + 12 + Noise.Hash(i, 2) * 1.5f * High, size = .6f + 1.3f * MathF.Pow(Noise.Hash(i, 3), 4);
            canvas.Glow(Shapes.Circle(x, y, size * .4f), white, 1.4f + 2 * size, .5f + .4f * Noise.Hash(i, 4));
        }
        // Houses behind are paler.
        for (int i = 0; i < 22; i++)
        {
            bool isNear = i > 10;
            float x = (i % 11 - 5 + (isNear ? .4f : 0)) * House + 12 * Noise.Hash(i, 5), half = House * (.52f + .2f * Noise.Hash(i, 8));
            float top = High - (isNear ? 24 : 46) - 22 * Noise.Hash(i, 6), ridge = half * (.5f + .5f * Noise.Hash(i, 9));
            Shape house = Shapes.Polygon(1, x - half, top, x - 4, top - ridge, x + 4, top - ridge, x + half, top, x + half - 3, High, x - half + 3, High).And(view);
            canvas.Gradient(house, Colour.Hex(isNear ? "2A2F74" : "4A54AC"), Colour.Hex(isNear ? "161A48" : "3A4290"), High - 80, High);
            if (Noise.Hash(i, 7) > .55f) continue;
            Shape window = Shapes.Box(x - 4, top + 9, 3.4f, 4.6f, 1).And(view);
            canvas.Glow(window, Colour.Hex("FFB24A"), 7, .5f).Fill(window, Colour.Hex("FFE08E"));
        }
        return Whole(canvas);
    }

    /// <summary>Card with two corners cut off and a hole for the string.</summary>
    private static NineSlice GiftTag(Vector3 top, Vector3 bottom, float scale)
    {
        const float Wide = 60, High = 36, Cut = 17;
        var canvas = New(Wide, High, scale);
        Shape tag = Shapes.Polygon(3, -Wide + Cut, -High + 3, Wide - 3, -High + 3, Wide - 3, High - 3, -Wide + Cut, High - 3, -Wide + 3, High - Cut, -Wide + 3, -High + Cut);
        Shape hole = Shapes.Circle(-Wide + 13, 0, 4);
        canvas.Glow(tag.Move(0, 4), Panel.ShadowColour, 9, .6f).Fill(tag.Grow(1.6f), bark).Gradient(tag, top, bottom, -High, High).InnerGlow(tag, white, 1.8f, .8f);
        canvas.Solid(hole.Grow(1.6f).Edge(1.8f), Colour.Hex("F0B950"), 2, 1).Fill(hole, Palette.Ink, .85f);
        canvas.Solid(Shapes.Line(-Wide + 13, 0, -Wide - 9, -6, 1.5f), Colour.Hex("E0485A"), 1, 1);
        return Sliced(canvas, 24, High - 2, 10, High - 2);
    }

    private static NineSlice Chain(float scale)
    {
        const float Wide = 10, High = 23;
        var canvas = New(Wide, High, scale);
        Vector3 iron = Colour.Hex("A4AAC8");
        foreach (int y in (ReadOnlySpan<int>)[-15, 15]) canvas.Solid(Shapes.Ellipse(0, y, 5, 7.5f).Edge(1.7f), iron, 2, 1.4f);
        canvas.Solid(Shapes.Box(0, 0, 1.9f, 9.5f, 1.9f), Colour.Lighter(iron, .2f), 2, 1.4f);
        return Whole(canvas);
    }

    private static float Pattern(int kind, Vector2 p)
    {
        const float Step = 15.66f;
        var at = new Vector2(p.X - Step * MathF.Round(p.X / Step), p.Y - Step * MathF.Round(p.Y / Step));
        return kind switch
        {
            0 => at.Length() - 3.2f,
            1 => MathF.Abs(p.X + p.Y - 2 * Step * MathF.Round((p.X + p.Y) / (2 * Step))) * .7f - 3.6f,
            _ => MathF.Sqrt(MathF.Abs(at.X)) + MathF.Sqrt(MathF.Abs(at.Y)) - 2.5f,
        };
    }

    private static Canvas Sheet(int kind, Vector3 top, Vector3 bottom, Vector3 print, float scale, out Shape sheet)
    {
        const float Half = 47;
        var canvas = New(Half, Half, scale, 0);
        sheet = Shapes.Box(0, 0, Half, Half);
        canvas.Gradient(sheet, top, bottom, -Half, Half).Around(sheet, 0, 0, (p, _) => Canvas.Over(print, canvas.Cover(Pattern(kind, p)) * .42f));
        // One corner is a little nearer to the light, and each sheet ends where the next begins.
        return canvas.Each(p => Canvas.Over(white, .16f * Curve.Smooth(20, -70, p.X + p.Y))).Each(p =>
            Canvas.Over(Palette.Ink, .42f * Curve.Smooth(Half - 4, Half, MathF.Max(p.X, p.Y)))).Each(p => Canvas.Over(white, .5f * Curve.Smooth(2.2f - Half, .6f - Half, MathF.Min(p.X, p.Y))));
    }

    /// <summary>Something small in patterned paper, with ribbons and a bow.</summary>
    private static NineSlice Wrapping(int kind, Vector3 top, Vector3 bottom, Vector3 print, Vector3 ribbon, float scale)
    {
        var canvas = Sheet(kind, top, bottom, print, scale, out var sheet);
        Shape bands = Shapes.Union(Shapes.Box(0, 0, 5, 60), Shapes.Box(0, 0, 60, 5)).And(sheet);
        canvas.Glow(bands.Move(0, 2), Palette.Ink, 4, .4f).Gradient(bands, Colour.Lighter(ribbon, .25f), ribbon * new Vector3(.9f, .8f, .74f), -47, 47);
        canvas.Glow(Shapes.Ellipse(0, 5, 22, 12), Palette.Ink, 9, .4f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            canvas.Solid(Shapes.Polygon(2, 0, 2, side * 13, 19, side * 19, 12), ribbon * .9f, 2, 1.4f).Solid(Shapes.Ellipse(side * 12, -5, 12, 7.5f, side * -24), ribbon, 4, 1.6f)
                .Fill(Shapes.Ellipse(side * 13, -5, 5, 2.4f, side * -24), bark, .4f);
        return Whole(canvas.Solid(Shapes.Circle(0, 0, 6), Colour.Lighter(ribbon, .15f), 3, 1.6f), 0);
    }

    /// <summary>Patterned paper that is torn open: what lies behind it is seen.</summary>
    private static NineSlice Torn(int kind, Vector3 top, Vector3 bottom, Vector3 print, float scale)
    {
        var canvas = Sheet(kind, top, bottom, print, scale, out _);
        Shape hole = p => Shapes.Box(0, 0, 35, 35, 12)(p) + 5 * (Noise.Value(p.X * .13f, p.Y * .13f, 11 + kind) - .5f) + 3 * (Noise.Value(p.X * .4f, p.Y * .4f, 21 + kind) - .5f);
        Shape inner = p => hole(p) + 2.5f + 4 * Noise.Value(p.X * .2f, p.Y * .2f, 31 + kind);
        canvas.Glow(hole, Palette.Ink, 4, .35f).Fill(hole, paper);
        canvas.Visit(inner, 0, 60, (ref Vector4 pixel, Vector2 _, float d) =>
        {
            // The paper throws a shadow on what lies behind it.
            float open = canvas.Cover(d), shade = .55f * Curve.Saturate(1 + d / 9);
            pixel = pixel * (1 - open) + new Vector4(0, 0, 0, shade * shade) * open;
        });
        return Whole(canvas, 0);
    }
}
