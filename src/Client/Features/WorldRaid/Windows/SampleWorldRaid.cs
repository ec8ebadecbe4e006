/*
 * Feeds the world raid's logic with made-up answers through the methods that take the server's, so
 * its screens have something to show. Enter sets the season and the decks; Ranking and Battle only
 * build a page and a past battle for the caller. Rows are computed from the rank, so the player's
 * own standing agrees wherever it appears.
 */
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;

/// <summary>A season that never was, for the pictures and tests of its screens.</summary>
public static class SampleWorldRaid
{
    private const int Players = 121, OwnRank = 14;

    public static object? Enter()
    {
        var (raid, now) = (WorldRaid.instance, TimeHelper.GetUtcNow());
        // The season starts at the earliest date there is and ends in three days, with OnSeason at
        // 1, so IsOnSeason holds and the window doesn't report a closed season.
        raid.ResponseWorldRaidSeason(
            new()
            {
                Result = true,
                OnSeason = 1,
                SeasonStartTime = new(0),
                SeasonEndTime = now.AddDays(3),
                BossTabNum = 2,
                TotalContribCount = Players,
                Ranking = OwnRank,
                SeasonScore = Row(OwnRank).SeasonScore,
                SeasonMaxScore = 412_380,
                MyContribCount = 1,
            },
            isAsync: true
        );
        raid.MyWorldRaidTeam.Set(
            new()
            {
                PartyList =
                [
                    .. Battle(0).DeckInfoList!.Select(static deck => new GrandArenaDeckInfo { PartyList = deck.PartyList!.ToProfile() }),
                ],
            }
        );
        return null;
    }

    public static WorldRaidRankingResp Ranking() =>
        new()
        {
            Result = true,
            TotalContribCount = Players,
            MyRanking = Row(OwnRank),
            RankingList = [.. Enumerable.Range(1, 20).Select(Row)],
        };

    /// <summary>
    /// Each number lies five hours further back than the one before: number 2 has a PlayTime of 166
    /// and 370,158 points. Boss tabs go round 1, 2, 3, so the table needs a row for each. The floor
    /// of 0 ticks keeps the date valid.
    /// </summary>
    public static WorldRaidGameLog Battle(int number) =>
        new()
        {
            GameEndTime = new(Math.Max(0, TimeHelper.GetUtcNow().Ticks - 5 * number * TimeSpan.TicksPerHour)),
            PlayTime = 180 - 7 * number,
            DunegonId = WorldRaid.instance.GetBossRaidTableOfTabNum(1 + number % 3)!.DungeonIndex01,
            MyScore = 412_380 - 21_111 * number,
            DeckInfoList =
            [
                .. Enumerable
                    .Range(0, 3)
                    .Select(static deck => SampleDuels.Player(deck))
                    .Select(static player => new WorldRaidDeckInfo
                    {
                        BattlePower = player.BattlePower,
                        PartyList = player.HeroProfiles!.ToBrief(),
                    }),
            ],
        };

    /// <summary>
    /// Rank 1 scores 3,868,585 and rank 14 has 2,160,190; from rank 31 on the score would be
    /// negative.
    /// </summary>
    private static GrandArenaRankingInfo Row(int rank)
    {
        var player = SampleDuels.Player(rank);
        return new()
        {
            Ranking = rank, NickName = player.NickName, Level = player.Level, SeasonScore = 4_000_000 - 131_415 * rank,
            PartyList = [new() { BattlePower = player.BattlePower }],
        };
    }
}
