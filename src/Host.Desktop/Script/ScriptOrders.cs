using System.Diagnostics;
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
        InputScript.Define("click", words => Drag(words, 1));
        InputScript.Define("drag", words => Drag(words, 12));
        InputScript.Define("press", words => Press(words));
        InputScript.Define("until", words => Until(words, present: true));
        InputScript.Define("gone", words => Until(words, present: false));
        InputScript.Define("scroll", words => Once(() => Controls.InjectScroll(InputScript.Number(words[0]))));
        InputScript.Define("key", words => Press(Enum.Parse<Key>(words[0], ignoreCase: true)));
        InputScript.Define("type", words => Once(() => Controls.InjectText(string.Join(' ', words))));
        InputScript.Define("resize", words => Once(() => Raylib.SetWindowSize((int)InputScript.Number(words[0]), (int)InputScript.Number(words[1]))));
        InputScript.Define("shot", words => Shoot(words[0]));
        InputScript.Define("measure", words => Measuring.Frames((int)InputScript.Number(words[0]), string.Join(' ', words[1..])));
        InputScript.Define("reached", words => Once(() => Measuring.Reached(string.Join(' ', words))));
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

    private static ScriptStep Drag(string[] words, int steps) => Drag(() => (At(words, 0), At(words, Math.Max(0, words.Length - 2))), steps);

    private static ScriptStep Drag(Func<(Vector2 From, Vector2 To)> way, int steps)
    {
        int step = -1;
        Vector2 from = default, to = default;
        return () =>
        {
            step++;
            if (step == 0)
            {
                (from, to) = way();
                Controls.InjectPointer(Pointer.Mouse, from, PointerPhase.Began);
            }
            else if (step < steps) Controls.InjectPointer(Pointer.Mouse, Vector2.Lerp(from, to, step / (float)(steps - 1)), PointerPhase.Moved);
            else if (step == steps) Controls.InjectPointer(Pointer.Mouse, to, PointerPhase.Ended);
            return step > steps;
        };
    }

    private static ScriptStep Until(string[] words, bool present) =>
        Until(words[0], words.Length > 1 ? InputScript.Number(words[1]) : 10, name => SceneObject.Find(name) != null == present);

    private static ScriptStep Until(string name, float patience, Func<string, bool> happened)
    {
        // Game time may run far ahead of what other threads do, so both kinds of time must be up.
        float end = Clock.RealTime + patience;
        long began = Stopwatch.GetTimestamp();
        return () =>
        {
            if (happened(name)) return true;
            Thread.Sleep(1);
            if (Clock.RealTime > end && Stopwatch.GetElapsedTime(began).TotalSeconds > patience) throw new TimeoutException($"Nothing changed about '{name}' within {patience} s.");
            return false;
        };
    }

    /// <summary>A click on what a player could press by then: it is there and nothing lies over it.</summary>
    private static ScriptStep Press(string[] words)
    {
        var place = Vector2.Zero;
        var reachable = Until(words[0], words.Length > 1 ? InputScript.Number(words[1]) : 10, name =>
        {
            foreach (var element in Scenes.Walk())
            {
                if (element.Name != name || !element.ActiveInHierarchy || element.Transform is not UIRect rect) continue;
                place = rect.ScreenCenter;
                if (Pointers.Handler<IPointerClick>(Pointers.Find(place)) == element) return true;
            }
            return false;
        });
        ScriptStep? click = null;
        return () =>
        {
            if (click is null && !reachable()) return false;
            return (click ??= Drag(() => (place, place), 1))();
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

    // A place is two numbers or the name of an element.
    private static Vector2 At(string[] words, int first)
    {
        if (!char.IsLetter(words[first][0])) return new(InputScript.Number(words[first]), Screen.Height - InputScript.Number(words[first + 1]));
        return SceneObject.Find(words[first]) is { Transform: UIRect rect } ? rect.ScreenCenter : throw new InvalidOperationException($"There is no element '{words[first]}'.");
    }
}
