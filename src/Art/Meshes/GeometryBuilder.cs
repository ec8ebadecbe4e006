using System.Numerics;
using System.Runtime.InteropServices;

namespace Art.Meshes;

/// <summary>
/// Builds a mesh out of a few kinds of rounded shapes. Each shape takes the current colours, bone and place;
/// colours run from bottom to top of the shape, which gives every part its soft shading.
/// </summary>
/// <param name="skin">Of a hero: his cloth, hair and metal then say how they are made, see <see cref="Grain"/>.</param>
public sealed partial class GeometryBuilder(float detail = 1, Vector3? skin = null)
{
    private readonly List<Vertex> vertices = new(4096);
    private readonly List<int> indices = new(16384);
    private readonly Stack<Matrix4x4> places = new();
    private Matrix4x4 place = Matrix4x4.Identity;
    private Vector3 top = Vector3.One, bottom = Vector3.One;
    private float gloss, glow;
    private int shapeStart;
    private bool isHair, isSoft;

    /// <summary>The bone of the shapes to come.</summary>
    public byte Bone { get; set; }

    /// <summary>See <see cref="Vertex.Flag"/>.</summary>
    public byte Flag { get; set; }

    /// <summary>Whether it will be seen from near: only then are pieces worth it that are a few pixels large.</summary>
    public bool IsFine => detail >= 1;

    public int VertexCount => vertices.Count;

    /// <summary>The vertices of the shape added last.</summary>
    public Span<Vertex> LastShape => Since(shapeStart);

    /// <summary>The vertices added since <see cref="VertexCount"/> was <paramref name="start"/>.</summary>
    public Span<Vertex> Since(int start) => CollectionsMarshal.AsSpan(vertices)[start..];

    public MeshData ToMesh() => new(CollectionsMarshal.AsSpan(vertices), CollectionsMarshal.AsSpan(indices));

    /// <summary>Forgets all shapes, to build another mesh in the same memory.</summary>
    public void Clear()
    {
        vertices.Clear();
        indices.Clear();
        shapeStart = 0;
    }

    /// <summary>Colours of the shapes to come. Without a bottom colour the top one is darkened towards violet.</summary>
    public GeometryBuilder Paint(Vector3 top, Vector3? bottom = null, float gloss = 0, float glow = 0)
    {
        (this.top, this.bottom, this.gloss, this.glow) = (top, bottom ?? top * new Vector3(.78f, .74f, .82f), gloss, glow);
        isHair = isSoft = false;
        return this;
    }

    /// <summary>The shapes to come, up to the next colour, run into what lies behind them: from near they have no outline.</summary>
    public GeometryBuilder Soften()
    {
        isSoft = true;
        return this;
    }

    /// <summary>The shapes to come, up to the next colour, are hair with strands along them.</summary>
    public GeometryBuilder Strands()
    {
        isHair = true;
        return this;
    }

    public static Matrix4x4 Turn(float x, float y, float z) =>
        Matrix4x4.CreateRotationZ(z * Curve.Degree) * Matrix4x4.CreateRotationX(x * Curve.Degree) * Matrix4x4.CreateRotationY(y * Curve.Degree);

    /// <summary>Places the shapes to come relative to where they would lie now, until <see cref="Pop"/>.</summary>
    public GeometryBuilder Push(Matrix4x4 m)
    {
        places.Push(place);
        place = m * place;
        return this;
    }

    public GeometryBuilder Push(Vector3 at) => Push(Matrix4x4.CreateTranslation(at));

    public GeometryBuilder Push(Vector3 at, float turnX, float turnY, float turnZ, float scale = 1) =>
        Push(Matrix4x4.CreateScale(scale) * Turn(turnX, turnY, turnZ) * Matrix4x4.CreateTranslation(at));

    public GeometryBuilder Pop()
    {
        place = places.Pop();
        return this;
    }

    /// <summary>Moves or turns the shape added last.</summary>
    public GeometryBuilder Move(Matrix4x4 m) => Move(shapeStart, m);

    public GeometryBuilder Move(Vector3 by) => Move(Matrix4x4.CreateTranslation(by));

    /// <summary>Moves or turns everything added since <see cref="VertexCount"/> was <paramref name="start"/>.</summary>
    public GeometryBuilder Move(int start, Matrix4x4 m)
    {
        foreach (ref Vertex v in Since(start))
        {
            v.Position = Vector3.Transform(v.Position, m);
            v.Normal = Vector3.TransformNormal(v.Normal, m);
        }
        return this;
    }

    /// <summary>
    /// Hands each vertex of the shape added last to a bone chosen by its position. Triangles may span two bones:
    /// that is how sleeves, capes and hair bend without weights.
    /// </summary>
    public GeometryBuilder Rebind(Func<Vector3, byte> bone)
    {
        foreach (ref Vertex v in LastShape) v.Bone = bone(v.Position);
        return this;
    }

    /// <summary>Makes one shape of all that was added since <see cref="VertexCount"/> was <paramref name="start"/>, with one run of colours.</summary>
    public GeometryBuilder Join(int start)
    {
        float low = float.MaxValue, high = float.MinValue;
        foreach (Vertex v in Since(start)) (low, high) = (MathF.Min(low, v.Position.Y), MathF.Max(high, v.Position.Y));
        foreach (ref Vertex v in Since(start))
            v.Colour = Colour.Pack(Vector3.Lerp(bottom, top, Curve.Smooth(low, high, v.Position.Y)));
        shapeStart = start;
        return this;
    }

    /// <summary>A vertex in final colours, for shapes that the generators do not cover. Returns its index.</summary>
    public int Vertex(Vector3 position, Vector3 normal, Vector3 colour)
    {
        int index = Add(position, normal, default);
        ref Vertex v = ref Since(index)[0];
        v.Colour = Colour.Pack(colour);
        v.Position = Vector3.Transform(position, place);
        v.Normal = Vector3.Normalize(Vector3.TransformNormal(normal, place));
        return index;
    }

    public void Triangle(int a, int b, int c)
    {
        indices.Add(a);
        indices.Add(b);
        indices.Add(c);
    }

    private int Add(Vector3 position, Vector3 normal, Vector2 uv)
    {
        vertices.Add(new Vertex
        {
            Position = position,
            Normal = normal,
            Uv = uv,
            Bone = Bone,
            Gloss = (byte)(Curve.Saturate(gloss) * 255),
            Glow = (byte)(Curve.Saturate(glow) * 255),
            Flag = Flag,
        });
        return vertices.Count - 1;
    }

    /// <summary>Adds a triangle wound so that it faces the way its corners' normals point.</summary>
    private void Face(int a, int b, int c)
    {
        Span<Vertex> v = CollectionsMarshal.AsSpan(vertices);
        Vector3 facing = Vector3.Cross(v[b].Position - v[a].Position, v[c].Position - v[a].Position);
        if (Vector3.Dot(facing, v[a].Normal + v[b].Normal + v[c].Normal) < 0) (b, c) = (c, b);
        Triangle(a, b, c);
    }

    /// <summary>Colours a new shape by height and puts it in place.</summary>
    private GeometryBuilder Finish(int start, float low, float high, byte grain = Grain.None)
    {
        shapeStart = start;
        Matrix4x4.Invert(place, out Matrix4x4 inverse);
        Matrix4x4 normals = Matrix4x4.Transpose(inverse);
        float perHeight = high - low < 1e-5f ? 0 : 1 / (high - low);
        foreach (ref Vertex v in Since(start))
        {
            float height = perHeight == 0 ? 1 : Curve.Smooth(0, 1, (v.Position.Y - low) * perHeight);
            v.Colour = Colour.Pack(Vector3.Lerp(bottom, top, height)) & 0xFFFFFF | (uint)grain << 24;
            v.Position = Vector3.Transform(v.Position, place);
            v.Normal = Vector3.Normalize(Vector3.TransformNormal(v.Normal, normals));
        }
        return this;
    }
}
