/*
 * Sets up the PVP selection popup as a view whose bar adds two kinds of ticket to GoldAndDia.
 */
using Rendering;
using eInfoType = uUserBaseInfo.eInfoType;

namespace Qel.View.Action;

public class PVP : LobbyView
{
    public PVP(ViewSystem viewSystem) : base(viewSystem, eMainViewType.PVPView, eUIType.lobby_PVPSelectPopup)
    {
        renderType = ZoneType.CombatLobby;
        Bar = GoldAndDia | eInfoType.OccupyPvPTicket | eInfoType.CompetitionTicket;
    }
}
