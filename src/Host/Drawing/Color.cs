/*
 * Carries a colour as four floats and converts it to and from hex text. Hex packs the digits into
 * one number with red in the highest byte, and ToHex writes the bytes in that same order. The
 * arithmetic doesn't clamp its results; Byte does so on the way out.
 */
using System.Globalization;

namespace Host;

/// <summary>Red, green, blue and opacity from 0 to 1, not premultiplied.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1), Black = new(0, 0, 0), Clear = new(0, 0, 0, 0);
    public static readonly Color Red = new(1, 0, 0), Green = new(0, 1, 0), Blue = new(0, 0, 1), Yellow = new(1, 0.92f, 0.016f), Grey = new(0.5f, 0.5f, 0.5f);

    /// <summary>"RRGGBB" or "RRGGBBAA", with or without "#"; white when it can't be read.</summary>
    public static Color Hex(ReadOnlySpan<char> text)
    {
        if (text.StartsWith("#")) text = text[1..];
        if (!uint.TryParse(text, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out uint n)) return White;
        // Six digits lack opacity, so they move up one byte and get 255 below: F5202A becomes
        // F5202AFF.
        if (text.Length == 6) n = n << 8 | 255;
        return new((n >> 24) / 255f, (n >> 16 & 255) / 255f, (n >> 8 & 255) / 255f, (n & 255) / 255f);
    }

    public string ToHex() => $"{Byte(R):X2}{Byte(G):X2}{Byte(B):X2}{Byte(A):X2}";

    /// <summary>
    /// Adding a half rounds to the nearest step, as the cast cuts off: 0.5 gives 127.5 + 0.5 = 128,
    /// and 1 gives 255.5, cut to 255.
    /// </summary>
    public static byte Byte(float part) => (byte)(Math.Clamp(part, 0, 1) * 255 + 0.5f);

    public static Color Lerp(Color a, Color b, float t)
    {
        t = Math.Clamp(t, 0, 1);
        return new(a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t);
    }

    public Color WithAlpha(float alpha) => this with { A = alpha };

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);
    public static Color operator *(Color a, float f) => new(a.R * f, a.G * f, a.B * f, a.A * f);
}
