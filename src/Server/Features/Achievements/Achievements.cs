namespace Server.Features;

/// <summary>No deed is counted yet.</summary>
internal sealed class Achievements : Feature
{
    protected override void Open()
    {
        On<AchievementRecordReq>((_, _) => new AchievementRecordResp { List = [] });
        On<AchievementInventoryReq>((_, _) => new AchievementInventoryResp { List = [] });
    }
}
