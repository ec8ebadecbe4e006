using System.Numerics;

namespace Host;

public enum Key { None, Escape, Enter, Tab, Backspace, Delete, Left, Right, Up, Down, Home, End, PageUp, PageDown, Space, Shift, Control, A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z, D0, D1, D2, D3, D4, D5, D6, D7, D8, D9, F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12 }

/// <summary>
/// What the player does with mouse, fingers and keys. The window or a test injects it; it counts for
/// the next frame.
/// </summary>
public static class Controls
{
    private static readonly List<Pointer> pointers = [], coming = [];
    private static readonly HashSet<Key> held = [], pressed = [], released = [], comingPressed = [], comingReleased = [];
    private static string typed = "", comingTyped = "";
    private static float scroll, comingScroll;

    /// <summary>Pointers that are down or went up in this frame.</summary>
    public static IReadOnlyList<Pointer> Pointers => pointers;

    /// <summary>Where the mouse is, down or not; for hover states.</summary>
    public static Vector2 Hover { get; private set; }

    /// <summary>Where the mouse or a finger was last down.</summary>
    public static Vector2 LastTouch { get; private set; }

    public static float Scroll => scroll;

    /// <summary>Letters typed in this frame.</summary>
    public static string Typed => typed;

    public static bool Held(Key key) => held.Contains(key);
    public static bool Pressed(Key key) => pressed.Contains(key);
    public static bool Released(Key key) => released.Contains(key);

    /// <summary>The key has done its work: nobody after this sees that it was pressed.</summary>
    public static void Use(Key key) => pressed.Remove(key);

    public static void InjectHover(Vector2 position) => Hover = position;

    public static void InjectPointer(int id, Vector2 position, PointerPhase phase)
    {
        var before = coming.FindLast(p => p.Id == id) is { Position: var at } c && c != default ? at : pointers.FindLast(p => p.Id == id) is var q && q != default ? q.Position : position;
        coming.Add(new Pointer(id, position, phase == PointerPhase.Began ? default : position - before, phase));
        if (id == Pointer.Mouse) Hover = position;
        LastTouch = position;
    }

    public static void InjectKey(Key key, bool down) => (down ? comingPressed : comingReleased).Add(key);

    public static void InjectText(string text) => comingTyped += text;

    public static void InjectScroll(float lines) => comingScroll += lines;

    internal static void BeginFrame()
    {
        Next(pointers, coming);
        pressed.Clear(); released.Clear();
        foreach (var k in comingPressed) if (held.Add(k)) pressed.Add(k);
        foreach (var k in comingReleased) if (held.Remove(k)) released.Add(k);
        comingPressed.Clear(); comingReleased.Clear();
        (typed, comingTyped) = (comingTyped, "");
        (scroll, comingScroll) = (comingScroll, 0);
    }

    // One event of each pointer a frame: a press and release between two frames take two frames.
    private static void Next(List<Pointer> now, List<Pointer> queue)
    {
        for (int i = now.Count - 1; i >= 0; i--)
        {
            var p = now[i];
            if (p.Phase is PointerPhase.Ended or PointerPhase.Canceled) now.RemoveAt(i);
            else now[i] = p with { Phase = PointerPhase.Stationary, Delta = default };
        }
        for (int i = 0; i < queue.Count; i++)
        {
            var p = queue[i];
            int at = now.FindIndex(n => n.Id == p.Id);
            if (at >= 0 && now[at].Phase == PointerPhase.Moved && p.Phase == PointerPhase.Moved) now[at] = p with { Delta = now[at].Delta + p.Delta };
            else if (at >= 0 && now[at].Phase != PointerPhase.Stationary) continue;
            else if (at >= 0) now[at] = p;
            else if (p.Phase == PointerPhase.Began) now.Add(p);
            queue.RemoveAt(i--);
        }
    }

    internal static void Reset()
    {
        pointers.Clear(); coming.Clear();
        held.Clear(); pressed.Clear(); released.Clear(); comingPressed.Clear(); comingReleased.Clear();
        typed = comingTyped = "";
        scroll = comingScroll = 0;
        Hover = LastTouch = new(-1, -1);
    }
}
