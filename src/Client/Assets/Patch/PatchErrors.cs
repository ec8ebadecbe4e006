using Host;

namespace Qel.Patch;

/// <summary>Failures as the player sees them: an alert, and then the game begins again and goes on with what is missing.</summary>
public static class PatchErrors
{
    private const int DownloadFailed = -1002, NetworkError = -2000;

    public static QelError Of(WebRequest request) => Network(request.Error, request.Url);

    public static QelError Network(string error, string url) =>
        QelError.Set(NetworkError, $"WWW download had an error : {error} => {url}", Utill.Restart);

    /// <summary>What nobody foresaw must not leave the player waiting either.</summary>
    public static void Show(Exception e)
    {
        Log.Exception(e);
        Of(e).Excute();
    }

    /// <summary>For what arrived and couldn't be used or stored.</summary>
    public static QelError Of(Exception e) => QelError.Set(DownloadFailed, e.Message, IsDiskFull(e) ? TellDiskFull : Utill.Restart);

    // As Linux and Windows number it.
    public static bool IsDiskFull(Exception e) => e is IOException && (e.HResult & 0xFFFF) is 28 or 39 or 112;

    /// <summary>Another start would only fail again.</summary>
    private static void TellDiskFull(QelError error)
    {
        string words = StringTable.GetData(eZorStringType.Login, LoginTexts.NoSpace, out bool known);
        Utill.ShowAlert(known ? words : error.errorMessage, Utill.Exit);
    }
}
