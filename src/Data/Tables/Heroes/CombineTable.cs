/// <summary>A combination rule: what goes in, the box that comes out, and the odds.</summary>
[Table(24)]
public partial class CombineTable
{
    public partial int Index { get; set; }
    public partial short CombineType { get; set; }
    public partial short ItemSubType { get; set; }
    public partial sbyte TypeValue { get; set; }
    public partial short BattleType { get; set; }
    public partial sbyte Tier1 { get; set; }
    public partial sbyte Tier2 { get; set; }
    public partial int Reward1 { get; set; }
    public partial float Reward1_prob { get; set; }
    public partial int Reward2 { get; set; }
    public partial float Reward2_prob { get; set; }
    public partial int Ref_UnitID { get; set; }
    public partial int Ref_EquipID { get; set; }

    public CombineType eCombineType => (CombineType)CombineType;
    public ItemSubType eItemSubType => (ItemSubType)ItemSubType;
    public BattleType eBattleType => (BattleType)BattleType;
}
