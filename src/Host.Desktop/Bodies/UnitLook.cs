using System.Numerics;

namespace Host.Desktop.Bodies;

/// <summary>
/// How a unit is shown beside its usual colours, from the values that the game set on its renderer:
/// "dissolve" 0 to 1 with the colour "dissolve" of the burning edge, "grey" 0 to 1, "fade" 1 whole to
/// 0 invisible, "flash" 0 to 1 with the colour "flash", "rim" as a strength with the colour "rim",
/// "light" as a brightness with the colour "light", "unlit" 1 for its bare colours, "RGBRate" below 1 for somebody who stands back.
/// </summary>
internal readonly record struct UnitLook
{
    private const float Palest = .6f;

    // The strength of the light edge of whoever has been struck.
    private const float Edge = 1.2f;

    // In the shade things are a little blue.
    private static readonly Vector3 shade = new(.62f, .65f, .76f);

    public Vector3 Tint { get; init; } = Vector3.One;
    public Vector3 Flash { get; init; }
    public Vector3 ToBlow { get; init; }
    public Vector3? Rim { get; init; }
    public float RimStrength { get; init; } = Edge;
    public float Dissolved { get; init; }
    public float Grey { get; init; }
    public bool IsUnlit { get; init; }
    public float Opacity { get; init; } = 1;
    public Vector3 EdgeColour { get; init; }
    public Vector3? Side { get; init; }

    public UnitLook() { }

    public bool IsChanged => Dissolved > 0 || Grey > 0 || Opacity < 1;

    /// <summary>In a crowd, behind others. Outlines and shadows of shapes cost much, and lift those in front: he has neither.</summary>
    public static bool StandsBack(ModelRenderer unit) => unit.GetNumber("RGBRate", 1) < 1;

    public static UnitLook Of(ModelRenderer unit)
    {
        var edge = unit.GetColor("dissolve", new Color(1, .62f, .22f));
        return new()
        {
            Tint = Part(unit.Tint * unit.GetColor("light", Color.White)) * Brightness(unit.GetNumber("light", 1)) * Vector3.Lerp(Vector3.One, shade, unit.Shaded),
            Opacity = Math.Clamp(unit.Tint.A * unit.GetNumber("fade", 1), 0, 1),
            Dissolved = Math.Clamp(unit.GetNumber("dissolve"), 0, 1),
            Grey = Math.Clamp(MathF.Max(unit.GetNumber("grey"), Palest * (1 - unit.GetNumber("RGBRate", 1))), 0, 1),
            Flash = Part(unit.GetColor("flash", Color.White)) * unit.GetNumber("flash"),
            ToBlow = unit.FlashSide,
            Rim = unit.HasNumber("rim") ? Part(unit.GetColor("rim", Color.White)) : null,
            RimStrength = unit.GetNumber("rim", Edge),
            IsUnlit = unit.GetNumber("unlit") > 0,
            EdgeColour = Part(edge),
            Side = unit.SideColor is { } side ? Part(side) : null,
        };
    }

    // Whoever stands back a little keeps some warmth, or his skin would seem grey.
    private static Vector3 Brightness(float light) => light >= 1 ? new(light) : new(MathF.Pow(light, .65f), MathF.Pow(light, .88f), light);

    private static Vector3 Part(Color c) => new(c.R, c.G, c.B);
}
