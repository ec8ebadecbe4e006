/*
 * Gives each plain number type its bytes. Booleans and single bytes take one; short, float and
 * double take a fixed width with the highest byte first; int and long become zigzag varints, which
 * are short for small amounts of either sign. Read undoes Write, and GetLength has to tell the
 * number of bytes that Write would take.
 */
namespace Halvex;

public readonly struct BooleanForm : IForm<bool>
{
    public static int Write(ref FieldWriter writer, int at, bool value) => writer.Byte(at, value ? (byte)1 : (byte)0);
    public static int Read(ref FieldReader reader, int at, out bool value)
    {
        at = reader.Byte(at, out byte bits);
        // Any byte but zero reads as true, though Write produces only 0 and 1.
        value = bits != 0;
        return at;
    }
    public static int GetLength(bool value) => 1;
}

public readonly struct ByteForm : IForm<byte>
{
    public static int Write(ref FieldWriter writer, int at, byte value) => writer.Byte(at, value);
    public static int Read(ref FieldReader reader, int at, out byte value) => reader.Byte(at, out value);
    public static int GetLength(byte value) => 1;
}

public readonly struct SByteForm : IForm<sbyte>
{
    /// <summary>
    /// The eight bits stay as they are: -1 travels as 0xFF, and the cast in Read turns it back.
    /// </summary>
    public static int Write(ref FieldWriter writer, int at, sbyte value) => writer.Byte(at, (byte)value);
    public static int Read(ref FieldReader reader, int at, out sbyte value)
    {
        at = reader.Byte(at, out byte bits);
        value = (sbyte)bits;
        return at;
    }
    public static int GetLength(sbyte value) => 1;
}

public readonly struct Int16Form : IForm<short>
{
    public static int Write(ref FieldWriter writer, int at, short value) => writer.Fixed(at, value);
    public static int Read(ref FieldReader reader, int at, out short value) => reader.Fixed(at, out value);
    public static int GetLength(short value) => 2;
}

/// <summary>
/// Zigzag turns 0, -1 and 1 into 0, 1 and 2. So -64 to 63 fit into one byte, 64 becomes 128 and
/// takes two, and the extremes take five.
/// </summary>
public readonly struct Int32Form : IForm<int>
{
    public static int Write(ref FieldWriter writer, int at, int value) => writer.Variable(at, Zigzag.Encode(value));
    public static int Read(ref FieldReader reader, int at, out int value)
    {
        at = reader.Variable(at, out uint bits);
        value = Zigzag.Decode(bits);
        return at;
    }
    public static int GetLength(int value) => Varint.GetLength(Zigzag.Encode(value));
}

public readonly struct Int64Form : IForm<long>
{
    public static int Write(ref FieldWriter writer, int at, long value) => writer.Variable(at, Zigzag.Encode(value));
    public static int Read(ref FieldReader reader, int at, out long value)
    {
        // The type of the variable picks the overload: a ulong may take ten bytes, where a uint
        // ends after five.
        at = reader.Variable(at, out ulong bits);
        value = Zigzag.Decode(bits);
        return at;
    }
    public static int GetLength(long value) => Varint.GetLength(Zigzag.Encode(value));
}

public readonly struct SingleForm : IForm<float>
{
    /// <summary>
    /// The bits travel, not a rounded number: 1.0f is 3F 80 00 00.
    /// </summary>
    public static int Write(ref FieldWriter writer, int at, float value) => writer.Fixed(at, BitConverter.SingleToInt32Bits(value));
    public static int Read(ref FieldReader reader, int at, out float value)
    {
        at = reader.Fixed(at, out int bits);
        value = BitConverter.Int32BitsToSingle(bits);
        return at;
    }
    public static int GetLength(float value) => 4;
    /// <summary>
    /// Unlike the default comparer, == holds NaN unequal to itself, so two NaN fields count as a
    /// difference.
    /// </summary>
    public static bool Same(float a, float b) => a == b;
}

public readonly struct DoubleForm : IForm<double>
{
    public static int Write(ref FieldWriter writer, int at, double value) => writer.Fixed(at, BitConverter.DoubleToInt64Bits(value));
    public static int Read(ref FieldReader reader, int at, out double value)
    {
        at = reader.Fixed(at, out long bits);
        value = BitConverter.Int64BitsToDouble(bits);
        return at;
    }
    public static int GetLength(double value) => 8;
    public static bool Same(double a, double b) => a == b;
}
