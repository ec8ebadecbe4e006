using Halvex;

namespace Qel.Shared;

/// <summary>Rewards drawn from one set of goods.</summary>
[Record] public partial class EventRewardSettingResult : Cell
{
    public partial int ShopNum { get; set; }
    public partial List<Reward>? Reward { get; set; }
}
