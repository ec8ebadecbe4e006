using System.Numerics;
using Art.Meshes;
using static Art.Units.Heroes.Tailor;

namespace Art.Units.Heroes;

internal static partial class Attires
{
    /// <summary>A quilted coat under the half of a breastplate that he could afford, and a scarf as bright as his flame.</summary>
    private static void Lamplighter(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 flame = Colour.Perceptual(.80f, .15f, 76);
        Hips(draft, c.Dark);
        Trunk(draft, c.Main, .138f, .156f);
        draft.On(Bone.Chest).Paint(c.Metal, c.Metal * new Vector3(.62f, .62f, .72f), .75f)
            .Lathe(new LatheShape(1.04f, .90f), 20, 6, new(.13f, .668f), new(.156f, .672f), new(.172f, .75f), new(.170f, .81f), new(.125f, .875f), new(.07f, .90f));
        Gild(draft, Bone.Chest).Lathe(new LatheShape(1.05f, .91f), 20, 3, new(.150f, .660f), new(.164f, .668f), new(.158f, .690f));
        Gild(draft, Bone.Chest).Plate([new(0, .062f), new(.034f, .005f), new(.022f, -.036f), new(0, -.046f), new(-.022f, -.036f), new(-.034f, .005f), new(-.012f, .022f)], .010f, .010f).Move(new Vector3(0, .755f, .152f));
        Dye(draft.On(Bone.Hips), c.Main);
        Sheet(draft, 16, 344, [new(.150f, .598f), new(.176f, .49f), new(.222f, .35f), new(.255f, .25f)], across: 18).Rebind(Hanging);
        Gild(draft, Bone.Hips);
        Sheet(draft, 15, 345, [new(.246f, .282f), new(.262f, .245f)], across: 18, along: 2).Rebind(BeltAndSkirt.Hem);
        // A belt holds the coat together.
        Belt(draft, c.Leather, wide: .176f);
        Dye(draft.On(Bone.Chest), flame).Lathe(new LatheShape(1.1f, 1, .06f, 5), 20, 5, new(.10f, .83f), new(.186f, .86f), new(.176f, .92f), new(.10f, .94f));
        foreach (float aside in (ReadOnlySpan<float>)[-.05f, .09f])
            Dye(draft.On(Bone.Cape1), flame).Tube(8, 8, [new(aside, .89f, -.13f), new(aside * 1.5f, .76f, -.25f), new(aside * 2, .58f, -.32f), new(aside * 2.6f, .44f, -.35f)], [.035f, .055f, .062f, .045f], 1.2f, .35f)
                .Rebind(p => p.Y > .70f ? Bone.Cape1 : p.Y > .54f ? Bone.Cape2 : Bone.Cape3);
        foreach (Side side in Side.Both)
        {
            if (side.Sign < 0) Pauldron(draft, side, c.Metal, 1.02f);
            Sleeve(draft, side, side.Sign < 0 ? c.Dark : c.Main, .056f, c.Leather);
            Hand(draft, side, c.Leather);
            Leg(draft, side, c.Dark, c.Metal, .7f, c.Trim, 1.05f);
        }
    }

    /// <summary>A watchman's coat with two long tails and a raven's plumage on the shoulders.</summary>
    private static void FeatherCoat(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Trousers(draft, c.Dark);
        Trunk(draft, c.Main, .126f, .150f);
        Dye(draft.Shape, c.Main);
        Sheet(draft, 32, 328, [new(.148f, .61f), new(.174f, .50f), new(.230f, .32f), new(.285f, .17f)], 2, .055f, across: 18).Rebind(Hanging);
        Flap(draft, c.Main, c.Trim);
        Belt(draft, ink, wide: .154f);
        Buttons(draft, .045f, .79f, .72f, .65f);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            Row(draft, 6, s * 8, s * 172, new(.205f, .865f), 42, Larger(feather, 1.25f), _ => side.Pad, ink, ink * 1.6f);
            Row(draft, 5, s * 15, s * 165, new(.150f, .895f), 58, feather, _ => side.Pad, ink * 1.7f, ink);
            Sleeve(draft, side, c.Main, .050f, ink);
            Hand(draft, side, ink);
            Leg(draft, side, c.Dark, ink, .5f, c.Trim, 1);
        }
    }

    /// <summary>Bare arms as thick as hams, and a cloth around the neck.</summary>
    private static void Cook(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 shirt = c.Pale;
        Hips(draft, c.Dark);
        Trunk(draft, shirt, .158f, .182f);
        Dye(draft.On(Bone.Chest), c.Main)
            .Lathe(new LatheShape(1.1f, 1.05f, .06f, 5), 20, 5, new(.10f, .83f), new(.178f, .850f), new(.165f, .905f), new(.10f, .93f));
        draft.Shape.Plate([new(-.10f, .03f), new(.10f, .03f), new(0, -.09f)], .014f, .012f).Move(GeometryBuilder.Turn(-14, 0, 0) * Matrix4x4.CreateTranslation(0, .845f, .185f));
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            Arm(draft, side, c.Skin, .076f, .066f, .060f);
            Dye(draft.On(side.Arm), shirt).Ball(new(s * .180f, .815f, 0), new Vector3(.088f, .070f, .088f), 14, 8);
            Dye(draft.Shape, shirt * .93f).Lathe(14, 3, new(.070f, -.022f), new(.092f, -.012f), new(.080f, .016f))
                .Move(GeometryBuilder.Turn(0, 0, s * 32) * Matrix4x4.CreateTranslation(s * .212f, .752f, 0));
            Cuff(draft, side, c.Leather, .066f, 1.5f);
            Hand(draft, side, c.Leather);
            Leg(draft, side, c.Dark, c.Leather, .15f, c.Main, 1.12f);
        }
    }

    /// <summary>Blue and gold over dark breeches, a red sash, and a coat whose tails fly behind.</summary>
    private static void Admiral(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 navy = Colour.Perceptual(.36f, .085f, 264), crimson = Colour.Perceptual(.54f, .19f, 22);
        Trousers(draft, navy);
        Trunk(draft, c.Main, .132f, .160f);
        Dye(draft.On(Bone.Chest), c.Pale).Plate([new(-.072f, .875f), new(-.040f, .60f), new(.040f, .60f), new(.072f, .875f)], .010f, .010f).Move(new Vector3(0, 0, .137f));
        // A neckcloth in rows of pleats, each over the next.
        bool isFine = draft.Shape.IsFine;
        for (int i = isFine ? 0 : 1; i < (isFine ? 3 : 2); i++)
            draft.Shape.Paint(c.Pale, c.Pale * new Vector3(.80f, .78f, .92f)).Push(new Vector3(0, .775f + .040f * i, .142f + .009f * i), -12, 0, 0)
                .Lathe(new LatheShape(1, .62f, .17f, 8), isFine ? 48 : 16, 4, new(.056f - .007f * i, -.052f), new(.047f - .006f * i, -.026f), new(.026f, .012f), new(0, .022f)).Pop();
        draft.Shape.Paint(c.Main, c.Main * .7f, .7f).Ball(new(0, .872f, .180f), new Vector3(.022f, .022f, .014f), 10, 6);
        Dye(draft.On(Bone.Hips), c.Main);
        Vector2[] tails = [new(.152f, .61f), new(.172f, .50f), new(.222f, .34f), new(.268f, .205f)];
        Sheet(draft, 30, 330, tails, 1, .055f, across: 20).Rebind(Hanging);
        Cord(draft, 30, 330, tails, .055f);
        Sash(draft, crimson);
        Buttons(draft, .098f, .735f, .675f);
        foreach (Side side in Side.Both)
        {
            Epaulette(draft, side);
            if (isFine) Lapel(draft, side);
            Sleeve(draft, side, c.Main, .054f, c.Pale);
            Gild(draft, side.Fore).Lathe(14, 3, new(.060f, -.008f), new(.073f, 0), new(.060f, .010f))
                .Move(GeometryBuilder.Turn(0, 0, side.Sign * 17) * Matrix4x4.CreateTranslation(side.Sign * .262f, .610f, 0));
            Hand(draft, side, c.Pale);
            Leg(draft, side, navy, ink, .7f, c.Trim, 1.05f);
        }
    }

    /// <summary>Wound around the hips in folds and tied on the left, where its ends hang down.</summary>
    private static void Sash(UnitDraft draft, Vector3 silk)
    {
        // With few corners it would sink into the coat between them.
        float girth = draft.Shape.IsFine ? .165f : .178f;
        for (int i = 0; i < 2; i++)
            Dye(draft.On(Bone.Hips), silk * (1 - .12f * i), .25f).Push(new Vector3(0, .575f - .042f * i, 0), 0, 0, 3)
                .Lathe(new LatheShape(1.05f, .93f), 20, 4, new(.135f, -.030f), new(girth, -.018f), new(girth, .018f), new(.135f, .030f)).Pop();
        Dye(draft.Shape, silk, .25f).Ball(new(-.085f, .553f, .140f), new Vector3(.040f, .036f, .030f), 10, 7);
        foreach ((float aside, float low) in (ReadOnlySpan<(float, float)>)[(-.055f, .335f), (-.112f, .375f)])
        {
            Vector3[] end = [new(-.085f, .555f, .152f), new(float.Lerp(-.085f, aside, .7f), .49f, .176f), new(aside, low + .03f, .190f), new(aside, low, .192f)];
            Dye(draft.On(Bone.SkirtFrontL), silk, .25f).Tube(9, 7, end, [.022f, .036f, .044f, .044f], 1, .30f);
            Gild(draft, Bone.SkirtFrontL).Box(new(aside, low, .192f), new(.040f, .016f, .015f), .006f);
        }
    }

    /// <summary>Folded back from the opening of a coat, with piping down to the belt.</summary>
    private static void Lapel(UnitDraft draft, Side side)
    {
        float s = side.Sign;
        Dye(draft.On(Bone.Chest), draft.Colours.Main * .55f, .1f);
        Sheet(draft, s * 17, s * 47, [new(.118f, .884f), new(.158f, .835f), new(.172f, .775f)], 1, -.022f, across: 10, along: 4);
        Gild(draft, Bone.Chest).Tube(7, 14, [new(s * .062f, .885f, .112f), new(s * .070f, .80f, .150f), new(s * .058f, .70f, .140f), new(s * .044f, .60f, .134f)], [.009f, .009f, .009f, .009f]);
    }

    /// <summary>Grown rather than sewn: leaves down to the ground over a robe of bark.</summary>
    private static void LeafMantle(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 bark = Colour.Perceptual(.44f, .06f, 55), leaf = Colour.Perceptual(.62f, .15f, 135), young = Colour.Perceptual(.74f, .15f, 122);
        Hips(draft, bark);
        Trunk(draft, bark, .150f, .165f);
        Skirt(draft, bark, null, .20f, .225f, folds: 9, depth: .08f);
        Row(draft, 9, 0, 360, new(.165f, .56f), 24, Larger(petal, 1.25f), BeltAndSkirt.Hem, leaf * .8f, c.Main);
        Row(draft, 9, 20, 380, new(.150f, .60f), 32, petal, BeltAndSkirt.Hem, leaf, young);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            Row(draft, 5, s * 12, s * 168, new(.200f, .860f), 34, Larger(petal, 1.15f), _ => side.Pad, leaf * .85f, c.Main);
            Row(draft, 4, s * 20, s * 160, new(.140f, .900f), 52, petal, _ => side.Pad, young, leaf);
            Arm(draft, side, bark * 1.1f, .064f, .058f, .062f);
            Cuff(draft, side, leaf, .064f);
            Hand(draft, side, bark * 1.2f);
            Thigh(draft, side, bark * .85f, .080f);
            Foot(draft, side, bark, .1f, 1.25f);
        }
    }

    /// <summary>Cut from the hedge: a skirt of large leaves over puffed breeches.</summary>
    private static void Petals(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 leaf = Colour.Perceptual(.68f, .16f, 130);
        Hips(draft, c.Second);
        Trunk(draft, c.Main, .122f, .146f);
        Row(draft, 7, 0, 360, new(.140f, .585f), 46, Larger(petal, 1.12f), BeltAndSkirt.Hem, c.Main, leaf);
        Row(draft, 7, 26, 386, new(.135f, .600f), 62, Larger(petal, .8f), BeltAndSkirt.Hem, leaf, leaf * 1.15f);
        Belt(draft, c.Leather, wide: .142f);
        Row(draft, 8, 0, 360, new(.105f, .900f), 66, Larger(petal, .62f), Chested, leaf, c.Main);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            Arm(draft, side, c.Skin, .046f, .044f, .042f);
            Cuff(draft, side, leaf, .054f, 1.3f);
            Hand(draft, side, c.Leather);
            Dye(draft.On(side.Leg), c.Second).Ball(new(s * .098f, .400f, 0), new Vector3(.098f, .080f, .098f), 14, 8);
            Leg(draft, side, c.Pale, c.Leather, .12f, leaf, .95f);
        }
    }

    /// <summary>A bright cuirass over a pleated kilt, bare arms, and half a cloak on one shoulder.</summary>
    private static void SunKilt(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 dawn = Colour.Perceptual(.70f, .17f, 42);
        Hips(draft, c.Pale);
        Trunk(draft, c.Trim, .134f, .168f, .8f);
        Gild(draft, Bone.Chest).Ball(new(0, .775f, .142f), new Vector3(.046f, .046f, .020f), 12, 6);
        for (int i = 0; i < 8; i++)
            draft.Shape.Push(new Vector3(0, .775f, .148f), 0, 0, i * 45).Plate([new(-.014f, .044f), new(0, .088f), new(.014f, .044f)], .008f, .005f).Pop();
        Skirt(draft, c.Pale, c.Trim, .335f, .238f, folds: 12, depth: .05f);
        Row(draft, 9, 0, 360, new(.165f, .575f), 22, strap, BeltAndSkirt.Hem, dawn, c.Trim);
        Belt(draft, c.Leather, wide: .158f);
        // From the left shoulder across the back to the right knee.
        Dye(draft.Shape, dawn);
        Sheet(draft, 175, 320, [new(.12f, .89f), new(.225f, .82f), new(.285f, .56f), new(.350f, .24f)], 2, .03f, .05f, 14, 9)
            .Rebind(p => p.Y > .78f ? Bone.Chest : p.Y > .66f ? Bone.Cape1 : p.Y > .46f ? Bone.Cape2 : Bone.Cape3);
        Gild(draft, Bone.Chest).Ball(new(-.135f, .868f, .085f), new Vector3(.036f, .036f, .022f), 10, 6);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            Arm(draft, side, c.Skin, .054f, .050f, .046f);
            Gild(draft, side.Fore).Lathe(12, 4, new(.048f, -.055f), new(.058f, -.050f), new(.070f, .035f), new(.055f, .045f))
                .Move(GeometryBuilder.Turn(0, 0, s * 17) * Matrix4x4.CreateTranslation(s * .262f, .60f, 0));
            if (s > 0) Pauldron(draft, side, c.Trim, 1.05f, 1);
            Hand(draft, side, c.Skin);
            Thigh(draft, side, c.Skin, .068f);
            Gild(draft, side.Shin).Lathe(12, 4, new(.062f, .10f), new(.070f, .17f), new(.080f, .245f), new(.060f, .262f)).Move(new Vector3(s * .11f, 0, 0));
            Foot(draft, side, c.Leather, .12f);
        }
    }

    /// <summary>A cloak that has forgotten where it ends, and bandages below.</summary>
    private static void TornCloak(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 night = c.Main * .72f, bandage = Colour.Perceptual(.74f, .03f, 300);
        Trousers(draft, ink);
        Trunk(draft, ink, .128f, .150f);
        for (int i = 0; i < 3; i++)
            Dye(draft.On(Bone.Chest), bandage).Lathe(new LatheShape(1.05f, .92f, Straight: true), 18, 3, new(.12f, .620f + .055f * i), new(.142f + .005f * i, .625f + .055f * i), new(.144f + .005f * i, .650f + .055f * i), new(.12f, .655f + .055f * i));
        Dye(draft.On(Bone.Chest), night);
        Sheet(draft, 42, 318, [new(.13f, .89f), new(.205f, .83f), new(.245f, .60f), new(.300f, .35f), new(.365f, .13f)], 6, .075f, .03f, 30, 10)
            .Rebind(p => p.Y > .70f ? Bone.Chest : p.Y > .56f ? Bone.Cape1 : p.Y > .34f ? Bone.Cape2 : Bone.Cape3);
        Dye(draft.On(Bone.Chest), c.Main).Lathe(new LatheShape(1.12f, 1.05f, .05f, 5), 20, 5, new(.12f, .80f), new(.205f, .825f), new(.185f, .895f), new(.10f, .935f));
        Flap(draft, ink * 1.25f, null, .42f);
        Belt(draft, bandage, false, .154f);
        foreach (Side side in Side.Both)
        {
            Arm(draft, side, ink, .048f, .046f, .044f);
            foreach (float up in (ReadOnlySpan<float>)[0, .045f])
                Dye(draft.On(side.Fore), bandage).Lathe(12, 3, new(.046f, -.016f), new(.055f, 0), new(.046f, .016f))
                    .Move(GeometryBuilder.Turn(0, 0, side.Sign * 26) * Matrix4x4.CreateTranslation(side.Sign * (.272f - up * .3f), .575f + up, 0));
            Hand(draft, side, ink);
            Leg(draft, side, ink, ink * 1.3f, .1f, bandage, .88f);
        }
    }

    /// <summary>Scales that a friend has shed, with a row of his spines on the shoulder.</summary>
    private static void DragonMail(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 horn = Colour.Perceptual(.90f, .05f, 85), ember = Colour.Perceptual(.70f, .17f, 55);
        Hips(draft, c.Dark);
        Trunk(draft, c.Main * .8f, .128f, .158f, .3f);
        for (int i = 0; i < 3; i++)
            Row(draft, 7 - i % 2, -72, 72, new(.155f - .004f * MathF.Abs(i - 1), .835f - .07f * i), 8, Larger(petal, .42f), Chested, c.Main, c.Main * 1.18f);
        Belt(draft, c.Leather, wide: .146f);
        // Two long flames behind and short scales in front.
        Row(draft, 4, -62, 62, new(.150f, .555f), 16, Larger(petal, .82f), BeltAndSkirt.Hem, c.Main, ember);
        Dye(draft.Shape, c.Main);
        Sheet(draft, 62, 298, [new(.146f, .59f), new(.185f, .46f), new(.265f, .28f), new(.330f, .16f)], 3, .085f, across: 24).Rebind(Hanging);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            Sleeve(draft, side, c.Dark, .052f, c.Main);
            Hand(draft, side, c.Leather);
            Leg(draft, side, c.Dark, c.Main * .8f, .5f, ember, 1.05f);
            draft.On(side.Shin).Paint(horn, horn * .7f, .4f).Tube(7, 4, [new(s * .11f, .215f, .075f), new(s * .11f, .265f, .105f), new(s * .11f, .325f, .095f)], [.030f, .022f, 0]);
            if (s < 0) continue; // the dragon sits there
            Pauldron(draft, side, c.Main, 1.3f, 3);
            foreach ((float x, float y, float far) in (ReadOnlySpan<(float, float, float)>)[(.185f, .950f, .115f), (.265f, .915f, .125f), (.320f, .835f, .100f)])
                draft.On(side.Pad).Paint(horn, horn * .65f, .4f).Tube(7, 5, [new(x, y, 0), new(x + far * .42f, y + far * .55f, -.01f), new(x + far * .62f, y + far * 1.15f, -.035f)], [.036f, .024f, 0]);
        }
    }

    internal static Vector2[] Larger(Vector2[] outline, float by) => Array.ConvertAll(outline, p => p * by);
}
