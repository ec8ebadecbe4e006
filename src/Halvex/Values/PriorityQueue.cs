namespace Halvex;

/// <summary>Items under ascending priorities; those of one priority keep their order and may be taken together.</summary>
public sealed class PriorityQueue<TPriority, TItem> where TPriority : notnull
{
    readonly SortedList<TPriority, List<TItem>> store = [];

    /// <summary>The number of different priorities, not of items.</summary>
    public int Count => store.Count;

    public void Enqueue(TPriority priority, TItem item)
    {
        if (!store.TryGetValue(priority, out var items))
            store.Add(priority, items = []);
        items.Add(item);
    }

    /// <summary>The lowest priority.</summary>
    public TPriority Peek() => First().Key;

    public TItem Dequeue()
    {
        var (priority, items) = First();
        var item = items[0];
        items.RemoveAt(0);
        if (items.Count == 0)
            store.Remove(priority);
        return item;
    }

    /// <summary>All items of the lowest priority.</summary>
    public List<TItem> DequeueBundle()
    {
        var (priority, items) = First();
        store.Remove(priority);
        return items;
    }

    public void Remove(TPriority priority, TItem item)
    {
        if (store.TryGetValue(priority, out var items) && items.Remove(item) && items.Count == 0)
            store.Remove(priority);
    }

    /// <summary>Removes every item that equals the given one.</summary>
    public void Remove(TItem item)
    {
        foreach (var (priority, items) in store.ToList())
            if (items.RemoveAll(other => EqualityComparer<TItem>.Default.Equals(other, item)) > 0 && items.Count == 0)
                store.Remove(priority);
    }

    (TPriority Key, List<TItem> Items) First() =>
        store.Count > 0 ? (store.GetKeyAtIndex(0), store.GetValueAtIndex(0)) : throw new InvalidOperationException("The queue is empty.");
}
