using System.Numerics;
using Qel.Shared;

public partial class uRaidRewardSlot : ISample
{
    Vector2 ISample.Room => new(380, 140);
    void ISample.Fill() => Init(ItemCode.Gold, 5000);
}

public partial class uItemGuideSlot : ISample
{
    Vector2 ISample.Room => new(220, 140);

    /// <summary>The fullest.</summary>
    internal static int SamplePackage =>
        ItemTable.table_.Values.Where(IsPackage).MaxBy(static item => uRaidRewardList.GetRandomBoxRewards(item.Index).Count)!.Index;

    void ISample.Fill() => Init(SamplePackage);
}
