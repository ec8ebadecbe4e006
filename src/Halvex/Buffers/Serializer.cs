/*
 * Puts values into a Buffer through a FieldWriter that is laid over the free rest of the current
 * block. A form, or the writer itself, writes from offset 0 and returns the length, and Finish
 * then makes these bytes part of the buffer. The GetLength methods ask the same forms for sizes
 * and need no buffer.
 */
namespace Halvex;

/// <summary>Writes values at the position of a buffer. <c>GetLength</c> tells how many bytes a value will take.</summary>
public readonly struct Serializer(Buffer buffer)
{
    public void Write(bool value) => Write<bool, BooleanForm>(value);
    public void Write(byte value) => Write<byte, ByteForm>(value);
    public void Write(sbyte value) => Write<sbyte, SByteForm>(value);
    public void Write(short value) => Write<short, Int16Form>(value);
    public void Write(int value) => Write<int, Int32Form>(value);
    public void Write(long value) => Write<long, Int64Form>(value);
    public void Write(float value) => Write<float, SingleForm>(value);
    public void Write(double value) => Write<double, DoubleForm>(value);
    public void Write(string? value) => Write<string, TextForm>(value!);
    public void Write(DateTime value) => Write<DateTime, DateTimeForm>(value);
    public void Write(byte[]? value) => Write<byte[]?, BytesForm>(value);

    /// <summary>Any value that a property can have, in its form.</summary>
    public void Write<T, TForm>(T value) where TForm : struct, IForm<T>
    {
        // Room is empty when the position lies before the end of the valid bytes, so overwriting
        // goes through the overflow branch of Finish.
        var writer = new FieldWriter(buffer.Room);
        Finish(ref writer, TForm.Write(ref writer, 0, value));
    }

    /// <summary>A count or a length.</summary>
    public void WriteNonnegative(int value)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(value);
        // The check must come first, since the cast would turn a negative number into a huge
        // count.
        WriteVariable((uint)value);
    }

    public void WriteVariable(uint value) => WriteVariable((ulong)value);

    public void WriteVariable(ulong value)
    {
        var writer = new FieldWriter(buffer.Room);
        Finish(ref writer, writer.Variable(0, value));
    }

    /// <summary>Writes into the start of an array and returns the number of bytes, at most 5.</summary>
    public static int WriteVariable(byte[] bytes, uint value)
    {
        // The scratch space holds the longest possible number, so the caller's array needs room
        // only for the bytes actually used; CopyTo throws if it has less.
        Span<byte> room = stackalloc byte[Varint.Longest];
        int count = Varint.Write(ref room[0], value);
        room[..count].CopyTo(bytes);
        return count;
    }

    public static int GetLength(bool value) => BooleanForm.GetLength(value);
    public static int GetLength(byte value) => ByteForm.GetLength(value);
    public static int GetLength(sbyte value) => SByteForm.GetLength(value);
    public static int GetLength(short value) => Int16Form.GetLength(value);
    public static int GetLength(float value) => SingleForm.GetLength(value);
    public static int GetLength(double value) => DoubleForm.GetLength(value);
    public static int GetLength(DateTime value) => DateTimeForm.GetLength(value);
    public static int GetLength(int value) => Int32Form.GetLength(value);
    public static int GetLength(long value) => Int64Form.GetLength(value);
    public static int GetLength(string? value) => TextForm.GetLength(value!);
    public static int GetLength(byte[]? value) => BytesForm.GetLength(value);
    public static int GetLength<T, TForm>(T value) where TForm : struct, IForm<T> => TForm.GetLength(value);

    /// <summary>
    /// Refuses negative values just as WriteNonnegative does, so measuring and writing accept the
    /// same range.
    /// </summary>
    public static int GetLengthNonnegative(int value)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(value);
        return Varint.GetLength((uint)value);
    }

    /// <summary>
    /// Classes whose first presence bit is at or behind end are left out. If a base has 2
    /// properties and its subclass adds 3, the subclass starts at bit 2, so an end of 2 writes the
    /// base's properties only and int.MaxValue writes all 5.
    /// </summary>
    internal void Write(Cell cell, int end)
    {
        var writer = new FieldWriter(buffer.Room);
        Finish(ref writer, writer.Cell(0, cell, end));
    }

    internal void Write(in Fingerprint fingerprint)
    {
        var writer = new FieldWriter(buffer.Room);
        Finish(ref writer, writer.Bits(0, fingerprint));
    }

    /// <summary>
    /// Without overflow the bytes already lie in the block and only the cursor has to move.
    /// Otherwise Buffer.Write copies them, borrowing blocks and crossing block ends as needed. With
    /// 10 bytes left in the block Room offers 9, so Advance can't reach the block's end.
    /// </summary>
    void Finish(ref FieldWriter writer, int length)
    {
        if (writer.Overflowed)
            buffer.Write(writer.Written(length));
        else
            buffer.Advance(length);
        // Comes last, because the overflow branch still reads the bytes out of the writer.
        writer.Release();
    }
}
