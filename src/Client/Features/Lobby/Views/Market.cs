/*
 * Ties the market window to its lobby view and, once the view has been entered, passes that moment
 * on to the window if it exists.
 */
using System.Collections;
using Rendering;

namespace Qel.View.Action;

public class Market : LobbyView
{
    public Market(ViewSystem viewSystem)
        : base(viewSystem, eMainViewType.MarketView, eUIType.lobby_Market_Main) => renderType = ZoneType.Lobby;

    public override IEnumerator OnEntered(object? data)
    {
        if (UIManager.GetUI<uMarket_Main>(eUIType.lobby_Market_Main) is { } market) market.OnEntered();
        yield break;
    }
}
