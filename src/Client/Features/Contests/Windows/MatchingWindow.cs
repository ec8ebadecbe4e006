using System.Collections;
using System.Numerics;
using Host;
using Qel.Helpers;
using QelNotify;
using static Kit;

/// <summary>A window in which the player waits for others. It hides the top bar, counts the time and lets a mark turn.</summary>
public abstract class MatchingWindow : UIBase
{
    private uUserBaseInfo.eInfoType prevFlag;
    private StepTask? waiting;

    protected MatchingWindow() => layer_ = eUILayer.layer_popup;

    /// <summary>Nobody has been found yet.</summary>
    protected abstract bool IsSearching { get; }

    /// <summary>Registers the player with the server.</summary>
    protected abstract void Search();

    public override void OnShowUI()
    {
        base.OnShowUI();
        if (UIManager.GetUI<uUserBaseInfo>(eUIType.lobby_Userinfo) is { } bar) prevFlag = bar.ShowFlag;
        uUserBaseInfo.Change(uUserBaseInfo.eInfoType.None);
        Listen<ServerReconnected>(OnServerReconnected);
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        StopAllTasks();
        uUserBaseInfo.Change(prevFlag);
        base.OnHideUI();
    }

    /// <summary>The search must not be left behind by accident.</summary>
    public override eUIBackProcess OnProcessBackButton() => eUIBackProcess.done;

    protected static Box Searching(out Transform mark, out QelText time) =>
        Column(Picture("hourglass", 64).As(out mark), Heading(out time), Note("MatchingWindow.searching")).Center();

    protected void StartWaiting(Transform mark, QelText time)
    {
        StopWaiting();
        waiting = StartTask(CoWait(mark, time));
    }

    protected void StopWaiting() => StopTask(waiting);

    protected virtual void OnSecondWaited() { }

    /// <summary>The server forgets who was cut off.</summary>
    private void OnServerReconnected(ServerReconnected news)
    {
        if (news is { result: true, redirectType: eRedirect.authNetwork } && IsSearching) Search();
    }

    private IEnumerator CoWait(Transform mark, QelText time)
    {
        for (var waited = TimeSpan.Zero; ;)
        {
            time.text = TimeHelper.GetClockText(waited);
            for (int second = waited.Seconds; waited.Seconds == second; waited += TimeSpan.FromSeconds(Clock.Delta))
            {
                mark.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -MathF.Tau * waited.Milliseconds / 1000);
                yield return null;
            }
            OnSecondWaited();
        }
    }
}
