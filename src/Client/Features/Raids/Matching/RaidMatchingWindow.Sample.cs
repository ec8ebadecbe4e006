public partial class RaidMatchingWindow : ISample
{
    object? ISample.Parameter()
    {
        Qel.Logics.Raid.instance.SelectBoss(3);
        return false;
    }

    void ISample.Fill() => StartTask(CoWait());
}
