/*
 * Moves elements between two dictionaries by key, one for those that wait and one for those that
 * are lent, so that Has and TryFind see just the waiting ones.
 */
using System.Diagnostics.CodeAnalysis;

namespace Pool;

/// <summary>Elements by key: those that wait and those that are lent.</summary>
internal sealed class LentElements<T> where T : PoolElement
{
    private readonly Dictionary<int, T> waiting = [], lent = [];

    public int Waiting => waiting.Count;

    public bool Has(int key) => waiting.ContainsKey(key);

    public bool TryFind(int key, int count, [NotNullWhen(true)] out T? element) =>
        waiting.TryGetValue(key, out element) && element.Count >= count;

    public T Add(T element)
    {
        // A key that waits already keeps its old element, so callers ask Has first.
        waiting.TryAdd(element.key_, element);
        return element;
    }

    public T Lend(T element)
    {
        lent[element.key_] = element;
        waiting.Remove(element.key_);
        element.Used();
        return element;
    }

    public void Return(T element)
    {
        if (!lent.Remove(element.key_)) return;
        element.UnUsed();
        waiting[element.key_] = element;
    }

    public void ReturnAll()
    {
        foreach (var element in lent.Values)
        {
            // UnUsed has to come first: it clears the flag that would make Reset skip an element
            // that was emptied when it was lent.
            element.UnUsed();
            element.Reset();
            waiting.TryAdd(element.key_, element);
        }
        lent.Clear();
    }

    public void Clear()
    {
        waiting.Clear();
        lent.Clear();
    }
}
