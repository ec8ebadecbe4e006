/*
 * Finds values by a primary key, or by a sub key that leads to the primary one. baseDictionary
 * holds the values; the other two dictionaries hold the same pairing in both directions and must
 * change together. Reads take the read lock and changes go through Write. The lock does not allow
 * re-entry, so work passed to Read or Write must not call a public member that locks, only a
 * helper such as ForgetSubKey.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

/// <summary>
/// Values by a key and, where one was given, by a second key. Threads may share it; a walk over its pairs
/// must not meet a change.
/// </summary>
public class MultiKeyDictionary<K, L, V> : IEnumerable<KeyValuePair<K, V>> where K : notnull where L : notnull
{
    private readonly Dictionary<K, V> baseDictionary = [];
    private readonly Dictionary<L, K> subDictionary = [];
    private readonly Dictionary<K, L> primaryToSubkeyMapping = [];
    private readonly ReaderWriterLockSlim readerWriterLock = new();

    /// <summary>
    /// K and L have to be different types in use; with equal ones the compiler cannot choose
    /// between the overloads by key.
    /// </summary>
    public V this[L subKey] => TryGetValue(subKey, out var value) ? value : throw new KeyNotFoundException("sub key not found: " + subKey);

    public V this[K primaryKey] =>
        TryGetValue(primaryKey, out var value) ? value : throw new KeyNotFoundException("primary key not found: " + primaryKey);

    public int Count => Read(() => baseDictionary.Count);

    /// <summary>
    /// A copy made under the lock, so the caller can walk it while other threads write.
    /// </summary>
    public List<V> Values => Read(() => baseDictionary.Values.ToList());

    public V[] CloneValues() => Read(() => baseDictionary.Values.ToArray());
    public K[] ClonePrimaryKeys() => Read(() => baseDictionary.Keys.ToArray());
    public L[] CloneSubKeys() => Read(() => subDictionary.Keys.ToArray());

    /// <summary>
    /// A primary key that is already in use throws, and the old value stays.
    /// </summary>
    public void Add(K primaryKey, V val) => Write(() => baseDictionary.Add(primaryKey, val));

    public void Add(K primaryKey, L subKey, V val)
    {
        Add(primaryKey, val);
        // Takes the lock a second time, so another thread may briefly see the value without its
        // sub key. If the primary key was taken, Add has thrown and no pairing is made.
        Associate(subKey, primaryKey);
    }

    /// <summary>Gives an entry its second key, in place of an earlier one. An entry that had this second key loses it.</summary>
    public void Associate(L subKey, K primaryKey) => Write(() =>
    {
        if (!baseDictionary.ContainsKey(primaryKey))
            throw new KeyNotFoundException($"The base dictionary does not contain the key '{primaryKey}'");
        // Both old pairings must go to keep the maps one to one. If 1 leads to a and 2 to b,
        // associating 1 with b removes 2 and frees a, which leaves only 1 and b paired.
        ForgetSubKey(primaryKey);
        if (subDictionary.TryGetValue(subKey, out var other)) primaryToSubkeyMapping.Remove(other);
        subDictionary[subKey] = primaryKey;
        primaryToSubkeyMapping[primaryKey] = subKey;
    });

    public bool TryGetValue(L subKey, [MaybeNullWhen(false)] out V value)
    {
        readerWriterLock.EnterReadLock();
        try
        {
            // Set first, because the second lookup is skipped when the sub key is unknown.
            value = default;
            return subDictionary.TryGetValue(subKey, out var primaryKey) && baseDictionary.TryGetValue(primaryKey, out value);
        }
        finally { readerWriterLock.ExitReadLock(); }
    }

    public bool TryGetValue(K primaryKey, [MaybeNullWhen(false)] out V value)
    {
        readerWriterLock.EnterReadLock();
        try { return baseDictionary.TryGetValue(primaryKey, out value); }
        finally { readerWriterLock.ExitReadLock(); }
    }

    public bool ContainsKey(L subKey) => TryGetValue(subKey, out _);
    public bool ContainsKey(K primaryKey) => TryGetValue(primaryKey, out _);

    public void Remove(K primaryKey) => Write(() =>
    {
        // Drops the pairing with the value, so no sub key leads to a missing entry. An unknown
        // primary key changes nothing.
        ForgetSubKey(primaryKey);
        baseDictionary.Remove(primaryKey);
    });

    /// <summary>Unlike a missing first key, a missing second one is an error.</summary>
    public void Remove(L subKey) => Write(() =>
    {
        // Throws for an unknown sub key before anything has changed.
        var primaryKey = subDictionary[subKey];
        ForgetSubKey(primaryKey);
        baseDictionary.Remove(primaryKey);
    });

    public void Clear() => Write(() =>
    {
        baseDictionary.Clear();
        subDictionary.Clear();
        primaryToSubkeyMapping.Clear();
    });

    /// <summary>
    /// The lock covers only the making of the enumerator, not the walk. Use CloneValues or
    /// ClonePrimaryKeys where other threads may write.
    /// </summary>
    public IEnumerator<KeyValuePair<K, V>> GetEnumerator() => Read(() => (IEnumerator<KeyValuePair<K, V>>)baseDictionary.GetEnumerator());

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>
    /// Takes no lock itself; the caller must be inside Write.
    /// </summary>
    private void ForgetSubKey(K primaryKey)
    {
        if (primaryToSubkeyMapping.Remove(primaryKey, out var subKey)) subDictionary.Remove(subKey);
    }

    private T Read<T>(Func<T> work)
    {
        readerWriterLock.EnterReadLock();
        try { return work(); }
        finally { readerWriterLock.ExitReadLock(); }
    }

    private void Write(Action work)
    {
        readerWriterLock.EnterWriteLock();
        // The lock is released even when the work throws, as it does for a duplicate key.
        try { work(); }
        finally { readerWriterLock.ExitWriteLock(); }
    }
}
