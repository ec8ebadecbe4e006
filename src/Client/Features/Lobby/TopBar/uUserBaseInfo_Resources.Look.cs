using Host;
using eInfoType = uUserBaseInfo.eInfoType;

public partial class uUserBaseInfo_Resources
{
    // From left to right. The name of the operation stands for the plus, where there is one.
    private static readonly (eInfoType Info, eResrouceType Type, float Width, string? Plus)[] all =
    [
        (eInfoType.Energy, eResrouceType.Energy, 132, nameof(PlusEnergy)),
        (eInfoType.Gold, eResrouceType.Gold, 162, nameof(PlusGold)),
        (eInfoType.Dia, eResrouceType.Dia, 132, nameof(PlusCash)),
        (eInfoType.HeroCoin, eResrouceType.HeroCoin, 112, null),
        (eInfoType.OccupyPvPTicket, eResrouceType.OccupyPvPTicket, 112, nameof(PlusPvPTicket)),
        (eInfoType.CompetitionTicket, eResrouceType.CompetitionTicket, 112, nameof(PlusPvPTicket)),
        (eInfoType.DeathMatchTicket, eResrouceType.DeathMatchTicket, 112, nameof(PlusPvPTicket)),
        (eInfoType.PvPCoin, eResrouceType.PVPCoin, 112, null),
        (eInfoType.GreenDia, eResrouceType.GreenDia, 120, null),
        (eInfoType.BlueDia, eResrouceType.BlueDia, 120, null),
        (eInfoType.FriendCoin, eResrouceType.FriendCoin, 112, null),
        (eInfoType.GuildCoin, eResrouceType.GuildCoin, 112, null),
        (eInfoType.DeathMatchCoin, eResrouceType.DeathMatchCoin, 112, null),
        (eInfoType.GuildRaidTicket, eResrouceType.GuildRaidTicket, 100, null),
        (eInfoType.RaidTicket, eResrouceType.RaidTicket, 100, null),
        (eInfoType.GrandArenaTicket, eResrouceType.GrandArenaTicket, 100, null),
        (eInfoType.GrandArenaCoin, eResrouceType.GrandArenaCoin, 112, null),
        (eInfoType.WorldRaidTicket, eResrouceType.WorldRaidTicket, 100, null),
        (eInfoType.GuildWarTicket, eResrouceType.GuildWarTicket, 100, null),
        (eInfoType.GuildWarCoin, eResrouceType.GuildWarCoin, 112, null),
    ];

    internal void Design(Canvas canvas)
    {
        canvas_ = canvas;
        var row = SceneObject.AddComponent<RowLayout>();
        (row.Spacing, row.ChildAlignment) = (10, Alignment.MiddleRight);
        row.ControlsWidth = false;
        row.ControlsHeight = false;
        row.ExpandsWidth = false;
        row.ExpandsHeight = false;
        foreach (var (info, type, width, plus) in all)
        {
            var slot = new SceneObject(info.ToString(), SceneObject, ui: true).AddComponent<uUserBaseInfo_ResourcesSlot>();
            slot.Design(info, type, width, plus is null ? null : button => button.OnClick.Bind(this, plus));
            resourcesSlot_.Add(slot);
        }
    }
}
