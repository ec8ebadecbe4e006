using System.Numerics;
using Art.Meshes;
using Raylib_cs;

namespace Host.Desktop.Graphics;

/// <summary>A mesh on the graphics card.</summary>
internal sealed unsafe class MeshBuffer
{
    private readonly List<(uint Layout, int Indices, int Faceless)> parts = [];
    private readonly List<uint> buffers = [];

    public Vector3 Low { get; }
    public Vector3 High { get; }

    public MeshBuffer(MeshData mesh)
    {
        (Low, High) = (mesh.Low, mesh.High);
        foreach (var part in mesh.Parts) Add(part);
    }

    private void Add(MeshPart part)
    {
        uint layout = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(layout);
        fixed (Vertex* vertices = part.Vertices) buffers.Add(Rlgl.LoadVertexBuffer(vertices, part.Vertices.Length * Vertex.Size, false));
        Rlgl.SetVertexAttribute(0, 3, Rlgl.FLOAT, false, Vertex.Size, 0);
        Rlgl.SetVertexAttribute(1, 3, Rlgl.FLOAT, false, Vertex.Size, 12);
        Rlgl.SetVertexAttribute(2, 2, Rlgl.FLOAT, false, Vertex.Size, 24);
        Rlgl.SetVertexAttribute(3, 4, Rlgl.UNSIGNED_BYTE, true, Vertex.Size, 32);
        Rlgl.SetVertexAttribute(4, 4, Rlgl.UNSIGNED_BYTE, false, Vertex.Size, 36);
        for (uint i = 0; i < 5; i++) Rlgl.EnableVertexAttribute(i);
        ushort[] sorted = FacesLast(part, out int faceless);
        fixed (ushort* indices = sorted) buffers.Add(Rlgl.LoadVertexBufferElement(indices, sorted.Length * sizeof(ushort), false));
        Rlgl.DisableVertexArray();
        parts.Add((layout, sorted.Length, faceless));
    }

    private static ushort[] FacesLast(MeshPart part, out int faceless)
    {
        var sorted = new ushort[part.Indices.Length];
        int first = 0, last = sorted.Length;
        for (int i = 0; i < sorted.Length; i += 3)
        {
            bool isFace = false;
            for (int corner = i; corner < i + 3; corner++) isFace |= part.Vertices[part.Indices[corner]].Flag > 128;
            int to = isFace ? last -= 3 : first;
            if (!isFace) first += 3;
            Array.Copy(part.Indices, i, sorted, to, 3);
        }
        faceless = first;
        return sorted;
    }

    public void Draw()
    {
        foreach (var (layout, indices, _) in parts) Draw(layout, 0, indices);
    }

    /// <summary>Only the triangles of a unit's face, or only the others.</summary>
    public void Draw(bool face)
    {
        foreach (var (layout, indices, faceless) in parts) Draw(layout, face ? faceless : 0, face ? indices - faceless : faceless);
    }

    private static void Draw(uint layout, int first, int count)
    {
        Rlgl.EnableVertexArray(layout);
        if (count > 0) Rlgl.DrawVertexArrayElements(first, count, null);
    }

    public void Free()
    {
        foreach (var (layout, _, _) in parts) Rlgl.UnloadVertexArray(layout);
        foreach (uint buffer in buffers) Rlgl.UnloadVertexBuffer(buffer);
        parts.Clear();
        buffers.Clear();
    }
}
