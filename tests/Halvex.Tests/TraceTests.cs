/*
 * Checks through a TraceLog which messages pass the level and how they are formatted; text without
 * arguments isn't treated as a format, so its braces survive.
 */
namespace Halvex.Tests;

public class TraceTests
{
    [Fact]
    public void OnlyMessagesOfTheChosenLevelArrive()
    {
        using var log = new TraceLog();
        Trace.Debug("# a {0}", 1);
        Trace.Info("# b {0} {1}", 1, "x");
        Trace.Info("# {not a format}");
        Trace.Error("# c", new IOException("broken"));
        Config.TraceLevel = TraceLevel.None;
        Trace.Error("# d");
        // The level is static, so it has to be restored for other tests.
        Config.TraceLevel = TraceLevel.Info;
        // Links of earlier tests may still be saying goodbye.
        Assert.Equal(
            ["Info # b 1 x", "Info # {not a format}", "Error # c System.IO.IOException: broken"],
            log.ToString().Split('\n').Where(line => line.Contains('#')));
    }
}
