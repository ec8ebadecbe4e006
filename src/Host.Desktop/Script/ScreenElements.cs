using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;

namespace Host.Desktop;

/// <summary>
/// What a player sees and can press. An element is named by a path such as <c>uMailBox/slot[2]/"Claim"</c>: each part is the name
/// of an object, the class of a component or words of a text, and lies somewhere in the one before; a number picks in reading order.
/// </summary>
public static partial class ScreenElements
{
    private const int MostNamed = 70, LongestText = 50;

    /// <summary>Where a press is tried, as parts of width and height: something may lie over the middle.</summary>
    private static readonly Vector2[] spots = [new(.5f, .5f), new(.15f, .5f), new(.85f, .5f), new(.5f, .15f), new(.5f, .85f), new(.04f, .04f)];

    /// <summary>In reading order, and also those that a list would have to be moved for.</summary>
    public static List<SceneObject> Find(string path)
    {
        List<SceneObject>? found = null;
        foreach (Match part in PathPart().Matches(path))
        {
            var candidates = Active(found ?? Scenes.AllRoots());
            found = part.Groups["text"].Success ? Saying(part.Groups["text"].Value, candidates) : Named(part.Groups["name"].Value, candidates);
            if (found.Count > 1) found = [.. found.Distinct().OrderBy(ReadingPlace)];
            if (part.Groups["place"].Success) found = [.. found.Skip(int.Parse(part.Groups["place"].Value, CultureInfo.InvariantCulture) - 1).Take(1)];
        }
        return found ?? [];
    }

    /// <summary>Whether an element is in the window; it may lie under something else.</summary>
    public static bool IsThere(SceneObject o) => o.Transform is not UIRect rect || Canvas.SeenPart(rect) is { } part && (HasRoom(part) || !HasRoom(rect.CanvasArea));

    /// <summary>A point of the screen where a press comes to the element, to a control in it or to the control that it lies on.</summary>
    public static Vector2? Reach(SceneObject o, bool evenIfLocked = false)
    {
        if (o.Transform is not UIRect rect) return ReachInWorld(o);
        if (Canvas.SeenPart(rect) is not { } part || !HasRoom(part) || !IsSeen(o)) return null;
        bool isControl = IsControl(o);
        foreach (var spot in spots)
        {
            var point = (part.Position + part.Size * spot) * Canvas.PixelsPerUnit;
            if (ControlAt(point) is not { } control || !evenIfLocked && IsLocked(control)) continue;
            if (control == o || !isControl && (control.Transform.IsBelow(rect) || rect.IsBelow(control.Transform))) return point;
        }
        return null;
    }

    public static bool IsLockedAt(Vector2 point) => ControlAt(point) is { } control && IsLocked(control);

    public static List<SceneObject> Pressable() => [.. Active(Scenes.AllRoots()).Where(static o => IsControl(o) && Reach(o) is not null).OrderBy(ReadingPlace)];

    /// <summary>A path by which <see cref="Find"/> finds just this element.</summary>
    public static string PathOf(SceneObject o)
    {
        string path = KindOf(o);
        var same = Find(path);
        return same.Count > 1 ? $"{path}[{same.IndexOf(o) + 1}]" : path;
    }

    /// <summary>For whoever has to find out why a script doesn't get on.</summary>
    public static string Describe()
    {
        var controls = Pressable().GroupBy(static o => KindOf(o)).Select(static same => same.Count() > 1 ? $"{same.Key}[1-{same.Count()}]" : same.Key);
        var byWindow = controls.GroupBy(static path => path[..(path.IndexOf('/') + 1)]).Select(static window => window.Key + ' ' + string.Join(' ', window.Select(path => path[window.Key.Length..])));
        var texts = Active(Scenes.AllRoots()).Where(static o => TextOf(o).Length > 0 && IsSeen(o)).OrderByDescending(LiesOnTop).ThenBy(ReadingPlace)
            .Select(static o => TextOf(o) is var text && text.Length > LongestText ? text[..LongestText] + "…" : text).Distinct().Take(MostNamed);
        return $"\nTo be pressed: {string.Join("\n  ", byWindow)}\nTo be read: {string.Join("\n  ", texts.Chunk(10).Select(static row => string.Join(" | ", row)))}";
    }

    /// <summary>The path that the element shares with its like in a list.</summary>
    public static string KindOf(SceneObject o)
    {
        string name = Unwritable().Replace(o.Name, "_");
        return WindowOf(o) is { } window && window.SceneObject != o ? $"{window.GetType().Name}/{name}" : name;
    }

    /// <summary>The outermost class with a template that the element is part of.</summary>
    private static Component? WindowOf(SceneObject? o)
    {
        Component? window = null;
        for (var t = o == null ? null : o.Transform; t != null; t = t.Parent)
            if (t.SceneObject.Components.FirstOrDefault(static c => c.GetType().IsDefined(typeof(TemplateAttribute), false)) is { } marked) window = marked;
        return window;
    }

    private static bool LiesOnTop(SceneObject o) => Pointers.Find(((UIRect)o.Transform).ScreenCenter) is not { } over || WindowOf(over) == WindowOf(o);

    private static List<SceneObject> Active(IEnumerable<SceneObject> roots)
    {
        List<SceneObject> active = [];
        foreach (var root in roots) Collect(root);
        return active;

        void Collect(SceneObject o)
        {
            if (!o.ActiveSelf || IsHidden(o)) return;
            active.Add(o);
            for (int i = 0; i < o.Transform.ChildCount; i++) Collect(o.Transform.GetChild(i).SceneObject);
        }
    }

    /// <summary>A window that is kept for later stays active, but nothing in it is.</summary>
    private static bool IsHidden(SceneObject o)
    {
        if (o.Transform.ChildCount == 0 || o.GetComponent<Canvas>() == null) return false;
        for (int i = 0; i < o.Transform.ChildCount; i++)
            if (o.Transform.GetChild(i).SceneObject.ActiveSelf) return false;
        return true;
    }

    private static List<SceneObject> Named(string name, List<SceneObject> candidates) => candidates.FindAll(o => IsCalled(o, name) && IsDrawn(o));

    private static bool IsCalled(SceneObject o, string name)
    {
        if (o.Name == name || o.Name.Length == name.Length && name.Contains('_') && Unwritable().Replace(o.Name, "_") == name) return true;
        for (int i = 0; i < o.Components.Count; i++)
            if (o.Components[i].GetType().Name == name) return true;
        return false;
    }

    /// <summary>Texts that say just this; without any, those that hold it as whole words.</summary>
    private static List<SceneObject> Saying(string words, List<SceneObject> candidates)
    {
        var holding = candidates.FindAll(o => Holds(TextOf(o), words) && IsDrawn(o));
        var exact = holding.FindAll(o => TextOf(o) == words);
        return exact.Count > 0 ? exact : holding;
    }

    private static bool Holds(string text, string words)
    {
        for (int at = text.IndexOf(words, StringComparison.Ordinal); at >= 0 && words.Length > 0; at = text.IndexOf(words, at + 1, StringComparison.Ordinal))
            if (IsBreak(at) && IsBreak(at + words.Length)) return true;
        return false;

        bool IsBreak(int at) => at == 0 || at == text.Length || !char.IsAsciiLetterOrDigit(text[at - 1]) || !char.IsAsciiLetterOrDigit(text[at]);
    }

    /// <summary>All that can be read in an element.</summary>
    public static IEnumerable<string> TextsIn(SceneObject o) => Active([o]).Select(TextOf).Where(static text => text.Length > 0);

    private static string TextOf(SceneObject o) => o.GetComponent<Text>() is { IsActiveAndEnabled: true, Alpha: > 0 } text
        && text.Content[..Math.Min(text.Content.Length, text.ShownLetters)] is var shown
        ? (text.ReadsTags && shown.Contains('<') ? Tag().Replace(shown, "") : shown).Replace('\n', ' ').Trim()
        : "";

    private static bool IsDrawn(SceneObject o) => o.Transform is not UIRect rect || Canvas.SeenPart(rect) is not null;

    private static bool HasRoom(Area area) => area.Width >= 1 && area.Height >= 1;

    private static (int Row, float X) ReadingPlace(SceneObject o) =>
        o.Transform is UIRect { CanvasArea.Center: var center } ? (-(int)MathF.Round(center.Y / 8), center.X) : default;

    private static bool IsControl(SceneObject o)
    {
        for (int i = 0; i < o.Components.Count; i++)
            if (o.Components[i] is (IPointerClick or IPointerDown) and { IsActiveAndEnabled: true }) return true;
        return false;
    }

    private static bool IsLocked(SceneObject control) => control.GetComponent<Selectable>() is { CanReact: false };

    private static SceneObject? ControlAt(Vector2 point)
    {
        for (var t = Pointers.Find(point) is { } over ? over.Transform : null; t != null; t = t.Parent)
            if (IsControl(t.SceneObject)) return t.SceneObject;
        return null;
    }

    // Touches of the world are caught by an element that belongs to no window.
    private static Vector2? ReachInWorld(SceneObject o)
    {
        if (Camera.Main is not { } camera || camera.WorldToScreen(o.Transform.Position) is not { Z: > 0 } place) return null;
        var point = new Vector2(place.X, place.Y);
        return new Area(0, 0, Screen.Width, Screen.Height).Contains(point) && WindowOf(Pointers.Find(point)) == null ? point : null;
    }

    [GeneratedRegex("""(?:"(?<text>[^"]*)"|(?<name>[^/\["]+))(?:\[(?<place>\d+)\])?""")]
    private static partial Regex PathPart();

    [GeneratedRegex("""[\s/\[\]"#]""")]
    private static partial Regex Unwritable();

    [GeneratedRegex("</?(color|size|b|i)(=[^>]*)?>")]
    private static partial Regex Tag();
}
