/*
 * Writes numbers and lists as text and reads them back, with the invariant culture both ways so
 * the player's locale can't change the result. MakeString joins the items in the shared
 * stringBuilder, which it clears first, and ParseIntList splits at the same separator. Malformed
 * numbers don't throw; they give the caller's default or are left out.
 */
using System.Globalization;
using System.Text;

/// <summary>Numbers and lists as text for the local store, with ',' between the items of a list.</summary>
public static partial class StringDataConvert
{
    private static readonly char[] Separators = [','];

    public static StringBuilder stringBuilder { get; } = new(128);

    public static char Separator => Separators[0];

    // Not the player's own number format: a decimal comma would end the item.
    private static CultureInfo Format => CultureInfo.InvariantCulture;

    public static int ParseInt(string? data, int defaultValue) =>
        int.TryParse(data, NumberStyles.Integer, Format, out int value) ? value : defaultValue;

    public static float ParseFloat(string? data, float defaultValue) =>
        float.TryParse(data, NumberStyles.Float | NumberStyles.AllowThousands, Format, out float value) ? value : defaultValue;

    /// <summary>
    /// Clears and refills the given list, or makes one for null. "1,x,3" gives 1, 3 when invalid
    /// items are removed; otherwise the default stands in for x and the later items keep their
    /// positions.
    /// </summary>
    public static List<int> ParseIntList(string data, List<int>? list, bool removeInvalidValue, int defaultValue)
    {
        list ??= [];
        list.Clear();
        foreach (string piece in data.Split(Separators))
            if (int.TryParse(piece, NumberStyles.Integer, Format, out int value)) list.Add(value);
            else if (!removeInvalidValue) list.Add(defaultValue);
        return list;
    }

    public static string MakeString<T>(IReadOnlyList<T>? values)
    {
        if (values is null) return "";
        stringBuilder.Clear();
        for (int i = 0; i < values.Count; i++)
        {
            if (i > 0) stringBuilder.Append(Separator);
            stringBuilder.Append(TextOf(values[i]));
        }
        return stringBuilder.ToString();
    }

    /// <summary>
    /// Floats keep seven significant digits: 1.23456789 becomes 1.234568. A null item gives no
    /// text, but MakeString still writes its separator.
    /// </summary>
    internal static string? TextOf<T>(T value) => value switch
    {
        float f => f.ToString("G7", Format),
        IFormattable number => number.ToString(null, Format),
        _ => value?.ToString(),
    };
}
