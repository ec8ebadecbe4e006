using System.Numerics;
using Art.Meshes;

namespace Art.Units.Heroes;

internal static class Torso
{
    public static void Sculpt(UnitDraft draft, Outfit outfit)
    {
        draft.On(Bone.Chest);
        switch (outfit)
        {
            case Outfit.Armour: Breastplate(draft); break;
            case Outfit.Robe: Robe(draft); break;
            default: Tunic(draft); break;
        }
    }

    private static void Breastplate(UnitDraft draft)
    {
        (GeometryBuilder shape, UnitColours c) = (draft.Shape, draft.Colours);
        shape.Paint(c.Metal, c.Metal * new Vector3(.62f, .62f, .72f), .75f)
            .Lathe(new LatheShape(1.05f, .86f), 20, 8, new(0, .60f), new(.135f, .605f), new(.165f, .70f), new(.175f, .80f), new(.13f, .875f), new(.07f, .90f));
        shape.Paint(c.Main, c.Main * Cloth.Shade)
            .Lathe(new LatheShape(1.06f, .90f), 20, 4, new(.136f, .60f), new(.155f, .645f), new(.168f, .69f), new(.150f, .70f));
        shape.Paint(c.Trim, c.Trim * .75f, .8f).Plate([new(0, .86f), new(.05f, .80f), new(0, .73f), new(-.05f, .80f)], .012f, .012f).Move(new Vector3(0, 0, .152f));
        shape.Paint(c.Glow, c.Glow * .8f, .5f, .45f).Ball(new(0, .797f, .163f), new Vector3(.022f, .028f, .015f), 8, 6);
    }

    private static void Robe(UnitDraft draft)
    {
        (GeometryBuilder shape, UnitColours c) = (draft.Shape, draft.Colours);
        shape.Paint(c.Main, c.Main * Cloth.Shade)
            .Lathe(new LatheShape(1.02f, .86f), 22, 8, new(0, .58f), new(.145f, .59f), new(.142f, .70f), new(.158f, .80f), new(.12f, .875f), new(.06f, .90f));
        shape.Paint(c.Second, c.Second * new Vector3(.8f, .74f, .85f))
            .Lathe(new LatheShape(1.05f, .95f), 22, 4, new(.185f, .80f), new(.17f, .85f), new(.11f, .905f), new(.07f, .90f));
        shape.Paint(c.Trim, gloss: .7f).Ball(new(0, .83f, .15f), new Vector3(.03f, .03f, .018f), 10, 6);
    }

    private static void Tunic(UnitDraft draft)
    {
        (GeometryBuilder shape, UnitColours c) = (draft.Shape, draft.Colours);
        shape.Paint(c.Pale, c.Pale * new Vector3(.8f, .74f, .82f))
            .Lathe(new LatheShape(1, .86f), 20, 8, new(0, .58f), new(.135f, .59f), new(.135f, .68f), new(.152f, .79f), new(.120f, .868f), new(.072f, .905f), new(.058f, .922f));
        shape.Paint(c.Main, c.Main * Cloth.Shade).Surface(22, 6, false, OpenVest);
        shape.Paint(c.Leather, c.Leather * .7f, .15f)
            .Tube(8, 8, [new(.13f, .86f, .05f), new(.05f, .78f, .14f), new(-.08f, .68f, .13f), new(-.14f, .60f, .04f)], [.02f, .025f, .025f, .02f], 1.3f, .6f);
        if (draft.Spec.Class == UnitClass.Rogue) Scarf(draft, draft.Colours.Second);
        if (draft.Spec.Class == UnitClass.Ranger) Mantle(draft);
    }

    private static Vector3 OpenVest(float around, float up)
    {
        (float sin, float cos) = MathF.SinCos((around * 290 - 55) * Curve.Degree);
        float radius = .150f + .018f * MathF.Sin(up * 2.6f) - .05f * Curve.Smooth(.7f, 1, up);
        return new(cos * radius, float.Lerp(.585f, .865f, up), -sin * radius * .86f);
    }

    /// <param name="wide">Above 1 over a coat and its collar.</param>
    public static void Scarf(UnitDraft draft, Vector3 colour, float wide = 1)
    {
        draft.On(Bone.Chest).Paint(colour, colour * new Vector3(.7f, .62f, .78f))
            .Lathe(new LatheShape(1.1f * wide, wide, .06f, 5), 18, 5, new(.10f, .83f), new(.175f, .86f), new(.165f, .92f), new(.10f, .94f));
        draft.On(Bone.Cape1)
            .Tube(8, 9, [new(-.06f, .89f, -.12f), new(-.12f, .78f, -.24f), new(-.10f, .60f, -.32f), new(-.16f, .44f, -.36f)], [.03f, .05f, .06f, 0], 1.2f, .4f)
            .Rebind(p => p.Y > .70f ? Bone.Cape1 : p.Y > .54f ? Bone.Cape2 : Bone.Cape3);
    }

    private static void Mantle(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        draft.Shape.Paint(c.Second, c.Second * new Vector3(.66f, .6f, .72f))
            .Lathe(new LatheShape(1.1f, 1, .08f, 5), 20, 5, new(.215f, .75f), new(.20f, .84f), new(.13f, .92f), new(.08f, .90f));
        draft.Shape.Paint(c.Trim, gloss: .8f).Ball(new(.02f, .875f, .135f), new Vector3(.03f, .03f, .02f), 10, 6);
    }
}
