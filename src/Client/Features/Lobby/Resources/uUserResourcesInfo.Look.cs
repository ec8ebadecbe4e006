using Host;
using static eResrouceType;
using static Kit;

public partial class uUserResourcesInfo : ILook
{
    private const int CoinsText = 3185, TicketsText = 1400005;

    /// <summary>What is spent all day, as in the bar at the top.</summary>
    private static readonly eResrouceType[] treasures = [Gold, Dia, FreeBlueDia, PaidBlueDia, Energy];

    private static readonly eResrouceType[] coins =
        [GreenDia, HeroCoin, FriendCoin, PVPCoin, DeathMatchCoin, GrandArenaCoin, GuildCoin, GuildWarCoin];

    private static readonly eResrouceType[] tickets =
    [
        OccupyPvPTicket,
        CompetitionTicket,
        DeathMatchTicket,
        GrandArenaTicket,
        RaidTicket,
        WorldRaidTicket,
        GuildRaidTicket,
        GuildWarTicket,
    ];

    Box ILook.Look()
    {
        var heaps = Several(out uUserResourceHeap[] large, treasures.Length);
        var coinCells = Several(out uUserResourceCell[] forCoins, coins.Length);
        var ticketCells = Several(out uUserResourceCell[] forTickets, tickets.Length);
        var look = Layers(
            Popup((PopupSize)1080, Title("title"), OnClose,
                Grid(treasures.Length, heaps),
                Row(Panel(Heading(CoinsText), Grid(2, coinCells).Gap(8)), Panel(Heading(TicketsText), Grid(2, ticketCells).Gap(8)))),
            Widget(out uUserResourceTip tip)
        );
        uUserResourceCell[] cells = [.. large, .. forCoins, .. forTickets];
        foreach (var (cell, type) in cells.Zip([.. treasures, .. coins, .. tickets]))
        {
            cell.Type = type;
            cell.GetComponentInChildren<uUserResourceTipEvent>()!.Set(type, tip);
        }
        return look;
    }
}
