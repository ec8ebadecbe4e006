using System.Numerics;

namespace Host;

/// <summary>
/// A particle effect by name. The drawing side knows what it looks like; the host knows how long it
/// lives. On a UI element it is drawn between the widgets, by sorting order.
/// </summary>
public sealed class Effect : Playback
{
    [Set] private string path = "";
    [Set] private string sortingLayer = SortingLayers.First;
    [Set] private int sortingOrder;
    [Set] private float size = 1;
    [Set] private Color tint = Color.White;
    [Set] private int seed;

    public string Path { get => path; set => path = value; }
    public string SortingLayer { get => sortingLayer; set { sortingLayer = value; Picture.Change(); } }
    public int SortingOrder { get => sortingOrder; set { sortingOrder = value; Picture.Change(); } }
    public float Size { get => size; set => size = value; }
    public Color Tint { get => tint; set { tint = value; Picture.Change(); } }

    /// <summary>Multiplies its colours beside the tint, for whoever darkens it for a while.</summary>
    public Color Shade { get; set; } = Color.White;

    /// <summary>Stretches the room that its particles take up, but not the particles.</summary>
    public Vector3 Spread { get; set; } = Vector3.One;
    public int Seed { get => seed; set => seed = value; }

    /// <summary>The effect flies behind somebody, who covers it even if it is drawn over others.</summary>
    public bool Passes { get; set; }

    /// <summary>The effect is seen before whoever stands there, whatever its parts are.</summary>
    public bool Covers { get; set; }

    /// <summary>By how many metres the effect is drawn nearer to the eye, as whoever it belongs to is.</summary>
    public float Before { get; set; }

    /// <summary>Of what reaches to its target in an arc: how high it is as a share of its way, if not as its recipe says, and how far from
    /// the two it begins and ends.</summary>
    public (float Height, float From, float To)? Arc { get; set; }

    /// <summary>Where a beam or trail ends.</summary>
    public Transform? Target { get; set; }

    /// <summary>Effects that play now, for the drawing side.</summary>
    public static Listing<Effect> Visible => new(visible);

    private static readonly List<Effect> visible = [];

    protected override void OnEnabled() { visible.Add(this); base.OnEnabled(); }
    protected override void OnDisabled() { visible.Remove(this); base.OnDisabled(); }

    /// <summary>The element on which it lies, below all that stands there, instead of over whole windows.</summary>
    public UIRect? Ground { get; set { field = value; Picture.Change(); } }

    /// <summary>Part of the flat picture, not of the world.</summary>
    public bool OnCanvas => Canvas.Above(Transform) is not null;

    internal int Order => SortingLayers.Order(sortingLayer, sortingOrder);

    internal static void ClearVisible() => visible.Clear();
}
