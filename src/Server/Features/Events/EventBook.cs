/*
 * Joins a player's saved event records with the shared event rules. The constructor loads the
 * announced events and hands them to the manager with the saved records and this object, which
 * answers the manager's questions about tables and the player. Callers get a record with Find,
 * then ask StateOf or claim with Mark. New records reach the save only through Find.
 */
namespace Server.Features;

[Saved("events")]
internal sealed class EventRecords
{
    public List<EventProgress> Records { get; set; } = [];
    public DateTime LoginTime { get; set; }
}

/// <summary>One player's events under the shared rules, for the length of a transaction.</summary>
internal sealed class EventBook : IEventDataTable, IEventUserInfo
{
    private readonly EventRecords saved;
    private readonly EventProgressManager manager;

    public EventBook(Player player)
    {
        (Player, Now, saved) = (player, player.Realm.Now, player.Own<EventRecords>());
        Announced.UpdateData(EventCalendar.Announced(Now));
        EventContent[] own = [new EventSpecialAttendance(EventData.Special_7Days), new EventRouletteEvent(EventData.RouletteEvent), new EventAccessEvent()];
        // ToDictionary throws on a repeated key, so saved.Records must hold no more than one
        // record per event type.
        manager = new([.. EventContent.Shared(), .. own], Announced, saved.Records.ToDictionary(static record => record.EventType), this, this);
    }

    public Player Player { get; }
    public DateTime Now { get; }
    public EventInfoData Announced { get; } = new();

    /// <summary>The rows of the events that run.</summary>
    public IEnumerable<EventAdminTable> Running => Announced.Where(info => EventInfoData.Holds(info, Now)).Select(static info => EventAdminTable.GetData(info.EventIndex));

    /// <summary>None unless an event of that kind runs.</summary>
    public EventProgress? Find(EventData kind)
    {
        // Must be asked before FindData, which can bring a record into being; afterwards a new one
        // would look like an old one and never be saved.
        bool isNew = manager.GetEventProgress((short)kind) is null;
        if (!manager.FindData((short)kind, Now, out var record)) return null;
        if (isNew) saved.Records.Add(record);
        return record;
    }

    /// <summary>Asking a rule brings its record up to date, as when a new day has begun.</summary>
    public List<EventProgress> AllRecords()
    {
        // Several announced events can share a type, so types are made distinct first; OfType
        // drops those for which Find gave null.
        List<EventProgress> records = [.. Announced.Select(static info => (EventData)info.EventType).Distinct().Select(Find).OfType<EventProgress>()];
        // The state itself is not needed here, only the update that asking causes.
        foreach (var record in records) StateOf(record, 1);
        return records;
    }

    public EventContent RuleOf(EventProgress record) => manager.RuleOf(record.EventType) ?? throw Refuse(ResultCode.IllegalCondition);
    public EventState StateOf(EventProgress record, byte step) => manager.GetEventState(record.EventType, step, Now, out _);

    /// <summary>Refuses a step that can't be claimed.</summary>
    public void Mark(EventProgress record, byte step) => Require(manager.SetRewardReceived(record.EventType, step, Now), ResultCode.IllegalCondition);

    public bool CheckData(int eventIndex) => true;
    public EventAdminTable? GetEventAdmin(int eventIndex) => EventAdminTable.table_.FindData(eventIndex);
    public List<EventDataTable>? GetEventData(int eventIndex) => EventCalendar.RowsOf(eventIndex);
    public List<LoginRewardTable>? GetLoginReward(int eventIndex) => LoginRewards.Of(EventAdminTable.GetData(eventIndex).EventDataValue01);

    /// <summary>
    /// The contents asked for play no part: the answer is the player's count of claimed daily
    /// missions.
    /// </summary>
    public int GetDailyMissionClearCount(List<short>? contents) => Player.Record.DailyMissionsClaimed;
    public DateTime GetLoginTime() => saved.LoginTime;
    public bool HasResources(int itemId, int amount) => Player.Count(itemId) >= amount;
}
