/*
 * Serves the player's currency and ticket counts, and refills on request those that grow with
 * time. A refresh request names one item: Refresh brings its stored count and time stamp up to
 * date through Refill, writes both back to the user, and the result goes out as a push. The
 * statistics request only reads the stored figures, so it refills nothing. Caps and periods come
 * from the game's tables.
 */
namespace Server.Features;

/// <summary>Currencies and tickets. Those that refill do so here; the client only guesses ahead.</summary>
internal sealed class Resources : Feature
{
    protected override void Open()
    {
        // An item that Refresh has no case for gives null, and then nothing is pushed.
        On<RefreshResource>((player, request) =>
        {
            // Answered by a push, since nobody waits for it.
            if (Refresh(player.User, request.ResourceType) is { } now)
                player.Push(new RefreshResourceNoti { Resources = [now] });
            return null;
        });
        On<GetResourceStatisticsReq>((player, _) => Count(player.User));
    }

    /// <summary>
    /// Gold is held in a wider type than the response takes, so it is cut to int.MaxValue; a plain
    /// cast could turn a large sum negative.
    /// </summary>
    private static GetResourceStatisticsResp Count(User user) => new()
    {
        ResGold = (int)Math.Min(user.GameMoney, int.MaxValue), ResDia = user.Dia, ResGreenDia = user.GreenDia,
        ResGuildCoin = user.GuildCoin, ResFriendshipPoint = user.FriendCoin, ResHeroCoin = user.HeroCoin, ResKnightMedal = user.KnightMedal, ResDeathMatchCoin = user.DMatchCoin,
        ResEnergy = user.Energy, ResEnergyRegenTime = user.LastEnergyGen, ResBossRaidTicket = user.RaidDungeonTicket, ResMazeTicket = user.MazeDungeonTicket,
        ResDeathMatchTicket = user.DMatchTicket, ResDeathMatchTicketRegenTime = user.LastDMatchTicketGen,
        ResCompetitionPvPTicket = user.CPvPTicket, ResCompetitionPvPTicketRegenTime = user.LastCPvPTicketGen, ResOccupyPvPTicket = user.OPvPTicket,
    };

    /// <summary>
    /// Refilling cases change the user before they report, so the count and ChargeTime sent are
    /// those now stored. Energy counts its period in minutes, the others theirs in seconds.
    /// </summary>
    private SyncItem? Refresh(User user, int item)
    {
        switch (item)
        {
            case ItemCode.Energy:
                (user.Energy, user.LastEnergyGen) = Refill(user.Energy, user.LastEnergyGen, MostEnergy(user), TimeSpan.FromMinutes(Value(1429)));
                return new SyncItem { Id = item, Count = user.Energy, ChargeTime = user.LastEnergyGen };
            case ItemCode.CompetitionTicket:
                (user.CPvPTicket, user.LastCPvPTicketGen) = Refill(user.CPvPTicket, user.LastCPvPTicketGen, (int)Value(1638), TimeSpan.FromSeconds(Value(1637)));
                return new SyncItem { Id = item, Count = user.CPvPTicket, ChargeTime = user.LastCPvPTicketGen };
            case ItemCode.OccupyTicket:
                (user.OPvPTicket, user.LastOPvPTicketGen) = Refill(user.OPvPTicket, user.LastOPvPTicketGen, (int)Value(1472), TimeSpan.FromSeconds(Value(1471)));
                return new SyncItem { Id = item, Count = user.OPvPTicket, ChargeTime = user.LastOPvPTicketGen };
            case ItemCode.GrandArenaTicket:
                (user.GrandArenaTicket, user.LastGArenaTicketGen) = Refill(user.GrandArenaTicket, user.LastGArenaTicketGen, (int)Value(3031), TimeSpan.FromSeconds(Value(3032)));
                return new SyncItem { Id = item, Count = user.GrandArenaTicket, ChargeTime = user.LastGArenaTicketGen };
            // From here on nothing refills: the stored count is reported as it stands, without a
            // ChargeTime.
            case ItemCode.RaidTicket:
                return new SyncItem { Id = item, Count = user.RaidDungeonTicket };
            case ItemCode.DayOfWeekTicket:
                return new SyncItem { Id = item, Count = user.DayOfWeekDungeonTicket };
            case ItemCode.Gold:
                return new SyncItem { Id = item, Count = user.GameMoney };
            default:
                return null;
        }
    }

    /// <summary>One for each whole period since the last; the rest of a period is kept.</summary>
    private (int Count, DateTime Last) Refill(int count, DateTime last, int most, TimeSpan period)
    {
        var now = Now;
        // A full or overfull count is left alone, never cut to the cap, and the stamp moves to
        // now, so the time spent full isn't credited later. A period of zero or less also ends
        // here, before the division.
        if (count >= most || period <= TimeSpan.Zero) return (count, now);
        // A stamp in the future gives 0 periods instead of taking some away, and a very old one is
        // held to int.MaxValue, so that the cast can't overflow.
        long periods = Math.Max(0, (now - last) / period is var passed && passed < int.MaxValue ? (long)passed : int.MaxValue);
        // With count 3, cap 10, a period of 5 minutes and 12 minutes passed, 2 periods give count
        // 5, and the stamp moves on by 10 minutes; the other 2 count towards the next. The sum is
        // made in long, so it can't wrap before it meets the cap.
        return count + periods >= most ? (most, now) : (count + (int)periods, last + periods * period);
    }

    /// <summary>
    /// A user without a profile, or with a level below 1, is treated as level 1.
    /// </summary>
    private static int MostEnergy(User user) => UserLevelTable.GetData((short)Math.Max(1, user.Profile?.Level ?? 1)).MaxEnergy;

    private static double Value(int key) => GlobalTable.GetData(key).Value;
}
