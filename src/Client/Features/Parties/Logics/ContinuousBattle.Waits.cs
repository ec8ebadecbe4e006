using System.Collections;
using Host;
using Qel.Events.Run;
using Qel.Shared;
using QelNotify;

namespace Qel.Logics;

/// <remarks>The pauses between the battles of a run, in which the player may stop it. Each is a task of the screen that starts
/// it.</remarks>
public partial class ContinuousBattle
{
    private const float TimeToReadToast = 0.85f;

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
            MazeRunEnds.TempInstance.BroadCast();
            yield break;
        }
        yield return CountDown(seconds);
        if (CancelAutoContinuous) yield return LeaveCancelled();
        else if (Flag.IsOn(eFlag.continuousBattle)) RunGoesOn.TempInstance.BroadCast();
    }

    /// <summary>Counts up, starts the battle when the time has come, and goes on counting while that is being found.</summary>
    public IEnumerator CoContinuousBattleLobby(float seconds, Action? callback)
    {
        CancelAutoContinuous = false;
        RunPauses.Tell(0, true);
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
        // A ranked run is over as soon as it is stopped. A climb would go on with the next floor that the player enters by himself.
        if (Content == DungeonType.Infinity) ContinuousBattleFlagOnOff(false);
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

    /// <summary>Leaves the battle scene.</summary>
    public void ExitContinuousBattle() => RunEnds.TempInstance.BroadCast();

    public void HideBattleContinuousUI() => RunBattleOver.TempInstance.BroadCast();

    public void HideBattleContinuousWaitUI() => RunPauseOver.TempInstance.BroadCast();

    /// <summary>A wish to stop that came before it is forgotten. Ends at once when the player leaves.</summary>
    private IEnumerator CountDown(float seconds)
    {
        CancelAutoContinuous = false;
        RunPauses.Tell((int)seconds, false);
        while (seconds > 0 && !CancelAutoContinuous && Flag.IsOn(eFlag.continuousBattle))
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

    /// <summary>Unless the player has left the run meanwhile.</summary>
    public void NextBattle()
    {
        if (!Flag.IsOn(eFlag.continuousBattle)) return;
        count_++;
        RunGoesOn.TempInstance.BroadCast();
    }

    private IEnumerator LeaveCancelled()
    {
        TellStopped();
        yield return new WaitSeconds(TimeToReadToast);
        ExitContinuousBattle();
    }

    private static void TellStopped() =>
        Dialog.Note(Content == DungeonType.Infinity ? Texts.ClimbStopped : Texts.RunStopped);
}
