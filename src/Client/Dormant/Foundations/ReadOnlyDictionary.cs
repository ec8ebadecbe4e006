/*
 * Wraps a dictionary and passes each read on to it, while each member that would change it throws
 * NotSupportedException. Nothing is cached, so whoever holds the wrapped dictionary can still
 * change what is seen here.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

/// <summary>Shows another dictionary, with all that changes in it, and lets nobody change it.</summary>
public class ReadOnlyDictionary<TKey, TValue>(IDictionary<TKey, TValue> dictionary) : IDictionary<TKey, TValue>
{
    /// <summary>
    /// Held by reference and not copied, which is what keeps this view current.
    /// </summary>
    private readonly IDictionary<TKey, TValue> _dictionary = dictionary;

    /// <summary>
    /// Reading a missing key behaves as the wrapped dictionary does; setting throws even for a key
    /// that exists.
    /// </summary>
    public TValue this[TKey key] { get => _dictionary[key]; set => throw Refusal(); }

    public ICollection<TKey> Keys => _dictionary.Keys;
    public ICollection<TValue> Values => _dictionary.Values;
    public int Count => _dictionary.Count;
    public bool IsReadOnly => true;

    public bool ContainsKey(TKey key) => _dictionary.ContainsKey(key);
    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value) => _dictionary.TryGetValue(key, out value);
    public bool Contains(KeyValuePair<TKey, TValue> item) => _dictionary.Contains(item);
    public void CopyTo(KeyValuePair<TKey, TValue>[] array, int arrayIndex) => _dictionary.CopyTo(array, arrayIndex);
    public IEnumerator<KeyValuePair<TKey, TValue>> GetEnumerator() => _dictionary.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>
    /// Refuses before looking at the arguments, so a call that would have changed nothing throws
    /// too.
    /// </summary>
    public void Add(TKey key, TValue value) => throw Refusal();
    public void Add(KeyValuePair<TKey, TValue> item) => throw Refusal();
    public bool Remove(TKey key) => throw Refusal();
    public bool Remove(KeyValuePair<TKey, TValue> item) => throw Refusal();
    public void Clear() => throw Refusal();

    /// <summary>
    /// Returns the exception instead of throwing it, so that each caller can be a single throw
    /// expression.
    /// </summary>
    private static NotSupportedException Refusal() => new("This dictionary is read-only");
}
