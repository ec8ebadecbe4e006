using System.Runtime.InteropServices;

namespace Host;

/// <summary>
/// Everything flat that one frame shows: widgets, effects between windows, marks over the world. One
/// list, sorted by canvas order; whoever draws walks it from the first to the last.
/// </summary>
public sealed class DrawList
{
    private readonly List<DrawItem> items = [];
    private int order;
    private bool sorted = true;

    /// <summary>Later items belong to this canvas order.</summary>
    public int Order
    {
        get => order;
        set { if (value < order && items.Count > 0) sorted = false; order = value; }
    }

    public int Count => items.Count;

    internal long NextKey => (long)order << 32 | (uint)(items.Count + 1);

    public void Clear() { items.Clear(); order = 0; sorted = true; }

    public void Add(in DrawItem item)
    {
        long key = NextKey;
        items.Add(item);
        CollectionsMarshal.AsSpan(items)[^1].Key = key;
    }

    /// <summary>The items whose keys lie between two, which are neighbours.</summary>
    internal ReadOnlySpan<DrawItem> Between(long first, long last)
    {
        var all = Sorted();
        int start = 0;
        for (int end = all.Length; start < end;)
        {
            int middle = (start + end) / 2;
            if (all[middle].Key < first) start = middle + 1;
            else end = middle;
        }
        int count = (int)(last - first + 1);
        return all.Slice(start, Math.Min(count, all.Length - start));
    }

    public ReadOnlySpan<DrawItem> Sorted()
    {
        var span = CollectionsMarshal.AsSpan(items);
        if (!sorted) { span.Sort(static (a, b) => a.Key.CompareTo(b.Key)); sorted = true; }
        return span;
    }
}
