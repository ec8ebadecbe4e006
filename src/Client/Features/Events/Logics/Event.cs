using Host;
using Qel.Shared;

namespace Qel.Logics;

[Pending("events")]
public class Event : BaseLogic<Event>
{
    /// <summary>How an event whose missions fill a gauge looks.</summary>
    public enum FillGaugeEventType { FullMoon, Halloween, Feiren }

    [Pending("events")]
    public void RequestEventList(Action? callback)
    {
        Pending.Note();
        callback?.Invoke();
    }

    [Pending("events")]
    public void RequestEventProgress(short eventType, Action? callback)
    {
        Pending.Note();
        callback?.Invoke();
    }

    [Pending("events")]
    public EventInfo? GetEventInfo(EventData kind, bool isShowCheck)
    {
        Pending.Note();
        return null;
    }

    [Pending("events")]
    public List<EventInfo> GetEventInfoList(bool isShowCheck)
    {
        Pending.Note();
        return [];
    }

    [Pending("events")]
    public List<EventDataTable> GetEventDataTableList(int adminIndex)
    {
        Pending.Note();
        return [];
    }

    [Pending("events")]
    public EventState GetEventState(EventData kind, int step, DateTime time, out int progress)
    {
        Pending.Note();
        progress = 0;
        return default;
    }

    [Pending("events")]
    public FillGaugeEventType GetFillGaugeEventType(int index)
    {
        Pending.Note();
        return default;
    }

    [Pending("events")]
    public EventProgress? GetEventProgress(EventData kind)
    {
        Pending.Note();
        return null;
    }

    [Pending("events")]
    public List<Reward> GetDrawingBoardList(EventProgress progress)
    {
        Pending.Note();
        return [];
    }

    [Pending("events")]
    public bool GetEventChecker(EventData kind)
    {
        Pending.Note();
        return default;
    }

    [Pending("events")]
    public bool IsEventItem(int itemIndex)
    {
        Pending.Note();
        return default;
    }

    [Pending("events")]
    public bool IsOnEventItem()
    {
        Pending.Note();
        return default;
    }

    [Pending("events")]
    public static bool IsValidEventTime(EventInfo? info, DateTime time)
    {
        Pending.Note();
        return default;
    }

    [Pending("events")]
    public static bool IsRemainSpecialLogin()
    {
        Pending.Note();
        return default;
    }

    [Pending("events")]
    public void ResponseEventList(EventListResp resp) => Pending.Note();

    [Pending("events")]
    public void ResponseEventReward(short eventType, byte step, EventRewardResp resp) => Pending.Note();

    [Pending("events")]
    public void ResponseEventUpdate(EventProgress? progress) => Pending.Note();
}
