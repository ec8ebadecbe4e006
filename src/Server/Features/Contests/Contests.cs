/*
 * Answers what players ask about both contests, from the ladder for scores and ranks and from
 * ContestLog for past games. The battle type in a request chooses the contest through Contest.Of,
 * which refuses unknown ones. PaySeason pays the last season's reward on request. The death
 * match's reward is also sent by mail, at login and when its record is opened.
 */
namespace Server.Features;

/// <summary>Records, rankings and logs of the competition and the death match.</summary>
internal sealed class Contests : Feature
{
    public static PvPGameSeasonRewardResp PaySeason(Player player, sbyte battleType)
    {
        var contest = Contest.Of(battleType);
        // The code passed along is the refusal that fits the contest when there is no reward to
        // pay.
        var (result, rewards) = contest.In(player.Realm).PayReward(player, contest.RewardReason,
            contest == Contest.DeathMatch ? ResultCode.NotFoundDeathMatchSeasonReward : ResultCode.NotFoundCompetitionPvpSeasonReward);
        return new() { BattleType = battleType, Rank = result.Rank, Rewards = rewards };
    }

    protected override void Open()
    {
        On<PvPGameRecordReq>(Record);
        On<PvPGameRankingReq>(Ranking);
        // Each game has a row for every seat, so the list shows the other players too, not just
        // the one who asks.
        On<PvPGameUserLogReq>(static (player, request) => new PvPGameUserLogResp
        {
            BattleType = request.BattleType, LogList = [.. Contest.Of(request.BattleType).GamesOf(player).SelectMany(static game => game.Players)],
        });
        // Looks only through the player's own log, so a game that has dropped out of it is refused
        // like one that never was.
        On<PvPGameHeroLogReq>(static (player, request) => new PvPGameHeroLogResp
        {
            BattleType = request.BattleType,
            LogList = Contest.Of(request.BattleType).GamesOf(player).Find(game => game.Number == request.BattleIdx)?.Heroes ?? throw Refuse(ResultCode.NotFoundKey),
        });
        When<LoggedIn>((player, _) => MailDeathMatchPrize(player));
    }

    private PvPGameRecordResp Record(Player player, PvPGameRecordReq request)
    {
        var contest = Contest.Of(request.BattleType);
        // Comes before the ladder is read, so that PrevSeasonReward below shows how things stand
        // after the mail.
        if (contest == Contest.DeathMatch) MailDeathMatchPrize(player);
        var ladder = contest.In(Realm);
        // Games are kept newest first, so the first one is the last played. Who has no game yet
        // gets no heroes, and the five places stay null.
        var (standing, before, last) = (ladder.Of(player.Id), ladder.LastResult(player.Id), contest.GamesOf(player).FirstOrDefault());
        var heroes = last?.HeroesOf(player.Id) ?? [];
        return new()
        {
            BattleType = contest.BattleType, ComPvPNum = ladder.Season.Number, ComPvPStart = ladder.Season.Start, ComPvPEnd = ladder.Season.End,
            Hero1 = heroes.ElementAtOrDefault(0), Hero2 = heroes.ElementAtOrDefault(1), Hero3 = heroes.ElementAtOrDefault(2),
            Hero4 = heroes.ElementAtOrDefault(3), Hero5 = heroes.ElementAtOrDefault(4),
            PguRecord = new()
            {
                UserId = player.Id, Score = standing.Score, SeasonScore = standing.Score, SeasonRank = ladder.RankOf(player.Id), SeasonExpTime = ladder.Season.End,
                Wins = standing.Won, Loses = standing.Lost, WinningStreak = standing.StraightWins, LosesStreak = standing.StraightLosses,
                PrevSeasonRank = before?.Rank ?? 0, PrevSeasonScore = before?.Score ?? 0, PrevSeasonReward = (sbyte)(ladder.RewardWaits(player.Id) ? 1 : 0),
            },
        };
    }

    private PvPGameRankingResp Ranking(Player player, PvPGameRankingReq request)
    {
        var contest = Contest.Of(request.BattleType);
        var ladder = contest.In(Realm);
        // The row goes in as a function, beside contest, rank and score, so that Listed decides
        // when the costlier part, party and power, is worked out.
        var page = ladder.Page(request.StartRanking, request.RowCount)
            .Select(ranked => ranked.Listed((contest, ladder.RankOf(ranked.Id), ladder.Of(ranked.Id).Score), () => RowOf(ranked)));
        return new() { BattleType = contest.BattleType, RankingList = [.. page] };

        PvPGameRankingInfo RowOf(Player ranked)
        {
            // Shows the party as it is set now, whereas Record shows the heroes of the last game.
            var (party, profile) = (ranked.PartyFor(contest.PartyType), ranked.Profile);
            var heroes = ranked.Members(party).ToBrief();
            return new()
            {
                Ranking = ladder.RankOf(ranked.Id), SeasonScore = ladder.Of(ranked.Id).Score, BattlePower = ranked.PowerOf(party),
                UserId = ranked.Id, NickName = profile.Nickname, Image = profile.Image, Level = profile.Level,
                Hero1 = heroes.ElementAtOrDefault(0), Hero2 = heroes.ElementAtOrDefault(1), Hero3 = heroes.ElementAtOrDefault(2),
                Hero4 = heroes.ElementAtOrDefault(3), Hero5 = heroes.ElementAtOrDefault(4),
            };
        }
    }

    /// <summary>No screen of the death match asks for its prize.</summary>
    private void MailDeathMatchPrize(Player player)
    {
        // Null means that no reward waits. Taking it also hands over the row from which the mail
        // is made.
        if (Contest.DeathMatch.In(Realm).TakeReward(player.Id) is not { } waiting) return;
        // Each reward travels in a mail of its own, so a row with two of them sends two.
        foreach (var (item, count) in PrizeRules.RewardsOf(waiting.Row)) player.SendMail(MailType.DeathMatchReward, new Prize(item, count));
    }
}
