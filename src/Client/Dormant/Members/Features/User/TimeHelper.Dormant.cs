namespace Qel.Helpers;

public static partial class TimeHelper
{
    private const int DailyReset2 = 2201;
    public static int DailyResetTime2 => Global.Int(DailyReset2);
}
