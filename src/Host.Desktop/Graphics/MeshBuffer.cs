using System.Numerics;
using Art.Meshes;
using Raylib_cs;

namespace Host.Desktop.Graphics;

/// <summary>A mesh on the graphics card.</summary>
internal sealed unsafe class MeshBuffer
{
    private readonly List<(uint Layout, int Indices)> parts = [];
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
        fixed (ushort* indices = part.Indices) buffers.Add(Rlgl.LoadVertexBufferElement(indices, part.Indices.Length * sizeof(ushort), false));
        Rlgl.DisableVertexArray();
        parts.Add((layout, part.Indices.Length));
    }

    public void Draw()
    {
        foreach (var (layout, indices) in parts)
        {
            Rlgl.EnableVertexArray(layout);
            Rlgl.DrawVertexArrayElements(0, indices, null);
        }
    }

    public void Free()
    {
        foreach (var (layout, _) in parts) Rlgl.UnloadVertexArray(layout);
        foreach (uint buffer in buffers) Rlgl.UnloadVertexBuffer(buffer);
        parts.Clear();
        buffers.Clear();
    }
}
