using System.Numerics;

namespace Host.Tests.UI;

/// <summary>An empty screen with one canvas, and short ways to put things on it.</summary>
public abstract class Stage
{
    protected readonly SceneObject Root;

    protected Stage()
    {
        World.Reset();
        Scenes.Define("stage", () => { });
        Scenes.Load("stage");
        Root = new SceneObject("canvas", ui: true);
        Root.AddComponent<Canvas>();
    }

    /// <summary>An element whose lower left corner lies at a place of its parent.</summary>
    protected static UIRect Put(SceneObject parent, string name, float x, float y, float width, float height)
    {
        var rect = new SceneObject(name, parent, ui: true).Rect;
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = Vector2.Zero;
        rect.SizeDelta = new(width, height);
        rect.AnchoredPosition = new(x, y);
        return rect;
    }

    protected static T Put<T>(SceneObject parent, string name, float x, float y, float width, float height) where T : Component, new() =>
        Put(parent, name, x, y, width, height).SceneObject.AddComponent<T>();

    protected static void Step(int frames = 1)
    {
        for (int i = 0; i < frames; i++) World.Step(0.02f);
    }

    protected static void Tap(Vector2 at)
    {
        Controls.InjectPointer(Pointer.Mouse, at, PointerPhase.Began);
        Controls.InjectPointer(Pointer.Mouse, at, PointerPhase.Ended);
        Step(2);
    }

    protected static void Drag(Vector2 from, params Vector2[] over)
    {
        Controls.InjectPointer(Pointer.Mouse, from, PointerPhase.Began);
        Step();
        foreach (var at in over)
        {
            Controls.InjectPointer(Pointer.Mouse, at, PointerPhase.Moved);
            Step();
        }
        Controls.InjectPointer(Pointer.Mouse, over[^1], PointerPhase.Ended);
        Step();
    }
}
