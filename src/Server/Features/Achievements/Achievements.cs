namespace Server.Features;

/// <summary>Only summons are counted yet.</summary>
internal sealed class Achievements : Feature
{
    protected override void Open()
    {
        On<AchievementRecordReq>((player, _) => new AchievementRecordResp { List = player.Own<AchievementCounts>().Records });
        On<AchievementInventoryReq>((_, _) => new AchievementInventoryResp { List = [] });
        On<AchievementRewardReq>(Claim);
        On<MissionListReq>((_, _) => new MissionListResp { List = [] });
    }

    /// <summary>The goals of summons come again and again: each reward takes its share off the count.</summary>
    private static AchievementRewardResp Claim(Player player, AchievementRewardReq request)
    {
        var row = AchievementTable.table_.FindData(request.AchievementId) ?? throw Refuse(ResultCode.NotFoundKey);
        Require((AchievementType)row.AchievementType is >= AchievementType.HeroSummon and <= AchievementType.MythicHeroSelect);
        Require(player.CountAchievement(row.eAchievementContents, -row.DataValue2) >= 0);
        return new() { AchievementId = row.Index, Rewards = player.Grant(row.RewardIndex, row.RewardNum, Reason.AchievementReward) };
    }
}

[Saved("achievement-counts")]
internal sealed class AchievementCounts
{
    public List<AchievementRecord> Records { get; set; } = [];
}

internal static class AchievementCounting
{
    /// <summary>Gives the new count.</summary>
    public static int CountAchievement(this Player player, AchievementContents contents, int more)
    {
        var records = player.Own<AchievementCounts>().Records;
        if (records.Find(known => known.AchievementGroup == (int)contents) is not { } record) records.Add(record = new() { AchievementGroup = (int)contents });
        return record.Value += more;
    }
}
