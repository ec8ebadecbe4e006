using System.Numerics;
using Art.Meshes;

namespace Art.Units.Creatures;

internal static class Mushroom
{
    public static void Sculpt(UnitDraft draft)
    {
        draft.Height = 1.15f;
        draft.Moves = "stubby";
        draft.Crown = (Bone.Head, new(0, 1.02f, 0), .17f);
        Vector3 cap = Colour.Perceptual(.60f, .17f, draft.Colours.Hue), stem = Colour.Perceptual(.92f, .04f, 80), foot = Colour.Perceptual(.45f, .06f, 50);
        draft.On(Bone.Hips).Paint(stem, stem * new Vector3(.78f, .70f, .74f))
            .Surface(26, 14, true, Stem, Skin.FaceOver(new(0, .34f, 0), .33f, .33f), p => p.Z > .06f)
            .Rebind(p => p.Y < .3f ? Bone.Hips : Bone.Chest);
        draft.On(Bone.Head).Paint(Colour.Lighter(cap, .12f), cap * new Vector3(.56f, .46f, .6f), .15f)
            .Lathe(32, 12, new(0, .62f), new(.36f, .56f), new(.50f, .58f), new(.49f, .68f), new(.36f, .88f), new(.16f, 1.02f), new(0, 1.05f));
        Dots(draft);
        foreach (Side side in Side.Both)
        {
            // So far in front that they are seen from above, too.
            draft.On(side.Leg).Paint(foot).Ball(new(side.Sign * .14f, .06f, .20f), new Vector3(.11f, .07f, .17f), 12, 7);
            draft.On(side.Arm).Paint(stem, stem * .85f).Ball(new(side.Sign * .30f, .36f, .06f), new Vector3(.07f, .09f, .07f), 10, 7);
        }
    }

    private static Vector3 Stem(float around, float up)
    {
        (float sin, float cos) = MathF.SinCos(around * MathF.Tau);
        float radius = up is 0 or 1 ? 0 : float.Lerp(.30f, .22f, up) + .05f * MathF.Sin(up * 3.1f);
        return new(cos * radius, .06f + up * .60f, sin * radius);
    }

    private static void Dots(UnitDraft draft)
    {
        draft.On(Bone.Head).Paint(new(.98f, .95f, .86f), new Vector3(.9f, .82f, .74f));
        for (int i = 0; i < 9; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.4f + 1);
            float outwards = .30f + .62f * (i % 3) / 2f, radius = float.Lerp(.18f, .47f, outwards);
            draft.Shape.Ball(new(sin * radius, 1.02f - .36f * outwards * outwards, cos * radius), new Vector3(.062f - .01f * (i % 2), .030f, .062f), 10, 6);
        }
    }
}
