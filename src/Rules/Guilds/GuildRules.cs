using Qel.Consts;

namespace Qel.Shared;

/// <summary>How a guild takes new members: the values of <see cref="GuildBrief.IsPublic"/>.</summary>
public static class GuildAdmission
{
    public const byte ByApplication = 0, Open = 1, Closed = 2;
}

/// <summary>What client and server must work out alike about guilds.</summary>
public static class GuildRules
{
    public const int ShortestName = 2, LongestName = 10, LongestNotice = 100, EmblemColors = 60, Milestones = 3;

    /// <summary>What a player takes back with a <see cref="GuildCancelJoinReq"/>.</summary>
    public const byte OwnApplication = 1, Invitation = 2;

    private const int SkillCount = 4, FirstSkillKey = 1796, FirstUnlockKey = 1800;

    public static IEnumerable<(int Id, int UnlockLevel)> Skills =>
        Enumerable.Range(0, SkillCount).Select(static i => (Global.Int(FirstSkillKey + i), Global.Int(FirstUnlockKey + i)));

    public static IEnumerable<int> EmblemParts(EmblemType type) =>
        GuildEmblemTable.table_.Values.Where(row => row.Index > 0 && row.eFlagType == type).Select(static row => row.Index);

    public static int CoinsForGold(int amount) => (int)(amount * GuildConst.GuildGoldToCoinConst);

    public static int CoinsForItems(int amount) => (int)(amount * GuildConst.GuildItemToCoinConst);

    /// <summary>Only what the guild reached after the member had joined is his to take.</summary>
    /// <param name="milestone">From 0.</param>
    public static bool MayClaim(GuildRecord guild, DateTime joined, GuildUserDetail detail, int milestone) =>
        guild.MissionCount >= GuildMissionTable.GetData(guild.MissionId).NeedCount_Milestone[milestone] && !HasClaimed(detail, milestone)
        && guild.MissionMilestoneTime?.ElementAtOrDefault(milestone) > joined;

    public static bool HasClaimed(GuildUserDetail detail, int milestone) =>
        milestone switch { 0 => detail.MilestoneReward1, 1 => detail.MilestoneReward2, _ => detail.MilestoneReward3 };
}
