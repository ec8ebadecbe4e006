using System.Numerics;

namespace Host;

/// <summary>A piece of a level on which units can walk, for as long as its object is active. It stays where it was when it appeared.</summary>
public sealed class Ground : Component
{
    [Set] private List<Vector2> corners = [];
    [Set] private float height;
    [Set] private int mask = 1;
    private WalkGround? laid;

    /// <summary>The corners of a convex shape, counter-clockwise, as x and z in the object's space.</summary>
    public List<Vector2> Corners { get => corners; set => corners = value; }

    public float Height { get => height; set => height = value; }
    public int Mask { get => mask; set => mask = value; }

    protected override void OnEnabled()
    {
        if (corners.Count < 3) return;
        var outline = corners.Select(corner => Transform.Point(new(corner.X, height, corner.Y))).ToList();
        WalkGround.Add(laid = new(outline.Select(static point => new Vector2(point.X, point.Z)), outline[0].Y, mask));
    }

    protected override void OnDisabled()
    {
        if (laid is not null) WalkGround.Remove(laid);
        laid = null;
    }
}
