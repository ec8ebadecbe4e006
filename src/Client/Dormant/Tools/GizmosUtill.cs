using System.Numerics;
using Host;

/// <summary>Lines in the world that help a developer see planes, boxes and paths. Each stays for one frame.</summary>
public static class GizmosUtill
{
    public static bool isShowSourceData = true;

    /// <summary>Of the lines that follow.</summary>
    public static Color LineColor { get; set; } = Color.White;

    public static void ShowSourceData() => isShowSourceData = !isShowSourceData;

    /// <summary>A square with its diagonals, and the normal.</summary>
    public static void DrawPlane(Vector3 normal, Vector3 point)
    {
        var axis = normal.Normalized() == Vector3.UnitZ ? Vector3.UnitY : Vector3.UnitZ;
        var along = Vector3.Cross(normal, axis).Normalized() * normal.Length();
        var across = Vector3.Cross(normal.Normalized(), along);
        Line(point + along, point - along);
        Line(point + across, point - across);
        Ring([point + along, point + across, point - along, point - across]);
        Line(point, point + normal);
    }

    public static void DrawBounds(Bounds box)
    {
        var (min, max) = (box.Min, box.Max);
        Vector3[] floor = [min, min with { X = max.X }, max with { Y = min.Y }, min with { Z = max.Z }];
        var roof = Array.ConvertAll(floor, corner => corner with { Y = max.Y });
        Ring(floor);
        Ring(roof);
        for (int i = 0; i < floor.Length; i++) Line(floor[i], roof[i]);
    }

    /// <summary>The colours take turns, the second one first.</summary>
    public static void DrawLines(IReadOnlyList<Vector3> points, Color color1, Color color2)
    {
        for (int i = 1; i < points.Count; i++)
        {
            LineColor = i % 2 == 0 ? color1 : color2;
            Line(points[i - 1], points[i]);
        }
    }

    private static void Ring(Vector3[] corners)
    {
        for (int i = 0; i < corners.Length; i++) Line(corners[i], corners[(i + 1) % corners.Length]);
    }

    private static void Line(Vector3 from, Vector3 to) => DebugLine.Show([from, to], LineColor, seconds: 0);
}
