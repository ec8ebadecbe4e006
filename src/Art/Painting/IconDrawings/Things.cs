using System.Numerics;
using static Art.Painting.IconDrawings.Paints;
using static Art.Painting.Shapes;

namespace Art.Painting.IconDrawings;

/// <summary>Things one can own or press: each from two to six shapes.</summary>
internal static class Things
{
    /// <summary>The colours of the wheel of prizes.</summary>
    private static readonly Vector3[] fields = [Colour.Hex("9A5CFF"), Colour.Hex("22A7F5"), Colour.Hex("FF4F93"), Colour.Hex("12C39E")];

    public static readonly IconDrawing[] All =
    [
        new("disc", Colour.Hex("5B4A9E"), (c, tint) => c
            .Fill(Circle(0, 0, 31), Gold).Fill(Circle(0, 0, 30.3f), tint * .55f).Fill(Circle(0, 0, 28.4f), Gold).Fill(Circle(0, 0, 28), tint)
            .Fill(Star(0, 0, 8, 15, 8, .3f), White, .16f).Fill(Circle(0, 0, 6), Gold).Fill(Star(0, 0, 4, 4.5f, 1.6f, .2f), White, .8f)),
        new("wheel", Colour.Hex("5B4A9E"), (c, tint) =>
        {
            // A raised rim, fields that sink towards it, and a hub above all.
            c.Solid(Circle(0, 0, 30.4f), Gold, 3, .6f).Fill(Circle(0, 0, 28.4f), tint * .4f).Fill(Circle(0, 0, 28), tint);
            for (int i = 0; i < 8; i++) c.Fill(Wedge(i * 45), fields[i % fields.Length]);
            c.InnerGlow(Circle(0, 0, 28), Palette.Ink, 7, .3f).Glow(Circle(0, 0, 9), White, 9, .3f);
            for (int i = 0; i < 8; i++) c.Fill(Box(0, -14, .42f, 13.9f).Turn(i * 45 + 22.5f), Gold);
            c.Fill(Circle(0, 1, 8.4f), Palette.Ink, .45f).Solid(Circle(0, 0, 7.6f), Gold, 4, .6f).Solid(Star(0, 0, 5, 5, 2.2f, .3f), Cream, 2, .5f);
        }),
        new("bulb", Cream, (c, tint) => c.Solid(Circle(0, 0, 25), tint, 8).Fill(Circle(-8, -9, 7), White, .8f)),
        new("ribbon", Violet, Currencies.Ribbon),
        new("dais", Colour.Hex("6A58B4"), (c, tint) => c
            .Fill(Ellipse(0, 22.6f, 31, 7.2f), Palette.Ink).Fill(Ellipse(0, 22.2f, 30.6f, 7), tint * .5f)
            .Fill(Ellipse(0, 20, 30.6f, 7), Gold).Fill(Ellipse(0, 20, 30, 6.7f), tint)
            .Fill(Ellipse(0, 20, 23, 5.1f), Gold, .7f).Fill(Ellipse(0, 20, 22.6f, 4.9f), Colour.Lighter(tint, .12f))),
        new("quill", Cream, (c, tint) =>
        {
            c.Solid(Box(-7, 19, 15, 10, 6), Violet, 5).Solid(Box(-7, 8, 8, 3.4f, 2), Gold, 2).Fill(Box(-15, 17, 1.8f, 5, 1.8f), White, .45f);
            c.Solid(Polygon(1.5f, -5, 4, -3, -9, 7, -23, 27, -31, 25, -19, 19, -15, 21, -11, 12, -3, 6, -2, 7, 2), tint, 5)
                .Fill(Line(-7, 9, 21, -25, 1.3f, .5f), tint * .55f, .9f);
        }),
        // A door that stands ajar, with light behind it.
        new("door", Wood, (c, tint) => c
            .Solid(Box(1, -1, 21, 29, 4), tint * .8f, 4).Gradient(Box(1, 1, 15.5f, 25, 2), Colour.Hex("FFF3C0"), Gold, -24, 26)
            .Solid(Polygon(1, -15, -24, 4, -17, 4, 30, -15, 26), Violet, 4).Fill(Polygon(1, -11, -17, 0, -13, 0, 2, -11, 1), White, .16f)
            .Solid(Circle(0, 8, 2.6f), Gold, 2, 1)),
        new("laurel", Gold, (c, tint) =>
        {
            // Pointed at both ends: what two circles have in common.
            static Shape Leaf(float x, float y, float half, float wide, float degrees)
            {
                var (sin, cos) = MathF.SinCos(degrees * Curve.Degree);
                float round = (half * half + wide * wide) / (2 * wide), away = round - wide;
                return Circle(x - sin * away, y + cos * away, round).And(Circle(x + sin * away, y - cos * away, round));
            }
            foreach (int s in (ReadOnlySpan<int>)[-1, 1])
            {
                for (int i = 0; i < 8; i++)
                {
                    // From the foot upwards, in pairs to both sides of the twig.
                    float angle = (14 + i * 17) * Curve.Degree, along = -(14 + i * 17);
                    var (sin, cos) = MathF.SinCos(angle);
                    foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                        c.Solid(Leaf(s * sin * (24 + side * 3.4f), cos * (24 + side * 3.4f), 7.6f, 2.9f, s * (along + side * 30)), side > 0 ? tint : Vector3.Lerp(tint, Colour.Hex("6C9C3C"), .55f), 1.8f, .7f);
                }
            }
        }),
        new("calendar", Red, (c, tint) =>
        {
            c.Solid(Box(0, 3, 24, 23, 5), Cream, 4).Solid(Box(0, -14, 24, 8, 4), tint, 3);
            for (int i = 0; i < 8; i++) c.Fill(Box(-15 + i % 4 * 10, 2 + i / 4 * 11, 3.4f, 3.6f, 1), i == 5 ? tint : Colour.Hex("B9A9D8"));
            foreach (int side in (ReadOnlySpan<int>)[-1, 1]) c.Solid(Box(side * 12, -23, 2.6f, 6, 2), Steel, 2);
        }),
        new("wedge", Gold, (c, tint) => c.Fill(Wedge(0), tint)),
        new("coin", Gold, Currencies.Coin),
        new("gem", Pink * new Vector3(1, .8f, 1), Currencies.Gem),
        new("sword", Steel, (c, tint) => c
            .Solid(Polygon(.5f, -6, 8, -6, -20, 0, -30, 6, -20, 6, 8).Turn(45), tint, 6).Fill(Box(0, -6, .8f, 15).Turn(45), Colour.Hex("8794B8"), .8f)
            .Solid(Box(0, 11, 14, 3.6f, 3).Turn(45), Gold).Solid(Box(0, 20, 3.2f, 7, 2).Turn(45), Wood).Solid(Circle(0, 29, 4.5f).Turn(45), Gold)),
        new("shield", Blue, (c, tint) =>
        {
            Shape outline = Polygon(4, -19, -20, 0, -25, 19, -20, 18, 4, 0, 24, -18, 4);
            c.Solid(outline, Gold, 5).Solid(outline.Grow(-6), tint, 5, 1).Solid(Star(0, -3, 4, 13, 4.5f, .5f), Cream, 3, 1);
        }),
        new("staff", Blue, (c, tint) => c
            .Solid(Box(0, 8, 2.8f, 24, 2).Turn(40), Wood).Solid(Arc(0, -17, 10, 2.4f, -20, 200).Turn(40), Gold, 2).Solid(Polygon(1, 0, -29, 7, -18, 0, -8, -7, -18).Turn(40), tint, 5)),
        new("bow", Wood, (c, tint) => c
            .Fill(Box(9, 0, .9f, 24).Turn(45), Cream).Solid(Arc(22, 0, 28, 3.2f, 118, 242).Turn(45), tint)
            .Solid(Union(Box(0, 0, 20, 1.4f), Polygon(0, -20, -6, -30, 0, -20, 6)).Turn(45), Steel, 2)),
        new("dagger", Violet, (c, tint) =>
        {
            foreach (int s in (ReadOnlySpan<int>)[-1, 1])
                c.Solid(Polygon(.5f, -4, 6, -5, -16, 0, -27, 5, -16, 4, 6).Turn(s * 35), Steel, 5).Solid(Box(0, 9, 9, 2.6f, 2).Turn(s * 35), Gold, 2).Solid(Box(0, 17, 2.8f, 7, 2).Turn(s * 35), tint, 2);
        }),
        new("spear", Steel, (c, tint) => c
            .Solid(Box(0, 10, 2.4f, 22, 2).Turn(45), Wood).Solid(Polygon(.5f, 0, -33, 8, -18, 4, -8, -4, -8, -8, -18).Turn(45), tint, 5).Solid(Box(0, -6, 6, 2.5f, 2).Turn(45), Gold, 2)),
        new("lampion", Colour.Hex("F28A3C"), (c, tint) =>
        {
            c.Solid(Line(0, -31, 0, -20, 1.3f), Brown, 1, 1).Solid(Polygon(1, -2.5f, 21, 2.5f, 21, 4, 31, -4, 31), Red, 2, 1.4f).Solid(Ellipse(0, 0, 27, 20), tint, 9);
            foreach (float fold in (ReadOnlySpan<float>)[19, 9]) c.Fill(Ellipse(0, 0, fold, 19.6f).Edge(.7f), tint * new Vector3(.72f, .5f, .5f), .7f);
            c.Glow(Ellipse(0, 2, 7, 6), Colour.Hex("FFF0B0"), 12, .7f).Solid(Box(0, -19, 9, 3, 1.5f), Gold, 2, 1.4f).Solid(Box(0, 19, 9, 3, 1.5f), Gold, 2, 1.4f);
        }),
        new("anvil", Colour.Hex("98A0C4"), (c, tint) => c
            .Solid(Polygon(2, -8, -4, 8, -4, 12, 13, -12, 13), tint * .78f, 4).Solid(Box(0, 18, 20, 6, 2.5f), tint * .86f, 4)
            .Solid(Union(Box(4, -10, 21, 7.5f, 2), Polygon(2, -15, -17, -15, -4, -30, -13)), tint, 5)),
        new("hammer", Steel, (c, tint) => c
            .Solid(Box(0, 6, 3.6f, 20, 2).Turn(45), Wood).Solid(Box(0, -16, 17, 9, 3).Turn(45), tint, 5).Solid(Box(12, -16, 4, 10.5f, 2).Turn(45), Gold, 3, 1.2f)),
        new("helmet", Red, (c, tint) => c
            .Solid(Polygon(3, -3, -17, 4, -28, 20, -26, 24, -12, 14, -18), tint, 5).Solid(Union(Circle(0, -1, 20), Box(0, 10, 20, 11, 4)), Steel, 6)
            .Fill(Polygon(2, -12, -1, 12, -1, 10, 7, 3, 7, 3, 20, -3, 20, -3, 7, -10, 7), Colour.Hex("2A2150")).Solid(Box(0, -12, 2.5f, 10, 2), Gold, 2, 1.2f)),
        new("potion", Red, (c, tint) => c
            .Solid(Union(Circle(0, 8, 19), Box(0, -14, 7, 12, 2)), Colour.Hex("D6E6F5"), 4)
            .Solid(Circle(0, 8, 15).And(p => 2 - p.Y + MathF.Sin(p.X * .3f) * 1.5f), tint, 5, 0).Solid(Box(0, -25, 7.5f, 4.5f, 2), Wood)
            .Fill(Ellipse(-8, 3, 3, 6, 25), White, .75f).Fill(Circle(5, 14, 2.2f), White, .5f).Fill(Circle(1, 8, 1.5f), White, .5f)),
        new("book", Violet, (c, tint) => c
            .Solid(Box(1, 0, 21, 25, 4), tint, 5).Solid(Box(4, 20, 18, 4, 2), Cream, 2, 1).Fill(Box(-14, 0, 1.4f, 24), tint * .45f, .8f).Solid(Star(4, -5, 5, 11, 5, .6f), Gold, 3, 1.4f)),
        new("biscuit", Colour.Hex("E9B25C"), Currencies.Biscuit),
        new("chest", Wood, (c, tint) =>
        {
            c.Solid(Union(Box(0, -8, 25, 13, 10), Box(0, -3, 25, 7, 1)), tint, 5).Solid(Box(0, 12, 25, 11, 3), tint * .86f, 4);
            foreach (int s in (ReadOnlySpan<int>)[-1, 1]) c.Solid(Box(s * 17, 1, 3.2f, 21, 1), Gold, 2, 1);
            c.Solid(Box(0, 1, 25, 2.8f, 1), Gold, 2, 1).Solid(Box(0, 4, 6, 7, 2.5f), Gold, 3, 1.6f).Fill(Union(Circle(0, 3, 2), Box(0, 6, 1, 3)), Brown);
        }),
        new("mail", Cream, (c, tint) => c
            .Solid(Box(0, 1, 26, 18, 4), tint, 4).Solid(Polygon(1, -23, -15, 23, -15, 0, 6), Colour.Hex("FFE2A8"), 4, 1.4f).Solid(Circle(0, 6, 6.5f), Red, 3, 1.4f)),
        new("flag", Red, (c, tint) => c
            .Solid(Box(-17, 1, 2.6f, 27, 2), Wood).Solid(Polygon(1, -14, -23, 24, -23, 17, -10, 24, 4, -14, 4), tint, 5)
            .Solid(Star(2, -9.5f, 4, 9, 3.5f, .5f), Gold, 3, 1).Solid(Circle(-17, -27, 4.2f), Gold)),
        new("gear", Steel, (c, tint) =>
        {
            var teeth = new Shape[9];
            for (int i = 0; i < 8; i++) teeth[i] = Box(0, -21, 5.2f, 6, 2).Turn(i * 45);
            teeth[8] = Circle(0, 0, 19);
            c.Solid(Union(teeth).Without(Circle(0, 0, 8)), tint, 5);
        }),
        new("bag", Colour.Hex("C98345"), (c, tint) => c
            .Solid(Arc(0, -15, 9, 2.6f, 180, 360), Wood, 2).Solid(Polygon(7, -12, -9, 12, -9, 17, 17, -17, 17), tint, 6)
            .Solid(Polygon(4, -13, -10, 13, -10, 13, 0, 0, 7, -13, 0), Colour.Lighter(tint, .2f), 4, 1.4f).Solid(Circle(0, 4, 4.4f), Gold, 3, 1.3f)),
        new("scroll", Cream, (c, tint) =>
        {
            c.Solid(Box(0, 0, 18, 22, 2), tint, 4);
            for (int i = 0; i < 4; i++) c.Fill(Box(i == 3 ? -4 : 0, -9 + i * 6.5f, i == 3 ? 8 : 12, 1.3f, 1), Colour.Hex("B98A5A"));
            c.Solid(Box(0, -22, 23, 5, 4.5f), Colour.Hex("F0C98A"), 4).Solid(Box(0, 22, 23, 5, 4.5f), Colour.Hex("F0C98A"), 4);
        }),
        new("shop", Red, (c, tint) =>
        {
            c.Solid(Box(0, 10, 21, 15, 2), Cream, 4).Solid(Union(Box(-9, 16, 6, 9, 0), Circle(-9, 7, 6)), Wood, 3, 1).Fill(Circle(-5.5f, 15, 1.4f), Gold);
            c.Solid(Box(8.5f, 9, 8, 7, 1.5f), Colour.Hex("FFD98A"), 3, 1).Fill(Union(Box(8.5f, 9, .8f, 6.5f), Box(8.5f, 9, 7.5f, .8f)), Brown);
            c.Solid(Box(8.5f, 19, 9.5f, 2.4f, 1), Wood, 2, 1);
            for (int i = 0; i < 5; i++) c.Solid(Union(Box(-22 + i * 11, -14, 5.5f, 9, 0), Circle(-22 + i * 11, -5, 5.5f)), i % 2 == 0 ? tint : Cream, 4, i == 0 ? 1.6f : 1);
        }),
        new("lock", Gold, (c, tint) => c
            .Solid(Arc(0, -8, 11, 3.6f, 180, 360), Steel).Solid(Box(0, 9, 18, 15, 4), tint, 5).Fill(Union(Circle(0, 6, 4), Box(0, 12, 1.8f, 6)), Brown)),
        new("cup", Gold, (c, tint) => c
            .Solid(Ellipse(0, -10, 23, 11).Edge(3), tint).Solid(Ellipse(0, -18, 17, 27).And(Below(-22)), tint, 6)
            .Solid(Box(0, 14, 4, 7, 1), tint).Solid(Box(0, 23, 14, 4.5f, 2), Wood).Solid(Star(0, -9, 5, 9, 4.5f, .5f), Cream, 3, 1)),
        new("gift", Teal, (c, tint) =>
        {
            c.Solid(Box(0, 9, 20, 16, 3), tint, 4).Solid(Box(0, -8, 24, 7, 3), Colour.Lighter(tint, .15f), 4).Solid(Box(0, 5, 4, 20, 0), Gold, 2, 1);
            foreach (int s in (ReadOnlySpan<int>)[-1, 1]) c.Solid(Ellipse(s * 9, -20, 8, 5, s * 20).Edge(2.6f), Gold, 3, 1.6f);
        }),
        new("pencil", Gold, (c, tint) => c
            .Solid(Polygon(.5f, -7, 15, 0, 29, 7, 15).Turn(45), Cream, 3).Fill(Polygon(0, -2.4f, 24, 0, 29, 2.4f, 24).Turn(45), Dark)
            .Solid(Box(0, -3, 7, 18.5f, 1).Turn(45), tint, 5).Fill(Box(0, -3, 1, 18).Turn(45), tint * .7f, .7f)
            .Solid(Box(0, -24, 7, 5, 3).Turn(45), Pink, 4)),
        new("copy", Cream, (c, tint) =>
        {
            c.Solid(Box(-6, -6, 15, 18, 3), tint * .8f, 4).Solid(Box(7, 6, 15, 18, 3), tint, 4);
            for (int i = 0; i < 3; i++) c.Fill(Box(7, -2 + i * 8, 9, 1.6f, 1), Colour.Hex("8C7CC8"));
        }),
        new("bell", Gold, (c, tint) => c
            .Solid(Circle(0, 21, 5.5f), tint * .85f).Solid(Union(Polygon(6, -10, -8, 10, -8, 15, 9, -15, 9), Circle(0, -9, 15.5f)), tint, 6).Solid(Box(0, 15, 23, 4, 3.5f), tint, 3, 1.5f)),
        new("chat", Cream, (c, tint) =>
        {
            c.Solid(Union(Box(0, -4, 25, 18, 9), Polygon(1, -14, 8, 0, 10, -16, 25)), tint, 5);
            for (int i = -1; i < 2; i++) c.Fill(Circle(i * 11, -4, 3.6f), Dark);
        }),
        new("map", Paper, (c, tint) => c
            .Solid(Polygon(1, -25, -17, -8, -22, -8, 17, -25, 22), tint).Solid(Polygon(1, -8, -22, 9, -16, 9, 23, -8, 17), tint * .88f).Solid(Polygon(1, 9, -16, 25, -21, 25, 18, 9, 23), tint)
            .Fill(Line(-18, 12, -2, 2, 1.6f), Red).Fill(Line(-2, 2, 8, 8, 1.6f), Red)
            .Solid(Union(Circle(14, -8, 7), Polygon(0, 8, -5, 20, -5, 14, 8)), Red, 4, 1.6f).Fill(Circle(14, -8, 2.6f), Cream)),
    ];

    /// <summary>An eighth of a wheel, from its hub to its rim.</summary>
    private static Shape Wedge(float degrees) => Polygon(0, [0, -6.5f, .. Enumerable.Range(-4, 9).SelectMany(static i =>
    {
        var (sin, cos) = MathF.SinCos(i * 45f / 8 * Curve.Degree);
        return (float[])[sin * 28, -cos * 28];
    })]).Turn(degrees);
}
