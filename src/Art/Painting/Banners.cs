using System.Numerics;

namespace Art.Painting;

/// <summary>A cloth with two tails that hangs from a golden pole. The cloth is white and takes a colour; pole and hem keep theirs.</summary>
internal static class Banners
{
    private const float Half = 76, Top = -100, Tail = 100, Notch = 70, Hem = 7;
    private const int Width = 176, Height = 224;

    private static readonly Shape cloth = Shapes.Polygon(1, -Half, Top, Half, Top, Half, Tail, 0, Notch, -Half, Tail);

    public static readonly (string Name, Func<float, NineSlice> Paint)[] All = 
        [("banner", static scale => Cloth(scale, .07f)), ("banner-broad", static scale => Cloth(scale, 0)), ("banner-hem", Gold)];

    /// <param name="deep">How dark its folds are, which would be stripes on a broad one.</param>
    private static NineSlice Cloth(float scale, float deep)
    {
        var canvas = New(scale);
        canvas.Glow(cloth.Move(0, 4), Panel.ShadowColour, 8, .55f).Fill(cloth.Grow(2), Palette.Ink);
        // Folds fall from the pole.
        canvas.Around(cloth, 0, 0, (p, d) =>
        {
            float fold = MathF.Cos(p.X / Half * 2.5f * MathF.PI), fall = Curve.Smooth(Top, Tail, p.Y);
            return Canvas.Over(new Vector3(1 - deep + deep * fold) * float.Lerp(1, .66f, fall), canvas.Cover(d));
        });
        return Sliced(canvas);
    }

    private static NineSlice Gold(float scale)
    {
        var canvas = New(scale);
        // The light falls from above.
        canvas.Around(cloth, 0, 0, (p, d) => Canvas.Over(Vector3.One, canvas.Cover(d) * .15f * (1 - Curve.Smooth(Top, Notch, p.Y))));
        canvas.Around(cloth, 0, 0, (p, d) =>
            Canvas.Over(Vector3.Lerp(Palette.Gold, Palette.DarkGold, Curve.Smooth(Top, Tail, p.Y)), canvas.Cover(MathF.Abs(d + Hem) - 1.5f)));
        canvas.Solid(Shapes.Line(-Half - 2, Top, Half + 2, Top, 4.5f), Palette.Gold, 3, 2);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) canvas.Solid(Shapes.Circle(side * (Half + 3), Top, 7), Palette.Gold, 4, 2);
        return Sliced(canvas);
    }

    private static Canvas New(float scale) => new((int)(Width * scale), (int)(Height * scale), scale);

    private static NineSlice Sliced(Canvas canvas)
    {
        int Pixels(float units) => (int)(units * canvas.Scale);
        return new(canvas.ToImage(), Pixels(26), Pixels(28), Pixels(26), Pixels(Height / 2 - Notch + 12), 0);
    }
}
