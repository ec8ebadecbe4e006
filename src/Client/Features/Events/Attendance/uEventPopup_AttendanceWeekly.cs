/*
 * Shows the seven login gifts for a new or returning player, with a greeting and a skin that
 * depend on the record's type. Init fills the board from the attendance record, OnReceive sends
 * the claim, and the Attendance_Event_Newbie that follows hands its count to Refresh.
 */
using Host;
using Qel;
using Qel.Shared;
using QelNotify;

/// <summary>The first week of a new player, or of one who has come back.</summary>
[Template("uis/kor/lobby/event_popup_attendanceweekly"), Window(eUIType.lobby_EventPopup_AttendanceWeekly)]
public class uEventPopup_AttendanceWeekly : AttendanceBoard<uEventPopup_AttendanceWeekly_Slot>, ILook
{
    private static readonly (int Title, int Words, int Skin) welcome = (1020008, 1020052, 103), welcomeBack = (1300291, 1020053, 243);

    [Ui] private QelText title_, desc_;

    /// <summary>
    /// A count of 6 still leaves the seventh gift to claim; at 7 nothing is due, whatever the flag
    /// says.
    /// </summary>
    public static bool IsDue =>
        UserInfoData.attendanceData_ is { IsTypeAttendance: true, Type: 1 or 2, Cnt: < 7 } && IsRunning(EventData.Login_7Days);

    protected override EventData Topic => EventData.Login_7Days;
    protected override string Gift => "gift";

    Box ILook.Look() => Week(Kit.Title(out title_), Kit.Paragraph(out desc_));

    public override void OnReceive()
    {
        // The monthly board sends the same request with false; here true goes with it.
        if (IsDue) ClientCoroutine.Start(ProtocolLobby.AttendanceCheckReq, true);
    }

    protected override void RegistEvent()
    {
        ListenToRecord();
        Listen<Attendance_Event_Newbie>(claim => StartTask(Refresh(claim.count)));
    }

    protected override void Init()
    {
        if (UserInfoData.attendanceData_ is not { } record) return;
        // Only OB gets the second greeting; every other type falls back to the first.
        var (title, words, skin) = record.Type == AttendanceType.OB ? welcomeBack : welcome;
        (title_.text, desc_.text) = (title.zorSystemString(), words.zorSystemString());
        ShowDays(record.Type, record.Cnt, record.IsTypeAttendance, skin);
    }
}

/// <summary>A wrapped box.</summary>
[Template("uis/kor/lobby/eventpopup_attendanceweekly_slot")]
public class uEventPopup_AttendanceWeekly_Slot : NamedAttendanceSlot
{
    protected override DayPanels Panels => new("parcel-taken", "parcel-due", "parcel");

    // The parcel's paper says which day it is, and a frame would lie over the bow.
    protected override void Mark(bool isCurrent) { }
}
