using System.Numerics;
using Host;

namespace Pool;

/// <summary>Arrays of one size that are lent out.</summary>
public abstract class PoolElement(int key)
{
    public enum State { None, UnUsed, Used }

    protected bool reset_;

    public State state_ { get; private set; } = State.UnUsed;
    public int key_ => key;

    /// <summary>The length of the arrays; several elements of one length have keys that follow each other.</summary>
    public abstract int Count { get; }

    public void UnUsed()
    {
        state_ = State.UnUsed;
        reset_ = false;
    }

    public void Used() => state_ = State.Used;

    /// <summary>Empties the arrays, unless nobody had them since the last time.</summary>
    public void Reset()
    {
        if (reset_) return;
        Empty();
        reset_ = true;
    }

    protected abstract void Empty();
}

// The arrays are made when they are first used: most sizes never are.
public class VertexPoolElement(int key, int count) : PoolElement(key)
{
    private Vector3[]? vertices;
    private Vector2[]? uvs;
    private Color[]? colors;

    public override int Count => count;
    public Vector3[] Vertices_ => vertices ??= new Vector3[count];
    public Vector2[] UVs_ => uvs ??= new Vector2[count];
    public Color[] Colors_ => colors ??= new Color[count];

    protected override void Empty()
    {
        if (vertices is not null) Array.Clear(vertices);
        if (uvs is not null) Array.Clear(uvs);
        if (colors is not null) Array.Clear(colors);
    }
}

/// <summary>Corners of whole triangles.</summary>
public class IndexPoolElement(int key, int count) : PoolElement(key)
{
    private int[]? indices;

    public override int Count => count / 3 * 3;
    public int[] Indices_ => indices ??= new int[Count];

    protected override void Empty()
    {
        if (indices is not null) Array.Clear(indices);
    }
}

public class MeshPoolElement(int key, int count, int faceCount) : PoolElement(key)
{
    public override int Count => count;
    public int FaceCount => faceCount;
    public Vector3[] Vertices_ { get; } = new Vector3[count];

    protected override void Empty() => Array.Clear(Vertices_);
}
