/*
 * Connects to the lobby server at start-up and again after a loss. StartUp makes the first attempt
 * and OnRedirectConnect the later ones through TryAgain, counting failures until the player is
 * asked to restart or quit. Both begin with TryConnect and then watch connectionTr, which
 * OnSessionConnected moves from pending to complete, whether the attempt succeeded or failed.
 * Whoever waited puts it back to none, which allows the next attempt.
 */
using System.Collections;
using Host;
using Qel;
using Qel.Scene;

/// <summary>How the link to the lobby server is made, and made again after it was lost.</summary>
public partial class SessionClient : IRedirect
{
    /// <summary>
    /// Failures 1 to 5 in a row end quietly and the sixth opens the dialog, unless a room is being
    /// played.
    /// </summary>
    private const int MaxReconnectCount = 6;
    private const float StartUpTime = 15.5f;
    private const float GatewayRefreshTime = 5, ReconnectTime = 10, RetryTime = 3;

    private int reconnectCount;
    private float lostTime;
    private CoroutineSystem.Runner? gatewayRefresh;

    public eRedirect RedirectType => eRedirect.sessionClient;
    public bool Redirected => Connected;
    public bool RedirectPlay { get; set; }

    public void OnRedirectPlay()
    {
        // A pending attempt is left alone, as its waiting coroutine still needs the outcome.
        if (connectionTr != eTransaction.pending) connectionTr = eTransaction.none;
    }

    public void OnRedirectDisconnect() => Disconnect();

    /// <summary>The first connection. Whoever runs it looks afterwards whether the link is there.</summary>
    public IEnumerator StartUp(ServerConnectionInfo info)
    {
        (RemoteHost, RemotePort) = (info.ServerAddress, info.ServerPort);
        // Another attempt is still being waited for; a second would share its connectionTr and
        // spoil its result.
        if (connectionTr != eTransaction.none) yield break;
        try
        {
            TryConnect();
            // Complete also stands for a refusal, so leaving the loop doesn't prove there is a
            // link.
            for (float end = Clock.Time + StartUpTime; connectionTr != eTransaction.complete && Clock.Time < end;) yield return null;
        }
        finally
        {
            connectionTr = eTransaction.none;
        }
    }

    public IEnumerator OnRedirectConnect()
    {
        if (Connected) yield break;
        QelDebug.Log("<color=orange>SessionClient</color>.<color=lightblue>OnRedirectConnect</color>");
        // Matched by CompleteProcess in the finally block, so the redirector isn't left waiting if
        // the attempt throws.
        QelRedirector.AddProcess();
        try
        {
            if (connectionTr == eTransaction.none) yield return TryAgain();
        }
        finally
        {
            QelRedirector.CompleteProcess();
        }
        if (Connected)
        {
            reconnectCount = 0;
            yield break;
        }
        // Whoever is in a room is asked by LostRoom.
        if (++reconnectCount < MaxReconnectCount || QelRedirector.IsPlay(eRedirect.multiplayClient)) yield break;
        reconnectCount = 0;
        bool answered = false;
        uPopupCommon.OpenUI(
            PopupType.ConfirmMulti,
            LoginTexts.NoAnswer.zorLoginString(),
            confirm: 2049.zorLoginString(),
            cancle: 2050.zorLoginString(),
            callback: restart =>
            {
                answered = true;
                if (restart)
                    Utill.Restart();
                else
                    Utill.Exit();
            }
        );
        while (!answered) yield return null;
    }

    /// <summary>One attempt. A refusal comes at once, so a pause follows it: a server that starts again needs a moment.</summary>
    private IEnumerator TryAgain()
    {
        UIBlocking.On(false);
        try
        {
            float start = Clock.RealTime;
            // Set by the first attempt of a series only, so the wait before asking the gateway
            // runs on across attempts.
            if (reconnectCount == 0) lostTime = start;
            bool asked = false; // where the server is now
            QelDebug.Log($"<color=orange>SessionClientConnect</color>.<color=lightblue> {RemoteHost} : {RemotePort}</color>");
            TryConnect();
            // With no outcome the attempt lasts up to 10 seconds. Once refused, it lasts until 3
            // seconds from its start: a refusal after 1 second waits 2 more, one after 4 seconds
            // ends at once.
            while (!Connected && Clock.RealTime - start < (connectionTr == eTransaction.complete ? RetryTime : ReconnectTime))
            {
                ConnectionNotice.Keep(ConnectionNotice.Connecting);
                // The new address is already stored, so this attempt is given up and the next one
                // uses it.
                if (UpdateRemoteHost()) break;
                // If the first attempt is refused and ends after 3 seconds, the second asks about
                // 2 seconds after it begins, when 5 have passed since the loss.
                if (!asked && Clock.RealTime - lostTime >= GatewayRefreshTime)
                {
                    asked = true;
                    // The runner is kept between attempts, so a refresh that is still playing
                    // isn't started twice.
                    if (gatewayRefresh is not { isPlaying: true }) gatewayRefresh = CoroutineSystem.Play(NetDevice.RefreshGatewayService());
                }
                yield return null;
            }
        }
        finally
        {
            connectionTr = eTransaction.none;
            UIBlocking.Off();
        }
    }

    /// <summary>Takes over the server's address when the gateway has named another one.</summary>
    public bool UpdateRemoteHost()
    {
        var info = ServerConnectionInfo.instance;
        // Nothing usable has come from the gateway yet, so the present address stays.
        if (info == null || string.IsNullOrWhiteSpace(info.ServerAddress) || info.ServerPort < 1) return false;
        if (info.ServerAddress == RemoteHost && info.ServerPort == RemotePort) return false;
        (RemoteHost, RemotePort) = (info.ServerAddress, info.ServerPort);
        return true;
    }

    private void TryConnect()
    {
        // Set before connecting, because an outcome may come during the call; setting it
        // afterwards would overwrite complete and make the waiter sit out its full time.
        connectionTr = eTransaction.pending;
        try
        {
            Connect(RemoteHost, RemotePort);
        }
        catch (Exception e)
        {
            QelDebug.Log($"<color=orange>SessionClientException</color>.<color=lightblue> {RemoteHost} : {RemotePort}</color> {e.Message}");
            // An exception counts as an outcome, so the waiter needs only the short pause.
            connectionTr = eTransaction.complete;
        }
    }
}
