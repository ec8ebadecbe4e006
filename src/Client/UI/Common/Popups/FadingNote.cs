using System.Collections;
using Host;

/// <summary>What toasts and notices have in common: they come, stay and go by themselves, and nothing is pressed on them.</summary>
internal static class FadingNote
{
    public const float FadeIn = 0.3f;
    private const float FadeOut = 2 * FadeIn;

    /// <param name="stay">Seconds in full sight.</param>
    public static IEnumerator Play(CanvasGroup group, float stay)
    {
        group.Alpha = 0;
        yield return null;
        for (float left = FadeIn; left > 0;)
        {
            left = MathF.Max(0, left - QelTime.DeltaTime);
            group.Alpha = (FadeIn - left) / FadeIn;
            yield return null;
        }
        yield return new WaitForSecondsQelTime(stay);
        for (float left = FadeOut; left > 0;)
        {
            left = MathF.Max(0, left - QelTime.DeltaTime);
            group.Alpha = left / FadeOut;
            yield return null;
        }
        yield return null;
    }
}
