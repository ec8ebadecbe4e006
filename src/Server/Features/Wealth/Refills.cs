using Qel.Consts;

namespace Server.Features;

/// <summary>Energy and tickets that grow back. They are worked out whenever somebody looks; the client only guesses ahead.</summary>
internal static class Refills
{
    private sealed record Refill(Func<User, int> Full, int PeriodKey, int SecondsPerUnit, Func<User, DateTime> Last, Action<User, DateTime> SetLast);

    private static readonly Dictionary<int, Refill> all = new()
    {
        [ItemCode.Energy] = new(MostEnergy, 1429, 60, u => u.LastEnergyGen, (u, time) => u.LastEnergyGen = time),
        [ItemCode.CompetitionTicket] = new(_ => ItemConst.CPvPTicketRechargeMax, 1637, 1, u => u.LastCPvPTicketGen, (u, time) => u.LastCPvPTicketGen = time),
        [ItemCode.DeathMatchTicket] = new(_ => ItemConst.DMatchTicketRechargeMax, 1724, 1, u => u.LastDMatchTicketGen, (u, time) => u.LastDMatchTicketGen = time),
        [ItemCode.OccupyTicket] = new(_ => ItemConst.OPvPTicketRechargeMax, 1471, 1, u => u.LastOPvPTicketGen, (u, time) => u.LastOPvPTicketGen = time),
        [ItemCode.GrandArenaTicket] = new(_ => ItemConst.GrandArenaTicketMax, 3032, 1, u => u.LastGArenaTicketGen, (u, time) => u.LastGArenaTicketGen = time),
    };

    /// <summary>One for each whole period since the last; the rest of a period is kept. Gives the moment that the next one counts from.</summary>
    public static DateTime? CatchUp(Player player, int code)
    {
        if (!all.TryGetValue(code, out var refill)) return null;
        var (user, now, balance) = (player.User, player.Realm.Now, Balance.Of(ResourceCodes.KindOf(code))!);
        var period = TimeSpan.FromSeconds(Global.Value(refill.PeriodKey) * refill.SecondsPerUnit);
        long room = Math.Max(0, refill.Full(user) - balance.Get(user));
        var last = refill.Last(user) < now ? refill.Last(user) : now;
        long grown = period > TimeSpan.Zero ? Math.Clamp((now - last).Ticks / period.Ticks, 0, room) : 0;
        balance.Set(user, balance.Get(user) + grown);
        refill.SetLast(user, grown == room ? now : last + grown * period);
        return refill.Last(user);
    }

    private static int MostEnergy(User user) => UserLevelTable.table_.FindData((short)(user.Profile?.Level ?? 1))?.MaxEnergy ?? 0;
}
