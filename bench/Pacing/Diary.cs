/*
 * Records the first time of each milestone and the moments when contents open, then checks them
 * against the goals in Judge. The player's loop calls NoteOpenings after each round, and the other
 * notes come in as things happen. Times are read from the seat when a note is made, so a late call
 * gives a late time.
 */
using Qel.Shared;
using Server.Features;

namespace Qel.Bench.Pacing;

/// <summary>Writes down when each content opens, and holds the run against the goals of the game's pace. All times are time played.</summary>
internal sealed class Diary(Seat seat, bool tellsAll)
{
    private const int EasyStages = 10;
    private static readonly TimeSpan quarter = TimeSpan.FromMinutes(15), hour = TimeSpan.FromHours(1), firstHours = TimeSpan.FromHours(6);

    /// <summary>A content counts as open only when he also has the level for its easiest battle.</summary>
    private static readonly Dictionary<TownContents, DungeonType> battles = new()
    {
        [TownContents.DailyDungeon] = DungeonType.Weekly, [TownContents.HeroDungeon] = DungeonType.Hero, [TownContents.Raid] = DungeonType.Raid,
        [TownContents.GuildRaid] = DungeonType.Guild_Raid, [TownContents.WorldRaid] = DungeonType.WorldRaid, [TownContents.Maze] = DungeonType.Maze,
        [TownContents.BreakInTime] = DungeonType.BreakInTime, [TownContents.Subjugation] = DungeonType.Subjugation,
        [TownContents.Infinity] = DungeonType.Infinity,
    };

    /// <summary>
    /// Contents that are switched off or need no stage are never listed here, so IsOpen is true for
    /// them from the start.
    /// </summary>
    private readonly List<TownContentsTable> closed = [.. TownContentsTable.table_.Values.Where(static row => row.OpenFlag && row.NeedDungeon > 0)];
    /// <summary>
    /// The zero makes the wait for the first opening count as well.
    /// </summary>
    private readonly List<TimeSpan> openings = [TimeSpan.Zero];
    /// <summary>
    /// Null means that it hasn't happened yet.
    /// </summary>
    private TimeSpan? summoned, raised, overcome, worldDone;
    private (TimeSpan At, int Stage, int Power, int WinsBefore)? firstDefeat;
    private int wins, defeats, stepsSinceDefeat, powerThatWon;

    /// <summary>Whether the first boss beats him when he leaves his ultimates unused.</summary>
    public bool NeedsUltimates { get; set; }

    public bool IsAllOpen => closed.Count == 0;

    public bool IsOpen(TownContents content) => !closed.Exists(row => row.eTownContents == content);

    public void Summoned() => summoned ??= seat.Played;

    public void Raised()
    {
        raised ??= seat.Played;
        // Counts only what is raised between the first defeat and the win over that same stage.
        if (firstDefeat is not null && overcome is null) stepsSinceDefeat++;
    }

    /// <summary>A stage of the story that he hadn't won yet.</summary>
    public void Fought(int stage, bool won, int power, string party)
    {
        Tell($"{stage} {(won ? "won" : "LOST")}, stars {seat.Me.RecordOf(stage)?.Stars}, power {power} of {DungeonTable.GetData(stage).StandardBattlePower}, {party}");
        if (!won)
        {
            defeats++;
            // Only the first defeat is kept, together with the wins before it; later ones just add
            // to the count.
            firstDefeat ??= (seat.Played, stage, power, wins);
            return;
        }
        wins++;
        // Before any defeat the right side is null, which equals no stage.
        if (stage == firstDefeat?.Stage) (overcome, powerThatWon) = (seat.Played, power);
        if (Common.IsLastWorldDungeon(stage)) worldDone ??= seat.Played;
    }

    public void NoteOpenings()
    {
        var opened = closed.FindAll(row => seat.Me.HasCleared(row.NeedDungeon) && seat.Me.Profile.Level >= LevelFor(row.eTownContents));
        // Without this return, every call would add an opening and so hide long waits.
        if (opened.Count == 0) return;
        closed.RemoveAll(opened.Contains);
        // Contents that open together make one entry.
        openings.Add(seat.Played);
        Write($"{opened.Max(static row => row.NeedDungeon)}  {string.Join(", ", opened.Select(static row => Name(row.eTownContents)))}");
    }

    public void Tell(string text)
    {
        if (tellsAll) Write($"  {text} (energy {seat.Me.Count(ItemCode.Energy)}, gold {seat.Me.Count(ItemCode.Gold)})");
    }

    /// <summary>Whether all goals are met.</summary>
    public bool Judge()
    {
        // Pairs each opening with the next one, and the last with the six-hour mark, to which
        // later times are cut. Openings at 0:00, 0:40, 2:10 and 7:00 give waits of 0:40, 1:30,
        // 3:50 and -1:00, so the longest is 3:50.
        var wait = openings.Zip(openings.Skip(1).Append(firstHours), static (at, next) => (next < firstHours ? next : firstHours) - at).Max();
        (bool Met, string Text)[] goals =
        [
            (worldDone is not null && IsAllOpen, $"the first world is done ({Time(worldDone)}) and all is open ({closed.Count} closed), with {defeats} defeats"),
            ((firstDefeat?.WinsBefore ?? wins) >= EasyStages, $"the first {EasyStages} stages are won at once ({firstDefeat?.WinsBefore ?? wins})"),
            (NeedsUltimates, "the first boss beats whoever never uses an ultimate"),
            (summoned <= quarter && raised <= quarter, $"a hero is summoned ({Time(summoned)}) and one raised ({Time(raised)}) in the first quarter of an hour"),
            (firstDefeat?.At <= hour, $"a defeat comes in the first hour ({Time(firstDefeat?.At)}, stage {firstDefeat?.Stage})"),
            (overcome is not null && stepsSinceDefeat > 0,
                $"raising heroes overcomes it ({Time(overcome)}, {stepsSinceDefeat} steps, power {firstDefeat?.Power} to {powerThatWon})"),
            (wait <= hour, $"something opens in each hour of the first six (the longest wait is {Time(wait)})"),
        ];
        // A comparison with a missing time is false, so a milestone that never came misses its
        // goal. Without any defeat, the goal of the easy stages takes all wins instead.
        foreach (var (met, text) in goals) Console.WriteLine($"{(met ? "met   " : "MISSED")}  {text}");
        return Array.TrueForAll(goals, static goal => goal.Met);
    }

    /// <summary>
    /// The lowest level that any battle of this type asks for. Contents without an entry in battles
    /// give 0, and then the stage alone decides.
    /// </summary>
    private static int LevelFor(TownContents content) =>
        battles.TryGetValue(content, out var type) ? DungeonTable.table_.Values.Where(row => row.eDungeonType == type).Min(static row => row.NeedLevel) : 0;

    // The last content shares its number with the count of all.
    private static string Name(TownContents content) => content == TownContents.Infinity ? nameof(TownContents.Infinity) : content.ToString();

    /// <summary>
    /// Whole hours aren't cut at a day: 26 hours and 5 minutes give 26:05.
    /// </summary>
    private static string Time(TimeSpan? time) => time is { } played ? $"{(int)played.TotalHours}:{played.Minutes:00}" : "never";

    private void Write(string text) => Console.WriteLine($"{Time(seat.Played),6}  day {seat.Day,2}  level {seat.Me.Profile.Level,2}  {text}");
}
