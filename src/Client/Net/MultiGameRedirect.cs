/*
 * Logs the player into the room again over a link that MultiplayClient has already restored.
 * OnRedirectConnect makes one attempt per call: LogIn ties the context to the current session,
 * GameResume asks the server, and the outcome is broadcast as ServerReconnected. Failures add up
 * in reconnectCount across calls until the room is given up. Redirected turns true only when the
 * context has gone from connected to fully established, so the handle must be reported before the
 * login is confirmed.
 */
using System.Collections;
using Halvex;
using Qel.Logics;
using Qel.Scene;
using Qel.Shared;
using QelNotify;

/// <summary>Takes the player back into the room of a shared battle after a lost connection.</summary>
public sealed class MultiGameRedirect(MultiplayClientContext clientContext) : IRedirect
{
    private const int MaxReconnectCount = 5;
    private const double ResumeTime = 30;
    private const float Pause = 0.5f;

    /// <summary>
    /// Failed logins in a row. A success or OnRedirectPlay sets it back to 0.
    /// </summary>
    private int reconnectCount;

    public eRedirect RedirectType => eRedirect.multiGame;
    public bool Redirected => clientContext.IsConnected;
    public bool RedirectPlay { get; set; }

    public void OnRedirectPlay()
    {
        // Takes effect only if the context is in ConnectedEstablishing; from another state it
        // changes nothing.
        clientContext.OnFullyEstablished();
        this.LogRedirected();
        reconnectCount = 0;
    }

    public void OnRedirectDisconnect()
    {
        clientContext.OnDisconnect();
        this.LogRedirected();
    }

    public IEnumerator OnRedirectConnect()
    {
        // Without the link to the room there is nobody to ask.
        bool isLinkLost = QelRedirector.IsPlay(eRedirect.multiplayClient) && !QelRedirector.IsRedirected(eRedirect.multiplayClient);
        // With NewNetworkServer off, a lost link doesn't end the attempt here: LogIn must still
        // run, since it then fills the counter and so leads to giving up at once.
        if (Redirected || Multiplay.NewNetworkServer && isLinkLost) yield break;
        QelDebug.Log("<color=orange>MultiGameRedirect</color>.<color=lightblue>OnRedirectConnect</color>");
        QelRedirector.AddProcess();
        try
        {
            yield return LogIn();
        }
        finally
        {
            // In a finally block so that the process added above is also completed when LogIn
            // throws.
            QelRedirector.CompleteProcess();
        }
        (ServerReconnected.TempInstance.result, ServerReconnected.TempInstance.redirectType) = (Redirected, RedirectType);
        ServerReconnected.TempInstance.BroadCast();
        // A success has left the counter at 0, so this point is passed only after the fifth
        // failure in a row, or when LogIn has set the maximum itself.
        if (reconnectCount < MaxReconnectCount) yield break;
        MultiplayClient.GiveUpRoom(DisconnectedPopupClick);
        yield return new WaitForSecondsQelTime(Pause);
    }

    private IEnumerator LogIn()
    {
        int handle = NetDevice.instance!.MultiplayClient.Session?.Handle ?? 0;
        // A new handle takes the context through Connecting to ConnectedEstablishing. Without this
        // step OnFullyEstablished would find the wrong state, and Redirected would stay false
        // although the server had accepted the login.
        if (handle != 0) clientContext.OnConnected(handle);
        if (!Multiplay.NewNetworkServer)
        {
            reconnectCount = MaxReconnectCount;
            yield break;
        }
        bool complete = false;
        // A second process, beside the one of OnRedirectConnect; the callback completes it, so
        // GameResume has to call back on every outcome.
        QelRedirector.AddProcess();
        Coroutine.Start(GameResume, (bool resumed) =>
        {
            if (resumed) clientContext.OnFullyEstablished();
            this.LogRedirected();
            complete = true;
            QelRedirector.CompleteProcess();
        });
        while (!complete) yield return null;
        if (Redirected) reconnectCount = 0;
        else
        {
            reconnectCount++;
            yield return new WaitForSecondsQelTime(Pause);
        }
    }

    public static IEnumerator GameResume(Coroutine task, Action<bool> callback)
    {
        UIBlocking.On(false);
        var request = new MultiplayReLoginReq { UserId = Qel.Logics.User.MyId, PartyId = Qel.Logics.Battle.instance.PartyID };
        yield return task.WaitForResponse(request, new MultiplayReLoginResp(), ResumeTime);
        UIBlocking.Off();
        var answer = task.Result as MultiplayReLoginResp;
        if (answer is null) QelDebug.LogError("Server response timeout. Expected MultiplayReLoginResp");
        else if (!answer.Result) QelDebug.LogError($"MultiplayReLoginResp Failed : {answer.ResultCode}");
        else
        {
            if (answer.MultiplayInfo?.RoomInfo is { } room) TakeState(room.RoomState);
            // Goes out before the callback marks the login as done, hence the result false: this
            // broadcast delivers the MultiplayInfo, and the one in OnRedirectConnect tells the
            // outcome.
            var news = ServerReconnected.TempInstance;
            (news.result, news.redirectType, news.MultiplayInfo) = (false, eRedirect.multiGame, answer.MultiplayInfo);
            news.BroadCast();
            QelDebug.Log("MultiplayReLoginResp Success");
        }
        callback(answer is { Result: true });
    }

    public static void DisconnectedPopupClick()
    {
        // The link may still stand when only the login has failed, so it is closed before the
        // lobby is loaded.
        NetDevice.instance!.DisconnectMultiplay();
        SceneManager.instance!.ForceChangeScene(eScene.lobby);
    }

    private static void TakeState(byte state)
    {
        byte before = Multiplay.RoomState;
        // ChangeRoomState is called only for a real change, when the room has moved on while the
        // player was away.
        if (state == before) return;
        QelDebug.Log($"[[MultiGameRedirect]] Already Changed room state: {before} changed-> {state}");
        Multiplay.ChangeRoomState(state);
    }
}
