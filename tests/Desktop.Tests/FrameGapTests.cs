using Host.Desktop;

namespace Desktop.Tests;

public class FrameGapTests
{
    [Theory]
    [InlineData(0.016, 0.016, 0.016)]
    [InlineData(0.016, 3600, 3600)] // slept, and the running time stood still
    [InlineData(3600, 3600, 3600)]
    [InlineData(0.016, -3600, 0.016)] // the date was set back
    public void It_is_as_long_as_the_player_was_away(double running, double date, double gap)
    {
        var machine = new Machine();
        var gaps = new FrameGap(machine);
        (machine.Running, machine.Date) = (running, date);
        Assert.Equal(gap, gaps.Measure(), 3);
        Assert.Equal(0, gaps.Measure(), 3);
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
