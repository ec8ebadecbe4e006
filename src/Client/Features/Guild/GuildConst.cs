namespace Qel.Consts;

/// <summary>Prices and rates of guilds.</summary>
public static class GuildConst
{
    public static int GuildFoundationCost => Global.Int(1685); // gold
    public static int GuildRenameCost => Global.Int(1681); // diamonds
    public static int GuildDonateInitialize => Global.Int(1782); // diamonds
    public static float GuildGoldToCoinConst => (float)Global.Value(1777);
    public static float GuildItemToCoinConst => (float)Global.Value(1780);

    /// <summary>A minute of the day.</summary>
    public static long DailyResetTime => Global.Int(1455);
}
