namespace Halvex.Tests;

public class TraceTests
{
    [Fact]
    public void OnlyMessagesOfTheChosenLevelArrive()
    {
        using var log = new TraceLog();
        Trace.Debug("a {0}", 1);
        Trace.Info("b {0} {1}", 1, "x");
        Trace.Info("{not a format}");
        Trace.Error("c", new IOException("broken"));
        Assert.Equal("Info b 1 x\nInfo {not a format}\nError c System.IO.IOException: broken", log.ToString());
        Config.TraceLevel = TraceLevel.None;
        Trace.Error("d");
        Config.TraceLevel = TraceLevel.Info;
        Assert.DoesNotContain("d", log.ToString().Split('\n'));
    }
}
