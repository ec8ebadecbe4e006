namespace Qel.Shared;

/// <summary>The items that stand for currencies and tickets in the design tables.</summary>
public static class ResourceCodes
{
    private static readonly Dictionary<eResrouceType, int> codes = new()
    {
        [eResrouceType.Gold] = ItemCode.Gold,
        [eResrouceType.Dia] = ItemCode.Dia,
        [eResrouceType.Energy] = ItemCode.Energy,
        [eResrouceType.HeroCoin] = ItemCode.HeroCoin,
        [eResrouceType.WeeklyDungeonTicket] = ItemCode.DayOfWeekTicket,
        [eResrouceType.OccupyPvPTicket] = ItemCode.OccupyTicket,
        [eResrouceType.PVPCoin] = ItemCode.KnightMedal,
        [eResrouceType.GreenDia] = ItemCode.GreenDia,
        [eResrouceType.FriendCoin] = ItemCode.FriendCoin,
        [eResrouceType.DeathMatchTicket] = ItemCode.DeathMatchTicket,
        [eResrouceType.CompetitionTicket] = ItemCode.CompetitionTicket,
        [eResrouceType.GuildCoin] = ItemCode.GuildCoin,
        [eResrouceType.GuildRaidTicket] = ItemCode.GuildRaidTicket,
        [eResrouceType.DeathMatchCoin] = ItemCode.DeathMatchCoin,
        [eResrouceType.RaidTicket] = ItemCode.RaidTicket,
        [eResrouceType.GuildDonateGold] = ItemCode.GuildGold,
        [eResrouceType.GuildDonateItem] = ItemCode.GuildDonateItem,
        [eResrouceType.BlueDia] = ItemCode.BlueDia,
        [eResrouceType.GrandArenaTicket] = ItemCode.GrandArenaTicket,
        [eResrouceType.GrandArenaCoin] = ItemCode.GrandArenaCoin,
        [eResrouceType.GuildWarCoin] = ItemCode.GuildWarCoin,
        [eResrouceType.FreeBlueDia] = ItemCode.FreeBlueDia,
        [eResrouceType.HeroMileage] = ItemCode.HeroMileage,
        [eResrouceType.EquipMileage] = ItemCode.EquipMileage,
        [eResrouceType.GuildWarTicket] = ItemCode.GuildWarTicket,
        [eResrouceType.WorldRaidTicket] = ItemCode.WorldRaidTicket,
        [eResrouceType.PaidBlueDia] = ItemCode.BlueDia,
    };

    // The last two are only looked up in one direction.
    private static readonly Dictionary<int, eResrouceType> kinds = codes
        .Where(static pair => pair.Key is not (eResrouceType.WorldRaidTicket or eResrouceType.PaidBlueDia))
        .ToDictionary(static pair => pair.Value, static pair => pair.Key);

    /// <summary>-1 when no item stands for it.</summary>
    public static int CodeOf(eResrouceType type) => codes.GetValueOrDefault(type, -1);

    public static eResrouceType KindOf(int code) => kinds.GetValueOrDefault(code);
}
