/// <summary>What the player and the log hear of connections that come and go.</summary>
internal static class ConnectionNotice
{
    public const string Connecting = "Server Connecting...";

    /// <summary>To be called in each frame of a wait: shows the short notice again whenever it has gone.</summary>
    public static void Keep(string text)
    {
        var notice = UIManager.GetUI(eUIType.common_PopupSimple);
        if (notice == null || !notice.IsOpen) uPopupSimple.ShowSimplePopup(text);
    }

    public static void LogRedirected(this IRedirect part) =>
        QelDebug.Log($"<color=lightblue>[{part.RedirectType}] Redirected Set {part.Redirected}</color>");
}
