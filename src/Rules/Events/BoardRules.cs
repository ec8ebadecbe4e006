/*
 * Keeps the state of boards and of single-purchase reward lists as text in an event's progress
 * record. UpdateProgress restarts a record that belongs to another event or has no entries, then
 * judges the step asked for; SetRewardReceived marks an entry as taken and writes the whole list
 * back. EntryText parses the text for both kinds of list, and each kind reads the third part in
 * its own way. A cleared drawing board stays empty until a listener of ProgressAction fills it,
 * while the payback list fills itself from its rows.
 */
using System.Globalization;

namespace Qel.Shared;

/// <summary>
/// The drawing board and the dice board. A cell is a <see cref="Reward"/>: its type is the position, its id a row of goods; it counts 1
/// until it is taken, and evolve marks a double prize.
/// </summary>
public class EventDrawingBoard(EventData kind) : EventContent(kind)
{
    public const int COMPLETE_REWARD_SHOPNUM = 8;

    private const int UsualItem = 12015, PriceKey = 3112, RiseKey = 3113, ResetKey = 3114, ResetDownKey = 3115, AcrossKey = 3116, DownKey = 3117;

    /// <summary>Hears that a board was cleared.</summary>
    public Action<DateTime, EventProgress, string>? ProgressAction { get; set; }

    public static int Columns => Global.Int(AcrossKey);
    public static int MAXBOARDCOUNT => Columns * Global.Int(DownKey);

    public static int ItemOf(EventAdminTable row) => row.EventDataValue02 > 0 ? row.EventDataValue02 : UsualItem;
    /// <summary>
    /// The price rises with each opened cell and stops rising at the last one: the first costs the
    /// base price, the fourth the base price and three rises.
    /// </summary>
    public static int GetReceiveCost(int opened) => Global.Int(PriceKey) + Global.Int(RiseKey) * Math.Min(opened, MAXBOARDCOUNT - 1);
    public static int GetResetCost(int opened) => Math.Max(0, Global.Int(ResetKey) - opened * Global.Int(ResetDownKey));
    /// <summary>
    /// The upper bound is raised to 0 first, because Math.Clamp throws when it lies below the lower
    /// bound.
    /// </summary>
    public static int CountTaken(EventProgress record, int most) => Math.Clamp(GetRewardList(record).Count(static cell => cell.Count == 0), 0, Math.Max(0, most));

    /// <summary>
    /// A cell not yet taken is stored as "false" and counts 1. The fourth part may be absent, which
    /// means a single prize.
    /// </summary>
    public static List<Reward> GetRewardList(EventProgress record) => EntryText.Read(record, static (cell, parts) =>
        (cell.Count, cell.Evolve) = (parts[2] == "false" ? 1 : 0, parts is [_, _, _, not "default", ..] ? 1 : 0));

    public static void SetRewardList(EventProgress record, List<Reward> cells) => record.TextSetting =
        string.Join(',', cells.Select(static cell => $"{cell.Type}:{cell.Id}:{(cell.Count == 0 ? "true" : "false")}:{(cell.Evolve == 0 ? "default" : "twice")}"));

    public override EventState UpdateProgress(EventQuery query, out int progress)
    {
        progress = 0;
        var record = query.Record;
        if (query.Running is not { } running) return EventState.Ended;
        // Reset runs before the cells are read, since its listener may deal new ones. EventIndex
        // is not written here, and as long as it differs every call clears the board again.
        if (running.EventIndex != record.EventIndex || GetRewardList(record).Count == 0) Reset(query.Time, record);
        var cells = GetRewardList(record);
        if (cells.Count == 0) return EventState.Ended;
        if (Kind == EventData.BlueMarbleEvent) return EventState.Rewardable;
        // Reward is 1 once position 0 has been taken; that closes the board even if other cells
        // are left.
        if (record.Reward == 1 || !cells.Exists(static cell => cell.Count > 0)) return EventState.Rewarded;
        return cells.Find(cell => cell.Type == query.Step) is { Count: >= 1 } ? EventState.Rewardable : EventState.InProgress;
    }

    public override void SetRewardReceived(byte step, DateTime time, EventProgress record)
    {
        if (Kind != EventData.BlueMarbleEvent)
        {
            if (!Take(record, step)) return;
            if (step == 0) record.Reward = 1;
            record.Progress++;
        }
        else if (step >= record.Progress) Take(record, record.Progress);
        else
        {
            // Reset comes first, so the listener still sees the old TurnCount.
            Reset(time, record);
            record.TurnCount++;
        }
    }

    public override bool Reset(DateTime time, EventProgress record)
    {
        (record.Progress, record.Reward, record.TextSetting) = (0, 0, "");
        ProgressAction?.Invoke(time, record, "");
        return true;
    }

    private static bool Take(EventProgress record, int position)
    {
        var cells = GetRewardList(record);
        if (cells.Find(cell => cell.Type == position) is not { } found) return false;
        // The list is a fresh copy parsed from the text, so the change is lost unless it is
        // written back.
        found.Count = 0;
        SetRewardList(record, cells);
        return true;
    }
}

/// <summary>The measures of the dice board. Cell 0 is the start; the prizes lie between it and the end.</summary>
public static class DiceBoardRules
{
    public const int Faces = 6, FirstCellToGoBack = 2, SpecialPrize = 1, HiddenPrize = 2;

    private const int FrontKey = 3163, BackKey = 3164, LastPrizeKey = 3165;

    /// <summary>
    /// One cell after the last prize: if that is cell 20, the end is 21.
    /// </summary>
    public static int End => Global.Int(LastPrizeKey) + 1;

    public static int CostOf(bool backwards) => Global.Int(backwards ? BackKey : FrontKey);
}

/// <summary>Rewards that are bought with an event's coins one by one; the last comes when all others are taken. An entry counts 1 once it is taken.</summary>
public class EventPaybackGroup(EventData kind) : EventContent(kind)
{
    /// <summary>
    /// The text is the same as on the drawing board, "false" for not taken, but Count is the other
    /// way round: 0 until the entry is taken.
    /// </summary>
    public static List<Reward> GetRewardList(EventProgress record) => EntryText.Read(record, static (entry, parts) => entry.Count = parts[2] == "false" ? 0 : 1);

    public static void SetRewardList(EventProgress record, IEnumerable<Reward> entries) =>
        record.TextSetting = string.Join(',', entries.Select(static entry => $"{entry.Type}:{entry.Id}:{(entry.Count == 0 ? "false" : "true")}"));

    public static void Reset(EventProgress record, List<EventDataTable> rows)
    {
        (record.Progress, record.Reward) = (0, 0);
        // Count stays 0, so all entries start as not taken. The group becomes the entry's type and
        // has to fit into a byte.
        SetRewardList(record, rows.Select(static row => new Reward { Type = (byte)row.EventGroup, Id = row.Index }));
    }

    public override EventState UpdateProgress(EventQuery query, out int progress)
    {
        progress = 0;
        var (record, rows, step) = (query.Record, query.Rows, query.Step);
        if (query.Running is not { } running || rows.Count == 0) return EventState.Ended;
        if (running.EventIndex != record.EventIndex || GetRewardList(record).Count == 0) Reset(record, rows);
        var entries = GetRewardList(record);
        if (!rows.Exists(row => row.EventGroup == step)) return EventState.Rewarded;
        if (entries.Find(entry => entry.Type == step) is not { } own) return EventState.Unrewarded;
        if (own.Count == 1) return EventState.Rewarded;
        // The last entry is known by its step being equal to the number of entries, which needs
        // groups numbered from 1 without gaps. Of five entries, step 5 waits while any of 1 to 4
        // still counts 0.
        return entries.Count == step && entries.Exists(entry => entry.Type < step && entry.Count == 0) ? EventState.Unrewarded : EventState.Rewardable;
    }

    public override void SetRewardReceived(byte step, DateTime time, EventProgress record)
    {
        (record.Reward, record.LastRewardedTime) = (step, time);
        var entries = GetRewardList(record);
        // A step without an entry changes nothing in the list, though Reward and the time above
        // are written all the same.
        entries.Find(entry => entry.Type == step)?.Count = 1;
        SetRewardList(record, entries);
    }
}

/// <summary>Lists in a record's text: "type:id:more,type:id:more".</summary>
internal static class EntryText
{
    /// <summary>
    /// Empty text gives an empty list, which callers take as a sign to reset. Both readers need a
    /// third part, and a type outside 0 to 255 makes the parse throw.
    /// </summary>
    public static List<Reward> Read(EventProgress record, Action<Reward, string[]> readMore) =>
    [
        .. record.TextSetting.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(text =>
        {
            string[] parts = text.Split(':');
            var entry = new Reward { Type = byte.Parse(parts[0], CultureInfo.InvariantCulture), Id = int.Parse(parts[1], CultureInfo.InvariantCulture) };
            readMore(entry, parts);
            return entry;
        }),
    ];
}
