using Qel.Shared;
using Server.Features;

namespace Server.Tests.Features;

public class ArenaTests : ServerWorld
{
    private readonly long[] heroes;

    public ArenaTests()
    {
        AddSamplePlayers(8);
        heroes = [.. Me.Heroes.Select(static hero => hero.HeroId)];
        Ask<GrandArenaPartySaveResp>(Decks([0], [1], [2, 3, 4]));
    }

    private GrandArenaSeasonResp Season => Ask<GrandArenaSeasonResp>(new GrandArenaSeasonReq());

    private GrandArenaPartyListResp Team => Ask<GrandArenaPartyListResp>(new GrandArenaPartyListReq());

    [Fact]
    public void Decks_need_owned_heroes_each_once_and_a_newcomer_has_three_empty_ones()
    {
        var foreign = Decks([0], [1], [2]);
        foreign.Deck3!.Heroes![8] = Realm.Players.Samples[0].Heroes[0].HeroId;
        Assert.All([Decks([0], [1], []), Decks([0], [1], [0]), foreign, new()], save => Assert.Equal(ResultCode.InvalidParameter, Refused(save)));
        Assert.Equal(ResultCode.InvalidParameter, Refused(new GrandArenaPartyChangeIdxReq { DstIndexNum = 3 }));
        Ask<GrandArenaPartyChangeIdxResp>(new GrandArenaPartyChangeIdxReq { DstIndexNum = 2 });
        Assert.Equal([3, 1, 1], Team.PartyList!.Select(static deck => deck.PartyList!.Count(static hero => hero.HeroId > 0)));
        Assert.Equal(3, Ask<GrandArenaPartyListResp>(new GrandArenaPartyListReq(), LogIn("second")).PartyList!.Count);
    }

    [Fact]
    public void Hidden_heroes_keep_their_limits_stand_in_a_deck_and_the_paid_ones_need_the_potion()
    {
        Assert.Equal(ResultCode.GrandArenaHiddenHeroMaxOver, Refused(new GrandArenaPartyHiddenSaveReq { HiddenHeroes = [.. heroes[..3]] }));
        Assert.Equal(ResultCode.GrandArenaHiddenHeroNotExists, Refused(new GrandArenaPartyHiddenSaveReq { HiddenHeroes = [0] }));
        var hide = new GrandArenaPartyHiddenSaveReq { HiddenHeroes = [heroes[0], heroes[4]], HiddenHeroesPaid = [heroes[1]] };
        Assert.Empty(Ask<GrandArenaPartyHiddenSaveResp>(hide).HiddenHeroesPaid!);

        Me.Grant(ArenaRules.HidingPotion, 1, Reason.None);
        Ask<ItemUseResp>(new ItemUseReq { ItemId = ArenaRules.HidingPotion, ItemCount = 1 });
        Ask<GrandArenaPartyHiddenSaveResp>(hide);
        Ask<GrandArenaPartySaveResp>(Decks([0], [1], [2]));
        Assert.Equal([heroes[0], heroes[1]], [.. Team.HiddenHeroes!, .. Team.HiddenHeroesPaid!]);
        Pass(Team.HiddenExpired - Realm.Now);
        Assert.Empty(Team.HiddenHeroesPaid!);
    }

    [Fact]
    public void A_match_must_agree_with_its_rounds_and_is_charged_counted_and_paid_once()
    {
        var (tickets, coins) = (Me.User.GrandArenaTicket, Me.User.GrandArenaCoin);
        var (token, theirs) = Begin();
        Assert.All<GrandArenaEndReq>([
            new() { GameToken = token, Complete = true, Round1 = true },
            new() { GameToken = token, Round1 = true, Round2 = true },
            new() { GameToken = token, Complete = true, Round1 = true, Round2 = true, Round3 = true },
            new() { GameToken = token, Round3 = true }], report => Assert.Equal(ResultCode.InvalidParameter, Refused(report)));
        var (first, again) = (Win(token), Win(token));
        Ask<GrandArenaResumeResp>(new GrandArenaResumeReq { GameToken = token });
        Restart();

        int score = ArenaRules.StartScore + ScoreRules.Change(ArenaRules.StartScore, theirs, won: true);
        Assert.Equal((score, score, score, 1), (first.GrandArenaScore, again.GrandArenaScore, Season.SeasonScore, Season.Wins));
        Assert.Equal((tickets - 1, coins + first.Rewards!.GrandArenaCoin), (Me.User.GrandArenaTicket, Me.User.GrandArenaCoin));
        Assert.Equal(Me.Id, Ask<GrandArenaRankingResp>(new GrandArenaRankingReq { RowCount = 100 }).RankingList![first.GrandArenaRank - 1].UserId);
        Assert.Single(Ask<GrandArenaGameLogResp>(new GrandArenaGameLogReq()).LogList!);
    }

    [Fact]
    public void Only_offered_opponents_are_fought_and_an_abandoned_match_is_lost()
    {
        Assert.Equal(ResultCode.GrandArenaNotFoundOpponent, Refused(new GrandArenaStartReq { OpponentId = Realm.Players.Samples[0].Id }));
        string token = Begin().Token;
        Begin();
        Assert.Equal(ResultCode.NotFoundKey, Refused(new GrandArenaResumeReq { GameToken = token }));
        Assert.Equal((0, 1, true), (Season.Wins, Season.Loses, Season.SeasonScore < ArenaRules.StartScore));
    }

    [Fact]
    public void A_week_closes_at_midnight_and_pays_once_even_after_weeks_without_a_server()
    {
        var end = Win(Begin().Token);
        Assert.Equal(Season.SeasonEndTime, Ask<ContentsStatusResp>(new ContentsStatusReq()).GrandArenaSeasonEnd);
        Pass(Season.SeasonEndTime - Realm.Now);
        Assert.Equal(ResultCode.GrandArenaSeasonOff, Refused(new GrandArenaMatchReq()));
        Assert.Equal(ResultCode.NotFoundGrandArenaSeasonReward, Refused(new GrandArenaSeasonRewardReq()));

        Pass(TimeSpan.FromDays(17));
        Restart();
        Assert.Equal((1, ArenaRules.StartScore, 0), ((int)Season.PrevSeasonReward, Season.SeasonScore, Season.Ranking));
        var paid = Ask<GrandArenaSeasonRewardResp>(new GrandArenaSeasonRewardReq());
        Assert.Equal((end.GrandArenaRank, end.GrandArenaScore), (paid.Rank, paid.Score));
        Assert.Equal(PrizeRules.Of(PvPContentsType.GrandArena, paid.Score, paid.Rank)!.WeeklyRewardNum1, paid.Rewards!.GrandArenaCoin);
        Assert.Equal(ResultCode.NotFoundGrandArenaSeasonReward, Refused(new GrandArenaSeasonRewardReq()));
    }

    private (string Token, long Score) Begin()
    {
        var opponent = Ask<GrandArenaMatchResp>(new GrandArenaMatchReq()).MatchingList![0];
        string token = Ask<GrandArenaStartResp>(new GrandArenaStartReq { OpponentId = opponent.UserId }).GameToken;
        Ask<EntryTicketUseResp>(new EntryTicketUseReq { GameToken = token });
        return (token, opponent.SeasonScore);
    }

    private GrandArenaEndResp Win(string token) => Ask<GrandArenaEndResp>(new GrandArenaEndReq { GameToken = token, Complete = true, Round1 = true, Round3 = true });

    private GrandArenaPartySaveReq Decks(int[] first, int[] second, int[] third) => new() { Deck1 = Deck(first), Deck2 = Deck(second), Deck3 = Deck(third) };

    private GrandAreanaPartySaveInfo Deck(int[] members)
    {
        var slots = PartyRules.EmptySlots();
        foreach (int member in members) PartyRules.Place(slots, heroes[member], UnitTable.GetData(Me.Hero(heroes[member])!.Unit).eBattleType);
        return new() { Heroes = slots };
    }
}
