using System.Collections;
using Host;

/// <summary>What toasts and notices have in common: they come, stay and go by themselves, and cover nothing that is read or pressed.
/// </summary>
internal static class FadingNote
{
    public const float FadeIn = 0.3f;

    /// <summary>Free room around what it says.</summary>
    public const float Across = 28, Down = 4;

    private const float FadeOut = 2 * FadeIn, QuickEnd = 0.12f;

    /// <param name="stay">Seconds in full sight.</param>
    /// <param name="place">Finds it a place: now, and whenever another window is open.</param>
    /// <param name="endsWithWindow">The note goes at once when the player goes on to another window.</param>
    public static IEnumerator Play(CanvasGroup group, float stay, Action place, bool endsWithWindow = false)
    {
        place();
        group.Alpha = 0;
        yield return null;
        var (open, window) = (UILayerSystem.GetLayerItems().ToArray(), Newest());
        bool hasActed = false;
        float left = FadeIn + stay + FadeOut;
        for (float age = 0; left > 0; age += QelTime.DeltaTime, left -= QelTime.DeltaTime)
        {
            group.Alpha = MathF.Min(1, MathF.Min(age / FadeIn, left / FadeOut));
            yield return null;
            hasActed |= Controls.Pressed(Key.Escape) || Controls.Pointers.Any(static pointer => pointer.Phase == PointerPhase.Began);
            if (UILayerSystem.GetLayerItems().SequenceEqual(open)) continue;
            open = [.. UILayerSystem.GetLayerItems()];
            if (Newest() is var now && now == window) continue;
            window = now;
            if (endsWithWindow && hasActed) break;
            place();
        }
        for (float alpha = group.Alpha; left > 0 && group.Alpha > 0;)
        {
            group.Alpha = MathF.Max(0, group.Alpha - alpha * Clock.UnscaledDelta / QuickEnd);
            yield return null;
        }
        group.Alpha = 0;
        yield return null;
    }

    private static UIBase? Newest() =>
        UILayerSystem.GetLayerItems()
            .Find(static window => window != null && window.GetComponentInChildren<PopIn>(includeInactive: true) != null);
}
