using System.Collections;
using Host;
using Qel;

/// <summary>Whether the session still stands, asked before a request and when the player comes back to the program.</summary>
public partial class NetDevice
{
    private const float LongestAbsence = 300;
    private const float LongestWait = 15;
    private const int ConnectingText = 4049;

    private float pauseTime_;

    protected override void OnPaused(bool paused)
    {
        if (paused) pauseTime_ = Clock.RealTime;
        else if (QelRedirector.isInit && !QelRedirector.IsPlay(eRedirect.singleGame) && !QelRedirector.IsPlay(eRedirect.multiGame)
            && (QelRedirector.IsPlay(eRedirect.sessionClient) || QelRedirector.IsPlay(eRedirect.authNetwork)))
            CheckDisconnect(false);
    }

    public static void CheckDisconnect(bool pauseTimeSave)
    {
        var me = instance!;
        float absence = Clock.RealTime - me.pauseTime_;
        if (pauseTimeSave) me.pauseTime_ = Clock.RealTime;
        // A log-in also sets the game's clock right.
        CoroutineSystem.Play(CoCheckSessionConnection(absence > LongestAbsence || Clock.IsDoubtful));
    }

    /// <summary>After a long absence the links are made anew; else they get some time to prove that they stand.</summary>
    public static IEnumerator CoCheckSessionConnection(bool reconnection)
    {
        if (reconnection) QelRedirector.Disconnect();
        else yield return WaitForSession(static () => ConnectionNotice.Keep(ConnectingText.zorLoginString()));
    }

    /// <summary>Runs the action as soon as the player is logged in, and not at all if that takes too long.</summary>
    public static void ActionAfterCheckConnection(Action? action) => CoroutineSystem.Play(CoActionAfterCheckConnection(action));

    public static IEnumerator CoActionAfterCheckConnection(Action? action)
    {
        yield return WaitForSession(null);
        if (instance!.IsSessionClientConnected) action?.Invoke();
        else if (action is not null) ProtocolLobby.Explain(null, ShownMessages.Count);
    }

    private static IEnumerator WaitForSession(Action? meanwhile)
    {
        UIBlocking.On(true);
        try
        {
            for (float waited = 0; !instance!.IsSessionClientConnected;)
            {
                waited += Clock.Delta;
                if (waited > LongestWait) break;
                meanwhile?.Invoke();
                yield return null;
            }
        }
        finally
        {
            UIBlocking.Off();
        }
    }
}
