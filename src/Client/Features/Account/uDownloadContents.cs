using Host;

/// <summary>What a dialog shows before a download: its size, or the voices to choose from.</summary>
[Pending("the contents of the download dialogs")]
public class uDownloadContents : QelScenelet
{
    public eVoiceLanguage selectVoice;

    [Pending("the contents of the download dialogs")]
    public void SetMiniGameDownloadInfo(float megabytes) => Pending.Note();

    [Pending("the contents of the download dialogs")]
    public void SetVoiceDownloadInfo(float kor, float eng, float jpn) => Pending.Note();
}
