using System.Numerics;
using System.Runtime.InteropServices;

namespace Qel.Tables;

/// <summary>Rows in the order in which they came, with an index over their keys that takes little room.</summary>
sealed class TableRows<TKey, TValue> where TKey : notnull
{
    readonly List<TValue> rows = [];
    readonly List<TKey> keys = [];
    int[] slots = new int[16];

    public IReadOnlyList<TValue> Values => rows;

    public bool TryGetValue(TKey key, out TValue value)
    {
        int row = slots[Slot(key)] - 1;
        value = row < 0 ? default! : rows[row];
        return row >= 0;
    }

    public bool TryAdd(TKey key, TValue value)
    {
        if (rows.Count * 4 >= slots.Length * 3) Grow();
        int slot = Slot(key);
        if (slots[slot] != 0) return false;
        rows.Add(value);
        keys.Add(key);
        slots[slot] = rows.Count;
        return true;
    }

    /// <summary>Gives back the room kept for further rows.</summary>
    public void Trim()
    {
        rows.TrimExcess();
        keys.TrimExcess();
    }

    // The slot that holds the key's row number plus 1, or the free one where it belongs.
    int Slot(TKey key)
    {
        var keys = CollectionsMarshal.AsSpan(this.keys);
        int mask = slots.Length - 1;
        int slot = (int)((uint)key.GetHashCode() * 2654435769u >> (BitOperations.LeadingZeroCount((uint)mask)));
        while (slots[slot] != 0 && !EqualityComparer<TKey>.Default.Equals(keys[slots[slot] - 1], key)) slot = slot + 1 & mask;
        return slot;
    }

    void Grow()
    {
        slots = new int[slots.Length * 2];
        for (int row = 0; row < keys.Count; row++) slots[Slot(keys[row])] = row + 1;
    }
}
