using System.Numerics;

namespace Host;

public enum GridLimit { Free, Columns, Rows }

/// <summary>Elements of one size in rows and columns.</summary>
public class GridLayout : LayoutGroup
{
    [Set] private Vector2 cellSize = new(100), spacing;
    [Set] private GridLimit limit;
    [Set] private int limitCount = 2;

    public Vector2 CellSize { get => cellSize; set { cellSize = value; MarkChanged(); } }
    public Vector2 Spacing { get => spacing; set { spacing = value; MarkChanged(); } }

    /// <summary>Whether the number of columns or rows is fixed.</summary>
    public GridLimit Limit { get => limit; set { limit = value; MarkChanged(); } }
    public int LimitCount { get => limitCount; set { limitCount = Math.Max(1, value); MarkChanged(); } }

    public override LayoutSize Measure(int axis)
    {
        int count = Elements.Count;
        float around = Padding.Along(axis);
        if (axis == 0)
        {
            int least = limit == GridLimit.Free ? 1 : Columns(count), wanted = limit == GridLimit.Free ? (int)MathF.Ceiling(MathF.Sqrt(count)) : least;
            return new(around + Extent(0, least), around + Extent(0, wanted));
        }
        float height = around + Extent(1, limit == GridLimit.Rows ? limitCount : Lines(count, Columns(count)));
        return new(height, height);
    }

    public override void Arrange(int axis)
    {
        var elements = Elements;
        int count = elements.Count;
        if (count == 0) return;
        int columns = Columns(count);
        float left = StartOf(0, Extent(0, Math.Min(columns, count))), top = StartOf(1, Extent(1, Lines(count, columns)));
        for (int i = 0; i < count; i++)
        {
            if (axis == 0) Place(elements[i], 0, left + i % columns * Step(0), cellSize.X);
            else Place(elements[i], 1, top + i / columns * Step(1), cellSize.Y);
        }
    }

    private float Gap(int axis) => axis == 0 ? spacing.X : spacing.Y;

    private float Step(int axis) => (axis == 0 ? cellSize.X : cellSize.Y) + Gap(axis);

    private float Extent(int axis, int cells) => cells <= 0 ? 0 : cells * Step(axis) - Gap(axis);

    private int Columns(int count) => limit switch
    {
        GridLimit.Columns => limitCount,
        GridLimit.Rows => Lines(count, limitCount),
        _ when Step(0) <= 0 => 1,
        _ => Math.Max(1, (int)((Length(0) - Padding.Along(0) + Gap(0) + 0.001f) / Step(0))),
    };

    private static int Lines(int count, int inEach) => (count + inEach - 1) / inEach;
}
