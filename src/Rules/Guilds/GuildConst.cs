/*
 * Names the global design values that guild code uses, each tied to its key in the table. Every
 * access reads the table again, so a value follows what is loaded and is 0 while its row is
 * missing. Whole numbers go through Global.Int, which cuts off fractions.
 */
namespace Qel.Consts;

/// <summary>Limits, prices and rates of guilds.</summary>
public static class GuildConst
{
    public static int GuildMemberMax => Global.Int(1683);
    public static int GuildInviteListMax => Global.Int(1687);
    public static int GuildViceMasterNum => Global.Int(1688);
    public static int GuildManagerNum => Global.Int(1805);
    public static int GuildInviteMailTime => Global.Int(1686); // days
    public static int GuildLeaveWaitTime => Global.Int(1684); // minutes
    public static int GuildRenameCost => Global.Int(1681); // diamonds
    public static int GuildChangeEmblemCost => Global.Int(1682); // guild gold
    public static int GuildFoundationCost => Global.Int(1685); // gold
    public static int GuildJoinMaxLevel => Global.Int(1536);
    public static int GuildGoldMax => Global.Int(1042);
    /// <summary>
    /// Callers that treat this as a cap get 0, not "no limit", when the row is missing.
    /// </summary>
    public static int GuildDonationMax => Global.Int(2118);
    public static int GuildDonateGoldBase => Global.Int(1776);
    /// <summary>
    /// Kept as a float because Global.Int would turn a rate below 1 into 0. GuildRules.CoinsForGold
    /// cuts off only the product: at a rate of 0.5, 5 gold bring 2 coins.
    /// </summary>
    public static float GuildGoldToCoinConst => (float)Global.Value(1777);
    public static int GuildDonateGoldExp => Global.Int(1778);
    public static int GuildDonateItemBase => Global.Int(1779);
    public static float GuildItemToCoinConst => (float)Global.Value(1780);
    public static int GuildDonateItemExp => Global.Int(1781);
    public static int GuildDonateInitialize => Global.Int(1782); // diamonds
    public static float ListRefreshCooltime => (float)Global.Value(1774); // seconds
    public static int GuildRaidOpenMax => Global.Int(1960);
    public static int GuildWarRefreshTime => Global.Int(1748); // seconds
    public static int GuildWarCommanderRefreshTime => Global.Int(3128); // seconds

    /// <summary>A minute of the day.</summary>
    public static long DailyResetTime => Global.Int(1455);
}
