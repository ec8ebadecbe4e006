using System.Numerics;
using Art.Meshes;

namespace Art.Units.Heroes;

/// <summary>The last touch on a dressed hero: a waist, a hem that swings out, and shade where one part lies under another.</summary>
internal static class Finish
{
    private const float Waist = .605f, WaistReach = .13f, Slimmer = .11f, Wider = .15f;

    private static readonly Vector3 shade = new(.58f, .44f, .56f);

    /// <summary>Below the chin.</summary>
    private static readonly Vector3 collar = new(0, .91f, .07f), collarReach = new(.22f, .12f, .20f);

    public static void Apply(UnitDraft draft, Headwear headwear, bool isBald)
    {
        bool hasWaist = draft.Body != BodyShape.Stout && draft.Body != BodyShape.Broad;
        float rim = Hats.CoverHair(headwear) ? 48 : 0;
        foreach (ref Vertex v in draft.Shape.Since(0))
        {
            var bone = (Bone)v.Bone;
            float shaded = bone switch
            {
                Bone.Chest or Bone.PadR or Bone.PadL => .55f * Curve.Smooth(1, .45f, ((v.Position - collar) / collarReach).Length()),
                Bone.Head when v.Flag == 0 && rim > 0 => .55f * Under(v.Position, rim),
                Bone.LegR or Bone.LegL => .6f * Curve.Smooth(.30f, .42f, v.Position.Y),
                _ => 0,
            };
            if (shaded > 0 && v.Glow == 0) v.Colour = Colour.Pack(Colour.Unpack(v.Colour) * Vector3.Lerp(Vector3.One, shade, shaded)) & 0xFFFFFF | v.Colour & 0xFF000000;
            // The picture of the face tells by it whether hair throws a shadow on the forehead.
            if (isBald && v.Flag == 255) v.Flag = 200;
            bool hangs = bone is Bone.SkirtFront or Bone.SkirtBack or >= Bone.SkirtFrontR;
            if (!hangs && bone is not (Bone.Hips or Bone.Chest)) continue;
            float wide = hasWaist ? 1 - Slimmer * Curve.Bell(v.Position.Y, Waist, WaistReach) : 1;
            if (hangs) wide += Wider * Curve.Smooth(.44f, .14f, v.Position.Y);
            v.Position *= new Vector3(wide, 1, wide);
        }
    }

    /// <summary>How deep hair lies in the shadow of a hat whose rim runs so many degrees from the top of the head.</summary>
    private static float Under(Vector3 place, float rim)
    {
        Vector3 from = (place - Head.Centre) / Head.Radius;
        float down = MathF.Acos(Math.Clamp(from.Y / from.Length(), -1, 1)) / Curve.Degree;
        return Curve.Smooth(rim + 20, rim + 4, down);
    }
}
