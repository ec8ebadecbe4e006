public partial class uDownloadContents : ISample
{
    void ISample.Fill() => SetVoiceDownloadInfo(35.2f, 12, 0);
}
