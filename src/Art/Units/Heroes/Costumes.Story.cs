/*
 * Builds costumes around one idea each, from a tiered cake to a lit lampshade, by writing solids
 * into the UnitDraft passed in. Trunk and legwear or skirt come first, and loops over both sides
 * add the limbs, where side.Sign mirrors x. Order matters wherever a Sheet or draft.Shape call
 * takes over the bone, colour or frame set before it, and a Push stays in force until its Pop.
 * Functions such as Hanging and BeltAndSkirt.Hem choose a bone from a point, so ornaments can move
 * with the cloth they sit on.
 */
using System.Numerics;
using Art.Meshes;
using static Art.Units.Heroes.Attires;
using static Art.Units.Heroes.Tailor;

namespace Art.Units.Heroes;

internal static partial class Costumes
{
    /// <summary>A cake in three tiers, with icing that runs and a cherry wherever there was room.</summary>
    private static void Pastry(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 pink = Colour.Perceptual(.82f, .11f, 5), sponge = Colour.Perceptual(.83f, .09f, 75), mint = Colour.Perceptual(.86f, .08f, 165);
        Trunk(draft, pink, .146f, .164f);
        (float Low, float High, float Far, Vector3 Colour)[] tiers = [(.14f, .30f, .285f, sponge), (.28f, .44f, .238f, pink), (.42f, .57f, .190f, mint)];
        foreach ((float low, float high, float far, Vector3 colour) in tiers)
        {
            // The tiers overlap by .02 in height, at .28 to .30 and .42 to .44, so no gap opens
            // between them. Each profile starts and ends at radius 0, which closes the tier below
            // and above and leaves a ledge around the next one.
            Dye(draft.On(Bone.Hips), colour).Lathe(new LatheShape(1.05f, 1, Straight: true), 28, 6, new(0, low), new(far, low), new(far + .010f, low + .02f), new(far, high), new(0, high)).Rebind(Hanging);
            // Cream runs over its edge in drops.
            Dye(draft.On(Bone.Hips), cream, .4f);
            // The icing starts on top of the tier, passes its edge by .012 and falls .045 below
            // it. Its 44 strips are four times the 11 waves, so the drops come out alike.
            Sheet(draft, 180, 540, [new(far * .72f, high + .012f), new(far + .012f, high + .005f), new(far + .016f, high - .045f)], 11, .020f, across: 44, along: 5).Rebind(Hanging);
        }
        Row(draft, 10, 0, 360, new(.262f, .325f), 0, [new(-.001f, 0), new(.001f, 0), new(0, -.001f)], BeltAndSkirt.Hem, cherry);
        for (int i = 0; i < 10; i++)
        {
            (float sin, float cos) = MathF.SinCos((i + .5f) * MathF.Tau / 10);
            // With a radius of .027 a cherry reaches down to .298 and sinks a little into the
            // lowest tier, whose top is at .30. If that tier changes, this height has to follow.
            Vector3 at = new(sin * .275f, .325f, cos * .262f);
            draft.On(BeltAndSkirt.Hem(at)).Paint(cherry, cherry * .7f, .8f).Ball(at, .027f, 9, 6);
        }
        // Whipped cream instead of ermine.
        for (int i = 0; i < 11; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 11);
            Vector3 at = new(sin * .185f, .865f, cos * .165f);
            Dye(draft.On(Shouldered(at)), cream, .3f).Lathe(9, 4, new(0, -.05f), new(.056f, -.03f), new(.048f, .015f), new(.018f, .05f), new(0, .062f)).Move(at);
        }
        foreach (float y in (ReadOnlySpan<float>)[.78f, .71f, .64f]) draft.On(Bone.Chest).Paint(cherry, cherry * .7f, .8f).Ball(new(0, y, .152f), .019f, 8, 6);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            Arm(draft, side, cream, .062f, .058f, .054f);
            // The rings step .021 outward and .055 down, about 21 degrees off upright, so a turn
            // of 20 sets them nearly square to the arm. The first two follow the upper bone and
            // the last two the lower, so they part correctly at the elbow.
            for (int i = 0; i < 4; i++)
                Dye(draft.On(i < 2 ? side.Arm : side.Fore), cherry).Lathe(12, 3, new(.050f, -.012f), new(.066f - .002f * i, 0), new(.050f, .012f))
                    .Move(GeometryBuilder.Turn(0, 0, s * 20) * Matrix4x4.CreateTranslation(s * (.204f + .021f * i), .755f - .055f * i, 0));
            Hand(draft, side, cream);
            Foot(draft, side, c.Leather, .3f, 1.05f);
        }
    }

    /// <summary>Whatever lives below a thousand fathoms, and glows there.</summary>
    private static void Abyss(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 deep = Colour.Perceptual(.40f, .09f, 215), teal = Colour.Perceptual(.68f, .12f, 190), coral = Colour.Perceptual(.70f, .17f, 15), lamp = Colour.Perceptual(.90f, .12f, 180);
        Trousers(draft, deep);
        Trunk(draft, deep, .126f, .152f, .4f);
        // Eight petals share 168 degrees, 21 each, so moving the middle row by 10 is about half a
        // petal and the rows interlock like scales.
        for (int i = 0; i < 3; i++) Row(draft, 8, -84 + i % 2 * 10, 84 + i % 2 * 10, new(.150f - .006f * i, .835f - .068f * i), 8, Larger(petal, .42f), _ => Bone.Chest, teal, deep * 1.4f);
        Skirt(draft, coral * new Vector3(.62f, .52f, .78f), null, .27f, .205f, folds: 9, depth: .08f);
        // Arms all around in place of a hem, with pale cups below.
        const int Arms = 11;
        for (int i = 0; i < Arms; i++)
        {
            float angle = (i + .5f) * 360 / Arms;
            (float sin, float cos) = MathF.SinCos(angle * Curve.Degree);
            Vector3 out1 = new(sin, 0, cos * .92f);
            Vector3 up = new(0, 1, 0);
            // Each arm leaves the waist at radius .130, dips to a height of .13 at .350, then
            // rises and curls back in to .415. The six radii of the tube belong to these six
            // points, so add or remove them in pairs.
            Vector3[] path = [out1 * .130f + up * .58f, out1 * .215f + up * .44f, out1 * .270f + up * .26f, out1 * .350f + up * .13f, out1 * .430f + up * .17f, out1 * .415f + up * .25f];
            Dye(draft.On(Bone.Hips), i % 2 == 0 ? coral : coral * new Vector3(.82f, .75f, .95f), .5f).Tube(10, 14, path, [.052f, .056f, .046f, .034f, .022f, .006f]).Rebind(Hanging);
            for (int k = 0; k < 4; k++)
            {
                // Offset and size shrink with k because the arm thins: the first cup lies .040 out
                // from the path, the last .022. The cups take their bone from Hanging, as the arm
                // does, and so move with it.
                Vector3 at = Spline.At(path, .36f + k * .13f) + out1 * (.040f - .006f * k);
                draft.On(Hanging(at)).Paint(cream, cream * .85f, .2f).Ball(at, .015f - .0015f * k, 7, 5);
            }
        }
        Belt(draft, deep * .8f, false, .152f);
        draft.On(Bone.Hips).Paint(lamp, lamp * .8f, .6f, .7f).Ball(new(0, .582f, .156f), new Vector3(.036f, .036f, .024f), 10, 7);
        AwakenedLook.Wings(draft, ofFire: false, teal);
        // A shell as wide as the shoulders.
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            // Five ribs fan out 26 degrees apart. Each ball has its centre .066 along the rib and
            // a half length of .082, so it reaches .016 back past its root and the fan has no hole
            // there.
            for (int i = -2; i <= 2; i++)
                Dye(draft.On(side.Pad), i % 2 == 0 ? cream : teal, .5f).Push(new Vector3(s * .150f, .885f, i * .016f), i * 26, 0, -s * 84).Ball(new(0, .066f, 0), new Vector3(.036f, .082f, .040f), 9, 7).Pop();
            draft.On(side.Pad).Paint(lamp, lamp, .4f, .7f).Ball(new(s * .160f, .895f, .055f), .026f, 9, 6);
            Sleeve(draft, side, deep, .050f, teal);
            Dye(draft.On(side.Fore), teal, .4f).Push(new Vector3(s * .290f, .61f, -.01f), 0, 0, s * 17)
                .Plate([new(0, -.08f), new(s * .12f, .03f), new(s * .085f, .04f), new(s * .11f, .12f), new(0, .08f)], .010f, .008f).Pop();
            Hand(draft, side, teal);
            Leg(draft, side, deep, teal, .6f, coral, 1);
        }
        Dye(draft.On(Bone.Chest), c.Pale, .6f).Lathe(new LatheShape(1.1f, 1, .10f, 12), 36, 4, new(.09f, .865f), new(.158f, .880f), new(.150f, .915f), new(.08f, .925f));
    }

    /// <summary>Red as a letter box, with gold braid, and a cape that is one large envelope.</summary>
    private static void Postmistress(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 red = Colour.Perceptual(.58f, .20f, 26), navy = Colour.Perceptual(.36f, .10f, 262), paper = Colour.Perceptual(.96f, .035f, 88);
        Hips(draft, navy);
        Trunk(draft, red, .134f, .160f);
        Skirt(draft, navy, red, .335f, .225f, 1.05f, 10, .07f);
        Belt(draft, ink, wide: .156f);
        Buttons(draft, .050f, .80f, .735f, .67f);
        // The braid repeats the heights passed to Buttons in the line above, so that both lie
        // level. Change them together.
        foreach (float y in (ReadOnlySpan<float>)[.80f, .735f, .67f]) Gild(draft, Bone.Chest).Box(new(0, y, .148f), new(.046f, .008f, .006f), .004f);
        // The envelope is drawn flat in one tilted frame on the cape. Until the Pop, its parts go
        // through draft.Shape to keep that bone and frame. Box sizes act as half widths, so the
        // paper is .016 deep to each side, and the seams and seal lie just beyond -.016, on the
        // face seen from behind.
        draft.On(Bone.Cape1).Push(new Vector3(0, .60f, -.235f), 10, 0, 0);
        Dye(draft.Shape, paper).Box(default, new(.285f, .255f, .016f), .012f);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            Dye(draft.Shape, paper * .72f).Tube(6, 5, [new(s * .275f, .245f, -.017f), new(s * .14f, .09f, -.021f), new(0, -.035f, -.021f)], [.009f, .010f, .009f]);
            Dye(draft.Shape, paper * .8f).Tube(6, 4, [new(s * .275f, -.245f, -.017f), new(s * .16f, -.10f, -.019f), new(s * .07f, .00f, -.019f)], [.007f, .008f, .007f]);
            // Seven pieces .075 apart and .068 long run from -.259 to .259, just past the paper's
            // height of .255 each way, with a thin gap between the colours.
            for (int i = 0; i < 7; i++) Dye(draft.Shape, i % 2 == 0 ? red : navy).Box(new(s * .285f, -.225f + .075f * i, 0), new(.012f, .034f, .020f), .004f);
        }
        draft.Shape.Paint(red, red * .7f, .6f).Ball(new(0, -.035f, -.022f), new Vector3(.066f, .066f, .024f), 14, 6);
        draft.Shape.Pop();
        Dye(draft.On(Bone.Chest), paper);
        Sheet(draft, 12, 348, [new(.085f, .925f), new(.175f, .875f), new(.228f, .805f)], 2, .030f, across: 18, along: 4).Rebind(Shouldered);
        draft.On(Bone.Chest).Paint(red, red * .7f, .6f).Ball(new(0, .850f, .180f), new Vector3(.034f, .034f, .018f), 11, 6);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            Epaulette(draft, side);
            Sleeve(draft, side, red, .056f, navy);
            Hand(draft, side, paper);
            Leg(draft, side, paper, ink, .7f, c.Trim, 1);
            Gild(draft, side.Shin).Plate([new(0, -.02f), new(s * .085f, .055f), new(s * .060f, .015f), new(s * .085f, -.01f)], .010f, .006f).Move(new Vector3(s * .165f, .19f, -.01f));
        }
    }

    /// <summary>As white as he could get it: the prints of sooty hands came later.</summary>
    private static void Sooted(UnitDraft draft)
    {
        Vector3 soot = Colour.Perceptual(.38f, .012f, 280), rose = Colour.Perceptual(.64f, .20f, 15);
        Trousers(draft, cream);
        Trunk(draft, cream, .130f, .162f);
        Dye(draft.On(Bone.Chest), rose).Plate([new(-.052f, .875f), new(0, .66f), new(.052f, .875f)], .010f, .010f).Move(new Vector3(0, 0, .144f));
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            Dye(draft.On(Bone.Hips), cream);
            // Each coat tail covers 84 degrees, 88 to 172 on one side and 188 to 272 on the other,
            // which leaves a slit of 16 degrees behind and the front open. Cloth above .46 stays
            // with the hips, and the rest takes hem bones so that it can swing.
            Sheet(draft, s > 0 ? 88 : 188, s > 0 ? 172 : 272, [new(.150f, .62f), new(.195f, .46f), new(.275f, .27f), new(.350f, .08f)], 1, -.06f, across: 8)
                .Rebind(p => p.Y > .46f ? Bone.Hips : BeltAndSkirt.Hem(p));
            Dye(draft.On(Bone.Chest), cream * .97f).Tube(8, 8, [new(s * .085f, .905f, .090f), new(s * .072f, .82f, .160f), new(s * .012f, .68f, .158f)], [.024f, .034f, .014f], 1, .5f);
            Pauldron(draft, side, cream, .88f, 1);
            Sleeve(draft, side, cream, .052f, soot);
            Hand(draft, side, soot);
            Leg(draft, side, cream, cream * .96f, .6f, soot, .98f);
        }
        Bow(draft, new(0, .872f, .172f), .060f, rose);
        Flap(draft, cream, null, .47f);
        Belt(draft, rose, false, .156f, .026f);
        Print(draft, Bone.Chest, new(-.098f, .735f, .142f), -24, soot);
        Print(draft, Bone.SkirtFrontR, new(.070f, .425f, .118f), 14, soot);
    }

    /// <summary>
    /// Presses a hand from a flat palm and five fingertips, 31 degrees apart from -62 to 62. The
    /// middle tip starts at .046 - .014 = .032 while the palm ends at .028, so the pads stay
    /// separate as in a real print. One turn serves twice, in full as the roll and at .8 as the
    /// yaw, so its sign should match that of at.X for the print to face away from the body. Paint
    /// is set once and holds for all six balls.
    /// </summary>
    private static void Print(UnitDraft draft, Bone bone, Vector3 at, float turn, Vector3 soot)
    {
        draft.On(bone).Push(at, 0, turn * .8f, turn).Paint(soot, soot);
        draft.Shape.Ball(default, new Vector3(.030f, .028f, .012f), 9, 5);
        for (int i = 0; i < 5; i++)
        {
            (float sin, float cos) = MathF.SinCos((-62 + 31 * i) * Curve.Degree);
            draft.Shape.Ball(new(sin * .046f, cos * .046f, 0), new Vector3(.010f, .014f, .010f), 6, 4);
        }
        draft.Shape.Pop();
    }

    /// <summary>
    /// Makes two loops that widen from .16 to .62 of size on either side of at, then a knot over
    /// their narrow ends. The tilt of 8 degrees is mirrored with the side, so both loops rise. The
    /// knot uses draft.Shape and relies on the chest bone still being chosen and on each loop
    /// having closed its frame, since at is given in the outer one.
    /// </summary>
    private static void Bow(UnitDraft draft, Vector3 at, float size, Vector3 colour)
    {
        foreach (Side side in Side.Both)
            Dye(draft.On(Bone.Chest), colour, .3f).Push(at, 0, 0, side.Sign * 8).Plate([new(0, size * .16f), new(side.Sign * size * 1.2f, size * .62f), new(side.Sign * size * 1.2f, -size * .62f), new(0, -size * .16f)], .016f, .012f, .01f).Pop();
        Dye(draft.Shape, colour * .85f, .3f).Ball(at, new Vector3(size * .28f, size * .32f, .026f), 9, 6);
    }

    /// <summary>Silk the colour of ash that still smoulders along every edge.</summary>
    private static void Embers(UnitDraft draft)
    {
        Vector3 ash = Colour.Perceptual(.74f, .012f, 300), coal = Colour.Perceptual(.34f, .02f, 300), ember = Colour.Perceptual(.72f, .19f, 46), spark = Colour.Perceptual(.88f, .15f, 80);
        draft.Stride = .55f;
        Trunk(draft, ash, .122f, .148f, .3f);
        Vector3 glowing = Colour.Perceptual(.60f, .20f, 34);
        draft.On(Bone.Hips).Paint(ash, glowing, .3f).Lathe(new LatheShape(1.04f, .98f, .07f, 9), 45, 9, new(0, .09f), new(.285f, .08f), new(.275f, .12f), new(.190f, .34f), new(.145f, .56f), new(.13f, .61f)).Rebind(Hanging);
        // Behind her it goes on as a train, and gold runs along it.
        Vector2[] train = [new(.160f, .60f), new(.235f, .40f), new(.350f, .18f), new(.480f, .045f)];
        draft.On(Bone.Hips).Paint(ash * .9f, ember, .3f, .12f);
        // The train covers 144 degrees centred on the back and takes the colour painted just
        // before it.
        Sheet(draft, 108, 252, train, 3, .05f, across: 18).Rebind(Hanging);
        // The angles, outline and depth are those of the sheet above. If they differed, the cord
        // would leave the edge of the train.
        Cord(draft, 108, 252, train, .05f);
        AwakenedLook.Wings(draft, ofFire: true, ember);
        // Flames lick up from the ground.
        for (int row = 0; row < 2; row++)
            for (int i = 0; i < 10; i++)
            {
                // Flames stand 36 degrees apart, so the 18 for row 1 puts it in the gaps of row 0.
                // It also stands .012 further in and is taller, .25 against .155, so it shows
                // behind and above the front row.
                float angle = i * 36 + row * 18;
                (float sin, float cos) = MathF.SinCos(angle * Curve.Degree);
                Vector3 at = new(sin * (.302f - .012f * row), .085f, cos * (.290f - .012f * row));
                float high = row == 0 ? .155f : .25f;
                draft.On(BeltAndSkirt.Hem(at)).Paint(row == 0 ? spark : ember, row == 0 ? ember : cherry, 0, row == 0 ? .75f : .5f).Push(at, -13, angle, 0)
                    .Leaf([new(-.055f, 0), new(.055f, 0), new(.062f, high * .35f), new(.020f, high * .7f), new(.032f, high), new(-.022f, high * .72f), new(-.060f, high * .4f)], .012f).Pop();
            }
        Dye(draft.On(Bone.Hips), coal, .2f).Lathe(new LatheShape(1.05f, .94f), 20, 5, new(.12f, .53f), new(.152f, .54f), new(.154f, .60f), new(.144f, .65f), new(.12f, .655f));
        draft.On(Bone.Hips).Paint(spark, ember, .4f, .5f).Lathe(new LatheShape(1.05f, .94f), 20, 3, new(.150f, .580f), new(.162f, .592f), new(.150f, .604f));
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            // Crossed over the chest.
            draft.On(Bone.Chest).Paint(spark, ember, .3f, .45f).Tube(8, 8, [new(s * .090f, .90f, .06f), new(s * .070f, .83f, .150f), new(-s * .020f, .70f, .152f), new(-s * .090f, .64f, .120f)], [.016f, .020f, .018f, .012f], 1, .6f);
            Bell(draft, side, ash, ember, .185f);
            Hand(draft, side, draft.Colours.Skin);
            Foot(draft, side, coal, .4f, .95f);
        }
    }

    /// <summary>A lamp for children who can't sleep: the shade is the skirt, and it is lit.</summary>
    private static void Lampshade(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 light = Colour.Perceptual(.94f, .10f, 92), warm = Colour.Perceptual(.80f, .15f, 68), dusk = Colour.Perceptual(.48f, .13f, 285);
        Trunk(draft, dusk, .120f, .144f);
        // The 72 strips used below give each of the 18 pleats four. A count that isn't a multiple
        // of 18 would cut them unevenly.
        var pleats = new LatheShape(1.05f, 1, .030f, 18, Straight: true);
        draft.On(Bone.Hips).Paint(light, warm, 0, .55f).Lathe(pleats, 72, 6, new(0, .26f), new(.335f, .235f), new(.300f, .32f), new(.175f, .60f), new(.12f, .62f)).Rebind(Hanging);
        Gild(draft, Bone.Hips).Lathe(new LatheShape(1.05f, 1), 30, 4, new(.320f, .222f), new(.350f, .232f), new(.340f, .262f), new(.315f, .262f)).Rebind(BeltAndSkirt.Hem);
        Gild(draft, Bone.Hips).Lathe(new LatheShape(1.05f, 1), 24, 4, new(.155f, .585f), new(.186f, .595f), new(.178f, .622f), new(.150f, .625f));
        for (int i = 0; i < 14; i++)
        {
            (float sin, float cos) = MathF.SinCos((i + .5f) * MathF.Tau / 14);
            // The knobs end at .195 + .034 = .229, just above the lower edge of the gold ring at
            // .222, so the tassels seem to hang from it. Fourteen is even, so the two colours
            // alternate all the way round.
            Vector3 at = new(sin * .352f, .195f, cos * .336f);
            Dye(draft.On(BeltAndSkirt.Hem(at)), i % 2 == 0 ? dusk : gold, .3f).Lathe(7, 4, new(0, -.050f), new(.020f, -.044f), new(.014f, 0), new(.008f, .03f), new(0, .034f)).Move(at);
        }
        for (int i = 0; i < 7; i++)
        {
            float angle = (i + .5f) * 360 / 7;
            (float sin, float cos) = MathF.SinCos(angle * Curve.Degree);
            // The shade narrows from .300 at height .32 to .175 at .60, which makes .262 here: the
            // figures lie right on the cloth. That slope is about 24 degrees, and their lean of 22
            // nearly follows it.
            Vector3 at = new(sin * .262f, .405f, cos * .250f);
            // Both branches push one frame and leave it open for the single Pop after them. Even
            // places get moons, so with seven figures two moons meet in front, at 25.7 degrees to
            // either side.
            if (i % 2 == 0) Moon(draft.On(BeltAndSkirt.Hem(at)).Push(at, -22, angle, 34), default, .042f, dusk, 0);
            else draft.On(BeltAndSkirt.Hem(at)).Paint(dusk, dusk * .9f).Push(at, -22, angle, 0).Plate(Outline.Star(5, .056f, .026f), .008f, .005f);
            draft.Shape.Pop();
        }
        Dye(draft.On(Bone.Chest), cream).Lathe(new LatheShape(1.1f, 1, .08f, 9), 27, 4, new(.12f, .81f), new(.196f, .825f), new(.168f, .885f), new(.09f, .915f));
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            Arm(draft, side, cream, .056f, .052f, .048f);
            Dye(draft.On(side.Arm), dusk).Ball(new(s * .188f, .800f, 0), new Vector3(.080f, .074f, .080f), 14, 8);
            Hand(draft, side, c.Skin);
            Thigh(draft, side, cream, .062f);
            Foot(draft, side, dusk, .05f, 1.12f);
            Dye(draft.On(side.Foot), cream).Ball(new(s * .11f, .105f, .115f), .030f, 9, 6);
        }
    }
}
