/*
 * Builds the draw list and the list of touch targets from canvases and visible effects. Refresh
 * runs the layouts, and if something changed, Collect sorts the self-sorting canvases and free
 * effects into sheets, which are painted in that order. PaintTree goes down a canvas, parents
 * before children, and passes Surroundings by value, so what an element changes reaches only its
 * own subtree. Under and AllUnder then read the targets of the last picture, so Refresh has to
 * come first.
 */
using System.Numerics;

namespace Host;

/// <summary>What lies around an element: how much of it is seen, and whether touches reach it.</summary>
internal struct Surroundings
{
    public Area Clip;
    public float Alpha;
    /// <summary>
    /// Kept apart from IgnoresTouches, because a group that ignores those above it can make this
    /// true again, but can't undo a canvas that takes no touches.
    /// </summary>
    public bool Touchable;
    /// <summary>The canvas takes no touches at all.</summary>
    public bool IgnoresTouches;
    /// <summary>See <see cref="Host.ThemeColour"/>.</summary>
    public string? ThemeColour;
    /// <summary>See <see cref="Host.LightTheme"/>.</summary>
    public bool InLightTheme;
}

/// <summary>
/// The one walk over the enabled canvases. It fills the draw list and notes what can be touched, in
/// the same order. As long as nothing changes, both stay as they are.
/// </summary>
internal static class Picture
{
    private static readonly List<Canvas> canvases = [];
    private static readonly List<Sheet> sheets = [];
    private static readonly List<Target> targets = [];
    private static readonly List<Effect> grounded = [];
    private static int seenEffects;
    private static bool changed;

    /// <summary>
    /// Exactly one of Canvas and Effect is set; Order and Id are the sorting keys.
    /// </summary>
    private readonly record struct Sheet(int Order, int Id, Canvas? Canvas, Effect? Effect);

    internal readonly record struct Target(Graphic Graphic, Area Clip);

    public static DrawList List { get; } = new();

    /// <summary>Counts up with each new picture.</summary>
    public static int Version { get; private set; }

    public static void Change() => changed = true;

    public static void Keep(Canvas canvas, bool now)
    {
        if (now) canvases.Add(canvas); else canvases.Remove(canvas);
        changed = true;
    }

    /// <summary>The screen has another size, and every outermost canvas with it.</summary>
    public static void Rescale()
    {
        foreach (var c in canvases)
            if (c.IsRoot && c.Transform is UIRect rect) rect.Unplace();
    }

    /// <summary>Brings the picture up to date.</summary>
    public static void Refresh()
    {
        Layouts.Run();
        int effects = Effects();
        // A new picture needs the flag or another sum of the effects. The flag is cleared before
        // painting, so a Change that comes during it leads to a new picture at the next call.
        if (!changed && effects == seenEffects) return;
        (changed, seenEffects) = (false, effects);
        // Pointers compares this number to notice that a mouse at rest may have something else
        // beneath it.
        Version++;
        List.Clear();
        targets.Clear();
        LightThemeColours.Clear();
        Collect();
        foreach (var sheet in sheets)
        {
            List.Order = sheet.Order;
            if (sheet.Effect is { } effect) Paint(effect);
            else Paint(sheet.Canvas!);
        }
        sheets.Clear();
        grounded.Clear();
    }

    /// <summary>The topmost graphics under a point of the picture, first the one that covers the others.</summary>
    public static Graphic? Under(Vector2 point)
    {
        // Targets are noted in painting order, so the search from the end meets the topmost first.
        for (int i = targets.Count - 1; i >= 0; i--)
            if (Hits(targets[i], point)) return targets[i].Graphic;
        return null;
    }

    public static void AllUnder(Vector2 point, List<Graphic> into)
    {
        for (int i = targets.Count - 1; i >= 0; i--)
            if (Hits(targets[i], point)) into.Add(targets[i].Graphic);
    }

    public static void Clear()
    {
        canvases.Clear(); sheets.Clear(); targets.Clear(); List.Clear();
        (changed, seenEffects) = (true, 0);
    }

    private static bool Hits(Target target, Vector2 point)
    {
        var g = target.Graphic;
        // The targets may be older than the state of their graphics, so that is asked again. The
        // plain areas come before the conversion to local coordinates and the graphic's own test.
        if (g.Destroyed || !g.IsActiveAndEnabled || !target.Clip.Contains(point) || !g.Rect.CanvasArea.Contains(point)) return false;
        var local = g.Rect.InversePoint(new Vector3(point, g.Rect.Position.Z));
        return g.Contains(new Vector2(local.X, local.Y));
    }

    private static void Collect()
    {
        foreach (var c in canvases)
            if (c.SortsItself) sheets.Add(new(c.Order, c.Id, c, null));
        foreach (var e in Effect.Visible)
        {
            if (e.Ground is not null) grounded.Add(e);
            else if (e.OnCanvas) sheets.Add(new(e.Order, e.Id, null, e));
        }
        // List.Sort doesn't keep the order of equal entries; the Id keeps sheets of the same Order
        // from changing places between pictures.
        sheets.Sort(static (a, b) => a.Order != b.Order ? a.Order.CompareTo(b.Order) : a.Id.CompareTo(b.Id));
    }

    // Effects may hang on plain objects, whose movements nobody reports.
    private static int Effects()
    {
        // The sum depends on the order too: Version 4 with Id 7 gives 11, and a second effect with
        // 1 and 2 makes it 11 * 31 + 3 = 344. Overflow just wraps round.
        int sum = 0;
        foreach (var e in Effect.Visible)
            if (e.OnCanvas) sum = unchecked(sum * 31 + e.Transform.Version + e.Id);
        return sum;
    }

    private static void Paint(Canvas canvas)
    {
        // A canvas with its own sheet isn't reached through its parents, so their masks and groups
        // are gathered here. Its own are left to PaintTree.
        var around = Around(canvas.Transform.Parent);
        PaintTree(canvas.Transform, canvas, around with { IgnoresTouches = !TakesTouches(canvas) });
    }

    private static void Paint(Effect effect)
    {
        var around = Around(effect.Transform);
        // Only the one mask that is found counts; if it is disabled, none further up is looked
        // for.
        if (effect.GetComponentInParent<EffectMask>() is { Enabled: true, Transform: UIRect frame }) around.Clip = around.Clip.Shared(frame.CanvasArea);
        if (around.Alpha <= 0 || around.Clip.Width <= 0 || around.Clip.Height <= 0) return;
        List.Add(new DrawItem
        {
            Kind = DrawKind.Effect, Effect = effect, Place = Flat(effect.Transform.ToWorld), Clip = around.Clip,
            Upper = effect.Tint.WithAlpha(effect.Tint.A * around.Alpha), Lower = effect.Tint.WithAlpha(effect.Tint.A * around.Alpha),
        });
    }

    private static void PaintTree(Transform t, Canvas sheet, Surroundings here)
    {
        if (t is UIRect rect)
        {
            if (rect.canvas is { } other && !ReferenceEquals(other, sheet))
            {
                // This canvas has a sheet of its own; going on would paint its subtree twice.
                if (other.SortsItself) return;
                here.IgnoresTouches |= !TakesTouches(other);
            }
            if (rect.group is { } group) Apply(group, ref here);
            if (rect.themeColour is { } colour) here.ThemeColour = colour.Colour;
            if (rect.lightTheme is { } theme) here.InLightTheme = !theme.IsOff;
            if (rect.graphic is { } graphic)
            {
                if (here.Alpha > 0 && rect.mask is not { ShowsGraphic: false }) graphic.Draw(List, here);
                // Alpha isn't asked here: a graphic that is fully transparent or hidden by its
                // mask can still be touched.
                if (here.Touchable && !here.IgnoresTouches && graphic.RaycastTarget) targets.Add(new(graphic, here.Clip));
            }
            if (rect.mask is { } mask)
            {
                // The mask narrows the clip only after the element's own graphic, so it cuts the
                // grounded effects and the children.
                here.Clip = here.Clip.Shared(mask.Shown);
                if (here.Clip.Width <= 0 || here.Clip.Height <= 0) return;
            }
            foreach (var effect in grounded)
                if (ReferenceEquals(effect.Ground, rect)) Paint(effect);
        }
        for (int i = 0; i < t.ChildCount; i++)
        {
            var child = t.GetChild(i);
            if (child.SceneObject.ActiveSelf) PaintTree(child, sheet, here);
        }
    }

    private static void Apply(CanvasGroup group, ref Surroundings here)
    {
        // With 0.5 above and 0.5 here the result is 0.25, or 0.5 if the group ignores those above.
        // Touches may be opened again in the same way, but only if this group has BlocksInput.
        here.Alpha = group.IgnoresGroupsAbove ? group.Alpha : here.Alpha * group.Alpha;
        here.Touchable = (here.Touchable || group.IgnoresGroupsAbove) && group.BlocksInput;
    }

    /// <summary>For elements that aren't reached through their parents.</summary>
    public static Surroundings Around(Transform? t)
    {
        var size = Canvas.PictureSize;
        var here = new Surroundings { Clip = new(0, 0, size.X, size.Y), Alpha = 1, Touchable = true };
        // The walk goes upwards, so the nearest theme wins, and groups count up to and including
        // the first that ignores those above. Alphas of 0.5, then 0.5 with IgnoresGroupsAbove,
        // then 0 give 0.25. Masks count all the way up.
        bool open = true, isTold = false;
        for (; t is not null; t = t.Parent)
        {
            if (t is not UIRect rect) continue;
            if (rect.mask is { } mask) here.Clip = here.Clip.Shared(mask.Shown);
            if (rect.themeColour is { } colour) here.ThemeColour ??= colour.Colour;
            if (!isTold && rect.lightTheme is { } theme) (here.InLightTheme, isTold) = (!theme.IsOff, true);
            if (rect.group is not { } group || !open) continue;
            here.Alpha *= group.Alpha;
            here.Touchable &= group.BlocksInput;
            open = !group.IgnoresGroupsAbove;
        }
        return here;
    }

    private static bool TakesTouches(Canvas canvas)
    {
        var caster = canvas.SceneObject.GetComponent<Raycaster>();
        // A canvas without a Raycaster takes touches; only one that is there and not active
        // refuses them.
        return caster is null || caster.IsActiveAndEnabled;
    }

    internal static Matrix3x2 Flat(in Matrix4x4 m) => new(m.M11, m.M12, m.M21, m.M22, m.M41, m.M42);
}
