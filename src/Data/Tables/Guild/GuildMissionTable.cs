/// <summary>A mission of the whole guild with three milestones.</summary>
[Table(55)]
public partial class GuildMissionTable
{
    public partial int Index { get; set; }
    [Default("버그 방지용 업적")] public partial string GuildMissionDE { get; set; }
    public partial short GMType { get; set; }
    [Default(9999)] public partial int GMTitleName { get; set; }
    [Default(9999)] public partial int GMDescribe { get; set; }
    public partial short GMContents { get; set; }
    [Default(10)] public partial int NeedCount_Milestone01 { get; set; }
    [Default(9999)] public partial int Reward_Milestone01 { get; set; }
    [Default(1)] public partial int RewardCount_Milesone01 { get; set; }
    [Default(20)] public partial int NeedCount_Milestone02 { get; set; }
    [Default(9999)] public partial int Reward_Milestone02 { get; set; }
    [Default(1)] public partial int RewardCount_Milesone02 { get; set; }
    [Default(30)] public partial int NeedCount_Milestone03 { get; set; }
    [Default(9999)] public partial int Reward_Milestone03 { get; set; }
    [Default(1)] public partial int RewardCount_Milesone03 { get; set; }

    public GMType eGMType => (GMType)GMType;
    public GMContents eGMContents => (GMContents)GMContents;

    public int[] NeedCount_Milestone => field ??= [NeedCount_Milestone01, NeedCount_Milestone02, NeedCount_Milestone03];
    public int[] Reward_Milestone => field ??= [Reward_Milestone01, Reward_Milestone02, Reward_Milestone03];
    public int[] RewardCount_Milesone => field ??= [RewardCount_Milesone01, RewardCount_Milesone02, RewardCount_Milesone03];
}
