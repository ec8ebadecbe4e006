using Qel.Shared;

namespace Qel.Helpers;

public static partial class TimeHelper
{
    private const int DailyReset2 = 2201;
    public static int DailyResetTime2 => Global.Int(DailyReset2);

    /// <summary>Nothing is left to a mail that lasts for ever.</summary>
    public static TimeSpan GetRemainTime(Mail mail) =>
        (MailType)mail.Type != MailType.GMReward && ContentHelper.GetMailTableInfoOfType(mail.Type).MailTime < 1
            ? TimeSpan.Zero
            : GetUtcRemainTime(mail.ExpireTime);

    /// <summary>How far the device's local time is ahead of UTC.</summary>
    public static TimeSpan GetParallaxUtc()
    {
        var now = GetUtcNow();
        return now.ToLocalTime() - now;
    }
}
