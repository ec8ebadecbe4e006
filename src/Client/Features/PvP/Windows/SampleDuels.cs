/*
 * Makes up opponents, profiles and battle records from a rank or number, so the same number gives
 * the same name and result each time. Enter puts a whole ladder into the live game state, while
 * the other methods only return data. The heroes come from the player's own list, which has to be
 * loaded first.
 */
using Qel.Logics;
using Qel.Shared;

/// <summary>A ladder that never was, for the pictures and tests of its screens.</summary>
internal static class SampleDuels
{
    private const int MyRank = 42;
    private static readonly string[] names = ["Juniper", "Emberwick", "Frostquill", "Mossheart"];

    public static object? Enter()
    {
        Dungeon.instance.SetDungeonReady(DuelRules.Stage, false);
        OccupyPvP.ReceivePVPMatching(new() { Result = true, MyRank = MyRank, MatchingList = [Player(31), Player(38), Player(44)] });
        // Set after the matching has been received: a season that ends in five hours, and a former
        // rank of 49 against 42 now.
        var pvp = OccupyPvP.instance;
        (pvp.OccupyPvPSeasonEnd, pvp.PrevResultPvpRank) = (Qel.Helpers.TimeHelper.GetUtcNow().AddHours(5), MyRank + 7);
        pvp.SelectPVPPlayer(0);
        return null;
    }

    /// <summary>
    /// Rank 31 gives Mossheart (31 % 4 = 3), level 65 and power 70,100. It skips three heroes, and
    /// since three are read by index below, the player must own at least six.
    /// </summary>
    public static OccupyPvPMatchingInfo Player(int rank)
    {
        List<HeroProfile> heroes = [.. Qel.Logics.Hero.instance.HeroList.Skip(rank % 4).Take(5).Select(static hero => new HeroProfile
        {
            HeroId = hero.HeroId, Unit = hero.HeroUnit, Level = hero.Level, Evolve = hero.Evolve, BattleHeroIdx = 1,
        })];
        return new()
        {
            Ranking = rank,
            UserId = 2000 + rank,
            NickName = names[rank % names.Length],
            Level = 80 - rank / 2,
            BattlePower = 98_000 - 900 * rank,
            Image = UnitTable.GetData(heroes[0].Unit).Skin,
            HeroProfiles = heroes,
            Hero1 = heroes[0],
            Hero2 = heroes[1],
            Hero3 = heroes[2],
        };
    }

    public static UserProfile Face(int rank)
    {
        var player = Player(rank);
        return new()
        {
            Id = player.UserId,
            Nickname = player.NickName,
            Level = player.Level,
            Image = player.Image,
        };
    }

    /// <summary>
    /// Number 4 is a defence that was won, with a change of 3; number 7 is a defence that was lost,
    /// with a change of -2. Higher numbers lie further back, 45 minutes apiece.
    /// </summary>
    public static PvPLogRecord Battle(int number) =>
        new()
        {
            Score = 4 * number,
            Attack = number % 3 != 1,
            Result = number % 2 == 0,
            ScoreDelta =
                number % 4 == 0 ? 3
                : number % 6 == 1 ? -2
                : 0,
            BattlePower = Player(number).BattlePower,
            Time = new(Math.Max(0, Qel.Helpers.TimeHelper.GetUtcNow().Ticks - 45 * number * TimeSpan.TicksPerMinute)),
            GameRecord = new() { EnemyHeroBriefs = Player(number).HeroProfiles!.ToBrief() },
            UserProfile = new()
            {
                Id = 2000,
                Nickname = names[number % names.Length],
                Level = 50 + number,
            },
        };
}
