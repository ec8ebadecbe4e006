using System.Numerics;
using System.Runtime.InteropServices;

namespace Qel.Tables;

/// <summary>Gives cells with the same text the same string, as far as a fixed number of places remembers them.</summary>
sealed class RecentTexts
{
    const int Places = 4096;

    readonly string?[] known = new string?[Places];

    public string Get(ReadOnlySpan<char> text)
    {
        if (text.IsEmpty) return "";
        ref string? place = ref known[Hash(text) % Places];
        return text.SequenceEqual(place) ? place! : place = text.ToString();
    }

    // Names of one column mostly differ in their endings, so four characters from each end are enough.
    static uint Hash(ReadOnlySpan<char> text)
    {
        if (text.Length < 4) return BitOperations.Crc32C(text[0], (uint)(text[text.Length / 2] << 16 | text[^1]));
        uint start = BitOperations.Crc32C((uint)text.Length, MemoryMarshal.Read<ulong>(MemoryMarshal.AsBytes(text)));
        return BitOperations.Crc32C(start, MemoryMarshal.Read<ulong>(MemoryMarshal.AsBytes(text[^4..])));
    }
}
