using System.Numerics;
using Art.Meshes;

namespace Art.Painting;

/// <summary>Paints meshes onto a canvas, for pictures that are made once and on any thread. Its canvas should be halved
/// afterwards.</summary>
internal sealed class Relief
{
    private const float Nearest = .5f;

    private readonly Canvas canvas;
    private readonly Vector3 eye, ahead, right, up;
    private readonly Vector2 middle;
    private readonly float[] depths;
    private readonly float focus;

    /// <param name="focus">How many pixels a metre has that is one metre away.</param>
    /// <param name="at">Where in the whole picture the canvas's middle lies, in pixels from the picture's own.</param>
    public Relief(Canvas canvas, Vector3 eye, Vector3 target, float focus, Vector2 at)
    {
        (this.canvas, this.eye, depths) = (canvas, eye, new float[canvas.Width * canvas.Height]);
        (this.focus, middle) = (focus, new Vector2(canvas.Width, canvas.Height) / 2 - at);
        ahead = Vector3.Normalize(target - eye);
        right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, ahead));
        up = Vector3.Cross(ahead, right);
    }

    /// <param name="shade">The colour of a vertex in its light, at its distance from the eye.</param>
    public void Draw(MeshData mesh, Func<Vertex, float, Vector3> shade)
    {
        foreach (var part in mesh.Parts)
        {
            var corners = Array.ConvertAll(part.Vertices, vertex => Project(vertex, shade));
            for (int i = 0; i < part.Indices.Length; i += 3)
                Fill(corners[part.Indices[i]], corners[part.Indices[i + 1]], corners[part.Indices[i + 2]]);
        }
    }

    /// <summary>Where a point is seen, in pixels from the picture's middle.</summary>
    public Vector2 Find(Vector3 point)
    {
        var from = point - eye;
        return new Vector2(Vector3.Dot(from, right), -Vector3.Dot(from, up)) * (focus / MathF.Max(Vector3.Dot(from, ahead), Nearest));
    }

    private Corner Project(Vertex vertex, Func<Vertex, float, Vector3> shade)
    {
        float depth = Vector3.Dot(vertex.Position - eye, ahead);
        return new(Find(vertex.Position) + middle, depth, shade(vertex, depth));
    }

    private void Fill(in Corner a, in Corner b, in Corner c)
    {
        // Triangles that face away turn the other way round.
        float area = Cross(b.At - a.At, c.At - a.At);
        if (area <= 0 || MathF.Min(a.Depth, MathF.Min(b.Depth, c.Depth)) < Nearest) return;
        Vector2 low = Vector2.Min(a.At, Vector2.Min(b.At, c.At)), high = Vector2.Max(a.At, Vector2.Max(b.At, c.At));
        int left = Math.Max(0, (int)low.X),
            end = Math.Min(canvas.Width - 1, (int)high.X),
            bottom = Math.Min(canvas.Height - 1, (int)high.Y);
        for (int y = Math.Max(0, (int)low.Y); y <= bottom; y++)
        {
            for (int x = left; x <= end; x++)
            {
                var p = new Vector2(x + .5f, y + .5f);
                float ofA = Cross(c.At - b.At, p - b.At) / area, ofB = Cross(a.At - c.At, p - c.At) / area, ofC = 1 - ofA - ofB;
                if (ofA < 0 || ofB < 0 || ofC < 0) continue;
                float near = ofA / a.Depth + ofB / b.Depth + ofC / c.Depth;
                ref float nearest = ref depths[y * canvas.Width + x];
                if (near <= nearest) continue;
                nearest = near;
                canvas[x, y] = new(a.Colour * ofA + b.Colour * ofB + c.Colour * ofC, 1);
            }
        }
    }

    private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    private readonly record struct Corner(Vector2 At, float Depth, Vector3 Colour);
}
