/*
 * Gives the ceilings with which ticket balances are shown. Each is a property that asks Global.Int
 * by number at every read, so nothing is cached here; ItemHelper.GetBalance pairs them with the
 * player's amounts.
 */
using Host;

namespace Qel.Consts;

/// <summary>Limits of items and tickets.</summary>
public static class ItemConst
{
    public const string DefaultIcon = "999";

    public static int CPvPTicketRechargeMax => Global.Int(1638);
    public static int OPvPTicketRechargeMax => Global.Int(1472);
    public static int GrandArenaTicketMax => Global.Int(3031);
    public static int WeekDailyLimit => Global.Int(1454);
    public static int WorldRaidTicketMax => Global.Int(3105, 3);

    public static int DMatchTicketRechargeMax => Global.Int(1725);
    public static int RaidTicketMax => Global.Int(1750, 10);
    public static int GuildRaidTicketMax => Global.Int(1964, 3);

    [Pending("caps of reforging")]
    public static int GetMaxOptionLevel(int transcend, int optionIndex) => 1;
}
