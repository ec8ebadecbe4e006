using Host;

namespace Qel.Helpers;

[Pending("the server's time")]
public static class TimeHelper
{
    [Pending("the server's time")]
    public static DateTime GetUtcNow()
    {
        Pending.Note();
        return DateTime.UtcNow;
    }

    /// <summary>How far the device's local time is ahead of UTC.</summary>
    public static TimeSpan GetParallaxUtc()
    {
        var now = GetUtcNow();
        return now.ToLocalTime() - now;
    }
}
