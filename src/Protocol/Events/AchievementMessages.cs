/*
 * Carries achievements in two halves: counters as AchievementRecord and completion marks as
 * AchivementInventory, both asked for by list. Rewards are then collected one at a time or for
 * several ids at once. AchievementCompleted differs from the rest: it is a notification with no
 * request before it, under an id far from the others.
 */
using Halvex;

namespace Qel.Shared;

[Message(410)] public partial class AchievementCompleted : PlayerNotification
{
    public partial int AchievementCode { get; set; }
}

[Message(2200)] public partial class AchievementRecordReq : Request
{
    /// <summary>
    /// Null has a meaning of its own here, so do not turn it into an empty list on the way.
    /// </summary>
    public partial List<AchievementRecord>? List { get; set; } // left out to ask for everything
}

[Message(2201)] public partial class AchievementRecordResp : Response
{
    public partial List<AchievementRecord>? List { get; set; }
}

[Message(2202)] public partial class AchievementInventoryReq : Request
{
    public partial List<AchivementInventory>? List { get; set; } // left out to ask for everything
}

[Message(2203)] public partial class AchievementInventoryResp : Response
{
    public partial List<AchivementInventory>? List { get; set; }
}

[Message(2204)] public partial class AchievementRewardReq : Request
{
    public partial int AchievementId { get; set; }
}

[Message(2205)] public partial class AchievementRewardResp : Response
{
    public partial int AchievementId { get; set; }
    public partial Rewards? Rewards { get; set; }
}

[Message(2206)] public partial class AchievementAllRewardReq : Request
{
    public partial List<int>? TargetList { get; set; }
}

[Message(2207)] public partial class AchievementAllRewardResp : Response
{
    /// <summary>
    /// One Rewards for the whole TargetList and no ids, so the answer does not tell which
    /// achievement paid what.
    /// </summary>
    public partial Rewards? Rewards { get; set; }
}
