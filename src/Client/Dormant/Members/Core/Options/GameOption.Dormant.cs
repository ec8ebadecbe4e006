public partial class GameOption
{
    /// <summary>
    /// These three only read the option fields, so an option cannot be changed through them.
    /// </summary>
    public bool isSkillDirection => showSkillDirection_;
    public bool isSkillDarkEffect => showSkillDarkEffect_;
    public bool isCameraShake => showCameraShake_;
}
