using System.Numerics;

namespace Host;

/// <summary>What one finger or the mouse does, as widgets are told it. Positions are pixels of the screen.</summary>
public sealed class PointerEvent(int id)
{
    internal readonly List<SceneObject> entered = [];

    public int Id => id;
    public Vector2 Position { get; internal set; }
    /// <summary>The movement since the last call.</summary>
    public Vector2 Delta { get; internal set; }
    public Vector2 PressPosition { get; internal set; }
    /// <summary>When the pointer went down, in real seconds since the start.</summary>
    public float PressTime { get; internal set; }
    /// <summary>Lines of the mouse wheel; up is positive.</summary>
    public float Scroll { get; internal set; }

    /// <summary>The topmost element under the pointer.</summary>
    public SceneObject? Over { get; internal set; }
    /// <summary>The element that took the press.</summary>
    public SceneObject? Pressed { get; internal set; }
    /// <summary>The element that is being dragged, or would be after a movement.</summary>
    public SceneObject? Dragged { get; internal set; }
    public bool Dragging { get; internal set; }
    /// <summary>Letting go over the pressed element counts as a click; a widget may forbid it.</summary>
    public bool CanClick { get; set; }

    internal SceneObject? Clickable { get; set; }
}

/// <summary>Two fingers on the same element.</summary>
public readonly record struct TwoFingers(Vector2 First, Vector2 Second, Vector2 FirstDelta, Vector2 SecondDelta)
{
    public Vector2 Center => (First + Second) / 2;
    public Vector2 Delta => (FirstDelta + SecondDelta) / 2;

    /// <summary>How much wider apart the fingers are than before the movement.</summary>
    public float Scale
    {
        get
        {
            float before = Vector2.Distance(First - FirstDelta, Second - SecondDelta);
            return before < 0.001f ? 1 : Vector2.Distance(First, Second) / before;
        }
    }
}
