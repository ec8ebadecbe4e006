using System.Numerics;

namespace Art.Meshes;

public sealed partial class GeometryBuilder
{
    /// <summary>What lies so near to a line lies on it.</summary>
    private const float Near = .001f;

    /// <summary>Smaller triangles, like those of joints, stay whole: nobody sees the difference.</summary>
    private const float LeastArea = .04f;

    private readonly Dictionary<(int, int), int> cuts = [];
    private List<int> rest = [], inside = [];
    private readonly List<int> outside = [];

    /// <summary>
    /// Cuts all triangles along an outline as it is seen from above, so that its inside can be painted with a clean edge. No shape changes.
    /// </summary>
    /// <param name="outline">Convex, clockwise where x points right and z up.</param>
    public void Cut(ReadOnlySpan<Vector2> outline)
    {
        Vector2 low = outline[0], high = outline[0];
        foreach (var corner in outline) (low, high) = (Vector2.Min(low, corner), Vector2.Max(high, corner));
        cuts.Clear();
        for (int t = 0, count = indices.Count; t < count; t += 3)
        {
            Vector2 a = Flat(indices[t]), b = Flat(indices[t + 1]), c = Flat(indices[t + 2]);
            Vector2 first = Vector2.Min(a, Vector2.Min(b, c)), last = Vector2.Max(a, Vector2.Max(b, c));
            bool isNear = first.X < high.X && first.Y < high.Y && last.X > low.X && last.Y > low.Y;
            if (isNear && MathF.Abs((b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X)) > LeastArea * 2) CutTriangle(t, outline);
        }
    }

    private void CutTriangle(int triangle, ReadOnlySpan<Vector2> outline)
    {
        rest.Clear();
        rest.AddRange([indices[triangle], indices[triangle + 1], indices[triangle + 2]]);
        int before = indices.Count;
        for (int i = 0; i < outline.Length; i++)
        {
            Divide(outline[i], Vector2.Normalize(outline[(i + 1) % outline.Length] - outline[i]));
            if (inside.Count < 3) break;
            if (outside.Count < 3) continue;
            Fan(outside);
            (rest, inside) = (inside, rest);
        }
        if (indices.Count == before) return;
        Fan(rest);
        for (int i = 2; i >= 0; i--)
        {
            indices[triangle + i] = indices[^1];
            indices.RemoveAt(indices.Count - 1);
        }
    }

    private Vector2 Flat(int vertex) => new(vertices[vertex].Position.X, vertices[vertex].Position.Z);

    /// <summary>Parts what is left of a triangle along a line; the inside lies to its right. Only touching it counts as nothing.</summary>
    private void Divide(Vector2 from, Vector2 way)
    {
        inside.Clear();
        outside.Clear();
        bool isInside = false, isOutside = false;
        for (int i = 0; i < rest.Count; i++)
        {
            int a = rest[i], b = rest[(i + 1) % rest.Count];
            float atA = Right(a), atB = Right(b);
            (isInside, isOutside) = (isInside || atA > Near, isOutside || atA < -Near);
            if (atA >= -Near) inside.Add(a);
            if (atA <= Near) outside.Add(a);
            if (MathF.Min(atA, atB) >= -Near || MathF.Max(atA, atB) <= Near) continue;
            int cut = Between(a, b, atA / (atA - atB));
            inside.Add(cut);
            outside.Add(cut);
        }
        if (!isInside) inside.Clear();
        if (!isOutside) outside.Clear();

        float Right(int vertex)
        {
            var at = Flat(vertex) - from;
            return way.Y * at.X - way.X * at.Y;
        }
    }

    /// <summary>Neighbours share the corner at which their common edge is cut.</summary>
    private int Between(int a, int b, float share)
    {
        if (a > b) (a, b, share) = (b, a, 1 - share);
        if (cuts.TryGetValue((a, b), out int known)) return known;
        Vertex v = vertices[a], other = vertices[b];
        v.Position = Vector3.Lerp(v.Position, other.Position, share);
        v.Normal = Vector3.Normalize(Vector3.Lerp(v.Normal, other.Normal, share));
        v.Colour = Colour.Pack(Vector3.Lerp(Colour.Unpack(v.Colour), Colour.Unpack(other.Colour), share));
        vertices.Add(v);
        return cuts[(a, b)] = vertices.Count - 1;
    }

    private void Fan(List<int> corners)
    {
        for (int i = 2; i < corners.Count; i++) Triangle(corners[0], corners[i - 1], corners[i]);
    }
}
