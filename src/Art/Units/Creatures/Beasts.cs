using System.Numerics;
using Art.Meshes;

namespace Art.Units.Creatures;

/// <summary>Animals on four legs. Their forelegs hang on the arm bones.</summary>
internal static class Beasts
{
    private static readonly Skeleton onFours = Skeleton.Upright.With(
        (Bone.Hips, new(0, .55f, -.24f)), (Bone.Chest, new(0, .60f, .06f)), (Bone.Head, new(0, .78f, .32f)), (Bone.Jaw, new(0, .74f, .50f)),
        (Bone.ArmR, new(.15f, .50f, .20f)), (Bone.ForeR, new(.16f, .28f, .21f)), (Bone.HandR, new(.16f, .09f, .22f)), (Bone.ItemR, new(.16f, .05f, .24f)),
        (Bone.ArmL, new(-.15f, .50f, .20f)), (Bone.ForeL, new(-.16f, .28f, .21f)), (Bone.HandL, new(-.16f, .09f, .22f)), (Bone.ItemL, new(-.16f, .05f, .24f)),
        (Bone.LegR, new(.14f, .48f, -.30f)), (Bone.ShinR, new(.15f, .27f, -.33f)), (Bone.FootR, new(.15f, .09f, -.31f)),
        (Bone.LegL, new(-.14f, .48f, -.30f)), (Bone.ShinL, new(-.15f, .27f, -.33f)), (Bone.FootL, new(-.15f, .09f, -.31f)),
        (Bone.Tail1, new(0, .64f, -.44f)), (Bone.Tail2, new(0, .72f, -.62f)), (Bone.Tail3, new(0, .84f, -.76f)),
        (Bone.EarR, new(.14f, 1.06f, .34f)), (Bone.EarL, new(-.14f, 1.06f, .34f)));

    public static void Wolf(UnitDraft draft)
    {
        Start(draft, 1.25f, new(0, 1.15f, .36f));
        Vector3 fur = Colour.Perceptual(.60f, .075f, draft.Colours.Hue), pale = Colour.Lighter(fur, .62f);
        Trunk(draft, fur, 1, 1);
        Vector3 head = new(0, .92f, .40f);
        draft.On(Bone.Head).Tint(fur).FaceBall(head, new(.265f, .24f, .24f), .90f, -.045f);
        draft.Shape.Paint(pale, pale * .82f).Ball(new(0, .85f, .62f), new Vector3(.115f, .085f, .14f), 14, 9);
        draft.On(Bone.Jaw).Ball(new(0, .79f, .58f), new Vector3(.095f, .048f, .12f), 12, 7);
        draft.On(Bone.Head).Paint(new(.22f, .16f, .26f), gloss: .5f).Ball(new(0, .905f, .745f), new Vector3(.045f, .034f, .035f), 10, 6);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            draft.On(side.Ear).Tint(fur).Tube(9, 6, [new(s * .12f, 1.05f, .36f), new(s * .17f, 1.18f, .34f), new(s * .19f, 1.30f, .31f)], [.075f, .06f, 0], 1, .55f);
            draft.On(Bone.Head).Paint(pale, fur * .8f);
            for (int i = 0; i < 3; i++) draft.Shape.Tube(7, 5, [new(s * .18f, .90f - i * .05f, .40f), new(s * .28f, .86f - i * .06f, .36f), new(s * (.34f - i * .03f), .78f - i * .06f, .30f)], [.05f, .045f, 0], 1, .5f);
        }
        // A ruff around the neck and a bushy tail.
        draft.On(Bone.Chest).Paint(pale, fur * .75f);
        for (int i = 0; i < 11; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 11);
            draft.Shape.Tube(7, 5, [new(sin * .12f, .72f + cos * .12f, .26f), new(sin * .22f, .70f + cos * .20f, .20f), new(sin * .25f, .66f + cos * .24f, .06f)], [.07f, .075f, 0], 1, .7f);
        }
        draft.On(Bone.Tail1).Tint(fur).Tube(12, 10, [new(0, .62f, -.42f), new(0, .70f, -.60f), new(0, .84f, -.74f), new(0, 1.02f, -.80f)], [.05f, .10f, .12f, 0])
            .Rebind(p => p.Z > -.58f ? Bone.Tail1 : p.Y < .86f ? Bone.Tail2 : Bone.Tail3);
    }

    public static void Boar(UnitDraft draft)
    {
        Start(draft, 1.15f, new(0, 1.06f, .30f));
        Vector3 hide = Colour.Perceptual(.48f, .06f, draft.Colours.Hue), snout = Colour.Perceptual(.74f, .08f, 25), mane = hide * .55f;
        Trunk(draft, hide, 1.28f, 1.12f);
        Vector3 head = new(0, .82f, .38f);
        draft.On(Bone.Head).Tint(hide).FaceBall(head, new(.27f, .245f, .25f), .92f, -.05f);
        draft.Shape.Tint(hide, .25f).Tube(14, 6, [new(0, .76f, .50f), new(0, .745f, .66f), new(0, .74f, .76f)], [.14f, .125f, .115f]);
        draft.Shape.Paint(snout, snout * .8f).Ball(new(0, .745f, .765f), new Vector3(.105f, .085f, .035f), 14, 7);
        draft.Shape.Paint(new(.35f, .18f, .22f)).Ball(new(.035f, .75f, .795f), new Vector3(.016f, .024f, .010f), 7, 5).Ball(new(-.035f, .75f, .795f), new Vector3(.016f, .024f, .010f), 7, 5);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            draft.On(Bone.Head).Horn(new(s * .10f, .69f, .64f), new(s * .20f, .70f, .72f), new(s * .22f, .84f, .75f), .038f);
            draft.On(side.Ear).Tint(hide).Tube(9, 6, [new(s * .17f, 1.00f, .34f), new(s * .27f, 1.07f, .32f), new(s * .36f, 1.01f, .30f)], [.06f, .06f, 0], 1, .45f);
        }
        for (int i = 0; i < 9; i++)
        {
            float z = .36f - i * .085f;
            draft.On(z > .2f ? Bone.Head : z > -.1f ? Bone.Chest : Bone.Hips).Paint(mane * 1.3f, mane)
                .Tube(7, 5, [new(0, .92f - .012f * i * i * .3f, z), new(0, 1.06f - .010f * i * i * .3f, z - .07f), new(0, 1.12f - .010f * i * i * .3f, z - .17f)], [.05f, .045f, 0], 1, .7f);
        }
        draft.On(Bone.Tail1).Tint(hide).Tube(8, 8, [new(0, .62f, -.48f), new(.04f, .66f, -.56f), new(-.03f, .72f, -.60f), new(.02f, .76f, -.66f)], [.025f, .022f, .02f, .03f]);
    }

    private static void Start(UnitDraft draft, float height, Vector3 crown)
    {
        draft.Height = height;
        draft.Moves = "beast";
        draft.Skeleton = onFours;
        draft.Crown = (Bone.Head, crown, .13f);
    }

    /// <summary>Body and four legs.</summary>
    private static void Trunk(UnitDraft draft, Vector3 fur, float thick, float legs)
    {
        draft.Shape.Tint(fur).Tube(20, 12, [new(0, .56f, -.52f), new(0, .57f, -.36f), new(0, .56f, -.10f), new(0, .62f, .18f), new(0, .74f, .34f)], [.10f, .19f * thick, .185f * thick, .225f * thick, .15f])
            .Rebind(p => p.Z > -.08f ? Bone.Chest : Bone.Hips);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            Leg(new(s * .13f, .54f, .20f), new(s * .16f, .28f, .21f), new(s * .16f, .06f, .22f), side.Arm, side.Fore, side.Hand);
            Leg(new(s * .12f, .54f, -.30f), new(s * .15f, .28f, -.34f), new(s * .15f, .06f, -.31f), side.Leg, side.Shin, side.Foot);
        }

        void Leg(Vector3 hip, Vector3 knee, Vector3 paw, Bone upper, Bone lower, Bone foot)
        {
            draft.Shape.Tint(fur, .10f).Limb([hip, knee, paw], [.11f * legs, .07f * legs, .055f * legs], upper, lower);
            draft.On(foot).Paint(Colour.Lighter(fur, .45f), fur * .7f).Ball(paw + new Vector3(0, -.005f, .035f), new Vector3(.075f * legs, .055f, .095f), 11, 7);
        }
    }
}
