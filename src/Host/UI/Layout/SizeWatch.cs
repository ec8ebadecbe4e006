namespace Host;

/// <summary>Told when the element's size has become another one, and once when it is first known.</summary>
public interface ISizeChanged
{
    void OnSizeChanged();
}

internal static class SizeWatch
{
    private static readonly HookList watching = new();

    public static void Add(Component c) => watching.Add(c);

    public static void Run()
    {
        if (watching.Count == 0) return;
        var all = watching.Sweep();
        foreach (var c in all)
        {
            if (!c.IsActiveAndEnabled || c.Transform is not UIRect rect || rect.Size == rect.toldSize) continue;
            try { ((ISizeChanged)c).OnSizeChanged(); }
            catch (Exception e) { Log.Exception(e, c); }
        }
        // Several components of one element hear of the same change.
        foreach (var c in all)
            if (!c.Destroyed && c.IsActiveAndEnabled && c.Transform is UIRect rect) rect.toldSize = rect.Size;
    }

    public static void Clear() => watching.Clear();
}
