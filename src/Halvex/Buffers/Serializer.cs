using System.Buffers.Binary;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Text;

namespace Halvex;

/// <summary>Writes values at the position of a buffer. <c>GetLength</c> tells how many bytes a value will take.</summary>
public readonly struct Serializer(Buffer buffer)
{
    const int LongestVarint = 10;

    public void Write(bool value) => Write(value ? (byte)1 : (byte)0);

    public void Write(sbyte value) => Write((byte)value);

    public void Write(byte value)
    {
        var room = buffer.Room(1);
        if (room.IsEmpty)
        {
            buffer.Write([value]);
            return;
        }
        room[0] = value;
        buffer.Advance(1);
    }

    public void Write(short value)
    {
        Span<byte> bytes = stackalloc byte[2];
        BinaryPrimitives.WriteInt16BigEndian(bytes, value);
        buffer.Write(bytes);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public void Write(int value) => WriteVariable(ZigZag(value));

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public void Write(long value) => WriteVariable(ZigZag(value));

    public void Write(float value) => WriteFixed(BitConverter.SingleToInt32Bits(value));

    public void Write(double value) => WriteFixed(BitConverter.DoubleToInt64Bits(value));

    /// <summary>The clock time as it stands; the kind and what is finer than a millisecond are lost.</summary>
    public void Write(DateTime value) => WriteFixed((value.Ticks - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerMillisecond);

    /// <summary>
    /// Each UTF-16 unit is encoded by itself, so a character outside the basic plane takes six bytes and any text survives.
    /// </summary>
    public void Write(string? value)
    {
        if (string.IsNullOrEmpty(value))
        {
            Write((byte)0);
            return;
        }
        int length = GetLengthUTF8(value);
        WriteNonnegative(length);
        var room = buffer.Room(length);
        if (!room.IsEmpty)
        {
            Encode(value, room[..length]);
            buffer.Advance(length);
            return;
        }
        Span<byte> unit = stackalloc byte[3];
        foreach (char c in value)
            buffer.Write(unit[..Encode(c, unit)]);
    }

    public void Write(byte[]? value)
    {
        WriteNonnegative(value?.Length ?? 0);
        buffer.Write(value);
    }

    /// <summary>A count or a length.</summary>
    public void WriteNonnegative(int value)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(value);
        WriteVariable((uint)value);
    }

    public void WriteVariable(uint value) => WriteVariable((ulong)value);

    public void WriteVariable(ulong value)
    {
        var room = buffer.Room(LongestVarint);
        if (!room.IsEmpty)
        {
            buffer.Advance(Encode(room, value));
            return;
        }
        Span<byte> bytes = stackalloc byte[LongestVarint];
        buffer.Write(bytes[..Encode(bytes, value)]);
    }

    /// <summary>Writes into the start of an array and returns the number of bytes, at most 5.</summary>
    public static int WriteVariable(byte[] bytes, uint value) => Encode(bytes, value);

    /// <summary>A record as far as the class T goes, which is what its reader will create.</summary>
    public void Write<T>(T? value) where T : Cell, IRecord<T>
    {
        if (value is null)
        {
            Write((byte)0);
            return;
        }
        var target = TargetOf(value);
        WriteNonnegative(value.GetLength(target));
        value.Serialize(this, target);
    }

    public void WriteEvent(Event? value)
    {
        if (value is null)
        {
            Write((byte)0);
            return;
        }
        int typeId = value.GetTypeId();
        WriteNonnegative(GetLength(typeId) + value.GetLength());
        Write(typeId);
        value.Serialize(this);
    }

    public void Write(List<bool>? list) => ListForm<bool, BooleanForm>.Write(this, list);
    public void Write(List<byte>? list) => ListForm<byte, ByteForm>.Write(this, list);
    public void Write(List<sbyte>? list) => ListForm<sbyte, SByteForm>.Write(this, list);
    public void Write(List<short>? list) => ListForm<short, Int16Form>.Write(this, list);
    public void Write(List<int>? list) => ListForm<int, Int32Form>.Write(this, list);
    public void Write(List<long>? list) => ListForm<long, Int64Form>.Write(this, list);
    public void Write(List<float>? list) => ListForm<float, SingleForm>.Write(this, list);
    public void Write(List<double>? list) => ListForm<double, DoubleForm>.Write(this, list);
    public void Write(List<string>? list) => ListForm<string, TextForm>.Write(this, list);
    public void Write(List<DateTime>? list) => ListForm<DateTime, DateTimeForm>.Write(this, list);
    public void Write<T>(List<T?>? list) where T : Cell, IRecord<T> => ListForm<T?, RecordForm<T>>.Write(this, list);

    public static int GetLength(int value) => GetLengthVariable(ZigZag(value));

    public static int GetLength(long value) => GetLengthVariable(ZigZag(value));

    public static int GetLength(string? value)
    {
        int length = GetLengthUTF8(value);
        return length + GetLengthNonnegative(length);
    }

    public static int GetLength(byte[]? value)
    {
        int length = value?.Length ?? 0;
        return length + GetLengthNonnegative(length);
    }

    public static int GetLength<T>(T? value) where T : Cell, IRecord<T>
    {
        if (value is null)
            return 1;
        int length = value.GetLength(TargetOf(value));
        return length + GetLengthNonnegative(length);
    }

    public static int GetLengthEvent(Event? value)
    {
        if (value is null)
            return 1;
        int length = GetLength(value.GetTypeId()) + value.GetLength();
        return length + GetLengthNonnegative(length);
    }

    public static int GetLengthNonnegative(int value)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(value);
        return GetLengthVariable((uint)value);
    }

    internal static int GetLengthVariable(uint value) => (38 - BitOperations.LeadingZeroCount(value | 1)) / 7;

    internal static int GetLengthVariable(ulong value) => (70 - BitOperations.LeadingZeroCount(value | 1)) / 7;

    internal static int GetLengthUTF8(string? value)
    {
        if (value == null)
            return 0;
        int length = value.Length;
        if (Ascii.IsValid(value))
            return length;
        foreach (char c in value)
            length += c < 0x80 ? 0 : c < 0x800 ? 1 : 2;
        return length;
    }

    internal void WriteFixed(int value)
    {
        Span<byte> bytes = stackalloc byte[4];
        BinaryPrimitives.WriteInt32BigEndian(bytes, value);
        buffer.Write(bytes);
    }

    internal void WriteFixed(long value)
    {
        Span<byte> bytes = stackalloc byte[8];
        BinaryPrimitives.WriteInt64BigEndian(bytes, value);
        buffer.Write(bytes);
    }

    static Cell.Tag? TargetOf<T>(T value) where T : Cell, IRecord<T> => value.GetType() == typeof(T) ? null : T.Tag;

    static uint ZigZag(int value) => (uint)(value << 1 ^ value >> 31);

    static ulong ZigZag(long value) => (ulong)(value << 1 ^ value >> 63);

    static int Encode(Span<byte> bytes, ulong value)
    {
        int count = 0;
        for (; value >= 0x80; value >>= 7)
            bytes[count++] = (byte)(value | 0x80);
        bytes[count++] = (byte)value;
        return count;
    }

    static void Encode(string value, Span<byte> bytes)
    {
        if (bytes.Length == value.Length)
        {
            Ascii.FromUtf16(value, bytes, out _);
            return;
        }
        foreach (char c in value)
            bytes = bytes[Encode(c, bytes)..];
    }

    static int Encode(char c, Span<byte> bytes)
    {
        if (c < 0x80)
        {
            bytes[0] = (byte)c;
            return 1;
        }
        if (c < 0x800)
        {
            bytes[1] = (byte)(0x80 | c & 0x3F);
            bytes[0] = (byte)(0xC0 | c >> 6);
            return 2;
        }
        bytes[2] = (byte)(0x80 | c & 0x3F);
        bytes[1] = (byte)(0x80 | c >> 6 & 0x3F);
        bytes[0] = (byte)(0xE0 | c >> 12);
        return 3;
    }
}
