using Host;
using static eResrouceType;
using static Kit;

public partial class uUserResourcesInfo : ILook
{
    private const int CoinsText = 3185, TicketsText = 1400005;

    private static readonly eResrouceType[] coins =
    [
        Gold,
        Dia,
        FreeBlueDia,
        PaidBlueDia,
        GreenDia,
        HeroCoin,
        FriendCoin,
        PVPCoin,
        DeathMatchCoin,
        GrandArenaCoin,
        GuildCoin,
        GuildWarCoin,
    ];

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
        var coinCells = Several(out uUserResourceCell[] forCoins, coins.Length);
        var ticketCells = Several(out uUserResourceCell[] forTickets, tickets.Length);
        // What is spent all day comes first, and larger; both sides end on one line.
        const float Large = 84;
        foreach (var cell in coinCells[..2].Concat(ticketCells)) cell.Height(Large);
        var look = Layers(
            Popup(
                (PopupSize)1064,
                Title("title"),
                OnClose,
                Row(
                        Panel(Heading(CoinsText), Grid(2, coinCells)),
                        Panel(
                            Heading(TicketsText),
                            Row(Widget(out uUserResourceCell energy).Width(468).Height(Large)),
                            Grid(2, ticketCells)
                        )
                    )
                    .Top()
            ),
            Widget(out uUserResourceTip tip)
        );
        foreach (var (cell, type) in forCoins.Zip(coins).Concat(forTickets.Zip(tickets)).Append((energy, Energy)))
        {
            cell.Type = type;
            cell.GetComponentInChildren<uUserResourceTipEvent>()!.Set(type, tip);
        }
        return look;
    }
}
