/*
 * Fills an event window with invented progress, so that it has something to draw without answers
 * to its requests. Fill takes the announced events from EventsAt, makes one progress record for
 * each, gives the records their prize boards through FillBoard and hands all to Event.instance.
 * Only then does it draw the window with Dress and Init, since what they draw may read that shared
 * state.
 */
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using Achievement = Qel.Logics.Achievement;
using Event = Qel.Logics.Event;

public partial class EventWindow : ISample
{
    /// <summary>An event that the window needs, also where it has another week.</summary>
    protected virtual int SampleEvent => 0;

    /// <summary>For a window that is opened for one of several events.</summary>
    protected virtual void ChooseSample() { }

    /// <summary>
    /// ChooseSample runs before EventsAt reads SampleEvent, so an override can still decide which
    /// event is looked for.
    /// </summary>
    void ISample.Fill()
    {
        ChooseSample();
        var now = TimeHelper.GetUtcNow();
        var events = EventsAt(now);
        // A gauge is filled by 30 to 79 percent, depending on the index: for index 3, 30 + 69 % 50
        // gives 49 percent, and of 10 CountTimes the whole division leaves 4. RowsOf must give at
        // least one row there.
        var records = events.ConvertAll(info => new EventProgress
        {
            EventIndex = info.EventIndex,
            EventType = info.EventType,
            StartTime = now,
            Progress = (EventData)info.EventType switch
            {
                EventData.SealSummonNum or EventData.SealEquipSummonNum or EventData.SealAccessoriesSummonNum => 34,
                EventData.Mission_FullMoon => 62,
                // Each has come differently far.
                var kind when EventCrescent.FillsGauge(kind) =>
                    EventCalendar.RowsOf(info.EventIndex)[0].CountTimes * (30 + info.EventIndex * 23 % 50) / 100,
                _ => 2,
            },
        });
        foreach (var record in records) FillBoard(record);
        Event.instance.RegistEventInfo(events, records, now);
        Achievement.instance.UpdateStateAll();
        // Attendance data that is already there is kept.
        UserInfoData.attendanceData_ ??= new()
        {
            Type = AttendanceType.Newbie,
            Cnt = 2,
            MonthCnt = 9,
            IsAttendance = true,
            IsTypeAttendance = true,
        };
        // A window of no kind is only made, and nothing shows it.
        if (!IsShow) base.OnShowUI();
        // base.OnShowUI is that of UIBase, so the window's own OnShowUI with RegistEvent and the
        // sound is passed over, and Dress and Init must be called here.
        Dress();
        Init();
    }

    /// <summary>
    /// Looks at today, then 7 and 14 days ahead, until SampleEvent is announced. Times found 14
    /// days ahead are moved back by 14 days, so the event runs now.
    /// </summary>
    private List<EventInfo> EventsAt(DateTime now)
    {
        const int Weeks = 3;
        for (int week = 0; week < Weeks; week++)
        {
            var later = TimeSpan.FromDays(7 * week);
            var events = EventCalendar.Announced(now + later);
            if (!events.Exists(info => info.EventIndex == SampleEvent)) continue;
            // Events that start at the epoch or before keep their times.
            foreach (var info in events.Where(static info => info.StartTime > DateTime.UnixEpoch))
                (info.StartTime, info.EndTime) = (info.StartTime - later, info.EndTime - later);
            return events;
        }
        // None of the three weeks has the event, so the window gets what is announced now.
        return EventCalendar.Announced(now);
    }

    /// <summary>
    /// Only the two kinds with a shop get a board. Its goods repeat by remainder, and each fourth
    /// slot has a count of 0: with 5 goods, slot 4 has goods[4] and none left, slot 5 has goods[0].
    /// </summary>
    private static void FillBoard(EventProgress record)
    {
        var shop = (EventData)record.EventType switch
        {
            EventData.DrawingBoardEvent => ShopType.DrawingBoardEvent,
            EventData.BlueMarbleEvent => ShopType.BlueMarbleEvent,
            _ => ShopType.None,
        };
        ContentsShopTable[] goods = shop == ShopType.None ? [] : [.. ContentsShopTable.table_.Values.Where(row => row.eShopType == shop)];
        if (goods.Length > 0) EventDrawingBoard.SetRewardList(record,
            [
                .. Enumerable
                    .Range(1, EventDrawingBoard.MAXBOARDCOUNT)
                    .Select(i => new Reward
                    {
                        Type = (byte)i,
                        Id = goods[i % goods.Length].Index,
                        Count = i % 4 == 0 ? 0 : 1,
                    }),
            ]);
    }
}
