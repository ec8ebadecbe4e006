/*
 * Keeps the points and width of a line, and lists enabled lines in a list of their own, beside the
 * one the base class keeps for all renderers.
 */
using System.Numerics;

namespace Host;

/// <summary>A shining line through points of the world.</summary>
public sealed class LineRenderer : Renderer
{
    private static readonly List<LineRenderer> visible = [];

    [Set] private List<Vector3> points = [];
    [Set] private float width = 0.1f;

    public static Listing<LineRenderer> Visible => new(visible);

    /// <summary>
    /// Hands out the list itself, so edits by a caller change the line.
    /// </summary>
    public List<Vector3> Points => points;
    public float Width { get => width; set => width = value; }

    protected override void OnEnabled() { visible.Add(this); base.OnEnabled(); }
    protected override void OnDisabled() { visible.Remove(this); base.OnDisabled(); }

    internal static void ClearVisible() => visible.Clear();
}
