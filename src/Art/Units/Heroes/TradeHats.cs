using System.Numerics;
using Art.Meshes;

namespace Art.Units.Heroes;

/// <summary>Hats that tell what somebody does.</summary>
internal static class TradeHats
{
    /// <summary>A brim turned up on three sides, one corner ahead.</summary>
    public static void Tricorn(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        int start = draft.Shape.VertexCount;
        Vector3 felt = c.Main * .62f;
        draft.On(Bone.Hat).Paint(felt, felt * Cloth.Shade).Lathe(24, 6, new(.285f, 1.33f), new(.285f, 1.42f), new(.22f, 1.53f), new(0, 1.555f));
        draft.Shape.Surface(48, 6, true, (u, v) => Vector3.Lerp(Corner(u, 0), Corner(u, 1), v < .5f ? v * 2 : 2 - v * 2) + new Vector3(0, v is 0 or .5f or 1 ? 0 : v < .5f ? -.012f : .012f, 0));
        // Felt has no edge of light where it turns away from the eye, as little as what looks down.
        foreach (ref Vertex v in draft.Shape.LastShape) v.Normal = Vector3.Normalize(Vector3.Normalize(v.Position with { Y = 0 }) - Vector3.UnitY);
        draft.Shape.Paint(c.Trim, c.Trim * .8f, .8f).Surface(48, 5, true, (u, v) => Corner(u, 1) + .017f * new Vector3(0, MathF.Sin(v * MathF.Tau), 0) + .017f * MathF.Cos(v * MathF.Tau) * Vector3.Normalize(Corner(u, 1) with { Y = 0 }));
        Hats.Plume(draft, c.Pale, Vector3.Lerp(c.Pale, c.Second, .4f), [new(.24f, 1.42f, .14f), new(.36f, 1.60f, .04f), new(.41f, 1.72f, -.14f), new(.35f, 1.68f, -.32f)], .016f, .070f, .064f, 0);
        if (draft.Shape.IsFine)
        {
            // Braid along the seam of each turned-up side, and a rosette where the feather is pinned.
            draft.Shape.Paint(c.Trim, c.Trim * .8f, .5f).Surface(48, 8, true, Braid);
            for (int i = 0; i < 8; i++)
            {
                (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 8);
                draft.Shape.Paint(c.Pale, c.Pale * .84f).Ball(new(.245f + cos * .030f, 1.43f + sin * .030f, .175f - cos * .020f), new Vector3(.020f, .020f, .016f), 8, 6);
            }
        }
        draft.Shape.Paint(c.Glow, gloss: .6f, glow: .3f).Ball(new(.266f, 1.43f, .207f), new Vector3(.030f, .030f, .028f), 10, 7);
        Hats.Tilt(draft, start, -5, -5);
    }

    /// <summary>As thick as the felt and a little more, so that it is seen on both sides.</summary>
    private static Vector3 Braid(float around, float v)
    {
        Vector3 low = Corner(around, 0), high = Corner(around, 1), up = Vector3.Normalize(high - low), ahead = Vector3.Normalize(high with { Y = 0 });
        var off = Vector3.Normalize(ahead * up.Y - Vector3.UnitY * Vector3.Dot(up, ahead));
        (float sin, float cos) = MathF.SinCos(v * MathF.Tau);
        return Vector3.Lerp(low, high, .70f) + up * (.011f * sin) + off * (.021f * cos);
    }

    private static Vector3 Corner(float around, float outwards)
    {
        (float sin, float cos) = MathF.SinCos(around * MathF.Tau);
        float corner = .5f + .5f * MathF.Cos(around * MathF.Tau * 3), sharp = corner * corner;
        float radius = float.Lerp(.265f, float.Lerp(.355f, .52f, sharp), outwards);
        return new(sin * radius, 1.345f + outwards * float.Lerp(.165f, .045f, sharp), cos * radius);
    }

    public static void Top(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        int start = draft.Shape.VertexCount;
        Vector3 silk = draft.Spec.Clothes == Clothes.Sooted ? Colour.Perceptual(.93f, .015f, 85) : c.Dark * .8f;
        Brimmed(draft, silk, .42f, .02f, .2f);
        draft.Shape.Paint(Colour.Lighter(silk, .12f), silk * .8f, .25f).Lathe(new LatheShape(1, 1, Straight: true), 26, 8, new(.265f, 1.34f), new(.235f, 1.46f), new(.245f, 1.62f), new(.272f, 1.74f), new(.255f, 1.755f), new(0, 1.75f));
        draft.Shape.Paint(c.Main, c.Main * .7f).Lathe(26, 3, new(.250f, 1.365f), new(.262f, 1.375f), new(.246f, 1.44f), new(.232f, 1.445f));
        Hats.Tilt(draft, start, -5, -9);
    }

    public static void Bakers(UnitDraft draft)
    {
        Vector3 linen = Colour.Perceptual(.97f, .01f, 85), shade = linen * new Vector3(.80f, .78f, .87f);
        int start = draft.Shape.VertexCount;
        draft.On(Bone.Hat).Paint(linen, shade).Lathe(new LatheShape(1, 1, .10f, 9), 40, 9, new(.26f, 1.42f), new(.35f, 1.50f), new(.37f, 1.60f), new(.27f, 1.70f), new(0, 1.73f));
        draft.Shape.Paint(linen, linen * .92f).Lathe(26, 3, new(.305f, 1.29f), new(.318f, 1.305f), new(.300f, 1.44f), new(.27f, 1.45f));
        Hats.Tilt(draft, start, -4, 7);
    }

    public static void Straw(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        int start = draft.Shape.VertexCount;
        Vector3 straw = Colour.Perceptual(.86f, .10f, 88);
        Brimmed(draft, straw, .53f, -.045f, 0);
        draft.Shape.Paint(straw, straw * new Vector3(.8f, .72f, .66f)).Lathe(26, 6, new(.285f, 1.33f), new(.275f, 1.43f), new(.20f, 1.52f), new(0, 1.54f));
        draft.Shape.Paint(c.Main, c.Main * .7f).Lathe(26, 3, new(.280f, 1.35f), new(.298f, 1.36f), new(.288f, 1.42f), new(.27f, 1.425f));
        Hats.Tilt(draft, start, -9, 4);
    }

    /// <summary>A copper roof with a cock that shows where the wind comes from.</summary>
    public static void Weathercock(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 copper = draft.Spec.Clothes == Clothes.Gilded ? Colour.Perceptual(.86f, .13f, 88) : Colour.Perceptual(.70f, .08f, 178);
        Brimmed(draft, copper, .48f, -.04f, .4f);
        draft.Shape.Paint(copper, copper * new Vector3(.62f, .62f, .74f), .4f).Lathe(new LatheShape(1, 1, Straight: true), 8, 5, new(.38f, 1.32f), new(.29f, 1.47f), new(.07f, 1.59f), new(0, 1.60f));
        draft.On(Bone.HatTip).Paint(c.Trim, c.Trim * .75f, .85f).Lathe(8, 2, new(.012f, 1.55f), new(.012f, 1.72f)).Ball(new(0, 1.585f, 0), .028f, 9, 6);
        draft.Shape.Push(new Vector3(0, 1.655f, 0), 0, 24, 0)
            .Box(default, new(.20f, .010f, .010f), .004f).Plate([new(.19f, .045f), new(.28f, 0), new(.19f, -.045f)], .010f, .006f).Plate([new(-.15f, 0), new(-.24f, .045f), new(-.20f, 0), new(-.24f, -.045f)], .010f, .006f)
            .Plate([new(.045f, .04f), new(.075f, .10f), new(.085f, .17f), new(.135f, .175f), new(.095f, .215f), new(.075f, .255f), new(.035f, .235f), new(.02f, .14f), new(-.05f, .14f), new(-.10f, .24f), new(-.16f, .22f), new(-.15f, .12f), new(-.08f, .05f)], .014f, .010f, .01f)
            .Pop();
    }

    public static void Nightcap(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 wool = Colour.Perceptual(.95f, .02f, 85), cloth = draft.Spec.Clothes == Clothes.Lampshade ? Colour.Perceptual(.58f, .14f, 290) : Colour.Perceptual(.66f, .11f, 235);
        Vector3[] fall = [new(0, 1.34f, 0), new(0, 1.48f, 0), new(.06f, 1.64f, -.02f), new(.22f, 1.72f, -.02f), new(.38f, 1.62f, 0), new(.44f, 1.44f, .02f)];
        draft.On(Bone.Hat).Paint(cloth, cloth * new Vector3(.62f, .56f, .74f)).Tube(22, 16, fall, [.30f, .275f, .19f, .125f, .085f, .045f]);
        draft.Shape.Paint(wool, wool * new Vector3(.80f, .76f, .86f)).Surface(28, 7, true, (u, v) => Hair.Ring(u, v, .285f, .05f) + new Vector3(0, 1.365f, 0)).Ball(new(.445f, 1.39f, .02f), .082f, 12, 8);
        draft.Shape.Paint(c.Trim, c.Trim, .2f, .4f).Plate(Outline.Star(5, .075f, .036f), .02f, .012f, .012f).Move(new Vector3(-.02f, 1.52f, .245f));
    }

    /// <summary>A moth's two feathered feelers on a fine band.</summary>
    public static void Feelers(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        draft.Shape.Paint(c.Trim, c.Trim * .8f, .8f).Band(1.17f, .018f);
        draft.Shape.Paint(c.Glow, gloss: .5f, glow: .5f).Ball(Head.At(46, 0, 1.21f), new Vector3(.028f, .038f, .02f), 8, 6);
        Vector3 plume = Colour.Lighter(c.Main, .45f);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            Vector3[] stem = [new(s * .07f, 1.44f, .14f), new(s * .12f, 1.60f, .20f), new(s * .25f, 1.73f, .20f), new(s * .42f, 1.72f, .14f)];
            draft.On(Bone.Hat).Paint(plume, c.Main).Tube(6, 12, stem, [.014f, .013f, .011f, .006f]);
            for (int i = 0; i < 9; i++)
            {
                Vector3 at = Spline.At(stem, .28f + i * .085f), along = Vector3.Normalize(Spline.At(stem, .34f + i * .085f) - at);
                Vector3 barb = new Vector3(-along.Y, along.X, 0) * (.075f - .006f * Math.Abs(i - 3)) + along * .03f;
                draft.Shape.Tube(5, 3, [at, at + barb], [.012f, .008f]).Tube(5, 3, [at, at - barb + along * .06f], [.012f, .008f]);
            }
        }
    }

    private static void Brimmed(UnitDraft draft, Vector3 colour, float radius, float rise, float gloss) =>
        draft.On(Bone.Hat).Paint(colour, colour * new Vector3(.72f, .66f, .68f), gloss)
            .Lathe(32, 6, new(.25f, 1.335f), new((.25f + radius) / 2, 1.335f + rise * .35f), new(radius, 1.335f + rise), new(radius, 1.355f + rise), new((.25f + radius) / 2, 1.362f + rise * .35f), new(.25f, 1.365f));
}
