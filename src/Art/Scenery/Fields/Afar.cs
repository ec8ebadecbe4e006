using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>What stands behind a fight in numbers. Seen from afar, it does with few triangles.</summary>
internal static class Afar
{
    private static readonly Vector3 bark = Colour.Hex("8B5E43"), sunlit = Colour.Hex("FFF0A0"), shade = new(.5f, .56f, .68f);

    /// <summary>About 3 high.</summary>
    public static void Tree(GeometryBuilder shape, Vector3 at, float size, Vector3 leaf, int seed)
    {
        shape.Push(at, 0, Noise.Hash(seed) * 360, 0, size).Paint(bark, bark * .6f).Lathe(6, 2, new(.17f, -.3f), new(.11f, 1.5f));
        shape.Flag = 120;
        shape.Paint(Vector3.Lerp(leaf, sunlit, .25f), leaf * shade).Ball(new(0, 2, 0), new Vector3(.95f, .9f, .95f), 14, 8);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) shape.Ball(new(side * .6f, 1.55f, side * .2f), new Vector3(.62f, .55f, .62f), 11, 6);
        shape.Flag = 0;
        shape.Pop();
    }

    public static void Hill(GeometryBuilder shape, Vector3 at, Vector3 half, Vector3 top, Vector3 foot) =>
        shape.Paint(top, foot).Ball(at, half, 20, 8);

    /// <summary>Six-sided and lying flat.</summary>
    public static void Comb(GeometryBuilder shape, Vector2 at, float radius, float height, Vector3 colour, Vector3 side) =>
        shape.Push(new Vector3(at.X, 0, at.Y), 0, 30, 0).Paint(colour, side).Lathe(Vista.Straight, 6, 3, new(radius, -.02f), new(radius * .94f, height), new(0, height)).Pop();

    /// <summary>Places of a comb around the origin, ring by ring.</summary>
    public static IEnumerable<Vector2> Combs(int rings, float width)
    {
        for (int q = -rings; q <= rings; q++)
            for (int r = Math.Max(-rings, -q - rings); r <= Math.Min(rings, rings - q); r++)
                yield return new(width * (q + r / 2f), width * r * .866f);
    }
}
