using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Qel.Tables;

/// <summary>
/// Reads a whole number of up to eight characters in one go. Tables are almost nothing but such numbers, and a loop over
/// their digits spends most of its time on guessing wrong where each one ends.
/// </summary>
static class ShortNumber
{
    const int Width = sizeof(ulong);
    const ulong EachByte = 0x0101010101010101;

    /// <param name="line">The text that the cell is a part of; eight characters of it are looked at.</param>
    /// <returns>False for whatever isn't such a number, and in a line that is too short.</returns>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static bool TryRead(ReadOnlySpan<char> line, ReadOnlySpan<char> cell, out int value)
    {
        value = 0;
        if ((uint)(cell.Length - 1) >= Width || line.Length < Width) return false;
        int start = (int)(Unsafe.ByteOffset(in line[0], in cell[0]) >> 1);
        int window = Math.Min(start, line.Length - Width);
        var units = Vector128.Create(MemoryMarshal.Cast<char, short>(line.Slice(window, Width)));
        ulong text = Vector128.NarrowWithSaturation(units, units).AsUInt64().ToScalar() >> 8 * (start - window);

        // One digit a byte, the last one in the highest, and zeros in front of the first.
        int minus = (byte)text == '-' ? 1 : 0;
        int count = cell.Length - minus;
        ulong digits = (text >> 8 * minus ^ '0' * EachByte) << 8 * (Width - count);
        if (count == 0 || ((digits | digits + 0x76 * EachByte) & 0x80 * EachByte) != 0) return false;

        // Neighbours are joined to numbers of two, four and eight digits.
        digits = digits * 10 + (digits >> 8) & 0x00FF00FF00FF00FF;
        digits = digits * 100 + (digits >> 16) & 0x0000FFFF0000FFFF;
        value = ((int)(digits * 10_000 + (digits >> 32)) ^ -minus) + minus;
        return true;
    }
}
