using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using Achievement = Qel.Logics.Achievement;
using Event = Qel.Logics.Event;

public partial class EventWindow : ISample
{
    void ISample.Fill()
    {
        var now = TimeHelper.GetUtcNow();
        var events = EventCalendar.Announced(now);
        var records = events.ConvertAll(info => new EventProgress
        {
            EventIndex = info.EventIndex,
            EventType = info.EventType,
            StartTime = now,
            Progress = 2,
        });
        foreach (var record in records) FillBoard(record);
        Event.instance.RegistEventInfo(events, records, now);
        Achievement.instance.UpdateStateAll();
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
        Init();
    }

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
