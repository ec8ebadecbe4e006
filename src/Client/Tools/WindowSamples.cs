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

    /// <summary>A part on the sheet of an empty window, which is handed over. Tips and windows
    /// bring their own.</summary>
    public static void OpenPart(string path, Action<SceneObject> opened) => SamplePlayer.Enter(() =>
    {
        var window = new SceneObject("window", UIManager.instance!.SafeArea!.SceneObject, ui: true);
        window.AddComponent<UIBase>();
        Fill(IsBare(path) ? OnSheet(path, window) : UIManager.CreateUIObject(path, window.Transform));
        opened(window);
    });

    private static bool IsBare(string path) =>
        !path.Contains("info_popup", StringComparison.Ordinal) && !Templates.TypeOf(path)!.IsAssignableTo(typeof(UIBase));

    private static SceneObject? OnSheet(string path, SceneObject window)
    {
        var sheet = Theme.Back(window, "sheet", "panel/window", -SheetEdge);
        sheet.RaycastTarget = false;
        if (Templates.Find(path)!.GetComponent<ISample>()?.Room is { X: > 0 } room)
        {
            var place = sheet.SceneObject.Rect;
            place.AnchorMin = place.AnchorMax = place.Pivot = new(0.5f);
            (place.SizeDelta, place.AnchoredPosition) = (room + new Vector2(2 * SheetEdge), default);
        }
        var inside = new SceneObject("inside", sheet.SceneObject, ui: true);
        inside.Rect.Fill(SheetEdge);
        return UIManager.CreateUIObject(path, inside.Transform);
    }

    private static bool IsBuilt(string path) => Templates.TypeOf(path) is not null;

    // A sample that fails is an error of its window, and the others are still shown.
    private static void Fill(SceneObject? made)
    {
        try { if (made != null) made.GetComponent<ISample>()?.Fill(); }
        catch (Exception e) { Log.Exception(e); }
    }
}
