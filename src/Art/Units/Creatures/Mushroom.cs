using System.Numerics;
using Art.Meshes;

namespace Art.Units.Creatures;

/// <summary>A grumpy stem under a cap that is named after what it looks like.</summary>
internal static class Mushroom
{
    private static readonly Vector2[] blade = [new(-.022f, 0), new(.022f, 0), new(.014f, .09f), new(.030f, .17f), new(-.006f, .10f)];

    public static void Sculpt(UnitDraft draft)
    {
        draft.Height = 1.15f;
        draft.Moves = "stubby";
        draft.Crown = (Bone.Head, new(0, 1.02f, 0), .17f);
        draft.Face = FaceStyle.Cap;
        Vector3 stem = Colour.Perceptual(.93f, .045f, 82), foot = Colour.Perceptual(.46f, .07f, 50);
        draft.On(Bone.Hips).Paint(stem, stem * new Vector3(.80f, .66f, .66f))
            .Surface(28, 14, true, Stem, Skin.FaceOver(new(0, .35f, 0), .33f, .33f), p => p.Z > .06f)
            .Rebind(p => p.Y < .3f ? Bone.Hips : Bone.Chest);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            // The feet stand so far in front that they are seen from above, too.
            draft.On(side.Leg).Tint(foot, .14f).Ball(new(s * .15f, .065f, .19f), new Vector3(.125f, .078f, .18f), 15, 8);
            if (draft.Spec.Kind == UnitKind.Boss) Arm(draft, side);
            else draft.On(side.Wing).Paint(stem, stem * new Vector3(.82f, .68f, .68f)).Ball(new(s * .375f, .275f, -.03f), new Vector3(.086f, .098f, .086f), 15, 9);
        }
        if (draft.Spec.Kind == UnitKind.Boss)
        {
            Spotted(draft, Colour.Perceptual(.54f, .13f, draft.Colours.Hue));
            Honours(draft);
        }
        else
        {
            switch (draft.Spec.Element)
            {
                case Element.Fire: Chilli(draft); break;
                case Element.Water: Umbrella(draft); break;
                case Element.Wood: Mossy(draft); break;
                case Element.Light: Lantern(draft); break;
                default: Night(draft); break;
            }
        }
    }

    /// <summary>A sleeve with a golden cuff and a white glove. The right one holds the gavel that opens every meeting.</summary>
    private static void Arm(UnitDraft draft, Side side)
    {
        float s = side.Sign;
        Vector3 coat = Colour.Perceptual(.40f, .11f, 305), glove = new(.99f, .97f, .94f), shade = new(.74f, .72f, .84f), wood = Colour.Perceptual(.52f, .09f, 50);
        Vector3 hand = new(s * .545f, .240f, .06f);
        draft.On(side.Wing).Paint(Colour.Lighter(coat, .15f), coat * .7f, .1f)
            .Tube(14, 10, [new(s * .25f, .36f, -.02f), new(s * .40f, .355f, -.01f), new(s * .505f, .29f, .03f)], [.085f, .105f, .092f]);
        draft.Shape.Paint(draft.Colours.Trim, draft.Colours.Trim * .65f, .7f).Ball(new(s * .512f, .280f, .034f), new Vector3(.094f, .045f, .098f), 14, 7);
        draft.Shape.Paint(glove, shade).Ball(hand, new Vector3(.088f, .080f, .090f), 15, 9);
        for (int i = 0; i < 3; i++) draft.Shape.Ball(hand + new Vector3(s * (.045f - i * .036f), -.040f, .070f - i * .004f), new Vector3(.031f, .046f, .036f), 9, 6);
        draft.Shape.Ball(hand + new Vector3(-s * .070f, .030f, .045f), new Vector3(.030f, .042f, .032f), 9, 6);
        if (s < 0) return;
        draft.Skeleton = draft.Skeleton.With((side.WingTip, hand));
        draft.On(side.WingTip).Push(hand + new Vector3(.02f, 0, .05f), -30, 0, -16).Paint(Colour.Lighter(wood, .2f), wood * .6f, .3f)
            .Tube(9, 4, [new(0, -.14f, 0), new(0, .10f, 0), new(0, .30f, 0)], [.022f, .020f, .024f]);
        draft.Shape.Push(new Vector3(0, .34f, 0), 0, 0, 90).Lathe(18, 6, new(0, -.150f), new(.085f, -.145f), new(.078f, -.05f), new(.078f, .05f), new(.085f, .145f), new(0, .150f));
        draft.Shape.Paint(draft.Colours.Trim, draft.Colours.Trim * .7f, .8f).Lathe(18, 3, new(.080f, -.030f), new(.092f, 0), new(.080f, .030f)).Pop().Pop();
    }

    private static Vector3 Stem(float around, float up)
    {
        (float sin, float cos) = MathF.SinCos(around * MathF.Tau);
        float radius = up is 0 or 1 ? 0 : float.Lerp(.31f, .22f, up) + .05f * MathF.Sin(up * 3.1f);
        return new(cos * radius, .06f + up * .60f, sin * radius);
    }

    /// <summary>Pale gills below, which one sees when it rears up.</summary>
    private static void Gills(UnitDraft draft, Vector3 colour, float wide, float glow = 0) =>
        draft.On(Bone.Head).Paint(colour, colour * .82f, 0, glow).Lathe(new LatheShape(1, 1, .05f, 11), 28, 3, new(.18f, .585f), new(wide * .7f, .545f), new(wide, .565f));

    private static void Spotted(UnitDraft draft, Vector3 cap)
    {
        Gills(draft, new(.98f, .92f, .84f), .46f);
        draft.On(Bone.Head).Paint(Colour.Lighter(cap, .12f), cap * new Vector3(.56f, .46f, .6f), .15f)
            .Lathe(32, 12, new(0, .62f), new(.36f, .56f), new(.50f, .58f), new(.49f, .68f), new(.36f, .88f), new(.16f, 1.02f), new(0, 1.05f));
        Dots(draft, new(.98f, .95f, .86f), 9, 1);
    }

    /// <summary>Long in office: a monocle, a moustache, the chain with its seal, and what grows on somebody who never moves.</summary>
    private static void Honours(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 white = Colour.Perceptual(.95f, .02f, 95), mildew = Colour.Perceptual(.80f, .10f, 165), damp = Colour.Perceptual(.42f, .10f, 160), gold = Colour.Lighter(c.Trim, .15f);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            draft.On(Bone.Hips).Paint(white, white * new Vector3(.80f, .80f, .88f)).Tube(11, 9, [new(0, .262f, .335f), new(s * .085f, .240f, .345f), new(s * .165f, .232f, .300f), new(s * .215f, .300f, .250f)], [.030f, .048f, .036f, 0]);
        }
        Vector3 eye = new(-.128f, .362f, .300f);
        draft.Shape.Paint(gold, c.Trim * .65f, .9f).Push(eye, 90, -22, 0).Surface(20, 6, true, static (u, v) => Heroes.Hair.Ring(u, v, .088f, .012f)).Pop();
        draft.Shape.Tube(6, 9, [eye + new Vector3(-.085f, -.02f, -.02f), new(-.275f, .26f, .200f), new(-.295f, .16f, .150f)], [.007f, .007f, .007f]);
        Vector3[] chain = new Vector3[9];
        for (int i = 0; i < chain.Length; i++)
        {
            (float sin, float cos) = MathF.SinCos((i - 4) * 26 * Curve.Degree);
            chain[i] = new(sin * .365f, .115f + .085f * (1 - cos), cos * .365f);
            draft.Shape.Ball(chain[i], i == 4 ? .010f : .030f, 9, 6);
        }
        draft.Shape.Tube(7, 18, chain, [.014f, .014f]);
        draft.Shape.Push(new Vector3(0, .085f, .385f), -14, 0, 0).Leaf(Outline.Star(9, .082f, .066f), .026f).Paint(Colour.Lighter(c.Glow, .2f), c.Glow, .6f, .4f).Leaf(Outline.Circle(9, .042f), .040f).Pop();

        // Blotches over the cap, drops along its rim, and a family at one side.
        foreach ((float around, float far, float size) in (ReadOnlySpan<(float, float, float)>)[(-58, .45f, 1.25f), (-20, .34f, .9f), (38, .46f, 1.3f), (84, .40f, 1), (128, .45f, 1.2f), (-112, .44f, 1.1f), (172, .42f, 1.2f)])
        {
            (float sin, float cos) = MathF.SinCos(around * Curve.Degree);
            float high = 1.035f - 1.45f * far * far;
            draft.On(Bone.Head).Paint(mildew, Vector3.Lerp(mildew, damp, .5f)).Push(new Vector3(sin * far, high, cos * far), -90 + far * 118, around, around, size)
                .Leaf([new(-.085f, .010f), new(-.040f, .072f), new(.026f, .050f), new(.088f, .060f), new(.076f, -.020f), new(.020f, -.070f), new(-.045f, -.052f)], .012f).Pop();
        }
        for (int i = 0; i < 9; i++)
        {
            (float sin, float cos) = MathF.SinCos((i * 40 + 20) * Curve.Degree);
            float low = .075f + .035f * (i * 7 % 3);
            draft.Shape.Paint(damp, Colour.Lighter(damp, .25f), .8f).Push(new Vector3(sin * .495f, .615f, cos * .495f), 4, i * 40 + 20, 0).Leaf([new(-.040f, .03f), new(.040f, .03f), new(.024f, -low * .5f), new(0, -low - .03f), new(-.024f, -low * .5f)], .028f).Pop();
        }
        Vector3 young = Colour.Perceptual(.74f, .12f, 62);
        foreach ((float x, float y, float z, float size) in (ReadOnlySpan<(float, float, float, float)>)[(-.36f, .80f, .16f, 1.1f), (-.43f, .73f, .06f, .75f), (-.33f, .83f, .02f, .85f)])
        {
            draft.Shape.Push(new Vector3(x, y, z), 14, 0, 36, size);
            draft.Shape.Paint(white, white * .82f).Tube(8, 4, [new(0, -.03f, 0), new(0, .05f, 0), new(0, .11f, 0)], [.030f, .026f, .028f]);
            draft.Shape.Paint(Colour.Lighter(young, .2f), young * .62f, .3f).Lathe(13, 5, new(.030f, .085f), new(.090f, .090f), new(.072f, .140f), new(0, .168f)).Pop();
        }
    }

    private static void Dots(UnitDraft draft, Vector3 colour, int count, float size)
    {
        draft.On(Bone.Head).Paint(colour, colour * .9f);
        for (int i = 0; i < count; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.4f + 1);
            float outwards = .30f + .62f * (i % 3) / 2f, radius = float.Lerp(.18f, .47f, outwards);
            draft.Shape.Ball(new(sin * radius, 1.02f - .36f * outwards * outwards, cos * radius), new Vector3(.066f - .012f * (i % 2), .030f, .066f) * size, 10, 6);
        }
    }

    /// <summary>Red, glossy and bent to its tip, with the green collar that chillies have.</summary>
    private static void Chilli(UnitDraft draft)
    {
        Vector3 red = Colour.Perceptual(.60f, .215f, 27), green = Colour.Perceptual(.62f, .16f, 135), seed = Colour.Perceptual(.92f, .10f, 92);
        Gills(draft, Colour.Perceptual(.88f, .09f, 70), .45f);
        draft.On(Bone.Head).Paint(Colour.Lighter(red, .22f), red * new Vector3(.62f, .30f, .44f), .75f)
            .Surface(30, 14, true, (u, v) =>
            {
                Vector2 p = Spline.At((Vector2[])[new(0, .62f), new(.36f, .56f), new(.51f, .59f), new(.47f, .72f), new(.31f, .90f), new(.17f, 1.04f), new(.075f, 1.15f), new(0, 1.20f)], v);
                (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
                // The tip falls to one side.
                float bend = Curve.Smooth(.80f, 1.20f, p.Y);
                return new(p.X * cos + .20f * bend * bend, p.Y - .06f * bend, p.X * sin - .05f * bend);
            });
        for (int i = 0; i < 7; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 7 + .3f);
            draft.Shape.Paint(Colour.Lighter(green, .18f), green * .68f, .1f).Push(new Vector3(sin * .485f, .655f, cos * .485f), -16, (i * 360f / 7) + 17, 180, 1)
                .Leaf([new(-.105f, -.04f), new(.105f, -.04f), new(.075f, .045f), new(0, .125f), new(-.075f, .045f)], .016f).Pop();
            if (i % 2 == 0) draft.Shape.Paint(seed, seed * .9f, .2f).Push(new Vector3(sin * .395f, .82f, cos * .395f), -38, (i * 360f / 7) + 17, 0).Leaf([new(0, -.036f), new(.026f, 0), new(0, .036f), new(-.026f, 0)], .014f).Pop();
        }
    }

    /// <summary>Spread like an umbrella, with rain that runs off its ribs.</summary>
    private static void Umbrella(UnitDraft draft)
    {
        Vector3 dark = Colour.Perceptual(.56f, .13f, 248), light = Colour.Perceptual(.84f, .075f, 232), drop = new(.90f, .97f, 1);
        Gills(draft, Colour.Perceptual(.90f, .04f, 235), .48f);
        const int Panels = 8;
        for (int i = 0; i < Panels; i++)
        {
            Vector3 cloth = i % 2 == 0 ? dark : light;
            int panel = i;
            draft.On(Bone.Head).Paint(Colour.Lighter(cloth, .18f), cloth * new Vector3(.62f, .62f, .82f), .35f).Surface(6, 9, false, (u, v) =>
            {
                (float sin, float cos) = MathF.SinCos((panel + u) * MathF.Tau / Panels);
                float between = MathF.Sin(u * MathF.PI), far = .565f * MathF.Sin(v * 1.52f) * (1 - .06f * between * v);
                return new(sin * far, .60f + .45f * MathF.Cos(v * 1.50f) + .055f * between * v * v, cos * far);
            });
            (float s, float c) = MathF.SinCos(i * MathF.Tau / Panels);
            draft.Shape.Paint(drop, Colour.Perceptual(.76f, .11f, 236), .9f, .3f).Push(new Vector3(s * .555f, .600f, c * .555f), 0, i * 360f / Panels, 0)
                .Leaf([new(0, .055f), new(.034f, -.020f), new(0, -.055f), new(-.034f, -.020f)], .030f).Pop();
        }
        Vector3 wood = Colour.Perceptual(.56f, .08f, 58);
        draft.Shape.Paint(wood, wood * .7f, .3f).Tube(7, 4, [new(0, 1.00f, 0), new(0, 1.10f, 0), new(0, 1.18f, 0)], [.034f, .026f, .036f]);
    }

    /// <summary>A small meadow, with a toadstool of its own.</summary>
    private static void Mossy(UnitDraft draft)
    {
        Vector3 moss = Colour.Perceptual(.62f, .145f, 132), grass = Colour.Perceptual(.76f, .16f, 124), bark = Colour.Perceptual(.56f, .07f, 62), petal = Colour.Perceptual(.90f, .07f, 350);
        Gills(draft, Colour.Perceptual(.88f, .05f, 95), .46f);
        draft.On(Bone.Head).Paint(bark, bark * new Vector3(.62f, .52f, .56f)).Lathe(28, 5, new(.30f, .565f), new(.50f, .575f), new(.515f, .62f), new(.47f, .68f));
        draft.Shape.Paint(Colour.Lighter(moss, .26f), moss * new Vector3(.46f, .52f, .50f))
            .Surface(33, 9, true, (u, v) =>
            {
                Vector2 p = Spline.At((Vector2[])[new(.47f, .615f), new(.525f, .645f), new(.47f, .79f), new(.31f, .94f), new(.13f, 1.01f), new(0, 1.025f)], v);
                (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
                float far = p.X * (1 + .045f * MathF.Cos(u * MathF.Tau * 5 + v * 4));
                return new(far * cos, p.Y - (v < .2f ? .030f * (1 + MathF.Cos(u * MathF.Tau * 8)) : 0), far * sin);
            });
        for (int i = 0; i < 12; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.4f);
            float far = .10f + .032f * i;
            Vector3 at = new(sin * far, 1.00f - far * far * 1.32f, cos * far);
            draft.Shape.Paint(grass, moss * .8f).Push(at, cos * far * 80, i * 50, -sin * far * 80, i % 3 == 0 ? 1.6f : 1.25f).Leaf(blade, .010f).Pop();
            if (i % 4 != 1) continue;
            draft.Shape.Push(at + new Vector3(sin, .4f, cos) * .030f, -52, MathF.Atan2(sin, cos) / Curve.Degree, 0);
            draft.Shape.Paint(petal, petal * .94f, glow: .2f).Leaf(Outline.Star(5, .098f, .062f), .010f).Paint(Colour.Perceptual(.85f, .16f, 88), glow: .2f).Leaf(Outline.Circle(5, .032f), .022f).Pop();
        }
        Vector3 red = Colour.Perceptual(.60f, .20f, 27);
        draft.Shape.Paint(new(.97f, .92f, .82f)).Tube(7, 4, [new(-.17f, .95f, .03f), new(-.185f, 1.04f, .03f), new(-.19f, 1.10f, .03f)], [.034f, .030f, .030f]);
        draft.Shape.Paint(Colour.Lighter(red, .15f), red * .65f, .3f).Lathe(13, 5, new(.040f, 0), new(.098f, .004f), new(.075f, .062f), new(0, .090f)).Move(new Vector3(-.19f, 1.085f, .03f));
    }

    /// <summary>Paper over a light, with golden rims and a tassel.</summary>
    private static void Lantern(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 paper = Colour.Perceptual(.84f, .15f, 78), ember = Colour.Perceptual(.64f, .19f, 44), tassel = Colour.Perceptual(.60f, .20f, 25);
        Gills(draft, paper, .44f, .8f);
        draft.On(Bone.Head).Paint(paper, ember, .1f, .30f).Surface(32, 12, true, (u, v) =>
        {
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            Vector2 p = Spline.At((Vector2[])[new(.34f, .575f), new(.47f, .60f), new(.53f, .72f), new(.47f, .87f), new(.30f, .97f), new(.15f, .995f)], v);
            // Folded from rim to rim.
            float far = p.X * (1 + .045f * MathF.Abs(MathF.Sin(u * MathF.Tau * 5)) - .02f);
            return new(far * cos, p.Y, far * sin);
        });
        foreach ((float wide, float y) in (ReadOnlySpan<(float, float)>)[(.525f, .70f), (.490f, .845f)])
            draft.Shape.Paint(ember * .66f, ember * .60f).Lathe(new LatheShape(1, 1, Straight: true), 28, 2, new(wide - .03f, y - .014f), new(wide + .010f, y), new(wide - .03f, y + .014f));
        draft.Shape.Paint(c.Trim, c.Trim * .66f, .8f)
            .Lathe(24, 3, new(.33f, .545f), new(.43f, .555f), new(.435f, .600f), new(.36f, .61f))
            .Lathe(18, 4, new(.20f, .955f), new(.225f, .985f), new(.15f, 1.045f), new(0, 1.055f));
        draft.Shape.Push(new Vector3(0, 1.10f, 0), 90, 0, 0).Surface(12, 5, true, (u, v) => Heroes.Hair.Ring(u, v, .058f, .018f)).Pop();
        // None before the face.
        foreach (float around in (ReadOnlySpan<float>)[-98, 98, 150, -150])
        {
            (float sin, float cos) = MathF.SinCos(around * Curve.Degree);
            draft.Shape.Paint(tassel, tassel * .7f).Push(new Vector3(sin * .44f, .570f, cos * .44f), 0, around, 0, 1.3f).Leaf([new(-.014f, .02f), new(.014f, .02f), new(.036f, -.10f), new(-.036f, -.10f)], .014f).Pop();
        }
    }

    /// <summary>The sky at night, with a tip like a nightcap's.</summary>
    private static void Night(UnitDraft draft)
    {
        Vector3 night = Colour.Perceptual(.42f, .14f, 288), dusk = Colour.Perceptual(.66f, .14f, 318), moon = Colour.Perceptual(.92f, .11f, 95);
        Gills(draft, Colour.Perceptual(.80f, .07f, 300), .45f, .2f);
        draft.On(Bone.Head).Paint(night, dusk, .25f, .05f).Surface(30, 13, true, (u, v) =>
        {
            Vector2 p = Spline.At((Vector2[])[new(0, .62f), new(.36f, .56f), new(.52f, .585f), new(.49f, .70f), new(.33f, .90f), new(.16f, 1.02f), new(.08f, 1.10f), new(.05f, 1.16f), new(0, 1.19f)], v);
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            float bend = Curve.Smooth(.90f, 1.19f, p.Y);
            return new(p.X * cos - .27f * bend * bend, p.Y - .11f * bend * bend, p.X * sin);
        });
        draft.Shape.Paint(new(1, .99f, .94f), moon, .2f, .6f).Ball(new(-.305f, 1.055f, 0), .055f, 11, 7);
        for (int i = 0; i < 8; i++)
        {
            float around = i * 137.5f - 62, low = i % 3 * .10f;
            (float sin, float cos) = MathF.SinCos(around * Curve.Degree);
            float far = .355f + low;
            draft.Shape.Paint(moon, moon, .2f, .8f).Push(new Vector3(sin * far, .895f - low * 1.15f, cos * far), -50 + low * 130, around, i * 20);
            if (i % 4 == 0) draft.Shape.Leaf([new(.02f, .092f), new(-.050f, .070f), new(-.082f, 0), new(-.050f, -.070f), new(.02f, -.092f), new(-.022f, -.045f), new(-.034f, 0), new(-.022f, .045f)], .012f);
            else draft.Shape.Leaf(Outline.Star(5, .052f, .021f), .012f);
            draft.Shape.Pop();
        }
    }
}
