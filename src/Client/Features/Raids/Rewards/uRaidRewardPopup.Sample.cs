/*
 * Offers a sample popup parameter, built by uItemGuideSlot.GuideTo for a raid.
 */
using Qel.Shared;

public partial class uRaidRewardPopup : ISample
{
    object? ISample.Parameter() => uItemGuideSlot.GuideTo(uItemGuideSlot.SamplePackage, DungeonType.Raid);
}
