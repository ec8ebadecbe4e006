using Rendering;

namespace Qel.Scene;

public partial class SceneManager
{
    private static ScreenFadeUpdator? fadeUpdater;

    /// <summary>Freezes the screen and blocks input, until <see cref="HideScreenShot"/>.</summary>
    public static void ShowScreenShot(ScreenFadeUpdator.FadeType type)
    {
        if (type != ScreenFadeUpdator.FadeType.None && FindFade(add: true) is { } fade) fade.TakeScreenShot(type);
        UIBlocking.On(false);
    }

    /// <summary>Dissolves the frozen screen.</summary>
    public static void HideScreenShot(ScreenFadeUpdator.FadeType type)
    {
        UIBlocking.Off();
        if (type == ScreenFadeUpdator.FadeType.None) return;
        fadeUpdater = FindFade(add: true);
        if (fadeUpdater != null) fadeUpdater.Fade(type);
    }

    private static ScreenFadeUpdator? FindFade(bool add)
    {
        var root = UISystem.Instance;
        if (root == null || root.UICamera == null) return null;
        return add ? root.UICamera.SceneObject.GetOrAddComponent<ScreenFadeUpdator>() : root.UICamera.GetComponent<ScreenFadeUpdator>();
    }
}
