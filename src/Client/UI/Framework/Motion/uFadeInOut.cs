using System.Collections;
using Host;
using Qel;
using QelMessenger;
using QelNotify;

/// <summary>Covers the screen with a colour, or uncovers it.</summary>
public class uFadeInOut : QelScenelet
{
    [Set] public Image black;

    private CoroutineSystem.Runner? runner;

    protected override void OnCreated() => FadeInOut.Regist(OnFadeInOut);

    protected override void OnDestroyed()
    {
        FadeInOut.UnRegist(OnFadeInOut);
        runner?.Stop();
    }

    public void OnFadeInOut(IMessenger message)
    {
        if (message is not FadeInOut fade) return;
        runner?.Stop();
        black.SceneObject.SetActive(true);
        runner = CoroutineSystem.Play(Fade(fade.time, fade.fadeIn ? 1 : 0, fade.fadeIn ? 0 : 1, fade.color));
    }

    private IEnumerator Fade(float time, float start, float end, Color color)
    {
        // The cover lies over the pause window too, so it can't rest with the game.
        for (float passed = 0; passed < time; passed += QelTime.TimeScale > 0 ? QelTime.DeltaTime : QelTime.UnscaledDeltaTime)
        {
            black.Color = color.WithAlpha(float.Lerp(start, end, passed / time));
            yield return null;
        }
        if (end < 0.5f) black.SceneObject.SetActive(false);
        else black.Color = color.WithAlpha(1);
    }
}
