using System.Collections;

namespace Halvex;

/// <summary>Marks a static partial class of constants of one type. The look-up in both directions is generated.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class ConstantsAttribute : Attribute
{
    public ConstantsAttribute() { }

    /// <summary>The class also names the ids of this assembly's messages from first to last, except those that it names itself.</summary>
    public ConstantsAttribute(int first, int last) { }

    /// <summary>How these messages begin, where the constants leave that out.</summary>
    public string Without { get; set; } = "";
}

/// <summary>Names and values of a constants class, in the order of the names.</summary>
public sealed class ConstsInfo<T> : IEnumerable<KeyValuePair<string, T>> where T : notnull
{
    readonly SortedList<string, T> map = new(StringComparer.InvariantCulture);

    public void Add(string name, T value) => map.Add(name, value);

    public bool ContainsName(string name) => map.ContainsKey(name);

    public bool ContainsValue(T value) => map.ContainsValue(value);

    public IEnumerator<KeyValuePair<string, T>> GetEnumerator() => map.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>The first name with that value, or null.</summary>
    public string? GetName(T value) => map.IndexOfValue(value) is >= 0 and var index ? map.GetKeyAtIndex(index) : null;

    public T Parse(string name) => map[name];

    public bool TryParse(string name, out T value) => map.TryGetValue(name, out value!);
}
