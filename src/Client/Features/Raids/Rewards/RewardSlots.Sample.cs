using Qel.Shared;

public partial class uRaidRewardSlot : ISample
{
    void ISample.Fill() => Init(ItemCode.Gold, 5000);
}

public partial class uItemGuideSlot : ISample
{
    internal static int SamplePackage => ItemTable.table_.Values.First(IsPackage).Index;

    void ISample.Fill() => Init(SamplePackage);
}
