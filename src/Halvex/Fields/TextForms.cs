/*
 * Carries text, clock times and byte arrays as fields. Text and arrays go behind their length in
 * bytes, a time in eight fixed bytes. A null text or array is written as length zero and so comes
 * back empty, not null.
 */
using System.Text;

namespace Halvex;

public readonly struct TextForm : IForm<string>
{
    public static int Write(ref FieldWriter writer, int at, string value) => writer.Text(at, value);
    public static int Read(ref FieldReader reader, int at, out string value) => reader.Text(at, out value);

    public static int GetLength(string value)
    {
        // The prefix counts bytes, not characters: "é" takes two and its length one, so 3.
        int length = value == null ? 0 : Utf8Units.GetLength(value);
        return length + Varint.GetLength((uint)length);
    }

    public static void Describe(StringBuilder text, string value) => text.Append(value.ToStringEx());
}

/// <summary>The clock time as it stands, in milliseconds since 1970. No time zone travels.</summary>
public readonly struct DateTimeForm : IForm<DateTime>
{
    public static readonly DateTime Epoch = new(621355968000000000);

    /// <summary>
    /// The division drops what is finer than a millisecond, toward zero: one tick before 1970
    /// becomes 0.
    /// </summary>
    public static int Write(ref FieldWriter writer, int at, DateTime value) =>
        writer.Fixed(at, (value.Ticks - Epoch.Ticks) / TimeSpan.TicksPerMillisecond);

    public static int Read(ref FieldReader reader, int at, out DateTime value)
    {
        at = reader.Fixed(at, out long milliseconds);
        // Throws when the product overflows or the ticks lie outside the range of DateTime. The
        // kind of the result is Unspecified.
        value = new DateTime(checked(Epoch.Ticks + milliseconds * TimeSpan.TicksPerMillisecond));
        return at;
    }

    public static int GetLength(DateTime value) => 8;
    public static void Describe(StringBuilder text, DateTime value) => text.Append(value.ToStringEx());
}

public readonly struct BytesForm : IForm<byte[]?>
{
    public static int Write(ref FieldWriter writer, int at, byte[]? value) =>
        writer.Bytes(writer.Variable(at, (uint)(value?.Length ?? 0)), value);

    public static int Read(ref FieldReader reader, int at, out byte[]? value)
    {
        at = reader.Count(at, out int count);
        // A copy, so the array doesn't depend on the reader's memory.
        value = reader.Next(at, count).ToArray();
        return at + count;
    }

    public static int GetLength(byte[]? value) => Varint.GetLength((uint)(value?.Length ?? 0)) + (value?.Length ?? 0);
    /// <summary>
    /// The default comparer would only find the same array equal.
    /// </summary>
    public static bool Same(byte[]? a, byte[]? b) => a.EqualsEx(b);
    public static int Mix(int hash, byte[]? value) => Hash.Update(hash, value);
    public static void Describe(StringBuilder text, byte[]? value) => text.Append(value.ToStringEx());
}
