using System.Numerics;
using Art.Meshes;

namespace Art.Units.Heroes;

/// <summary>What is worn on the head with a costume.</summary>
internal static class CostumeHats
{
    private static readonly Vector3 gold = Colour.Perceptual(.86f, .14f, 88), cream = Colour.Perceptual(.97f, .02f, 85), cherry = Colour.Perceptual(.58f, .21f, 24);

    /// <summary>A star above the forehead, and its tail across the hair.</summary>
    public static void Comet(UnitDraft draft)
    {
        Vector3 tail = Colour.Perceptual(.88f, .07f, 250), far = Colour.Perceptual(.62f, .15f, 268);
        draft.Shape.Paint(gold, gold * .8f, .8f).Band(1.17f, .020f);
        draft.On(Bone.Hat);
        for (int i = 0; i < 3; i++)
        {
            float high = 1.60f + .05f * (1 - i), low = .035f * i;
            draft.Shape.Paint(i == 1 ? gold : tail, i == 1 ? tail : far, .3f, .35f)
                .Tube(8, 12, [new(.10f, 1.53f - low, .20f), new(-.04f, high, .05f), new(-.24f, high - .01f, -.12f), new(-.42f, high - .12f - low, -.26f)], [.048f - .010f * i, .046f, .034f, 0], 1, .45f);
        }
        draft.Shape.Paint(Colour.Lighter(gold, .35f), gold, .5f, .5f).Push(new Vector3(.13f, 1.50f, .255f), -20, 20, -12).Plate(Outline.Star(5, .135f, .064f), .026f, .016f, .022f).Pop();
        foreach ((float x, float y, float size) in (ReadOnlySpan<(float, float, float)>)[(-.12f, 1.745f, .034f), (-.30f, 1.70f, .026f)])
            draft.Shape.Paint(gold, gold, .3f, .6f).Push(new Vector3(x, y, 0), 0, 0, 20).Plate(Outline.Star(5, size, size * .45f), .010f, .006f).Pop();
    }

    /// <summary>The moon, standing on the head with its horns up, and a star between them.</summary>
    public static void Crescent(UnitDraft draft)
    {
        Vector3 silver = Colour.Perceptual(.93f, .03f, 250);
        draft.Shape.Paint(silver, silver * .7f, .8f).Band(1.17f, .020f);
        Costumes.Moon(draft.On(Bone.Hat), new(0, 1.685f, .02f), .175f, silver, .4f);
        Vector3 glow = draft.Colours.Glow;
        draft.Shape.Paint(Colour.Lighter(glow, .4f), glow, .4f, .7f).Push(new Vector3(0, 1.715f, .02f)).Plate(Outline.Spark(.095f), .020f, .012f, .014f).Pop();
        foreach (Side side in Side.Both)
            draft.On(Bone.Head).Paint(silver, silver * .8f, .7f, .2f).Push(Head.At(50, side.Sign * 34, 1.22f), -30, side.Sign * 34, 0).Plate(Outline.Spark(.045f), .010f, .006f).Pop();
    }

    /// <summary>A crown of biscuit, filled with cream.</summary>
    public static void Cake(UnitDraft draft)
    {
        Vector3 biscuit = Colour.Perceptual(.74f, .12f, 68), pink = Colour.Perceptual(.80f, .12f, 5);
        int start = draft.Shape.VertexCount;
        draft.On(Bone.Hat).Paint(biscuit, biscuit * .75f, .15f).Lathe(new LatheShape(1, 1, .04f, 14), 56, 4, new(.225f, 1.385f), new(.245f, 1.39f), new(.275f, 1.50f), new(.24f, 1.505f));
        for (int i = 0; i < 7; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 7);
            draft.Shape.Paint(biscuit, biscuit * .8f, .15f).Push(new Vector3(sin * .268f, 1.49f, cos * .268f), 0, i * 360f / 7, 0).Plate([new(-.062f, -.02f), new(.062f, -.02f), new(0, .125f)], .018f, .014f, .006f).Pop();
            draft.Shape.Paint(cherry, cherry * .7f, .8f).Ball(new(sin * .272f, 1.625f, cos * .272f), .029f, 9, 6);
        }
        draft.Shape.Paint(cream, pink, .3f).Lathe(new LatheShape(1, 1, .08f, 7), 42, 10, new(.235f, 1.46f), new(.255f, 1.52f), new(.20f, 1.58f), new(.205f, 1.61f), new(.145f, 1.67f), new(.145f, 1.695f), new(.075f, 1.75f), new(0, 1.79f));
        draft.Shape.Paint(cherry, cherry * .7f, .8f).Ball(new(0, 1.815f, 0), .052f, 12, 8);
        Hats.Tilt(draft, start, -4, -5);
    }

    /// <summary>A postman's cap with a peak and a winged letter.</summary>
    public static void Kepi(UnitDraft draft)
    {
        Vector3 red = Colour.Perceptual(.58f, .20f, 26), navy = Colour.Perceptual(.36f, .10f, 262);
        int start = draft.Shape.VertexCount;
        draft.On(Bone.Hat).Paint(red, red * Cloth.Shade).Lathe(28, 7, new(.285f, 1.33f), new(.288f, 1.42f), new(.335f, 1.50f), new(.325f, 1.545f), new(.20f, 1.575f), new(0, 1.58f));
        draft.Shape.Paint(navy, navy * .7f).Lathe(28, 3, new(.285f, 1.335f), new(.300f, 1.345f), new(.300f, 1.415f), new(.285f, 1.42f));
        draft.Shape.Paint(gold, gold * .8f, .8f).Lathe(28, 3, new(.296f, 1.408f), new(.310f, 1.418f), new(.298f, 1.430f));
        draft.Shape.Paint(navy, navy * .6f, .8f).Surface(24, 5, true, (u, v) =>
        {
            float t = u <= .5f ? u * 2 : 2 - u * 2, thin = u is 0 or .5f ? 0 : u < .5f ? .010f : -.010f, angle = float.Lerp(-62, 62, t) * Curve.Degree;
            float reach = .275f + v * .155f * MathF.Cos(angle * .9f);
            return new(MathF.Sin(angle) * reach, 1.345f - .050f * v * v + thin, MathF.Cos(angle) * reach);
        });
        draft.Shape.Paint(cream, cream * .9f).Push(new Vector3(0, 1.475f, .318f), -16, 0, 0).Box(default, new(.060f, .042f, .012f), .006f);
        draft.Shape.Paint(red, red * .7f, .5f).Ball(new(0, -.002f, .013f), new Vector3(.017f, .017f, .008f), 8, 5);
        foreach (Side side in Side.Both)
            draft.Shape.Paint(gold, gold * .8f, .8f).Plate([new(side.Sign * .055f, -.02f), new(side.Sign * .145f, .055f), new(side.Sign * .115f, .005f), new(side.Sign * .055f, .03f)], .010f, .006f);
        draft.Shape.Pop();
        Hats.Tilt(draft, start, -5, -6);
    }

    /// <summary>Two horns, and small flames where others wear jewels.</summary>
    public static void EmberHorns(UnitDraft draft)
    {
        Vector3 coal = Colour.Perceptual(.34f, .02f, 300), ember = Colour.Perceptual(.70f, .19f, 44), spark = Colour.Perceptual(.90f, .14f, 85);
        draft.Shape.Paint(coal, coal * .7f, .6f).Band(1.17f, .026f);
        for (int i = -2; i <= 2; i++)
        {
            float high = .20f - .030f * MathF.Abs(i);
            draft.On(Bone.Hat).Paint(spark, ember, 0, .7f).Push(Head.At(44 + 2 * MathF.Abs(i), i * 24, 1.16f), -8, i * 24, -i * 7)
                .Leaf([new(-.040f, 0), new(.040f, 0), new(.046f, high * .35f), new(.012f, high * .7f), new(.018f, high), new(-.022f, high * .7f), new(-.046f, high * .4f)], .020f).Pop();
        }
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            draft.On(Bone.Hat).Paint(ember, coal, .4f, .1f).Tube(10, 10, [new(s * .20f, 1.38f, -.02f), new(s * .34f, 1.50f, -.05f), new(s * .38f, 1.66f, -.10f), new(s * .30f, 1.78f, -.14f)], [.062f, .052f, .036f, 0]);
        }
    }

    /// <summary>A paper cone with stripes and a shock of streamers.</summary>
    public static void PartyHat(UnitDraft draft)
    {
        Vector3 night = Colour.Perceptual(.40f, .14f, 280);
        Vector3[] papers = [cherry, gold, Colour.Perceptual(.68f, .13f, 190), cream];
        int start = draft.Shape.VertexCount;
        for (int i = 0; i < 6; i++)
        {
            float low = 1.37f + .065f * i, wide = .262f * (1 - i / 6.6f), next = .262f * (1 - (i + 1) / 6.6f);
            Vector3 colour = i % 2 == 0 ? night : papers[i / 2 % 4];
            draft.On(Bone.Hat).Paint(colour, colour * .82f, .3f).Lathe(new LatheShape(1, 1, Straight: true), 24, 3, new(wide * .9f, low), new(wide, low), new(next, low + .065f), new(next * .8f, low + .065f));
        }
        for (int i = 0; i < 11; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.4f);
            Vector3 top = new(0, 1.75f, 0);
            draft.On(Bone.HatTip).Paint(papers[i % 4], papers[i % 4] * .85f).Tube(5, 5, [top, top + new Vector3(sin * .07f, .085f, cos * .07f), top + new Vector3(sin * .15f, .055f + i % 3 * .02f, cos * .15f)], [.012f, .017f, .010f]);
        }
        draft.On(Bone.Hat).Paint(gold, gold * .8f, .7f).Surface(28, 6, true, (u, v) => Hair.Ring(u, v, .262f, .020f) + new Vector3(0, 1.375f, 0));
        Hats.Tilt(draft, start, -6, -13);
    }

    /// <summary>A bee's hood with two soft bobbles on springs.</summary>
    public static void Bobbles(UnitDraft draft)
    {
        Vector3 black = Colour.Perceptual(.27f, .03f, 290), honey = Colour.Perceptual(.85f, .16f, 90);
        draft.Shape.Paint(honey, honey * new Vector3(.86f, .74f, .66f)).Shell(1.19f, 44, 112, 140, thickness: .03f);
        draft.On(Bone.Head).Paint(black, black * .8f)
            .Tube(8, 16, [Head.At(112, -76, 1.17f), Head.At(70, -50, 1.21f), Head.At(44, 0, 1.22f), Head.At(70, 50, 1.21f), Head.At(112, 76, 1.17f)], [.018f, .022f, .026f, .022f, .018f]);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            draft.On(Bone.Hat).Paint(black, black).Tube(7, 8, [new(s * .10f, 1.49f, .06f), new(s * .15f, 1.62f, .10f), new(s * .24f, 1.72f, .12f)], [.015f, .014f, .013f]);
            draft.Shape.Paint(Colour.Lighter(black, .15f), black, .2f).Ball(new(s * .255f, 1.755f, .12f), .066f, 12, 8);
        }
    }
}
