/*
 * Fills the duel window for the competition and the death match, and the statistics window for
 * both contests and the guild war. ShowContest reduces two kinds of answer to one pair of rewards
 * and own result, shows the rewards, and goes on to the score only if an own result exists. It
 * then writes score and rank back into the logic singletons. ShowContestStatistic reads the
 * finished Battle instead of the answer.
 */
using Qel.Logics;
using Qel.Objects;
using Qel.Shared;
using User = Qel.Logics.User;

// The competition and the death match. Their end comes from a room or from the lobby.
public partial class uBattleResult_PVP
{
    private static bool IsContest => Content is DungeonType.Competition or DungeonType.DeathMatch;

    private void ShowContest()
    {
        // A missing closer or another kind of answer ends in (null, null). A room's answer can
        // also lack the player's own line, so own may be null while rewards isn't.
        var (rewards, own) = (BattleSceneCloser.instance == null ? null : BattleSceneCloser.instance.EndResp) switch
        {
            MultiplayResultResp room => (room.Rewards, GetMultiplayUserResult(room)),
            MultiplayGameEndNoti party => (
                party.Rewards,
                new()
                {
                    Score = party.DeathMatchScore,
                    ScoreDelta = party.DeathMatchScoreDelta,
                    Ranking = party.DeathMatchRank,
                }
            ),
            _ => (null, null),
        };
        // With 5 coins the row shows 5 death match coins. With 0 coins or no rewards it falls back
        // to the knight medals, the default coin of SetRewards.
        if (rewards is { DeathMatchCoin: > 0 }) SetRewards(rewards, rewards.DeathMatchCoin, ItemCode.DeathMatchCoin);
        else SetRewards(rewards, CompetitionPvP.instance.GainKnightMedalCount);
        if (own is null) return;
        ShowScore(own.Score, own.ScoreDelta);
        if (Content == DungeonType.Competition)
            (CompetitionPvP.instance.CompetitionScore, CompetitionPvP.instance.CompetitionRank) = (own.Score, own.Ranking);
        else
            (DeathMatch.instance.DeathMatchScore, DeathMatch.instance.DeathMatchRank) = (own.Score, own.Ranking);
    }

    /// <summary>
    /// A null at any link of the chain, the answer included, logs an error and returns null, so
    /// callers have to check.
    /// </summary>
    private static MultiplayUserResult? GetMultiplayUserResult(MultiplayResultResp? answer)
    {
        var own = answer?.MultiplayResult?.UserGameResults?.Find(static line => line.UserId == User.MyId);
        if (own is null) QelDebug.LogError($"Cannot find user's game result (UserID: {User.MyId})");
        return own;
    }

    private void ShowScore(int score, int change)
    {
        score_.SetActive(true);
        ContestTexts.ShowGrade(Icon, myTier_, ContestRules.GradeOf(Qel.Helpers.ContentHelper.GetPvpType(Content), score), score);
        string points = ContestTexts.Points(score);
        pvpScore_.text =
            $"{ContestTexts.ScoreText.zorSystemString()} {(Content == DungeonType.Competition ? $"<color=#F5CE65>{points}</color>" : points)}";
        // A change of 0 gets a plus too, but ShowChange hides it.
        ShowChange(change, $"({(change < 0 ? "" : "+")}{ContestTexts.Points(change)})");
    }

    private static void ShowContestStatistic(uBattleStatistic_Dual window)
    {
        var battle = Qel.Logics.Battle.instance;
        // Takes the last of the enemy team. An empty team doesn't match, and the window then gets
        // no data.
        if (battle.GetMyInfo() is not { } me || battle.GetEnemyTeamInfo() is not [.., var other]) return;
        if (Content != DungeonType.DeathMatch)
            window.Init_Competition(me.UserProfile, other.UserProfile, RecordsOf(me), RecordsOf(other));
        else
            window.Init_DeathMatch(
                battle.Players,
                [.. battle.Players.SelectMany(RecordsOf)],
                me.IsATeam ? BattleSceneCloser.TeamA : BattleSceneCloser.TeamB
            );

        static List<BattleStatistic> RecordsOf(BattlePlayer player) => StatisticWindow.RecordsOf(player.HeroIds);
    }
}
