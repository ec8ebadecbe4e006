/// <summary>A recipe: up to five materials and what they turn into.</summary>
[Table(56)]
public partial class ItemMixTable
{
    public partial int Index { get; set; }
    public partial short MixType { get; set; }
    public partial int ResourceIndex01 { get; set; }
    /// <summary>
    /// An sbyte holds at most 127 of one material. Totals over several mixes need an int: 3 mixes
    /// of 50 make 150.
    /// </summary>
    public partial sbyte ResourceCount01 { get; set; }
    public partial int ResourceIndex02 { get; set; }
    public partial sbyte ResourceCount02 { get; set; }
    public partial int ResourceIndex03 { get; set; }
    public partial sbyte ResourceCount03 { get; set; }
    public partial int ResourceIndex04 { get; set; }
    public partial sbyte ResourceCount04 { get; set; }
    public partial int ResourceIndex05 { get; set; }
    public partial sbyte ResourceCount05 { get; set; }
    public partial int RewardItem01 { get; set; }
    public partial int RewardItemNum01 { get; set; }
    public partial int CostItem01 { get; set; }
    public partial int CostItemNum01 { get; set; }

    public MixType eMixType => (MixType)MixType;

    /// <summary>
    /// Slot i pairs with ResourceCount[i], so both lists must keep the same order; index 4 is
    /// ResourceIndex05. The length is 5 even when a recipe uses fewer materials, so readers have to
    /// pass over unused slots.
    /// </summary>
    public int[] ResourceIndex => field ??= [ResourceIndex01, ResourceIndex02, ResourceIndex03, ResourceIndex04, ResourceIndex05];
    public sbyte[] ResourceCount => field ??= [ResourceCount01, ResourceCount02, ResourceCount03, ResourceCount04, ResourceCount05];
    /// <summary>
    /// A list of one, which can be looped over in the same way as the materials. RewardItemNum[0]
    /// is its amount.
    /// </summary>
    public int[] RewardItem => field ??= [RewardItem01];
    public int[] RewardItemNum => field ??= [RewardItemNum01];
    /// <summary>
    /// Has the same one-slot shape as the reward: CostItemNum[0] belongs to CostItem[0].
    /// </summary>
    public int[] CostItem => field ??= [CostItem01];
    public int[] CostItemNum => field ??= [CostItemNum01];
}
