public partial class uArena_lobby_Matching : ISample
{
    object? ISample.Parameter() => SampleArena.EnterMatch();

    void ISample.Fill() => Init(false, null);
}
