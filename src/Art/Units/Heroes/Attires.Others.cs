using System.Numerics;
using Art.Meshes;
using static Art.Units.Heroes.Tailor;

namespace Art.Units.Heroes;

internal static partial class Attires
{
    /// <summary>Wide trousers, a short waistcoat and a sash from far away.</summary>
    private static void PuffedTrousers(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 saffron = Colour.Perceptual(.78f, .16f, 72);
        Hips(draft, saffron);
        Trunk(draft, c.Pale, .126f, .146f);
        Dye(draft.On(Bone.Chest), c.Main);
        Sheet(draft, 26, 334, [new(.10f, .895f), new(.170f, .82f), new(.165f, .72f), new(.160f, .665f)]);
        Dye(draft.On(Bone.Hips), c.Main).Lathe(new LatheShape(1.06f, .96f), 20, 5, new(.12f, .53f), new(.160f, .54f), new(.164f, .60f), new(.148f, .655f), new(.12f, .66f));
        Gild(draft, Bone.Hips).Ball(new(0, .60f, .158f), new Vector3(.030f, .030f, .016f), 10, 6);
        Dye(draft.On(Bone.SkirtFrontR), c.Main).Tube(9, 8, [new(.06f, .58f, .15f), new(.085f, .47f, .185f), new(.080f, .36f, .205f), new(.090f, .27f, .200f)], [.026f, .040f, .048f, .052f], 1, .35f);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            Arm(draft, side, c.Pale, .060f, .080f, .050f);
            Gild(draft, side.Fore).Lathe(12, 3, new(.046f, -.020f), new(.062f, 0), new(.046f, .020f)).Move(GeometryBuilder.Turn(0, 0, s * 17) * Matrix4x4.CreateTranslation(s * .274f, .560f, 0));
            Hand(draft, side, c.Skin);
            // As wide as a balloon, gathered at the ankle.
            Dye(draft.Shape, saffron).Tube(16, 10, [new(s * .085f, .50f, 0), new(s * .125f, .40f, 0), new(s * .150f, .26f, 0), new(s * .112f, .12f, 0)], [.085f, .125f, .142f, .055f])
                .Rebind(p => p.Y > .29f ? side.Leg : side.Shin);
            Gild(draft, side.Shin).Lathe(12, 3, new(.050f, .100f), new(.068f, .118f), new(.052f, .135f)).Move(new Vector3(s * .11f, 0, 0));
            Foot(draft, side, c.Main, .2f, .95f);
            Dye(draft.On(side.Foot), c.Main).Tube(8, 6, [new(s * .11f, .055f, .13f), new(s * .11f, .065f, .20f), new(s * .11f, .125f, .215f), new(s * .11f, .145f, .180f)], [.045f, .032f, .022f, .012f]);
        }
    }

    /// <summary>Three frills like waves, and boots for the puddles below.</summary>
    private static void Ruffles(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 deep = c.Main * .82f, foam = Colour.Lighter(c.Main, .35f);
        Hips(draft, c.Pale);
        Trunk(draft, deep, .124f, .146f);
        Skirt(draft, deep, c.Pale, .27f, .320f, 1.12f, 9, .07f);
        Skirt(draft, c.Main, foam, .375f, .292f, 1.16f, 8, .07f);
        Skirt(draft, foam, c.Pale, .475f, .240f, 1.08f, 7, .06f);
        Belt(draft, c.Pale, false, .146f);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            Arm(draft, side, c.Skin, .046f, .044f, .042f);
            Dye(draft.On(side.Arm), foam).Ball(new(s * .190f, .805f, 0), new Vector3(.080f, .066f, .080f), 14, 8);
            Hand(draft, side, c.Skin);
            Leg(draft, side, c.Skin, Colour.Perceptual(.82f, .15f, 90), .8f, c.Pale, 1.18f);
        }
    }

    /// <summary>A knitted shawl with a fringe over the widest of all skirts.</summary>
    private static void Shawl(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 wool = Colour.Perceptual(.62f, .14f, 320);
        Trunk(draft, c.Main, .150f, .165f);
        Skirt(draft, c.Main, c.Pale, .075f, .250f, 1.12f, 8, .05f);
        Dye(draft.On(Bone.Hips), c.Pale);
        Sheet(draft, -38, 38, [new(.160f, .60f), new(.228f, .46f), new(.262f, .30f), new(.274f, .17f)], across: 8).Rebind(p => p.Y > .42f ? Bone.Hips : BeltAndSkirt.Hem(p));
        Dye(draft.On(Bone.Chest), wool);
        Sheet(draft, 14, 346, [new(.10f, .920f), new(.210f, .870f), new(.272f, .75f), new(.290f, .60f)], 2, .065f, across: 20);
        Dye(draft.On(Bone.Chest), Colour.Lighter(wool, .25f));
        Sheet(draft, 14, 346, [new(.272f, .69f), new(.284f, .655f)], 2, .045f, across: 20, along: 2);
        Row(draft, 14, 16, 344, new(.284f, .60f), 4, [new(-.012f, .01f), new(.012f, .01f), new(.009f, -.055f), new(-.009f, -.055f)], Chested, wool);
        Gild(draft, Bone.Chest).Ball(new(0, .835f, .175f), new Vector3(.034f, .034f, .020f), 10, 6);
        foreach (Side side in Side.Both)
        {
            Sleeve(draft, side, c.Main, .060f, c.Pale);
            Hand(draft, side, c.Skin);
            Foot(draft, side, c.Leather, .2f);
        }
    }

    /// <summary>A gown with sleeves down to the knees, open over waistcoat and stockings.</summary>
    private static void Scholar(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 gown = Colour.Perceptual(.40f, .12f, 275);
        Trousers(draft, c.Leather);
        Trunk(draft, c.Main, .134f, .150f);
        foreach (float y in (ReadOnlySpan<float>)[.78f, .71f, .64f]) Gild(draft, Bone.Chest).Ball(new(0, y, .137f), .014f, 7, 5);
        Flap(draft, c.Main, c.Trim);
        Dye(draft.On(Bone.Chest), gown);
        Sheet(draft, 30, 330, [new(.10f, .90f), new(.185f, .83f), new(.185f, .62f), new(.235f, .38f), new(.285f, .12f)], across: 20, along: 9).Rebind(Hanging);
        Gild(draft, Bone.Hips);
        Sheet(draft, 29, 331, [new(.276f, .155f), new(.292f, .115f)], across: 20, along: 2).Rebind(BeltAndSkirt.Hem);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            Gild(draft, Bone.Chest).Tube(7, 7, [new(s * .070f, .905f, .08f), new(s * .085f, .82f, .150f), new(s * .088f, .70f, .158f), new(s * .090f, .60f, .160f)], [.016f, .020f, .020f, .014f], 1, .6f);
            Bell(draft, side, gown, c.Trim, .170f);
            Hand(draft, side, c.Skin);
            Thigh(draft, side, c.Pale, .066f);
            Dye(draft.On(side.Leg), c.Leather).Ball(new(s * .100f, .385f, 0), new Vector3(.092f, .085f, .092f), 14, 8);
            Foot(draft, side, ink, .5f);
            Gild(draft, side.Foot).Box(new(s * .11f, .098f, .105f), new(.030f, .010f, .022f), .008f);
        }
    }

    /// <summary>A white apron over a short blue dress, and a little cape against draughts.</summary>
    private static void Nurse(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 cross = Colour.Perceptual(.63f, .20f, 25), dress = Colour.Perceptual(.70f, .10f, 235);
        Hips(draft, c.Pale);
        Trunk(draft, c.Pale, .126f, .146f);
        Skirt(draft, dress, c.Pale, .245f, .280f, 1.08f, 8, .06f);
        Dye(draft.On(Bone.Hips), c.Pale);
        Sheet(draft, -48, 48, [new(.158f, .60f), new(.232f, .47f), new(.276f, .35f), new(.300f, .275f)], across: 10).Rebind(p => p.Y > .45f ? Bone.Hips : BeltAndSkirt.Hem(p));
        foreach ((float wide, float high) in (ReadOnlySpan<(float, float)>)[(.034f, .012f), (.012f, .034f)])
            Dye(draft.On(Bone.SkirtFront), cross).Push(new Vector3(0, .385f, .268f), -22, 0, 0).Box(default, new(wide, high, .012f), .006f).Pop();
        Belt(draft, dress, false, .148f);
        Dye(draft.On(Bone.Chest), cross);
        Sheet(draft, 8, 352, [new(.09f, .915f), new(.185f, .86f), new(.245f, .76f), new(.262f, .675f)], across: 18).Rebind(p => p.Y > .72f ? Shouldered(p) : Bone.Chest);
        Gild(draft, Bone.Chest).Ball(new(0, .858f, .168f), new Vector3(.028f, .028f, .018f), 9, 6);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            Dye(draft.On(Bone.Hips), c.Pale).Push(new Vector3(s * .065f, .60f, -.170f), 0, 0, s * 24).Ball(default, new Vector3(.072f, .044f, .028f), 12, 7).Pop();
            Sleeve(draft, side, c.Pale, .054f, dress);
            Hand(draft, side, c.Skin);
            Leg(draft, side, c.Pale, c.Pale * .94f, .3f, cross, .95f);
        }
    }

    /// <summary>For the last dance of the evening: short in front, swallow's tails behind, and lace at the neck.</summary>
    private static void Tailcoat(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Trousers(draft, ink);
        Trunk(draft, c.Main, .128f, .160f);
        Dye(draft.On(Bone.Chest), c.Pale).Plate([new(-.066f, .875f), new(0, .64f), new(.066f, .875f)], .010f, .010f).Move(new Vector3(0, 0, .140f));
        Dye(draft.Shape, c.Pale).Lathe(new LatheShape(1.1f, 1, .10f, 9), 27, 4, new(.10f, .85f), new(.160f, .868f), new(.150f, .905f), new(.08f, .925f));
        Dye(draft.Shape, c.Main);
        Sheet(draft, 66, 294, [new(.10f, .90f), new(.175f, .93f), new(.245f, 1.03f)], across: 14, along: 4);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            Dye(draft.On(Bone.Hips), c.Main);
            Sheet(draft, s > 0 ? 95 : 190, s > 0 ? 170 : 265, [new(.145f, .61f), new(.185f, .46f), new(.260f, .28f), new(.335f, .10f)], 1, -.05f, across: 8)
                .Rebind(p => p.Y > .46f ? Bone.Hips : BeltAndSkirt.Hem(p));
            Pauldron(draft, side, c.Main, .86f, 1);
            Sleeve(draft, side, c.Main, .048f, c.Pale);
            Dye(draft.On(side.Fore), c.Pale).Lathe(new LatheShape(1, 1, .12f, 8), 24, 3, new(.088f, -.050f), new(.070f, -.020f), new(.050f, .004f))
                .Move(GeometryBuilder.Turn(0, 0, s * 17) * Matrix4x4.CreateTranslation(s * .276f, .560f, 0));
            Hand(draft, side, c.Pale);
            Thigh(draft, side, ink * 1.15f, .064f);
            Foot(draft, side, ink, .8f, .98f);
            Dye(draft.On(side.Foot), c.Trim, .7f).Ball(new(s * .11f, .105f, .095f), new Vector3(.030f, .016f, .020f), 8, 5);
        }
        Flap(draft, c.Second, null, .475f);
        Belt(draft, ink, wide: .154f);
    }

    /// <summary>One great flower, upside down.</summary>
    private static void Marigold(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 gold = Colour.Perceptual(.80f, .16f, 72), orange = Colour.Perceptual(.70f, .18f, 52), red = c.Main;
        Trunk(draft, c.Pale, .124f, .146f);
        Skirt(draft, red, null, .09f, .245f, 1.1f, 8, .04f);
        Row(draft, 11, 0, 360, new(.222f, .315f), 22, Larger(petal, 1.05f), BeltAndSkirt.Hem, red, orange);
        Row(draft, 10, 16, 376, new(.190f, .435f), 28, petal, BeltAndSkirt.Hem, orange, orange * 1.08f);
        Row(draft, 9, 0, 360, new(.150f, .565f), 38, Larger(petal, .92f), _ => Bone.Hips, gold, gold * 1.06f);
        Belt(draft, c.Leather, wide: .144f);
        Row(draft, 10, 0, 360, new(.120f, .895f), 58, Larger(petal, .62f), Chested, gold, orange);
        foreach (Side side in Side.Both)
        {
            Arm(draft, side, c.Pale, .056f, .062f, .092f);
            Gild(draft, side.Fore).Lathe(14, 3, new(.088f, -.012f), new(.098f, 0), new(.084f, .014f)).Move(GeometryBuilder.Turn(0, 0, side.Sign * 18) * Matrix4x4.CreateTranslation(side.Sign * .276f, .550f, 0));
            Hand(draft, side, c.Skin);
            Foot(draft, side, c.Leather, .2f);
        }
    }

    /// <summary>Tight down to the knees, where it opens into a fin.</summary>
    private static void Mermaid(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 coral = Colour.Perceptual(.74f, .15f, 22), scale = Colour.Perceptual(.66f, .11f, 205);
        draft.Stride = .45f;
        Trunk(draft, coral, .120f, .146f);
        Dye(draft.On(Bone.Hips), scale, .5f)
            .Lathe(new LatheShape(1.08f, .95f), 20, 8, new(0, .19f), new(.176f, .20f), new(.180f, .33f), new(.178f, .46f), new(.140f, .58f), new(.12f, .61f)).Rebind(Hanging);
        for (int i = 0; i < 2; i++)
            Row(draft, 9, i * 20, 360 + i * 20, new(.168f + .008f * i, .565f - .075f * i), 8, Larger(petal, .46f), _ => Bone.Hips, scale * 1.12f, c.Main);
        Row(draft, 9, 0, 360, new(.160f, .275f), 38, Larger(petal, 1.08f), BeltAndSkirt.Hem, c.Main, scale);
        Row(draft, 8, 22, 382, new(.168f, .290f), 54, Larger(petal, .72f), BeltAndSkirt.Hem, coral, coral * 1.1f);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            Arm(draft, side, c.Skin, .046f, .044f, .042f);
            // A shell on each shoulder and a fin on each forearm.
            for (int i = -2; i <= 2; i++)
                Dye(draft.On(side.Pad), i % 2 == 0 ? c.Pale : coral, .4f).Push(new Vector3(s * .165f, .885f, i * .012f), i * 24, 0, -s * 62).Ball(new(0, .075f, 0), new Vector3(.026f, .085f, .026f), 8, 6).Pop();
            Dye(draft.On(side.Fore), c.Main, .3f).Push(new Vector3(s * .285f, .60f, -.01f), 0, 0, s * 17)
                .Plate([new(0, -.07f), new(s * .10f, .02f), new(s * .075f, .035f), new(s * .095f, .10f), new(0, .07f)], .010f, .008f).Pop();
            Hand(draft, side, c.Skin);
            Thigh(draft, side, scale, .060f);
            Foot(draft, side, coral, .3f, .9f);
        }
    }

    /// <summary>Thick as a sail, with a cape of its own and cuffs as wide as buckets.</summary>
    private static void Greatcoat(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 scarf = Colour.Perceptual(.60f, .18f, 28);
        Hips(draft, sea);
        Trunk(draft, sea, .158f, .172f);
        Skirt(draft, sea, null, .20f, .262f, 1.06f, 6, .03f, .60f, .170f);
        draft.Stride = .8f;
        Belt(draft, c.Leather, wide: .178f, high: .026f);
        Buttons(draft, .070f, .70f, .64f);
        foreach (Side side in Side.Both) Gild(draft, Skeleton.SkirtOf(side.Sign, 1)).Ball(new(side.Sign * .075f, .48f, .182f), .015f, 7, 5).Ball(new(side.Sign * .080f, .38f, .212f), .015f, 7, 5);
        Dye(draft.On(Bone.Chest), sea * 1.25f);
        Sheet(draft, 4, 356, [new(.10f, .90f), new(.215f, .86f), new(.275f, .76f), new(.298f, .655f)], across: 20).Rebind(Shouldered);
        Dye(draft.On(Bone.Chest), scarf).Lathe(new LatheShape(1.1f, 1, .06f, 5), 20, 5, new(.10f, .83f), new(.185f, .86f), new(.175f, .92f), new(.10f, .94f));
        Dye(draft.Shape, scarf).Tube(9, 7, [new(.075f, .87f, .17f), new(.095f, .79f, .270f), new(.10f, .70f, .300f), new(.095f, .62f, .305f)], [.038f, .043f, .045f, .045f], 1, .35f);
        foreach (Side side in Side.Both)
        {
            Arm(draft, side, sea, .070f, .070f, .066f);
            Cuff(draft, side, sea * 1.25f, .082f, 1.5f);
            Hand(draft, side, c.Leather);
            Leg(draft, side, c.Dark, ink, .4f, c.Leather, 1.2f);
        }
    }

    /// <summary>Thick fur around neck, hips and calves, and nothing around the arms.</summary>
    private static void Furs(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 hide = Colour.Perceptual(.58f, .08f, 58), fur = Colour.Perceptual(.86f, .05f, 75), tuft = Colour.Perceptual(.70f, .08f, 62);
        Hips(draft, hide);
        Trunk(draft, c.Main, .122f, .144f);
        Row(draft, 9, 0, 360, new(.142f, .575f), 34, Larger(feather, 1.15f), BeltAndSkirt.Hem, hide, tuft);
        Row(draft, 9, 20, 380, new(.140f, .60f), 52, Larger(feather, .8f), BeltAndSkirt.Hem, fur, tuft);
        Belt(draft, c.Leather, wide: .144f);
        Dye(draft.On(Bone.Chest), tuft).Lathe(new LatheShape(1.15f, 1.02f, .10f, 9), 36, 5, new(.12f, .79f), new(.250f, .825f), new(.235f, .895f), new(.11f, .93f)).Rebind(Shouldered);
        Row(draft, 11, 0, 360, new(.150f, .905f), 66, Larger(feather, .85f), Shouldered, fur, tuft);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            Arm(draft, side, c.Skin, .048f, .046f, .044f);
            Cuff(draft, side, c.Leather, .056f, 1.6f);
            Hand(draft, side, c.Skin);
            Thigh(draft, side, hide * .8f, .066f);
            Dye(draft.On(side.Shin), fur).Lathe(new LatheShape(1, 1, .10f, 7), 28, 5, new(.122f, .085f), new(.118f, .14f), new(.105f, .22f), new(.06f, .265f)).Move(new Vector3(s * .11f, 0, 0));
            Foot(draft, side, hide, .1f);
        }
    }

    /// <summary>The roof of his church as a coat.</summary>
    private static void Shingles(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 slate = Colour.Perceptual(.48f, .07f, 255), copper = Colour.Perceptual(.66f, .09f, 185);
        Vector2[] shingle = [new(-.056f, .01f), new(.056f, .01f), new(.060f, -.095f), new(0, -.125f), new(-.060f, -.095f)];
        Hips(draft, c.Leather);
        Trunk(draft, c.Main, .126f, .146f);
        Skirt(draft, c.Main, c.Trim, .30f, .228f, 1.04f, 6, .04f);
        Belt(draft, c.Leather, wide: .148f);
        Dye(draft.On(Bone.Chest), slate * .7f).Lathe(new LatheShape(1.08f, 1), 20, 5, new(.27f, .665f), new(.300f, .655f), new(.215f, .79f), new(.11f, .925f)).Rebind(Shouldered);
        for (int i = 0; i < 3; i++)
            Row(draft, 14 - 3 * i, 13 * i, 360 + 13 * i, new(.272f - .068f * i, .745f + .082f * i), 34, shingle, Shouldered, slate, slate * 1.15f, copper);
        foreach (Side side in Side.Both)
        {
            Sleeve(draft, side, c.Second, .050f, c.Leather);
            Hand(draft, side, c.Leather);
            Leg(draft, side, c.Dark, c.Leather, .12f, copper, .95f);
        }
    }

    /// <summary>White down around the neck, and a narrow dress that trails behind.</summary>
    private static void Moth(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 down = Colour.Perceptual(.95f, .02f, 85), dusk = Colour.Lighter(c.Main, .12f);
        draft.Stride = .45f;
        Trunk(draft, c.Main, .118f, .140f);
        Skirt(draft, c.Main, null, .10f, .205f, .94f, 6, .06f);
        Row(draft, 8, 0, 360, new(.160f, .43f), 20, Larger(petal, .95f), BeltAndSkirt.Hem, dusk, c.Second);
        Dye(draft.On(Bone.Hips), down).Lathe(new LatheShape(1.05f, .96f, .07f, 9), 36, 4, new(.16f, .075f), new(.226f, .09f), new(.218f, .135f), new(.17f, .15f)).Rebind(BeltAndSkirt.Hem);
        Belt(draft, c.Trim, false, .136f, .012f);
        Dye(draft.On(Bone.Chest), down).Lathe(new LatheShape(1.12f, 1.02f, .09f, 9), 36, 6, new(.10f, .79f), new(.215f, .82f), new(.232f, .87f), new(.17f, .92f), new(.09f, .93f));
        foreach (Side side in Side.Both)
        {
            Bell(draft, side, dusk, down, .130f);
            Hand(draft, side, c.Skin);
            Foot(draft, side, c.Second, .2f, .9f);
        }
    }
}
