using System.Numerics;

namespace Host;

/// <summary>A flat picture in the world, one unit square unless it is given corners. The picture repeats beyond its edges.</summary>
public sealed class SheetRenderer : Renderer
{
    private static readonly List<SheetRenderer> visible = [];

    [Set] public string? Picture;

    /// <summary>How much of the picture is shown, and from where, counted from its lower left corner.</summary>
    [Set] public Vector2 Tiling = Vector2.One, Offset;

    /// <summary>0 covers what lies behind it, 1 only adds light.</summary>
    [Set] public float Shine;

    /// <summary>Lower left, lower right, upper right and upper left of each of its quads, in its own space.</summary>
    [Set] public List<Vector3> Corners = [new(-.5f, -.5f, 0), new(.5f, -.5f, 0), new(.5f, .5f, 0), new(-.5f, .5f, 0)];

    public static Listing<SheetRenderer> Visible => new(visible);

    protected override void OnEnabled() { visible.Add(this); base.OnEnabled(); }
    protected override void OnDisabled() { visible.Remove(this); base.OnDisabled(); }

    internal static void ClearVisible() => visible.Clear();
}
