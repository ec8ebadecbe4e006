using Host;

/// <summary>A game to pass the time of a download, which begins with the player's consent.</summary>
[Pending("the game during downloads")]
public class uMiniGame : UIBase
{
    public Action? onSkip;

    [Pending("the game during downloads")]
    public void SetDownloadInfo(long megabytes, Action? start) => Pending.Note();
}
