using System.Numerics;
using Art.Meshes;

namespace Art.Units.Creatures;

/// <summary>Walks upright under a shell full of crystals.</summary>
internal static class Turtle
{
    public static void Sculpt(UnitDraft draft)
    {
        draft.Height = 1.25f;
        draft.Moves = "stubby";
        draft.Crown = (Bone.Head, new(0, 1.10f, .20f), .12f);
        UnitColours c = draft.Colours;
        Vector3 skin = Colour.Perceptual(.72f, .11f, 125), shell = Colour.Perceptual(.55f, .10f, c.Hue), belly = Colour.Perceptual(.90f, .06f, 90);
        draft.On(Bone.Chest).Paint(belly, belly * .82f).Ball(new(0, .50f, .03f), new Vector3(.30f, .34f, .22f), 20, 12);
        for (int i = 0; i < 3; i++) draft.Shape.Paint(belly * .86f, belly * .74f).Tube(6, 8, [new(-.20f, .40f + i * .13f, .195f), new(0, .39f + i * .13f, .262f), new(.20f, .40f + i * .13f, .195f)], [.010f, .012f, .010f]);
        draft.Shape.Tint(shell, .2f, .25f).Ball(new(0, .54f, -.14f), new Vector3(.40f, .42f, .28f), 24, 14);
        draft.Shape.Paint(c.Trim, c.Trim * .65f, .3f).Push(new Vector3(0, .54f, -.05f), 90, 0, 0).Surface(28, 7, true, (u, v) => Heroes.Hair.Ring(u, v, .36f, .045f) * new Vector3(1, 1, 1.08f)).Pop();
        for (int i = 0; i < 7; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 6);
            Vector3 at = i == 6 ? new(0, .56f, -.42f) : new(sin * .22f, .56f + cos * .23f, -.355f);
            Vector3 outward = Vector3.Normalize(at - new Vector3(0, .54f, -.10f));
            draft.Shape.Paint(Colour.Lighter(c.Glow, .45f), c.Glow * .75f, .5f, .35f)
                .Tube(6, 4, [at, at + outward * (i == 6 ? .13f : .08f), at + outward * (i == 6 ? .24f : .15f)], [.075f, .06f, 0]);
        }
        draft.On(Bone.Head).Tint(skin).FaceBall(new(0, .93f, .16f), new(.235f, .205f, .215f), 1);
        draft.Shape.Tube(12, 4, [new(0, .72f, .03f), new(0, .82f, .08f), new(0, .90f, .12f)], [.12f, .11f, .10f]);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            draft.Shape.Tint(skin, .15f).Limb([new(s * .24f, .66f, .03f), new(s * .36f, .56f, .08f), new(s * .42f, .42f, .12f)], [.08f, .085f, .08f], side.Arm, side.Fore);
            draft.On(side.Leg).Ball(new(s * .17f, .16f, .02f), new Vector3(.11f, .15f, .12f), 12, 8);
            draft.On(side.Foot).Ball(new(s * .18f, .055f, .07f), new Vector3(.12f, .055f, .15f), 12, 7);
        }
        draft.On(Bone.Tail1).Tube(8, 5, [new(0, .24f, -.22f), new(0, .18f, -.36f), new(0, .20f, -.46f)], [.06f, .04f, 0]);
    }
}
