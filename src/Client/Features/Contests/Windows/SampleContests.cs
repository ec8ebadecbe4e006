using Qel.Logics;
using Qel.Objects;
using Qel.Shared;

/// <summary>Contests that never were, for the pictures and tests of their screens.</summary>
internal static class SampleContests
{
    private const int Score = 1465, Rank = 27;

    public static object? Enter(DungeonType contest)
    {
        Dungeon.instance.SetDungeonReady(
            contest == DungeonType.DeathMatch ? GlobalVariable.deathMatchDungeonIndex : GlobalVariable.competitionPvPDungeonIndex_,
            false
        );
        var (now, pvp, match) = (Qel.Helpers.TimeHelper.GetUtcNow(), CompetitionPvP.instance, DeathMatch.instance);
        pvp.SetSeasonTime(now, now.AddHours(80));
        pvp.CompetitionScore = Score;
        pvp.CompetitionRank = Rank;
        pvp.Won = 14;
        pvp.Lost = 6;
        match.DeathMatchScore = Score;
        match.DeathMatchRank = Rank;
        match.Won = 9;
        match.Lost = 4;
        return null;
    }

    /// <summary>Two teams of so many; the first is the player.</summary>
    public static List<BattlePlayer> Players(int team) => [.. Enumerable.Range(0, 2 * team).Select(static i =>
    {
        var (other, score) = (SampleDuels.Player(i + 1), Score + 170 * i);
        return new BattlePlayer(
            i / 2,
            new PlayerProfile
            {
                UserProfile = new()
                {
                    Id = i == 0 ? Qel.Logics.User.MyId : other.UserId,
                    Nickname = other.NickName,
                    Level = other.Level,
                    Image = other.Image,
                },
                IamATeam = i % 2 == 0,
                HeroProfiles = other.HeroProfiles,
                BattlePower = other.BattlePower,
                CPvPScore = score,
                DMatchScore = score,
            }
        );
    })];
}
