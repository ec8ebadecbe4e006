/// <summary>Heroes who belong together, with the reward for owning all of them.</summary>
[Table(46)]
public partial class RelationShipTable
{
    public partial int Index { get; set; }
    [Default(1001)] public partial int RelationName { get; set; }
    public partial int RelationStory { get; set; }
    public partial int HeroUnit01 { get; set; }
    public partial int HeroUnit02 { get; set; }
    public partial int HeroUnit03 { get; set; }
    public partial int HeroUnit04 { get; set; }
    public partial int HeroUnit05 { get; set; }
    public partial int RewardItem01 { get; set; }
    public partial int RewardItemNum01 { get; set; }
}
