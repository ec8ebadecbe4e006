/*
 * Runs Getopt over command lines split at spaces and compares three things: the answers of Next
 * until it gives -1, the argument array afterwards, and OptInd. Short options come from an option
 * string, long ones from the shared table.
 */
namespace Halvex.Tests;

public class GetoptTests
{
    static readonly Getopt.Option[] longOptions =
    [
        new("verbose", Getopt.NoArgument, 'v'), new("version", Getopt.NoArgument, 'V'), new("out", Getopt.RequiredArgument, 'o'), new("color", Getopt.OptionalArgument, 'c'),
    ];

    /// <summary>Answers in order, each with its argument; then the arguments in their new order and the first plain one.</summary>
    [Theory]
    [InlineData("ab:", "-ab x", "a b=x", "-ab x|2")]
    [InlineData("ab:", "-bx -a", "b=x a", "-bx -a|2")]
    [InlineData("ab", "f1 -a f2 -b", "a b", "-a -b f1 f2|2")]
    [InlineData("ab", "-a f -- -b", "a", "-a -- f -b|2")]
    [InlineData("+ab", "-a f -b", "a", "-a f -b|1")]
    [InlineData("-ab", "f -a", "\u0001=f a", "f -a|2")]
    [InlineData("ab::", "-b -bx -c", "b b=x ?", "-b -bx -c|3")]
    [InlineData(":a:", "-a", ":", "-a|1")]
    [InlineData("a:", "-a", "?", "-a|1")]
    [InlineData("a", "--verb --ver --verbose", "v ? v", "--verb --ver --verbose|3")]
    [InlineData("a", "--out=x --out y --color --color=z -a", "o=x o=y c c=z a", "--out=x --out y --color --color=z -a|6")]
    [InlineData(":a", "--verbose=x --other --out", "? ? :", "--verbose=x --other --out|3")]
    public void OptionsAreReadInTheUsualWay(string options, string line, string answers, string rest)
    {
        string[] arguments = line.Split(' ');
        // The same array is joined again below, so this sees Getopt move plain arguments in place:
        // f1 -a f2 -b becomes -a -b f1 f2, and OptInd 2 points at f1.
        var getopt = new Getopt(arguments, options, longOptions) { OptErr = false };
        var found = new List<string>();
        while (getopt.Next() != -1)
            found.Add((char)getopt.Opt + (getopt.OptArg == null ? "" : "=" + getopt.OptArg));
        Assert.Equal(answers, string.Join(' ', found));
        Assert.Equal(rest, $"{string.Join(' ', arguments)}|{getopt.OptInd}");
    }

    [Fact]
    public void OneHyphenMayBeEnoughForALongOption()
    {
        var getopt = new Getopt(["-version", "-a", "-x"], "a", longOptions) { LongOnly = true, OptErr = false };
        // -version is taken whole as the long option, -a falls back to the short one, -x is
        // unknown and gives a question mark, and -1 marks the end.
        Assert.Equal(['V', 'a', '?', -1], [getopt.Next(), getopt.Next(), getopt.Next(), getopt.Next()]);
    }
}
