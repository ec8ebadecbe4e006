using System.Globalization;

/// <summary>Numbers as text, remembered, for what is written again and again while a list scrolls.</summary>
public static class NumberTexts
{
    private const int MostRemembered = 8192;

    private static readonly Dictionary<(string Format, int Number), string> known = [];

    public static string Of(int number, string format = "{0}")
    {
        if (known.TryGetValue((format, number), out string? text)) return text;
        if (known.Count >= MostRemembered) known.Clear();
        return known[(format, number)] = string.Format(CultureInfo.InvariantCulture, format, number);
    }
}
