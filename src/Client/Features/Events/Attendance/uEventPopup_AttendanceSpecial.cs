/*
 * Shows the seven-day gifts of an event and claims them through the event's progress record.
 * Unlike a board that waits for an attendance message from outside, this one makes its own:
 * OnReceive requests the reward, fetches the event list again, compares the progress and
 * broadcasts AttendanceSpecial_Check, which RegistEvent passes on to Refresh. Record is looked up
 * at each use, so it reflects the latest fetch.
 */
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using static Kit;
using Event = Qel.Logics.Event;

/// <summary>A week of gifts that belongs to an event.</summary>
[Template("uis/kor/lobby/event_popup_attendancespecial"), Window(eUIType.lobby_EventPopup_AttendanceSpecial)]
public class uEventPopup_AttendanceSpecial : AttendanceBoard<uEventPopup_AttendanceSpecial_Slot>, ILook
{
    private const EventData EventAdminType = EventData.Special_7Days;
    private const int unitSkinIndex_ = 401, EndsInText = 1300478;

    [Ui] private QelText title_, period_;

    private static EventProgress? Record => Event.instance.GetEventProgress(EventAdminType);

    /// <summary>
    /// The event must run, have a gift left and hold a record whose last reward lies before the
    /// current attendance day. Without a record nothing is due, which is why OnReceive may use
    /// Record! after this check.
    /// </summary>
    public static bool IsDue => IsRunning(EventAdminType) && Event.IsRemainSpecialLogin()
        && Record is { } record && record.LastRewardedTime.IsNextAttendanceTime(TimeHelper.GetUtcNow(), TimeHelper.DailyResetTime);

    protected override EventData Topic => EventAdminType;
    protected override string Gift => "lantern";

    Box ILook.Look() => Week(Kit.Title(out title_), Kit.Paragraph(out period_));

    /// <summary>Only the server's record tells whether the day was granted.</summary>
    public override void OnReceive()
    {
        if (Event.instance.GetEventInfo(EventAdminType, false) is null) OnClose();
        if (!IsDue) return;
        int day = Record!.Progress + 1;
        // The day is kept from before the request, while Record is read again after the list has
        // come. From progress 2 the claim is for day 3: if the progress is then 3, 3 is broadcast,
        // otherwise 0. The message goes out either way, so the board is refreshed even when
        // nothing was granted.
        Event.instance.RequestEventReward(EventAdminType, day, () => Event.instance.RequestEventList(() =>
        {
            AttendanceSpecial_Check.TempInstance.progress = Record?.Progress == day ? day : 0;
            AttendanceSpecial_Check.TempInstance.BroadCast();
        }));
    }

    protected override void RegistEvent()
    {
        Listen<DailyReset>(_ => OnDailyReset(EventAdminType));
        Listen<AttendanceSpecial_Check>(claim => StartTask(Refresh(claim.progress)));
    }

    protected override void Init()
    {
        if (Event.instance.GetEventInfo(EventAdminType, true) is not { } info) return;
        var row = EventAdminTable.GetData(info.EventIndex);
        title_.text = row.EventTitle.zorMissionString();
        period_.text =
            row.EventEndDate == EventCalendar.NoBound
                ? row.EventSubTitle.zorMissionString()
                : EventLooks.Say(EndsInText, TimeHelper.GetRemainText(info.EndTime));
        // A player without a record sees no day taken, and none due either, as IsDue needs one.
        ShowDays(row.EventDataValue01, Record?.Progress ?? 0, IsDue, unitSkinIndex_);
    }
}

/// <summary>A paper lantern: it shines once its day was lit.</summary>
[Template("uis/kor/lobby/event_popup_attendancespecial_slot")]
public class uEventPopup_AttendanceSpecial_Slot : NamedAttendanceSlot
{
    private static readonly Color brass = Color.Hex("E0A850");

    protected override DayPanels Panels => new("lantern-lit", "lantern-due", "lantern-off");

    /// <summary>
    /// DaySlot calls this once its own layers are built, so these pieces lie over them and look the
    /// same in every state.
    /// </summary>
    protected override Box Finish(Box slot) =>
        slot.Over(Tassel(), Alignment.LowerCenter, inset: -14).Over(Cap().Width(26), Alignment.UpperCenter, inset: -6)
            .Over(Cap(), Alignment.UpperCenter, inset: 1).Over(Cap(), Alignment.LowerCenter, inset: 1);

    // The glow of the paper says which day it is.
    protected override void Mark(bool isCurrent) { }

    private static Box Tassel() => new Box("tassel").On("gauge-fill").Tint(Color.Hex("E8485C")).Width(8).Height(22);

    private static Box Cap() => new Box("cap").On("gauge-fill").Tint(brass).Width(58).Height(9);
}
