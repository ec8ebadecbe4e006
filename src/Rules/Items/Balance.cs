/*
 * Maps a resource type to one Balance that reads and writes the matching field of whichever User
 * is passed in. A caller looks the type up with Of, handles null for a type that has no entry,
 * then goes through Get and Set. Cap and Max hold keys, not amounts, so each has to go through
 * Bound before it is compared with a balance. Neither Get nor Set applies a bound; that is left to
 * the caller.
 */
namespace Qel.Shared;

/// <summary>Where a currency or ticket stands in the player's record, and the keys of the design values that bound it; 0 is no bound.</summary>
/// <param name="Cap">What the client's own counting stops at.</param>
/// <param name="Max">What screens name as the most.</param>
public sealed record Balance(Func<User, long> Get, Action<User, long> Set, int Cap, int Max)
{
    /// <summary>
    /// The lambdas capture nothing, so one shared entry serves all users. Amounts travel as long,
    /// but every setter except Gold's casts to int, so the amount must fit an int before Set is
    /// called. BlueDia and FreeBlueDia share key 2119 yet are separate fields, each read on its
    /// own. HeroMileage has cap key 0 and max key 2010: Bound gives int.MaxValue for the first and
    /// looks up the second.
    /// </summary>
    private static readonly Dictionary<eResrouceType, Balance> all = new()
    {
        [eResrouceType.Gold] = new(static u => u.GameMoney, static (u, n) => u.GameMoney = n, 1042),
        [eResrouceType.Dia] = new(static u => u.Dia, static (u, n) => u.Dia = (int)n, 1043),
        [eResrouceType.Energy] = new(static u => u.Energy, static (u, n) => u.Energy = (int)n, 1431),
        [eResrouceType.HeroCoin] = new(static u => u.HeroCoin, static (u, n) => u.HeroCoin = (int)n, 1478),
        [eResrouceType.WeeklyDungeonTicket] = new(static u => u.DayOfWeekDungeonTicket, static (u, n) => u.DayOfWeekDungeonTicket = (int)n, 0),
        [eResrouceType.OccupyPvPTicket] = new(static u => u.OPvPTicket, static (u, n) => u.OPvPTicket = (int)n, 1473),
        [eResrouceType.PVPCoin] = new(static u => u.KnightMedal, static (u, n) => u.KnightMedal = (int)n, 1479),
        [eResrouceType.GreenDia] = new(static u => u.GreenDia, static (u, n) => u.GreenDia = (int)n, 1475),
        [eResrouceType.FriendCoin] = new(static u => u.FriendCoin, static (u, n) => u.FriendCoin = (int)n, 1757),
        [eResrouceType.DeathMatchTicket] = new(static u => u.DMatchTicket, static (u, n) => u.DMatchTicket = (int)n, 1726),
        [eResrouceType.CompetitionTicket] = new(static u => u.CPvPTicket, static (u, n) => u.CPvPTicket = (int)n, 1639),
        [eResrouceType.GuildCoin] = new(static u => u.GuildCoin, static (u, n) => u.GuildCoin = (int)n, 1481),
        [eResrouceType.DeathMatchCoin] = new(static u => u.DMatchCoin, static (u, n) => u.DMatchCoin = (int)n, 1480),
        [eResrouceType.RaidTicket] = new(static u => u.RaidDungeonTicket, static (u, n) => u.RaidDungeonTicket = (int)n, 0),
        [eResrouceType.GuildDonateGold] = new(static u => u.GuildDonateGold, static (u, n) => u.GuildDonateGold = (int)n, 2117),
        [eResrouceType.GuildDonateItem] = new(static u => u.GuildDonateItem, static (u, n) => u.GuildDonateItem = (int)n, 2118),
        [eResrouceType.BlueDia] = new(static u => u.BlueDia, static (u, n) => u.BlueDia = (int)n, 2119),
        [eResrouceType.FreeBlueDia] = new(static u => u.FreeBlueDia, static (u, n) => u.FreeBlueDia = (int)n, 2119),
        [eResrouceType.HeroMileage] = new(static u => u.HeroMileage, static (u, n) => u.HeroMileage = (int)n, 0, 2010),
        [eResrouceType.GrandArenaTicket] = new(static u => u.GrandArenaTicket, static (u, n) => u.GrandArenaTicket = (int)n, 3031, 3033),
        [eResrouceType.GrandArenaCoin] = new(static u => u.GrandArenaCoin, static (u, n) => u.GrandArenaCoin = (int)n, 3035),
        [eResrouceType.GuildWarCoin] = new(static u => u.GuildWarCoin, static (u, n) => u.GuildWarCoin = (int)n, 3143),
    };

    /// <summary>
    /// Uses one key for both bounds, as with Gold, where Cap and Max are both 1042. Entries whose
    /// two keys differ, such as GrandArenaTicket with 3031 and 3033, need the four-argument form.
    /// </summary>
    public Balance(Func<User, long> get, Action<User, long> set, int cap) : this(get, set, cap, cap) { }

    /// <summary>Nothing for what the client doesn't count in the player's record.</summary>
    public static Balance? Of(eResrouceType type) => all.GetValueOrDefault(type);

    /// <summary>Without the design value nothing is bounded: a cap of nothing would take everything.</summary>
    public static int Bound(int key) => key == 0 ? int.MaxValue : Global.Int(key, int.MaxValue);
}
