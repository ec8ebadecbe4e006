/*
 * Builds the clothes and limbs of one figure per method, adding coloured meshes to the UnitDraft
 * it is given. Body-wide garments generally come first, then a loop over Side.Both adds arms,
 * hands, legs and feet, with x multiplied by side.Sign to mirror whatever is placed by hand. The
 * draft carries state between calls: On picks the bone and Dye, Paint or Gild the colour for the
 * shapes that follow, so a call that sets them must stay directly before the shape it serves.
 * Profiles are pairs of radius and height, and angles around the body are degrees with 0 at the
 * front.
 */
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
        // Four stripes climb the shirt in steps of .058, at heights .635, .693, .751 and .809,
        // while the radius grows from .151 to .175 to keep up with the widening chest. Each is
        // .026 high, so .032 of pale shirt shows between them.
        for (int i = 0; i < 4; i++)
        {
            float y = .635f + .058f * i, wide = .151f + .008f * i;
            // The first and last points lie .02 further in than the stripe's face, which sinks its
            // edges into the shirt instead of leaving an open rim.
            Dye(draft.On(Bone.Chest), c.Main).Lathe(new LatheShape(1.04f, .90f, Straight: true), 20, 3, new(wide - .02f, y - .013f), new(wide, y - .011f), new(wide + .003f, y + .011f), new(wide - .02f, y + .013f));
        }
        Belt(draft, straw, false, .158f, .014f);
        // The loose end of the belt is tied to a skirt bone, not to the hips, and thickens from
        // .016 to .026 towards its lower tip.
        Dye(draft.On(Bone.SkirtFrontR), straw).Tube(7, 5, [new(.05f, .575f, .150f), new(.06f, .48f, .170f), new(.052f, .40f, .175f)], [.016f, .018f, .026f]);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            Arm(draft, side, c.Skin, .068f, .060f, .054f);
            Cuff(draft, side, c.Leather, .058f, 1.3f);
            Hand(draft, side, c.Skin);
            Thigh(draft, side, c.Skin, .070f);
            // A lathe turns its profile around the model's centre line, so the trouser leg is
            // shaped there and then moved out to the leg by s * .098.
            Dye(draft.On(side.Leg), sea).Lathe(14, 5, new(.080f, .285f), new(.100f, .290f), new(.098f, .33f), new(.088f, .42f), new(.07f, .48f)).Move(new Vector3(s * .098f, 0, 0));
            // The rolled edge takes draft.Shape without a new On, so it stays on the leg bone
            // chosen just above. At radius .106 it stands outside the .100 of the cloth it wraps.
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
        // One panel for the front and one for the back. Each spans 44 degrees either way, which
        // leaves 180 - 88 = 92 degrees open at each side, where the mail skirt shows.
        foreach (float middle in (ReadOnlySpan<float>)[0, 180])
        {
            Dye(draft.On(Bone.Hips), c.Main);
            // Rebind replaces the hip bone with one chosen point by point, so the long panel can
            // bend as it hangs. The gilded hem below needs its own Rebind for the same reason.
            Sheet(draft, middle - 44, middle + 44, [new(.156f, .61f), new(.190f, .46f), new(.228f, .32f), new(.255f, .17f)], 1, -.045f, across: 8).Rebind(Hanging);
            Gild(draft, Bone.Hips);
            // The hem is one degree wider on each side and ends at .165, just below the cloth's
            // .17, so that it covers the raw edge.
            Sheet(draft, middle - 45, middle + 45, [new(.248f, .205f), new(.260f, .165f)], 1, -.045f, across: 8, along: 2).Rebind(BeltAndSkirt.Hem);
        }
        // The badge is outlined around its own origin. Push carries it to the front of the tabard
        // and tilts it with the cloth, and Pop has to follow, or the belt and later shapes would
        // be displaced too.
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
            // The ball reaches from .697 to .875 in height and swallows the top of the bare arm,
            // so it must stay larger than the arm to read as a sleeve.
            Dye(draft.On(side.Arm), c.Pale).Ball(new(s * .192f, .785f, 0), new Vector3(.088f, .090f, .088f), 14, 9);
            // The roll is modelled flat around the origin, tilted, then carried to the elbow. With
            // System.Numerics the left matrix acts first. Swapping the two would swing the roll
            // around the figure's centre instead of tilting it in place.
            Dye(draft.On(side.Fore), c.Pale).Lathe(14, 3, new(.058f, -.020f), new(.080f, 0), new(.058f, .020f)).Move(GeometryBuilder.Turn(0, 0, s * 20) * Matrix4x4.CreateTranslation(s * .240f, .665f, 0));
            Hand(draft, side, c.Skin);
            Thigh(draft, side, blue, .086f);
            // Two rings around the shin, from .17 to .198 and from .23 to .258. Their middle
            // bulges to .074 while both edges draw in to .058.
            foreach (float y in (ReadOnlySpan<float>)[.17f, .23f]) Dye(draft.On(side.Shin), c.Pale).Lathe(12, 3, new(.058f, y), new(.074f, y + .014f), new(.058f, y + .028f)).Move(new Vector3(s * .108f, 0, 0));
            Foot(draft, side, straw, .1f, 1.08f);
        }
    }

    /// <summary>A short jacket with a stand-up collar, and striped stockings for the roofs.</summary>
    private static void Courier(UnitDraft draft, Vector3 jacket, Vector3 skirt)
    {
        UnitColours c = draft.Colours;
        Hips(draft, jacket);
        Trunk(draft, jacket, .136f, .160f);
        Dye(draft.On(Bone.Chest), c.Pale);
        // A sheet is used because a lathe would close the ring: running from 7 to 353 degrees
        // leaves a gap of 14 degrees at the throat. It takes its bone and colour from the Dye
        // above.
        Sheet(draft, 7, 353, [new(.10f, .875f), new(.165f, .905f), new(.200f, .955f)], across: 14, along: 3);
        Skirt(draft, skirt, jacket, .365f, .215f, 1.05f, 9, .08f);
        Belt(draft, c.Leather, wide: .158f);
        Buttons(draft, .045f, .79f, .72f, .65f);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            Sleeve(draft, side, jacket, .058f, c.Pale);
            Hand(draft, side, c.Leather);
            foreach (float y in (ReadOnlySpan<float>)[.19f, .245f]) Dye(draft.On(side.Shin), jacket).Lathe(12, 3, new(.056f, y), new(.074f, y + .014f), new(.056f, y + .028f)).Move(new Vector3(s * .106f, 0, 0));
            Leg(draft, side, c.Pale, c.Leather, .12f, c.Trim, .9f);
        }
    }

    /// <summary>A jacket that the wind fills, and two ribbons that show where it comes from.</summary>
    private static void KiteFlyer(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Trousers(draft, c.Dark);
        Trunk(draft, c.Main, .146f, .168f);
        // A flattened ball, only .060 high from its middle but .190 wide, makes the jacket billow
        // over the waist. The band that follows gathers its lower edge and shares its bone through
        // draft.Shape.
        Dye(draft.On(Bone.Hips), c.Main).Ball(new(0, .585f, 0), new Vector3(.190f, .060f, .170f), 18, 8);
        Dye(draft.Shape, c.Second).Lathe(new LatheShape(1.05f, .93f), 18, 3, new(.14f, .520f), new(.166f, .535f), new(.14f, .555f));
        Dye(draft.On(Bone.Chest), c.Second).Lathe(new LatheShape(1.1f, 1, .06f, 5), 20, 5, new(.10f, .83f), new(.182f, .86f), new(.170f, .92f), new(.10f, .94f));
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            // Each ribbon runs outwards and back as it falls from .89 to .38. The rule in Rebind
            // splits it by height among three cape bones: the points at .89 and .78 follow Cape1,
            // .58 follows Cape2 and .38 follows Cape3, so the tail can trail behind the shoulders.
            Dye(draft.On(Bone.Cape1), c.Second).Tube(8, 9, [new(s * .06f, .89f, -.14f), new(s * .16f, .78f, -.26f), new(s * .18f, .58f, -.34f), new(s * .30f, .38f, -.36f)], [.03f, .048f, .058f, .030f], 1.2f, .35f)
                .Rebind(p => p.Y > .70f ? Bone.Cape1 : p.Y > .54f ? Bone.Cape2 : Bone.Cape3);
            Arm(draft, side, c.Main, .078f, .082f, .056f);
            Cuff(draft, side, c.Second, .056f);
            Hand(draft, side, c.Leather);
            Leg(draft, side, c.Dark, c.Leather, .12f, c.Second, 1);
        }
    }

    /// <summary>A bib and braces over a shirt with rolled-up sleeves.</summary>
    private static void Dungarees(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Trousers(draft, c.Main);
        Trunk(draft, c.Pale, .142f, .162f);
        Dye(draft.On(Bone.Chest), c.Main);
        // The bib covers 84 degrees of the front and ends at .775. The braces start at .765, so a
        // change to its top edge has to be carried over to them and to their buttons.
        Sheet(draft, -42, 42, [new(.166f, .775f), new(.166f, .70f), new(.156f, .62f), new(.152f, .57f)], across: 8, along: 4);
        Dye(draft.On(Bone.Chest), c.Leather).Box(new(0, .70f, .160f), new(.040f, .030f, .010f), .008f);
        Belt(draft, c.Main, false, .156f);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            // The path starts on the bib, crosses the shoulder at .905 and runs down the back to
            // .62, closing in from .080 to .050 off the middle on the way.
            Dye(draft.On(Bone.Chest), c.Main).Tube(7, 8, [new(s * .080f, .765f, .145f), new(s * .098f, .86f, .120f), new(s * .095f, .905f, 0), new(s * .070f, .82f, -.135f), new(s * .050f, .62f, -.135f)], [.018f, .020f, .020f, .020f, .018f], 1, .45f);
            Gild(draft, Bone.Chest).Ball(new(s * .080f, .760f, .152f), .016f, 7, 5);
            Arm(draft, side, c.Skin, .056f, .052f, .048f);
            Dye(draft.On(side.Arm), c.Pale).Ball(new(s * .188f, .795f, 0), new Vector3(.078f, .082f, .078f), 13, 8);
            Hand(draft, side, c.Leather);
            Thigh(draft, side, c.Main, .088f);
            Dye(draft.On(side.Shin), c.Main * 1.15f).Lathe(13, 3, new(.060f, .105f), new(.084f, .120f), new(.064f, .155f)).Move(new Vector3(s * .11f, 0, 0));
            Foot(draft, side, c.Leather, .1f, 1.08f);
        }
    }

    /// <summary>As light as the sky she fishes in, with her catch along the hem.</summary>
    private static void StarDress(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 night = Colour.Perceptual(.52f, .12f, 270), star = Colour.Perceptual(.88f, .13f, 92);
        Trunk(draft, night, .120f, .142f);
        Skirt(draft, night, c.Trim, .205f, .285f, 1.02f, 7, .06f);
        draft.Stride = .9f;
        for (int i = 0; i < 7; i++)
        {
            (float sin, float cos) = MathF.SinCos((i + .5f) * MathF.Tau / 7);
            // Stars sit half a step off the front: the first at .5 * 360 / 7 = 25.7 degrees, the
            // fourth at 180. Sine and cosine give the place on an oval, pick the skirt bone
            // beneath it, and the same angle in degrees turns the star outwards. Change the 7 in
            // all its places here together, and keep it equal to the 7 given to Skirt.
            draft.On(Skeleton.SkirtOf(sin, cos)).Paint(star, star * .85f, .2f, .35f)
                .Push(new Vector3(sin * .272f, .300f, cos * .250f), -14, (i + .5f) * 360 / 7, 0).Plate(Outline.Star(5, .042f, .020f), .010f, .006f).Pop();
        }
        Belt(draft, c.Trim, false, .144f, .014f);
        Dye(draft.On(Bone.Chest), c.Pale).Lathe(new LatheShape(1.1f, 1, .08f, 9), 27, 4, new(.12f, .81f), new(.190f, .825f), new(.165f, .885f), new(.09f, .915f));
        foreach (Side side in Side.Both)
        {
            Arm(draft, side, c.Pale, .060f, .066f, .090f);
            Hand(draft, side, c.Skin);
            Thigh(draft, side, c.Pale, .062f);
            Foot(draft, side, c.Trim, .4f, .95f);
        }
    }

    /// <summary>Plain cloth to the ground, a scapular over it, a cowl and a cord.</summary>
    private static void Habit(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        // The frock is darkened to .78 of the main colour. The cowl multiplies that by 1.25, which
        // gives .975 and so nearly restores the main colour.
        Vector3 frock = c.Main * .78f;
        Trunk(draft, frock, .140f, .156f);
        Skirt(draft, frock, null, .085f, .215f, .98f, 6, .05f);
        foreach (float middle in (ReadOnlySpan<float>)[0, 180])
        {
            Dye(draft.On(Bone.Hips), c.Pale);
            Sheet(draft, middle - 26, middle + 26, [new(.172f, .80f), new(.166f, .60f), new(.208f, .36f), new(.228f, .16f)], across: 6).Rebind(Hanging);
        }
        Belt(draft, straw, false, .168f, .012f);
        Dye(draft.On(Bone.SkirtFrontL), straw).Tube(7, 6, [new(-.09f, .575f, .145f), new(-.10f, .44f, .200f), new(-.10f, .30f, .220f)], [.014f, .014f, .022f]);
        Dye(draft.On(Bone.Chest), frock * 1.25f).Lathe(new LatheShape(1.1f, 1.02f, .04f, 5), 20, 5, new(.14f, .77f), new(.232f, .785f), new(.200f, .87f), new(.10f, .93f)).Rebind(Shouldered);
        // No thighs or legs are built here, since the frock falls to the ground and only the feet
        // show. A shorter skirt would need them.
        foreach (Side side in Side.Both)
        {
            Bell(draft, side, frock, c.Pale, .115f);
            Hand(draft, side, c.Skin);
            Foot(draft, side, c.Leather, .1f);
        }
    }

    /// <summary>Slashed sleeves, round breeches and hose in two colours.</summary>
    private static void Minstrel(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Trousers(draft, c.Second);
        Trunk(draft, c.Main, .126f, .148f);
        Flap(draft, c.Main, c.Trim, .48f);
        Belt(draft, c.Leather, wide: .154f);
        // The 33 steps around are three for each of the 11 in LatheShape. The other collars shaped
        // this way also keep a whole ratio, such as 36 to 9.
        Dye(draft.On(Bone.Chest), c.Pale).Lathe(new LatheShape(1.1f, 1, .12f, 11), 33, 4, new(.10f, .85f), new(.178f, .872f), new(.172f, .900f), new(.08f, .925f));
        Cape.Hang(draft, c.Second, .44f);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            // The hose differ by side: the leg with the positive sign takes the main colour, the
            // other the pale one.
            Vector3 hose = s > 0 ? c.Main : c.Pale;
            Arm(draft, side, c.Pale, .050f, .048f, .046f);
            Dye(draft.On(side.Arm), c.Second).Ball(new(s * .195f, .795f, 0), new Vector3(.088f, .082f, .088f), 14, 8);
            Cuff(draft, side, c.Main, .054f, 1.4f);
            Hand(draft, side, c.Skin);
            Dye(draft.On(side.Leg), c.Second).Ball(new(s * .100f, .405f, 0), new Vector3(.104f, .078f, .104f), 14, 8);
            Thigh(draft, side, hose, .064f);
            Foot(draft, side, c.Leather, .15f, .98f);
        }
    }

    /// <summary>A loose white suit, tied shut at wrists and ankles.</summary>
    private static void Beekeeper(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 honey = Colour.Perceptual(.80f, .15f, 80), linen = Colour.Perceptual(.93f, .03f, 95);
        Trousers(draft, linen);
        Trunk(draft, linen, .150f, .164f);
        Dye(draft.On(Bone.Hips), linen).Ball(new(0, .575f, 0), new Vector3(.186f, .058f, .166f), 18, 8);
        // Two collar bands, honey below and ink above. The second starts .045 higher and is .012
        // narrower. Its foot at .860 lies under the first one's top at .890, so no gap opens
        // between them.
        for (int i = 0; i < 2; i++)
            Dye(draft.On(Bone.Chest), i == 0 ? honey : ink).Lathe(new LatheShape(1.1f, 1, .05f, 5), 20, 4, new(.10f, .815f + .045f * i), new(.186f - .012f * i, .835f + .045f * i), new(.176f - .012f * i, .875f + .045f * i), new(.09f, .890f + .045f * i));
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            Arm(draft, side, linen, .074f, .076f, .050f);
            Cuff(draft, side, honey, .058f, 1.6f);
            Hand(draft, side, honey);
            Thigh(draft, side, linen, .102f);
            Leg(draft, side, linen, c.Leather, .12f, honey, .98f);
        }
    }

    /// <summary>Striped and down to the knees, with slippers: he came straight from bed.</summary>
    private static void Nightshirt(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 cloth = Colour.Perceptual(.86f, .04f, 265), stripe = Colour.Perceptual(.58f, .12f, 270);
        Trunk(draft, cloth, .142f, .154f);
        Skirt(draft, cloth, stripe, .225f, .235f, 1, 7, .05f, .62f);
        // Stripes start at .310, .395 and .480, and shrink from .234 to .200 in radius because the
        // shirt narrows upwards. Rebind takes them off the hip bone so that they hang along with
        // the cloth.
        for (int i = 0; i < 3; i++)
            Dye(draft.On(Bone.Hips), stripe).Lathe(new LatheShape(1.05f, .95f, Straight: true), 20, 3, new(.15f, .310f + .085f * i), new(.234f - .017f * i, .312f + .085f * i), new(.229f - .017f * i, .336f + .085f * i), new(.15f, .338f + .085f * i)).Rebind(Hanging);
        Dye(draft.On(Bone.Chest), stripe).Lathe(new LatheShape(1.08f, 1), 20, 4, new(.10f, .85f), new(.150f, .865f), new(.140f, .90f), new(.08f, .92f));
        foreach (float y in (ReadOnlySpan<float>)[.80f, .73f, .66f]) Gild(draft, Bone.Chest).Ball(new(0, y, .140f), .013f, 7, 5);
        foreach (Side side in Side.Both)
        {
            Arm(draft, side, cloth, .062f, .066f, .076f);
            Hand(draft, side, c.Skin);
            Thigh(draft, side, c.Skin, .062f);
            Foot(draft, side, stripe, .05f, 1.12f);
            // A pale bobble on top of each slipper, tied to the foot bone so that it moves with
            // the step.
            Dye(draft.On(side.Foot), c.Pale).Ball(new(side.Sign * .11f, .105f, .115f), .028f, 9, 6);
        }
    }

    /// <summary>A wrapped jacket with sleeves like flags, tied behind with a large bow.</summary>
    private static void Firework(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 night = Colour.Perceptual(.36f, .10f, 285), spark = Colour.Perceptual(.82f, .16f, 78);
        Trousers(draft, ink);
        Trunk(draft, c.Main, .128f, .150f);
        Flap(draft, c.Main, spark, .40f);
        Dye(draft.On(Bone.Hips), night).Lathe(new LatheShape(1.05f, .94f), 20, 5, new(.12f, .535f), new(.158f, .545f), new(.160f, .60f), new(.148f, .645f), new(.12f, .65f));
        // The cord passes only around the front, from one hip to the other, because the bow covers
        // the back.
        Gild(draft, Bone.Hips).Tube(7, 8, [new(-.165f, .595f, 0), new(-.09f, .595f, .135f), new(.09f, .595f, .135f), new(.165f, .595f, 0)], [.012f, .013f, .013f, .012f]);
        Dye(draft.On(Bone.Chest), spark).Tube(8, 8, [new(.085f, .895f, .06f), new(.075f, .81f, .135f), new(-.01f, .71f, .135f), new(-.07f, .64f, .125f)], [.018f, .022f, .022f, .016f], 1, .5f);
        // This edge stops at .73 and at a depth of .130, just behind the .135 of the longer edge
        // above, so that one appears to cross over it.
        Dye(draft.On(Bone.Chest), spark).Tube(8, 6, [new(-.085f, .895f, .06f), new(-.075f, .81f, .135f), new(-.01f, .73f, .130f)], [.018f, .022f, .018f], 1, .5f);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            // Each half of the bow is a flat ball centred on its own origin, so Push can tilt it
            // by 24 degrees in place, mirrored by s. Set .085 off the middle with a half-width of
            // .095, the two overlap slightly and look knotted. Pop must come before Bell, which
            // would otherwise inherit the tilt.
            Dye(draft.On(Bone.Hips), night).Push(new Vector3(s * .085f, .61f, -.180f), 0, 0, s * 24).Ball(default, new Vector3(.095f, .056f, .032f), 12, 7).Pop();
            Bell(draft, side, c.Main, spark, .150f);
            Hand(draft, side, c.Skin);
            Thigh(draft, side, ink, .070f);
            Leg(draft, side, ink, c.Leather, .12f, spark, .92f);
        }
    }
}
