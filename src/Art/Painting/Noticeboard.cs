/*
 * Paints the parts of a pinboard as nine-slices, each from a function that takes the scale in
 * pixels per unit. The painters work in units around the middle of their canvas and turn to pixels
 * only for the canvas size and for the insets they return. Those insets must enclose whatever may
 * not stretch, such as nails or a folded corner, and the margin tells how far the picture reaches
 * beyond its panel. Callers find the painters by name in the table, and nothing is painted until
 * one is called.
 */
using System.Numerics;

namespace Art.Painting;

/// <summary>A board of cork in a wooden frame, and the notes that are pinned to it.</summary>
internal static class Noticeboard
{
    /// <summary>
    /// Shared by the notes and the empty place: bark outlines the one and shades the other. The
    /// golds below serve only a note that is due.
    /// </summary>
    private static readonly Vector3 bark = Colour.Hex("4A2A1A"), paper = Colour.Hex("FFF8E6"), aged = Colour.Hex("F0DAAA");
    private static readonly Vector3 lightGold = Colour.Hex("FFE9A4"), darkGold = Colour.Hex("D08A2C");

    /// <summary>
    /// Both kinds of note come from one painter, so their shape and insets can't drift apart.
    /// </summary>
    public static readonly (string Name, Func<float, NineSlice> Paint)[] All =
    [
        ("corkboard", Board),
        ("cork", Cork),
        ("pinned", static scale => Sheet(scale, false)),
        ("pinned-due", static scale => Sheet(scale, true)),
        ("pinned-free", Outline),
        ("pin", Pin),
        ("inkstamp", Stamp),
    ];

    /// <summary>Four beams with their grain, held by brass nails, and their shadow on the cork.</summary>
    private static NineSlice Board(float scale)
    {
        const float Half = 76, Beam = 17;
        const int Margin = 16;
        // 184 units a side: 76 of frame and 16 of room for the shadow, both ways from the middle.
        Canvas canvas = Panels.Scaled(2 * ((int)Half + Margin), scale);
        Shape whole = Shapes.Box(0, 0, Half, Half, 9), field = Shapes.Box(0, 0, Half - Beam, Half - Beam, 3);
        canvas.Glow(whole.Move(0, 6), Panel.ShadowColour, 13, .65f, 1.8f).Fill(whole.Grow(2.4f), Palette.Ink);
        Vector3 lit = Colour.Hex("D99A5C"), deep = Colour.Hex("8E5434");
        canvas.Around(whole, 0, 0, (p, d) =>
        {
            // The beams above and below run the full width and take the corners; those at the
            // sides end between them.
            bool isAcross = MathF.Abs(p.Y) > Half - Beam;
            // Runs from 0 at the beam's outer edge to 1 at its inner one: at y = -67.5 it is 8.5 /
            // 17 = .5.
            float across = isAcross ? p.Y : p.X, within = (Half - MathF.Abs(across)) / Beam;
            // Depends only on the place across the beam, so the streaks run unbroken along it and
            // survive when the slice is stretched lengthwise.
            float grain = .5f * Noise.Value(across * .8f, isAcross ? 3 : 8, 5) + .5f * Noise.Value(across * 2.1f, isAcross ? 5 : 2, 9);
            // Light falls from above and the left. Halfway across a beam it is .725 above, .6 at
            // the left, .45 at the right and .4 below, before the grain is added.
            float light = isAcross ? (p.Y < 0 ? 1 - .55f * within : .65f - .5f * within) : (p.X < 0 ? .8f - .4f * within : .6f - .3f * within);
            return Canvas.Over(Vector3.Lerp(deep, lit, Curve.Saturate(light + .34f * (grain - .5f))), canvas.Cover(d));
        });
        canvas.InnerGlow(whole, Colour.Hex("FFDCA0"), 2.4f, .65f).Fill(field.Grow(1.8f), Palette.Ink, .85f);
        canvas.Fill(field, Colour.Hex("C98F56")).InnerGlow(field, Colour.Hex("5A2E16"), 20, .62f);
        foreach (int x in (ReadOnlySpan<int>)[-1, 1])
        {
            foreach (int y in (ReadOnlySpan<int>)[-1, 1])
            {
                // Beam is a float, so this is 76 - 8.5 = 67.5, the middle of both beams.
                float at = Half - Beam / 2;
                // Where two beams meet.
                canvas.Fill(Shapes.Line(x * (Half - 2), y * (Half - Beam), x * (Half - Beam), y * (Half - Beam), .8f), Palette.Ink, .55f);
                canvas.Solid(Shapes.Circle(x * at, y * at, 4.2f), Colour.Hex("F2BE55"), 2.4f, 1.6f);
            }
        }
        // The inset is 55 units, which leaves the corner everything beyond 37 from the middle:
        // nails, joints and the shading that reaches 20 into the field from 59.
        return new(canvas.ToImage(), (int)((Margin + Beam + 22) * scale), (int)(Margin * scale));
    }

    /// <summary>Crumbs, as a tile that goes on to all sides.</summary>
    private static NineSlice Cork(float scale)
    {
        const float Tile = 160;
        const int Crumbs = 210;
        Canvas canvas = Panels.Scaled((int)Tile, scale);
        for (int i = 0; i < Crumbs; i++)
        {
            float x = (Noise.Hash(i, 1) - .5f) * Tile, y = (Noise.Hash(i, 2) - .5f) * Tile, size = 1 + 2.6f * Noise.Hash(i, 3);
            Vector3 colour = Noise.Hash(i, 4) > .5f ? Colour.Hex("FFDDA4") : Colour.Hex("6E3C1E");
            // Nine copies, a tile apart, make the edges match: a crumb at x = 79 is cut off at 80,
            // and its copy at -81 brings the rest in at the left. The turn is asked for again for
            // each copy, so the same i must give the same number.
            for (int left = -1; left <= 1; left++)
                for (int up = -1; up <= 1; up++)
                    canvas.Fill(Shapes.Ellipse(x + left * Tile, y + up * Tile, size, size * .6f, 180 * Noise.Hash(i, 5)), colour, .5f);
        }
        return new(canvas.ToImage(), 1, 0);
    }

    /// <summary>Paper whose lower corner comes off the board. One that is due has a golden rim and shines.</summary>
    private static NineSlice Sheet(float scale, bool isDue)
    {
        const float Half = 48, Ear = 17;
        const int Margin = 14;
        Canvas canvas = Panels.Scaled(2 * ((int)Half + Margin), scale);
        // The lower right corner is cut from (46, 31) to (31, 46).
        Shape sheet = Shapes.Polygon(2, -Half + 2, -Half + 2, Half - 2, -Half + 2, Half - 2, Half - Ear, Half - Ear, Half - 2, -Half + 2, Half - 2);
        // The shine spreads evenly around the note, while the shadow falls down and to the right;
        // both end within the margin of 14.
        if (isDue) canvas.Glow(sheet, Colour.Hex("FFE27A"), Margin - 1, 1, 1.4f);
        else canvas.Glow(sheet.Move(2, 5), Panel.ShadowColour, 9, .62f, 1.7f);
        canvas.Fill(sheet.Grow(1.8f), bark).Gradient(sheet, isDue ? Colour.Hex("FFFBE0") : paper, isDue ? Colour.Hex("FFE29A") : aged, -Half + 18, Half - 18);
        canvas.InnerGlow(sheet, Colour.Hex("C99A58"), 10, .3f);
        if (isDue)
        {
            // A band 5 wide along the edge, with a dark line just inside it. The ear is painted
            // later and so lies over the rim.
            canvas.Gradient(sheet.Without(sheet.Grow(-5)), lightGold, darkGold, -Half, Half).Fill(sheet.Grow(-5.4f).Edge(.7f), bark, .7f);
            canvas.Fill(sheet.Grow(-1).Edge(.7f), Vector3.One, .8f);
        }
        // The cut corner (46, 46) mirrored over the cut gives (31, 31), so this triangle is just
        // the paper that was folded in. Both shapes use Ear and must change together.
        Shape ear = Shapes.Polygon(1, Half - 2, Half - Ear, Half - Ear, Half - 2, Half - Ear, Half - Ear);
        canvas.Glow(ear.Move(-1, -1), bark, 5, .4f).Fill(ear.Grow(1.2f), bark).Fill(ear, isDue ? lightGold : Colour.Hex("FFFDF4"));
        // The inset of 39 units starts the corner at 23 from the middle, so the ear at 31 and its
        // soft shade keep their size.
        return new(canvas.ToImage(), (int)((Margin + Ear + 8) * scale), (int)(Margin * scale));
    }

    /// <summary>Where a note may hang: only the lighter cork that others have left there.</summary>
    private static NineSlice Outline(float scale)
    {
        // The same half size as a note's, so that both fit one panel; nothing glows outwards here,
        // so a margin of 4 is enough.
        const float Half = 48;
        const int Margin = 4;
        Canvas canvas = Panels.Scaled(2 * ((int)Half + Margin), scale);
        Shape place = Shapes.Box(0, 0, Half, Half, 4);
        canvas.Fill(place, Colour.Hex("FFE6B8"), .26f).Fill(place.Grow(-3).Edge(1.2f), Colour.Hex("FFF3D8"), .8f).InnerGlow(place, bark, 8, .3f);
        return new(canvas.ToImage(), (int)((Margin + 14) * scale), (int)(Margin * scale));
    }

    /// <summary>A pin from the front; it takes the colour it is drawn with.</summary>
    private static NineSlice Pin(float scale)
    {
        Canvas canvas = Panels.Scaled(40, scale);
        // The shadow needs the whole canvas: downwards it reaches 8 + 6 + 6 = 20, half of 40. With
        // a margin of 0 it counts as part of the picture, whose middle is the head of the pin.
        canvas.Glow(Shapes.Ellipse(4, 8, 9, 6), Panel.ShadowColour, 6, .6f).Solid(Shapes.Circle(0, 0, 12), new(.86f), 4, 2);
        canvas.Solid(Shapes.Circle(-1, -2, 6.4f), Vector3.One, 3, 1).Fill(Shapes.Ellipse(-3, -5, 2.6f, 1.6f, -30), Vector3.One, .9f);
        return new(canvas.ToImage(), 1, 0);
    }

    /// <summary>The double edge of a stamp, worn here and there; it takes the colour of its ink.</summary>
    private static NineSlice Stamp(float scale)
    {
        const float Wide = 40, High = 26;
        const int Margin = 2;
        // Wider than high, so it can't use the square canvas of the others.
        var canvas = new Canvas((int)(2 * (Wide + Margin) * scale), (int)(2 * (High + Margin) * scale), scale);
        Shape body = Shapes.Box(0, 0, Wide, High, 8);
        canvas.Fill(body, Vector3.One, .9f).Fill(body.Grow(-3.4f).Edge(.9f), new(.45f), .8f);
        return new(canvas.ToImage(), (int)((Margin + 13) * scale), (int)(Margin * scale));
    }
}
