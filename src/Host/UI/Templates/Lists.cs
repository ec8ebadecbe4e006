using System.Numerics;

namespace Host;

/// <summary>The parts of a list: the view, the content that moves in it, and how its cells lie.</summary>
public sealed record ListParts(ScrollView View, GridLayout Grid, Scrollbar Bar);

/// <summary>
/// A card that takes a share of what a full line of a list leaves free, and of what full lines leave of the
/// view, so that the cards end where their neighbours do and none is cut before the player scrolls.
/// </summary>
public interface IFillsLines;

/// <summary>Builds scrolling lists, also for rooms that use their own kinds of view and grid.</summary>
public static class Lists
{
    internal const float BarWidth = 8;

    private const float Inside = 8;

    /// <summary>How far a list's view reaches beyond its edge, so that dots and tags at the corners of its cards are whole.</summary>
    private const float StickingOut = 6;

    /// <param name="slot">The class of the cells; their size follows from its template. Nothing for free content.</param>
    public static ListParts Build(Part part, Type? slot, Type viewType, Type gridType)
    {
        Theme.Paint(part.Object, "panel/inset");
        var shown = new SceneObject("viewport", part.Object, ui: true);
        shown.Rect.Fill(Inside);
        shown.Rect.OffsetMax = new(-Inside - BarWidth, -Inside);
        shown.AddComponent<RectMask>().Margin = StickingOut;
        var content = new SceneObject("content", shown, ui: true);
        (content.Rect.AnchorMin, content.Rect.AnchorMax, content.Rect.Pivot, content.Rect.SizeDelta) = (new(0, 1), Vector2.One, new(0, 1), default);

        var grid = (GridLayout)content.AddComponent(gridType);
        grid.Spacing = new(Theme.Gap);
        content.AddComponent<SizeFitter>().Vertical = FitMode.Preferred;
        var view = part.Object.GetComponent(viewType) as ScrollView ?? (ScrollView)part.Object.AddComponent(viewType);
        (view.Content, view.Viewport) = (content.Rect, shown.Rect);
        var bar = view.VerticalBar = Bar(part.Object);
        var cells = content.AddComponent<ListCells>();
        part.Placed += size => cells.Set(CellOf(slot), size - new Vector2(2 * Inside + BarWidth, 2 * Inside), slot?.IsAssignableTo(typeof(IFillsLines)) ?? false);
        return new(view, grid, bar);
    }

    /// <summary>Gives a list's grid its cells, for code that goes by them before the list is seen.</summary>
    /// <param name="changed">Called when a view of another width has given it other cells.</param>
    public static void FitCells(GridLayout grid, Action changed)
    {
        if (grid.GetComponent<ListCells>() is not { } cells) return;
        cells.FitToView();
        cells.Changed = changed;
    }

    /// <summary>How much larger than designed a list's cards can be while so few of them still fit into its view.</summary>
    public static float MagnifiedFor(GridLayout grid, int entries) => grid.GetComponent<ListCells>()?.MagnifiedFor(entries) ?? 1;

    /// <summary>Cards that all fit into their tray have as much of it on the left as on the right.</summary>
    public static void Centre(GridLayout grid, int entries) => grid.GetComponent<ListCells>()?.Centre(entries);

    /// <summary>The view within a tray, between its edge and the bar.</summary>
    internal static void Inset(UIRect view, float left, float right) =>
        (view.OffsetMin, view.OffsetMax) = (view.OffsetMin with { X = Inside + left }, view.OffsetMax with { X = -Inside - right });

    internal static float RoomIn(UIRect tray) => tray.Width - 2 * Inside;

    public static void Magnify(GridLayout grid, float scale) => grid.GetComponent<ListCells>()?.Magnify(scale);

    private static Vector2 CellOf(Type? slot)
    {
        if (slot is null || !slot.IsAssignableTo(typeof(ILook))) return new(0, 84);
        var look = Templates.Get(slot).Rect;
        return new(look.SizeDelta.X, Layouts.PreferredHeight(look));
    }

    private static Scrollbar Bar(SceneObject list)
    {
        var o = new SceneObject("bar", list, ui: true);
        (o.Rect.AnchorMin, o.Rect.AnchorMax, o.Rect.Pivot) = (new(1, 0), Vector2.One, new(1, 0.5f));
        (o.Rect.SizeDelta, o.Rect.AnchoredPosition) = (new(BarWidth, -2 * Inside), new(-4, 0));
        Theme.Paint(o, "panel/gauge");
        var handle = new SceneObject("handle", o, ui: true);
        (handle.Rect.AnchorMin, handle.Rect.AnchorMax, handle.Rect.SizeDelta) = (Vector2.Zero, Vector2.One, default);
        Theme.Paint(handle, "panel/gauge-fill").Color = Theme.Gold;
        var bar = o.AddComponent<Scrollbar>();
        (bar.TargetGraphic, bar.Handle) = (handle.GetComponent<Image>(), handle.Rect);
        return bar;
    }
}

/// <summary>
/// Gives a list's grid its cells: rows as wide as the view, cards as many side by side as fit. Cards in a
/// view that is too low for two lines of them run to the side. Whoever fills the list goes by the cells that
/// he found, and is told when a window of another width has changed them.
/// </summary>
internal sealed class ListCells : Component, ISizeChanged
{
    /// <summary>How much wider a card may become; beyond that it would look empty.</summary>
    private const float MostGrowth = 1.32f;

    /// <summary>How much larger a card may become with all that is on it; beyond that a single one would look like a poster.</summary>
    private const float MostMagnified = 1.75f;

    /// <summary>Larger cards may not leave more of the view's height free than this.</summary>
    private const float LeastFilled = 0.72f;

    private const float Rounding = 0.1f;

    private bool done;
    private float scale = 1;
    private Vector2 fitted;

    public Action? Changed { get; set; }

    [Set] private Vector2 cell;
    [Set] private bool grows;

    /// <param name="size">A width of 0 takes what there is.</param>
    public void Set(Vector2 size, Vector2 room, bool fillsLines)
    {
        (cell, grows) = (size, fillsLines);
        Fit(room);
    }

    public void FitToView()
    {
        if (done) return;
        done = true;
        if (Transform.Parent is UIRect { Width: > 0 } view) Fit(view.Size);
    }

    void ISizeChanged.OnSizeChanged()
    {
        if (!done || Transform.Parent is not UIRect { Width: > 0 } view || !IsOther(view.Size)) return;
        if (GetComponent<GridLayout>() is not { Limit: GridLimit.Columns } grid) return;
        var before = (grid.CellSize, grid.LimitCount, grid.Padding);
        // Columns stay columns, also where only one line of them has room.
        Fit(view.Size, mayBeStrip: false);
        if (before != (grid.CellSize, grid.LimitCount, grid.Padding)) Changed?.Invoke();
    }

    public float MagnifiedFor(int entries)
    {
        if (grows || cell.X <= 0 || Transform.Parent is not UIRect { Width: > 0 } view) return 1;
        if (GetComponent<GridLayout>() is not { Limit: GridLimit.Columns }) return 1;
        var (room, step) = (view.Size, cell + new Vector2(Theme.Gap));
        for (int columns = 1; columns < (int)((room.X + Theme.Gap) / step.X); columns++)
        {
            float larger = room.X / (columns * step.X - Theme.Gap);
            int lines = (int)((room.Y / larger + Theme.Gap) / step.Y);
            bool fills = lines * step.Y * larger > room.Y * LeastFilled;
            if (larger <= MostMagnified && fills && columns * lines >= entries) return larger;
        }
        return 1;
    }

    public void Magnify(float wanted)
    {
        if (GetComponent<GridLayout>() is not { } grid || Transform.Parent is not UIRect view) return;
        scale = wanted;
        grid.Rect.LocalScale = new(scale);
        grid.Rect.AnchorMax = new(1 / scale, 1);
        Fit(view.Size, mayBeStrip: false);
        Changed?.Invoke();
    }

    public void Centre(int entries)
    {
        if (GetComponent<GridLayout>() is not { } grid || Transform.Parent is not UIRect { Parent: UIRect tray } view || cell.X <= 0) return;
        // Without a tray the view is as wide as its place.
        if (view.OffsetMin.X == 0) return;
        if (grid.Limit == GridLimit.Rows)
        {
            float rest = Lists.RoomIn(tray) - entries * (grid.CellSize.X + Theme.Gap) + Theme.Gap;
            float side = rest > 0 && rest < grid.CellSize.X ? rest / 2 : 0;
            // The content ends with a gap.
            Lists.Inset(view, side, side > 0 ? side - Theme.Gap : 0);
        }
        else if (grid.LimitCount > 1)
        {
            int lines = (entries + grid.LimitCount - 1) / grid.LimitCount;
            bool fits = scale * (lines * (grid.CellSize.Y + Theme.Gap) - Theme.Gap) <= view.Height + 1;
            float left = fits ? Lists.BarWidth / 2 : 0;
            Lists.Inset(view, left, Lists.BarWidth - left);
        }
    }

    private bool IsOther(Vector2 room) => MathF.Abs(room.X - fitted.X) >= 1 || grows && MathF.Abs(room.Y - fitted.Y) >= 1;

    private bool IsStrip(Vector2 room) => !grows && cell.X > 0 && room.Y < 2 * cell.Y && room.X > 2 * cell.X;

    private void Fit(Vector2 room, bool mayBeStrip = true)
    {
        if (GetComponent<GridLayout>() is not { } grid) return;
        fitted = room;
        if (mayBeStrip && IsStrip(room)) { FitStrip(grid, room); return; }
        room /= scale;
        float width = cell.X > 0 && cell.X < room.X ? cell.X : room.X;
        int columns = Math.Max(1, (int)((room.X + Theme.Gap + Rounding) / (width + Theme.Gap)));
        float height = cell.Y;
        if (grows && cell.X > 0) (width, height) = (Grown(width, room.X, columns), Grown(height, room.Y, LinesIn(room.Y)));
        // Cells that leave a rest stand in the middle.
        float rest = room.X - columns * (width + Theme.Gap) + Theme.Gap;
        grid.CellSize = new(width, height);
        (grid.Limit, grid.LimitCount) = (GridLimit.Columns, columns);
        grid.Padding = columns > 1 ? new(rest / 2, rest / 2, 0, 0) : default;
    }

    private int LinesIn(float height) => Math.Max(1, (int)((height + Theme.Gap) / (cell.Y + Theme.Gap)));

    private static float Grown(float side, float room, int count) =>
        Math.Clamp((room + Theme.Gap) / count - Theme.Gap, side, side * MostGrowth);

    private void FitStrip(GridLayout grid, Vector2 room)
    {
        float height = MathF.Min(cell.Y, room.Y);
        grid.CellSize = new(cell.X * height / cell.Y, height);
        (grid.Limit, grid.LimitCount, grid.ChildAlignment) = (GridLimit.Rows, 1, Alignment.MiddleLeft);
        var content = grid.Rect;
        (content.AnchorMin, content.AnchorMax, content.SizeDelta) = (Vector2.Zero, new(0, 1), default);
        if (GetComponent<SizeFitter>() is { } fitter) (fitter.Horizontal, fitter.Vertical) = (FitMode.Preferred, FitMode.Free);
        if (GetComponentInParent<ScrollView>(includeInactive: true) is not { } view) return;
        (view.Horizontal, view.Vertical) = (true, false);
        if (view.VerticalBar is { } bar) bar.SceneObject.SetActive(false);
        view.VerticalBar = null;
    }

    private protected override void OnRunning(bool now)
    {
        if (now) FitToView();
    }
}
