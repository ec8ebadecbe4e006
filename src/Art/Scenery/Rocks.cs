using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

internal static class Rocks
{
    /// <summary>A boulder with flat faces.</summary>
    public static void Boulder(GeometryBuilder shape, Vector3 at, Vector3 size, Vector3 colour, int seed)
    {
        int start = shape.VertexCount;
        shape.Paint(Colour.Lighter(colour, .16f), colour * new Vector3(.56f, .52f, .66f));
        shape.Push(at, Noise.Hash(seed, 1) * 24 - 12, Noise.Hash(seed, 2) * 360, Noise.Hash(seed, 3) * 24 - 12).Surface(12, 7, true, (u, v) =>
        {
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            (float height, float ring) = MathF.SinCos((v - .5f) * MathF.PI);
            float rough = .84f + .30f * Noise.Value(u * 5 % 5 * (u < 1 ? 1 : 0) + seed, v * 4, seed);
            return size * new Vector3(Square(ring) * Square(cos), Square(height), Square(ring) * Square(sin)) * rough;
        }).Pop().Vary(start, .16f, seed);
    }

    private static float Square(float x) => MathF.Sign(x) * MathF.Pow(MathF.Abs(x), .6f);

    /// <summary>A pointed cone of dripstone; a negative height hangs.</summary>
    public static void Spike(GeometryBuilder shape, Vector3 at, float radius, float height, Vector3 colour, int seed)
    {
        shape.Paint(Colour.Lighter(colour, height > 0 ? .18f : 0), colour * new Vector3(.56f, .52f, .66f)).Push(at, 0, seed * 40, 0);
        shape.Surface(14, 8, true, (u, v) =>
        {
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            float r = v is 0 or 1 ? 0 : radius * (MathF.Pow(1 - v, 1.3f) + .04f) * (1 + .10f * MathF.Cos(u * MathF.Tau * 5 + seed) + .08f * MathF.Sin(v * 22 + seed));
            return new(cos * r, v * height, sin * r);
        }).Pop();
    }

    /// <summary>Glowing crystals that grow from one spot.</summary>
    public static void Crystals(GeometryBuilder shape, Vector3 at, float size, Vector3 colour, int seed)
    {
        shape.Push(at, 0, seed * 70, 0, size);
        for (int i = 0; i < 5; i++)
        {
            float height = i == 0 ? 1.5f : .55f + .6f * Noise.Hash(seed, i), lean = i == 0 ? 6 : 24 + 14 * Noise.Hash(seed, i, 1), radius = i == 0 ? .22f : .14f;
            shape.Paint(Colour.Lighter(colour, .50f), colour * .72f, .5f, .42f).Push(default, 0, i * 83, 0).Push(new Vector3(0, -.05f, i == 0 ? 0 : .12f), lean, 0, 0)
                .Lathe(new LatheShape(1, 1, Straight: true), 6, 4, new(radius * .8f, 0), new(radius, height * .25f), new(radius * .92f, height * .74f), new(0, height)).Pop().Pop();
        }
        shape.Pop();
    }

    /// <summary>Dripstone that has grown together with the roof's.</summary>
    public static void Pillar(GeometryBuilder shape, Vector3 at, float height, Vector3 colour, int seed) =>
        shape.Paint(colour, colour * .7f).Push(at).Surface(18, 12, true, (u, v) =>
        {
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            float r = (.55f + 1.1f * MathF.Pow(MathF.Abs(v * 2 - 1), 2.4f)) * (1 + .10f * MathF.Cos(u * MathF.Tau * 6 + v * 7 + seed));
            return new(cos * r, v * height, sin * r);
        }).Pop();
}
