namespace Host;

/// <summary>
/// Which layouts wait to be worked out. They run before the picture is made, or earlier when somebody
/// asks for a place or a size.
/// </summary>
public static class Layouts
{
    private const int Limit = 10_000;
    private static readonly Queue<UIRect> queue = new();
    private static readonly HashSet<UIRect> queued = new(ReferenceEqualityComparer.Instance);
    private static UIRect? current;

    internal static bool Waiting => queue.Count > 0 && current is null;

    /// <summary>What an element wants on an axis (0 width, 1 height), after all its components.</summary>
    public static LayoutSize SizeOf(UIRect rect, int axis)
    {
        float min = 0, preferred = 0, flexible = 0;
        int minBy = int.MinValue, preferredBy = int.MinValue, flexibleBy = int.MinValue;
        foreach (var c in rect.SceneObject.Components)
        {
            if (c is not ILayoutSized sized || !c.Enabled) continue;
            var size = sized.Measure(axis);
            int by = sized.LayoutPriority;
            Take(ref min, ref minBy, size.Min, by);
            Take(ref preferred, ref preferredBy, size.Preferred, by);
            Take(ref flexible, ref flexibleBy, size.Flexible, by);
        }
        return new(min, MathF.Max(min, preferred), flexible);

        static void Take(ref float best, ref int bestBy, float value, int by)
        {
            if (value < 0 || by < bestBy) return;
            best = by == bestBy ? MathF.Max(best, value) : value;
            bestBy = by;
        }
    }

    public static float PreferredWidth(UIRect rect) => SizeOf(rect, 0).Preferred;
    public static float PreferredHeight(UIRect rect) => SizeOf(rect, 1).Preferred;

    /// <summary>The component's element wants another size, or arranges its content in another way.</summary>
    public static void Mark(Component c)
    {
        if (c.SceneObject is { Dormant: false } && c.Transform is UIRect rect) Mark(rect);
    }

    internal static void Mark(UIRect rect)
    {
        // The outermost of a chain of arranged elements is worked out, and with it all below.
        var root = rect;
        while (root.Parent is UIRect { arrangers: > 0 } outer) root = outer;
        if (root.arrangers == 0 || ReferenceEquals(root, current) || !queued.Add(root)) return;
        queue.Enqueue(root);
        Picture.Change();
    }

    /// <summary>Works out an element's layout now, whether or not it was waiting.</summary>
    public static void Rebuild(UIRect rect)
    {
        if (current is not null) return;
        Work(rect);
        Run();
    }

    /// <summary>Works out all layouts of a template, where none runs by itself.</summary>
    internal static void Bake(UIRect root)
    {
        Bake(root, 0);
        Bake(root, 1);
    }

    private static void Bake(UIRect rect, int axis)
    {
        foreach (var c in rect.SceneObject.Components.OrderBy(static c => c is not SizeFitter))
            if (c is ILayoutArranger arranger && c.Enabled) arranger.Arrange(axis);
        foreach (var child in rect.Children)
            if (child is UIRect { SceneObject.ActiveSelf: true } inner) Bake(inner, axis);
    }

    internal static void Run()
    {
        if (current is not null) return;
        for (int left = Limit; queue.TryDequeue(out var root); left--)
        {
            queued.Remove(root);
            if (left > 0) { if (!root.Destroyed && root.arrangers > 0) Work(root); continue; }
            Log.Warning($"The layout of '{root.Name}' doesn't come to rest.");
            queue.Clear();
            queued.Clear();
        }
    }

    private static void Work(UIRect root)
    {
        current = root;
        try
        {
            Arrange(root, 0);
            Arrange(root, 1);
        }
        catch (Exception e) { Log.Exception(e, root); }
        finally { current = null; }
    }

    private static void Arrange(UIRect rect, int axis)
    {
        if (rect.arrangers == 0) return;
        // What sizes the element itself comes before what fills it.
        foreach (var c in rect.SceneObject.Components)
            if (c is SizeFitter { IsActiveAndEnabled: true } fitter) fitter.Arrange(axis);
        foreach (var c in rect.SceneObject.Components)
            if (c is ILayoutArranger arranger and not SizeFitter && c.IsActiveAndEnabled) arranger.Arrange(axis);
        foreach (var child in rect.Children)
            if (child is UIRect inner) Arrange(inner, axis);
    }

    internal static void Count(Component arranger, bool now)
    {
        if (arranger.Transform is not UIRect rect) return;
        if (!now) Mark(rect);
        rect.arrangers += now ? 1 : -1;
        Mark(rect);
    }

    internal static void Clear() { queue.Clear(); queued.Clear(); current = null; }
}
