using System.Numerics;

namespace Host;

/// <summary>All chance; the same seed gives the same run.</summary>
public static class Dice
{
    private static readonly Die common = new();

    /// <summary>For what decides a contest, which must not depend on how often pictures, sounds and screens have drawn.</summary>
    public static Die Rules { get; } = new();

    public static void Seed(int seed)
    {
        common.Seed(seed);
        Rules.Seed(~seed & int.MaxValue);
    }

    /// <inheritdoc cref="Die.Value"/>
    public static float Value => common.Value;

    public static float Range(float from, float to) => common.Range(from, to);

    /// <inheritdoc cref="Die.Range(int, int)"/>
    public static int Range(int from, int below) => common.Range(from, below);

    public static Vector3 InsideSphere() => common.InsideSphere();
}

public sealed class Die
{
    private Random source = new(1);

    internal Die() { }

    internal void Seed(int seed) => source = new Random(seed);

    /// <summary>From 0 up to, but not including, 1.</summary>
    public float Value => source.NextSingle();

    public float Range(float from, float to) => from + (to - from) * source.NextSingle();

    /// <summary>From the first number up to, but not including, the second.</summary>
    public int Range(int from, int below) => below <= from ? from : source.Next(from, below);

    public Vector3 InsideSphere()
    {
        while (true)
        {
            var v = new Vector3(Range(-1f, 1f), Range(-1f, 1f), Range(-1f, 1f));
            if (v.LengthSquared() <= 1) return v;
        }
    }
}
