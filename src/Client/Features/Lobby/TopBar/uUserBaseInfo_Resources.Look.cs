/*
 * Lists what the strip can show and builds a slot for each entry. Design runs once, from the bar's
 * own design; afterwards slots are only shown, hidden and rewritten by UpdateResources, never made
 * anew. The order of the table is the order on the screen.
 */
using Host;
using eInfoType = uUserBaseInfo.eInfoType;

public partial class uUserBaseInfo_Resources
{
    // From left to right. The shop sells those with a plus.
    private static readonly (eInfoType Info, eResrouceType Type, float Width, bool Plus)[] all =
    [
        (eInfoType.Energy, eResrouceType.Energy, 138, true),
        (eInfoType.Gold, eResrouceType.Gold, 170, true),
        (eInfoType.Dia, eResrouceType.Dia, 138, true),
        (eInfoType.HeroCoin, eResrouceType.HeroCoin, 112, false),
        (eInfoType.OccupyPvPTicket, eResrouceType.OccupyPvPTicket, 112, false),
        (eInfoType.CompetitionTicket, eResrouceType.CompetitionTicket, 112, false),
        (eInfoType.DeathMatchTicket, eResrouceType.DeathMatchTicket, 112, false),
        (eInfoType.PvPCoin, eResrouceType.PVPCoin, 112, false),
        (eInfoType.GreenDia, eResrouceType.GreenDia, 120, false),
        (eInfoType.BlueDia, eResrouceType.BlueDia, 120, false),
        (eInfoType.FriendCoin, eResrouceType.FriendCoin, 112, false),
        (eInfoType.GuildCoin, eResrouceType.GuildCoin, 112, false),
        (eInfoType.DeathMatchCoin, eResrouceType.DeathMatchCoin, 112, false),
        (eInfoType.GuildRaidTicket, eResrouceType.GuildRaidTicket, 100, false),
        (eInfoType.RaidTicket, eResrouceType.RaidTicket, 100, false),
        (eInfoType.GrandArenaTicket, eResrouceType.GrandArenaTicket, 100, false),
        (eInfoType.GrandArenaCoin, eResrouceType.GrandArenaCoin, 112, false),
        (eInfoType.WorldRaidTicket, eResrouceType.WorldRaidTicket, 100, false),
        (eInfoType.GuildWarTicket, eResrouceType.GuildWarTicket, 100, false),
        (eInfoType.GuildWarCoin, eResrouceType.GuildWarCoin, 112, false),
    ];

    internal void Design(Canvas canvas)
    {
        // OnStart sets the sorting order of this canvas, so it has to be given before then.
        canvas_ = canvas;
        var row = SceneObject.AddComponent<RowLayout>();
        (row.Spacing, row.ChildAlignment) = (8, Alignment.MiddleRight);
        // The layout leaves sizes alone, and each slot keeps the width from the table. The usual
        // four, energy, gold, dia and blue dia, take 138 + 170 + 138 + 120 and three gaps of 8,
        // together 590 of the strip's 640.
        row.ControlsWidth = false;
        row.ControlsHeight = false;
        row.ExpandsWidth = false;
        row.ExpandsHeight = false;
        foreach (var (info, type, width, plus) in all)
        {
            var slot = new SceneObject(info.ToString(), SceneObject, ui: true).AddComponent<uUserBaseInfo_ResourcesSlot>();
            // The slot makes the plus button, but the press comes back to OnPlus here, the same
            // for all of them. Null leaves the plus out.
            slot.Design(info, type, width, plus ? button => button.OnClick.Bind(this, nameof(OnPlus)) : null);
            resourcesSlot_.Add(slot);
        }
    }
}
