using Host;

namespace Qel.Consts;

[Pending("the settings of guilds")]
public static class GuildConst
{
    public static int GuildFoundationCost => 0;
    public static int GuildRenameCost => 0;
    public static int GuildDonateInitialize => 0;
    public static float GuildGoldToCoinConst => 0;
    public static float GuildItemToCoinConst => 0;
    public static DateTime DailyResetTime { get; set; }
}
