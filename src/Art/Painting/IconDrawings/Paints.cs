using System.Numerics;

namespace Art.Painting.IconDrawings;

/// <summary>The colours that icons share.</summary>
internal static class Paints
{
    public static readonly Vector3
        Steel = Colour.Hex("C9D3E8"), Gold = Colour.Hex("FFC94A"), Wood = Colour.Hex("B5713C"), Cream = Colour.Hex("FFF0D2"), Paper = Colour.Hex("F6DFA8"),
        Red = Colour.Hex("F0574F"), Orange = Colour.Hex("FF9038"), Green = Colour.Hex("5DC56B"), Teal = Colour.Hex("3CC0AE"), Blue = Colour.Hex("4AA6F5"),
        Violet = Colour.Hex("A56FF0"), Pink = Colour.Hex("FF8FB4"), Dark = Colour.Hex("4A4280"), Brown = Colour.Hex("4B2410"), White = Vector3.One;

    /// <summary>A colour's hue without its grey.</summary>
    public static Vector3 Clear(Vector3 c)
    {
        float most = MathF.Max(c.X, MathF.Max(c.Y, c.Z));
        Vector3 clear = Vector3.Max(new Vector3(most) - (new Vector3(most) - c) * 1.25f, Vector3.Zero);
        return clear * (float.Lerp(most, 1, .6f) / MathF.Max(most, .01f));
    }

    /// <summary>In its own shade a colour grows deeper, not greyer: gold turns orange, red wine.</summary>
    public static Vector3 Deep(Vector3 c) => Power(c, 1.5f) * new Vector3(.90f, .76f, .92f);

    /// <summary>In full light gold turns lemon and red rose.</summary>
    public static Vector3 Bright(Vector3 c) => Power(c, .42f);

    private static Vector3 Power(Vector3 c, float by) => new(MathF.Pow(c.X, by), MathF.Pow(c.Y, by), MathF.Pow(c.Z, by));
}
