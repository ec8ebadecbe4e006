using Qel.Shared;

public partial class uRaidRewardSlot : ISample
{
    void ISample.Fill() => Init(ItemCode.Gold, 5000);
}

public partial class uItemGuideSlot : ISample
{
    void ISample.Fill() => Init(SamplePackage);
}
