using Qel.Shared;

namespace Data.Tests.Texts;

public class SlangTests
{
    [Theory]
    [InlineData("ab abc", "xabcx", "x***x")]  // the longest word wins
    [InlineData("ab bc", "abc", "**c")]       // and what it covers is done with
    [InlineData("Ab", "xaBx", "x**x")]
    [InlineData("ab", "aab", "a**")]
    [InlineData("ab", "a b", "a b")]
    [InlineData("", "", "")]
    public void Listed_words_are_masked(string words, string text, string masked)
    {
        var slang = new Slang();
        foreach (string word in words.Split(' '))
            slang.AddSlang(word);

        Assert.Equal(masked, slang.Filter(text));
        Assert.Equal(text == masked, slang.IsNotSlang(text));
    }
}
