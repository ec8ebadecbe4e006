using Host;
using static eResrouceType;
using static Kit;

public partial class uUserResourcesInfo : ILook
{
    private static readonly eResrouceType[] rows =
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
        Energy,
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
        var look = Layers(
            Popup((PopupSize)1000, Title("title"), OnClose, Tiles(228, 66, Several(out uUserResourceCell[] cells, rows.Length))),
            Widget(out uUserResourceTip tip)
        );
        foreach (var (cell, type) in cells.Zip(rows))
        {
            cell.Type = type;
            cell.GetComponentInChildren<uUserResourceTipEvent>()!.Set(type, tip);
        }
        return look;
    }
}
