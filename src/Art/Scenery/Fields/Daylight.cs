using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>
/// How light lies on a battlefield: most where the fight is, from there towards what the round is known by, and little at the edges of
/// the picture. It is painted into the corners of the ground, so that no frame pays for it.
/// </summary>
/// <param name="source">From the middle of a clearing to where its light comes from.</param>
/// <param name="dusk">How much darker the edges are.</param>
internal sealed class Daylight(Land land, Func<int, Vector2> source, float dusk, Patch[] patches)
{
    /// <summary>How far from the middle the light begins to fade, and where it has.</summary>
    private const float Bright = 2, Faded = 8.5f;

    /// <summary>What lies deeper belongs to the view.</summary>
    private const float Deepest = -1.2f;

    /// <summary>Fights are wider than deep.</summary>
    private static readonly Vector2 shape = new(.85f, 1.15f);

    private readonly Vector3 middle = Tint(land.Sun, .35f) * 1.06f, edge = Tint(land.Shade, .35f) * (1 - dusk);

    /// <param name="isWhole">Whether the shapes may be cut along the outlines of light and shade.</param>
    public void Fall(GeometryBuilder ground, Vector2 corner, float size, bool isWhole)
    {
        var near = patches.Where(patch => patch.Touches(corner, size)).ToArray();
        if (isWhole)
        {
            foreach (var patch in near)
            {
                ground.Cut(patch.Outline);
                ground.Cut(patch.Core);
            }
        }
        foreach (ref Vertex v in ground.Since(0))
        {
            if (v.Position.Y < Deepest) continue;
            var colour = Colour.Unpack(v.Colour);
            v.Colour = Colour.Pack(Vector3.Lerp(Lit(colour, new(v.Position.X, v.Position.Z), near), colour, v.Glow / 255f));
        }
    }

    private Vector3 Lit(Vector3 colour, Vector2 spot, Patch[] near)
    {
        Vector3 light = Vector3.One, shade = Vector3.One;
        foreach (var patch in near)
        {
            var tint = Vector3.Lerp(Vector3.One, patch.Tint, patch.At(spot));
            (light, shade) = (Vector3.Max(light, tint), Vector3.Min(shade, tint));
        }
        float fade = Fading(spot);
        // Colours are deeper where there is less light.
        var deep = colour * colour / MathF.Max(.01f, MathF.Max(colour.X, MathF.Max(colour.Y, colour.Z)));
        return Vector3.Lerp(colour, deep, fade * .35f) * Vector3.Lerp(middle, edge, fade) * light * shade;
    }

    private float Fading(Vector2 spot)
    {
        int round = Math.Clamp((int)MathF.Round(spot.X / Strip.Spacing) + 1, 0, 2);
        Vector2 from = spot with { X = spot.X - Strip.Clearings[round] }, way = source(round);
        float along = Curve.Saturate(Vector2.Dot(from, way) / way.LengthSquared());
        float away = ((from - way * along) * shape).Length() + 2.2f * (Noise.Value(spot.X * .45f, spot.Y * .45f, 5) - .5f);
        return Curve.Smooth(Bright, Faded, away);
    }

    private static Vector3 Tint(Vector3 colour, float share) =>
        Vector3.Lerp(Vector3.One, colour / MathF.Max(colour.X, MathF.Max(colour.Y, colour.Z)), share);
}
