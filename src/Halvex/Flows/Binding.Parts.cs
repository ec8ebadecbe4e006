namespace Halvex;

public sealed partial class Binding
{
    /// <summary>One binding: the pattern and the handler bound to it.</summary>
    public readonly record struct Token(Event Key, Handler Value)
    {
        public override int GetHashCode() => Hash.Update(Hash.Update(Hash.Seed, Key.GetHashCode()), Value.GetHashCode());
    }

    /// <summary>The handlers of one pattern in the order in which they were bound.</summary>
    internal sealed class HandlerSet
    {
        readonly List<Handler> handlers = [];

        public int Count => handlers.Count;

        public bool Add(Handler handler)
        {
            if (handlers.Contains(handler)) return false;
            handlers.Add(handler);
            return true;
        }

        public bool Remove(Handler handler) => handlers.Remove(handler);

        public List<Handler> GetList() => handlers;
    }

    /// <summary>Which sets of properties the patterns of each event type use, so that only those are looked up.</summary>
    internal sealed class Filter
    {
        readonly Dictionary<int, List<Slot>> map = [];

        public void Add(int typeId, Fingerprint fingerprint)
        {
            if (!map.TryGetValue(typeId, out var slots)) map[typeId] = slots = [];
            var slot = new Slot(fingerprint);
            int at = slots.BinarySearch(slot);
            if (at >= 0) slots[at].AddRef();
            else slots.Insert(~at, slot);
        }

        public void Remove(int typeId, Fingerprint fingerprint)
        {
            if (!map.TryGetValue(typeId, out var slots)) return;
            int at = slots.BinarySearch(new Slot(fingerprint));
            if (at < 0 || slots[at].RemoveRef() > 0) return;
            slots.RemoveAt(at);
            if (slots.Count == 0) map.Remove(typeId);
        }

        public List<Slot>? Get(int typeId) => map.GetValueOrDefault(typeId);
    }

    public sealed class Diagnostics(Binding owner)
    {
        public Binding Owner => owner;
    }
}
