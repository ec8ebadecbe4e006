/*
 * Runs two attendance boards for each player, one for the month and one set by the player's type,
 * with separate counts and check times in Calendar. Today refreshes the flags that say which board
 * can be claimed, Check relies on them and advances one board, and Give pays the row for that day.
 * A login after a long absence restarts the type board.
 */
namespace Server.Features;

/// <summary>The boards of daily visits: the month, and a week for those who are new or have come back. They pay by mail.</summary>
internal sealed class Attendance : Feature
{
    private static readonly TimeSpan absence = TimeSpan.FromDays(28);

    protected override void Open()
    {
        On<AttendanceReq>((player, _) => new AttendanceResp { Data = Today(player) });
        On<AttendanceCheckReq>(Check);
        When<LoggedIn>((player, _) =>
        {
            var calendar = player.Own<Calendar>();
            // On a first login LastVisit is null, the comparison is false, and the player is not
            // taken for one who has returned. The visit must be stored after this test.
            if (Now - calendar.LastVisit >= absence) (calendar.Data.Type, calendar.Data.Cnt) = (AttendanceType.OB, 0);
            calendar.LastVisit = Now;
        });
    }

    /// <summary>A day's reward opens with the day.</summary>
    public static AttendanceData Today(Player player)
    {
        var (data, now) = (player.Own<Calendar>().Data, player.Realm.Now);
        if (data.Type == 0) data.Type = AttendanceType.Newbie;
        data.IsAttendance = data.LastCheckTime.IsNextAttendanceTime(now, EventContent.DayBegins);
        // The type board ends after its last row, while the month's board starts again at 1.
        data.IsTypeAttendance = data.Cnt < LoginRewards.Of(data.Type).Count && data.TypeLastCheckTime.IsNextAttendanceTime(now, EventContent.DayBegins);
        return data;
    }

    /// <summary>Gives nothing if the gift went by mail.</summary>
    public static Rewards? Give(Player player, int rewardType, int day)
    {
        var row = LoginRewards.Of(rewardType).Find(row => row.Attendance == day) ?? throw Refuse(ResultCode.NotFoundKey);
        if (row.eMailType == MailType.None) return player.Grant(row.RewardItem, row.RewardItemNum, Reason.Attendance);
        player.SendMail(row.eMailType, new Prize(row.RewardItem, row.RewardItemNum));
        return null;
    }

    private AttendanceCheckResp Check(Player player, AttendanceCheckReq request)
    {
        var data = Today(player);
        Require(request.Type ? data.IsTypeAttendance : data.IsAttendance, ResultCode.IllegalCondition);
        if (request.Type)
        {
            data.TypeLastCheckTime = Now;
            // The count is raised before it is used, so a count of 0 pays day 1.
            Give(player, data.Type, ++data.Cnt);
        }
        else
        {
            (data.LastCheckTime, data.MonthCnt) = (Now, data.MonthCnt < LoginRewards.Of(LoginRewards.MonthType).Count ? data.MonthCnt + 1 : 1);
            Give(player, LoginRewards.MonthType, data.MonthCnt);
        }
        // Called again so that the answer's flags reflect the check time just stored.
        return new() { Data = Today(player) };
    }

    [Saved("attendance")]
    internal sealed class Calendar
    {
        public AttendanceData Data { get; set; } = new();
        public DateTime? LastVisit { get; set; }
    }
}
