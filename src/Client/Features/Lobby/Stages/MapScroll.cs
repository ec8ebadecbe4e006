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
