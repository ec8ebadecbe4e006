/*
 * Lets energy and tickets grow on the client between the server's answers. OnUpdate compares the
 * clock with the last growth time of each resource in growingResources; when a period is over,
 * Grow asks the server, adds the amount locally and moves that time on. The raid and weekly
 * tickets are not counted here, only asked for again after the daily reset. All requests go
 * through Ask, which posts and doesn't wait. Nothing grows while there is no user info.
 */
using Halvex;
using Qel.Consts;
using Qel.Helpers;
using Qel.Shared;
using QelMessenger;

namespace Qel.Logics;

/// <summary>
/// Energy and tickets that grow again by the server's clock. The client counts along and asks the server, whose answer holds.
/// </summary>
public partial class User
{
    private const int RaidTicketItem = ItemCode.RaidTicket, WeeklyTicketItem = ItemCode.DayOfWeekTicket;

    private static readonly TimeSpan dailyTicketInterval = TimeSpan.FromMinutes(1);

    /// <summary>A resource that grows while there is less of it than <see cref="Full"/>.</summary>
    private sealed record GrowingResource(
        eResrouceType Type,
        Func<int> Full,
        Func<int> Seconds,
        Func<Shared.User, DateTime> Last,
        Action<Shared.User, DateTime> SetLast
    );

    /// <summary>
    /// Full and Seconds are functions, so limits and table values are read at each update and not
    /// when the class is first used. Energy's value is multiplied by 60, the others count as
    /// seconds: 5 gives 301 for energy, 300 gives 302 for a ticket. The added seconds also keep a
    /// period above zero if the table value is 0.
    /// </summary>
    private static readonly GrowingResource[] growingResources =
    [
        new(eResrouceType.Energy, static () => instance.GetMaxEnergy(), static () => Global.Int(1429) * 60 + 1,
            static u => u.LastEnergyGen, static (u, time) => u.LastEnergyGen = time),
        new(eResrouceType.CompetitionTicket, static () => ItemConst.CPvPTicketRechargeMax, static () => Global.Int(1637) + 2,
            static u => u.LastCPvPTicketGen, static (u, time) => u.LastCPvPTicketGen = time),
        new(eResrouceType.DeathMatchTicket, static () => ItemConst.DMatchTicketRechargeMax, static () => Global.Int(1724) + 2,
            static u => u.LastDMatchTicketGen, static (u, time) => u.LastDMatchTicketGen = time),
        new(eResrouceType.OccupyPvPTicket, static () => ItemConst.OPvPTicketRechargeMax, static () => Global.Int(1471) + 2,
            static u => u.LastOPvPTicketGen, static (u, time) => u.LastOPvPTicketGen = time),
        new(eResrouceType.GrandArenaTicket, static () => ItemConst.GrandArenaTicketMax, static () => Global.Int(3032) + 2,
            static u => u.LastGArenaTicketGen, static (u, time) => u.LastGArenaTicketGen = time),
    ];

    /// <summary>The tickets of the day are asked for a minute after this, and then every minute until the server answers.</summary>
    public DateTime DailyResetTime { get; set; }

    /// <summary>
    /// The token is the energy; both names lead to the same time.
    /// </summary>
    public DateTime LastTokenGen => Info.LastEnergyGen;
    public DateTime LastDeathMatchTicketGen => Info.LastDMatchTicketGen;
    public DateTime LastCPvPTicketGen => Info.LastCPvPTicketGen;
    public DateTime LastOPvPTicketGen => Info.LastOPvPTicketGen;
    public DateTime LastGArenaTicketGen => Info.LastGArenaTicketGen;

    // When a count began to grow again: now, or when the server says.
    public void OnUpdateEnergyGenTime() => OnUpdateEnergyGenTime(TimeHelper.GetUtcNow());
    /// <summary>
    /// This time is the start of the period that OnUpdate measures, as with the four kinds of
    /// ticket below. Moving it forward delays the next growth.
    /// </summary>
    public void OnUpdateEnergyGenTime(DateTime time) => Info.LastEnergyGen = time;
    public void OnUpdateOPVPTicketGenTime() => OnUpdateOPVPTicketGenTime(TimeHelper.GetUtcNow());
    public void OnUpdateOPVPTicketGenTime(DateTime time) => Info.LastOPvPTicketGen = time;
    public void OnUpdateCPVPTicketGenTime() => OnUpdateCPVPTicketGenTime(TimeHelper.GetUtcNow());
    public void OnUpdateCPVPTicketGenTime(DateTime time) => Info.LastCPvPTicketGen = time;
    public void OnUpdateDMatchTicketGenTime() => OnUpdateDMatchTicketGenTime(TimeHelper.GetUtcNow());
    public void OnUpdateDMatchTicketGenTime(DateTime time) => Info.LastDMatchTicketGen = time;
    public void OnUpdateGArenaTicketGenTime() => OnUpdateGArenaTicketGenTime(TimeHelper.GetUtcNow());
    public void OnUpdateGArenaTicketGenTime(DateTime time) => Info.LastGArenaTicketGen = time;

    public override void OnUpdate(float deltaTime)
    {
        if (Repository.userInfo_ is not { } user) return;
        var now = TimeHelper.GetUtcNow();
        if (now > DailyResetTime + dailyTicketInterval)
        {
            // Moves on by whole minutes, not to now, so the rhythm is kept. With a reset at
            // 10:00:00 and now 10:03:30 it becomes 10:03:00, and the next request comes after
            // 10:04:00. A long gap still costs one request.
            DailyResetTime += Passed(DailyResetTime, now, dailyTicketInterval) * dailyTicketInterval;
            RefreshDailyTickets();
        }
        foreach (var growing in growingResources)
        {
            // Zero or negative if the count is at or above its limit. Each type in the table needs
            // a balance entry, or this line throws.
            int room = growing.Full() - (int)Balance.Of(growing.Type)!.Get(user);
            var period = TimeSpan.FromSeconds(growing.Seconds());
            // While a count is full its time stands still. Whoever spends from a full count must
            // therefore set the time anew, or the full hours would count as growth.
            if (room > 0 && now >= growing.Last(user) + period) Grow(user, growing, room, period, now);
        }
    }

    /// <summary>What has grown since; after a long absence all of it at once and with one request.</summary>
    private void Grow(Shared.User user, GrowingResource growing, int room, TimeSpan period, DateTime now)
    {
        // At least 1, because the caller has tested that a period is over. With 1000 seconds gone,
        // a period of 300 and room for 2, this is 3: 2 are added and the time moves on by 900
        // seconds.
        long periods = Passed(growing.Last(user), now, period);
        Ask(ItemHelper.GetResourceIndex(growing.Type));
        ChangeResource(growing.Type, Math.Min(periods, room), true);
        // Uses all whole periods, even those that found no room, and keeps the started one, here
        // 100 seconds, for the next growth.
        growing.SetLast(user, growing.Last(user) + periods * period);
    }

    /// <summary>
    /// Dividing ticks as whole numbers drops the started period. The period must not be zero.
    /// </summary>
    private static long Passed(DateTime since, DateTime now, TimeSpan period) => (now - since).Ticks / period.Ticks;

    /// <summary>After each log-in.</summary>
    public static void RefreshResources()
    {
        foreach (
            int item in (ReadOnlySpan<int>)
                [
                    ItemCode.Energy,
                    ItemCode.OccupyTicket,
                    ItemCode.CompetitionTicket,
                    RaidTicketItem,
                    WeeklyTicketItem,
                    ItemCode.GrandArenaTicket,
                    ItemCode.Gold,
                ]
        )
            Ask(item);
    }

    private void OnDailyReset(IMessenger message)
    {
        // The reset may arrive when nobody is logged in; then there is nothing to refresh.
        if (Repository.userInfo_ is null) return;
        RefreshDailyTickets();
        // The guild donations are set to 0 locally, whereas the tickets above wait for the
        // server's count.
        ChangeResourceTotal(eResrouceType.GuildDonateGold, 0, 0, true);
        ChangeResourceTotal(eResrouceType.GuildDonateItem, 0, 0, true);
        Billing.instance.ResetProductIds();
        Flag.On(eFlag.attendance_flag);
    }

    private static void RefreshDailyTickets()
    {
        Ask(RaidTicketItem);
        Ask(WeeklyTicketItem);
    }

    private static void Ask(int item) => new RefreshResource { UserId = MyId, ResourceType = item }.Post();
}
