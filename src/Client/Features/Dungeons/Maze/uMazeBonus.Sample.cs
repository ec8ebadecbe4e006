public partial class uMazeBonus : ISample
{
    object? ISample.Parameter() => 2;

    void ISample.Fill()
    {
        // Left running, the shaking would end in OnClose and shut the sample.
        shaking?.Stop();
        ShowFinds([3, 2, 1]);
    }
}
