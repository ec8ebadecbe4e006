/// <summary>Skills linked to a hero class.</summary>
[Table]
public partial class SkillLinkTable
{
    public partial int Index { get; set; }
    /// <summary>
    /// Holds a BattleType number, not a UnitType: the default of 1 is Defence.
    /// </summary>
    [Default(1)] public partial short HeroType { get; set; }
    /// <summary>
    /// The default of -1 marks a link that names no skill.
    /// </summary>
    [Default(-1)] public partial int SkillLink01 { get; set; }
    [Default(-1)] public partial int SkillLink02 { get; set; }
    [Default(-1)] public partial int SkillLink03 { get; set; }
    [Default(-1)] public partial int SkillLink04 { get; set; }

    public BattleType eHeroType => (BattleType)HeroType;
}
