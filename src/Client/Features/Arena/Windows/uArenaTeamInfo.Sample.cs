public partial class uArenaTeamDetail_Popup : ISample
{
    object? ISample.Parameter() => SampleArena.Player(3);
}
