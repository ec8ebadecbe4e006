namespace Halvex;

public readonly struct BooleanForm : IForm<bool>
{
    public static void Write(Serializer serializer, bool value) => serializer.Write(value);
    public static bool Read(Deserializer deserializer) { deserializer.Read(out bool value); return value; }
    public static int GetLength(bool value) => 1;
}

public readonly struct ByteForm : IForm<byte>
{
    public static void Write(Serializer serializer, byte value) => serializer.Write(value);
    public static byte Read(Deserializer deserializer) { deserializer.Read(out byte value); return value; }
    public static int GetLength(byte value) => 1;
}

public readonly struct SByteForm : IForm<sbyte>
{
    public static void Write(Serializer serializer, sbyte value) => serializer.Write(value);
    public static sbyte Read(Deserializer deserializer) { deserializer.Read(out sbyte value); return value; }
    public static int GetLength(sbyte value) => 1;
}

public readonly struct Int16Form : IForm<short>
{
    public static void Write(Serializer serializer, short value) => serializer.Write(value);
    public static short Read(Deserializer deserializer) { deserializer.Read(out short value); return value; }
    public static int GetLength(short value) => 2;
}

public readonly struct Int32Form : IForm<int>
{
    public static void Write(Serializer serializer, int value) => serializer.Write(value);
    public static int Read(Deserializer deserializer) { deserializer.Read(out int value); return value; }
    public static int GetLength(int value) => Serializer.GetLength(value);
}

public readonly struct Int64Form : IForm<long>
{
    public static void Write(Serializer serializer, long value) => serializer.Write(value);
    public static long Read(Deserializer deserializer) { deserializer.Read(out long value); return value; }
    public static int GetLength(long value) => Serializer.GetLength(value);
}

public readonly struct SingleForm : IForm<float>
{
    public static void Write(Serializer serializer, float value) => serializer.Write(value);
    public static float Read(Deserializer deserializer) { deserializer.Read(out float value); return value; }
    public static int GetLength(float value) => 4;
    public static bool Same(float a, float b) => a == b;
}

public readonly struct DoubleForm : IForm<double>
{
    public static void Write(Serializer serializer, double value) => serializer.Write(value);
    public static double Read(Deserializer deserializer) { deserializer.Read(out double value); return value; }
    public static int GetLength(double value) => 8;
    public static bool Same(double a, double b) => a == b;
}
