/*
 * Checks components that react to a held pointer by shrinking, following it or telling that it has
 * left. Put makes a square in the middle of the canvas, Do injects pointer phases relative to the
 * screen's centre, and Step lets the component take them in.
 */
using System.Numerics;
using Host;

namespace Client.Tests.UI;

public class PressTests : WidgetStage
{
    private T Put<T>() where T : Component, new()
    {
        var o = new SceneObject("pressed", Canvas, ui: true);
        o.Rect.SizeDelta = new(200);
        // The image gives the pointer something to hit.
        o.AddComponent<Image>();
        var pressed = o.AddComponent<T>();
        Step();
        return pressed;
    }

    private static void Do(PointerPhase phase, float x, float y) => Controls.InjectPointer(Pointer.Mouse, new Vector2(640, 360) + new Vector2(x, y), phase);

    [Fact]
    public void Shrinks_while_it_is_pressed()
    {
        var pressed = Put<UIPressEvent_ChageScale>();
        Do(PointerPhase.Began, 0, 0);
        Step(12);
        Assert.Equal(0.95f, pressed.Transform.LocalScale.X, 0.0001f);
        Do(PointerPhase.Ended, 0, 0);
        Step(12);
        Assert.Equal(1, pressed.Transform.LocalScale.X, 0.0001f);
    }

    [Fact]
    public void Is_pulled_along_a_line_to_its_goal_and_goes_back()
    {
        int goals = 0;
        var pulled = Put<UIPressEvent_MoveObject>();
        pulled.onGoal_ = new UIEvent();
        pulled.onGoal_.Add(() => goals++);
        Do(PointerPhase.Began, 0, 0);
        Step(2);
        Do(PointerPhase.Moved, 20, 20);
        Step(2);
        // The pointer is about 28.3 units away, but the element has gone 20 along its line.
        Assert.Equal(20, ((UIRect)pulled.Transform).AnchoredPosition.Length(), 0.001f);
        Do(PointerPhase.Moved, -30, -30);
        Step(2);
        // Pulling backwards stops at the start.
        Assert.Equal(0, ((UIRect)pulled.Transform).AnchoredPosition.Length(), 0.001f);
        Do(PointerPhase.Moved, 40, 40);
        Step(20);
        // The goal is told once, and the element returns although the pointer was never released.
        Assert.Equal((1, Vector2.Zero), (goals, ((UIRect)pulled.Transform).AnchoredPosition));
    }

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(150, 0, 1)]
    public void Tells_when_a_pressed_pointer_leaves(float to, float y, int times)
    {
        int left = 0;
        var swiped = Put<UIDragEvent>();
        swiped.dragEvent_.Add(() => left++);
        Do(PointerPhase.Began, 0, 0);
        Step();
        Do(PointerPhase.Moved, to, y);
        Step();
        Do(PointerPhase.Ended, to, y);
        Step();
        Assert.Equal(times, left);
    }
}
