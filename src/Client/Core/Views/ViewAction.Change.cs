/*
 * Holds the steps of a change from one view to the next, which ViewSystem.CoChangeView drives in
 * order. ChangeViewProcess leaves the old view and runs OnEnter, ChangeViewEntered follows once
 * rendering is refreshed, and ChangeViewComplete comes last. The first view of a scene has nothing
 * to leave, so leave may be null.
 */
using System.Collections;
using Host;
using Qel.Helpers;
using Qel.Scene;
using QelNotify;

namespace Qel.View;

public abstract partial class ViewAction
{
    /// <summary>Leaves one view and enters the next.</summary>
    public static IEnumerator ChangeViewProcess(ViewAction? leave, ViewAction enter, bool isBack, object? data)
    {
        object? leaveData = null;
        if (leave is not null)
        {
            // Asked for before OnExit, while the view still has its state.
            leaveData = leave.GetDataOnLeave();
            // Must come before entered is set below: when a view is entered again, leave and enter
            // are the same object.
            ReportMove(leave, enter);
            yield return ExitReady(leave);
            ExitViewProcess(leave);
            yield return null;
        }
        QelDebug.Log($"Change View to <color=orange>{enter.GetType().Name}</color>");
        if (leave is { dontDestroyOnExit: false }) Destroy(leave);
        // Puts the old view on the way back and makes the reserved one current, so OnEnter already
        // sees the new current view.
        enter.viewSystem.OnStartEnterView(isBack, leaveData);
        enter.enterTime = TimeHelper.GetUtcNow();
        enter.entered = Clock.RealTime;
        yield return enter.OnEnter(data);
    }

    private static void ReportMove(ViewAction leave, ViewAction enter)
    {
        string from = leave.viewType.ToString(), to = enter.viewType.ToString();
        // Not by the server's clock, which the log-in sets.
        int stay = (int)(Clock.RealTime - leave.entered);
        // Whole seconds, cut off: entered at 30.5 and left at 95.8 gives 65.
        Logics.User.RequestUIMoveNoti(from, to, stay);
        QelDebug.Log($"View Change - Prev : {from}, Next : {to}, Time of stay : {stay}(s)");
    }

    public static IEnumerator ExitReady(ViewAction? leave)
    {
        if (leave is not null) yield return leave.OnExitReady();
    }

    public static void ExitViewProcess(ViewAction? leave)
    {
        if (leave is null) return;
        ExitMainView.OnExitMainView(leave.viewType);
        leave.OnExit();
    }

    public static IEnumerator ChangeViewEntered(ViewAction enter, object? data)
    {
        yield return enter.OnEntered(data);
    }

    public static void ChangeViewComplete(ViewAction viewAction)
    {
        ComplateViewChange();
        viewAction.OnComplete();
        EnterMainView.OnEnterMainView(viewAction.viewType);
    }

    public static void ComplateViewChange()
    {
        var manager = SceneManager.instance;
        if (manager == null || manager.current != eScene.lobby) return;
        LobbyNavigaionPoint.TempInstance.BroadCast();
        SwitchOnQuestProgress.TempInstance.BroadCast();
        Flag.Off(eFlag.chapter_entering);
    }

    public static void Destroy(ViewAction viewAction)
    {
        // OnDestroy goes first, while the view's scene and resources are still loaded.
        viewAction.OnDestroy();
        viewAction.UnloadSceneAsset();
        viewAction.qelResource.Unload();
        viewAction.viewCamera = null;
    }
}
