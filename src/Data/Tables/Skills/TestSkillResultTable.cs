/// <summary>A status text that developers try out on a unit.</summary>
/// <param name="play">Shows the text on the tester's unit.</param>
public sealed class TestSkillResultTable(Action<TestSkillResultTable> play)
{
    /// <summary>
    /// Inside this class the name EffectBone means this nested enum and hides the shared one.
    /// Passing a bone from one to the other takes a cast, which works because the numbers agree
    /// from 0 to 13.
    /// </summary>
    public enum EffectBone
    {
        Root = 0, NameTag = 1, Eff1 = 2, Eff2 = 3, Eff3 = 4, Head = 5, Spine = 6, Spine1 = 7, R_Foot = 8, L_Foot = 9, Prop1 = 10, Prop2 = 11,
        R_Hand = 12, L_Hand = 13
    }

    public string AnimClip { get; set; } = "";
    public EffectBone eEffectBone { get; set; }
    public string Effect { get; set; } = "";
    public string ShaderEffect { get; set; } = "";
    public string StatusTextAniClip { get; set; } = "";
    public EffectBone eStatusTextBone { get; set; }
    public int StatsText { get; set; }
    public sbyte StatsUpDown { get; set; }
    public int ConditionMarkType { get; set; }
    public string DeathEffect { get; set; } = "";
    public string Sound { get; set; } = "";
    public string Model { get; set; } = "";

    /// <summary>
    /// Hands over the object itself, so the callback sees the property values of the moment. A null
    /// callback fails only here, not in the constructor.
    /// </summary>
    public void PLAY() => play(this);
}
