/*
 * Keeps the player's events and their progress, sends requests about them and takes in the
 * answers. OnInit fills the static tables; after that RegistEventInfo builds an
 * EventProgressManager from the server's lists, and until then no progress is known. The Request
 * methods only start coroutines of ProtocolLobby, while the Response methods change the state held
 * here. Changes to progress are followed by a broadcast of Event_ExistReward, so that whoever
 * listens for it can look again.
 */
using Qel.Helpers;
using Qel.Shared;
using QelNotify.Lobby;

namespace Qel.Logics;

/// <summary>The events that are on, and how far the player is in them. Every list from the server replaces the last one as a
/// whole.</summary>
public partial class Event : BaseLogic<Event>
{
    private readonly InterfaceEventDataTable eventDataTableInfo_ = new();
    private readonly InterfaceEventUserInfo eventUserInfo_ = new();
    private readonly EventInfoData eventInfoData_ = new();
    /// <summary>
    /// Null until the first list is registered, and replaced by a new one with each later list.
    /// Don't keep a reference to it or to its records beyond that.
    /// </summary>
    private EventProgressManager? eventProgressManager_;
    private HashSet<int> eventItems_ = [];

    public OrderedDictionary<int, List<ContentsShopTable>> RouletteEventShopTables { get; private set; } = [];

    public override void OnInit()
    {
        // Cleared first, so that a repeated OnInit starts from an empty table and not from the
        // rows of the last run.
        eventDataTableInfo_.Clear();
        foreach (var row in EventDataTable.table_.Values) eventDataTableInfo_.SetEventData(row);
        // Rows whose EventItem is zero or less carry no event item and are left out; an item
        // dropped in several dungeons is kept once.
        eventItems_ = [.. DungeonDropTable.table_.Values.Select(static row => row.EventItem).Where(static item => item > 0)];
        RouletteEventShopTables = EventRouletteEvent.Groups();
    }

    public override void OnCleanUp() => eventDataTableInfo_.Clear();

    public DateTime GetLoginTime() => eventUserInfo_.GetLoginTime();
    public int GetEventDailyMissionClearCount() => eventUserInfo_.GetDailyMissionClearCount(null);
    /// <summary>
    /// Null both before the first list and when the manager has no record of this kind, so callers
    /// can't tell the two apart.
    /// </summary>
    public EventProgress? GetEventProgress(EventData kind) => eventProgressManager_?.GetEventProgress((short)kind);

    public EventState GetEventState(EventData kind, int step, DateTime time, out int progress)
    {
        progress = 0;
        // Without a manager the step counts as Ended with a progress of 0, so nothing can be
        // claimed before the first list. The step is cut to a byte and has to fit into one.
        return eventProgressManager_?.GetEventState((short)kind, (byte)step, time, out progress) ?? EventState.Ended;
    }

    /// <summary>How a step stands now.</summary>
    public EventState GetEventState(EventData kind, int step = 1) => GetEventState(kind, step, TimeHelper.GetUtcNow(), out _);

    public static TimeSpan GetRemainTimeToDailyReset(int minute = -1)
    {
        // The time is read once and used for both the next reset and the difference, so the two
        // can't disagree when the clock moves on.
        var now = TimeHelper.GetUtcNow();
        return now.GetNextDailyResetTime(minute) - now;
    }

    public void RequestEventList(Action? callback) => CheckConnectionCoroutine.Start(ProtocolLobby.RequestEventList, callback);

    public void RequestEventProgress(short eventType, Action? callback) =>
        CheckConnectionCoroutine.Start(ProtocolLobby.RequestEventProgress, eventType, callback);

    public void RequestEventReset(short eventType, Action? callback)
    {
        // Held before the request starts, so that a quick second press doesn't send another reset.
        UIBlocking.HoldDoubleClick();
        CheckConnectionCoroutine.Start(ProtocolLobby.RequestEventReset, eventType, callback);
    }

    /// <summary>Shows the rewards and calls back when the player has seen them, or when the list was fetched anew after a
    /// refusal.</summary>
    public void RequestEventReward(EventData kind, int step, Action? callback) =>
        CheckConnectionCoroutine.Start(ProtocolLobby.RequestEventReward, (short)kind, (byte)step, callback);

    /// <summary>Showing the rewards is left to the caller, who also gets a refusal.</summary>
    public void RequestEventReward(EventData kind, int step, Action<EventRewardResp>? callback) =>
        CheckConnectionCoroutine.Start(ProtocolLobby.RequestEventReward, (short)kind, (byte)step, callback);

    public void RequestEventRewardDrawingBoard(RequestDrawingBoardInfo requestInfo) =>
        CheckConnectionCoroutine.Start(ProtocolLobby.RequestEventRewardDrawingBoard, requestInfo);

    public void RequestEventRouletteReward(short eventType, Action<EventRewardResp>? callback) =>
        CheckConnectionCoroutine.Start(ProtocolLobby.RequestEventRouletteReward, eventType, callback);

    public void RequestSummerEvent(int mixIndex, Action<ItemMixResp>? callback) =>
        CheckConnectionCoroutine.Start(ProtocolLobby.RequestSummerEvent, mixIndex, callback);

    public void ResponseEventList(EventListResp resp)
    {
        // A list that lacks either half is dropped as a whole and the earlier state stays. If both
        // are missing, the log names only EventList.
        if (resp.EventList is null || resp.EventProgressList is null)
        {
            QelDebug.Log(
                $"Qel.Shared.EventListResp - {(resp.EventList is null ? nameof(resp.EventList) : nameof(resp.EventProgressList))} is null!"
            );
            return;
        }
        RegistEventInfo(resp.EventList, resp.EventProgressList, resp.LoginTime);
        // Comes after the registration, so that BuffEvent already finds the new list.
        BuffEvent.OnRequestList();
    }

    public void RegistEventInfo(List<EventInfo> events, List<EventProgress> records, DateTime loginTime)
    {
        // A second later, so that nothing is offered before the server would grant it.
        eventUserInfo_.SetLoginTime(loginTime.AddSeconds(1));
        eventInfoData_.UpdateData(events);
        // ToDictionary throws on a repeated key, so only the first record of an event type is
        // kept. Of two records with type 7, the second is ignored.
        var byKind = records.DistinctBy(static record => record.EventType).ToDictionary(static record => record.EventType);
        // The manager gets the very objects that were just updated, and its records by kind. The
        // broadcast has to wait until it is in place, or listeners would ask the old one.
        eventProgressManager_ = new(EventContent.Shared(), eventInfoData_, byKind, eventDataTableInfo_, eventUserInfo_)
        {
            Log = static text => QelDebug.Log(text),
        };
        Notification.BroadNotificationUpdate(eNotificationType.Event_ExistReward);
    }

    public void ResponseEventUpdate(EventProgress? progress)
    {
        // An update only changes a record that is already known; one for an unknown kind is
        // dropped. The values are copied into that record instead of replacing it, so the manager
        // goes on with the same object.
        if (progress is null || GetEventProgress((EventData)progress.EventType) is not { } known) return;
        (known.StartTime, known.LastRewardedTime, known.Progress) = (progress.StartTime, progress.LastRewardedTime, progress.Progress);
        (known.Reward, known.TurnCount, known.TextSetting) = (progress.Reward, progress.TurnCount, progress.TextSetting);
        Notification.BroadNotificationUpdate(eNotificationType.Event_ExistReward);
    }

    public void ResponseEventReward(short eventType, byte step, EventRewardResp resp)
    {
        var kind = (EventData)eventType;
        // The price is worked out before SetRewardReceived marks the step, so it comes from the
        // record as it was when the turn was played. Without a record both values are defaults.
        var (ticket, price) = GetEventProgress(kind) is { } played ? EventPrices.OfTurn(played, step) : default;
        Item.instance.Take(ticket, price);
        // A missing manager gives null, which also isn't true, so it stops here just like a
        // refused step. The ticket has been taken by then in either case.
        if (eventProgressManager_?.SetRewardReceived(eventType, step, resp.RewardedTime) != true) return;
        Notification.BroadNotificationUpdate(eNotificationType.Event_ExistReward);
        if (!EventSealSummonEvent.Serves(kind)) return;
        // Relies on the record being there, since the manager has just accepted a reward for the
        // same type. The flag is set both ways, so that it is also cleared when the turn isn't
        // over.
        var record = GetEventProgress(kind)!;
        if (EventSealSummonEvent.IsTurnOver(record, GetEventDataListTableCount(record.EventIndex))) Flag.On(eFlag.event_sealsummon_reset);
        else Flag.Off(eFlag.event_sealsummon_reset);
    }
}
