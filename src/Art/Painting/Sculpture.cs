using System.Numerics;
using Art.Meshes;

namespace Art.Painting;

/// <summary>Pictures of solid things, lit as units are and with their dark edge. They are seen from the side of negative z.</summary>
internal static class Sculpture
{
    private const int Fine = 3, Rim = 3;

    private static readonly Vector3 light = Vector3.Normalize(new(-.5f, .8f, -.55f)), shine = Vector3.Normalize(light - Vector3.UnitZ);
    private static readonly Vector3 shade = new(.5f, .42f, .62f);

    /// <summary>As large as the picture allows.</summary>
    public static Canvas Paint(int width, int height, Vector3 rim, Action<GeometryBuilder> sculpt)
    {
        var shape = new GeometryBuilder();
        sculpt(shape);
        var mesh = shape.ToMesh();
        Vector3 size = mesh.High - mesh.Low, middle = (mesh.High + mesh.Low) / 2;
        float scale = Fine * MathF.Min((width - 2 * Rim - 4) / size.X, (height - 2 * Rim - 4) / size.Y);
        var (pixels, depths) = (new Vector4[width * Fine * height * Fine], new float[width * Fine * height * Fine]);
        Array.Fill(depths, float.PositiveInfinity);
        foreach (var part in mesh.Parts)
            for (int i = 0; i < part.Indices.Length; i += 3)
                Fill(part.Vertices[part.Indices[i]], part.Vertices[part.Indices[i + 1]], part.Vertices[part.Indices[i + 2]]);

        Canvas body = new(width, height), whole = new(width, height);
        for (int y = 0; y < height * Fine; y++)
            for (int x = 0; x < width * Fine; x++) body[x / Fine, y / Fine] += pixels[y * width * Fine + x] / (Fine * Fine);
        for (int y = Rim; y < height - Rim; y++)
            for (int x = Rim; x < width - Rim; x++)
            {
                float near = 0;
                for (int up = -Rim; up <= Rim; up++)
                    for (int aside = -Rim; aside <= Rim; aside++)
                        if (up * up + aside * aside <= Rim * Rim + 1) near = MathF.Max(near, body[x + aside, y + up].W);
                whole[x, y] = body[x, y] + Canvas.Over(rim, near) * (1 - body[x, y].W);
            }
        return whole;

        Vector3 Seen(Vector3 p) => new(width * Fine / 2f + (p.X - middle.X) * scale, height * Fine / 2f - (p.Y - middle.Y) * scale, p.Z);

        void Fill(in Vertex first, in Vertex second, in Vertex third)
        {
            Vector3 a = Seen(first.Position), b = Seen(second.Position), c = Seen(third.Position);
            float area = Cross(a, b, c);
            if (MathF.Abs(area) < 1e-4f) return;
            Vector3 low = Vector3.Min(a, Vector3.Min(b, c)), high = Vector3.Max(a, Vector3.Max(b, c));
            for (int y = (int)low.Y; y <= high.Y; y++)
                for (int x = (int)low.X; x <= high.X; x++)
                {
                    var p = new Vector3(x + .5f, y + .5f, 0);
                    float u = Cross(p, b, c) / area, v = Cross(a, p, c) / area, w = 1 - u - v;
                    int at = y * width * Fine + x;
                    if (u < 0 || v < 0 || w < 0 || u * a.Z + v * b.Z + w * c.Z is var depth && depth >= depths[at]) continue;
                    depths[at] = depth;
                    var normal = Vector3.Normalize(first.Normal * u + second.Normal * v + third.Normal * w);
                    pixels[at] = new(Lit(ColourOf(first) * u + ColourOf(second) * v + ColourOf(third) * w, normal, first.Gloss / 255f, first.Glow / 255f), 1);
                }
        }
    }

    private static float Cross(Vector3 a, Vector3 b, Vector3 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);

    private static Vector3 ColourOf(in Vertex one) => new Vector3(one.Colour & 255, one.Colour >> 8 & 255, one.Colour >> 16 & 255) / 255;

    private static Vector3 Lit(Vector3 colour, Vector3 normal, float gloss, float glow)
    {
        if (normal.Z > 0) normal = -normal;
        float bright = Curve.Smooth(-.25f, .55f, Vector3.Dot(normal, light)), glint = gloss * Curve.Smooth(.88f, .97f, Vector3.Dot(normal, shine));
        return Vector3.Lerp(colour * Vector3.Lerp(shade, new(1.06f), MathF.Max(bright, glow)), Vector3.One, .75f * glint);
    }
}
