/// <summary>A skill with its conditions, ranges, cool-down, casting clip and the first hits of its chains.</summary>
[Table(2)]
public partial class SkillTable
{
    public partial int Index { get; set; }
    /// <summary>
    /// Text with "None" as its default, while AnimClip defaults to "none" in lower case; a
    /// case-sensitive check must use the matching spelling.
    /// </summary>
    [Default("None")] public partial string DungeonType { get; set; }
    public partial int SumSkillPoint { get; set; }
    [Default(100)] public partial int SkillName { get; set; }
    /// <summary>
    /// Read as a SkillDirection, just like the SkillDirection column, so the two typed views can be
    /// compared directly although the columns are separate.
    /// </summary>
    public partial short SkillDivision { get; set; }
    [Default("skill")] public partial string SkillIconFolder { get; set; }
    [Default("1040")] public partial string SkillIcon { get; set; }
    public partial int Desc { get; set; }
    /// <summary>
    /// 0 is SkillAttribute.ALL, a usable value and not an empty one.
    /// </summary>
    public partial short SkillAttribute { get; set; }
    public partial short SkillDirection { get; set; }
    public partial sbyte SkillGroup { get; set; }
    /// <summary>
    /// The first of two flag conditions, each with a key and two values. SkillFlagKeyB and its
    /// values form the second, and FlagKeyCal names And or Or to join them.
    /// </summary>
    public partial short SkillFlagKey { get; set; }
    [Default(-1)] public partial int FlagKeyValue01 { get; set; }
    [Default(-1)] public partial int FlagKeyValue02 { get; set; }
    public partial short FlagKeyCal { get; set; }
    public partial short SkillFlagKeyB { get; set; }
    [Default(-1)] public partial int FlagKeyBValue01 { get; set; }
    [Default(-1)] public partial int FlagKeyBValue02 { get; set; }
    public partial bool FlagTarget { get; set; }
    public partial float SKillRangeFront { get; set; }
    public partial float SKillRangeCenter { get; set; }
    public partial float SKillRangeBack { get; set; }
    public partial bool CooldownFixed { get; set; }
    [Default(1)] public partial float FirstCoolDown { get; set; }
    [Default(1)] public partial float Cooldown { get; set; }
    public partial float MobCooldownMin { get; set; }
    public partial float MobCooldownMax { get; set; }
    [Default(-1)] public partial int CooldownLvValue { get; set; }
    [Default(-1)] public partial int ActCount { get; set; }
    public partial short SkillProtect { get; set; }
    [Default("none")] public partial string AnimClip { get; set; }
    [Default(-1)] public partial float CastTime { get; set; }
    [Default(-1)] public partial float CastTimeNoCut { get; set; }
    /// <summary>
    /// The default of -1 marks an empty slot. A caller has to test for it before looking up the
    /// hit, as the SkillHit array passes it on unchanged.
    /// </summary>
    [Default(-1)] public partial int SkillHit01 { get; set; }
    [Default(-1)] public partial int SkillHit02 { get; set; }
    [Default(-1)] public partial int SkillHit03 { get; set; }
    [Default(-1)] public partial int SkillHit04 { get; set; }
    [Default(-1)] public partial int SkillHit05 { get; set; }
    [Default(-1)] public partial sbyte SkillPlayTime { get; set; }
    [Default(-1)] public partial int SkillText01 { get; set; }
    [Default(-1)] public partial int SkillText02 { get; set; }
    [Default(-1)] public partial int SkillText03 { get; set; }

    public SkillDirection eSkillDivision => (SkillDirection)SkillDivision;
    public SkillAttribute eSkillAttribute => (SkillAttribute)SkillAttribute;
    public SkillDirection eSkillDirection => (SkillDirection)SkillDirection;
    public SkillFlagKey eSkillFlagKey => (SkillFlagKey)SkillFlagKey;
    public FlagKeyCal eFlagKeyCal => (FlagKeyCal)FlagKeyCal;
    /// <summary>
    /// Both flag keys share one enum, so a number means the same condition in either place.
    /// </summary>
    public SkillFlagKey eSkillFlagKeyB => (SkillFlagKey)SkillFlagKeyB;
    public SkillProtect eSkillProtect => (SkillProtect)SkillProtect;

    /// <summary>
    /// Built on the first read and kept in the backing field, so later reads return the same array.
    /// Set the five columns before that read: a change to SkillHit01 afterwards does not reach the
    /// array. The caller gets the kept array itself, so writing to it changes what later readers
    /// see. It has five entries even when slots are empty: a lone hit 7 in the first slot gives 7,
    /// -1, -1, -1, -1, with SkillHit01 at position 0.
    /// </summary>
    public int[] SkillHit => field ??= [SkillHit01, SkillHit02, SkillHit03, SkillHit04, SkillHit05];
    /// <summary>
    /// Kept in the same way as SkillHit, with three entries; empty ones stay in place as -1.
    /// </summary>
    public int[] SkillText => field ??= [SkillText01, SkillText02, SkillText03];
}
