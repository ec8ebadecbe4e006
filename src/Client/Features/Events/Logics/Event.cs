using Host;
using Qel.Shared;

namespace Qel.Logics;

/// <summary>The events that are on, and how far the player is in them.</summary>
[Pending("the rules by which events progress")]
public partial class Event : BaseLogic<Event>
{
    /// <summary>How an event whose missions fill a gauge looks.</summary>
    public enum FillGaugeEventType { FullMoon, Halloween, Feiren }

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
    public List<Reward> GetDrawingBoardList(EventProgress progress)
    {
        Pending.Note();
        return [];
    }

    [Pending("events")]
    public bool IsEventItem(int itemIndex)
    {
        Pending.Note();
        return default;
    }

    [Pending("events")]
    public void ResponseEventReward(short eventType, byte step, EventRewardResp resp) => Pending.Note();

    [Pending("heroes that an event strengthens")]
    public bool IsEventHeroBuff(int unit, bool isAllcheck)
    {
        Pending.Note();
        return false;
    }
}
