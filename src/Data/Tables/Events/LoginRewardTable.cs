/// <summary>One day of an attendance track.</summary>
[Table(38)]
public partial class LoginRewardTable
{
    public partial int Index { get; set; }
    [Default("버그 방지용 보상")] public partial string RewardDes { get; set; }
    public partial sbyte RewardType { get; set; }
    public partial sbyte Attendance { get; set; }
    public partial int RewardItem { get; set; }
    public partial int RewardItemNum { get; set; }
    public partial short HighLightValue { get; set; }
    [Default("0")] public partial string PrefabName { get; set; }
    public partial short MailType { get; set; }

    public MailType eMailType => (MailType)MailType;
}
