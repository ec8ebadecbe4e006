using Halvex;

namespace Qel.Shared;

/// <summary>How a guild stands in the war.</summary>
[Record] public partial class GuildWarRankingInfo : Cell
{
    public partial long GuildId { get; set; }
    public partial string GuildName { get; set; }
    public partial int GuildLevel { get; set; }
    public partial string GuildMasterName { get; set; }
    public partial int GuildImage { get; set; }
    public partial int Score { get; set; }
    public partial int WinCount { get; set; }
    public partial int LoseCount { get; set; }
    public partial int DrawCount { get; set; }
    public partial int TotalContribution { get; set; }
    public partial int TotalBattlePower { get; set; }
    public partial int Ranking { get; set; } // 0: none
    public partial long PrevMatchingGuild { get; set; }
}

/// <summary>A reward that waits to be collected.</summary>
[Record] public partial class GuildRewardInfo : Cell
{
    public partial long RewardId { get; set; }
    public partial int Season { get; set; }
    public partial short RewardType { get; set; } // a GuildRewardType
    public partial DateTime RegTime { get; set; }
    public partial DateTime ExpireTime { get; set; }
    public partial int Rank { get; set; }
    public partial int Score { get; set; }
    public partial int ValueT { get; set; } // depends on the reward: the day's result
    public partial int ValueU { get; set; } // depends on the reward: the day's change of score
}

/// <summary>A guild with its score in one round.</summary>
[Record] public partial class GuildScoreInfo : GuildBase
{
    public partial short Level { get; set; }
    public partial int Score { get; set; }
}
