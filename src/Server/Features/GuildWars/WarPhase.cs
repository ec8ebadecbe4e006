using Qel.Shared;

namespace Server.Features;

/// <summary>A phase of the guild war, counted through all rounds. Every hour is a round, and a season has two weeks of them.</summary>
internal readonly record struct WarPhase(long Number)
{
    private const int RoundsInWeek = 7 * 24, WeeksInSeason = 2;
    private static readonly DateTime firstMonday = new(2026, 1, 5, 0, 0, 0, DateTimeKind.Utc);

    private static readonly (short Status, int Minute)[] phases =
        [(GuildWarStatusType.MemberPairing, 0), (GuildWarStatusType.LeaderPairing, 15), (GuildWarStatusType.Battle, 25), (GuildWarStatusType.None, 55)];

    /// <summary>A <see cref="GuildWarStatusType"/>.</summary>
    public short Status => phases[Number % phases.Length].Status;
    public long Week => Round / RoundsInWeek;
    public int Season => (int)(Week / WeeksInSeason) + 1;
    public short RoundOfSeason => (short)(Round % (RoundsInWeek * WeeksInSeason) + 1);
    public DateTime Start => firstMonday.AddHours(Round).AddMinutes(phases[Number % phases.Length].Minute);

    public WarPhase Next => new(Number + 1);
    public WarPhase FirstOfRound => new(Round * phases.Length);

    /// <summary>The starts of this round's phases, and that of the next round.</summary>
    public List<DateTime> Times => [.. Enumerable.Range(0, phases.Length + 1).Select(FirstOfRound.StartAfter)];

    private long Round => Number / phases.Length;

    public static WarPhase At(DateTime time) =>
        new(Math.Max(0, (long)(time - firstMonday).TotalHours) * phases.Length + Array.FindLastIndex(phases, phase => phase.Minute <= time.Minute));

    private DateTime StartAfter(int steps) => new WarPhase(Number + steps).Start;
}
