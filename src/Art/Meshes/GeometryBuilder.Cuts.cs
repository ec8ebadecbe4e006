using System.Numerics;

namespace Art.Meshes;

public sealed partial class GeometryBuilder
{
    /// <summary>The distance up to which a point counts as lying on a line.</summary>
    private const float Near = .001f;

    /// <summary>Narrower triangles, like those of joints, aren't worth a cut.</summary>
    private const float Narrow = .03f;

    private readonly Dictionary<(int, int), int> cuts = [];
    private readonly Dictionary<int, int> copies = [];
    private List<int> rest = [], inside = [];
    private readonly List<int> outside = [];

    /// <summary>
    /// Changes the colours inside an outline, as it is seen from above. Triangles are cut along it, so that its edge is clean; no shape
    /// changes. What already has this tint doesn't take it again.
    /// </summary>
    /// <param name="outline">Convex, clockwise where x points right and z up.</param>
    /// <param name="lowest">What reaches deeper stays as it is.</param>
    public void Tint(ReadOnlySpan<Vector2> outline, Vector3 tint, float lowest)
    {
        Vector2 low = outline[0], high = outline[0];
        foreach (var corner in outline) (low, high) = (Vector2.Min(low, corner), Vector2.Max(high, corner));
        cuts.Clear();
        copies.Clear();
        // Scenery has no pictures, so the place in a picture is free to tell who has this tint.
        var mark = new Vector2(tint.X, tint.Z);
        for (int t = 0, count = indices.Count; t < count; t += 3)
        {
            Vertex first = vertices[indices[t]], second = vertices[indices[t + 1]], third = vertices[indices[t + 2]];
            Vector3 least = Vector3.Min(first.Position, Vector3.Min(second.Position, third.Position));
            Vector3 most = Vector3.Max(first.Position, Vector3.Max(second.Position, third.Position));
            bool isApart = least.X >= high.X || least.Z >= high.Y || most.X <= low.X || most.Z <= low.Y || least.Y < lowest;
            if (!isApart && first.Uv != mark) CutTriangle(t, outline, tint, mark);
        }
    }

    private void CutTriangle(int triangle, ReadOnlySpan<Vector2> outline, Vector3 tint, Vector2 mark)
    {
        rest.Clear();
        rest.AddRange([indices[triangle], indices[triangle + 1], indices[triangle + 2]]);
        if (IsNarrow(Flat(rest[0]), Flat(rest[1]), Flat(rest[2])))
        {
            var middle = (Flat(rest[0]) + Flat(rest[1]) + Flat(rest[2])) / 3;
            if (!Outline.Holds(outline, middle)) return;
            for (int i = 0; i < 3; i++) indices[triangle + i] = Tinted(rest[i], tint, mark);
            return;
        }
        int before = indices.Count;
        for (int i = 0; i < outline.Length; i++)
        {
            Divide(outline[i], Vector2.Normalize(outline[(i + 1) % outline.Length] - outline[i]));
            if (inside.Count < 3)
            {
                // Nothing of it lies inside after all: it stays as it was.
                indices.RemoveRange(before, indices.Count - before);
                return;
            }
            if (outside.Count < 3) continue;
            Fan(outside);
            (rest, inside) = (inside, rest);
        }
        for (int i = 0; i < rest.Count; i++) rest[i] = Tinted(rest[i], tint, mark);
        Fan(rest);
        for (int i = 2; i >= 0; i--)
        {
            indices[triangle + i] = indices[^1];
            indices.RemoveAt(indices.Count - 1);
        }
    }

    private static bool IsNarrow(Vector2 a, Vector2 b, Vector2 c)
    {
        float twiceArea = MathF.Abs((b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X));
        return twiceArea < Narrow * MathF.Max(Vector2.Distance(a, b), MathF.Max(Vector2.Distance(b, c), Vector2.Distance(c, a)));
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

    private int Tinted(int vertex, Vector3 tint, Vector2 mark)
    {
        if (copies.TryGetValue(vertex, out int known)) return known;
        Vertex v = vertices[vertex];
        v.Colour = Colour.Pack(Colour.Unpack(v.Colour) * Vector3.Lerp(tint, Vector3.One, v.Glow / 255f));
        v.Uv = mark;
        vertices.Add(v);
        return copies[vertex] = vertices.Count - 1;
    }

    private void Fan(List<int> corners)
    {
        for (int i = 2; i < corners.Count; i++) Triangle(corners[0], corners[i - 1], corners[i]);
    }
}
