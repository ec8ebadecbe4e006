using System.Buffers.Binary;
using System.Runtime.CompilerServices;

namespace Halvex;

/// <summary>
/// Reads cells from one stretch of memory. What the sender states is checked against what is there: a count against the
/// bytes that remain, a nested record against its own length.
/// </summary>
public ref struct FieldReader : IFieldVisitor
{
    const int MaxDepth = 32;

    ReadOnlySpan<byte> bytes;
    int at;
    int depth;
    readonly EventFactory? factory;
    ref readonly Fingerprint present;

    internal FieldReader(ReadOnlySpan<byte> bytes, EventFactory? factory)
    {
        this.bytes = bytes;
        this.factory = factory;
    }

    /// <summary>How far the reading has come.</summary>
    internal readonly int Position => at;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public void Field<T, TForm>(int bit, string? name, ref T value, ref T other) where TForm : struct, IForm<T>
    {
        if (present.Holds(bit))
            value = TForm.Read(ref this);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal byte Byte()
    {
        if ((uint)at >= (uint)bytes.Length)
            Fail(1);
        return bytes[at++];
    }

    internal short Fixed16() => BinaryPrimitives.ReadInt16BigEndian(Next(2));

    internal int Fixed32() => BinaryPrimitives.ReadInt32BigEndian(Next(4));

    internal long Fixed64() => BinaryPrimitives.ReadInt64BigEndian(Next(8));

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal uint Variable32()
    {
        uint first = Byte();
        return first < 0x80 ? first : (uint)Rest(first, 5);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal ulong Variable64()
    {
        uint first = Byte();
        return first < 0x80 ? first : Rest(first, 10);
    }

    internal int Nonnegative() => checked((int)Variable32());

    /// <summary>A number of items or bytes that follow; each takes at least one byte.</summary>
    internal int Count()
    {
        int count = Nonnegative();
        if (count > bytes.Length - at)
            Fail(count);
        return count;
    }

    internal ReadOnlySpan<byte> Next(int count)
    {
        if (count > bytes.Length - at)
            Fail(count);
        at += count;
        return bytes.Slice(at - count, count);
    }

    internal string Text()
    {
        int length = Count();
        return length == 0 ? "" : Utf8Units.Decode(Next(length));
    }

    internal void Cell(Cell cell)
    {
        ref readonly var outerPresent = ref present;
        ref var own = ref cell.GetFingerprint();
        own.Read(ref this);
        present = ref own;
        cell.Accept(ref this);
        present = ref outerPresent;
    }

    internal T? Nested<T>() where T : Cell, IRecord<T>
    {
        int length = Count();
        if (length == 0)
            return null;
        var outer = Enter(length);
        var record = T.Create();
        Cell(record);
        Leave(outer);
        return record;
    }

    /// <summary>An event of the class that its type id names; null when nobody knows the id.</summary>
    internal T? NestedEvent<T>() where T : Event
    {
        int length = Count();
        if (length == 0)
            return null;
        var outer = Enter(length);
        int typeId = Zigzag.Decode(Variable32());
        var created = factory?.Create(typeId) ?? EventFactory.Global.Create(typeId);
        if (created is null)
            Trace.Info("error deserializing {0}: unknown event type id {1}", typeof(T).Name, typeId);
        else
            Cell(created);
        Leave(outer);
        return (T?)created;
    }

    ReadOnlySpan<byte> Enter(int length)
    {
        if (++depth > MaxDepth)
            throw new InvalidDataException("Records are nested too deeply.");
        var outer = bytes;
        bytes = bytes[..(at + length)];
        return outer;
    }

    // Goes on behind the record, however much of it this class knew.
    void Leave(ReadOnlySpan<byte> outer)
    {
        at = bytes.Length;
        bytes = outer;
        depth--;
    }

    // A varint ends after its longest form even if that says otherwise; what follows belongs to the next value.
    [MethodImpl(MethodImplOptions.NoInlining)]
    ulong Rest(uint first, int longest)
    {
        ulong value = first & 0x7F;
        for (int i = 1; i < longest; i++)
        {
            byte next = Byte();
            value |= (ulong)(next & 0x7F) << (7 * i);
            if (next < 0x80)
                break;
        }
        return value;
    }

    readonly void Fail(int count) =>
        throw new EndOfStreamException($"{count} bytes are needed, {bytes.Length - at} are left.");
}
