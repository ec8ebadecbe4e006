public partial class uVideoPlayer : ISample
{
    void ISample.Fill()
    {
        PlayVideo(Trailer, Film.Load(Trailer)!, loop: true, null);
        time = 1;
    }
}
