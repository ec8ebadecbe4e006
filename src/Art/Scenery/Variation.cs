using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

internal static class Variation
{
    /// <summary>Makes what was added since <paramref name="start"/> a little lighter or darker, warmer or cooler than its neighbours.</summary>
    public static GeometryBuilder Vary(this GeometryBuilder shape, int start, float amount, int seed)
    {
        float light = 1 + (Noise.Hash(seed, 3) - .5f) * amount, warm = (Noise.Hash(seed, 4) - .5f) * amount * .5f;
        Vector3 factor = new(light + warm, light, light - warm);
        foreach (ref Vertex v in shape.Since(start)) v.Colour = Colour.Pack(Colour.Unpack(v.Colour) * factor);
        return shape;
    }
}
