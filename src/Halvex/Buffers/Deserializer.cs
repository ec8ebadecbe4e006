namespace Halvex;

/// <summary>Reads values at the position of a buffer, as far as its read limit.</summary>
/// <param name="eventFactory">Asked for events inside events before the global one is.</param>
public sealed class Deserializer(Buffer buffer, EventFactory? eventFactory = null)
{
    const int Longest = Varint.Longest;

    public void Read(out bool value) => value = Read<bool, BooleanForm>(Longest);
    public void Read(out byte value) => value = Read<byte, ByteForm>(Longest);
    public void Read(out sbyte value) => value = Read<sbyte, SByteForm>(Longest);
    public void Read(out short value) => value = Read<short, Int16Form>(Longest);
    public void Read(out int value) => value = Read<int, Int32Form>(Longest);
    public void Read(out long value) => value = Read<long, Int64Form>(Longest);
    public void Read(out float value) => value = Read<float, SingleForm>(Longest);
    public void Read(out double value) => value = Read<double, DoubleForm>(Longest);
    public void Read(out string value) => value = Read<string, TextForm>();
    public void Read(out DateTime value) => value = Read<DateTime, DateTimeForm>(Longest);
    public void Read(out byte[] value) => value = Read<byte[]?, BytesForm>()!;

    /// <summary>Any value that a property can have, in its form.</summary>
    public T Read<T, TForm>() where TForm : struct, IForm<T> => Read<T, TForm>(int.MaxValue);

    T Read<T, TForm>(int longest) where TForm : struct, IForm<T>
    {
        var reader = new FieldReader(buffer.Gather(longest), eventFactory);
        var value = TForm.Read(ref reader);
        buffer.Skip(reader.Position);
        return value;
    }

    /// <summary>Reads a count or a length and returns the number of bytes that it took.</summary>
    public int ReadNonnegative(out int value)
    {
        int consumed = ReadVariable(out uint bits);
        value = checked((int)bits);
        return consumed;
    }

    public int ReadVariable(out uint value)
    {
        var reader = new FieldReader(buffer.Gather(Longest), eventFactory);
        value = reader.Variable32();
        buffer.Skip(reader.Position);
        return reader.Position;
    }

    public int ReadVariable(out ulong value)
    {
        var reader = new FieldReader(buffer.Gather(Longest), eventFactory);
        value = reader.Variable64();
        buffer.Skip(reader.Position);
        return reader.Position;
    }

    internal void Read(Cell cell)
    {
        var reader = new FieldReader(buffer.Gather(int.MaxValue), eventFactory);
        reader.Cell(cell);
        buffer.Skip(reader.Position);
    }

    internal void Read(ref Fingerprint fingerprint)
    {
        var reader = new FieldReader(buffer.Gather(int.MaxValue), eventFactory);
        fingerprint.Read(ref reader);
        buffer.Skip(reader.Position);
    }
}
