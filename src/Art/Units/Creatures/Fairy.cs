using System.Numerics;
using Art.Meshes;
using Art.Units.Heroes;

namespace Art.Units.Creatures;

/// <summary>A hero's head on a tiny floating body with four wings.</summary>
internal static class Fairy
{
    public static void Sculpt(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        draft.Height = 1.55f;
        draft.Moves = "flyer";
        draft.Hover = .35f;
        draft.Face = draft.Pick(1, FaceStyle.Round, FaceStyle.Calm);
        draft.Crown = (Bone.Head, new(0, 1.45f, 0), .12f);
        Heroes.Head.Sculpt(draft, c.Skin);
        Hair.Sculpt(draft, draft.Pick(2, HairStyle.Bob, HairStyle.Buns, HairStyle.Curls, HairStyle.TwinTails, HairStyle.Short), Headwear.None);
        if (draft.Spec.Kind != UnitKind.Boss) Hats.Sculpt(draft, draft.Pick(4, Headwear.LeafWreath, Headwear.StarPins, Headwear.Circlet));
        Vector3 dress = Colour.Lighter(c.Main, .15f);
        draft.On(Bone.Chest).Paint(dress, dress * Cloth.Shade).Lathe(18, 6, new(0, .66f), new(.09f, .67f), new(.095f, .78f), new(.07f, .88f), new(.05f, .91f));
        for (int layer = 0; layer < 2; layer++)
            draft.On(Bone.Hips).Paint(layer == 0 ? dress : c.Second, (layer == 0 ? dress : c.Second) * Cloth.Shade)
                .Lathe(new LatheShape(1, 1, .16f, 6), 30, 5, new(.10f, .48f + layer * .07f), new(.225f - layer * .03f, .50f + layer * .07f), new(.14f, .62f + layer * .03f), new(.085f, .71f))
                .Rebind(p => p.Y > .62f ? Bone.Hips : p.Z > 0 ? Bone.SkirtFront : Bone.SkirtBack);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            draft.Shape.Paint(c.Skin, c.Skin * .85f).Limb([new(s * .07f, .85f, 0), new(s * .15f, .76f, .02f), new(s * .20f, .65f, .05f)], [.032f, .034f, .034f], side.Arm, side.Fore);
            draft.Shape.Limb([new(s * .05f, .56f, 0), new(s * .055f, .42f, .01f), new(s * .05f, .30f, -.02f)], [.042f, .036f, .030f], side.Leg, side.Shin);
            draft.On(side.Foot).Paint(c.Trim, c.Trim * .7f, .3f).Ball(new(s * .05f, .275f, .01f), new Vector3(.036f, .036f, .06f), 9, 6);
            draft.On(side.Wing).Paint(Colour.Lighter(c.Glow, .65f), Colour.Lighter(c.Glow, .15f), .4f, .45f);
            draft.Shape.Tube(12, 9, [new(s * .05f, .80f, -.11f), new(s * .36f, 1.06f, -.24f), new(s * .62f, 1.20f, -.30f)], [.02f, .17f, .03f], 1, .06f).Rebind(p => MathF.Abs(p.X) > .42f ? side.WingTip : side.Wing);
            draft.Shape.Tube(12, 8, [new(s * .05f, .76f, -.11f), new(s * .28f, .66f, -.22f), new(s * .44f, .50f, -.25f)], [.02f, .12f, .02f], 1, .06f);
        }
    }
}
