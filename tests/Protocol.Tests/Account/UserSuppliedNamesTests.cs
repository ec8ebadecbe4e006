/*
 * Checks the two rules for names that users type in, each sample against both, since a slot name
 * may have lengths that a nickname may not.
 */
using Qel.Shared;

namespace Protocol.Tests.Account;

public class UserSuppliedNamesTests
{
    /// <summary>
    /// Ten characters is the longest nickname here and sixteen the longest slot name; a single
    /// letter will do for a slot only. The sample that ends in a line break matters because $ in a
    /// .NET pattern also matches before a final "\n".
    /// </summary>
    [Theory]
    [InlineData("가나다라마바사아자차", true, true)]
    [InlineData("가나다라마바사아자차카", false, true)]
    [InlineData("a", false, true)]
    [InlineData("abcdefghijklmnop", false, true)]
    [InlineData("abcdefghijklmnopq", false, false)]
    [InlineData("a_1", true, true)]
    [InlineData("_ab", false, false)]
    [InlineData("a b", false, false)]
    [InlineData("a-b", false, false)]
    [InlineData("ab\n", false, false)]
    [InlineData("a\U00020000b", false, false)] // outside the 16-bit range
    [InlineData("", false, false)]
    public void Names_are_judged_by_length_and_characters(string name, bool nickname, bool slotName)
    {
        Assert.Equal(nickname, UserSuppliedNames.IsValidNickname(name));
        Assert.Equal(slotName, UserSuppliedNames.IsValidSlotName(name));
    }
}
