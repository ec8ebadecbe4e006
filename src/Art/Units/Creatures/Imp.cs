using System.Numerics;
using Art.Meshes;
using Art.Units.Heroes;

namespace Art.Units.Creatures;

/// <summary>A small horned brawler with a club.</summary>
internal static class Imp
{
    public static void Sculpt(UnitDraft draft)
    {
        draft.Height = 1.70f;
        draft.Moves = "sword";
        draft.Crown = (Bone.Head, new(0, 1.42f, .02f), .13f);
        Vector3 skin = Colour.Perceptual(.62f, .13f, draft.Colours.Hue);
        if (draft.Spec.Person is { } person)
        {
            draft.Body = BodyShape.Of(person.Build ?? BodyBuild.Slim);
            draft.Colours = draft.Colours with { Skin = skin };
            Features.Sculpt(draft);
            Keepsakes.Sculpt(draft);
            draft.Crown = (Bone.Head, new(0, 1.41f, .01f), .21f);
            draft.Height = 1.45f;
        }
        Heroes.Head.Sculpt(draft, skin);
        HornsAndEars(draft, skin);
        Body(draft, skin);
        foreach (Side side in Side.Both) Limb(draft, side, skin);
        ClassLook.Hold(draft, Side.Right, _ => Club(draft));
    }

    private static void HornsAndEars(UnitDraft draft, Vector3 skin)
    {
        // A king's grow beside his crown.
        (float root, float bend, float tip) = draft.Spec.Person is null ? (.13f, .20f, .17f) : (.25f, .42f, .41f);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            draft.On(side.Ear).Paint(skin, skin * .7f).Tube(10, 8, [new(s * .26f, 1.17f, 0), new(s * .44f, 1.24f, -.04f), new(s * .60f, 1.33f, -.08f)], [.06f, .085f, 0], 1, .35f);
            draft.On(Bone.Head).Paint(new(.96f, .90f, .78f), new Vector3(.55f, .42f, .40f), .2f)
                .Tube(10, 9, [new(s * root, 1.485f - root / 2, .06f), new(s * bend, 1.56f, .07f), new(s * tip, 1.70f, .02f)], [.065f, .045f, 0]);
        }
        if (draft.Spec.Person is not null) return;
        Vector3 mane = Colour.Perceptual(.36f, .05f, 40);
        draft.Shape.Paint(mane, mane * .7f);
        for (int i = 0; i < 5; i++)
            draft.Shape.Tube(8, 6, [new(0, 1.44f - i * .03f, .04f - i * .06f), new(0, 1.56f - i * .05f, -.02f - i * .09f), new(0, 1.60f - i * .06f, -.12f - i * .10f)], [.05f, .04f, 0]);
    }

    private static void Body(UnitDraft draft, Vector3 skin)
    {
        Vector3 fur = Colour.Perceptual(.36f, .05f, 40), leather = draft.Colours.Leather;
        draft.On(Bone.Chest).Paint(skin, skin * .72f).Lathe(new LatheShape(1, .92f), 18, 8, new(0, .52f), new(.16f, .54f), new(.175f, .66f), new(.15f, .80f), new(.08f, .89f));
        draft.On(Bone.Hips).Paint(fur, fur * .6f, .1f).Lathe(new LatheShape(1.05f, 1, .1f, 5), 18, 5, new(.20f, .38f), new(.20f, .42f), new(.165f, .56f), new(.15f, .58f));
        draft.On(Bone.Chest).Paint(leather, leather * .6f, .2f).Tube(8, 8, [new(.14f, .84f, .05f), new(.04f, .74f, .16f), new(-.12f, .60f, .12f)], [.025f, .032f, .025f], 1.3f, .5f);
    }

    private static void Limb(UnitDraft draft, Side side, Vector3 skin)
    {
        float s = side.Sign;
        GeometryBuilder shape = draft.Shape.Paint(skin, skin * .75f);
        shape.Tube(12, 9, [new(s * .12f, .84f, 0), new(s * .20f, .77f, 0), new(s * .24f, .66f, 0), new(s * .285f, .54f, 0)], [.05f, .062f, .055f, .06f]).Rebind(p => p.Y > .67f ? side.Arm : side.Fore);
        draft.On(side.Hand).Ball(new(s * .292f, .49f, .01f), .075f, 12, 8);
        shape.Tube(12, 8, [new(s * .09f, .50f, 0), new(s * .10f, .34f, .01f), new(s * .11f, .06f, .01f)], [.08f, .078f, .06f]).Rebind(p => p.Y > .28f ? side.Leg : side.Shin);
        draft.On(side.Foot).Ball(new(s * .115f, .055f, .05f), new Vector3(.085f, .055f, .14f), 12, 7);
    }

    private static void Club(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        draft.Shape.Paint(Colour.Perceptual(.52f, .07f, 55), Colour.Perceptual(.36f, .05f, 50))
            .Tube(12, 9, [new(0, -.10f, 0), new(0, .15f, 0), new(0, .45f, 0), new(0, .62f, 0)], [.03f, .04f, .10f, .085f]);
        draft.Shape.Paint(c.Metal, c.Metal * .7f, .7f);
        for (int i = 0; i < 8; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 4 + i / 4 * .8f);
            draft.Shape.Ball(new(cos * .095f, .36f + i / 4 * .13f, sin * .095f), .03f, 8, 6);
        }
    }
}
