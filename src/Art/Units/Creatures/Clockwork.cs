using System.Numerics;
using Art.Meshes;

namespace Art.Units.Creatures;

/// <summary>A long-case clock that got up: its hands stand at midnight, and its weights are its fists.</summary>
internal static class Clockwork
{
    private static readonly Vector3 dial = new(0, 1.17f, .17f);

    public static void Sculpt(UnitDraft draft)
    {
        draft.Height = 1.62f;
        draft.Moves = "heavy";
        draft.Face = FaceStyle.Elder;
        draft.Crown = (Bone.Head, new(0, 1.62f, 0), .13f);
        Case(draft);
        Head(draft);
        foreach (Side side in Side.Both) Limbs(draft, side);
    }

    private static GeometryBuilder Wood(UnitDraft draft, Bone bone, float lighter = 0)
    {
        Vector3 wood = Colour.Perceptual(.47f, .085f, 45);
        return draft.On(bone).Paint(Colour.Lighter(wood, .12f + lighter), wood * new Vector3(.58f, .50f, .62f), .25f);
    }

    private static GeometryBuilder Brass(UnitDraft draft, Bone bone) => draft.On(bone).Paint(draft.Colours.Trim, draft.Colours.Trim * .68f, .85f);

    private static void Case(UnitDraft draft)
    {
        Wood(draft, Bone.Hips).Box(new(0, .42f, 0), new(.27f, .10f, .19f), .03f).Box(new(0, .54f, 0), new(.30f, .025f, .22f), .02f);
        Wood(draft, Bone.Chest).Box(new(0, .73f, 0), new(.215f, .20f, .155f), .025f);
        Brass(draft, Bone.Chest).Box(new(0, .73f, .150f), new(.155f, .170f, .012f), .01f);
        draft.Shape.Paint(new(.14f, .10f, .20f), new Vector3(.08f, .06f, .13f), .5f).Box(new(0, .73f, .160f), new(.130f, .145f, .010f), .006f);
        Brass(draft, Bone.Chest).Box(new(.02f, .78f, .176f), new(.009f, .10f, .005f), .003f);
        draft.Shape.Paint(draft.Colours.Glow, draft.Colours.Trim, .6f, .45f).Ball(new(.03f, .665f, .180f), new Vector3(.062f, .062f, .018f), 18, 6);
    }

    private static void Head(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Wood(draft, Bone.Head).Box(new(0, 1.17f, 0), new(.315f, .255f, .17f), .04f).Box(new(0, .935f, 0), new(.345f, .025f, .20f), .02f).Box(new(0, 1.435f, 0), new(.36f, .030f, .21f), .02f);
        Wood(draft, Bone.Head, .08f).Plate(Outline.Mirrored(new(0, .10f), new(.07f, .16f), new(.17f, .13f), new(.27f, .04f), new(.34f, 0)), .10f, .02f).Move(new Vector3(0, 1.46f, 0));
        Brass(draft, Bone.Head).Push(dial, 90, 0, 0).Surface(36, 7, true, (u, v) => Heroes.Hair.Ring(u, v, .250f, .026f)).Pop();
        draft.Shape.Paint(c.Pale, c.Pale * new Vector3(.95f, .88f, .80f)).FaceBall(dial, new(.245f, .245f, .055f), 1.02f);
        for (int hour = 0; hour < 12; hour++)
        {
            (float sin, float cos) = MathF.SinCos(hour * MathF.PI / 6);
            bool quarter = hour % 3 == 0;
            draft.Shape.Paint(c.Dark * .7f).Push(dial + new Vector3(sin * .208f, cos * .208f, .032f), -cos * 14, sin * 14, -hour * 30).Box(default, new(quarter ? .013f : .007f, quarter ? .024f : .016f, .006f), .003f).Pop();
        }
        // Both hands on the twelve, and their hub for a nose.
        Vector3 ink = c.Dark * .55f;
        draft.Shape.Paint(ink, ink, .4f).Push(dial + new Vector3(0, 0, .062f), -8, 0, 0).Plate([new(-.010f, -.03f), new(.010f, -.03f), new(.013f, .12f), new(.034f, .135f), new(0, .20f), new(-.034f, .135f), new(-.013f, .12f)], .007f, .005f).Pop();
        Brass(draft, Bone.Head).Ball(dial + new Vector3(0, -.02f, .070f), .034f, 12, 8);
        Vector3 white = new(.97f, .95f, .92f);
        draft.Shape.Paint(white, white * new Vector3(.74f, .70f, .82f));
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            draft.Shape.Tube(10, 9, [dial + new Vector3(0, -.065f, .075f), dial + new Vector3(s * .09f, -.095f, .085f), dial + new Vector3(s * .18f, -.110f, .07f), dial + new Vector3(s * .27f, -.03f, .055f)], [.022f, .045f, .036f, 0]);
            draft.Shape.Tube(9, 7, [dial + new Vector3(s * .04f, .035f, .072f), dial + new Vector3(s * .11f, .080f, .070f), dial + new Vector3(s * .19f, .100f, .050f)], [.026f, .030f, 0]);
        }
    }

    private static void Limbs(UnitDraft draft, Side side)
    {
        float s = side.Sign;
        Brass(draft, side.Arm).Ball(new(s * .33f, .86f, 0), new Vector3(.095f, .095f, .095f), 14, 9);
        Wood(draft, side.Arm).Tube(12, 6, [new(s * .34f, .85f, 0), new(s * .43f, .74f, 0), new(s * .48f, .62f, .01f)], [.055f, .062f, .055f]);
        Brass(draft, side.Fore).Ball(new(s * .48f, .61f, .01f), .068f, 12, 8);
        Wood(draft, side.Fore).Tube(12, 5, [new(s * .485f, .60f, .015f), new(s * .50f, .42f, .04f)], [.058f, .066f]);
        Brass(draft, side.Hand).Lathe(new LatheShape(1, 1, Straight: true), 20, 7, new(0, -.16f), new(.115f, -.15f), new(.130f, -.12f), new(.130f, .10f), new(.115f, .13f), new(.05f, .14f), new(0, .15f)).Move(new Vector3(s * .50f, .29f, .06f));
        Wood(draft, side.Leg).Lathe(14, 6, new(0, .16f), new(.07f, .17f), new(.095f, .27f), new(.07f, .35f), new(0, .36f)).Move(new Vector3(s * .16f, 0, 0));
        Brass(draft, side.Foot).Ball(new(s * .17f, .09f, .03f), new Vector3(.115f, .09f, .145f), 14, 9);
    }
}
