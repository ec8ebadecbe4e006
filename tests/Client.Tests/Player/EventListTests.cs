using Qel.Shared;
using Event = Qel.Logics.Event;

namespace Client.Tests.Player;

/// <summary>Which of the announced events count, by their time and their design row.</summary>
public class EventListTests : PlayerWorld
{
    [Fact]
    public void An_event_counts_in_its_time_unless_it_is_closed()
    {
        const EventData Kind = EventData.PlayTime, Hot = EventData.HotTimeEvent, Gold = EventData.HotTimeGold;
        foreach (var (live, row) in new[] { (LiveCheck.Live, 1), (LiveCheck.Close, 2) }) EventAdminTable.table_.AddData(row, new() { Index = row, LiveCheck = (short)live, EventItemDrop = true });
        foreach (var (kind, events, isOn, drops) in new (EventData, (EventData Kind, int Row, int From, int To, LiveCheck Live)[], bool, bool)[]
        {
            (Kind, [(Kind, 1, -1, 1, LiveCheck.Live)], true, true),
            (Kind, [(Kind, 1, 1, 2, LiveCheck.Live)], false, false),
            (Kind, [(Kind, 1, -2, -1, LiveCheck.Live)], false, false),
            (Kind, [(Kind, 1, -1, 1, LiveCheck.Close)], false, false), // closed by the server
            (Kind, [(Kind, 2, -1, 1, LiveCheck.Live)], false, true), // closed in the tables
            (Kind, [(Kind, 2, -1, 1, LiveCheck.Live), (Kind, 1, -1, 1, LiveCheck.Live)], true, true),
            (Hot, [(Hot, 1, -1, 1, LiveCheck.Live)], false, true), // one of both hot times has to run
            (Hot, [(Hot, 1, -1, 1, LiveCheck.Live), (Gold, 0, -1, 1, LiveCheck.Live)], true, true),
        })
        {
            Event.instance.ResponseEventList(new()
            {
                EventProgressList = [],
                EventList = [.. events.Select(static e => new EventInfo { EventType = (short)e.Kind, EventIndex = e.Row, StartTime = Noon.AddHours(e.From), EndTime = Noon.AddHours(e.To), LiveCheck = (short)e.Live })],
            });
            Assert.Equal((kind, events.Length, isOn, drops), (kind, events.Length, Event.instance.GetEventChecker(kind), Event.instance.IsOnEventItem()));
        }
    }
}
