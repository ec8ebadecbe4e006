/// <summary>Operations on lists that forgive a missing one.</summary>
public static partial class CollectionsExtended
{
    /// <summary>Takes over the items; without a source the list ends up empty.</summary>
    public static void CopyFromSafe<T>(this List<T>? target, IEnumerable<T>? source)
    {
        if (target is null)
        {
            QelDebug.LogError("Taget list is null!");
            return;
        }
        target.Clear();
        if (source is not null) target.AddRange(source);
    }

    /// <summary>Takes over the items of another list; an empty one leaves the target as it was.</summary>
    public static void CopyFromSafe<T>(this List<T>? target, List<T>? source)
    {
        if (source is { Count: > 0 } && !ReferenceEquals(source, target)) target.CopyFromSafe((IEnumerable<T>)source);
        else if (target is null) QelDebug.LogError("Taget list is null!");
    }

    public static void Swap<T>(this IList<T>? list, int idx1, int idx2)
    {
        if (list is null) return;
        if ((uint)idx1 >= list.Count) QelDebug.LogError($"Out of range in swap (idx1: {idx1})");
        else if ((uint)idx2 >= list.Count) QelDebug.LogError($"Out of range in swap (idx2: {idx2})");
        else (list[idx1], list[idx2]) = (list[idx2], list[idx1]);
    }

    public static TOut[] Convert<TIn, TOut>(this TIn[] array, Func<TIn, TOut> function) => Array.ConvertAll(array, i => function(i));

    /// <summary>The first match. Every item is asked, as some callers count on that.</summary>
    public static T? Find<T>(this IEnumerable<T> items, Func<T, bool> predicate)
    {
        T? found = default;
        bool any = false;
        foreach (var item in items)
            if (predicate(item) && !any)
                (found, any) = (item, true);
        return found;
    }

    public static List<T> FindAll<T>(this IEnumerable<T> items, Func<T, bool> predicate) => [.. items.Where(predicate)];
}
