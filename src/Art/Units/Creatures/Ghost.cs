using System.Numerics;
using Art.Meshes;

namespace Art.Units.Creatures;

/// <summary>A sheet with a lantern.</summary>
internal static class Ghost
{
    public static void Sculpt(UnitDraft draft)
    {
        draft.Height = 1.30f;
        draft.Moves = "flyer";
        draft.Hover = .35f;
        draft.Crown = (Bone.Head, new(0, 1.24f, 0), .15f);
        UnitColours c = draft.Colours;
        Vector3 sheet = Colour.Perceptual(.90f, .045f, c.Hue), hem = Colour.Perceptual(.58f, .12f, c.Hue);
        draft.On(Bone.Chest).Paint(sheet, hem, .1f, .12f)
            .Surface(36, 18, true, Sheet, Skin.FaceOver(new(0, .92f, 0), .30f, .29f), p => p.Z > .08f && p.Y > .62f)
            .Rebind(p => p.Y > .72f ? Bone.Head : p.Y > .44f ? Bone.Chest : p.Y > .24f ? Bone.Hips : p.Z > 0 ? Bone.SkirtFront : Bone.SkirtBack);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            draft.On(side.Arm).Paint(sheet, hem, .1f, .12f).Tube(12, 8, [new(s * .22f, .72f, .06f), new(s * .36f, .70f, .16f), new(s * .42f, .60f, .27f)], [.08f, .09f, .055f]);
        }
        draft.On(Bone.ItemR).Push(new Vector3(.42f, .40f, .30f));
        draft.Shape.Paint(c.Dark, c.Dark * .6f, .4f).Box(new(0, .16f, 0), new(.012f, .05f, .012f), .004f).Lathe(6, 3, new(0, .10f), new(.085f, .08f), new(.05f, .13f), new(0, .14f)).Lathe(6, 2, new(.07f, -.10f), new(.08f, -.09f), new(.07f, -.07f), new(0, -.07f));
        draft.Shape.Paint(Colour.Lighter(c.Glow, .5f), c.Glow, 0, .95f).Lathe(6, 3, new(0, -.08f), new(.055f, -.06f), new(.065f, .06f), new(0, .09f)).Pop();
    }

    /// <summary>A dome that falls into five tips.</summary>
    private static Vector3 Sheet(float around, float up)
    {
        (float sin, float cos) = MathF.SinCos(around * MathF.Tau);
        float tips = MathF.Cos(around * MathF.Tau * 5), radius, y;
        if (up < .12f) (radius, y) = (up / .12f * .33f, .22f);
        else
        {
            float t = (up - .12f) / .88f;
            radius = t > .55f ? .30f * MathF.Sqrt(MathF.Max(0, 1 - MathF.Pow((t - .55f) / .45f, 2))) : .30f + .05f * MathF.Pow(1 - t / .55f, 1.5f);
            y = .20f + t * 1.03f;
        }
        float low = 1 - Curve.Smooth(.05f, .45f, up);
        return new(cos * radius * (1 + .08f * tips * low), y - .10f * tips * low, sin * radius * (1 + .08f * tips * low));
    }
}
