using System.Text;

namespace Halvex;

public readonly struct TextForm : IForm<string>
{
    public static void Write(ref FieldWriter writer, string value) => writer.Text(value);
    public static string Read(ref FieldReader reader) => reader.Text();

    public static int GetLength(string value)
    {
        int length = value == null ? 0 : Utf8Units.GetLength(value);
        return length + Varint.GetLength((uint)length);
    }

    public static void Describe(StringBuilder text, string value) => text.Append(value.ToStringEx());
}

/// <summary>The clock time as it stands, in milliseconds since 1970. No time zone travels.</summary>
public readonly struct DateTimeForm : IForm<DateTime>
{
    public static readonly DateTime Epoch = new(621355968000000000);

    public static void Write(ref FieldWriter writer, DateTime value) =>
        writer.Fixed((value.Ticks - Epoch.Ticks) / TimeSpan.TicksPerMillisecond);

    public static DateTime Read(ref FieldReader reader) => Epoch.AddMilliseconds(reader.Fixed64());
    public static int GetLength(DateTime value) => 8;
    public static void Describe(StringBuilder text, DateTime value) => text.Append(value.ToStringEx());
}

public readonly struct BytesForm : IForm<byte[]?>
{
    public static void Write(ref FieldWriter writer, byte[]? value)
    {
        writer.Nonnegative(value?.Length ?? 0);
        writer.Bytes(value);
    }

    public static byte[]? Read(ref FieldReader reader) => reader.Next(reader.Count()).ToArray();
    public static int GetLength(byte[]? value) => Varint.GetLength((uint)(value?.Length ?? 0)) + (value?.Length ?? 0);
    public static bool Same(byte[]? a, byte[]? b) => a.EqualsEx(b);
    public static int Mix(int hash, byte[]? value) => Hash.Update(hash, value);
    public static void Describe(StringBuilder text, byte[]? value) => text.Append(value.ToStringEx());
}
