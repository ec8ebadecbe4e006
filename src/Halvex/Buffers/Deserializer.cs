namespace Halvex;

/// <summary>Reads values at the position of a buffer, as far as its read limit.</summary>
/// <param name="eventFactory">Asked for events inside events before the global one is.</param>
public sealed class Deserializer(Buffer buffer, EventFactory? eventFactory = null)
{
    const int Longest = Varint.Longest;

    public void Read(out bool value) => Read<bool, BooleanForm>(Longest, out value);
    public void Read(out byte value) => Read<byte, ByteForm>(Longest, out value);
    public void Read(out sbyte value) => Read<sbyte, SByteForm>(Longest, out value);
    public void Read(out short value) => Read<short, Int16Form>(Longest, out value);
    public void Read(out float value) => Read<float, SingleForm>(Longest, out value);
    public void Read(out double value) => Read<double, DoubleForm>(Longest, out value);
    public void Read(out DateTime value) => Read<DateTime, DateTimeForm>(Longest, out value);
    public void Read(out string value) => Read<string, TextForm>(int.MaxValue, out value);

    /// <summary>Returns the number of bytes that the value took.</summary>
    public int Read(out int value) => Read<int, Int32Form>(Longest, out value);

    public int Read(out long value) => Read<long, Int64Form>(Longest, out value);

    public void Read(out byte[] value)
    {
        Read<byte[]?, BytesForm>(int.MaxValue, out var bytes);
        value = bytes!;
    }

    /// <summary>Any value that a property can have, in its form.</summary>
    public int Read<T, TForm>(out T value) where TForm : struct, IForm<T> => Read<T, TForm>(int.MaxValue, out value);

    int Read<T, TForm>(int longest, out T value) where TForm : struct, IForm<T>
    {
        var reader = new FieldReader(buffer.Gather(longest), eventFactory);
        return Skip(TForm.Read(ref reader, 0, out value));
    }

    /// <summary>Reads a count or a length and returns the number of bytes that it took.</summary>
    public int ReadNonnegative(out int value)
    {
        int consumed = ReadVariable(out uint bits);
        value = checked((int)bits);
        return consumed;
    }

    public int ReadVariable(out uint value) =>
        Skip(new FieldReader(buffer.Gather(Longest), eventFactory).Variable(0, out value));

    public int ReadVariable(out ulong value) =>
        Skip(new FieldReader(buffer.Gather(Longest), eventFactory).Variable(0, out value));

    internal void Read(Cell cell) =>
        Skip(new FieldReader(buffer.Gather(int.MaxValue), eventFactory).Cell(0, cell));

    internal void Read(ref Fingerprint fingerprint) =>
        Skip(new FieldReader(buffer.Gather(int.MaxValue), eventFactory).Bits(0, ref fingerprint));

    int Skip(int count)
    {
        buffer.Skip(count);
        return count;
    }
}
