using System.Numerics;

namespace Art.Meshes;

public sealed partial class GeometryBuilder
{
    private readonly List<int> corners = [];
    private Vector3[] points = [], normals = [];

    /// <summary>
    /// A curved surface over a grid; normals and winding come by themselves. With <paramref name="closed"/>, across 0 and 1 are the same seam.
    /// </summary>
    /// <param name="point">Position at (across, along), each from 0 to 1.</param>
    /// <param name="uv">Picture coordinates by position.</param>
    /// <param name="flagged">Where <see cref="Vertex.Flag"/> is set to 255; elsewhere it is 0.</param>
    public GeometryBuilder Surface(int across, int along, bool closed, Func<float, float, Vector3> point,
        Func<Vector3, Vector2>? uv = null, Func<Vector3, bool>? flagged = null)
    {
        if (detail != 1)
        {
            across = Math.Max(Math.Min(across, 6), (int)MathF.Round(across * detail));
            along = Math.Max(Math.Min(along, 3), (int)MathF.Round(along * detail));
        }
        int width = across + 1, count = width * (along + 1), start = vertices.Count;
        if (points.Length < count) (points, normals) = (new Vector3[count * 2], new Vector3[count * 2]);
        Array.Clear(normals, 0, count);

        Vector3 middle = default;
        float low = float.MaxValue, high = float.MinValue;
        for (int j = 0; j <= along; j++)
        {
            for (int i = 0; i <= across; i++)
            {
                Vector3 p = point(closed && i == across ? 0 : i / (float)across, j / (float)along);
                points[j * width + i] = p;
                middle += p;
                (low, high) = (MathF.Min(low, p.Y), MathF.Max(high, p.Y));
            }
        }
        float outward = Connect(across, along, middle / count);
        MergeSeams(across, along, closed);

        float sign = outward < 0 ? -1 : 1;
        byte flag = Flag;
        for (int i = 0; i < count; i++)
        {
            if (flagged != null) Flag = flagged(points[i]) ? (byte)255 : (byte)0;
            Vector3 normal = normals[i].LengthSquared() < 1e-20f ? Vector3.UnitY : Vector3.Normalize(normals[i]) * sign;
            Add(points[i], normal, uv?.Invoke(points[i]) ?? default);
        }
        Flag = flag;
        for (int i = 0; i < corners.Count; i += 3)
        {
            int b = corners[i + 1], c = corners[i + 2];
            Triangle(start + corners[i], start + (sign < 0 ? c : b), start + (sign < 0 ? b : c));
        }
        return Finish(start, low, high, uv == null && skin != null && IsFine ? Woven(start, across, along) : Grain.None);
    }

    /// <summary>Tells each corner of the surface added last its place across and along it, and what it is made of.</summary>
    private byte Woven(int start, int across, int along)
    {
        if (isSoft) return Grain.Soft;
        if (glow > 0 || IsSkin()) return Grain.None;
        int width = across + 1;
        float girth = 0, length = 0;
        for (int j = 0; j <= along; j++)
        {
            float around = 0;
            for (int i = 0; i < across; i++) around += Vector3.Distance(points[j * width + i], points[j * width + i + 1]);
            girth = MathF.Max(girth, around);
        }
        var added = Since(start);
        for (int j = 0; j <= along; j++)
        {
            if (j > 0) length += Vector3.Distance(points[j * width + across / 4], points[(j - 1) * width + across / 4]);
            for (int i = 0; i <= across; i++) added[j * width + i].Uv = new(i / (float)across, isHair ? j / (float)along : length * 10);
        }
        return Grain.Of(girth, isHair);
    }

    private bool IsSkin() =>
        gloss < .1f && !isHair && Vector3.Distance(top / MathF.Max(top.X, .01f), skin!.Value / MathF.Max(skin.Value.X, .01f)) < .17f;

    /// <summary>Fills <see cref="corners"/> and sums up the normals; the result tells whether the triangles face away from the middle.</summary>
    private float Connect(int across, int along, Vector3 middle)
    {
        int width = across + 1;
        float outward = 0;
        corners.Clear();
        for (int j = 0; j < along; j++)
        {
            for (int i = 0; i < across; i++)
            {
                int a = j * width + i, b = a + 1, c = a + width, d = c + 1;
                One(a, b, d);
                One(a, d, c);
            }
        }
        return outward;

        void One(int a, int b, int c)
        {
            Vector3 facing = Vector3.Cross(points[b] - points[a], points[c] - points[a]);
            if (facing.LengthSquared() < 1e-14f) return;
            normals[a] += facing;
            normals[b] += facing;
            normals[c] += facing;
            outward += Vector3.Dot(facing, (points[a] + points[b] + points[c]) / 3 - middle);
            corners.Add(a);
            corners.Add(b);
            corners.Add(c);
        }
    }

    /// <summary>Gives the two sides of a closed surface's seam, and all corners of a row that meets in one point, the same normal.</summary>
    private void MergeSeams(int across, int along, bool closed)
    {
        int width = across + 1;
        for (int j = 0; closed && j <= along; j++) normals[j * width] = normals[j * width + across] = normals[j * width] + normals[j * width + across];
        for (int row = 0; row <= along; row += along)
        {
            int first = row * width;
            if ((points[first] - points[first + across / 2]).LengthSquared() >= 1e-9f) continue;
            Vector3 sum = default;
            for (int i = 0; i <= across; i++) sum += normals[first + i];
            Array.Fill(normals, sum, first, width);
        }
    }

    /// <summary>An ellipsoid. Roundness below 1 makes it boxy.</summary>
    public GeometryBuilder Ball(Vector3 centre, Vector3 radius, int across = 16, int along = 10, float roundness = 1) =>
        Surface(across, along, true, (u, v) =>
        {
            (float sinU, float cosU) = MathF.SinCos(u * MathF.Tau);
            (float sinV, float cosV) = MathF.SinCos((v - .5f) * MathF.PI);
            if (roundness == 1) return centre + radius * new Vector3(cosV * cosU, sinV, cosV * sinU);
            float ring = Power(cosV, roundness);
            return centre + radius * new Vector3(ring * Power(cosU, roundness), Power(sinV, roundness), ring * Power(sinU, roundness));
        });

    public GeometryBuilder Ball(Vector3 centre, float radius, int across = 14, int along = 9) => Ball(centre, new Vector3(radius), across, along);

    private static float Power(float x, float exponent) => MathF.Sign(x) * MathF.Pow(MathF.Abs(x), exponent);

    /// <summary>A profile of (radius, height) turned around the upright axis.</summary>
    public GeometryBuilder Lathe(int across, int along, params Vector2[] profile) => Lathe(new LatheShape(), across, along, profile);

    public GeometryBuilder Lathe(LatheShape shape, int across, int along, params Vector2[] profile)
    {
        // Surfaces are asked for row by row, so what all points of a row share is worked out once.
        float row = -1, radius = 0, height = 0;
        return Surface(across, along, true, (u, v) =>
        {
            if (v != row)
            {
                Vector2 p = shape.Straight ? Spline.Straight(profile, v) : Spline.At(profile, v);
                (row, radius, height) = (v, MathF.Max(p.X, 0), p.Y);
            }
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            float r = shape.FoldDepth > 0 ? radius * (1 + shape.FoldDepth * (1 - v) * MathF.Cos(u * MathF.Tau * shape.Folds)) : radius;
            return new(r * shape.Width * cos, height, r * shape.Depth * sin);
        });
    }

    /// <summary>A tube along a path with a radius for each point, closed at both ends.</summary>
    /// <param name="width">Scale across the path, seen from <paramref name="up"/>.</param>
    /// <param name="height">Scale along <paramref name="up"/>: a small one makes ribbons and feathers.</param>
    public GeometryBuilder Tube(int around, int along, Vector3[] path, float[] radii, float width = 1, float height = 1, Vector3? up = null)
    {
        Vector3 whole = path[^1] - path[0];
        Vector3 upright = up ?? (MathF.Abs(whole.Z) > .8f * whole.Length() ? Vector3.UnitY : Vector3.UnitZ);
        float row = -1;
        Vector3 centre = default, side = default, top = default;
        return Surface(around, along, true, (u, v) =>
        {
            if (v != row)
            {
                row = v;
                centre = Spline.At(path, v);
                Vector3 ahead = Vector3.Normalize(Spline.At(path, MathF.Min(v + .02f, 1)) - Spline.At(path, MathF.Max(v - .02f, 0)));
                side = Vector3.Cross(ahead, upright);
                if (side.LengthSquared() < 1e-4f) side = Vector3.Cross(ahead, Vector3.UnitX);
                float radius = v <= 0 || v >= 1 ? 0 : MathF.Max(Spline.At(radii, v), 0);
                side = Vector3.Normalize(side) * radius;
                top = Vector3.Cross(side, ahead) * height;
                side *= width;
            }
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            return centre + side * cos + top * sin;
        });
    }
}

/// <summary>How a lathed profile departs from a plain round one.</summary>
/// <param name="FoldDepth">Cloth folds, strongest at the start of the profile.</param>
/// <param name="Straight">Straight lines between the points of the profile instead of a smooth curve.</param>
public readonly record struct LatheShape(float Width, float Depth, float FoldDepth = 0, int Folds = 0, bool Straight = false)
{
    public LatheShape() : this(1, 1) { }
}
