public partial class uUserInfo : ISample
{
    object? ISample.Parameter() => new Param(0, true, true);

    void ISample.Fill() => RespPlayerDetail(new() { PlayerProfile = SamplePlayer.Profile });
}
