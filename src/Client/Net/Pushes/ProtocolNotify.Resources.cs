/*
 * Keeps the player's resources and entry tickets in step with the server. The pushes carry totals,
 * which replace what is held; the difference is handed along with them, or zero on a plain
 * refresh. Tickets are first translated by ResourceOf, and kinds it doesn't know change nothing.
 * Refreshes also bring the recharge times, while a consumed ticket starts its clock only on
 * falling below the cap.
 */
using Qel.Consts;
using Qel.Helpers;
using Qel.Logics;
using User = Qel.Logics.User;
using Qel.Shared;

public static partial class ProtocolNotify
{
    public static void OnRefreshResourceNoti(RefreshResourceNoti push)
    {
        var user = User.instance;
        // A push without a list counts as an empty one, and an item whose id is no known resource
        // is skipped without stopping the rest.
        foreach (var item in push.Resources ?? [])
        {
            var type = User.GetResourceType(item.Id);
            if (type == eResrouceType.None) continue;
            user.ChangeResourceTotal(type, item.Count, 0, true);
            // These two get the next daily reset, reckoned from the present time; the four below
            // take the charge time the server sent. Other resources have only their total changed.
            switch (type)
            {
                case eResrouceType.WeeklyDungeonTicket or eResrouceType.RaidTicket:
                    user.DailyResetTime = TimeHelper.GetUtcNow().GetNextDailyResetTime(TimeHelper.DailyResetTime);
                    break;
                case eResrouceType.DeathMatchTicket: user.OnUpdateDMatchTicketGenTime(item.ChargeTime); break;
                case eResrouceType.CompetitionTicket: user.OnUpdateCPVPTicketGenTime(item.ChargeTime); break;
                case eResrouceType.OccupyPvPTicket: user.OnUpdateOPVPTicketGenTime(item.ChargeTime); break;
                case eResrouceType.Energy: user.OnUpdateEnergyGenTime(item.ChargeTime); break;
            }
        }
    }

    public static void OnEntryTicketAcquired(EntryTicketAcquired push)
    {
        // What grows again by itself is counted here too.
        if (push.Reason == Reason.Regeneration && push.EntryType is not (EntryTicketType.DayOfWeek or EntryTicketType.Raid)) return;
        var type = ResourceOf(push.EntryType);
        if (type != eResrouceType.None) User.instance.ChangeResourceTotal(type, push.Remaining, push.Count, true);
    }

    public static void OnEntryTicketConsumed(EntryTicketConsumed push)
    {
        var type = ResourceOf(push.EntryType);
        if (type is eResrouceType.None or eResrouceType.WeeklyDungeonTicket) return;
        var user = User.instance;
        // The casts choose the overloads without a parameter, unlike the refresh above, which
        // passes the server's time. Raid tickets fall to the last case, whose caps of zero and
        // missing clock leave only the total to change.
        var (held, cap, startClock) = type switch
        {
            eResrouceType.Energy => (user.Energy, user.GetMaxEnergy(), (Action?)user.OnUpdateEnergyGenTime),
            eResrouceType.DeathMatchTicket => (
                user.DMatchTicket,
                ItemConst.DMatchTicketRechargeMax,
                (Action?)user.OnUpdateDMatchTicketGenTime
            ),
            eResrouceType.CompetitionTicket => (user.CPvPTicket, ItemConst.CPvPTicketRechargeMax, (Action?)user.OnUpdateCPVPTicketGenTime),
            eResrouceType.OccupyPvPTicket => (user.OPvPTicket, ItemConst.OPvPTicketRechargeMax, (Action?)user.OnUpdateOPVPTicketGenTime),
            eResrouceType.GrandArenaTicket => (
                user.GrandArenaTicket,
                ItemConst.GrandArenaTicketMax,
                (Action?)user.OnUpdateGArenaTicketGenTime
            ),
            _ => (0, 0, (Action?)null),
        };
        // Has to compare before the total is overwritten. With a cap of 5, going from 5 to 4
        // starts the clock; going from 4 to 3 doesn't, so a recharge already under way isn't begun
        // afresh.
        if (held >= cap && push.Remaining < cap) startClock?.Invoke();
        user.ChangeResourceTotal(type, push.Remaining, -push.Count, true);
    }

    /// <summary>
    /// None is the answer for any other ticket type, and both callers then leave the resources
    /// alone.
    /// </summary>
    private static eResrouceType ResourceOf(int entryType) => entryType switch
    {
        EntryTicketType.Energy => eResrouceType.Energy,
        EntryTicketType.DayOfWeek => eResrouceType.WeeklyDungeonTicket,
        EntryTicketType.Raid => eResrouceType.RaidTicket,
        EntryTicketType.DeathMatch => eResrouceType.DeathMatchTicket,
        EntryTicketType.CompetitionPvP => eResrouceType.CompetitionTicket,
        EntryTicketType.OccupyPvP => eResrouceType.OccupyPvPTicket,
        EntryTicketType.GrandArena => eResrouceType.GrandArenaTicket,
        _ => eResrouceType.None,
    };
}
