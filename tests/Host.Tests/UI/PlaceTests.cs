using System.Numerics;

namespace Host.Tests.UI;

public class PlaceTests : Stage
{
    // Anchors, pivot, position and size in a panel of 300 x 200 at 100, 100; then the rectangle on the canvas.
    [Theory]
    [InlineData(0, 0, 0, 0, 10, 20, 110, 120, 30, 40)]
    [InlineData(1, 1, 1, 1, -10, -20, 360, 240, 30, 40)]
    [InlineData(0.5, 0.5, 0.5, 0.5, 0, 0, 235, 180, 30, 40)]
    [InlineData(0, 1, 0.5, 0.5, 0, 0, 85, 80, 330, 240)]
    [InlineData(0, 1, 0, 1, 5, 0, 105, 60, 330, 240)]
    public void Anchors_place_an_element_in_its_parent(float min, float max, float pivotX, float pivotY, float atX, float atY, float x, float y, float width, float height)
    {
        var rect = new SceneObject("element", Put(Root, "panel", 100, 100, 300, 200).SceneObject, ui: true).Rect;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new(min), new(max), new(pivotX, pivotY));
        (rect.SizeDelta, rect.AnchoredPosition) = (new(30, 40), new(atX, atY));
        Assert.Equal(new Area(x, y, width, height), rect.CanvasArea);
    }

    [Fact]
    public void Tweens_move_turn_and_scale_what_anchors_placed()
    {
        var panel = Put(Root, "panel", 100, 100, 300, 200);
        var rect = Put(panel.SceneObject, "element", 10, 10, 40, 20);
        rect.LocalPosition += new Vector3(5, 0, 0);
        Assert.Equal(new Vector2(15, 10), rect.AnchoredPosition);
        rect.LocalScale = new(2);
        rect.LocalAngles = new(0, 0, 90);
        var seen = rect.CanvasArea;
        Assert.Equal(new Vector2(40, 80), new Vector2(MathF.Round(seen.Width), MathF.Round(seen.Height)));
        rect.LocalAngles = default;
        panel.SizeDelta = new(400, 200);
        Assert.Equal(new Area(115, 110, 80, 40), rect.CanvasArea);
        Assert.True(Vector2.Distance(rect.FromScreen(rect.ToScreen(new(7, 3))), new(7, 3)) < 1e-3f);
    }

    [Theory]
    [InlineData(1600, 720, 1600, 720)]
    [InlineData(2560, 1440, 1280, 720)]
    [InlineData(1024, 768, 1280, 960)]
    public void The_canvas_grows_with_the_shape_of_the_screen(int width, int height, float canvasWidth, float canvasHeight)
    {
        var corner = Put(Root, "corner", 0, 0, 10, 10);
        corner.AnchorMin = corner.AnchorMax = corner.Pivot = Vector2.One;
        Screen.Resize(width, height);
        Assert.Equal(new Vector2(canvasWidth, canvasHeight), Root.Rect.Size);
        Assert.Equal(new Vector2(canvasWidth, canvasHeight), corner.CanvasArea.Position + corner.Size);
        Assert.True(Vector2.Distance(new(width, height), corner.ToScreen(corner.Rect.Position + corner.Size)) < 0.01f);
    }

    [Fact]
    public void A_copy_stands_where_its_source_stood()
    {
        var panel = Put(Root, "panel", 100, 100, 300, 200);
        var rect = Put(panel.SceneObject, "element", 0, 0, 0, 0);
        rect.Fill(margin: 10);
        var copy = panel.SceneObject.Copy(Root);
        Assert.Equal(new Area(110, 110, 280, 180), copy.Transform.Find("element")!.SceneObject.Rect.CanvasArea);
    }
}
