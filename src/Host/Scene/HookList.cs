namespace Host;

/// <summary>
/// Components in the order in which they were added. Nobody is taken out while the list is being
/// walked; a sweep first drops the destroyed ones and then yields those that were there when it began.
/// </summary>
internal sealed class HookList
{
    private readonly List<Component> items = [];
    private readonly HashSet<Component> members = new(ReferenceEqualityComparer.Instance);
    private bool sorted = true;

    public int Count => items.Count;

    public void Add(Component c)
    {
        if (!members.Add(c)) return;
        if (items.Count > 0 && items[^1].turn > c.turn) sorted = false;
        items.Add(c);
    }

    public void TurnsChanged() => sorted = false;

    public ReadOnlySpan<Component> Sweep()
    {
        int kept = 0;
        for (int i = 0; i < items.Count; i++)
        {
            var c = items[i];
            if (c.Destroyed) { members.Remove(c); continue; }
            if (kept != i) items[kept] = c;
            kept++;
        }
        if (kept < items.Count) items.RemoveRange(kept, items.Count - kept);
        if (!sorted) { items.Sort(static (a, b) => a.turn.CompareTo(b.turn)); sorted = true; }
        return System.Runtime.InteropServices.CollectionsMarshal.AsSpan(items);
    }

    public void Clear() { items.Clear(); members.Clear(); sorted = true; }
}
