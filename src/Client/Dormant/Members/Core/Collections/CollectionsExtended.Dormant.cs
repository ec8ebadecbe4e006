public static partial class CollectionsExtended
{
    /// <summary>
    /// Does nothing when either side is null, so callers need no check.
    /// </summary>
    public static void AddRangeSafe<T>(this List<T>? list, IEnumerable<T>? items)
    {
        if (list is not null && items is not null) list.AddRange(items);
    }

    public static bool Contain<T>(this IEnumerable<T> items, T value) => items.Contains(value);
    /// <summary>
    /// An index at or past the end gives the default: with three items, index 3 does.
    /// </summary>
    public static T? AtIndex<T>(this IReadOnlyList<T>? list, int index) => list is null || index >= list.Count ? default : list[index];
    /// <summary>
    /// A null list gives the default; any other list must hold an item.
    /// </summary>
    public static T? AtLast<T>(this IReadOnlyList<T>? list) => list is null ? default : list[^1];
}
