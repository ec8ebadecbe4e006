using System.Numerics;
using Art.Meshes;
using Art.Painting.IconDrawings;

namespace Art.Scenery;

/// <summary>Goods are seen large and from one side, so the light on them can be part of their colours.</summary>
internal static class GoodsShading
{
    private static readonly Vector3 toLight = Vector3.Normalize(new(-.50f, .70f, -.52f)), glint = Vector3.Normalize(toLight - Vector3.UnitZ);

    /// <summary>Makes what has been added since then clear in colour: bright towards the light, deep below, and white where it shines.
    /// </summary>
    /// <param name="mirrors">How much of its surroundings metal shows; the sky in it makes gold green.</param>
    public static void Apply(GeometryBuilder shape, int from = 0, float mirrors = .45f)
    {
        foreach (ref Vertex v in shape.Since(from))
        {
            float own = 1 - v.Glow / 255f, gloss = v.Gloss / 255f, towards = Vector3.Dot(v.Normal, toLight);
            if (own <= 0) continue;
            Vector3 plain = Colour.Unpack(v.Colour), c = Vector3.Lerp(plain, Paints.Clear(plain), .55f);
            c = Vector3.Lerp(c, Paints.Deep(c) * .86f, .9f * Curve.Smooth(.30f, -.60f, towards));
            c = Vector3.Lerp(c, Paints.Bright(c), .34f * Curve.Smooth(.45f, .95f, towards));
            c = Colour.Lighter(c, gloss * Curve.Smooth(.955f, .99f, Vector3.Dot(v.Normal, glint)));
            v.Gloss = (byte)(v.Gloss * mirrors);
            v.Colour = Colour.Pack(Vector3.Lerp(plain, c, own)) & 0xFFFFFF | v.Colour & 0xFF000000;
        }
    }
}
