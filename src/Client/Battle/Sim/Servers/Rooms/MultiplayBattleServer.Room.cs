using BattleSystem.Events;
using Qel;
using Qel.Logics;
using Qel.Scene;
using Qel.Shared;
using QelMessenger;
using QelNotify;
using ActionId = BattleSystem.Actions.Actor.IDs;
using IDs = BattleSystem.Events.IDs;
using Team = BattleSystem.BattleActor.Team;

namespace BattleSystem.Servers;

// The states of the room, and who drives whom as members go and come back.
public partial class MultiplayBattleServer
{
    private const int NoRoomText = Texts.RoomLost;

    /// <summary>Until the room has named the leader again. What was on its way when the link broke is lost.</summary>
    private bool wasCutOff;

    /// <summary>This member has loaded the battle.</summary>
    public void MultiplayGameReady()
    {
        if (!HasRoomStates)
        {
            ReportReadyToLobby();
            return;
        }
        QelDebug.Log("[[MultiplayBattleServer]] Multiplay Game Ready!!!");
        ClientCoroutine.Start(static task =>
            Multiplay.RequestMultiplayChangeState(
                task,
                MultiplayStateType.EnterComplated,
                static entered =>
                {
                    if (entered || !Net.MultiplayClient.RedirectPlay)
                        return;
                    Battle.ClearPlayerData();
                    Multiplay.CloseRoomLink();
                    ShowDisconnectedPopup(NoRoomText.zorSystemString());
                }
            )
        );
    }

    /// <summary>Goes out at once, since a program in the background may run no more frames.</summary>
    public void Sequence_ApplicationState(bool appBackground, bool battleImmortal, bool battleStopTime)
    {
        if (Battle.GetMyInfo() == null) return;
        tempSyncData.Clear();
        tempSyncData.IntParam1 = appBackground ? 1 : 0;
        tempSyncData.IntParam2 = battleStopTime ? 1 : 0;
        tempSyncData.IntParam3 = battleImmortal ? 1 : 0;
        tempSyncData.OwnerGuid = MultiplayBattleSync.FirstHeroOf(MyId);
        Net.MultiplayClient.Send(AllocSync(IDs.ApplicationState));
    }

    public static void ShowDisconnectedPopup(string text)
    {
        Net.SessionClient.Disconnect();
        QelRedirector.Stop(eRedirect.sessionClient);
        Utill.ShowAlert(ConnectionNotice.ErrorTitle, text, DisconnectedPopupClick);
    }

    public static void DisconnectedPopupClick()
    {
        QelRedirector.Play(eRedirect.sessionClient);
        SceneManager.instance!.ForceChangeScene(eScene.lobby);
    }

    public void OnMultiplayChangeRoomState(IMessenger message)
    {
        if (message is not MultiplayChangeRoomState change) return;
        switch (change.roomState)
        {
            case MultiplayRoomStateType.EnterComplated:
                Request(BattleGameReady.Pop());
                break;
            case MultiplayRoomStateType.Battle:
                var start = BattleGameGroupStart.Pop();
                start.local = true;
                Request(start);
                break;
            case MultiplayRoomStateType.Result:
                QelDebug.Log("[[MultiplayBattleServer]] Request state change Result Process---");
                var result = BattleGameResult.Pop();
                (result.local, result.win, result.eLoseReason_) = (true, false, LoseReason.None);
                Request(result);
                break;
            case MultiplayRoomStateType.Destroy:
                QelDebug.Log($"[[MultiplayBattleServer]] Before: {change.beforeState}");
                if (change.beforeState != MultiplayRoomStateType.Result) RoomExit.WithError(ResultCode.IllegalCondition);
                break;
        }
    }

    public void OnMultiplayChangeLeaderBroad(MultiplayChangeLeaderBroad change)
    {
        bool takesOver = !MasterServer || wasCutOff;
        (MasterServer, wasCutOff) = (change.SimulatorID == MyId, false);
        if (!MasterServer) return;
        Wake(static _ => true);
        foreach (var boss in Living.OfType<BattleActorForSeq>())
        {
            // Between two attacks a boss is still in the last one, and waits for a word that will never come.
            if (takesOver) boss.Sequence_DoAction(ActionId.BattleLogic);
            boss.Sequence_BattleActorCurrentPhase();
        }
    }

    public void OnMultiplayReconnected(IMessenger message)
    {
        MasterServer = Battle.SimulatorID == MyId;
        wasCutOff |= message is ServerReconnected { redirectType: eRedirect.multiplayClient };
        if (QelDebug.Tracing)
            QelDebug.LogError($"MultiplayBattleServer.<color=orange>OnMultiplayReconnected</color>() (RoomState: {Multiplay.RoomState})");
        if (Multiplay.RoomState != MultiplayRoomStateType.Battle) return;
        Wake(actor => MasterServer || actor.Agent.HP > 0 && !actor.IsTeam(Team.EnemyHero));
    }

    /// <summary>Only the fight itself waits for the room.</summary>
    private static Base StepByState(Base step)
    {
        if (step is not BattleGameGroupStart) return step;
        ClientCoroutine.Start(static task => Multiplay.RequestMultiplayChangeState(task, MultiplayStateType.Battle, null));
        return AllocGameIdleEvent();
    }

    private static void OnApplicationState(DeathMatchSyncInfo record)
    {
        if (BattleActorAgent.FindActor(record.OwnerGuid) is not { } hero || Battle.GetPlayerInfo(hero.Param.UserID) is not { } player)
            return;
        player.IsConnected = record.IntParam1 != 1;
        if (Battle.IsLeader && !player.IsConnected) Wake(actor => actor.Param.UserID == player.UserID && !actor.IsTeam(Team.Monster));
    }

    /// <summary>Lets units decide anew who wait for a record that will never come, be it at rest or after a decision.</summary>
    private static void Wake(Predicate<BattleActor> chosen)
    {
        foreach (var actor in Living.FindAll(chosen))
        {
            if (actor.Machine.Current is { Id: ActionId.Idle } or { Id: ActionId.BattleLogic, Complete: true })
                actor.Sequence_DoAction(ActionId.BattleLogic);
        }
    }
}
