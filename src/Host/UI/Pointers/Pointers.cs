using System.Numerics;

namespace Host;

/// <summary>
/// Finds what lies under mouse and fingers and tells it what they do. It runs at the start of a frame,
/// on the picture that the player saw when he acted.
/// </summary>
public static partial class Pointers
{
    private static readonly Dictionary<int, PointerEvent> events = [];
    private static int seenPicture;
    private static Vector2 seenHover;

    /// <summary>How far a pressed pointer moves before it drags, in units of the picture.</summary>
    public static float DragDistance { get; set; } = 10;

    /// <summary>The element that has the keyboard.</summary>
    public static SceneObject? Selected { get; private set; }

    /// <summary>The topmost element at a point of the screen, or nothing over the world.</summary>
    public static SceneObject? Find(Vector2 pixels)
    {
        Picture.Refresh();
        return Picture.Under(pixels / Canvas.PixelsPerUnit) is { } g ? g.SceneObject : null;
    }

    /// <summary>All elements at a point of the screen, the topmost first.</summary>
    public static void FindAll(Vector2 pixels, List<Graphic> into)
    {
        Picture.Refresh();
        Picture.AllUnder(pixels / Canvas.PixelsPerUnit, into);
    }

    public static bool IsOverUI(Vector2 pixels) => Find(pixels) is not null;

    /// <summary>Whether a finger that is down, or the mouse, is over an element.</summary>
    public static bool IsOverUI(int id = Pointer.Mouse) =>
        events.TryGetValue(id, out var e) ? e.Over != null : id == Pointer.Mouse && IsOverUI(Controls.Hover);

    public static void Select(SceneObject? element)
    {
        if (Selected == element) return;
        var before = Selected;
        Selected = element;
        if (before != null) Tell<ISelected>(before, static (t, _) => t.OnDeselect(), null!);
        if (Selected != null) Tell<ISelected>(Selected!, static (t, _) => t.OnSelect(), null!);
    }

    /// <summary>The nearest object at or above this one with an enabled component of a kind.</summary>
    public static SceneObject? Handler<T>(SceneObject? from) where T : class
    {
        for (var t = from == null ? null : from!.Transform; t is not null; t = t.Parent)
            foreach (var c in t.SceneObject.Components)
                if (c is T && c.IsActiveAndEnabled) return t.SceneObject;
        return null;
    }

    /// <summary>Calls all enabled components of a kind on one object.</summary>
    public static void Click(SceneObject control, Vector2 pixels) =>
        Tell<IPointerClick>(control, static (part, e) => part.OnPointerClick(e), new(Pointer.Mouse) { Position = pixels, PressPosition = pixels });

    public static void Tell<T>(SceneObject target, Action<T, PointerEvent> call, PointerEvent e) where T : class
    {
        for (int i = 0; i < target.Components.Count; i++)
        {
            var c = target.Components[i];
            if (c is not T t || !c.IsActiveAndEnabled) continue;
            try { call(t, e); }
            catch (Exception x) { Log.Exception(x, c); }
        }
    }

    internal static void Run()
    {
        var pointers = Controls.Pointers;
        for (int i = 0; i < pointers.Count; i++) Follow(pointers[i]);
        if (pointers.Count > 1) Pinch(pointers[0], pointers[1]);
        Hover();
        if (Controls.Scroll != 0) Wheel();
        if (Selected != null) Tell<ISelected>(Selected!, static (t, _) => t.OnKeys(), null!);
    }

    internal static void Reset()
    {
        events.Clear();
        Selected = null;
        (seenPicture, seenHover, DragDistance) = (-1, default, 10);
    }
}
