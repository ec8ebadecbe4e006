/*
 * Keeps a list of items for each priority, with the priorities in ascending order, so GetFirst
 * gives the oldest item of the lowest one. Both Remove methods drop a list as soon as it is empty,
 * and GetFirst relies on that when it reads items[0].
 */
using System.Diagnostics.CodeAnalysis;

/// <summary>Items in the order of their priorities, and within one in the order of their coming.</summary>
public class MultiKeySortedDictionary<TPriority, TItem> where TPriority : notnull
{
    private readonly SortedDictionary<TPriority, List<TItem>> store = [];

    /// <summary>How many priorities there are, not how many items.</summary>
    public int Count => store.Count;

    public void Add(TPriority priority, TItem item)
    {
        if (!store.TryGetValue(priority, out var items)) store[priority] = items = [];
        items.Add(item);
    }

    public void Remove(TPriority priority, TItem item)
    {
        if (!store.TryGetValue(priority, out var items)) return;
        // Takes out only the first equal item, while the overload without a priority takes out all
        // of them.
        items.Remove(item);
        if (items.Count == 0) store.Remove(priority);
    }

    public void Remove(TItem item)
    {
        // Walks over a copy, since a SortedDictionary must not change during a walk.
        foreach (var (priority, items) in store.ToArray())
        {
            items.RemoveAll(i => EqualityComparer<TItem>.Default.Equals(i, item));
            if (items.Count == 0) store.Remove(priority);
        }
    }

    /// <summary>
    /// Hands out the list itself; a caller that empties it would make GetFirst throw.
    /// </summary>
    public bool TryGetValues(TPriority priority, [MaybeNullWhen(false)] out List<TItem> items) => store.TryGetValue(priority, out items);

    public (TPriority? Priority, TItem? Item) GetFirst()
    {
        foreach (var (priority, items) in store) return (priority, items[0]);
        // With no items both parts are defaults. For an int priority that is 0, so check Count to
        // tell it from a real one.
        return default;
    }
}
