/*
 * Models festive costumes by adding lathes, tubes, sheets, balls and leaves to the UnitDraft it is
 * handed; what they leave in the draft is the result. The draft carries state from call to call:
 * On picks the bone, Paint or Dye the colour, and Push a local frame that Pop must close, and
 * later Sheet or draft.Shape calls build on what was set last. Shared helpers dress trunk, skirt
 * and limbs, while the loops here place ornaments around the body by angle, with 0 degrees in
 * front.
 */
using System.Numerics;
using Art.Meshes;
using static Art.Units.Heroes.Attires;
using static Art.Units.Heroes.Tailor;

namespace Art.Units.Heroes;

internal static partial class Costumes
{
    /// <summary>
    /// Festival and NewYear pick from these five by index and wrap with % 5, so a change in length
    /// must be carried into those remainders.
    /// </summary>
    private static readonly Vector3[] feast =
    [
        Colour.Perceptual(.64f, .19f, 22), Colour.Perceptual(.84f, .15f, 85), Colour.Perceptual(.66f, .12f, 190),
        Colour.Perceptual(.74f, .15f, 50), Colour.Perceptual(.54f, .15f, 300),
    ];

    /// <summary>Every ball of wool in the house, in stripes from the neck to the knees, with a tassel for each ending.</summary>
    private static void Festival(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Trunk(draft, cream, .150f, .165f);
        Skirt(draft, feast[4], feast[1], .075f, .262f, 1.10f, 9, .05f);
        Vector2[] fall = [new(.095f, .925f), new(.215f, .870f), new(.285f, .74f), new(.318f, .58f), new(.338f, .43f)];
        for (int i = 0; i < 6; i++)
        {
            // Each stripe runs 6 percent of its length into the next, which hides the seam. Stripe
            // 1 covers .167 to .343 of the outline, while stripe 2 starts at .333. The last would
            // end at 1.01, hence the clamp to 1.
            float from = i / 6f, to = (i + 1.06f) / 6f;
            var part = new Vector2[4];
            for (int k = 0; k < part.Length; k++) part[k] = Spline.At(fall, MathF.Min(1, float.Lerp(from, to, k / 3f)));
            Dye(draft.On(Bone.Chest), feast[i % 5]);
            // Starting at 180 degrees puts the seam at the back. Rebinding by height lets a stripe
            // that crosses .56 belong partly to the chest and partly to the hips.
            Sheet(draft, 180, 540, part, across: 26, along: 4).Rebind(p => p.Y > .56f ? Bone.Chest : Bone.Hips);
        }
        for (int i = 0; i < 12; i++)
        {
            (float sin, float cos) = MathF.SinCos((i + .5f) * MathF.Tau / 12);
            Vector3 at = new(sin * .352f, .405f, cos * .322f);
            Dye(draft.On(Bone.Hips), feast[(i + 2) % 5]).Ball(at, .036f, 9, 6).Lathe(8, 3, new(0, -.085f), new(.026f, -.080f), new(.012f, -.02f), new(0, -.015f)).Move(at);
            // A zigzag of white stitches around the widest stripe.
            Dye(draft.On(Bone.Chest), cream).Tube(5, 4, [new(sin * .322f, .625f, cos * .294f), Turned(i + 1f, .327f, .575f), Turned(i + 1.5f, .322f, .625f)], [.007f, .008f, .007f]);
        }
        Row(draft, 5, -60, 60, new(.170f, .905f), 50, Larger(petal, .50f), _ => Bone.Chest, cherry, honey);
        foreach (Side side in Side.Both)
        {
            Sleeve(draft, side, cream, .060f, feast[0]);
            Hand(draft, side, c.Skin);
            Foot(draft, side, feast[0], .2f);
        }

        static Vector3 Turned(float step, float far, float height)
        {
            (float sin, float cos) = MathF.SinCos(step * MathF.Tau / 12);
            // One step is a twelfth of a turn on an ellipse. A stitch goes from i + .5 down to i +
            // 1 and up to i + 1.5, where the next one starts, so the twelve close into a ring.
            return new(sin * far, height, cos * far * .915f);
        }
    }

    /// <summary>For the beach: a striped bathing dress, a ring to float on, and sandals.</summary>
    private static void Seaside(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 blue = Colour.Perceptual(.62f, .14f, 240), red = Colour.Perceptual(.64f, .20f, 26);
        Hips(draft, blue);
        Trunk(draft, cream, .126f, .146f);
        for (int i = 0; i < 4; i++)
        {
            float y = .635f + .056f * i, wide = .131f + .007f * i;
            Dye(draft.On(Bone.Chest), blue).Lathe(new LatheShape(1.04f, .90f, Straight: true), 20, 3, new(wide - .02f, y - .014f), new(wide, y - .012f), new(wide + .003f, y + .012f), new(wide - .02f, y + .014f));
        }
        Skirt(draft, blue, cream, .345f, .228f, 1.08f, 10, .08f);
        // The ring keeps her above water, in quarters of red and white.
        for (int i = 0; i < 8; i++)
        {
            // Arcs start 45 degrees apart but span 4 * 11.6 = 46.4, so each enters the next by 1.4
            // and no gap shows: the first runs from 12 to 58.4, the second starts at 57.
            float from = i * 45 + 12;
            var path = new Vector3[5];
            for (int k = 0; k < path.Length; k++)
            {
                (float sin, float cos) = MathF.SinCos((from + k * 11.6f) * Curve.Degree);
                path[k] = new(sin * .262f, .535f, cos * .250f);
            }
            draft.On(Bone.Hips).Paint(i % 2 == 0 ? red : cream, (i % 2 == 0 ? red : cream) * .8f, .6f).Tube(14, 6, path, [.084f, .086f, .086f, .086f, .084f]);
        }
        // The collar leaves 32 degrees open in front, from 344 round to 16, where the bow sits.
        // Neck is evaluated first, as an argument, so its bone and colour are in force when Sheet
        // adds the cloth.
        Sheet(Neck(red), 16, 344, [new(.085f, .925f), new(.170f, .880f), new(.235f, .800f)], 1, .050f, across: 16, along: 4).Rebind(Shouldered);
        Bow(draft, new(0, .842f, .172f), .066f, cream);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            Arm(draft, side, c.Skin, .046f, .044f, .042f);
            Hand(draft, side, c.Skin);
            Thigh(draft, side, c.Skin, .062f);
            Foot(draft, side, c.Skin, 0, .92f);
            Dye(draft.On(side.Foot), honey).Box(new(s * .11f, .012f, .035f), new(.070f, .014f, .118f), .012f).Tube(6, 5, [new(s * .11f - .062f, .03f, .05f), new(s * .11f, .112f, .085f), new(s * .11f + .062f, .03f, .05f)], [.014f, .018f, .014f]);
        }

        UnitDraft Neck(Vector3 colour)
        {
            Dye(draft.On(Bone.Chest), colour);
            return draft;
        }
    }

    /// <summary>Ribbons of all colours from the waist to the ground, blossoms where they are tied, and a bow like wings.</summary>
    private static void Maypole(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 leaf = Colour.Perceptual(.72f, .15f, 135), blush = Colour.Perceptual(.86f, .09f, 0);
        Vector3[] ribbons = [Colour.Perceptual(.78f, .14f, 0), cream, Colour.Perceptual(.80f, .10f, 220), Colour.Perceptual(.90f, .12f, 95), Colour.Perceptual(.78f, .12f, 310)];
        draft.Stride = .8f;
        Trunk(draft, leaf, .120f, .144f);
        Skirt(draft, cream, leaf, .215f, .275f, 1.08f, 9, .05f);
        for (int i = 0; i < 15; i++)
        {
            float angle = i * 24;
            (float sin, float cos) = MathF.SinCos(angle * Curve.Degree);
            Vector3 o = new(sin, 0, cos * .95f), up = Vector3.UnitY;
            // With o pointing outward and up raising, each point is a radius and a height. Odd
            // ribbons end at .365 instead of .335, which loosens the hem; as fifteen is odd,
            // ribbons 14 and 0 lie side by side with the same reach.
            Vector3[] path = [o * .150f + up * .595f, o * .245f + up * .46f, o * .305f + up * .32f, o * (.335f + i % 2 * .03f) + up * .175f];
            Dye(draft.On(Bone.Hips), ribbons[i % 5], .2f).Tube(8, 8, path, [.026f, .036f, .040f, .036f], 1, .28f, o).Rebind(Hanging);
        }
        for (int i = 0; i < 9; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 9);
            // The place uses a ninth of a turn in radians and the facing uses i * 40 degrees. They
            // must stay the same angle for the blossoms to look outward.
            Blossom(draft, Bone.Hips, new(sin * .165f, .592f, cos * .152f), i * 40, .036f, i % 2 == 0 ? blush : ribbons[3]);
        }
        Row(draft, 9, 0, 360, new(.115f, .900f), 62, Larger(petal, .66f), Shouldered, blush, cream);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            // Two leaves a side make the bow, one 58 degrees from upright and one at 112, a little
            // below level. The sign mirrors them, and tilt < 90 tells the upper from the lower
            // when the colour is chosen.
            foreach (float tilt in (ReadOnlySpan<float>)[58, 112])
                Dye(draft.On(side.Wing), tilt < 90 ? ribbons[0] : blush, .2f).Push(new Vector3(s * .03f, .66f, -.185f), 0, 0, -s * tilt)
                    .Leaf([new(-.020f, 0), new(.020f, 0), new(.095f, .20f), new(.070f, .33f), new(0, .37f), new(-.070f, .33f), new(-.095f, .20f)], .022f).Pop();
            Arm(draft, side, c.Skin, .046f, .044f, .042f);
            Dye(draft.On(side.Arm), cream).Ball(new(s * .190f, .800f, 0), new Vector3(.082f, .070f, .082f), 14, 8);
            Blossom(draft, side.Fore, new(s * .274f, .575f, .050f), 0, .030f, blush);
            Hand(draft, side, c.Skin);
            Thigh(draft, side, cream, .060f);
            Foot(draft, side, ribbons[0], .3f, .95f);
        }
    }

    /// <summary>
    /// Sets five petals around a heart, in a frame turned by around so that the flower faces
    /// outward. The petals' centres are about 1.18 size apart and their radius is .82 size, so they
    /// overlap. At size .036 the heart reaches .036 forward and the petals only about .020, so it
    /// stands clear of them. Pop restores the frame, but bone and colour stay changed, and the
    /// caller has to choose them again.
    /// </summary>
    private static void Blossom(UnitDraft draft, Bone bone, Vector3 at, float around, float size, Vector3 colour)
    {
        draft.On(bone).Push(at, 0, around, 0);
        for (int k = 0; k < 5; k++)
        {
            (float sin, float cos) = MathF.SinCos(k * MathF.Tau / 5);
            draft.Shape.Paint(colour, colour * .88f).Ball(new(sin * size, cos * size, .006f), new Vector3(size * .82f, size * .82f, size * .4f), 7, 5);
        }
        draft.Shape.Paint(honey, honey * .9f).Ball(new(0, 0, size * .5f), size * .5f, 7, 5).Pop();
    }

    /// <summary>For the last act: sequins like scales, a train like surf, and a shell that opens behind the singer.</summary>
    private static void Opera(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 rose = Colour.Perceptual(.62f, .19f, 5), wine = Colour.Perceptual(.40f, .15f, 8), pearl = Colour.Perceptual(.95f, .03f, 30);
        draft.Stride = .45f;
        Trunk(draft, rose, .118f, .146f, .5f);
        draft.On(Bone.Hips).Paint(rose, wine, .5f).Lathe(new LatheShape(1.06f, 1, .05f, 9), 36, 9, new(0, .09f), new(.355f, .075f), new(.335f, .12f), new(.215f, .28f), new(.172f, .42f), new(.140f, .57f), new(.12f, .61f)).Rebind(Hanging);
        // Surf along the hem, twice.
        for (int i = 0; i < 2; i++)
        {
            Dye(draft.On(Bone.Hips), pearl, .3f).Lathe(new LatheShape(1.06f, 1, .09f, 16), 64, 4, new(.24f - .05f * i, .085f + .10f * i), new(.382f - .075f * i, .070f + .10f * i), new(.365f - .075f * i, .115f + .10f * i), new(.25f - .05f * i, .16f + .09f * i)).Rebind(BeltAndSkirt.Hem);
        }
        // Nine petals stand 40 degrees apart, so a shift of 20 puts the second row between those
        // of the first. Start and end shift alike, which keeps it a full turn.
        for (int i = 0; i < 2; i++) Row(draft, 9, i * 20, 360 + i * 20, new(.150f + .012f * i, .575f - .075f * i), 10, Larger(petal, .46f), _ => Bone.Hips, gold, rose * 1.2f);
        // The shell stands behind head and shoulders.
        for (int i = -4; i <= 4; i++)
        {
            // Ribs shorten with the square of their distance from the middle, .66 at 0, .588 at 2
            // and .372 at 4, which rounds the rim. Each step outward also stands .004 further
            // back, so neighbours don't share a plane. The parity tests compare with 0 because i
            // can be negative, and -3 % 2 is -1 in C#.
            float high = .66f - .018f * i * i;
            draft.On(Bone.Chest).Paint(i % 2 == 0 ? pearl : Colour.Lighter(rose, .45f), i % 2 == 0 ? gold : rose, .5f, .1f).Push(new Vector3(0, .80f, -.20f - .004f * MathF.Abs(i)), 14, 0, -i * 20, 1.08f)
                .Leaf([new(-.016f, .04f), new(.016f, .04f), new(.085f, high), new(.060f, high + .055f), new(0, high + .080f), new(-.060f, high + .055f), new(-.085f, high)], .026f).Pop();
        }
        for (int i = 0; i < 11; i++)
        {
            (float sin, float cos) = MathF.SinCos((-75 + 15 * i) * Curve.Degree);
            // The squared cosine makes the string of pearls sag in front: it hangs at .836 in the
            // middle and at about .885 at the ends, 75 degrees to either side.
            draft.On(Bone.Chest).Paint(cream, pearl, .8f, .1f).Ball(new(sin * .128f, .888f - .052f * cos * cos, cos * .140f), .021f, 8, 6);
        }
        foreach (Side side in Side.Both)
        {
            Arm(draft, side, c.Skin, .046f, .044f, .042f);
            // The cuff is shaped about the origin, then turned, then moved to the arm. In
            // System.Numerics the left matrix of a product acts first, so swapping the two would
            // swing the cuff away from the arm.
            Dye(draft.On(side.Fore), wine, .5f).Lathe(12, 4, new(.046f, -.075f), new(.055f, -.070f), new(.064f, .060f), new(.046f, .065f)).Move(GeometryBuilder.Turn(0, 0, side.Sign * 17) * Matrix4x4.CreateTranslation(side.Sign * .258f, .61f, 0));
            Hand(draft, side, wine);
            Foot(draft, side, gold, .6f, .92f);
        }
    }

    /// <summary>The hive has voted: round, striped, with four small wings, and a sting that is only felt.</summary>
    private static void Stripes(UnitDraft draft)
    {
        Vector3 wing = Colour.Perceptual(.93f, .045f, 215);
        Trousers(draft, black);
        Trunk(draft, black, .130f, .150f);
        Vector2[] body = [new(0, .37f), new(.150f, .385f), new(.232f, .47f), new(.252f, .575f), new(.228f, .69f), new(.165f, .80f), new(.10f, .86f)];
        for (int i = 0; i < 6; i++)
        {
            var part = new Vector2[4];
            // Even stripes, the black ones, are 3 percent wider in radius but not in height, so
            // they stand out as ridges while the stripes still meet end to end.
            for (int k = 0; k < part.Length; k++) part[k] = Spline.At(body, float.Lerp(i / 6f, (i + 1) / 6f, k / 3f)) * new Vector2(i % 2 == 0 ? 1.03f : 1, 1);
            Dye(draft.On(Bone.Chest), i % 2 == 1 ? honey : black).Lathe(new LatheShape(1, .98f, Straight: true), 26, 4, part).Rebind(p => p.Y > .56f ? Bone.Chest : Bone.Hips);
        }
        Dye(draft.On(Bone.Tail1), black, .5f).Tube(9, 5, [new(0, .50f, -.20f), new(0, .46f, -.30f), new(0, .42f, -.40f)], [.055f, .035f, 0]);
        Dye(draft.On(Bone.Chest), cream).Lathe(new LatheShape(1.12f, 1.02f, .10f, 11), 44, 5, new(.10f, .80f), new(.218f, .825f), new(.215f, .875f), new(.15f, .92f), new(.08f, .93f)).Rebind(Shouldered);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            foreach ((float tilt, float size) in (ReadOnlySpan<(float, float)>)[(38, 1), (92, .74f)])
                draft.On(side.Wing).Paint(Colour.Lighter(wing, .4f), wing, .5f, .15f).Push(new Vector3(s * .05f, .80f, -.235f), 0, 0, -s * tilt, size)
                    .Leaf([new(-.025f, 0), new(.025f, 0), new(.115f, .22f), new(.125f, .36f), new(.060f, .47f), new(-.050f, .46f), new(-.110f, .34f), new(-.100f, .20f)], .018f).Pop();
            Arm(draft, side, honey, .058f, .056f, .052f);
            Cuff(draft, side, black, .056f, 1.5f);
            Hand(draft, side, cream);
            Leg(draft, side, black, honey, .2f, black, 1.08f);
        }
    }

    /// <summary>Midnight blue with sequins, streamers around the neck, and a skirt that could go off.</summary>
    private static void NewYear(UnitDraft draft)
    {
        Vector3 night = Colour.Perceptual(.34f, .11f, 275);
        Trousers(draft, night);
        Trunk(draft, night, .126f, .150f, .6f);
        Skirt(draft, night, gold, .335f, .235f, 1.05f, 8, .05f);
        // A wheel of rockets around the hips, with their heads down and the fuses lit.
        for (int i = 0; i < 11; i++)
        {
            // Rocket 0 stands at 16.4 degrees and the others follow 32.7 apart. The one angle
            // gives place, skirt bone and facing, so these three agree however many rockets there
            // are.
            float angle = (i + .5f) * 360 / 11;
            (float sin, float cos) = MathF.SinCos(angle * Curve.Degree);
            Vector3 at = new(sin * .212f, .47f, cos * .200f), tint = feast[i % 5];
            draft.On(Skeleton.SkirtOf(sin, cos)).Push(at, -20, angle, 0);
            Dye(draft.Shape, tint, .4f).Lathe(10, 4, new(0, -.11f), new(.038f, -.108f), new(.038f, .06f), new(0, .062f));
            Dye(draft.Shape, cream).Lathe(10, 3, new(.036f, -.035f), new(.042f, -.015f), new(.036f, .005f));
            Dye(draft.Shape, gold, .6f).Lathe(10, 3, new(0, -.175f), new(.046f, -.110f), new(.040f, -.100f), new(0, -.10f));
            draft.Shape.Pop();
        }
        Belt(draft, gold, wide: .156f);
        Row(draft, 13, 0, 360, new(.120f, .905f), 40, [new(-.022f, .01f), new(.022f, .01f), new(.030f, -.12f), new(.010f, -.17f), new(-.030f, -.12f)], Shouldered, feast);
        // Thirteen streamers are 27.7 degrees apart, so a shift of 14 is half a step and this row
        // fills the gaps of the one before.
        Row(draft, 13, 14, 374, new(.105f, .925f), 62, [new(-.022f, .01f), new(.022f, .01f), new(.028f, -.10f), new(0, -.14f), new(-.028f, -.10f)], Shouldered, feast[3], cream, feast[2], feast[1], feast[0]);
        for (int i = 0; i < 12; i++)
        {
            // Steps of 2.4 radians throw the sequins from side to side while they climb from .640
            // to .783, so they form no columns. Depth falls from .148 in the middle to .118 at the
            // sides, as the chest curves away.
            Vector3 at = new(.122f * MathF.Sin(i * 2.4f), .64f + .013f * i, .148f - .030f * MathF.Abs(MathF.Sin(i * 2.4f)));
            draft.On(Bone.Chest).Paint(gold, gold, .6f, .5f).Ball(at, .010f, 6, 4);
        }
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            Arm(draft, side, night, .056f, .064f, .084f);
            draft.On(side.Fore).Paint(gold, gold * .85f, .6f, .2f).Lathe(12, 3, new(.070f, -.014f), new(.094f, 0), new(.070f, .014f)).Move(GeometryBuilder.Turn(0, 0, s * 18) * Matrix4x4.CreateTranslation(s * .276f, .552f, 0));
            Hand(draft, side, cream);
            Leg(draft, side, feast[0], night, .8f, gold, 1);
        }
    }

    /// <summary>The church was gilded anew, and there was some left over.</summary>
    private static void Gilded(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 bright = Colour.Perceptual(.88f, .13f, 90), old = Colour.Perceptual(.70f, .13f, 74), red = Colour.Perceptual(.46f, .17f, 25);
        Hips(draft, red);
        Trunk(draft, bright, .130f, .158f, .9f);
        Skirt(draft, red, bright, .115f, .215f, 1.02f, 8, .05f);
        // Going up, the rows have 9, 8 and 7 leaves on radii .205, .181 and .157, which leaves
        // each leaf about .14 of room as the skirt narrows. The middle row gets the old gold twice
        // and is plain; the other two alternate.
        for (int row = 0; row < 3; row++)
            Shine(draft, 9 - row, row * 20, new(.205f - .024f * row, .34f + .115f * row), 16, Larger(feather, 1.25f), Hanging, row % 2 == 0 ? bright : old, old);
        Belt(draft, red, wide: .158f);
        Shine(draft, 12, 0, new(.235f, .825f), 34, Larger(feather, 1.3f), Shouldered, old, bright);
        Shine(draft, 10, 18, new(.170f, .885f), 46, Larger(feather, 1.1f), Shouldered, bright, old);
        Dye(draft.On(Bone.Chest), red).Lathe(new LatheShape(1.08f, 1), 20, 4, new(.10f, .86f), new(.160f, .885f), new(.145f, .925f), new(.08f, .94f));
        foreach (Side side in Side.Both)
        {
            Sleeve(draft, side, red, .050f, bright);
            Hand(draft, side, bright);
            Leg(draft, side, c.Dark, bright, .9f, old, 1);
        }
    }

    /// <summary>A row of polished leaves.</summary>
    private static void Shine(UnitDraft draft, int count, float from, Vector2 at, float tilt, Vector2[] outline, Func<Vector3, Bone> bone, Vector3 first, Vector3 second)
    {
        for (int i = 0; i < count; i++)
        {
            // The half step makes from a gap between leaves: nine leaves from 0 stand at 20, 60
            // and so on up to 340. With an odd count the first and last share a colour there. A
            // count of 0 skips the loop and the division.
            float angle = from + (i + .5f) * 360 / count;
            (float sin, float cos) = MathF.SinCos(angle * Curve.Degree);
            Vector3 place = new(sin * at.X * 1.04f, at.Y, cos * at.X * .95f), colour = i % 2 == 0 ? first : second;
            // The bone is asked for leaf by leaf, so one row can be spread over several. Pop
            // closes the frame before the next leaf opens its own.
            draft.On(bone(place)).Paint(colour, colour * .78f, .9f, .08f).Push(place, -tilt, angle, 0).Leaf(outline, .020f).Pop();
        }
    }
}
