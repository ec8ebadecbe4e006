using System.Numerics;
using Art.Meshes;

namespace Art.Units.Creatures;

/// <summary>A stout dragon on its hind legs.</summary>
internal static class Dragon
{
    private static readonly Vector3 head = new(0, 1.27f, .20f);

    public static void Sculpt(UnitDraft draft)
    {
        draft.Height = 1.72f;
        draft.Moves = "heavy";
        draft.Crown = (Bone.Head, new(0, 1.49f, .14f), .13f);
        Vector3 scales = Colour.Perceptual(.58f, .14f, draft.Colours.Hue), belly = Colour.Perceptual(.88f, .08f, draft.Colours.Hue + 40);
        draft.Skeleton = draft.Skeleton.With((Bone.Tail1, new(0, .40f, -.24f)), (Bone.Tail2, new(0, .26f, -.52f)), (Bone.Tail3, new(0, .22f, -.80f)), (Bone.Head, new(0, 1.02f, .06f)), (Bone.WingR, new(.12f, .86f, -.18f)), (Bone.WingL, new(-.12f, .86f, -.18f)));

        draft.On(Bone.Chest).Tint(scales).Tube(22, 14, [new(0, .18f, -.03f), new(0, .34f, -.02f), new(0, .62f, 0), new(0, .88f, .02f), new(0, 1.08f, .08f), new(0, 1.20f, .12f)], [.16f, .29f, .30f, .22f, .15f, .14f])
            .Rebind(p => p.Y > 1.02f ? Bone.Head : p.Y > .56f ? Bone.Chest : Bone.Hips);
        ReadOnlySpan<(float Y, float Z, float Half)> plates = [(.30f, .215f, .17f), (.40f, .255f, .20f), (.50f, .272f, .21f), (.60f, .270f, .20f), (.70f, .250f, .18f), (.80f, .222f, .155f), (.90f, .198f, .13f), (.99f, .190f, .105f)];
        foreach ((float y, float z, float half) in plates)
            draft.On(y > .56f ? Bone.Chest : Bone.Hips).Paint(belly, belly * .74f).Ball(new(0, y, z), new Vector3(half, .060f, .055f), 18, 7);
        Head(draft, scales, belly);
        Tail(draft, scales, belly);
        foreach (Side side in Side.Both)
        {
            Limbs(draft, side, scales, belly);
            Wing(draft, side, scales, belly);
        }
    }

    private static void Head(UnitDraft draft, Vector3 scales, Vector3 belly)
    {
        draft.On(Bone.Head).Tint(scales).FaceBall(head, new(.26f, .225f, .23f), .94f, -.045f);
        draft.Shape.Tint(scales, .25f).Ball(new(0, 1.195f, .43f), new Vector3(.155f, .10f, .15f), 16, 9);
        draft.On(Bone.Jaw).Paint(belly, belly * .8f).Ball(new(0, 1.125f, .37f), new Vector3(.135f, .055f, .15f), 14, 7);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            draft.On(Bone.Head).Paint(new(.25f, .12f, .18f)).Ball(new(s * .06f, 1.235f, .555f), new Vector3(.020f, .016f, .014f), 7, 5);
            draft.Shape.Horn(new(s * .14f, 1.43f, .12f), new(s * .25f, 1.56f, .02f), new(s * .22f, 1.74f, -.06f), .058f);
            draft.Shape.Horn(new(s * .10f, 1.14f, .50f), new(s * .105f, 1.10f, .52f), new(s * .10f, 1.06f, .52f), .02f);
            draft.On(side.Ear).Tint(scales).Tube(9, 6, [new(s * .23f, 1.28f, .12f), new(s * .36f, 1.33f, .04f), new(s * .46f, 1.28f, -.04f)], [.05f, .07f, 0], 1, .3f);
        }
        for (int i = 0; i < 7; i++)
            draft.On(i < 2 ? Bone.Head : i < 5 ? Bone.Chest : Bone.Hips).Tint(belly * .9f).Push(new Vector3(0, 1.42f - i * .165f, .02f - i * .052f - (i > 1 ? .10f : 0)), -60, 0, 0)
                .Push(default, 0, 90, 0).Plate([new(-.075f, 0), new(.075f, 0), new(-.02f, .13f)], .018f, .016f, .006f).Pop().Pop();
    }

    private static void Tail(UnitDraft draft, Vector3 scales, Vector3 belly)
    {
        draft.On(Bone.Tail1).Tint(scales).Tube(14, 12, [new(0, .42f, -.16f), new(0, .30f, -.40f), new(0, .20f, -.64f), new(0, .20f, -.88f), new(0, .32f, -1.06f)], [.17f, .14f, .10f, .06f, .02f])
            .Rebind(p => p.Z > -.44f ? Bone.Tail1 : p.Z > -.74f ? Bone.Tail2 : Bone.Tail3);
        draft.On(Bone.Tail3).Tint(belly * .9f).Push(new Vector3(0, .34f, -1.06f), -40, 0, 0).Push(default, 0, 90, 0).Plate([new(-.02f, -.10f), new(.12f, .02f), new(0, .22f), new(-.12f, .02f)], .02f, .016f, .008f).Pop().Pop();
    }

    private static void Limbs(UnitDraft draft, Side side, Vector3 scales, Vector3 belly)
    {
        float s = side.Sign;
        draft.Shape.Tint(scales, .12f).Limb([new(s * .18f, .86f, .06f), new(s * .30f, .76f, .12f), new(s * .33f, .60f, .20f)], [.075f, .075f, .065f], side.Arm, side.Fore);
        draft.On(side.Hand).Ball(new(s * .33f, .57f, .22f), .08f, 11, 7);
        draft.Shape.Limb([new(s * .18f, .40f, .02f), new(s * .24f, .24f, .04f), new(s * .23f, .07f, .02f)], [.16f, .13f, .09f], side.Leg, side.Shin);
        draft.On(side.Foot).Ball(new(s * .23f, .06f, .07f), new Vector3(.11f, .06f, .16f), 12, 7);
        for (int i = -1; i <= 1; i++)
        {
            draft.On(side.Foot).Horn(new(s * .23f + i * .06f, .06f, .18f), new(s * .23f + i * .065f, .05f, .23f), new(s * .23f + i * .07f, .015f, .26f), .026f);
            draft.On(side.Hand).Horn(new(s * .33f + i * .04f, .56f, .27f), new(s * .33f + i * .045f, .54f, .31f), new(s * .33f + i * .05f, .50f, .325f), .02f);
        }
    }

    private static void Wing(UnitDraft draft, Side side, Vector3 scales, Vector3 belly)
    {
        float s = side.Sign;
        Vector2[] skin = [new(0, .06f), new(.18f, .34f), new(.46f, .52f), new(.80f, .46f), new(.70f, .24f), new(.62f, .02f), new(.46f, .10f), new(.36f, -.10f), new(.20f, .0f), new(.06f, -.10f)];
        draft.On(side.Wing).Tint(belly * .92f, .1f).Push(new Vector3(s * .12f, .88f, -.18f), 0, s * 24, 0)
            .Plate(Array.ConvertAll(skin, p => new Vector2(p.X * s, p.Y)), .012f, .02f).Rebind(p => MathF.Abs(p.X) > .52f ? side.WingTip : side.Wing);
        draft.Shape.Tint(scales);
        Vector3[] tips = [new(s * .80f, .46f, 0), new(s * .62f, .02f, 0), new(s * .36f, -.10f, 0)];
        foreach (Vector3 tip in tips) draft.Shape.Tube(7, 8, [new(0, 0, 0), new(s * .22f, .36f, 0), Vector3.Lerp(new(s * .22f, .36f, 0), tip, .5f) + new Vector3(0, .03f, 0), tip], [.035f, .034f, .024f, .008f]).Rebind(p => MathF.Abs(p.X) > .52f ? side.WingTip : side.Wing);
        draft.Shape.Pop();
    }
}
