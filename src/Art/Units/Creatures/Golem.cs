using System.Numerics;
using Art.Meshes;

namespace Art.Units.Creatures;

/// <summary>Mossy boulders that hold together by a glowing core, which shines through their cracks.</summary>
internal static class Golem
{
    private static readonly (Bone Bone, Vector3 At, Vector3 Size)[] middle =
    [
        (Bone.Hips, new(0, .52f, 0), new(.22f, .14f, .18f)),
        (Bone.Chest, new(0, .84f, -.02f), new(.36f, .26f, .27f)),
        (Bone.Chest, new(.16f, 1.02f, -.08f), new(.16f, .14f, .16f)),
        (Bone.Chest, new(-.17f, 1.00f, -.06f), new(.17f, .13f, .16f)),
        (Bone.Head, new(0, 1.16f, .14f), new(.19f, .16f, .17f)),
        (Bone.Head, new(0, 1.28f, .15f), new(.21f, .05f, .18f)),
    ];

    public static void Sculpt(UnitDraft draft)
    {
        draft.Height = 1.40f;
        draft.Moves = "fists";
        draft.Crown = (Bone.Head, new(0, 1.31f, .14f), .17f);
        Vector3 glow = draft.Colours.Glow, moss = Colour.Perceptual(.62f, .14f, 130);
        int rocks = 0;
        foreach ((Bone bone, Vector3 at, Vector3 size) in middle) Rock(bone, at, size);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            Rock(side.Arm, new(s * .43f, .92f, 0), new(.17f, .16f, .17f));
            Rock(side.Arm, new(s * .47f, .72f, 0), new(.10f, .12f, .10f));
            Rock(side.Fore, new(s * .50f, .46f, .03f), new(.17f, .20f, .17f));
            Rock(side.Hand, new(s * .50f, .24f, .07f), new(.14f, .09f, .15f));
            Rock(side.Leg, new(s * .15f, .34f, 0), new(.11f, .13f, .12f));
            Rock(side.Foot, new(s * .17f, .12f, .03f), new(.15f, .12f, .18f));
            draft.On(side.Fore).Paint(glow, glow, .2f, .9f).Ball(new(s * .50f, .46f, .17f), new Vector3(.05f, .12f, .04f), 5, 4);
            draft.On(Bone.Head).Push(new Vector3(s * .085f, 1.18f, .305f), 0, s * 14, s * -14).Box(default, new(.048f, .022f, .02f), .01f).Pop();
        }
        draft.On(Bone.Chest).Ball(new(0, .84f, .24f), new Vector3(.085f, .10f, .05f), 6, 5);
        draft.Shape.Paint(moss, moss * .7f).Ball(new(.14f, 1.14f, -.10f), new Vector3(.15f, .05f, .13f), 12, 6).Ball(new(-.2f, 1.11f, -.05f), new Vector3(.11f, .04f, .10f), 12, 6);

        void Rock(Bone bone, Vector3 at, Vector3 size)
        {
            Vector3 stone = Colour.Perceptual(.58f + draft.Chance(90) * .14f, .05f, 40 + draft.Chance(91) * 40);
            rocks++;
            draft.On(bone).Paint(Colour.Lighter(stone, .25f), stone * new Vector3(.55f, .5f, .66f), .05f)
                .Push(at, draft.Chance(100 + rocks) * 20 - 10, draft.Chance(140 + rocks) * 30 - 15, draft.Chance(180 + rocks) * 16 - 8)
                .Ball(default, size, 12, 8, .45f);
            if (size.Y > .12f) Crack(size, draft.Chance(220 + rocks) * 10 + 12);
            if (size.Y > .22f) Crack(size, -20);
            draft.Shape.Pop();
        }

        // A thin slice that stands out from the rock by a hair.
        void Crack(Vector3 size, float tilt) =>
            draft.Shape.Paint(glow, glow, .2f, .9f).Push(default, 0, 0, tilt)
                .Ball(default, new Vector3(size.X * 1.1f, .013f, size.Z * 1.04f), 12, 4, .45f).Pop();
    }
}
