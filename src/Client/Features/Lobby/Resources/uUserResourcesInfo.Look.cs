using Host;
using static eResrouceType;

public partial class uUserResourcesInfo : IDesigned
{
    private static readonly eResrouceType[] rows =
    [
        Gold, Dia, FreeBlueDia, PaidBlueDia, GreenDia, HeroCoin, FriendCoin, PVPCoin, DeathMatchCoin, GrandArenaCoin, GuildCoin, GuildWarCoin,
        Energy, OccupyPvPTicket, CompetitionTicket, DeathMatchTicket, GrandArenaTicket, RaidTicket, WorldRaidTicket, GuildRaidTicket, GuildWarTicket,
    ];

    void IDesigned.Design()
    {
        Heads.Title(sheet_, GetType());
        Heads.Close(sheet_, Looks.ButtonOf(sheet_, nameof(OnClose)));
        var grid = new SceneObject("resources", sheet_, ui: true);
        grid.Fill(sheet_, 28, 84, 28, 24);
        var cells = grid.AddComponent<GridLayout>();
        (cells.CellSize, cells.Spacing, cells.ChildAlignment) = (new(228, 66), new(10, 8), Alignment.UpperCenter);
        (cells.Limit, cells.LimitCount) = (GridLimit.Columns, 4);

        var tip = Templates.Get<uUserResourceTip>().Copy(window_).GetComponent<uUserResourceTip>()!;
        foreach (var type in rows)
        {
            var cell = Templates.Get<uUserResourceCell>().Copy(grid);
            cell.GetComponent<uUserResourceCell>()!.Type = type;
            cell.GetComponent<uUserResourceTipEvent>()!.Set(type, tip);
        }
    }
}
