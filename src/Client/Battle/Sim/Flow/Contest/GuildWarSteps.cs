/*
 * Adapts the contest to a guild war, borrowing start places and the fight from the competition and
 * adding the war's own bookkeeping. Set-up takes off one attack; the result is requested from the
 * server, and on a win the score is added to the guild's before the room is left and the war's
 * state fetched again.
 */
using System.Collections;
using BattleSystem.Events;
using Qel;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;

namespace BattleSystem.Actions.Game;

public class GuildWarBattleSetUp : CompetitionPVPBattleSetUp
{
    protected override IEnumerator CoSetup()
    {
        yield return base.CoSetup();
        // Counted after the whole set-up has run, so loading that breaks off earlier leaves the
        // number alone. Nothing happens without own info.
        GuildWar.Myinfo?.attackCount -= 1;
    }
}

public class GuildWarBattleReady : MultiplayBattleReady;

public class GuildWarBattleStart : ContestStart;

public class GuildWarRoundReady : ContestRoundReady;

public class GuildWarRoundStart : ContestRoundStart;

public class GuildWarGroupStart : CompetitionPVPGroupStart;

public class GuildWarBattleResult : ContestResult
{
    public override bool OnEnter(object? data)
    {
        StopFight(((BattleGameResult)data!).win);
        ClientCoroutine.Start(task => Multiplay.RequestMultiplayResult(task, OnMultiplayResult));
        UIManager.HideUI(eUIType.battle_mainUI);
        return true;
    }

    public static void OnMultiplayResult(MultiplayResultResp resp)
    {
        bool win = HasWon(resp);
        if (resp.Rewards is not null) ItemHelper.ProcessRewards(resp.Rewards, true);
        // A missing result or no line for this user counts as 0 taken.
        if (win) Book(resp.MultiplayResult?.UserGameResults?.Find(static line => line.UserId == Qel.Logics.User.MyId)?.AvgTeamScoreA ?? 0);
        if (BattleSceneCloser.instance != null)
        {
            BattleSceneCloser.instance.MultiplayBattleEndResult(win, resp);
            ShowResult(win);
        }
        LeaveRoom();
        GuildWar.RefreshGuildWarState(static _ => GuildWar.GetAllDefenceParties(null));
    }

    private static void Book(int taken)
    {
        if (GuildWar.Target is not { } beaten) return;
        GuildWar.GetSpotStatus(false, beaten.Castle, out int held, out _);
        // The spot counts as destroyed if something was taken and it covers what was held: 30 of
        // 30 does, 20 of 30 does not, and 0 of 0 does not either.
        GuildWar.MyGuildCurrentScore += GuildWar.CalcInsigniaScore(
            beaten.insigniaType,
            taken,
            beaten.Castle,
            isDestory: taken > 0 && held <= taken
        );
    }
}
