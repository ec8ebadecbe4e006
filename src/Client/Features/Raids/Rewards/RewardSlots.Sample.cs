using Qel.Shared;

public partial class uRaidRewardSlot : ISample
{
    void ISample.Fill() => Init(ItemCode.Gold, 5000);
}

public partial class uItemGuideSlot : ISample
{
    /// <summary>The fullest.</summary>
    internal static int SamplePackage =>
        ItemTable.table_.Values.Where(IsPackage).MaxBy(static item => uRaidRewardList.GetRandomBoxRewards(item.Index).Count)!.Index;

    void ISample.Fill() => Init(SamplePackage);
}
