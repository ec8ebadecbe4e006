using Host;

/// <summary>What the player and the log hear of connections that come and go.</summary>
internal static class ConnectionNotice
{
    private const float OpeningTime = 1;

    private static float lastShown;

    public static string Connecting => 60080100.zorLoginString();

    /// <summary>The title of boxes that end a shared battle.</summary>
    public static string ErrorTitle => 60080101.zorLoginString();

    /// <summary>To be called in each frame of a wait: shows the short notice again whenever it has gone.</summary>
    public static void Keep(string text)
    {
        // The notice would cover, again and again, what a dialog says.
        var (dialog, notice) = (UIManager.GetUI(eUIType.common_CommonPopup), UIManager.GetUI(eUIType.common_PopupSimple));
        if (dialog != null && dialog.IsOpen) return;
        // The notice's window needs some frames to open.
        if (notice != null && notice.IsOpen || MathF.Abs(Clock.RealTime - lastShown) < OpeningTime) return;
        lastShown = Clock.RealTime;
        Dialog.Note(text);
    }

    public static void LogRedirected(this IRedirect part) =>
        QelDebug.Log($"<color=lightblue>[{part.RedirectType}] Redirected Set {part.Redirected}</color>");
}
