namespace Server.Features;

/// <summary>What the town asks for when it opens.</summary>
internal sealed class Town : Feature
{
    protected override void Open()
    {
        On<ContentsStatusReq>((_, _) => Contents(Now.Date));
        On<GetAlramStatisticsReq>((p, _) => new GetAlramStatisticsResp
        {
            Attendance = Attendance.Today(p).IsAttendance,
            Achivement = p.Record.HasReward(AchievementType.Battle, AchievementType.Hero, AchievementType.Gear, AchievementType.Play),
            DailyMission = p.Record.HasReward(AchievementType.DailyMission),
            FriendRequested = p.Own<FriendBook>().Requests.Count > 0,
            Mailed = Mailboxes.Waiting(p).Count > 0,
        });
        On<UIMoveNotiReq, UIMoveNotiResp>((_, _) => { });
    }

    /// <summary>Nothing is closed. A season of occupation is a day, the others begin on Mondays; there are no ranks to settle yet.</summary>
    private static ContentsStatusResp Contents(DateTime today)
    {
        var monday = today.AddDays(-((int)today.DayOfWeek + 6) % 7);
        return new()
        {
            Status = new() { DeathMatch = true, GuildBattle = true, GuildOccupy = true, GuildRaid = true },
            OccupyPvPSeasonStart = today, OccupyPvPSeasonEnd = today.AddDays(1),
            CompetitonPvPSeasonStart = monday, CompetitonPvPSeasonEnd = monday.AddDays(7),
            GrandArenaSeasonStart = monday, GrandArenaSeasonEnd = monday.AddDays(7),
        };
    }
}
