/*
 * Tests the fingerprint, a row of bits of fixed length that tells which properties of a cell are
 * set. Of builds one from a length and the bits to touch, and the tests then send it through a
 * buffer, compare it, order it or change it. Sender and receiver may differ in length, so reading
 * has to cope with both longer and shorter rows.
 */
namespace Halvex.Tests.Cells;

public class FingerprintTests
{
    static Fingerprint Of(int length, params int[] bits)
    {
        var fingerprint = new Fingerprint(length);
        foreach (int bit in bits)
            fingerprint.Touch(bit);
        return fingerprint;
    }

    /// <summary>
    /// The number of bits comes first, then as many bytes as they need. Bit n is bit n % 8 of byte
    /// n / 8: for 40 bits, 32 and 39 share the last byte, 01 + 80 = 81.
    /// </summary>
    [Theory]
    [InlineData(0, new int[0], "00")]
    [InlineData(10, new[] { 1, 9 }, "0A-02-02")]
    [InlineData(40, new[] { 0, 31, 32, 39 }, "28-01-00-00-80-81")]
    [InlineData(70, new[] { 64, 69 }, "46-00-00-00-00-00-00-00-00-21")]
    public void BitsTravelLowestFirst(int length, int[] bits, string bytes)
    {
        using var buffer = new Buffer();
        var fingerprint = Of(length, bits);
        fingerprint.Serialize(new Serializer(buffer));
        Assert.Equal(bytes, buffer.ToHexString());
        Assert.Equal(buffer.Length, fingerprint.GetLength());
        buffer.Rewind();
        // Starts with all bits set, so that a Deserialize which only adds bits and clears none
        // would fail.
        var read = Of(length, [.. Enumerable.Range(0, length)]);
        read.Deserialize(new Deserializer(buffer));
        Assert.Equal(fingerprint, read);
        Assert.Equal(bits, Enumerable.Range(0, length).Where(i => read[i]));
    }

    /// <summary>
    /// 18 announces 24 bits, in which 0, 9 and 16 to 23 are set. A receiver with 10 bits keeps 0
    /// and 9 but must still consume all three bytes.
    /// </summary>
    [Theory]
    [InlineData("10-FF-FF", 10, 10)] // of a newer sender
    [InlineData("18-01-02-FF", 10, 2)]
    [InlineData("28-FF-FF-FF-FF-FF", 70, 40)] // of an older one
    public void SendersMayKnowMoreOrFewerProperties(string bytes, int length, int set)
    {
        using var buffer = Buffers.EncodingTests.Holding(bytes);
        // The last bit is set beforehand. In the row with 70 bits the sender doesn't mention it,
        // and it has to be cleared all the same.
        var fingerprint = Of(length, length - 1);
        fingerprint.Deserialize(new Deserializer(buffer));
        Assert.Equal(set, Enumerable.Range(0, length).Count(fingerprint.Get));
        Assert.Equal(buffer.Length, buffer.Position);
    }

    [Fact]
    public void APatternIsCoveredByMoreBits()
    {
        Assert.True(Of(5, 2).Equivalent(Of(40, 2, 35)));
        Assert.False(Of(5, 2).Equivalent(Of(40, 35)));
        // A shorter fingerprint can't cover a longer pattern, even if the pattern has no bits set.
        Assert.False(Of(40).Equivalent(Of(5)));
        Assert.False(Of(40, 35).Equivalent(Of(40, 2)));
    }

    [Fact]
    public void OrderIsByLengthThenByTheHighestBit()
    {
        // At equal length they compare like unsigned numbers: bit 31 alone outranks 30 and 0
        // together, which a signed comparison would get wrong.
        Fingerprint[] ordered = [Of(32), Of(32, 0), Of(32, 30, 0), Of(32, 31), Of(33), Of(33, 31), Of(33, 32)];
        Assert.Equal(ordered, ordered.Reverse().Order());
    }

    [Fact]
    public void BitsOutsideAreErrorsOrAbsent()
    {
        var fingerprint = Of(5, 4);
        foreach (int index in (int[])[-1, 5, 40])
        {
            Assert.Throws<IndexOutOfRangeException>(() => fingerprint.Get(index));
            Assert.Throws<IndexOutOfRangeException>(() => fingerprint.Touch(index));
            Assert.Throws<IndexOutOfRangeException>(() => fingerprint.Wipe(index));
            // Capo adds its offset of 2 to the index, so this asks for the same bit as above but
            // gets false instead of an exception.
            Assert.False(new Capo<bool>(fingerprint, 2)[index - 2]);
        }
        Assert.True(new Capo<bool>(fingerprint, 2)[2]);
        fingerprint.Wipe(4);
        Assert.Equal(new Fingerprint(5), fingerprint);
    }

    [Fact]
    public void OnlyTheCopyingConstructorMakesAnIndependentOne()
    {
        var original = Of(40, 35);
        var copy = new Fingerprint(original);
        copy.Wipe(35);
        Assert.True(original[35]);
    }
}
