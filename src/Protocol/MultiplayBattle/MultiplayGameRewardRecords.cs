/*
 * Holds one member's rewards and rank, as listed by MultiplayResult and MultiplayResultResp.
 */
using Halvex;

namespace Qel.Shared;

/// <summary>What one member won.</summary>
[Record] public partial class MultiplayGameRewardInfo : Cell
{
    public partial long UserId { get; set; }
    public partial List<Reward>? Rewards { get; set; }
    public partial int Rank { get; set; }
}
