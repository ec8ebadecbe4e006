/*
 * Defines the requests and responses for guild war rewards and rankings, each answer numbered one
 * above its question, such as 1427 and 1428. The rows travel as GuildRewardInfo,
 * GuildWarRankingInfo and GuildWarUserRecord.
 */
using Halvex;

namespace Qel.Shared;

[Message(1425)] public partial class GuildWarRewardInfoReq : Request;

[Message(1426)] public partial class GuildWarRewardInfoResp : Response
{
    public partial List<GuildRewardInfo>? RewardInfoList { get; set; }
}

[Message(1427)] public partial class GuildWarRewardReq : Request
{
    /// <summary>
    /// Matches GuildRewardInfo.RewardId, which RewardInfoList delivers.
    /// </summary>
    public partial long RewardId { get; set; }
}

[Message(1428)] public partial class GuildWarRewardResp : Response
{
    public partial Rewards? Rewards { get; set; }
}

[Message(1429)] public partial class GuildWarRankingReq : Request
{
    public partial int Offset { get; set; } // the first row, counted from 0
    /// <summary>
    /// With Offset 20, a Count of 10 asks for the 21st to the 30th row.
    /// </summary>
    public partial int Count { get; set; }
    public partial bool IsPrevRanking { get; set; }
}

[Message(1430)] public partial class GuildWarRankingResp : Response
{
    public partial List<GuildWarRankingInfo>? Ranking { get; set; }
}

[Message(1433)] public partial class GuildWarUserRankingReq : Request;

[Message(1434)] public partial class GuildWarUserRankingResp : Response
{
    public partial List<GuildWarUserRecord>? UserRanking { get; set; }
}
