using System.Numerics;
using System.Runtime.InteropServices;
using Host;

/// <summary>A soft round line around letters or an image, made of rings of pale copies behind it.</summary>
public class QelOutline : GraphicEffect
{
    [Set] public Color effectColor_ = new(0, 0, 0, 0.5f);
    [Set] public float effectDistance_ = 2;
    [Set] public bool useGraphicAlpha_ = true;
    [Set] private int circleCount_ = 2;
    [Set] private int firstSample_ = 4;
    [Set] private int sampleIncrement_ = 2;

    /// <summary>Number of rings.</summary>
    public int circleCount
    {
        get => circleCount_;
        set
        {
            circleCount_ = Math.Max(1, value);
            MarkChanged();
        }
    }

    /// <summary>Copies on the innermost ring.</summary>
    public int firstSample
    {
        get => firstSample_;
        set
        {
            firstSample_ = Math.Max(2, value);
            MarkChanged();
        }
    }

    /// <summary>How many copies each further ring has more.</summary>
    public int sampleIncrement
    {
        get => sampleIncrement_;
        set
        {
            sampleIncrement_ = Math.Max(1, value);
            MarkChanged();
        }
    }

    public override void Change(Graphic graphic, List<DrawItem> items)
    {
        int count = items.Count, start = 0, copies = firstSample_;
        float step = effectDistance_ / circleCount_;
        for (int ring = 1; ring <= circleCount_; ring++, copies += sampleIncrement_)
        {
            float angle = MathF.Tau / copies * (ring % 2) * 0.5f;
            for (int i = 0; i < copies; i++, start += count, angle += MathF.Tau / copies)
                ApplyShadow(items, start, start + count, step * ring * new Vector2(MathF.Cos(angle), MathF.Sin(angle)));
        }
    }

    // What lay there goes to the end, on top of all copies.
    private void ApplyShadow(List<DrawItem> items, int start, int end, Vector2 by)
    {
        for (int i = start; i < end; i++) items.Add(items[i]);
        foreach (ref var item in CollectionsMarshal.AsSpan(items)[start..end])
        {
            item.Area = item.Area with { X = item.Area.X + by.X, Y = item.Area.Y + by.Y };
            item.Upper = Tint(item.Upper);
            item.Lower = Tint(item.Lower);
        }
    }

    private Color Tint(Color own) => useGraphicAlpha_ ? effectColor_ with { A = effectColor_.A * own.A } : effectColor_;
}
