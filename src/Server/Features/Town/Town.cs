/*
 * Answers what the client asks about open contents and waiting news, and tells everybody online
 * when a day begins. Open registers the handlers and the daily job. The season dates come from
 * Season, for the day and for the week of the current moment, and the flags are gathered from the
 * features that own the state behind them. This class keeps no state of its own.
 */
namespace Server.Features;

/// <summary>What the town asks for when it opens, and the news of a new day.</summary>
internal sealed class Town : Feature
{
    protected override void Open()
    {
        On<ContentsStatusReq>((_, _) => Contents(Season.Daily(Now), Season.Weekly(Now)));
        // The flags are worked out at each request and not stored, so a new kind of news needs
        // only a check that can be asked of the player here. The ranked ones differ: the
        // competition's ladder belongs to the realm and is asked by player id, the duelist's flags
        // lie with the player.
        On<GetAlramStatisticsReq>((p, _) => new GetAlramStatisticsResp
        {
            Attendance = Attendance.Today(p).IsAttendance,
            PubMission = Pub.HasFinished(p),
            Achivement = p.Record.HasReward(AchievementType.Battle, AchievementType.Hero, AchievementType.Gear, AchievementType.Play),
            MonsterCatalog = CollectionRewards.HasStep(p),
            RelationShip = CollectionRewards.HasGift(p),
            AuctionSelled = Market.HasProceeds(p),
            AuctionExpired = Market.HasExpired(p),
            Astrology = Summons.IsFree(p, TreasureType.Hero),
            Alchemy = Summons.IsFree(p, TreasureType.Equip),
            AccesoriesAlchemy = Summons.IsFree(p, TreasureType.Accessories),
            DailyMission = p.Record.HasReward(AchievementType.DailyMission),
            FriendRequested = p.Own<FriendBook>().Requests.Count > 0,
            GuildApplicant = GuildOffices.HasApplicants(p),
            Mailed = Mailboxes.Waiting(p).Count > 0,
            CompetitionPvP = Contest.Competition.In(Realm).RewardWaits(p.Id),
            OccupyPvP = p.Own<Duelist>().RewardWaits,
            OccupyPvPRankChange = p.Own<Duelist>().HasLostRank,
        });
        On<UIMoveNotiReq, UIMoveNotiResp>((_, _) => { });
        // Pushed because the client would otherwise learn of the new day only when it next asks.
        Daily("new day", () => Realm.PushToAll(static () => new DailyResetEvent()));
    }

    /// <summary>Nothing is closed.</summary>
    private static ContentsStatusResp Contents(Season day, Season week) => new()
    {
        Status = new() { DeathMatch = true, GuildBattle = true, GuildOccupy = true, GuildRaid = true },
        OccupyPvPSeasonStart = day.Start, OccupyPvPSeasonEnd = day.End, OccupyPvPSeasonCalcTime = Season.SettlementSeconds,
        CompetitonPvPSeasonStart = week.Start, CompetitonPvPSeasonEnd = week.End, CompetitonPvPSeasonCalcTime = Season.SettlementSeconds,
        GrandArenaSeasonStart = week.Start, GrandArenaSeasonEnd = week.End, GrandArenaSeasonCalcTime = Season.SettlementSeconds,
    };
}
