using System.Numerics;
using Raylib_cs;

namespace Host.Desktop;

/// <summary>Hands on what the player does with mouse and keys.</summary>
internal sealed class WindowInput
{
    private static readonly Dictionary<KeyboardKey, Key> keys = Map();

    private readonly List<KeyboardKey> held = [];
    private bool down, before;
    private Vector2 last = new(-1, -1);

    public WindowInput() => ButtonEvents.Listen();

    public void Read()
    {
        ReadButton();
        var at = FromBelow(Raylib.GetMousePosition());
        if (at != last && down) Controls.InjectPointer(Pointer.Mouse, at, PointerPhase.Moved);
        else if (at != last) Controls.InjectHover(at);
        last = at;

        float wheel = Raylib.GetMouseWheelMove();
        if (wheel != 0) Controls.InjectScroll(wheel);
        ReadKeys();
        for (int letter = Raylib.GetCharPressed(); letter != 0; letter = Raylib.GetCharPressed()) Controls.InjectText(char.ConvertFromUtf32(letter));
    }

    private static Vector2 FromBelow(Vector2 place) => place with { Y = Screen.Height - place.Y };

    // The library's state follows what was heard; it counts where nothing is heard, or when a release was lost with the focus.
    private void ReadButton()
    {
        bool heard = false, state = Raylib.IsMouseButtonDown(MouseButton.Left);
        for (; ButtonEvents.TryTake(out var change); heard = true) Turn(change.Down, FromBelow(change.Place));
        if (!ButtonEvents.AreHeard || !heard && state == before) Turn(state, FromBelow(Raylib.GetMousePosition()));
        before = state;
    }

    private void Turn(bool isDown, Vector2 at)
    {
        if (isDown == down) return;
        Controls.InjectPointer(Pointer.Mouse, at, isDown ? PointerPhase.Began : PointerPhase.Ended);
        (down, last) = (isDown, at);
    }

    // The queue also has keys that were let go before this frame.
    private void ReadKeys()
    {
        for (var key = (KeyboardKey)Raylib.GetKeyPressed(); key != KeyboardKey.Null; key = (KeyboardKey)Raylib.GetKeyPressed())
        {
            if (key == KeyboardKey.F11) WholeScreen.Switch();
            if (!keys.TryGetValue(key, out var pressed)) continue;
            Controls.InjectKey(pressed, true);
            held.Add(key);
        }
        for (int i = held.Count - 1; i >= 0; i--)
        {
            if (Raylib.IsKeyDown(held[i])) continue;
            Controls.InjectKey(keys[held[i]], false);
            held.RemoveAt(i);
        }
    }

    private static Dictionary<KeyboardKey, Key> Map()
    {
        var map = new List<(KeyboardKey From, Key To)>
        {
            (KeyboardKey.Escape, Key.Escape), (KeyboardKey.Enter, Key.Enter), (KeyboardKey.KpEnter, Key.Enter), (KeyboardKey.Tab, Key.Tab),
            (KeyboardKey.Backspace, Key.Backspace), (KeyboardKey.Delete, Key.Delete), (KeyboardKey.Space, Key.Space),
            (KeyboardKey.Left, Key.Left), (KeyboardKey.Right, Key.Right), (KeyboardKey.Up, Key.Up), (KeyboardKey.Down, Key.Down),
            (KeyboardKey.Home, Key.Home), (KeyboardKey.End, Key.End), (KeyboardKey.PageUp, Key.PageUp), (KeyboardKey.PageDown, Key.PageDown),
            (KeyboardKey.LeftShift, Key.Shift), (KeyboardKey.RightShift, Key.Shift), (KeyboardKey.LeftControl, Key.Control), (KeyboardKey.RightControl, Key.Control),
        };
        for (int i = 0; i < 26; i++) map.Add((KeyboardKey.A + i, Key.A + i));
        for (int i = 0; i < 10; i++) map.Add((KeyboardKey.Zero + i, Key.D0 + i));
        for (int i = 0; i < 12; i++) map.Add((KeyboardKey.F1 + i, Key.F1 + i));
        return map.ToDictionary(m => m.From, m => m.To);
    }
}
