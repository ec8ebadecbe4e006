using BattleSystem.Actions.Game;
using BattleSystem.Events;
using Halvex;
using Qel;
using Qel.Logics;
using Qel.Shared;
using QelMessenger;
using QelNotify;
using IDs = BattleSystem.Events.IDs;
using Team = BattleSystem.BattleActor.Team;

namespace BattleSystem.Servers;

// A room without states: the lobby gathers the members and tells the end, and in between they meet at barriers.
public partial class MultiplayBattleServer
{
    private const int BarrierFailedText = 2031;

    public virtual MultiplayGameBarrier AllocBarrier(IDs id) => new() { Type = (sbyte)id, UserId = MyId, PartyId = Battle.PartyID };

    /// <summary>Whoever decides the step meets the others first; the fight itself waits for everybody.</summary>
    private Base StepByBarrier(Base step, bool decides)
    {
        if (!decides && step is not BattleGameGroupStart) return step;
        AllocBarrier(step.Id).Post();
        return AllocGameIdleEvent();
    }

    public virtual void OnMultiplayGameReadyComplete(MultiplayGameReadyComplete room)
    {
        QelDebug.Log("[[MultiplayBattleServer]] On Mulitplay Game Ready Complete Recv-!!!!");
        if (HasRoomStates || Net.MultiplayClient.Connected) return;
        if (!room.FoundGameServer)
        {
            ShowDisconnectedPopup(NoRoomText.zorSystemString());
            return;
        }
        Net.StartUpMultiplay(room.PartyId, room.ServerIP, room.ServerPort, static () =>
        {
            QelRedirector.Play(eRedirect.multiplayClient);
            QelRedirector.Play(eRedirect.multiGame);
            new MultiplayGameLogonReq { UserId = MyId, PartyId = Battle.PartyID }.Post();
        });
    }

    public virtual void OnMultiplayGameLogonAck(MultiplayGameLogonAck answer)
    {
        if (answer.Result)
        {
            Request(BattleGameReady.Pop());
            return;
        }
        Shared.forceExit = true;
        ShowDisconnectedPopup(NoRoomText.zorSystemString());
        QelDebug.Log("#NRL@KN#RLK@#NR");
    }

    public virtual void OnMultiplayGameBarrierComplete(MultiplayGameBarrierComplete barrier)
    {
        if (barrier.UserId != 0 && barrier.UserId != MyId) return;
        if (!barrier.Result)
        {
            ShowDisconnectedPopup(BarrierFailedText.zorLoginString());
            return;
        }
        Base? step = (IDs)(byte)barrier.Type switch
        {
            IDs.BattleGameReady => BattleGameReady.Pop(),
            IDs.BattleGameStart => BattleGameStart.Pop(),
            IDs.BattleGameGroupStart => BattleGameGroupStart.Pop(),
            IDs.BattleGameStartReady => BattleGameStartReady.Pop(),
            _ => null,
        };
        if (step is BattleGameReady && barrier.UserId != 0) localMonsterSpawn = true;
        if (step != null) Request(AtOnce(step));
    }

    public void OnUserPartyLeaderChange(UserPartyLeaderChange change)
    {
        Battle.LeaderID = change.LeaderId;
        MasterServer = Battle.IsLeader;
        if (!MasterServer) return;
        Wake(static actor => !actor.IsTeam(Team.Monster));
        // The last leader has left before his report was answered.
        if (endSend) BattleSceneCloser.instance!.BattleReEndSend();
    }

    public static void OnUserPartyLeave(UserPartyLeave leave)
    {
        if (Battle.GetPlayerInfo(leave.UserId) is { } player) player.IsConnected = false;
        else QelDebug.LogError($"OnUserPartyLeave - player is null (user id: {leave.UserId})");
    }

    public void OnMultiplayGameEndNoti(MultiplayGameEndNoti end)
    {
        endSend = false;
        var (won, lost) = end.IsWinner ? (1, 0) : (0, 1);
        if (BattleMode.Type == DungeonType.DeathMatch)
        {
            DeathMatch.instance.Won += won;
            DeathMatch.instance.Lost += lost;
        }
        else if (BattleMode.Type == DungeonType.Competition)
        {
            CompetitionPvP.instance.ClearLog();
            CompetitionPvP.instance.Won += won;
            CompetitionPvP.instance.Lost += lost;
        }
        BattleSceneCloser.instance!.MultiplayBattleEndResult(end);
        // It has counted the medals that the player had room for.
        Qel.Helpers.ItemHelper.ProcessRewards(end.Rewards, true);
    }

    /// <summary>The end of a raid.</summary>
    public virtual void OnMultiplayGameEnd(MultiplayGameEnd end)
    {
        endSend = false;
        foreach (var hero in end.GuildRaidConribHeroes ?? [])
        {
            if (hero.BossHpSubTotal < 1 || BattleObjectEventManager.instance!.GetStatistic(hero.HeroId) is not { } figures) continue;
            QelDebug.Log(
                $"  hero.HeroId {hero.HeroId} statistic[BattleStatistic.Type.GivenDamage]  : {figures[BattleStatistic.Type.GivenDamage]}"
                    + $"      hero.BossHpSubTotal   {hero.BossHpSubTotal}  "
            );
            figures[BattleStatistic.Type.GivenDamage] = hero.BossHpSubTotal;
        }
        ClientCoroutine.Start(task => ProtocolLobby.RequestMultiplayLogoff(task, _ =>
        {
            Net.DisconnectMultiplay();
            Battle.SetRewards(end.Rewards, null, 0);
            if (end.Complete) BattleRewardsSave.instance.SetMultiplayGameRewardInfos(end.GameRewardList);
            RaidEnd.ShowResult(end.Complete, end.Rewards);
            if (end.Complete) RaidEnd.NoteClear();
            else RaidEnd.LeaveParty();
        }));
    }

    /// <summary>Such a room takes nobody back, so the battle stops here when its link was lost.</summary>
    public void OnSessionServerReconnected(IMessenger message)
    {
        if (HasRoomStates || message is not ServerReconnected news) return;
        if (news is { result: true, redirectType: eRedirect.sessionClient } && Battle.IsLeader) Battle.LeaderID = 0;
        if (news.redirectType != eRedirect.multiGame || BattleGame.Instance == null) return;
        BattleGame.Instance.SkillSystem.OnRoundEnd();
        if (QelTime.instance != null) QelTime.instance.StopStageTime();
        BattleMonsterManager.instance!.StopDelaySpawnMonsters();
        UIManager.CloseUI(eUIType.common_Chat);
        Flag.On(eFlag.battle_end);
        BattleScreens.ShowInGameUI(false);
        RaidEnd.LeaveParty();
        Battle.ClearRewards();
        foreach (var actor in BattleGame.Instance.BattleActorAgent.Actors.Values)
        {
            DungeonBattleResult.TellBossDamage(actor);
            BossRaidResult.Halt(actor);
        }
    }

    private static void ReportReadyToLobby() =>
        new Qel.Shared.MultiplayGameReady
        {
            UserId = MyId,
            PartyId = Battle.PartyID,
            GameToken = Battle.GameToken,
        }.Post();

    private void BindPartyPath()
    {
        Bind<MultiplayGameReadyComplete>(OnMultiplayGameReadyComplete);
        Bind<MultiplayGameLogonAck>(OnMultiplayGameLogonAck);
        Bind<MultiplayGameBarrierComplete>(OnMultiplayGameBarrierComplete);
        Bind<UserPartyLeaderChange>(OnUserPartyLeaderChange);
        Bind<UserPartyLeave>(OnUserPartyLeave);
        Bind<MultiplayGameEndNoti>(OnMultiplayGameEndNoti);
        Bind<MultiplayGameEnd>(OnMultiplayGameEnd);
    }
}
