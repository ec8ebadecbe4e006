using System.Collections;
using System.Diagnostics;
using System.Numerics;
using Raylib_cs;

namespace Host.Desktop;

/// <summary>The orders that every script knows.</summary>
public static class ScriptOrders
{
    private const float UsualPatience = 10;
    private const int DragSteps = 12, EagerFrames = 30;

    /// <summary>Real time that the unnoticed work of other threads gets after the game time is up.</summary>
    private static readonly TimeSpan grace = TimeSpan.FromSeconds(10);

    /// <summary>Waits for so many seconds of game time at most; then the script fails, and says what is on the screen.</summary>
    public static IEnumerable Until(Func<bool> happened, string otherwise, float patience = UsualPatience)
    {
        float end = Clock.RealTime + patience;
        for (int frame = 0; Clock.RealTime < end; frame++)
        {
            // Long waits, as for the end of a battle, look less often, unless it matters when it happens.
            if ((frame < EagerFrames || frame % 4 == 0 || Clock.RunsInFrame) && happened()) yield break;
            yield return null;
        }
        for (long began = Stopwatch.GetTimestamp(); !happened();)
        {
            if (Stopwatch.GetElapsedTime(began) > grace) throw new ScriptException($"{otherwise} after {patience} s.{ScreenElements.Describe()}");
            InputScript.Idle();
            yield return null;
        }
    }

    public static IEnumerable Wait(float seconds)
    {
        for (float end = Clock.RealTime + seconds - 0.001f; Clock.RealTime < end && !World.Quitting;) yield return null;
    }

    public static IEnumerable Click(Vector2 place, float seconds = 0)
    {
        Controls.InjectPointer(Pointer.Mouse, place, PointerPhase.Began);
        yield return null;
        yield return Wait(seconds);
        Controls.InjectPointer(Pointer.Mouse, place, PointerPhase.Ended);
        Measuring.Pressed();
        yield return null;
    }

    private static IEnumerable Touch(Vector2 place, PointerPhase phase)
    {
        Controls.InjectPointer(Pointer.Mouse, place, phase);
        yield return null;
    }

    public static IEnumerable Shoot(string file)
    {
        for (Screenshot.Ask(file); Screenshot.Pending;) yield return null;
    }

    /// <summary>By where an element was in two frames that follow each other.</summary>
    public static bool HasComeToRest(Vector2 before, Vector2 now) => Vector2.Distance(before, now) < 4;

    internal static void AddAll()
    {
        Define("wait", words => Wait(InputScript.Number(words[0])));
        Define("press", words => AtControl(words[0], Patience(words), static place => Click(place)));
        Define("hold", words => AtControl(words[0], UsualPatience, place => Click(place, InputScript.Number(words[1]))));
        Define("down", words => AtControl(words[0], UsualPatience, static place => Touch(place, PointerPhase.Began)));
        Define("up", static _ => Touch(Controls.LastTouch, PointerPhase.Ended));
        Define("click", words => Click(Pixel(words, 0)));
        Define("drag", words => words.Length == 4 ? Drag(Pixel(words, 0), Pixel(words, 2)) : Drag(words[0], words[1]));
        Define("scroll", words => Scroll(words[0], InputScript.Number(words[1])));
        Define("key", words => Hit(Enum.Parse<Key>(words[0], ignoreCase: true)));
        Define("type", words => Type(string.Join(' ', words).Trim('"')));
        Define("see", words => Until(() => IsBroughtIntoSight(words[0]), "It isn't to be seen", Patience(words)));
        Define("gone", words => Until(() => !ScreenElements.Find(words[0]).Exists(ScreenElements.IsThere), "It is still there", Patience(words)));
        Define("locked", words => Until(() => IsLocked(words[0]), "There is no such control that is switched off", Patience(words)));
        Define("shot", words => Shoot(words[0]));
        Once("move", words => Controls.InjectHover(Pixel(words, 0)));
        Once("resize", words => Resize((int)InputScript.Number(words[0]), (int)InputScript.Number(words[1])));
        Once("reached", words => Measuring.Reached(string.Join(' ', words)));
        Once("since", words => Measuring.SincePress(string.Join(' ', words)));
        Define("glide", words => Glide(words[0], (int)InputScript.Number(words[1]), string.Join(' ', words[2..])));
        Once("quit", _ => World.Quit());
        InputScript.Define("measure", words => Measuring.Frames((int)InputScript.Number(words[0]), string.Join(' ', words[1..])));
    }

    private static void Define(string name, Func<string[], IEnumerable> order) => InputScript.Define(name, words => InputScript.Steps(order(words)));

    private static void Once(string name, Action<string[]> act) => InputScript.Define(name, words => () => { act(words); return true; });

    private static float Patience(string[] words) => words.Length > 1 ? InputScript.Number(words[1]) : UsualPatience;

    /// <summary>Counted from the upper left corner, as in a screenshot.</summary>
    private static Vector2 Pixel(string[] words, int first) => new(InputScript.Number(words[first]), Screen.Height - InputScript.Number(words[first + 1]));

    private static void Resize(int width, int height)
    {
        if (Window.IsOpen) Raylib.SetWindowSize(width, height);
        else Screen.Resize(width, height);
    }

    /// <summary>Acts as soon as a player could: the element is there, nothing lies over it, and it doesn't fly by.</summary>
    private static IEnumerable AtControl(string path, float patience, Func<Vector2, IEnumerable> act)
    {
        Vector2? place = null;
        yield return Until(() =>
        {
            var before = place;
            var found = ScreenElements.Find(path);
            place = found.Select(static o => ScreenElements.Reach(o)).FirstOrDefault(static point => point is not null);
            if (place is null) found.Exists(ScrollTowards);
            return place is not null && before is not null && HasComeToRest(before.Value, place.Value);
        }, "It can't be pressed", patience);
        yield return act(place!.Value);
    }

    private static bool IsBroughtIntoSight(string path)
    {
        var found = ScreenElements.Find(path);
        if (found.Exists(ScreenElements.IsSeen)) return true;
        found.Exists(ScrollTowards);
        return false;
    }

    private static bool IsLocked(string path) => ScreenElements.Find(path).Exists(static o => ScreenElements.Reach(o, evenIfLocked: true) is { } point && ScreenElements.IsLockedAt(point));

    /// <summary>Turns the wheel over the list that hides the element.</summary>
    private static bool ScrollTowards(SceneObject o)
    {
        if (o.Transform is not UIRect rect || o.GetComponentInParent<ScrollView>() is not { } list || list.Viewport.CanvasArea.Contains(rect.CanvasArea.Center)) return false;
        if (Pointers.Handler<IScroll>(Pointers.Find(list.Viewport.ScreenCenter)) != list.SceneObject) return false;
        var away = rect.CanvasArea.Center - list.Viewport.CanvasArea.Center;
        Controls.InjectHover(list.Viewport.ScreenCenter);
        Controls.InjectScroll((list.Vertical ? away.Y : -away.X) / list.WheelStep);
        return true;
    }

    private static IEnumerable Scroll(string path, float lines)
    {
        yield return Until(() => MiddleOf(path) is not null, "It isn't to be seen");
        Controls.InjectHover(MiddleOf(path)!.Value);
        Controls.InjectScroll(lines);
        yield return null;
    }

    // Measures frames while the wheel turns, down for half of them and up again.
    private static IEnumerable Glide(string path, int frames, string name)
    {
        yield return Scroll(path, 0);
        var measured = Measuring.Frames(frames, name);
        for (int frame = 0; !measured(); frame++)
        {
            Controls.InjectScroll(frame < frames / 2 ? -.4f : .4f);
            yield return null;
        }
    }

    private static IEnumerable Drag(string from, string to)
    {
        yield return Until(() => MiddleOf(from) is not null && MiddleOf(to) is not null, "They aren't both to be seen");
        yield return Drag(MiddleOf(from)!.Value, MiddleOf(to)!.Value);
    }

    private static Vector2? MiddleOf(string path) => ScreenElements.Find(path).Find(ScreenElements.IsSeen) is { Transform: UIRect rect } ? rect.ScreenCenter : null;

    private static IEnumerable Drag(Vector2 from, Vector2 to)
    {
        for (int step = 0; step <= DragSteps; step++)
        {
            var phase = step switch { 0 => PointerPhase.Began, DragSteps => PointerPhase.Ended, _ => PointerPhase.Moved };
            Controls.InjectPointer(Pointer.Mouse, Vector2.Lerp(from, to, Math.Min(1, step / (DragSteps - 1f))), phase);
            yield return null;
        }
    }

    private static IEnumerable Hit(Key key)
    {
        Controls.InjectKey(key, true);
        yield return null;
        Controls.InjectKey(key, false);
        yield return null;
    }

    private static IEnumerable Type(string text)
    {
        yield return Until(static () => Pointers.Selected != null && Pointers.Selected.GetComponent<InputField>() is { IsFocused: true }, "No field has the keyboard");
        Controls.InjectText(text);
        yield return null;
    }
}
