/// <summary>One hit of a skill: what it does, to whom, how far, and which hit comes next.</summary>
[Table(1)]
public partial class SkillHitTable
{
    /// <summary>
    /// GetAddResultTable gives null for a row whose Index is not above 0, even if it names a
    /// result.
    /// </summary>
    public partial int Index { get; set; }
    [Default(-1)] public partial int SkillGroup { get; set; }
    public partial short ReferenceType { get; set; }
    /// <summary>
    /// 0 means Damage, not an empty value, since SkillType has no None.
    /// </summary>
    public partial short SkillType { get; set; }
    public partial bool ValueApplyRate { get; set; }
    /// <summary>
    /// Text rather than a number, with "none" in lower case as its default. StatusTargetType and
    /// Immune default to "None", so a case-sensitive comparison has to use the spelling of the
    /// right column.
    /// </summary>
    [Default("none")] public partial string SkillValue { get; set; }
    public partial short ConditionType { get; set; }
    [Default(-1)] public partial float ComboValue2 { get; set; }
    [Default(-1)] public partial float ComboValue3 { get; set; }
    [Default(-1)] public partial int AddResultValue01 { get; set; }
    [Default(-1)] public partial int AddResultValue02 { get; set; }
    public partial short StatusType { get; set; }
    public partial float SkillDurationTime { get; set; }
    [Default(1)] public partial int SkillApplyCount { get; set; }
    /// <summary>
    /// 0 means Self, so this column cannot say that there is no target.
    /// </summary>
    public partial short SkillTarget { get; set; }
    public partial short ClassType { get; set; }
    /// <summary>
    /// The default of 10 is TargetType.Selected; 0 would be None.
    /// </summary>
    [Default(10)] public partial short TargetType { get; set; }
    public partial short StatusTarget { get; set; }
    [Default("None")] public partial string StatusTargetType { get; set; }
    public partial short TargetPriority { get; set; }
    public partial short PastTarget { get; set; }
    public partial int TargetCount { get; set; }
    public partial float HitDelayTime { get; set; }
    [Default(1)] public partial int SkillOverlap { get; set; }
    public partial short Projectile { get; set; }
    [Default(1)] public partial int ProjectileTarget { get; set; }
    public partial short Scale { get; set; }
    [Default(-1)] public partial float ScaleRange01 { get; set; }
    [Default(-1)] public partial float ScaleRange02 { get; set; }
    public partial short ExpScale { get; set; }
    [Default(-1)] public partial float ExpRange01 { get; set; }
    [Default(-1)] public partial float ExpRange02 { get; set; }
    /// <summary>
    /// Key of the next hit. GetAddHitTable follows it only when it is above 0, so both -1 and 0 end
    /// the chain with null.
    /// </summary>
    [Default(-1)] public partial int AddSkillHit { get; set; }
    /// <summary>
    /// GetAddResultTable looks up this key alone; a caller that wants the rows of AddSkillResult2
    /// to 4 has to find them itself.
    /// </summary>
    [Default(-1)] public partial int AddSkillResult1 { get; set; }
    [Default(-1)] public partial int AddSkillResult2 { get; set; }
    [Default(-1)] public partial int AddSkillResult3 { get; set; }
    [Default(-1)] public partial int AddSkillResult4 { get; set; }
    public partial short BuffType { get; set; }
    [Default(-1)] public partial int ValueDesc { get; set; }
    [Default(-1)] public partial int SkillUpSummary { get; set; }
    [Default("None")] public partial string Immune { get; set; }
    public partial bool ResetTarget { get; set; }

    /// <summary>
    /// The property and the enum share a name. Inside the parentheses of a cast the compiler looks
    /// for a type, so the enum is meant there and the number after it; the prefix keeps the typed
    /// view apart from both.
    /// </summary>
    public ReferenceType eReferenceType => (ReferenceType)ReferenceType;
    public SkillType eSkillType => (SkillType)SkillType;
    public ConditionType eConditionType => (ConditionType)ConditionType;
    public StatusType eStatusType => (StatusType)StatusType;
    public SkillTarget eSkillTarget => (SkillTarget)SkillTarget;
    /// <summary>
    /// ClassType holds a BattleType number, so 2 reads as Physical. TargetPriority.ClassType is a
    /// different thing, a member of an enum.
    /// </summary>
    public BattleType eClassType => (BattleType)ClassType;
    public TargetType eTargetType => (TargetType)TargetType;
    public StatusTarget eStatusTarget => (StatusTarget)StatusTarget;
    public TargetPriority eTargetPriority => (TargetPriority)TargetPriority;
    public PastTarget ePastTarget => (PastTarget)PastTarget;
    public Projectile eProjectile => (Projectile)Projectile;
    public ScaleType eScale => (ScaleType)Scale;
    /// <summary>
    /// ExpScale uses the same shapes as Scale, so a new ScaleType member becomes valid for both
    /// columns.
    /// </summary>
    public ScaleType eExpScale => (ScaleType)ExpScale;
    public BuffType eBuffType => (BuffType)BuffType;
}
