/*
 * Tells how much of a resource the player has, up to how much there should be, and whether a price
 * can be paid. GetBalance is the one switch from a resource type to amount and limit; both
 * counters and the price check draw on it. ResourceCodes translates between item codes and
 * resource types. A new resource needs a case in GetBalance to be counted, and its code in the
 * list of CheckEnoughResource to be paid with.
 */
using Qel.Consts;
using Qel.Logics;
using Qel.Shared;
using User = Qel.Logics.User;

namespace Qel.Helpers;

public static partial class ItemHelper
{
    /// <summary>The item that stands for a resource; -1 when none does. What was donated to the guild today is no item.</summary>
    public static int GetResourceIndex(eResrouceType type) => type == eResrouceType.GuildDonateGold ? -1 : ResourceCodes.CodeOf(type);

    /// <summary>
    /// The item row is checked first, so an index that has no row, or whose row isn't Wealth, gives
    /// None without asking ResourceCodes.
    /// </summary>
    public static eResrouceType GetResourceType(int itemIndex) =>
        IsResourceItem(itemIndex) ? ResourceCodes.KindOf(itemIndex) : eResrouceType.None;

    /// <summary>
    /// An unknown index becomes a null row, which the other overload answers with false. There a
    /// type without a balance also fails, even for an amount of 0, because comparing null with
    /// &gt;= is false.
    /// </summary>
    public static bool CheckEnoughResource(int itemIndex, long amount) => CheckEnoughResource(ItemTable.table_.FindData(itemIndex), amount);

    /// <summary>Only for what prices are paid in; there is never enough of anything else.</summary>
    public static bool CheckEnoughResource(ItemTable? table, long amount) =>
        IsResourceItem(table)
        && table!.Index
            is ItemCode.GrandArenaCoin
                or ItemCode.BlueDia
                or ItemCode.DeathMatchCoin
                or ItemCode.GuildCoin
                or ItemCode.FriendCoin
                or ItemCode.HeroCoin
                or ItemCode.GreenDia
                or ItemCode.KnightMedal
                or ItemCode.Dia
                or ItemCode.Energy
                or ItemCode.Gold
                or ItemCode.RaidTicket
                or ItemCode.GuildWarCoin
        && GetBalance(GetResourceType(table.Index))?.Amount >= amount;

    /// <summary>How much the player has of a resource, and up to how much there should be; 0 for no limit. Nothing for what isn't
    /// counted.</summary>
    internal static (long Amount, int Limit)? GetBalance(eResrouceType type)
    {
        // Read anew on each call, so a result is only a snapshot; ask again after anything was
        // spent or gained.
        var me = User.instance;
        // Nothing clamps the amount to the limit: energy of 130 with a maximum of 100 comes back
        // as (130, 100). Types without a case give null, which is not the same as a balance of 0:
        // the text counter shows an empty string for null, while the counter by item index turns
        // it into 0.
        return type switch
        {
            eResrouceType.Gold => (me.Gold, 0),
            eResrouceType.Dia => (me.Dia, 0),
            eResrouceType.HeroCoin => (me.HeroCoin, 0),
            eResrouceType.PVPCoin => (me.PvPCoin, 0),
            eResrouceType.GreenDia => (me.GreenDia, 0),
            eResrouceType.FriendCoin => (me.FriendCoin, 0),
            eResrouceType.GuildCoin => (me.GuildCoin, 0),
            eResrouceType.DeathMatchCoin => (me.DeathMatchCoin, 0),
            eResrouceType.BlueDia => (me.BlueDia, 0),
            eResrouceType.FreeBlueDia => (me.FreeBlueDia, 0),
            eResrouceType.PaidBlueDia => (me.PaidBlueDia, 0),
            eResrouceType.GrandArenaCoin => (me.GrandArenaCoin, 0),
            eResrouceType.GuildWarCoin => (me.GuildWarCoin, 0),
            eResrouceType.Energy => (me.Energy, me.GetMaxEnergy()),
            eResrouceType.WeeklyDungeonTicket => (me.GetRemainCountOfWeeklyDungeon(), ItemConst.WeekDailyLimit),
            eResrouceType.OccupyPvPTicket => (me.OPvPTicket, ItemConst.OPvPTicketRechargeMax),
            eResrouceType.DeathMatchTicket => (me.DMatchTicket, ItemConst.DMatchTicketRechargeMax),
            eResrouceType.CompetitionTicket => (me.CPvPTicket, ItemConst.CPvPTicketRechargeMax),
            eResrouceType.GuildRaidTicket => (GuildRaid.instance.RemainEnterCount, ItemConst.GuildRaidTicketMax),
            eResrouceType.RaidTicket => (me.RaidTicket, ItemConst.RaidTicketMax),
            eResrouceType.GrandArenaTicket => (me.GrandArenaTicket, ItemConst.GrandArenaTicketMax),
            eResrouceType.WorldRaidTicket => (WorldRaid.instance.RemainEnterCount, ItemConst.WorldRaidTicketMax),
            eResrouceType.GuildWarTicket => (GuildWar.instance.MyAttackCount, GuildWar.MyTotAttackCount),
            _ => null,
        };
    }

    /// <summary>The balance as counters show it: tickets with their limit.</summary>
    public static string GetResourceCount(eResrouceType type) => GetBalance(type) switch
    {
        null => "",
        (var amount, < 1) => Utill.GetNumericString(amount),
        var (amount, limit) => $"{Utill.GetNumericString(amount)}/{Utill.GetNumericString(limit)}",
    };

    /// <summary>Entries that other logics count have no amount here.</summary>
    public static long GetResourceCount(int itemIndex) => ResourceCodes.KindOf(itemIndex) switch
    {
        eResrouceType.RaidTicket or eResrouceType.GuildRaidTicket or eResrouceType.WorldRaidTicket or eResrouceType.GuildWarTicket => 0,
        var type => GetBalance(type)?.Amount ?? 0,
    };
}
