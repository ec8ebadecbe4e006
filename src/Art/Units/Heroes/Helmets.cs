using System.Numerics;
using Art.Meshes;

namespace Art.Units.Heroes;

internal static class Helmets
{
    public static void Plumed(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Cap(draft, 1.14f, 44, 96, 112);
        draft.On(Bone.Hat).Paint(Colour.Lighter(c.Main, .1f), c.Main * new Vector3(.6f, .5f, .6f))
            .Tube(10, 14,
                [new(0, 1.47f, .12f), new(0, 1.62f, .08f), new(0, 1.66f, -.10f), new(0, 1.52f, -.32f), new(0, 1.30f, -.44f), new(0, 1.16f, -.44f)],
                [.02f, .06f, .085f, .085f, .06f, 0], .7f, 1.1f, Vector3.UnitX)
            .Rebind(p => p.Z < -.22f ? Bone.HatTip : Bone.Hat);
        draft.On(Bone.Head).Paint(c.Trim, gloss: .8f);
        foreach (Side side in Side.Both) draft.Shape.Ball(new(side.Sign * .335f, 1.22f, 0), new Vector3(.03f, .055f, .055f), 10, 7);
    }

    public static void Winged(UnitDraft draft)
    {
        Cap(draft, 1.14f, 42, 94, 112);
        Ridge(draft);
        Wings(draft, 1.25f);
    }

    public static void Horned(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Cap(draft, 1.15f, 40, 100, 114);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            draft.Shape.Paint(c.Pale, c.Leather, .15f)
                .Tube(10, 9, [new(s * .29f, 1.32f, 0), new(s * .42f, 1.36f, .02f), new(s * .50f, 1.48f, .05f), new(s * .47f, 1.64f, .08f)], [.065f, .06f, .04f, 0]);
            draft.Shape.Paint(c.Trim, gloss: .8f).Ball(new(s * .31f, 1.325f, 0), new Vector3(.045f, .075f, .075f), 10, 7);
        }
    }

    /// <summary>A round iron hat with a rim.</summary>
    public static void Pot(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 dark = c.Metal * new Vector3(.62f, .62f, .74f);
        draft.On(Bone.Hat).Paint(c.Metal, dark, .8f).Lathe(28, 8, new(.325f, 1.29f), new(.33f, 1.34f), new(.30f, 1.46f), new(.17f, 1.55f), new(0, 1.575f));
        draft.Shape.Lathe(28, 5, new(.30f, 1.335f), new(.44f, 1.275f), new(.445f, 1.262f), new(.30f, 1.30f));
        draft.Shape.Paint(c.Trim, c.Trim * .75f, .85f).Lathe(28, 3, new(.325f, 1.335f), new(.342f, 1.345f), new(.337f, 1.375f), new(.32f, 1.378f));
        for (int i = 0; i < 8; i++)
        {
            (float sin, float cos) = MathF.SinCos((i + .5f) * MathF.Tau / 8);
            draft.Shape.Ball(new(sin * .335f, 1.36f, cos * .335f), .016f, 7, 5);
        }
        draft.Shape.Ball(new(0, 1.585f, 0), new Vector3(.04f, .03f, .04f), 10, 6);
    }

    /// <summary>Three feathers above each ear.</summary>
    public static void Wings(UnitDraft draft, float size)
    {
        UnitColours c = draft.Colours;
        draft.On(Bone.Head).Paint(c.Pale, c.Second * .9f);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            Vector3 root = new(s * .33f, 1.25f, -.02f);
            for (int i = 0; i < 3; i++)
                draft.Shape.Tube(8, 7,
                    [root, root + size * new Vector3(s * (.04f + i * .01f), .11f - i * .04f, -.08f - i * .02f), root + size * new Vector3(s * (.08f + i * .01f), .25f - i * .09f, -.20f - i * .03f)],
                    [.02f, .045f * size, 0], 1, .35f, Vector3.UnitX);
        }
    }

    private static void Cap(UnitDraft draft, float distance, float front, float side, float back)
    {
        UnitColours c = draft.Colours;
        draft.Shape.Paint(c.Metal, c.Metal * new Vector3(.62f, .62f, .74f), .8f).Shell(distance, front, side, back);
        draft.Shape.Paint(c.Trim, c.Trim * .8f, .8f).Tube(10, 12,
            [Head.At(front + 2, -66, distance + .03f), Head.At(front - 2, -30, distance + .04f), Head.At(front - 3, 0, distance + .05f), Head.At(front - 2, 30, distance + .04f), Head.At(front + 2, 66, distance + .03f)],
            [.022f, .026f, .034f, .026f, .022f], 1, .8f);
    }

    private static void Ridge(UnitDraft draft) =>
        draft.Shape.Tube(8, 12, [Head.At(38, 0, 1.18f), Head.At(8, 0, 1.22f), Head.At(30, 180, 1.22f), Head.At(74, 180, 1.18f), Head.At(104, 180, 1.14f)], [.03f, .036f, .036f, .03f, .016f], .7f);
}
