using System.Numerics;

namespace Art.Painting;

/// <summary>What rewards lie on at a festival: pennants, wooden boards, jewel cases, lace on a tea table, wrapped boxes.</summary>
internal static class FestivalPanels
{
    private const int Margin = 14;

    private static readonly Vector3 lightGold = Colour.Hex("FFE3A0"), darkGold = Colour.Hex("B9792F"), white = Vector3.One;

    private static readonly (string Name, string Top, string Bottom)[] pennants =
        [("festoon", "4A55C8", "252C7C"), ("festoon-due", "E8553E", "9C2440")];

    private static readonly (string Name, string Top, string Bottom, string Ribbon)[] boxes =
    [
        ("parcel", "4C8FD8", "2A569C", "FFE08A"), ("parcel-due", "FF7A5C", "D23A4C", "FFF0B8"), ("parcel-taken", "7C7698", "4E4A6C", "A9A4C4"),
    ];

    /// <summary>Half as wide and high as they are, how high the lid is, and where the middle of the jewel's hollow lies from the left.</summary>
    private static readonly (string Name, float Wide, float High, float Lid, float Jewel)[] caskets =
        [("casket", 76, 120, 56, 76), ("jewelcase", 270, 58, 34, 57)];

    public static IEnumerable<(string Name, Func<float, NineSlice> Paint)> All()
    {
        // Over a picture that fills a sheet: only what binds it.
        yield return ("binding", new Panel(108, 18, white, white) { Alpha = 0, Binding = 4 }.Paint);
        foreach (var (name, top, bottom) in pennants) yield return (name, scale => Pennant(Colour.Hex(top), Colour.Hex(bottom), scale));
        foreach (var (name, top, bottom, ribbon) in boxes)
            yield return (name, scale => Parcel(Colour.Hex(top), Colour.Hex(bottom), Colour.Hex(ribbon), scale));
        yield return ("door", scale => Door(Colour.Hex("3C8C84"), Colour.Hex("1F5562"), scale));
        yield return ("door-grand", scale => Door(Colour.Hex("D8485C"), Colour.Hex("8C2248"), scale));
        yield return ("door-due", scale => Door(Colour.Hex("FFE58A"), Colour.Hex("FF9E38"), scale, isOpen: true));
        yield return ("door-taken", scale => Door(Colour.Hex("4A4470"), Colour.Hex("2C2850"), scale, isOpen: true));
        yield return ("envelope", Envelope);
        yield return ("signboard", scale => Board(Colour.Hex("9A6240"), Colour.Hex("5E3630"), scale));
        yield return ("signboard-due", scale => Board(Colour.Hex("D98A3E"), Colour.Hex("8A4426"), scale));
        foreach (var (name, wide, high, lid, jewel) in caskets)
        {
            yield return (name, scale => Casket(Colour.Hex("1F6E78"), Colour.Hex("103B52"), scale, wide, high, lid, jewel));
            yield return (name + "-due", scale => Casket(Colour.Hex("C2405E"), Colour.Hex("6E1C46"), scale, wide, high, lid, jewel));
        }
        yield return ("lace", scale => Lace(Colour.Hex("FFF8EC"), Colour.Hex("F6DCE4"), Colour.Hex("9A4472"), scale));
        yield return ("lace-due", scale => Lace(Colour.Hex("FFF3C4"), Colour.Hex("FFD98A"), Colour.Hex("C4503E"), scale));
    }

    private static Canvas New(float halfWidth, float halfHeight, float scale) =>
        new((int)(2 * (halfWidth + Margin) * scale), (int)(2 * (halfHeight + Margin) * scale), scale);

    private static NineSlice Sliced(Canvas canvas, float aside, float above, float below)
    {
        float scale = canvas.Scale;
        return new(canvas.ToImage(), (int)((Margin + aside) * scale), (int)((Margin + above) * scale), (int)((Margin + aside) * scale),
            (int)((Margin + below) * scale), (int)(Margin * scale));
    }

    /// <summary>Cloth with golden seams that hangs from a rod and ends in two tails.</summary>
    private static NineSlice Pennant(Vector3 top, Vector3 bottom, float scale)
    {
        const float Wide = 74, High = 100, Notch = 30;
        var canvas = New(Wide, High, scale);
        Shape cloth = Shapes.Polygon(2, -Wide + 4, -High + 6, Wide - 4, -High + 6, Wide - 4, High, 0, High - Notch, -Wide + 4, High);
        canvas.Glow(cloth.Move(0, 6), Panel.ShadowColour, 12, .6f).Fill(cloth.Grow(2.4f), Palette.Ink).Gradient(cloth, top, bottom, -High, High);
        // Folds run down the cloth.
        canvas.Around(cloth, 0, 0, (p, d) => Canvas.Over(white, canvas.Cover(d) * .07f * (1 + MathF.Cos(p.X * .17f))));
        canvas.Around(cloth, 0, 14, (p, d) => Canvas.Over(Vector3.Lerp(lightGold, darkGold, Curve.Smooth(-High, High, p.Y)),
            canvas.Cover(d) * canvas.Cover(MathF.Abs(d + 6) - 1.9f)));
        canvas.Around(cloth, 0, 0, (p, d) => Canvas.Over(Palette.Ink, canvas.Cover(d) * .4f * (1 - Curve.Smooth(-High + 6, -High + 22, p.Y))));
        Shape rod = Shapes.Box(0, -High + 3, Wide + 2, 5, 4.5f), knobs = Shapes.Union(Shapes.Circle(-Wide - 3, -High + 3, 8), Shapes.Circle(Wide + 3, -High + 3, 8));
        canvas.Solid(rod, Colour.Hex("F0B950"), 3).Solid(knobs, Colour.Hex("FFD06A"), 4);
        return Sliced(canvas, Wide - 2, 24, Notch + 14);
    }

    /// <summary>A house's door below a round arch. Of an open one the leaf stands at the left, before what is seen inside.</summary>
    private static NineSlice Door(Vector3 top, Vector3 bottom, float scale, bool isOpen = false)
    {
        const float Wide = 48, High = 46, Arch = 34, Frame = 6;
        var canvas = New(Wide, High, scale);
        Shape frame = Shapes.Box(0, Arch, Wide, High + Arch, Arch).And(Shapes.Box(0, 0, Wide, High, 4));
        Shape leaf = Shapes.Box(0, Arch + Frame, Wide - Frame, High + Arch, Arch - Frame).And(Shapes.Box(0, Frame / 2, Wide - Frame, High - Frame / 2, 2));
        canvas.Glow(frame.Move(0, 4), Panel.ShadowColour, 10, .6f).Fill(frame.Grow(2), Palette.Ink).Gradient(frame, Colour.Hex("FFF4DC"), Colour.Hex("D8B48C"), -High, High);
        canvas.Fill(leaf.Grow(1.4f), Palette.Ink).Gradient(leaf, top, bottom, -High, High).InnerGlow(leaf, isOpen ? white : Palette.Ink, isOpen ? 9 : 4, .3f);
        if (isOpen)
        {
            Shape ajar = Shapes.Polygon(1, -Wide + Frame, -High + 16, -Wide + Frame + 8, -High + 22, -Wide + Frame + 8, High - 5, -Wide + Frame, High);
            canvas.Fill(ajar.Grow(1.2f), Palette.Ink).Gradient(ajar, Colour.Hex("3C8C84"), Colour.Hex("1F5562"), -High, High);
        }
        else
        {
            canvas.Around(leaf, 0, 0, (p, d) => Canvas.Over(Palette.Ink, canvas.Cover(MathF.Abs(MathF.Abs(p.X) - (Wide - 13)) - .8f) * .4f));
            canvas.Solid(Shapes.Circle(Wide - Frame - 6, 16, 3.6f), Colour.Hex("FFD06A"), 2, 1.4f);
        }
        return Sliced(canvas, 40, 44, 10);
    }

    /// <summary>A letter as it comes by air, as high as a line of the mailbox.</summary>
    private static NineSlice Envelope(float scale)
    {
        const float Wide = 70, High = 41, Edge = 13;
        Vector3 paper = Colour.Hex("FFF8E8"), shade = Colour.Hex("F2DDB8"), red = Colour.Hex("E0465C"), blue = Colour.Hex("4A78C8");
        var canvas = New(Wide, High, scale);
        Shape letter = Shapes.Box(0, 0, Wide, High, 7);
        canvas.Glow(letter.Move(0, 4), Panel.ShadowColour, 8, .45f).Fill(letter.Grow(1.8f), Colour.Hex("8A5A3C")).Gradient(letter, paper, shade, -High, High);
        canvas.Around(letter, 0, 0, (p, d) =>
        {
            float within = Wide - MathF.Abs(p.X), stripe = (p.Y + within) / 11;
            int kind = (int)MathF.Floor(stripe) & 3;
            return Canvas.Over(kind == 0 ? red : blue, canvas.Cover(d) * canvas.Cover(within - Edge + 4) * (kind is 0 or 2 ? .92f : 0));
        });
        return Sliced(canvas, 30, High - 2, High - 2);
    }

    /// <summary>A box seen from the front, with a lid and a bow.</summary>
    private static NineSlice Parcel(Vector3 top, Vector3 bottom, Vector3 ribbon, float scale)
    {
        const float Wide = 66, High = 80, Lid = 22, Knot = -Wide + 24, Broad = 7;
        var canvas = New(Wide, High, scale);
        Shape body = Shapes.Box(0, Lid / 2, Wide - 4, High - Lid / 2, 8), lid = Shapes.Box(0, -High + Lid, Wide, Lid, 7);
        canvas.Glow(body.Move(0, 6), Panel.ShadowColour, 12, .6f).Fill(body.Grow(2.4f), Palette.Ink).Gradient(body, top, bottom, -High, High);
        canvas.InnerGlow(body, white, 3, .35f);
        Shape band = Shapes.Box(Knot, 0, Broad, High, 0).And(body);
        canvas.Gradient(band, ribbon, ribbon * new Vector3(.8f, .66f, .62f), -High, High);
        canvas.Around(body, 0, 0, (p, d) => Canvas.Over(Palette.Ink, canvas.Cover(d) * .42f * (1 - Curve.Smooth(-High + 2 * Lid, -High + 2 * Lid + 9, p.Y))));
        canvas.Fill(lid.Grow(2.4f), Palette.Ink).Gradient(lid, Colour.Lighter(top, .35f), top, -High, -High + 2 * Lid).InnerGlow(lid, white, 2.5f, .6f);
        canvas.Gradient(Shapes.Box(Knot, -High + Lid, Broad, Lid, 0), Colour.Lighter(ribbon, .3f), ribbon, -High, -High + 2 * Lid);
        Shape bow = Shapes.Union(Shapes.Ellipse(Knot - 11, -High + 1, 11, 7, 24), Shapes.Ellipse(Knot + 11, -High + 1, 11, 7, -24));
        canvas.Solid(bow, ribbon, 3).Solid(Shapes.Circle(Knot, -High + 2, 5), ribbon, 2);
        return Sliced(canvas, 50, 2 * Lid + 12, 12);
    }

    /// <summary>Planks with iron corners.</summary>
    private static NineSlice Board(Vector3 top, Vector3 bottom, float scale)
    {
        const float Wide = 80, High = 70;
        var canvas = New(Wide, High, scale);
        Shape board = Shapes.Box(0, 0, Wide, High, 7);
        canvas.Glow(board.Move(0, 6), Panel.ShadowColour, 12, .6f).Fill(board.Grow(2.4f), Palette.Ink).Gradient(board, top, bottom, -High, High);
        canvas.Around(board, 0, 0, (p, d) => Canvas.Over(Palette.Ink, canvas.Cover(d) * .16f * Noise.Value(p.X * .03f, p.Y * .42f, 4)));
        canvas.InnerGlow(board, lightGold, 3, .5f);
        Shape iron = Shapes.InCorners(Shapes.Polygon(2, Wide + 1, High + 1, Wide - 26, High + 1, Wide - 22, High - 9, Wide - 9, High - 22, Wide + 1, High - 26));
        canvas.Solid(iron, Colour.Hex("6C7296"), 2.4f, 1.8f).Solid(Shapes.InCorners(Shapes.Circle(Wide - 9, High - 9, 3)), Colour.Hex("C9CFE8"), 1.5f, 1.2f);
        return Sliced(canvas, 34, 34, 34);
    }

    /// <summary>An open jewel case, as large as the cards that lie in it: satin in the lid, and velvet with a hollow for the jewel.</summary>
    private static NineSlice Casket(Vector3 top, Vector3 bottom, float scale, float wide, float high, float lidHeight, float jewel)
    {
        float hinge = -high + lidHeight, middle = (hinge + high) / 2;
        var canvas = New(wide, high, scale);
        Shape lid = Shapes.Polygon(7, -wide + 24, -high + 7, wide - 24, -high + 7, wide - 10, hinge + 8, -wide + 10, hinge + 8);
        Shape satin = Shapes.Polygon(4, -wide + 30, -high + 12, wide - 30, -high + 12, wide - 19, hinge + 8, -wide + 19, hinge + 8);
        Shape box = Shapes.Box(0, middle, wide, high - middle, 14), velvet = Shapes.Box(0, middle, wide - 7, high - middle - 7, 9);
        canvas.Glow(Shapes.Union(lid, box).Move(0, 6), Panel.ShadowColour, 12, .65f).Fill(lid.Grow(2.2f), Palette.Ink).Gradient(lid, lightGold, darkGold, -high, hinge + 10);
        canvas.Fill(satin.Grow(1.4f), Palette.Ink).Gradient(satin, Colour.Hex("FFF9EA"), Colour.Hex("E8C9A4"), -high, hinge + 8);
        canvas.Around(satin, 0, 0, (p, d) => Canvas.Over(darkGold, canvas.Cover(d) * .13f * (1 + MathF.Cos(p.X * .13f + p.Y * .05f))));
        canvas.Fill(box.Grow(2.2f), Palette.Ink).Gradient(box, lightGold, darkGold, hinge, high).InnerGlow(box, white, 2, .8f);
        canvas.Fill(velvet.Grow(1.5f), Palette.Ink).Gradient(velvet, top, bottom, hinge, high).InnerGlow(velvet, Palette.Ink, 13, .55f);
        Shape hollow = Shapes.Ellipse(jewel - wide, middle + 2, jewel - 10, (high - middle) * .85f).And(velvet);
        canvas.Glow(hollow, Colour.Lighter(top, .35f), 7, .5f).Gradient(hollow, bottom * .8f, Colour.Lighter(top, .16f), hinge, high);
        // In a narrow one the jewel lies before the hinges.
        foreach (int side in (ReadOnlySpan<int>)(jewel < wide ? [-1, 1] : [])) canvas.Solid(Shapes.Box(side * wide * .61f, hinge + 2, 15, 4.5f, 2), Colour.Hex("F0B950"), 2, 1.4f);
        return new(canvas.Solid(Shapes.Box(0, high - 2, 15, 7, 4), Colour.Hex("FFD06A"), 3, 1.6f).ToImage(), 1, (int)(Margin * scale));
    }

    /// <summary>A napkin whose edge is a row of little bows, as large as the cards that lie on it.</summary>
    private static NineSlice Lace(Vector3 top, Vector3 bottom, Vector3 inside, float scale)
    {
        const float Wide = 92, High = 161, Step = 21, Bow = 11.5f;
        var canvas = New(Wide, High, scale);
        Shape cloth = Shapes.Box(0, 0, Wide - 6, High - 6, 12);
        Shape bows = p =>
        {
            float across = MathF.Abs(p.X), down = MathF.Abs(p.Y), best = float.MaxValue;
            for (float at = 0; at <= High - 8; at += Step)
            {
                if (at <= Wide - 8) best = MathF.Min(best, new Vector2(across - at, down - (High - 8)).Length() - Bow);
                best = MathF.Min(best, new Vector2(across - (Wide - 8), down - at).Length() - Bow);
            }
            return best;
        };
        Shape whole = Shapes.Union(cloth, bows);
        canvas.Glow(whole.Move(0, 5), Panel.ShadowColour, 12, .55f).Fill(whole.Grow(2), Colour.Hex("8A4E6E")).Gradient(whole, top, bottom, -High, High);
        Shape tray = Shapes.Box(0, 0, Wide - 14, High - 14, 8);
        canvas.Fill(tray.Grow(1.6f), Colour.Hex("E88FB0")).Gradient(tray, inside, inside * new Vector3(.6f, .5f, .7f), -High, High).InnerGlow(tray, Palette.Ink, 8, .3f);
        return Sliced(canvas, Wide - 1, High - 1, High - 1);
    }
}
