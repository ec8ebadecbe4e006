using System.Numerics;

namespace Host;

/// <summary>How a root canvas turns the screen's pixels into its own units.</summary>
public enum ScaleMode
{
    /// <summary>The whole reference size fits; a wider or higher screen gives more room.</summary>
    Expand,
    /// <summary>The screen is filled; what is too wide or too high lies outside.</summary>
    Shrink,
    /// <summary>Between the reference's width (0) and its height (1).</summary>
    Match,
    /// <summary>One unit is one pixel.</summary>
    Pixels,
}

/// <summary>
/// A sheet on which UI elements are drawn. The outermost one takes the size of the screen; one below
/// it is only a place with an order of its own.
/// </summary>
public sealed partial class Canvas : Component
{
    [Set] private ScaleMode scaleMode;
    [Set] private Vector2 referenceSize = new(1280, 720);
    [Set] private float match;
    [Set] private bool overrideSorting;
    [Set] private string sortingLayer = SortingLayers.First;
    [Set] private int sortingOrder;

    public ScaleMode ScaleMode { get => scaleMode; set { scaleMode = value; Rescale(); } }

    /// <summary>For <see cref="ScaleMode.Match"/>: 0 keeps the reference's width, 1 its height.</summary>
    public float Match { get => match; set { match = value; Rescale(); } }

    /// <summary>A canvas below another one is drawn by its own order instead of its place in the tree.</summary>
    public bool OverrideSorting { get => overrideSorting; set { overrideSorting = value; Host.Picture.Change(); } }

    public string SortingLayer { get => sortingLayer; set { sortingLayer = value; Host.Picture.Change(); } }

    /// <summary>Higher orders cover lower ones.</summary>
    public int SortingOrder { get => sortingOrder; set { if (sortingOrder != value) { sortingOrder = value; Host.Picture.Change(); } } }

    public bool IsRoot => Above(Transform.Parent) is null;

    public Canvas Root => Above(Transform.Parent) is { } outer ? outer.Root : this;

    /// <summary>The nearest canvas on this object or above it.</summary>
    public static Canvas? Above(Transform? t)
    {
        for (; t is not null; t = t.Parent)
            if (t is UIRect { canvas: { } found }) return found;
        return null;
    }

    /// <summary>Takes part in the sorting by itself, not by its place in the tree.</summary>
    internal bool SortsItself => overrideSorting || IsRoot;

    /// <summary>The canvas whose order counts for what lies on this one.</summary>
    internal Canvas Sorting => SortsItself ? this : Above(Transform.Parent)!.Sorting;

    internal int Order => SortingLayers.Order(sortingLayer, sortingOrder);

    private protected override void OnRunning(bool now)
    {
        if (Transform is UIRect rect)
        {
            rect.canvas = now ? this : null;
            if (rect.Parent is not UIRect) rect.Unplace();
        }
        Host.Picture.Keep(this, now);
    }
}
