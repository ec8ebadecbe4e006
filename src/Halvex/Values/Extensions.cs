/*
 * Compares values by content and writes them as text that doesn't depend on the culture of the
 * machine. The compiler picks the overload by the static type, so a list, dictionary or byte array
 * held in a variable of another type gets the generic form instead. Null is allowed throughout,
 * except as the list to resize.
 */
using System.Globalization;
using System.Text;

namespace Halvex;

/// <summary>Comparison and text forms of the values that cells hold.</summary>
public static partial class Extensions
{
    public static bool EqualsEx<T>(this T a, T b) => EqualityComparer<T>.Default.Equals(a, b);

    /// <summary>
    /// Two nulls are equal by the reference test; null and an empty array are not.
    /// </summary>
    public static bool EqualsEx(this byte[]? a, byte[]? b) =>
        ReferenceEquals(a, b) || a != null && b != null && a.AsSpan().SequenceEqual(b);

    /// <summary>Lists are equal item by item; lists inside them only when they are the same.</summary>
    public static bool EqualsEx<T>(this List<T>? a, List<T>? b)
    {
        if (ReferenceEquals(a, b))
            return true;
        if (a == null || b == null || a.Count != b.Count)
            return false;
        for (int i = 0; i < a.Count; i++)
            if (!EqualityComparer<T>.Default.Equals(a[i], b[i]))
                return false;
        return true;
    }

    public static bool EqualsEx<TKey, TValue>(this Dictionary<TKey, TValue>? a, Dictionary<TKey, TValue>? b) where TKey : notnull
    {
        if (ReferenceEquals(a, b))
            return true;
        // With equal counts one direction is enough: if each key of a is in b, b has no room for
        // others.
        if (a == null || b == null || a.Count != b.Count)
            return false;
        foreach (var (key, value) in a)
            if (!b.TryGetValue(key, out var other) || !EqualityComparer<TValue>.Default.Equals(value, other))
                return false;
        return true;
    }

    /// <summary>
    /// Numbers take the invariant culture, so 1.5 has a point everywhere.
    /// </summary>
    public static string ToStringEx<T>(this T value) => value switch
    {
        null => "null",
        IFormattable number => number.ToString(null, CultureInfo.InvariantCulture),
        _ => value.ToString() ?? "",
    };

    /// <summary>
    /// Quotes are doubled, so it's becomes 'it''s'. Null stays without quotes, which tells it from
    /// the text 'null'.
    /// </summary>
    public static string ToStringEx(this string? value) => value == null ? "null" : $"'{value.Replace("'", "''")}'";

    public static string ToStringEx(this DateTime value) => string.Create(CultureInfo.InvariantCulture, $"'{value:yyyy-MM-dd HH:mm:ss}'");

    /// <summary>
    /// Hexadecimal pairs: the bytes 1 and 255 give 01-FF.
    /// </summary>
    public static string ToStringEx(this byte[]? value) => value == null ? "null" : BitConverter.ToString(value);

    public static string ToStringEx<T>(this List<T>? list)
    {
        if (list == null)
            return "null";
        var text = new StringBuilder("[");
        // Items have the open type T here and so take the generic form: strings in a list appear
        // without quotes. The numbers 1 and 2 give [ 1, 2 ], an empty list [ ].
        for (int i = 0; i < list.Count; i++)
            text.Append(i > 0 ? ", " : " ").Append(list[i].ToStringEx());
        return text.Append(" ]").ToString();
    }

    public static string ToStringEx<TKey, TValue>(this Dictionary<TKey, TValue>? map) where TKey : notnull
    {
        if (map == null)
            return "null";
        var text = new StringBuilder("{");
        // The builder starts with the brace, so a length of 1 marks the first entry, which gets no
        // comma.
        foreach (var (key, value) in map)
            text.Append(text.Length > 1 ? ", " : " ").Append(key.ToStringEx()).Append(':').Append(value.ToStringEx());
        return text.Append(" }").ToString();
    }

    /// <summary>Lengthens a list with default values to at least the given size.</summary>
    public static void Resize<T>(this List<T?> list, int size)
    {
        // A list that is already long enough stays as it is; nothing is cut off.
        while (list.Count < size)
            list.Add(default);
    }
}
