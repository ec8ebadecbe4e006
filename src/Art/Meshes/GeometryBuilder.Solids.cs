using System.Numerics;

namespace Art.Meshes;

public sealed partial class GeometryBuilder
{
    /// <summary>A box with bevelled edges from 24 vertices: the normals of the six faces run into each other over the bevels.</summary>
    /// <param name="taper">Scale of the upper side in width and depth.</param>
    public GeometryBuilder Box(Vector3 centre, Vector3 half, float bevel = .02f, Vector2? taper = null)
    {
        int start = vertices.Count;
        Vector2 upper = taper ?? Vector2.One;
        if (!IsFine) return PlainBox(centre, half, upper);
        bevel = MathF.Min(bevel, MathF.Min(half.X, MathF.Min(half.Y, half.Z)) * .9f);

        // Vertex (corner, axis) belongs to the face across that axis; a corner's bits tell its side on x, y and z.
        for (int corner = 0; corner < 8; corner++)
        {
            Vector3 side = new((corner & 1) * 2 - 1, (corner >> 1 & 1) * 2 - 1, (corner >> 2 & 1) * 2 - 1);
            for (int axis = 0; axis < 3; axis++)
            {
                Vector3 normal = default, inset = new(bevel);
                normal[axis] = side[axis];
                inset[axis] = 0;
                Vector3 p = side * (half - inset);
                if (side.Y > 0) p *= new Vector3(upper.X, 1, upper.Y);
                Add(centre + p, normal, default);
            }
        }
        for (int axis = 0; axis < 3; axis++)
        {
            int next = (axis + 1) % 3, last = (axis + 2) % 3, u = 1 << next, v = 1 << last;
            for (int side = 0; side < 2; side++)
            {
                int corner = side << axis;
                Quad(At(corner, axis), At(corner | u, axis), At(corner | u | v, axis), At(corner | v, axis));
            }
            for (int edge = 0; edge < 4; edge++)
            {
                int from = (edge & 1) * u | (edge >> 1) * v, to = from | 1 << axis;
                Quad(At(from, next), At(to, next), At(to, last), At(from, last));
            }
        }
        for (int corner = 0; corner < 8; corner++) Face(At(corner, 0), At(corner, 1), At(corner, 2));
        return Finish(start, centre.Y - half.Y, centre.Y + half.Y);

        int At(int corner, int axis) => start + corner * 3 + axis;
    }

    /// <summary>A box as seen from afar, where no bevel shows: eight corners.</summary>
    private GeometryBuilder PlainBox(Vector3 centre, Vector3 half, Vector2 upper)
    {
        int start = vertices.Count;
        for (int corner = 0; corner < 8; corner++)
        {
            Vector3 side = new((corner & 1) * 2 - 1, (corner >> 1 & 1) * 2 - 1, (corner >> 2 & 1) * 2 - 1), p = side * half;
            Add(centre + (side.Y > 0 ? p * new Vector3(upper.X, 1, upper.Y) : p), Vector3.Normalize(side), default);
        }
        for (int axis = 0; axis < 3; axis++)
        {
            int u = 1 << (axis + 1) % 3, v = 1 << (axis + 2) % 3;
            for (int side = 0; side < 2; side++)
            {
                int corner = start + (side << axis);
                Quad(corner, corner + u, corner + u + v, corner + v);
            }
        }
        return Finish(start, centre.Y - half.Y, centre.Y + half.Y);
    }

    private void Quad(int a, int b, int c, int d)
    {
        Face(a, b, c);
        Face(a, c, d);
    }

    /// <summary>
    /// A flat outline in x and y with thickness in z: blades, shields, badges, wings. The outline may run either way round,
    /// but every point of it must be visible from its middle.
    /// </summary>
    /// <param name="bevel">How far the full thickness stays away from the edge.</param>
    /// <param name="ridge">Extra thickness in the middle.</param>
    public GeometryBuilder Plate(Vector2[] outline, float thickness, float bevel, float ridge = 0)
    {
        int start = vertices.Count, n = outline.Length;
        Vector2 middle = default;
        float area = 0, low = float.MaxValue, high = float.MinValue, left = float.MaxValue, right = float.MinValue;
        for (int i = 0; i < n; i++)
        {
            Vector2 a = outline[i], b = outline[(i + 1) % n];
            middle += a / n;
            area += a.X * b.Y - a.Y * b.X;
            (low, high) = (MathF.Min(low, a.Y), MathF.Max(high, a.Y));
            (left, right) = (MathF.Min(left, a.X), MathF.Max(right, a.X));
        }
        bool isLong = MathF.Max(high - low, right - left) > 1.8f * MathF.Min(high - low, right - left);
        Vector2 ofMiddle = new(isLong ? 1 : 5, 0);
        int step = area < 0 ? -1 : 1;
        for (int i = 0; i < n; i++) Rim(Corner(i - 1), Corner(i), Corner(i + 1), thickness, bevel);

        int front = Add(new(middle, thickness + ridge), Vector3.UnitZ, ofMiddle), back = Add(new(middle, -thickness - ridge), -Vector3.UnitZ, ofMiddle);
        for (int i = 0; i < n; i++)
        {
            int a = start + i * 4, b = start + (i + 1) % n * 4;
            Face(front, a, b);
            Face(back, a + 2, b + 2);
            Quad(a, a + 1, b + 1, b);
            Quad(a + 2, a + 3, b + 3, b + 2);
            Quad(a + 1, a + 3, b + 3, b + 1);
        }
        return Finish(start, low, high, skin != null && IsFine && glow == 0 ? Grain.Plate : Grain.None);

        Vector2 Corner(int i) => outline[((i * step) % n + n) % n];
    }

    /// <summary>A leaf, feather or scale: sharp along its edge, a little thicker in the middle, and cheap enough for dozens of them.</summary>
    public GeometryBuilder Leaf(Vector2[] outline, float thickness)
    {
        int start = vertices.Count, n = outline.Length;
        Vector2 middle = default;
        float low = float.MaxValue, high = float.MinValue;
        foreach (Vector2 corner in outline)
        {
            middle += corner / n;
            (low, high) = (MathF.Min(low, corner.Y), MathF.Max(high, corner.Y));
        }
        for (int sign = 1; sign >= -1; sign -= 2)
        {
            int centre = Add(new(middle, thickness * sign), new(0, 0, sign), default);
            foreach (Vector2 corner in outline) Add(new(corner, 0), Vector3.Normalize(new(Vector2.Normalize(corner - middle) * .6f, sign)), default);
            for (int i = 0; i < n; i++) Face(centre, centre + 1 + i, centre + 1 + (i + 1) % n);
        }
        return Finish(start, low, high);
    }

    /// <summary>The four vertices of one outline corner: inner and outer, on the front and on the back.</summary>
    private void Rim(Vector2 before, Vector2 corner, Vector2 after, float thickness, float bevel)
    {
        Vector2 arriving = Vector2.Normalize(corner - before), leaving = Vector2.Normalize(after - corner);
        Vector2 outward = new(arriving.Y + leaving.Y, -arriving.X - leaving.X), side = new(arriving.Y, -arriving.X);
        outward = outward.LengthSquared() < 1e-6f ? side : Vector2.Normalize(outward);
        Vector2 inner = corner - outward * (bevel / MathF.Max(.45f, Vector2.Dot(outward, side)));
        for (int sign = 1; sign >= -1; sign -= 2)
        {
            Add(new(inner, thickness * sign), Vector3.Normalize(new(outward * .25f, sign)), Vector2.UnitX);
            Add(new(corner, thickness * .45f * sign), Vector3.Normalize(new(outward, .35f * sign)), default);
        }
    }
}
