using Host;
using Qel.Shared;

public static partial class Utill
{
    private static Random_VB? random;

    /// <summary>The generator of everything that isn't part of a battle.</summary>
    public static Random_VB random_ => random ??= new(Dice.Value * 86400);

    static Utill() => World.OnReset(static () => random = null);

    public static bool RandomBool() => random_.BOOL();

    public static int RandomRange(int count) => random_.Range(count);
    public static int RandomRange(int start, int end) => random_.Range(start, end);
    public static float RandomRange(float end) => random_.Range(end);
    public static float RandomRange(float start, float end) => random_.Range(start, end);

    /// <summary>Different values from a range, as many as <paramref name="length"/> says.</summary>
    public static int[] RandomRange(int length, int min, int max)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(length, max - min);
        var values = new int[length];
        for (int i = 0; i < length; i++)
            do values[i] = random_.Range(min, max); while (Array.IndexOf(values, values[i], 0, i) >= 0);
        return values;
    }
}
