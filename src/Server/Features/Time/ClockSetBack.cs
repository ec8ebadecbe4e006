using Qel.Consts;

namespace Server.Features;

/// <summary>
/// The machine's clock may have been ahead when a player was here last, and what he did then lies ahead now. At his log-in that counts as done
/// just now: he needn't wait for days until it is past, and nothing that he began lasts longer.
/// </summary>
internal sealed class ClockSetBack : Feature
{
    protected override void Open()
    {
        // The job does nothing, but its last run tells the clock when the servers ran last.
        At("clock", static last => last.AddMinutes(1), static () => { });
        When<LoggedIn>((player, _) => Mend(player, Now));
    }

    private void Mend(Player player, DateTime now)
    {
        MendDay(player, now);
        MendPurchases(player, now);
        MendTasks(player, now);
        if (player.Guild is { } guild) MendGuild(guild, now);
        foreach (var listing in Store.All<Listing>().Where(listing => listing.Created > now))
            (listing.Created, listing.Expires) = (now, now + MarketRules.Duration);
    }

    /// <summary>What comes once a day.</summary>
    private static void MendDay(Player player, DateTime now)
    {
        var visits = player.Own<Attendance.Calendar>().Data;
        if (visits.LastCheckTime > now) visits.LastCheckTime = now;
        if (visits.TypeLastCheckTime > now) visits.TypeLastCheckTime = now;
        // After a log-in the game asks for all other tickets, which mends them.
        if (player.User.LastDMatchTicketGen > now) player.User.LastDMatchTicketGen = now;
        foreach (var draws in player.Own<SummonBook>().Counts.Where(draws => draws.LastFreeTime > now)) draws.LastFreeTime = now;
        foreach (var goods in player.Own<ShopCounts>().Stats.Where(goods => goods.LastBuyDate > now)) goods.LastBuyDate = now;

        var (missions, gifts, raider) = (player.Own<AchievementBook>(), player.Own<FriendDay>(), player.Own<WorldRaider>());
        if (missions.Day > now) missions.Day = now.GetLastDailyResetTime(EventContent.DayBegins);
        if (gifts.Start > now) gifts.Start = now.GetLastDailyResetTime(-1);
        if (raider.EntriesReturn > now.AddDays(1)) raider.EntriesReturn = now.GetNextDailyResetTime(-1);
        foreach (var record in player.Own<EventRecords>().Records)
        {
            // A reward stays behind the start.
            if (record.StartTime > now) record.StartTime = now.AddSeconds(-1);
            if (record.LastRewardedTime > now) record.LastRewardedTime = now;
        }
    }

    private static void MendPurchases(Player player, DateTime now)
    {
        foreach (var stat in player.Own<Purchases>().Stats)
        {
            if (stat.BuyTime > now) stat.BuyTime = now;
            if (stat.LastRewardedTime > now) stat.LastRewardedTime = now;
            if (stat.BuyCycleStartTime <= now) continue;
            if (stat.BuyCycleEndTime < ShopRules.Never) stat.BuyCycleEndTime -= stat.BuyCycleStartTime - now;
            stat.BuyCycleStartTime = now;
        }
    }

    /// <summary>What lasts for a time.</summary>
    private static void MendTasks(Player player, DateTime now)
    {
        foreach (var mission in player.Missions.Where(mission => mission.StartTime > now)) mission.StartTime = now;
        var (maze, buffs, hiding) = (player.Own<MazeRun>(), player.Own<ActiveBuffs>(), player.Own<Hiding>());
        if (maze.Ends > now.AddDays(7)) maze.Ends = now.AddDays(7);
        if (buffs.LastUse > now)
        {
            buffs.Buffs.ForEach(buff => buff.ExpireTime -= buffs.LastUse - now);
            buffs.LastUse = now;
        }
        if (hiding.LastUse > now) (hiding.Until, hiding.LastUse) = (hiding.Until - (hiding.LastUse - now), now);

        var (membership, seeker) = (player.Own<Membership>(), player.Own<GuildSeeker>());
        if (membership.WaitsUntil > now.AddMinutes(GuildConst.GuildLeaveWaitTime)) membership.WaitsUntil = now.AddMinutes(GuildConst.GuildLeaveWaitTime);
        if (seeker.Since > now) seeker.Since = now;
        if (Guild.Find(player.Realm, membership.AppliedTo) is { } asked) MendWaiting(asked.State.Applicants, now);
    }

    private static void MendGuild(Guild guild, DateTime now)
    {
        var (state, raid, war) = (guild.State, guild.Own<GuildRaidState>(), guild.Own<WarState>());
        if (state.Founded > now) state.Founded = now;
        MendWaiting(state.Applicants, now);
        MendWaiting(state.Invited, now);
        foreach (var member in state.Members.Where(member => member.Joined > now)) member.Joined = now;

        var (mission, start) = (state.Mission, state.Mission.Start);
        if (start > now) (mission.Start, mission.End) = (now, mission.End - (start - now));
        foreach (var detail in guild.Members.Select(static member => member.Own<Membership>().Detail))
        {
            if (detail.LastGuildCheckTime > now) detail.LastGuildCheckTime = now;
            if (detail.MissionRewardUpdatedAt == start && start > now) detail.MissionRewardUpdatedAt = now;
        }

        if (raid.Start > now && raid.Start - now is var lead && lead > GuildRaidRules.BattleTime)
        {
            (raid.Start, raid.End, raid.NextSampleBattle) = (now, raid.End - lead, raid.NextSampleBattle - lead);
            raid.Battles.ForEach(battle => battle.Begun -= lead);
        }
        if (war.CommandChanged > now) war.CommandChanged = now;
    }

    private static void MendWaiting(Dictionary<long, DateTime> since, DateTime now)
    {
        foreach (long id in since.Keys.Where(id => since[id] > now).ToList()) since[id] = now;
    }
}
