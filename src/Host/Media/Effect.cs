namespace Host;

/// <summary>
/// A particle effect by name. The drawing side knows what it looks like; the host knows how long it
/// lives. On a UI element it is drawn between the widgets, by sorting order.
/// </summary>
public sealed class Effect : Playback
{
    [Set] private string path = "";
    [Set] private int sortingOrder;
    [Set] private float size = 1;
    [Set] private Color tint = Color.White;
    [Set] private int seed;

    public string Path { get => path; set => path = value; }
    public int SortingOrder { get => sortingOrder; set => sortingOrder = value; }
    public float Size { get => size; set => size = value; }
    public Color Tint { get => tint; set => tint = value; }
    public int Seed { get => seed; set => seed = value; }

    /// <summary>Where a beam or trail ends.</summary>
    public Transform? Target { get; set; }

    /// <summary>Effects that play now, for the drawing side.</summary>
    public static IReadOnlyList<Effect> Visible => visible;

    private static readonly List<Effect> visible = [];

    protected override void OnEnabled() { visible.Add(this); base.OnEnabled(); }
    protected override void OnDisabled() { visible.Remove(this); base.OnDisabled(); }

    internal static void ClearVisible() => visible.Clear();
}
