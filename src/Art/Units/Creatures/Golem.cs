using System.Numerics;
using Art.Meshes;

namespace Art.Units.Creatures;

/// <summary>A building that got up: stones for limbs, and in the middle what the rest of it once was.</summary>
internal static class Golem
{
    private static readonly Vector2[] crack = [new(-.004f, .135f), new(.016f, .050f), new(.002f, .020f), new(.030f, -.035f), new(.006f, -.135f), new(.008f, -.040f), new(-.022f, .010f), new(-.004f, .045f)];
    private static readonly Vector2[] arch = [new(-.135f, -.13f), new(.135f, -.13f), new(.135f, .04f), new(.082f, .115f), new(0, .145f), new(-.082f, .115f), new(-.135f, .04f)];
    private static readonly Vector3 moss = Colour.Perceptual(.64f, .15f, 128);

    public static void Sculpt(UnitDraft draft)
    {
        draft.Height = 1.40f;
        draft.Moves = "fists";
        draft.Crown = (Bone.Head, new(0, 1.31f, .14f), .17f);
        draft.Face = FaceStyle.Stone;
        (Vector3 stone, Vector3 glow) = draft.Spec.Element switch
        {
            Element.Fire => (Colour.Perceptual(.58f, .095f, 40), Colour.Perceptual(.78f, .18f, 55)),
            Element.Water => (Colour.Perceptual(.64f, .045f, 232), Colour.Perceptual(.82f, .12f, 220)),
            Element.Wood => (Colour.Perceptual(.62f, .045f, 92), Colour.Perceptual(.84f, .18f, 125)),
            Element.Light => (Colour.Perceptual(.80f, .050f, 82), Colour.Perceptual(.88f, .15f, 90)),
            _ => (Colour.Perceptual(.50f, .050f, 305), Colour.Perceptual(.72f, .19f, 315)),
        };
        draft.Colours = draft.Colours with { Iris = glow };
        int rocks = 0;
        Rock(Bone.Hips, new(0, .50f, 0), new(.235f, .125f, .185f));
        draft.On(Bone.Head).Paint(Colour.Lighter(stone, .30f), stone * new Vector3(.60f, .54f, .66f), .05f).Surface(
            26, 12, true, static (u, v) => Block(u, v, new(0, 1.165f, .15f), new(.225f, .180f, .195f), .50f),
            Skin.FaceOver(new(0, 1.15f, 0), .235f, .190f), p => p.Z > .20f);
        // A brow that hangs over the eyes.
        Rock(Bone.Head, new(0, 1.325f, .165f), new(.235f, .050f, .205f));
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            Rock(side.Arm, new(s * .44f, .95f, 0), new(.190f, .165f, .185f));
            Rock(side.Arm, new(s * .475f, .71f, 0), new(.100f, .115f, .100f));
            Rock(side.Fore, new(s * .505f, .47f, .03f), new(.175f, .190f, .175f));
            Rock(side.Hand, new(s * .505f, .245f, .07f), new(.155f, .100f, .165f));
            Rock(side.Leg, new(s * .155f, .34f, 0), new(.120f, .125f, .125f));
            Rock(side.Foot, new(s * .175f, .115f, .03f), new(.165f, .115f, .195f));
            Crack(side.Fore, new(s * .525f, .48f, .205f), s * 8, 1.1f);
            Crack(side.Fore, new(s * .682f, .48f, .04f), s * 90, 1);
            Crack(side.Foot, new(s * .345f, .12f, .04f), s * 90, .7f);
        }
        if (draft.Spec.Element == Element.Fire) Kiln(draft, stone, glow);
        else if (draft.Spec.Element == Element.Water) Well(draft, stone, glow);
        else if (draft.Spec.Element == Element.Light) Chapel(draft, stone);
        else if (draft.Spec.Element == Element.Wood) Garden(draft, Rock);
        else Cellar(draft, glow);

        void Rock(Bone bone, Vector3 at, Vector3 size)
        {
            rocks++;
            Vector3 own = stone * (.90f + draft.Chance(90 + rocks) * .20f);
            draft.On(bone).Paint(Colour.Lighter(own, .28f), own * new Vector3(.56f, .50f, .64f), .05f)
                .Push(at, draft.Chance(100 + rocks) * 14 - 7, draft.Chance(140 + rocks) * 24 - 12, draft.Chance(180 + rocks) * 14 - 7)
                .Surface(22, 9, true, (u, v) => Block(u, v, default, size, .48f)).Pop();
        }

        void Crack(Bone bone, Vector3 at, float turn, float size) =>
            draft.On(bone).Paint(Colour.Lighter(glow, .3f), glow, .2f, .95f).Push(at, 0, turn, 0, size).Leaf(crack, .008f).Pop();
    }

    /// <summary>An ellipsoid pressed into a box.</summary>
    private static Vector3 Block(float around, float up, Vector3 centre, Vector3 size, float round)
    {
        (float sin, float cos) = MathF.SinCos(around * MathF.Tau);
        (float high, float ring) = MathF.SinCos((up - .5f) * MathF.PI);
        ring = Power(ring);
        return centre + size * new Vector3(ring * Power(cos), Power(high), ring * Power(sin));

        float Power(float x) => MathF.Sign(x) * MathF.Pow(MathF.Abs(x), round);
    }

    /// <summary>Lies flat on the ground or on a roof.</summary>
    private static void Tuft(UnitDraft draft, Bone bone, Vector3 at, float size) =>
        draft.On(bone).Paint(Colour.Lighter(moss, .22f), moss * new Vector3(.55f, .62f, .55f)).Ball(at, new Vector3(.15f, .050f, .135f) * size, 15, 6);

    /// <summary>Courses of stones around a round body.</summary>
    private static void Courses(UnitDraft draft, Vector3 joint, float depth, params ReadOnlySpan<Vector2> rings)
    {
        foreach (Vector2 ring in rings)
            draft.Shape.Paint(joint, joint).Lathe(new LatheShape(1, depth, Straight: true), 24, 3, new(ring.X - .02f, ring.Y - .010f), new(ring.X + .006f, ring.Y - .008f), new(ring.X + .006f, ring.Y + .008f), new(ring.X - .02f, ring.Y + .010f));
    }

    /// <summary>Bricks around a fire that never goes out, and its chimney.</summary>
    private static void Kiln(UnitDraft draft, Vector3 stone, Vector3 glow)
    {
        Vector3 brick = Colour.Perceptual(.55f, .135f, 34), soot = new(.26f, .13f, .13f);
        draft.On(Bone.Chest).Paint(Colour.Lighter(brick, .16f), brick * new Vector3(.62f, .48f, .60f), .05f)
            .Lathe(new LatheShape(1, .82f), 26, 9, new(0, .60f), new(.31f, .615f), new(.385f, .74f), new(.38f, .92f), new(.27f, 1.07f), new(.12f, 1.13f), new(0, 1.135f));
        Courses(draft, brick * new Vector3(.52f, .40f, .46f), .82f, new(.366f, .70f), new(.388f, .83f), new(.354f, .96f));
        draft.Shape.Push(new Vector3(0, .80f, .316f));
        draft.Shape.Paint(Colour.Lighter(stone, .35f), stone).Leaf(Outline.Scaled(arch, 1.28f), .020f);
        draft.Shape.Paint(soot, glow, 0, .55f).Leaf(arch, .032f);
        foreach ((float x, float high) in (ReadOnlySpan<(float, float)>)[(-.062f, .13f), (.064f, .15f), (0, .22f)])
            draft.Shape.Paint(Colour.Perceptual(.70f, .20f, 42), new Vector3(1, .94f, .62f), 0, 1).Leaf([new(x - .058f, -.12f), new(x + .058f, -.12f), new(x + .040f, -.12f + high * .45f), new(x, -.12f + high), new(x - .040f, -.12f + high * .45f)], .044f);
        draft.Shape.Pop();
        draft.Shape.Paint(Colour.Lighter(brick, .2f), brick * .6f).Lathe(14, 5, new(.085f, 0), new(.080f, .28f), new(.110f, .29f), new(.110f, .345f), new(.060f, .35f)).Move(new Vector3(-.21f, 1.02f, -.13f));
        draft.Shape.Paint(new(1, .90f, .55f), glow, 0, 1).Lathe(12, 3, new(.060f, .33f), new(.035f, .37f), new(0, .44f)).Move(new Vector3(-.21f, 1.02f, -.13f));
    }

    /// <summary>Full to the brim, with a roof over the head and the bucket in one hand.</summary>
    private static void Well(UnitDraft draft, Vector3 stone, Vector3 glow)
    {
        Vector3 wood = Colour.Perceptual(.54f, .08f, 55), tile = Colour.Perceptual(.52f, .135f, 28), iron = new(.42f, .42f, .50f);
        draft.On(Bone.Chest).Paint(Colour.Lighter(stone, .24f), stone * new Vector3(.56f, .56f, .70f), .15f)
            .Lathe(new LatheShape(1, .84f, Straight: true), 24, 6, new(0, .60f), new(.31f, .61f), new(.365f, .98f), new(.425f, .99f), new(.425f, 1.07f), new(.30f, 1.075f));
        Courses(draft, stone * new Vector3(.50f, .50f, .64f), .84f, new(.326f, .72f), new(.346f, .85f));
        draft.Shape.Paint(Colour.Lighter(glow, .5f), glow, .9f, .5f).Push(new Vector3(0, 1.050f, 0), -90, 0, 0).Leaf([.. Array.ConvertAll(Outline.Circle(12, .34f), static p => p * new Vector2(1, .84f))], .016f).Pop();
        // What runs over.
        foreach ((float around, float low) in (ReadOnlySpan<(float, float)>)[(-38, .26f), (22, .17f), (-100, .20f), (96, .24f)])
            draft.Shape.Push(new Vector3(MathF.Sin(around * Curve.Degree) * .43f, 1.06f, MathF.Cos(around * Curve.Degree) * .365f), 4, around, 0).Leaf([new(-.042f, .03f), new(.042f, .03f), new(.030f, -low * .6f), new(0, -low), new(-.030f, -low * .5f)], .022f).Pop();
        draft.On(Bone.Head).Paint(Colour.Lighter(tile, .18f), tile * new Vector3(.62f, .50f, .62f), .15f).Lathe(new LatheShape(1, .9f, Straight: true), 17, 5, new(.24f, 1.355f), new(.365f, 1.345f), new(.285f, 1.425f), new(.295f, 1.43f), new(0, 1.58f));
        Tuft(draft, Bone.ArmR, new(.44f, 1.095f, -.02f), 1.1f);
        Tuft(draft, Bone.ArmL, new(-.43f, 1.10f, .01f), .95f);
        draft.On(Bone.ItemL).Push(new Vector3(-.505f, .02f, .23f));
        draft.Shape.Paint(Colour.Lighter(wood, .15f), wood * .62f).Lathe(15, 4, new(0, 0), new(.090f, .005f), new(.125f, .19f), new(.100f, .195f));
        draft.Shape.Paint(iron, iron * .7f, .6f).Lathe(new LatheShape(1, 1, Straight: true), 15, 2, new(.108f, .055f), new(.114f, .085f), new(.10f, .088f));
        draft.Shape.Paint(Colour.Lighter(glow, .5f), glow, .9f, .5f).Push(new Vector3(0, .175f, 0), -90, 0, 0).Leaf(Outline.Circle(8, .105f), .010f).Pop().Pop();
    }

    /// <summary>Hedges for shoulders, a flower bed on the chest and a pot on the head.</summary>
    private static void Garden(UnitDraft draft, Action<Bone, Vector3, Vector3> rock)
    {
        Vector3 clay = Colour.Perceptual(.62f, .125f, 42), pink = Colour.Perceptual(.78f, .13f, 355), sun = Colour.Perceptual(.87f, .16f, 90), white = new(.99f, .96f, .94f);
        rock(Bone.Chest, new(0, .83f, -.02f), new(.370f, .255f, .275f));
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            draft.On(side.Arm).Paint(Colour.Lighter(moss, .24f), moss * new Vector3(.42f, .52f, .50f));
            foreach ((float x, float y, float z, float size) in (ReadOnlySpan<(float, float, float, float)>)[(.45f, 1.09f, -.01f, .19f), (.57f, 1.02f, .05f, .12f), (.36f, 1.06f, .10f, .11f)])
                draft.Shape.Ball(new(s * x, y, z), new Vector3(size, size * .74f, size), 15, 8);
            Flower(side.Arm, new(s * .50f, 1.17f, .15f), s * 20, -30, s > 0 ? pink : sun, 1.1f);
            Flower(side.Arm, new(s * .60f, 1.08f, .10f), s * 60, -16, white, .85f);
        }
        Tuft(draft, Bone.Chest, new(-.16f, 1.02f, .10f), 1.3f);
        draft.Shape.Paint(Colour.Lighter(moss, .1f), moss * .6f);
        for (int i = -2; i <= 2; i++) draft.Shape.Push(new Vector3(i * .075f, .70f, .262f), -8, i * 10, i * -9, 1.05f).Leaf([new(-.034f, -.02f), new(.034f, -.02f), new(.020f, .09f), new(0, .155f), new(-.020f, .09f)], .014f).Pop();
        Flower(Bone.Chest, new(-.13f, .87f, .272f), -8, -6, pink, 1.15f);
        Flower(Bone.Chest, new(.01f, .82f, .285f), 0, -4, sun, 1.2f);
        Flower(Bone.Chest, new(.15f, .88f, .268f), 10, -6, white, 1.1f);
        draft.On(Bone.Head).Paint(Colour.Lighter(clay, .18f), clay * new Vector3(.66f, .52f, .60f), .1f).Lathe(17, 5, new(.095f, 1.36f), new(.125f, 1.47f), new(.155f, 1.475f), new(.155f, 1.525f), new(0, 1.515f)).Move(new Vector3(0, 0, .13f));
        draft.Shape.Paint(moss, moss * .7f);
        foreach (float turn in (ReadOnlySpan<float>)[-42, 0, 44]) draft.Shape.Push(new Vector3(0, 1.50f, .13f), -6, 0, turn, turn == 0 ? 1.1f : 1).Leaf([new(-.022f, 0), new(.022f, 0), new(.046f, .11f), new(0, .22f), new(-.046f, .11f)], .018f).Pop();

        void Flower(Bone bone, Vector3 at, float turn, float up, Vector3 petal, float size) =>
            draft.On(bone).Push(at, up, turn, at.X * 90, size).Paint(petal, petal * .9f, glow: .15f).Leaf(Outline.Star(5, .080f, .050f), .012f)
                .Paint(petal == sun ? new(.62f, .36f, .18f) : sun, glow: .15f).Leaf(Outline.Circle(6, .026f), .024f).Pop();
    }

    /// <summary>Coloured glass in the chest, and a steeple.</summary>
    private static void Chapel(UnitDraft draft, Vector3 stone)
    {
        UnitColours c = draft.Colours;
        Vector3 slate = Colour.Perceptual(.50f, .10f, 252);
        ReadOnlySpan<Vector3> glass = [Colour.Perceptual(.66f, .20f, 25), Colour.Perceptual(.70f, .15f, 240), Colour.Perceptual(.86f, .16f, 92), Colour.Perceptual(.72f, .17f, 145)];
        draft.On(Bone.Chest).Paint(Colour.Lighter(stone, .26f), stone * new Vector3(.68f, .60f, .66f), .05f).Surface(24, 10, true, static (u, v) => Block(u, v, new(0, .84f, -.02f), new(.365f, .265f, .275f), .42f));
        draft.Shape.Paint(c.Trim, c.Trim * .7f, .8f).Push(new Vector3(0, .845f, .252f)).Leaf(Outline.Circle(14, .205f), .020f);
        draft.Shape.Paint(new(.26f, .18f, .30f), glow: .5f).Leaf(Outline.Circle(14, .176f), .028f);
        for (int i = 0; i < 8; i++)
            draft.Shape.Paint(Colour.Lighter(glass[i % 4], .35f), glass[i % 4], .4f, .75f).Push(default, 0, 0, i * 45).Leaf([new(0, .042f), new(.046f, .105f), new(.030f, .156f), new(-.030f, .156f), new(-.046f, .105f)], .036f).Pop();
        draft.Shape.Paint(new(1, .98f, .84f), c.Trim, .5f, .8f).Leaf(Outline.Circle(8, .040f), .044f).Pop();
        Spire(Bone.Head, new(0, 1.36f, .14f), .215f, .25f);
        foreach (Side side in Side.Both) Spire(side.Arm, new(side.Sign * .45f, 1.09f, 0), .125f, .20f);

        void Spire(Bone bone, Vector3 at, float wide, float high)
        {
            draft.On(bone).Paint(Colour.Lighter(slate, .22f), slate * new Vector3(.66f, .60f, .78f), .3f)
                .Lathe(new LatheShape(1, 1, Straight: true), 17, 4, new(wide * .7f, 0), new(wide, .006f), new(wide * .56f, high * .42f), new(0, high)).Move(at);
            draft.Shape.Paint(Colour.Lighter(c.Trim, .2f), c.Trim * .8f, .9f).Ball(at + new Vector3(0, high + .012f, 0), .030f, 9, 6);
        }
    }

    /// <summary>A barrel with iron hoops, a tap, and a bottle that nobody has missed.</summary>
    private static void Cellar(UnitDraft draft, Vector3 glow)
    {
        UnitColours c = draft.Colours;
        Vector3 oak = Colour.Perceptual(.52f, .085f, 52), iron = new(.36f, .34f, .44f), bottle = Colour.Perceptual(.50f, .11f, 150), web = new(.93f, .92f, .98f);
        draft.On(Bone.Chest).Paint(Colour.Lighter(oak, .20f), oak * new Vector3(.58f, .46f, .62f), .15f)
            .Lathe(new LatheShape(1, .86f, .035f, 10), 30, 7, new(0, .575f), new(.27f, .58f), new(.355f, .72f), new(.375f, .84f), new(.35f, .97f), new(.285f, 1.085f), new(0, 1.08f));
        foreach ((float wide, float y) in (ReadOnlySpan<(float, float)>)[(.335f, .665f), (.350f, 1.005f)])
            draft.Shape.Paint(Colour.Lighter(iron, .25f), iron * .7f, .7f).Lathe(new LatheShape(1, .86f, Straight: true), 24, 3, new(wide, y - .028f), new(wide + .022f, y - .024f), new(wide + .022f, y + .024f), new(wide, y + .028f));
        draft.Shape.Paint(c.Trim, c.Trim * .65f, .85f).Tube(8, 5, [new(0, .80f, .30f), new(0, .80f, .39f), new(0, .755f, .42f)], [.034f, .030f, .028f]).Ball(new(0, .865f, .365f), new Vector3(.062f, .018f, .018f), 8, 5);
        draft.Shape.Paint(Colour.Lighter(glow, .3f), glow, .8f, .8f).Push(new Vector3(0, .70f, .42f)).Leaf([new(0, .050f), new(.030f, -.015f), new(0, -.045f), new(-.030f, -.015f)], .026f).Pop();
        draft.On(Bone.ArmL).Push(new Vector3(-.45f, 1.08f, 0), 0, 0, 12, 1);
        draft.Shape.Paint(Colour.Lighter(bottle, .3f), bottle * .62f, .85f, .1f).Lathe(14, 5, new(0, 0), new(.068f, .006f), new(.070f, .15f), new(.026f, .20f), new(.026f, .27f), new(0, .272f)).Pop();
        draft.On(Bone.ArmR).Paint(web, web, glow: .6f);
        for (int i = 0; i < 4; i++) draft.Shape.Push(new Vector3(.40f, 1.12f, .10f), -50, 0, i * 38 - 57).Leaf([new(-.005f, 0), new(.005f, 0), new(.003f, .19f), new(-.003f, .19f)], .004f).Pop();
        draft.On(Bone.Head).Paint(Colour.Lighter(oak, .15f), oak * .6f, .1f).Lathe(new LatheShape(1, 1, Straight: true), 17, 4, new(.13f, 1.355f), new(.175f, 1.36f), new(.175f, 1.435f), new(0, 1.44f)).Move(new Vector3(0, 0, .14f));
    }
}
