public partial class uTimeline_subtitles : ISample
{
    void ISample.Fill()
    {
        SetText(StringTable.GetData(eZorStringType.Mission, 50009013));
        UpdateSubtitles(1);
    }
}
