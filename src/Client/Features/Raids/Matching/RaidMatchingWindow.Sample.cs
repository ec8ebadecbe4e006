public partial class RaidMatchingWindow : ISample
{
    object? ISample.Parameter() => false;

    void ISample.Fill() => StartTask(CoWait());
}
