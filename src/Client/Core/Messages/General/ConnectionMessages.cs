/*
 * Tells listeners about a restart or logout, lost and regained connections, and alerts to open.
 * Restart, LogOut and OpenMessageBox come with static senders; for the two server messages the
 * caller fills the fields before the broadcast.
 */
using Qel.Shared;
using QelMessenger;

namespace QelNotify;

/// <summary>The game goes back to its first scene.</summary>
public class Restart : Messenger<Restart>
{
    public static void Broad() => TempInstance.BroadCast();
}

public class LogOut : Messenger<LogOut>
{
    public bool guestLogout;

    /// <summary>
    /// Leaves guestLogout as the message holds it, which is false at first and after a reset; a
    /// guest logout goes through the overload with a parameter.
    /// </summary>
    public static void Broad() => TempInstance.BroadCast();

    public static void Broad(bool guestLogout)
    {
        TempInstance.guestLogout = guestLogout;
        TempInstance.BroadCast();
    }

    protected override void OnReset() => guestLogout = false;
}

/// <summary>A part has lost its connection.</summary>
public class ServerDisconnected : Messenger<ServerDisconnected>
{
    public bool result;
    public eRedirect redirectType;

    protected override void OnReset() => result = false;
}

/// <summary>A part is connected again.</summary>
public class ServerReconnected : Messenger<ServerReconnected>
{
    public bool result;
    public eRedirect redirectType;
    public MultiplayInfo? MultiplayInfo;

    protected override void OnReset()
    {
        MultiplayInfo = null;
        result = false;
    }
}

/// <summary>Opens the alert window.</summary>
public partial class OpenMessageBox : Messenger<OpenMessageBox>
{
    public eAlertType type = eAlertType.OK;
    public string title = "";
    public string message = "";
    public int resultCode;
    public string? respName;
    public Host.Alignment alignment = Host.Alignment.MiddleCenter;
    public bool isYesOrNo;
    public Action? callback;

    /// <summary>
    /// The ResultCode type marks an alert that is described by resultCode and respName; title and
    /// message are not written here.
    /// </summary>
    public static void ServerResultCodeInAlert(int resultCode, string? name, Action? callback = null)
    {
        TempInstance.callback = callback;
        TempInstance.resultCode = resultCode;
        TempInstance.respName = name;
        TempInstance.type = eAlertType.ResultCode;
        TempInstance.BroadCast();
    }

    /// <summary>
    /// Puts type and alignment back to their starting values, and drops the callback so that a
    /// later box does not run an earlier sender's action.
    /// </summary>
    protected override void OnReset()
    {
        type = eAlertType.OK;
        title = message = "";
        resultCode = 0;
        respName = "";
        callback = null;
        alignment = Host.Alignment.MiddleCenter;
        isYesOrNo = false;
    }
}
