/*
 * Feeds made-up answers through the same Response methods of Arena that take a season, a deck list
 * and a match list, so screens can be drawn without a server. Enter prepares the lobby's state,
 * and EnterMatch builds on it with an opponent and a won round. Player and Match make single rows
 * for lists. Decks are cut from the player's own hero list, which must therefore be filled first,
 * with enough heroes for a second deck of at least two.
 */
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;

/// <summary>A season that never was, for the pictures and tests of the arena's screens.</summary>
internal static class SampleArena
{
    public static object? Enter()
    {
        var (arena, decks) = (Arena.instance, Decks(0));
        Dungeon.instance.SetDungeonReady(ArenaRules.Stage, false);
        arena.ResponseGrandArenaSeason(
            new()
            {
                SeasonEndTime = TimeHelper.GetUtcNow().AddDays(3),
                SeasonScore = 1462,
                Ranking = 58,
                Wins = 21,
                Loses = 6,
            }
        );
        // Hides the second hero of the first deck, so that one mask is seen among the own heroes.
        arena.ResponseGrandArenaPartyList(new() { PartyList = decks, HiddenHeroes = [decks[0].PartyList![1].HeroId] });
        arena.ResponseGrandArenaMatch(new() { MatchingList = [Player(51), Player(56), Player(61)] });
        return null;
    }

    /// <summary>The first round is won.</summary>
    public static object? EnterMatch()
    {
        // The season and the own decks must stand before an opponent is added and a round is
        // counted.
        Enter();
        Arena.instance.AddEnemyPlayer(
            new()
            {
                UserId = 2,
                NickName = "Juniper",
                Level = 54,
                SeasonScore = 1510,
                Ranking = 51,
                DeckList = Decks(1),
            }
        );
        Arena.instance.SetCurrentRound(0);
        Arena.instance.IncreaseWinCount(0, true);
        return null;
    }

    /// <summary>
    /// Everything follows from the rank, so a picture comes out the same each time: rank 51 skips
    /// 51 % 3 = 0 heroes and scores 2100 - 561 = 1539, while rank 56 skips 2 and scores 1484.
    /// </summary>
    public static GrandArenaRankingInfo Player(int rank)
    {
        var (who, decks) = (SampleDuels.Player(rank), Decks(rank % 3));
        return new()
        {
            Ranking = rank,
            UserId = who.UserId,
            NickName = who.NickName,
            Level = who.Level,
            Image = who.Image,
            SeasonScore = 2100 - 11 * rank,
            HiddenHeroes = [decks[0].PartyList![0].HeroId],
            HiddenHeroesPaid = [decks[1].PartyList![1].HeroId],
            PartyList = decks.ConvertAll(deck => new GrandArenaPartyInfo
            {
                BattlePower = who.BattlePower - 4100 * deck.PartyIdx,
                Hero1 = deck.PartyList![0],
                Hero2 = deck.PartyList[1],
                Hero3 = deck.PartyList.ElementAtOrDefault(2),
                Hero4 = deck.PartyList.ElementAtOrDefault(3),
                Hero5 = deck.PartyList.ElementAtOrDefault(4),
            }),
        };
    }

    /// <summary>
    /// Even numbers are won and odd ones lost. Round2 is 1 only where number % 3 is 2, so match 0
    /// reads 1, 0, 1, match 2 reads 1, 1, 1 and match 5 reads 0, 1, 0.
    /// </summary>
    public static GrandArenaGameLog Match(int number)
    {
        var (duel, won) = (SampleDuels.Battle(number), (byte)(1 - number % 2));
        return new()
        {
            GameTime = duel.Time,
            TName = duel.UserProfile!.Nickname,
            TImage = Qel.Logics.Hero.instance.HeroList[number].SkinTable!.Index,
            TLevel = duel.UserProfile.Level,
            TBattlePower = duel.BattlePower,
            IsWinner = won,
            MyScore = 1462 - 3 * number,
            MyScoreDelta = won == 1 ? 17 : -14,
            Round1 = won,
            Round2 = (byte)(number % 3 / 2),
            Round3 = won,
        };
    }

    /// <summary>
    /// Chunks the heroes left after the skipped ones into full decks, of which the last may be
    /// short; Player reads its third to fifth hero with a default for that reason.
    /// </summary>
    private static List<GrandArenaDeckInfo> Decks(int skipped) => [.. Qel.Logics.Hero.instance.HeroList.Skip(skipped)
        .Select(static hero => new HeroProfile { HeroId = hero.HeroId, Unit = hero.HeroUnit, Level = hero.Level, Evolve = hero.Evolve })
        .Chunk(GlobalVariable.maxPartyMember_).Take(ArenaRules.Rounds)
        .Select(static (heroes, i) => new GrandArenaDeckInfo { PartyIdx = (byte)i, PartyList = [.. heroes], SpiritInfo = new() })];
}
