using System.Numerics;
using Art.Meshes;
using static Art.Units.Heroes.Tailor;

namespace Art.Units.Heroes;

internal static partial class Attires
{
    /// <summary>A striped shirt without sleeves, and trousers rolled up above bare feet.</summary>
    private static void Ferryman(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Trousers(draft, sea);
        Trunk(draft, c.Pale, .146f, .172f);
        for (int i = 0; i < 4; i++)
        {
            float y = .635f + .058f * i, wide = .151f + .008f * i;
            Dye(draft.On(Bone.Chest), c.Main).Lathe(new LatheShape(1.04f, .90f, Straight: true), 20, 3, new(wide - .02f, y - .013f), new(wide, y - .011f), new(wide + .003f, y + .011f), new(wide - .02f, y + .013f));
        }
        Belt(draft, straw, false, .158f, .014f);
        Dye(draft.On(Bone.SkirtFront), straw).Tube(7, 5, [new(.05f, .575f, .150f), new(.06f, .48f, .170f), new(.052f, .40f, .175f)], [.016f, .018f, .026f]);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            Arm(draft, side, c.Skin, .068f, .060f, .054f);
            Cuff(draft, side, c.Leather, .058f, 1.3f);
            Hand(draft, side, c.Skin);
            Thigh(draft, side, c.Skin, .070f);
            Dye(draft.On(side.Leg), sea).Lathe(14, 5, new(.080f, .285f), new(.100f, .290f), new(.098f, .33f), new(.088f, .42f), new(.07f, .48f)).Move(new Vector3(s * .098f, 0, 0));
            Dye(draft.Shape, sea * 1.3f).Lathe(14, 3, new(.085f, .282f), new(.106f, .295f), new(.085f, .325f)).Move(new Vector3(s * .099f, 0, 0));
            Foot(draft, side, c.Skin, 0);
        }
    }

    /// <summary>A long tabard over mail, green like the gate she keeps.</summary>
    private static void Tabard(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Hips(draft, c.Dark);
        Trunk(draft, c.Main, .130f, .154f);
        Skirt(draft, c.Metal, null, .345f, .205f, folds: 12, depth: .05f);
        foreach (float middle in (ReadOnlySpan<float>)[0, 180])
        {
            Dye(draft.On(Bone.Hips), c.Main);
            Sheet(draft, middle - 44, middle + 44, [new(.156f, .61f), new(.190f, .46f), new(.228f, .32f), new(.255f, .17f)], 1, -.045f, across: 8).Rebind(Hanging);
            Gild(draft, Bone.Hips);
            Sheet(draft, middle - 45, middle + 45, [new(.248f, .205f), new(.260f, .165f)], 1, -.045f, across: 8, along: 2).Rebind(Lower.Hem);
        }
        Gild(draft, Bone.SkirtFront).Push(new Vector3(0, .36f, .214f), -18, 0, 0).Plate([new(0, .075f), new(.048f, .02f), new(.030f, -.05f), new(0, -.085f), new(-.030f, -.05f), new(-.048f, .02f)], .010f, .008f, .006f).Pop();
        Belt(draft, c.Leather, wide: .160f);
        draft.On(Bone.Chest).Paint(c.Metal, c.Metal * .62f, .6f).Lathe(new LatheShape(1.1f, 1, .05f, 9), 36, 5, new(.10f, .79f), new(.218f, .80f), new(.195f, .87f), new(.10f, .925f)).Rebind(Shouldered);
        foreach (Side side in Side.Both)
        {
            Sleeve(draft, side, c.Dark, .054f, c.Metal);
            Hand(draft, side, c.Leather);
            Leg(draft, side, c.Dark, c.Leather, .15f, c.Main, 1.02f);
        }
    }

    /// <summary>White to the elbows, checked below.</summary>
    private static void Baker(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 blue = Colour.Perceptual(.56f, .10f, 250);
        Hips(draft, blue);
        Trunk(draft, c.Pale, .150f, .164f);
        Dye(draft.On(Bone.Chest), blue).Lathe(new LatheShape(1.1f, 1, .06f, 5), 20, 4, new(.10f, .84f), new(.165f, .86f), new(.155f, .90f), new(.09f, .925f));
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            Arm(draft, side, c.Skin, .060f, .054f, .050f);
            Dye(draft.On(side.Arm), c.Pale).Ball(new(s * .192f, .785f, 0), new Vector3(.088f, .090f, .088f), 14, 9);
            Dye(draft.On(side.Fore), c.Pale).Lathe(14, 3, new(.058f, -.020f), new(.080f, 0), new(.058f, .020f)).Move(GeometryBuilder.Turn(0, 0, s * 20) * Matrix4x4.CreateTranslation(s * .240f, .665f, 0));
            Hand(draft, side, c.Skin);
            Thigh(draft, side, blue, .086f);
            foreach (float y in (ReadOnlySpan<float>)[.17f, .23f]) Dye(draft.On(side.Shin), c.Pale).Lathe(12, 3, new(.058f, y), new(.074f, y + .014f), new(.058f, y + .028f)).Move(new Vector3(s * .108f, 0, 0));
            Foot(draft, side, straw, .1f, 1.08f);
        }
    }

    /// <summary>A short jacket with a stand-up collar, and striped stockings for the roofs.</summary>
    private static void Courier(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Hips(draft, c.Second);
        Trunk(draft, c.Second, .136f, .160f);
        Dye(draft.On(Bone.Chest), c.Pale);
        Sheet(draft, 24, 336, [new(.10f, .875f), new(.165f, .905f), new(.200f, .955f)], across: 12, along: 3);
        Skirt(draft, c.Pale, c.Second, .365f, .215f, 1.05f, 9, .08f);
        Belt(draft, c.Leather, wide: .158f);
        Buttons(draft, .045f, .79f, .72f, .65f);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            Sleeve(draft, side, c.Second, .058f, c.Pale);
            Hand(draft, side, c.Leather);
            Thigh(draft, side, c.Pale, .068f);
            foreach (float y in (ReadOnlySpan<float>)[.19f, .245f]) Dye(draft.On(side.Shin), c.Second).Lathe(12, 3, new(.056f, y), new(.074f, y + .014f), new(.056f, y + .028f)).Move(new Vector3(s * .106f, 0, 0));
            Leg(draft, side, c.Pale, c.Leather, .12f, c.Trim, .9f);
        }
    }

    /// <summary>A jacket that the wind fills, and two ribbons that show where it comes from.</summary>
    private static void KiteFlyer(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Trousers(draft, c.Dark);
        Trunk(draft, c.Main, .146f, .168f);
        Dye(draft.On(Bone.Hips), c.Main).Ball(new(0, .585f, 0), new Vector3(.190f, .060f, .170f), 18, 8);
        Dye(draft.Shape, c.Second).Lathe(new LatheShape(1.05f, .93f), 18, 3, new(.14f, .520f), new(.166f, .535f), new(.14f, .555f));
        Dye(draft.On(Bone.Chest), c.Second).Lathe(new LatheShape(1.1f, 1, .06f, 5), 20, 5, new(.10f, .83f), new(.182f, .86f), new(.170f, .92f), new(.10f, .94f));
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            Dye(draft.On(Bone.Cape1), c.Second).Tube(8, 9, [new(s * .06f, .89f, -.14f), new(s * .16f, .78f, -.26f), new(s * .18f, .58f, -.34f), new(s * .30f, .38f, -.36f)], [.03f, .048f, .058f, .030f], 1.2f, .35f)
                .Rebind(p => p.Y > .70f ? Bone.Cape1 : p.Y > .54f ? Bone.Cape2 : Bone.Cape3);
            Arm(draft, side, c.Main, .078f, .082f, .056f);
            Cuff(draft, side, c.Second, .056f);
            Hand(draft, side, c.Leather);
            Leg(draft, side, c.Dark, c.Leather, .12f, c.Second, 1);
        }
    }
}
