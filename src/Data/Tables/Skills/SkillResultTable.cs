/// <summary>How a hit shows on the unit that it meets.</summary>
[Table(6)]
public partial class SkillResultTable
{
    public partial int Index { get; set; }
    public partial string AnimClip { get; set; }
    /// <summary>
    /// 0 is Root, a real bone. EffectBone has no None, so this number alone cannot say that there
    /// is no bone; the same holds for StatusTextBone and ExtraEffectBone.
    /// </summary>
    public partial short EffectBone { get; set; }
    public partial string Effect { get; set; }
    public partial string ShaderEffect { get; set; }
    public partial string CameraShake { get; set; }
    public partial string StatusTextAniClip { get; set; }
    public partial short StatusTextBone { get; set; }
    [Default(-1)] public partial int StatsText { get; set; }
    [Default(-1)] public partial sbyte StatsUpDown { get; set; }
    /// <summary>
    /// Holds a SkillType number, through eConditionMark, and 0 there is Damage rather than no mark.
    /// </summary>
    public partial short ConditionMark { get; set; }
    [Default("None")] public partial string Sign { get; set; }
    public partial string DeathEffect { get; set; }
    public partial string Sound { get; set; }
    public partial string Model { get; set; }
    public partial float KnockBackHeight { get; set; }
    /// <summary>
    /// Unlike the bones, this one has an empty value: 0 is ImageFont.None.
    /// </summary>
    public partial short ImageFont { get; set; }
    public partial string DeBuffMark { get; set; }
    public partial short ExtraEffectBone { get; set; }
    public partial string ExtraEffect { get; set; }

    /// <summary>
    /// The three bone columns go through one enum, so a bone added to EffectBone is open to all of
    /// them.
    /// </summary>
    public EffectBone eEffectBone => (EffectBone)EffectBone;
    public EffectBone eStatusTextBone => (EffectBone)StatusTextBone;
    public SkillType eConditionMark => (SkillType)ConditionMark;
    public ImageFont eImageFont => (ImageFont)ImageFont;
    public EffectBone eExtraEffectBone => (EffectBone)ExtraEffectBone;
}
