/*
 * Builds showpiece headwear on the draft's shared shape builder, with an independent public method
 * for each design. A method chooses a bone, paints, then adds shapes, and a paint lasts until the
 * next one. The hats on Bone.Hat note the vertex count before their first shape and hand it to
 * Hats.Tilt after the last, so that the pieces between lean as one. The antlers, the cloud, the
 * corolla and the fox's parts go on other bones and are not tilted.
 */
using System.Numerics;
using Art.Meshes;

namespace Art.Units.Heroes;

/// <summary>Headwear that tells a story of its own, seen from across the field.</summary>
internal static class StoryHats
{
    private static readonly Vector3 gold = Colour.Perceptual(.84f, .15f, 84);

    /// <summary>A stag's, or what grows on the ground of the sea.</summary>
    public static void Antlers(UnitDraft draft, bool coral)
    {
        Vector3 root = coral ? Colour.Perceptual(.68f, .17f, 22) : Colour.Perceptual(.48f, .07f, 55);
        Vector3 tip = coral ? Colour.Perceptual(.84f, .10f, 20) : Colour.Perceptual(.80f, .06f, 75);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            // The side branches start on the line of this main one, which hides their lower ends:
            // at Y 1.50 it passes X .217, and the next branch begins at .22. If this path moves,
            // their first points have to follow.
            Branch(.036f, new(s * .15f, 1.40f, .02f), new(s * .25f, 1.55f, -.02f), new(s * .40f, 1.66f, -.01f), new(s * .42f, 1.86f, .05f));
            Branch(.028f, new(s * .22f, 1.50f, -.01f), new(s * .19f, 1.64f, .05f), new(s * .22f, 1.76f, .08f));
            Branch(.026f, new(s * .36f, 1.63f, -.01f), new(s * .48f, 1.66f, .04f), new(s * .56f, 1.78f, .07f));
            if (coral) Branch(.024f, new(s * .40f, 1.72f, .01f), new(s * .32f, 1.80f, .05f), new(s * .31f, 1.90f, .05f));
        }
        draft.On(Bone.Head);
        if (!coral) Hats.LeafWreath(draft);

        void Branch(float thickness, params Vector3[] path)
        {
            draft.On(Bone.Head).Paint(tip, root, .15f);
            float end = coral ? thickness * 1.1f : .008f;
            draft.Shape.Tube(
                9,
                9,
                path,
                path.Length == 4 ? [thickness, thickness, thickness * .8f, end] : [thickness, thickness * .85f, end]
            );
            // A little wider than the tube's end, 1.15 against 1.1 of the thickness, so the ball
            // closes it.
            if (coral) draft.Shape.Ball(path[^1], thickness * 1.15f, 9, 6);
        }
    }

    /// <summary>An oilskin hat whose brim keeps the rain out of the collar.</summary>
    public static void Souwester(UnitDraft draft)
    {
        Vector3 oilskin = Colour.Perceptual(.85f, .16f, 92), shade = oilskin * new Vector3(.80f, .66f, .55f);
        // Has to be read before the crown is added, or the crown would be left out of the tilt.
        int start = draft.Shape.VertexCount;
        draft
            .On(Bone.Hat)
            .Paint(oilskin, shade, .5f)
            .Lathe(28, 7, new(.315f, 1.31f), new(.31f, 1.40f), new(.22f, 1.53f), new(.08f, 1.58f), new(0, 1.585f));
        // u runs around the head; v goes out along the underside up to .5 and comes back along the
        // top, so one surface makes both faces of the brim.
        draft.Shape.Surface(30, 6, true, (u, v) =>
        {
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            float back = (1 - sin) / 2, outward = v < .5f ? v * 2 : 2 - v * 2, radius = float.Lerp(.29f, .40f + .20f * back, outward);
            // sin is 1 in front and -1 behind, so back goes from 0 to 1: the rim lies at radius
            // .40 and height 1.315 in front, at .60 and 1.145 behind. The .012 that parts the two
            // faces shrinks to nothing at the rim, where they have to meet.
            return new(cos * radius, 1.335f + (v < .5f ? -.012f : .012f) * (1 - outward) - outward * (.02f + .17f * back), sin * radius);
        });
        draft
            .Shape.Paint(shade, shade * .8f, .4f)
            .Surface(26, 6, true, (u, v) => Hair.Ring(u, v, .312f, .014f) + new Vector3(0, 1.365f, 0));
        Hats.Tilt(draft, start, -8, 0);
    }

    /// <summary>A corner of a clipped hedge.</summary>
    public static void Hedge(UnitDraft draft)
    {
        Vector3 leaf = Colour.Perceptual(.64f, .15f, 135),
            shade = leaf * new Vector3(.46f, .55f, .52f),
            blossom = Colour.Perceptual(.90f, .07f, 5);
        int start = draft.Shape.VertexCount;
        draft.On(Bone.Hat).Paint(leaf, shade).Box(new(0, 1.47f, -.01f), new(.32f, .145f, .30f), .045f);
        draft
            .Shape.Paint(leaf, shade)
            .Lathe(8, 3, new(.035f, 1.58f), new(.03f, 1.64f), new(.03f, 1.70f))
            .Ball(new(0, 1.76f, 0), .130f, 14, 9);
        // An angle of 2.4 radians is about 137.5 degrees, the golden angle, so successive tufts
        // land far apart and form no columns.
        for (int i = 0; i < 26; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.4f);
            // The ellipse is wider than the box, so the clamps press each tuft against at least
            // one wall: i = 0 gives Z .44, held to .29 and shifted to .28, just inside the front
            // at .29. A larger or smaller box needs other limits.
            Vector3 at = new(Math.Clamp(sin * .46f, -.315f, .315f), 1.36f + i % 5 * .055f, Math.Clamp(cos * .44f, -.30f, .29f) - .01f);
            bool blooms = i % 6 == 3;
            draft
                .Shape.Paint(blooms ? blossom : Colour.Lighter(leaf, .12f), blooms ? blossom * .85f : leaf * .7f)
                .Ball(at, blooms ? .034f : .045f, 7, 5);
        }
        Hats.Tilt(draft, start, -5, 5);
    }

    /// <summary>Four heaps of spice on a tray, as at the market.</summary>
    public static void Spices(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        int start = draft.Shape.VertexCount;
        draft.On(Bone.Hat).Paint(c.Second, c.Second * Cloth.Shade)
            .Surface(26, 8, true, (u, v) => Hair.Ring(u, v, .235f, .065f) + new Vector3(0, 1.42f, 0));
        draft.Shape.Paint(c.Trim, c.Leather, .5f)
            .Lathe(32, 7, new(0, 1.475f), new(.34f, 1.475f), new(.44f, 1.53f), new(.425f, 1.54f), new(.33f, 1.50f), new(0, 1.50f));
        ReadOnlySpan<Vector3> spices =
        [
            Colour.Perceptual(.60f, .20f, 30),
            Colour.Perceptual(.86f, .16f, 92),
            Colour.Perceptual(.66f, .13f, 135),
            Colour.Perceptual(.72f, .17f, 58),
        ];
        // The angles go in steps of 90 degrees, so the list must keep four entries to fill the
        // tray evenly.
        for (int i = 0; i < spices.Length; i++)
        {
            (float sin, float cos) = MathF.SinCos((i * 90 + 45) * Curve.Degree);
            // Lathe turns around the Y axis, so a heap is made in the middle and then moved out,
            // the first by .134 in both X and Z. Its foot at 1.49 is .01 below the tray's floor,
            // which hides the edge.
            draft
                .Shape.Paint(Colour.Lighter(spices[i], .12f), spices[i] * .82f)
                .Lathe(18, 5, new(.17f, 1.49f), new(.15f, 1.53f), new(.07f, 1.66f), new(.015f, 1.75f), new(0, 1.755f))
                .Move(new Vector3(sin * .19f, 0, cos * .19f));
        }
        Hats.Tilt(draft, start, -3, 3);
    }

    /// <summary>A small cloud that rains wherever its owner goes.</summary>
    public static void RainCloud(UnitDraft draft)
    {
        Vector3 cloud = Colour.Perceptual(.94f, .015f, 250),
            belly = Colour.Perceptual(.66f, .045f, 260),
            rain = Colour.Perceptual(.78f, .12f, 235);
        draft.On(Bone.HatTip).Paint(cloud, belly);
        ReadOnlySpan<(float X, float Y, float Z, float Size)> puffs =
        [
            (0, 1.71f, 0, .17f),
            (.20f, 1.68f, .02f, .14f),
            (-.20f, 1.68f, .02f, .14f),
            (.36f, 1.65f, 0, .095f),
            (-.36f, 1.65f, 0, .095f),
            (.09f, 1.80f, -.03f, .12f),
            (-.12f, 1.79f, -.02f, .11f),
        ];
        foreach ((float x, float y, float z, float size) in puffs)
            draft.Shape.Ball(new(x, y, z), new Vector3(size, size * .86f, size), 13, 8);
        draft.Shape.Paint(Colour.Lighter(rain, .4f), rain, .5f, .35f);
        for (int i = 0; i < 6; i++)
        {
            // Three drops fall on either side, going outwards and down: (.36, 1.50), (.415, 1.37),
            // (.47, 1.24). Depth follows i % 2 over the whole count, so drops 0 and 3 lie at .06
            // and -.04 and the sides don't mirror each other.
            Vector3 at = new((i < 3 ? 1 : -1) * (.36f + i % 3 * .055f), 1.50f - i % 3 * .13f, .06f - i % 2 * .10f);
            draft.Shape.Tube(8, 6, [at, at + new Vector3(0, -.045f, 0), at + new Vector3(0, -.095f, 0)], [0, .018f, .026f]);
        }
    }

    /// <summary>A wreath with lights.</summary>
    public static void Candles(UnitDraft draft)
    {
        Vector3 leaf = Colour.Perceptual(.60f, .13f, 140),
            wax = Colour.Perceptual(.95f, .03f, 85),
            flame = Colour.Perceptual(.86f, .15f, 80);
        int start = draft.Shape.VertexCount;
        draft
            .On(Bone.Hat)
            .Paint(leaf, leaf * .6f)
            .Surface(26, 7, true, (u, v) => Hair.Ring(u, v, .265f, .045f) + new Vector3(0, 1.415f, 0));
        for (int i = 0; i < 6; i++)
        {
            (float sin, float cos) = MathF.SinCos((i * 60 + 30) * Curve.Degree);
            // Makes alternate candles taller. The flame has to add the same amount, since it
            // starts at the height where the wax ends, .145 + high.
            float high = i % 2 * .035f;
            Vector3 foot = new(sin * .265f, 1.43f, cos * .265f);
            draft
                .Shape.Paint(wax, wax * .86f, .2f)
                .Lathe(10, 4, new(0, 0), new(.036f, .005f), new(.034f, .14f + high), new(0, .145f + high))
                .Move(foot);
            draft.Shape.Paint(Colour.Lighter(flame, .5f), flame, 0, .95f)
                .Lathe(9, 5, new(0, .145f + high), new(.05f, .2f + high), new(.036f, .28f + high), new(0, .385f + high)).Move(foot);
        }
        Hats.Tilt(draft, start, -4, 0);
    }

    /// <summary>Around the whole head: a marigold's petals, or the rays of the morning.</summary>
    public static void Corolla(UnitDraft draft, bool sun)
    {
        Vector3 colour = sun ? gold : Colour.Perceptual(.74f, .18f, 55);
        draft.On(Bone.Head);
        for (int row = 0; row < 2; row++)
        {
            for (int i = 0; i < 16; i++)
            {
                float length = sun ? row == 0 ? .20f + i % 2 * .10f : .10f : .20f - row * .04f;
                Vector2[] petal = sun
                    ? [new(-.050f, 0), new(0, length), new(.050f, 0)]
                    :
                    [
                        new(-.045f, 0),
                        new(-.075f, length * .7f),
                        new(-.03f, length),
                        new(.03f, length),
                        new(.075f, length * .7f),
                        new(.045f, 0),
                    ];
                // Sixteen steps of 22.5 degrees close the circle; the second row is turned by half
                // a step and fills the gaps of the first.
                float angle = (i + row * .5f) * 22.5f;
                // The inner push acts first: a petal is lifted by .30, then turned around the
                // middle of the face at 1.21, so the roots form a circle of radius .30. With the
                // pushes swapped, the petals would all turn about one point above the face.
                draft
                    .Shape.Paint(Colour.Lighter(colour, row * .22f), colour * new Vector3(.94f, .80f, .70f), .2f, sun ? .35f : .08f)
                    .Push(new Vector3(0, 1.21f, -.13f + row * .04f), 0, 0, angle)
                    .Push(new Vector3(0, .30f, 0))
                    .Plate(petal, .012f, .010f, .008f)
                    .Pop()
                    .Pop();
            }
        }
        draft.Shape.Paint(colour, colour * .8f, .4f).Band(1.15f, .020f);
    }

    /// <summary>The ears of a fox and its tail.</summary>
    public static void Fox(UnitDraft draft)
    {
        Vector3 fur = Colour.Perceptual(.68f, .16f, 50), tip = Colour.Perceptual(.34f, .04f, 40), pale = Colour.Perceptual(.96f, .02f, 80);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            draft
                .On(side.Ear)
                .Paint(tip, fur)
                .Tube(12, 9, [new(s * .17f, 1.38f, 0), new(s * .25f, 1.54f, 0), new(s * .30f, 1.74f, -.02f)], [.125f, .095f, 0], 1, .5f);
            draft
                .Shape.Paint(pale, pale * .9f)
                .Tube(
                    10,
                    7,
                    [new(s * .18f, 1.41f, .045f), new(s * .25f, 1.53f, .040f), new(s * .285f, 1.65f, .010f)],
                    [.075f, .055f, 0],
                    1,
                    .35f
                );
        }
        Vector3[] tail =
        [
            new(0, .48f, -.14f),
            new(-.20f, .36f, -.34f),
            new(-.42f, .46f, -.40f),
            new(-.52f, .74f, -.34f),
            new(-.46f, .96f, -.30f),
        ];
        // Built whole on Tail1, then divided by height. The border at .60 falls between the path's
        // third point at .46 and its fourth at .74, so a changed path may need another border.
        draft
            .On(Bone.Tail1)
            .Paint(fur, fur * .8f)
            .Tube(14, 12, tail, [.045f, .10f, .15f, .13f, .05f])
            .Rebind(p => p.Y > .60f ? Bone.Tail2 : Bone.Tail1);
        // Spans heights .78 to 1.04 and so encloses the tail's end at .96. It shares Tail2 with
        // the vertices it covers; on another bone it would come away when the tail bends.
        draft.On(Bone.Tail2).Paint(pale, pale * .88f).Ball(new(-.485f, .91f, -.31f), new Vector3(.10f, .13f, .10f), 12, 8);
    }
}
