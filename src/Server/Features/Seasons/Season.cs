namespace Server.Features;

/// <summary>A season ends at midnight, and the next begins when the ranks are final. Both follow from the clock alone.</summary>
/// <param name="Number">Rises by one from season to season.</param>
internal readonly record struct Season(int Number, DateTime Start, DateTime End)
{
    public static readonly TimeSpan Settlement = TimeSpan.FromMinutes(10);

    /// <summary>A Monday.</summary>
    private static readonly DateTime first = new(2001, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    public static int SettlementSeconds => (int)Settlement.TotalSeconds;

    public DateTime NextStart => End + Settlement;

    /// <summary>The season that runs or is being settled.</summary>
    public static Season Daily(DateTime now) => Of(now, days: 1);

    /// <summary>The season that runs or is being settled; it began on a Monday.</summary>
    public static Season Weekly(DateTime now) => Of(now, days: 7);

    public bool IsOpenAt(DateTime now) => Start <= now && now < End;

    private static Season Of(DateTime now, int days)
    {
        int past = Math.Max(0, (now - Settlement - first).Days / days);
        return new(past + 1, first.AddDays(past * days) + Settlement, first.AddDays((past + 1) * days));
    }
}
