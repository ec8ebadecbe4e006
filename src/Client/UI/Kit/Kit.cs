using System.Runtime.CompilerServices;
using Host;

/// <summary>
/// The words in which a look is written (<c>using static Kit;</c>). Elements are named like the field that they fill.
/// This file has the boxes that hold others.
/// </summary>
public static partial class Kit
{
    private const float TightGap = 4, UsualGap = 10, LooseGap = 20, Rim = 14;

    /// <summary>Side by side. Containers, lists, inputs and gauges share the free width; texts, buttons and pictures keep theirs.</summary>
    public static Box Row(params ReadOnlySpan<Box?> children) => Box.Of<RowLayout>("row", children).Gap(UsualGap);

    /// <summary>Below each other, each as wide as the column. Lists and what grows take the free height.</summary>
    public static Box Column(params ReadOnlySpan<Box?> children) => Box.Of<ColumnLayout>("column", children).Gap(UsualGap);

    /// <summary>Over each other: pages of which code shows one at a time.</summary>
    public static Box Layers(params ReadOnlySpan<Box?> children) => Box.Of<StackLayout>("layers", children);

    /// <summary>A column on a dark ground.</summary>
    public static Box Panel(params ReadOnlySpan<Box?> children) => Column(children).On("inset").Pad(Rim);

    /// <summary>A row on a raised plate: the look of a line in a list.</summary>
    public static Box Strip(params ReadOnlySpan<Box?> children) => Row(children).On("card").Pad(Rim, 8);

    /// <summary>A column on a raised plate: the look of a cell in a grid, which needs a width.</summary>
    public static Box Plate(params ReadOnlySpan<Box?> children) => Column(children).On("card").Pad(10).Tight().Center();

    /// <summary>Rows of so many boxes, all of one width.</summary>
    public static Box Grid(int columns, params Box[] cells) =>
        Column([
            .. cells
                .Chunk(columns)
                .Select(row =>
                    Row([.. row.Select(static c => c.Grow()), .. Enumerable.Range(0, columns - row.Length).Select(static _ => Space())])
                ),
        ]);

    /// <summary>Boxes of one size, as many in a line as fit; hidden ones leave no hole.</summary>
    public static Box Tiles(float width, float height, params ReadOnlySpan<Box?> cells)
    {
        var tiles = Box.Of<GridLayout>("tiles", cells).As(out GridLayout grid);
        (grid.CellSize, grid.Spacing, grid.ChildAlignment) = (new(width, height), new(UsualGap), Alignment.UpperCenter);
        return tiles;
    }

    /// <summary>Pushes its neighbours apart.</summary>
    public static Box Space() => new Box("space").Grow();

    /// <summary>A thin line across a column.</summary>
    public static Box Divider()
    {
        var line = new Box("divider").Height(2).As(out Image image);
        (image.Color, image.RaycastTarget) = (Theme.Muted with { A = 0.18f }, false);
        return line;
    }

    /// <summary>One of two looks, as <see cref="ToggleBG.OnToggle"/> says; at first the second.</summary>
    public static Box Either(out ToggleBG looks, Box? on, Box? off)
    {
        var both = Layers(on?.Hidden(), off).As(out looks);
        (looks.toggleObjArray_, looks.toggleOffObjArray_) = ([on?.Element], [off?.Element]);
        return both;
    }

    /// <summary>A column that scrolls where it is higher than its place.</summary>
    public static Box Scroll(params ReadOnlySpan<Box?> children) => Scroll(out ScrollRectEx _, children);

    /// <summary>A column that scrolls; code may put more into the view's content.</summary>
    public static Box Scroll(out ScrollRectEx view, params ReadOnlySpan<Box?> children)
    {
        var area = new Box("scroll") { Least = new(0, 80), FillsWidth = true, FillsHeight = true, NeedsRoom = true };
        (view, var content) = Looks.Scroll(area.Element, UsualGap);
        if (children.Length > 0) Column(children).Element.Transform.SetParent(content.Transform, keepWorldPlace: false);
        return area;
    }

    /// <summary>A class with a look of its own, or any widget: slider, drop-down, red dot, a recycling list of slots.</summary>
    public static Box Widget<T>(out T widget, [CallerArgumentExpression(nameof(widget))] string name = "")
    {
        var box = Box.Widget(out widget, NameOf(name));
        if (widget is not ILook)
            foreach (var text in box.Element.GetComponentsInChildren<Text>(includeInactive: true)) text.MinSize = (float)Letters.Small;
        return box;
    }

    public delegate Box Maker<T>(out T made, int index);

    /// <summary>Several boxes of a kind, for a row, column or grid: <c>Several(out stars_, 5, (out star, i) => Picture(out star,
    /// "star"))</c>.</summary>
    /// <param name="make">Without it they are widgets.</param>
    public static Box[] Several<T>(out T[] all, int count, Maker<T>? make = null, [CallerArgumentExpression(nameof(all))] string name = "")
    {
        all = new T[count];
        var boxes = new Box[count];
        for (int i = 0; i < count; i++)
        {
            string own = NameOf(name).TrimEnd('_') + i;
            boxes[i] = make is null ? Widget(out all[i], own) : make(out all[i], i);
            boxes[i].Element.Name = own;
        }
        return boxes;
    }

    public static Box[] Several<T>(
        out List<T> all,
        int count,
        Maker<T>? make = null,
        [CallerArgumentExpression(nameof(all))] string name = ""
    )
    {
        var boxes = Several(out T[] made, count, make, name);
        all = [.. made];
        return boxes;
    }

    // "out var first" and "out slot.name_" end in the name.
    private static string NameOf(string argument) => argument[(argument.LastIndexOfAny([' ', '.']) + 1)..];
}
