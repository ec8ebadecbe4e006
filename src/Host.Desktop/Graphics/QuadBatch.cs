using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Host.Desktop.Graphics;

/// <summary>One corner of a quad. Colours are premultiplied; a lower alpha than the colour would need adds light.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct Corner
{
    public const int Size = 28;

    /// <summary>Pixels from the upper left corner, and a depth from -1 to 1.</summary>
    public Vector3 At;
    public Vector2 Uv;
    public uint Colour;
    /// <summary>0 coloured to 255 grey; with <see cref="Toned"/> for a picture in tones.</summary>
    public uint Grey;

    public const uint Toned = 0xFF00;

    public Corner(Vector2 at, Vector2 uv, uint colour, uint grey = 0, float depth = 0) => (At, Uv, Colour, Grey) = (new(at, depth), uv, colour, grey);
}

/// <summary>
/// Collects quads and draws them in the order in which they came, with a new draw call only where
/// the texture changes.
/// </summary>
internal sealed unsafe class QuadBatch
{
    // Indices have 16 bits.
    private const int MostQuads = 16383;

    // Each pixel costs less where nothing is grey or in tones, and where there is only a colour.
    private readonly ShaderProgram changed = new("flat.vert", "flat.frag", "PICTURE", "CHANGE"), pictured = new("flat.vert", "flat.frag", "PICTURE");
    private readonly ShaderProgram bare = new("flat.vert", "flat.frag");
    private readonly Corner[] corners = new Corner[MostQuads * 4];
    private readonly uint layout, buffer;
    private uint texture;
    private int start, end;
    private Vector2 size;
    private bool flipped, isChanged;

    public int Draws { get; private set; }
    public int Quads { get; private set; }

    public QuadBatch()
    {
        layout = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(layout);
        buffer = Rlgl.LoadVertexBuffer(null, corners.Length * Corner.Size, true);
        Rlgl.SetVertexAttribute(0, 3, Rlgl.FLOAT, false, Corner.Size, 0);
        Rlgl.SetVertexAttribute(1, 2, Rlgl.FLOAT, false, Corner.Size, 12);
        Rlgl.SetVertexAttribute(2, 4, Rlgl.UNSIGNED_BYTE, true, Corner.Size, 20);
        Rlgl.SetVertexAttribute(3, 2, Rlgl.UNSIGNED_BYTE, true, Corner.Size, 24);
        for (uint i = 0; i < 4; i++) Rlgl.EnableVertexAttribute(i);
        var indices = new ushort[MostQuads * 6];
        for (int i = 0; i < MostQuads; i++)
        {
            int first = i * 4, to = i * 6;
            indices[to] = indices[to + 3] = (ushort)first;
            indices[to + 1] = (ushort)(first + 1);
            indices[to + 2] = indices[to + 4] = (ushort)(first + 2);
            indices[to + 5] = (ushort)(first + 3);
        }
        fixed (ushort* p = indices) _ = Rlgl.LoadVertexBufferElement(p, indices.Length * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
    }

    /// <summary>The size in pixels of what the next quads are drawn into. Targets that are read as textures keep their first row at the top.</summary>
    public void Begin(float width, float height, bool upsideDown = false) => (size, flipped) = (new(width, height), upsideDown);

    public void ResetCounts() => (Draws, Quads) = (0, 0);

    /// <param name="from">The picture; 0 for bare colours.</param>
    public void Add(uint from, in Corner a, in Corner b, in Corner c, in Corner d)
    {
        if (from != texture || end == corners.Length) Flush();
        texture = from;
        isChanged |= a.Grey > 0;
        corners[end] = a;
        corners[end + 1] = b;
        corners[end + 2] = c;
        corners[end + 3] = d;
        end += 4;
    }

    /// <summary>The picture of a target, upright.</summary>
    public void AddTarget(uint from, Vector2 at, Vector2 size, Color colour) => AddTarget(from, at, size, colour, Vector2.Zero, Vector2.One);

    /// <summary>A part of it, given in shares from the upper left corner.</summary>
    public void AddTarget(uint from, Vector2 at, Vector2 size, Color colour, Vector2 low, Vector2 high)
    {
        uint c = Pack(colour, 0);
        Add(from, Corner(low), Corner(new(high.X, low.Y)), Corner(high), Corner(new(low.X, high.Y)));

        Corner Corner(Vector2 share) => new(at + size * share, new(share.X, 1 - share.Y), c);
    }

    /// <summary>Red, green and blue multiplied with alpha; an additive colour keeps less alpha, so it covers less.</summary>
    public static uint Pack(Color c, float additive)
    {
        float alpha = Math.Clamp(c.A, 0, 1);
        return Part(c.R * alpha) | Part(c.G * alpha) << 8 | Part(c.B * alpha) << 16 | Part(alpha * (1 - additive)) << 24;

        static uint Part(float x) => (uint)(Math.Clamp(x, 0, 1) * 255 + .5f);
    }

    /// <summary>Draws what has been collected.</summary>
    public void Flush()
    {
        if (end > start)
        {
            Rlgl.DrawRenderBatchActive();
            Rlgl.DisableBackfaceCulling();
            Rlgl.EnableColorBlend();
            Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
            var shader = isChanged ? changed : texture != 0 ? pictured : bare;
            shader.Use();
            shader.Set("scale", flipped ? new Vector4(2 / size.X, 2 / size.Y, -1, -1) : new Vector4(2 / size.X, -2 / size.Y, -1, 1));
            shader.Set("picture", 0);
            fixed (Corner* first = &corners[start]) Rlgl.UpdateVertexBuffer(buffer, first, (end - start) * Corner.Size, start * Corner.Size);
            Rlgl.ActiveTextureSlot(0);
            Rlgl.EnableTexture(texture);
            Rlgl.EnableVertexArray(layout);
            Rlgl.DrawVertexArrayElements(start / 4 * 6, (end - start) / 4 * 6, null);
            Rlgl.DisableVertexArray();
            Rlgl.DisableTexture();
            Rlgl.DisableShader();
            Rlgl.SetBlendMode(BlendMode.Alpha);
            Rlgl.EnableBackfaceCulling();
            Draws++;
            Quads += (end - start) / 4;
            isChanged = false;
        }
        // Starting over only when the buffer is full spares the card from waiting for what it still draws.
        if (end == corners.Length) end = 0;
        start = end;
    }
}
