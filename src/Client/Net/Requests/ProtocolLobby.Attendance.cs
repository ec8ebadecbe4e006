/*
 * Fetches the player's attendance record and checks him in for the day. Both methods keep
 * UserInfoData.attendanceData_ up to date: AttendanceReq replaces it, while a check-in goes
 * through CheckIn, which changes the fields of one board and broadcasts an event to the screens.
 */
using System.Collections;
using Halvex;
using Qel.Shared;
using QelNotify;

public static partial class ProtocolLobby
{
    public static IEnumerator AttendanceReq(Coroutine task, Action? callback) =>
        Ask<AttendanceResp>(task, new AttendanceReq(), answer =>
        {
            UserInfoData.attendanceData_ = answer.Data;
            callback?.Invoke();
        });

    /// <summary>Checks in on the board for newcomers or, without a type, on the monthly one.</summary>
    public static IEnumerator AttendanceCheckReq(Coroutine task, bool type) =>
        Ask<AttendanceCheckResp>(task, new AttendanceCheckReq { Type = type }, answer =>
        {
            // An answer without data leaves the record and the boards alone, but the player still
            // gets the note about the mail.
            if (answer.Data is { } data) CheckIn(data, type);
            Dialog.Note(Texts.SentByMail);
        }, refused: static _ => AttendanceRefresh.TempInstance.BroadCast());

    private static void CheckIn(AttendanceData data, bool type)
    {
        // The record is created here if none has been loaded yet, so a check-in doesn't depend on
        // an earlier AttendanceReq.
        var record = UserInfoData.attendanceData_ ??= new();
        record.Type = data.Type;
        if (type)
        {
            record.IsTypeAttendance = false;
            record.Cnt = data.Cnt;
            record.TypeLastCheckTime = data.TypeLastCheckTime;
            (Attendance_Event_Newbie.TempInstance.count, Attendance_Event_Newbie.TempInstance.isType) = (data.Cnt, true);
            // TempInstance is shared, so its count and type have to be set before the broadcast.
            Attendance_Event_Newbie.TempInstance.BroadCast();
        }
        else
        {
            record.IsAttendance = false;
            record.MonthCnt = data.MonthCnt;
            record.LastCheckTime = data.LastCheckTime;
            (Attendance_Event.TempInstance.count, Attendance_Event.TempInstance.isType) = (data.MonthCnt, false);
            Attendance_Event.TempInstance.BroadCast();
            Qel.Logics.Notification.BroadNotificationUpdate(eNotificationType.Attendance_ExistReward);
        }
    }
}
