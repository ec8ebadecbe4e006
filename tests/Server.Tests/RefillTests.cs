using Server.Features;

namespace Server.Tests;

public class RefillTests
{
    [Theory]
    [InlineData(3, 12, 10, 5)]     // two whole periods of five minutes
    [InlineData(3, 600, 10, 10)]   // never above the most
    [InlineData(20, 600, 10, 20)]  // what was given on top stays
    public void Counts_grow_by_whole_periods(int count, int minutes, int most, int expected)
    {
        var last = DateTime.UtcNow.AddMinutes(-minutes);
        var (now, since) = Resources.Refill(count, last, most, TimeSpan.FromMinutes(5));
        Assert.Equal(expected, now);
        if (expected < most) Assert.Equal(last.AddMinutes(10), since);
    }
}
