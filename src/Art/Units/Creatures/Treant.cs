using System.Numerics;
using Art.Meshes;

namespace Art.Units.Creatures;

/// <summary>A stump that has learnt to walk, with a crown of leaves.</summary>
internal static class Treant
{
    public static void Sculpt(UnitDraft draft)
    {
        draft.Height = 1.85f;
        draft.Moves = "heavy";
        draft.Stride = .6f;
        draft.Crown = (Bone.Hat, new(0, 1.78f, 0), .19f);
        Vector3 bark = Colour.Perceptual(.52f, .06f, 55), leaf = Colour.Perceptual(.66f, .14f, draft.Spec.Element == Element.Wood ? 135 : draft.Colours.Hue);
        Vector3 middle = new(0, .86f, 0);
        draft.On(Bone.Chest).Paint(bark * 1.15f, bark * .6f)
            .Surface(40, 16, true, Stem, Skin.FaceOver(new(0, .88f, 0), .30f, .27f), p => p.Z > .10f && MathF.Abs(p.Y - middle.Y) < .30f)
            .Rebind(p => p.Y > .62f ? Bone.Chest : Bone.Hips);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            draft.Shape.Paint(bark * 1.1f, bark * .6f);
            draft.Shape.Limb([new(s * .18f, .98f, 0), new(s * .40f, .94f, .02f), new(s * .50f, .70f, .04f), new(s * .50f, .44f, .06f)], [.08f, .085f, .075f, .10f], side.Arm, side.Fore);
            for (int i = -1; i <= 1; i++)
                draft.On(side.Hand).Tube(7, 5, [new(s * .50f, .48f, .06f), new(s * (.50f + i * .05f), .38f, .09f), new(s * (.50f + i * .08f), .27f, .10f)], [.05f, .04f, .012f]);
            draft.Shape.Limb([new(s * .12f, .42f, 0), new(s * .15f, .24f, 0), new(s * .17f, .06f, .01f)], [.11f, .10f, .12f], side.Leg, side.Shin);
            for (int i = -1; i <= 1; i++)
                draft.On(side.Foot).Tube(7, 5, [new(s * .17f, .07f, 0), new(s * .17f + i * .08f, .05f, .11f), new(s * .17f + i * .13f, .015f, .20f)], [.06f, .045f, .012f]);
            Leaves(draft, side.Arm, new(s * .34f, 1.04f, 0), .15f, leaf, 20 + side.Sign);
        }
        Leaves(draft, Bone.Hat, new(0, 1.46f, -.02f), .40f, leaf, 1);
        Leaves(draft, Bone.Hat, new(.28f, 1.32f, -.03f), .27f, leaf, 2);
        Leaves(draft, Bone.Hat, new(-.29f, 1.34f, .01f), .26f, leaf, 3);
        Leaves(draft, Bone.Hat, new(.02f, 1.34f, .20f), .22f, leaf, 4);
        draft.On(Bone.Hat).Paint(new(.95f, .35f, .30f), new Vector3(.65f, .15f, .2f), .3f).Ball(new(.24f, 1.25f, .24f), .045f, 9, 6).Ball(new(-.18f, 1.24f, .29f), .04f, 9, 6);
    }

    /// <summary>A trunk with ridges, wider at the roots and open to the crown.</summary>
    private static Vector3 Stem(float around, float up)
    {
        (float sin, float cos) = MathF.SinCos(around * MathF.Tau);
        float radius = up is 0 or 1 ? 0 : .245f + .05f * Curve.Bell(up, .05f, .2f) + .035f * Curve.Bell(up, .95f, .15f);
        radius *= 1 + (sin > .55f ? .016f : .05f) * MathF.Cos(around * MathF.Tau * 9 + up * 2);
        return new(cos * radius, .36f + up * .88f, sin * radius * .92f);
    }

    private static void Leaves(UnitDraft draft, Bone bone, Vector3 at, float size, Vector3 colour, int seed)
    {
        draft.On(bone).Tint(colour, .16f).Ball(at, new Vector3(size, size * .78f, size), 14, 9);
        for (int i = 0; i < 9; i++)
        {
            float up = .95f - i * .14f, ring = MathF.Sqrt(1 - up * up);
            (float sin, float cos) = MathF.SinCos(i * 2.4f + seed);
            draft.Shape.Tint(Colour.Lighter(colour, .05f + .12f * up), .16f).Ball(at + new Vector3(ring * sin, up * .78f, ring * cos) * (size * .80f), new Vector3(.44f, .36f, .44f) * size, 8, 6);
        }
    }
}
