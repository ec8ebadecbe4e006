using System.Buffers;
using System.Buffers.Binary;
using System.Text;

namespace Halvex;

/// <summary>Reads values at the position of a buffer. What the sender states is checked against what is there.</summary>
public sealed class Deserializer(Buffer buffer, EventFactory? eventFactory = null)
{
    const int MaxDepth = 32;

    int depth;

    public void Read(out bool value)
    {
        Read(out byte bits);
        value = bits != 0;
    }

    public void Read(out sbyte value)
    {
        Read(out byte bits);
        value = (sbyte)bits;
    }

    public void Read(out byte value)
    {
        var ahead = buffer.Ahead(1);
        if (ahead.IsEmpty)
            buffer.CheckLengthToRead(1);
        value = ahead[0];
        buffer.Advance(1);
    }

    public void Read(out short value)
    {
        Span<byte> bytes = stackalloc byte[2];
        buffer.Read(bytes);
        value = BinaryPrimitives.ReadInt16BigEndian(bytes);
    }

    public int Read(out int value)
    {
        int consumed = ReadVariable(out uint bits);
        value = (int)(bits >> 1) ^ -(int)(bits & 1);
        return consumed;
    }

    public int Read(out long value)
    {
        int consumed = ReadVariable(out ulong bits);
        value = (long)(bits >> 1) ^ -(long)(bits & 1);
        return consumed;
    }

    public void Read(out float value)
    {
        ReadFixed(out int bits);
        value = BitConverter.Int32BitsToSingle(bits);
    }

    public void Read(out double value)
    {
        ReadFixed(out long bits);
        value = BitConverter.Int64BitsToDouble(bits);
    }

    public void Read(out DateTime value)
    {
        ReadFixed(out long milliseconds);
        value = new DateTime(DateTime.UnixEpoch.Ticks).AddMilliseconds(milliseconds);
    }

    public void Read(out string value)
    {
        int length = ReadCount();
        if (length == 0)
        {
            value = "";
            return;
        }
        var ahead = buffer.Ahead(length);
        if (ahead.Length >= length)
        {
            value = Decode(ahead[..length]);
            buffer.Advance(length);
            return;
        }
        byte[] bytes = ArrayPool<byte>.Shared.Rent(length);
        buffer.Read(bytes, 0, length);
        value = Decode(bytes.AsSpan(0, length));
        ArrayPool<byte>.Shared.Return(bytes);
    }

    public void Read(out byte[] value)
    {
        value = new byte[ReadCount()];
        buffer.Read(value);
    }

    /// <summary>Reads a count or a length and returns the number of bytes that it took.</summary>
    public int ReadNonnegative(out int value)
    {
        int consumed = ReadVariable(out uint bits);
        value = checked((int)bits);
        return consumed;
    }

    /// <summary>A varint has at most 5 bytes here; what follows belongs to the next value.</summary>
    public int ReadVariable(out uint value) => ReadVariableInternal(buffer, out value);

    public int ReadVariable(out ulong value) => ReadVariable(buffer, 10, out value);

    public static int ReadVariableInternal(Buffer buffer, out uint value)
    {
        int consumed = ReadVariable(buffer, 5, out ulong bits);
        value = (uint)bits;
        return consumed;
    }

    /// <summary>A record of exactly the class T, or null.</summary>
    public void Read<T>(out T? value) where T : Cell, IRecord<T>
    {
        value = null;
        int length = ReadCount();
        if (length == 0)
            return;
        int outer = Enter(length);
        value = T.Create();
        value.Deserialize(this);
        Leave(outer);
    }

    /// <summary>An event of the class that its type id names; null when nobody knows the id.</summary>
    public void ReadEvent<T>(out T? value) where T : Event
    {
        value = null;
        int length = ReadCount();
        if (length == 0)
            return;
        int outer = Enter(length);
        Read(out int typeId);
        var created = eventFactory?.Create(typeId) ?? EventFactory.Global.Create(typeId);
        if (created is null)
            Trace.Info("error deserializing {0}: unknown event type id {1}", typeof(T).Name, typeId);
        value = (T?)created;
        value?.Deserialize(this);
        Leave(outer);
    }

    public void Read(out List<bool> list) => list = ListForm<bool, BooleanForm>.Read(this)!;
    public void Read(out List<byte> list) => list = ListForm<byte, ByteForm>.Read(this)!;
    public void Read(out List<sbyte> list) => list = ListForm<sbyte, SByteForm>.Read(this)!;
    public void Read(out List<short> list) => list = ListForm<short, Int16Form>.Read(this)!;
    public void Read(out List<int> list) => list = ListForm<int, Int32Form>.Read(this)!;
    public void Read(out List<long> list) => list = ListForm<long, Int64Form>.Read(this)!;
    public void Read(out List<float> list) => list = ListForm<float, SingleForm>.Read(this)!;
    public void Read(out List<double> list) => list = ListForm<double, DoubleForm>.Read(this)!;
    public void Read(out List<string> list) => list = ListForm<string, TextForm>.Read(this)!;
    public void Read(out List<DateTime> list) => list = ListForm<DateTime, DateTimeForm>.Read(this)!;

    public void Read<T>(out List<T?> list) where T : Cell, IRecord<T> => list = ListForm<T?, RecordForm<T>>.Read(this)!;

    /// <summary>Reads the count of items or bytes, each of which takes at least one byte.</summary>
    internal int ReadCount()
    {
        ReadNonnegative(out int count);
        buffer.CheckLengthToRead(count);
        return count;
    }

    internal void Require(int count) => buffer.CheckLengthToRead(count);

    internal void ReadFixed(out int value)
    {
        Span<byte> bytes = stackalloc byte[4];
        buffer.Read(bytes);
        value = BinaryPrimitives.ReadInt32BigEndian(bytes);
    }

    internal void ReadFixed(out long value)
    {
        Span<byte> bytes = stackalloc byte[8];
        buffer.Read(bytes);
        value = BinaryPrimitives.ReadInt64BigEndian(bytes);
    }

    int Enter(int length)
    {
        if (++depth > MaxDepth)
            throw new InvalidDataException("Records are nested too deeply.");
        return buffer.Narrow(length);
    }

    void Leave(int outer)
    {
        buffer.Widen(outer);
        depth--;
    }

    static int ReadVariable(Buffer buffer, int longest, out ulong value)
    {
        value = 0;
        int count = 0;
        while (true)
        {
            var ahead = buffer.Ahead(1);
            if (ahead.IsEmpty)
                buffer.CheckLengthToRead(1);
            byte bits = ahead[0];
            buffer.Advance(1);
            value |= (ulong)(bits & 0x7F) << (7 * count++);
            if (bits < 0x80 || count == longest)
                return count;
        }
    }

    static string Decode(ReadOnlySpan<byte> bytes)
    {
        if (Ascii.IsValid(bytes))
            return Encoding.Latin1.GetString(bytes);
        char[] units = ArrayPool<char>.Shared.Rent(bytes.Length);
        int count = 0;
        while (bytes.Length > 0)
        {
            int first = bytes[0];
            int length = first < 0x80 ? 1 : first >> 5 == 0b110 ? 2 : first >> 4 == 0b1110 ? 3 : throw new InvalidEncodingException();
            if (length > bytes.Length)
                throw new InvalidEncodingException();
            int unit = length == 1 ? first : first & (0x7F >> length);
            for (int i = 1; i < length; i++)
                unit = bytes[i] >> 6 == 0b10 ? unit << 6 | bytes[i] & 0x3F : throw new InvalidEncodingException();
            units[count++] = (char)unit;
            bytes = bytes[length..];
        }
        string text = new(units, 0, count);
        ArrayPool<char>.Shared.Return(units);
        return text;
    }
}
