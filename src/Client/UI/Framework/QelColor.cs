/*
 * Gives fixed colours a shared name, so that callers don't repeat their numbers. Each is made once
 * and has no setter.
 */
using Host;

/// <summary>The named colours of the interface and of battles.</summary>
public static partial class QelColor
{
    public static Color White { get; } = Color.White;
    public static Color Black { get; } = Color.Black;
    public static Color Gray { get; } = Color.Grey;
    public static Color notEnoughTextColor { get; } = Utill.MakeColor(255, 112, 109, 255);
    public static Color levelTextColor { get; } = Utill.MakeColor(137, 208, 86, 255);
    public static Color notEnoughLevelTextColor { get; } = Utill.MakeColor(235, 84, 88, 255);
    /// <summary>
    /// Its alpha is 0 as well, so unlike Black it is fully transparent.
    /// </summary>
    public static Color RenderTextureMaskColor { get; } = new(0, 0, 0, 0);
    public static Color UpDeltaColor { get; } = Utill.MakeColor(125, 224, 64, 255);
    public static Color DownDeltaColor { get; } = Utill.MakeColor(252, 71, 79, 255);
}
