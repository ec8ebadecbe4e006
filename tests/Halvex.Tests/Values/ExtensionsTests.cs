/*
 * Pins down the exact results of the extension methods for describing, comparing, joining and
 * cutting collections, and of the Hash mixer. Null is an accepted input for several of them, and
 * the tests state what it gives.
 */
namespace Halvex.Tests.Values;

public class ExtensionsTests
{
    [Fact]
    public void ValuesReadInDescriptions()
    {
        Assert.Equal("[ 1, 2 ]", new List<int> { 1, 2 }.ToStringEx());
        Assert.Equal("[ ]", new List<int>().ToStringEx());
        Assert.Equal("[ a, null ]", new List<string?> { "a", null }.ToStringEx());
        Assert.Equal("null", ((List<int>?)null).ToStringEx());
        Assert.Equal("{ a:1 }", new Dictionary<string, int> { ["a"] = 1 }.ToStringEx());
        Assert.Equal("0A-FF", new byte[] { 10, 255 }.ToStringEx());
        Assert.Equal("null", ((string?)null).ToStringEx());
    }

    [Fact]
    public void ListsAndMapsAreEqualByWhatTheyHold()
    {
        List<int> inner = [1];
        Assert.True(new List<List<int>> { inner }.EqualsEx([inner]));
        Assert.False(new List<List<int>> { inner }.EqualsEx([[1]])); // lists inside lists only when they are the same
        Assert.False(new List<int> { 1, 2 }.EqualsEx([1, 3]));
        // A null argument makes the two unequal and doesn't throw.
        Assert.False(new List<int>().EqualsEx(null));
        Assert.True(new Dictionary<string, int> { ["a"] = 1 }.EqualsEx(new Dictionary<string, int> { ["a"] = 1 }));
        Assert.False(new Dictionary<string, int> { ["a"] = 1 }.EqualsEx(new Dictionary<string, int> { ["b"] = 1 }));
        Assert.True(new byte[] { 1 }.EqualsEx([1]));
    }

    [Fact]
    public void ArraysAreJoinedAndCut()
    {
        byte[] some = [1, 2, 3];
        // Joining with null returns the same array and not a copy, so a caller that changes the
        // result changes the source.
        Assert.Same(some, some.Concat((byte[]?)null));
        Assert.Equal([1, 2, 3, 4], some.Concat(new byte[] { 4 }));
        Assert.Equal([2, 3], some.SubArray(1, 2));
        // Two bytes from index 2 would need four, and the array has three. The call throws and
        // doesn't shorten the result.
        Assert.ThrowsAny<ArgumentException>(() => some.SubArray(2, 2));
    }

    [Fact]
    public void HashesMixInOrder()
    {
        // A step multiplies by 33 and then applies XOR: 17 * 33 = 561, and 561 ^ 5 = 564. For the
        // long below, the two halves are both 1 and cancel out, which leaves 561, the same as for
        // null.
        Assert.Equal(564, Hash.Update(17, 5));
        Assert.Equal(560, Hash.Update(17, true));
        Assert.Equal(17 * 33, Hash.Update(17, 1L << 32 | 1));
        Assert.Equal(17 * 33, Hash.Update(17, (string?)null));
        Assert.Equal(Hash.Update(17, 1.5), Hash.Update(17, 1.5f));
        Assert.Equal(Hash.Update(Hash.Update(17, 1), 2), Hash.Update(17, new List<int> { 1, 2 }));
    }
}
