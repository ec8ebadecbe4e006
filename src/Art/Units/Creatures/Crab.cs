using System.Numerics;
using Art.Meshes;

namespace Art.Units.Creatures;

/// <summary>A wide shell between two big claws.</summary>
internal static class Crab
{
    public static void Sculpt(UnitDraft draft)
    {
        draft.Height = .95f;
        draft.Moves = "stubby";
        draft.Crown = (Bone.Chest, new(0, .74f, -.06f), .15f);
        Vector3 shell = Colour.Perceptual(.62f, .15f, draft.Colours.Hue), pale = Colour.Perceptual(.90f, .05f, 70);
        draft.On(Bone.Chest).Tint(shell, .25f, .3f).FaceBall(new(0, .46f, 0), new(.46f, .29f, .34f), .84f, .0f);
        draft.Shape.Paint(pale, pale * .8f).Ball(new(0, .37f, .01f), new Vector3(.43f, .20f, .325f), 22, 10);
        for (int i = 0; i < 5; i++) draft.Shape.Horn(new(-.30f + i * .15f, .66f - MathF.Abs(i - 2) * .035f, -.12f), new(-.31f + i * .155f, .74f - MathF.Abs(i - 2) * .04f, -.15f), new(-.32f + i * .16f, .80f - MathF.Abs(i - 2) * .05f, -.20f), .035f);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign, size = side.Sign > 0 ? 1.25f : 1;
            draft.Shape.Tint(shell, .18f, .2f).Limb([new(s * .36f, .50f, .10f), new(s * .56f, .58f, .16f), new(s * .62f, .50f, .26f)], [.07f, .065f, .07f], side.Arm, side.Fore);
            draft.On(side.Hand).Push(new Vector3(s * .62f, .50f, .28f), -16, s * -14, 0, size);
            draft.Shape.Tint(shell, .25f, .3f).Ball(new(0, .02f, .08f), new Vector3(.13f, .12f, .14f), 14, 9);
            draft.Shape.Tube(9, 7, [new(.05f, .05f, .14f), new(.09f, .09f, .28f), new(.01f, .08f, .38f)], [.075f, .06f, 0]).Tube(9, 7, [new(-.05f, -.03f, .14f), new(-.08f, -.03f, .26f), new(-.01f, .01f, .34f)], [.065f, .05f, 0]).Pop();
            for (int i = 0; i < 3; i++)
                draft.On(i == 1 ? side.Shin : side.Leg).Tint(shell * .9f, .1f, .2f)
                    .Tube(8, 7, [new(s * .32f, .38f, .12f - i * .14f), new(s * .50f, .42f, .14f - i * .18f), new(s * .60f, .20f, .14f - i * .20f), new(s * .62f, 0, .14f - i * .21f)], [.045f, .045f, .038f, .012f]);
        }
    }
}
