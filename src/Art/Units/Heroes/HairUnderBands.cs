using System.Numerics;
using Art.Meshes;

namespace Art.Units.Heroes;

/// <summary>Hair lies flat under what is tied around it, and stands up again on both sides.</summary>
internal static class HairUnderBands
{
    /// <summary>What is left of the hair's thickness under a hood.</summary>
    private const float UnderHood = .45f;

    /// <summary>How far from the head hair may reach under a band, and how much further for each degree beside it.</summary>
    private const float Flat = 1.11f, Rising = .012f;

    private const float HalfBand = 5, CrownRim = 47, Ears = 100;

    /// <summary>Where a band runs at the forehead and at the ears, in degrees from the top of the head.</summary>
    private static (float Forehead, float Ears)? BandOf(Headwear headwear) => headwear switch
    {
        Headwear.Circlet or Headwear.WingedCirclet or Headwear.Halo or Headwear.Marigold or Headwear.Sunrays
            or Headwear.Comet or Headwear.Crescent or Headwear.EmberHorns => (48, 62),
        Headwear.Headband => (47, 58),
        Headwear.FeatherBand => (49, 64),
        Headwear.Goggles => (44, 60),
        Headwear.LeafWreath or Headwear.Antlers => (46, 70),
        _ => null,
    };

    /// <summary>Where hair comes out below a band, in degrees from the top of the head; 0 without one.</summary>
    public static float RimOf(Headwear headwear, float around) => BandOf(headwear) is var (forehead, ears) ? BandAt(forehead, ears, MathF.Abs(around)) + 2 : 0;

    private static float BandAt(float forehead, float ears, float around) => float.Lerp(forehead, ears, MathF.Pow(MathF.Min(around / Ears, 1), 1.4f));

    /// <param name="start">The first vertex of the hair.</param>
    public static void Press(UnitDraft draft, int start, Headwear headwear)
    {
        if (headwear == Headwear.Hood)
        {
            foreach (ref Vertex v in draft.Shape.Since(start))
            {
                float far = ((v.Position - Head.Centre) / Head.Radius).Length();
                if (v.Bone == (byte)Bone.Head && far > 1) v.Position = Head.Centre + (v.Position - Head.Centre) * ((1 + (far - 1) * UnderHood) / far);
            }
            return;
        }
        var band = BandOf(headwear);
        if (band is null && headwear != Headwear.Crown) return;
        foreach (ref Vertex v in draft.Shape.Since(start))
        {
            if (v.Bone != (byte)Bone.Head) continue;
            var from = (v.Position - Head.Centre) / Head.Radius;
            float far = from.Length(), down = MathF.Acos(from.Y / far) / Curve.Degree, around = MathF.Abs(MathF.Atan2(from.X, from.Z)) / Curve.Degree;
            float below = band is var (forehead, ears) ? down - BandAt(forehead, ears, around) : 0;
            float beside = band is null ? down - CrownRim : MathF.Abs(below) - HalfBand + MathF.Max(0, around - Ears);
            float most = Flat + Rising * MathF.Max(0, beside);
            if (far > most) v.Position = Head.Centre + (v.Position - Head.Centre) * (most / far);
        }
    }
}
