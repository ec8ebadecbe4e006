using System.Numerics;

namespace Host;

public enum GridLimit { Free, Columns, Rows }

/// <summary>Elements of one size in rows and columns.</summary>
public class GridLayout : LayoutGroup
{
    [Set] private Vector2 cellSize = new(100), spacing;
    [Set] private GridLimit limit;
    [Set] private int limitCount = 2;
    [Set] private bool columnsFirst, centersLastRow;
    [Set] private Alignment startCorner;

    public Vector2 CellSize { get => cellSize; set { cellSize = value; MarkChanged(); } }
    public Vector2 Spacing { get => spacing; set { spacing = value; MarkChanged(); } }

    /// <summary>Whether the number of columns or rows is fixed.</summary>
    public GridLimit Limit { get => limit; set { limit = value; MarkChanged(); } }
    public int LimitCount { get => limitCount; set { limitCount = Math.Max(1, value); MarkChanged(); } }

    /// <summary>Fills a column before it begins the next one, instead of rows.</summary>
    public bool ColumnsFirst { get => columnsFirst; set { columnsFirst = value; MarkChanged(); } }

    /// <summary>A last row that isn't full lies in the middle.</summary>
    public bool CentersLastRow { get => centersLastRow; set { centersLastRow = value; MarkChanged(); } }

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
        int columns, rows;
        if (columnsFirst && limit == GridLimit.Free) (columns, rows) = (Lines(count, Fitting(1)), Fitting(1));
        else if (limit == GridLimit.Rows) (columns, rows) = (Columns(count), limitCount);
        else (columns, rows) = (Columns(count), Lines(count, Columns(count)));
        int shownColumns = Math.Min(columns, columnsFirst ? Lines(count, rows) : count), shownRows = Math.Min(rows, columnsFirst ? count : Lines(count, columns));
        float left = StartOf(0, Extent(0, shownColumns)), top = StartOf(1, Extent(1, shownRows));
        int last = count % Math.Max(1, columns);
        float aside = centersLastRow && !columnsFirst && last > 0 && rows > 1 ? (columns - last) * Step(0) / 2 : 0;
        bool fromRight = startCorner.Share(0) == 1, fromBottom = startCorner.Share(1) == 1;
        for (int i = 0; i < count; i++)
        {
            int x = columnsFirst ? i / rows : i % columns, y = columnsFirst ? i % rows : i / columns;
            if (fromRight) x = shownColumns - 1 - x;
            if (fromBottom) y = shownRows - 1 - y;
            // How many fit into a column is known only with the height, and then the width follows again.
            if (axis == 0 || columnsFirst) Place(elements[i], 0, left + x * Step(0) + (i >= count - last ? aside : 0), cellSize.X);
            if (axis == 1) Place(elements[i], 1, top + y * Step(1), cellSize.Y);
        }
    }

    private float Gap(int axis) => axis == 0 ? spacing.X : spacing.Y;

    private float Step(int axis) => (axis == 0 ? cellSize.X : cellSize.Y) + Gap(axis);

    private float Extent(int axis, int cells) => cells <= 0 ? 0 : cells * Step(axis) - Gap(axis);

    private int Fitting(int axis)
    {
        float step = Step(axis);
        return step <= 0 ? 1 : Math.Max(1, (int)((Length(axis) - Padding.Along(axis) + Gap(axis) + 0.001f) / step));
    }

    private int Columns(int count) => limit switch
    {
        GridLimit.Columns => limitCount,
        GridLimit.Rows => Lines(count, limitCount),
        _ => Fitting(0),
    };

    private static int Lines(int count, int inEach) => (count + inEach - 1) / inEach;
}
