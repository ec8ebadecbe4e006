using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>
/// How light lies on a battlefield: most where the fight is, from there towards what the round is known by, and little at the edges of
/// the picture. It is painted into the corners of the ground, so that no frame pays for it.
/// </summary>
/// <param name="source">From the middle of a clearing to where its light comes from.</param>
/// <param name="dusk">How much darker the edges are.</param>
/// <param name="leafy">How dark the shade of leaves is that nobody sees, around the fight.</param>
internal sealed class Daylight(Land land, Func<int, Vector2> source, Vector2 brightest, float dusk, float leafy, Patch[] patches)
{
    /// <summary>How far from the middle the light begins to fade, and where it has.</summary>
    private const float Bright = 2, Faded = 8.5f;

    /// <summary>How much darker the ground is where clouds and leaves that nobody sees shade it, and how much of that there is amid the
    /// fight. The edges are as soft as the ground's corners are far from each other.</summary>
    private const float Uneven = .24f, AmidFight = .35f;

    /// <summary>The height below which things belong to the view and keep their light.</summary>
    private const float Deepest = -1.2f;

    /// <summary>Fights are wider than deep.</summary>
    private static readonly Vector2 shape = new(.85f, 1.15f);

    /// <summary>How much paler the ground is where fighters stand: nothing there is as colourful as they are.</summary>
    private const float Pale = .06f;

    /// <summary>Shade takes least of the blue.</summary>
    private static readonly Vector3 cool = new(1.1f, 1, .7f);

    private readonly Vector3 middle = Tint(land.Sun, .3f) * 1.1f, edge = Tint(land.Shade, .26f) * (1 - 1.3f * dusk);

    /// <summary>Lights what lies on the ground.</summary>
    public void FallOnGround(GeometryBuilder ground)
    {
        if (ground.VertexCount > 0) Cut(ground);
        foreach (ref Vertex v in ground.Since(0)) Light(ref v, Vector3.One);
    }

    private void Cut(GeometryBuilder ground)
    {
        Vector3 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (ref Vertex v in ground.Since(0)) (low, high) = (Vector3.Min(low, v.Position), Vector3.Max(high, v.Position));
        foreach (var patch in patches)
        {
            bool isNear = patch.Low.X < high.X && patch.Low.Y < high.Z && patch.High.X > low.X && patch.High.Y > low.Z;
            if (isNear) ground.Tint(patch.Outline, patch.Tint, Deepest);
        }
    }

    /// <summary>Lights what is too small to be cut.</summary>
    public void FallOnGrass(GeometryBuilder grass)
    {
        foreach (ref Vertex v in grass.Since(0))
        {
            var at = new Vector2(v.Position.X, v.Position.Z);
            Light(ref v, Array.Find(patches, patch => patch.Holds(at))?.Tint ?? Vector3.One);
        }
    }

    private void Light(ref Vertex v, Vector3 tint)
    {
        if (v.Position.Y < Deepest) return;
        var colour = Colour.Unpack(v.Colour);
        float fade = Fading(new(v.Position.X, v.Position.Z));
        // Colours are deeper where there is less light.
        var deep = colour * colour / MathF.Max(.01f, Strongest(colour));
        float shade = Uneven * float.Lerp(AmidFight, 1, fade) * Curve.Smooth(.42f, .62f, Noise.Value(v.Position.X * .3f, v.Position.Z * .46f, 8));
        if (leafy > 0)
        {
            // Small spots of sun between leaves, in clumps as trees have them.
            float crown = Curve.Smooth(.38f, .56f, Noise.Value(v.Position.X * .26f + 5, v.Position.Z * .34f, 21));
            shade += leafy * crown * fade * Curve.Smooth(.62f, .4f, Noise.Value(v.Position.X * 1.05f, v.Position.Z * 1.3f, 22));
        }
        var calm = Vector3.Lerp(colour, new(Strongest(colour)), Pale * (1 - fade));
        var lit = Vector3.Lerp(calm, deep, fade * .35f) * Vector3.Lerp(middle, edge, fade) * tint * (Vector3.One - shade * cool);
        v.Colour = Colour.Pack(Vector3.Lerp(lit, colour, v.Glow / 255f));
    }

    private float Fading(Vector2 spot)
    {
        int round = Math.Clamp((int)MathF.Round(spot.X / Strip.Spacing) + 1, 0, 2);
        Vector2 from = spot - brightest - new Vector2(Strip.Clearings[round], 0), way = source(round) - brightest;
        float along = Curve.Saturate(Vector2.Dot(from, way) / way.LengthSquared());
        float away = ((from - way * along) * shape).Length() + 1.2f * (Noise.Value(spot.X * .45f, spot.Y * .45f, 5) - .5f);
        // On the way to the next clearing it is only half as dark, as there is nothing else to see.
        return Curve.Smooth(Bright, Faded, away) * (1 - .5f * Curve.Smooth(10.5f, Strip.Spacing / 2, MathF.Abs(from.X)));
    }

    private static Vector3 Tint(Vector3 colour, float share) =>
        Vector3.Lerp(Vector3.One, colour / Strongest(colour), share);

    private static float Strongest(Vector3 colour) => MathF.Max(colour.X, MathF.Max(colour.Y, colour.Z));
}
