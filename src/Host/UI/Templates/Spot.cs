namespace Host;

/// <summary>
/// A rectangle on the way down the page: y grows downwards from the upper left corner of the element
/// around it. Each side remembers what it holds on to, 0 the left or upper side of that element, 1 the
/// other one, so that a piece cut off at the right stays there when the element grows.
/// </summary>
internal readonly record struct Spot(float X, float Y, float W, float H)
{
    public float HoldLeft { get; init; }
    public float HoldTop { get; init; }
    public float HoldRight { get; init; } = 1;
    public float HoldBottom { get; init; } = 1;

    /// <summary>Keeps its size and its distance to one corner or middle.</summary>
    public static Spot At(float x, float y, float w, float h, float holdX, float holdY) =>
        new(x, y, w, h) { HoldLeft = holdX, HoldRight = holdX, HoldTop = holdY, HoldBottom = holdY };

    public Spot Inset(float x, float y) => this with { X = X + x, Y = Y + y, W = MathF.Max(0, W - 2 * x), H = MathF.Max(0, H - 2 * y) };

    /// <summary>Cuts a piece off and leaves a gap behind it; the piece and the others.</summary>
    public (Spot Piece, Spot Others) Top(float h, float gap = 0) =>
        (this with { H = MathF.Min(h, H), HoldBottom = HoldTop }, this with { Y = Y + h + gap, H = MathF.Max(0, H - h - gap) });

    public (Spot Piece, Spot Others) Left(float w, float gap = 0) =>
        (this with { W = MathF.Min(w, W), HoldRight = HoldLeft }, this with { X = X + w + gap, W = MathF.Max(0, W - w - gap) });

    public (Spot Piece, Spot Others) Bottom(float h, float gap = 0) =>
        (this with { Y = Y + MathF.Max(0, H - h), H = MathF.Min(h, H), HoldTop = HoldBottom }, this with { H = MathF.Max(0, H - h - gap) });

    public (Spot Piece, Spot Others) Right(float w, float gap = 0) =>
        (this with { X = X + MathF.Max(0, W - w), W = MathF.Min(w, W), HoldLeft = HoldRight }, this with { W = MathF.Max(0, W - w - gap) });

    public Spot Middle(float w, float h)
    {
        float x = (HoldLeft + HoldRight) / 2, y = (HoldTop + HoldBottom) / 2;
        return At(X + (W - w) / 2, Y + (H - h) / 2, w, h, x, y);
    }

    /// <summary>A part of the width that grows with it, with half the gap taken off at inner sides.</summary>
    public Spot Across(float from, float to, float gap)
    {
        float left = X + W * from + (from > 0 ? gap / 2 : 0), right = X + W * to - (to < 1 ? gap / 2 : 0);
        return this with { X = left, W = MathF.Max(0, right - left), HoldLeft = Between(HoldLeft, HoldRight, from), HoldRight = Between(HoldLeft, HoldRight, to) };
    }

    /// <summary>The same of the height.</summary>
    public Spot Down(float from, float to, float gap)
    {
        float top = Y + H * from + (from > 0 ? gap / 2 : 0), bottom = Y + H * to - (to < 1 ? gap / 2 : 0);
        return this with { Y = top, H = MathF.Max(0, bottom - top), HoldTop = Between(HoldTop, HoldBottom, from), HoldBottom = Between(HoldTop, HoldBottom, to) };
    }

    /// <summary>The same rectangle, but it keeps its width.</summary>
    public Spot KeepWidth() => this with { HoldRight = HoldLeft };

    private static float Between(float a, float b, float t) => a + (b - a) * t;
}
