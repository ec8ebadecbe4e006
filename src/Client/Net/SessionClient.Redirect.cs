using System.Collections;
using Host;
using Qel;
using Qel.Scene;

/// <summary>How the link to the lobby server is made, and made again after it was lost.</summary>
public partial class SessionClient : IRedirect
{
    private const int MaxReconnectCount = 6;
    private const int StartUpPolls = 31;
    private const float PollTime = 0.5f;
    private const float GatewayRefreshTime = 5, ReconnectTime = 10;

    private int reconnectCount;

    public eRedirect RedirectType => eRedirect.sessionClient;
    public bool Redirected => Connected;
    public bool RedirectPlay { get; set; }

    public void OnRedirectPlay()
    {
        if (connectionTr != eTransaction.pending) connectionTr = eTransaction.none;
    }

    public void OnRedirectDisconnect() => Disconnect();

    /// <summary>The first connection. Whoever runs it looks afterwards whether the link is there.</summary>
    public IEnumerator StartUp(ServerConnectionInfo info)
    {
        (RemoteHost, RemotePort) = (info.ServerAddress, info.ServerPort);
        if (connectionTr != eTransaction.none) yield break;
        TryConnect();
        for (int i = 0; i < StartUpPolls && connectionTr != eTransaction.complete; i++) yield return new WaitSeconds(PollTime);
        connectionTr = eTransaction.none;
    }

    public IEnumerator OnRedirectConnect()
    {
        if (Connected) yield break;
        QelDebug.Log("<color=orange>SessionClient</color>.<color=lightblue>OnRedirectConnect</color>");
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
        if (++reconnectCount < MaxReconnectCount) yield break;
        reconnectCount = 0;
        bool answered = false;
        uPopupCommon.OpenUI(PopupType.ConfirmMulti, 2048.zorLoginString(), 2049.zorLoginString(), 2050.zorLoginString(), restart =>
        {
            answered = true;
            if (restart) Utill.Restart();
            else Utill.Exit();
        });
        while (!answered) yield return null;
    }

    private IEnumerator TryAgain()
    {
        UIBlocking.On(false);
        try
        {
            float start = Clock.RealTime;
            bool asked = false; // where the server is now
            uPopupSimple.ShowSimplePopup(ConnectionNotice.Connecting);
            QelDebug.Log($"<color=orange>SessionClientConnect</color>.<color=lightblue> {RemoteHost} : {RemotePort}</color>");
            TryConnect();
            while (connectionTr != eTransaction.complete)
            {
                ConnectionNotice.Keep(ConnectionNotice.Connecting);
                float passed = Clock.RealTime - start;
                if (asked)
                {
                    if (UpdateRemoteHost() || passed >= ReconnectTime) break;
                }
                else if (passed >= GatewayRefreshTime)
                {
                    asked = true;
                    CoroutineSystem.Play(NetDevice.GetGatewayService());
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
        if (info == null || string.IsNullOrWhiteSpace(info.ServerAddress) || info.ServerPort < 1) return false;
        if (info.ServerAddress == RemoteHost && info.ServerPort == RemotePort) return false;
        (RemoteHost, RemotePort) = (info.ServerAddress, info.ServerPort);
        return true;
    }

    private void TryConnect()
    {
        connectionTr = eTransaction.pending;
        try
        {
            Connect(RemoteHost, RemotePort);
        }
        catch (Exception e)
        {
            QelDebug.Log($"<color=orange>SessionClientException</color>.<color=lightblue> {RemoteHost} : {RemotePort}</color> {e.Message}");
            connectionTr = eTransaction.complete;
        }
    }
}
