using System.Numerics;
using Art.Meshes;

namespace Art.Units.Heroes;

/// <summary>Hats, crowns and what else is worn on the head; helmets stand in <see cref="Helmets"/>.</summary>
internal static class Hats
{
    /// <summary>Whether the hair underneath must lie flat.</summary>
    public static bool CoverHair(Headwear h) => h is Headwear.PlumedHelm or Headwear.WingedHelm or Headwear.HornedHelm or Headwear.PotHelm
        or Headwear.PointedHat or Headwear.Hood or Headwear.Veil or Headwear.Mitre
        or Headwear.Tricorn or Headwear.TopHat or Headwear.BakersCap or Headwear.StrawHat or Headwear.Weathercock or Headwear.Nightcap
        or Headwear.FeatherCap or Headwear.Souwester or Headwear.Hedge or Headwear.Spices
        or Headwear.Kepi or Headwear.PartyHat or Headwear.Bobbles;

    public static float TopOf(Headwear h) => h switch
    {
        Headwear.PointedHat or Headwear.Mitre or Headwear.TopHat or Headwear.BakersCap or Headwear.Weathercock
            or Headwear.Antlers or Headwear.Coral or Headwear.Hedge or Headwear.RainCloud
            or Headwear.Crescent or Headwear.Cake or Headwear.PartyHat or Headwear.Bobbles => 1.85f,
        Headwear.PlumedHelm or Headwear.HornedHelm or Headwear.Halo or Headwear.Feelers
            or Headwear.Spices or Headwear.Candles or Headwear.Marigold or Headwear.Sunrays or Headwear.Fox
            or Headwear.Comet or Headwear.EmberHorns => 1.72f,
        _ => 1.60f,
    };

    public static void Sculpt(UnitDraft draft, Headwear headwear)
    {
        draft.On(Bone.Head);
        switch (headwear)
        {
            case Headwear.PlumedHelm: Helmets.Plumed(draft); break;
            case Headwear.WingedHelm: Helmets.Winged(draft); break;
            case Headwear.HornedHelm: Helmets.Horned(draft); break;
            case Headwear.PotHelm: Helmets.Pot(draft); break;
            case Headwear.PointedHat: PointedHat(draft); break;
            case Headwear.Hood: Hood(draft); break;
            case Headwear.Veil: Veil(draft); break;
            case Headwear.Mitre: Mitre(draft); break;
            case Headwear.Halo: Halo(draft); break;
            case Headwear.Circlet: Circlet(draft); break;
            case Headwear.WingedCirclet: Circlet(draft); Helmets.Wings(draft, 1); break;
            case Headwear.Crown: Crown(draft); break;
            case Headwear.Headband: Headband(draft); break;
            case Headwear.FeatherBand: FeatherBand(draft); break;
            case Headwear.FeatherCap: FeatherCap(draft); break;
            case Headwear.Beret: Beret(draft); break;
            case Headwear.LeafWreath: LeafWreath(draft); break;
            case Headwear.StarPins: StarPins(draft); break;
            case Headwear.Goggles: Goggles(draft); break;
            case Headwear.Tricorn: TradeHats.Tricorn(draft); break;
            case Headwear.TopHat: TradeHats.Top(draft); break;
            case Headwear.BakersCap: TradeHats.Bakers(draft); break;
            case Headwear.StrawHat: TradeHats.Straw(draft); break;
            case Headwear.Weathercock: TradeHats.Weathercock(draft); break;
            case Headwear.Feelers: TradeHats.Feelers(draft); break;
            case Headwear.Nightcap: TradeHats.Nightcap(draft); break;
            case Headwear.Antlers: StoryHats.Antlers(draft, coral: false); break;
            case Headwear.Coral: StoryHats.Antlers(draft, coral: true); break;
            case Headwear.Souwester: StoryHats.Souwester(draft); break;
            case Headwear.Hedge: StoryHats.Hedge(draft); break;
            case Headwear.Spices: StoryHats.Spices(draft); break;
            case Headwear.RainCloud: StoryHats.RainCloud(draft); break;
            case Headwear.Candles: StoryHats.Candles(draft); break;
            case Headwear.Marigold: StoryHats.Corolla(draft, sun: false); break;
            case Headwear.Sunrays: StoryHats.Corolla(draft, sun: true); break;
            case Headwear.Fox: StoryHats.Fox(draft); break;
            case Headwear.Comet: CostumeHats.Comet(draft); break;
            case Headwear.Crescent: CostumeHats.Crescent(draft); break;
            case Headwear.Cake: CostumeHats.Cake(draft); break;
            case Headwear.Kepi: CostumeHats.Kepi(draft); break;
            case Headwear.EmberHorns: CostumeHats.EmberHorns(draft); break;
            case Headwear.PartyHat: CostumeHats.PartyHat(draft); break;
            case Headwear.Bobbles: CostumeHats.Bobbles(draft); break;
        }
    }

    /// <summary>A feather on a hat; from near one sees that it is made of barbs.</summary>
    public static void Plume(UnitDraft draft, Vector3 light, Vector3 dark, Vector3[] path, params float[] widths)
    {
        const int Barbs = 11;
        draft.Shape.Paint(light, dark).Tube(8, 9, path, widths, 1, .3f, Vector3.UnitX);
        if (!draft.Shape.IsFine) return;
        for (int i = 0; i < Barbs; i++)
        {
            float t = .22f + .70f * i / (Barbs - 1);
            Vector3 at = Spline.At(path, t), along = Vector3.Normalize(Spline.At(path, MathF.Min(t + .04f, 1)) - Spline.At(path, t - .04f));
            Vector3 across = Vector3.Normalize(Vector3.Cross(along, Vector3.UnitX)) * (Spline.At(widths, t) * 1.25f);
            foreach (int side in (ReadOnlySpan<int>)[1, -1])
                draft.Shape.Tube(6, 4, [at - along * .01f, at + across * (side * .7f) + along * .022f, at + across * side + along * .066f], [.010f, .020f, .004f], 1, .5f, Vector3.UnitX);
        }
        draft.Shape.Paint(Colour.Lighter(light, .5f)).Tube(5, 8, path, [.008f, .007f, .005f, .003f]);
    }

    /// <summary>Stitches along a ring; too small for a view from afar.</summary>
    public static void Stitch(UnitDraft draft, Vector3 thread, int count, float radius, float height)
    {
        if (!draft.Shape.IsFine) return;
        draft.Shape.Paint(thread);
        for (int i = 0; i < count; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / count);
            draft.Shape.Push(new Vector3(sin * radius, height, cos * radius), 0, i * 360f / count, 0).Box(default, new(.011f, .0045f, .004f), .002f).Pop();
        }
    }

    private static void PointedHat(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        int start = draft.Shape.VertexCount;
        draft.On(Bone.Hat).Paint(c.Main, c.Main * new Vector3(.6f, .52f, .66f)).Surface(30, 6, true, Brim);
        draft.Shape.Tube(20, 12,
                [new(0, 1.30f, 0), new(0, 1.40f, 0), new(0, 1.54f, -.03f), new(.03f, 1.70f, -.10f), new(.12f, 1.79f, -.20f), new(.22f, 1.75f, -.27f)],
                [.285f, .265f, .185f, .11f, .06f, .015f])
            .Rebind(p => p.Y > 1.60f ? Bone.HatTip : Bone.Hat);
        draft.Shape.Paint(c.Trim, c.Trim * .8f, .5f).Lathe(24, 3, new(.268f, 1.355f), new(.288f, 1.365f), new(.280f, 1.415f), new(.262f, 1.42f));
        draft.Shape.Paint(c.Glow, gloss: .3f, glow: .5f).Plate(Outline.Star(5, .07f, .035f), .02f, .012f, .012f).Move(new Vector3(0, 1.40f, .295f));
        Stitch(draft, c.Trim, 34, .235f, 1.452f);
        if (draft.Shape.IsFine)
        {
            // Piped along its edge, with a seam down the cone.
            draft.Shape.Paint(c.Trim, c.Trim * .8f, .4f).Surface(48, 5, true, static (u, v) => Brim(u, .5f) + .011f * new Vector3(0, MathF.Sin(v * MathF.Tau), 0) + .011f * MathF.Cos(v * MathF.Tau) * Vector3.Normalize(Brim(u, .5f) with { Y = 0 }));
            draft.Shape.Paint(c.Main * .62f).Tube(5, 10, [new(-.10f, 1.43f, .235f), new(-.085f, 1.52f, .165f), new(-.04f, 1.62f, .080f), new(0, 1.70f, .0f)], [.006f, .006f, .005f, .003f]);
        }
        Tilt(draft, start, -8, 6);
    }

    /// <summary>Out along the lower side, back along the upper one, with a wave.</summary>
    private static Vector3 Brim(float around, float across)
    {
        float angle = around * MathF.Tau, radius = across < .5f ? float.Lerp(.22f, .50f, across * 2) : float.Lerp(.50f, .22f, (across - .5f) * 2);
        float wave = .05f * MathF.Cos(angle * 2 + .4f) * radius * radius * 4, thickness = radius >= .49f ? 0 : across < .5f ? .014f : -.014f;
        return new(MathF.Cos(angle) * radius, 1.335f + thickness + wave - .03f * radius, MathF.Sin(angle) * radius * .95f - .01f);
    }

    private static void Hood(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 colour = draft.Spec.Class == UnitClass.Mage || draft.Spec.Element == Element.Dark ? c.Main : c.Second;
        draft.Shape.Paint(Colour.Lighter(colour, .08f), colour * Cloth.Shade).Shell(1.19f, 46, 122, 150, thickness: .03f);
        draft.On(Bone.Hat).Tube(16, 10, [new(0, 1.34f, -.08f), new(0, 1.37f, -.20f), new(0, 1.33f, -.33f), new(0, 1.24f, -.42f)], [.20f, .19f, .13f, 0])
            .Rebind(p => p.Z < -.34f ? Bone.HatTip : Bone.Hat);
        draft.On(Bone.Head).Paint(c.Trim, c.Trim * .8f, .5f)
            .Tube(8, 16, [Head.At(118, -74, 1.17f), Head.At(72, -50, 1.21f), Head.At(46, 0, 1.22f), Head.At(72, 50, 1.21f), Head.At(118, 74, 1.17f)], [.016f, .019f, .022f, .019f, .016f]);
        draft.On(Bone.Chest).Paint(colour, colour * Cloth.Shade).Lathe(new LatheShape(1.1f, 1, .07f, 5), 20, 5, new(.20f, .80f), new(.20f, .86f), new(.15f, .95f), new(.12f, .97f));
    }

    private static void Veil(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        draft.Shape.Paint(c.Pale, c.Pale * new Vector3(.75f, .72f, .82f)).Shell(1.13f, 46, 100, 120);
        draft.Shape.Surface(16, 8, true, (u, v) =>
        {
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            float edge = v is 0 or 1 ? 0 : 1;
            return new(cos * float.Lerp(.25f, .32f, v), 1.20f - v * .50f, -.24f - .10f * v + .05f * cos * cos + sin * .015f * edge);
        }).Rebind(p => p.Y > 1.05f ? Bone.Head : p.Y > .88f ? Bone.HairBack : Bone.HairEnd);
        draft.On(Bone.Head).Paint(c.Trim, c.Trim * .8f, .7f)
            .Tube(8, 12, [Head.At(48, -70, 1.16f), Head.At(44, -30, 1.17f), Head.At(43, 0, 1.18f), Head.At(44, 30, 1.17f), Head.At(48, 70, 1.16f)], [.016f, .02f, .024f, .02f, .016f]);
        draft.Shape.Paint(c.Glow, gloss: .3f, glow: .4f).Plate(Outline.Spark(.045f), .014f, .008f, .01f).Move(Head.At(43, 0, 1.25f));
    }

    private static void Mitre(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        draft.On(Bone.Hat).Paint(c.Pale, c.Pale * new Vector3(.82f, .78f, .86f))
            .Lathe(new LatheShape(1, .82f), 24, 8, new(.27f, 1.33f), new(.30f, 1.42f), new(.30f, 1.56f), new(.19f, 1.72f), new(0, 1.83f));
        draft.Shape.Paint(c.Trim, c.Trim * .8f, .7f).Lathe(new LatheShape(1, .85f), 24, 3, new(.275f, 1.335f), new(.300f, 1.35f), new(.307f, 1.39f), new(.285f, 1.40f));
        draft.Shape.Paint(c.Main, c.Main * .7f).Plate([new(0, .14f), new(.05f, 0), new(0, -.12f), new(-.05f, 0)], .014f, .01f, .008f).Move(new Vector3(0, 1.56f, .245f));
        draft.Shape.Paint(c.Trim, gloss: .7f).Ball(new(0, 1.84f, 0), .03f, 10, 7);
    }

    private static void Halo(UnitDraft draft)
    {
        Vector3 gold = draft.Colours.Trim;
        draft.On(Bone.Hat).Paint(gold, gold, .3f, .55f).Surface(28, 8, true, (u, v) => Hair.Ring(u, v, .20f, .017f) + new Vector3(0, 1.66f, -.04f));
        draft.On(Bone.Head).Paint(gold, gold * .8f, .7f).Band(1.14f, .018f);
    }

    private static void Circlet(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        draft.Shape.Paint(c.Trim, c.Trim * .8f, .8f).Band(1.17f, .024f);
        draft.Shape.Paint(c.Glow, gloss: .5f, glow: .5f).Ball(Head.At(46, 0, 1.21f), new Vector3(.03f, .04f, .02f), 8, 6);
    }

    private static void Crown(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        int start = draft.Shape.VertexCount;
        draft.On(Bone.Hat).Paint(c.Trim, c.Trim * .72f, .85f).Lathe(24, 4, new(.215f, 1.395f), new(.238f, 1.40f), new(.248f, 1.485f), new(.225f, 1.49f));
        draft.Shape.Paint(c.Main, c.Main * .6f).Lathe(20, 6, new(.226f, 1.45f), new(.20f, 1.51f), new(.11f, 1.55f), new(0, 1.56f));
        for (int i = 0; i < 6; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 6);
            Vector3 at = new(sin * .236f, 1.495f, cos * .236f);
            draft.Shape.Paint(c.Trim, c.Trim * .8f, .85f).Push(at, 0, i * 60, 0).Plate([new(-.05f, -.02f), new(.05f, -.02f), new(0, .10f)], .014f, .012f, .006f).Pop();
            draft.Shape.Paint(i % 2 == 0 ? c.Glow : c.Pale, gloss: .4f, glow: .35f).Ball(at + new Vector3(0, .105f, 0), .02f, 8, 6);
        }
        Tilt(draft, start, -4, -7);
    }

    private static void Headband(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        draft.Shape.Paint(c.Second, c.Second * .7f).Band(1.17f, .038f, .55f, 58, 47);
        draft.Shape.Paint(c.Trim, gloss: .8f).Ball(Head.At(47, 0, 1.20f), new Vector3(.04f, .04f, .02f), 10, 6);
        draft.On(Bone.HairBack).Paint(c.Second, c.Second * .7f);
        foreach (Side side in Side.Both)
            draft.Shape.Tube(8, 6, [new(0, 1.30f, -.29f), new(side.Sign * .06f, 1.22f, -.38f), new(side.Sign * .10f, 1.06f, -.42f)], [.02f, .04f, .03f], 1.2f, .35f);
    }

    private static void FeatherBand(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        draft.Shape.Paint(c.Leather, c.Leather * .7f, .1f).Band(1.17f, .032f, .5f, 64, 49);
        draft.Shape.Paint(c.Glow, gloss: .5f, glow: .4f).Ball(Head.At(49, 0, 1.20f), new Vector3(.032f, .032f, .02f), 10, 6);
        for (int i = 0; i < 3; i++)
        {
            draft.Shape.Paint(i == 1 ? c.Main : c.Pale, i == 1 ? c.Main * .7f : c.Second);
            draft.Shape.Tube(8, 8, [new(.30f, 1.26f, -.05f), new(.39f + i * .03f, 1.42f - i * .05f, -.16f - i * .02f), new(.40f + i * .07f, 1.60f - i * .13f, -.30f - i * .03f)], [.014f, .05f, 0], 1, .3f, Vector3.UnitX);
        }
    }

    /// <summary>A soft cap with a turned-up brim, worn to one side.</summary>
    private static void FeatherCap(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        int start = draft.Shape.VertexCount;
        draft.On(Bone.Hat).Paint(c.Second, c.Second * Cloth.Shade).Lathe(new LatheShape(1, 1), 24, 8, new(.285f, 1.35f), new(.29f, 1.42f), new(.22f, 1.52f), new(.10f, 1.57f), new(0, 1.575f));
        draft.Shape.Paint(c.Main, c.Main * .7f).Surface(26, 6, true, (u, v) => Hair.Ring(u, v, .292f, .036f) * new Vector3(1, 1.5f, 1) + new Vector3(0, 1.375f, 0));
        Plume(draft, c.Pale, c.Trim, [new(.28f, 1.40f, .06f), new(.36f, 1.56f, -.04f), new(.34f, 1.70f, -.20f), new(.26f, 1.74f, -.34f)], .012f, .055f, .05f, 0);
        draft.Shape.Paint(c.Trim, gloss: .8f).Ball(new(.315f, 1.39f, .07f), new Vector3(.02f, .032f, .032f), 9, 6);
        Tilt(draft, start, -6, -9);
    }

    private static void Beret(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        int start = draft.Shape.VertexCount;
        draft.On(Bone.Hat).Paint(c.Main, c.Main * .6f).Ball(new(.03f, 1.45f, -.02f), new Vector3(.30f, .10f, .29f), 20, 8);
        draft.Shape.Paint(c.Trim, gloss: .4f).Lathe(20, 3, new(.24f, 1.375f), new(.262f, 1.385f), new(.25f, 1.41f));
        Plume(draft, c.Pale, c.Second, [new(.20f, 1.46f, .05f), new(.30f, 1.64f, -.05f), new(.25f, 1.78f, -.20f)], .012f, .055f, 0);
        Tilt(draft, start, -4, -10);
    }

    internal static void LeafWreath(UnitDraft draft)
    {
        Vector3 leaf = Colour.Perceptual(.66f, .14f, 135), petal = Colour.Lighter(draft.Colours.Glow, .35f);
        draft.Shape.Paint(leaf * .8f, leaf * .5f).Band(1.15f, .016f, 1, 70, 46);
        for (int i = 0; i < 15; i++)
        {
            float around = -105 + i * 15, down = float.Lerp(46, 68, MathF.Pow(MathF.Abs(around) / 105, 1.4f));
            Vector3 at = Head.At(down, around, 1.17f);
            if (i % 5 == 2)
            {
                for (int k = 0; k < 5; k++)
                {
                    (float sin, float cos) = MathF.SinCos(k * MathF.Tau / 5);
                    draft.Shape.Paint(petal, petal * .85f).Push(at, 0, around, 0).Ball(new(sin * .032f, cos * .032f, .012f), new Vector3(.026f, .026f, .012f), 7, 5).Pop();
                }
                draft.Shape.Paint(draft.Colours.Trim).Push(at, 0, around, 0).Ball(new(0, 0, .026f), .016f, 7, 5).Pop();
            }
            else
                draft.Shape.Paint(leaf, leaf * .62f).Push(at, -20, around, i % 2 == 0 ? 48 : -48)
                    .Plate([new(0, .075f), new(.028f, .02f), new(0, -.04f), new(-.028f, .02f)], .006f, .006f, .006f).Pop();
        }
    }

    private static void StarPins(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        for (int i = 0; i < 3; i++)
            draft.Shape.Paint(i == 1 ? c.Trim : c.Glow, gloss: .6f, glow: .3f).Push(Head.At(50 + i * 11, 46 + i * 9, 1.24f), 0, 50 + i * 8, i * 20)
                .Plate(Outline.Star(5, .062f - i * .010f, .030f - i * .005f), .016f, .010f, .010f).Pop();
    }

    private static void Goggles(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        draft.Shape.Paint(c.Leather, c.Leather * .7f, .1f).Band(1.15f, .030f, .45f, 60, 44);
        foreach (Side side in Side.Both)
        {
            draft.Shape.Push(Head.At(44, side.Sign * 24, 1.20f), -46, side.Sign * 22, 0);
            draft.Shape.Paint(c.Trim, c.Trim * .7f, .85f).Push(default, 90, 0, 0).Surface(18, 6, true, (u, v) => Hair.Ring(u, v, .072f, .018f)).Pop();
            draft.Shape.Paint(Colour.Lighter(c.Glow, .3f), c.Glow * .7f, .7f, .15f).Ball(default, new Vector3(.066f, .066f, .022f), 14, 7).Pop();
        }
    }

    /// <summary>Sets what was added since <paramref name="start"/> askew on the head.</summary>
    internal static void Tilt(UnitDraft draft, int start, float forward, float aside)
    {
        Vector3 pivot = new(0, 1.32f, 0);
        draft.Shape.Move(start, Matrix4x4.CreateTranslation(-pivot) * GeometryBuilder.Turn(forward, 0, aside) * Matrix4x4.CreateTranslation(pivot));
    }
}
