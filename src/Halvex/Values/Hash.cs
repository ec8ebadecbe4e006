namespace Halvex;

/// <summary>Gathers the hash of several values. Used in this process only.</summary>
public struct Hash(int seed)
{
    public const int Seed = 17;

    public int Code { get; private set; } = seed;

    public void Update<T>(T value) => Code = Update(Code, value);

    public void Update(byte[]? bytes) => Code = Update(Code, bytes);

    public void Update<T>(List<T>? list) => Code = Update(Code, list);

    /// <summary>Mixes the value's own hash; a missing value counts as 0, a float like the same double.</summary>
    public static int Update<T>(int seed, T value) =>
        unchecked(seed * 33 ^ (value is float single ? ((double)single).GetHashCode() : value?.GetHashCode() ?? 0));

    public static int Update(int seed, byte[]? bytes)
    {
        foreach (byte value in bytes.AsSpan())
            seed = Update(seed, value);
        return seed;
    }

    public static int Update<T>(int seed, List<T>? list)
    {
        if (list != null)
            foreach (var item in list)
                seed = Update(seed, item);
        return seed;
    }
}
