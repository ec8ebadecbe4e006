using System.Collections;
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;

namespace Qel.Logics;

/// <remarks>The pauses between the battles of a run, in which the player may stop it. Each is a task of the screen that starts
/// it.</remarks>
public partial class ContinuousBattle
{
    private const float TimeToReadToast = 0.85f;

    /// <summary>The panel of the battle screen, while there is one.</summary>
    public uContinuousBattle? ContinuousBattleUI { get; set; }

    public IEnumerator CoContinuousBattle(float seconds)
    {
        if (CheckCondition(ExitContinuousBattle)) yield break;
        yield return CountDown(seconds);
        if (CancelAutoContinuous) yield return LeaveCancelled();
        else NextBattle();
    }

    public IEnumerator CoPvPContinuousBattle(bool isWin, float seconds)
    {
        bool stops = CheckPvPContinuousBattle(isWin);
        if (stops) CancelAutoContinuousBattle(true);
        else yield return CountDown(seconds);
        HideBattleContinuousUI();
        if (stops) yield break;
        if (CancelAutoContinuous) TellStopped();
        else NextBattle();
    }

    public IEnumerator CoMazeContinuousBattle(bool isHeroDead, float seconds)
    {
        if (CheckMazeContinuousBattle(isHeroDead))
        {
            ContinuousBattleFlagOnOff(false);
            Maze.instance.EndBattle();
            ContentHelper.OnMazeDungeon();
            yield break;
        }
        yield return CountDown(seconds);
        if (CancelAutoContinuous) yield return LeaveCancelled();
        else uBattleEnd.OnRetryProcess();
    }

    /// <summary>Counts up, starts the battle when the time has come, and goes on counting while that is being found.</summary>
    public IEnumerator CoContinuousBattleLobby(float seconds, Action? callback)
    {
        CancelAutoContinuous = false;
        uBattleContinuousWait.ShowTime(0, true);
        for (float elapsed = 0; !CancelAutoContinuous;)
        {
            if (elapsed >= seconds && callback is { } start)
            {
                callback = null;
                start();
                continue;
            }
            elapsed = Advance(elapsed, QelTime.DeltaTime);
            yield return null;
        }
        HideBattleContinuousWaitUI();
        if (isShowSimplePopup_) TellStopped();
    }

    public IEnumerator CoPvPContinuousBattleLobby(float seconds, Action? callback)
    {
        if (CheckPvPContinuousBattle(true)) CancelAutoContinuousBattle(true);
        else yield return CoContinuousBattleLobby(seconds, callback);
    }

    public IEnumerator CoMazeContinuousBattleLobby(float seconds, Action? callback)
    {
        if (CheckMazeContinuousBattlelLobby())
        {
            ContinuousBattleFlagOnOff(false);
            yield break;
        }
        yield return CountDown(seconds);
        HideBattleContinuousUI();
        if (CancelAutoContinuous) TellStopped();
        else callback?.Invoke();
    }

    /// <summary>Leaves the battle scene; a defeat that the server must hear of is sent first.</summary>
    public void ExitContinuousBattle()
    {
        if (Content == DungeonType.Hero || !uBattleEnd.NeedGameEndProcess()) uBattleEnd.OnGotoLobbyScene(false);
        else uBattleEnd.OnBattleLose(static () => uBattleEnd.OnGotoLobbyScene(false));
    }

    public void HideBattleContinuousUI()
    {
        if (ContinuousBattleUI != null) ContinuousBattleUI.Hide();
    }

    public void HideBattleContinuousWaitUI() => uBattleContinuousWait.HideTime();

    /// <summary>A wish to stop that came before it is forgotten.</summary>
    private IEnumerator CountDown(float seconds)
    {
        CancelAutoContinuous = false;
        uBattleContinuousWait.ShowTime((int)seconds, false);
        while (seconds > 0 && !CancelAutoContinuous)
        {
            seconds = Advance(seconds, -QelTime.DeltaTime);
            yield return null;
        }
        HideBattleContinuousWaitUI();
    }

    /// <summary>Announces each whole second.</summary>
    private static float Advance(float time, float by)
    {
        if ((int)(time + by) != (int)time) BattleContinuousWaitTime.BroadCast((int)(time + by));
        return time + by;
    }

    private void NextBattle()
    {
        count_++;
        uBattleEnd.OnRetryProcess();
    }

    private IEnumerator LeaveCancelled()
    {
        TellStopped();
        yield return new WaitSeconds(TimeToReadToast);
        ExitContinuousBattle();
    }

    private static void TellStopped() =>
        uPopupSimple.ShowSimplePopup(Content == DungeonType.Infinity ? Texts.ClimbStopped : Texts.RunStopped);
}
