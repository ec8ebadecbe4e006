/// <summary>One reward of a package and what the player must do for it.</summary>
[Table(64)]
public partial class PackageTable
{
    public partial int Index { get; set; }
    public partial int PackageGroup { get; set; }
    [Default(-1)] public partial int ConnectionGroup { get; set; }
    public partial short PackageType { get; set; }
    public partial int DetailCondition { get; set; }
    [Default(-1)] public partial int DetailConditionValue { get; set; }
    public partial short PackageRewardType { get; set; }
    [Default(999)] public partial short MailType { get; set; }
    public partial int RewardID01 { get; set; }
    public partial int RewardItemNum01 { get; set; }
    public partial int RewardID02 { get; set; }
    public partial int RewardItemNum02 { get; set; }
    public partial int RewardID03 { get; set; }
    public partial int RewardItemNum03 { get; set; }
    public partial int RewardID04 { get; set; }
    public partial int RewardItemNum04 { get; set; }
    public partial int RewardID05 { get; set; }
    public partial int RewardItemNum05 { get; set; }
    public partial int RewardID06 { get; set; }
    public partial int RewardItemNum06 { get; set; }
    public partial int RewardID07 { get; set; }
    public partial int RewardItemNum07 { get; set; }
    public partial int RewardID08 { get; set; }
    public partial int RewardItemNum08 { get; set; }
    public partial int RewardID09 { get; set; }
    public partial int RewardItemNum09 { get; set; }
    public partial int RewardID10 { get; set; }
    public partial int RewardItemNum10 { get; set; }

    /// <summary>
    /// 4 has no name in this enum, and 5 is PurchaseCheck, which is 1 in BuyCondition.
    /// </summary>
    public PackageType ePackageType => (PackageType)PackageType;
    /// <summary>
    /// Gives the way in which the reward is handed out: 1 is Instant, 2 is Mail and 3 is Button.
    /// MailType is a column of its own and defaults to 999 whichever way is chosen.
    /// </summary>
    public PackageRewardType ePackageRewardType => (PackageRewardType)PackageRewardType;
    public MailType eMailType => (MailType)MailType;

    /// <summary>
    /// Ten slots in column order, from RewardID[0] for RewardID01 to RewardID[9] for RewardID10.
    /// The array is made on the first read, so the columns must be filled before that. Callers then
    /// share one array and should not write to it.
    /// </summary>
    public int[] RewardID => field ??= [
        RewardID01, RewardID02, RewardID03, RewardID04, RewardID05, RewardID06, RewardID07, RewardID08, RewardID09, RewardID10
    ];
    /// <summary>
    /// Slot i is the amount for RewardID[i]. A column added or moved in one list has to be added or
    /// moved in the other too, or amounts land on the wrong reward. The length is 10 even for a row
    /// with fewer rewards, so loops must skip unused slots.
    /// </summary>
    public int[] RewardItemNum => field ??= [
        RewardItemNum01, RewardItemNum02, RewardItemNum03, RewardItemNum04, RewardItemNum05, RewardItemNum06, RewardItemNum07,
        RewardItemNum08, RewardItemNum09, RewardItemNum10
    ];
}
