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
}
