public partial class SkillIllustrationConfig
{
    public const float defaultX = 0;
    public const float defaultY = 0;
    public bool isSetting_;
    /// <summary>
    /// Reads the public field, which callers can also set directly.
    /// </summary>
    public bool IsSetting => isSetting_;
    public float GetScale() => scale_;
}
