namespace Host;

/// <summary>The checksum that zip files use too.</summary>
public static class Checksum
{
    private static readonly uint[] table = [.. Enumerable.Range(0, 256).Select(static i =>
    {
        uint value = (uint)i;
        for (int bit = 0; bit < 8; bit++) value = (value & 1) != 0 ? value >> 1 ^ 0xEDB88320 : value >> 1;
        return value;
    })];

    public static uint Of(ReadOnlySpan<byte> content)
    {
        uint value = uint.MaxValue;
        foreach (byte b in content) value = value >> 8 ^ table[(byte)value ^ b];
        return ~value;
    }
}
