namespace Server.Features;

/// <summary>What the town asks for when it opens.</summary>
internal sealed class Town : Feature
{
    protected override void Open()
    {
        On<ContentsStatusReq>((_, _) => Contents(Now.Date, Ladder.SeasonAt(Now)));
        On<GetAlramStatisticsReq>((p, _) => new GetAlramStatisticsResp
        {
            Attendance = Attendance.Today(p).IsAttendance,
            Achivement = p.Record.HasReward(AchievementType.Battle, AchievementType.Hero, AchievementType.Gear, AchievementType.Play),
            DailyMission = p.Record.HasReward(AchievementType.DailyMission),
            FriendRequested = p.Own<FriendBook>().Requests.Count > 0,
            GuildApplicant = GuildOffices.HasApplicants(p),
            Mailed = Mailboxes.Waiting(p).Count > 0,
            OccupyPvP = p.Own<Duelist>().RewardWaits,
        });
        On<UIMoveNotiReq, UIMoveNotiResp>((_, _) => { });
    }

    /// <summary>Nothing is closed. Seasons other than those of occupation begin on Mondays, and have no ranks to settle yet.</summary>
    private static ContentsStatusResp Contents(DateTime today, (DateTime Start, DateTime End) duels)
    {
        var monday = today.AddDays(-((int)today.DayOfWeek + 6) % 7);
        return new()
        {
            Status = new() { DeathMatch = true, GuildBattle = true, GuildOccupy = true, GuildRaid = true },
            OccupyPvPSeasonStart = duels.Start, OccupyPvPSeasonEnd = duels.End, OccupyPvPSeasonCalcTime = (int)Ladder.Settlement.TotalSeconds,
            CompetitonPvPSeasonStart = monday, CompetitonPvPSeasonEnd = monday.AddDays(7),
            GrandArenaSeasonStart = monday, GrandArenaSeasonEnd = monday.AddDays(7),
        };
    }
}
