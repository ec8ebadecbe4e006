namespace Server.Tests.Core;

public class ServerClockTests
{
    [Fact]
    public void It_goes_on_while_the_machines_clock_is_set_back_and_follows_it_when_it_is_right_again()
    {
        var machine = new Machine();
        var clock = new ServerClock(machine);
        var began = clock.GetUtcNow();
        machine.SetBack = TimeSpan.FromHours(1);
        Assert.Equal(began, clock.GetUtcNow());
        machine.Running += TimeSpan.FromSeconds(30);
        clock.Advance(TimeSpan.FromSeconds(5));
        Assert.Equal(began.AddSeconds(35), clock.GetUtcNow());
        machine.SetBack = TimeSpan.Zero;
        Assert.Equal(began.AddSeconds(35), clock.GetUtcNow());
    }

    private sealed class Machine : TimeProvider
    {
        public TimeSpan Running { get; set; }
        public TimeSpan SetBack { get; set; }

        public override long TimestampFrequency => TimeSpan.TicksPerSecond;

        public override long GetTimestamp() => Running.Ticks;

        public override DateTimeOffset GetUtcNow() => new DateTimeOffset(2027, 1, 6, 12, 0, 0, TimeSpan.Zero) + Running - SetBack;
    }
}
