using System.Numerics;

namespace Host;

/// <summary>The one source of chance; the same seed gives the same run.</summary>
public static class Dice
{
    private static Random source = new(1);

    public static void Seed(int seed) => source = new Random(seed);

    /// <summary>From 0 up to, but not including, 1.</summary>
    public static float Value => source.NextSingle();

    public static float Range(float from, float to) => from + (to - from) * source.NextSingle();

    /// <summary>From the first number up to, but not including, the second.</summary>
    public static int Range(int from, int below) => below <= from ? from : source.Next(from, below);

    public static Vector3 InsideSphere()
    {
        while (true)
        {
            var v = new Vector3(Range(-1f, 1f), Range(-1f, 1f), Range(-1f, 1f));
            if (v.LengthSquared() <= 1) return v;
        }
    }
}
