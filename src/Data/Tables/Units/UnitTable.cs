/// <summary>A hero, monster or spirit with its texts, skins, skills and base status values.</summary>
[Table(3)]
public partial class UnitTable
{
    public partial int Index { get; set; }
    /// <summary>
    /// A key into the texts, not the name itself: TableExtended.GetName looks it up among the texts
    /// of kind Level.
    /// </summary>
    [Default(1999)] public partial int Name { get; set; }
    /// <summary>
    /// TableExtended compares this with its tier constants, 5 for legendary and 7 for mythology.
    /// </summary>
    [Default(1)] public partial sbyte Tier { get; set; }
    [Default(1)] public partial int Skin { get; set; }
    [Default(1)] public partial int RankSkin { get; set; }
    [Default(1)] public partial int EvolveSkin { get; set; }
    public partial short Type { get; set; }
    public partial short SubType { get; set; }
    /// <summary>
    /// The default of -1 names no unit; test for it before using the number as a key.
    /// </summary>
    [Default(-1)] public partial int HeroAwake { get; set; }
    public partial short BattleType { get; set; }
    public partial short DamageType { get; set; }
    public partial short ArmorType { get; set; }
    [Default(2999)] public partial int Desc { get; set; }
    /// <summary>
    /// The default is 1040, whereas the other skill columns default to -1. A test for -1 therefore
    /// finds an empty passive slot but not an ultimate skill that was left out.
    /// </summary>
    [Default(1040)] public partial int UltimateSkill { get; set; }
    /// <summary>
    /// The five passive slots are separate columns without a combined array, so code that walks
    /// them has to name each and skip -1.
    /// </summary>
    [Default(-1)] public partial int PasSkill01 { get; set; }
    [Default(-1)] public partial int PasSkill02 { get; set; }
    [Default(-1)] public partial int PasSkill03 { get; set; }
    [Default(-1)] public partial int PasSkill04 { get; set; }
    [Default(-1)] public partial int PasSkill05 { get; set; }
    [Default(-1)] public partial int ActSkill { get; set; }
    [Default(-1)] public partial int ActSkill2 { get; set; }
    [Default(-1)] public partial int RankSkill { get; set; }
    [Default(-1)] public partial int LinePassive { get; set; }
    public partial float BattlePointRate { get; set; }
    /// <summary>
    /// Attack, Defence and HP are whole numbers with a default of 1, so a row that leaves them out
    /// still has values above zero.
    /// </summary>
    [Default(1)] public partial int Attack { get; set; }
    [Default(1)] public partial int Defence { get; set; }
    [Default(1)] public partial int HP { get; set; }
    public partial float AttackSpeed { get; set; }
    /// <summary>
    /// This and CriticalDamage default to 2 and 100, so a unit without its own numbers does not
    /// start from zero.
    /// </summary>
    [Default(2)] public partial float CriticalProb { get; set; }
    [Default(100)] public partial float CriticalDamage { get; set; }
    public partial float AttackPenRate { get; set; }
    public partial float AttackDamageReduce { get; set; }
    public partial float DodgeProb { get; set; }
    public partial int MoveSpeed { get; set; }
    [Default(-1)] public partial int Dialog { get; set; }
    public partial int SummonDialog { get; set; }
    public partial int KeyValue { get; set; }
    [Default(10)] public partial float MarketPrice { get; set; }
    public partial bool Seal { get; set; }
    public partial int HeroInfo { get; set; }
    public partial int Group { get; set; }
    /// <summary>
    /// Defaults to -1, unlike Group and Group02, which name no default.
    /// </summary>
    [Default(-1)] public partial int Group01 { get; set; }
    public partial int Group02 { get; set; }
    public partial short DevStep { get; set; }

    /// <summary>
    /// These views cast without a check, so a number outside the enum passes silently and matches
    /// no named member.
    /// </summary>
    public UnitType eType => (UnitType)Type;
    /// <summary>
    /// IsMythlogyAwakeHero relies on this view: tier 7 alone is not enough, as a Normal unit of
    /// that tier gives false.
    /// </summary>
    public SubType eSubType => (SubType)SubType;
    public BattleType eBattleType => (BattleType)BattleType;
    public DamageType eDamageType => (DamageType)DamageType;
    public ArmorType eArmorType => (ArmorType)ArmorType;
    public DevStep eDevStep => (DevStep)DevStep;
}
