/// <summary>A short fixed list of items: mileage rewards, or what opening a guild raid costs.</summary>
[Table(59)]
public partial class ItemDropTable
{
    [Default(1000)] public partial int Index { get; set; }
    public partial short DropType { get; set; }
    public partial sbyte DropStep { get; set; }
    [Default(-1)] public partial int RewardIndex01 { get; set; }
    [Default(-1)] public partial int RewardINum01 { get; set; }
    [Default(-1)] public partial int RewardIndex02 { get; set; }
    [Default(-1)] public partial int RewardINum02 { get; set; }

    public DropType eDropType => (DropType)DropType;

    public int[] RewardIndex => field ??= [RewardIndex01, RewardIndex02];
    public int[] RewardINum => field ??= [RewardINum01, RewardINum02];
}
