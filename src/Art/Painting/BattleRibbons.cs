using System.Numerics;

namespace Art.Painting;

/// <summary>
/// What a battle announces itself with, of the same family as the ribbon over its result: bent cloth with seams of brass, and a jewel at
/// each end. Behind it there is room for heads.
/// </summary>
internal static class BattleRibbons
{
    private const int Width = 680, Height = 170;
    private const float HalfWidth = 262, HalfHeight = 46, Rise = 16, Middle = -10;

    public static readonly (string Name, Func<float, NineSlice> Paint)[] All =
    [
        ("herald", static scale => Cloth(scale, "9A8CF6", "4A3DA6", "7FE0FF")),
        ("herald-foe", static scale => Cloth(scale, "F2645A", "97183A", "FFC04A")),
        ("herald-gold", static scale => Cloth(scale, "FFDC74", "F08A2C", "FF6A7E")),
        ("medallion", static scale => Medallion(scale, "5B4CC0", "241A58")),
        ("medallion-gold", static scale => Medallion(scale, "FFB23E", "B4461E")),
        ("charge", Charge),
    ];

    private static NineSlice Cloth(float scale, string light, string dark, string jewel)
    {
        var (top, bottom) = (Colour.Hex(light), Colour.Hex(dark));
        var canvas = new Canvas((int)(Width * scale), (int)(Height * scale), scale);
        foreach (int s in (ReadOnlySpan<int>)[-1, 1])
        {
            Shape end = Bent(Shapes.Polygon(1, s * 226, -24, s * 326, -24, s * 302, 18, s * 326, 60, s * 226, 60));
            Shape fold = Bent(Shapes.Polygon(1, s * 226, 44, s * (HalfWidth - 2), 44, s * 226, 60)), seam = end.Grow(-6).Edge(1.3f);
            canvas.Glow(end.Move(0, 5), Panel.ShadowColour, 9, .4f).Fill(end.Grow(2.6f), Palette.Ink).Gradient(end, bottom * .95f, bottom * .56f, -24, 60)
                .Gradient(seam, Palette.Gold, Palette.DarkGold, -24, 60, .85f).Fill(fold, bottom * .3f);
        }
        Shape body = Bent(Shapes.Box(0, 0, HalfWidth, HalfHeight, 6));
        canvas.Glow(body.Move(0, 6), Panel.ShadowColour, 12, .55f).Fill(body.Grow(2.8f), Palette.Ink);
        // Folds run down the cloth, and light lies on its upper half.
        canvas.Around(body, 0, 0, (p, d) =>
        {
            float high = Flat(p).Y, fold = .035f * MathF.Sin(p.X * .045f + .8f) + .02f * MathF.Sin(p.X * .11f);
            var colour = Vector3.Lerp(top, bottom, Curve.Smooth(-HalfHeight, HalfHeight, high)) * (1 + fold);
            return Canvas.Over(Colour.Lighter(colour, .16f * Curve.Smooth(2, -3, high)), canvas.Cover(d));
        });
        foreach (int s in (ReadOnlySpan<int>)[-1, 1])
        {
            Shape rod = Bent(Shapes.Box(0, s * (HalfHeight - 5), HalfWidth + 4, 4.6f, 2));
            canvas.Fill(rod.Grow(1.8f), Palette.Ink).Gradient(rod, Panel.BrightBrass, Panel.DeepBrass, Middle + s * 40 - 18, Middle + s * 40 + 8).InnerGlow(rod, Vector3.One, 1.6f, .5f);
        }
        foreach (int s in (ReadOnlySpan<int>)[-1, 1])
        {
            float x = s * (HalfWidth - 2), y = Middle + Rise - 1;
            Shape plate = Shapes.Union(Shapes.Circle(x, y, 25), Shapes.Star(x, y, 4, 37, 16, 2));
            canvas.Glow(plate.Move(0, 4), Panel.ShadowColour, 7, .55f).Fill(plate.Grow(2.6f), Palette.Ink).Gradient(plate, Panel.BrightBrass, Panel.DeepBrass, y - 30, y + 30)
                .InnerGlow(plate, Vector3.One, 2.4f, .6f);
            Jewel(canvas, x, y, 15, Colour.Hex(jewel));
        }
        return new(canvas.ToImage(), 1, 0);

        static Vector2 Flat(Vector2 p) => new(p.X, p.Y - Middle - p.X * p.X * Rise / (HalfWidth * HalfWidth));
        static Shape Bent(Shape flat) => p => flat(Flat(p));
    }

    private static void Jewel(Canvas canvas, float x, float y, float size, Vector3 colour)
    {
        Shape stone = Shapes.Circle(x, y, size);
        canvas.Fill(stone.Grow(2.4f), Palette.Ink).Gradient(stone, colour, colour * new Vector3(.5f, .34f, .5f), y - size, y + size).InnerGlow(stone, Colour.Lighter(colour, .5f), size * .4f, .6f)
            .Fill(Shapes.Ellipse(x - size * .3f, y - size * .38f, size * .36f, size * .24f, -30), Vector3.One, .95f);
    }

    /// <summary>A ring of brass around a deep ground, for a number or a picture.</summary>
    private static NineSlice Medallion(float scale, string light, string dark)
    {
        Canvas canvas = Panels.Scaled(128, scale);
        Shape whole = Shapes.Union([Shapes.Circle(0, 0, 54), .. Enumerable.Range(0, 4).Select(static i => Shapes.Polygon(2, -9, -50, 0, -60, 9, -50).Turn(i * 90))]), hole = Shapes.Circle(0, 0, 43);
        canvas.Glow(whole.Move(0, 3), Panel.ShadowColour, 6, .6f).Fill(whole.Grow(2), Palette.Ink).Gradient(whole, Panel.BrightBrass, Panel.DeepBrass, -56, 56).InnerGlow(whole, Vector3.One, 2.4f, .6f)
            .Fill(hole.Grow(2.2f), Palette.Ink).Gradient(hole, Colour.Hex(light), Colour.Hex(dark), -40, 44).InnerGlow(hole, Palette.Ink, 9, .5f);
        for (int i = 0; i < 4; i++)
        {
            var (y, x) = MathF.SinCos((i * 90 + 45) * Curve.Degree);
            canvas.Fill(Shapes.Circle(x * 48.5f, y * 48.5f, 2.6f), Panel.DeepBrass * .5f);
        }
        return new(canvas.ToImage(), 1, 0);
    }

    /// <summary>The track around an ultimate's picture; white, for the colour of its charge. It is drawn as a whole.</summary>
    private static NineSlice Charge(float scale)
    {
        Canvas canvas = Panels.Scaled(84, scale);
        Shape track = Shapes.Box(0, 0, 41, 41, 15).Without(Shapes.Box(0, 0, 33, 33, 9));
        return new(canvas.Gradient(track, Vector3.One, new(.78f, .76f, .84f), -41, 41).InnerGlow(track, Vector3.One, 2, .6f).ToImage(), 1, 0);
    }

}
