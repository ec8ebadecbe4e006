using System.Numerics;
using Raylib_cs;

namespace Host.Desktop;

/// <summary>The orders that every script knows.</summary>
internal static class ScriptOrders
{
    public static void AddAll()
    {
        InputScript.Define("wait", words => Wait(InputScript.Number(words[0])));
        InputScript.Define("move", words => Once(() => Controls.InjectHover(At(words, 0))));
        InputScript.Define("click", words => Drag(At(words, 0), At(words, 0), 1));
        InputScript.Define("drag", words => Drag(At(words, 0), At(words, 2), 12));
        InputScript.Define("scroll", words => Once(() => Controls.InjectScroll(InputScript.Number(words[0]))));
        InputScript.Define("key", words => Press(Enum.Parse<Key>(words[0], ignoreCase: true)));
        InputScript.Define("type", words => Once(() => Controls.InjectText(string.Join(' ', words))));
        InputScript.Define("resize", words => Once(() => Raylib.SetWindowSize((int)InputScript.Number(words[0]), (int)InputScript.Number(words[1]))));
        InputScript.Define("shot", words => Shoot(words[0]));
        InputScript.Define("measure", words => Measuring.Frames((int)InputScript.Number(words[0]), string.Join(' ', words[1..])));
        InputScript.Define("quit", _ => Once(World.Quit));
    }

    private static ScriptStep Once(Action act) => () => { act(); return true; };

    private static ScriptStep Wait(float seconds)
    {
        float end = -1;
        return () =>
        {
            if (end < 0) end = Clock.RealTime + seconds;
            return Clock.RealTime >= end - 0.001f;
        };
    }

    private static ScriptStep Drag(Vector2 from, Vector2 to, int steps)
    {
        int step = -1;
        return () =>
        {
            step++;
            if (step == 0) Controls.InjectPointer(Pointer.Mouse, from, PointerPhase.Began);
            else if (step < steps) Controls.InjectPointer(Pointer.Mouse, Vector2.Lerp(from, to, step / (float)(steps - 1)), PointerPhase.Moved);
            else if (step == steps) Controls.InjectPointer(Pointer.Mouse, to, PointerPhase.Ended);
            return step > steps;
        };
    }

    private static ScriptStep Press(Key key)
    {
        int step = 0;
        return () =>
        {
            if (step < 2) Controls.InjectKey(key, step == 0);
            return step++ == 2;
        };
    }

    private static ScriptStep Shoot(string file)
    {
        bool asked = false;
        return () =>
        {
            if (!asked) Screenshot.Ask(file);
            bool done = asked && !Screenshot.Pending;
            asked = true;
            return done;
        };
    }

    private static Vector2 At(string[] words, int first) => new(InputScript.Number(words[first]), Screen.Height - InputScript.Number(words[first + 1]));
}
