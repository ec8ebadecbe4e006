public partial class uGuildWar_RewardAttendList : ISample
{
    void ISample.Fill() => Show();
}

public partial class WarPrizePanel : ISample
{
    void ISample.Fill()
    {
        SampleWar.Enter();
        Show();
    }
}
