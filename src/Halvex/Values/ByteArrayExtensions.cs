namespace Halvex;

public static partial class Extensions
{
    /// <summary>Both arrays joined. A missing one gives the other itself.</summary>
    public static byte[]? Concat(this byte[]? array, byte[]? other) =>
        array == null ? other : other == null ? array : [.. array, .. other];

    public static T[]? SubArray<T>(this T[]? array, int offset, int count) => array?.AsSpan(offset, count).ToArray();

    /// <summary>Reads a varint straight from a buffer and returns the number of bytes it took.</summary>
    public static int ReadVariable(this Buffer buffer, out uint value) => new Deserializer(buffer).ReadVariable(out value);
}
