/*
 * Blends colour and opacity separately, each between the two keys around a place, so the two lists
 * may differ in length and times; both need at least one key and rising times.
 */
using Host;

/// <summary>Colours and opacities at places from 0 to 1.</summary>
public sealed class Gradient
{
    public record struct ColorKey(Color Color, float Time);
    public record struct AlphaKey(float Alpha, float Time);

    public ColorKey[] colorKeys = [new(Color.White, 0), new(Color.White, 1)];
    public AlphaKey[] alphaKeys = [new(1, 0), new(1, 1)];

    public Gradient() { }

    public Gradient(Color from, Color to) => (colorKeys, alphaKeys) = ([new(from, 0), new(to, 1)], [new(from.A, 0), new(to.A, 1)]);

    public Color Evaluate(float time)
    {
        // The first keys that lie behind the place.
        int color = 0, alpha = 0;
        while (color < colorKeys.Length && colorKeys[color].Time <= time) color++;
        while (alpha < alphaKeys.Length && alphaKeys[alpha].Time <= time) alpha++;
        // From the last key on, its colour holds, and before the first key the first colour does.
        // Only between two keys is there a blend.
        var shown = color == colorKeys.Length ? colorKeys[^1].Color : color == 0 ? colorKeys[0].Color
            : Color.Lerp(colorKeys[color - 1].Color, colorKeys[color].Color, Share(colorKeys[color - 1].Time, colorKeys[color].Time, time));
        float opacity = alpha == alphaKeys.Length ? alphaKeys[^1].Alpha : alpha == 0 ? alphaKeys[0].Alpha
            : float.Lerp(alphaKeys[alpha - 1].Alpha, alphaKeys[alpha].Alpha, Share(alphaKeys[alpha - 1].Time, alphaKeys[alpha].Time, time));
        // Only the alpha keys decide the opacity; what the colour keys carry is replaced.
        return shown.WithAlpha(opacity);
    }

    /// <summary>
    /// Never divides by zero: the loops stop where from &lt;= at &lt; to, even if keys share a
    /// time.
    /// </summary>
    private static float Share(float from, float to, float at) => (at - from) / (to - from);
}
