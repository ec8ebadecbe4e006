using Qel.Shared;

public partial class uRaidRewardSlot : ISample
{
    void ISample.Fill() => Init(ItemCode.Gold, 5000);
}

public partial class uItemGuideSlot : ISample
{
    void ISample.Fill() => Init(SamplePackage);
}

public partial class uRaidBattleStatisticsSlot : ISample
{
    void ISample.Fill() => Init(new() { UserProfile = Qel.Logics.User.instance.Profile, BattlePower = 12_400 }, 41.5f, true);
}
