using System.Buffers;
using System.Buffers.Binary;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Halvex;

/// <summary>
/// Writes cells into one stretch of memory: the rest of a buffer's block as long as that suffices, else a pooled array.
/// Records are written in one go; their lengths are filled in behind them. Each writing method takes the place to write
/// at and returns the next one.
/// </summary>
public ref struct FieldWriter : IFieldVisitor
{
    const int FirstArray = 1 << 16;

    Span<byte> room;
    byte[]? rented;

    internal FieldWriter(Span<byte> room) => this.room = room;

    internal readonly bool Overflowed => rented != null;

    internal readonly ReadOnlySpan<byte> Written(int length) => room[..length];

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public int Field<T, TForm>(int at, bool present, int bit, string? name, ref T value, ref T other) where TForm : struct, IForm<T> =>
        present ? TForm.Write(ref this, at, value) : at;

    internal readonly void Release()
    {
        if (rented != null)
            ArrayPool<byte>.Shared.Return(rented);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal int Byte(int at, byte value)
    {
        var memory = room;
        if ((uint)at >= (uint)memory.Length)
            return LastByte(at, value);
        memory[at] = value;
        return at + 1;
    }

    internal int Fixed(int at, short value)
    {
        BinaryPrimitives.WriteInt16BigEndian(Next(at, sizeof(short)), value);
        return at + sizeof(short);
    }

    internal int Fixed(int at, int value)
    {
        BinaryPrimitives.WriteInt32BigEndian(Next(at, sizeof(int)), value);
        return at + sizeof(int);
    }

    internal int Fixed(int at, long value)
    {
        BinaryPrimitives.WriteInt64BigEndian(Next(at, sizeof(long)), value);
        return at + sizeof(long);
    }

    internal int Bytes(int at, scoped ReadOnlySpan<byte> bytes)
    {
        bytes.CopyTo(Next(at, bytes.Length));
        return at + bytes.Length;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal int Variable(int at, uint value) => value < 0x80 ? Byte(at, (byte)value) : Long(at, value);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal int Variable(int at, ulong value) => value < 0x80 ? Byte(at, (byte)value) : Long(at, value);

    internal int Text(int at, string? value)
    {
        if (string.IsNullOrEmpty(value))
            return Byte(at, 0);
        int length = Utf8Units.GetLength(value);
        at = Variable(at, (uint)length);
        Utf8Units.Encode(value, Next(at, length));
        return at + length;
    }

    internal int Bits(int at, in Fingerprint fingerprint)
    {
        at = Variable(at, (uint)fingerprint.Length);
        int count = fingerprint.LengthInBytes;
        fingerprint.CopyTo(Next(at, count));
        return at + count;
    }

    /// <param name="end">Leave out the properties from this bit on.</param>
    internal int Cell(int at, Cell cell, int end) => cell.Accept(ref this, Bits(at, cell.GetFingerprint()), end);

    /// <summary>A record inside another cell, behind its length; a missing one has none.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal int Nested<T>(int at, T? record) where T : Cell, IRecord<T>
    {
        if (record is null)
            return Byte(at, 0);
        ref readonly var bits = ref record.GetFingerprint();
        int count = bits.Length;
        if (count > 32 || room.Length - at < sizeof(ulong))
            return NestedInParts(at, record, T.End);
        // The length, which isn't known yet, the number of bits and up to 4 bytes of them.
        Unsafe.WriteUnaligned(ref Place(at), (ulong)bits.First << 16 | (uint)count << 8);
        return FillIn(at, T.Write(ref this, at + 2 + ((count + 7) >> 3), record));
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    int NestedInParts(int at, Cell cell, int end) => FillIn(at, Cell(Byte(at, 0), cell, end));

    internal int NestedEvent(int at, Event? cell)
    {
        int start = Byte(at, 0);
        return cell is null ? start : FillIn(at, Cell(Variable(start, Zigzag.Encode(cell.GetTypeId())), cell, int.MaxValue));
    }

    // Puts the length of what was written into the byte that was left for it. The room has only grown since then.
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    int FillIn(int at, int end)
    {
        int length = end - at - 1;
        if (length >= 0x80)
            return MoveUp(at, length);
        Place(at) = (byte)length;
        return end;
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    int MoveUp(int at, int length)
    {
        int start = at + 1, more = Varint.GetLength((uint)length) - 1;
        Next(start + length, more);
        room.Slice(start, length).CopyTo(room[(start + more)..]);
        Span<byte> prefix = stackalloc byte[Varint.Longest];
        prefix[..Varint.Write(ref prefix[0], (uint)length)].CopyTo(room[at..]);
        return start + more + length;
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    int Long(int at, uint value)
    {
        if (room.Length - at < sizeof(uint))
            return Longer(at, value);
        ref byte place = ref Place(at);
        // Adding what lies above a group of 7 bits once more moves it up by one bit.
        uint bits = value + (value & ~0x7Fu);
        if (value < 1 << 14)
        {
            Unsafe.WriteUnaligned(ref place, (ushort)(bits | 0x80));
            return at + 2;
        }
        bits += bits & ~0x7FFFu;
        if (value < 1 << 21)
        {
            Unsafe.WriteUnaligned(ref place, bits | 0x8080);
            return at + 3;
        }
        if (value >= 1 << 28)
            return Longer(at, value);
        Unsafe.WriteUnaligned(ref place, bits + (bits & ~0x7FFFFFu) | 0x808080);
        return at + 4;
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    int Long(int at, ulong value) => value < 1 << 28 ? Long(at, (uint)value) : Longer(at, value);

    [MethodImpl(MethodImplOptions.NoInlining)]
    int Longer(int at, ulong value)
    {
        if (room.Length - at < Varint.Longest)
            Grow(at, Varint.Longest);
        return at + Varint.Write(ref Place(at), value);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    int LastByte(int at, byte value)
    {
        Next(at, 1)[0] = value;
        return at + 1;
    }

    readonly ref byte Place(int at) => ref Unsafe.Add(ref MemoryMarshal.GetReference(room), at);

    Span<byte> Next(int at, int count)
    {
        if (room.Length - at < count)
            Grow(at, count);
        return room.Slice(at, count);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    void Grow(int at, int count)
    {
        byte[] larger = ArrayPool<byte>.Shared.Rent(Math.Max(FirstArray, checked(Math.Max(room.Length * 2, at + count))));
        room[..at].CopyTo(larger);
        Release();
        room = rented = larger;
    }
}
