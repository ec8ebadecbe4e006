namespace Server.Features;

/// <summary>The calendar of daily visits.</summary>
internal sealed class Attendance : Feature
{
    protected override void Open()
    {
        On<AttendanceReq>((player, _) => new AttendanceResp { Data = Today(player) });
    }

    /// <summary>A day's reward opens with the day.</summary>
    public static AttendanceData Today(Player player)
    {
        var (data, today) = (player.Own<Calendar>().Data, player.Realm.Now.Date);
        data.IsAttendance = data.LastCheckTime.Date < today;
        data.IsTypeAttendance = data.TypeLastCheckTime.Date < today;
        return data;
    }

    [Saved("attendance")]
    private sealed class Calendar
    {
        public AttendanceData Data { get; set; } = new();
    }
}
