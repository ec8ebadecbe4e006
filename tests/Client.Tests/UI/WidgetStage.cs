using System.Numerics;
using Host;

namespace Client.Tests.UI;

/// <summary>A screen with one canvas, and short ways to put widgets on it.</summary>
public abstract class WidgetStage : ClientWorld
{
    protected readonly SceneObject Canvas;

    protected WidgetStage()
    {
        Canvas = new SceneObject("canvas", ui: true);
        Canvas.AddComponent<Canvas>();
    }

    /// <summary>An element in the middle of its parent.</summary>
    protected static T Put<T>(SceneObject parent, float width, float height, string name = "widget") where T : Component, new()
    {
        var o = new SceneObject(name, parent, ui: true);
        o.Rect.SizeDelta = new(width, height);
        return o.AddComponent<T>();
    }

    protected static void Tap(Vector2 at)
    {
        Controls.InjectPointer(Pointer.Mouse, at, PointerPhase.Began);
        Controls.InjectPointer(Pointer.Mouse, at, PointerPhase.Ended);
        Step(2);
    }
}
