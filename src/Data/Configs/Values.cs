/*
 * Value types for design data: a colour that converts to and from hex text, a curve evaluated
 * between keys, and names for easings. They don't depend on each other.
 */
using System.Globalization;

namespace DesignConfig;

/// <summary>A colour with parts from 0 to 1, written "#RRGGBB" or "#RRGGBBAA".</summary>
public readonly record struct Rgba(float R, float G, float B, float A = 1)
{
    public static readonly Rgba White = new(1, 1, 1), Black = new(0, 0, 0);

    public static Rgba Bytes(byte r, byte g, byte b, byte a = 255) => new(r / 255f, g / 255f, b / 255f, a / 255f);

    public static Rgba Parse(string? text)
    {
        // Null fails the pattern too, so it ends in the same FormatException.
        if (text is not ['#', ..] || text.Length is not (7 or 9) || !uint.TryParse(text.AsSpan(1), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out uint value))
            throw new FormatException($"\"{text}\" is no colour like #D6A94F.");
        // Six digits get an opaque alpha appended: D6A94F becomes D6A94FFF, so the shifts below
        // serve both lengths.
        if (text.Length == 7) value = value << 8 | 255;
        return Bytes((byte)(value >> 24), (byte)(value >> 16), (byte)(value >> 8), (byte)value);
    }

    public override string ToString() => $"#{Byte(R):X2}{Byte(G):X2}{Byte(B):X2}{Byte(A):X2}";

    /// <summary>
    /// Clamping keeps each part within two hex digits; 0.5 gives 127.5, which rounds to 128, or 80.
    /// </summary>
    static int Byte(float part) => (int)MathF.Round(Math.Clamp(part, 0, 1) * 255);
}

/// <summary>A value that changes over time, straight from key to key.</summary>
public sealed class Curve
{
    public record struct Key(float Time, float Value);

    public Key[] Keys = [];

    public static Curve Constant(float value) => new() { Keys = [new(0, value), new(1, value)] };

    public float Evaluate(float time)
    {
        if (Keys.Length == 0) return 0;
        // Keys must be in order of time. The first key later than the time ends the stretch;
        // before the first key or after the last, that key's value holds.
        int next = Array.FindIndex(Keys, key => key.Time > time);
        if (next <= 0) return Keys[next < 0 ? ^1 : 0].Value;
        var (from, to) = (Keys[next - 1], Keys[next]);
        // The divisor is above zero, as from is not later than time and to is. Keys (0, 0) and (1,
        // 10) give 2.5 at 0.25.
        return from.Value + (to.Value - from.Value) * (time - from.Time) / (to.Time - from.Time);
    }
}

/// <summary>How a movement speeds up and slows down.</summary>
public enum Easing
{
    Linear,
    InSine, OutSine, InOutSine,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InQuart, OutQuart, InOutQuart,
    InQuint, OutQuint, InOutQuint,
    InExpo, OutExpo, InOutExpo,
    InCirc, OutCirc, InOutCirc,
    InBack, OutBack, InOutBack,
    InElastic, OutElastic, InOutElastic,
    InBounce, OutBounce, InOutBounce
}
