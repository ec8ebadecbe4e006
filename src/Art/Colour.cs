using System.Globalization;
using System.Numerics;

namespace Art;

/// <summary>Colours are sRGB triples from 0 to 1.</summary>
public static class Colour
{
    public static Vector3 Hex(string rrggbb)
    {
        int v = int.Parse(rrggbb, NumberStyles.HexNumber, CultureInfo.InvariantCulture);
        return new Vector3((v >> 16) & 255, (v >> 8) & 255, v & 255) / 255;
    }

    /// <summary>Four bytes in the order red, green, blue, alpha, as vertex buffers want them.</summary>
    public static uint Pack(Vector3 c, float alpha = 1) =>
        Byte(c.X) | Byte(c.Y) << 8 | Byte(c.Z) << 16 | Byte(alpha) << 24;

    public static Vector3 Unpack(uint c) => new Vector3(c & 255, (c >> 8) & 255, (c >> 16) & 255) / 255;

    public static Vector3 Lighter(Vector3 c, float amount) => Vector3.Lerp(c, Vector3.One, amount);

    /// <summary>
    /// A colour by perceived lightness (0 to 1), colourfulness (0 to about .3) and hue in degrees.
    /// Equal lightness looks equal in every hue, so random hues still match. What the screen cannot show loses colourfulness, not hue.
    /// </summary>
    public static Vector3 Perceptual(float lightness, float chroma, float hue)
    {
        float cos = MathF.Cos(hue * Curve.Degree), sin = MathF.Sin(hue * Curve.Degree);
        for (; ; chroma *= .94f)
        {
            Vector3 linear = Linear(lightness, chroma * cos, chroma * sin);
            bool shown = Vector3.Min(linear, new(-.001f)) == new Vector3(-.001f) && Vector3.Max(linear, new(1.001f)) == new Vector3(1.001f);
            if (shown || chroma <= .004f) return Vector3.Clamp(new(Gamma(linear.X), Gamma(linear.Y), Gamma(linear.Z)), Vector3.Zero, Vector3.One);
        }
    }

    private static Vector3 Linear(float lightness, float a, float b)
    {
        float l = lightness + .3963377774f * a + .2158037573f * b;
        float m = lightness - .1055613458f * a - .0638541728f * b;
        float s = lightness - .0894841775f * a - 1.2914855480f * b;
        l = l * l * l;
        m = m * m * m;
        s = s * s * s;
        return new(
            4.0767416621f * l - 3.3077115913f * m + .2309699292f * s,
            -1.2684380046f * l + 2.6097574011f * m - .3413193965f * s,
            -.0041960863f * l - .7034186147f * m + 1.7076147010f * s);
    }

    private static float Gamma(float x) => x <= .0031308f ? 12.92f * MathF.Max(x, 0) : 1.055f * MathF.Pow(x, 1 / 2.4f) - .055f;

    private static uint Byte(float x) => (uint)(Curve.Saturate(x) * 255 + .5f);
}
