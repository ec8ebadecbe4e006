namespace Halvex;

public readonly struct BooleanForm : IForm<bool>
{
    public static void Write(ref FieldWriter writer, bool value) => writer.Byte(value ? (byte)1 : (byte)0);
    public static bool Read(ref FieldReader reader) => reader.Byte() != 0;
    public static int GetLength(bool value) => 1;
}

public readonly struct ByteForm : IForm<byte>
{
    public static void Write(ref FieldWriter writer, byte value) => writer.Byte(value);
    public static byte Read(ref FieldReader reader) => reader.Byte();
    public static int GetLength(byte value) => 1;
}

public readonly struct SByteForm : IForm<sbyte>
{
    public static void Write(ref FieldWriter writer, sbyte value) => writer.Byte((byte)value);
    public static sbyte Read(ref FieldReader reader) => (sbyte)reader.Byte();
    public static int GetLength(sbyte value) => 1;
}

public readonly struct Int16Form : IForm<short>
{
    public static void Write(ref FieldWriter writer, short value) => writer.Fixed(value);
    public static short Read(ref FieldReader reader) => reader.Fixed16();
    public static int GetLength(short value) => 2;
}

public readonly struct Int32Form : IForm<int>
{
    public static void Write(ref FieldWriter writer, int value) => writer.Variable(Zigzag.Encode(value));
    public static int Read(ref FieldReader reader) => Zigzag.Decode(reader.Variable32());
    public static int GetLength(int value) => Varint.GetLength(Zigzag.Encode(value));
}

public readonly struct Int64Form : IForm<long>
{
    public static void Write(ref FieldWriter writer, long value) => writer.Variable(Zigzag.Encode(value));
    public static long Read(ref FieldReader reader) => Zigzag.Decode(reader.Variable64());
    public static int GetLength(long value) => Varint.GetLength(Zigzag.Encode(value));
}

public readonly struct SingleForm : IForm<float>
{
    public static void Write(ref FieldWriter writer, float value) => writer.Fixed(BitConverter.SingleToInt32Bits(value));
    public static float Read(ref FieldReader reader) => BitConverter.Int32BitsToSingle(reader.Fixed32());
    public static int GetLength(float value) => 4;
    public static bool Same(float a, float b) => a == b;
}

public readonly struct DoubleForm : IForm<double>
{
    public static void Write(ref FieldWriter writer, double value) => writer.Fixed(BitConverter.DoubleToInt64Bits(value));
    public static double Read(ref FieldReader reader) => BitConverter.Int64BitsToDouble(reader.Fixed64());
    public static int GetLength(double value) => 8;
    public static bool Same(double a, double b) => a == b;
}
