using System.Numerics;
using Art.Meshes;
using static Art.Units.Heroes.Tailor;

namespace Art.Units.Heroes;

/// <summary>Costumes: each has a theme that can be named at a glance, by its outline as well as by its colours.</summary>
internal static partial class Costumes
{
    private static readonly Vector3 cream = Colour.Perceptual(.97f, .02f, 85), gold = Colour.Perceptual(.84f, .14f, 86), black = Colour.Perceptual(.27f, .03f, 290);
    private static readonly Vector3 cherry = Colour.Perceptual(.58f, .21f, 24), honey = Colour.Perceptual(.85f, .16f, 90);

    public static void Sculpt(UnitDraft draft, Clothes clothes)
    {
        switch (clothes)
        {
            case Clothes.Starlight: Starlight(draft); break;
            case Clothes.Midnight: Midnight(draft); break;
            case Clothes.Pastry: Pastry(draft); break;
            case Clothes.Abyss: Abyss(draft); break;
            case Clothes.Postmistress: Postmistress(draft); break;
            case Clothes.Sooted: Sooted(draft); break;
            case Clothes.Embers: Embers(draft); break;
            case Clothes.Lampshade: Lampshade(draft); break;
            case Clothes.Festival: Festival(draft); break;
            case Clothes.Seaside: Seaside(draft); break;
            case Clothes.Maypole: Maypole(draft); break;
            case Clothes.Opera: Opera(draft); break;
            case Clothes.Stripes: Stripes(draft); break;
            case Clothes.NewYear: NewYear(draft); break;
            case Clothes.Gilded: Gilded(draft); break;
            default: Wardrobe.Sculpt(draft, clothes); break;
        }
    }

    /// <summary>Pale at the shoulders and as deep as an evening sky at the hem, where the stars have settled; everybody has an hour of his own.</summary>
    private static void Starlight(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 pearl = Colour.Perceptual(.96f, .025f, 250), sky = draft.Spec.Element switch
        {
            Element.Fire => Colour.Perceptual(.56f, .17f, 12),
            Element.Water => Colour.Perceptual(.50f, .16f, 262),
            Element.Wood => Colour.Perceptual(.54f, .11f, 190),
            Element.Light => Colour.Perceptual(.68f, .12f, 235),
            _ => Colour.Perceptual(.46f, .16f, 302),
        };
        bool isMan = draft.Spec.Person?.IsMan == true;
        draft.On(Bone.Chest).Paint(pearl, Vector3.Lerp(pearl, sky, .35f), .25f)
            .Lathe(new LatheShape(1.03f, .88f), 20, 8, new(0, .57f), new(.134f, .58f), new(.134f, .67f), new(.156f, .79f), new(.12f, .872f), new(.065f, .90f));
        if (isMan)
        {
            Trousers(draft, pearl);
            draft.On(Bone.Hips).Paint(Vector3.Lerp(pearl, sky, .35f), sky, .25f);
            Sheet(draft, 26, 334, [new(.150f, .61f), new(.182f, .48f), new(.240f, .30f), new(.300f, .15f)], 5, .045f, across: 25).Rebind(Hanging);
        }
        else
        {
            draft.Stride = .5f;
            draft.On(Bone.Hips).Paint(Vector3.Lerp(pearl, sky, .3f), sky, .25f)
                .Lathe(new LatheShape(1.05f, .98f, .07f, 10), 40, 8, new(0, .10f), new(.330f, .085f), new(.322f, .13f), new(.225f, .36f), new(.150f, .56f), new(.13f, .61f))
                .Rebind(Hanging);
        }
        for (int i = 0; i < 10; i++)
        {
            float angle = (i + .5f) * 36, low = isMan ? .27f : .205f, high = isMan ? .36f : .33f, far = isMan ? .262f : .300f;
            if (isMan && angle is < 30 or > 330) continue;
            Star(draft, angle, i % 2 == 0 ? far : far - .035f, i % 2 == 0 ? low : high, i % 2 == 0 ? .050f : .030f, isMan ? 18 : 22, BeltAndSkirt.Hem);
        }
        Belt(draft, c.Main, false, .150f, .026f);
        Star(draft, 0, .160f, .582f, .052f, 0, _ => Bone.Hips);
        // A mantle with five points, like the star it was cut from.
        draft.On(Bone.Chest).Paint(gold, gold * new Vector3(.94f, .80f, .66f), .6f, .12f);
        Sheet(draft, 0, 360, [new(.085f, .925f), new(.165f, .880f), new(.228f, .815f), new(.262f, .765f)], 5, -.055f, .12f, 30, 6).Rebind(Shouldered);
        draft.On(Bone.Chest).Paint(c.Glow, c.Glow * .8f, .6f, .5f).Ball(new(0, .862f, .175f), new Vector3(.030f, .034f, .020f), 10, 7);
        foreach (Side side in Side.Both)
        {
            if (isMan) Sleeve(draft, side, pearl, .054f, c.Main);
            else Bell(draft, side, pearl, c.Main, .125f);
            Hand(draft, side, isMan ? cream : c.Skin);
            if (isMan) Leg(draft, side, pearl, sky, .5f, gold, 1.02f);
            else Foot(draft, side, gold, .6f, .95f);
        }
    }

    /// <summary>Black velvet down to the ground, a collar up to the ears, and the moon's silver on everything that ends.</summary>
    private static void Midnight(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 velvet = Colour.Perceptual(.30f, .07f, 290), silver = Colour.Perceptual(.92f, .025f, 250), lining = c.Glow * .92f;
        Trousers(draft, black);
        Trunk(draft, velvet, .130f, .158f, .2f);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            Dye(draft.On(Bone.Chest), lining, .3f).Plate([new(s * .012f, .62f), new(s * .085f, .875f), new(s * .040f, .875f), new(s * .004f, .72f)], .010f, .008f).Move(new Vector3(0, 0, .142f));
            foreach (float y in (ReadOnlySpan<float>)[.635f, .690f, .745f]) draft.On(Bone.Chest).Paint(silver, silver * .7f, .8f).Ball(new(s * .062f, y, .136f), .013f, 7, 5);
        }
        // The cloak is torn like the edge of a bat's wing, bright inside.
        Dye(draft.On(Bone.Hips), lining, .2f);
        Sheet(draft, 40, 320, [new(.140f, .62f), new(.178f, .48f), new(.236f, .30f), new(.290f, .12f)], 5, .05f, across: 30).Rebind(Hanging);
        Dye(draft.On(Bone.Chest), velvet, .15f);
        Sheet(draft, 46, 314, [new(.110f, .90f), new(.222f, .83f), new(.262f, .60f), new(.325f, .34f), new(.405f, .10f)], 5, .065f, .03f, 35, 9)
            .Rebind(p => p.Y > .70f ? Bone.Chest : p.Y > .56f ? Bone.Cape1 : p.Y > .34f ? Bone.Cape2 : Bone.Cape3);
        Dye(draft.On(Bone.Chest), velvet, .15f);
        Sheet(draft, 52, 308, [new(.105f, .885f), new(.225f, .955f), new(.325f, 1.085f)], 1, .075f, across: 18, along: 4);
        Dye(draft.On(Bone.Chest), lining, .2f);
        Sheet(draft, 54, 306, [new(.085f, .885f), new(.205f, .958f), new(.305f, 1.070f)], 1, .070f, across: 18, along: 4);
        Flap(draft, velvet, silver, .45f);
        Belt(draft, black, false, .156f);
        Moon(draft.On(Bone.Hips), new(0, .582f, .158f), .036f, silver);
        Moon(draft.On(Bone.Chest), new(0, .855f, .178f), .050f, silver);
        foreach (Side side in Side.Both)
        {
            Sleeve(draft, side, velvet, .052f, silver);
            Hand(draft, side, black);
            Leg(draft, side, black, velvet, .6f, silver, 1.04f);
        }
    }

    /// <summary>A star that lies on cloth, so many degrees from the front.</summary>
    private static void Star(UnitDraft draft, float around, float far, float height, float size, float tilt, Func<Vector3, Bone> bone)
    {
        (float sin, float cos) = MathF.SinCos(around * Curve.Degree);
        Vector3 at = new(sin * far * 1.06f, height, cos * far * .98f);
        draft.On(bone(at)).Paint(Colour.Lighter(gold, .25f), gold, .5f, .45f).Push(at, -tilt, around, 0).Plate(Outline.Star(5, size, size * .46f), .010f, .006f, .004f).Pop();
    }

    /// <summary>Two horns upwards.</summary>
    internal static void Moon(GeometryBuilder shape, Vector3 at, float size, Vector3 colour, float glow = .35f)
    {
        var path = new Vector3[7];
        var widths = new float[7];
        for (int i = 0; i < path.Length; i++)
        {
            (float sin, float cos) = MathF.SinCos((i / 6f - .5f) * 250 * Curve.Degree);
            path[i] = at + size * new Vector3(sin, -cos, 0);
            widths[i] = size * .42f * MathF.Sqrt(MathF.Max(0, 1 - MathF.Pow(MathF.Abs(i - 3) / 3f, 2)));
        }
        shape.Paint(Colour.Lighter(colour, .3f), colour, .6f, glow).Tube(10, 18, path, widths, 1, .55f, Vector3.UnitZ);
    }
}
