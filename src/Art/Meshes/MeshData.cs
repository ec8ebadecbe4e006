/*
 * Holds a finished mesh as parts that 16-bit indices can address, with its bounds and counts. The
 * constructor copies the spans it is given, so the caller may reuse its buffers afterwards. Up to
 * 65535 vertices stay in one part in their order; beyond that, Split deals the triangles out in
 * order and numbers the vertices anew in each part.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Art.Meshes;

/// <summary>Vertices and the triangles between them, small enough for 16-bit indices.</summary>
public sealed record MeshPart(Vertex[] Vertices, ushort[] Indices);

/// <summary>
/// A finished mesh. Triangles are wound so that cross(b - a, c - a) points outwards.
/// Most meshes have one part; large scenery has several.
/// </summary>
public sealed partial class MeshData
{
    private const int MostVertices = 65535;

    public IReadOnlyList<MeshPart> Parts { get; }
    public Vector3 Low { get; }
    public Vector3 High { get; }
    /// <summary>
    /// Counts the vertices handed in. After a split the parts may hold more, as a vertex used in
    /// two parts is copied into both, or fewer, as one that no triangle uses is dropped.
    /// </summary>
    public int VertexCount { get; }
    public int TriangleCount { get; }

    public MeshData(ReadOnlySpan<Vertex> vertices, ReadOnlySpan<int> indices)
    {
        // Without vertices these values remain, leaving Low above High.
        Vector3 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (ref readonly Vertex v in vertices)
        {
            low = Vector3.Min(low, v.Position);
            high = Vector3.Max(high, v.Position);
        }
        (Low, High, VertexCount, TriangleCount) = (low, high, vertices.Length, indices.Length / 3);
        Parts = vertices.Length <= MostVertices ? [new(vertices.ToArray(), Narrow(indices))] : Split(vertices, indices);
    }

    private static ushort[] Narrow(ReadOnlySpan<int> indices)
    {
        var result = new ushort[indices.Length];
        for (int i = 0; i < result.Length; i++) result[i] = (ushort)indices[i];
        return result;
    }

    private static List<MeshPart> Split(ReadOnlySpan<Vertex> vertices, ReadOnlySpan<int> indices)
    {
        var parts = new List<MeshPart>();
        var moved = new Dictionary<int, ushort>();
        var partVertices = new List<Vertex>();
        var partIndices = new List<ushort>();
        for (int i = 0; i < indices.Length; i += 3)
        {
            // A triangle can bring three new vertices, so a part takes another only while it holds
            // 65532 or fewer: 65535 at most, with 65534 as the highest index.
            if (partVertices.Count > MostVertices - 3) Close();
            for (int corner = 0; corner < 3; corner++)
            {
                int from = indices[i + corner];
                ref ushort to = ref CollectionsMarshal.GetValueRefOrAddDefault(moved, from, out bool known);
                if (!known)
                {
                    to = (ushort)partVertices.Count;
                    partVertices.Add(vertices[from]);
                }
                partIndices.Add(to);
            }
        }
        Close();
        return parts;

        void Close()
        {
            parts.Add(new([.. partVertices], [.. partIndices]));
            moved.Clear();
            partVertices.Clear();
            partIndices.Clear();
        }
    }
}
