/*
 * Pins down the bytes that single values turn into and checks that they read back the same. A row
 * of Values goes through ValuesTakeExactlyTheseBytes, which recovers its static type, and then
 * through Check, which writes, measures and reads it at several places in a buffer. The other
 * tests cover nulls, lost precision, overwriting, input that is looser than what is written, and
 * refusals. Holding turns hex text into a buffer that is ready for reading, and the cell tests use
 * it too.
 */
namespace Halvex.Tests.Buffers;

public class EncodingTests
{
    /// <summary>
    /// Ints and longs are zigzag-coded, which keeps small negative numbers short, then cut into
    /// groups of seven bits, lowest first, with 0x80 on all bytes but the last: 300 becomes 600 = 4
    /// * 128 + 88, hence D8-04. Shorts, floats, doubles and times have a fixed size with the high
    /// byte first, times as milliseconds since 1970. Texts and lists start with an unsigned count,
    /// in bytes for a text, and each half of a surrogate pair takes three bytes of its own.
    /// </summary>
    public static TheoryData<object, string> Values => new()
    {
        { true, "01" },
        { (sbyte)-2, "FE" },
        { (short)-2, "FF-FE" },
        { (short)0x1234, "12-34" },
        { 0, "00" },
        { -1, "01" },
        { 1, "02" },
        { 2904, "B0-2D" },
        { 63, "7E" },
        { -64, "7F" },
        { 64, "80-01" },
        { 300, "D8-04" },
        { int.MinValue, "FF-FF-FF-FF-0F" },
        { int.MaxValue, "FE-FF-FF-FF-0F" },
        { 1234567L, "8E-DA-96-01" },
        { 1L << 55, "80-80-80-80-80-80-80-80-01" },
        { long.MinValue, "FF-FF-FF-FF-FF-FF-FF-FF-FF-01" },
        { long.MaxValue, "FE-FF-FF-FF-FF-FF-FF-FF-FF-01" },
        { 1f, "3F-80-00-00" },
        { 1d, "3F-F0-00-00-00-00-00-00" },
        { "", "00" },
        { "abc", "03-61-62-63" },
        { "\u00E9", "02-C3-A9" },
        { "a\uD83D\uDE00", "07-61-ED-A0-BD-ED-B8-80" },
        { "\uDE00", "03-ED-B8-80" },
        { new DateTime(1970, 1, 1, 0, 0, 1), "00-00-00-00-00-00-03-E8" },
        { new DateTime(1969, 12, 31, 23, 59, 59), "FF-FF-FF-FF-FF-FF-FC-18" },
        { new byte[] { 7, 8 }, "02-07-08" },
        { new List<int> { 1, -1, 300 }, "03-02-01-D8-04" },
        { new List<string> { "a", "" }, "02-01-61-00" },
        { new List<List<int>?> { new() { 1 }, new() }, "02-01-02-00" },
    };

    [Theory]
    [MemberData(nameof(Values))]
    public void ValuesTakeExactlyTheseBytes(object value, string bytes)
    {
        // The row holds its value as an object, so a type pattern has to bring back the static
        // type that goes with the form. A row of a new type needs its own case here, or it ends in
        // Assert.Fail.
        switch (value)
        {
            case bool v: Check<bool, BooleanForm>(v, bytes); break;
            case sbyte v: Check<sbyte, SByteForm>(v, bytes); break;
            case short v: Check<short, Int16Form>(v, bytes); break;
            case int v: Check<int, Int32Form>(v, bytes); break;
            case long v: Check<long, Int64Form>(v, bytes); break;
            case float v: Check<float, SingleForm>(v, bytes); break;
            case double v: Check<double, DoubleForm>(v, bytes); break;
            case string v: Check<string, TextForm>(v, bytes); break;
            case DateTime v: Check<DateTime, DateTimeForm>(v, bytes); break;
            case byte[] v: Check<byte[]?, BytesForm>(v, bytes); break;
            case List<int> v: Check<List<int>?, ListForm<int, Int32Form>>(v, bytes); break;
            case List<string> v: Check<List<string>?, ListForm<string, TextForm>>(v, bytes); break;
            case List<List<int>?> v: Check<List<List<int>?>?, ListForm<List<int>?, ListForm<int, Int32Form>>>(v, bytes); break;
            default: Assert.Fail(); break;
        }
    }

    static void Check<T, TForm>(T value, string bytes) where TForm : struct, IForm<T>
    {
        // Once at the start of a block and once where each byte of the value may be the last that fits.
        for (int before = 0; before < 15; before++)
        {
            using var buffer = new Buffer();
            // Filling the block up to this point moves the break through the value. The longest
            // row takes ten bytes, so 14 positions are enough; a row of more than 14 bytes would
            // need a higher bound.
            buffer.Write(new byte[before == 0 ? 0 : Buffer.BlockSize - before]);
            int start = buffer.Position;
            new Serializer(buffer).Write<T, TForm>(value);
            Assert.Equal(bytes, BitConverter.ToString(buffer.ToArray(), start));
            Assert.Equal(buffer.Length - start, Serializer.GetLength<T, TForm>(value));
            buffer.Position = start;
            // Read returns how many bytes it used, which has to agree with what was written and,
            // below, with the position it leaves behind.
            Assert.Equal(buffer.Length - start, new Deserializer(buffer).Read<T, TForm>(out var read));
            Assert.Equal(value, read);
            Assert.Equal(buffer.Length, buffer.Position);
        }
    }

    /// <summary>
    /// A null is written as a count of zero, the same single byte as an empty value, so the reader
    /// can't tell them apart and gives back the empty one.
    /// </summary>
    [Fact]
    public void MissingValuesReadAsEmptyOnes()
    {
        using var buffer = new Buffer();
        var serializer = new Serializer(buffer);
        serializer.Write((string?)null);
        serializer.Write((byte[]?)null);
        serializer.Write<List<int>?, ListForm<int, Int32Form>>(null);
        Assert.Equal("00-00-00", buffer.ToHexString());
        buffer.Rewind();
        var deserializer = new Deserializer(buffer);
        deserializer.Read(out string text);
        deserializer.Read(out byte[] bytes);
        deserializer.Read<List<int>?, ListForm<int, Int32Form>>(out var list);
        Assert.Equal("", text);
        Assert.Empty(bytes);
        Assert.Empty(list!);
    }

    /// <summary>
    /// A millisecond has 10,000 ticks, so these are -0.5 ms and 0.9 ms. Both become 0 because the
    /// fraction is cut off towards zero; rounding down would turn the first into -1.
    /// </summary>
    [Theory]
    [InlineData(-5000)]
    [InlineData(9000)]
    public void TimesLoseWhatIsFinerThanAMillisecond(int ticks)
    {
        using var buffer = new Buffer();
        new Serializer(buffer).Write(new DateTime(1970, 1, 1).AddTicks(ticks));
        Assert.Equal(new byte[8], buffer.ToArray());
        buffer.Rewind();
        new Deserializer(buffer).Read(out DateTime read);
        Assert.Equal(new DateTime(1970, 1, 1), read);
    }

    [Fact]
    public void ReadingTakesMoreThanWritingMakes()
    {
        // The bool byte 02 counts as true although true is written as 01. The text of two bytes,
        // C0-80, is a two-byte form of the character 0, which would fit in one.
        using var buffer = Holding("02-02-C0-80");
        var deserializer = new Deserializer(buffer);
        deserializer.Read(out bool truth);
        deserializer.Read(out string text);
        Assert.Equal((true, "\0"), (truth, text));
    }

    [Fact]
    public void WritingOverBytesLeavesThoseBehindThem()
    {
        using var buffer = Holding("01-02-03-04-05");
        // Holding leaves the position at 0, so the three bytes of 10,000 (zigzag 20,000) replace
        // the first three. The length stays 5, as writing doesn't cut off the rest.
        new Serializer(buffer).Write(10_000);
        Assert.Equal("A0-9C-01-04-05", buffer.ToHexString());
    }

    [Fact]
    public void TheLongestHeaderFillsItsFiveBytes()
    {
        byte[] header = new byte[5];
        // Counts are not zigzag-coded. 32 bits make four groups of seven and a last one of four
        // bits, hence 0F at the end, and the result is the number of bytes used.
        Assert.Equal(5, Serializer.WriteVariable(header, uint.MaxValue));
        Assert.Equal("FF-FF-FF-FF-0F", BitConverter.ToString(header));
    }

    [Fact]
    public void AnOverlongVarintEndsAfterItsLongestForm()
    {
        // The fifth byte still announces another one, but an int ends there. The 01 must be left
        // for the next read.
        using var buffer = Holding("80-80-80-80-80-01");
        var deserializer = new Deserializer(buffer);
        Assert.Equal(5, deserializer.Read(out int first));
        Assert.Equal(0, first);
        deserializer.Read(out byte next);
        Assert.Equal(1, next);
    }

    /// <summary>
    /// The first four rows have enough bytes but bad ones: a character cut short, a lead byte for
    /// four-byte characters, a continuation byte on its own, and a wrong third byte. The next two
    /// announce more bytes than follow, the second of them int.MaxValue. The last count is 8
    /// &lt;&lt; 28 = 2^31, one more than an int can hold.
    /// </summary>
    [Theory]
    [InlineData("02-E3-81", typeof(InvalidEncodingException))]
    [InlineData("01-F0", typeof(InvalidEncodingException))]
    [InlineData("01-80", typeof(InvalidEncodingException))]
    [InlineData("03-E3-81-41", typeof(InvalidEncodingException))]
    [InlineData("05-61", typeof(EndOfStreamException))]
    [InlineData("FF-FF-FF-FF-07", typeof(EndOfStreamException))]
    [InlineData("80-80-80-80-08", typeof(OverflowException))]
    public void MalformedTextsAreRefused(string bytes, Type error)
    {
        using var buffer = Holding(bytes);
        Assert.Throws(error, () => new Deserializer(buffer).Read(out string _));
        buffer.Rewind();
        // As the number of items in a list they would ask for up to 16 GiB.
        if (error != typeof(InvalidEncodingException))
            Assert.Throws(error, () => new Deserializer(buffer).Read<List<long>?, ListForm<long, Int64Form>>(out _));
    }

    [Fact]
    public void ANegativeCountIsNotWritten()
    {
        using var buffer = new Buffer();
        // The check has to come before the first byte goes out, since a partly written count would
        // spoil the buffer.
        Assert.Throws<ArgumentOutOfRangeException>(() => new Serializer(buffer).WriteNonnegative(-1));
        Assert.True(buffer.IsEmpty);
    }

    /// <summary>
    /// The caller owns the buffer and disposes of it. The hyphens have to go because
    /// Convert.FromHexString doesn't accept them, and without the rewind a read would start behind
    /// the last byte.
    /// </summary>
    internal static Buffer Holding(string bytes)
    {
        var buffer = new Buffer();
        buffer.Write(Convert.FromHexString(bytes.Replace("-", "")));
        buffer.Rewind();
        return buffer;
    }
}
