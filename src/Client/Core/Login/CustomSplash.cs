/*
 * Plays a row of pictures over the whole window and then broadcasts EndSplashProcess. OnOpenUI
 * calls DoSplash, which runs CoSplash as a task; that sets up each picture in turn and lets CoFade
 * bring it in and take it out. Both coroutines share the deadline in due, which moves on from the
 * previous deadline and not from the current time, so a slow frame shortens what follows instead
 * of delaying the whole.
 */
using System.Collections;
using System.Numerics;
using Host;
using QelNotify.Login;

/// <summary>Shows the pictures before the title, one after the other.</summary>
[Template("UI/kor/CustomSplash"), Window(eUIType.intro_CustomSplash)]
public partial class CustomSplash : UIBase
{
    private const float EmptyTime = 3; // seconds, when there is nothing to show

    /// <summary>When what is under way ends. The long frames in which the title is prepared don't add to it.</summary>
    private float due;

    [Set] public float fadeTime_ = 2;
    [Set] public List<SplashInfo> splashInfos_ = [];
    [Ui] private Image splashimage_;
    [Ui] private Image bgimage_;
    [Ui] private Image logoimage_;

    public class SplashInfo
    {
        /// <summary>Seconds between the two fades.</summary>
        [Set] public float showTime;
        [Set] public Color fadeColor = Color.Black;

        /// <summary>Of the logo; 0 takes its own size.</summary>
        [Set] public float scale;
        [Set] public Sprite? logoAsset;
        [Set] public Sprite? bgAsset;
        [Set] public SceneObject? effect;
    }

    public override IEnumerator OnOpenUI(object? param)
    {
        Transform.SceneObject.Rect.OffsetMin = Transform.SceneObject.Rect.OffsetMax = Vector2.Zero;
        DoSplash(false, static () => EndSplashProcess.TempInstance.BroadCast());
        yield return null;
    }

    public void DoSplash(bool isSkip, Action? completed)
    {
        foreach (var info in splashInfos_) Show(info.effect, false);
        StartTask(CoSplash(isSkip, completed));
    }

    private IEnumerator CoSplash(bool isSkip, Action? completed)
    {
        splashimage_.Color = Color.Black;
        logoimage_.SceneObject.SetActive(true);
        bgimage_.SceneObject.SetActive(true);
        yield return null;
        // Each later step adds its length to this start. From 10, with a fade of 2 and a showTime
        // of 3, the hold ends at 15 even if Prepare took 1.5 of those seconds.
        due = Clock.RealTime;
        for (int i = 0; !isSkip && i < splashInfos_.Count; i++)
        {
            var info = splashInfos_[i];
            (bgimage_.Sprite, bgimage_.Enabled) = (info.bgAsset, info.bgAsset is not null);
            (logoimage_.Sprite, logoimage_.Enabled) = (info.logoAsset, info.logoAsset is not null);
            logoimage_.SetNativeSize();
            logoimage_.Transform.LocalScale = new Vector3(info.scale <= 0 ? 1 : info.scale);
            Show(info.effect, true);
            yield return CoFade(info.fadeColor, false);
            // Now that nothing moves nobody sees its long frames.
            TitleBackground.Prepare();
            for (due += info.showTime; Clock.RealTime < due;) yield return null;
            yield return CoFade(info.fadeColor, true);
            Show(info.effect, false);
        }
        yield return null;
        // Depends on the number of pictures alone, so an empty list is waited for even when isSkip
        // is set.
        if (splashInfos_.Count == 0) yield return new WaitSeconds(EmptyTime);
        completed?.Invoke();
    }

    private IEnumerator CoFade(Color fadeColor, bool isFadeOut)
    {
        due += fadeTime_;
        // The last pass runs with rest at 0, so a fade ends at exactly 1 or 0. A fadeTime_ of 0
        // skips the loop and with it the division.
        for (float rest = fadeTime_; rest > 0;)
        {
            rest = MathF.Max(due - Clock.RealTime, 0);
            // Fading in over 2 seconds, rest 2 gives alpha 0, rest 1 gives 0.5 and rest 0 gives 1;
            // fading out runs the same curve backwards.
            float alpha = 1 - EaseInOutCubic((isFadeOut ? fadeTime_ - rest : rest) / fadeTime_);
            splashimage_.Color = Color.Lerp(Color.Black, fadeColor, 1 - alpha).WithAlpha(alpha);
            bgimage_.Alpha = logoimage_.Alpha = alpha;
            yield return null;
        }
    }

    private static float EaseInOutCubic(float t) => t < 0.5f ? 4 * t * t * t : 0.5f * (MathF.Pow(2 * t - 2, 3) + 2);

    private static void Show(SceneObject? effect, bool show)
    {
        if (effect != null) effect.SetActive(show);
    }
}
