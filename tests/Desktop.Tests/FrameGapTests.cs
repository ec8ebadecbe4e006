using Host.Desktop;

namespace Desktop.Tests;

public class FrameGapTests
{
    [Theory]
    [InlineData(0.016, 0.016, 0.016, false)]
    [InlineData(0.016, 3600, 3600, true)] // slept while the running time stood still, or the date was corrected
    [InlineData(3600, 3600, 3600, false)]
    [InlineData(0.016, -3600, 0.016, false)] // the date was set back
    public void It_is_as_long_as_the_player_was_away(double running, double date, double gap, bool isDoubtful)
    {
        var machine = new Machine();
        var gaps = new FrameGap(machine);
        (machine.Running, machine.Date) = (running, date);
        var (seconds, doubt) = gaps.Measure();
        Assert.Equal(gap, seconds, 3);
        Assert.Equal(isDoubtful, doubt);
        Assert.Equal((0, false), gaps.Measure());
    }

    private sealed class Machine : TimeProvider
    {
        public double Running { get; set; }
        public double Date { get; set; }

        public override long TimestampFrequency => TimeSpan.TicksPerSecond;

        public override long GetTimestamp() => TimeSpan.FromSeconds(Running).Ticks;

        public override DateTimeOffset GetUtcNow() => new DateTimeOffset(2027, 1, 6, 12, 0, 0, TimeSpan.Zero).AddSeconds(Date);
    }
}
