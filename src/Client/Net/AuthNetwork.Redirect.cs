/*
 * Restores the login after a lost connection, and ends a session that can't go on.
 * OnRedirectConnect acts only when the session client is back and this one isn't; it has the saved
 * token checked while the screen is blocked, and broadcasts the reconnection if it is accepted.
 * Maintenance or a refusal leads to GiveUp, a missing token to the restart prompt.
 * OnUserNotification ends the session when the server reports a duplicate login or a block.
 */
using System.Collections;
using Halvex;
using Qel;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;

/// <summary>The login after a lost connection, and what ends a session for good.</summary>
public partial class AuthNetwork : IRedirect
{
    public eRedirect RedirectType => eRedirect.authNetwork;
    public bool Redirected => clientContext.IsConnected;
    public bool RedirectPlay { get; set; }

    public void OnRedirectPlay() { }

    public IEnumerator OnRedirectConnect()
    {
        if (Redirected || !QelRedirector.IsRedirected(eRedirect.sessionClient)) yield break;
        QelDebug.Log("<color=orange>AuthNetwork</color>.<color=lightblue>OnRedirectConnect</color>");
        if (Flag.IsOn(eFlag.maintenance_break))
        {
            GiveUp();
            yield break;
        }
        if (!HasAuthToken())
        {
            AskToRestart();
            yield break;
        }

        AuthCheckResp? answer = null;
        UIBlocking.On(false);
        QelRedirector.AddProcess();
        try
        {
            Dialog.Note(9.zorLoginString());
            QelDebug.Log("Found auth token");
            int handle = NetDevice.instance!.SessionClient.Handle;
            // The context takes over the session client's handle before the token is checked; 0
            // counts as no handle.
            if (handle != 0) clientContext.OnConnected(handle);
            // Kept apart from answer because the check may call back with null; waiting for a
            // non-null answer would then never end.
            bool answered = false;
            Coroutine.Start(task => CheckAuthToken(task, resp => (answer, answered) = (resp, true)));
            while (!answered)
            {
                // Renewed on each pass of the loop, but held back while the restart prompt is up.
                if (!IsPopupPleaseRestart) ConnectionNotice.Keep(9.zorLoginString());
                yield return null;
            }
        }
        finally
        {
            // In the finally block, so that the screen and the process are released even if the
            // code above throws.
            UIBlocking.Off();
            QelRedirector.CompleteProcess();
        }
        if (answer is null) yield break;
        if (!answer.Result)
        {
            GiveUp();
            yield break;
        }
        (ServerReconnected.TempInstance.result, ServerReconnected.TempInstance.redirectType) = (true, RedirectType);
        ServerReconnected.TempInstance.BroadCast();
        // Does nothing if the context is connected by now; otherwise the player is asked to
        // restart.
        AskToRestart();
    }

    public void OnRedirectDisconnect()
    {
        clientContext.OnDisconnect();
        this.LogRedirected();
        // Lowered so that the next failed reconnection can bring up the prompt again.
        IsPopupPleaseRestart = false;
    }

    public static void OnUserNotification(UserNotification notification)
    {
        string text;
        switch (notification.Type)
        {
            case UserNotiType.DuplicateLogIn: text = 2030.zorLoginString(); break;
            case UserNotiType.CsBlock: text = 4048.zorLoginString(); break;
            case UserNotiType.AccountBlock:
                text = $"{3002.zorLoginString()}\n\n" + string.Format(3003.zorLoginString(),
                    TimeHelper.GetDateText(notification.StartDate), TimeHelper.GetDateText(notification.EndDate));
                break;
            default: return;
        }
        // Comes before the exit message, so that no reconnection or coroutine runs on behind it.
        // Types not listed above have returned already and stop nothing.
        StopEverything();
        Utill.Exit(text);
    }

    private static void GiveUp()
    {
        StopEverything();
        // The game quits from the popup's callback, not at once.
        uPopupCommon.OpenUI(PopupType.DefaultMulti, 1130032, static _ => Utill.Exit());
    }

    private static void StopEverything()
    {
        QelRedirector.StopAll();
        CoroutineSystem.StopAll();
    }

    private void AskToRestart()
    {
        if (Redirected || IsPopupPleaseRestart) return;
        IsPopupPleaseRestart = true;
        Utill.Restart(2035.zorLoginString());
    }
}
