/*
 * Opens the contents shop as a lobby view and reports the promotion placement only once the window
 * has been opened.
 */
using System.Collections;
using Qel.Logics;
using Rendering;

namespace Qel.View.Action;

public class ContentsShop : LobbyView
{
    public ContentsShop(ViewSystem viewSystem)
        : base(viewSystem, eMainViewType.ContentsShopView, eUIType.lobby_ContentsShop) => renderType = ZoneType.Lobby;

    public override IEnumerator OnEnter(object? data)
    {
        yield return OpenAndWait(data);
        Promotion.PlacementShow("EnterContentStore");
    }
}
