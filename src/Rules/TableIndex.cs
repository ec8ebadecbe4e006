namespace Qel.Shared;

/// <summary>Something worked out from all rows of a table, made anew whenever the table has been loaded again. Any thread may read it.</summary>
public sealed class TableIndex<TRow, TIndex>(TableData<int, TRow> table, Func<IReadOnlyList<TRow>, TIndex> build)
    where TRow : class, IDesignTable<int>, new()
{
    private sealed record Made(IReadOnlyList<TRow> Rows, int Count, TIndex Index);

    private Made? made;

    public TIndex Value
    {
        get
        {
            var rows = table.Values;
            var known = made;
            if (known is null || known.Rows != rows || known.Count != rows.Count) made = known = new(rows, rows.Count, build(rows));
            return known.Index;
        }
    }
}

public static class TableIndex
{
    public static TableIndex<TRow, TIndex> Index<TRow, TIndex>(this TableData<int, TRow> table, Func<IReadOnlyList<TRow>, TIndex> build)
        where TRow : class, IDesignTable<int>, new() => new(table, build);

    /// <summary>The rows of each key, in their order.</summary>
    public static Dictionary<TKey, List<TRow>> Lists<TRow, TKey>(this IEnumerable<TRow> rows, Func<TRow, TKey> key) where TKey : notnull =>
        rows.GroupBy(key).ToDictionary(static group => group.Key, static group => group.ToList());

    /// <summary>One row for each pair of keys; of several, the last.</summary>
    public static Dictionary<TKey, Dictionary<int, TRow>> Steps<TRow, TKey>(this IEnumerable<TRow> rows, Func<TRow, TKey> key, Func<TRow, int> step)
        where TKey : notnull =>
        rows.GroupBy(key).ToDictionary(static group => group.Key, group => group.GroupBy(step).ToDictionary(static same => same.Key, Enumerable.Last));

    public static TRow? At<TRow, TKey>(this Dictionary<TKey, Dictionary<int, TRow>> steps, TKey key, int step) where TKey : notnull where TRow : class =>
        steps.GetValueOrDefault(key)?.GetValueOrDefault(step);
}
