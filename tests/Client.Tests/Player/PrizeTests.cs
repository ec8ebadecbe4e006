/*
 * Checks which row of the prize table ContentHelper picks for a place or a score. Each test writes
 * its own rows with Row and compares the index of the row that comes back.
 */
using Qel.Helpers;
using Qel.Shared;

namespace Client.Tests.Player;

public class PrizeTests : PlayerWorld
{
    /// <summary>
    /// Places of -1 leave a row without limits of rank.
    /// </summary>
    private static void Row(int index, PvPContentsType content, SeasonRewardType type, int min, int max, int firstPlace = -1, int lastPlace = -1, int grade = 1) =>
        PvPPrizeTable.table_.AddData(index, new()
        {
            Index = index, PvPContentsType = (short)content, RewardType = (short)type, PvPRateMin = min, PvPRateMax = max,
            PvPRankRewardMin = firstPlace, PvPRankRewardMax = lastPlace, Grade = grade,
        });

    /// <summary>
    /// Shares are in thousandths, and a ratio row has its greater bound first. Place 30 of 5000 is
    /// 6, within 10 to 1. Place 250 of 800 would be 312, but with the total raised to 1000 it is
    /// 250 and still gets row 4.
    /// </summary>
    [Theory]
    [InlineData(3, 5000, 3)] // the first thousandth: ranked by places
    [InlineData(30, 5000, 1)]
    [InlineData(1250, 5000, 4)]
    [InlineData(250, 800, 4)] // few count as a thousand
    [InlineData(251, 800, 5)]
    [InlineData(0, 800, 5)] // not ranked
    [InlineData(900, 800, 5)] // impossible: the last place
    public void World_raid_prizes_follow_the_share_of_players_in_front(int rank, int total, int expected)
    {
        Row(1, PvPContentsType.WorldRaid, SeasonRewardType.Ratio, 10, 1, grade: 6);
        Row(3, PvPContentsType.WorldRaid, SeasonRewardType.Rank, 0, 0, 1, 10);
        Row(4, PvPContentsType.WorldRaid, SeasonRewardType.Ratio, 250, 11);
        Row(5, PvPContentsType.WorldRaid, SeasonRewardType.Ratio, 1000, 251);
        Assert.Equal(expected, ContentHelper.GetPvpPrizeWorldRaid(rank, total)?.Index);
    }

    /// <summary>
    /// Score 500 fits rows 1 and 2; place 3 lies within 1 to 10 and gets the first, place 50 the
    /// second. A maximum of -1 leaves row 3 open upwards, and -7, below every band, falls to row 4.
    /// </summary>
    [Theory]
    [InlineData(500, 3, 1)]
    [InlineData(500, 50, 2)]
    [InlineData(5000, 50, 3)]
    [InlineData(-7, 50, 4)]
    public void Grades_have_bands_of_score_and_place(int score, int rank, int expected)
    {
        Row(1, PvPContentsType.DeathMatch, SeasonRewardType.Grade, 0, 999, 1, 10);
        Row(2, PvPContentsType.DeathMatch, SeasonRewardType.Grade, 0, 999);
        Row(3, PvPContentsType.DeathMatch, SeasonRewardType.Grade, 1000, -1);
        Row(4, PvPContentsType.DeathMatch, SeasonRewardType.Grade, -1, -1);
        Assert.Equal(expected, ContentHelper.GetPVPPrizeTable(PvPContentsType.DeathMatch, score, rank)?.Index);
    }
}
