using System.Text;

namespace Halvex;

public readonly struct TextForm : IForm<string>
{
    public static void Write(Serializer serializer, string value) => serializer.Write(value);
    public static string Read(Deserializer deserializer) { deserializer.Read(out string value); return value; }
    public static int GetLength(string value) => Serializer.GetLength(value);
    public static void Describe(StringBuilder text, string value) => text.Append(value.ToStringEx());
}

public readonly struct DateTimeForm : IForm<DateTime>
{
    public static readonly DateTime Epoch = new(621355968000000000);

    public static void Write(Serializer serializer, DateTime value) => serializer.Write(value);
    public static DateTime Read(Deserializer deserializer) { deserializer.Read(out DateTime value); return value; }
    public static int GetLength(DateTime value) => 8;
    public static void Describe(StringBuilder text, DateTime value) => text.Append(value.ToStringEx());
}

public readonly struct BytesForm : IForm<byte[]?>
{
    public static void Write(Serializer serializer, byte[]? value) => serializer.Write(value);
    public static byte[]? Read(Deserializer deserializer) { deserializer.Read(out byte[] value); return value; }
    public static int GetLength(byte[]? value) => Serializer.GetLength(value);
    public static bool Same(byte[]? a, byte[]? b) => a.EqualsEx(b);
    public static int Mix(int hash, byte[]? value) => Hash.Update(hash, value);
    public static void Describe(StringBuilder text, byte[]? value) => text.Append(value.ToStringEx());
}
