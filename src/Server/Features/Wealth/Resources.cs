/*
 * Reports balances in two ways: one currency by a push when the client asks for a refresh, and a
 * whole set of them as a plain answer. The refresh brings the balance up to date through Currency
 * and Refills before it is sent, while the set is copied from the fields of the User.
 */
namespace Server.Features;

/// <summary>Tells the client how much there is of currencies and tickets.</summary>
internal sealed class Resources : Feature
{
    protected override void Open()
    {
        On<RefreshResource>((player, request) =>
        {
            // Answered by a push, since nobody waits for it.
            if (Currency.Of(request.ResourceType) is { } currency) player.Push(new RefreshResourceNoti { Resources = [Total(player, currency)] });
            // No answer goes out, even for a code that is no currency.
            return null;
        });
        On<GetResourceStatisticsReq>((player, _) => Count(player.User));
    }

    private static SyncItem Total(Player player, Currency currency)
    {
        var total = new SyncItem { Id = currency.Code, Count = currency.Held(player) };
        // Held has already credited the growth, so this call is for the moment from which the next
        // unit counts. It is null for what doesn't grow back, and ChargeTime then stays unset.
        if (Refills.CatchUp(player, currency.Code) is { } since) total.ChargeTime = since;
        return total;
    }

    /// <summary>
    /// Energy and tickets are given as last worked out, several with the time they count from. Gold
    /// is cut to int.MaxValue, as its field in the answer is an int.
    /// </summary>
    private static GetResourceStatisticsResp Count(User user) => new()
    {
        ResGold = (int)Math.Min(user.GameMoney, int.MaxValue), ResDia = user.Dia, ResGreenDia = user.GreenDia, ResGuildCoin = user.GuildCoin,
        ResFriendshipPoint = user.FriendCoin, ResHeroCoin = user.HeroCoin, ResKnightMedal = user.KnightMedal, ResDeathMatchCoin = user.DMatchCoin,
        ResEnergy = user.Energy, ResEnergyRegenTime = user.LastEnergyGen, ResBossRaidTicket = user.RaidDungeonTicket, ResMazeTicket = user.MazeDungeonTicket,
        ResDeathMatchTicket = user.DMatchTicket, ResDeathMatchTicketRegenTime = user.LastDMatchTicketGen,
        ResCompetitionPvPTicket = user.CPvPTicket, ResCompetitionPvPTicketRegenTime = user.LastCPvPTicketGen, ResOccupyPvPTicket = user.OPvPTicket,
    };
}
