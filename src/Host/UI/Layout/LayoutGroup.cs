using System.Numerics;

namespace Host;

/// <summary>Nine places in a rectangle, row by row from the upper left.</summary>
public enum Alignment { UpperLeft, UpperCenter, UpperRight, MiddleLeft, MiddleCenter, MiddleRight, LowerLeft, LowerCenter, LowerRight }

public static class Alignments
{
    /// <summary>0 at the left or the top, 0.5 in the middle, 1 at the right or the bottom.</summary>
    public static float Share(this Alignment a, int axis) => (axis == 0 ? (int)a % 3 : (int)a / 3) * 0.5f;
}

/// <summary>Free space between an element's edges and its content.</summary>
public readonly record struct Padding(float Left, float Right, float Top, float Bottom)
{
    public static implicit operator Padding(float all) => new(all, all, all, all);
    public float Before(int axis) => axis == 0 ? Left : Top;
    public float Along(int axis) => axis == 0 ? Left + Right : Top + Bottom;
}

/// <summary>Base of what places the elements directly below it.</summary>
public abstract class LayoutGroup : Component, ILayoutSized, ILayoutArranger
{
    private readonly List<UIRect> elements = [];

    [Set] private Padding padding;
    [Set] private Alignment childAlignment;

    public UIRect Rect => (UIRect)Transform;

    public Padding Padding { get => padding; set { padding = value; MarkChanged(); } }

    public Alignment ChildAlignment { get => childAlignment; set { childAlignment = value; MarkChanged(); } }

    public float PreferredWidth => Wanted(0);
    public float PreferredHeight => Wanted(1);

    public abstract LayoutSize Measure(int axis);

    public abstract void Arrange(int axis);

    /// <summary>The content is placed again before the next picture.</summary>
    public void MarkChanged() => Layouts.Mark(this);

    /// <summary>The active elements directly below that don't ignore layouts, in their order.</summary>
    protected List<UIRect> Elements
    {
        get
        {
            elements.Clear();
            foreach (var child in Transform.Children)
                if (child is UIRect rect && child.SceneObject.ActiveSelf && !Ignores(rect)) elements.Add(rect);
            return elements;
        }
    }

    /// <summary>Where content of that length begins, seen from the left or the top.</summary>
    protected float StartOf(int axis, float length)
    {
        float free = Length(axis) - padding.Along(axis) - length;
        return padding.Before(axis) + free * childAlignment.Share(axis);
    }

    protected float Length(int axis) => axis == 0 ? Rect.Rect.Width : Rect.Rect.Height;

    protected static float Length(UIRect element, int axis) => axis == 0 ? element.Rect.Width : element.Rect.Height;

    protected static void Place(UIRect element, int axis, float at, float length) => element.Pin(axis, at, length);

    private float Wanted(int axis)
    {
        // What waits would otherwise be arranged in the middle of the measuring.
        Rect.Settle();
        return Measure(axis).Preferred;
    }

    private static bool Ignores(UIRect rect)
    {
        foreach (var c in rect.SceneObject.Components)
            if (c is LayoutElement { IgnoresLayout: true, Enabled: true }) return true;
        return false;
    }

    private protected override void OnRunning(bool now) => Layouts.Count(this, now);
}
