/*
 * Gives the world and screen positions of maze spots and a comparison for sorting them. Indexes
 * must lie within spotPositions_.
 */
using System.Numerics;
using Host;

public partial class MazeMapInfo
{
    public Vector3 GetSpotPosition(int index) => spotPositions_[index].Position;
    public Vector3 GetSpotScreenPosition(int index) => mainCamera_.WorldToScreen(GetSpotPosition(index));

    /// <summary>Orders spots from left to right.</summary>
    public static int SortHorizontalCompareTranform(Transform a, Transform b)
    {
        Vector3 p = a.Position, q = b.Position;
        // Y and then Z break ties, so spots with equal X still get a fixed order.
        return p.X != q.X ? p.X.CompareTo(q.X) : p.Y != q.Y ? p.Y.CompareTo(q.Y) : p.Z.CompareTo(q.Z);
    }
}
