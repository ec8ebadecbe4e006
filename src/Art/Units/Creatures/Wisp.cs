using System.Numerics;
using Art.Meshes;

namespace Art.Units.Creatures;

/// <summary>A small spirit of its element: flame, drop, bud, star or moon.</summary>
internal static class Wisp
{
    public static void Sculpt(UnitDraft draft)
    {
        draft.Height = 1.25f;
        draft.Moves = "flyer";
        draft.Hover = .35f;
        draft.Face = draft.Pick(3, FaceStyle.Round, FaceStyle.Calm);
        draft.Crown = (Bone.Chest, new(0, 1.08f, 0), .13f);
        UnitColours c = draft.Colours;
        Vector3 body = Colour.Perceptual(.80f, .12f, c.Hue), middle = new(0, .80f, 0);
        draft.On(Bone.Chest).Paint(Colour.Lighter(body, .5f), body * new Vector3(.80f, .68f, .84f), .3f, .22f).FaceBall(middle, new(.29f, .275f, .275f), 1);
        draft.On(Bone.HairBack).Paint(Colour.Lighter(c.Glow, .35f), body * .85f, .2f, .35f);
        switch (draft.Spec.Element)
        {
            case Element.Fire: Tongues(draft, 7, .30f, .10f); break;
            case Element.Water: Drop(draft); break;
            case Element.Wood: Sprout(draft); break;
            case Element.Light: Rays(draft); break;
            default: Crescent(draft); break;
        }
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            draft.On(side.Arm).Paint(Colour.Lighter(body, .4f), body * .8f, .3f, .2f).Ball(new(s * .35f, .70f, .08f), new Vector3(.06f, .075f, .06f), 10, 7);
            draft.On(side.Wing).Paint(Colour.Lighter(c.Glow, .6f), c.Glow, .2f, .5f);
            for (int i = 0; i < 2; i++)
                draft.Shape.Tube(9, 7, [new(s * .16f, .84f - i * .10f, -.22f), new(s * (.40f - i * .06f), 1.00f - i * .26f, -.32f), new(s * (.58f - i * .12f), 1.02f - i * .36f, -.36f)], [.02f, .10f - i * .02f, .01f], 1, .16f);
        }
        draft.On(Bone.Tail1).Paint(Colour.Lighter(body, .3f), c.Glow, .2f, .35f).Tube(12, 9, [new(0, .60f, 0), new(.02f, .46f, -.03f), new(-.05f, .34f, -.05f), new(.04f, .20f, -.02f)], [.17f, .12f, .06f, 0])
            .Rebind(p => p.Y > .46f ? Bone.Hips : p.Y > .32f ? Bone.Tail1 : Bone.Tail2);
    }

    private static void Tongues(UnitDraft draft, int count, float height, float width)
    {
        for (int i = 0; i < count; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / count);
            float h = i % 2 == 0 ? height : height * .66f;
            draft.Shape.Tube(9, 8, [new(sin * .13f, .97f, cos * .11f - .03f), new(sin * .18f, 1.03f + h * .4f, cos * .14f - .06f), new(sin * .07f + .04f, 1.05f + h, cos * .06f - .12f)], [width, width * .8f, 0]);
        }
        draft.Shape.Tube(10, 8, [new(0, 1.00f, -.02f), new(.02f, 1.20f, -.05f), new(.08f, 1.46f, -.14f)], [.13f, .10f, 0]);
    }

    private static void Drop(UnitDraft draft) =>
        draft.Shape.Tube(18, 10, [new(0, .92f, 0), new(0, 1.08f, -.01f), new(.01f, 1.24f, -.05f), new(.07f, 1.42f, -.16f)], [.235f, .17f, .07f, .0f]);

    private static void Sprout(UnitDraft draft)
    {
        Vector3 leaf = Colour.Perceptual(.68f, .15f, 135);
        draft.Shape.Paint(leaf, leaf * .6f).Tube(8, 5, [new(0, 1.04f, 0), new(0, 1.16f, 0), new(.02f, 1.24f, -.02f)], [.03f, .022f, .02f]);
        foreach (Side side in Side.Both)
            draft.Shape.Tube(10, 8, [new(.01f, 1.21f, -.01f), new(side.Sign * .15f, 1.36f, .01f), new(side.Sign * .33f, 1.30f, .04f)], [.018f, .10f, 0], 1, .22f, Vector3.UnitY);
        draft.Shape.Paint(Colour.Perceptual(.82f, .12f, 10), glow: .2f);
        for (int i = 0; i < 5; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 5);
            draft.Shape.Ball(new(sin * .05f + .02f, 1.27f + cos * .05f, .0f), new Vector3(.042f, .042f, .02f), 8, 5);
        }
    }

    private static void Rays(UnitDraft draft)
    {
        for (int i = 0; i < 9; i++)
        {
            float angle = -100 + i * 25;
            (float sin, float cos) = MathF.SinCos(angle * Curve.Degree);
            draft.Shape.Push(new Vector3(sin * .30f, .82f + cos * .30f, -.10f), 0, 0, -angle).Plate([new(-.055f, 0), new(.055f, 0), new(0, i % 2 == 0 ? .24f : .15f)], .03f, .02f, .01f).Pop();
        }
    }

    private static void Crescent(UnitDraft draft)
    {
        draft.Shape.Tube(10, 12, [new(-.20f, 1.04f, 0), new(-.32f, 1.22f, 0), new(-.22f, 1.42f, 0), new(0, 1.50f, 0)], [0, .055f, .06f, 0]);
        draft.Shape.Tube(10, 12, [new(.20f, 1.04f, 0), new(.32f, 1.22f, 0), new(.22f, 1.42f, 0), new(0, 1.50f, 0)], [0, .055f, .06f, 0]);
        draft.Shape.Push(new Vector3(0, 1.28f, 0)).Plate(Outline.Spark(.10f), .02f, .014f, .016f).Pop();
    }
}
