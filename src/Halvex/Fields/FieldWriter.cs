using System.Buffers;
using System.Buffers.Binary;
using System.Runtime.CompilerServices;

namespace Halvex;

/// <summary>
/// Writes cells into one stretch of memory: the rest of a buffer's block as long as that suffices, else a pooled array.
/// Records are written in one go; their lengths are filled in behind them.
/// </summary>
public ref struct FieldWriter : IFieldVisitor
{
    const int FirstArray = 1 << 16;

    Span<byte> room;
    int at;
    byte[]? rented;

    // Of the cell that is being written.
    ref readonly Fingerprint present;
    int end;

    internal FieldWriter(Span<byte> room) => this.room = room;

    internal readonly int Length => at;

    internal readonly bool Overflowed => rented != null;

    internal readonly ReadOnlySpan<byte> Written => room[..at];

    /// <summary>Whether the properties from this bit on are wanted, too.</summary>
    public readonly bool Reaches(int bit) => bit < end;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public void Field<T, TForm>(int bit, string? name, ref T value, ref T other) where TForm : struct, IForm<T>
    {
        if (present.Holds(bit))
            TForm.Write(ref this, value);
    }

    internal void Release()
    {
        if (rented != null)
            ArrayPool<byte>.Shared.Return(rented);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal void Byte(byte value)
    {
        if ((uint)at >= (uint)room.Length)
            Grow(1);
        room[at++] = value;
    }

    internal void Fixed(short value) => BinaryPrimitives.WriteInt16BigEndian(Next(2), value);

    internal void Fixed(int value) => BinaryPrimitives.WriteInt32BigEndian(Next(4), value);

    internal void Fixed(long value) => BinaryPrimitives.WriteInt64BigEndian(Next(8), value);

    internal void Bytes(ReadOnlySpan<byte> bytes) => bytes.CopyTo(Next(bytes.Length));

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal void Variable(uint value)
    {
        if (value < 0x80)
            Byte((byte)value);
        else
            Long(value);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal void Variable(ulong value)
    {
        if (value < 0x80)
            Byte((byte)value);
        else
            Long(value);
    }

    internal void Nonnegative(int value)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(value);
        Variable((uint)value);
    }

    internal void Text(string? value)
    {
        if (string.IsNullOrEmpty(value))
        {
            Byte(0);
            return;
        }
        int length = Utf8Units.GetLength(value);
        Variable((uint)length);
        Utf8Units.Encode(value, Next(length));
    }

    /// <summary>A whole cell, or its part that belongs to the target class and above.</summary>
    internal void Cell(Cell cell, Cell.Tag? target)
    {
        ref readonly var outerPresent = ref present;
        int outerEnd = end;
        present = ref cell.GetFingerprint();
        end = target?.End ?? int.MaxValue;
        present.Write(ref this);
        cell.Accept(ref this);
        present = ref outerPresent;
        end = outerEnd;
    }

    /// <summary>A cell inside another one, behind its length; a missing one has none.</summary>
    internal void Nested(Cell? cell, Cell.Tag? target)
    {
        Byte(0);
        if (cell is null)
            return;
        int start = at;
        Cell(cell, target);
        FillIn(start);
    }

    internal void Nested(Event? cell)
    {
        Byte(0);
        if (cell is null)
            return;
        int start = at;
        Variable(Zigzag.Encode(cell.GetTypeId()));
        Cell(cell, null);
        FillIn(start);
    }

    // One byte was left for the length. Longer records move up.
    void FillIn(int start)
    {
        int length = at - start;
        if (length < 0x80)
        {
            room[start - 1] = (byte)length;
            return;
        }
        int more = Varint.GetLength((uint)length) - 1;
        Next(more);
        room.Slice(start, length).CopyTo(room[(start + more)..]);
        Varint.Write(room[(start - 1)..], (uint)length);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    void Long(ulong value)
    {
        if (room.Length - at < Varint.Longest)
            Grow(Varint.Longest);
        at += Varint.Write(room[at..], value);
    }

    Span<byte> Next(int count)
    {
        if (room.Length - at < count)
            Grow(count);
        at += count;
        return room.Slice(at - count, count);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    void Grow(int count)
    {
        byte[] larger = ArrayPool<byte>.Shared.Rent(Math.Max(FirstArray, checked(Math.Max(room.Length * 2, at + count))));
        room[..at].CopyTo(larger);
        Release();
        room = rented = larger;
    }
}
