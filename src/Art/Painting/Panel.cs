using System.Numerics;

namespace Art.Painting;

/// <summary>A rounded box in the house style: soft shadow, ink outline, gradient, a light upper edge.</summary>
internal sealed record Panel(int Size, float Round, Vector3 Top, Vector3 Bottom)
{
    public static readonly Vector3 ShadowColour = new(.05f, .02f, .12f);

    private const float Fitting = 27;

    public float Alpha { get; init; } = 1;
    public float Shadow { get; init; }
    public float Ink { get; init; }

    /// <summary>Strength of the light line along the edge.</summary>
    public float Rim { get; init; }

    /// <summary>Strength of the reflection on the upper half.</summary>
    public float Gloss { get; init; }

    /// <summary>Height of the darker lip below a button.</summary>
    public float Lip { get; init; }

    /// <summary>How far a pressed button has moved down.</summary>
    public float Sunk { get; init; }

    /// <summary>Distance of the thin gold line from the edge; 0 for none.</summary>
    public float Line { get; init; }

    /// <summary>Width of the brass band that binds a sheet like the cover of a book, with a fitting on each corner; 0 for none.</summary>
    public float Binding { get; init; }

    public Panel Lit(float by) => this with { Top = Shift(Top, by), Bottom = Shift(Bottom, by) };

    public Panel Greyed() => this with { Top = Grey(Top), Bottom = Grey(Bottom), Rim = Rim * .5f };

    public NineSlice Paint(float scale)
    {
        int margin = (int)(Shadow + Ink + 1);
        Canvas canvas = Panels.Scaled(Size + 2 * margin, scale);
        float half = Size / 2f, middle = Sunk / 2 - Lip / 2, height = half - Lip / 2 - Sunk / 2;
        Shape whole = Shapes.Box(0, Sunk / 2, half, half - Sunk / 2, Round), face = Shapes.Box(0, middle, half, height, Round);

        if (Shadow > 0) canvas.Glow(whole.Move(0, Shadow * .35f), ShadowColour, Shadow, .5f, 1.8f);
        if (Ink > 0) canvas.Fill(whole.Grow(Ink), Palette.Ink, Alpha > .95f ? 1 : Alpha * .8f);
        if (Lip > 0) canvas.Fill(whole, Bottom * new Vector3(.62f, .52f, .6f));
        canvas.Gradient(face, Top, Bottom, -half, half, Alpha);
        if (Rim > 0) canvas.Around(face, 0, 4, (p, d) => Vector4.One * (canvas.Cover(d) * canvas.Cover(-d - 1.6f) * Rim * float.Lerp(1, .12f, Curve.Smooth(-half, half * .4f, p.Y))));
        if (Gloss > 0) canvas.Fill(Shapes.Box(0, middle - height * .50f, half - 5, height * .36f, Round * .7f), Vector3.One, Gloss);
        if (Line > 0) canvas.Around(face, 0, Line + 2, (p, d) => Canvas.Over(Vector3.Lerp(Palette.Gold, Palette.DarkGold, Curve.Smooth(-half, half, p.Y)), canvas.Cover(MathF.Abs(d + Line) - .75f) * .9f));

        if (Binding > 0) Bind(canvas, face, half);

        int inset = margin + (int)MathF.Max(Binding > 0 ? Fitting : Round, Line + 6) + 2;
        return new(canvas.ToImage(), (int)(inset * scale), (int)(margin * scale));
    }

    private void Bind(Canvas canvas, Shape face, float half)
    {
        Vector3 light = Colour.Hex("FFE3A0"), dark = Colour.Hex("A9682C");
        Shape band = face.Without(face.Grow(-Binding));
        canvas.Around(face, 0, 16, (_, d) => Canvas.Over(Palette.Ink, canvas.Cover(d) * .34f * MathF.Pow(Curve.Saturate(1 + (d + Binding) / 12), 2)));
        canvas.Fill(face.Without(face.Grow(-Binding - 1.6f)), Palette.Ink).Gradient(band, light, dark, -half, half);

        Shape hollow = Shapes.Circle(half - 44, half - 44, 38), corner = Shapes.Box(half, half, Fitting, Fitting, 3);
        Shape fitting = Shapes.InCorners(corner.Without(hollow)).And(face);
        canvas.Fill(fitting.Grow(1.6f).And(face), Palette.Ink).Gradient(fitting, light, dark, -half - 8, half + 8).InnerGlow(fitting, Vector3.One, 2, .55f);
        Shape stud = Shapes.InCorners(Shapes.Star(half - 11, half - 11, 4, 5, 2, .5f));
        canvas.Fill(stud, dark * .55f);
    }

    private static Vector3 Shift(Vector3 c, float by) => by > 0 ? Colour.Lighter(c, by) : c * (1 + by);

    private static Vector3 Grey(Vector3 c) => Vector3.Lerp(new Vector3(Vector3.Dot(c, new(.3f, .59f, .11f))), Palette.Muted * .60f, .78f) * .80f;
}
