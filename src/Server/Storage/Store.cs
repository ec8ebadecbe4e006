using System.Reflection;
using Server.Storage;

namespace Server;

/// <summary>
/// All records, by class and key. A transaction works on copies of its own: change them, and they are saved with it. They mean
/// nothing once it is over, so keep keys and never records. Only what is committed is ever handed out again.
/// </summary>
public sealed class Store
{
    private readonly StoreFile file;
    private readonly Dictionary<(string Kind, long Key), byte[]> committed = [];
    private readonly Dictionary<string, SortedSet<long>> keys = [];

    /// <summary>What this transaction has taken; null where it has removed a record.</summary>
    private readonly Dictionary<(RecordKind Kind, long Key), object?> taken = [];

    /// <summary>What was worked out from the records of a key, by whom and from what else.</summary>
    private readonly Dictionary<long, Dictionary<MethodInfo, (object Also, object Value)>> kept = [];
    private readonly HashSet<long> keptSince = [];

    internal Store(StoreFile file, List<Row> rows)
    {
        this.file = file;
        rows.ForEach(Remember);
    }

    /// <summary>The record of the key, a new one if there is none. A kind with a single record needs no key.</summary>
    public T Get<T>(long key = 0) where T : class, new() => Find<T>(key) ?? Put(key, new T());

    public T? Find<T>(long key) where T : class, new()
    {
        var kind = RecordKind.Of<T>();
        if (taken.TryGetValue((kind, key), out object? record)) return (T?)record;
        return committed.TryGetValue((kind.Name, key), out byte[]? text) ? Put(key, (T)kind.Read(text)) : null;
    }

    /// <summary>Adds or replaces. A new record is stored once it differs from <c>new T()</c>.</summary>
    public T Put<T>(long key, T record) where T : class, new()
    {
        taken[(RecordKind.Of<T>(), key)] = record;
        return record;
    }

    public void Remove<T>(long key) where T : class, new() => taken[(RecordKind.Of<T>(), key)] = null;

    public bool Has<T>(long key) where T : class, new() =>
        taken.TryGetValue((RecordKind.Of<T>(), key), out object? record) ? record is not null : committed.ContainsKey((RecordKind.Of<T>().Name, key));

    /// <summary>In ascending order, without reading a record.</summary>
    public List<long> Keys<T>() where T : class, new()
    {
        var kind = RecordKind.Of<T>();
        var fresh = taken.Keys.Where(place => place.Kind == kind).Select(static place => place.Key);
        return [.. (keys.GetValueOrDefault(kind.Name) ?? []).Union(fresh).Where(Has<T>).Order()];
    }

    /// <summary>In the order of their keys.</summary>
    public List<T> All<T>() where T : class, new() => Keys<T>().ConvertAll(Get<T>);

    /// <summary>
    /// Works something out once, and again when a record of that key has changed or <paramref name="also"/> is another. It is shared:
    /// don't change it.
    /// </summary>
    internal T Kept<T>(long key, object also, Func<T> workOut) where T : class
    {
        if (!kept.TryGetValue(key, out var ofKey)) kept[key] = ofKey = [];
        if (ofKey.TryGetValue(workOut.Method, out var known) && known.Also.Equals(also)) return (T)known.Value;
        keptSince.Add(key);
        var value = workOut();
        ofKey[workOut.Method] = (also, value);
        return value;
    }

    internal void Commit()
    {
        List<Row> changed = [], lasting = [];
        foreach (var ((kind, key), record) in taken)
        {
            byte[]? before = committed.GetValueOrDefault((kind.Name, key)), after = record is null ? null : kind.Write(record);
            if (after is null ? before is null : after.AsSpan().SequenceEqual(before ?? kind.Untouched)) continue;
            changed.Add(new(kind.Name, key, after));
            if (kind.OnDisk) lasting.Add(changed[^1]);
        }
        if (lasting.Count > 0) file.Write(lasting);
        changed.ForEach(Remember);
        taken.Clear();
        keptSince.Clear();
    }

    internal void Rollback()
    {
        taken.Clear();
        foreach (long key in keptSince) kept.Remove(key);
        keptSince.Clear();
    }

    private void Remember(Row row)
    {
        kept.Remove(row.Key);
        if (!keys.TryGetValue(row.Kind, out var ofKind)) keys[row.Kind] = ofKind = [];
        if (row.Value is null)
        {
            committed.Remove((row.Kind, row.Key));
            ofKind.Remove(row.Key);
            return;
        }
        committed[(row.Kind, row.Key)] = row.Value;
        ofKind.Add(row.Key);
    }
}
