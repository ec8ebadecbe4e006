using System.Numerics;

namespace Art.Units;

/// <summary>A unit's colours, all from its element and seed.</summary>
public sealed record UnitColours
{
    private static readonly float[] elementHues = [32, 243, 158, 86, 305];

    public Vector3 Skin { get; init; }
    public Vector3 Hair { get; init; }
    public Vector3 Main { get; init; }
    public Vector3 Second { get; init; }
    public Vector3 Trim { get; init; }
    public Vector3 Metal { get; init; }
    public Vector3 Leather { get; init; }
    public Vector3 Dark { get; init; }
    public Vector3 Pale { get; init; }
    public Vector3 Glow { get; init; }
    public Vector3 Iris { get; init; }

    /// <summary>A creature's hue in degrees: its element's, moved a little by the seed.</summary>
    public float Hue { get; init; }

    internal static UnitColours For(UnitSpec spec)
    {
        float Chance(int k) => Noise.Hash(spec.Seed, k, 77);
        float elementHue = elementHues[(int)spec.Element], hue = elementHue + (Chance(1) - .5f) * 26;
        float second = (hue + (Chance(4) < .5f ? 150 : 205)) % 360;
        var colours = new UnitColours
        {
            // Flames are orange, so what lives in them is crimson: it must stand out there.
            Hue = spec.Element == Element.Fire ? hue - 20 : hue,
            Skin = SkinFor(Chance(3)),
            Hair = spec.Person?.HairColour is { } hair ? Dyed(hair) :
                spec.Person?.Age == Age.Old ? Dyed(HairColour.White) : HairFor(Chance(5), spec.Person?.IsMan == true),
            Main = spec.Element switch
            {
                Element.Light when spec.Person?.Favourite is { } hers => Colour.Perceptual(.87f, .075f, hers),
                Element.Light => Colour.Perceptual(.90f, .045f, 88),
                Element.Dark => Colour.Perceptual(.42f, .11f, hue),
                _ => Colour.Perceptual(.60f, .155f, hue),
            },
            Second = spec.Person?.Favourite is { } favourite ? Colour.Perceptual(.66f, .19f, favourite) :
                spec.Element == Element.Light ? Colour.Perceptual(.52f, .12f, 250) : Colour.Perceptual(.84f, .05f, second),
            Trim = Colour.Perceptual(.82f, .13f, 84),
            Metal = spec.IsAwakened ? Colour.Perceptual(.86f, .10f, 88) : MetalFor(Chance(6)),
            Leather = Colour.Perceptual(.47f, .07f, 50),
            Dark = Colour.Perceptual(.34f, .045f, 285),
            Pale = Colour.Perceptual(.95f, .015f, 85),
            Glow = Colour.Perceptual(.80f, .16f, elementHue),
            // People keep their eyes, whatever they wear.
            Iris = Colour.Perceptual(.58f, .15f, spec.Person?.Eyes ?? (spec.Person == null && Chance(7) < .6f ? elementHue : Chance(8) * 360)),
        };
        return !spec.IsRival ? colours : colours with
        {
            Main = Vector3.Lerp(colours.Main, Colour.Perceptual(.38f, .15f, 20), .85f),
            Metal = Colour.Perceptual(.44f, .04f, 300),
        };
    }

    private static Vector3 SkinFor(float chance) => chance switch
    {
        < .62f => Colour.Perceptual(.885f, .052f, 58),
        < .80f => Colour.Perceptual(.80f, .068f, 56),
        < .92f => Colour.Perceptual(.68f, .075f, 54),
        _ => Colour.Perceptual(.55f, .07f, 50),
    };

    private static Vector3 MetalFor(float chance) => chance switch
    {
        < .6f => Colour.Perceptual(.80f, .02f, 250),
        < .8f => Colour.Perceptual(.80f, .09f, 82),
        _ => Colour.Perceptual(.52f, .03f, 270),
    };

    private static Vector3 Dyed(HairColour hair) => hair switch
    {
        HairColour.Black => Colour.Perceptual(.33f, .04f, 280),
        HairColour.Brown => Colour.Perceptual(.46f, .07f, 50),
        HairColour.Blond => Colour.Perceptual(.82f, .11f, 84),
        HairColour.Ginger => Colour.Perceptual(.64f, .16f, 46),
        HairColour.Auburn => Colour.Perceptual(.50f, .12f, 32),
        _ => Colour.Perceptual(.91f, .012f, 90),
    };

    /// <param name="isMan">Leaves only what grows on real heads: other colours look dyed beside a beard.</param>
    private static Vector3 HairFor(float chance, bool isMan)
    {
        ReadOnlySpan<(float Lightness, float Chroma, float Hue)> hairs =
        [
            (.42f, .07f, 45), (.80f, .11f, 82), (.33f, .04f, 280), (.60f, .15f, 42), (.86f, .03f, 250),
            (.70f, .11f, 350), (.44f, .07f, 262), (.72f, .06f, 135), (.55f, .11f, 300), (.50f, .10f, 30), (.66f, .08f, 65), (.72f, .09f, 205),
        ];
        ReadOnlySpan<int> plain = [0, 1, 2, 3, 9, 10];
        (float lightness, float chroma, float hue) = hairs[isMan ? plain[(int)(chance * plain.Length)] : (int)(chance * hairs.Length)];
        return Colour.Perceptual(lightness, chroma, hue);
    }
}
