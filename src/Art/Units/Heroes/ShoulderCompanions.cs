/*
 * Models a small companion from balls, tubes and plates, added to the draft's shared shape
 * builder. Sculpt chooses it: the shoulder animals are drawn around their own origin, facing +Z,
 * inside two transforms that Sculpt pushes and pops, while the bees are bound to the hat and place
 * themselves. A paint holds until the next one, so the order of calls decides which part gets
 * which colour. Eyes leaves the builder painted in ink, which is why the animals call it last.
 */
using System.Numerics;
using Art.Meshes;

namespace Art.Units.Heroes;

/// <summary>The small animals that go along on a shoulder.</summary>
internal static class ShoulderCompanions
{
    private static readonly Vector3 ink = new(.10f, .07f, .13f), beak = Colour.Perceptual(.76f, .15f, 75);

    public static void Sculpt(UnitDraft draft, Companion who)
    {
        // The bees have to leave before the pushes below: they go on the hat's bone with
        // transforms of their own, and the chest's scaling must not reach them.
        if (who == Companion.Bees)
        {
            Bees(draft);
            return;
        }
        // As large on a broad shoulder as on a slim one.
        draft.Shape.Push(Matrix4x4.CreateScale(Vector3.One / draft.Body[Bone.Chest], draft.Skeleton[Bone.Chest]));
        // This inner transform acts first, the division by the body's scale after it. X is
        // multiplied by the chest's breadth beforehand to make up for that division, so a broad
        // chest carries the animal further out without enlarging it. The lark is the raven's model
        // at 1.05 instead of 1.3, about four fifths of the size.
        draft
            .On(Bone.Chest)
            .Push(new Vector3(-.37f * draft.Body[Bone.Chest].X, .90f, .03f), 0, -14, 0, who == Companion.Lark ? 1.05f : 1.3f);
        switch (who)
        {
            case Companion.Raven: Bird(draft, Colour.Perceptual(.30f, .05f, 285)); break;
            case Companion.Lark: Bird(draft, Colour.Perceptual(.72f, .11f, 70)); break;
            case Companion.Cat: Cat(draft); break;
            case Companion.Dragon: Dragon(draft); break;
            case Companion.Bear: Bear(draft); break;
        }
        // One Pop for the animal's place and one for the scaling; with either missing, whatever is
        // sculpted next would be displaced.
        draft.Shape.Pop().Pop();
    }

    private static void Bird(UnitDraft draft, Vector3 feathers)
    {
        Vector3 shade = feathers * new Vector3(.66f, .60f, .74f);
        GeometryBuilder shape = draft.Shape.Paint(Colour.Lighter(feathers, .14f), shade, .25f);
        shape.Tube(12, 9, [new(0, .04f, -.20f), new(0, .10f, -.06f), new(0, .15f, .04f), new(0, .24f, .05f)], [.02f, .085f, .095f, .05f]);
        shape.Ball(new(0, .255f, .055f), .078f, 13, 8);
        foreach (Side side in Side.Both)
            shape.Tube(
                9,
                7,
                [new(side.Sign * .085f, .18f, .06f), new(side.Sign * .105f, .12f, -.05f), new(side.Sign * .04f, .05f, -.21f)],
                [.03f, .055f, 0],
                .5f
            );
        // The head reaches forward to .055 + .078 = .133 and the beak begins at .115, inside it,
        // so no gap shows.
        shape.Paint(beak, beak * .7f, .3f).Tube(8, 5, [new(0, .25f, .115f), new(0, .245f, .17f), new(0, .225f, .215f)], [.032f, .022f, 0]);
        Eyes(draft, new(.052f, .275f, .108f), .017f, Colour.Perceptual(.90f, .12f, 90));
    }

    private static void Cat(UnitDraft draft)
    {
        Vector3 fur = Colour.Perceptual(.74f, .13f, 62), pale = Colour.Perceptual(.96f, .02f, 80);
        GeometryBuilder shape = draft.Shape.Paint(fur, fur * new Vector3(.80f, .70f, .72f));
        shape
            .Ball(new(0, .10f, -.02f), new Vector3(.085f, .11f, .10f), 12, 8)
            .Ball(new(0, .235f, .04f), new Vector3(.105f, .088f, .088f), 14, 9);
        shape.Tube(
            9,
            9,
            [new(-.04f, .04f, -.09f), new(-.15f, .02f, -.11f), new(-.19f, .12f, -.08f), new(-.16f, .22f, -.07f)],
            [.025f, .028f, .028f, .018f]
        );
        foreach (Side side in Side.Both)
            shape.Tube(
                8,
                5,
                [new(side.Sign * .055f, .29f, .04f), new(side.Sign * .075f, .34f, .04f), new(side.Sign * .088f, .385f, .035f)],
                [.042f, .03f, 0],
                1,
                .6f
            );
        shape
            .Paint(pale, pale * .9f)
            .Ball(new(0, .215f, .112f), new Vector3(.042f, .030f, .026f), 10, 6)
            .Ball(new(0, .11f, .065f), new Vector3(.05f, .07f, .03f), 10, 6);
        // The muzzle ends at Z .112 + .026 = .138, just where the nose has its middle, so about
        // half of the nose stands out.
        shape.Paint(ink).Ball(new(0, .228f, .138f), .011f, 7, 5);
        Eyes(draft, new(.045f, .252f, .112f), .020f, Colour.Perceptual(.80f, .16f, 130));
    }

    private static void Dragon(UnitDraft draft)
    {
        Vector3 scales = Colour.Perceptual(.58f, .18f, 22), pale = Colour.Perceptual(.88f, .10f, 80);
        GeometryBuilder shape = draft.Shape.Paint(scales, scales * new Vector3(.62f, .50f, .62f), .25f);
        shape
            .Ball(new(0, .11f, -.01f), new Vector3(.085f, .11f, .09f), 12, 8)
            .Ball(new(0, .25f, .04f), new Vector3(.085f, .078f, .085f), 13, 8)
            .Ball(new(0, .232f, .11f), new Vector3(.055f, .042f, .055f), 10, 7);
        shape.Tube(
            9,
            9,
            [new(-.03f, .05f, -.07f), new(-.15f, .02f, -.10f), new(-.22f, .08f, -.06f), new(-.22f, .17f, -.04f)],
            [.035f, .030f, .018f, 0]
        );
        shape.Paint(pale, pale * .85f).Ball(new(0, .11f, .055f), new Vector3(.055f, .08f, .04f), 10, 7);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            shape.Tube(7, 5, [new(s * .045f, .31f, .02f), new(s * .06f, .36f, 0), new(s * .055f, .41f, -.03f)], [.018f, .014f, 0]);
            Vector2[] wing = [new(0, 0), new(s * .10f, .17f), new(s * .21f, .20f), new(s * .19f, .07f), new(s * .11f, .01f)];
            // The outline starts at (0, 0), the wing's root, so the wing turns about the point
            // where it meets the back. The angle takes the side's sign to keep the pair mirrored,
            // and Pop returns to the dragon's own space for the other side.
            shape.Push(new Vector3(s * .055f, .13f, -.06f), 0, s * 18, 0).Plate(wing, .008f, .010f).Pop();
        }
        Eyes(draft, new(.050f, .275f, .100f), .018f, Colour.Perceptual(.88f, .15f, 90));
    }

    private static void Bear(UnitDraft draft)
    {
        Vector3 plush = Colour.Perceptual(.66f, .10f, 62), pale = Colour.Perceptual(.90f, .05f, 75), patch = draft.Colours.Second;
        GeometryBuilder shape = draft.Shape.Paint(plush, plush * new Vector3(.76f, .68f, .72f));
        shape
            .Ball(new(0, .10f, 0), new Vector3(.095f, .105f, .085f), 12, 8)
            .Ball(new(0, .25f, .03f), new Vector3(.105f, .095f, .090f), 14, 9);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            shape
                .Ball(new(s * .085f, .33f, .02f), new Vector3(.042f, .042f, .026f), 9, 6)
                .Ball(new(s * .10f, .14f, .05f), new Vector3(.034f, .055f, .04f), 9, 6);
            shape.Ball(new(s * .06f, .03f, .085f), new Vector3(.04f, .04f, .055f), 9, 6);
        }
        shape.Paint(pale, pale * .9f).Ball(new(0, .225f, .100f), new Vector3(.048f, .038f, .032f), 10, 6);
        // The belly's surface at X .035, Y .11 lies at about Z .0785, so a patch centred at .078
        // is half sunk into it. Resizing the belly means placing the patch anew.
        shape
            .Paint(patch, patch * .8f)
            .Push(new Vector3(.035f, .11f, .078f), 0, 20, 12)
            .Box(default, new(.032f, .032f, .010f), .006f)
            .Pop();
        shape.Paint(ink).Ball(new(0, .24f, .130f), .014f, 7, 5);
        Eyes(draft, new(.042f, .27f, .108f), .013f, ink);
    }

    private static void Eyes(UnitDraft draft, Vector3 at, float size, Vector3 colour)
    {
        foreach (Side side in Side.Both)
        {
            Vector3 eye = at with { X = at.X * side.Sign };
            draft.Shape.Paint(colour, colour, .5f, .2f).Ball(eye, size, 8, 6);
            // The pupil has .62 of the eye's size and sits .55 of it further forward, so it
            // reaches 1.17 sizes and shows in front: .0234 against .020 for the cat. With a shift
            // well under .38 it would vanish inside the eye.
            draft.Shape.Paint(ink, ink, .6f).Ball(eye + new Vector3(side.Sign * .004f, 0, size * .55f), size * .62f, 7, 5);
        }
    }

    /// <summary>Bees that keep around the hat.</summary>
    private static void Bees(UnitDraft draft)
    {
        Vector3 yellow = Colour.Perceptual(.85f, .16f, 88), wing = Colour.Perceptual(.95f, .02f, 230);
        ReadOnlySpan<(Vector3 At, float Turn)> swarm =
        [
            (new(-.50f, 1.48f, .14f), 40),
            (new(.50f, 1.56f, .04f), -50),
            (new(-.36f, 1.68f, -.02f), 70),
            (new(.46f, 1.14f, .16f), -30),
        ];
        foreach ((Vector3 at, float turn) in swarm)
        {
            draft.On(Bone.HatTip).Push(at, 0, turn, 8, 1.25f);
            draft
                .Shape.Paint(yellow, yellow * .85f)
                .Ball(default, new Vector3(.036f, .036f, .052f), 10, 8)
                .Paint(ink)
                .Ball(new(0, .004f, .046f), .024f, 8, 6);
            // The stripes use the ink left over from the head, so they must come before the wings'
            // paint. A ring lies flat by itself; the quarter turn about X sets it across the body,
            // which at Z -.022 has a radius of about .0326, just under the ring's .033. A coarse
            // model makes do with one stripe near the middle.
            foreach (float z in draft.Shape.IsFine ? (ReadOnlySpan<float>)[-.022f, .012f] : [-.006f])
                draft.Shape.Push(new Vector3(0, 0, z), 90, 0, 0).Surface(14, 5, true, (u, v) => Hair.Ring(u, v, .033f, .008f)).Pop();
            draft.Shape.Paint(wing, wing, .4f, .2f);
            foreach (Side side in Side.Both) draft.Shape.Ball(new(side.Sign * .042f, .046f, -.01f), new Vector3(.038f, .010f, .024f), 8, 5);
            draft.Shape.Pop();
        }
    }
}
