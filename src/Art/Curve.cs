namespace Art;

/// <summary>The few shaping functions that all generators share.</summary>
public static class Curve
{
    public const float Degree = MathF.PI / 180;

    public static float Saturate(float x) => x < 0 ? 0 : x > 1 ? 1 : x;

    /// <summary>0 at <paramref name="from"/>, 1 at <paramref name="to"/>, soft at both ends; the two may stand in either order.</summary>
    public static float Smooth(float from, float to, float x)
    {
        x = Saturate((x - from) / (to - from));
        return x * x * (3 - 2 * x);
    }

    /// <summary>A bell of height 1 around <paramref name="middle"/>.</summary>
    public static float Bell(float x, float middle, float width)
    {
        x = (x - middle) / width;
        return MathF.Exp(-x * x);
    }
}
