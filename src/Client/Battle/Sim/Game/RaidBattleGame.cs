/*
 * Runs a raid whose end can reach this player in two ways: as an event from the server, or as a
 * result forced on the local machine when he leaves. Leaving asks the room first and listens for
 * its notice at the same time, so the answer and the notice may come in either order. Both paths
 * check for the result step, which keeps the second from ending the battle again. Going to the
 * background is reported to the battle server and the room instead of opening a pause window.
 */
using BattleSystem.Actions.Game;
using BattleSystem.Events;
using BattleSystem.Servers;
using Qel;
using Qel.Logics;
using Qel.Shared;
using QelMessenger;
using QelNotify;

namespace BattleSystem;

/// <summary>Up to three players against one boss, in a room. It can't be paused, and only the room ends it.</summary>
public class RaidBattleGame : StageBattleGame
{
    public override void OnEnter()
    {
        SetSteps(new RaidBattleSetUp(), new RaidBattleReady(), new RaidBattleStart(), new RaidGroupStart(), new RaidBattleResult());
        QelTouchComponent.ShowDpad(true);
    }

    /// <summary>
    /// The listener is removed here too, because the battle can end while a request to leave is
    /// still open; otherwise it would keep calling into this game.
    /// </summary>
    public override void OnExit()
    {
        MultiplayChangeState.UnRegist(OnMultiplayChangeState);
        Raid.instance.ClearUserParty();
        GuildRaid.instance.ClearUserParty();
        QelTouchComponent.ShowDpad(false);
    }

    public override void Restart()
    {
        Pool.PoolAgent.Clear(Pool.PoolItem.Type.Effect);
        QelDebug.LogError("Call Restart in RaidBattleGame_Test");
    }

    public override bool GoesOnInPause => true;
    public override void OnPauseGame() { }
    public override void OnResumeGame() { }

    private const int CannotLeaveText = 60140004;

    public override void OnGiveUpGame()
    {
        // Without that server nobody has to agree, so the player leaves at once.
        if (!Multiplay.NewNetworkServer)
        {
            GiveUp();
            return;
        }
        // Registered before the request goes out, so that a notice arriving ahead of the answer
        // isn't missed.
        MultiplayChangeState.Regist(OnMultiplayChangeState);
        ClientCoroutine.Start(task => Multiplay.RequestMultiplayChangeState(task, MultiplayStateType.Exit, left =>
        {
            // The answer comes later, and another battle may be running by then or none at all.
            if (Instance != this) return;
            if (left)
            {
                GiveUp();
                return;
            }
            MultiplayChangeState.UnRegist(OnMultiplayChangeState);
            Dialog.Note(CannotLeaveText);
        }));
    }

    public void OnMultiplayChangeState(IMessenger message)
    {
        // The notice lists several members; it counts here when it shows this player himself as
        // gone.
        if (message is not MultiplayChangeState { userMultiplayState: { } states }) return;
        if (!states.Exists(static member => member.UserId == Qel.Logics.User.MyId && member.MultiplayState == MultiplayStateType.Exit))
            return;
        MultiplayChangeState.UnRegist(OnMultiplayChangeState);
        if (!IsBattleResultAction) Sequence_BattleGameResult(false, LoseReason.GiveUp);
    }

    protected override void OnPaused(bool paused)
    {
        if (Instance != this || IsBattleResultAction) return;
        (GameServer.Instance as MultiplayBattleServer)?.Sequence_ApplicationState(paused, battleImmortal: false, battleStopTime: false);
        ClientCoroutine.Start(
            Multiplay.RequestMultiplayChangeAppState,
            paused ? MultiplayAppStateType.BackGround : MultiplayAppStateType.ForGround
        );
    }

    private void GiveUp()
    {
        // Set even when the result is already showing, since the return below skips just the step
        // change.
        Qel.Flags.MultiplayGame.Instance.forceExit = true;
        if (IsBattleResultAction) return;
        var result = BattleGameResult.Pop();
        result.local = true;
        result.force = true;
        result.win = false;
        result.eLoseReason_ = LoseReason.GiveUp;
        // Goes straight to the machine without a post to the server, so the event is released here
        // once the step has taken it.
        Machine.ImmediatelyForceAction(Actions.Game.IDs.Result, result);
        result.Destroy();
    }
}
