using System.Buffers.Binary;
using System.Runtime.CompilerServices;

namespace Halvex;

/// <summary>
/// Reads cells from one stretch of memory. What the sender states is checked against what is there: a count against the
/// bytes that remain, a nested record against its own length. Each reading method takes the place to read at and
/// returns the next one.
/// </summary>
public ref struct FieldReader : IFieldVisitor
{
    const int MaxDepth = 32;

    // The most objects in one message: empty records and lists take a byte or two each, but cost an object.
    const int MaxObjects = 100_000;

    readonly ReadOnlySpan<byte> bytes;
    readonly EventFactory? factory;
    int depth;
    int objects;

    internal FieldReader(ReadOnlySpan<byte> bytes, EventFactory? factory)
    {
        this.bytes = bytes;
        this.factory = factory;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public int Field<T, TForm>(int at, bool present, int bit, string? name, ref T value, ref T other) where TForm : struct, IForm<T> =>
        present ? TForm.Read(ref this, at, out value) : at;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal readonly int Byte(int at, out byte value)
    {
        var memory = bytes;
        if ((uint)at >= (uint)memory.Length)
            Fail(at, 1);
        value = memory[at];
        return at + 1;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal readonly int Variable(int at, out uint value)
    {
        at = Variable(at, 5, out ulong whole);
        value = (uint)whole;
        return at;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal readonly int Variable(int at, out ulong value) => Variable(at, Varint.Longest, out value);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    readonly int Variable(int at, int longest, out ulong value)
    {
        int next = Byte(at, out byte first);
        value = first;
        if (first < 0x80)
            return next;
        (value, nint behind) = Long(at, longest);
        return (int)behind;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal readonly int Nonnegative(int at, out int value)
    {
        at = Variable(at, out uint bits);
        value = checked((int)bits);
        return at;
    }

    /// <summary>A number of items or bytes that follow; each takes at least one byte.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal readonly int Count(int at, out int count)
    {
        at = Nonnegative(at, out count);
        if (count > bytes.Length - at)
            Fail(at, count);
        return at;
    }

    internal readonly ReadOnlySpan<byte> Next(int at, int count)
    {
        if (count > bytes.Length - at)
            Fail(at, count);
        return bytes.Slice(at, count);
    }

    internal readonly int Fixed(int at, out short value)
    {
        value = BinaryPrimitives.ReadInt16BigEndian(Next(at, sizeof(short)));
        return at + sizeof(short);
    }

    internal readonly int Fixed(int at, out int value)
    {
        value = BinaryPrimitives.ReadInt32BigEndian(Next(at, sizeof(int)));
        return at + sizeof(int);
    }

    internal readonly int Fixed(int at, out long value)
    {
        value = BinaryPrimitives.ReadInt64BigEndian(Next(at, sizeof(long)));
        return at + sizeof(long);
    }

    internal readonly int Text(int at, out string value)
    {
        at = Count(at, out int length);
        value = length == 0 ? "" : Utf8Units.Decode(Next(at, length));
        return at + length;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal readonly int Bits(int at, ref Fingerprint fingerprint)
    {
        // Nearly all classes have few properties: their number and their bits are one word.
        if (bytes.Length - at < sizeof(ulong))
            return AnyBits(at, ref fingerprint);
        ulong word = BinaryPrimitives.ReadUInt64LittleEndian(bytes.Slice(at, sizeof(ulong)));
        int count = (byte)word;
        if (count != fingerprint.Length || count > 32)
            return AnyBits(at, ref fingerprint);
        int length = (count + 7) >> 3;
        fingerprint.First = (uint)(word >> 8 & (1UL << 8 * length) - 1);
        return at + 1 + length;
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    readonly int AnyBits(int at, ref Fingerprint fingerprint)
    {
        at = Nonnegative(at, out int count);
        var bits = Next(at, ((count - 1) >> 3) + 1);
        fingerprint.Take(bits);
        return at + bits.Length;
    }

    internal int Cell(int at, Cell cell) => cell.Accept(ref this, Bits(at, ref cell.GetFingerprint()));

    /// <summary>Fills a new cell from the bytes up to an end, and goes on there however much of them its class knew.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    internal int Nested(int at, int end, Cell cell)
    {
        if (depth == MaxDepth)
            FailForDepth();
        CountObject();
        depth++;
        if (Cell(at, cell) > end)
            FailForLength();
        depth--;
        return end;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal void CountObject()
    {
        if (++objects > MaxObjects)
            FailForObjects();
    }

    /// <summary>An event of the class that its type id names; null when nobody knows the id.</summary>
    internal int NestedEvent<T>(int at, out T? value) where T : Event
    {
        value = null;
        at = Count(at, out int length);
        if (length == 0)
            return at;
        int end = at + length;
        at = Int32Form.Read(ref this, at, out int typeId);
        var created = factory?.Create(typeId) ?? EventFactory.Global.Create(typeId);
        if (created is null)
        {
            Trace.Info("error deserializing {0}: unknown event type id {1}", typeof(T).Name, typeId);
            return end;
        }
        value = (T)created;
        return Nested(at, end, created);
    }

    // A number of several bytes. The place is as wide as a register, since a narrower one makes the caller wait for memory.
    [MethodImpl(MethodImplOptions.NoInlining)]
    readonly (ulong Value, nint Next) Long(int at, int longest)
    {
        if (bytes.Length - at < sizeof(uint))
            return Longer(at, longest);
        uint groups = BinaryPrimitives.ReadUInt32LittleEndian(bytes.Slice(at, sizeof(uint)));
        uint value = groups & 0x7F | (groups & 0x7F00) >> 1;
        if ((groups & 0x8000) == 0)
            return (value, at + 2);
        value |= (groups & 0x7F0000) >> 2;
        if ((groups & 0x800000) == 0)
            return (value, at + 3);
        return (int)groups >= 0 ? (value | (groups & 0x7F000000) >> 3, at + 4) : Longer(at, longest);
    }

    // A varint ends after its longest form even if that says otherwise; what follows belongs to the next value.
    [MethodImpl(MethodImplOptions.NoInlining)]
    readonly (ulong Value, nint Next) Longer(int at, int longest)
    {
        ulong value = 0;
        for (int shift = 0; shift < longest * 7; shift += 7)
        {
            at = Byte(at, out byte next);
            value |= (ulong)(next & 0x7F) << shift;
            if (next < 0x80)
                break;
        }
        return (value, at);
    }

    static void FailForLength() => throw new EndOfStreamException("A record goes on beyond its length.");

    static void FailForDepth() => throw new InvalidDataException("Records are nested too deeply.");

    static void FailForObjects() =>
        throw new InvalidDataException($"More than {MaxObjects} records and lists are in one message.");

    readonly void Fail(int at, int count) =>
        throw new EndOfStreamException($"{count} bytes are needed, {bytes.Length - at} are left.");
}
