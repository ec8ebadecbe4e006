namespace Art;

/// <summary>Repeatable chance: the same numbers always give the same value between 0 and 1.</summary>
public static class Noise
{
    public static float Hash(int x, int y = 0, int z = 0)
    {
        uint h = (uint)(x * 374761393 + y * 668265263 + z * 1274126177);
        h = (h ^ (h >> 13)) * 1274126177u;
        h ^= h >> 16;
        h *= 2246822519u;
        h ^= h >> 13;
        return (h & 0xffffff) / 16777216f;
    }

    /// <summary>A stable number for a name; string.GetHashCode differs from run to run.</summary>
    public static int Seed(ReadOnlySpan<char> name)
    {
        uint h = 2166136261;
        foreach (char c in name) h = (h ^ char.ToLowerInvariant(c)) * 16777619u;
        return (int)(h & 0x7fffffff);
    }

    /// <summary>Smooth noise over the plane with one new value per unit.</summary>
    public static float Value(float x, float y, int seed = 0)
    {
        int i = (int)MathF.Floor(x), j = (int)MathF.Floor(y);
        float u = x - i, v = y - j;
        u = u * u * (3 - 2 * u);
        v = v * v * (3 - 2 * v);
        float low = float.Lerp(Hash(i, j, seed), Hash(i + 1, j, seed), u);
        float high = float.Lerp(Hash(i, j + 1, seed), Hash(i + 1, j + 1, seed), u);
        return float.Lerp(low, high, v);
    }

    /// <summary>Several octaves of <see cref="Value"/>, each half as strong and twice as fine.</summary>
    public static float Fractal(float x, float y, int octaves = 4, int seed = 0)
    {
        float strength = .5f, sum = 0;
        for (int i = 0; i < octaves; i++)
        {
            sum += strength * Value(x, y, seed + i);
            x *= 2.03f;
            y *= 2.03f;
            strength *= .5f;
        }
        return sum;
    }
}
