/*
 * Tells whether a screen fade is running.
 */
namespace Qel.Scene;

public partial class SceneManager
{
    public static bool IsFading()
    {
        // The updater found is kept for later calls; when there is none, nothing counts as fading.
        if (fadeUpdater == null) fadeUpdater = FindFade(add: false);
        return fadeUpdater != null && fadeUpdater.IsProgress;
    }
}
