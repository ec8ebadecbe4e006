using Host;

/// <summary>The title's timeline calls these at its moments; they reach the title window when it is open.</summary>
public partial class LoginAniEventReceiver : QelSingleton<LoginAniEventReceiver>
{
    [Set] private float sceneFadeTime_ = 2.4f;
    [Set] private float logoFadeTime_ = 1.4f;

    private static LoginMainSpriteAction? Window => UIManager.GetUI<LoginMainSpriteAction>(eUIType.login_MainSprite);

    public void ShowTitleLogo()
    {
        var window = Window;
        if (window != null) window.ShowTitleLogo(logoFadeTime_);
    }

    public void ClearTitleLogo()
    {
        var window = Window;
        if (window != null) window.ClearTitleLogo();
    }

    /// <summary>The curtain in front of the title opens.</summary>
    public void FadeIn()
    {
        var window = Window;
        if (window != null) window.OnFadeIn(sceneFadeTime_);
    }
}
