using Host;

public static partial class Utill
{
    private static readonly (int Value, string Symbol)[] romans =
    [
        (1000, "M"), (900, "CM"), (500, "D"), (400, "CD"), (100, "C"), (90, "XC"),
        (50, "L"), (40, "XL"), (10, "X"), (9, "IX"), (5, "V"), (4, "IV"), (1, "I"),
    ];

    public static string ConvertToRoman(int number)
    {
        sb.Clear();
        foreach (var (value, symbol) in romans)
            for (; number >= value; number -= value) sb.Append(symbol);
        return sb.ToString();
    }

    /// <summary>Hours, minutes and seconds; the hours go beyond a day.</summary>
    public static string DateTime(int sec) => $"{sec / 3600:00}:{sec / 60 % 60:00}:{sec % 60:00}";
    public static string DateTime(TimeSpan span) => DateTime((int)span.TotalSeconds);

    /// <summary>A whole number in groups of three, as the player's language writes them.</summary>
    public static string GetNumericString(long value) => value.ToString("N0", UILocalization.GetCultureInfo());
    public static string GetNumericString(int value) => GetNumericString((long)value);
    public static string GetNumericString(float value) => GetNumericString((int)value);
    public static string GetNumericString(double value) => GetNumericString((int)value);

    /// <summary>For places with little room, rounded down: 28.6K, 150K, 1.2M; in Korean 2.8만, 15만, 1.2억.</summary>
    public static string GetShortString(long value)
    {
        if (value < 10_000) return GetNumericString(value);
        var (unit, sign) = CountsInMyriads
            ? value < 100_000_000 ? (10_000L, "만") : (100_000_000L, "억")
            : value switch { < 1_000_000 => (1_000L, "K"), < 1_000_000_000 => (1_000_000L, "M"), _ => (1_000_000_000L, "B") };
        return value >= 100 * unit
            ? GetNumericString(value / unit) + sign
            : (value * 10 / unit / 10.0).ToString("0.#", System.Globalization.CultureInfo.InvariantCulture) + sign;
    }

    /// <summary>Korean groups large numbers by ten thousands.</summary>
    public static bool CountsInMyriads => DesignConfig.GlobalDataConfig.Language == eLocalize.kor;

    public static Color MakeColor(byte r, byte g, byte b, byte a) => new(r / 255f, g / 255f, b / 255f, a / 255f);

    public static string ToHtmlStringFormat(Color color) => color.ToHtmlStringFormat();
}
