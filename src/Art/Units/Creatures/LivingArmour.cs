using System.Numerics;
using Art.Meshes;
using Art.Units.Heroes;

namespace Art.Units.Creatures;

/// <summary>An empty suit of armour with fire behind the visor.</summary>
internal static class LivingArmour
{
    public static void Sculpt(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        draft.Colours = c = c with { Skin = c.Dark * .5f, Metal = Colour.Perceptual(.46f, .035f, c.Hue), Main = Colour.Perceptual(.40f, .12f, c.Hue) };
        Torso.Sculpt(draft, Outfit.Armour);
        BeltAndSkirt.Sculpt(draft, Outfit.Armour);
        Limbs.Sculpt(draft, Outfit.Armour);
        Cape.Sculpt(draft, Outfit.Armour);
        Helmet(draft);
        ClassLook.Hold(draft, Side.Right, w => w.Sword(2, 1.30f));
        ClassLook.Hold(draft, Side.Left, w => w.Shield(2, 1.2f));
        draft.Body = BodyShape.Broad;
        draft.Height = 1.62f;
        draft.Moves = "sword";
        draft.Crown = (Bone.Head, new(0, 1.46f, 0), .14f);
    }

    private static void Helmet(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 dark = c.Metal * new Vector3(.5f, .5f, .64f);
        draft.On(Bone.Head).Paint(Colour.Lighter(c.Metal, .2f), dark, .8f).Lathe(new LatheShape(1, 1.04f), 26, 10, new(0, .90f), new(.22f, .91f), new(.275f, 1.02f), new(.28f, 1.22f), new(.22f, 1.40f), new(.09f, 1.48f), new(0, 1.49f));
        draft.Shape.Paint(c.Trim, c.Trim * .7f, .85f).Tube(8, 12, [new(0, .95f, .28f), new(0, 1.18f, .315f), new(0, 1.40f, .23f), new(0, 1.52f, 0), new(0, 1.42f, -.22f)], [.022f, .03f, .034f, .034f, .02f]);
        draft.Shape.Paint(new(.05f, .03f, .08f)).Push(new Vector3(0, 1.16f, .265f)).Ball(default, new Vector3(.20f, .045f, .04f), 18, 7).Pop();
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            draft.Shape.Paint(Colour.Lighter(c.Glow, .3f), c.Glow, 0, 1).Push(new Vector3(s * .085f, 1.165f, .298f), 0, s * 14, s * 16).Ball(default, new Vector3(.05f, .024f, .018f), 10, 6).Pop();
            draft.Shape.Horn(new(s * .24f, 1.28f, 0), new(s * .40f, 1.36f, .02f), new(s * .46f, 1.56f, -.04f), .06f);
            for (int i = 0; i < 3; i++) draft.Shape.Paint(new(.05f, .03f, .08f)).Box(new(s * (.06f + i * .05f), 1.01f, .272f - i * .016f), new(.010f, .035f, .012f), .005f);
        }
    }
}
