/*
 * Fixed colours for the painters, parsed from hex into vectors once, when the type is first used,
 * and read-only afterwards. Two sets are reached by index instead of by name: Grades, where the
 * position is the rank, and the element colours, which Of picks by the enum's number. The length
 * of Grades also decides how many grade frames Panels registers.
 */
using System.Numerics;
using Art.Units;

namespace Art.Painting;

/// <summary>The interface's colours. Panels are dark and crisp, the world behind them is light and soft.</summary>
public static class Palette
{
    public static Vector3 Ink { get; } = Colour.Hex("1B1533");
    public static Vector3 PanelTop { get; } = Colour.Hex("3A3373");
    public static Vector3 PanelBottom { get; } = Colour.Hex("241E4C");
    public static Vector3 Cream { get; } = Colour.Hex("FFF2D9");
    public static Vector3 Muted { get; } = Colour.Hex("B8AFDD");
    public static Vector3 Gold { get; } = Colour.Hex("F7C95C");
    public static Vector3 DarkGold { get; } = Colour.Hex("C07A2C");

    /// <summary>Text on amber.</summary>
    public static Vector3 Brown { get; } = Colour.Hex("4B2410");
    public static Vector3 Amber { get; } = Colour.Hex("F8A63A");
    public static Vector3 Teal { get; } = Colour.Hex("36B7A6");
    public static Vector3 Coral { get; } = Colour.Hex("EE5E57");
    public static Vector3 Sky { get; } = Colour.Hex("58B4F2");
    public static Vector3 Violet { get; } = Colour.Hex("A678F0");
    public static Vector3 Leaf { get; } = Colour.Hex("6BDB6A");

    /// <summary>From common to legendary.</summary>
    public static IReadOnlyList<Vector3> Grades { get; } = [Colour.Hex("8B93B5"), Colour.Hex("5FC27A"), Colour.Hex("4FA3F0"), Colour.Hex("B074F2"), Colour.Hex("F9AE3D")];

    /// <summary>
    /// Stands in the order of the numbers of Element, since Of casts the value to an index: 0 gives
    /// F4694B. A value outside 0 to 4 throws.
    /// </summary>
    private static readonly Vector3[] elements = [Colour.Hex("F4694B"), Colour.Hex("3E9DF0"), Colour.Hex("4DBB7C"), Colour.Hex("F7C24A"), Colour.Hex("9A6BE0")];

    public static Vector3 Of(Element element) => elements[(int)element];
}
