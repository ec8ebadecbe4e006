public partial class uGuildWar_RewardPopup : ISample
{
    object? ISample.Parameter() => SampleWar.Enter();

    void ISample.Fill() => tabList_[2].IsOn = true;
}
