using System.Numerics;
using Host;

/// <summary>Opens windows and their parts for the gallery and for the test of all windows, each as its <see cref="ISample"/>
/// says.</summary>
public static class WindowSamples
{
    private const float SheetEdge = 24;

    static WindowSamples() => Templates.AddFrom(typeof(WindowSamples).Assembly);

    /// <summary>The kinds of window whose class exists and isn't marked as pending.</summary>
    public static IEnumerable<eUIType> Built => UILoadInfo.uiParam.Where(static w => IsBuilt(w.Value.path)).Select(static w => w.Key);

    /// <summary>The templates that are no kind of window and have a sample.</summary>
    public static IEnumerable<string> Parts => Templates.Paths
        .Except(UILoadInfo.uiParam.Values.Select(static w => w.path), StringComparer.OrdinalIgnoreCase)
        .Where(static path => IsBuilt(path) && Templates.TypeOf(path)!.IsAssignableTo(typeof(ISample)));

    public static void Open(eUIType type, Action<UIBase?> opened) => SamplePlayer.Enter(() =>
        UIManager.OpenUI(type, Templates.Find(UILoadInfo.GetParam(type)!.path)!.GetComponent<ISample>()?.Parameter(), window =>
        {
            Fill(window == null ? null : window.SceneObject);
            opened(window);
        }));

    /// <summary>A part before the dimmed town, or in the window that holds it; hands over the window.</summary>
    public static void OpenPart(string path, Action<SceneObject> opened) => SamplePlayer.Enter(() =>
    {
        if (Templates.Find(path)!.GetComponent<ISample>() is IDialogSample panel)
        {
            panel.Ask(shown =>
            {
                Fill(shown.SceneObject);
                opened(UIBase.FindParentUI(shown.Transform)!.SceneObject);
            });
            return;
        }
        var window = new SceneObject("window", UIManager.instance!.SafeArea!.SceneObject, ui: true);
        window.AddComponent<UIBase>();
        // What lies in the heroes' windows wears their colour.
        window.AddComponent<ThemeColour>().Colour = path.Contains("/hero") ? "" : AreaColours.Of(path);
        // Who grows stands on his stage and is to be seen.
        if (Templates.Find(path)!.GetComponent<GrowthScreen>() == null && !IsTip(path))
        {
            var shade = new SceneObject("shade", window, ui: true);
            shade.Rect.Fill();
            (shade.AddComponent<BlurredBackground>().Dusk, shade.GetComponent<BlurredBackground>()!.RaycastTarget) = (1, false);
        }
        var room = Templates.Find(path)!.GetComponent<ISample>()?.Room ?? default;
        var frame = room == default ? null : Sheet(window, room);
        var part = UIManager.CreateUIObject(path, frame == null ? window.Transform : frame.Transform);
        Fill(part);
        if (part != null) Frame(frame == null ? part.Rect : frame.Transform.Parent!.SceneObject.Rect, window.Rect.Rect);
        opened(window);
    });

    /// <summary>What stands beside the touched thing leaves the screen as it is.</summary>
    private static bool IsTip(string path) => Array.Exists(
        Templates.Find(path)!.GetComponentsInChildren<Image>(includeInactive: true), static image => image.Sprite?.Name == "panel/tip");

    private static SceneObject Sheet(SceneObject window, Vector2 room)
    {
        var sheet = Theme.Back(window, "sheet", "panel/window");
        sheet.RaycastTarget = false;
        sheet.SceneObject.Rect.Hold(Alignment.MiddleCenter, 0, 0, room.X + 2 * SheetEdge, room.Y + 2 * SheetEdge);
        var inside = new SceneObject("inside", sheet.SceneObject, ui: true);
        inside.Rect.Fill(SheetEdge);
        return inside;
    }

    // A line of a list is as wide as one, and what is small is seen from nearby.
    private static void Frame(UIRect part, Area window)
    {
        const float Low = 200, Small = 330, LineWidth = 900, Widest = 1160, Closest = 1.8f, MostHeight = 0.86f;
        bool isLine = part.Width >= window.Width - 1 && part.Height < Low;
        if (isLine)
        {
            float width = Math.Clamp(Layouts.PreferredWidth(part), LineWidth, Widest);
            part.Hold(Alignment.MiddleCenter, 0, 0, width, MathF.Max(part.Height, 60));
        }
        else if (part.Width >= Small && part.Height is 0 or >= Low) return;
        part.LocalScale *= isLine ? MathF.Min(1.25f, Widest / part.Width) : MathF.Min(Closest, MostHeight * window.Height / part.Height);
    }

    private static bool IsBuilt(string path) => Templates.TypeOf(path) is not null;

    // A sample that fails is an error of its window, and the others are still shown.
    private static void Fill(SceneObject? made)
    {
        try { if (made != null) made.GetComponent<ISample>()?.Fill(); }
        catch (Exception e) { Log.Exception(e); }
    }
}
