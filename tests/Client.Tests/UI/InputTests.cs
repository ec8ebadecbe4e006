using System.Numerics;
using Host;

namespace Client.Tests.UI;

public class InputTests : WindowWorld
{
    private readonly SceneObject control;

    public InputTests()
    {
        control = new SceneObject("control", UIManager.instance!.SafeArea!.SceneObject, ui: true);
        control.AddComponent<Image>();
        Step();
    }

    [Theory]
    [InlineData(0.3f, false, "click")]
    [InlineData(0.7f, false, "start end")]
    [InlineData(0.3f, true, "end")] // leaving the button while dragging
    [InlineData(0.7f, true, "start end")]
    public void A_long_press_is_no_click(float seconds, bool drags, string expected)
    {
        var told = new List<string>();
        var button = control.AddComponent<ButtonLongPress>();
        control.AddComponent<DragDropSystem>();
        button.onClick.Add(() => told.Add("click"));
        button.onPressStart.Add(() => told.Add("start"));
        button.onPressEnd.Add(() => told.Add("end"));
        var at = control.Rect.ScreenCenter;
        Controls.InjectPointer(Pointer.Mouse, at, PointerPhase.Began);
        Step((int)(seconds / 0.02f));
        foreach (int way in drags ? (int[])[30, 300] : [])
        {
            Controls.InjectPointer(Pointer.Mouse, at + new Vector2(way, 0), PointerPhase.Moved);
            Step();
        }
        Controls.InjectPointer(Pointer.Mouse, drags ? at + new Vector2(300, 0) : at, PointerPhase.Ended);
        Step(3);
        Assert.Equal(expected, string.Join(' ', told));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_is_dragged_follows_the_pointer_and_comes_back(bool isClone)
    {
        var drag = control.AddComponent<DragDropSystem>();
        drag.isClone_ = isClone;
        Step();
        var (home, at) = (control.Transform.Parent, control.Rect.ScreenCenter);
        Controls.InjectPointer(Pointer.Mouse, at, PointerPhase.Began);
        Controls.InjectPointer(Pointer.Mouse, at + new Vector2(100, 50), PointerPhase.Moved);
        Step(2);
        var dragged = SceneObject.Find("DragCloneObj")!;
        Assert.Equal(isClone, dragged != control);
        Assert.Equal(at + new Vector2(100, 50), dragged.Rect.ScreenCenter);
        Controls.InjectPointer(Pointer.Mouse, at, PointerPhase.Ended);
        Step(2);
        Assert.True(drag.IsEndDrag);
        Assert.Equal((home, at), (control.Transform.Parent, control.Rect.ScreenCenter));
        Assert.Equal(isClone, SceneObject.Find("DragCloneObj") == null);
    }
}
