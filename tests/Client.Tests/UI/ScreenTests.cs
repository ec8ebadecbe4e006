/*
 * Checks how the interface fits the screen: the safe area's anchors, pivot and scale, elements
 * that reach beyond it to the edges, and the resolution given as text. The tests feed in areas or
 * strings and read the results from the controller, the canvas or Hardware.
 */
using System.Numerics;
using Host;

namespace Client.Tests.UI;

public class ScreenTests : WindowWorld
{
    private static SafeAreaController Area => UIManager.instance!.SafeAreaController!;

    /// <summary>
    /// The pivot is the left loss divided by the whole loss: 80 of 160 gives 0.5, 160 of 160 gives
    /// 1, and no loss gives 0. The scale is what remains, 2240 / 2400 = 0.9333.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 2400, 1080, /* pivot */ 0, /* scale */ 1, 1)]
    [InlineData(80, 0, 2240, 1080, 0.5, 0.9333, 1)]
    [InlineData(160, 0, 2240, 1080, 1, 0.9333, 1)]
    [InlineData(0, 0, 1680, 1080, 0, 1, 1)] // no screen has lost that much
    public void The_safe_area_gives_anchors_pivot_and_scale(float x, float y, float width, float height, float pivot, float scaleX, float scaleY)
    {
        int told = 0;
        Area.OnChangedArea += () => told++;
        Area.UpdateSafeArea(new Area(x, y, width, height), new Vector2(2400, 1080));
        Assert.Equal(new Vector2(x / 2400, y / 1080), Area.safeAreaAnchorMin_);
        Assert.Equal(new Vector2(pivot, 1), Area.safeAreaPivot_);
        Assert.Equal(scaleX, Area.safeAreaScale_.X, 0.001);
        Assert.Equal(scaleY, Area.safeAreaScale_.Y, 0.001);
        Assert.Equal(Area.safeAreaAnchorMin_, UIManager.instance!.SafeArea!.AnchorMin);
        Assert.Equal(1, told);
    }

    [Fact]
    public void A_full_screen_element_reaches_the_edges_and_follows_the_area()
    {
        var background = new SceneObject("background", UIManager.instance!.SafeArea!.SceneObject, ui: true);
        background.Rect.Fill();
        background.AddComponent<FullScreen>();
        Step();
        Assert.Equal(new Area(0, 0, 1280, 720), background.Rect.CanvasArea);
        Screen.Resize(2400, 1080);
        Screen.SafeArea = new(80, 0, 2240, 1080);
        Step(2);
        var (left, whole) = (background.Rect.CanvasArea, Canvas.PictureSize);
        // The safe area now begins at 80, yet the background must still start at 0.
        Assert.Equal(0, left.X, 0.5);
        Assert.Equal(whole.X, left.Right, 0.5);
    }

    /// <summary>
    /// Two numbers above zero are needed; otherwise the resolution stays null.
    /// </summary>
    [Theory]
    [InlineData("1280/720", true)]
    [InlineData("1280", false)]
    [InlineData("1280/0", false)]
    [InlineData("wide/720", false)]
    public void The_platform_names_the_resolution(string size, bool isTaken)
    {
        ScreenResolution.instance!.SetResolutionFromAndroid(size);
        Assert.Equal(isTaken ? (1280, 720) : null, Hardware.Resolution);
    }
}
