using System.Globalization;

namespace Journeys;

public static class TimeSpans
{
    /// <summary>A length of time such as "30s", "90m", "2h" or "7d".</summary>
    /// <exception cref="FormatException">It isn't one.</exception>
    public static TimeSpan Read(string text)
    {
        var unit = text.LastOrDefault() switch
        {
            's' => TimeSpan.FromSeconds(1), 'm' => TimeSpan.FromMinutes(1), 'h' => TimeSpan.FromHours(1), 'd' => TimeSpan.FromDays(1), _ => TimeSpan.Zero,
        };
        return unit > TimeSpan.Zero && ushort.TryParse(text[..^1], CultureInfo.InvariantCulture, out ushort count)
            ? unit * count
            : throw new FormatException($"'{text}' is no length of time; write it as 30s, 90m, 2h or 7d.");
    }
}
