/// <summary>An account level with its experience and energy cap; the key is the level.</summary>
[Table(36)]
public partial class UserLevelTable
{
    public partial short UserLevel { get; set; }
    public partial int NeedExp { get; set; }
    public partial int AccumExp { get; set; }
    public partial short MaxEnergy { get; set; }
    public partial int GoldReward { get; set; }
    public partial short EnergyReward { get; set; }
    public partial int RewardItem { get; set; }
    public partial int RewardNum { get; set; }
}
