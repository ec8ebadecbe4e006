public partial class uPVPReward : ISample
{
    object? ISample.Parameter() => SampleDuels.Enter();

    void ISample.Fill() => Init();
}
