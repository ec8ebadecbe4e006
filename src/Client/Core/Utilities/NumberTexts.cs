using System.Globalization;

/// <summary>Numbers as text, remembered, for what is written again and again while a list scrolls.</summary>
public static class NumberTexts
{
    private const int MostRemembered = 8192;

    private static readonly Dictionary<(string Format, int Number), string> known = [];

    public static string Of(int number, string format = "{0}") =>
        Remembered(format, number, static (format, number) => string.Format(CultureInfo.InvariantCulture, format, number));

    /// <summary>As <see cref="Utill.GetShortString"/> writes it.</summary>
    public static string Short(int number) =>
        Remembered(Utill.CountsInMyriads ? "myriads" : "short", number, static (_, number) => Utill.GetShortString(number));

    private static string Remembered(string format, int number, Func<string, int, string> write)
    {
        if (known.TryGetValue((format, number), out string? text)) return text;
        if (known.Count >= MostRemembered) known.Clear();
        return known[(format, number)] = write(format, number);
    }
}
