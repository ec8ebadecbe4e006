/*
 * Leaves, restarts, logs out or refreshes the game, mostly by broadcasting a notice that others
 * act on. The overloads with a message go through ShowAlert first and pass the plain action as the
 * callback of its box, so the action waits for that callback.
 */
using Host;
using QelNotify;

public static partial class Utill
{
    public static void ShowAlert(string message, Action? callback) => ShowAlert("", message, callback);

    /// <summary>
    /// The fields are filled before BroadCast, since listeners read them from the box. The loading
    /// state is ended first.
    /// </summary>
    public static void ShowAlert(string title, string message, Action? callback)
    {
        Clock.IsLoading = false;
        var box = OpenMessageBox.TempInstance;
        box.title = title;
        box.message = message;
        box.callback = callback;
        box.type = eAlertType.CallbackOK;
        box.BroadCast();
    }

    /// <summary>
    /// When the ending banner is shown, this call doesn't quit.
    /// </summary>
    public static void Exit()
    {
        if (!Qel.Logics.Promotion.ShowEndingBanner()) World.Quit();
    }

    /// <summary>
    /// As an Action, Exit means the overload without parameters, so this doesn't call itself.
    /// </summary>
    public static void Exit(string message) => ShowAlert(message, Exit);
    public static void Exit(string title, string message) => ShowAlert(title, message, Exit);
    public static void Exit(QelError error) => Exit(error.errorMessage);

    /// <summary>Tears the game down and begins with the first scene.</summary>
    public static void Restart() => QelNotify.Restart.Broad();
    public static void Restart(string message) => ShowAlert(message, Restart);

    /// <summary>Above the error's code stands what it means, in the player's language.</summary>
    public static void Restart(QelError error)
    {
        const int Unreachable = 2051, NotDownloaded = 2052, Unforeseen = 2053;
        // Picks the row of the Login texts: -2001 gives 2051, -1002 gives 2052, and -1000, which
        // Worker.WaitForAll sets for a failed job, gives 2053. If the table lacks that row, the
        // error's own message is shown without the code.
        int meaning = error.errorCode switch { -2000 or -2001 or -2002 => Unreachable, -1002 => NotDownloaded, _ => Unforeseen };
        string words = StringTable.GetData(eZorStringType.Login, meaning, out bool known);
        Restart(known ? $"{words}\n\n{ConnectionNotice.ErrorTitle} ({error.errorCode})" : error.errorMessage);
    }

    public static void Logout() => LogOut.Broad();
    public static void Logout(bool guestLogout) => LogOut.Broad(guestLogout);

    public static void Logout(string message, bool guestLogout) => ShowAlert(message, () =>
    {
        if (guestLogout) Logout(true);
        else Logout();
    });

    /// <summary>Fetches the player's data anew.</summary>
    public static void Refresh() => QelNotify.Login.CompleteReconnect.TempInstance.BroadCast();
}
