using System.Numerics;
using Art.Meshes;

namespace Art.Units.Creatures;

/// <summary>A soft dome with a sprout.</summary>
internal static class Jelly
{
    public static void Sculpt(UnitDraft draft)
    {
        draft.Height = .95f;
        draft.Moves = "blob";
        draft.Crown = (Bone.Chest, new(0, .70f, 0), .17f);
        Vector3 colour = Colour.Perceptual(.74f, .14f, draft.Colours.Hue), leaf = Colour.Perceptual(.66f, .15f, 135);
        draft.On(Bone.Hips).Paint(Colour.Lighter(colour, .35f), colour * new Vector3(.62f, .56f, .72f), .45f, .06f)
            .Surface(32, 20, true, Dome, Skin.FaceOver(new(0, .34f, 0), .42f, .36f), p => p.Z > .08f && p.Y > .05f)
            .Rebind(p => p.Y < .30f ? Bone.Root : p.Y < .55f ? Bone.Hips : Bone.Chest);
        if (draft.Spec.Person?.Headwear is not null) return;
        draft.On(Bone.Chest).Paint(leaf, leaf * new Vector3(.5f, .55f, .5f)).Tube(8, 6, [new(0, .74f, 0), new(.01f, .84f, 0), new(.03f, .90f, 0)], [.02f, .016f, .014f]);
        foreach (Side side in Side.Both)
            draft.Shape.Tube(10, 8, [new(.02f, .88f, 0), new(.02f + side.Sign * .12f, .97f, .02f), new(.02f + side.Sign * .27f, .92f, .04f)], [.015f, .075f, 0], 1, .22f, Vector3.UnitY);
    }

    private static Vector3 Dome(float around, float up)
    {
        float radius, y;
        if (up < .12f) (radius, y) = (up / .12f * .40f, 0);
        else
        {
            (float sin, float cos) = MathF.SinCos((up - .12f) / .88f * MathF.PI / 2);
            (radius, y) = (.48f * MathF.Pow(MathF.Max(0, cos), .74f), .02f + .70f * MathF.Pow(sin, 1.08f));
        }
        float angle = around * MathF.Tau;
        return new(MathF.Cos(angle) * radius * (1 + .04f * MathF.Cos(angle * 5) * (1 - up)), y, MathF.Sin(angle) * radius * .94f);
    }
}
