using System.Buffers;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Text;

namespace Halvex;

/// <summary>Unsigned numbers in groups of 7 bits, the lowest first; every byte but the last has its top bit set.</summary>
static class Varint
{
    public const int Longest = 10;

    const ulong TopBits = 0x8080808080808080;

    // An eighth part more than the bits, rounded up, in whole bytes: one for each 7 bits.
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static int GetLength(ulong value) => ((64 - BitOperations.LeadingZeroCount(value | 1)) * 9 + 64) >> 6;

    /// <summary>Writes to memory with room for the longest form and returns the number of bytes.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static int Write(ref byte bytes, ulong value)
    {
        int count = GetLength(value);
        if (count <= 8)
        {
            Unsafe.WriteUnaligned(ref bytes, Spread(value) | TopBits & (1UL << 8 * (count - 1)) - 1);
            return count;
        }
        for (int i = 0; i < count - 1; i++, value >>= 7)
            Unsafe.Add(ref bytes, i) = (byte)(value | 0x80);
        Unsafe.Add(ref bytes, count - 1) = (byte)value;
        return count;
    }

    // Moves each group of 7 bits into a byte of its own, by halves.
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static ulong Spread(ulong value)
    {
        value = value & 0x000000000FFFFFFF | (value & 0x00FFFFFFF0000000) << 4;
        value = value & 0x00003FFF00003FFF | (value & 0x0FFFC0000FFFC000) << 2;
        return value & 0x007F007F007F007F | (value & 0x3F803F803F803F80) << 1;
    }
}

/// <summary>Signed numbers as unsigned ones that are small for small amounts of either sign.</summary>
static class Zigzag
{
    public static uint Encode(int value) => (uint)(value << 1 ^ value >> 31);

    public static ulong Encode(long value) => (ulong)(value << 1 ^ value >> 63);

    public static int Decode(uint value) => (int)(value >> 1) ^ -(int)(value & 1);

    public static long Decode(ulong value) => (long)(value >> 1) ^ -(long)(value & 1);
}

/// <summary>
/// UTF-8 of each UTF-16 unit by itself. A character outside the basic plane takes six bytes instead of four, and half a
/// pair survives the way there and back.
/// </summary>
static class Utf8Units
{
    public static int GetLength(string text)
    {
        int length = text.Length;
        if (!Ascii.IsValid(text))
            foreach (char unit in text)
                length += unit < 0x80 ? 0 : unit < 0x800 ? 1 : 2;
        return length;
    }

    /// <param name="bytes">Exactly as many as <see cref="GetLength"/> says.</param>
    public static void Encode(string text, Span<byte> bytes)
    {
        if (bytes.Length == text.Length)
        {
            Ascii.FromUtf16(text, bytes, out _);
            return;
        }
        int at = 0;
        foreach (char unit in text)
        {
            if (unit < 0x80)
            {
                bytes[at++] = (byte)unit;
                continue;
            }
            if (unit < 0x800)
                bytes[at++] = (byte)(0xC0 | unit >> 6);
            else
            {
                bytes[at++] = (byte)(0xE0 | unit >> 12);
                bytes[at++] = (byte)(0x80 | unit >> 6 & 0x3F);
            }
            bytes[at++] = (byte)(0x80 | unit & 0x3F);
        }
    }

    public static string Decode(ReadOnlySpan<byte> bytes)
    {
        if (Ascii.IsValid(bytes))
            return Encoding.Latin1.GetString(bytes);
        char[] units = ArrayPool<char>.Shared.Rent(bytes.Length);
        int count = 0;
        for (int at = 0; at < bytes.Length;)
        {
            int unit = bytes[at++];
            int following = unit < 0x80 ? 0 : unit >> 5 == 0b110 ? 1 : unit >> 4 == 0b1110 ? 2 : throw new InvalidEncodingException();
            if (following > bytes.Length - at)
                throw new InvalidEncodingException();
            if (following > 0)
                unit &= 0x3F >> following;
            for (; following > 0; following--)
                unit = bytes[at] >> 6 == 0b10 ? unit << 6 | bytes[at++] & 0x3F : throw new InvalidEncodingException();
            units[count++] = (char)unit;
        }
        string text = new(units, 0, count);
        ArrayPool<char>.Shared.Return(units);
        return text;
    }
}
