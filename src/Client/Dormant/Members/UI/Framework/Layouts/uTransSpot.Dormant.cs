/*
 * Relates the designed screen size to the real one, computed anew on each access.
 */
using Host;

public partial class uTransSpot
{
    private const float DesignedWidth = 1280;
    /// <summary>
    /// A screen 2560 wide gives 0.5.
    /// </summary>
    public static float ScreenWidthRate => DesignedWidth / Screen.Width;
    public static float ScreenHightRate => Screen.Height / DesignedHeight;
    public UIRect MyRectTransform => (UIRect)transform;
}
