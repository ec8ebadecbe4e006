public partial class uTimeline_skip : ISample
{
    void ISample.Fill() => OnBGClick();
}
