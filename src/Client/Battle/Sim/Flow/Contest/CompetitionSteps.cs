/*
 * Fits the shared contest steps to a match between team A and its opponents, adding start places
 * and the handling of the result. The result takes one of two ways. With the new network server
 * the outcome is requested, and OnMultiplayResult then hands out rewards, counts the win or loss,
 * shows the result and leaves the room. Otherwise the local result is used and BattleSceneCloser
 * closes the battle.
 */
using BattleSystem.Component;
using BattleSystem.Events;
using BattleSystem.Servers;
using Qel;
using Qel.Helpers;
using Qel.Logics;
using Qel.Objects;
using Qel.Shared;

namespace BattleSystem.Actions.Game;

public class CompetitionPVPBattleSetUp : ContestSetUp
{
    /// <summary>
    /// Team A starts at position 0, the other team at 1. Players of one team share the start, and
    /// their own places are looked up in it by user id.
    /// </summary>
    protected override StartPosition? StartOf(BattlePlayer player) => Level.GetStartPosition(player.IsATeam ? 0 : 1);
}

public class CompetitionPVPBattleStart : ContestStart;

public class CompetitionPVPRoundReady : ContestRoundReady;

public class CompetitionPVPRoundStart : ContestRoundStart;

public class CompetitionPVPGroupStart : ContestGroupStart
{
    public override void OnLeave()
    {
        base.OnLeave();
        Qel.Flags.MultiplayGame.Instance.forceExit = false;
    }
}

/// <summary>A room tells its result when it is asked; in a party of the lobby, the leader reports it.</summary>
public class CompetitionPVPBattleResult : ContestResult
{
    public override bool OnEnter(object? data)
    {
        var result = (BattleGameResult)data!;
        QelDebug.Log("[[CompetitionPVPBattleResult]] <color=lime> OnEntered PvP Battle Result</color>");
        StopFight(result.win);
        if (Multiplay.NewNetworkServer)
        {
            // From here the server's answer decides. The local result has only served to settle
            // the actors.
            ClientCoroutine.Start(task => Multiplay.RequestMultiplayResult(task, OnMultiplayResult));
            UIManager.HideUI(eUIType.battle_mainUI);
            return true;
        }
        ((MultiplayBattleServer)GameServer.Instance!).endSend = true;
        TellRun(result.win, result.eLoseReason_ == LoseReason.GiveUp);
        BattleSceneCloser.instance!.MultiplayBattleClose(result.win);
        return true;
    }

    public static void OnMultiplayResult(MultiplayResultResp answer)
    {
        var pvp = CompetitionPvP.instance;
        var me = Level.GetMyInfo();
        bool win = HasWon(answer);
        pvp.ClearLog();
        // Before the medals are his, so that the room for them is known.
        if (BattleSceneCloser.instance != null) BattleSceneCloser.instance.MultiplayBattleEndResult(win, answer);
        if (answer.Rewards is not null) ItemHelper.ProcessRewards(answer.Rewards, true);
        // Without the player's own info HasWon is false and nothing is counted, but the result
        // still opens and the room is left.
        if (me is not null)
        {
            if (win) pvp.Won++;
            else pvp.Lost++;
            // Giving up counts only beside a loss; with a win the flag is ignored.
            TellRun(win, !win && answer.MultiplayResult is { GiveUp: true });
        }
        if (BattleSceneCloser.instance != null) ShowResult(win);
        LeaveRoom();
    }

    private static void TellRun(bool win, bool givenUp)
    {
        // The run is cancelled before it hears the result, so that OnBattleResult finds it already
        // stopped.
        if (givenUp && Flag.IsOn(eFlag.continuousBattle)) ContinuousBattle.instance.CancelAutoContinuousBattle(true);
        ContinuousBattle.instance.OnBattleResult(win);
    }
}
