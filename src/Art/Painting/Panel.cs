using System.Numerics;

namespace Art.Painting;

/// <summary>A rounded box in the house style: soft shadow, ink outline, gradient, a light upper edge.</summary>
internal sealed record Panel(int Size, float Round, Vector3 Top, Vector3 Bottom)
{
    public static readonly Vector3 ShadowColour = new(.05f, .02f, .12f);

    /// <summary>The arms of a fitting, counted from the corner.</summary>
    private static readonly Vector2[] bracket = [new(0, 0), new(40, 0), new(37, 6), new(29, 11), new(19, 13), new(13, 19), new(11, 29), new(6, 37), new(0, 40)];

    internal static readonly Vector3 BrightBrass = Colour.Hex("FFEBAE"), DeepBrass = Colour.Hex("B4702A");

    /// <summary>How far the brass on a corner reaches along the edges.</summary>
    private const float Fitting = 50;


    public float Alpha { get; init; } = 1;
    public float Shadow { get; init; }
    public float Ink { get; init; }

    public Vector3 InkColour { get; init; } = Palette.Ink;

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

    /// <summary>Strength of the shadow that its upper edge throws into it.</summary>
    public float Hollow { get; init; }

    /// <summary>Width of the brass edge of a sheet that is bound like a book: in leather, with a fitting on each corner; 0 for none.</summary>
    public float Binding { get; init; }

    /// <summary>Width of the leather within the brass.</summary>
    public float Leather { get; init; }

    public Panel Lit(float by) => this with { Top = Shift(Top, by), Bottom = Shift(Bottom, by) };

    public Panel Greyed() => this with { Top = Grey(Top), Bottom = Grey(Bottom), Rim = Rim * .5f };

    public NineSlice Paint(float scale)
    {
        int margin = (int)(Shadow + Ink + 1);
        Canvas canvas = Panels.Scaled(Size + 2 * margin, scale);
        float half = Size / 2f, middle = Sunk / 2 - Lip / 2, height = half - Lip / 2 - Sunk / 2;
        Shape whole = Shapes.Box(0, Sunk / 2, half, half - Sunk / 2, Round), face = Shapes.Box(0, middle, half, height, Round);

        if (Shadow > 0) canvas.Glow(whole.Move(0, Shadow * .35f), ShadowColour, Shadow, .5f, 1.8f);
        if (Ink > 0) canvas.Fill(whole.Grow(Ink), InkColour, Alpha > .95f ? 1 : Alpha * .8f);
        if (Lip > 0) canvas.Fill(whole, Bottom * new Vector3(.62f, .52f, .6f));
        // What doesn't stretch has one colour, or all of the change would lie along the edges of a large sheet.
        float reach = Binding > 0 ? half - Fitting : half;
        canvas.Gradient(face, Top, Bottom, -reach, reach, Alpha);
        if (Hollow > 0)
        {
            Shape below = face.Move(0, 6);
            canvas.Around(face, 0, 0, (p, d) => Canvas.Over(Palette.Ink, canvas.Cover(d) * Hollow * Curve.Smooth(-8, 4, below(p))));
            canvas.Around(face, 1, 2, (p, d) => Canvas.Over(Vector3.One, canvas.Cover(MathF.Abs(d) - .6f) * .16f * Curve.Smooth(0, half, p.Y)));
        }
        if (Rim > 0) canvas.Around(face, 0, 4, (p, d) => Vector4.One * (canvas.Cover(d) * canvas.Cover(-d - 1.6f) * Rim * float.Lerp(1, .12f, Curve.Smooth(-half, half * .4f, p.Y))));
        if (Gloss > 0) canvas.Fill(Shapes.Box(0, middle - height * .50f, half - 5, height * .36f, Round * .7f), Vector3.One, Gloss);
        if (Line > 0) canvas.Around(face, 0, Line + 2, (p, d) => Canvas.Over(Vector3.Lerp(Palette.Gold, Palette.DarkGold, Curve.Smooth(-half, half, p.Y)), canvas.Cover(MathF.Abs(d + Line) - .75f) * .9f));

        if (Binding > 0) Bind(canvas, face, half);

        int inset = margin + (int)MathF.Max(Binding > 0 ? Fitting : Round, Line + 6) + 2;
        return new(canvas.ToImage(), (int)(inset * scale), (int)(margin * scale));
    }

    private void Bind(Canvas canvas, Shape face, float half)
    {
        Shape inside = face.Grow(-Binding), page = inside.Grow(-Leather), leather = inside.Without(page);
        float reach = half - Fitting;
        // The page lies deeper than what binds it.
        canvas.Around(page, 0, 22, (p, d) => Canvas.Over(Palette.Ink, canvas.Cover(d) * .5f * MathF.Pow(Curve.Saturate(1 + d / 18), 2)));
        canvas.Gradient(leather, EventPanels.Vivid(Colour.Lighter(Top, .14f), 1.2f), EventPanels.Vivid(Bottom, 1.5f), -reach, reach);
        canvas.Around(leather, 0, 6, (p, d) => Canvas.Over(Vector3.One, canvas.Cover(d) * .22f * Curve.Saturate(1 + inside(p) / 2.5f)));
        canvas.Fill(page.Edge(2.2f), Palette.Ink, .9f).Gradient(page.Edge(.9f), BrightBrass, DeepBrass, -half, half);
        canvas.Fill(face.Without(face.Grow(-Binding - 1.8f)), Palette.Ink).Gradient(face.Without(inside), BrightBrass, DeepBrass, -half, half);

        // Narrow leather has smaller fittings.
        Fit(canvas, face, half, .55f + Leather / 20, Top, static (_, _) => true);
    }

    /// <summary>Brass with a jewel on the corners of a sheet.</summary>
    /// <param name="on">Which corners, by the signs of their places.</param>
    internal static void Fit(Canvas canvas, Shape face, float half, float size, Vector3 colour, Func<int, int, bool> on)
    {
        float c = half, jewelled = c - 12.5f * size;
        Shape fitted = p => on(p.X < 0 ? -1 : 1, p.Y < 0 ? -1 : 1) ? -1000 : 1000;
        Shape arms = Shapes.Polygon(2, [.. bracket.Select(p => new Vector2(c) - p * size)]);
        Shape plate = Shapes.InCorners(Shapes.Union(arms, Shapes.Circle(jewelled, jewelled, 10.5f * size))).And(face).And(fitted);
        canvas.Glow(plate.Move(0, 2), Palette.Ink, 5, .5f).Fill(plate.Grow(1.8f), Palette.Ink).Gradient(plate, BrightBrass, DeepBrass, -half - 8, half + 8).InnerGlow(plate, Vector3.One, 2, .6f);
        Shape rivets = Shapes.InCorners(Shapes.Union(Shapes.Circle(c - 32 * size, c - 5.5f * size, 1.8f), Shapes.Circle(c - 5.5f * size, c - 32 * size, 1.8f))).And(fitted);
        Shape jewel = Shapes.InCorners(Shapes.Circle(jewelled, jewelled, 6 * size)).And(fitted);
        canvas.Fill(rivets, DeepBrass * .55f).Fill(jewel.Grow(1.8f), Palette.Ink);
        canvas.Fill(jewel, EventPanels.Vivid(Colour.Lighter(colour, .3f), 1.5f)).InnerGlow(jewel, EventPanels.Vivid(colour, .8f), 3, .8f);
        foreach (int x in (ReadOnlySpan<int>)[-1, 1])
            foreach (int y in (ReadOnlySpan<int>)[-1, 1])
                if (on(x, y)) canvas.Fill(Shapes.Circle(x * jewelled - 1.8f, y * jewelled - 2.2f, 1.8f), Vector3.One, .9f);
    }

    private static Vector3 Shift(Vector3 c, float by) => by > 0 ? Colour.Lighter(c, by) : c * (1 + by);

    private static Vector3 Grey(Vector3 c) => Vector3.Lerp(new Vector3(Vector3.Dot(c, new(.3f, .59f, .11f))), Palette.Muted * .60f, .78f) * .80f;
}
