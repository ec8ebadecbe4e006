/*
 * Checks which events count after the server has announced its list. Each test first fills the
 * design tables, then hands Event lists through ResponseEventList and asks again after every one.
 * A later list takes the place of the earlier, so the cases can share one instance. The first test
 * looks at times and closures, the second at stamp cards that belong to a common festival.
 */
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
        // Row 1 is live and row 2 closed, and both allow item drops, so a difference between them
        // comes from LiveCheck.
        foreach (var (live, row) in new[] { (LiveCheck.Live, 1), (LiveCheck.Close, 2) }) EventAdminTable.table_.AddData(row, new() { Index = row, LiveCheck = (short)live, EventItemDrop = true });
        // A case gives the kind asked for, the announced events with their hours counted from
        // noon, and the two expected answers. A row closed in the tables stops the event itself
        // but not its drops, so those answers differ.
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
            // Kind and number of events stand on both sides, so that a failure shows which case it
            // was.
            Assert.Equal((kind, events.Length, isOn, drops), (kind, events.Length, Event.instance.GetEventChecker(kind), Event.instance.IsOnEventItem()));
        }
    }

    [Fact]
    public void Stamps_are_of_no_more_use_once_every_card_is_full()
    {
        const int Festival = 1, Stamp = 12006;
        const EventData First = EventData.Payback_Group_01, Second = EventData.Payback_Group_02;
        // The cards, rows 2 and 3, name the festival as their parent in the first value, and all
        // three rows name the stamp in the second. The festival gets no data row, as it is no
        // card.
        foreach (var (row, kind, parent) in new[] { (Festival, EventData.Payback, -1), (2, First, Festival), (3, Second, Festival) })
        {
            EventAdminTable.table_.AddData(row, new() { Index = row, EventData = (short)kind, EventDataValue01 = parent, EventDataValue02 = Stamp, LiveCheck = (short)LiveCheck.Live });
            if (row != Festival) EventDataTable.table_.AddData(row, new() { Index = row, ConnectEvent = row, EventGroup = 1 });
        }
        Event.instance.OnInit();
        foreach (var (first, second, full) in new[] { (false, false, false), (true, false, false), (true, true, true) })
        {
            Event.instance.ResponseEventList(new()
            {
                EventList = [.. new[] { (EventData.Payback, Festival), (First, 2), (Second, 3) }.Select(static e => new EventInfo
                {
                    EventType = (short)e.Item1, EventIndex = e.Item2, StartTime = Noon.AddHours(-1), EndTime = Noon.AddHours(1), LiveCheck = (short)LiveCheck.Live,
                })],
                EventProgressList = [Card(First, 2, first), Card(Second, 3, second)],
            });
            // One full card is not enough. An item that no card asks for must give false too,
            // instead of passing because it has no cards left to fill.
            Assert.Equal((full, false), (Event.instance.AreCardsFull(Stamp), Event.instance.AreCardsFull(Stamp + 1)));
        }

        // The progress comes as text, for example 1:2:true for the card of row 2 when it is taken.
        static EventProgress Card(EventData kind, int row, bool isTaken) => new() { EventType = (short)kind, EventIndex = row, TextSetting = $"1:{row}:{(isTaken ? "true" : "false")}" };
    }
}
