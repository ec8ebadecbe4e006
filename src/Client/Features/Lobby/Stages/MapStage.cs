using Host;
using Rendering;

/// <summary>A map seen from above, which the player moves to the sides.</summary>
public abstract partial class MapStage<T> : QelSingleton<T> where T : MapStage<T>
{
    [Set] private float max_ = 8.2f, min_ = -8.2f;

    public float ScreenHightRate => MapScroll.HeightRate;
    public float Min => -MapScroll.Reach(min_);
    public float Max => MapScroll.Reach(max_);

    // The kind of the effect is the drawing side's affair.
    public void ApplyDissolve(KnightObject? knight)
    {
        if (knight != null) knight.gameObject.SetActive(true);
    }

    public void ApplyDissolve(Transform parents) =>
        ApplyDissolve(parents.GetComponentInChildren<KnightObject>(includeInactive: true));
}

/// <summary>How far the camera of a map may go to the sides: the wider the screen, the less.</summary>
internal static class MapScroll
{
    private const float UsualWidth = 1280, Height = 720, UnitsPerPixel = 1 / 72f;

    /// <summary>The width of the screen as if it were 720 high.</summary>
    public static float ScreenWidth => HeightRate * UIManager.ScreenWidth;

    public static float HeightRate => Height / UIManager.ScreenHeight;

    public static float WorldWidth => ScreenWidth * UnitsPerPixel;

    public static float OffsetWidth => (UsualWidth - ScreenWidth) * UnitsPerPixel / 2;

    /// <param name="bound">At the usual width.</param>
    public static float Reach(float bound) => MathF.Abs(MathF.Abs(bound) + UsualWidth * UnitsPerPixel - OffsetWidth - WorldWidth);
}
