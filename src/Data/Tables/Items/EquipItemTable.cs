/// <summary>A kind of equipment piece.</summary>
[Table(4)]
public partial class EquipItemTable
{
    [Default(1000)] public partial int Index { get; set; }
    public partial short EquipType { get; set; }
    [Default(-1)] public partial int GroupID { get; set; }
    public partial short ItemGrade { get; set; }
    public partial short ItemTier { get; set; }
    public partial float UpgradeEXP { get; set; }
    public partial short AttackType { get; set; }
    public partial short BattleType { get; set; }
    public partial short OptionType { get; set; }
    public partial int Only { get; set; }
    public partial short StatusType { get; set; }
    public partial float StatValue { get; set; }
    public partial int OptionGroup1 { get; set; }
    public partial int OptionGroup2 { get; set; }
    public partial int OptionGroup3 { get; set; }
    public partial int OptionGroup4 { get; set; }
    public partial int OptionGroup5 { get; set; }
    public partial int SkillIndex { get; set; }
    public partial short ReforgePossibleType { get; set; }

    public ItemSubType eEquipType => (ItemSubType)EquipType;
    public AttackType eAttackType => (AttackType)AttackType;
    public BattleType eBattleType => (BattleType)BattleType;
    public OptionType eOptionType => (OptionType)OptionType;
    public StatusType eStatusType => (StatusType)StatusType;
    public ReforgePossibleType eReforgePossibleType => (ReforgePossibleType)ReforgePossibleType;
}
