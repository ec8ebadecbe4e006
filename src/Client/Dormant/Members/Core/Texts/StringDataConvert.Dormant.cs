/*
 * Turns separated text into lists of strings or floats, and two or three values into one text.
 * Both parsers clear and refill the list they are given, or make one when it is null.
 */
using System.Globalization;

public static partial class StringDataConvert
{
    public static List<string> ParseStringList(string data, List<string>? list)
    {
        list ??= [];
        list.Clear();
        // Empty pieces are kept as empty strings, so the positions of the items hold.
        list.AddRange(data.Split(Separators));
        return list;
    }

    public static List<float> ParseFloatList(string data, List<float>? list, bool removeInvalidValue, float defaultValue)
    {
        list ??= [];
        list.Clear();
        // The pieces 1, x and 3 give 1 and 3 when invalid values are removed, and otherwise 1, the
        // default and 3.
        foreach (string piece in data.Split(Separators))
            if (float.TryParse(piece, NumberStyles.Float, Format, out float value)) list.Add(value);
            else if (!removeInvalidValue) list.Add(defaultValue);
        return list;
    }

    public static string MakeString<T>(T value1, T value2) => MakeString([value1, value2]);
    public static string MakeString<T>(T value1, T value2, T value3) => MakeString([value1, value2, value3]);
}
