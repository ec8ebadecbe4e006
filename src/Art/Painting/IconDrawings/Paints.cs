using System.Numerics;

namespace Art.Painting.IconDrawings;

/// <summary>The colours that icons share.</summary>
internal static class Paints
{
    public static readonly Vector3
        Steel = Colour.Hex("C9D3E8"), Gold = Colour.Hex("FFC94A"), Wood = Colour.Hex("B5713C"), Cream = Colour.Hex("FFF0D2"), Paper = Colour.Hex("F6DFA8"),
        Red = Colour.Hex("F0574F"), Orange = Colour.Hex("FF9038"), Green = Colour.Hex("5DC56B"), Teal = Colour.Hex("3CC0AE"), Blue = Colour.Hex("4AA6F5"),
        Violet = Colour.Hex("A56FF0"), Pink = Colour.Hex("FF8FB4"), Dark = Colour.Hex("4A4280"), Brown = Colour.Hex("4B2410"), White = Vector3.One;
}
