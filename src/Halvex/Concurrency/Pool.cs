namespace Halvex;

/// <summary>Keeps objects for reuse, the last returned first. It creates none itself.</summary>
/// <param name="capacity">How many it keeps at most; 0 for any number.</param>
public sealed class Pool<T>(int capacity = 0) where T : class
{
    readonly Stack<T> store = new();
    readonly Lock syncRoot = new();

    public int Capacity { get; set; } = capacity;

    public int Count
    {
        get
        {
            lock (syncRoot)
                return store.Count;
        }
    }

    public T? Pop()
    {
        lock (syncRoot)
            return store.TryPop(out var item) ? item : null;
    }

    public void Push(T item)
    {
        ArgumentNullException.ThrowIfNull(item);
        lock (syncRoot)
            if (Capacity == 0 || store.Count < Capacity)
                store.Push(item);
    }
}
