/*
 * Ends a raid by one of three ways out. With the new network server the outcome is asked of the
 * room and OnMultiplayResult finishes the job when the answer comes; a player who gives up gets a
 * loss at once without asking; without that server OldExit closes the battle. The fight is halted
 * before the way is chosen, so units stand still while an answer is awaited. The link to the room
 * and the party are dropped last.
 */
using BattleSystem.Events;
using BattleSystem.Servers;
using Qel;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using Figure = BattleStatistic.Type;

namespace BattleSystem.Actions.Game;

/// <summary>Stops a raid, learns from the room how it has ended, and leaves the room.</summary>
public class RaidBattleResult : BossRaidResult
{
    private const int MailedText = 60191050;

    private static BattleSceneCloser Closer => BattleSceneCloser.instance!;

    /// <summary>
    /// The data must be a BattleGameResult. Its win flag counts only on the old way out; otherwise
    /// the room decides.
    /// </summary>
    public override bool OnEnter(object? data)
    {
        var result = (BattleGameResult)data!;
        StopFight();
        UIManager.CloseUI(eUIType.battle_Pause);
        GuildRaid.instance.UnBindGuildRaidEvent();
        if (GameServer.Instance is MultiplayBattleServer server) server.endSend = true;
        Raid.instance.OnRaidGameResult();
        GuildRaid.instance.OnRaidGameResult();
        if (!Multiplay.NewNetworkServer)
        {
            OldExit(result.eLoseReason_, result.win);
            return true;
        }
        if (result.eLoseReason_ == LoseReason.GiveUp) GiveUpProcess();
        else ClientCoroutine.Start(task => Multiplay.RequestMultiplayResult(task, OnMultiplayResult));
        UIManager.HideUI(eUIType.battle_mainUI);
        return true;
    }

    /// <summary>
    /// Rewards are taken in first, whoever has won, since they are already granted in the answer.
    /// </summary>
    public void OnMultiplayResult(MultiplayResultResp resp)
    {
        QelDebug.Log("[[RaidBattleResult]] On Receive Multiplay Result");
        if (resp.Rewards != null) ItemHelper.ProcessRewards(resp.Rewards, true);
        else QelDebug.Log("[[RaidBattleResult]] Reward is NULLL");
        if (resp.MultiplayResult == null) QelDebug.LogError("[[RaidBattleResult]] Not found MultiplayResult -> Check Object");
        // A win needs both the player's own info in the level and team A as winner, so an answer
        // without a result counts as a loss.
        bool win = Level.GetMyInfo() != null && resp.MultiplayResult?.WinsTeam == BattleSceneCloser.TeamA;
        if (!win) Level.ClearRewards();
        else if (!RaidEnd.IsMailed(resp.Rewards)) RaidEnd.NoteClear();
        else
        {
            // The mail may have told of the win already.
            Dungeon.RequestDungeonRecords();
            Dialog.Note(MailedText);
        }

        // The answer may come after this battle has been replaced. Rewards and records are still
        // booked then, but no units or windows are touched; the exit below is requested either
        // way.
        if (BattleGame.Instance == Game)
        {
            StopAllAgents(win);
            Closer.MultiplayBattleClose(win);
            BattleHeroManager.instance!.OnBattleEnd(win);
            Closer.MultiplayBattleEndResult(win, resp);
            BattleRewardsSave.instance.SetMultiplayGameRewardInfos(resp.GameRewardList);
            resp.MultiplayResult?.HeroBattleRecords?.ForEach(TakeFigures);
            RaidEnd.ShowResult(win, resp.Rewards);
        }
        // The link is closed only in the callback, because the request to exit still needs it.
        ClientCoroutine.Start(static task => Multiplay.RequestMultiplayChangeState(task, MultiplayStateType.Exit, static _ =>
        {
            QelDebug.Log("[[RaidBattleResult]] Close Multiplay");
            StopRedirects();
        }));
    }

    /// <summary>
    /// Puts the room's figures in place of those counted locally, so that the result window shows
    /// the same numbers to all. Entries with hero id 0 are skipped.
    /// </summary>
    private static void TakeFigures(MultiplayStatisticData hero)
    {
        if (hero.HeroId == 0) return;
        if (BattleObjectEventManager.instance!.GetStatistic(hero.HeroId) is { } figures)
            (figures[Figure.GivenDamage], figures[Figure.Damaged], figures[Figure.Heal]) = (hero.Attack, hero.Damage, hero.Healing);
        else QelDebug.LogError($"Cannot find hero in statistic (HeroId: {hero.HeroId})");
    }

    // The raid's own result is all there is to show: a stage's would report a game that the lobby doesn't know.
    private void GiveUpProcess()
    {
        // Follows the steps of OnMultiplayResult for a loss, with an empty answer and no reward
        // list, and drops the link directly instead of asking to exit first.
        StopAllAgents(win: false);
        Level.ClearRewards();
        Closer.LoseReason = LoseReason.GiveUp;
        BattleHeroManager.instance!.OnBattleEnd(false);
        Closer.MultiplayBattleEndResult(false, new MultiplayResultResp());
        BattleRewardsSave.instance.SetMultiplayGameRewardInfos(null);
        RaidEnd.ShowResult(false, new());
        StopRedirects();
        QelDebug.Log("[[RaidBattleResult]] Start Exit State");
    }

    /// <summary>
    /// Unless an exit is forced, the scene closer does it all. A forced exit logs off, and whether
    /// or not an answer came it disconnects, leaves the party and clears the rewards; an answer
    /// brings up the result as a loss, and silence leads out with an error.
    /// </summary>
    private static void OldExit(LoseReason reason, bool win)
    {
        if (!Qel.Flags.MultiplayGame.Instance.forceExit)
        {
            Closer.BattleClose(win, reason);
            QelDebug.Log($"@@@@@@@@@@@@@@@@@ {(Content == DungeonType.Guild_Raid ? "Guild" : "")}RaidBattleResult");
            return;
        }
        ClientCoroutine.Start(static task => ProtocolLobby.RequestMultiplayLogoff(task, static answered =>
        {
            NetDevice.instance!.DisconnectMultiplay();
            if (answered) RaidEnd.ShowResult(false, null);
            RaidEnd.LeaveParty();
            Level.ClearRewards();
            if (answered) return;
            QelDebug.LogError("[[RaidBattleResult]] Response Time out GOTO lobby");
            RoomExit.WithError(1);
        }));
    }

    // All were halted when the result began; now it is known how they feel about it.
    private void StopAllAgents(bool win)
    {
        foreach (var hero in LivingAllies) hero.Sequence_BattleActorResult(win);
    }

    private static void StopRedirects()
    {
        Multiplay.CloseRoomLink();
        Raid.instance.ClearUserParty();
    }
}
