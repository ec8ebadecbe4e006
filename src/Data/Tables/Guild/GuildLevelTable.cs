/// <summary>A guild level; the key is the level.</summary>
[Table(52)]
public partial class GuildLevelTable
{
    public partial int Index { get; set; }
    [Default("None")] public partial string GLevelDE { get; set; }
    public partial int Level { get; set; }
    public partial int NeedGuildExp { get; set; }
    public partial int AccumGuildExp { get; set; }
    [Default(1)] public partial int DonateGoldCountMax { get; set; }
    [Default(1)] public partial int DonateItemCountMax { get; set; }
    [Default(9999)] public partial int RewardItem01 { get; set; }
    [Default(1)] public partial int RewardItemCount01 { get; set; }
    [Default(9999)] public partial int RewardItem02 { get; set; }
    [Default(1)] public partial int RewardItemCount02 { get; set; }
    [Default(1)] public partial int OpenContentText { get; set; }
    [Default(1)] public partial int GuildBonusText { get; set; }

    public int[] RewardItem => field ??= [RewardItem01, RewardItem02];
    public int[] RewardItemCount => field ??= [RewardItemCount01, RewardItemCount02];
}
