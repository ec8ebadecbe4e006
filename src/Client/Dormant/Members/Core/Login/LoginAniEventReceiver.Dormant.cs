public partial class LoginAniEventReceiver
{
    /// <summary>
    /// Callers can read this value but not set it.
    /// </summary>
    public float SceneFadeTime => sceneFadeTime_;
    public float LogoFadeTime => logoFadeTime_;
}
