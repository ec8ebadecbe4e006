namespace Server.Tests.Core;

public class ServerClockTests
{
    [Fact]
    public void It_goes_on_when_the_machines_clock_is_set_back()
    {
        var machine = new Machine();
        var clock = new ServerClock(machine);
        var began = clock.GetUtcNow();
        machine.Now -= TimeSpan.FromHours(1);
        Assert.Equal(began, clock.GetUtcNow());
        machine.Now += TimeSpan.FromSeconds(30);
        clock.Advance(TimeSpan.FromSeconds(5));
        Assert.Equal(began.AddSeconds(35), clock.GetUtcNow());
    }

    private sealed class Machine : TimeProvider
    {
        public DateTimeOffset Now { get; set; } = new(2027, 1, 6, 12, 0, 0, TimeSpan.Zero);

        public override DateTimeOffset GetUtcNow() => Now;
    }
}
